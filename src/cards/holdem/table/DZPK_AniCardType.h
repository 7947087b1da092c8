#pragma once

#include <array>

#include "cards/holdem/DZPK_IAniEvent.h"
#include "engine/scene/GameObject.h"

class UISprite;

// Announces the type of a hand that is turned over: the better the hand, the more splendour. Its template fills the
// references.
class DZPK_AniCardType : public Component {
 public:
  Ref<GameObject> m_cardTypeEffectLayer;
  Ref<GameObject> m_fireworkEffectLayer;
  Ref<UISprite> m_pSpriteFlowers1;  // 1 to 4 unfold around a hand of the pay table
  Ref<UISprite> m_pSpriteFlowers2;
  Ref<UISprite> m_pSpriteFlowers3;
  Ref<UISprite> m_pSpriteFlowers4;
  Ref<UISprite> m_pSpriteFlowers5;  // 5 and 6 slide out beside a plain one
  Ref<UISprite> m_pSpriteFlowers6;
  Ref<UISprite> m_pSpriteCardType;
  Ref<UISprite> m_pSpriCaijinTitle;
  Ref<GameObject> m_starEffect;
  int m_iCardType = 0;
  int m_iTablePos = 0;
  int m_iFrameIndex = 0;
  int m_iAlphaValue = 1;
  Ref<DZPK_IAniEvent> m_aniEventListener;
  RoutineHandle c;  // ends the show

  // Its object must be active, and hides itself at the end. A second show doesn't put that end off.
  void Play(int iTablePos, int iCardType, DZPK_IAniEvent* aniEventListener);

 private:
  Routine Show(int pos, int type, Ref<DZPK_IAniEvent> listener);
  Routine StopSoon();
  void ShowOrnaments(bool splendid, bool plain);
  std::array<Ref<UISprite>, 4> SplendidFlowers() const;
  std::array<Ref<UISprite>, 2> PlainFlowers() const;
};
