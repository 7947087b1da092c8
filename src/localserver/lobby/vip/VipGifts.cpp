// What each VIP level offers beside its gun: a box of gold, and a gift to buy.
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/DailyGifts.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/lobby/payments/PayPages.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;
using Tables = ZQ_InfullProfiles;

// Of the first eight levels: gold, gems, and cards of lock, freeze, frenzy and split. A page shows four kinds.
const std::vector<PrivilegeGiftDef> kPrivilegeGifts = {
    {60'000, 20, 5, 5},
    {120'000, 40, 10, 0, 2},
    {280'000, 80, 20, 10},
    {600'000, 150, 0, 0, 5, 5},
    {880'000, 220, 40, 0, 8},
    {1'150'000, 300, 0, 40, 0, 10},
    {1'800'000, 450, 0, 0, 15, 15},
    {3'000'000, 800, 0, 0, 25, 25},
};

// Boxes are claimed once for good, so a bit is enough. Daily gifts may be bought several times a
// week, so they need a count, which starts afresh with the week.
struct VipRewards {
  int boxesClaimed = 0;                    // a bit for each level, from the lowest
  Weekly<std::map<int, int>> giftsOfWeek;  // by item
};

// Level 1 gives 1 and level 3 gives 4. The level must be at least 1, as a shift by a negative
// number is undefined.
int BitOf(int level) { return 1 << (level - 1); }

// Serves both the table above and the rows of daily gifts, as they name their fields alike. Kinds
// with a count of 0 are dropped: the second gift leaves gold, gems, 10 lock cards and 2 frenzy
// cards.
template <class Gift>
Items ItemsOf(const Gift& gift) {
  Items items{{kGold, gift.awardMoney},
              {kGems, gift.awardGem},
              {Props::m_sc_iLockFishCardID, gift.awardLock},
              {Props::m_sc_iLockScreenCardID, gift.awardFreeze},
              {Props::m_sc_iViolentCard, gift.awardCrazy},
              {Props::m_sc_iAvatarCard, gift.awardDouble}};
  std::erase_if(items, [](const Item& item) { return item.count < 1; });
  return items;
}

void NeedLevel(const Account& account, int level) {
  if (VipLevel(account) < level) Refuse("未达到vip等级不能购买");
}

// 0 for any other item.
int LevelOfGift(int itemId) {
  const auto row = Tables::GetPrivilegeGiftAttribute(itemId);
  // Levels beyond the table of eight give 0 too, so such a gift isn't sold and GiftOf never
  // indexes past the end.
  return row && row->vipLevel <= std::ssize(kPrivilegeGifts) ? row->vipLevel : 0;
}

bool IsGift(int itemId) { return LevelOfGift(itemId) > 0; }

// The item must be one that IsGift accepts. For any other the level is 0, which every account
// would satisfy.
void CheckGift(const Account& account, int itemId) {
  NeedLevel(account, LevelOfGift(itemId));
  if (TimesBought(account, itemId) > 0) Refuse("该礼包只能购买一次");
}

// The table starts with level 1 at index 0. An item that is no gift would ask for index -1, and
// at() throws on that.
Items GiftOf(const Account&, int itemId) { return ItemsOf(kPrivilegeGifts.at(LevelOfGift(itemId) - 1)); }

// Sends the bits of the gifts already bought, followed by the whole table. An account that has
// bought those of levels 1 and 3 gets 1 | 4 = 5.
Bytes GiftsBlock(Caller& caller) {
  NeedGameData();
  int32_t bought = 0;
  for (const auto& row : Tables::m_lisPrivilegeGiftAttributes) {
    // IsGift comes first, as it admits only levels from 1 to 8, for which BitOf is defined.
    if (IsGift(row->iItemId) && TimesBought(caller.account, row->iItemId) > 0) bought |= BitOf(row->vipLevel);
  }
  return XConvert::ToByte(bought, kPrivilegeGifts);
}

// The item's number less the base is the VIP level it belongs to. The result is null for items
// that aren't daily gifts.
std::shared_ptr<VipDailyGiftAttribute> DailyRowOf(int itemId) {
  return FindRecord(Tables::m_lisVipDailyGiftAttributes, &VipDailyGiftAttribute::vipLevel,
                    itemId - rules::kItemsOfDailyGifts);
}

bool IsDailyGift(int itemId) { return DailyRowOf(itemId) != nullptr; }

// Uses the row without a test for null, so IsDailyGift must have accepted the item.
void CheckDailyGift(const Account& account, int itemId) {
  const int level = DailyRowOf(itemId)->vipLevel;
  NeedLevel(account, level);
  const std::map<int, int>& bought = *account.Get<VipRewards>().giftsOfWeek;
  const auto times = bought.find(itemId);
  // The allowances begin with the first level that has a daily gift, so the level is counted from
  // there. No entry in the map means that none was bought this week.
  if (times != bought.end() && times->second >= rules::kDailyGiftsAWeek.at(level - rules::kFirstLevelOfDailyGifts))
    Refuse("该礼包本周的购买次数已用完");
}

Items DailyGiftOf(const Account&, int itemId) { return ItemsOf(*DailyRowOf(itemId)); }

// A new item starts at 0 in the map, so its first purchase of the week makes 1. CheckDailyGift
// compares this count with the allowance.
void NoteDailyGift(Account& account, int itemId) { ++(*account.Get<VipRewards>().giftsOfWeek)[itemId]; }

// A box holds from half of what it promises to all of it.
Bytes OpenBox(Caller& caller, const GetVipAwardReqDef& request) {
  NeedGameData();
  const auto row = FindRecord(ZQ_OperationProfiles::m_dicVipDailyAttri, request.iVipLevel);
  // A player may open the boxes of lower levels as well as that of his own. A level without a row
  // is refused before BitOf and the amount need it.
  if (!row || request.iVipLevel > VipLevel(caller.account)) Refuse("未达到该VIP等级");
  int& claimed = caller.account.Get<VipRewards>().boxesClaimed;
  if (claimed & BitOf(request.iVipLevel)) Refuse("已领取该礼包!");
  claimed |= BitOf(request.iVipLevel);
  // The half is rounded down, so a promise of 1001 starts from 500. The 1 is added so that the
  // full amount can come up too.
  const int gold = caller.server.chance.Of("vip_box").Range(row->iLevelUpMax / 2, row->iLevelUpMax + 1);
  return XConvert::ToByte(GetVipAwardResDef{.gold = static_cast<int32_t>(Grant(caller.account, kGold, gold))});
}

void TellRewards(Caller& caller, AuthenticationReply& reply) {
  const VipRewards& rewards = caller.account.Get<VipRewards>();
  reply.combined.vipAwardFlag = rewards.boxesClaimed;
  const int nextMonday = calendar::MondayOf(calendar::Today()) + calendar::kDaysAWeek;
  reply.parameters.Tell(rules::kEndOfWeek, calendar::StartOf(nextMonday));
  // Only gifts bought this week have an entry, and each is told under its item number less the
  // base, which is its level.
  for (const auto& [itemId, times] : *rewards.giftsOfWeek) {
    reply.parameters.Tell(rules::DailyGiftsBought(itemId - rules::kItemsOfDailyGifts), times);
  }
}

// These need no hook after the purchase, since CheckGift goes by TimesBought. The daily gifts
// below keep their own count, because their limit is by the week.
const Goods kGifts({.sells = IsGift, .check = CheckGift, .contents = GiftOf});
const Goods kDailyGifts(
    {.sells = IsDailyGift, .check = CheckDailyGift, .contents = DailyGiftOf, .bought = NoteDailyGift});
const Blocks kBlocks = {{Block::kPrivilegeGifts, GiftsBlock}};
const LobbyHandlers kHandlers = {{ZQ_LbMsgType::HANDLE_GET_VIP_AWARD, OpenBox}};
const ArrivalHooks kHooks({.authenticating = TellRewards});

}  // namespace

}  // namespace localserver
