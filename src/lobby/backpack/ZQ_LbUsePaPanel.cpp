/*
 * Exchanges a held prop for one of three cards at separate prices. Start reads the prices, Display
 * takes the number held, and onSelect turns both into the range of cards that can be bought. The
 * count can be changed by buttons, through AddPropNum, or by the slider, through sliderchange;
 * m_isDragValueChange keeps the first way from setting off the second. Confirming sends the card's
 * ID and the number of cards, not the number of props spent.
 */
#include "lobby/backpack/ZQ_LbUsePaPanel.h"

#include "data/config/ZQ_GameExtraConfig.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISlider.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

void ZQ_LbUsePaPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce()) return;
  const auto& prices = ZQ_GameExtraConfig::Instance()->ExMaConfig;
  Ratio1 = prices.MA_QL;
  Ratio2 = prices.MA_ZQ;
  Ratio3 = prices.MA_XW;
  slider_num->onChange.Add({this, &ZQ_LbUsePaPanel::sliderchange});
  slider_num->onDragFinished.Add({this, &ZQ_LbUsePaPanel::refreshbtn});
  Hide();
}

void ZQ_LbUsePaPanel::DisplayUse(int goodsID) {
  REPLACEABLE(this, goodsID);
  m_isDragValueChange = true;
  Display(goodsID);
}

void ZQ_LbUsePaPanel::Display(int goodsID) {
  REPLACEABLE(this, goodsID);
  m_iGoodsID = goodsID;
  label_select_1->SetText(Ratio1);
  label_select_2->SetText(Ratio2);
  label_select_3->SetText(Ratio3);
  m_iUseMaxNum = lobby::Player().GetPropNum(goodsID);
  prop_havenum_lab->SetText(m_iUseMaxNum);
  Show();
  PlayPanelOpenSound();
  // Comes last, since it works out the range from m_iUseMaxNum, which was set just above.
  onSelect(1);
}

int ZQ_LbUsePaPanel::GetRatio(int index) {
  REPLACEABLE(this, index);
  const int ratios[] = {Ratio1, Ratio2, Ratio3};
  return index >= 1 && index <= 3 ? ratios[index - 1] : 1;
}

int ZQ_LbUsePaPanel::GetPAID(int index) {
  REPLACEABLE(this, index);
  // The three card IDs directly follow m_sc_iMythicalAnimalsCard, so index 2 gives that ID plus 2.
  return index >= 1 && index <= 3 ? ZQ_PropManage::m_sc_iMythicalAnimalsCard + index : 1;
}

void ZQ_LbUsePaPanel::onSelect(int index) {
  REPLACEABLE(this, index);
  m_iCurSlect = index;
  spr_kuang1->SetVisible(index == 1);
  spr_kuang2->SetVisible(index == 2);
  spr_kuang3->SetVisible(index == 3);
  const int ratio = GetRatio(index);
  // Whole cards only: 25 props at a price of 10 allow 2 cards. A price of zero or less gives none
  // and avoids the division.
  m_iMaxPropNum = ratio > 0 ? m_iUseMaxNum / ratio : 0;
  // With a single affordable card the minimum is 0, so the slider still has a range to move over,
  // from 0 to 1.
  m_iMinProp = m_iMaxPropNum > 1 ? 1 : 0;
  // Takes the count back to zero before SetCount applies the new range, so nothing carries over
  // from the card chosen before.
  AddPropNum(-m_iCurPropNum);
  slider_num->SetEnabled(m_iMaxPropNum > 0);
}

void ZQ_LbUsePaPanel::AddPropNum(int num) {
  REPLACEABLE(this, num);
  m_iCurPropNum += num;
  refreshbtn();
  ShowOnSlider();
  prop_num_lab->SetText(m_iCurPropNum);
}

void ZQ_LbUsePaPanel::ShowOnSlider() {
  const int range = m_iMaxPropNum - m_iMinProp;
  // Lowered around SetValue so that sliderchange ignores a change made by code. Otherwise it would
  // work out the count again from a rounded fraction and might cut it down by one.
  m_isDragValueChange = false;
  slider_num->SetValue(range > 0 ? static_cast<float>(m_iCurPropNum - m_iMinProp) / range : 0);
  m_isDragValueChange = true;
}

void ZQ_LbUsePaPanel::refreshbtn() {
  REPLACEABLE(this);
  SetCount(m_iCurPropNum, *btn_down, *btn_up);
}

void ZQ_LbUsePaPanel::sliderchange() {
  REPLACEABLE(this);
  if (m_iMaxPropNum < 1 || !m_isDragValueChange) return;
  // The fraction is cut off, not rounded: with a range of 1 to 5, a slider at 0.6 gives 1 +
  // int(2.4) = 3, and 5 is reached only at the very end.
  m_iCurPropNum = m_iMinProp + static_cast<int>(slider_num->GetValue() * (m_iMaxPropNum - m_iMinProp));
  prop_num_lab->SetText(m_iCurPropNum);
}

void ZQ_LbUsePaPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (CountClick(pressed)) return;
  if (pressed.Is(btn_select_1)) return onSelect(1);
  if (pressed.Is(btn_select_2)) return onSelect(2);
  if (pressed.Is(btn_select_3)) return onSelect(3);
  if (pressed.Is(confirm_btn)) {
    if (m_iMaxPropNum < 1) {
      return ShowAlert(
          fmt::format("{}不足，兑换一张需要{}个", ZQ_PropManage::getItemName(m_iGoodsID), GetRatio(m_iCurSlect)));
    }
    if (m_iCurPropNum < 1) return ShowAlert("请选择兑换的数量");
    ZQ_LbHttpMsgReq::SendUseExPa(GetPAID(m_iCurSlect), m_iCurPropNum);
  } else if (!pressed.Is(close_btn)) {
    return;
  }
  PlayPanelCloseSound();
  Hide();
}
