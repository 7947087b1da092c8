#pragma once

#include "engine/scene/Component.h"

class ZQ_FishContain;
class ZQ_KunOpera;

// Stages the entrance of the opera's whale when its hunt begins, and its music for who joins the hunt later. A script
// sets its state by the server's notices.
class ZQ_KunOperaTask : public Component {
 public:
  enum TASK_ST { ST_NO, ST_READY, ST_WAIT_KUN_OPERA_APPEAR_ANIM, ST_SHOT_KUN_OPERA };

  Ref<ZQ_FishContain> m_fishContain;
  TASK_ST m_taskState = ST_NO;
  int m_iFramIndex = 0;             // since it last looked for the whale
  float m_fNormalBgMusciDelay = 0;  // seconds until the hunt's music ends; 0 for none
  bool m_bWaitReover = false;       // the whale and the music are still to be taken up

  void OnKunOperaAppearAnimEnd();

 private:
  void Update() override;
  bool TakeLook(int frames);
  Ref<ZQ_KunOpera> FindWhale() const;
  void Recover();
  void Begin();
  void FadeMusic();
};
