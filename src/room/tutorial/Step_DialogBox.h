/*
 * Declares the panel for the guide's words, which is both a widget and a tutorial step. A caller
 * may await Guide to have the text dismissed by a press, or just create the panel and hide it
 * later, as step 2 does.
 */
#pragma once

#include "room/tutorial/GuidanceSystem.h"
#include "ui/dialogs/WidgetGuidePanel.h"
#include "ui/framework/WidgetPanelInfo.h"

class Template;
class UILabel;

namespace Kelvaro::Common::GuidanceSystem {

// What the tutorial's guide says.
class Step_DialogBox : public WidgetGuidePanel, public IGuidanceStep {
 public:
  static inline const WidgetPanelInfo kInfo{"NewUserGuide_DialogPanel_prefab", 0, false};
  // One prefab for all instances; Init and CloseGuide both hand it to the tutorial helpers.
  static inline std::shared_ptr<Template> _prefabObj;

  int m_iFrame = 0;
  Ref<UILabel> contentLabel;
  std::string contentStr;
  bool isClicked = false;

  static Ref<Step_DialogBox> Init(const std::string& content);
  void SetContent(const std::string& text);
  Routine Guide() override;  // until the screen is touched anywhere
  void OnClick(GameObject* go, bool state);
  void CloseGuide() override;
  void JumpGuide() override;

  void InitPanelFiled() override;
  std::vector<Ref<GameObject>> GetBindUIEventObj() override;
};

}  // namespace Kelvaro::Common::GuidanceSystem
