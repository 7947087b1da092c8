#pragma once

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;

// Invites a guest to bind the account to one of the channel, for a reward. The channel's own login does it.
class ZQ_LbAgentBindAccountPanel : public PopUpPanel {
 public:
  static inline Ref<ZQ_LbAgentBindAccountPanel> m_instance;

  Ref<UIButton> btn_quit;
  Ref<UIButton> btn_confirm;
  Ref<UILabel> num_gold;
  Ref<UILabel> num_gem;
  MessageCallBack closeCb;  // when the player declines

  static Ref<ZQ_LbAgentBindAccountPanel> GetInstance();
  void Start() override;
  void Display(MessageCallBack closeCallBack);
  void Hide() override;
  void OnClick(GameObject& pressed) override;

 private:
  void GoToChannelLogin();
};
