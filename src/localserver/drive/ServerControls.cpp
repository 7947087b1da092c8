// What a drive script can do to any account, and to the server as a whole.

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"

namespace localserver {

namespace {

// Noon in local time, so that seeded runs begin on the same local date in every time zone.
constexpr DateTime kStartOfSeededRuns{2025, 6, 4, 12};  // a Wednesday

// The setters write the field itself, past the limits and the room that `Grant` checks. Argument 0
// is the account, so values start at 1.
void SetGold(ControlCall& call) { call.Who().gold = call.At<int64_t>(1); }
void SetGems(ControlCall& call) { call.Who().gems = call.At<int>(1); }
void SetEnergy(ControlCall& call) { call.Who().energy = call.At<int64_t>(1); }
// Adds the prop if the account lacks it, and leaves its expiry as it stands.
void SetProp(ControlCall& call) { call.Who().props[call.At<int>(1)].count = call.At<int>(2); }
void SetGunBet(ControlCall& call) { call.Who().gunBet = call.At<int>(1); }
// The script gets what fitted, which can be less than it asked for. For a gun or wing the count is
// in days.
Value GrantItem(ControlCall& call) { return Grant(call.Who(), call.At<int>(1), call.At<int64_t>(2)); }
// Counts whole points as spent and runs the recharge hooks. The balance in `points` doesn't
// change.
void RechargePoints(ControlCall& call) { Recharge(call.Who(), call.At<int>(1)); }

// All that differs between two runs of a script: the chance of server, game and script, and the date.
void Seed(ControlCall& call) {
  // Server, game and script each draw from a generator of their own, so all three need the seed.
  call.server.chance.Seed(call.At<int64_t>(0));
  Random::Seed(call.At<int64_t>(0));
  call.lua.DoString(fmt::format("math.randomseed({})", call.At<int64_t>(0)));
  // A seed in the middle of a script therefore moves the date as well.
  Clock::SetWallMs(kStartOfSeededRuns.LocalToUnixMs());
}

void Force(ControlCall& call) {
  std::vector<double> outcomes;
  // Stops at the first argument that is missing or nil: after the name, 0.1, nil, 0.3 forces 0.1
  // alone.
  for (size_t index = 1; call.Has(index); ++index) outcomes.push_back(call.At<double>(index));
  call.server.chance.Forced(call.At<std::string>(0)).Force(outcomes);
}

void ForceAlways(ControlCall& call) {
  Chance& stream = call.server.chance.Forced(call.At<std::string>(0));
  // A missing or nil second argument is passed on as no value, which differs from forcing 0.
  stream.ForceAlways(call.Has(1) ? std::optional(call.At<double>(1)) : std::nullopt);
}

void NextDay(ControlCall&) { calendar::SkipADay(); }
void Announce(ControlCall& call) { call.server.Announce(call.At<std::string>(0), call.At(1, 0)); }
void Delay(ControlCall& call) { call.server.DelayAnswers(call.At<double>(0)); }
void Cut(ControlCall& call) { call.server.CutLinks(); }
void Stop(ControlCall& call) { call.server.Stop(); }
void Start(ControlCall& call) { call.server.Start(); }

// Constructing the constant is what registers the rows, so nothing needs to refer to it by name.
const Controls kControls = {
    {"set_gold", SetGold},
    {"set_gems", SetGems},
    {"set_energy", SetEnergy},
    {"set_prop", SetProp},
    {"set_gun_bet", SetGunBet},
    {"grant", GrantItem},
    {"recharge", RechargePoints},
    {"seed", Seed},
    {"force", Force},
    {"force_always", ForceAlways},
    {"next_day", NextDay},
    {"announce", Announce},
    {"delay", Delay},
    {"cut", Cut},
    {"stop", Stop},
    {"start", Start},
};

}  // namespace

}  // namespace localserver
