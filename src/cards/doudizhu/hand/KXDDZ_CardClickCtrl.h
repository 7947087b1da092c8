#pragma once

#include "cards/doudizhu/rules/KXDDZ_CardManage.h"
#include "engine/scene/Component.h"
#include "engine/widgets/UIEventReceiver.h"

class KXDDZ_CardSprite;

// On the paper of each card of the hand: a tap flips the card up or down, and a swipe those that it passes, or only the
// hand that is hidden among them.
class KXDDZ_CardClickCtrl : public Component, public UIEventReceiver {
 public:
  static inline bool down = false;
  static inline int start_index = -1;  // both count in the hand, from its highest card
  static inline int end_index = -1;
  static inline KXDDZ::Cards selectIndex;  // the stretch between them
  static inline std::vector<Ref<KXDDZ_CardSprite>> selectList;
  static inline bool bFirstClick = false;  // the base cards have arrived raised, and the next touch lowers them

  Ref<GameObject> curClickCard;
  Ref<KXDDZ_CardSprite> sprite;

  void Start() override;
  void OnPress(bool bpress) override;
  void FirstClick();

 private:
  void Update() override;
  void Release();
};
