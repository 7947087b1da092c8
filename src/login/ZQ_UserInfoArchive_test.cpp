#include "login/ZQ_UserInfoArchive.h"

#include "data/prefs/ZQ_PlayerPrefs.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "testing/EngineTest.h"

namespace {

class SavedAccounts : public EngineTest {
 protected:
  static ZQ_UserInfoArchive& Archive() { return ZQ_UserInfoArchive::GetInstance(); }

  // As the next start would find them.
  static std::string Stored(const std::string& server = "") {
    ZQ_UserInfoArchive::ReleaseInstance();
    Archive().SetServer(server);
    Archive().Load();
    std::vector<std::string> accounts;
    for (const auto& account : Archive().m_userInfoList) {
      accounts.push_back(fmt::format("{}:{}:{:d}{:d}", account->m_name, account->m_password, account->m_encrypt,
                                     account->m_hasAgreedPrivacy));
    }
    return str::Join(accounts, " ");
  }
};

TEST_F(SavedAccounts, OldRecordsAreKeptAndProtectedAndBadOnesSkipped) {
  Preferences::SetString("user_info", "a#plain1$b#plain2# false $#x$c#$d#x#maybe$e$f#gcm:AAAA$g#plain3#True#TRUE");
  Archive().Add("new", "plain4", true);
  EXPECT_FALSE(str::Contains(Preferences::GetString("user_info"), "plain"));
  EXPECT_EQ(Stored(), "new:plain4:10 a:plain1:10 b:plain2:00 g:plain3:11");
}

TEST_F(SavedAccounts, TheLatestFiveStayAndAKnownOneKeepsItsPlace) {
  for (const char* name : {"a", "b", "c", "d", "e", "f"}) Archive().Add(name, "1", true);
  Archive().Add("c", "2", false);
  Archive().SetDefaultUserInfo("b");
  Archive().Update("e", "z", "");
  EXPECT_EQ(Stored(), "b:1:10 f:1:10 z:1:10 d:1:10 c:2:00");
}

TEST_F(SavedAccounts, AGuestStaysWhoCouldNotComeBackOtherwise) {
  for (const char* name : {"qp_1", "a", "b", "c", "d", "e"}) Archive().Add(name, "1", true);
  EXPECT_EQ(Stored(), "e:1:10 d:1:10 c:1:10 b:1:10 qp_1:1:10");
  for (const char* name : {"qp_2", "qp_3", "qp_4", "qp_5", "f"}) Archive().Add(name, "1", true);
  EXPECT_EQ(Stored(), "f:1:10 qp_5:1:10 qp_4:1:10 qp_3:1:10 qp_2:1:10");
}

TEST_F(SavedAccounts, TheMirrorAddsWhatThePreferencesLack) {
  ZQ_PlayerPrefs::SetString("user_info", "b#old$c#3");
  Preferences::SetString("user_info", "a#1$b#2");
  EXPECT_EQ(Stored(), "a:1:10 b:2:10 c:3:10");
}

TEST_F(SavedAccounts, EachServerHasItsOwnAndThoseFromBeforeAreOfferedUntilTheyAreClaimed) {
  Preferences::SetString("user_info", "qp_7#home$ann#x");
  EXPECT_EQ(Stored("away"), "qp_7:home:10 ann:x:10");
  Archive().Add("qp_7", "away", true);  // another guest of the same number
  EXPECT_EQ(Stored("away"), "qp_7:away:10 ann:x:10");
  EXPECT_EQ(Stored("home"), "ann:x:10 qp_7:home:10");
  Archive().Add("qp_7", "home", true);
  EXPECT_EQ(Stored("third"), "ann:x:10");
  EXPECT_EQ(Stored("away"), "qp_7:away:10 ann:x:10");
  EXPECT_EQ(Stored("home"), "qp_7:home:10 ann:x:10");
}

TEST_F(SavedAccounts, AKeyThatCantBeUsedIsNeitherReplacedNorCostsAnAccount) {
  Archive().Add("a", "1", true);
  const auto key = files::DataFolder() / "device.key";
  const std::string bytes = files::Read(key).value();
  ASSERT_TRUE(files::Write(key, "damaged"));
  EXPECT_EQ(Stored(), "");
  Archive().Add("b", "2", true);
  EXPECT_EQ(TakeErrors().size(), 1u);
  EXPECT_EQ(files::Read(key), "damaged");
  ASSERT_TRUE(files::Write(key, std::string(bytes.rbegin(), bytes.rend())));  // another's
  EXPECT_EQ(Stored(), "");
  Archive().Add("c", "3", true);
  ASSERT_TRUE(files::Write(key, bytes));
  EXPECT_EQ(Stored(), "a:1:10");
}

TEST_F(SavedAccounts, TheyAreLostWithTheKeyWhichOnlyItsOwnerCanRead) {
  namespace fs = std::filesystem;
  Archive().Add("a", "1", true);
  const fs::path key = files::DataFolder() / "device.key";
  EXPECT_EQ(fs::status(key).permissions(), fs::perms::owner_read | fs::perms::owner_write);
  fs::remove(key);
  EXPECT_EQ(Stored(), "");
}

}  // namespace
