/*
 * Writes the texts of the page that buys and of the page that tops up. The coupon has to be chosen
 * before they are made, since its discount goes into the prices. Two units meet here: Cost and the
 * discount are in whole points, while the balance and the top-up package are in hundredths and are
 * divided before they are shown.
 */
#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"

using namespace payments;

// In whole points, before any coupon.
float ZQ_QuibPointPanel::Cost() const {
  // A count of 0 or less is priced as one piece.
  return ZQ_InfullProfiles::GetProductInfoByItemID(m_itemId).f_Price * std::max(m_iProductCount, 1);
}

std::string ZQ_QuibPointPanel::Goods() const {
  const std::string name = ZQ_InfullProfiles::GetProductInfoByItemID(m_itemId).m_szName;
  return m_iProductCount > 1 ? fmt::format("{}x{}", name, m_iProductCount) : name;
}

// The texts use this number both as points and as yuan: 5000 hundredths are 50 points for 50 yuan.
int ZQ_QuibPointPanel::PackagePoints() const { return _quibPointHelper.m_iQuibPointInfullAmount / kHundredths; }

void ZQ_QuibPointPanel::SetConfirmBuyText() {
  REPLACEABLE(this);
  describe_label->SetVisible(true);
  describe_label->SetText(GenerateDescribeText());
  quibPoint_label->SetVisible(true);
  SetQuibPointLabel();
}

std::string ZQ_QuibPointPanel::GenerateDescribeText() {
  REPLACEABLE(this);
  if (m_itemId == kNoItem) return "";
  const bool tickets = m_isBuyWithSarvoCoin;
  // The coupon lowers a price in points but not one in tickets. At a cost of 50 with a coupon of
  // 5, the text says 45 points, or 500 tickets.
  const float cost = tickets ? Cost() * kTicketsAPoint : Cost() - m_iCurSelectDisCount;
  std::string text = fmt::format("{}[FFFB00]{}[-]\n需消耗[FFFB00]{}{}[-]\n是否确认购买？", tickets ? "兑换" : "购买",
                                 Goods(), cost, tickets ? "抽奖券" : "点券");
  if (m_bNeedMoreQuibPoint && !tickets) text += fmt::format("\n是否充值[FFFB00]{}元[-]点券来补足?", PackagePoints());
  return text;
}

void ZQ_QuibPointPanel::SetQuibPointLabel() {
  REPLACEABLE(this);
  if (PaysWithTickets()) {
    return quibPoint_label->SetText(fmt::format("(当前：{}抽奖券, 兑换后剩余：{}抽奖券）", m_curSarvoCoinNum,
                                                NeedMoreSarvoCoin(m_curSarvoCoinNum, PriceInPoints())));
  }
  const int topUp = m_bNeedMoreQuibPoint ? _quibPointHelper.m_iQuibPointInfullAmount : 0;
  const int price = ZQ_InfullProfiles::GetInfullNum(m_itemId) * m_iProductCount * (kHundredths / kTenthsPerYuan);
  // All terms are in hundredths. A balance of 2000, a top-up of 5000, a coupon of 5 and a price of
  // 5000 give 2000 + 5000 + 500 - 5000 = 2500, shown as 25 points.
  m_afterQuibPoint = m_curQuibPoint + topUp + m_iCurSelectDisCount * kHundredths - price;
  if (m_curQuibPoint == 0 && m_afterQuibPoint == 0) return quibPoint_label->SetText("");
  quibPoint_label->SetText(fmt::format("(当前：{}{}{}点券）", m_curQuibPoint / kHundredths,
                                       m_bNeedMoreQuibPoint ? "点券, 充值购买后剩余：" : "点券, 购买后剩余：",
                                       m_afterQuibPoint / kHundredths));
}

void ZQ_QuibPointPanel::SetGetQuibPointText() {
  REPLACEABLE(this);
  fillQuibPoint_label->SetText(GenerateQuibPointTipsText());
  goods_label->SetText(
      fmt::format("[FFFB00]{}[-]需[FFFB00]{}点券[-]，补足后立即购买", Goods(), Cost() - m_iCurSelectDisCount));
  point_label->SetText(fmt::format("{}点券", PackagePoints()));
  recommendAmount_label->SetText(fmt::format("{}元", PackagePoints()));
}

std::string ZQ_QuibPointPanel::GenerateQuibPointTipsText() {
  REPLACEABLE(this);
  if (m_itemId == kNoItem) return "";
  // A cost of 50 against a balance of 1200 hundredths and a coupon of 5 leaves 50 - 12 - 5 = 33
  // points missing.
  const float missing = Cost() - m_curQuibPoint / kHundredths - m_iCurSelectDisCount;
  return fmt::format("您的点券不足，还需{}点券，是否立即购买{}点券", missing, PackagePoints());
}
