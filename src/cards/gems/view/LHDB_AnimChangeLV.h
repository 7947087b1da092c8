#pragma once

#include "engine/scene/Component.h"

// The curtain behind which the level changes. It times the change and fades the music; its template draws it.
class LHDB_AnimChangeLV : public Component {
 public:
  static inline Ref<LHDB_AnimChangeLV> g_animChangeLv;

  Action m_callBackClosed;
  Action m_callBackEnd;
  float m_fCloseTime = 0;  // seconds left
  float m_fOpenTime = 0;
  float m_fBgMusicVolumSrc = 0;  // before the fade

  // Takes away a curtain that is still running.
  static Ref<LHDB_AnimChangeLV> Show(GameObject* parent, Action callBackClosed, Action callBackEnd);
  // Ends a running curtain at once, without its callbacks.
  static void TakeAway();
  void Awake() override;
  void OnClosed() { m_callBackClosed(); }

 private:
  void Update() override;
  void Close();
  void Open();
  void OnAnimEnd();
  void Finish();
  void SetLoudness(float share);
};
