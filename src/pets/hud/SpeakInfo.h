#pragma once

#include <string>

#include "engine/scene/GameObject.h"

class ClipPlayer;
class UIButton;
class UILabel;

// The speech bubble of one pet. It pops up with its clip, and goes with that clip played backward.
class SpeakInfo {
 public:
  Ref<GameObject> m_obj;
  Ref<UILabel> speak_lab;
  Ref<UIButton> button;
  int m_iPetSeqId = 0;
  bool m_bHide = true;  // hidden, or on its way there

  void Init(GameObject& obj, int iSeqId);
  // The position is the pet's, in the world.
  void SetSpeak(Vec3 vPos, const std::string& szSpeak);
  void SetPos(Vec3 vPos);
  // To be called again and again: the first call starts the clip, and one after its end hides the object.
  void Hide();
  void Destroy() { m_obj->Destroy(); }

 private:
  void PlayFrom(float time, float speed);

  Ref<ClipPlayer> popUp_;
};
