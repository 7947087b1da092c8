#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIInput;
class UILabel;

// Asks an account that has none yet for its owner's name and identity number. Rooms open it too.
class ZQ_LbAccountCertificationPanel : public PopUpPanel {
 public:
  static constexpr int kNoItem = -1;

  static inline Ref<ZQ_LbAccountCertificationPanel> m_instance;
  static inline int m_iWaitForCrgeItemID = kNoItem;  // the purchase that goes on after a certification

  Ref<UIInput> name_input;
  Ref<UIInput> id_input;
  Ref<UIButton> btn_quit;
  Ref<UIButton> btn_commit;
  Ref<UILabel> label_name;
  Ref<UILabel> label_id;
  bool bNeedExit = false;  // closing it unanswered leaves the game

  static Ref<ZQ_LbAccountCertificationPanel> GetInstance();
  void Start() override;
  void ShowPanel(bool needExit);
  void Display();
  void Hide() override;
  void SetInputEnable(UIInput& input, bool enable);
  void OnClick(GameObject& pressed) override;
  void OnCommitTimeOut();

 private:
  void Quit();
  void Commit();
};
