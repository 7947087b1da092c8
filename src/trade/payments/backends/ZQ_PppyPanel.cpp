/*
 * Finds out which way the player pays and passes it to one callback. `Display` keeps the item, the
 * remembered way and the callback, then `CheckPrice` asks the server about the price and either
 * answers by itself or opens the panel. `OnClick` then switches between the modes or ends in
 * `Choose`.
 */
#include "trade/payments/backends/ZQ_PppyPanel.h"

#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/http/InvokeHelper.h"
#include "requests/AwaitedPage.h"
#include "trade/payments/PayAddress.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/backends/ZQ_InfullBase.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

Ref<ZQ_PppyPanel> ZQ_PppyPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{"ZQ_PppyPanel", -80}.Instance(m_instance);
}

bool ZQ_PppyPanel::CheckIsActive() {
  REPLACEABLE();
  return m_instance && m_instance->gameObject->ActiveInHierarchy();
}

void ZQ_PppyPanel::Start() {
  REPLACEABLE(this);
  // A second call must stop here, or it would hide a panel that is already open.
  if (std::exchange(m_bStart, true)) return;
  StartOnce(Grow{}, Fade{.method = kLinear});
  Hide();
  Log::Info("state = {}", static_cast<int>(m_status));
}

void ZQ_PppyPanel::Display(int itemId, int defaultWay, PppyDelegate pCallback) {
  REPLACEABLE(this, itemId, defaultWay, pCallback);
  Log::Info("state = {}", static_cast<int>(m_status));
  m_iItemId = itemId;
  m_iDefaultWay = defaultWay;
  pppyCallback = pCallback;
  InvokeHelper::inst()->StartRoutine(CheckPrice(this));
}

// It runs on the helper, since the panel is inactive meanwhile; so the panel may be gone with its scene at the end.
Routine ZQ_PppyPanel::CheckPrice(Ref<ZQ_PppyPanel> panel) {
  const auto request = AskPage(PayAddress::Web("/game/getItemJG.do").With("itemId", panel->m_iItemId).Text());
  co_await request->Done();
  Log::Info("{}", request->Body());
  if (!panel) co_return;
  const bool isKnown = request->Succeeded() && request->Body().starts_with("ok_");
  const bool isDear = isKnown && str::Contains(request->Body(), "high");
  // It matters only that a way is remembered, not which: a stored 0 still answers with Lumio. A
  // failed request or a reply without "ok_" skips this and opens the panel with both ways.
  if (isKnown && !isDear && panel->m_iDefaultWay != ZQ_InfullBase::kNoWay)
    co_return panel->pppyCallback(ZQ_InfullBase::kLumio);
  panel->ChangeMode(isDear ? kPelagoFirst : kBoth);
  panel->ShowPanel();
}

void ZQ_PppyPanel::ChangeMode(int type) {
  REPLACEABLE(this, type);
  currentMode = type;
  // `kBoth` puts the two ways side by side at x -133 and 133. `kPelagoFirst` shows Pelago with
  // `more_btn`, and `kLumioAlone` has just Lumio, in the middle.
  more_btn->SetVisible(type == kPelagoFirst);
  alert_vq_btn->SetVisible(type != kPelagoFirst);
  alert_qx_btn->SetVisible(type == kBoth || type == kPelagoFirst);
  alert_vq_btn->gameObject->SetLocalPosition({type == kBoth ? -133 : 0, -12, 0});
  alert_qx_btn->gameObject->SetLocalPosition(type == kBoth ? Vec3(133, -12, 0) : Vec3(0, 12, 0));
}

void ZQ_PppyPanel::ShowPanel() {
  REPLACEABLE(this);
  // A panel still on its way out is hidden first, so that it enters from the hidden state.
  if (m_status == LEAVEING_SCREEN) Hide();
  EnterScene();
  PlayPanelOpenSound();
}

void ZQ_PppyPanel::HidePanel() {
  REPLACEABLE(this);
  LeaveScene();
  PlayPanelCloseSound();
  ZQ_InfullManager::AnnounceWindowClosed();
}

void ZQ_PppyPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(alert_qx_btn)) {
    Choose(ZQ_InfullBase::kPelago);
  } else if (pressed.Is(alert_vq_btn)) {
    Choose(ZQ_InfullBase::kLumio);
  } else if (pressed.Is(alert_cancel_btn)) {
    // Cancel goes back one step: `kLumioAlone` is reached through `more_btn`, so it returns to the
    // mode that has that button. From the other modes it answers `kNoWay`.
    currentMode == kLumioAlone ? ChangeMode(kPelagoFirst) : Choose(ZQ_InfullBase::kNoWay);
  } else if (pressed.Is(more_btn)) {
    ChangeMode(kLumioAlone);
  }
}

void ZQ_PppyPanel::Choose(int way) {
  // The callback has the choice before `HidePanel` announces that the window is closed.
  pppyCallback(way);
  HidePanel();
}
