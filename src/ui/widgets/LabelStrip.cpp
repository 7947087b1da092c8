/*
 * Rolls a short row of labels downward through a longer ring of entries: the labels move in steps,
 * and one that falls off the bottom returns to the top with the next entry. The base lays out and
 * wraps the labels, and the two rollers built on it choose the speed and find the stop. One
 * watches for the target's text near the reading line, the other works off a distance computed
 * beforehand. In both, a repeating timer drives the steps and is cancelled before the callback
 * runs.
 */
#include "ui/widgets/LabelStrip.h"

#include "app/sound/PlaySound.h"
#include "engine/motion/Tweens.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr double kLottTickSeconds = 0.02;
constexpr double kRollerTickSeconds = 0.05;
constexpr int kCreepingSpeed = 3;
constexpr int kBrakingMargin = 10;

float YOf(const UILabel& label) { return label.gameObject->LocalPosition().y; }

void SetY(UILabel& label, float y) {
  const Vec3 place = label.gameObject->LocalPosition();
  label.gameObject->SetLocalPosition({place.x, y, place.z});
}

}  // namespace

// The flag falls before anything else, because `resetPos` calls back into this method.
void LabelStrip::Init() {
  if (!std::exchange(needInit, false)) return;
  for (int i = 0; i < labNums; ++i) labs.push_back(gameObject->Find<UILabel>(labStr + std::to_string(i)));
  if (isNumAuto) resetPos();
  if (isTest) ScheduleDemonstration();
}

void LabelStrip::resetPos() {
  Init();
  if (labs.empty()) return;
  curMaxNum = FirstEntry();
  // Half of the strip lies below the reading line, so the count backs up first. With four labels
  // and the entries 0 to 9 it goes from 0 back to 8, and the labels get 8, 9, 0 and 1 at -72, -36,
  // 0 and 36.
  for (int i = 0; i < labNums / 2; ++i) cutNum();
  for (int i = 0; i < labNums; ++i) {
    if (i > 0) addNum();
    UILabel& label = *labs.at(i);
    label.SetVisible(true);
    label.SetText(getShowText(curMaxNum));
    SetY(label, INIT_Y * (i - labNums / 2));
  }
}

void LabelStrip::setShowItems(const std::vector<Value>& arr) {
  items = arr;
  resetPos();
}

std::string LabelStrip::getShowText(int index) const {
  return strTag + (isNumAuto ? std::to_string(index) : items.at(index).ToString());
}

void LabelStrip::addNum() { curMaxNum = curMaxNum >= LastEntry() ? FirstEntry() : curMaxNum + 1; }

void LabelStrip::cutNum() { curMaxNum = curMaxNum <= FirstEntry() ? LastEntry() : curMaxNum - 1; }

Ref<UILabel> LabelStrip::getUILabelByText(const std::string& text) const {
  const auto found = std::ranges::find_if(labs, [&](const Ref<UILabel>& label) { return label->Text() == text; });
  return found == labs.end() ? nullptr : *found;
}

float LabelStrip::Move(UILabel& label, int speed) {
  float y = YOf(label) - speed;
  // The way back up is the length of the whole strip, which keeps the spacing. With a limit of 72
  // and a speed of 5, a label at -70 comes to -75 and then to 69.
  if (y < -MAX_Y) {
    addNum();
    label.SetText(getShowText(curMaxNum));
    y += 2 * MAX_Y;
  }
  SetY(label, y);
  return y;
}

void LottLabScrollUtil::ScheduleDemonstration() {
  Later(&LottLabScrollUtil::testStartRoll, 1);
  Later(&LottLabScrollUtil::testToTarget, 2);
}

void LottLabScrollUtil::startRoll(float delay) {
  // This drops the target of an earlier roll, so `toTarget` has to come after the start.
  target = -1;
  needFix = 0;
  finished = false;
  state = kFast;
  FitWrapLimit();
  CancelLater(&LottLabScrollUtil::timeUpdate);
  Repeat(&LottLabScrollUtil::timeUpdate, delay, kLottTickSeconds);
}

void LottLabScrollUtil::toTarget(int targetTemp, Action cb, float targetDelay) {
  finishCb = std::move(cb);
  target = targetTemp;
  if (targetDelay <= 0) return delayToTarget();
  Later(&LottLabScrollUtil::delayToTarget, targetDelay);
}

void LottLabScrollUtil::timeUpdate() {
  if (state == kStopping) return Settle();
  if (state < kFast || state > kCreeping) return;
  // Picked once for the tick: `setPos` may change the state midway, yet the labels must move by
  // the same amount to stay evenly spaced.
  const int speed = std::array{FAST_SPEED, SLOW_SPEED, AMONST_HERE}[state];
  if (speed < 1) return;
  for (const Ref<UILabel>& label : labs) setPos(*label, speed);
}

