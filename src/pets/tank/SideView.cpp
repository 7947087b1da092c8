#include "pets/tank/SideView.h"

#include "engine/core/Clock.h"
#include "engine/draw/SpriteRenderer.h"

namespace {

constexpr float kClearlySideways = 0.12f;  // of the heading; a pet that swims head-on keeps its side
constexpr float kTurnRate = 7;             // of `facing_`, a second
constexpr float kPitchRate = 5;
constexpr float kNarrowest = 0.22f;

// The water's tint grows between these distances from the camera.
constexpr float kClearWater = 26;
constexpr float kFarWater = 60;
constexpr Color kFarTint = Color::Rgb(0x8cc8ee);

}  // namespace

void SideView::Start() {
  picture_ = gameObject->Get<SpriteRenderer>();
  fullSize_ = picture_->ShownSize();
}

void SideView::LateUpdate() {
  Vec3 heading = gameObject->Forward();
  if (gameObject->layer != kUILayer) {
    // The tank's camera stands at the origin, so what swims away from it also moves toward the middle of the screen.
    const Vec3 place = gameObject->Position();
    heading -= place * (heading.z / std::max(place.z, 1.f));
    picture_->color = Lerp(Color(), kFarTint, Clamp01((place.z - kClearWater) / (kFarWater - kClearWater)));
  }
  if (!turns) heading = kRight;

  const float wanted = heading.x < 0 ? -1 : 1;
  if (side_ == 0) side_ = facing_ = wanted;
  if (std::abs(heading.x) > kClearlySideways) side_ = wanted;
  facing_ = std::clamp(facing_ + side_ * kTurnRate * Clock::Delta(), -1.f, 1.f);
  pitch_ = Lerp(pitch_, steepest * std::clamp(heading.y, -1.f, 1.f), Clamp01(kPitchRate * Clock::Delta()));

  picture_->flipX = facing_ < 0;
  picture_->size = fullSize_ * Vec2(std::max(std::abs(facing_), kNarrowest), 1);
  picture_->turn = (pitch_ + roll) * facing_;
}
