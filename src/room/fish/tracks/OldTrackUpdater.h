#pragma once

#include "room/fish/tracks/TrackFollower.h"

// Places a `ZQ_FishBase`, which counts its frames itself.
class ITrackUpdate {
 public:
  virtual ~ITrackUpdate() = default;

  virtual void UpdateTransform(int frameIndex, float speed) = 0;
  virtual void SetPause(bool pause) = 0;
  virtual void SetDepth(int depth) = 0;
  // The next update starts afresh from the frame that it is given.
  virtual void Reinitialization() = 0;
  // For a new life, in which the fish may have another place in another formation.
  virtual void Configure(const TrackUpdaterInitInfo& info) = 0;
};

class OldTrackUpdater : public Object, public ITrackUpdate {
 public:
  TrackFollower follower;
  bool _isFishPause = false;

  OldTrackUpdater(const TrackUpdaterInitInfo& trackUpdaterInitInfo, TrackInterpolationType interpolationType);
  static std::shared_ptr<OldTrackUpdater> CreateInstance(const TrackUpdaterInitInfo& trackUpdaterInitInfo,
                                                         TrackInterpolationType interpolationType);

  void UpdateTransform(int frameIndex, float speed) override;
  void SetPause(bool pause) override;
  void SetDepth(int depth) override;
  void Reinitialization() override;
  void Configure(const TrackUpdaterInitInfo& info) override;
};
