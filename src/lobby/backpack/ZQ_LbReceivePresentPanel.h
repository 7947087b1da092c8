/*
 * Declares the popup for a received present: one shared instance, reached through Instance, whose
 * contents and callback are replaced by each Display.
 */
#pragma once

#include <string>

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;
class UITexture;

// Tells of one present or mail from another player. Its confirmation leads to the next.
class ZQ_LbReceivePresentPanel : public PopUpPanel {
 public:
  static inline Ref<ZQ_LbReceivePresentPanel> m_instance;

  Ref<UIButton> alert_confirm_btn;
  Ref<UILabel> messageContent;
  Ref<UISprite> mask;
  Ref<UITexture> gun_seat_tex;
  Ref<UISprite> goods_spr;
  Ref<UILabel> skill_lab;
  Ref<UILabel> player_name;
  // Holds the callback from Display until the confirm button takes it out, so it runs once for
  // each time it is set.
  MessageCallBack confirmFun;

  static Ref<ZQ_LbReceivePresentPanel> Instance();
  void Start() override;
  void Display(const std::string& playerName, const std::string& content, MessageCallBack confirm, int iPropID);
  void OnClick(GameObject& pressed) override;
};
