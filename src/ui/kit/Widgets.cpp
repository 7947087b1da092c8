/*
 * Thin helpers over objects and sprites. SetX writes the whole position back, so y and z stay;
 * ShowPicture sizes the sprite after naming its picture.
 */
#include "ui/kit/Widgets.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/UISprite.h"

bool IsShown(const Component& widget) { return widget.gameObject->ActiveSelf(); }

void SetX(GameObject& object, float x) {
  const Vec3 place = object.LocalPosition();
  object.SetLocalPosition({x, place.y, place.z});
}

void ShowPicture(UISprite& sprite, const std::string& name) {
  sprite.SetSpriteName(name);
  sprite.MakePixelPerfect();
}

float NotchWidth() { return ZQ_GlobalData::IsNotch() ? 50 : 0; }
