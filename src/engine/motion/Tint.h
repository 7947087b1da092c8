#pragma once

#include "engine/core/Maths.h"

class GameObject;

// The alpha and colour of an object, as tweens and clips change them: those of its draw panel (alpha only), else of its
// widget, else of its renderer. An object with none of these passes the change on to its children, and reads as the
// first of them that has one.
float AlphaOf(GameObject& object);
void SetAlphaOf(GameObject& object, float alpha);
Color ColorOf(GameObject& object);
void SetColorOf(GameObject& object, Color color);
