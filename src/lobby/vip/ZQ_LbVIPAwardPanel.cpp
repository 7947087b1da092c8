/*
 * Shows the gifts of a VIP level and then leads through the login pop-ups as a chain of callbacks.
 * Display fills the slots, the confirm button sends the gifts flying, and once they have landed
 * the chain runs from CheckWingsComplement to OnCloseCallBack. A step with nothing to show must
 * still call the next one, or the login sequence stops there. The amounts come from ZQ_GlobalData
 * and are zeroed once they have been handed to a pop-up.
 */
#include "lobby/vip/ZQ_LbVIPAwardPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/account/binding/AccountBinding.h"
#include "lobby/account/binding/ZQ_LbAgentBindAccountPanel.h"
#include "lobby/boxes/ZQ_LbBaoXiangPanel.h"
#include "lobby/drops/ZQ_LbDropPanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "trade/awards/AwardHelpers.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/vip/VipBoxes.h"
#include "ui/kit/PropSlots.h"

using namespace lobby;

namespace {

constexpr int kSlots = 4;
constexpr int kSteps = 5;
constexpr double kPause = 2;

void GoOnOnceLanded(const Action& next) { ZQ_LbDropPanel::Instance()->WhenLanded(next); }

// Takes the award by value, with its tip and bonus already set by the caller, and fills in gold as
// its single prop. The next step waits for the drops that follow the pop-up.
void ShowGold(GetAwardStruct award, int64_t gold, const Action& next) {
  award.awardId = {ZQ_PropManage::g_iVoskPoint};
  award.awardNum = {static_cast<int>(gold)};
  Lobby().GetAwardPanel()->Display(
      award, [next] { GoOnOnceLanded(next); }, "", ZQ_GetAwardPanel::kNoPrice, ZQ_GetAwardPanel::kNoPrice, false);
}

}  // namespace

void ZQ_LbVIPAwardPanel::Start() {
  REPLACEABLE(this);
  // The exchange sets the flag and gives its old value, so a second call returns before Hide and
  // cannot close a panel that is already on display.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  Hide();
}

void ZQ_LbVIPAwardPanel::Display(int iVipLevel) {
  REPLACEABLE(this, iVipLevel);
  vipAwards = vip::AwardsOf(iVipLevel).listPackageAttri;
  singleGoods.clear();
  for (int i = 0; i < kSlots; ++i) {
    GameObject& slot = *myGrid->gameObject->Find(fmt::format("singleGoods{}", i));
    // The bounds check comes first, as a level may have fewer gifts than there are slots. A gift
    // with a count of 0 leaves its slot hidden.
    const bool hasGift = i < std::ssize(vipAwards) && vipAwards[i]->iPropNum > 0;
    slot.SetActive(hasGift);
    if (!hasGift) continue;
    slot.Find<UILabel>("goods_num_lab")->SetText(vipAwards[i]->iPropNum);
    ShowPropPicture(*slot.Find<UISprite>("goods_spr"), fmt::format("prop_{}", vipAwards[i]->iPropID));
    singleGoods.push_back(&slot);
  }
  // Without a gift there is no button to press, so the chain is taken up here, at the step after
  // the gold pop-ups.
  if (singleGoods.empty()) return CheckSevenCeremony();
  myGrid->RepositionLater();
  Show();
}

void ZQ_LbVIPAwardPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(confirm_btn)) return;
  // The gifts start from the places of their slots, so they are sent off before the wait for their
  // landing is set and before the panel hides.
  FlyGifts();
  GoOnOnceLanded({this, &ZQ_LbVIPAwardPanel::CheckWingsComplement});
  PlaySound("vip_award_get_award_sound");
  Hide();
}

// singleGoods holds the shown slots only, so its iterator moves on only for a gift with a count.
// With counts 5, 0 and 3, the third gift starts from the second entry. Gifts beyond the last slot
// do not fly.
void ZQ_LbVIPAwardPanel::FlyGifts() const {
  ZQ_LbDropPanel& layer = *ZQ_LbDropPanel::Instance();
  auto slot = singleGoods.begin();
  for (const auto& gift : vipAwards) {
    if (gift->iPropNum > 0 && slot != singleGoods.end())
      layer.AddProp(layer.PlaceOf(**slot++), gift->iPropID, gift->iPropNum);
  }
}

