/*
 * Plays the gold of a drop as a set of coins and, for larger multiples, a burst. SetDropPropInfo
 * picks the amounts and kinds from the record, takes coins and burst from the room's driver and
 * announces the win to the HUD. Update then advances one step counter that times them all, and
 * they report back through OnSingleGoldDone and OnSingleBombDone. The seat is credited with the
 * last coin, and the drop destroys itself once both the coins and the burst are gone.
 */
#include "room/drops/ZQ_Gold.h"

#include "app/QualityManager.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "ui/effects/UIEffectController.h"

namespace {

using Drop = PropGeneralInfo;

// Times, in logic steps.
constexpr int kFirstCoin = 25;
constexpr int kFirstEnlargedCoin = 5;
constexpr int kBouncing = 25;
constexpr int kBurstBegins = 1;
constexpr int kBurstEnds = 21;

constexpr int kScatter = 60;
constexpr int kEnlargedScatter = 100;
// With 3 coins the steps are 25, 27 and 29; with 6 or more, they follow one another step by step
// from 25.
constexpr int kFewCoins = 5;  // up to so many come at half the pace

struct CoinBand {
  int64_t below;
  int coins;
};
constexpr int64_t kAnyMore = std::numeric_limits<int64_t>::max();
// Bands must rise, since the first whose limit lies above the multiple wins. The limit itself
// belongs to the next band: 4 gives 2 coins, 5 gives 3.
constexpr CoinBand kPlainCoins[] = {{5, 2},   {10, 3},  {20, 4},   {30, 5},   {40, 6},   {50, 7},
                                    {100, 8}, {150, 9}, {200, 10}, {300, 11}, {400, 12}, {kAnyMore, 14}};
constexpr CoinBand kEnlargedCoins[] = {{20, 6}, {30, 8}, {50, 10}, {100, 12}, {150, 14}, {kAnyMore, 16}};

int CoinsFor(int64_t multiple, std::span<const CoinBand> bands) {
  for (const CoinBand& band : bands) {
    if (multiple < band.below) return band.coins;
  }
  // Reached just for the greatest int64_t, which is not below the last limit.
  return bands.back().coins;
}

// The values index the tables in GetSingleBombType, so their order must match, with no burst as
// the last.
enum BurstSize { kSmall, kMedium, kLarge, kNoBurst };

// In the plain case 19 has no burst, 20 a small, 200 a medium and 500 a large one. Enlarged gold
// always has one: small up to 20, medium up to 39, then large.
BurstSize BurstSizeFor(int64_t multiple, int showType) {
  if (showType < Drop::kWithoutBurst)
    return multiple < 20 ? kNoBurst : multiple < 200 ? kSmall : multiple < 500 ? kMedium : kLarge;
  if (showType == Drop::kLargeBurst) return kLarge;
  if (showType == Drop::kWithoutWheel) return kMedium;
  if (showType == Drop::kEnlarged) return multiple <= 20 ? kSmall : multiple < 40 ? kMedium : kLarge;
  return kNoBurst;
}

}  // namespace

