#pragma once

#include <string>

#include "engine/scene/GameObject.h"

class UISprite;

// One playing card on the screen.
class DZPK_CardSpritePanel : public Component {
 public:
  static constexpr int kDepthsPerCard = 5;  // one for each of its sprites

  int cardIndex = 0;
  float x = 0;  // where its holder wants it
  float y = 0;
  float z = 0;
  float scale = 0;
  float angle = 0;
  bool isSelected = false;
  bool isShadow = false;
  bool isBack = false;
  Ref<UISprite> cardSprite;  // the paper, or the back
  Ref<UISprite> shadowSprite;
  Ref<UISprite> selectSprite;
  Ref<UISprite> suitSprite;
  Ref<UISprite> weightSprite;  // the rank

  // What a flying card becomes when it lands.
  int m_iTablePos = 0;
  int m_iCardPos = 0;
  int m_iCardIndex = 0;

  // A card of that pool, shown and bound, as the last child of `parent`.
  static Ref<DZPK_CardSpritePanel> Take(const std::string& poolName, GameObject& parent, float scale);

  virtual void GameInit();
  void OnInit();
  void SetCard(int iTablePos, int iCardPos, int iCardIndex);

  // An index that is no card shows the back.
  void Draw(int index, bool keepSuit = false);
  // Its sprites get the depths from `first` on, `step` apart.
  void SetDepths(int first, int step = 1);

  int iCardIndex() const { return cardIndex; }
  float iX() const { return x; }
  float iY() const { return y; }
  float iZ() const { return z; }
  float fScale() const { return scale; }
  float fAngle() const { return angle; }
  bool bSelected() const { return isSelected; }
  bool bShadow() const { return isShadow; }
  bool bBack() const { return isBack; }
  Ref<UISprite> pCardSprite() const { return cardSprite; }
  Ref<UISprite> pShadowSprite() const { return shadowSprite; }
  Ref<UISprite> pSelectSprite() const { return selectSprite; }
  Ref<UISprite> pSuitSprite() const { return suitSprite; }
  Ref<UISprite> pWeightSprite() const { return weightSprite; }

  void iCardIndex(int value) { cardIndex = value; }
  void iX(float value) { x = value; }
  void iY(float value) { y = value; }
  void iZ(float value) { z = value; }
  void fScale(float value) { scale = value; }
  void fAngle(float value) { angle = value; }
  void bSelected(bool value) { isSelected = value; }
  void bShadow(bool value) { isShadow = value; }
  void bBack(bool value) { isBack = value; }
  void pCardSprite(Ref<UISprite> value) { cardSprite = value; }
  void pShadowSprite(Ref<UISprite> value) { shadowSprite = value; }
  void pSelectSprite(Ref<UISprite> value) { selectSprite = value; }
  void pSuitSprite(Ref<UISprite> value) { suitSprite = value; }
  void pWeightSprite(Ref<UISprite> value) { weightSprite = value; }
};
