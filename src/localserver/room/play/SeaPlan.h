#pragma once

#include <vector>

#include "engine/core/Maths.h"

namespace localserver {

// What the content's files of rooms and fish say to the server. A room type that has no stages throws.
class SeaPlan {
 public:
  // The ring of the room's tollgates.
  static const std::vector<int>& Gates(int roomType);
  // The fish of the room that no schedule brings, so that the server has to send them; from the cheapest on.
  static const std::vector<int>& Bosses(int roomType);
  // The tracks on which any fish can cross that room: its own, else the room's for its size. None for an unknown fish.
  static const std::vector<int>& Tracks(int roomType, int fishType);
  // Where a player in the bottom row sees that point of a track: from the middle of the screen to the right and up, in
  // units of which the screen is ten high.
  static Vec2 OnScreen(int roomType, Vec3 place);
};

}  // namespace localserver
