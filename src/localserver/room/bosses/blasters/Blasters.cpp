// The fish whose one blast catches others: the whale, who swallows all, the needle, the electric eels, and the screen
// bombs.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

const FishRules kWhale({.type = 171,
                        .family = Family::Blast,
                        .draw = Bursts(180, 1200, 1, 1),
                        .clearsSea = true,
                        .pace = {.firstBlast = 6}});
const FishRules kNeedle(
    {.type = 169, .family = Family::Blast, .draw = Bursts(120, 700, 1, 1), .pace = {.firstBlast = 2.5}});
const FishRules kEel({.type = 27, .family = Family::Blast, .draw = Bursts(40, 300, 1, 1), .pace = {.firstBlast = 1.3}});
const FishRules kThunderEel(
    {.type = 527, .family = Family::Blast, .draw = Bursts(40, 300, 1, 1), .pace = {.firstBlast = 0.1}});

// So much that the blast takes most of the fish around it.
const PrizeDraw kBombPrize = TotalWithBlast(400, 900, 300);
const FishRules kSeaMine({.type = 29, .family = Family::Blast, .draw = kBombPrize, .pace = {.firstBlast = 2.5}});
const FishRules kThunderJar({.type = 529, .family = Family::Blast, .draw = kBombPrize, .pace = {.firstBlast = 2.5}});

}  // namespace

}  // namespace localserver
