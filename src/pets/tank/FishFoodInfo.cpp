/*
 * Moves one pellet through the water: it is placed, sinks step by step while it drifts and spins,
 * and flies back to the food button once it is too low or off screen. SetFoodInfo begins each
 * round and switches off what the last flight left running, since the object is used again.
 */
#include "pets/tank/FishFoodInfo.h"

#include "app/motion/TimedLife.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/motion/WidgetTween.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/tank/TankFrame.h"

namespace {

constexpr float kWidestDrift = 2;
constexpr float kDriftRate = 0.2f;
constexpr float kFastestSpin = 4;
constexpr float kSinkPerStep = 0.03f;
constexpr float kLowest = -5.5f;
constexpr float kReturnSeconds = 1.5f;

bool IsOnScreen(Vec3 world) {
  const Vec3 pixel = Camera::Main()->WorldToScreenPoint(world);
  return pixel.x >= 0 && pixel.y >= 0 && pixel.x <= Screen::Width() && pixel.y <= Screen::Height();
}

// The place in the tank's frame, at that depth, which lies behind the food button.
Vec3 BehindFoodButton(float z) {
  // The button's place becomes a pixel by the UI camera, and the main camera turns that back into
  // a place in the water. Depth from the camera is 30 more than in the frame, so z = 5 is looked
  // up at 35 and comes back as 5.
  const Vec3 button = ZQ_FPMainMediator::Instance()->m_pFPOperationPanel->fish_food_btn->gameObject->Position();
  const Vec2 pixel = Camera::ForLayer(kUILayer)->WorldToScreenPoint(button);
  return Camera::Main()->ScreenToWorldPoint({pixel, z + pets::kTankDistance}) - Vec3(0, 0, pets::kTankDistance);
}

}  // namespace

void FishFoodInfo::Init(GameObject& obj, int iFoodId) {
  m_obj = &obj;
  m_iFoodId = iFoodId;
  m_posTween = obj.Get<PositionTween>();
  m_posTween->SetEnabled(false);
  m_autoDisappear = obj.GetOrAdd<PokerUtil::AutoDisappear>();
  m_autoDisappear->SetEnabled(false);
  obj.SetActive(false);
}

void FishFoodInfo::SetFoodInfo(int index, Vec3 showPos) {
  m_iIndex = index;
  m_obj->name = fmt::format("food_{}", index);
  m_obj->SetPosition(showPos);
  m_obj->SetLocalEuler({0, 0, Random::Range(0, 360)});
  m_obj->SetActive(true);
  // Reads the local position, so the pellet must already have been placed.
  m_fTargetX = GetCurPos().x + Random::Range(-kWidestDrift, kWidestDrift);
  m_fTargetZ = GetCurPos().z + Random::Range(-kWidestDrift, kWidestDrift);
  m_fRotateSpeed = Random::Range(-kFastestSpin, kFastestSpin);
  m_autoDisappear->SetEnabled(false);
  m_posTween->SetEnabled(false);
  bReturn = false;
}

bool FishFoodInfo::OnDrop() {
  Vec3 position = GetCurPos();
  // Each step covers a share of what is left, so the drift slows down: a delta of 0.05 gives 0.05
  // * 0.2 = 1%. Height is left out, and falls by a fixed amount.
  position = Lerp(position, Vec3(m_fTargetX, position.y, m_fTargetZ), Clamp01(Clock::Delta() * kDriftRate));
  position.y -= kSinkPerStep;
  m_obj->SetLocalPosition(position);
  m_obj->Rotate({0, 0, m_fRotateSpeed});
  if (position.y >= kLowest && IsOnScreen(m_obj->Position())) return true;
  FlyAway();
  return false;
}

void FishFoodInfo::FlyAway() {
  // A second call would restart the flight from halfway.
  if (std::exchange(bReturn, true)) return;
  m_posTween->from = GetCurPos();
  m_posTween->to = BehindFoodButton(GetCurPos().z);
  m_posTween->duration = kReturnSeconds;
  m_posTween->Replay();
  // As long as the tween, so that it vanishes on arrival.
  m_autoDisappear->fLife = kReturnSeconds;
  m_autoDisappear->Rest();
  m_autoDisappear->SetEnabled(true);
}
