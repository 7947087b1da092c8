#pragma once

#include "room/tutorial/GuidanceSystem.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/dialogs/WidgetGuidePanel.h"
#include "ui/framework/WidgetPanelInfo.h"

class Template;
class UITexture;

namespace Kelvaro::Common::GuidanceSystem {

// Covers the screen but for the one control that is to be pressed.
class Step_Mask : public WidgetGuidePanel, public IGuidanceStep {
 public:
  static inline const WidgetPanelInfo kInfo{"NewUserGuide_GuideClickPanel_prefab", 0, false};
  static inline std::shared_ptr<Template> _prefabObj;

  Rect clickRect;
  Ref<UITexture> clickRectTex;
  Ref<UITexture> clickBtnTex;
  bool isClicked = false;
  MessageCallBack ClickCallBack;

  static Ref<Step_Mask> Init(Rect rect, MessageCallBack callBack);
  // About that point, in the world or in the panel; the size counts in the panel's units.
  void SetRect(Rect rect, bool worldSpace);

  Routine ShowPanel();
  Routine WaitClose();
  Routine Guide() override;  // until the control is pressed
  void OnClick(GameObject* go, bool state);
  void CloseGuide() override;
  void JumpGuide() override;

  void InitPanelFiled() override;
  std::vector<Ref<GameObject>> GetBindUIEventObj() override;
  void OnClickGo(GameObject& go) override;
};

}  // namespace Kelvaro::Common::GuidanceSystem
