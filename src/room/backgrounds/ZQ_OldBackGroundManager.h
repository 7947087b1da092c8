#pragma once

#include <map>

#include "room/backgrounds/FlatBackGroundManager.h"

// The backgrounds of the party room and of the older rooms: one fixed template, or a set of two that take turns. In the
// game only the party room has one; the older rooms' templates are no part of its content, and a script would bring
// them along.
class ZQ_OldBackGroundManager : public FlatBackGroundManager {
 public:
  struct BgObject {
    Ref<GameObject> go;
    bool transformParent = true;  // it is fitted to the view, unlike the party's stage
  };

  static constexpr float leftStart = -2;  // "_left" of the hidden one's material

  int bgIndex = 0;
  Ref<GameObject> m_curBg;
  Ref<GameObject> m_nextBg;
  std::map<int, BgObject> m_dicChangeBg;
  Ref<GameObject> m_changeEffect;
  bool hadSet = false;  // the two have been swapped in this change

  void FirstBG() override;
  void ReadyChangeTollGate() override;
  void HandleWave() override;

  // Loads and shows the one that is due, whatever the tollgate.
  Ref<GameObject> GetBg(int iTollGateId);
  Ref<GameObject> ChangeRoomBg(int index);
  void Init3dScene();
  void ResetBgIndex();
  void setPos();

 private:
  Ref<GameObject> FillSet(int roomType);
  Ref<GameObject> ShowParty();
  Ref<GameObject> ShowNext();
  void Hang(GameObject& background);
  void PrepareCrossOver();
};
