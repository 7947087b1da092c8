#pragma once

#include <string>

// Effects by their key in `SoundManager`. To play one after a delay, there is `MusicManage::Play2DEffMusic`.
void PlaySound(const std::string& key);
void StopSound(const std::string& key);
