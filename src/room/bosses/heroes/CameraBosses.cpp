/*
 * Plays the deaths of fish 1576 and 1575, whose body is hidden and then brought back for a
 * performance. PlayDead starts a timer that ends in HideDie, and PlayFirstEff calls HideNow, which
 * does the hiding early if the timer hasn't run out, before it shows the body again. ToCenter sets
 * the place and the facing, and SetTimeFrame lays down the steps of the performance. The two ways
 * of hiding share m_bHideDie and the id of the timer.
 */
#include "room/bosses/heroes/CameraBosses.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kPeacock(std::type_identity<ZQ_KongShaoYe>(), {1576});
const FishMetaInfo kSnowLeopard(std::type_identity<ZQ_XueBaoDaLang>(), {1575});

constexpr float kHidesAfter = 3.5f;  // seconds
constexpr float kAside = -500;
constexpr float kSizeOfSwimming = 2.8f;
constexpr float kSizeOfShow = 1.8f;

}  // namespace

void CameraBoss::PlayDead() {
  REPLACEABLE(this);
  m_bHideDie = false;
  // The id is kept so that HideNow can cancel the timer.
  m_iHideDieEventId = life.After(kHidesAfter, {this, &CameraBoss::HideDie});
}

void CameraBoss::HideDie() {
  REPLACEABLE(this);
  m_bHideDie = true;
  m_pFishBodyInfo->SetActive(false);
}

// The timer has to be cancelled, or it would run out during the performance and hide the body that
// PlayFirstEff has just shown. HideDie is virtual, so the snow leopard's change of layer happens
// on this way too.
void CameraBoss::HideNow() {
  if (m_bHideDie) return;
  TimerManager::GetInstance().CancelEvent(m_iHideDieEventId);
  HideDie();
}

void CameraBoss::ToCenter() {
  REPLACEABLE(this);
  GameObject& body = *m_pFishBodyInfo;
  body.SetActive(true);
  // Only x and z are set; the height stays what it was.
  body.SetLocalPosition({kAside, body.LocalPosition().y, 0});
  const bool hasRowOfSeats = ZQ_GlobalData::IsSuperRoom() || ZQ_GlobalData::IsEnergyRoomNewUI();
  // A display position of 2 or more counts as the top, except in rooms with a row of seats.
  // Position 2 gives a turn of 0 degrees in an ordinary room and 180 in a super room.
  const bool sitsAtTop = !hasRowOfSeats && myPlay->m_iDisplayPos >= 2;
  body.SetLocalEuler({0, sitsAtTop ? 0 : 180, 0});
}

bool ZQ_KongShaoYe::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!CameraBoss::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  const GameObject& body = *m_pFishBodyInfo;
  if (const Ref<GameObject> model = body.Find("1576")) model->SetLocalScale(Vec3(kSizeOfSwimming));
  m_objFishCamera = body.Find("1576/Camera001");
  FirstEff = body.Find("eff_dead_standby");
  // The camera and the first effect stay off until PlayFirstEff turns them on.
  ShowEffects({m_objFishCamera, FirstEff}, false);
  // Stays null without a swimming effect, which is why PauseAnim and ContinueAni test it.
  m_aniSwimAni = m_effSwim ? m_effSwim->Find<ClipPlayer>("1576") : nullptr;
  ShowRenderer(m_fishRender, true);
  return true;
}

void ZQ_KongShaoYe::PauseAnim() {
  REPLACEABLE(this);
  CameraBoss::PauseAnim();
  if (m_aniSwimAni) m_aniSwimAni->Stop();
}

void ZQ_KongShaoYe::ContinueAni() {
  REPLACEABLE(this);
  CameraBoss::ContinueAni();
  if (m_aniSwimAni) m_aniSwimAni->Play();
}

void ZQ_KongShaoYe::OnPlaySwimAnim() {
  REPLACEABLE(this);
  CameraBoss::OnPlaySwimAnim();
  SetSwimEffShow(true);
}

void ZQ_KongShaoYe::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  CameraBoss::OnPlayStandbyAnim();
  SetSwimEffShow(false);
}

void ZQ_KongShaoYe::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = 40;
  ShowModelFrame = 90;
  // The two bomb steps and the final one, 91, 155 and 205, alternate with the steps of dying fish,
  // 135, 190 and 250. The panel goes last, at 300.
  m_arrBombTempFrameIndex = {91, 155};
  finalBombFrame = 205;
  m_arrFishDeadTempFrameIndex = {135, 190, 250};
  HidePanelFram = 300;
}

void ZQ_KongShaoYe::PlayDead() {
  REPLACEABLE(this);
  CameraBoss::PlayDead();
  RiseToPerformLayer();
}

void ZQ_KongShaoYe::ToCenter() {
  REPLACEABLE(this);
  CameraBoss::ToCenter();
  const Ref<GameObject> model = m_pFishBodyInfo->Find("1576");
  // Without the model the body has still been placed by the base. With it, the size drops from 2.8
  // to 1.8 for the show.
  if (!model) return;
  model->SetLocalEuler(Vec3(0));
  model->SetLocalScale(Vec3(kSizeOfShow));
}

void ZQ_KongShaoYe::PlayFirstEff() {
  REPLACEABLE(this);
  // This comes first because it may deactivate the body, which is shown again two lines below.
  HideNow();
  ShowRenderer(m_fishRender, false);
  ShowEffects({m_pFishBodyInfo, m_objFishCamera, FirstEff}, true);
  PlaySound("kongshaoye_standby");
}

// His first fan of feathers sweeps the right half, the second the left.
bool ZQ_KongShaoYe::CheckPosCanExplosion(Vec3 pos) {
  REPLACEABLE(this, pos);
  if (bombCount == 0) return CheckIsRightPos(pos);
  // A count of 1 asks for the left half; from 2 on every position passes.
  return bombCount > 1 || CheckIsLeftPos(pos);
}

bool ZQ_XueBaoDaLang::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!CameraBoss::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_aniEffAni = m_pFishBodyInfo->Get<ClipPlayer>();
  FirstEff = m_pFishBodyInfo->Find("1575/Camera001");
  ShowEffect(FirstEff, false);
  ShowRenderer(m_fishRender, true);
  return true;
}

void ZQ_XueBaoDaLang::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = 40;
  ShowModelFrame = 90;
  m_arrBombTempFrameIndex = {91, 120};
  finalBombFrame = 155;
  m_arrFishDeadTempFrameIndex = {115, 145, 225};
  HidePanelFram = 275;
}

void ZQ_XueBaoDaLang::HideDie() {
  REPLACEABLE(this);
  // The layer is changed before the body is hidden, whether the timer or HideNow leads here.
  if (!ZQ_GlobalData::Is3DRoom()) SetFishSceneLayer(GetPerformSceneLayer());
  CameraBoss::HideDie();
}

void ZQ_XueBaoDaLang::PlayFirstEff() {
  REPLACEABLE(this);
  HideNow();
  // HideNow may have left the body inactive, so it is woken before its clips are started.
  m_pFishBodyInfo->SetActive(true);
  if (m_aniEffAni) m_aniEffAni->Play("eff_1575_dead_1");
  Animations().Play(*this, "dead1");
  ShowEffect(FirstEff, true);
  PlaySound("xuebaodalang_standby");
}
