/*
 * Lets the player pick how many pets of one kind to buy, and sends the order. Display sets the
 * kind and its price and starts again at one; each later change of the number goes through
 * Refresh, which brings it back within the limits and redraws buttons, number and cost. Holding
 * plus or minus repeats the step on a timer until the button is released or the panel is disabled.
 * Confirming sends the order and leaves without waiting for the answer.
 */
#include "pets/shop/ZQ_FPBuyFishPanel.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"

using pets::Me;

namespace {

constexpr double kBetweenSteps = 0.2;  // while a button is held

}  // namespace

void ZQ_FPBuyFishPanel::Start() {
  if (!StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) return;
  m_listPropSpr = {prop0_spr, prop1_spr, prop2_spr};
  m_listPropLab = {prop0_lab, prop1_lab, prop2_lab};
  Hide();
}

void ZQ_FPBuyFishPanel::Display(std::shared_ptr<FishPetAttri> fishPetAttri) {
  m_fishPetAttri = std::move(fishPetAttri);
  const FishPetAttri& kind = *m_fishPetAttri;
  m_iUnitPrice = kind.m_iBuyPrice;
  name_lab->SetText(kind.m_szFishName);
  des_lab->SetText(kind.m_szFishDes);
  fish_spr->SetSpriteName(pets::PetSprite(kind.m_iFishId));
  pets::ShowYield(pets::Yield(kind, {}), m_listPropSpr, m_listPropLab);
  // Needs the price set above, from which it works out the limit and the cost.
  ResetBuyNum();
  EnterScene();
}

void ZQ_FPBuyFishPanel::ResetBuyNum() {
  m_iBuyNum = 1;
  Refresh();
}

// Even a player who can't have one may ask for one: the server decides.
void ZQ_FPBuyFishPanel::Refresh() {
  // With 399 at a price of 100 this is 3. A price of 0 would divide by zero, so there the general
  // limit stands in.
  const int affordable = m_iUnitPrice > 0 ? Me().m_iFishMoney / m_iUnitPrice : pets::kMostBoughtAtOnce;
  const int most = std::min({affordable, Me().GetTotalCapacity() - Me().GetAllFishPetNum(), pets::kMostBoughtAtOnce});
  // The lower bound is applied last: with no money or room `most` is 0, yet the number stays 1 and
  // both buttons are off.
  m_iBuyNum = std::max(std::min(m_iBuyNum, most), 1);
  plus_btn->SetInteractable(m_iBuyNum < most);
  minus_btn->SetInteractable(m_iBuyNum > 1);
  buy_num_lab->SetText(m_iBuyNum);
  cost_lab->SetText(m_iUnitPrice * m_iBuyNum);
}

void ZQ_FPBuyFishPanel::ChangeBy(int step) {
  // May overstep for a moment; Refresh corrects it before it is shown.
  m_iBuyNum += step;
  Refresh();
  PlaySound("add_cut_btn");
}

void ZQ_FPBuyFishPanel::OnPress(GameObject& object, bool down) {
  if (!object.Is(plus_btn) && !object.Is(minus_btn)) return;
  const auto step = object.Is(plus_btn) ? &ZQ_FPBuyFishPanel::Increase : &ZQ_FPBuyFishPanel::Decrease;
  // Runs on press and release alike, so a second press can't leave two timers counting.
  CancelLater(step);
  if (!down) return;
  (this->*step)();
  Repeat(step, kBetweenSteps, kBetweenSteps);
}

void ZQ_FPBuyFishPanel::ConfirmBuy() {
  const AquariumShopReqDef order{
      .iItemType = pets::kBuyPet, .iItemID = m_fishPetAttri->m_iFishId, .iItemNum = m_iBuyNum};
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_SHOP_REQ, order);
  LeaveScene();
}

void ZQ_FPBuyFishPanel::OnClick(GameObject& pressed) {
  if (pressed.Is(buy_btn)) ConfirmBuy();
  if (pressed.Is(close_btn)) LeaveScene();
}
