#pragma once

#include <array>

#include "ui/framework/BasePanel.h"

class UIButton;
class UISprite;
class UITable;

// The chooser of the nine expressions. What is sent comes back from the server, and shows in the sender's bubble.
class ZQ_ChatPanel : public BasePanel {
 public:
  Ref<UITable> expression_table;
  Ref<UISprite> expression_bg_spr;
  Ref<UIButton> one_expression_btn;  // the model of the nine
  Ref<UISprite> mask;
  bool m_bAllowUseExpression = false;
  std::vector<Ref<GameObject>> m_listExpressionBtn;
  bool bStarted = false;
  std::array<std::string, 9> m_arrExpressionName{"bbb", "bf", "pf", "dno", "gxfc", "hd", "mbdl", "pc", "rjbzd"};

  void Start() override;
  void Init();
  void ShowPanel(bool bIsShow);  // toggles it, whatever it is given
  void OnClick(GameObject& go) override;

  bool CheckUseExpression();
  void AllowUseExpression();
  // After something has been sent: closes the panel, and refuses more for five seconds.
  void Rest();

 private:
  void AddButton(int index);
};
