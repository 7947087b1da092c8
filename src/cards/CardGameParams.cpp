/*
 * Holds the link and panel flags that the card games share and sets their volumes. A volume is
 * stored as chosen but played at 0.7 of that, through both the music manager and the sound
 * manager.
 */
#include "cards/CardGameParams.h"

#include "app/GlobalData.h"
#include "app/sound/MusicManage.h"
#include "app/sound/SoundManager.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kGameId = 262;
constexpr float kPlayedShare = 0.7f;

}  // namespace

CardGameParams::CardGameParams() { m_iGameId = kGameId; }

bool CardGameParams::GetPlayerNetStatus() {
  REPLACEABLE();
  return bLinkServer;
}

void CardGameParams::SetPlayerNetStatus(bool bLink) {
  REPLACEABLE(bLink);
  bLinkServer = bLink;
}

bool CardGameParams::GetCrgePanelVisible() {
  REPLACEABLE();
  return bVisibleCrgePanel;
}

void CardGameParams::SetCrgePanelVisible(bool bVisible) {
  REPLACEABLE(bVisible);
  bVisibleCrgePanel = bVisible;
}

void CardGameParams::SetMusicVolume(float volume) {
  REPLACEABLE(volume);
  GlobalData::SetMusicVolume(volume);
  MusicManage::ChangeBgMusicVolum(kPlayedShare * volume);
  SoundManager::GetInstance().SetUnstoredMusicVolume(kPlayedShare * volume);
}

// A choice of 0.8 is stored as 0.8 and plays at 0.56, so the settings can show the player's own
// figure.
void CardGameParams::SetEffectVolume(float volume) {
  REPLACEABLE(volume);
  GlobalData::SetEffectVolume(volume);
  MusicManage::Change2DEffMusicVolum(kPlayedShare * volume);
  SoundManager::GetInstance().SetUnstoredEffectVolume(kPlayedShare * volume);
}

// Only types in the lock list can be stale, and only while the link is down; others are never
// dropped on this account.
bool CardGameParams::IsStale(int messageType) const {
  return !GetPlayerNetStatus() && std::ranges::count(m_lisLockMsgType, messageType) > 0;
}
