/*
 * Checks sound playback end to end, from keys and requests down to the samples a device receives.
 * The fixture fills the content with synthetic clips and installs a controller, then each test
 * drives `SoundManager`, `MusicManage` or the classes below them. Most tests read the result from
 * `heard`, which records what begins to play, while two open a real SDL device that writes to a
 * file. Time passes through `RunSeconds` and `RunFrames`, so the lengths of the clips decide which
 * sounds are still alive at each check.
 */
#include "app/sound/MusicManage.h"
#include "app/sound/SoundManager.h"
#include "assets/AssetsUtil.h"
#include "data/tables/ZQ_AudioKeyValueProfiles.h"
#include "engine/audio/AudioController.h"
#include "engine/audio/AudioDevice.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/content/Content.h"
#include "testing/EngineTest.h"

#include <thread>

#include "engine/core/Files.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// 1000 bytes a second.
std::string Wav(char hundredsOfBytes) {
  using namespace std::string_literals;
  // The length is written as two low bytes and two zero bytes: 30 gives 3000 bytes, 0xBB8, written
  // as B8 0B 00 00. The largest `char`, 127, gives 12700, which still fits.
  const int size = hundredsOfBytes * 100;
  // The `s` suffix keeps the zero bytes, at which a plain C string would end. The samples are
  // 0x80, the middle of unsigned 8-bit sound and so silence.
  return "RIFF\0\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\xe8\3\0\0\xe8\3\0\0\1\0\x08\0data"s + char(size) + char(size >> 8) +
         "\0\0"s + std::string(size, '\x80');
}

// The short clips last 0.5 seconds and `hit_wav` lasts 3, so a test can tell by time which of the
// two `hit` sounds was chosen.
class SoundTest : public EngineTest {
 protected:
  SoundTest() {
    for (const char* key : {"A_ogg", "B_ogg", "C_ogg", "hit_mp3", "beep_wav"}) Content::Add(key, Wav(5));
    Content::Add("hit_wav", Wav(30));
    sound.SetAudioMixer(AssetsUtil::GetAsset<AudioMixer>("KelvoAudioMixer_mixer"));
    sound.ResetAudioController(AssetsUtil::GetAsset<Template>("KelvoAudioControllerRuntime_prefab"));
    MusicManage::Init(0.5, 0.25);
  }
  // Needs an installed controller, since the pointer is dereferenced unchecked.
  static AudioController& Controller() { return *AudioController::Current(); }

  // The loudest sample that a device gets until what `play` has begun has rung out.
  static int LoudestOf(const std::string& name, const std::function<void()>& play) {
    // SDL's disk driver writes the samples to this file instead of a sound card. Both variables
    // must be set before the device opens.
    const auto file = files::DataFolder() / name;
    setenv("SDL_AUDIODRIVER", "disk", true);
    setenv("SDL_DISKAUDIOFILE", file.c_str(), true);
    EXPECT_TRUE(AudioDevice::Open());
    play();
    const auto loudest = [&] {
      const std::string bytes = files::Read(file).value_or("");
      const size_t count = bytes.size() / sizeof(int16_t);
      std::vector<int16_t> samples(count + 1);  // silence, before anything is written
      std::memcpy(samples.data(), bytes.data(), count * sizeof(int16_t));
      return std::ranges::max(samples);
    };
    // Waits up to 5 seconds, 500 times 10 ms, for the first sample above zero, so a slow start
    // doesn't fail the test. The sleep after it lets the rest of the sound arrive before the file
    // is read for the last time.
    for (int tries = 0; tries < 500 && !loudest(); ++tries) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
    AudioDevice::Close();
    return loudest();
  }

  SoundManager& sound = SoundManager::GetInstance();
  // As a member it exists before the constructor's body runs.
  SoundRecorder heard;
};

TEST_F(SoundTest, ClipsKnowTheirLengthWithoutADevice) {
  std::string mp3;
  // A frame is 417 bytes, 3 of header and 414 of zeros. Each holds 1152 samples, so 100 of them
  // last 115200 / 44100 = 2.612 seconds.
  for (int i = 0; i < 100; ++i) mp3 += "\xff\xfb\x90" + std::string(414, '\0');  // 128 kbit/s at 44.1 kHz
  EXPECT_NEAR(AudioClip::Decode(mp3)->Length(), 2.612, 0.001);
  EXPECT_EQ(AudioClip::Decode(Wav(5))->Length(), 0.5);
  EXPECT_NEAR(LoadAsset<AudioClip>("popup_panel_ogg")->Length(), 0.8, 0.01);
  // Nothing at all, a WAV cut off inside its format chunk, and an Ogg signature with no stream
  // behind it.
  for (const std::string& bad : {std::string(), Wav(5).substr(0, 30), std::string("OggS\1vorbis")}) {
    EXPECT_ANY_THROW(AudioClip::Decode(bad));
  }
}

