/*
 * Runs a player's missions one at a time by counting ticks: a pause, a mission drawn from the fish
 * now in the sea, and a pause again. Tick starts a mission or lets it run out, Count ends it early
 * once all three kinds are filled, and either way it goes through Finish. A mission runs while
 * ticksLeft_ is above 0. Until Begin has set a reward, Tick does nothing.
 */
#include "localserver/room/missions/Missions.h"

#include "data/tables/TbFishBaseConfig.h"
#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"

namespace localserver {

namespace {

constexpr int kSecondsUntilFirst = 8;
constexpr int kSecondsBetween = 25;
constexpr int kSecondsOfMission = 90;
constexpr int kKinds = 3;
constexpr int kWorthOfAKind = 24;  // so many small fish, or fewer of the larger
constexpr int kMostOfAKind = 8;

// A score of 2 would ask for 12 fish, which is cut to 8; a score of 5 asks for 4, and one of 24
// for 1. The score must not be 0, which KindsIn sees to.
int CountOf(int fishType) { return std::clamp(kWorthOfAKind / ScoreOf(fishType), 1, kMostOfAKind); }

// Those that swim there now and are easy enough.
std::vector<int> KindsIn(Sea& sea) {
  std::vector<int> kinds;
  for (const Sea::Fish* fish : sea.Living()) {
    const bool fits = ScoreOf(fish->type) > 0 && ScoreOf(fish->type) <= kWorthOfAKind &&
                      FishRules::Of(fish->type).family == Family::Plain;
    if (fits && !std::ranges::count(kinds, fish->type)) kinds.push_back(fish->type);
  }
  return kinds;
}

}  // namespace

void Missions::Begin(Reward reward) {
  reward_ = reward;
  ticksUntilNext_ = kSecondsUntilFirst * kTicksASecond;
}

void Missions::End() {
  if (ticksLeft_ > 0) Finish(false);
  reward_ = nullptr;
}

void Missions::Tick() {
  if (!reward_) return;
  if (ticksLeft_ > 0) {
    if (--ticksLeft_ == 0) Finish(false);
  } else if (--ticksUntilNext_ <= 0) {
    Start();
  }
}

void Missions::Start() {
  std::vector<int> kinds = KindsIn(player_.table->Get<Sea>());
  if (kinds.size() < kKinds) return;  // a tide; it is tried again with the next tick
  player_.room.server.chance.Of("missions").Shuffle(kinds);
  // Assigning the whole record also clears the last mission's reward, since the loop below only
  // adds to it. Scores of 2, 5 and 20 give 8 * 2 + 4 * 5 + 1 * 20 = 56 points.
  mission_ = {.cPos = player_.seat, .iTimeLimit = kSecondsOfMission};
  kills_ = {};
  for (int i = 0; i < kKinds; ++i) {
    mission_.sKillType[i] = kinds[i];
    mission_.cKillNum[i] = CountOf(kinds[i]);
    mission_.iRewardPointNum += ScoreOf(kinds[i]) * CountOf(kinds[i]);
  }
  mission_.iStartTaskTollFrameIndex = player_.table->Get<Sea>().Frame();
  ticksLeft_ = kSecondsOfMission * kTicksASecond;
  player_.SendFish(FishMsg::UDP_MISSION_START_NOTICE, mission_);
}

void Missions::Count(const Kill& kill) {
  if (ticksLeft_ == 0) return;
  bool accomplished = true;
  for (int i = 0; i < kKinds; ++i) {
    kills_[i] += mission_.sKillType[i] == kill.fishType;
    accomplished &= kills_[i] >= mission_.cKillNum[i];
  }
  if (accomplished) Finish(true);
}

void Missions::Finish(bool accomplished) {
  ticksLeft_ = 0;
  ticksUntilNext_ = kSecondsBetween * kTicksASecond;
  const int points = accomplished ? mission_.iRewardPointNum : 0;
  if (accomplished) reward_(player_, points);
  player_.SendFish(FishMsg::UDP_MISSION_FINISH_NOTICE,
                   MissionFinishNotice{.cPos = player_.seat, .cResultFlag = accomplished, .iAddMatchPointNum = points});
}

}  // namespace localserver
