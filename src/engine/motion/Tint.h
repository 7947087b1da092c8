#pragma once

#include "engine/core/Maths.h"

class GameObject;

// The alpha and colour of an object, as tweens and clips change them: those of its widget or draw panel (alpha
// only), else of its renderer. An object with none of these passes the change on to its children, and reads as the
// first of them that has one.
float AlphaOf(GameObject& object);
void SetAlphaOf(GameObject& object, float alpha);
Color ColorOf(GameObject& object);
void SetColorOf(GameObject& object, Color color);

inline Vec4 ToVec4(Color color) { return {color.r, color.g, color.b, color.a}; }
inline Color ToColor(Vec4 parts) { return {parts.x, parts.y, parts.z, parts.w}; }
