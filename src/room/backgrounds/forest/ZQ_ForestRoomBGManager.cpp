/*
 * Runs the forest background and the rune show that leads up to the fly snake. OnFlySnakeStep
 * takes the incoming steps and turns them into rune states, stone animations and glows, and timers
 * carry the show on from there. Four lit runes make the centre glow; the glow and its end are two
 * cues in m_iRuneStatus[kCentre], and from the second cue on the centre sinks, the let-out step is
 * raised and the camera effect runs. InitBg must follow each change of m_curBg, since the handlers
 * work on the stones and effects it looked up.
 */
#include "room/backgrounds/forest/ZQ_ForestRoomBGManager.h"

#include "app/TimerManager.h"
#include "engine/core/Log.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "room/render/PrefabLightmapData.h"
#include "room/render/SceneLighting.h"
#include "room/render/StaticBatch.h"

namespace {

using Self = ZQ_ForestRoomBGManager;

constexpr int kCentre = 0;
constexpr int kRunes[] = {1, 2, 3, 4};
constexpr int kCuesOfTheCentre = 2;
constexpr int kStepOfSwap = 5;
constexpr float kFieldOfView = 39;

// Without a cue from outside, the fly snake is let out 0.5 + 2.5 + 1.6 = 4.6 seconds after the
// last rune is marked lit, and the camera effect then lasts another 3.5.
constexpr float kSecondsForAllToAppear = 1;
constexpr float kSecondsUntilLit = 0.5f;
constexpr float kSecondsOfCentreGlow = 2.5f;
constexpr float kSecondsOfSinking = 1.6f;
constexpr float kSecondsOfCameraEffect = 3.5f;

bool IsRune(int number) { return std::ranges::count(kRunes, number) > 0; }

}  // namespace

void ZQ_ForestRoomBGManager::OnInit() {
  REPLACEABLE(this);
  m_curBg = Load("bg_13_1_prefab", m_bgContain);
  m_curBg->SetActive(true);
  SceneLighting::OfScene().ambientLight = {1, 1, 1, 1};
  InitBg();
  PlaceClickArea();
  constexpr Vec3 kOverTheGlade{0, -80, 3.4f};
  AimShadow({15, kOverTheGlade, 90, kOverTheGlade, 90}, 0.7f, {1560, 720});
}

void ZQ_ForestRoomBGManager::InitBg() {
  REPLACEABLE(this);
  m_StoneAni[kCentre] = m_curBg->Find<StateAnimator>("dongtai/yuanpanshitou");
  // The resting place is read from the stone itself, so the stone must be at rest whenever this
  // runs; a sunken position read here would be taken for the resting one later.
  vCenterRunePos = m_StoneAni[kCentre]->gameObject->LocalPosition();
  for (const int rune : kRunes)
    m_StoneAni[rune] = m_curBg->Find<StateAnimator>(fmt::format("dongtai/fuwen/fuwen0{}", rune));
  for (size_t stone = 0; stone < m_stoneGlow.size(); ++stone) {
    m_stoneGlow[stone] = m_curBg->Find(fmt::format("FX_bg13/eff_rune_glow/Plane0{}", stone));
    m_stoneGlow[stone]->SetActive(false);
  }
  m_effSnakeFire = m_curBg->Find("FX_bg13/eff_snake_fire");
  m_effSnakeFire->SetActive(false);
  StaticBatch::Combine(*m_curBg);
}

void ZQ_ForestRoomBGManager::OnAdjustCamera() {
  REPLACEABLE(this);
  // Hands the main camera its own present position, so that only the tilt and the field of view
  // are new.
  AimCameras(fishMainCamera->LocalPosition(), {32, 0, 0}, kFieldOfView);
  PlaceSpeakers();
}

bool ZQ_ForestRoomBGManager::HandleWave(int curTime) {
  REPLACEABLE(this, curTime);
  // The swap happens only on exactly 5, while the result stays true from 5 on. Calls with 6 or 7
  // therefore report the change without swapping back.
  if (curTime == kStepOfSwap) SwapBackgrounds();
  return curTime >= kStepOfSwap;
}

void ZQ_ForestRoomBGManager::SwapBackgrounds() {
  // Loaded only once: after the first change the two backgrounds just trade places between the
  // members.
  if (!m_bakBg) m_bakBg = Load("bg_13_0_prefab", m_bgContain);
  m_curBg->SetActive(false);
  // The end of the show will reach only the new background, so this one must not keep its stones away for good.
  m_StoneAni[kCentre]->gameObject->SetLocalPosition(vCenterRunePos);
  for (const Ref<StateAnimator>& stone : m_StoneAni) stone->SetVisible(true);

  std::swap(m_curBg, m_bakBg);
  m_curBg->SetActive(true);
  m_curBg->Get<PrefabLightmapData>()->ResetShow();
  // Flips between 1 and 0, in line with bg_13_1 being loaded at the start and bg_13_0 at the first
  // change.
  m_iCurBgIndex = 1 - m_iCurBgIndex;
  InitBg();
}

