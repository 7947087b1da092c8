/*
 * Moves component fish along their tracks in two separate beats: the logic update advances a
 * fractional frame count by the fish's speed, and the mono update turns that count into a
 * position. The shared base keeps the count, the pause and the track data. One updater passes the
 * frame to a `TrackFollower`, the other interpolates over its own straight segments.
 * `OnFishResetInfo` has to come before the first logic update of a life, since counting reads the
 * fish stored there without a check.
 */
#include "room/fish/tracks/EntityTrackUpdaters.h"

#include <cmath>

#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/schedule/FishGeneralInfo.h"
#include "room/schedule/ZQ_FishTrack.h"

namespace {

// From 0 to 1 takes about 1000 mono updates.
constexpr float kHomingGain = 0.001f;  // in a frame

}  // namespace

bool EntityTrackUpdater::IsCycleTrack() const {
  REPLACEABLE(this);
  return _isCycle;
}

void EntityTrackUpdater::SetPause(bool pause) {
  REPLACEABLE(this, pause);
  _isPause = pause;
}

bool EntityTrackUpdater::IsPause() const {
  REPLACEABLE(this);
  return _isPause;
}

int EntityTrackUpdater::GetTotalFrames() const {
  REPLACEABLE(this);
  return _totalFrames;
}

int EntityTrackUpdater::GetCurrentFrame() const {
  REPLACEABLE(this);
  return ToInt(_currentFrame);
}

void EntityTrackUpdater::StartTrack(IFishEntity& fish, const FishGeneralInfo& generalInfo) {
  _fishEntity = &fish;
  _moveNode = fish.GetRootNode();
  _isCycle = generalInfo.bCycle;
  const Ref<ZQ_GamePlayerNode> me = GDUtil::GamePlayerNode();
  // Without a player node the view counts as not turned.
  _needRotate180 = me && me->IsOppositePosition();
  // The track object is kept from life to life and reset in place; a new one is made only at first
  // use or after `OnDestroy` has dropped it.
  if (!_trackFishData) _trackFishData = std::make_shared<ZQ_FishTrack>();
  _trackFishData->Reset(generalInfo.iTrackID, generalInfo.bBigFish);
  // Track id 0 means there are no track points, so the record itself says how long the fish lives.
  _totalFrames = generalInfo.iTrackID != 0 ? _trackFishData->GetTrackPointSize() : generalInfo.iFreeFishExistFrames;
  _currentFrame = generalInfo.iNowFrameIndex;
}

void EntityTrackUpdater::CountFrame() {
  _currentFrame += _fishEntity->GetSpeed();
  // Wrapping goes to 0 and drops the excess: with 100 frames, 99.5 plus 1 becomes 0, not 0.5.
  // Without a cycle the count runs on past the end.
  if (_isCycle && _currentFrame >= _totalFrames) _currentFrame = 0;
}

void DefaultTrackUpdater::SetMonoUpdatePause(bool pause) {
  REPLACEABLE(this, pause);
  // The same flag as `SetPause`, so for this updater the two pauses are one, and the later call
  // wins.
  _isPause = pause;
}

bool DefaultTrackUpdater::IsMonoPause() const {
  REPLACEABLE(this);
  return _isPause;
}

Vec3 DefaultTrackUpdater::GetPosByFrameIndex(int frameIndex) const {
  REPLACEABLE(this, frameIndex);
  // Starts at zero, which is also the answer when there is no track data. The fourth component is
  // only received and then dropped.
  Vec4 point{0};
  if (_trackFishData) _trackFishData->GetIndexTrackPoint(frameIndex, point.x, point.y, point.z, point.w);
  return point;
}

void DefaultTrackUpdater::SetDepth(int depth) {
  REPLACEABLE(this, depth);
  if (TrackUpdateUtil::CheckDepth(depth)) follower._depthOffset = depth;
}

void DefaultTrackUpdater::OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo& generalInfo) {
  REPLACEABLE(this, fish, generalInfo);
  StartTrack(fish, generalInfo);
  // A cycling fish begins at the start of its track, whatever frame the record named.
  if (_isCycle) _currentFrame = 0;

  const FishEntityData data = fish.GetFishEntityData();
  TbFishBaseConfig& catalogue = *TbFishBaseConfig::Instance;
  follower.settings = {.FishModel = _moveNode,
                       .ModelRotationTrans = _moveNode,
                       .TrackFishData = _trackFishData,
                       .RotationWithModelAxis = catalogue.IsRotationWithModelAxis(data.FishID),
                       .KeepRotationAngle = catalogue.GetKeepRotationAngle(data.FishID),
                       .SubId = data.SubID,
                       .TrackOffset = {generalInfo.fXMov, generalInfo.fYMov, generalInfo.fZMov},
                       .DefaultRotation = ZQ_FishContain::m_instance->GetDefaultRotationOfFishType(data.FishID),
                       .NeedRotate180 = _needRotate180};
  follower.Choose(ZQ_FishBase::InterpolationOf(data.FishID));
  // Set last, so that the first placing starts from the new settings and not from where the
  // previous life ended.
  follower._firstUpdateFrame = true;
}

