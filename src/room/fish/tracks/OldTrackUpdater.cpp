/*
 * Wraps a `TrackFollower` for fish that count their own frames: the caller supplies frame and
 * speed, and this class adds the pause flag and refuses depths that fail the check.
 */
#include "room/fish/tracks/OldTrackUpdater.h"

#include "engine/reflect/Replaceable.h"

OldTrackUpdater::OldTrackUpdater(const TrackUpdaterInitInfo& trackUpdaterInitInfo,
                                 TrackInterpolationType interpolationType) {
  follower.settings = trackUpdaterInitInfo;
  follower.Choose(interpolationType);
}

std::shared_ptr<OldTrackUpdater> OldTrackUpdater::CreateInstance(const TrackUpdaterInitInfo& trackUpdaterInitInfo,
                                                                 TrackInterpolationType interpolationType) {
  REPLACEABLE(trackUpdaterInitInfo, interpolationType);
  return std::make_shared<OldTrackUpdater>(trackUpdaterInitInfo, interpolationType);
}

void OldTrackUpdater::UpdateTransform(int frameIndex, float speed) {
  REPLACEABLE(this, frameIndex, speed);
  follower.Follow(frameIndex, speed, _isFishPause);
}

void OldTrackUpdater::SetPause(bool pause) {
  REPLACEABLE(this, pause);
  _isFishPause = pause;
}

void OldTrackUpdater::SetDepth(int depth) {
  REPLACEABLE(this, depth);
  if (TrackUpdateUtil::CheckDepth(depth)) follower._depthOffset = depth;
}

void OldTrackUpdater::Reinitialization() {
  REPLACEABLE(this);
  // Moves nothing by itself; the mark takes effect in the next `UpdateTransform`.
  follower._firstUpdateFrame = true;
}

// Replaces the settings only. The interpolation chosen at construction, the depth and the pause
// stay, and a fresh start needs `Reinitialization` as well.
void OldTrackUpdater::Configure(const TrackUpdaterInitInfo& info) { follower.settings = info; }
