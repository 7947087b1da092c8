#pragma once

#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"

class UIAnchor;
class UIButton;
class UILabel;
class UISprite;

// The home bar: the player's portrait and means, the buttons of the lobby's main features, and the start button. It is
// also where the lobby hands over to a room.
class ZQ_LbPlayMainPanel : public BasePanel {
 public:
  static constexpr const char* LB_CALL_CRGE_PANEL = "lbCallCrgePanel";
  static constexpr const char* LB_CALL_CRGE_GEM_PANEL = "lbCallCrgeGemPanel";

  Ref<UILabel> money_num_lab;
  Ref<UILabel> gem_num_lab;
  Ref<UILabel> quibPoint_lab;
  Ref<UILabel> nickname_lab;
  Ref<UIButton> shop_btn;
  Ref<UIButton> pack_btn;
  Ref<UIButton> forge_btn;
  Ref<UIButton> guild_btn;  // achievements
  Ref<UIButton> vip_btn;    // artifacts, which need a script of the operator's; a template without one leaves it out
  Ref<UIButton> letter_btn;
  Ref<UIButton> start_btn;
  Ref<UISprite> player_spr;
  Ref<UIButton> money_add_btn;
  Ref<UIButton> gem_add_btn;
  Ref<UIButton> bp_add_btn;
  Ref<UISprite> sale_spr;
  Ref<UISprite> vip_spr;
  Ref<UISprite> share_btn_bg_1;
  Ref<UISprite> share_btn_bg_2;
  Ref<UISprite> share_btn_bg_3;
  Ref<UISprite> share_btn_bg_4;
  Ref<UISprite> share_btn_bg_5;
  Ref<UIAnchor> playerInfo_part;
  Ref<UIAnchor> menu_part;

  int64_t m_iMoneyNum = 0;  // as shown
  int m_iGemNum = 0;
  int m_iQuibPoint = 0;  // hundredths
  bool m_bGemInit = false;
  bool m_bMoneyInit = false;
  bool m_bQuibPointInit = false;
  Ref<ScaleTween> m_moneyNumEffect;
  Ref<ScaleTween> m_gemNumEffect;
  bool mStarted = false;
  Ref<GameObject> top_part;
  Ref<UISprite> achievementRedPoint;
  Ref<UISprite> letterRedPoint;
  Ref<UISprite> artifactRedPoint;
  Ref<UISprite> forgeRedPoint;
  Ref<UISprite> backPackRedPoint;
  Ref<GameObject> m_goPropTip;
  std::string m_strBoxTipHandle;  // names this day and this user

  void Start() override;
  void OnDestroy() override;
  void Init();
  void AdjustAnchor();
  void updatePlayerSpr();
  void SetVIPSprite();
  void ShowPanel(bool bShow);
  void ShowChooseScene(bool showBottom);
  void OnClick(GameObject& pressed) override;
  void CrgeMoney();
  void CrgeGem();
  void ShowLetterWeb();

  // Red dots and tips.
  void markLetter(bool markLetter);
  void SetShowRedDot(bool bShow);
  void ShowAchievementRedDot(bool bShow);
  void ShowArtifactRedDot(bool bShow);
  void SetForgeRedDot(bool bShow);
  void CheckBackPackProp(int iPropID, int iPropNum, int iPropTime);
  void UpdateBackPackRedPointStatus();
  bool IsNeedShowSeasonCouponsRedPoint();
  void CheckClosePropTip();

  // These do nothing unless a script replaces them.
  void SetStartBtnVisible();
  void HandlePanelOperation(int iPanelType, int iOperationType);
  void OnInfullSuccess();
  void ShowHammerTip();
  void ShowTip();
  void LuaUpdateLoad();

  // _Counters.cpp. Gold is given as the server counts it. Except for a counter's first, additions are dropped while the
  // panel is hidden.
  void AddMoney(int64_t moneyNum);
  void SetMoney(int64_t moneyNum);
  void ReductionMoney(int moneyNum);
  int64_t GetViewMoney();
  void AddGem(int iGemNum);
  void SetGem(int iGemNum);
  void ReductionGem(int iGemNum);
  void AddQuibPoint(int amount);
  void SetQuibPoint(int amount);
  void ReductionQuibPoint(int amount);

  // _Rooms.cpp
  void QuickStartGame();
  // The last room that the player's bet and gold suit, else the first; it also sets the bet to start with. Of an empty
  // list, ROOM_NONEROOM.
  int FindFitRoom(const std::vector<int>& recommondRooms);
  void StartLoadGame();
  Routine LoadGameSence();

 private:
  static void Rest(ScaleTween& effect);
  void CloseGapOfAchievements();
  void FindRedDots();
  bool PressMenuButton(GameObject& pressed);
  bool PressRechargeButton(GameObject& pressed);
  void StartInCurrentChooser();
  bool TakesAddition(bool& initialised, UILabel& label, ScaleTween* effect);
  void ShowMoney();
  void ShowQuibPoints();
};
