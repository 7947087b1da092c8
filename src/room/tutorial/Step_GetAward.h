/*
 * Declares the closing panel and the step around the game's award pop-up. For the first, the order
 * is Init, ShowPanel, WaitClick, WaitHide; for the second, Init, ShowPanel, WaitClose, Guide.
 * Neither shows or waits for anything until its routines are awaited in turn.
 */
#pragma once

#include "net/records/lobby/GetAwardStruct.h"
#include "room/tutorial/GuidanceSystem.h"
#include "ui/dialogs/WidgetGuidePanel.h"
#include "ui/framework/WidgetPanelInfo.h"

class Template;
class UILabel;
class UISprite;

namespace Kelvaro::Common::GuidanceSystem {

// The tutorial's end, with what it awards.
class Step_GetAwardPanel : public WidgetGuidePanel, public IGuidanceStep {
 public:
  static inline const WidgetPanelInfo kInfo{"NewUserGuide_FinishPanel_prefab", 0, false};
  static inline std::shared_ptr<Template> s_goPrefabObj;

  int m_iFrame = 0;
  Ref<UILabel> contentLabel;
  std::string contentStr;
  // Starts false and is never lowered again, so a panel serves for one click; a new one is made by
  // Init.
  bool isClicked = false;
  std::string m_sPropName_0;
  Ref<UISprite> m_sprProp_0;
  std::string m_sPropNum_0;
  Ref<UILabel> m_lblPropNum_0;
  std::string m_sPropName_1;
  Ref<UISprite> m_sprProp_1;
  std::string m_sPropNum_1;
  Ref<UILabel> m_lblPropNum_1;
  Ref<GameObject> m_goTakeBtn;

  static Ref<Step_GetAwardPanel> Init(const std::string& content, int propID0, int propID1, int num0, int num1);
  void SetContent(const std::string& text);
  // The first id goes with the first number and the second with the second. All four are ints, so
  // a mix-up would compile.
  void SetAward(int propID0, int propID1, int num0, int num1);

  Routine ShowPanel();
  Routine WaitClick();
  Routine WaitHide();
  Routine Guide() override;
  void CloseGuide() override;
  void JumpGuide() override;

  void InitPanelFiled() override;
  std::vector<Ref<GameObject>> GetBindUIEventObj() override;
  void OnClickGo(GameObject& go) override;
};

// The game's award pop-up as a step.
class Step_GetAward : public Object, public IGuidanceStep {
 public:
  GetAwardStruct award;
  // Raised by the pop-up's callback and not reset, which makes each step good for one showing.
  bool isClose = false;

  static std::shared_ptr<Step_GetAward> Init(const std::shared_ptr<GetAwardStruct>& award);
  void SetAwardStruct(const GetAwardStruct& award);

  Routine ShowPanel();
  Routine WaitClose();
  Routine Guide() override;
  void CloseGuide() override;
  void JumpGuide() override;
};

}  // namespace Kelvaro::Common::GuidanceSystem
