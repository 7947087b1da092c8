// The fire lord: three grabs of a claw bring up his prize, so it lies between three of the least and three of the
// greatest.

#include "data/profiles/prizes/ZQ_GrabAwardProfiles.h"
#include "localserver/room/bosses/GameNotices.h"

namespace localserver {

namespace {

constexpr int kGrabs = 3;
constexpr int kTrackFrames = 2400;
constexpr int kArrivalFrames = 100;  // which don't count as his stay

Prize DrawGrabs(const Draw& draw) {
  return TotalByDoublings(kGrabs * ZQ_GrabAwardProfiles::GetMinScore(),
                          kGrabs * ZQ_GrabAwardProfiles::GetMaxScore())(draw);
}

const FishRules kFireLord({.type = 1090,
                           .family = Family::Game,
                           .draw = DrawGrabs,
                           .notices = RobotNotices,
                           .pace = {.closing = 25},
                           .stayFrames = kTrackFrames + kArrivalFrames,
                           .alone = true});

}  // namespace

}  // namespace localserver
