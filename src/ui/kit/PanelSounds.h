#pragma once

// The three sounds that all panels share.
void PlayButtonSound();
void PlayPanelOpenSound();
void PlayPanelCloseSound();
