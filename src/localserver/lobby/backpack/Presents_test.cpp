/*
 * Tests presents between two players, and the second password and safe box that go with them. The
 * fixture makes ann able to send: she has recharged, set a password and holds props, while bob
 * starts as a plain new user. Requests go through the server as encoded records, and the tests
 * then look at the accounts directly. Refusals are checked by comparing whole accounts before and
 * after.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/safe/SecondPassword.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/ServerTest.h"

namespace localserver {
namespace {

constexpr int kCard = ZQ_PropManage::m_sc_iViolentCard;
constexpr int kNuke = ZQ_PropManage::m_sc_iNukeCardID;  // is used in rooms, and by nobody else
constexpr const char* kPassword = "apple22";
constexpr uint8_t kErrorBlock = 255;

class PresentsOfTheServer : public ServerTest {
 protected:
  PresentsOfTheServer() {
    NeedGameData();
    RechargeToVip(ann.account, 10);
    ann.account.Get<SecondPassword>().Set(kPassword);
    Grant(ann.account, {{kCard, 30}, {kNuke, 30}, {kGold, 1000}});
  }

  template <class Record>
  Bytes Ask(int type, const Record& record) {
    return server.Ask(type, XConvert::ToByte(record), ann.account.id, ann.token);
  }
  // -1 for a refusal.
  int Send(int userId, int prop, int count, const char* password = kPassword) {
    const Bytes reply =
        Ask(kSendPresentMsg,
            SendPresentReqDef{.iUserID = userId, .iPropId = prop, .iPropNum = count, .presentPwd = password});
    // A refusal comes back as a block that starts with 255, while a wrong password is an ordinary
    // reply with its own result. The helper keeps the two apart.
    return reply.at(0) == kErrorBlock ? -1 : XConvert::ToObject<SendPresentResDef>(reply).iResult;
  }

  TestServer::User ann = server.NewUser("ann");
  TestServer::User bob = server.NewUser("bob");
};

TEST_F(PresentsOfTheServer, WhatLeavesOneAccountArrivesAtTheOther) {
  EXPECT_EQ(Send(bob.account.id, kCard, 10), 0);
  EXPECT_EQ(ann.account.PropCount(kCard), 20);
  EXPECT_EQ(bob.account.PropCount(kCard), 10);
}

TEST_F(PresentsOfTheServer, WhatOnePlayerSendsBitByBitIsConfirmedAtOnce) {
  for (int i = 0; i < 3; ++i) EXPECT_EQ(Send(bob.account.id, kCard, 2), 0);
  Caller caller{{server, {}}, bob.account};
  // Writes the block for bob as his arrival would. Three presents of 2 cards must give one record
  // with 6.
  const Bytes told = Blocks::Write(caller, {Block::kPresents});
  RecordReader reader(told);
  EXPECT_EQ(reader.Read<CheckHaveNext>().size, 1);
  EXPECT_EQ(reader.Read<PresentInfo>().iPropNum, 6);
}

TEST_F(PresentsOfTheServer, ARefusedPresentChangesNothing) {
  // Bob is filled up to the limit of this prop and ann has 10 to give, so the last row below fails
  // for want of room and not for want of props.
  Grant(bob.account, 319, ZQ_PropManage::GetPropMaxNum(319));
  Grant(ann.account, 319, 10);
  // Copies of the whole accounts, so a change to any compared part shows up, not just one to the
  // props that were sent.
  const Account annBefore = ann.account, bobBefore = bob.account;
  const int bobsId = bob.account.id;
  const struct {
    int userId, prop, count;
  } refused[] = {{ann.account.id, kCard, 10}, {0, kCard, 10},      {987654, kCard, 10}, {bobsId, kCard, 0},
                 {bobsId, kCard, -10},        {bobsId, kCard, 31}, {bobsId, kNuke, 10}, {bobsId, kGold, 10},
                 {bobsId, 1301, 1},           {bobsId, 77777, 10}, {bobsId, 319, 10}};
  for (const auto& [userId, prop, count] : refused) {
    EXPECT_EQ(Send(userId, prop, count), -1) << prop << " x " << count << " to " << userId;
  }
  EXPECT_TRUE(ann.account == annBefore && bob.account == bobBefore);

  // The same present goes through in the first test, so here the missing recharge is what refuses
  // it.
  ann.account.rechargeTotal = 0;
  EXPECT_EQ(Send(bobsId, kCard, 10), -1);
}

TEST_F(PresentsOfTheServer, FiveWrongPasswordsInARowLockPresentsAndTheSafeBox) {
  using enum SecondPasswordResult;
  const int64_t gold = ann.account.gold;
  const auto deposit = [&](const char* password) {
    const Bytes reply = Ask(ZQ_LbMsgType::SAVE_YINH_PROP, SaveYinhPropReq{.iPropNum = 100, .presentPwd = password});
    return SecondPasswordResult{XConvert::ToObject<SaveYinhPropRes>(reply).iRet};
  };
  EXPECT_EQ(deposit(kPassword), kRight);
  // The prompt text sent as a password is answered as wrong but doesn't count: after five of
  // these, four real guesses still don't lock.
  for (int i = 0; i < 5; ++i) EXPECT_EQ(deposit(kSecondPasswordPrompt), kWrong);  // no guess
  for (int i = 0; i < 4; ++i) EXPECT_EQ(Send(bob.account.id, kCard, 10, "guess"), int(kWrong));
  // The fifth guess goes to the safe box after four through presents, which shows that both share
  // one count. From then on even the right password is turned away.
  EXPECT_EQ(deposit("guess"), kLocked);
  EXPECT_EQ(deposit(kPassword), kLocked);
  EXPECT_EQ(Send(bob.account.id, kCard, 10), int(kLocked));
  // Of all these tries only the first deposit, of 100 gold, went through.
  EXPECT_EQ(ann.account.gold, gold - 100);
  EXPECT_EQ(ann.account.PropCount(kCard), 30);

  // 1801 seconds later the lock is over.
  Clock::SetWallMs(Clock::WallMs() + 1'801'000);
  EXPECT_EQ(deposit(kPassword), kRight);
  // The stored hash must not contain the password as plain text.
  EXPECT_EQ(ann.account.Get<SecondPassword>().hash.find(kPassword), std::string::npos);
}

TEST_F(PresentsOfTheServer, TheSafeBoxGivesOnlyWhatItHolds) {
  const auto move = [&](int type, int prop, int count) {
    const Bytes reply = Ask(type, SaveYinhPropReq{.iPropId = prop, .iPropNum = count, .presentPwd = kPassword});
    // The reply tells what the box holds after the move: 20 cards in, then 5 out, leaves 15.
    return reply.at(0) == kErrorBlock ? -1 : static_cast<int>(XConvert::ToObject<SaveYinhPropRes>(reply).iYinhNum);
  };
  using Type = ZQ_LbMsgType;
  EXPECT_EQ(move(Type::SAVE_YINH_PROP, kCard, 20), 20);
  EXPECT_EQ(move(Type::GET_YINH_PROP, kCard, 5), 15);
  const Account before = ann.account;
  // Ann now has 30 - 20 + 5 = 15 cards in hand and 15 in the box, so 16 is one too many in either
  // direction.
  EXPECT_EQ(move(Type::SAVE_YINH_PROP, kCard, 16), -1);
  EXPECT_EQ(move(Type::SAVE_YINH_PROP, kCard, -5), -1);
  EXPECT_EQ(move(Type::SAVE_YINH_PROP, kNuke, 5), -1);
  EXPECT_EQ(move(Type::GET_YINH_PROP, kCard, 16), -1);
  EXPECT_EQ(move(Type::GET_YINH_PROP, kGold, 1), -1);
  EXPECT_TRUE(ann.account == before);
}

}  // namespace
}  // namespace localserver
