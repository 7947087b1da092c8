#include "ui/kit/PanelSounds.h"

#include "app/sound/SoundManager.h"

void PlayButtonSound() { SoundManager::GetInstance().PlayAudioItem("com_button_M"); }
void PlayPanelOpenSound() { SoundManager::GetInstance().PlayAudioItem("popup_panel"); }
void PlayPanelCloseSound() { SoundManager::GetInstance().PlayAudioItem("panle_close"); }
