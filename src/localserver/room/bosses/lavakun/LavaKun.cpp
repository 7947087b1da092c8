// The molten whale. It passes in the distance first, and then stays before the player for as long as its clip.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

constexpr int kApproach = 1000;
constexpr int kStay = 560;

const FishRules kLavaKun({.type = 1031,
                          .family = Family::Variable,
                          .draw = TotalBetween(200, 1500),
                          .stayFrames = kApproach + kStay,
                          .framesInTheDistance = kApproach});

}  // namespace

}  // namespace localserver
