/*
 * Steps a sprite through a list of names by unscaled time. The list is read from the atlas on a
 * reset, so a change of atlas needs one before its names are used.
 */
#include "engine/widgets/UISpriteAnimation.h"

#include "engine/core/Clock.h"
#include "engine/widgets/UISprite.h"

void UISpriteAnimation::SetNamePrefix(const std::string& prefix) {
  if (namePrefix_ == prefix) return;
  namePrefix_ = prefix;
  ResetToBeginning();
}

void UISpriteAnimation::ResetToBeginning() {
  const Ref<UISprite> sprite = gameObject->Get<UISprite>();
  frames_ = sprite && sprite->Atlas() ? sprite->Atlas()->SpriteNames(namePrefix_) : std::vector<std::string>();
  position_ = 0;
  playing_ = true;
  if (!frames_.empty()) ShowFrame(0);
}

void UISpriteAnimation::AnimationUpdate() {
  if (!playing_ || frames_.empty() || framesPerSecond <= 0) return;
  position_ += Clock::UnscaledDelta() * framesPerSecond;
  // With 4 frames, a position of 5.5 wraps to 1.5, which shows frame 1 and keeps the fraction.
  if (loop) position_ = std::fmod(position_, FrameCount());
  playing_ = position_ < FrameCount();
  // A run that has ended stays on its last frame.
  ShowFrame(playing_ ? static_cast<int>(position_) : FrameCount() - 1);
}

void UISpriteAnimation::ShowFrame(int index) {
  const Ref<UISprite> sprite = gameObject->Get<UISprite>();
  sprite->SetSpriteName(frames_[index]);
  if (snap) sprite->SetSize(sprite->PictureSize().x, sprite->PictureSize().y);
}