void ZQ_LbVIPAwardPanel::CheckWingsComplement() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::wingsComplement < 1 || Player().m_iTodayFirstLogin != 1) return CheckVipComplement();
  ShowGold({.addPercentSkillType = kBonusVip, .showTipType = awards::kGoldMadeUp}, ZQ_GlobalData::wingsComplement,
           {this, &ZQ_LbVIPAwardPanel::CheckVipComplement});
  // ShowGold has received the amount by value, so it can be cleared at once; a later pass then
  // skips this step.
  ZQ_GlobalData::wingsComplement = 0;
}

// The box counts up to the amount without the bonus of the player's privileges, which the pop-up after it adds.
void ZQ_LbVIPAwardPanel::CheckVipComplement() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::complementGold < 1 || Player().m_iTodayFirstLogin != 1)
    return Later(&ZQ_LbVIPAwardPanel::CheckSevenCeremony, kPause);
  // Takes the bonus back out of the total. With 12000 gold and a bonus of 20 percent, 12000 / 120
  // is 100, and the steps are 2000, 4000, 6000, 8000 and 10000; DisplayCompletedPanel then shows
  // the full 12000.
  const int64_t percent = ZQ_GlobalData::complementGold / (ZQ_GlobalData::GetVipAddPercent() + 100);
  std::vector<int> steps;
  for (int64_t step = 1; step <= kSteps; ++step) steps.push_back(100 * step * percent / kSteps);
  // Levels 1 to 5 give box 2, 6 to 10 give 3, and 11 to 15 give 4.
  Lobby().BaoXiangPanel()->ShowBoxNotAddMoney((Player().m_iVipLevel() + 9) / 5, steps,
                                              {this, &ZQ_LbVIPAwardPanel::DisplayCompletedPanel}, true);
}

void ZQ_LbVIPAwardPanel::DisplayCompletedPanel() {
  REPLACEABLE(this);
  ShowGold({.addPercentSkillType = kBonusVip, .addPercent = ZQ_GlobalData::GetVipAddPercent()},
           ZQ_GlobalData::complementGold, {this, &ZQ_LbVIPAwardPanel::CheckSevenCeremony});
  // Comes last, since the pop-up above still needs complementGold.
  ClearAddCoin();
}

void ZQ_LbVIPAwardPanel::CheckSevenCeremony() {
  REPLACEABLE(this);
  OnCloseCallBackBind();
}

void ZQ_LbVIPAwardPanel::OnCloseCallBackBind() {
  REPLACEABLE(this);
  OnChannelCloseCallBackBind();
}

void ZQ_LbVIPAwardPanel::OnChannelCloseCallBackBind() {
  REPLACEABLE(this);
  const bool ofAgent = ZQ_GlobalData::CheckIsUseAgentLogin() || ZQ_GlobalData::checkIsMarrit();
  // The binding panel takes over the chain and is given its last step as a callback; other players
  // go to that step directly.
  if (ofAgent && !lobby::IsAccountBound())
    return ZQ_LbAgentBindAccountPanel::GetInstance()->Display({this, &ZQ_LbVIPAwardPanel::OnCloseCallBack});
  OnCloseCallBack();
}

void ZQ_LbVIPAwardPanel::OnCloseCallBack() {
  REPLACEABLE(this);
  const bool isFirst = Player().m_iTodayFirstGameLogin == 1;
  // The activities open at the day's first game login, unless the newcomers' activity claims the
  // player; otherwise the mailbox is checked.
  if (isFirst && !ZQ_GlobalData::IfNewPlayerForceActivity(&Player())) {
    Lobby().LbTopMenuPanel()->ShowActivePanel();
  } else {
    Lobby().LeftMenuPanel()->CheckMailBox();
  }
}

void ZQ_LbVIPAwardPanel::ClearAddCoin() {
  REPLACEABLE(this);
  ZQ_GlobalData::complementGold = ZQ_GlobalData::wingsComplement = 0;
}

int64_t ZQ_LbVIPAwardPanel::GetAddCoin() {
  REPLACEABLE(this);
  return ZQ_GlobalData::complementGold + ZQ_GlobalData::wingsComplement;
}
