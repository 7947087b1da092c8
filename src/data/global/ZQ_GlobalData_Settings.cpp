/*
 * Reads and writes the player's settings: volumes, picture quality, the visibility of two panels
 * and a relief stamp that lasts for one UTC day. Volumes go through static members and are shared
 * by all users, visibility is stored under the current user's key, and the relief stamp under the
 * id that is passed in. The getters for visibility and relief read the preferences directly.
 */
#include "app/QualityManager.h"
#include "app/sound/VolumeKeys.h"
#include "app/sound/Volumes.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTables.h"

using global_data::StoreForUser;
using global_data::UserKey;

namespace {

constexpr int kVisible = 1;

std::string ReliefKey(int userId) { return ZQ_GlobalData::reliefTimestampKey + std::to_string(userId); }

}  // namespace

void ZQ_GlobalData::initSound() {
  REPLACEABLE();
  // A volume that was never saved starts at 1. Both members must be loaded before resetSound
  // applies them.
  g_f2DEffVolum = Preferences::GetFloat(volume_keys::kEffects, 1);
  g_fBgVolum = Preferences::GetFloat(volume_keys::kMusic, 1);
  resetSound();
}

void ZQ_GlobalData::resetSound() {
  REPLACEABLE();
  RestoreMusicVolume();
  ApplyEffectVolume(g_f2DEffVolum);
}

void ZQ_GlobalData::saveSoundNum() {
  REPLACEABLE();
  saveSoundNum(m_iUserId);
}

void ZQ_GlobalData::saveSoundNum(int userId) {
  REPLACEABLE(userId);
  // The keys don't contain the user id, so the volumes hold for every user of the device.
  Preferences::SetFloat(volume_keys::kEffects, g_f2DEffVolum);
  Preferences::SetFloat(volume_keys::kMusic, g_fBgVolum);
}

bool ZQ_GlobalData::GetGameEffMusicOnOff() {
  REPLACEABLE();
  return true;
}

void ZQ_GlobalData::SetGameEffMusic(bool on) { REPLACEABLE(on); }

bool ZQ_GlobalData::GetQualityIsMagnificent() {
  REPLACEABLE();
  return QualityManager::GetCurrentQuality() == QualityLevel::High;
}

void ZQ_GlobalData::SetQualityIsMagnificent(bool on) {
  REPLACEABLE(on);
  QualityManager::Choose(on ? QualityLevel::High : QualityLevel::Low);
  // Raised after the choice, so that a listener asking for the quality gets the new level.
  CommonEvents().TriggerEvent(EVENT_QUALITY_REFRESH);
}

int ZQ_GlobalData::GetGameBullIsvisible() {
  REPLACEABLE();
  // A user with nothing stored counts as having it visible.
  return Preferences::GetInt(UserKey(GAME_BULL_OPEN), kVisible);
}

void ZQ_GlobalData::SetGameBullIsvisible(int value) {
  REPLACEABLE(value);
  g_iGameBullVisible = value;
  StoreForUser(GAME_BULL_OPEN, value);
}

int ZQ_GlobalData::GetGameChatsvisible() {
  REPLACEABLE();
  return Preferences::GetInt(UserKey(GAME_CHAT_OPEN), kVisible);
}

void ZQ_GlobalData::SetGameChatsvisible(int value) {
  REPLACEABLE(value);
  g_iGameChatVisible = value;
  StoreForUser(GAME_CHAT_OPEN, value);
}

int64_t ZQ_GlobalData::GetReliefTimestamp(int userId) {
  REPLACEABLE(userId);
  const std::string stored = Preferences::GetString(ReliefKey(userId));
  if (stored.empty()) return 0;
  // Unreadable text becomes 0, which falls on another day than today and is therefore deleted
  // below.
  const int64_t stamp = str::TryParse<int64_t>(stored).value_or(0);
  // Whole-day division compares calendar days, not elapsed time: a stamp made at 23:59:59 UTC is
  // already void one second later.
  if (stamp / kSecondsADay == ticks::UtcSeconds() / kSecondsADay) return stamp;
  ClearReliefTimestamp(userId);
  return 0;
}

void ZQ_GlobalData::SetReliefTimestamp(int userId) {
  REPLACEABLE(userId);
  Preferences::SetString(ReliefKey(userId), std::to_string(ticks::UtcSeconds()));
  Preferences::Save();
}

void ZQ_GlobalData::ClearReliefTimestamp(int userId) {
  REPLACEABLE(userId);
  // Without a stored stamp there is nothing to delete, and the save is spared.
  if (!Preferences::HasKey(ReliefKey(userId))) return;
  Preferences::DeleteKey(ReliefKey(userId));
  Preferences::Save();
}
