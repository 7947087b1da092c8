/*
 * Plays the deaths of two fish that kill with a single blast, and pays once the worth of the
 * victims is known. HandleDead prepares effects and sound, DeadUpdate counts steps and sets off
 * the events of the script by their number, and HandleRealDead starts the payment. The blast is
 * reported by the killer's client alone; the others just play the show. Work that outlasts the
 * steps is bracketed by life.Hold and life.Release, so a path that takes a hold must also give it
 * back.
 */
#include "room/bosses/blasters/PaidByBlastFish.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/bonus/BonusEndings.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"

namespace {

const FishMetaInfo kWhale(std::type_identity<ZQ_GiantWhale>(), {171});
const FishMetaInfo kNeedle(std::type_identity<ZQ_DingHaiShenZhen>(), {169});

constexpr Vec3 kMiddle{0, -98, 0};

// Seconds
constexpr float kBetweenLooks = 0.1f;
constexpr float kCoinsFall = 1;

// The whale's death, in steps
constexpr int kChoosesVictims = 20;
constexpr int kHides = 40;
constexpr int kOpensMaw = 50;
constexpr int kSwallows = 60;
constexpr int kWhaleRadius = 1000;

// Seconds
constexpr float kReportsAfter = 3;
// The killer's report leaves 0.2 seconds before his own table is cleared.
constexpr float kRoomClearsAfter = 3.2f;
constexpr float kRoomClearsAtOthers = 4;
constexpr float kAfterBigGold = 4.5f;

// The needle's, around the end of its clip
constexpr int kVanishesBefore = 10;
constexpr int kBlastsAfter = 10;

}  // namespace

bool PaidByBlastFish::IsFishKilledBySelf() const { return m_iDeadPos == myPlay->m_iTableNumExtra; }

// Read afresh at each call, because the sum can still grow while the answer is awaited.
int64_t PaidByBlastFish::Payout() const { return ZQ_FishContain::m_instance->PrizeOf(m_iMainID); }

AreaBlast PaidByBlastFish::BlastOf(int radius) const {
  return {.centre = AreaBlast::MiddleOfTable(), .radius = radius};
}

// The hold lasts until AwaitAnswer has paid, since that routine still reads the fish's id and seat
// after the death is over.
void PaidByBlastFish::PayWhenTold() {
  life.Hold();
  life.Start(AwaitAnswer());
}

// The answer comes when it comes, or never if the blast had no victims. Then each victim's coins are counted as they
// fall.
Routine PaidByBlastFish::AwaitAnswer() {
  int64_t counted = 0;
  float unchanged = 0;
  for (float waited = 0; waited < ZQ_FishContain::kLastAnswerAfter && unchanged < kCoinsFall; waited += kBetweenLooks) {
    co_await Wait::Seconds(kBetweenLooks);
    // The exchange stores the new sum and compares the old one with it. With looks at 0, 300, 500
    // and 500, the third still finds a change, and quiet time starts to add up at the fourth. A
    // sum of 0 never counts as resting, so without an answer the loop runs to kLastAnswerAfter.
    const bool rests = Payout() != 0 && std::exchange(counted, Payout()) == Payout();
    unchanged = rests ? unchanged + kBetweenLooks : 0;
  }
  // Also reached when the time has run out, so the sum may be 0 here.
  ShowSmallPanelAddGold();
  life.Release();
}

void PaidByBlastFish::ShowSmallPanelAddGold() {
  REPLACEABLE(this);
  const Ref<ZQ_FishContain> container = ZQ_FishContain::m_instance;
  // The payout is read before the entry under this id is removed. The removal happens even when no
  // killer is found.
  if (container->KillerOf(m_iMainID, m_iLastPos)) bonus_endings::PayWithBadge(Payout(), m_iLastPos, m_iFishType);
  container->RemovePerformFishInfo(m_iMainID);
}

bool ZQ_GiantWhale::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!PaidByBlastFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Init();
  return true;
}

