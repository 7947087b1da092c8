/*
 * Shows one received prop with its sender and a text, and runs a callback once the player
 * confirms. Display fills the widgets and keeps the callback, and OnClick hides the panel before
 * calling it, so the callback may open the same panel again.
 */
#include "lobby/backpack/ZQ_LbReceivePresentPanel.h"

#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PropSlots.h"

using Props = ZQ_PropManage;

Ref<ZQ_LbReceivePresentPanel> ZQ_LbReceivePresentPanel::Instance() {
  REPLACEABLE();
  return PanelRecipe{.name = "ZQ_LbReceivePresentPanel", .anchors = {"Anchor"}}.Instance(m_instance);
}

void ZQ_LbReceivePresentPanel::Start() {
  REPLACEABLE(this);
  if (StartOnce(Fade{0.1f})) Hide();
}

void ZQ_LbReceivePresentPanel::Display(const std::string& playerName, const std::string& content,
                                       MessageCallBack confirm, int iPropID) {
  REPLACEABLE(this, playerName, content, confirm, iPropID);
  player_name->SetText(playerName);
  messageContent->SetText(content);
  gun_seat_tex->SetVisible(false);
  const bool isBook = Props::isBook(iPropID);
  ShowPropPicture(*goods_spr, isBook ? Props::getBookBaseSprite(iPropID) : BagPicture(iPropID));
  skill_lab->SetVisible(isBook);
  skill_lab->SetText(Props::getBookLevel(iPropID));
  confirmFun = confirm;
  Show();
  m_tweenAlpha->Replay();
}

void ZQ_LbReceivePresentPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(alert_confirm_btn)) return;
  Hide();
  // The member is emptied before the call. If the callback runs Display for a next present, the
  // new callback it stores survives; clearing the member after the call would wipe it.
  std::exchange(confirmFun, {})();
}
