#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Component.h"

class Timeline;
class TimelinePlayer;

// Both change the timeline, which all its players share, and count for the graphs that are built from then on.
class TimeLineUtil {
 public:
  static void SetTrackState(TimelinePlayer& player, bool mute, const std::vector<std::string>& trackNames);
  static void UnmuteAllTrack(TimelinePlayer& player);
};

// The timelines that an object may play.
class PlayableAssetList : public Component {
 public:
  std::vector<std::shared_ptr<Timeline>> mPlayableAsset;

  // Null outside the list.
  std::shared_ptr<Timeline> GetTimelineAsset(int index) const;
  // From its start, in place of what the player plays; false, and nothing else, outside the list.
  bool Play(TimelinePlayer& player, int index, bool loops = false) const;
};
