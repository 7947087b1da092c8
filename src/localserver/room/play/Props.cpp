// The props and skills of the operation bar.

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/ZQ_ShopProfiles.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/rules/Limits.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/missions/Newcomers.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/LuckyPotion.h"
#include "localserver/room/play/Sea.h"
#include "localserver/room/skills/GunSkills.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/PropRecords.h"

namespace localserver {

namespace {

constexpr int kLockCard = ZQ_PropManage::m_sc_iLockFishCardID;
constexpr int kFreezeCard = ZQ_PropManage::m_sc_iLockScreenCardID;
constexpr int kGourd = ZQ_PropManage::m_sc_iGourdID;

using enum UsePropReq::Result;
using enum RealseFishReq::Result;
using enum BuyPropReq::Result;

// One row ties a skill to the gun status that it starts and to its means of payment. A gunLevel
// above 1 also marks it as a fury, which decides its card in the free match.
struct Skill {
  int id;
  int status;
  int gunLevel;
  int card;      // which pays in place of gems
  int leastVip;  // 0: it takes the card
};
using Skills = ZQ_SkillProfiles;
using Statuses = ZQ_GameGlobalParam;
using Cards = ZQ_PropManage;
// Each skill has a status of its own, so one that multiplies shots and one that raises the level
// can run side by side; Gunner matches a shot against both. The rows with a leastVip of 0 can't be
// paid for with gems.
constexpr Skill kSkills[] = {
    {Skills::SKILL_TWO_SHOT, Statuses::GUNBASE_DOUBLESHOT_STATUS, 1, Cards::m_sc_iAvatarCard, rules::kTwoShotVipLevel},
    {Skills::SKILL_THREE_SHOT, Statuses::GUNBASE_TRIBLESHOT_STATUS, 1, Cards::m_sc_iAvatarCard,
     rules::kThreeShotVipLevel},
    {Skills::SKILL_VIOLENT_ONE, Statuses::GUNBASE_VIOLENT_ONE_STATUS, 2, Cards::m_sc_iViolentCard,
     rules::kViolentOneVipLevel},
    {Skills::SKILL_VIOLENT_TWO, Statuses::GUNBASE_VIOLENT_TWO_STATUS, 3, Cards::m_sc_iViolentCard,
     rules::kViolentTwoVipLevel},
    {Skills::SKILL_FREE_TWO_SHOT, Statuses::GUNBASE_FREE_DOUBLE_SHOT_STATUS, 1, Cards::m_sc_iNewPlayerAvatarCard, 0},
    {Skills::SKILL_FREE_VIOLENT_ONE, Statuses::GUNBASE_FREE_DOUBLE_VIOLENT_STATUS, 2, Cards::m_sc_iNewPlayerViolentCard,
     0},
};

// The profile counts in milliseconds and the statuses in seconds; a fraction is dropped.
int SecondsOf(int propId) { return ZQ_PropManage::GetPropUseCDTime(propId) / 1000; }

// A success is the whole table's business, a refusal only the player's.
template <class Reply>
void Answer(Player& player, bool succeeded, int type, const Reply& reply) {
  succeeded ? player.table->SendFish(type, reply) : player.SendFish(type, reply);
}

UsePropReq::Result TakeCard(Account& account, int propId) {
  // This handler accepts just these two cards, besides the potion. Any other prop id is refused
  // before anything is taken.
  if (propId != kLockCard && propId != kFreezeCard) return kNotInThisRoom;
  return Take(account, propId, 1) ? kUsed : kNoneHeld;
}

void UseCard(Player& player, const UsePropReq& request) {
  const bool isPotion = request.iPropID == ZQ_PropManage::m_sc_iLuckyPotionID;
  const UsePropReq::Result result = isPotion ? TakeLuckyPotion(player) : TakeCard(player.account, request.iPropID);
  // The answer goes out before the status starts, so the clients hear that the card was used
  // before they hear of its effect.
  Answer(player, result == kUsed, FishMsg::UDP_USE_PROP_REQ,
         UsePropReq{.cPosResult = UsePropReq::PackSeatAndResult(player.seat, result), .iPropID = request.iPropID});
  if (result != kUsed) return;
  if (isPotion) return StartLuckyPotion(player);
  const bool isLock = request.iPropID == kLockCard;
  CountForNewcomer(player, isLock ? rules::NewcomerTask::UseLock : rules::NewcomerTask::UseFreeze);
  Gunner& gunner = player.Get<Gunner>();
  if (isLock) return gunner.StartStatus(Statuses::GUNBASE_LOCKFISH_STATUS, SecondsOf(kLockCard));
  // A freeze card has no effect yet. It pays for one shot, which FireFreezeShot turns into one
  // net, which FreezeFish spends on the fish that it reports.
  ++gunner.freezeShots;
}

// The places on the screen at which the ice forms, four bits each.
uint32_t IcePlaces(Chance& chance) {
  constexpr int kPlaces = 14, kPlacesUsed = 7;
  uint32_t places = 0;
  // The bases are 1, 3, 5 and so on up to 13, and chance adds at most 2. The highest place is thus
  // 15, which still fits four bits, and seven places fill 28 of the 32. The first one ends up in
  // the highest bits.
  for (int i = 0; i < kPlacesUsed; ++i) places = places << 4 | (1 + i * kPlaces / kPlacesUsed + chance.Range(0, 2));
  return places;
}

void FireFreezeShot(Player& player, const UdpFreezeReqDef& request) {
  Gunner& gunner = player.Get<Gunner>();
  // Without a paid shot the request is dropped unanswered.
  if (gunner.freezeShots == 0) return;
  --gunner.freezeShots;
  // The net is counted before the table hears of the shot, so the report that follows finds it.
  ++gunner.freezeNets;
  player.table->SendFish(FishMsg::UDP_FREEZE_REQ_MSG,
                         UdpFreezeReqDef{.cPos = player.seat,
                                         .cShotID = request.cShotID,
                                         .uiSpeShotExtraInfo = IcePlaces(player.room.server.chance.Of("props"))});
}

void FreezeFish(Player& player, const UdpFreezeNetReqDef&, RecordReader& rest) {
  Gunner& gunner = player.Get<Gunner>();
  if (gunner.freezeNets == 0) return;
  // The net is spent even if none of the reported fish is in the sea any more.
  --gunner.freezeNets;
  Sea& sea = player.table->Get<Sea>();
  for (Sea::Fish* fish : sea.Find(ReadFish(rest))) sea.Freeze(*fish, SecondsOf(kFreezeCard));
}

// A bullet slows what it has hit, if its gun is a VIP's and locked. The request follows the hit's report.
void SlowFish(Player& player, const SlowDownFishReq& request, RecordReader& rest) {
  constexpr int kSeconds = 3;
  Gunner& gunner = player.Get<Gunner>();
  const bool maySlow =
      VipLevel(player.account) >= rules::kSlowingLockVipLevel && gunner.HasStatus(Statuses::GUNBASE_LOCKFISH_STATUS);
  // The exchange clears lastHit whether or not the id matches, so a hit slows fish once at most.
  // An empty lastHit equals no id, and a player who may not slow at all leaves it untouched.
  if (!maySlow || std::exchange(gunner.lastHit, {}) != request.cShotID) return;
  Sea& sea = player.table->Get<Sea>();
  for (Sea::Fish* fish : sea.Find(ReadFish(rest))) sea.Slow(*fish, kSeconds);
}

RealseFishReq::Result Release(Player& player, RealseFishReq& receipt) {
  constexpr int kLeastFramesLeft = 20 * kRoomStepsASecond;
  Sea& sea = player.table->Get<Sea>();
  if (player.account.PropCount(kGourd) == 0) return kNoGourd;
  // A fish released now needs time to be caught, so at least 20 seconds must be left.
  if (sea.FramesLeft() < kLeastFramesLeft) return kTollGateEndsSoon;
  // The limit counts just the fish that came from gourds, whoever released them, and differs by
  // type of room.
  if (sea.CountOf(Sea::Origin::Gourd) >= ZQ_RoomProfiles::GetGourdReleaseFishNum(player.room.type)) return kSeaIsFull;
  receipt.cThrowPoint = sea.ReleaseAwardFish();
  // The gourd is taken after the fish is out, so a release that finds no place doesn't cost one.
  // The check at the top has made sure that there is a gourd to take.
  return receipt.cThrowPoint > 0 && Take(player.account, kGourd, 1) ? kReleased : kSeaIsFull;
}

void UseGourd(Player& player) {
  RealseFishReq receipt{.cPos = player.seat, .usUseID = kGourd};
  // Release also writes the throw point into this same receipt, which is why it is passed along.
  receipt.cErrorType = Release(player, receipt);
  Answer(player, receipt.cErrorType == kReleased, FishMsg::UDP_REALSE_FISH_REQ, receipt);
}

BuyPropReq::Result Buy(Account& account, BuyPropReq& receipt) {
  const int propId = receipt.usBuyPropID;
  const auto& offers = ZQ_ShopProfiles::m_listSysBuyAttri;
  const auto offer = std::ranges::find_if(offers, [&](const auto& goods) { return goods->m_iGoodsID == propId; });
  if (offer == offers.end()) return kNotForSale;
  const SysBuyAttribute& goods = **offer;
  // A price or a quantity below 1 marks goods that can't be bought here; otherwise they would go
  // for nothing.
  if (goods.m_iBuyPrice < 1 || goods.m_iBuyGroupNum < 1) return kNotForSale;
  // Room is checked before the gems are taken, so nobody pays for props that the account can't
  // hold.
  if (!HasRoomFor(account, {{propId, goods.m_iBuyGroupNum}})) return kTooManyHeld;
  // This is the last step that can fail. After it the goods are granted and the receipt is filled
  // in, so a refusal changes nothing in the account.
  if (!Take(account, kGems, goods.m_iBuyPrice)) return kTooFewGems;
  Grant(account, propId, goods.m_iBuyGroupNum);
  receipt.usCostMoney = goods.m_iBuyPrice;
  receipt.usBuyPropNum = goods.m_iBuyGroupNum;
  return kBought;
}

void BuyProp(Player& player, const BuyPropReq& request) {
  BuyPropReq receipt{.cPos = player.seat, .usBuyPropID = request.usBuyPropID};
  receipt.cErrorType = Buy(player.account, receipt);
  Answer(player, receipt.cErrorType == kBought, FishMsg::UDP_BUY_PROP_REQ, receipt);
}

// In the free match everybody has the best grades, and each use costs a card of the match's own.
int PayInFreeMatch(Account& account, const Skill& skill) {
  // Neither the VIP level nor gems matter here. A skill that raises the gun's level costs the
  // violent card, any other the avatar card.
  const int card = skill.gunLevel > 1 ? Cards::m_sc_iFreeViolentCard : Cards::m_sc_iFreeAvatarCard;
  return Take(account, card, 1) ? card : 0;
}

// The prop that has paid for it, or 0.
int PayForSkill(Player& player, const Skill& skill) {
  Account& account = player.account;
  if (player.room.type == ROOM_FREE_MATCH) return PayInFreeMatch(account, skill);
  // The VIP level is required even of those who hold the card.
  if (VipLevel(account) < skill.leastVip) return 0;
  // A card is used up before gems are touched, and the id that is returned tells the clients which
  // of the two it was.
  if (Take(account, skill.card, 1)) return skill.card;
  const int price = Skills::GetActiveSkillAttri(skill.id)->m_lisPrice.at(0);
  // A skill with a leastVip of 0 stops at its card: without one it is refused, however many gems
  // there are.
  return skill.leastVip > 0 && Take(account, kGems, price) ? kGems : 0;
}

void UseSkill(Player& player, const UseSkillReqDef& request) {
  // Gun skills have a handler of their own, which takes over the whole request, the answer
  // included.
  if (IsGunSkill(request.cSkillId)) return UseGunSkill(player, request);
  const Skill* skill = std::ranges::find(kSkills, request.cSkillId, &Skill::id);
  // An unknown id counts as unpaid. It gets the same refusal as a skill that can't be afforded,
  // and the return below keeps the end pointer from being read.
  const int paidWith = skill == std::end(kSkills) ? 0 : PayForSkill(player, *skill);
  Answer(player, paidWith != 0, FishMsg::UDP_USE_SKILL_NOTICE,
         UseSkillNoticeDef{.cMsgInfo = paidWith ? UseSkillNoticeDef::kUsed : UseSkillNoticeDef::kRefused,
                           .cPos = player.seat,
                           .SkillId = request.cSkillId,
                           .usCostPropID = static_cast<uint16_t>(paidWith),
                           .cSkillExtra = request.cSkillExtra});
  if (!paidWith) return;
  // The gun's level goes along with the status, since Gunner::TakeTurn later allows the stronger
  // shots by it. Using the skill again starts its time afresh.
  player.Get<Gunner>().StartStatus(skill->status, SecondsOfSkill(skill->id), skill->gunLevel);
}

// Freezing takes three requests in turn: using the card, firing the shot and reporting its net.
// Each handler checks the count that the one before it has raised, so a request out of turn does
// nothing.
const FishHandlers kHandlers = {
    {FishMsg::UDP_USE_PROP_REQ, UseCard},          {FishMsg::UDP_FREEZE_REQ_MSG, FireFreezeShot},
    {FishMsg::UDP_FREEZE_NET_REQ_MSG, FreezeFish}, {FishMsg::UDP_REALSE_FISH_REQ, UseGourd},
    {FishMsg::UDP_BUY_PROP_REQ, BuyProp},          {FishMsg::UDP_USE_SKILL_REQ, UseSkill},
    {FishMsg::UDP_SLOW_DOWN_FISH_REQ, SlowFish},
};

}  // namespace

}  // namespace localserver
