#pragma once

// Each makes a volume from 0 to 1 the setting, and gives it to all that plays.
void ApplyEffectVolume(float volume);
void ApplyMusicVolume(float volume);

// Undoes whatever a show has made of the music. The player may have changed the setting since it began.
void RestoreMusicVolume();
