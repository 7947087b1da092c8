/*
 * Asks how many pieces of a prop to use, decompose or sell, and sends the matching request.
 * DisplayUse, DisplayDecompose and DisplaySell each set the kind of action, the texts and an upper
 * limit, then end in Display, which cuts that limit to what the player holds. The two that yield
 * something go through DisplayAdvance, which also stores the yield of one piece for ShowCount. On
 * confirmation SendRequest goes by the stored kind.
 */
#include "lobby/backpack/ZQ_LbUsePanel.h"

#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

namespace {

using Props = ZQ_PropManage;

// Without a yield to show, the prop sits lower; above a yield it moves up by 60 to make room.
constexpr Vec3 kPlaceAlone{0, 50, 0};
constexpr Vec3 kPlaceOverYield{0, 110, 0};

}  // namespace

void ZQ_LbUsePanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce()) return;
  getPropObj = gameObject->FindDeep("getProp");
  singleGoodObj = gameObject->FindDeep("singleGood");
  Hide();
}

// The kind stored here is what SendRequest later goes by, so it must be set on every way of
// opening. An empty picture name leaves the yield sprite as it was.
void ZQ_LbUsePanel::Announce(UseType type, const std::string& title, const std::string& tip,
                             const std::string& yieldPicture) {
  m_iUseType = type;
  panel_title_lab->SetText(title);
  tip_lab->SetText(tip);
  if (!yieldPicture.empty()) ShowPropPicture(*get_prop_spr, yieldPicture);
}

void ZQ_LbUsePanel::DisplayUse(int goodsID) {
  REPLACEABLE(this, goodsID);
  getPropObj->SetActive(false);
  singleGoodObj->SetLocalPosition(kPlaceAlone);
  Announce(kUse, "使用", "", "");
  m_iMaxPropNum = m_iUseMaxNum;
  Display(goodsID);
}

void ZQ_LbUsePanel::DisplayDecompose(int goodsID, int ratio) {
  REPLACEABLE(this, goodsID, ratio);
  Announce(kDecompose, "分解", "分解获得", "prop_486");
  DisplayAdvance(goodsID, ratio);
}

void ZQ_LbUsePanel::DisplaySell(int goodsID, int ratio) {
  REPLACEABLE(this, goodsID, ratio);
  Announce(kSell, "出售", "出售获得", "prop_0_small");
  // The yield of a sale is scaled by CLIENT_BET before it is stored, so ShowCount needs no
  // knowledge of the kind of action.
  DisplayAdvance(goodsID, ratio * ZQ_GlobalData::CLIENT_BET);
}

void ZQ_LbUsePanel::DisplayAdvance(int goodsID, int64_t ratio) {
  REPLACEABLE(this, goodsID, ratio);
  m_iExchangeRatio = ratio;
  getPropObj->SetActive(true);
  singleGoodObj->SetLocalPosition(kPlaceOverYield);
  m_iMaxPropNum = m_iDecomposeMaxNum;
  Display(goodsID);
}

// Expects m_iMaxPropNum to hold the limit of the action already. It is overwritten here by the
// smaller of limit and holding: a limit of 999 with 40 held becomes 40. Each caller therefore has
// to set it afresh, or the last prop's holding would limit the next one.
void ZQ_LbUsePanel::Display(int goodsID) {
  REPLACEABLE(this, goodsID);
  m_iGoodsID = goodsID;
  ShowPropPicture(*goods_spr, Props::IsSeasonCouponsProp(goodsID) ? "prop_488" : fmt::format("prop_{}", goodsID));
  goods_spr->MakePixelPerfect();
  if (const auto prop = Props::GetPropDes(goodsID)) goods_name_lab->SetText(prop->GetPropName());
  m_iMaxPropNum = std::min(m_iMaxPropNum, lobby::Player().GetPropNum(goodsID));
  m_iCurPropNum = m_iMinProp;
  ShowCount();
  minus_btn->SetInteractable(false);
  plus_btn->SetInteractable(true);
  Show();
  PlayPanelOpenSound();
}

void ZQ_LbUsePanel::AddPropNum(int num) {
  REPLACEABLE(this, num);
  SetCount(m_iCurPropNum + num, *minus_btn, *plus_btn);
  ShowCount();
}

void ZQ_LbUsePanel::ShowCount() {
  prop_num_lab->SetText(m_iCurPropNum);
  // The ratio is 64 bits wide, which makes the product so too: 3 pieces at 1,000,000,000 give
  // 3,000,000,000, more than an int holds.
  get_prop_num->SetText(Stringutil::GetNumText(m_iCurPropNum * m_iExchangeRatio, true));
}

void ZQ_LbUsePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (CountClick(pressed)) return;
  if (!pressed.Is(confirm_btn) && !pressed.Is(close_btn)) return;
  // Only confirming sends something; both buttons then share the sound and the hiding below.
  if (pressed.Is(confirm_btn)) SendRequest();
  PlayPanelCloseSound();
  Hide();
}

// Season coupons have a request of their own for selling, so they are tested before the general
// sale. When decomposed or used they go the common way. With kNone nothing is sent.
void ZQ_LbUsePanel::SendRequest() const {
  if (m_iUseType == kSell && Props::IsSeasonCouponsProp(m_iGoodsID)) {
    ZQ_LbHttpMsgReq::SendSeasonCouponSellChip(m_iGoodsID, m_iCurPropNum);
  } else if (m_iUseType == kSell) {
    ZQ_LbHttpMsgReq::SendSellChip(m_iGoodsID, m_iCurPropNum);
  } else if (m_iUseType == kDecompose) {
    ZQ_LbHttpMsgReq::SendDecomposeChip(m_iGoodsID, m_iCurPropNum);
  } else if (m_iUseType == kUse) {
    ZQ_LbHttpMsgReq::SendUseElixir(m_iGoodsID, m_iCurPropNum);
  }
}
