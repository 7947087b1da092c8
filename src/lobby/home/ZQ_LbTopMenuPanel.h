#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/lua/LuaTable.h"
#include "lobby/home/HomeMenu.h"

class UIButton;
class UILabel;
class UIPanel;
class UISprite;
class UIWidget;

// Why a recharge is offered, as the scripts are told.
struct LobbyCrgeType {
  static constexpr int NormalMoney = 1;
  static constexpr int NormalDiamond = 2;
  static constexpr int VipInfull = 3;
  static constexpr int NoMoney = 4;
  static constexpr int NoEnoughBet = 5;
  static constexpr int NormalQuibPoint = 6;
};

// The top bar of the home screen: the settings button with its strip of entries, the notice bar, and the scripts' gifts
// and activities, through which other panels offer recharges.
class ZQ_LbTopMenuPanel : public HomeMenu {
 public:
  static inline std::array<Vec3, 7> setUpBtnVecPos{};  // the first is where the strip's entries begin
  // The notices are fetched once for the whole process.
  static inline bool s_bGetNotice = false;
  static inline std::string s_noticeContent;

  Ref<GameObject> setupAnchor;
  Ref<UIButton> setup_btn;
  Ref<UISprite> setup_bg_spr;  // the strip
  Ref<UISprite> setup_bg_sprChild;
  Ref<UISprite> setup_bg_spr2;  // its frame
  Ref<UIButton> music_btn;
  Ref<GameObject> musicOpen;
  Ref<UISprite> musicClose;
  Ref<UIButton> yszc_btn;  // privacy
  Ref<UIButton> upload_btn;
  Ref<UIButton> custom_service_btn;
  Ref<UISprite> custom_service_spr;
  Ref<UIButton> changePassword_btn;
  Ref<GameObject> changePassword_go;
  Ref<UIButton> feedback_btn;
  Ref<UIButton> exchange_btn;
  Ref<UISprite> exchange_spr;
  Ref<UIButton> exit_btn;
  std::vector<Ref<UIButton>> setupBtns;  // from right to left
  std::vector<Ref<WidgetTween>> m_setupTweeens;
  Ref<PositionTween> m_tweenTopPart;
  Ref<GameObject> extra_activity_group;
  Ref<GameObject> extra_gift_group;

  Ref<UIButton> BtnNotice;
  Ref<UISprite> notice_mark_spr;
  Ref<UILabel> notice_lab;
  Ref<UISprite> notice_bg_spr;
  Ref<UIPanel> noticeScrollPanel;
  Ref<PositionTween> m_tweenPosNotice;
  int m_iTipLabEable = 0;  // 1: a script has hidden the notice bar

  bool bStarted = false;
  bool bHaveInitLua = false;
  LuaTable luaTable;
  // Only scripts set these.
  bool bNeedExit = false;         // when the next page closes
  bool m_bClickActivity = false;  // the activity panel opens as soon as the scripts are bound

  void Start() override;
  void Init();
  void AdjustPostion();
  void RefreshSetUp();
  void ChangeView();
  void OnClick(GameObject& pressed) override;
  void changePwd(bool needExit);
  void LuaShowActivityWeb();
  void HandleWebClose(const std::string& content) override;
  Ref<GameObject> AddBtnEffUnderWidget(GameObject& parent, UIWidget& target);

  // _Scripts.cpp
  void BindLuaScript();
  void OnDestroy() override;
  // Whether the scripts took it. `kind` is a LobbyCrgeType.
  bool ShowLobbyCrge(int kind);
  void TryShowLobbyMoneyCrge(int kind);
  void TryShowLobbyGemCrge(int kind);
  void ShowLevelUpGunBet();
  void CancelLuaPop();
  void ShowActivePanel();
  void GameBackShowActivity();
  void GetAwardCallBack();
  void OnUpdateClick(GameObject& touched);

  // _Notices.cpp
  void SetContent(const std::string& text);
  void DisplayNotice();
  void setNoticePos(bool up);
  void SetNoticeShow(bool show);

 private:
  struct ScriptFunctions {
    LuaFunction adjustButtons, start, addButtons, cancelPop, onDestroy, showActivities, awardTaken, gameBack,
        showRecharge, levelUpGunBet, touched;
  };

  void Update() override;
  void FixedUpdate() override;
  void FindStripEntries();
  void ShowStrip(bool show);
  void CloseStrip();
  void ToggleStrip();
  void OpenCustomerService();
  void OpenExchange();
  void InitNoticeBar();
  Routine FetchNotices();

  ScriptFunctions script_;
  Ref<GameObject> _topNextBtn;  // the scripts' paging button, which the settings button keeps beside
  Vec3 _settingBtnOffset{0.15f, 0, 0};
  int _backgroundLoadModuleID = -1;
};