void LottLabScrollUtil::setPos(UILabel& lab, int speed) {
  const float y = Move(lab, speed);
  if (state != kSlow && state != kCreeping) return;
  // The range test comes before `getShowText`, which would throw on an index outside `items`.
  if (target < FirstEntry() || target > LastEntry() || lab.Text() != getShowText(target)) return;
  // With a spacing of 36 the creep begins while the target is 7 to 18 above the line. A slow step
  // longer than this band could skip it.
  if (y >= INIT_Y / 5 && y <= INIT_Y / 2) state = kCreeping;
  const bool arrived = needJump ? y < -jumpPersent * INIT_Y : std::abs(y) <= std::max(1, AMONST_HERE / 2);
  if (state != kCreeping || !arrived) return;
  // The shift waits for the next tick, when the rest of the labels have made this step too.
  needFix = y;
  state = kStopping;
}

void LottLabScrollUtil::Settle() {
  CancelAllLater();
  for (const Ref<UILabel>& label : labs) {
    const float y = YOf(*label) - needFix;
    if (needJump) {
      Tweens::MoveAxis(*label->gameObject, Axis::Y, y, jumpNum)
          .SetEase(Ease::InExpo)
          .OnComplete({this, &LottLabScrollUtil::finish});
    } else {
      SetY(*label, y);
    }
  }
  if (!needJump) finish();
}

void LottLabScrollUtil::finish() {
  // With a jump, the tween of each label reports here, and the first one alone runs the callback.
  if (!std::exchange(finished, true)) finishCb();
}

void UIAddSpeedRoller::ScheduleDemonstration() { Later(&UIAddSpeedRoller::testToTarget, 2); }

void UIAddSpeedRoller::resetPos() {
  LabelStrip::resetPos();
  Log::Info("resetPos->{}", labs.size());
}

void UIAddSpeedRoller::toTarget(int iIndex, int, Action cb) {
  const int turn = INIT_Y * getTotalNums();
  if (turn < 1) throw std::invalid_argument(Name() + " has nothing to roll");
  finishCb = std::move(cb);
  FitWrapLimit();
  target = iIndex;
  // Whole turns bring the same entry back to the line, so they only lengthen the way. Target 3 of
  // 0 to 9 at a spacing of 36 gives 720 + 108 = 828, which the loop raises to 1188.
  iDistance = 2 * turn + INIT_Y * (iIndex - FirstEntry());
  // On a shorter way it would never gather the speed that it needs in order to stop.
  while (iDistance <= MAX_SPEED + SLOW_FLAG) iDistance += turn;
  iSpeed = 1;
  bMoving = true;
  CancelLater(&UIAddSpeedRoller::UpdateTime);
  Repeat(&UIAddSpeedRoller::UpdateTime, kRollerTickSeconds, kRollerTickSeconds);
}

int UIAddSpeedRoller::UpdateTime() {
  if (!bMoving) return kNoRoll;
  for (const Ref<UILabel>& label : labs) Move(*label, iSpeed);
  iDistance -= iSpeed;
  CheckRollingMusic(iSpeed);
  if (iDistance >= MAX_SPEED + SLOW_FLAG) {
    iSpeed = std::min(iSpeed + ADD_SPPED, MAX_SPEED);
  } else if (iSpeed > kCreepingSpeed) {
    // Braking never goes below the creeping speed of 3, so the final steps pass the target by 2 at
    // most.
    iSpeed = BrakedSpeed();
  } else if (iDistance <= 0) {
    End();
    return kEnded;
  }
  return kRolling;
}

int UIAddSpeedRoller::BrakedSpeed() const {
  // The subtracted part is the sum of the speeds from 2 to the present one. At speed 42 it is 902:
  // with 940 left and a spacing of 36, the spare 38 keeps the speed, while with 898 left the spare
  // is -4 and the speed drops to 40.
  const int spare = iDistance - (iSpeed - 1) * (iSpeed + 2) / 2;
  if (spare <= kBrakingMargin) return std::max(iSpeed - 2, kCreepingSpeed);
  return spare > INIT_Y - kBrakingMargin ? iSpeed : iSpeed - 1;
}

void UIAddSpeedRoller::End() {
  CancelAllLater();
  bMoving = false;
  Log::Info("------------>");
  if (const Ref<UILabel> label = getUILabelByText(getShowText(target))) label->SetVisible(false);
  finishCb();
}

void UIAddSpeedRoller::CheckRollingMusic(int speed) {
  iTempRollerAngel += speed;
  if (iTempRollerAngel < INIT_Y) return;
  // The remainder is kept, so the ticks follow the distance even when a step is longer than the
  // spacing.
  iTempRollerAngel -= INIT_Y;
  PlaySound("Roller_bet_showing");
}
