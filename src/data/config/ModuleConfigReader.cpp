#include "data/config/ModuleConfigReader.h"

#include "data/config/JsonUtil.h"
#include "engine/core/Log.h"

ModuleConfigReader::ModuleConfigReader(std::string_view json) {
  try {
    AllRoomModule = JsonUtil::DeserializeObject<AllModuleData>(json).AllRoomModule;
  } catch (const std::exception& failure) {
    Log::Error("加载Module配置异常 => module json 解析失败；{}", failure.what());
    throw;
  }
}

const RoomModule& ModuleConfigReader::GetRoomModule(int roomType) const {
  const RoomModule* module = AllRoomModule.Find(roomType);
  if (!module) throw std::invalid_argument(fmt::format("未找到指定的房间配置！！roomType:{}", roomType));
  return *module;
}
