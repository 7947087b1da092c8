#pragma once

#include <array>
#include <string>

#include "engine/core/Clock.h"
#include "engine/lua/LuaTable.h"
#include "lobby/home/HomeMenu.h"

class UIButton;
class UILabel;
class UISprite;

// The left column of the home screen. It decides which of the lobby's own features have a button there, and hands those
// to the scripts' activity panel, which lays them out.
class ZQ_LbLeftMenuPanel : public HomeMenu {
 public:
  static constexpr const char* LB_CALL_FIRST_INFULL_PANEL = "lbCallFirstInfullPanel";
  static constexpr const char* LB_CALL_INVEST = "lbCallInvest";

  static inline std::array<Vec3, 10> leftBtnVecPos{};  // for scripts; the first is the welfare button's

  Ref<UIButton> month_card_btn;
  Ref<UILabel> activity_tip_lab;
  Ref<UIButton> fuli_btn;  // the welfare centre
  Ref<UISprite> hongdian_fuli;
  Ref<UIButton> pig_btn;
  Ref<UILabel> pig_gold_lab;
  Ref<UIButton> Bindaccount_btn;
  Ref<UILabel> user_type_lab;
  Ref<UILabel> carnival_tip_lab;
  Ref<UIButton> vip_lott_btn;
  Ref<UIButton> vip_btn;
  Ref<UILabel> pig_tip;
  Ref<UIButton> quibBindBtn;
  Ref<UILabel> time_lab;
  Ref<UISprite> receive_spr;
  Ref<PositionTween> m_tweenLeftPart;

  int forceOver = -1;
  int m_iReceiveGoldMoney = 0;
  std::array<int, 5> m_iTipLabEable{};  // from slot 1: the tips that showed before the chooser view hid them
  bool isStarted = false;
  int leftTimeSecond = 0;  // of the newcomers' package, at `recodeTime`
  DateTime recodeTime;

  void Start() override;
  void OnDestroy() override;
  void BindLuaScript();
  void Init();
  void ShowFuLiBtn();
  void ShowPanel(bool show);
  // The top menu follows.
  void ChangeView();
  // Does nothing unless a script replaces it.
  void AdjustPostion();
  bool SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) override;
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override;

  void InitPigBtnStatus();
  void OnGetPigYinhInfo();
  void OnOpenPig();
  std::string GetGoldString(int64_t gold);
  void SetFuliHongDian(bool show);
  void OnInfullSuccess();
  void OfferVipLottery();
  bool IfShowFirstCrgeBtn();

  // _Actions.cpp
  void OnClick(GameObject& pressed) override;
  void LuaOnClick(Ref<GameObject> go);
  void OnBindAccount();
  void MoveMoney(int gold);
  void EnterRoomTips();
  void EnterRoom();

  Routine GetPackageInfoWWW();
  // Whether the newcomers' package is still to be waited for.
  bool updateNewerTxt();

  void ShowRankWeb();
  void ShowRimuActivityWeb();
  void ShowTolkActivityWeb();
  void ShowExchangeVCoinWeb();
  void HandleWebClose(const std::string& content) override;
  std::string GetCarvelActiveParam();

  // The daily pop-ups. The last two tell whether theirs is due, and mark it as done for today.
  void CheckMailBox();
  void setForceOver(int value);
  bool forceSuperTask();
  bool forceLucky();

 private:
  void Offer(UIButton& button, int activity, bool offered = true);
  void OfferInVipGroup(UIButton& button, int activity);
  void SetUpPublisherBinding();
  void RemindOfActivityCoins();
  void ShowAccountType();
  void OpenPiggyBank();
  void OpenActivityPage(const std::string& path);

  LuaTable _luaTable;
  LuaFunction _luaAddBtn;
  LuaFunction _luaAddBtnToUnion;
  bool _haveInitLua = false;
};
