/*
 * Turns events of the game into clip names and plays them through `DZPK_AudioMgr`. Effects come
 * from a table by id, while a voice's name is put together from the speaker's sex, the occasion
 * and, for bets and card types, a number. Callers go through `Instance`, which also makes the
 * channels; without them nothing sounds.
 */
#include "cards/holdem/sound/DZPK_SoundMgr.h"

#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/sound/DZPK_AudioMgr.h"
#include "engine/scene/GameObject.h"

namespace {

using Judge = DZPK_JudgeCardController;

// The voices of a bet count down from the highest raise, which is voice 1, to a pass.
constexpr int kHighestRaise = 4;

DZPK_AudioMgr& Channels() { return DZPK_AudioMgr::GetInstance(); }
bool IsEffect(int id) { return id >= 0 && id < DZPK_SoundMgr::EFT_SD_MAX; }
bool IsPlayerHead(int head) { return head >= 0 && head < DZPK_SoundMgr::kBankerHead; }

void Say(int head, const std::string& what, float volume) {
  // Head 2 with `ready` gives `kxdz_women_ready`.
  Channels().PlayClip((DZPK_SoundMgr::GetPlayerSex(head) ? "kxdz_women_" : "kxdz_man_") + what, volume, false);
}

}  // namespace

DZPK_SoundMgr& DZPK_SoundMgr::Instance() {
  if (!instance) {
    instance = GameObject::Create("DZPK_SoundMgr")->Add<DZPK_SoundMgr>();
    // The channels go on the object that carries the instance, so they share its lifetime.
    Init(*instance->gameObject);
  }
  return *instance;
}

void DZPK_SoundMgr::Init(GameObject& carrier) { Channels().OnInit(carrier); }

void DZPK_SoundMgr::DestroyInstance() {
  if (instance) instance->DestroyComponent();
}

void DZPK_SoundMgr::EffectSound(int iSoundID, float vol, float fDelayTime) {
  if (IsEffect(iSoundID)) Channels().PlayClip(m_szEFTName[iSoundID], vol, false);
}

void DZPK_SoundMgr::YinherSound(const std::string& szFileName, float vol, float fDelayTime, bool loop) {
  Channels().PlayClip(szFileName, vol, loop);
}

void DZPK_SoundMgr::SetVolumeInfo(const std::string& szFileName, float volume) {
  // Reaches only channels that hold the clip already; a name not yet played changes nothing.
  Channels().SetVolume(szFileName, volume);
}

void DZPK_SoundMgr::SetVolumeInfo(int iSoundID, float volume) {
  if (IsEffect(iSoundID)) SetVolumeInfo(m_szEFTName[iSoundID], volume);
}

void DZPK_SoundMgr::SetMusicOpen(float vol) { Channels().SetAllSoundsVolume(vol); }

uint8_t DZPK_SoundMgr::GetPlayerSex(int iHeadID) { return iHeadID == 2 || iHeadID == 3 || iHeadID == kBankerHead; }

void DZPK_SoundMgr::PlayerCardType(int iHeadID, int iCardType, float vol, float fDelayTime) {
  // Card types are those of the judge, so its `kNoHand` is refused too.
  const bool known = iCardType >= Judge::TYPE_SINGLE_CARDS && iCardType <= Judge::TYPE_BIG_SEQUENCE_CARDS;
  if (!known || iHeadID < 0 || iHeadID > kBankerHead)
    return Log::Info("PlayerCardType error iHeadID[{}],iCardType[{}]", iHeadID, iCardType);
  Say(iHeadID, fmt::format("card_type_{}", iCardType), vol);
}

void DZPK_SoundMgr::PlayerDemand(int iHeadID, int iTimes, float vol, float fDelayTime) {
  if (!IsPlayerHead(iHeadID)) return Log::Info("PlayerDemand error iHeadID[{}],iTimes[{}]", iHeadID, iTimes);
  // A pass, 0, is voice 5; a raise of 1 is voice 4, and one of 4 or more is voice 1. Any negative
  // value is voice 6.
  PlayerDemandFiles(iHeadID, iTimes < 0 ? kGiveUpVoice : kPassVoice - std::min(iTimes, kHighestRaise), vol);
}

void DZPK_SoundMgr::PlayerDemandFiles(int iHeadID, int iSoundIndex, float vol, float fDelayTime) {
  // The banker's head is refused here, so bets are spoken for heads 0 to 4 only.
  if (IsPlayerHead(iHeadID)) Say(iHeadID, fmt::format("demand_type_{}", iSoundIndex), vol);
}

// The head isn't checked: any that `GetPlayerSex` doesn't count as a woman's speaks as a man.
void DZPK_SoundMgr::PlayerReady(int iHeadID, float vol, float fDelayTime) { Say(iHeadID, "ready", vol); }

void dzpk::PlayEffect(DZPK_SoundMgr::Effect effect) {
  DZPK_SoundMgr::Instance().EffectSound(effect, Me().m_fSoundEffectVolume);
}
