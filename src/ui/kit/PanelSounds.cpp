/*
 * Each shared panel sound is one fixed key handed to PlaySound.
 */
#include "ui/kit/PanelSounds.h"

#include "app/sound/PlaySound.h"

void PlayButtonSound() { PlaySound("com_button_M"); }
void PlayPanelOpenSound() { PlaySound("popup_panel"); }
void PlayPanelCloseSound() { PlaySound("panle_close"); }
