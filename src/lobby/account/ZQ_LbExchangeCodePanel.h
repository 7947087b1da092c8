#pragma once

#include "engine/core/Maths.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIInput;
class UILabel;
class UISprite;
class UITexture;

// Takes codes for rewards, and those with which another game's account moves here. While such a move is on offer, it
// also shows the player's bind code, which the server renews when its time is up.
class ZQ_LbExchangeCodePanel : public PopUpPanel {
 public:
  static constexpr int margin = 20;  // of the log viewer

  Ref<UIButton> close_btn;
  Ref<UIButton> confirm_btn;
  Ref<UIInput> exchange_code_input;
  Ref<UILabel> bind_pwd_lab;  // the bind code
  Ref<UILabel> tip_lab_20_gem;
  Ref<UILabel> tip_lab_50_gem;
  Ref<UISprite> copyBindCode;
  Ref<UISprite> copyLUMIO;
  Ref<GameObject> totalObj;  // the bind code with all around it
  Ref<GameObject> lumiogzh;  // the operator's social account
  Ref<UITexture> alert_bg_spr;
  Ref<UILabel> tip_title_gem;
  Ref<UISprite> line;
  Ref<UISprite> inputBg;
  Ref<UISprite> panelBg;
  Ref<UISprite> paste;
  Ref<UILabel> lumioname;
  Ref<UILabel> exchange_title;
  Ref<UILabel> title_spr;

  // The hidden viewer of a day's log, in pixels from the top left of the screen.
  bool logEnable = false;
  Vec2 scrollPosition{0};
  Rect windowRect;
  Rect titleBarRect{0, 0, 10000, 20};

  ZQ_LbExchangeCodePanel();
  void Start() override;
  // Lays the panel out by whether moves are on offer.
  void init();
  void Display();
  void Refresh();
  void RefreshCountDown();
  void OnClick(GameObject& pressed) override;

 private:
  void Submit(const std::string& code);
  void AskToMigrate(const std::string& code);
  void ShowLog(const std::string& code);
  void PlaceLog();
  void HideLog();

  Ref<GameObject> log_;
};
