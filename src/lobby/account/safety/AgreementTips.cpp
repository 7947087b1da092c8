#include "lobby/account/safety/AgreementTips.h"

#include "engine/input/BoxCollider.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIToggle.h"
#include "lobby/account/safety/BindingForms.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/PanelRecipe.h"

namespace {

// The agreement's text hangs from the top of its window.
constexpr int kTextWidth = 530;
constexpr int kTextX = -85;
constexpr int kTextTop = 80;

}  // namespace

void AgreementTip::Start() {
  REPLACEABLE(this);
  if (!StartOnce()) return;
  labBoxClider = gameObject->FindDeep("content_scroll")->GetBelow<BoxCollider>(Search::All);
  Hide();
}

void AgreementTip::ShowPanel() {
  REPLACEABLE(this);
  const int height = infoLab->Height();
  labBoxClider->size = {kTextWidth, height, 0};
  labBoxClider->center = {kTextX, kTextTop - height / 2, 0};
  checkStatus = false;
  SetCheckStatus(false);
  Show();
}

void AgreementTip::SetCheckStatus(bool status) {
  REPLACEABLE(this, status);
  checkSprite->SetVisible(status);
}

void AgreementTip::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (IsCheckBox(pressed)) {
    checkStatus = !checkSprite->gameObject->ActiveSelf();
    SetCheckStatus(checkStatus);
  } else if (pressed.Is(quit_btn)) {
    Hide();
    SafetyPanel::LeaveSecurity();
  } else if (pressed.Is(change_bind_data_btn)) {
    OnClickConfirmBtn();
  }
}

void AgreementTip::OnClickConfirmBtn() {
  REPLACEABLE(this);
  if (!checkStatus) return ShowAlert(Refusal());
  Hide();
  OpenForm();
}

Ref<ZQ_LbUnBindTipPanel> ZQ_LbUnBindTipPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbUnBindTipPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

bool ZQ_LbUnBindTipPanel::IsCheckBox(const GameObject& pressed) const { return pressed.Is(private_check); }

void ZQ_LbUnBindTipPanel::OpenForm() { ZQ_LbSetBindPanel::GetInstance()->ShowPanel(); }

Ref<ZQ_LbChangeBindTipPanel> ZQ_LbChangeBindTipPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbChangeBindTipPanel", .anchors = {"CenterAnchor"}}.Instance(m_instance);
}

bool ZQ_LbChangeBindTipPanel::IsCheckBox(const GameObject& pressed) const { return pressed.Is(private_check); }

void ZQ_LbChangeBindTipPanel::OpenForm() { ZQ_LbUnBindPanel::GetInstance()->ShowPanel(); }
