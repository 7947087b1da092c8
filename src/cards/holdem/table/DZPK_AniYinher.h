#pragma once

#include <array>

#include "engine/scene/Component.h"

class SkeletonPlayer;

// The banker's figure. She idles, and in between winks or blows a kiss; she stands still while the link is down.
class DZPK_AniYinher : public Component {
 public:
  enum ANI_TYPE {
    KXDZ_HAT_ERROR = -1,
    KXDZ_HAT_IDLE,
    KXDZ_HAT_KISS,
    KXDZ_HAT_MAKEEYES,
    KXDZ_HZT_LICENSING,
    KXDZ_HAT_MAX
  };
  static constexpr std::array<const char*, KXDZ_HAT_MAX> g_szHeGuanAniNames = {"hg_dz_idle", "hg_dz_kiss",
                                                                               "hg_dz_makeeyes", "hg_dz_licensing"};

  Ref<SkeletonPlayer> m_skeletonAnim;
  Ref<SkeletonPlayer> m_animState;  // the same, once `Init` has run
  ANI_TYPE m_curAniType = KXDZ_HAT_ERROR;
  bool m_bIsRepeating = false;
  int m_iRepeatTime = 0;
  int m_iPresentRepeatTime = 0;
  bool m_bIsPlayPauseAni = false;  // the last choice was to idle
  float m_fRate = 1;

  void Init();
  void RandomAction();
  // Unless forced, the animation that is running goes on.
  void playAni(ANI_TYPE type, int iRepeatTime, bool bIsForceDRepeatSameAction);
  void setRate(float fRate);
  float getRate() const { return m_fRate; }
  // Goes on from an animation that has ended.
  void OnComplete();

 private:
  void Update() override;

  bool ended_ = false;
};
