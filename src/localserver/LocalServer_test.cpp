/*
 * Tests the start settings, the ledger by itself, and the whole local server as its clients see
 * it. The ledger's tests close or kill one ledger and open another on the same path, so that only
 * what reached the disk counts. The server's tests share a server with the users ann and bob, talk
 * to it by web requests and links, and let frames pass so that it gets its turn to answer. Small
 * handlers, states and a service defined here stand in for real features.
 */
#include <sys/resource.h>
#include <sys/wait.h>

#include <csignal>

#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"
#include "engine/host/CheckedSetting.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/pages/Credentials.h"
#include "localserver/pages/Web.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/SessionRecords.h"
#include "net/records/lobby/RoomListRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/login/LoginRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "testing/ServerTest.h"

namespace localserver {
namespace {

using Msg = FactoryMessage;

// The numbers after the first two, 900,002 and 32,002, are sent as messages that have no handler.
constexpr int kSpend = 900'001;
constexpr int kChange = 32001;
constexpr int kFishEcho = 255;

struct SpendReq {
  LBMsgHeadDef head;
  int32_t amount = 0;
};

// Answers with the gold that is left, as eight bytes, or refuses with code 7 when there is too
// little.
Bytes Spend(Caller& caller, const SpendReq& request) {
  if (!Take(caller.account, kGold, request.amount)) throw Refusal(7, "金币不足");
  return XConvert::ToByte(caller.account.gold);
}
const LobbyHandlers kLobbyHandlers = {{kSpend, Spend}};

// Sends one byte back over the fish socket, which shows whether that socket is being served.
void Echo(Player& player) { player.table->SendFish(kFishEcho, uint8_t{}, player.seat); }
const FishHandlers kFishHandlers = {{kFishEcho, Echo}};

// Kept once for an account and once for the whole ledger, to cover both kinds of storage.
struct SampleDiary {
  std::vector<int> entries;
};

// Changes something of every kind that the ledger keeps.
void ChangeEverything(LocalServer& server, Account& account) {
  Grant(account, {{kGold, 5}, {310, 1}, {1301, 1}});
  Grant(*server.ledger.FindByName("bob"), kGems, 5);
  account.Get<SampleDiary>().entries.push_back(1);
  server.ledger.Get<SampleDiary>().entries.push_back(1);
  // Registering and setting a password reach the database before the request is written, so taking
  // them back tests the transaction and not just the copies in memory.
  server.ledger.Register("carol", "secret");
  server.ledger.SetPassword(account, "changed");
}

// While it lasts, no file of this process takes another byte.
struct FullDisk {
  FullDisk() { Limit(0); }
  ~FullDisk() { Limit(RLIM_INFINITY); }

