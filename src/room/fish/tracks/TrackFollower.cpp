/*
 * Moves one fish model along its track by interpolating between sampled points. Choose has to run
 * before Follow has any effect, since it sets the interpolator and the reach. The first Follow
 * only loads the two ends of a piece. Later calls glide between them, and when the piece has run
 * its time, its far end becomes the near one and a new far end is read ahead of the current logic
 * frame. In a flat room the placed fish is then pushed to its own depth.
 */
#include "room/fish/tracks/TrackFollower.h"

#include <algorithm>
#include <cmath>

#include "app/motion/Interpolation.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/schedule/ZQ_FishTrack.h"

namespace {

constexpr float kPointsPerSecond = 20;
constexpr float kShortPiece = 0.5f;
constexpr Vec3 kHalfTurn{-1, 1, -1};

const LinearInterpolator kLinear;
const QuadraticBezierInterpolator kCurve;

// The shortest way round.
float LerpAngle(float from, float to, float t) { return from + std::remainder(to - from, 360.f) * Clamp01(t); }

}  // namespace

Vec3 TrackUpdateUtil::ApplyDepthOffset(const Camera& camera, const GameObject& fishTrans, int depth, int depthMin) {
  REPLACEABLE(camera, fishTrans, depth, depthMin);
  Vec3 seen = camera.gameObject->PointToLocal(fishTrans.Position());
  // Only the z seen from the camera is replaced: with the default minimum, depth 3 gives 100 + 3 *
  // 10 = 130.
  seen.z = depthMin + depth * kDepthStep;
  return camera.gameObject->PointToWorld(seen);
}

bool TrackUpdateUtil::CheckDepth(int depth) {
  if (depth < 1) Log::Error("鱼的深度必须大于0！");
  return depth >= 1;
}

Ref<Camera> TrackUpdateUtil::MiddleCamera() {
  const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance();
  return driver && !ZQ_GlobalData::Is3DRoom() ? driver->m_fishCamera : nullptr;
}

void TrackFollower::Choose(TrackInterpolationType type) {
  // A duration of 1 reaches 20 points ahead. With the curve, the pieces after the first last 0.5
  // seconds at speed 1, yet still reach those 20.
  _sampleInterval = ToInt(_smooth_Duration * kPointsPerSecond);
  const bool curved = type == TrackInterpolationType::QuadraticBezier;
  if (curved) _smooth_Duration = kShortPiece;
  interpolation_ = curved ? static_cast<const IInterpolation*>(&kCurve) : &kLinear;
}

void TrackFollower::Follow(int frameIndex, float speed, bool paused) {
  if (!settings.FishModel || !settings.TrackFishData || !interpolation_) return;
  if (_firstUpdateFrame) return StartAt(frameIndex);
  // A piece with no time on it yet is still placed once during a pause, so a fish that starts in
  // one gets onto its track.
  if (paused && _timeElapsed > 0) return;

  if (_timeElapsed < _lerpDuration) {
    Glide();
  } else {
    TakeNextPiece(frameIndex, speed);
  }

  if (settings.IsSpecialLayerFish) return;
  // Has to follow the placing, which writes the local position anew and would undo the depth.
  if (const Ref<Camera> camera = TrackUpdateUtil::MiddleCamera()) {
    settings.FishModel->SetPosition(TrackUpdateUtil::ApplyDepthOffset(*camera, *settings.FishModel, _depthOffset));
  }
}

// The last point stands for all frames beyond it. A group's members have no track, and stay as the group carries them.
Vec4 TrackFollower::PointAt(int frameIndex) const {
  Vec4 point{0};
  const int frame = std::min(frameIndex, settings.TrackFishData->GetTrackPointSize() - 1);
  // A failed read returns before the mirroring, so its angle is not raised by 180.
  if (!settings.TrackFishData->GetIndexTrackPoint(frame, point.x, point.y, point.z, point.w)) return point;
  return IsMirrored() ? Vec4(Vec3(point) * kHalfTurn, point.w + 180) : point;
}

bool TrackFollower::IsMirrored() const { return settings.NeedRotate180 && !ZQ_GlobalData::Is3DRoom(); }

void TrackFollower::UpdateNextTrack(int from) { _nextTrack = PointAt(from + _sampleInterval); }

void TrackFollower::StartAt(int frameIndex) {
  _firstUpdateFrame = false;
  _curTrack = PointAt(frameIndex);
  UpdateNextTrack(frameIndex + 1);
  _lerpDuration = _sampleInterval / kPointsPerSecond;
  _timeElapsed = 0;
}

void TrackFollower::Glide() {
  // Follow comes here only while the elapsed time is below the duration, so the divisor is above
  // zero.
  const float t = _timeElapsed / _lerpDuration;
  Place(interpolation_->GetInterpolate(t, _curTrack, _nextTrack), LerpAngle(_curTrack.w, _nextTrack.w, t));
  _timeElapsed += Clock::Delta();
}

void TrackFollower::TakeNextPiece(int frameIndex, float speed) {
  Place(_nextTrack, _nextTrack.w);
  // The reached end has to be kept before UpdateNextTrack overwrites it, or the next piece would
  // not start where this one stopped.
  _curTrack = _nextTrack;
  UpdateNextTrack(frameIndex);
  _timeElapsed = _lerpDuration > 0 ? (_timeElapsed - _lerpDuration) / _lerpDuration : 0;
  _lerpDuration = speed > 0 ? _smooth_Duration / speed : _smooth_Duration;  // a piece must end some time
}

void TrackFollower::Place(Vec3 position, float angle) const {
  // The point was mirrored in PointAt; the offset needs the same half turn, or a formation would
  // lose its shape.
  if (settings.SubId >= 1) position += IsMirrored() ? settings.TrackOffset * kHalfTurn : settings.TrackOffset;
  settings.FishModel->SetLocalPosition(position);
  if (!settings.KeepRotationAngle) SetRotation(angle);
}

void TrackFollower::SetRotation(float angle) const {
  if (!settings.RotationWithModelAxis) {
    settings.FishModel->SetLocalRotation(glm::angleAxis(glm::radians(angle), settings.FishModel->Up()));
  } else if (settings.ModelRotationTrans) {
    settings.ModelRotationTrans->SetLocalRotation(settings.DefaultRotation * glm::angleAxis(glm::radians(angle), kUp));
  }
}
