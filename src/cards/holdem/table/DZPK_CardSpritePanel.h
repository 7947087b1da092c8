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
};