void ZQ_ForestRoomBGManager::OnFlySnakeStep(int iCurStep, int param) {
  REPLACEABLE(this, iCurStep, param);
  Log::Info("Enter Step:{}  m_iRuneStatus[0]:{}", iCurStep, m_iRuneStatus[kCentre]);
  switch (iCurStep) {
    case kSmallAppears:
      OnSmallSnakeAppear(param);
      break;
    case kSmallDies:
      OnSmallSnakeDead(param);
      break;
    case kSmallLeaves:
      OnSmallSnakeLeave(param);
      break;
    // This is one cue for the centre and not a command to sink. If the centre already glows the
    // count goes from 1 to 2 and it sinks; from 0 it only reaches 1 and waits.
    case kBigEnters:
      ++m_iRuneStatus[kCentre];
      Log::Info("Add1");
      ShowCenterRuneAni();
      break;
    case kBigDies:
    case kBigLeaves:
      OnFlySnakeDead();
      break;
    // The fly snake is already out, so the show is skipped and only its final state is set up.
    case kBigIsThereAlready:
      OnCameraAniOver();
      break;
  }
  // Stored after the switch, because OnSmallSnakeAppear compares against the step before this one.
  m_iFlySnakeStep = iCurStep;
}

void ZQ_ForestRoomBGManager::OnSmallSnakeAppear(int pos) {
  REPLACEABLE(this, pos);
  // Only the first of a run of appearances starts a new cycle. With runes 1, 2 and 3 reported in a
  // row, the states are cleared at 1, and 2 and 3 add to them.
  if (m_iFlySnakeStep != kSmallAppears) BeginRuneCycle();
  // A number outside 1 to 4 can still open a cycle, but must not be used as an index into the
  // arrays.
  if (!IsRune(pos)) return;
  m_iRuneStatus[pos] = kOccupied;
  m_StoneAni[pos]->SetInteger("bFly", true);
}

void ZQ_ForestRoomBGManager::BeginRuneCycle() {
  // This clears the centre's count of cues along with the four runes.
  m_iRuneStatus = {};
  for (const int rune : kRunes) {
    m_StoneAni[rune]->SetInteger("bFly", false);
    m_stoneGlow[rune]->SetActive(false);
  }
  After(kSecondsForAllToAppear, &Self::CheckSmallSnakeAppearStatus);
  if (!m_swimSnakeObj) m_swimSnakeObj = Load("691_swim_prefab", m_bgContain);
  m_swimSnakeObj->SetActive(true);
}

// A player who joins late gets only the snakes that still live.
void ZQ_ForestRoomBGManager::CheckSmallSnakeAppearStatus() {
  REPLACEABLE(this);
  for (const int rune : kRunes) {
    // A rune still free after the second counts as one whose snake is dead. If snakes appeared
    // only at 1 and 3, runes 2 and 4 are lit here, and the deaths of 1 and 3 complete the four.
    if (m_iRuneStatus[rune] == kFree) OnSmallSnakeDead(rune);
  }
}

void ZQ_ForestRoomBGManager::OnSmallSnakeDead(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsRune(iPos)) return;
  // The state changes at once and the glow follows half a second later. If rune 4 dies 0.2 seconds
  // after rune 3, the callback for 3 already finds four lit runes and starts the centre; the one
  // for 4 then only adds its own glow.
  m_iRuneStatus[iPos] = kLit;
  TimerManager::GetInstance().AddEvent({this, &Self::ShowSmallSnakeDeadEff}, Value(iPos), kSecondsUntilLit, 1, false);
}

void ZQ_ForestRoomBGManager::ShowSmallSnakeDeadEff(const Value& param) {
  REPLACEABLE(this, param);
  SettleRune(param.As<int>(), true);
  for (const int rune : kRunes) {
    Log::Info("SnakeStatus:{}", m_iRuneStatus[rune]);
    if (m_iRuneStatus[rune] != kLit) return;
  }
  // Snakes that die together all find four lit runes, and the fly snake must be let out only once.
  if (m_stoneGlow[kCentre]->ActiveSelf()) return;
  Log::Info("Show:Big Snake Show:");
  m_stoneGlow[kCentre]->SetActive(true);
  // The first cue; OnCenterGlowOver gives the next one when the glow has lasted 2.5 seconds.
  ++m_iRuneStatus[kCentre];
  After(kSecondsOfCentreGlow, &Self::OnCenterGlowOver);
}

