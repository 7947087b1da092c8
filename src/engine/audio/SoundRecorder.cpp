/*
 * Collects what Voice::Started raises, which happens whether or not an audio device is open.
 */
#include "engine/audio/SoundRecorder.h"

SoundRecorder::SoundRecorder() { Voice::Started().Add({this, &SoundRecorder::Note}); }

int SoundRecorder::Count(std::string_view key) const {
  return std::count_if(sounds.begin(), sounds.end(), [&](const PlayedSound& sound) { return sound.key == key; });
}

std::vector<std::string> SoundRecorder::Take() {
  std::vector<std::string> keys;
  // The exchange leaves the list empty, so Count starts afresh too.
  for (PlayedSound& sound : std::exchange(sounds, {})) keys.push_back(std::move(sound.key));
  return keys;
}
