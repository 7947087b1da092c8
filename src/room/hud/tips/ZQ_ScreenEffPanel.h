#pragma once

#include <array>

#include "ui/framework/PopUpPanel.h"

class SkeletonPlayer;
class UITexture;

// What announces a fish tide in the 3D rooms, and the tips at the beginning and the end of a scene.
class ZQ_ScreenEffPanel : public PopUpPanel {
 public:
  enum Effect : int { FISH_COMING, FISH_COMING_OVER, MASK_FOR_SEAT, MASK, SCENE_BEGIN, SCENE_END };

  Ref<GameObject> mask;
  Ref<GameObject> eff_camera_bg;
  Ref<SkeletonPlayer> m_leafAnim;
  Ref<GameObject> greenscreen_rc;  // coming in
  Ref<GameObject> greenscreen_tc;  // going out
  Ref<GameObject> layer_2;
  Ref<GameObject> layer_3;
  bool m_bAniOver = false;
  int m_iDelayOverTime = 0;                        // polls for the end of the coming animation
  std::array<int, 2> m_arrFishComingType{13, 14};  // the rooms with an effect of their own
  int m_iStatus = 0;
  int m_iUsePos = -1;
  Ref<GameObject> m_sceneTipPart;
  Ref<UITexture> begin_tex;
  Ref<UITexture> end_tex;

  void Start() override;
  void Display(int type, int param);
  void Hide() override;  // fades out

  void InitFishComing(int type);
  void SetFishComeEffVisible(bool bVisible);
  void FishComeEffAniOver();
  void ShowFishComeOverAni();
  void ShowSceneTipEff(int iType);
  void ShowResultPanel();  // does nothing unless a script replaces it
};