TEST_F(SoundTest, ADeviceGetsTheSamples) {
  const int loudest = LoudestOf("copies.raw", [&] {
    for (int copy = 0; copy < 6; ++copy) sound.PlayAudioItem("com_button_M");
  });
  EXPECT_GT(loudest, 0);
  // The limit is about 31128 of 32767, so the mix of six copies must stay clear of full scale.
  EXPECT_LT(loudest, INT16_MAX * 0.95) << "copies that begin at once are louder than one";
}

TEST_F(SoundTest, ASourceThatPlaysItsClipAgainAtOnceIsHeard) {
  const Ref<AudioSource> source = GameObject::Create("source")->Add<AudioSource>();
  source->clip = LoadAsset<AudioClip>("com_button_M_ogg");
  EXPECT_GT(LoudestOf("again.raw", [&] { source->Play(), source->Play(); }), 0);
}

TEST_F(SoundTest, AnyKeyThatNamesASoundPlaysForItsLength) {
  for (const char* key : {"com_button_M", "popup_panel", "panle_close", "hit"}) EXPECT_TRUE(sound.PlayAudioItem(key));
  // The same key succeeds below once its content exists, so a failed lookup must not be
  // remembered.
  EXPECT_FALSE(sound.PlayAudioItem("late"));
  sound.PlayLoopEffectMusic("beep");
  // Longer than the 0.5 seconds of `hit_mp3` and `beep_wav`: the first is over, and the second
  // goes on only because it loops.
  RunSeconds(0.6);
  EXPECT_FALSE(sound.StopEffect("hit")) << "the short MP3 comes before the long WAV";
  EXPECT_TRUE(sound.StopEffect("beep"));
  Content::Add("late_wav", Wav(1));
  EXPECT_TRUE(sound.PlayAudioItem("late"));
}

TEST_F(SoundTest, OneTooManyStopsTheOldestAndThoseThatBeginAtOnceCountAsOne) {
  sound.PlayAudioItem("hit");
  const Ref<AudioObject> first = Controller().Play("hit");
  const auto play = [&](int times, float gap) {
    for (int i = 0; i < times; ++i) {
      Controller().Play("hit");
      RunSeconds(gap);
    }
  };
  // Without a gap these begin together with `first`, and however many they are they must not push
  // it out.
  play(10, 0);
  play(6, 0.05);
  EXPECT_TRUE(first);
  // All the gaps add up to about 0.35 seconds, less than the clip's 0.5, so `first` can't have
  // ended by itself and must have been stopped.
  play(1, 0.05);
  EXPECT_FALSE(first);
}

TEST_F(SoundTest, VolumesReachTheirGroupsAndAreKept) {
  sound.EFFECT_VOLUME(0);
  sound.MUSIC_VOLUME(0);
  EXPECT_FALSE(sound.PlayAudioItem("hit"));
  EXPECT_TRUE(sound.PlayAudioItem("A", true));
  // Music at volume 0 still starts, at 0.01, whereas an effect at 0 is refused.
  EXPECT_FLOAT_EQ(heard.sounds.at(0).volume, 0.01);
  EXPECT_FLOAT_EQ(Controller().FindCategory("ShowFishBGM")->volume, 0.01);
  EXPECT_EQ(Controller().FindCategory("SFX")->volume, 0);
  sound.EFFECT_VOLUME(0.75);
  SoundManager::ReleaseInstance();
  // Asks for the instance anew, since `sound` refers to the released one. The new one must have
  // read the stored 0.75.
  EXPECT_EQ(SoundManager::GetInstance().EFFECT_VOLUME(), 0.75);
}

TEST_F(SoundTest, AnItemHasItsOwnVolumeFromTheFirstTime) {
  // The first round meets an item not played before, the second one that already has a volume.
  for (const float volume : {0.3f, 0.7f}) {
    sound.PlayAudioItemChangeVolume("hit", volume);
    EXPECT_FLOAT_EQ(heard.sounds.back().volume, volume);
  }
}

TEST_F(SoundTest, TheHeaviestRequestSoundsAndLighterOnesWait) {
  sound.SetMusicConfig({{{"B", {"B", 5}}}});
  sound.PlayMusic("A", 5);
  sound.PlayMusic("C", 1);
  // The table lifts this 0 to 5, which ties with A, and the newer request wins. The second request
  // only adds to B's count.
  sound.PlayMusic("B", 0);
  sound.PlayMusic("B", 0);
  RunSeconds(2);
  // The first stop leaves one request for B, so B goes on without a restart and is heard once in
  // the list below. The next stops uncover A, then C, then nothing.
  for (const char* next : {"B", "A", "C", ""}) {
    sound.StopMusic();
    EXPECT_EQ(sound.GetPlayingMusicName(), next);
  }
  EXPECT_THAT(heard.Take(), ElementsAre("A", "B", "A", "C"));
  sound.SetMusicConfig(std::nullopt);
  EXPECT_THAT(TakeErrors(), ElementsAre("配置不能为null！"));
}

