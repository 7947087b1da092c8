#include "ui/widgets/AsksFirst.h"

#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr double kSecondsToRead = 0.75;
constexpr float kPixelsOfRest = 15;  // whoever follows a fish across the handle presses on elsewhere

}  // namespace

// Whoever leaves the offer has answered.
void AsksFirst::Update() {
  const Ref<GameObject> hovered = UIEventRouter::Hovered();
  const bool isHere = hovered && (hovered == gameObject || hovered == handle_);
  if (std::exchange(isPointerHere_, isHere) && !isHere) Withdraw();
}

void AsksFirst::Ask() {
  pressedAt_ = std::numeric_limits<double>::infinity();
  if (std::exchange(isAsking_, true)) return;
  statement_ = line_->Text();
  line_->SetText(question_);
}

bool AsksFirst::TakePress() {
  const double now = Clock::UnscaledNow();
  const Vec2 point = Input::PointerPosition();
  const bool hasRead = isAsking_ && now >= pressedAt_ + kSecondsToRead;
  const bool takes = hasRead && glm::distance(point, pressedPoint_) <= kPixelsOfRest;
  Ask();
  pressedAt_ = now;
  pressedPoint_ = point;
  if (takes) Withdraw();
  return takes;
}

void AsksFirst::Withdraw() {
  if (std::exchange(isAsking_, false)) line_->SetText(statement_);
}
