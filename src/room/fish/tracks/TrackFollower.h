#pragma once

#include <memory>

#include "engine/core/Maths.h"
#include "engine/core/Object.h"

class Camera;
class GameObject;
class IInterpolation;
class ZQ_FishTrack;

enum class TrackInterpolationType : int { Linear, QuadraticBezier };

// Where a body waits from its set-up until its track places it, a frame later: in no camera's sight.
constexpr Vec3 kOutOfSight{-100};

// How one fish is to follow its track.
struct TrackUpdaterInitInfo {
  Ref<GameObject> FishModel;           // what is moved
  Ref<GameObject> ModelRotationTrans;  // what is turned with `RotationWithModelAxis`
  std::shared_ptr<ZQ_FishTrack> TrackFishData;
  bool RotationWithModelAxis = false;
  bool KeepRotationAngle = false;
  bool IsSpecialLayerFish = false;  // has a camera of its own, and so no depth
  int SubId = 0;
  Vec3 TrackOffset{0};  // counts from sub id 1 on
  Quat DefaultRotation{1, 0, 0, 0};
  bool NeedRotate180 = false;  // for a player on the far side of a flat room
};

// In a flat room every fish stands at a distance of its own from the camera, which settles who covers whom.
class TrackUpdateUtil {
 public:
  static constexpr int DEPTH_MIN = 100;
  static constexpr int kDepthStep = 10;

  // The world position that keeps the fish's place in the picture.
  static Vec3 ApplyDepthOffset(const Camera& camera, const GameObject& fishTrans, int depth, int depthMin = DEPTH_MIN);
  // Logs a depth below 1.
  static bool CheckDepth(int depth);
  // The one that shows the middle fish of a flat room.
  static Ref<Camera> MiddleCamera();
};

// Glides a fish along its track, in straight pieces toward a point some way ahead of its logic frame.
class TrackFollower {
 public:
  TrackUpdaterInitInfo settings;
  float _smooth_Duration = 1;  // seconds for a piece at speed 1
  int _sampleInterval = 0;     // track points that the piece reaches ahead
  Vec4 _curTrack{0};           // the two ends of the piece: x, y, z and angle
  Vec4 _nextTrack{0};
  float _lerpDuration = 0;
  float _timeElapsed = 0;
  int _depthOffset = 0;
  bool _firstUpdateFrame = true;

  // The reach is taken from the duration as it stands, before the curve shortens that.
  void Choose(TrackInterpolationType type);
  // Once a frame.
  void Follow(int frameIndex, float speed, bool paused);

 private:
  Vec4 PointAt(int frameIndex) const;
  bool IsMirrored() const;
  void UpdateNextTrack(int from);
  void StartAt(int frameIndex);
  void Glide();
  void TakeNextPiece(int frameIndex, float speed);
  void Place(Vec3 position, float angle) const;
  void SetRotation(float angle) const;

  const IInterpolation* interpolation_ = nullptr;
};
