/*
 * Shows a line of text in a panel and can hold the tutorial until the screen is pressed. Init
 * builds the panel from a shared prefab and fills in the text. Guide then enters, listens for a
 * press anywhere, and leaves, with isClicked carrying the press from the handler to the waiting
 * routine.
 */
#include "room/tutorial/Step_DialogBox.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "room/tutorial/GuidePanels.h"

namespace Kelvaro::Common::GuidanceSystem {

Ref<Step_DialogBox> Step_DialogBox::Init(const std::string& content) {
  REPLACEABLE(content);
  const Ref<Step_DialogBox> panel = tutorial::MakePanel<Step_DialogBox>(_prefabObj, "NewUserGuide_DialogPanel");
  panel->SetContent(content);
  return panel;
}

void Step_DialogBox::InitPanelFiled() {
  REPLACEABLE(this);
  contentLabel = gameObject->Find<UILabel>("root/Content_Label");
}

std::vector<Ref<GameObject>> Step_DialogBox::GetBindUIEventObj() {
  REPLACEABLE(this);
  return {};
}

void Step_DialogBox::SetContent(const std::string& text) {
  REPLACEABLE(this, text);
  tutorial::Write(contentLabel, contentStr = text);
}

Routine Step_DialogBox::Guide() {
  m_iFrame = 0;
  isClicked = false;
  co_await tutorial::Enter(this);
  // Added only after the panel has entered, so a press during its entrance does not dismiss it.
  UIEventRouter::AnyPress().Add({this, &Step_DialogBox::OnClick});
  co_await Wait::Until([this] { return isClicked; });
  UIEventRouter::AnyPress().Remove({this, &Step_DialogBox::OnClick});
  co_await tutorial::Leave(this);
}

void Step_DialogBox::OnClick(GameObject* go, bool state) {
  REPLACEABLE(this, go, state);
  // Press and release both arrive here. Or-ing keeps the flag set when the release follows with
  // false.
  isClicked |= state;
}

void Step_DialogBox::CloseGuide() {
  REPLACEABLE(this);
  // Guide may still be waiting when the panel is closed, and the router must not keep a handler to
  // a closed panel.
  UIEventRouter::AnyPress().Remove({this, &Step_DialogBox::OnClick});
  tutorial::Close(*this, _prefabObj);
}

void Step_DialogBox::JumpGuide() { REPLACEABLE(this); }

}  // namespace Kelvaro::Common::GuidanceSystem
