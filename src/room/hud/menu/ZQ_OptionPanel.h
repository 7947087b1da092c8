#pragma once

#include "room/net/RoomModels.h"
#include "ui/framework/BasePanelNew.h"

class UIButton;
class UISprite;

// The room's menu: a strip that slides out of the top left corner, and folds back when it is left alone.
class ZQ_OptionPanel : public BasePanelNew, public RoomModels {
 public:
  Ref<UIButton> leave_btn;
  Ref<UIButton> fish_table_btn;
  Ref<UIButton> music_btn;  // the settings
  Ref<UIButton> switch_btn;
  Ref<UIButton> rechare_btn;
  Ref<UISprite> arrowControl;
  Ref<UISprite> zhuanhuan_spr;  // on `rechare_btn` in power rooms, where it exchanges
  Ref<UISprite> rechare_spr;
  Ref<PositionTween> tweenPosition;
  bool m_bExtend = false;
  int HIDE_TIME = 10;  // seconds

  void Awake() override;
  void Start() override;
  void Init();
  void CheckHide();
  void OnPress(GameObject& go, bool pressed) override;
  void OnClick(GameObject& go) override;

  // The room's one way back to the lobby.
  void LeaveGame(bool showTips);
  // The lobby goes on to that game when it starts.
  void LeaveForSmallGame(const std::string& code);
  void LoadOnlineGiftPanel();
  // Whether the seat's gold allows another table; it says why not.
  bool CheckSwitchRoom();

 private:
  void AddSlide();
  void Slide(bool out);
  void FoldLater();
  void Toggle();
  void Recharge();
};
