/*
 * Measures what rooms with four players cost in frame time and memory. A walk logs in a rich
 * player, then enters one open room after another, fills the other seats, holds the pointer down,
 * averages the frames and leaves. Walk keeps the worst values, and OfAWalk picks one of them for a
 * comparison.
 */
#include <chrono>

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/core/Strings.h"
#include "engine/scene/Frame.h"
#include "testing/bench/HostedGame.h"

namespace {

constexpr double kStepSeconds = 0.05;
// At 0.05 seconds a step, this is 5 seconds of play.
constexpr int kFramesInARoom = 100;

constexpr const char* kLogIn = R"lua(
  Settings.Set("start_gun_bet", "10000")
  Settings.Set("start_gold", "50000000")
  local steps = require "steps"
  steps.guest()
  server.grant(ZQ_GlobalData.m_iUserId, 2, 50000000) -- energy, of which the client hears at its next login
  steps.backToLogin()
  steps.guest()
)lua";

// The pointer stays down when the script ends, so the measured frames include the player's own
// shooting. kLeave lifts it.
constexpr const char* kPlayAtAFullTable = R"lua(
  require("steps").enter_room({0})
  for other = 1, 3 do
    server.seat("other" .. other, {0})
    server.grant("other" .. other, 2, 1000000)
  end
  drive.wait(1)
  drive.pointer(640, 330, true)
  drive.wait(5)
)lua";

constexpr const char* kLeave = R"lua(
  drive.pointer(640, 330, false)
  for other = 1, 3 do server.unseat("other" .. other) end
  require("room").settle(ZQ_GlobalData.m_iUserId)
  require("steps").leave_room()
)lua";

// The worst of each over all rooms, and the memory that is in use afterwards.
struct Walk {
  double frameSeconds = 0;
  double memoryInARoom = 0;
  double memoryAfterwards = 0;
};

double MeanDrawnFrame() {
  std::chrono::duration<double> spent{};
  for (int frame = 0; frame < kFramesInARoom; ++frame) {
    // Outside the timed span, so that only running and drawing the frame count. If 100 frames take
    // 2 seconds, the mean is 0.02.
    HostedGame::PrepareFrame(kStepSeconds);
    const auto start = std::chrono::steady_clock::now();
    Frame::Run();
    HostedGame::Draw();
    spent += std::chrono::steady_clock::now() - start;
  }
  return spent.count() / kFramesInARoom;
}

// Through every open room that such a player may simply walk into.
Walk WalkThroughTheRooms(int times) {
  // Shared by all walks, so a later walk starts with whatever the earlier ones left loaded.
  static HostedGame game;
  game.Play(kLogIn);
  Walk walk;
  while (times-- > 0) {
    for (const int room : ZQ_RoomProfiles::GetRoomTypes()) {
      if (!ZQ_RoomProfiles::IsOpen(room) || room == ROOM_XINSHOU || room == ROOM_MATCH || room == ROOM_FREE_MATCH)
        continue;
      game.Play(str::Format(kPlayAtAFullTable, room));
      // Otherwise the loading would be counted in the first measured frame.
      HostedGame::Draw();  // loads the pictures
      walk.frameSeconds = std::max(walk.frameSeconds, MeanDrawnFrame());
      walk.memoryInARoom = std::max(walk.memoryInARoom, HostedGame::Memory().amount);
      game.Play(kLeave);
    }
  }
  walk.memoryAfterwards = HostedGame::Memory().amount;
  return walk;
}

// Each call of the returned function makes its own walk and reads only the chosen member.
Comparison::Measurement OfAWalk(double Walk::*result, std::string unit, int times = 1) {
  return [=] { return Measure{WalkThroughTheRooms(times).*result, unit}; };
}

// 33 milliseconds a frame is about 30 frames a second.
const Comparison kFrame("the heaviest room's frame, drawn", 1, OfAWalk(&Walk::frameSeconds, "s"), Budget(33e-3));
const Comparison kMemory("memory in the heaviest room, drawn", 1, OfAWalk(&Walk::memoryInARoom, "B"),
                         Budget(450e6, "B"));
// Both sides are read after the last room has been left, so what a room needs only while it is
// open doesn't count.
const Comparison kGrowth("memory after two walks through all rooms, against one", 1.1,
                         OfAWalk(&Walk::memoryAfterwards, "B", 2), OfAWalk(&Walk::memoryAfterwards, "B"));

}  // namespace
