/*
 * Spends each frame's scaled time along the path: the share moves toward the next point, the
 * target is placed there, and a point that is reached raises its event before the leftover seconds
 * go on. The share and the next point's index belong together, so Stop and Seek set both.
 */
#include "engine/motion/PathPlayer.h"

#include "engine/core/Clock.h"
#include "engine/motion/ControlPath.h"

namespace {

// Points that lie on one another take no time, so a frame could pass them without end.
constexpr int kMostPointsAFrame = 16;

}  // namespace

void PathPlayer::Stop() {
  playing_ = false;
  share_ = 0;
  nextPoint_ = 1;
}

void PathPlayer::Seek(float share) {
  share_ = Clamp01(share);
  nextPoint_ = 1;
  while (nextPoint_ < std::ssize(path->points) && path->ShareAt(nextPoint_) <= share_) ++nextPoint_;
  Place();
}

float PathPlayer::Speed() const { return seconds_ > 0 && path ? path->Length() / seconds_ : speed_; }

void PathPlayer::SetSpeed(float speed) {
  speed_ = speed;
  seconds_ = 0;
}

void PathPlayer::Update() {
  float seconds = Clock::Delta();
  for (int i = 0; i < kMostPointsAFrame && seconds > 0 && playing_ && path && target && Speed() > 0; ++i) {
    if (nextPoint_ < std::ssize(path->points)) {
      seconds = MoveTowardNextPoint(seconds);
    } else {
      mode == Mode::Loop ? Seek(0) : Pause();
    }
  }
}

// Gives the seconds that are left over.
float PathPlayer::MoveTowardNextPoint(float seconds) {
  const float goal = path->ShareAt(nextPoint_);
  // With length 10 and speed 2, going from share 0 to 0.2 is 2 units and takes 1 second. When it
  // is 0 the point is reached at once, so the division below never meets a zero.
  const float needed = (goal - share_) * path->Length() / Speed();
  const bool arrives = needed <= seconds;
  share_ = arrives ? goal : Lerp(share_, goal, seconds / needed);
  Place();
  if (!arrives) return 0;
  // The index moves on before the listeners run, so a Seek made by one of them is not overwritten.
  pointReached(nextPoint_++);
  return seconds - needed;
}

void PathPlayer::Place() {
  const ControlPath::Pose pose = path->PoseAt(share_);
  target->SetPosition(path->gameObject->PointToWorld(pose.position));
  if (lookAt) return target->LookAt(lookAt->Position());
  if (pose.direction == Vec3(0)) return;
  target->SetForward(path->gameObject->DirectionToWorld(pose.direction));
  if (pose.tilt != 0) target->Rotate({0, 0, pose.tilt});
}
