#include "ui/kit/PanelSounds.h"

#include "engine/core/Log.h"

void PlayButtonSound() { PENDING(SoundManager, "plays the effect com_button_M"); }
void PlayPanelOpenSound() { PENDING(SoundManager, "plays the effect popup_panel"); }
void PlayPanelCloseSound() { PENDING(SoundManager, "plays the effect panle_close"); }
