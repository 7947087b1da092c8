/*
 * Forwards to the shared `SoundManager` and drops the `bool` results.
 */
#include "app/sound/PlaySound.h"

#include "app/sound/SoundManager.h"

void PlaySound(const std::string& key) { SoundManager::GetInstance().PlayAudioItem(key); }
void StopSound(const std::string& key) { SoundManager::GetInstance().StopEffect(key); }
