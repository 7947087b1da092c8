/*
 * Shows the week card's awards on the left and the month card's on the right, and hands them
 * together to the award panel when the button is clicked. Display empties arrSingleGoods, both
 * halves add to it through Fill, and OnClick merges it into one list. The close callback waits in
 * m_CloseFunc until the award panel reports back through OnReceiveAward.
 */
#include "trade/noble/ZQ_AristocraticGiftAwardPanel.h"

#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/NobleRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/session/GDUtil.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/shop/ShopHelpers.h"
#include "ui/kit/Widgets.h"

using namespace shop;

namespace {

using Props = ZQ_PropManage;

constexpr size_t kRowsOfMonthCard = 4;
constexpr float kScaleOfDiamonds = 0.6f;
constexpr float kScaleOfProps = 0.65f;

std::string ReasonForNoReward(int weekRewardType) {
  if (weekRewardType == kNoNewcomerNoble) return "你暂未成为新手贵族，无法领取奖励";
  if (weekRewardType == kNoSilverNoble) return "你暂未成为白银贵族，无法领取奖励";
  // Reached by any type other than the two refusals above, and also by a reward type whose
  // weekRewardInfo is missing.
  Log::Error("不应出现的weekType：{}", weekRewardType);
  return "你已领取奖励";
}

}  // namespace

void ZQ_AristocraticGiftAwardPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  leftAward = gameObject->Find("left/awards");
  rightAward = gameObject->Find("right/awards");
  Hide();
}

void ZQ_AristocraticGiftAwardPanel::Display(MessageCallBack closeFunc) {
  REPLACEABLE(this, closeFunc);
  arrSingleGoods.clear();
  ShowWeekCard();
  ShowMonthCard();
  Show();
  m_CloseFunc = closeFunc;
}

void ZQ_AristocraticGiftAwardPanel::ShowWeekCard() {
  const int type = Global::weekRewardType;
  const bool isNewcomer = type == kNewcomerReward || type == kNoNewcomerNoble;
  // A reward type is not enough: the record is read below through weekRewardInfo, so it has to be
  // there too.
  const bool hasReward = (type == kNewcomerReward || type == kSilverReward) && Global::weekRewardInfo;
  gift_title_new_hand->SetVisible(isNewcomer);
  gift_title_sliver->SetVisible(!isNewcomer);
  leftTip->SetVisible(!hasReward);
  leftAward->SetActive(hasReward);
  if (!hasReward) return leftTip->SetText(ReasonForNoReward(type));

  const WeekRewardDef& reward = *Global::weekRewardInfo;
  m_iarrPropID = {reward.iProp1ID, reward.iProp2ID, reward.iProp3ID, reward.iProp4ID, reward.iProp5ID};
  m_iarrPropnum = {reward.iProp1Num, reward.iProp2Num, reward.iProp3Num, reward.iProp4Num, reward.iProp5Num};
  std::vector<AwardInfo> awards;
  for (size_t i = 0; i < m_iarrPropID.size(); ++i) awards.push_back({.id = m_iarrPropID[i], .Num = m_iarrPropnum[i]});
  Fill(*leftAward, awards);
}

void ZQ_AristocraticGiftAwardPanel::ShowMonthCard() {
  // This is a reference, so the countdown below changes the kept player himself. A card with 1 day
  // left still shows its awards and leaves 0 behind; with 0 the tip appears instead.
  int& days = GDUtil::KeptLobbyPlayer()->m_iMonthCardRemainDays;
  rightTip->SetVisible(days < 1);
  rightAward->SetActive(days >= 1);
  if (days < 1) return;
  --days;
  std::vector<AwardInfo> awards;
  for (const auto& row : ZQ_OperationProfiles::m_lisMonthCardAttri) {
    // Rows after the fourth are passed over.
    if (awards.size() < kRowsOfMonthCard) awards.push_back({.id = row->iPropID, .Num = row->iPropNum});
  }
  Fill(*rightAward, awards);
}

void ZQ_AristocraticGiftAwardPanel::Fill(GameObject& half, const std::vector<AwardInfo>& awards) {
  // The template's items are all hidden first, so that none is left over from an earlier display.
  for (const Ref<GameObject>& item : half.Children()) item->SetActive(false);
  int props = 0;
  for (AwardInfo award : awards) {
    // An empty award is skipped before it can use up a slot number.
    if (award.Num < 1) continue;
    const bool isGold = award.id == Props::g_iVoskPoint;
    // Gold has an item of its own and does not advance the slot number. Gold followed by two props
    // therefore fills "gold", "awardItem0" and "awardItem1".
    if (const Ref<GameObject> item = half.Find(isGold ? "gold" : fmt::format("awardItem{}", props++))) {
      item->SetActive(true);
      item->Find<UILabel>("num")->SetText(Props::getItemNumText(award.id, award.Num));
      award.pos = item->LocalPosition();
      if (!isGold) {
        ShowPicture(*item->Find<UISprite>("icon"), fmt::format("prop_{}", award.id));
        item->Find("icon")->SetLocalScale(Vec3(award.id == Props::g_iRedGemID ? kScaleOfDiamonds : kScaleOfProps));
      }
    }
    // An award for which the template has no item is still collected; it merely has no picture
    // here.
    arrSingleGoods.push_back(award);
  }
}

void ZQ_AristocraticGiftAwardPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (!go.Is(get_award_btn)) return;
  GetAwardStruct all{.addPercentSkillType = kBonusNobleGift, .addPercent = Global::GetAristocraticGiftAddPercent()};
  for (const AwardInfo& award : arrSingleGoods) {
    // Both cards may bring the same prop, so equal ids are added up: 100 gold from the week card
    // and 50 from the month card become one entry of 150. The index works for both lists because
    // awardId and awardNum run in parallel.
    if (const auto same = std::ranges::find(all.awardId, award.id); same != all.awardId.end()) {
      all.awardNum[same - all.awardId.begin()] += award.Num;
    } else {
      payments::AppendAward(all, award.id, award.Num);
    }
  }
  ZQ_GetAwardPanel::OfScene()->Display(all, {this, &ZQ_AristocraticGiftAwardPanel::OnReceiveAward}, "",
                                       ZQ_GetAwardPanel::kNoPrice, ZQ_GetAwardPanel::kNoPrice, false, false);
  Hide();
}

void ZQ_AristocraticGiftAwardPanel::OnReceiveAward() {
  REPLACEABLE(this);
  // The member is emptied before the callback runs, so it is called once per display and may
  // itself set a new one.
  std::exchange(m_CloseFunc, {})();
}
