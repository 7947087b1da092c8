/*
 * Plays Hold'em's effects and voices into a recorder and compares the clip names that begin with
 * the expected ones, then fills the audio channels to their limit. Heard() stops the sounds before
 * it empties the recorder, so the next step starts with free channels and an empty list.
 */
#include "cards/holdem/sound/DZPK_SoundMgr.h"

#include "cards/holdem/sound/DZPK_AudioMgr.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/scene/Scene.h"
#include "testing/EngineTest.h"

namespace {

class HoldemSound : public EngineTest {
 protected:
  // What has begun since the last call, which is then cut short.
  std::string Heard() {
    audio.StopAllSounds();
    std::string keys;
    for (const std::string& key : ears.Take()) keys += key;
    return keys;
  }

  DZPK_SoundMgr& sounds = DZPK_SoundMgr::Instance();
  DZPK_AudioMgr& audio = DZPK_AudioMgr::GetInstance();
  SoundRecorder ears;
};

}  // namespace

TEST_F(HoldemSound, EveryEffectAndVoiceExistsAndFitsItsSpeaker) {
  for (int effect = -1; effect <= DZPK_SoundMgr::EFT_SD_MAX; ++effect) sounds.EffectSound(effect, 1);
  for (int line = 1; line <= 4; ++line) sounds.YinherSound(fmt::format("kxdz_yinher_{}", line), 1);
  // Thirteen sounds at once stay below the twenty channels that the other test fills, so none can
  // be missing from this count for want of a channel.
  EXPECT_EQ(ears.sounds.size(), 13u);
  Heard();

  const std::string kSexes[] = {"man", "man", "women", "women", "man", "women"};
  // The voice is 5 minus the times, but at least 1: -1 gives 6, 3 gives 2, and 9 gives 1 just as 4
  // does.
  const std::pair<int, int> kDemands[] = {{-1, 6}, {0, 5}, {1, 4}, {2, 3}, {3, 2}, {4, 1}, {9, 1}};
  for (int head = 0; head <= DZPK_SoundMgr::kBankerHead; ++head) {
    for (int type = 0; type <= 11; ++type) {
      sounds.PlayerCardType(head, type, 1);
      // The remainder is 0 for both 0 and 11, so the types just outside 1 to 10 must stay silent.
      EXPECT_EQ(Heard(), type % 11 ? fmt::format("kxdz_{}_card_type_{}", kSexes[head], type) : "");
    }
    for (const auto& [times, voice] : kDemands) {
      sounds.PlayerDemand(head, times, 1);
      EXPECT_EQ(Heard(), head < 5 ? fmt::format("kxdz_{}_demand_type_{}", kSexes[head], voice) : "");
    }
    sounds.PlayerReady(head, 1);
    EXPECT_EQ(Heard(), fmt::format("kxdz_{}_ready", kSexes[head]));
  }
}

TEST_F(HoldemSound, TheTwentyFirstSoundIsDroppedAndANewSceneHasNewChannels) {
  for (int channel = 0; channel < 20; ++channel) EXPECT_EQ(audio.PlayClip("kxdz_bg", true), channel);
  EXPECT_EQ(audio.PlayClip("kxdz_sound_btn", false), -1);
  for (const int channel : {3, 7}) audio.StopChannel(channel);
  // Channels 3 and 7 are both free here, and 7 is expected, so callers can't count on getting the
  // lowest free number.
  EXPECT_EQ(audio.PlayClip(audio.GetClip("kxdz_sound_btn"), 0xf0u, false), 7);
  audio.enabled(false);
  EXPECT_EQ(audio.PlayClip("kxdz_sound_btn", false), -1);

  Scene::DestroyAll();
  audio.SetAllSoundsVolume(0);
  DZPK_SoundMgr::Instance();
  EXPECT_FALSE(audio.GetClip("kxdz_bg"));
  // Channel 0 shows that the numbering begins afresh, and that the earlier enabled(false) doesn't
  // outlast the scene.
  EXPECT_EQ(audio.PlayClip("kxdz_sound_btn", false), 0);
}
