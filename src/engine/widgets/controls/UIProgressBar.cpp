/*
 * Keeps a raw share and shows the value rounded from it, by cutting or filling the foreground and
 * moving the thumb to the value's end. ValueAt goes the other way, from a point to a share.
 */
#include "engine/widgets/controls/UIProgressBar.h"

#include "engine/widgets/Rects.h"

float UIProgressBar::GetValue() const {
  // With 5 steps the values are quarters: 0.6 becomes round(2.4) / 4 = 0.5.
  return numberOfSteps > 1 ? std::round(value_ * (numberOfSteps - 1)) / (numberOfSteps - 1) : value_;
}

void UIProgressBar::SetValue(float value) {
  const float before = GetValue();
  value_ = Clamp01(value);
  ShowValue();
  // Moves within one step stay silent.
  if (GetValue() != before) onChange();
}

void UIProgressBar::Start() { ShowValue(); }

bool UIProgressBar::IsHorizontal() const {
  return direction == Direction::LeftToRight || direction == Direction::RightToLeft;
}

bool UIProgressBar::IsInverted() const {
  return direction == Direction::RightToLeft || direction == Direction::TopToBottom;
}

float UIProgressBar::ValueAt(Vec2 point) const {
  const Rect track = foreground->LocalRect();
  // The size counts as at least 1, so an empty track doesn't divide by zero.
  const Vec2 shares = (point - rects::Min(track)) / glm::max(rects::Size(track), 1.f);
  const float share = IsHorizontal() ? shares.x : shares.y;
  return IsInverted() ? 1 - share : share;
}

void UIProgressBar::ShowValue() {
  if (!foreground) return;
  const float value = GetValue();
  // Inverted, 0.3 is drawn from 0.7 to 1, and the thumb sits at 0.7.
  const float start = IsInverted() ? 1 - value : 0;
  if (foreground->GetType() != UIPicture::Type::Filled) {
    foreground->SetDrawRegion(IsHorizontal() ? Rect{start, 0, value, 1} : Rect{0, start, 1, value});
  } else {
    if (foreground->GetFillDirection() != UIPicture::FillDirection::Radial) {
      foreground->SetFillDirection(IsHorizontal() ? UIPicture::FillDirection::Horizontal
                                                  : UIPicture::FillDirection::Vertical);
      foreground->SetInvert(IsInverted());
    }
    foreground->SetFillAmount(value);
  }
  if (!thumb) return;
  const float end = IsInverted() ? start : value;
  const Rect track = foreground->RectIn(*thumb->Parent());
  thumb->SetLocalPosition(
      {rects::At(track, IsHorizontal() ? Vec2(end, 0.5f) : Vec2(0.5f, end)), thumb->LocalPosition().z});
}