TEST_F(SoundTest, MusicIsCutPausedAndResumedAndOutlastsTheEffects) {
  sound.PlayMusic("A");
  const Ref<AudioObject> music = Controller().CurrentMusic();
  const auto loudnessAfter = [&](auto change) {
    (sound.*change)();
    // Any fade must be over within this time, since the loudness is compared exactly.
    RunSeconds(0.3);
    return music->Loudness();
  };
  EXPECT_EQ(loudnessAfter(&SoundManager::SetMixerSnapShotToCutBGM), 0);
  EXPECT_EQ(loudnessAfter(&SoundManager::SetMixerSnapShotToDefault), 1);
  EXPECT_EQ(loudnessAfter(&SoundManager::PauseMusic), 0);
  EXPECT_EQ(loudnessAfter(&SoundManager::ResumeMusic), 1);
  EXPECT_EQ(loudnessAfter(&SoundManager::StopAllEffect), 1);
}

TEST_F(SoundTest, AConfiguredItemGetsItsClipsFromTheTable) {
  Content::Add("other_prefab", R"({"name": "other", "components": [{"type": "AudioController", "categories": [
      {"name": "guns", "items": [{"name": "fire", "volume": 0.5, "subItems": [{}, {}]}]}]}]})");
  // The template's two sub-items are empty, so what is heard can only come from these rows.
  ZQ_AudioKeyValueProfiles::m_audioControllerKeyValue["fire"] = {{"fire", 0, 0, 7, "A"}, {"fire", 0, 0, 1, "hit_wav"}};
  sound.ResetAudioController("other_prefab");
  // The new controller isn't there until the next frame, so the key is still unknown.
  EXPECT_FALSE(sound.PlayAudioItem("fire"));
  RunFrames(2);
  EXPECT_TRUE(sound.PlayAudioItem("fire"));
  EXPECT_EQ(heard.sounds.at(0).volume, 0.5);
  EXPECT_THAT(heard.Take(), ElementsAre("hit"));
}

TEST_F(SoundTest, NamesAreLookedUpByTheirLastPart) {
  for (const char* name : {"a/b/hit", "x/beep.wav", "beep", "x/A.mp3"}) MusicManage::Play2DEffMusic(name);
  EXPECT_EQ(heard.sounds.at(0).volume, 0.5);
  // Four names were asked for, but only two sounds begin.
  EXPECT_THAT(heard.Take(), ElementsAre("hit", "beep"));
  EXPECT_TRUE(MusicManage::IsPlaying2DEffMusic());
  MusicManage::PlayBackMusic("A");
  // Both effects have ended by now. The music's clip is just as short, so it must be repeating.
  RunSeconds(1);
  EXPECT_FALSE(MusicManage::IsPlaying2DEffMusic());
  EXPECT_TRUE(MusicManage::IsPlayingBackMusic());
}

TEST_F(SoundTest, ADelayedEffectPlaysOnceAndWaitsOutAChangeOfScene) {
  MusicManage::Play2DEffMusic("A", 1);
  // Drops the waiting A for good, while B, asked for afterwards, survives `Destroy` and plays
  // after the next `Init`.
  MusicManage::CleanDelayEffMusic();
  MusicManage::Play2DEffMusicLoop("B", 1);
  RunSeconds(0.5);
  MusicManage::Destroy();
  MusicManage::Play2DEffMusicAbsolute("C");
  EXPECT_THAT(TakeErrors(), ElementsAre("Play2DEffMusicAbsolute Error:C"));
  RunSeconds(2);
  EXPECT_THAT(heard.sounds, IsEmpty());
  MusicManage::Init(1, 1);
  RunSeconds(3);
  EXPECT_THAT(heard.Take(), ElementsAre("B"));
  EXPECT_TRUE(MusicManage::IsPlaying2DEffMusic());
}

TEST_F(SoundTest, ANamedSourceIsMadeOnce) {
  EXPECT_EQ(MusicManage::ChangeOtherMusicVolum("Turntable"), 0);
  MusicManage::PlayWithAudioSource("Turntable", "x/A", 0.5, true);
  // A missing clip must leave the looping A alone, which is still playing a second later.
  MusicManage::PlayWithAudioSource("Turntable", "x/missing", 0.5, false);
  RunSeconds(1);
  EXPECT_TRUE(MusicManage::IsAudioSourcePlaying("Turntable"));
  EXPECT_ANY_THROW(MusicManage::AddMusicSource("Turntable", true));
  MusicManage::StopAudioSource("Turntable");
  EXPECT_FALSE(MusicManage::IsAudioSourcePlaying("Turntable"));
}

}  // namespace
