#pragma once

#include <string>
#include <vector>

#include "net/records/lobby/OpenBoxInfo.h"
#include "ui/framework/BasePanelNew.h"

class SkeletonPlayer;
class UIButton;
class UILabel;
class UISlider;
struct OpenBoxRes;

// Opens boxes of gold. One of few is opened at once, in a show whose counter climbs in three stages; of many the player
// chooses how many to open, and sees only the sum.
class ZQ_LbCoinBoxPanel : public BasePanelNew {
 public:
  Ref<UILabel> winNum;
  Ref<UILabel> lab_openNum;
  Ref<UILabel> box_num_lab;
  Ref<UISlider> slider_num;
  Ref<UIButton> btn_down;
  Ref<UIButton> btn_up;
  Ref<UIButton> btn_close;
  Ref<UIButton> btn_confirm;
  Ref<GameObject> singlePanel;
  Ref<GameObject> multiplePanel;
  Ref<SkeletonPlayer> m_animBox;
  std::vector<Ref<GameObject>> m_listEffCoins;  // a burst for each stage

  int m_iBoxNum = 0;  // that the player can choose from
  int m_iNowChooseBoxNum = 0;
  float m_fGoldJumpTime = 1.5f;
  float m_fWaitTime = 1;
  OpenBoxInfo boxInfo;
  bool m_bIsOpenSingle = false;
  bool bInit = false;

  void Start() override;
  void Display(int boxNum);
  void Hide() override;
  void SetChooseBoxNum(int num);
  void OnClick(GameObject& pressed) override;
  void ParseReceiveData(const OpenBoxRes& msg, const std::string& json);

  Routine ShowAnim(int award);
  void ShowEff(int index);
  void GoldRise(int targetGold, float durationTime);
  void GoldShowPanelAniStop();

 private:
  void OpenBoxes(int count, bool single);
  void OnSlide();
  void ShowSum();
};
