/*
 * Hands a volume to the global setting, to `MusicManage` and to `SoundManager`, so that the three
 * agree. Restoring reads the global when called and sends it down the same path.
 */
#include "app/sound/Volumes.h"

#include "app/sound/MusicManage.h"
#include "app/sound/SoundManager.h"
#include "data/global/ZQ_GlobalData.h"

void ApplyEffectVolume(float volume) {
  ZQ_GlobalData::g_f2DEffVolum = volume;
  MusicManage::Change2DEffMusicVolum(volume);
  SoundManager::GetInstance().EFFECT_VOLUME(volume);
}

void ApplyMusicVolume(float volume) {
  ZQ_GlobalData::g_fBgVolum = volume;
  MusicManage::ChangeBgMusicVolum(volume);
  SoundManager::GetInstance().MUSIC_VOLUME(volume);
}

void RestoreMusicVolume() { ApplyMusicVolume(ZQ_GlobalData::g_fBgVolum); }