// Undoes what a death leaves behind: step kHides switches the body off.
void ZQ_GiantWhale::Init() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  m_pFishBodyInfo->SetActive(true);
}

void ZQ_GiantWhale::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  PaidByBlastFish::HandleDead(bMan, iExtraMoney);
  SpecialFishScoreRecorder::CreateRecord(m_iMainID);
  m_deadEff = life.Borrow(EFF_PATH);
  if (m_deadEff) {
    // The whole tree gets the layer first, then the loop below puts the children on their own. The
    // other way round, the tree's layer would overwrite theirs.
    if (!ZQ_GlobalData::Is3DRoom()) m_deadEff->SetLayerOfTree(GetPerformSceneLayer());
    m_deadEff->SetActive(false);
    m_deadEff->SetParent(ZQ_FishContain::m_instance->m_fishEffContainObj, Keep::Local);
    for (const Ref<GameObject>& part : m_deadEff->Children()) part->layer = LayerNamed("BottomFish");
  }
  m_deadUIEff = life.Borrow(EFF_UI_PATH);
  ShowEffect(m_deadUIEff, false);
  SetDeadEffShow(true);
  PlaySound("kun_dead");
}

// Each step number comes up once, as the counter rises by one per call. The end is tested with >=
// so that it isn't lost if it falls on a step that has a case of its own.
void ZQ_GiantWhale::DeadUpdate() {
  REPLACEABLE(this);
  switch (++m_iCurDeadTime) {
    case kChoosesVictims:
      if (!IsFishKilledBySelf()) return;
      // Victims are chosen at step 20, while the fish are still where they swam. From step 60 on
      // they are dragged to the middle, where the radius would no longer tell near from far.
      m_lisFishToBeKilled = SaveBombFishInfo();
      return life.CountOnSeat(m_iDeadPos);
    case kHides:
      return m_pFishBodyInfo->SetActive(false);
    case kOpensMaw:
      return ShowSwallowing();
    case kSwallows:
      return Swallow();
    default:
      if (m_iCurDeadTime >= DeathSteps() + m_iDelayDeadFrames) FinishDeath();
  }
}

Bytes ZQ_GiantWhale::SaveBombFishInfo() {
  REPLACEABLE(this);
  return AreaBlast::RequestFor(m_iMainID, m_iSubID, BlastOf(kWhaleRadius).Victims());
}

void ZQ_GiantWhale::ShowSwallowing() {
  ShowEffect(m_deadEff, true);
  if (!m_deadUIEff) return;
  m_deadUIEff->SetParent(ZQ_UIMediator::Instance()->m_centerAnchor, Keep::Local);
  m_deadUIEff->SetLocalPosition(Vec3(0));
  m_deadUIEff->SetLocalScale(Vec3(1));
  m_deadUIEff->SetActive(true);
}

// No fish comes until the room has been cleared, so that must not be missed.
void ZQ_GiantWhale::Swallow() {
  life.Hold();
  // The whale is excepted from its own pull. ClearRoom gives back the hold taken above, on both
  // branches.
  ZQ_FishContain::m_instance->DragAllFishToPos(kMiddle, {this});
  IsFishKilledBySelf() ? SendBombFishRequest() : Reset();
}

void ZQ_GiantWhale::SendBombFishRequest() {
  REPLACEABLE(this);
  // After a halt the whale may be gone by then, since the room makes up its steps, and the timers don't.
  life.After(kReportsAfter, {this, [request = m_lisFishToBeKilled] { AreaBlast::Send(request); }});
  life.After(kRoomClearsAfter, {this, &ZQ_GiantWhale::ClearRoom});
}

// Clears the table without a report, for clients whose player didn't make the kill.
void ZQ_GiantWhale::Reset() {
  REPLACEABLE(this);
  life.After(kRoomClearsAtOthers, {this, &ZQ_GiantWhale::ClearRoom});
}

