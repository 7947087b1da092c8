#pragma once

#include "engine/scene/GameObject.h"

class UIButton;

// What the tiles of the super and the energy chooser share: they slide in one after another, and have a strip with a
// few of their room's fish.
class RoomTile : public Object {
 public:
  Ref<GameObject> ObjSceneInfo;
  int m_iRoomType = 0;
  Ref<GameObject> fishInfo;     // may be missing, and the next two with it
  Ref<UIButton> fishListLbBtn;  // the strip's arrow
  Ref<UIButton> fishGridBtn;    // the strip

  // 0 while the tile is hidden.
  int GetRoomType();
  void SlideIn(int index, Vec3 place);
  bool IsStrip(const GameObject& pressed) const;

 protected:
  static constexpr int kFishOnAStrip = 3;

  struct StripLook {
    int mostBosses = kFishOnAStrip;
    float iconScale = 0;  // of a picture at its own size; 0 keeps the template's size
  };

  void Bind(GameObject& tile, int roomType, StripLook look);
  // The template tints them while the room is locked.
  static void Brighten(GameObject& part);

 private:
  void FillStrip(StripLook look);
};
