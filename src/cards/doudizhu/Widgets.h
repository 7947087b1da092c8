#pragma once

#include <string>

#include "engine/core/Maths.h"
#include "engine/core/Object.h"

class Component;
class GameObject;
class TweenGroup;
class UILabel;

// What the table's panels do with their widgets again and again.
namespace KXDDZ {

Vec3 PlaceOf(const Component& widget);
void SetTouchable(Component& widget, bool touchable);
// From the start of that direction.
void Replay(TweenGroup& tweens, bool forward = true);

// 0 when its text is no whole number.
int64_t NumberOn(const UILabel& label);
// Up to seven digits, and from there on as "1.234568E+07".
std::string AmountText(float amount);
// How full a bar is. Of nothing, it is full.
float Share(int64_t part, int64_t whole);

void PlayMusic(const std::string& key);

}  // namespace KXDDZ
