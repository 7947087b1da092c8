#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/OrderedMap.h"

struct RoomModule {
  int RoomType = 0;  // -1 is the lobby
  std::vector<std::string> DependenceModule;
};

struct ModuleConfig {
  std::string ModuleName;
  std::vector<std::string> DependenceModule;
};

struct AllModuleData {
  OrderedMap<int, RoomModule> AllRoomModule;
};

// The content modules that each room type needs.
class ModuleConfigReader {
 public:
  OrderedMap<int, RoomModule> AllRoomModule;

  explicit ModuleConfigReader(const AllModuleData& data) : AllRoomModule(data.AllRoomModule) {}
  explicit ModuleConfigReader(std::string_view json);  // logs a failure and passes it on

  const RoomModule& GetRoomModule(int roomType) const;  // throws on an unknown room type
};