void ZQ_GiantWhale::ClearRoom() {
  ZQ_FishContain& fish = *ZQ_FishContain::m_instance;
  fish.m_bNeedStopFishCreate = false;
  fish.ForceClearAllFish();
  life.Release();
}

void ZQ_GiantWhale::HandleRealDead() {
  REPLACEABLE(this);
  PaidByBlastFish::HandleRealDead();
  // Three ways to pay: other clients wait for the sum to rest, and so does the killer with a small
  // win. A win of at least g_iBaofuMinGoldNum leaves the big panel 4.5 seconds before the small
  // one follows.
  if (!IsFishKilledBySelf()) return PayWhenTold();
  life.Withdraw(FishLife::Request::CountOnSeat);
  const int64_t gold = Payout();
  ZQ_UIMediator::Instance()->BaoFuPanel()->ShowPanel(gold, 0);
  if (gold < ZQ_GameGlobalParam::g_iBaofuMinGoldNum) return PayWhenTold();
  life.Hold();
  // The small panel reads the sum again when the timer fires, so it includes what came in after
  // the big panel was shown.
  life.After(kAfterBigGold, {this, [this] {
                               ShowSmallPanelAddGold();
                               life.Release();
                             }});
}

void ZQ_GiantWhale::Destory() {
  REPLACEABLE(this);
  PaidByBlastFish::Destory();
  // The fields are emptied as the effects go back, so that nothing here still points at a borrowed
  // object. The report's timer carries its own request and doesn't depend on the one cleared
  // below.
  life.Free(std::exchange(m_deadEff, nullptr));
  life.Free(std::exchange(m_deadUIEff, nullptr));
  m_lisFishToBeKilled.clear();
}

bool ZQ_DingHaiShenZhen::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!PaidByBlastFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Init();
  return true;
}

void ZQ_DingHaiShenZhen::Init() {
  REPLACEABLE(this);
  if (m_pAnimation) m_pAnimation->gameObject->SetActive(true);
  Animations().ChangeSpeed(*this, 1);
  m_iGold = 0;
  GetAccurateDeadAnimeTime();
  // Both parts are looked up once and kept. Their visibility is set on each call, since a death
  // hides the model and shows the blast.
  if (!model) model = m_pFishBodyInfo->Find("169");
  ShowEffect(model, true);
  if (!eff_dead_boom) eff_dead_boom = m_pFishBodyInfo->Find("eff_dead_boom");
  ShowEffect(eff_dead_boom, false);
}

void ZQ_DingHaiShenZhen::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  PaidByBlastFish::HandleDead(bMan, iExtraMoney);
  SpecialFishScoreRecorder::CreateRecord(m_iMainID);
  SetDeadEffShow(true);
  PlaySound("Show_JGB");
}

// With a clip of 90 steps the model vanishes at 80, the blast shows at 90, the victims are struck
// at 100 and the death ends at 110. m_iDelayDeadFrames must therefore stay above kBlastsAfter, or
// the end would come before the strike.
void ZQ_DingHaiShenZhen::DeadUpdate() {
  REPLACEABLE(this);
  const int step = ++m_iCurDeadTime;
  const int falls = DeathSteps();
  if (step == falls - kVanishesBefore) ShowEffect(model, false);
  if (step == falls) {
    m_pFishBodyInfo->SetLocalPosition(kMiddle);
    ShowEffect(eff_dead_boom, true);
  }
  if (step == falls + kBlastsAfter) SerialExplosion();
  if (step >= falls + m_iDelayDeadFrames) FinishDeath();
}

void ZQ_DingHaiShenZhen::SerialExplosion() {
  REPLACEABLE(this);
  // Chosen and sent in one go, unlike the whale's, as nothing moves the fish beforehand.
  if (IsFishKilledBySelf()) BlastOf(m_iRadius).Strike(m_iMainID, m_iSubID);
}

void ZQ_DingHaiShenZhen::HandleRealDead() {
  REPLACEABLE(this);
  PaidByBlastFish::HandleRealDead();
  PayWhenTold();
}
