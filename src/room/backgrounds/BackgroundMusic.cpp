#include "room/backgrounds/BackgroundMusic.h"

#include "app/sound/SoundManager.h"

// Not at once: the room asks for its own music just after it shows the first background, and the newer request sounds.
void BackgroundMusic::OnEnable() { Later(&BackgroundMusic::Play, 0.01); }

void BackgroundMusic::Play() {
  playing_ = true;
  SoundManager::GetInstance().PlayMusic(music);
}

void BackgroundMusic::OnDisable() {
  CancelAllLater();
  if (std::exchange(playing_, false) && SoundManager::CheckInstance()) SoundManager::GetInstance().StopMusic(music);
}
