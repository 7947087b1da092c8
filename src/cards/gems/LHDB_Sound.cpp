/*
 * Turns sound numbers into clip names and hands them to the sound manager. `Init` has to fill the
 * map first, because a number without a name is skipped silently. Effects with a delay wait in a
 * list that `OnUpdate` counts down, while music starts at once. Map and list are static, so they
 * outlive a visit to the scene.
 */
#include "cards/gems/LHDB_Sound.h"

#include "app/sound/MusicManage.h"
#include "app/sound/SoundManager.h"

void LHDB_Sound::Init() {
  m_listDelay.clear();  // of the last visit
  // Replaces the whole map, so names given to `AddSDName` before this call are lost.
  m_gMapSoundName = {
      {MSC_BG_1, "lhdb_bg_1"},
      {MSC_BG_2, "lhdb_bg_2"},
      {MSC_BG_3, "lhdb_bg_3"},
      {EFT_BOMB_0, "lhdb_bomb_0"},
      {EFT_BOMB_1, "lhdb_bomb_1"},
      {EFT_BOMB_2, "lhdb_bomb_2"},
      {EFT_BOMB_3, "lhdb_bomb_3"},
      {EFT_BOMB_4, "lhdb_bomb_4"},
      {EFT_BOMB_5, "lhdb_bomb_5"},
      {EFT_BOMB_100, "lhdb_bomb_100"},
      {EFT_DROP, "lhdb_drop"},
      {EFT_CLEAN_TABLE, "lhdb_clean_table"},
      {EFT_KILL_BOMB, "lhdb_kill_bomb"},
      {EFT_KILL_FLY, "lhdb_kill_fly"},
      {EFT_BIG_WIN_0, "lhdb_result_great"},
      {EFT_BIG_WIN_1, "lhdb_result_excellent"},
      {EFT_BIG_WIN_2, "lhdb_result_perfect"},
      {EFT_MONEY_FLY, "lhdb_money_fly"},
      {EFT_BAOHE_MOVE, "lhdb_baohe_move"},
      {EFT_BAOHE_SHOW_CARD, "lhdb_baohe_show_card"},
      {EFT_BAOHE_SHOW_CUO, "lhdb_baohe_cuo_card"},
      {EFT_BAOHE_SHOW_OPEN, "lhdb_baohe_open_card"},
      {EFT_BAOHE_FAN, "lhdb_baohe_fan"},
      {EFT_PASS_ALL, "lhdb_pass_all"},
      {EFT_BTN, "lhdb_btn"},
  };
}

void LHDB_Sound::PlayEffect(SOUND_ID id, float fDelayTime) {
  if (fDelayTime > 0) return m_listDelay.push_back({id, fDelayTime});
  Play(id, false);
}

void LHDB_Sound::PlayMusic(SOUND_ID id) { Play(id, true); }

void LHDB_Sound::Play(SOUND_ID id, bool isMusic) {
  const auto found = m_gMapSoundName.find(id);
  if (found != m_gMapSoundName.end()) SoundManager::GetInstance().PlayAudioItem(found->second, isMusic);
}

void LHDB_Sound::StopMusic() { SoundManager::GetInstance().StopMusic(); }

void LHDB_Sound::OnUpdate(float dt) {
  for (LHDB_SoundDelay& waiting : m_listDelay | std::views::reverse) {
    // Plays only when the delay crosses zero in this step: 0.02 less a `dt` of 0.03 gives -0.01,
    // so the effect sounds once and is erased below.
    if (waiting.fDelayTime > 0 && (waiting.fDelayTime -= dt) <= 0) Play(waiting.iSoundID, false);
  }
  std::erase_if(m_listDelay, [](const LHDB_SoundDelay& waiting) { return waiting.fDelayTime <= 0; });
}

void LHDB_Sound::HoldMusicAt(float volume) {
  MusicManage::ChangeBgMusicVolum(volume);
  SoundManager::GetInstance().SetUnstoredMusicVolume(volume);
}

void LHDB_Sound::HoldEffectsAt(float volume) {
  MusicManage::Change2DEffMusicVolum(volume);
  SoundManager::GetInstance().SetUnstoredEffectVolume(volume);
}
