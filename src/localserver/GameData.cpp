/*
 * Loads the tables through the client's `ConfigManager` if there is one, else through a temporary
 * one; filled room profiles count as loaded.
 */
#include "localserver/GameData.h"

#include "data/config/ConfigManager.h"
#include "data/profiles/ZQ_RoomProfiles.h"

namespace localserver {

bool HasGameData() { return !ZQ_RoomProfiles::m_dicRoomAttri.empty(); }

void NeedGameData() {
  if (HasGameData()) return;
  if (ConfigManager::Exists()) {
    ConfigManager::Instance()->LoadConfig();
    return;
  }
  ConfigManager manager;  // what it loads outlasts it
  manager.OnCreate({});
  manager.LoadConfig();
}

}  // namespace localserver
