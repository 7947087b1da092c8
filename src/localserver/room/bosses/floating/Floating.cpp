// The special fish whose prize is drawn when they die, and told as extra gold.

#include "localserver/room/bosses/FishRules.h"

namespace localserver {

namespace {

FishRules::Row Floating(int type, int least, int most) {
  return {.type = type, .family = Family::Variable, .draw = TotalByDoublings(least, most)};
}

const FishRules kRules[] = {
    FishRules(Floating(1550, 60, 300)),  FishRules(Floating(1551, 60, 320)),  FishRules(Floating(1553, 70, 350)),
    FishRules(Floating(1554, 80, 400)),  FishRules(Floating(1585, 90, 450)),  FishRules(Floating(1591, 100, 500)),
    FishRules(Floating(1592, 100, 520)), FishRules(Floating(1593, 110, 560)), FishRules(Floating(55, 120, 600)),
    FishRules(Floating(2005, 60, 300)),  FishRules(Floating(78, 100, 500)),   FishRules(Floating(2078, 200, 900))};

}  // namespace

}  // namespace localserver