  static void Limit(rlim_t bytes) {
    // A write beyond the limit raises this signal, which would end the process; when it is
    // ignored, the write fails with an error instead.
    std::signal(SIGXFSZ, SIG_IGN);
    // Only the soft limit is lowered. The hard one stays unlimited, or the destructor couldn't
    // raise the soft one again.
    const rlimit limit{bytes, RLIM_INFINITY};
    setrlimit(RLIMIT_FSIZE, &limit);
  }
};

using ServerSettings = EngineTest;

TEST_F(ServerSettings, AWrongOneIsNamedByTheCheckAtTheStart) {
  // Without the data any whole number passes as a bet, and the 11 below would not be found wrong.
  NeedGameData();
  // The settings pass as they are, so each failure below is due to the one value that was changed.
  EXPECT_NO_THROW(CheckedSetting::CheckAll());
  const std::pair<std::string, std::string> wrong[] = {
      {"start_with_tutorial", "no"},
      {"start_gold", "many"},
      {"start_gold", "-5"},
      {"start_level", "999"},
      {"start_gun_bet", "11"},
      {"password_hash_rounds", "low"},
      {"guests_may_buy", "yes"},
      {"local_doudizhu_wildcard", "always"},
      {"exchange_codes", "gift:20000"},
      {"exchange_codes", "gift:0x5|gift2:1234567x1"},
      {"migrated_accounts", "gift:0x5"},
      {"pay_by_qr_code", "0"},
  };
  for (const auto& [key, value] : wrong) {
    const std::string right = Settings::Get(key);
    Settings::Set(key, value);
    EXPECT_THAT(CheckedSetting::CheckAll, testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr(key))) << value;
    // Put back, so that the next round can fail only by its own key.
    Settings::Set(key, right);
  }
}

struct TickCount : State {
  int ticks = 0;
  void Tick() override { ++ticks; }
};

using Ledgers = EngineTest;

TEST_F(Ledgers, WhatIsCommittedSurvivesAKilledProcessAndNoSecretIsOnDisk) {
  Settings::Set("password_hash_rounds", "2");
  const auto file = files::DataFolder() / "ledger";
  // The child process writes and then kills itself, so no destructor gets to close or finish
  // anything. The parent works with what is left on disk.
  if (fork() == 0) {
    Ledger ledger(file);
    // The quote and the dashes would break a statement that had the name pasted into its text.
    Account& ann = *ledger.Register("ann'; --", "open sesame");
    // More than 32 bits can hold, so a narrowed column or conversion would show.
    ann.gold = 5'000'000'000;
    ann.props[3] = {.count = 2, .expiresAt = 9};
    ann.weapons.push_back({.id = 2, .propId = 1001});
    ann.Get<Credentials>() = {.realName = "鱼", .logins = 4};
    ledger.Commit();
    (void)files::Write(files::DataFolder() / "token", ledger.IssueToken(ann));
    // Never committed, so the parent has to find the five billion and not this.
    ann.gold = 1;
    raise(SIGKILL);
  }
  // The child must be gone before its files are read and the ledger is opened again.
  wait(nullptr);

  const std::string token = files::Read(files::DataFolder() / "token").value();
  // What was committed last may still be in the write-ahead log, so both files are searched.
  const std::string onDisk = files::Read(file).value() + files::Read(file.string() + "-wal").value();
  EXPECT_FALSE(str::Contains(onDisk, "open sesame") || str::Contains(onDisk, token));

  Ledger ledger(file);
  const Account* ann = ledger.FindByName("ANN'; --");
  ASSERT_TRUE(ann);
  EXPECT_EQ(ann->gold, 5'000'000'000);
  EXPECT_EQ(ann->props.at(3), (Prop{2, 9}));
  // The basic gun from the registration is at 0, so the added one comes second.
  EXPECT_EQ(ann->weapons.at(1), (Weapon{.id = 2, .propId = 1001}));
  EXPECT_TRUE(ann->weapons.at(0).equipped);
  EXPECT_EQ(ann->Get<Credentials>().logins, 4);
  EXPECT_EQ(ann->Get<Credentials>().realName, "鱼");
  EXPECT_TRUE(ledger.IsPassword(*ann, "open sesame") && ledger.IsToken(*ann, token));
  EXPECT_FALSE(ledger.IsPassword(*ann, "open sesam") || ledger.IsToken(*ann, ""));
  // The name differs from the registered one only in its capitals, so it is taken.
  EXPECT_FALSE(ledger.Register("Ann'; --", "x"));
  EXPECT_THROW(Ledger{file}, std::runtime_error);
}

TEST_F(Ledgers, WhoeverHoldsAnAccountMayGoOnChangingIt) {
  const auto file = files::DataFolder() / "ledger";
  std::optional<Ledger> ledger(file);
  Account& ann = *ledger->Register("ann", "");
  // Without the hold the first commit would end the watch, and the gold would stay at 1 on disk.
  Ledger::Hold hold = ledger->HoldOn(ann);
  for (int i = 1; i <= 3; ++i) {
    ann.gold = i;
    // Let go after the last change but before its commit: the watch ends only once that commit has
    // written it.
    if (i == 3) hold.reset();
    ledger->Commit();
  }
  // The first ledger has to be closed before the second opens, since a file serves one at a time.
  ledger.reset();
  ledger.emplace(file);
  EXPECT_EQ(ledger->All().at(0)->gold, 3);
}

class LocalServers : public ServerTest {
 protected:
  // The request may still be under way on return, as when the answers are delayed.
  std::shared_ptr<WebRequest> Fetch(const std::string& path, int64_t from = 0) {
    const auto request = WebRequest::Create(server.Url() + path);
    request->rangeFrom = from;
    request->Send();
    RunFrames();
    return request;
  }

  // An error is 136 bytes: an int of 255, the code as an int from byte 4 on, and 128 bytes more.
  // Any other reply yields 0, for no error.
  static int ErrorCode(const Bytes& reply) {
    return reply.size() == 136 && reply[0] == 255 ? RecordReader(reply, 4).Read<int32_t>() : 0;
  }
  Room& room() { return *server.FindRoom(5); }

  // Registered in this order, ann gets 10001 and bob 10002; some tests rely on these ids.
  TestServer::User ann = server.NewUser("ann");
  TestServer::User bob = server.NewUser("bob");
};

TEST_F(LocalServers, TheMessageChannelChecksSignatureUserAndToken) {
  ann.account.gold = 10;
  const Bytes spend = XConvert::ToByte(SpendReq{.amount = 6});
  EXPECT_EQ(server.Ask(kSpend + 1, spend), XConvert::ToByte(255, 105, Bytes(128)));
  // A token is good only for its own account: here it is bob's, and next it is ann's with an id
  // that nobody has.
  EXPECT_EQ(ErrorCode(server.Ask(kSpend, spend, ann.account.id, bob.token)), Refusal::kBadSession);
  EXPECT_EQ(ErrorCode(server.Ask(kSpend, spend, 1, ann.token)), Refusal::kBadSession);
  EXPECT_THROW(server.Ask(kSpend, Bytes(41), ann.account.id, ann.token), std::runtime_error);

  Bytes forged = SignedRequest{{.msgType = kSpend}, {ann.account.id, ann.token}, XConvert::ToByte(1)}.Sign();
  // Changed after the signing, so the signature no longer fits the content. In the answer,
  // FF000000 is the 255 of an error and 5E its code, 94.
  forged[140] = 2;
  EXPECT_THAT(Fetch("/data/handleMsg.do?hex=" + hex::Encode(AsText(forged)))->Body(),
              testing::StartsWith("FF0000005E"));

  // Of 10 gold 6 are taken and 4 are left, so none of the refused requests above took any. The
  // same request then fails for want of gold.
  EXPECT_EQ(server.Ask(kSpend, spend, ann.account.id, ann.token), XConvert::ToByte(int64_t{4}));
  EXPECT_EQ(ErrorCode(server.Ask(kSpend, spend, ann.account.id, ann.token)), 7);
  // A new login voids the token that was good until now.
  server.LogIn(ann.account);
  EXPECT_EQ(ErrorCode(server.Ask(kSpend, spend, ann.account.id, ann.token)), Refusal::kBadSession);
}

TEST_F(LocalServers, AfterTooManyGuessesNoPasswordIsRightForAWhile) {
  const auto logIn = [&](const char* name, const char* password) {
    const AppLoginReqDef login{.isPwdGetFromPhone = LoginKind::kTyped, .szUserName = name, .pwd = password};
    return ErrorCode(server.Ask(ZQ_LoginMsgType::APP_USER_LOGIN, XConvert::ToByte(login))) == 0;
  };
  // Four wrong guesses are one short of the lock, and the right password after them sets the count
  // back to 0. So it takes five more, not one, to lock ann out.
  for (int i = 0; i < 4; ++i) EXPECT_FALSE(logIn("ann", "guess"));
  EXPECT_TRUE(logIn("ann", "secret"));
  for (int i = 0; i < 5; ++i) EXPECT_FALSE(logIn("ann", "guess"));
  EXPECT_FALSE(logIn("ann", "secret"));
  // The lock is on the account, not on the server.
  EXPECT_TRUE(logIn("bob", "secret"));
  Clock::SetWallMs(Clock::WallMs() + 1'801'000);
  // The lock is over after 1,801 seconds. Now the pace is tested: the clock stands still, so all
  // these logins fall into one minute, which admits twenty for an account.
  for (int i = 0; i < 20; ++i) EXPECT_TRUE(logIn("ann", "secret"));
  EXPECT_FALSE(logIn("ann", "secret")) << "the slow hash has its price, even for who is right";
  EXPECT_TRUE(logIn("bob", "secret"));
  Clock::SetWallMs(Clock::WallMs() + 60'000);
  EXPECT_TRUE(logIn("ann", "secret"));
}

TEST_F(LocalServers, GuestsComeOnlyAtACertainPace) {
  const auto register40 = [&] {
    int registered = 0;
    for (int i = 0; i < 40; ++i) {
      registered += ErrorCode(server.Ask(ZQ_LoginMsgType::HANDLE_REGISTER, Bytes(64))) == 0;
    }
    return registered;
  };
  EXPECT_EQ(register40(), 30);
  // Sixty seconds on is always another minute, wherever in the minute the clock stood, so the
  // count starts anew.
  Clock::SetWallMs(Clock::WallMs() + 60'000);
  EXPECT_EQ(register40(), 30);
}

TEST_F(LocalServers, ARequestThatIsRefusedThrowsOrCantBeWrittenChangesNothing) {
  // Static, because the handlers are plain function pointers and can't capture a local. Each part
  // of the test sets another ending.
  static void (*end)();
  // Local to the test, so that elsewhere the message has no handler, which
  // WhatHasNoHandlerIsLoggedOnce needs.
  const LobbyHandlers lobby = {{kChange, +[](Caller& caller) {
                                  ChangeEverything(caller.server, caller.account);
                                  end();
                                  return Bytes(4);
                                }}};
  const RoomHandlers main = {{kChange, +[](Player& player) {
                                ChangeEverything(player.room.server, player.account);
                                end();
                              }}};
  const auto askLobby = [&] { return server.Ask(kChange, Bytes(64), ann.account.id, ann.token); };
  const std::array before = {ann.account, bob.account};
  // Looks in memory and on disk: the id after bob's would be carol's, whom Find would still meet
  // if her entry had stayed, and the password is kept in the database alone.
  const auto isUnchanged = [&] {
    return before == std::array{ann.account, bob.account} && server.ledger.Get<SampleDiary>().entries.empty() &&
           server.ledger.All().size() == 2 && !server.ledger.Find(bob.account.id + 1) &&
           server.ledger.IsPassword(ann.account, "secret");
  };

  end = [] { throw Refusal(7, "不行"); };
  EXPECT_EQ(ErrorCode(askLobby()), 7);
  EXPECT_TRUE(isUnchanged());

  // Unlike a refusal, this gets no error reply. The web request fails as a whole, and on a room's
  // link the link is cut.
  end = [] { throw std::out_of_range("a fault"); };
  EXPECT_THROW(askLobby(), std::runtime_error);
  EXPECT_TRUE(isUnchanged());
  TestLink link(room().port);
  link.Send(Msg::AUTHEN_REQ_MSG, AuthenReqDef{.iUserID = ann.account.id, .szUserToken = ann.token});
  link.SendBytes(kChange, Bytes(16));
  RunFrames(2);
  EXPECT_FALSE(link.IsOpen());
  EXPECT_TRUE(isUnchanged());
  // One error for the web request and one for the link; the refusal before them is an ordinary
  // answer and leaves none.
  EXPECT_EQ(TakeErrors().size(), 2);

  // From here on the handler succeeds, so that only the writing can fail.
  end = [] {};
  {
    const FullDisk full;
    EXPECT_THROW(askLobby(), std::runtime_error);
  }
  EXPECT_THAT(TakeErrors(), testing::Contains(testing::HasSubstr("database")));
  // The server commits in each frame, so a leftover of the failed request would be written now.
  RunFrames();
  EXPECT_TRUE(isUnchanged());

  // The same request goes through once the disk takes bytes again, which proves that the handler
  // does change things.
  EXPECT_EQ(askLobby(), Bytes(4));
  EXPECT_EQ(ann.account.gold, before[0].gold + 5);
  EXPECT_TRUE(server.ledger.FindByName("carol"));
}

TEST_F(LocalServers, WhatHasNoHandlerIsLoggedOnce) {
  // Static, so that the listener needs no capture and the list outlives the test.
  static std::vector<std::string> warnings;
  Log::Written().Add([](Log::Level level, const std::string& text) {
    if (level == Log::Level::Warning) warnings.push_back(text);
  });
  TestLink link(room(), ann);
  for (int i = 0; i < 2; ++i) {
    link.Send(Msg::KEEP_ALIVE_MSG, KeepAliveDef{});
    link.SendBytes(kChange, Bytes(16));
    RunFrames();
    server.Ask(kChange + 1, Bytes(64));
    Fetch("/nothing.do?token=secret");
  }
  using testing::HasSubstr;
  // Two rounds give three warnings, one for each thing without a handler; the keep-alive has one.
  // The page's warning ends before the query, so the token in it stays out of the log.
  EXPECT_THAT(warnings,
              testing::ElementsAre(HasSubstr("32001"), HasSubstr("32002"), testing::EndsWith("nothing.do\"")));
}

TEST_F(LocalServers, AServiceKeepsItsPortsAndHearsOfLoginsElsewhere) {
  struct Parlour : Service {
    int port;
    std::vector<int> kickedOut;

    Parlour(LocalServer&, Ports& ports) : port(ports.Reserve(2)) {}
    void KickOut(int userId) override { kickedOut.push_back(userId); }
  };
  const RunsService<Parlour> service;
  std::set<int> ports;
  for (int i = 0; i < 2; ++i) {
    // The server was running before the service was added, so it has to start again to make one.
    server.Stop();
    EXPECT_FALSE(server.FindService<Parlour>() || server.FindRoom(5));
    server.Start();
    ports.insert(server.FindService<Parlour>()->port);
  }
  // Two starts leave a single number in the set, so the port was the same both times.
  EXPECT_THAT(ports, testing::ElementsAre(testing::Gt(room().FishPort())));
  server.LogIn(bob.account);
  const TestLink link(room(), ann);
  // Bob is kicked out by his login and ann by her entering a room. The list holds only these two,
  // since each start makes a new service.
  EXPECT_EQ(server.FindService<Parlour>()->kickedOut, (std::vector{bob.account.id, ann.account.id}));
}

TEST_F(LocalServers, ServesVersionsAndPackagesWithinAFrame) {
  EXPECT_EQ(str::Split(Fetch("/version/getPrivacyUrl.do?agent_id=1")->Body(), '|').size(), 5);
  EXPECT_THAT(Fetch("/version/getFirstInfo.do")->Body(), testing::HasSubstr('"' + server.Url() + '"'));
  EXPECT_EQ(Fetch("/d?dn=AB")->Body(), "AB");

  const std::string version = files::Read(files::ProgramFolder() / "packages/DefaultPackage.version").value();
  EXPECT_EQ(Fetch("/kelvo/android/3500/DefaultPackage.version")->Body(), version);
  // From byte 3 on, so the status is 206 for a part and the first three bytes are missing.
  const auto rest = Fetch("/kelvo/android/3500/DefaultPackage.version", 3);
  EXPECT_EQ(rest->Status(), 206);
  EXPECT_EQ(rest->Body(), version.substr(3));
  // Decoded, %2F is a slash, so the path would lead out of the folder of packages.
  EXPECT_EQ(Fetch("/kelvo/android/3500/..%2Fsettings%2Fkeys.cfg")->Status(), 404);
}

TEST_F(LocalServers, AuthenticationOnTheWire) {
  const localserver::RoomRules withoutLimitOnGold({.rooms = {5}, .currency = localserver::kEnergy});
  // Needs more than 32 bits. On the wire it is the high half, 1, followed by the low half, 2.
  ann.account.gold = 0x1'0000'0002;
  const auto answerTo = [&](const std::string& userId, const std::string& token) {
    // Written out byte by byte rather than with the record, so that a change in the record's
    // layout can't go unnoticed on both sides: eight bytes of head, four of user id, one more,
    // then the token, filled up to 84.
    Bytes request = CopyOf(AsBytes(hex::Decode("0000000000000000" + userId + "01").value() + token));
    request.resize(84);
    TestLink link(room().port);
    link.SendBytes(65026, request);
    RunFrames();
    return hex::Encode(AsText(link.TakeBytes(65027).value()));
  };
  // 0x2711 is 10001, the id of ann.
  const std::string admitted = answerTo("00002711", ann.token);
  // Hex takes two characters for a byte, hence the factor 2 in all the lengths and offsets here.
  EXPECT_EQ(admitted.size(), 2 * 312);
  EXPECT_EQ(admitted.substr(0, 2 * 9), "030003fe0000000000");
  // The id again, then 61 6e 6e, the letters of "ann".
  EXPECT_EQ(admitted.substr(2 * 68, 2 * 7), "00002711616e6e");
  EXPECT_EQ(admitted.substr(2 * 92, 2 * 8), "0000000100000002");
  EXPECT_EQ(answerTo("00002711", bob.token).substr(2 * 8, 2), "03");
  // The same id with its bytes reversed belongs to nobody. A wrong token gives 03 and an unknown
  // user 04.
  EXPECT_EQ(answerTo("11270000", ann.token).substr(2 * 8, 2), "04");
  RunFrames();
  EXPECT_EQ(room().PlayerCount(), 0);
}

TEST_F(LocalServers, PlayersShareTablesWhichTheRoomListCounts) {
  std::list<TestLink> links;
  for (const char* name : {"a", "b", "c", "d", "e"}) links.emplace_back(room(), server.NewUser(name));
  // The first four fill table 1, so the fifth is seated at table 2.
  EXPECT_EQ(links.back().Take<SitDownResDef>(Msg::SITDOWN_RES_MSG).iTableNum, 2);
  EXPECT_EQ(TestLink(room(), ann, 1).Take<SitDownResDef>(Msg::SITDOWN_RES_MSG).cResult, 21);
  EXPECT_EQ(TestLink(room(), ann, 51).Take<SitDownResDef>(Msg::SITDOWN_RES_MSG).cResult, 0);

  std::next(links.begin())->Close();
  RunFrames();
  EXPECT_EQ(links.front().Take<EscapeNoticeDef>(Msg::ESCAPE_NOTICE_MSG).cTableNumExtra, 1);

  TestLink list(room().port - 1);
  list.Send(ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG, ClientRoomTableMsgDef{});
  list.Send(ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG, ClientRoomCheckTableMsgDef{.iTableNum = 1});
  RunFrames();
  // One byte counts two tables: the low four bits hold the 3 who are left at table 1, the high
  // four the 1 at table 2.
  EXPECT_EQ(list.Take<ClientRoomTableRes>(ZQ_LbRoomMsgType::CLIENT_ROOM_TABLE_MSG).cTablePlayer[0], 0x13);
  // Tables count from 0 in this message, so 1 is the second table, with one player.
  EXPECT_EQ(list.Take<ClientRoomCheckTableResDef>(ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG).iPlayerCount, 1);
}

TEST_F(LocalServers, TheFishSocketServesOnlyThePlayerWhoSitsThere) {
  TestLink main(room(), ann, 3);
  const int perPort = main.Take<ServerUdpInfoRes>(ZQ_GameMsgType::SERVER_UDP_INFO_RES_MSG).iMaxTableForOnePort;
  const auto isServed = [&](const UdpLoginReqDef& login) {
    // Table 3 is 2 here, counted from 0. With 10 tables to a port, 2 / 10 is 0 and the port is the
    // room's plus 2.
    TestLink fish(room().port + 2 / perPort + 2, TestLink::Kind::Fish);
    fish.Send(1, login);
    fish.Send(kFishEcho, uint8_t{});
    RunFrames();
    return fish.TakeBytes(kFishEcho).has_value();
  };
  // Each of the first three logins is wrong in one point: the token, a user who has no seat, the
  // table. Only the last fits the seat that ann has taken.
  EXPECT_FALSE(isServed({.iUserID = ann.account.id, .szUserToken = bob.token, .iTableID = 2}));
  EXPECT_FALSE(isServed({.iUserID = bob.account.id, .szUserToken = bob.token, .iTableID = 2}));
  EXPECT_FALSE(isServed({.iUserID = ann.account.id, .szUserToken = ann.token, .iTableID = 3}));
  EXPECT_TRUE(isServed({.iUserID = ann.account.id, .szUserToken = ann.token, .iTableID = 2}));
}

TEST_F(LocalServers, ASecondVisitOrLongSilenceKicksOut) {
  TestLink first(room(), ann);
  ann.account.gunBet = 2;  // the newcomers' room admits no high bets
  TestLink second(*server.FindRoom(4), ann);
  EXPECT_EQ(first.Take<KickOutServerDef>(Msg::KICK_OUT_SERVER_MSG).cType, 13);
  // A dismissed link stays open for a moment so that the client can read why; three seconds are
  // enough for it to close.
  RunSeconds(3);
  EXPECT_FALSE(first.IsOpen());

  TestLink alive(room(), bob);
  // Forty times six seconds make four minutes, in which bob's link says something and ann's second
  // one nothing.
  for (int i = 0; i < 40; ++i) {
    alive.Send(Msg::KEEP_ALIVE_MSG, KeepAliveDef{});
    RunSeconds(6);
  }
  EXPECT_EQ(second.Take<KickOutServerDef>(Msg::KICK_OUT_SERVER_MSG).cType, 19);
  EXPECT_TRUE(alive.IsOpen());
}

TEST_F(LocalServers, ABadClientLosesItsLinkAndNobodyElseDoes) {
  TestLink good(room(), ann);
  TestLink bad(room(), bob);
  // Nine bytes don't make up the record that this message needs, so its handling fails and the
  // link is cut.
  bad.SendBytes(Msg::SITDOWN_REQ_MSG, Bytes(9));
  RunFrames(2);
  EXPECT_FALSE(bad.IsOpen());
  EXPECT_EQ(good.Take<EscapeNoticeDef>(Msg::ESCAPE_NOTICE_MSG).iUserID, bob.account.id);

  // A web request sent to the fish port is garbage there. It must fail alone, without harm to the
  // player who is connected.
  const auto garbage = WebRequest::Get(fmt::format("http://127.0.0.1:{}/", room().FishPort()));
  RunFrames();
  EXPECT_EQ(garbage->GetState(), WebRequest::State::Error);
  EXPECT_TRUE(good.IsOpen());
}

TEST_F(LocalServers, ATableTicksTwentyTimesASecondUntilItIsEmpty) {
  TestLink link(room(), ann);
  const TickCount& count = room().OpenTable(1)->Get<TickCount>();
  RunSeconds(10);
  // Jumps ahead by fifty seconds at once, and the server makes up for the ticks it missed: 60
  // seconds at 20 ticks make 1,200.
  Clock::Advance(50);
  RunFrames();
  EXPECT_NEAR(count.ticks, 1200, 1);
  link.Close();
  RunSeconds(0.2);
  // The table was emptied, so its state is gone and a new count starts at 0.
  EXPECT_EQ(room().OpenTable(1)->Get<TickCount>().ticks, 0);
}

TEST_F(LocalServers, CanBeDelayedCutAndRestarted) {
  TestLink link(room(), ann);
  server.DelayAnswers(2);
  link.Send(Msg::READY_REQ_MSG, ReadyReqDef{});
  const auto page = Fetch("/version/getFirstInfo.do");
  // Just short of the two seconds neither answer may be there; 0.2 seconds later both must be. The
  // page and the link are delayed in different ways, so both are tried.
  RunSeconds(1.9);
  EXPECT_FALSE(page->IsDone() || link.TakeBytes(Msg::READY_NOTICE_MSG));
  RunSeconds(0.2);
  EXPECT_TRUE(page->Succeeded() && link.TakeBytes(Msg::READY_NOTICE_MSG));
  server.DelayAnswers(0);

  server.CutLinks();
  RunFrames();
  EXPECT_FALSE(link.IsOpen());

  server.Stop();
  EXPECT_FALSE(Fetch("/version/getFirstInfo.do")->Succeeded());
  server.Start();
  // The address is the same as before, so the server has come back on its old ports.
  EXPECT_TRUE(Fetch("/version/getFirstInfo.do")->Succeeded());
  EXPECT_EQ(TestLink(room(), ann).Take<SitDownResDef>(Msg::SITDOWN_RES_MSG).cResult, 1);
}

}  // namespace
}  // namespace localserver
