#pragma once

#include "cards/holdem/DZPK_IAniEvent.h"
#include "engine/scene/GameObject.h"

class UISprite;

// The banner that opens and closes the first betting round. Its template fills the references.
class DZPK_AniStartEndDemand : public Component {
 public:
  enum EFFECT_TYPE { START_DEMAND, STOP_DEMAND };
  static constexpr int kBufferSize = 1024;

  Ref<DZPK_IAniEvent> m_aniEventListener;
  int m_iType = START_DEMAND;
  Bytes m_szMsgBuffer = Bytes(kBufferSize);
  Ref<GameObject> m_moveAniWgt;
  Ref<UISprite> m_imgFrame;
  Ref<UISprite> m_imgStartMove;
  Ref<UISprite> m_imgStopMove;
  Ref<GameObject> m_effectLayer;

  // Takes the place of a banner that is still up, whose end is then never told.
  void Play(int iType, DZPK_IAniEvent* aniEventListener);
  // After `Play`: the message that the listener gets back at the end of the closing banner.
  void SetStopDemanCallBackBuff(const Bytes& szBuff, int iLen);
  void CallBackAniEnd();
};
