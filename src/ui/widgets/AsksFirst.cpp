#include "ui/widgets/AsksFirst.h"

#include "engine/core/Clock.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr double kSecondsToRead = 1;

}  // namespace

// Whoever leaves the offer has answered.
void AsksFirst::Update() {
  const Ref<GameObject> hovered = UIEventRouter::Hovered();
  const bool isHere = hovered && (hovered == gameObject || hovered == handle_);
  if (std::exchange(isPointerHere_, isHere) && !isHere) Withdraw();
}

void AsksFirst::Ask() {
  if (std::exchange(isAsking_, true)) return;
  askedAt_ = Clock::UnscaledNow();
  statement_ = line_->Text();
  line_->SetText(question_);
}

bool AsksFirst::TakePress() {
  Ask();
  if (Clock::UnscaledNow() < askedAt_ + kSecondsToRead) return false;
  Withdraw();
  return true;
}

void AsksFirst::Withdraw() {
  if (std::exchange(isAsking_, false)) line_->SetText(statement_);
}
