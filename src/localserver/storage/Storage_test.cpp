/*
 * Tests what is kept across a restart, mostly through a Ledger on a real file. They cover the
 * round trip of a struct with many kinds of fields, saves with missing or unknown fields, counters
 * that expire, and files that are old, too new or damaged. A Ledger has to be closed before its
 * file is opened again, since the database locks it; hence the inner scopes.
 */
#include "localserver/storage/Storage.h"

#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/host/Settings.h"
#include "localserver/Calendar.h"
#include "localserver/Ledger.h"
#include "localserver/Secrets.h"
#include "localserver/pages/Credentials.h"
#include "localserver/room/play/Progress.h"
#include "testing/EngineTest.h"

namespace localserver {
namespace {

struct SamplePet {
  enum class Mood { kCalm, kHungry };

  std::string name;
  Mood mood = Mood::kCalm;
  // Starts with a value, so that a saved nullopt has to overwrite it to pass.
  std::optional<int> ripeAt = 5;
};

// Several start values differ from zero or empty, so a false or an empty list that got lost in
// saving would show. A vector of bools is included because its items are proxies and not real
// bools.
struct SampleTank {
  int64_t money = 7;
  double charm = 0;
  bool isOpen = true;
  std::vector<SamplePet> pets;
  std::map<int, std::set<std::string>> visitors;
  std::array<uint8_t, 3> food{};
  std::vector<bool> lamps = {true};
  Daily<int> feeds;
  Weekly<std::vector<int>> draws;
};

class Stored : public EngineTest {
 protected:
  // Few rounds keep the tests quick that register accounts.
  Stored() { Settings::Set("password_hash_rounds", "2"); }

