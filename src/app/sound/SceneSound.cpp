/*
 * Starts `MusicManage` with the global volumes, then hands `SoundManager` its mixer and a new
 * controller, which replaces the previous one along with its cached clips and categories.
 */
#include "app/sound/SceneSound.h"

#include "app/sound/MusicManage.h"
#include "app/sound/SoundManager.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/audio/AudioMixer.h"

void SetUpSceneSound() {
  MusicManage::Init(ZQ_GlobalData::g_f2DEffVolum, ZQ_GlobalData::g_fBgVolum);
  SoundManager& sound = SoundManager::GetInstance();
  sound.SetAudioMixer(AssetsUtil::GetAsset<AudioMixer>("KelvoAudioMixer_mixer"));
  sound.ResetAudioController(AssetsUtil::GetAsset<Template>("KelvoAudioControllerRuntime_prefab"));
}
