#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"

class UIAtlas;
class UIButton;
class UILabel;
class UIPanel;
class UISprite;
class UITexture;
struct AquariumFriendLottNotice;

// The draw that helping friends earns: one a day, and a wheel of ten awards for each of seven days. The server picks
// the award, and the wheel then turns to it. A bulletin tells of the greatest wins.
class ZQ_FPFriendLottPanel : public BasePanel {
 public:
  static constexpr int kNoAngle = -1;

  Ref<UISprite> mask;
  Ref<AlphaTween> m_maskTween;
  Ref<UIPanel> m_selfPanel;
  Ref<UILabel> cost_lab;
  Ref<UIButton> close_btn;
  Ref<UIButton> lott_btn;

  // The wheel.
  Ref<UITexture> turn_table;  // its frame
  Ref<UITexture> award_table_tex;
  Ref<RotationTween> m_awardTableTween;
  Ref<GameObject> zhuanpan_mask;  // dims all slots but the one at the top
  std::vector<Ref<UILabel>> awardLabs;
  std::vector<Ref<UISprite>> awardSprs;
  Ref<UISprite> fish_pet_tools_spr;  // these two only bring their atlases
  Ref<UISprite> jolvi_tools_spr;
  std::shared_ptr<UIAtlas> fishPetToolsAtlas;
  std::shared_ptr<UIAtlas> jolviToolsAtlas;
  Ref<GameObject> eff_choujiang;  // while it turns
  Ref<GameObject> eff_xuanzhong;  // on the award
  Ref<GameObject> eff_zhuanpan;   // always
  Ref<GameObject> eff_wait;

  // The days.
  std::vector<Ref<UIButton>> cardBtns;
  std::vector<Ref<UISprite>> cardSprs;
  std::vector<Ref<UISprite>> lightSprs;
  std::vector<Ref<UISprite>> alreadyReceiveSprs;
  int m_iShowDay = 0;

  int m_iAwardID = 0;
  int m_iAwardNum = 0;
  int m_iCurAngle = 0;
  int m_iTargetAngle = 0;
  bool m_bRotating = false;  // from the request until the award is shown

  // The bulletin.
  Ref<GameObject> bull_part;
  Ref<UIPanel> bull_panel;
  std::vector<Ref<UILabel>> m_wordLab;
  std::vector<Ref<PositionTween>> m_bullTween;
  std::vector<std::string> m_lisNotice;
  int m_iNoticeIndex = 0;
  int m_iCurUseLabNum = 0;

  void Start() override;
  void Display();
  void HidePanel();
  void DisplayAward();
  void DisplayCard();
  // At which that award of the shown day stands at the top.
  int GetTargetAngle(int iAwardID, int iAwardNum) const;

  // A draw, step by step.
  void OnLott();
  void OnLottSucess(int iAwardID, int iAwardNum);
  void ShowChooseEff();
  void ShowAwardInfo();
  void OnRotateOver();

  void OnGetBullNotice(const std::vector<AquariumFriendLottNotice>& lisNotices);
  void CheckLottNotice();
  void StartShowNotice();
  void StopShowNotice();
  void ShowNotice();

  void OnClick(GameObject& pressed) override;

 private:
  void FindSlotsAndCards();
  void CreateEffects();
  void FindBulletin();
  void ShowSlot(int slot, int propId, int count);
  void ShowDay(int day);
  void Close();
};
