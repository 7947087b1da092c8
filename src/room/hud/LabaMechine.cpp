/*
 * Spins a reel of six labels by moving them down step by step and putting the next one on top.
 * ShowBet turns the wanted number into an exact distance; each Update rolls by the present speed
 * and then picks the next speed. ReadyShow has to lay out the labels before the first spin.
 */
#include "room/hud/LabaMechine.h"

#include "app/sound/PlaySound.h"
#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr int kNumbers = 6;
constexpr int kTurns = 4;
constexpr std::array<int, kNumbers> kStartPlaces{0, 1, 2, 3, -2, -1};  // above the middle
constexpr int kWrapHeight = 2 * LabaMechine::ITEM_HIGHT;
// Between these two margins beyond its braking distance, the reel slows down by 1 a step.
constexpr int kLeastMargin = 10;
constexpr int kMostMargin = 40;

float HeightOf(const UILabel& label) { return label.gameObject->LocalPosition().y; }
void SetHeight(UILabel& label, float y) { label.gameObject->SetLocalPosition({0, y, 0}); }

}  // namespace

void LabaMechine::Init(GameObject& obj) {
  REPLACEABLE(this, obj);
  m_obj = &obj;
  m_lisBets.clear();
  for (int i = 0; i < kNumbers; ++i) m_lisBets.push_back(obj.FindDeep(fmt::format("Label_{}", i))->Get<UILabel>());
  result_step_lab = obj.FindDeep("result_step_lab")->Get<UILabel>();
  fLabaTotalTime = 0;
  iRemainPlayIndex = 0;
  m_iLastChooseIndex = 0;
}

void LabaMechine::ReadyShow() {
  REPLACEABLE(this);
  iTempRollerAngel = 0;
  iFirstBetIndex = kNumbers - 1;
  // Label 3 is the topmost, so the first three steps only lead this index up to it, setting labels
  // 1 to 3 where they already are.
  iFirstLabelIndex = 0;
  m_iLastChooseIndex = 0;
  result_step_lab->SetVisible(false);
  for (int i = 0; i < kNumbers; ++i) {
    UILabel& number = *m_lisBets.at(i);
    number.SetText(i + 1);
    SetHeight(number, kStartPlaces[i] * ITEM_HIGHT);
    number.gameObject->Restart();
  }
  fLabaStartTime = Clock::RealNow();
}

void LabaMechine::ShowBet(int iIndex) {
  REPLACEABLE(this, iIndex);
  if (iIndex < 1 || iIndex > kNumbers) return;
  iFinalBetIndex = iIndex;
  // Four whole turns of 300 plus the way from the last number to the new one: from 4 to 2 that is
  // (24 + 2 - 1 - 3) * 50 = 1100.
  iDistance = (kTurns * kNumbers + iIndex - 1 - m_iLastChooseIndex) * ITEM_HIGHT;
  m_iLastChooseIndex = iIndex - 1;
  MAX_SPEED = 40;
  // This is 40 + 39 + ... + 1, so it has to change along with MAX_SPEED.
  SLOW_FLAG = 820;
  BASE_DISTANCE = 1250;
  ADD_SPPED = 1;
  iSpeed = 1;
  bMoving = true;
}

int LabaMechine::Update() {
  REPLACEABLE(this);
  if (!bMoving) return IDLE;
  Roll();
  CheckRollingMusic(iSpeed);
  if (iDistance >= MAX_SPEED + SLOW_FLAG) {
    iSpeed = std::min(MAX_SPEED, iSpeed + ADD_SPPED);
  } else if (iSpeed > 1) {
    iSpeed = BrakedSpeed();
  } else if (iDistance == 0) {
    Stop();
    return JUST_STOPPED;
  }
  return MOVING;
}

void LabaMechine::Roll() {
  for (const Ref<UILabel>& number : m_lisBets) SetHeight(*number, HeightOf(*number) - iSpeed);
  iDistance -= iSpeed;

  const float top = HeightOf(*m_lisBets.at(iFirstLabelIndex));
  if (top > kWrapHeight) return;
  iFirstLabelIndex = (iFirstLabelIndex + 1) % kNumbers;
  // Moving one label a step is enough, as the speed stays below ITEM_HIGHT.
  SetHeight(*m_lisBets[iFirstLabelIndex], top + ITEM_HIGHT);
}

int LabaMechine::BrakedSpeed() const {
  // What would be left over if the speed fell by 1 a step from here. Distance 850 at speed 40
  // leaves 850 - 780 = 70, so the speed holds; the next step leaves 810 - 780 = 30, and it falls
  // to 39. The margin stays above 0, so the reel reaches speed 1 before the distance runs out.
  const int margin = iDistance - iSpeed * (iSpeed - 1) / 2;
  if (margin <= kLeastMargin) return std::max(iSpeed - 2, 1);
  return margin > kMostMargin ? iSpeed : iSpeed - 1;
}

void LabaMechine::Stop() {
  // SetFinalVal shows the result in a label of its own, and Reset brings this one back.
  m_lisBets.at(iFinalBetIndex - 1)->SetVisible(false);
  bMoving = false;
  fLabaTotalTime = Clock::RealNow() - fLabaStartTime;
  --iRemainPlayIndex;
}

void LabaMechine::CheckRollingMusic(int iSpeed) {
  REPLACEABLE(this, iSpeed);
  iTempRollerAngel += iSpeed;
  if (iTempRollerAngel < ITEM_HIGHT) return;
  iTempRollerAngel -= ITEM_HIGHT;
  PlaySound("Roller_bet_showing");
}

void LabaMechine::SetFinalVal() {
  REPLACEABLE(this);
  result_step_lab->SetVisible(true);
  result_step_lab->SetText(iFinalBetIndex);
}

void LabaMechine::Reset() {
  REPLACEABLE(this);
  result_step_lab->SetVisible(false);
  for (const Ref<UILabel>& number : m_lisBets) number->SetVisible(true);
}
