/*
 * Starts the matching widget tweens and listens once to each; every report while playing looks the
 * members up again and raises `finished` when no enabled one-shot tween is left.
 */
#include "engine/motion/TweenGroup.h"

void TweenGroup::Play(bool forward) {
  Target().SetActive(true);
  playing_ = true;
  for (const Ref<WidgetTween>& tween : Members()) {
    // Decided before Play is called, so that it reflects how the tween stood until now.
    const bool restart = resetOnPlay || !tween->Enabled();
    tween->finished.AddOnce({this, &TweenGroup::OnMemberFinished});
    tween->Play(forward);
    if (restart) tween->ResetToBeginning();
  }
}

void TweenGroup::Reset() {
  playing_ = false;
  for (const Ref<WidgetTween>& tween : Members()) {
    tween->Replay();
    tween->SetEnabled(false);
  }
}

GameObject& TweenGroup::Target() const { return target ? *target : *gameObject; }

std::vector<Ref<WidgetTween>> TweenGroup::Members() const {
  auto members = includeChildren ? Target().GetAllBelow<WidgetTween>() : Target().GetAll<WidgetTween>();
  std::erase_if(members, [&](const Ref<WidgetTween>& tween) { return tween->group != group; });
  return members;
}

void TweenGroup::OnMemberFinished() {
  if (!playing_) return;
  for (const Ref<WidgetTween>& tween : Members()) {
    // Tweens of other styles do not hold up the end.
    if (tween->Enabled() && tween->style == TweenStyle::Once) return;
  }
  // Cleared first, so a later report cannot announce the end again.
  playing_ = false;
  if (hideWhenFinished) Target().SetActive(false);
  finished();
}