void ZQ_Gold::SetDropPropInfo(const PropGeneralInfo& generalInfo, Vec3 vAimPos, GameObject& parent) {
  REPLACEABLE(this, generalInfo, vAimPos, parent);
  // Goes first, as the steps below read fields that are not set here, such as m_vAimPos and
  // m_parent.
  ZQ_PropBase::SetDropPropInfo(generalInfo, vAimPos, parent);
  m_propFlayType = ZQ_GameGlobalParam::GLOD_FLAY;
  m_iGoldVal = generalInfo.iPropNum;
  m_iBetValue = generalInfo.iBetValue;
  m_iFishType = generalInfo.m_iFishtype;
  m_iShowType = generalInfo.m_iExtraData;
  m_iGoldAppearCount = m_iShowType == Drop::kEnlarged ? kFirstEnlargedCoin : kFirstCoin;
  m_iGoldRangeRadius = m_iShowType == Drop::kEnlarged ? kEnlargedScatter : kScatter;
  // Without a number there is nothing to wait for: the count starts at 24, say, and the first
  // Update reaches step 25, that of the first coin.
  m_iUpdateCount = generalInfo.m_bDisplayGoldNum ? 0 : m_iGoldAppearCount - 1;
  m_iSingleGoldDoneCount = 0;

  m_iGoldNum = CountCoins(generalInfo);
  // Halved before the coins are made, as each is told the total and takes its pace from it: 8
  // become 4, at steps 25, 27, 29 and 31. The smallest count is 2, so at least one coin is left to
  // credit the seat.
  if (QualityManager::GetCurrentQuality() == QualityLevel::Low) m_iGoldNum /= 2;
  for (int i = 0; i < m_iGoldNum; ++i) AddCoin(i);
  if (const SingleBombType kind = GetSingleBombType(generalInfo); kind != SingleBombType::NONE) AddBurst(kind);
  if (generalInfo.m_bDisplayGoldNum && (m_iFishType != 0 || m_iShowType == Drop::kWithoutWheel)) Announce(generalInfo);
}

// The way of showing outranks the cause of death, and that outranks the table by multiple.
int ZQ_Gold::CountCoins(const PropGeneralInfo& record) const {
  if (m_iShowType == Drop::kLargeBurst || m_iShowType == Drop::kRealGold) return 20;
  if (m_iShowType == Drop::kWithoutWheel) return 15;
  if (m_iShowType == Drop::kEnlarged) return CoinsFor(m_iGoldVal, kEnlargedCoins);
  if (m_bIsKilledBySpeFish) return Random::Range(4, 9);
  return record.m_bDisplayGoldNum ? CoinsFor(m_iGoldVal, kPlainCoins) : 10;
}

SingleGoldType ZQ_Gold::KindOfCoins() const {
  const ZQ_GameGlobalParam& room = *GDUtil::GameGlobalParam();
  if (room.IsPowerRoom()) return SingleGoldType::GOLD_ENERGY;
  return room.IsFreeMatchRoom() && m_iShowType != Drop::kRealGold ? SingleGoldType::GOLD_MATCH
                                                                  : SingleGoldType::GOLD_NORMAL;
}

void ZQ_Gold::AddCoin(int index) {
  ZQ_SingleGold& coin = *m_lisGold.emplace_back(ZQ_GameContain::Instance()->GetSingleGold(KindOfCoins()));
  coin.InitRes();
  // A pooled coin may still hang under another parent; its effect is set up anew just when it
  // moves.
  if (coin.m_go->Parent() != m_parent) {
    coin.m_go->SetParent(m_parent, Keep::Local);
    if (coin.m_goldEffController) coin.m_goldEffController->Init();
  }
  coin.m_iIndex = index;
  coin.m_iTotalCount = m_iGoldNum;
  coin.m_iShowType = m_iShowType;
  coin.m_doneCallback = {this, &ZQ_Gold::OnSingleGoldDone};
  coin.m_vStartPos = ScatteredPlace(m_iGoldRangeRadius);
  coin.m_vEndPos = m_vAimPos;
  coin.m_bPlayAuido = WantsSound();
  coin.m_iAppearCount = m_iGoldAppearCount + index * (m_iGoldNum <= kFewCoins ? 2 : 1);
  coin.m_iFlyCount = coin.m_iAppearCount + kBouncing;
}

SingleBombType ZQ_Gold::GetSingleBombType(const PropGeneralInfo& generalInfo) const {
  REPLACEABLE(this, generalInfo);
  using enum SingleBombType;
  constexpr SingleBombType kMagic[] = {BOMB_MAGIC_ONE, BOMB_MAGIC_TWO, BOMB_MAGIC_THREE, NONE};
  // Enlarged gold has two kinds of burst, so medium and large share the second.
  constexpr SingleBombType kEnlarged[] = {BOMB_BURST_ONE, BOMB_BURST_TWO, BOMB_BURST_TWO, NONE};
  constexpr SingleBombType kPlain[] = {BOMB_GOLD_ONE, BOMB_GOLD_TWO, BOMB_GOLD_THREE, NONE};

  if (!generalInfo.m_bDisplayGoldNum) return NONE;
  const BurstSize size = BurstSizeFor(m_iGoldVal, generalInfo.m_iExtraData);
  if (GDUtil::GameGlobalParam()->IsPowerRoom()) return kMagic[size];
  return generalInfo.m_iExtraData == Drop::kEnlarged ? kEnlarged[size] : kPlain[size];
}