void ZQ_ForestRoomBGManager::SettleRune(int rune, bool glows) {
  // The checked access guards the whole method, since the lines after it index with the same
  // number unchecked.
  m_StoneAni.at(rune)->SetInteger("bFly", false);
  m_StoneAni[rune]->gameObject->Restart();
  m_stoneGlow[rune]->SetActive(glows);
}

void ZQ_ForestRoomBGManager::OnSmallSnakeLeave(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsRune(iPos)) return;
  // An abandoned rune is neither free nor lit, so it cannot help to complete the four.
  m_iRuneStatus[iPos] = kAbandoned;
  SettleRune(iPos, false);
  if (m_swimSnakeObj) m_swimSnakeObj->SetActive(false);
  // The round is given up only when no snake is left on a rune. With 1 and 2 lit, 3 leaving while
  // 4 is occupied changes nothing more; once 4 leaves too, all four become free and the glows of 1
  // and 2 go out.
  if (std::ranges::none_of(kRunes, [this](int rune) { return m_iRuneStatus[rune] == kOccupied; })) ResetSmallRune();
}

void ZQ_ForestRoomBGManager::ResetSmallRune() {
  REPLACEABLE(this);
  for (const int rune : kRunes) {
    if (std::exchange(m_iRuneStatus[rune], kFree) == kLit) m_stoneGlow[rune]->SetActive(false);
  }
}

void ZQ_ForestRoomBGManager::OnCenterGlowOver() {
  REPLACEABLE(this);
  ++m_iRuneStatus[kCentre];
  Log::Info("Add3");
  ShowCenterRuneAni();
}

void ZQ_ForestRoomBGManager::ShowCenterRuneAni() {
  REPLACEABLE(this);
  if (m_swimSnakeObj) m_swimSnakeObj->SetActive(false);
  Log::Info("m_iRuneStatus[0]:{}", m_iRuneStatus[kCentre]);
  // The swimming snake is hidden from the first cue on, but the centre waits for the second.
  if (m_iRuneStatus[kCentre] < kCuesOfTheCentre) return;
  m_StoneAni[kCentre]->SetInteger("bDown", true);
  After(kSecondsOfSinking, &Self::ShowFlySnakeAppear);
}

void ZQ_ForestRoomBGManager::ShowFlySnakeAppear() {
  REPLACEABLE(this);
  Log::Info("Send Appear,第四步:");
  if (m_StoneAni[kCentre]) {
    m_StoneAni[kCentre]->gameObject->SetLocalPosition(Vec3(0));
    m_StoneAni[kCentre]->gameObject->Restart();
  }
  room::Raise(FLY_SNAKE_STEP, Value::List{Value(int{kBigIsLetOut}), Value(0)});
  if (!m_effCamera) m_effCamera = Load("eff_flySnakeCamera_prefab", m_bgContain);
  m_effCamera->SetActive(true);
  After(kSecondsOfCameraEffect, &Self::OnCameraAniOver);
}

void ZQ_ForestRoomBGManager::OnCameraAniOver() {
  REPLACEABLE(this);
  // The effect is missing when the step for a fly snake that is already there arrives before any
  // show has loaded it.
  if (m_effCamera) {
    m_effCamera->SetActive(false);
    Log::Info("关闭相机动画...");
  }
  m_effSnakeFire->SetActive(true);
  // Putting out the centre's glow also reopens the check in ShowSmallSnakeDeadEff, which takes a
  // glowing centre as a sign that the show has begun.
  for (const Ref<GameObject>& glow : m_stoneGlow) glow->SetActive(false);
  for (const int rune : kRunes) m_StoneAni[rune]->SetVisible(false);
  m_StoneAni[kCentre]->gameObject->SetLocalPosition(vCenterRunePos);
}

void ZQ_ForestRoomBGManager::OnFlySnakeDead() {
  REPLACEABLE(this);
  m_effSnakeFire->SetActive(false);
  for (const Ref<StateAnimator>& stone : m_StoneAni) stone->SetVisible(true);
}

// Steps read the members when they run, not when they are scheduled. One that fires after
// SwapBackgrounds works on the stones of the new background.
void ZQ_ForestRoomBGManager::After(float seconds, void (Self::*step)()) {
  TimerManager::GetInstance().AddEvent({this, step}, seconds);
}