  const std::filesystem::path file = files::DataFolder() / "ledger";
};

TEST_F(Stored, AnyPlainStructOutlastsTheLedger) {
  // The money is above 2^53, so a detour through a double would lose its final 1. The pet's name
  // has a quotation mark and Chinese characters, which JSON must escape or keep.
  const SampleTank tank{.money = 5'000'000'000'000'000'001,
                        .charm = 0.1,
                        .isOpen = false,
                        .pets = {{"小丑\"鱼", SamplePet::Mood::kHungry, std::nullopt}, {.ripeAt = 0}},
                        .visitors = {{-3, {"ann", "bob"}}, {4, {}}},
                        .food = {0, 255, 1},
                        .lamps = {},
                        .feeds = {calendar::Today(), 2}};
  {
    Ledger ledger(file);
    ledger.Register("ann", "secret")->Get<SampleTank>() = tank;
    // The two last bytes begin a character of three bytes, so this name is not valid UTF-8. It
    // must not stop the commit, and only its readable start is expected back.
    ledger.Register("bob", "secret")->Get<SampleTank>().pets = {{"cut \xE9\xB1"}};
    ledger.Get<SampleTank>().money = 9;
    ledger.Commit();
  }
  Ledger ledger(file);
  const SampleTank& read = ledger.FindByName("ann")->Get<SampleTank>();
  EXPECT_TRUE(stored::Same(read, tank));
  // Same is itself under test, so some fields are also compared without it.
  EXPECT_EQ(read.money, tank.money);
  EXPECT_EQ(read.visitors, tank.visitors);
  EXPECT_FALSE(read.pets.at(0).ripeAt);
  EXPECT_THAT(ledger.FindByName("bob")->Get<SampleTank>().pets.at(0).name, testing::StartsWith("cut "));
  EXPECT_EQ(ledger.Get<SampleTank>().money, 9);
}

TEST_F(Stored, FieldsMayComeAndGoButNotChangeTheirKind) {
  Storage storage;
  // The whole number 2 must fit a double, "gone" is passed over, and the pet keeps its start
  // values except for the mood, where 1 is kHungry.
  storage.Load({"SampleTank", R"({"charm": 2, "gone": 1, "pets": [{"mood": 1}]})"});
  storage.Load({"OfAFeatureThatIsGone", "?"});
  const SampleTank expected{.charm = 2, .pets = {{.mood = SamplePet::Mood::kHungry}}};
  EXPECT_TRUE(stored::Same(storage.Get<SampleTank>(), expected));
  // Differs from the expected tank just in the pet's mood, which shows that Same looks inside
  // nested structs.
  EXPECT_FALSE(stored::Same(storage.Get<SampleTank>(), {.charm = 2, .pets = {{}}}));
  EXPECT_THROW(storage.Load({"SampleTank", R"({"pets": 3})"}), std::runtime_error);
}

TEST_F(Stored, CountersStartAfreshAtMidnightAndOnMondays) {
  SampleTank tank;
  // One second later it is Sunday: the daily count is back to 0, while the weekly list keeps its
  // item. The skipped day leads to Monday, which empties that too.
  Clock::SetWallMs(DateTime{2025, 6, 7, 23, 59, 59}.LocalToUnixMs());  // a Saturday
  ++*tank.feeds;
  tank.draws->push_back(3);
  EXPECT_EQ(*tank.feeds, 1);
  Clock::Advance(1);
  EXPECT_EQ(calendar::StartOf(calendar::Today()), calendar::Now());
  // Read through a const tank, where an outdated count can't be reset but must still read as 0.
  EXPECT_EQ(*std::as_const(tank).feeds, 0);
  EXPECT_EQ(tank.draws->size(), 1);
  calendar::SkipADay();
  EXPECT_TRUE(tank.draws->empty());
}

TEST_F(Stored, AFileOfTheFirstVersionOpensWithAllItsAccounts) {
  {
    Database old(file);
    // No user_version is set, so it is 0 and all steps of the schema run on this file.
    old.RunScript(R"(
      CREATE TABLE accounts (
        id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE COLLATE NOCASE, password_hash TEXT NOT NULL,
        token_hash TEXT NOT NULL DEFAULT '', nick_name TEXT, gold INTEGER, gems INTEGER, level INTEGER,
        experience INTEGER, gun_bet INTEGER);
      CREATE TABLE props (account, id, count, expires_at, used);
      CREATE TABLE numbers (account INTEGER, name TEXT, value INTEGER);
      CREATE TABLE texts (account INTEGER, name TEXT, value TEXT);
      INSERT INTO props VALUES (10001, 310, 4, 0, 0);
      INSERT INTO numbers VALUES (10001, 'logins', 3), (10001, 'portrait', 2), (10001, 'relief_day', 20250604),
                                 (10001, 'reliefs_taken', 2);
      INSERT INTO texts VALUES (10001, 'login_key_hash', 'c0ffee'), (10001, 'real_name', '张三');
      INSERT INTO accounts VALUES (10002, 'bob', '', '', 'Bob', 1, 0, 0, 0, 0))");
    old.Run("INSERT INTO accounts VALUES (10001, 'ann', ?, '', 'Ann', 777, 6, 5, 4, 300)",
            secrets::HashPassword("secret"));
  }
  // The first opening converts the file and the second must find it converted: running the steps
  // again would fail on columns that exist.
  for (int opening = 0; opening < 2; ++opening) {
    Ledger ledger(file);
    ASSERT_EQ(ledger.All().size(), 2);
    const Account& ann = *ledger.All()[0];
    EXPECT_TRUE(ledger.IsPassword(ann, "secret"));
    // The file had no date of registration, so the update supplied one and this is day 1.
    EXPECT_EQ(std::tuple(ann.gold, ann.gunBet, ann.PropCount(310), ann.DaysRegistered()), std::tuple(777, 300, 4, 1));
    EXPECT_TRUE(
        stored::Same(ann.Get<Credentials>(), Credentials{.loginKeyHash = "c0ffee", .realName = "张三", .logins = 3}));
    EXPECT_EQ(ReliefsLeftToday(ann), 1);
  }
}

TEST_F(Stored, AFileOfALaterVersionIsRefusedAndLeftAlone) {
  // The temporary Database closes at the end of this statement, before the bytes are read for
  // comparison.
  Database(file).RunScript("CREATE TABLE future (x); PRAGMA user_version = 999");
  const std::string before = files::Read(file).value();
  EXPECT_THAT([&] { Ledger{file}; }, testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("newer version")));
  EXPECT_EQ(files::Read(file), before);
}

TEST_F(Stored, ADamagedFileIsNamedBeforeAnybodyPlays) {
  constexpr size_t kPage = 4096;
  { Ledger{file}.Register("ann", ""); }
  std::string bytes = files::Read(file).value();
  // Overwrites the third page and leaves the header on the first, so the file still passes for a
  // database and the damage has to be found by the check on opening. The other sample isn't a
  // database at all; both must give the same message.
  bytes.replace(2 * kPage, kPage, kPage, 'x');
  for (const std::string& damaged : {bytes, std::string("no database at all")}) {
    ASSERT_TRUE(files::Write(file, damaged));
    EXPECT_THAT([&] { Ledger{file}; },
                testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr(file.string() + " is damaged")));
  }
}

}  // namespace
}  // namespace localserver
