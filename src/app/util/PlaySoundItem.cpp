#include "app/util/PlaySoundItem.h"

#include "app/TimerManager.h"
#include "app/sound/SoundManager.h"

void PlaySoundItem::OnEnable() {
  if (std::exchange(_played, true) && PlayOnce) return;
  const Action play = [key = AudioItemKey] { SoundManager::GetInstance().PlayAudioItem(key, false); };
  if (DelayTime <= 0) return play();
  TimerManager::GetInstance().AddEvent(play, DelayTime);
}
