/*
 * Offers the player the next higher bet for red gems, from a lock that unfolds into a price and
 * award or, while the gems fall short, a progress bar. UpdateRedGem refills the texts from
 * playerNode and unfolds the offer. HandleShenShuo flips between folded and unfolded, so callers
 * test m_bCurExtend where the direction matters. A purchase goes from OnClick through AskOrBuy to
 * the player node; BetSuccess then sends the award flying and schedules the next offer. Start has
 * to run first, since it fetches the tweens and the effect.
 */
#include "room/hud/ZQ_LockBetPanel.h"

#include "data/config/Stringutil.h"
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "net/session/GameRecord.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/OwnDrop.h"
#include "room/hud/PassesShots.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/pool/ZQ_PoChanGuide.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/Widgets.h"
#include "ui/widgets/AsksFirst.h"

namespace {

constexpr int kActivityId = 20;
constexpr double kSecondsUntilFolding = 3;
constexpr double kSecondsUntilNextOffer = 1;

constexpr int kFullBarWidth = 120;
constexpr int kStubBarWidth = 17;  // for less than a tenth

constexpr int kFirstAwardShotId = 500;
constexpr uint32_t kRecordedBet = 3;
constexpr int kRecordOfThatBet = 860;

bool CanAfford(const ZQ_GamePlayerNode& player) {
  // Widened so that a negative balance stays negative. Compared as an int with an unsigned price,
  // it would turn into a huge number and pass as enough.
  return int64_t{player.m_iIntegral()} >= player.m_iNextBetRedGemValue;
}

bool HasBoughtAll(const ZQ_GamePlayerNode& player) {
  return int64_t{player.m_iCurMaxBetValue_Sever} >= ZQ_GlobalData::m_maxBetValueCanBuy;
}

}  // namespace

ZQ_LockBetPanel::ZQ_LockBetPanel() : playerNode(GDUtil::GamePlayerNode()) {}

void ZQ_LockBetPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  BindLuaScript();
  m_containTweenScale = contain->gameObject->Get<ScaleTween>();
  m_containTweenAlpha = contain->gameObject->Get<AlphaTween>();
  for (WidgetTween* tween : std::initializer_list<WidgetTween*>{m_containTweenScale, m_containTweenAlpha}) {
    tween->PlayForward();
    // Playing forward and straight back sends both tweens to their folded end, as HandleShenShuo
    // plays them forward to unfold.
    tween->PlayReverse();
  }
  eff_LockBet = gameObject->FindDeep("eff_LockBet");
  eff_LockBet->SetActive(false);
  awardGoldNum->SetText("01234567");
  SetVisible(false);
  Place();
}

void ZQ_LockBetPanel::Place() {
  Vec3 place = ZQ_GlobalData::IsSuperRoom() ? Vec3(10, 45, 0) : Vec3(0, -170, 0);
  place.x += NotchWidth();
  gameObject->SetLocalPosition(place);
}

void ZQ_LockBetPanel::BindLuaScript() {
  REPLACEABLE(this);
  column_.Bind();
}

void ZQ_LockBetPanel::Init() {
  REPLACEABLE(this);
  if (GDUtil::GameGlobalParam()->m_iRoomType == ROOM_PARTY || ZQ_GlobalData::IsEnergyRoomNewUI()) return;
  if (HasBoughtAll(*playerNode)) return;
  if (CanAfford(*playerNode)) UpdateRedGem(false);
  SetVisible(true);
  // The scripts know the button by this id, so Retire and OnDestroy have to pass the same one.
  if (const Ref<GameObject> root = gameObject->Find("root")) column_.Add(kActivityId, *root);
}

void ZQ_LockBetPanel::MatchAdjust() {
  REPLACEABLE(this);
  SetVisible(false);
}

void ZQ_LockBetPanel::OnDestroy() {
  REPLACEABLE(this);
  column_.Release(kActivityId);
}

void ZQ_LockBetPanel::UpdateRedGem(bool levelUp) {
  REPLACEABLE(this, levelUp);
  if (!gameObject->ActiveSelf() || !control->gameObject->ActiveSelf()) return;
  const bool affordable = CanAfford(*playerNode);
  betLockBet->SetText(playerNode->m_iNextBetValue * ZQ_GlobalData::CLIENT_BET);
  awardContain->SetVisible(affordable);
  eff_LockBet->SetActive(affordable);
  needRedContain->SetVisible(!affordable);
  // HandleShenShuo is a toggle: without this test, refreshing an offer that is already open would
  // fold it.
  if (!m_bCurExtend) HandleShenShuo();
  if (affordable) return ShowAward();

  ShowProgress();
  // An offer that can't be paid for folds again by itself, while an affordable one stays open.
  Reschedule(&ZQ_LockBetPanel::DelaySuo, kSecondsUntilFolding);
}

void ZQ_LockBetPanel::ShowAward() {
  priceNum->SetText(playerNode->m_iNextBetRedGemValue);
  awardGoldNum->SetText(Stringutil::GetNumText(playerNode->m_iNextBetAwardGold * ZQ_GlobalData::CLIENT_BET));
}

