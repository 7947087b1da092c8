/*
 * Plays the sound on enabling, at once or through the timer manager.
 */
#include "app/util/PlaySoundItem.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"

void PlaySoundItem::OnEnable() {
  if (std::exchange(_played, true) && PlayOnce) return;
  // Holds a copy of the key and not the component.
  const Action play = [key = AudioItemKey] { PlaySound(key); };
  if (DelayTime <= 0) return play();
  TimerManager::GetInstance().AddEvent(play, DelayTime);
}
