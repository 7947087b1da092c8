#include "localserver/room/play/SeaPlan.h"

#include <map>
#include <nlohmann/json.hpp>

#include "engine/content/TextAsset.h"

namespace localserver {

namespace {

struct RoomPlan {
  int firstGate = 0;
  std::vector<int> bosses;
  std::map<std::string, std::vector<int>> tracks;  // by the size of fish
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(RoomPlan, firstGate, bosses, tracks)

struct FishPlan {
  std::string size;
  std::vector<int> tracks;  // its own
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(FishPlan, size, tracks)

// Both by their type, as text.
struct Plans {
  std::map<std::string, RoomPlan> rooms;
  std::map<std::string, FishPlan> fish;
};
[[maybe_unused]] NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(Plans, rooms, fish)

    const Plans& AllPlans() {
  static const Plans plans = nlohmann::json::parse(LoadAsset<TextAsset>("seaPlan_json")->text);
  return plans;
}

const RoomPlan& PlanOf(int roomType) {
  const auto room = AllPlans().rooms.find(std::to_string(roomType));
  if (room == AllPlans().rooms.end()) throw std::runtime_error(fmt::format("room type {} has no stages", roomType));
  return room->second;
}

}  // namespace

int SeaPlan::FirstGate(int roomType) { return PlanOf(roomType).firstGate; }

const std::vector<int>& SeaPlan::Bosses(int roomType) { return PlanOf(roomType).bosses; }

const std::vector<int>& SeaPlan::Tracks(int roomType, int fishType) {
  static const std::vector<int> kNone;
  const auto fish = AllPlans().fish.find(std::to_string(fishType));
  if (fish == AllPlans().fish.end()) return kNone;
  return fish->second.tracks.empty() ? PlanOf(roomType).tracks.at(fish->second.size) : fish->second.tracks;
}

}  // namespace localserver
