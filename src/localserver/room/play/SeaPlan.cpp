#include "localserver/room/play/SeaPlan.h"

#include <map>
#include <nlohmann/json.hpp>

#include "data/global/RoomTypes.h"
#include "engine/content/TextAsset.h"

namespace localserver {

namespace {

constexpr float kSlantOfPlaneRoom = 0.866f;  // shortens what it shows from top to bottom

// That of a room with depth, from within the fish container.
struct View {
  std::array<float, 3> eye{};
  std::array<float, 3> right{};
  std::array<float, 3> up{};
  std::array<float, 3> ahead{};
  float distance = 0;  // at which the screen shows ten units of height; 0 in a flat room
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(View, eye, right, up, ahead, distance)

struct RoomPlan {
  std::vector<int> gates;
  std::vector<int> bosses;
  std::map<std::string, std::vector<int>> tracks;  // by the size of fish
  View view;
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(RoomPlan, gates, bosses, tracks, view)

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

Vec3 Vector(const std::array<float, 3>& axes) { return {axes[0], axes[1], axes[2]}; }

const RoomPlan& PlanOf(int roomType) {
  const auto room = AllPlans().rooms.find(std::to_string(roomType));
  if (room == AllPlans().rooms.end()) throw std::runtime_error(fmt::format("room type {} has no stages", roomType));
  return room->second;
}

}  // namespace

const std::vector<int>& SeaPlan::Gates(int roomType) { return PlanOf(roomType).gates; }

const std::vector<int>& SeaPlan::Bosses(int roomType) { return PlanOf(roomType).bosses; }

const std::vector<int>& SeaPlan::Tracks(int roomType, int fishType) {
  static const std::vector<int> kNone;
  const auto fish = AllPlans().fish.find(std::to_string(fishType));
  if (fish == AllPlans().fish.end()) return kNone;
  return fish->second.tracks.empty() ? PlanOf(roomType).tracks.at(fish->second.size) : fish->second.tracks;
}

Vec2 SeaPlan::OnScreen(int roomType, Vec3 place) {
  const View& view = PlanOf(roomType).view;
  if (view.distance == 0) return {place.x, roomType == ROOM_PLANE ? kSlantOfPlaneRoom * place.z : place.z};
  const Vec3 way = place - Vector(view.eye);
  return Vec2(glm::dot(way, Vector(view.right)), glm::dot(way, Vector(view.up))) * view.distance /
         glm::dot(way, Vector(view.ahead));
}

}  // namespace localserver
