#pragma once

#include <string>

#include "engine/scene/GameObject.h"

class ClipPlayer;
class Renderer;
class UIWidget;

// A pet that swims on the spot in a panel: a body and its placement, borrowed from the aquarium's pools. For a kind
// without assets it stays empty.
class PanelPet {
 public:
  // The pools' names, which the kind completes.
  struct Pools {
    const char* placement;
    const char* body;
  };

  Ref<GameObject> m_objFish;  // the holder
  Ref<GameObject> m_objFishTrans;
  Ref<GameObject> m_objFishBody;
  Ref<Renderer> m_fishRender;
  Ref<ClipPlayer> m_ani;
  std::string m_orginShader;
  int m_iFishId = 0;

  void Init(GameObject& holder, Pools pools);
  // In place of the one before. It swims slowly.
  void Show(int kind);
  void GiveBack();

  void PlaySwimAni(bool bFast);
  void UsePlainShader();
  // Makes it a still shape of one colour.
  void Mask(Color color);
  // Just over that widget, or with -1 just under it. Without one, it is the widget that it stands on.
  void DrawBeside(UIWidget* widget, int offset);

 private:
  void Place();

  Pools pools_{};
};
