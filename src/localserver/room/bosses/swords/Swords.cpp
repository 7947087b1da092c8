// The sword of the seven stars. Its win is up to seven strokes, the last of which its show splits into tenths.

#include <algorithm>

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

constexpr int kMostStrokes = 7;

const FishRules kSevenStars({.type = 1590, .family = Family::Show, .draw = Sections(200, 1600, 200, kMostStrokes)});

}  // namespace

}  // namespace localserver