void ZQ_Gold::AddBurst(SingleBombType kind) {
  m_bomb = ZQ_GameContain::Instance()->GetSingleBomb(kind);
  m_bomb->m_iAppearCount = kBurstBegins;
  m_bomb->m_iDoneCount = kBurstEnds;
  m_bomb->m_bPlayAuido = WantsSound();
  m_bomb->m_vStartPos = m_vAppearPos + Vec3(0, 0, 30);
  m_bomb->m_go->SetParent(m_parent, Keep::Local);
  m_bomb->m_doneCallback = {this, &ZQ_Gold::OnSingleBombDone};
}

// What a special fish kills is shown as the own player's, and goes to that fish's score instead of a wheel.
void ZQ_Gold::Announce(const PropGeneralInfo& record) const {
  // For a victim of a special fish, the rest of this method also adds the worth to the killer's
  // total and score; an ordinary kill returns before that.
  const int seat = m_bIsKilledBySpeFish ? room::OwnSeat() : m_iPos;
  const int wheel = m_bIsKilledBySpeFish ? Drop::kWithoutWheel : m_iShowType;
  ZQ_UIMediator::Instance()->HandleGoldReadyApper(m_iGoldVal, m_iBetValue, m_vAppearPos, seat,
                                                  record.m_iGlodNumWithoutTax, wheel, m_iFishType,
                                                  m_bIsKilledBySpeFish);
  if (!m_bIsKilledBySpeFish) return;
  ZQ_UIMediator::Instance()->BombFishPanel()->CheckAddTotalGoldPoint(m_iGoldVal, m_iBetValue, m_iKillerID,
                                                                     m_bIsFalseProp);
  SpecialFishScoreRecorder::AddScore(m_iKillerID, m_iPropNum * m_iBetValue);
}

void ZQ_Gold::Update() {
  REPLACEABLE(this);
  // Counts first, so a drop with a number starts at step 1, where its burst begins.
  ++m_iUpdateCount;
  if (m_bomb) m_bomb->Update(m_iUpdateCount);
  for (const auto& coin : m_lisGold) coin->Update(m_iUpdateCount);
}

void ZQ_Gold::OnSingleGoldDone() {
  REPLACEABLE(this);
  ZQ_UIMediator::Instance()->PlaneInfoPanel()->ItemToPlayer(m_iPos);
  // The seat reacts to each landing coin, but the coins are kept and handed back together after
  // the last.
  if (++m_iSingleGoldDoneCount < m_iGoldNum) return;
  for (const auto& coin : m_lisGold) ZQ_GameContain::Instance()->ReturnSingleGold(coin);
  m_lisGold.clear();

  // With no receiver the gold is not credited, yet the drop is still cleaned up.
  if (Receiver()) {
    ZQ_UIMediator::Instance()->HandleGoldReachTarget(m_iGoldVal, m_iPos, m_iShotId, m_iBetValue, m_bIsKilledBySpeFish);
  }
  CheckDestory();
}

void ZQ_Gold::OnSingleBombDone() {
  REPLACEABLE(this);
  ZQ_GameContain::Instance()->ReturnSingleBomb(std::exchange(m_bomb, nullptr));
  CheckDestory();
}

// Called after either part ends, so it does not matter which is last.
void ZQ_Gold::CheckDestory() {
  REPLACEABLE(this);
  if (!m_bomb && m_lisGold.empty()) Destroy();
}
