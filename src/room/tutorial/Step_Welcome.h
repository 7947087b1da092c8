#pragma once

#include "room/tutorial/GuidanceSystem.h"
#include "ui/dialogs/WidgetGuidePanel.h"
#include "ui/framework/WidgetPanelInfo.h"

class Template;
class UILabel;

namespace Kelvaro::Common::GuidanceSystem {

// Welcomes a newcomer, and lets one who knows the game skip the tutorial.
class Step_Welcome : public WidgetGuidePanel, public IGuidanceStep, public IGuidanceChooseStep {
 public:
  static inline const WidgetPanelInfo kInfo{"NewUserGuide_WelcomePanel_prefab", 0, false};
  static inline std::shared_ptr<Template> m_prefabObj;

  Ref<GameObject> m_NextBtnObj;
  Ref<GameObject> m_CancelBtnObj;
  Ref<UILabel> m_SecondTitleLabel;
  std::string m_SecondTitleStr;
  Ref<UILabel> m_ContentLabel;
  std::string m_ContentStr;
  Ref<UILabel> m_NextBtnLabel;
  std::string m_NextBtnStr;
  Ref<UILabel> m_CancelBtnLabel;
  std::string m_CancelBtnStr;
  bool m_IsClicked = false;
  bool m_IsGotoNextStep = false;

  static Ref<Step_Welcome> Init(const std::string& secondTitle, const std::string& content, const std::string& next,
                                const std::string& cancel);
  void SetSecondTitle(const std::string& text);
  void SetContent(const std::string& text);
  void SetNextBtnStr(const std::string& text);
  void SetCancelBtnStr(const std::string& text);

  // These two return when the panel is there, and when it is gone.
  Routine ShowPanel();
  Routine WaitClose();
  Routine Guide() override;  // until a button is pressed
  bool CheckChooseResult() override;
  void SetChooseResult(bool result);
  void CloseGuide() override;
  void JumpGuide() override;

  void InitPanelFiled() override;
  std::vector<Ref<GameObject>> GetBindUIEventObj() override;
  void OnClickGo(GameObject& go) override;
};

}  // namespace Kelvaro::Common::GuidanceSystem
