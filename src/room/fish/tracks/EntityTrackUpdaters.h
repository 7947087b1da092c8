#pragma once

#include <vector>

#include "engine/core/Callback.h"
#include "room/fish/tracks/ITrackUpdater.h"
#include "room/fish/tracks/TrackFollower.h"

// What the track updaters of component fish share: the count of frames.
class EntityTrackUpdater : public Object, public ITrackUpdater {
 public:
  Ref<IFishEntity> _fishEntity;
  Ref<GameObject> _moveNode;
  std::shared_ptr<ZQ_FishTrack> _trackFishData;
  int _totalFrames = 0;
  float _currentFrame = 0;  // with its fraction, or a slowed fish would stand still
  bool _isCycle = false;
  bool _isPause = false;
  bool _needRotate180 = false;

  bool IsCycleTrack() const override;
  void SetPause(bool pause) override;
  bool IsPause() const override;
  int GetTotalFrames() const override;
  int GetCurrentFrame() const override;
  void OnFishLoaded() override {}
  void OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override {}

 protected:
  void StartTrack(IFishEntity& fish, const FishGeneralInfo& generalInfo);
  void CountFrame();
};

// Follows the points of the track. Its frames run on through a pause, and the fish catches up afterwards.
class DefaultTrackUpdater : public EntityTrackUpdater {
 public:
  TrackFollower follower;

  void SetMonoUpdatePause(bool pause) override;
  bool IsMonoPause() const override;
  Vec3 GetPosByFrameIndex(int frameIndex) const override;
  void SetDepth(int depth) override;
  void OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo& generalInfo) override;
  void OnLogicUpdate() override;
  void OnMonoUpdate() override;
  void OnDestroy() override;
};

// Runs along a few straight segments, each of which takes an equal share of the track's frames.
class LocalTrackUpdater : public EntityTrackUpdater {
 public:
  // Local positions and Euler angles.
  struct LocalTrackData {
    Vec3 StartPos{0};
    Vec3 EndPos{0};
    Vec3 StartRotate{0};
    Vec3 EndRotate{0};
  };

  Callback<void(int)> OnLocalTrackDataChanged;
  int CurrentLocalTrackDataIndex = -1;
  std::vector<LocalTrackData> _localTrackDataArr;
  int _depth = 0;
  bool _isMonoPause = false;
  float _monoLerpValue = 1;  // grows back from 0 after a pause, so that the fish glides home

  explicit LocalTrackUpdater(std::vector<LocalTrackData> segments) : _localTrackDataArr(std::move(segments)) {}

  void SetMonoUpdatePause(bool pause) override;
  bool IsMonoPause() const override;
  Vec3 GetPosByFrameIndex(int frameIndex) const override { return Vec3(0); }
  void SetDepth(int depth) override;
  void OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo& generalInfo) override;
  void OnLogicUpdate() override;
  void OnMonoUpdate() override;
  void OnDestroy() override {}

 private:
  void Place(Vec3 target, Vec3 angles) const;
};
