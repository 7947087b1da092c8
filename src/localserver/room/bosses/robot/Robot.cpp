// The factory's robot. Its arrival and its leaving are shows of their own, and don't count as its stay.

#include "localserver/room/bosses/GameNotices.h"

namespace localserver {

namespace {

constexpr int kTrackFrames = 2400;
constexpr int kFramesOfShows = 360;

const FishRules kRobot({.type = 1290,
                        .family = Family::Game,
                        .draw = TotalByDoublings(200, 12'000),
                        .notices = RobotNotices,
                        .pace = {.closing = 25},
                        .stayFrames = kTrackFrames + kFramesOfShows,
                        .alone = true});

}  // namespace

}  // namespace localserver
