// The bosses whose death is a timeline that pays in blasts. The others are `Shows`. Their order of sections follows
// from the number of bursts, and a stand-in's reports must not come before the other seats' timelines have begun.

#include <algorithm>

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kPagoda({.type = 192,
                         .family = Family::Staged,
                         .draw = Bursts(200, 1200, 2, 7),
                         .pace = {.firstBlast = 5.5, .betweenBlasts = 2.3}});
const FishRules kLeopard({.type = 1581,
                          .family = Family::Staged,
                          .draw = Bursts(180, 1000, 1, 8),
                          .pace = {.firstBlast = 4.5, .betweenBlasts = 2}});
const FishRules kSeaGod({.type = 161,
                         .family = Family::Staged,
                         .draw = Bursts(240, 1800, 5, 9),
                         .pace = {.firstBlast = 6.2, .betweenBlasts = 2.1}});
const FishRules kSerpent({.type = 1580,
                          .family = Family::Staged,
                          .draw = Bursts(200, 1300, 2, 8),
                          .pace = {.firstBlast = 4.8, .betweenBlasts = 2}});
const FishRules kSpearGeneral({.type = 1589,
                               .family = Family::Staged,
                               .draw = Bursts(200, 1400, 1, 8),
                               .pace = {.firstBlast = 6.6, .betweenBlasts = 2}});
// "ZhuGeLiangFish" has scenes for each of these numbers of bursts.
const FishRules kStrategist({.type = 168,
                             .family = Family::Staged,
                             .draw = Bursts(220, 1600, 1, 4),
                             .pace = {.firstBlast = 14, .betweenBlasts = 6.5}});

// His show splits each wave into two halves.
constexpr int kMostWaves = 8;
constexpr int kHalves = 2;
const FishRules kOfFire({.type = 1588, .family = Family::Show, .draw = Sections(200, 1600, 200, kMostWaves, kHalves)});

}  // namespace

}  // namespace localserver
