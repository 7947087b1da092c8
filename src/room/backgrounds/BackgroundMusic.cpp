#include "room/backgrounds/BackgroundMusic.h"

#include "app/sound/SoundManager.h"

namespace {

constexpr int kWeight = 1;  // above the room's music, and no more than that of its bosses

}  // namespace

void BackgroundMusic::OnEnable() { SoundManager::GetInstance().PlayMusic(music, kWeight); }

void BackgroundMusic::OnDisable() {
  if (SoundManager::CheckInstance()) SoundManager::GetInstance().StopMusic(music);
}
