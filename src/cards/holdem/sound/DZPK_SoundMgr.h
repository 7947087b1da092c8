#pragma once

#include <array>
#include <string>

#include "engine/scene/Component.h"

// The sounds of Hold'em by what they mean: effects, and the voices of the players and the banker. Every sound starts at
// once, whatever its `fDelayTime`.
class DZPK_SoundMgr : public Component {
 public:
  enum Effect {
    EFT_SD_BTN,
    EFT_SD_PUTCHIP,
    EFT_SD_GETCHIP,
    EFT_SD_CLOCK,
    EFT_SD_DEAL,
    EFT_SD_PASS,
    EFT_SD_SHOWCARD,
    EFT_SD_GOLD_POLL,
    EFT_SD_WIN,
    EFT_SD_MAX,
  };
  static constexpr int kBankerHead = 5;
  static constexpr int kPassVoice = 5;  // of `PlayerDemandFiles`; each raise has the one before
  static constexpr int kGiveUpVoice = 6;
  static constexpr std::array<const char*, EFT_SD_MAX> m_szEFTName = {
      "kxdz_sound_btn",  "kxdz_sound_chips_1",   "kxdz_sound_chips_2", "kxdz_sound_clock", "kxdz_sound_deal",
      "kxdz_sound_pass", "kxdz_sound_show_card", "kxdz_eff_gold_pool", "kxdz_sound_win"};

  static inline Ref<DZPK_SoundMgr> instance;

  // Made, with its channels, at the first call in a scene.
  static DZPK_SoundMgr& Instance();
  static void Init(GameObject& carrier);
  static void DestroyInstance();

  void EffectSound(int iSoundID, float vol, float fDelayTime = 0);
  void YinherSound(const std::string& szFileName, float vol, float fDelayTime = 0, bool loop = false);
  void SetVolumeInfo(const std::string& szFileName, float volume);
  void SetVolumeInfo(int iSoundID, float volume);
  // Sets every channel.
  void SetMusicOpen(float vol);

  // 1 for a woman.
  static uint8_t GetPlayerSex(int iHeadID);
  void PlayerCardType(int iHeadID, int iCardType, float vol, float fDelayTime = 0);
  // By the multiple of a raise: 0 passes, and less gives up.
  void PlayerDemand(int iHeadID, int iTimes, float vol, float fDelayTime = 0);
  void PlayerDemandFiles(int iHeadID, int iSoundIndex, float vol, float fDelayTime = 0);
  void PlayerReady(int iHeadID, float vol, float fDelayTime = 0);
};

namespace dzpk {

// At the player's volume for effects.
void PlayEffect(DZPK_SoundMgr::Effect effect);
inline void PlayButtonSound() { PlayEffect(DZPK_SoundMgr::EFT_SD_BTN); }

}  // namespace dzpk