void DefaultTrackUpdater::OnLogicUpdate() {
  REPLACEABLE(this);
  CountFrame();
}

void DefaultTrackUpdater::OnMonoUpdate() {
  REPLACEABLE(this);
  // The pause is handed on rather than ending the call, and frames keep counting meanwhile.
  if (_fishEntity) follower.Follow(GetCurrentFrame(), _fishEntity->GetSpeed(), _isPause);
}

void DefaultTrackUpdater::OnDestroy() {
  REPLACEABLE(this);
  // The follower shares ownership of the track data, so both references have to go before it can
  // be freed.
  _trackFishData = follower.settings.TrackFishData = nullptr;
}

void LocalTrackUpdater::SetMonoUpdatePause(bool pause) {
  REPLACEABLE(this, pause);
  _isMonoPause = pause;
  // The frame count goes on during this pause, so the target moves away from the fish. Starting
  // again from 0 makes it glide there instead of jumping. `SetPause` stops the count too and needs
  // no such reset.
  if (pause) _monoLerpValue = 0;
}

bool LocalTrackUpdater::IsMonoPause() const {
  REPLACEABLE(this);
  return _isMonoPause || _isPause;
}

void LocalTrackUpdater::SetDepth(int depth) {
  REPLACEABLE(this, depth);
  if (TrackUpdateUtil::CheckDepth(depth)) _depth = depth;
}

void LocalTrackUpdater::OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo& generalInfo) {
  REPLACEABLE(this, fish, generalInfo);
  StartTrack(fish, generalInfo);
  // Mirrored only if the player sits opposite and the catalogue also asks for it for this type.
  _needRotate180 &= TbFishBaseConfig::Instance->GetKeepRotationAngle(fish.GetFishEntityData().FishID);
  // No segment has this index, so the first placing of each life reports its segment.
  CurrentLocalTrackDataIndex = -1;
  _isMonoPause = false;  // the last life may have ended in a pause
  _monoLerpValue = 1;
}

void LocalTrackUpdater::OnLogicUpdate() {
  REPLACEABLE(this);
  if (!_isPause) CountFrame();
}

void LocalTrackUpdater::OnMonoUpdate() {
  REPLACEABLE(this);
  if (IsMonoPause() || _totalFrames <= 0 || _localTrackDataArr.empty()) return;
  const double count = _localTrackDataArr.size();
  // With 4 segments and 200 frames, frame 130 gives 130 * 4 / 200 = 2.6: segment 2, six tenths of
  // the way along.
  const double progress = std::max(_currentFrame, 0.f) * count / _totalFrames;
  const int index = ToInt(std::fmod(progress, count));
  // Copied before the callback runs, so a listener may change the array without disturbing this
  // placing.
  const LocalTrackData segment = _localTrackDataArr[index];
  // The new index is stored before the call, so a listener that reads it sees the segment just
  // entered.
  if (std::exchange(CurrentLocalTrackDataIndex, index) != index) OnLocalTrackDataChanged(index);

  if (_monoLerpValue < 1) _monoLerpValue += kHomingGain;
  const float fraction = Clamp01(progress - index);
  Place(Lerp(segment.StartPos, segment.EndPos, fraction), Lerp(segment.StartRotate, segment.EndRotate, fraction));
}

void LocalTrackUpdater::Place(Vec3 target, Vec3 angles) const {
  const Ref<Camera> camera = TrackUpdateUtil::MiddleCamera();
  if (!camera || !_moveNode) return;
  if (_needRotate180) {
    const Vec3 eye = camera->gameObject->Position();
    const Ref<GameObject> parent = _moveNode->Parent();
    // Mirrors the point through the camera, with the eye first brought into the parent's space
    // because the target is local. An eye at x = 5 turns 2 into 8.
    target = 2.f * (parent ? parent->PointToLocal(eye) : eye) - target;
  }
  _moveNode->SetLocalPosition(Lerp(_moveNode->LocalPosition(), target, Clamp01(_monoLerpValue)));
  _moveNode->SetLocalEuler(angles);
  // Comes last because the offset is worked out from the node as it has just been placed.
  _moveNode->SetPosition(TrackUpdateUtil::ApplyDepthOffset(*camera, *_moveNode, _depth));
}