void ZQ_LockBetPanel::ShowProgress() {
  const int held = playerNode->m_iIntegral();
  const uint32_t needed = playerNode->m_iNextBetRedGemValue;
  curRedGemNum->SetText(held);
  needRedGemNum->SetText(needed);
  redGemBar->SetVisible(held > 0);
  if (held <= 0) return;
  // UpdateRedGem comes here only when the balance is below the price, so the divisor is above 0
  // and the share below 1. 150 of 600 gives 0.25 and a width of 30; 30 of 600 gives 0.05 and the
  // stub of 17.
  const float share = static_cast<float>(held) / needed;
  redGemBar->SetWidth(share < 0.1f ? kStubBarWidth : static_cast<int>(share * kFullBarWidth));
}

void ZQ_LockBetPanel::UpdateRedGemLevelUp() {
  REPLACEABLE(this);
  UpdateRedGem(true);
}

void ZQ_LockBetPanel::TipsFirstPlay() {
  REPLACEABLE(this);
  if (!std::exchange(m_bAlreadyFirstTips, true)) UpdateRedGem(false);
}

void ZQ_LockBetPanel::HandleShenShuo() {
  REPLACEABLE(this);
  m_bCurExtend = !m_bCurExtend;
  m_containTweenScale->Play(m_bCurExtend);
  m_containTweenAlpha->Play(m_bCurExtend);
  // Only folding touches the effect. When unfolding, UpdateRedGem has already set it by whether
  // the player can pay.
  if (!m_bCurExtend) eff_LockBet->SetActive(false);
  SetUnlockSpriteShow();
}

void ZQ_LockBetPanel::DelaySuo() {
  REPLACEABLE(this);
  // Tested again because in those three seconds the player may have folded the offer himself or
  // earned enough to pay for it.
  if (m_bCurExtend && !CanAfford(room::Me())) HandleShenShuo();
}

bool ZQ_LockBetPanel::GetIsExtend() const {
  REPLACEABLE(this);
  return m_bCurExtend;
}

void ZQ_LockBetPanel::SetUnlockSpriteShow() { REPLACEABLE(this); }

void ZQ_LockBetPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  const bool isLock = pressed.Is(control);
  if (!isLock && !pressed.Is(contain)) return;
  // A press on the lock or the offer shows that the player means this panel, so it needn't let his
  // next presses through.
  contain->gameObject->Get<PassesShots>()->TakePresses();
  const bool unfolds = isLock && !m_bCurExtend;
  const bool sells = CanAfford(*playerNode) && control->gameObject->ActiveSelf();
  if (UIEventRouter::IsHasty() && (unfolds || !sells)) return;  // it would undo the first half of a double click
  // An affordable offer is unfolded and passed on to AskOrBuy by the same press.
  if (unfolds) UpdateRedGem(false);
  if (sells) return AskOrBuy(isLock);
  // This press has just unfolded the offer, and going on would fold it at once. With 200 gems and
  // a price of 500, the first press on the lock ends here and a later one reaches the toggle.
  if (unfolds) return;
  HandleShenShuo();
  PlayButtonSound();
}

// Only the lock sells, since whoever shoots at what swims behind the offer may press that.
void ZQ_LockBetPanel::AskOrBuy(bool isLock) {
  AsksFirst& offer = *contain->gameObject->Get<AsksFirst>();
  if (!isLock) return offer.Ask();
  if (offer.TakePress()) playerNode->BuyUnlockBet();
}

void ZQ_LockBetPanel::BetSuccess(int iAwardNum) {
  REPLACEABLE(this, iAwardNum);
  // Raised before FlyAward uses it, so that successive awards get different shot ids.
  ++m_iCount;
  if (iAwardNum > 0) FlyAward(iAwardNum);
  // Folds the offer just bought. The call scheduled below unfolds it a second later with the next
  // price.
  HandleShenShuo();
  Reschedule(&ZQ_LockBetPanel::UpdateRedGemLevelUp, kSecondsUntilNextOffer);
  if (HasBoughtAll(*playerNode)) Retire();
  if (playerNode->m_iCurMaxBetValue_Sever == kRecordedBet && !ZQ_GlobalData::s_bNeedNewerGuide) {
    GameRecord::getInstance()->SendRecord(ZQ_GlobalData::m_iUserId, kRecordOfThatBet, 0);
  }
}

void ZQ_LockBetPanel::FlyAward(int gold) {
  const std::shared_ptr<PropGeneralInfo> drop = NewOwnDrop(ZQ_PropManage::g_iVoskPoint, gold, m_vecAppearGold);
  drop->iShotId = kFirstAwardShotId + m_iCount;
  drop->m_iExtraData = PropGeneralInfo::kRealGold;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
}

void ZQ_LockBetPanel::Retire() {
  column_.Remove(kActivityId);
  SetVisible(false);
  ZQ_UIMediator::Instance()->BullPanel()->Display(ZQ_GlobalData::m_maxBetValueCanBuy);
}

void ZQ_LockBetPanel::GuideUnlockBet() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  // Buys at once, without the question that AskOrBuy puts first.
  if (CanAfford(me)) me.BuyUnlockBet();
}

void ZQ_LockBetPanel::ShowPoChanGuide() {
  REPLACEABLE(this);
  if (!gameObject->ActiveSelf() || !CanAfford(*playerNode)) return;
  // Refreshes the offer, and unfolds it if need be, before the guide comes up.
  UpdateRedGem(false);
  ZQ_UIMediator::Instance()->PoChanGuide()->ShowunlockGuide();
}
