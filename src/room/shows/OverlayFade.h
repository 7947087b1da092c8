#pragma once

#include "engine/core/Object.h"

class GameObject;

// The overlay that frames the screen while a fish of that type performs; empty when it has none.
Ref<GameObject> NewOverlay(int fishType);

// Fades everything that a show's overlay draws in or out, and in the end switches it off.
void FadeOverlay(GameObject& overlay, bool shown);
