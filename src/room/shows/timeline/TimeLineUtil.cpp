/*
 * Mutes tracks of a player's timeline by name, and starts one of an object's listed timelines on a
 * player.
 */
#include "room/shows/timeline/TimeLineUtil.h"

#include <algorithm>

#include "engine/motion/clips/TimelinePlayer.h"

void TimeLineUtil::SetTrackState(TimelinePlayer& player, bool mute, const std::vector<std::string>& trackNames) {
  if (!player.timeline) return;
  for (const auto& track : player.timeline->tracks) {
    // Tracks that are not named keep their state, so calls with different names add up.
    if (track && std::ranges::count(trackNames, track->name)) track->muted = mute;
  }
}

void TimeLineUtil::UnmuteAllTrack(TimelinePlayer& player) {
  if (!player.timeline) return;
  for (const auto& track : player.timeline->tracks) {
    if (track) track->muted = false;
  }
}

std::shared_ptr<Timeline> PlayableAssetList::GetTimelineAsset(int index) const {
  return index >= 0 && index < std::ssize(mPlayableAsset) ? mPlayableAsset[index] : nullptr;
}

bool PlayableAssetList::Play(TimelinePlayer& player, int index, bool loops) const {
  // An empty place in the list gives null as well, and the player is then left untouched.
  const std::shared_ptr<Timeline> timeline = GetTimelineAsset(index);
  if (!timeline) return false;
  player.Stop();
  player.timeline = timeline;
  // Set on both paths, so an earlier looping play does not carry over.
  player.wrap = loops ? TimelineWrap::Loop : TimelineWrap::None;
  player.Play();
  return true;
}
