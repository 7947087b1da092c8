/*
 * Implements the exchange between the lobby and a mini game: where content lies, the way back to
 * the lobby and the sound volumes. The volumes are read from ZQ_GlobalData, while changes go
 * through the Apply functions.
 */
#include "app/GlobalData.h"

#include "app/sound/Volumes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "net/records/lobby/ServerRecords.h"

std::string GlobalData::GetAssetBundlePath() {
  // The editor mode ignores m_bIfNeedNetRes. Each path ends in a slash, so a file name can be
  // appended directly.
  if (s_assetLoadMode == AssetLoadMode::EditorResource) {
    return files::ProgramFolder().string() + "/../AssetBundleOutput/Android/";
  }
  return (m_bIfNeedNetRes ? files::DataFolder() : files::ProgramFolder() / "content").string() + "/";
}

void GlobalData::SmallGameQuit(int centerServerId) {
  // The flag and the server id are set before the lobby loads, so its scene can find them.
  IsSmallGameQuit = true;
  SmallGameCenterServerId = centerServerId;
  ZQ_GlobalData::saveSoundNum(m_iUserId);
  Scene::Load("ZQ_Lobby");
}

std::string GlobalData::GetSmallGameNameByGameID(int gameId) {
  const SmallGameNameInfo* game = ZQ_GlobalData::getSmallGameNameInfoById(gameId);
  // An unknown game id gives an empty name.
  return game ? game->szGameName.Get() : "";
}

float GlobalData::GetMusicVolume() {
  Log::Info("GetMusicVolume ========= {}", ZQ_GlobalData::g_fBgVolum);
  return ZQ_GlobalData::g_fBgVolum;
}

void GlobalData::SetMusicVolume(float volume) {
  Log::Info("SetMusicVolume ========= {}", volume);
  ApplyMusicVolume(volume);
}

float GlobalData::GetEffectVolume() {
  Log::Info("GetEffectVolume ========= {}", ZQ_GlobalData::g_f2DEffVolum);
  return ZQ_GlobalData::g_f2DEffVolum;
}

void GlobalData::SetEffectVolume(float volume) {
  Log::Info("SetEffectVolume ========= {}", volume);
  ApplyEffectVolume(volume);
}

bool GlobalData::CheckIsIphoneX() { return ZQ_GlobalData::CheckIsIPhoneX(); }

bool GlobalData::IsNotch() { return ZQ_GlobalData::IsNotch(); }
