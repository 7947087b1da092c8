// The piggy bank. A little of every shot's cost goes into it. Who breaks it gets what it holds, and may find up to four
// more pigs, one after the other.

#include "data/global/Features.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/room/session/Player.h"
#include "localserver/room/session/Room.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/lobby/PropRecords.h"

namespace localserver {

namespace {

constexpr int kHammerPart = ZQ_PropManage::g_iHammerPart;
constexpr int kPartsOfAHammer = 3;
constexpr int kStakePerCoin = 150;
constexpr int kMostPigs = 5;
constexpr double kChanceOfAnotherPig = 0.4;
constexpr int kPartOfAnotherPig = 5;  // it holds a fifth of the first
// Who has saved so much in a day has to break the bank before it saves more. Who has so much in it loses all of it
// after that day and two more.
constexpr int64_t kFull = 150'000'000;
constexpr int kDaysWhenFull = 3;

struct PiggyBank {
  int gold = 0;
  int stake = 0;  // since the last coin went in
  Daily<int64_t> savedToday;
  int closedFrom = 0;  // the day from which it saves nothing more, or 0
  int fullSince = 0;   // the day on which it became full, or 0
  int brokenOn = 0;    // the last day on which a first pig was broken
  int brokenPigs = 0;  // of a chain that goes on

  bool CanBeBroken() const { return brokenPigs > 0 || brokenOn != calendar::Today(); }
  void Empty() { gold = closedFrom = fullSince = brokenPigs = 0; }
  int DaysLeft() const { return fullSince == 0 ? -1 : fullSince + kDaysWhenFull - calendar::Today(); }
};

// As it is today.
PiggyBank& BankOf(Account& account) {
  PiggyBank& bank = account.Get<PiggyBank>();
  if (bank.fullSince > 0 && bank.DaysLeft() < 1) bank.Empty();
  return bank;
}

void Save(PiggyBank& bank, int64_t gold) {
  if (bank.brokenPigs > 0 || (bank.closedFrom > 0 && calendar::Today() >= bank.closedFrom)) return;
  bank.gold = std::min<int64_t>(bank.gold + gold, INT32_MAX);
  *bank.savedToday += gold;
  if (*bank.savedToday >= kFull) bank.closedFrom = calendar::Today() + 1;
  if (bank.gold >= kFull && bank.fullSince == 0) bank.fullSince = calendar::Today();
}

void SaveFromShot(Player& player, const Shot& shot) {
  if (!FiresGold(player)) return;
  PiggyBank& bank = BankOf(player.account);
  const int64_t stake = bank.stake + int64_t{shot.bet} * shot.level;
  bank.stake = stake % kStakePerCoin;
  if (stake >= kStakePerCoin) Save(bank, stake / kStakePerCoin);
}

Bytes Break(Caller& caller) {
  Account& account = caller.account;
  PiggyBank& bank = BankOf(account);
  if (account.gunBet < rules::kLeastBetForPiggyBank) throw Refusal("炮倍不足，还不能敲碎储蓄罐");
  if (!bank.CanBeBroken()) throw Refusal("现在还不能打开，明天再来打开储蓄罐吧！");
  if (bank.gold == 0) throw Refusal("储蓄罐中还没有存放金币！");
  const bool isFirst = bank.brokenPigs == 0;
  if (isFirst && !Take(account, kHammerPart, kPartsOfAHammer)) throw Refusal("锤子碎片数量不足");

  if (isFirst) bank.brokenOn = calendar::Today();
  const int pig = ++bank.brokenPigs;
  const int64_t held = isFirst ? bank.gold : std::max(bank.gold / kPartOfAnotherPig, 1);
  const int64_t paid = Grant(account, kGold, WithGearBonus(account, kBonusPiggyBank, held));
  const bool hasNext = pig < kMostPigs && caller.server.chance.Of("piggy bank").Happens(kChanceOfAnotherPig);
  if (!hasNext) bank.Empty();
  return XConvert::ToByte(OpenPiggyYinhResDef{.iGetGold = paid, .iShowSmallPig = hasNext, .iShowIndex = pig});
}

Bytes Describe(Caller& caller) {
  const PiggyBank& bank = BankOf(caller.account);
  return XConvert::ToByte(GetPiggyYinhInfoResDef{.iPigGold = bank.gold, .iIsCanOpenPig = bank.CanBeBroken()});
}

void OpenFeature(Caller&, LoginReply& reply) {
  constexpr int kPiggyBankBit = 1 << 7;
  reply.user.openPigNum = kPartsOfAHammer;
  reply.user.funcOpenType |= kPiggyBankBit;
  reply.user.appOpenType |= kPiggyBankBit;
}

struct HammerParts {
  Daily<int> granted;
};

void GrantHammerPart(Caller& caller) {
  *caller.account.Get<HammerParts>().granted = Grant(caller.account, kHammerPart, 1);
}

void DescribeAtLogin(Caller& caller, AuthenticationReply& reply) {
  constexpr int kBrokenPigs = 1, kDaysLeft = 4;
  const PiggyBank& bank = BankOf(caller.account);
  reply.profile.iPigGold = bank.gold;
  reply.profile.iIsCanOpenPig = bank.CanBeBroken();
  reply.profile.iAddHammerNum = reply.isFirstOfTheDay ? *caller.account.Get<HammerParts>().granted : 0;
  reply.parameters.Set(kBrokenPigs, bank.brokenPigs);
  reply.parameters.Set(kDaysLeft, bank.DaysLeft());
}

void DescribeAfterRoom(Caller& caller, RoomReturnReply& reply) {
  constexpr int kBrokenPigs = 0;
  const PiggyBank& bank = BankOf(caller.account);
  reply.head.iPigGold = bank.gold;
  reply.head.iIsCanOpenPig = bank.CanBeBroken();
  reply.parameters.Set(kBrokenPigs, bank.brokenPigs);
}

Value GoldEntry(ControlCall& call) { return BankOf(call.Who()).gold; }
void FillBank(ControlCall& call) { Save(BankOf(call.Who()), call.At<int>(1)); }

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::OPEN_PIGGY_YINH_REQ, Break},
                                 {ZQ_LbMsgType::GET_PIGGY_YINH_INFO_REQ, Describe}};
const RoomHooks kRoomHooks({.shotFired = SaveFromShot});
const ArrivalHooks kHooks({.loggingIn = OpenFeature,
                           .dayBegins = GrantHammerPart,
                           .authenticating = DescribeAtLogin,
                           .backFromRoom = DescribeAfterRoom});
const LedgerEntries kEntries = {{"piggy_bank", GoldEntry}};
const Controls kControls = {{"fill_piggy_bank", FillBank}};

}  // namespace

}  // namespace localserver
