#pragma once

#include <map>
#include <string>
#include <vector>

// The gem game's sounds, by number. The view counts the delays down.
class LHDB_Sound {
 public:
  enum SOUND_ID {
    MSC_BG_1,
    MSC_BG_2,
    MSC_BG_3,
    EFT_BOMB_0 = 1000,
    EFT_BOMB_1,
    EFT_BOMB_2,
    EFT_BOMB_3,
    EFT_BOMB_4,
    EFT_BOMB_5,
    EFT_BOMB_100,
    EFT_DROP,
    EFT_CLEAN_TABLE,
    EFT_KILL_BOMB,
    EFT_KILL_FLY,
    EFT_BIG_WIN_0,
    EFT_BIG_WIN_1,
    EFT_BIG_WIN_2,
    EFT_MONEY_FLY,
    EFT_BAOHE_MOVE,
    EFT_BAOHE_SHOW_CARD,
    EFT_BAOHE_SHOW_CUO,
    EFT_BAOHE_SHOW_OPEN,
    EFT_BAOHE_FAN,
    EFT_PASS_ALL,
    EFT_BTN,
    EFT_MAX,
  };
  struct LHDB_SoundDelay {
    SOUND_ID iSoundID = EFT_MAX;
    float fDelayTime = 0;
  };

  static inline std::map<SOUND_ID, std::string> m_gMapSoundName;
  static inline std::vector<LHDB_SoundDelay> m_listDelay;

  static void Init();
  static void AddSDName(SOUND_ID id, const std::string& name) { m_gMapSoundName[id] = name; }
  static void PlayEffect(SOUND_ID id, float fDelayTime = 0);
  static void PlayMusic(SOUND_ID id);
  static void StopMusic();
  static void OnUpdate(float dt);

  // These last as long as the scene, and leave the volumes that the player has chosen in the lobby alone.
  static void HoldMusicAt(float volume);
  static void HoldEffectsAt(float volume);

 private:
  static void Play(SOUND_ID id, bool isMusic);
};
