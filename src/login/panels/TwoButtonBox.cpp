/*
 * Fills in the box, places its buttons and runs the callback of the pressed one. A button's look
 * and its answer to the submit key follow its place, so PlaceButtons dresses both again at each
 * call.
 */
#include "login/panels/TwoButtonBox.h"

#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "ui/kit/PanelSounds.h"

namespace {

void Dress(UILabel& caption, UISprite& background, bool left) {
  background.SetSpriteName(left ? "zq_btn_com_03" : "lw_login_btn_02");
  caption.SetGradientBottom(Color::Rgb(left ? 0xCBF5FF : 0xFFFECB));
  caption.SetEffectColor(Color::Rgb(left ? 0x002AA2 : 0x006C1C));
  // PlaceButtons dresses one button as left and the other not, so exactly one of them has its
  // submit component enabled.
  background.gameObject->GetAbove<UISubmitButton>()->SetEnabled(!left);
}

}  // namespace

TwoButtonBox::TwoButtonBox(Vec2 rightPlace)
    : m_v3LeftPos(-rightPlace.x, rightPlace.y, 0), m_v3CenterPos(0, rightPlace.y, 0), m_v3RightPos(rightPlace, 0) {}

void TwoButtonBox::Write(const Texts& texts) {
  tips->SetText(texts.title);
  alert_content_lab->SetText(texts.content);
  confirm_lab->SetText(texts.confirm);
  cancel_lab->SetText(texts.cancel);
}

void TwoButtonBox::PlaceButtons(bool yesOrNo, bool convertPos) {
  // A lone button ignores `convertPos`. With a right place of (100, -50), two buttons put confirm
  // at x 100 and cancel at -100. Swapping exchanges these, and a lone confirm stands at 0.
  const bool swapped = yesOrNo && convertPos;
  alert_cancel_btn->SetVisible(yesOrNo);
  alert_cancel_btn->gameObject->SetLocalPosition(swapped ? m_v3RightPos : m_v3LeftPos);
  alert_confirm_btn->gameObject->SetLocalPosition(!yesOrNo ? m_v3CenterPos : swapped ? m_v3LeftPos : m_v3RightPos);
  Dress(*confirm_lab, *confirm_bg, swapped);
  Dress(*cancel_lab, *cancel_bg, !swapped);
}

bool TwoButtonBox::Answer(const GameObject& pressed) {
  if (!pressed.Is(alert_confirm_btn) && !pressed.Is(alert_cancel_btn)) return false;
  PlayButtonSound();
  pressed.Is(alert_confirm_btn) ? confirmCallback() : cancelCallback();
  return true;
}
