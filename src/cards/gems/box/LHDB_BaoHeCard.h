/*
 * Declares a card that can be labelled, opened and closed. Its owner numbers it, and the face is
 * seen once the back is out of the way.
 */
#pragma once

#include "engine/scene/Component.h"

class UILabel;
class UISprite;

// A card of the treasure box. Its back lies over its face.
class LHDB_BaoHeCard : public Component {
 public:
  Ref<GameObject> baohe_card_bk;
  Ref<GameObject> baohe_card_face;
  Ref<UISprite> prop_name;
  Ref<UISprite> prop_icon;
  Ref<UILabel> prop_num;
  Ref<UISprite> black_bg;
  Ref<GameObject> card_glow;
  int m_iPropID = 0;
  int64_t m_iPropNum = 0;
  // Seconds left until a delayed opening; at 0 or below none is waiting. CloseCard doesn't cancel
  // it.
  float m_fDelayTimeOpenAnim = 0;
  bool m_bOpenUseAnim = false;
  int m_iCardIndex = 0;  // from 1

  void Start() override;
  void SetPropInfo(int iPropID, int64_t iPropNum);
  void OpenCard(float fDelayTime, bool bAnim);
  void CloseCard() { baohe_card_bk->SetActive(true); }
  void ShowBlackBg(bool bShow);
  void SetCardGlowActive(bool bActive) { card_glow->SetActive(bActive); }

 private:
  void Update() override;
};
