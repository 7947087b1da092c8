#pragma once

// Makes both players ready for a scene, with the volumes that the player has chosen.
void SetUpSceneSound();
