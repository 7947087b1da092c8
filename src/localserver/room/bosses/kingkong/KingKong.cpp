// The king kong: it has the temple to itself, and its prize is the price of its hammer.

#include "localserver/room/bosses/GameNotices.h"

namespace localserver {

namespace {

constexpr int kStayFrames = 5000;  // as its class stays

const FishRules kKingKong({.type = 790,
                           .family = Family::Game,
                           .draw = TotalByDoublings(200, 12'000),
                           .notices = KingKongNotices,
                           .pace = {.closing = 30},
                           .stayFrames = kStayFrames,
                           .alone = true});

}  // namespace

}  // namespace localserver
