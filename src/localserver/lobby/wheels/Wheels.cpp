// The VIPs' wheel, which costs gold, and the one that turns once a day after the game has been shared.
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"
#include "net/records/lobby/ActivityRecords.h"
#include "net/records/lobby/PlayerListRecords.h"
#include "net/records/lobby/ShareWheel.h"
#include "net/records/lobby/ShopRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

constexpr int kPriceOfVipDraw = 50'000;
constexpr int kShareState = 25;  // a parameter
// CrystalOfToday adds 0 to 3 to the blue crystal's id, so the ids of the four kinds have to follow
// one another without a gap.
constexpr int kKindsOfCrystals = 4;

// A weight is relative to the sum of its wheel. Both tables below add up to 1000, so a weight of 9
// means 0.9 percent while no prize is left out. Keep the sum when changing one, or the chances of
// the others shift with it.
struct Sector {
  Item prize;
  int weight;
};
// In the order of the wheels' sectors. The client has fixed the ids of the first.
const std::vector<Sector> kVipWheel = {
    {{kGems, 30}, 190},
    {{kGold, 60'000}, 200},
    {{Props::m_sc_iBlueCrystal, 10}, 180},
    {{Props::m_sc_iLockFishCardID, 20}, 140},
    {{Props::m_sc_iGoldGunBase, 1}, 9},
    {{kGems, 80}, 60},
    {{Props::m_sc_iNukeCardID, 1}, 20},
    {{Props::m_sc_iGourdID, 20}, 130},
    {{Props::m_sc_iLockScreenCardID, 20}, 70},
    {{Props::m_sc_iGoldGunBase, 2}, 1},
};
const std::vector<Sector> kShareWheel = {
    {{kGold, 2'000}, 220},
    {{Props::m_sc_iLockFishCardID, 2}, 160},
    {{Props::m_sc_iPropBox, 1}, 120},
    {{kGems, 2}, 160},
    {{Props::m_sc_iCoinBoxID, 1}, 100},
    {{Props::m_sc_iLockScreenCardID, 2}, 120},
    {{kGold, 10'000}, 60},
    {{Props::m_sc_iPropBox + 1, 1}, 30},
    {{kGems, 20}, 20},
    {{Props::m_sc_iPropBox + 2, 1}, 10},
};

// What an account has done at the two wheels. The crystal is kept apart from the daily values
// because it has to match what the client was last told, not what the calendar says.
struct Wheels {
  Daily<int> vipDraws;
  int crystal = Props::m_sc_iBlueCrystal;  // the kind on the client's wheel, perhaps since yesterday
  Daily<int> share;
};

// The same for everybody, and another one every day.
int CrystalOfToday() { return Props::m_sc_iBlueCrystal + calendar::Today() % kKindsOfCrystals; }

// Works on a copy, since the table is shared by all accounts. Just the sector of the blue crystal
// changes its id; its count of 10 and its weight of 180 hold for whichever kind takes its place.
std::vector<Sector> VipWheelWith(int crystal) {
  std::vector<Sector> sectors = kVipWheel;
  for (Sector& sector : sectors) {
    if (sector.prize.id == Props::m_sc_iBlueCrystal) sector.prize.id = crystal;
  }
  return sectors;
}

// The wheel finds its sector by the exact count, so a prize that doesn't fit isn't drawn.
Item DrawFrom(Caller& caller, std::vector<Sector> sectors, std::string_view stream) {
  // The sectors came by value, so the wheel's own table stays whole. The weights that remain keep
  // their proportions: without the 60,000 gold, the 30 gems of the VIPs' wheel have 190 in 800
  // instead of 190 in 1000.
  std::erase_if(sectors, [&](const Sector& sector) { return !HasRoomFor(caller.account, {sector.prize}); });
  // The refusal also takes back what the handler did before the draw: the price and the count of a
  // VIP's draw, or the used-up state of the share wheel.
  if (sectors.empty()) throw Refusal("奖品都已达携带上限，请先用掉一些");
  const Item prize = caller.server.chance.Of(stream).OneOf(sectors, &Sector::weight).prize;
  Grant(caller.account, prize.id, prize.count);
  return prize;
}

// The limit follows the VIP level at the moment of asking, so a player who rises during the day
// gets the further draws at once. The table is read from the game data, which must be there first.
int VipDrawsADay(const Account& account) {
  NeedGameData();
  return ZQ_VipProfiles::GetVipLottTimes(VipLevel(account));
}

Bytes TellVipWheel(Caller& caller) {
  Wheels& wheels = caller.account.Get<Wheels>();
  // Kept for TurnVipWheel. A client that opened the wheel before midnight and turns it afterwards
  // still gets the kind that it shows, and finds the sector.
  wheels.crystal = CrystalOfToday();
  return XConvert::ToByte(GetVipLottInfoResDef{.iVipLottTimes = *wheels.vipDraws, .iRandomPropId = wheels.crystal});
}

Bytes TurnVipWheel(Caller& caller) {
  Wheels& wheels = caller.account.Get<Wheels>();
  int& draws = *wheels.vipDraws;
  // Comes before the payment, so that a player without draws left is told so, whatever gold there
  // is.
  if (draws >= VipDrawsADay(caller.account)) throw Refusal("今日VIP抽奖次数已用完！");
  if (!Take(caller.account, kGold, kPriceOfVipDraw)) throw Refusal(ExplainLackOfGold(caller.account));
  ++draws;
  const Item prize = DrawFrom(caller, VipWheelWith(wheels.crystal), "vip_wheel");
  return XConvert::ToByte(VipLottResDef{.iPropID = prize.id, .iPropNum = static_cast<int32_t>(prize.count)});
}

Items PrizesOf(const std::vector<Sector>& sectors) {
  Items prizes;
  for (const Sector& sector : sectors) prizes.push_back(sector.prize);
  return prizes;
}

// The login lottery, which nothing shows, and the VIPs'.
Bytes LotteryBlock(Caller&) {
  Bytes block = Zeros(1);
  // The prizes are listed with the blue crystal in its sector. The day's kind reaches the client
  // separately, in the answer of TellVipWheel.
  Append(block, Counted(RecordsOf<LottAwardInfo>(PrizesOf(kVipWheel))));
  return block;
}

Bytes TellLotteries(Caller&) {
  const auto awards = RecordsOf<LottAwardInfo>(PrizesOf(kVipWheel));
  return XConvert::ToByte(GetLottAwardInfoResDef{.iVipLottConfigNum = static_cast<int32_t>(awards.size())}, awards);
}

Bytes ShareBlock(Caller&) { return Counted(RecordsOf<MonsterGameAwardInfo>(PrizesOf(kShareWheel))); }

// The state goes from kNotShared to kMayDraw by sharing and to kHasDrawn by drawing. Sharing again
// changes nothing, so it can't earn a second draw. The reply to sharing carries the state in
// `iPropId`, where the reply to a draw has the prize's id.
Bytes ShareOrDraw(Caller& caller, const LumioShareLottReqDef& request) {
  using namespace share_wheel;
  int& state = *caller.account.Get<Wheels>().share;
  if (request.lottType == kShared) {
    if (state == kNotShared) state = kMayDraw;
    return XConvert::ToByte(LumioShareLottRes{.shareType = kShared, .iPropId = state});
  }
  // Also catches request types other than the two known ones.
  if (request.lottType != kDraw || state != kMayDraw) throw Refusal("请先分享再抽奖哦！");
  state = kHasDrawn;
  const Item prize = DrawFrom(caller, kShareWheel, "share_wheel");
  return XConvert::ToByte(
      LumioShareLottRes{.shareType = kDraw, .iPropId = prize.id, .iPropNum = static_cast<int32_t>(prize.count)});
}

void TellPrice(Caller&, LoginReply& reply) { reply.user.vipLottCoin = kPriceOfVipDraw; }
// Tells the client at its arrival where it stands, so that the wheel shows a draw that is still
// open or already used.
void TellShareState(Caller& caller, AuthenticationReply& reply) {
  reply.parameters.Set(kShareState, *caller.account.Get<Wheels>().share);
}

const ArrivalHooks kHooks({.loggingIn = TellPrice, .authenticating = TellShareState});
const Blocks kBlocks = {{Block::kLotteryAwards, LotteryBlock}, {Block::kShareLottery, ShareBlock}};
const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::HANDLE_GET_VIP_LOTTERY_INFO, TellVipWheel},
    {ZQ_LbMsgType::HANDLE_VIP_LOTTERY, TurnVipWheel},
    {ZQ_LbMsgType::HANDLE_GET_LOTTERY_AWARD_INFO, TellLotteries},
    {ZQ_LbMsgType::LUMIO_SHARE_LOTTERY, ShareOrDraw},
};

}  // namespace

}  // namespace localserver
