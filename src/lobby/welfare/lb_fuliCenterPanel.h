#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/lua/LuaTable.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class RulePage;
class UIButton;
class UILabel;
class UISprite;
class WebRequest;

// The tabs of the welfare centre. Scripts number theirs from 7.
enum class FuLiPanelType : int {
  NULL_PANEL = -1,
  NEW_ACTIVITY = 0,
  QIAN_DAO = 1,
  TASK = 2,
  WEEKTASK = 3,
  HELP_MONEY = 4,
  CHU_XU_GUAN = 5,
  TOMORROW_BAG = 6,
};

enum class DailyReceiveStatus { CAN_RECEIVE, TOO_MUCH_MONEY, NOT_THE_TIME, RECEIVE_TIMES_USE_UP };

// The welfare centre: a column of tabs with red dots, and a page beside it. The newcomers' ladders, the sign-in and the
// tasks are panels of their own, which it shows and hides; relief, the piggy bank and tomorrow's gift are its own
// layers.
class lb_fuliCenterPanel : public BasePanel {
 public:
  static inline Vec3 leftBtnVecPos{0};  // of the first tab

  Ref<UIButton> close_btn;
  Ref<UIButton> newer_activity_btn;
  Ref<UIButton> qiandao_btn;
  Ref<UIButton> task_btn;
  Ref<UIButton> weektask_btn;
  Ref<UIButton> get_btn;
  Ref<UIButton> pig_btn;
  Ref<UIButton> newerPackage_btn_top;
  Ref<UISprite> hongdian_spr_newer;
  Ref<UISprite> hongdian_spr_sign;
  Ref<UISprite> hongdian_spr;
  Ref<UISprite> hongdian_spr_week;
  Ref<UISprite> hongdian_helpmoney;
  Ref<UISprite> hongdian_pig;
  Ref<UISprite> hongdian_newer_package_top;

  // Relief.
  Ref<UISprite> halpmoney_layer;
  Ref<UIButton> get_money_btn;
  Ref<UILabel> time_lab;
  int m_reliefTimeCountDown = 0;  // seconds

  // The piggy bank.
  Ref<UISprite> pig_layer;
  Ref<UILabel> gold_num_lab;
  Ref<UILabel> hammerNum;
  Ref<UILabel> tip_0;
  Ref<UILabel> tip_1;
  Ref<UILabel> tip_2;
  Ref<UILabel> tip_5;
  Ref<UISprite> tip_6;
  Ref<UIButton> broken_btn;
  Ref<UIButton> help_btn;
  Ref<UIButton> close_rule_btn;

  // Tomorrow's gift.
  Ref<UISprite> NewerPackage_layer;
  Ref<UILabel> time_lab_2;
  Ref<UIButton> confirm_btn;
  std::vector<Ref<UISprite>> presentSpr;
  std::vector<Ref<UILabel>> presentLab;
  std::vector<int> awardId;
  std::vector<int> awardNum;
  int openIndex = 0;
  int leftTimeSecond = 0;  // at `recodeTime`
  DateTime recodeTime;
  bool checkChange = false;  // the countdown runs

  FuLiPanelType m_curPanelType = FuLiPanelType::NULL_PANEL;
  FuLiPanelType m_iNowPanelType = FuLiPanelType::NULL_PANEL;  // the one that is being switched to
  bool m_canClick = true;
  MessageCallBack closeCb;
  std::vector<Ref<UIButton>> leftBtns;  // in the order of the column
  std::vector<Ref<UIButton>> luaButtons;
  LuaTable luaTable;
  LuaFunction luaAddLuaBtn;
  LuaFunction luaUpdateHongDian;
  LuaFunction luaShowPanel;
  LuaFunction luaHideCurPanel;
  bool bStarted = false;

  // While it can't be clicked, it can't be closed either. The sign-in page sets this during its animations.
  bool CanClick() const { return m_canClick; }
  void CanClick(bool canClick);

  void Start() override;
  // `NULL_PANEL` lets it choose: the first tab with a red dot, or else the first that there is.
  void ShowPanel(FuLiPanelType paneltype, MessageCallBack closeCallBack);
  void HidePanel();
  void UpdatePanelBytype(FuLiPanelType type);
  void OnClick(GameObject& pressed) override;

  // _Tabs.cpp: the column and its red dots.
  void UpdanteAllHongdian();
  void DelayRefresh();
  void reflashPt();
  void UpdateTaskHongDian();
  void UpdateCxgHongDian();
  void UpdateTomorrowBagHongDian(bool bShow);
  void UpdateHellpMoneyHongDian(bool bShow);
  void UpdateFuliBtnHongDian();
  void UpdateShowBtnPos();
  void BindLuaScript();

  // _Pages.cpp
  void Relief();
  void ReliefTimeCountdown();
  DailyReceiveStatus JudgeCanReceive();
  void Refresh();
  void ShowPigLayer();
  bool CheckOpenPig();
  void updateNewerPackage();
  void realDisplay();
  void updateTime();

 private:
  void Update() override;

  FuLiPanelType ChooseTab() const;
  FuLiPanelType TabWithDot() const;
  FuLiPanelType FirstTab() const;
  void ShowPage(FuLiPanelType type);
  void HideCurPanel();
  void ClickTab(GameObject& pressed);
  void ShowWhetherClickable();

  void InsertLuaButton(const Ref<UIButton>& button);
  Ref<GameObject> LuaButton(FuLiPanelType type) const;
  bool HasAnyDot() const;

  void StopRelief();
  void ClaimRelief();
  void BreakPig();
  Routine AskForGift();
  bool TakeGift(const WebRequest& request);

  Ref<GameObject> grid_;  // holds the scripts' tabs
  Ref<RulePage> rules_;
};
