#pragma once

#include <optional>

#include "engine/scene/Component.h"

// The curtain behind which the level changes. It times the change and fades the music; its template draws it.
class LHDB_AnimChangeLV : public Component {
 public:
  static inline Ref<LHDB_AnimChangeLV> g_animChangeLv;

  Action m_callBackClosed;
  Action m_callBackEnd;
  float m_fCloseTime = 0;  // seconds left
  float m_fOpenTime = 0;
  std::optional<float> m_fBgMusicVolumSrc;  // before the fade

  // A curtain that is running ends without its callbacks.
  static Ref<LHDB_AnimChangeLV> Show(GameObject* parent, Action callBackClosed, Action callBackEnd);
  void Start() override;
  void OnClosed() { m_callBackClosed(); }

 private:
  void Update() override;
  void Close();
  void Open();
  void OnAnimEnd();
  void SetLoudness(float share);
};
