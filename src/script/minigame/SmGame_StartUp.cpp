/*
 * Runs the start script before anything else, because the line executed next calls into a global
 * table that this script has to define.
 */
#include "script/minigame/SmGame_StartUp.h"

#include "assets/AssetsUtil.h"
#include "script/LuaManager.h"

namespace SMGame::Game {

void SmGame_StartUp::Start() {
  LuaManager& scripts = LuaManager::GetInstance();
  scripts.GetLuaTable("LuaUpdate/SMGame/SMGameBase/SmGame_StartUp.lua");
  scripts.LuaEnv()->DoString("SmGame_StartUp:StartUp()");
}

void SmGame_StartUp::OnDestroy() { AssetsUtil::UnloadAllAssets(); }

}  // namespace SMGame::Game
