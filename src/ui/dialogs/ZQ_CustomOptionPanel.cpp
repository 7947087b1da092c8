/*
 * Puts a question and two answers into one shared pop-up, and runs the callback of the answer that
 * is pressed.
 */
#include "ui/dialogs/ZQ_CustomOptionPanel.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "ui/framework/PanelRecipe.h"

Ref<ZQ_CustomOptionPanel> ZQ_CustomOptionPanel::Instance() {
  REPLACEABLE();
  return PanelRecipe{"ZQ_CustomOptionPanel", -500}.Instance(m_instance);
}

void ZQ_CustomOptionPanel::Start() {
  REPLACEABLE(this);
  if (StartOnce(Fade{0.1f})) Hide();
}

void ZQ_CustomOptionPanel::Display(const std::string& des, const std::string& labBtnA, const std::string& labBtnB,
                                   Action callBackA, Action callBackB) {
  REPLACEABLE(this, des, labBtnA, labBtnB, callBackA, callBackB);
  content->SetText(des);
  labA->SetText(labBtnA);
  labB->SetText(labBtnB);
  // A later `Display` replaces both, so the callbacks of a question left unanswered never run.
  customFunA = callBackA;
  customFunB = callBackB;
  EnterScene();
}

void ZQ_CustomOptionPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(quit_btn)) {
    LeaveScene();
    // Leaving by this button answers nothing: neither callback runs, and both are dropped with
    // whatever they hold.
    customFunA = customFunB = nullptr;
  } else if (pressed.Is(customBtnA) || pressed.Is(customBtnB)) {
    pressed.Is(customBtnA) ? customFunA() : customFunB();
    LeaveScene();
  }
}
