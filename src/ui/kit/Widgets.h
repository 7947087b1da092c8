#pragma once

#include <string>

class Component;
class GameObject;
class UISprite;

// Small things that panels do to their widgets.

bool IsShown(const Component& widget);
void SetX(GameObject& object, float x);
// At the picture's own size.
void ShowPicture(UISprite& sprite, const std::string& name);
// How far widgets keep away from the edge at which the screen may have a notch.
float NotchWidth();
