/*
 * Drives three pages of the welfare centre: the relief for players who run out of gold, the piggy
 * bank, and the gift for the next day. Update starts or stops the relief countdown, and
 * ClaimRelief sends the request once the countdown has ended. AskForGift downloads the gift,
 * TakeGift parses it into the panel's fields, and realDisplay draws it and hands over to
 * updateTime for the waiting time. The countdowns run on the panel's timers, which are keyed by
 * method, so a method cancels its earlier timer before it repeats itself.
 */
#include "data/config/Stringutil.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/PiggyBankCheck.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/AwaitedPage.h"
#include "requests/PersonalUrl.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

using namespace lobby;

namespace {

using Global = ZQ_GlobalData;

constexpr int kSecondsAMinute = 60;

void Refuse(const std::string& text) { ShowAlert(text, {.closable = true}); }

// Reads a list such as "3_5_10" into {3, 5, 10}. An item that isn't a number throws, which leaves
// isRead false in AskForGift.
std::vector<int> NumbersOf(const std::string& list) {
  std::vector<int> numbers;
  for (const std::string& item : str::Split(list, '_')) {
    const std::optional<int> number = str::TryParse<int>(item);
    if (!number) throw std::runtime_error("the gift names no number: " + item);
    numbers.push_back(*number);
  }
  return numbers;
}

}  // namespace

void lb_fuliCenterPanel::Update() {
  const ZQ_LbPlayerNode& player = Player();
  // The same as gold plus m_iYinhMoney reaching the bet: with a bet of 1000 and 300 of the other,
  // 700 gold ends the relief. Between 1 and 699 gold, neither of these lines does anything.
  if (player.m_iMoney >= player.m_iGunBetValue - player.m_iYinhMoney) StopRelief();
  if (player.m_iMoney == 0 && Global::ifOpenReliefMoney) Relief();
}

// More than a query: any refusal also clears the countdown text and the red dot. When both reasons
// hold, the used-up claims are reported rather than the gold.
DailyReceiveStatus lb_fuliCenterPanel::JudgeCanReceive() {
  REPLACEABLE(this);
  const ZQ_LbPlayerNode& player = Player();
  const bool isUsedUp = player.m_iRemainReceiveTimes < 1;
  const bool isRich = player.m_iMoney >= player.m_iGunBetValue - player.m_iYinhMoney;
  if (!isUsedUp && !isRich) return DailyReceiveStatus::CAN_RECEIVE;
  time_lab->SetText("");
  UpdateHellpMoneyHongDian(false);
  return isUsedUp ? DailyReceiveStatus::RECEIVE_TIMES_USE_UP : DailyReceiveStatus::TOO_MUCH_MONEY;
}

void lb_fuliCenterPanel::Relief() {
  REPLACEABLE(this);
  if (JudgeCanReceive() != DailyReceiveStatus::CAN_RECEIVE) return;
  const int vipLevel = Player().getVipLevel();
  // The number of the claim that comes next. With three reliefs a day, three remaining give 1 and
  // one remaining gives 3, and the wait is looked up by that number.
  const int claim = rules::ReliefsADay(vipLevel) + 1 - Player().m_iRemainReceiveTimes;
  m_reliefTimeCountDown = ZQ_OperationProfiles::GetReliefTimeIndex(claim);
  // The start of the wait is stored per user, so the countdown is worked out from it and not from
  // the last tick. With a wait of 300 seconds that began 100 seconds ago, 200 are left.
  const int64_t since = Global::GetReliefTimestamp(Global::m_iUserId);
  const int64_t now = ticks::UtcSeconds();
  // Zero means that no wait has begun. A start that lies in the future, as after the clock was set
  // back, would lengthen the wait, so it is replaced too.
  if (since != 0 && since <= now) {
    m_reliefTimeCountDown -= now - since;
  } else {
    Global::SetReliefTimestamp(Global::m_iUserId);
  }
  // A player without gold comes here every frame, so the first tick can't wait for the next.
  CancelLater(&lb_fuliCenterPanel::ReliefTimeCountdown);
  Repeat(&lb_fuliCenterPanel::ReliefTimeCountdown, 1, 1);
  ReliefTimeCountdown();
}

// Leaves the stored start of the wait alone, so a later call of Relief counts on from there.
void lb_fuliCenterPanel::StopRelief() {
  CancelLater(&lb_fuliCenterPanel::ReliefTimeCountdown);
  time_lab->SetText("");
  UpdateHellpMoneyHongDian(false);
}

// Takes one second off first, then shows the rest: 126 becomes 125 and reads "02:05". Relief may
// have left a negative number after a long absence, so zero and below both count as finished.
void lb_fuliCenterPanel::ReliefTimeCountdown() {
  REPLACEABLE(this);
  --m_reliefTimeCountDown;
  UpdateHellpMoneyHongDian(m_reliefTimeCountDown <= 0);
  if (m_reliefTimeCountDown > 0) {
    Global::needPushPC = 1;
    return time_lab->SetText(fmt::format("{:02}:{:02}后可领取", m_reliefTimeCountDown / kSecondsAMinute,
                                         m_reliefTimeCountDown % kSecondsAMinute));
  }
  time_lab->SetText("");
  Player().m_bCanReceiveRelief = true;
  CancelLater(&lb_fuliCenterPanel::ReliefTimeCountdown);
}

// Judges again at the press, since gold or remaining claims may have changed while the countdown
// ran. The time is checked last, so a player who can't claim at all isn't told to wait.
void lb_fuliCenterPanel::ClaimRelief() {
  const DailyReceiveStatus status = JudgeCanReceive();
  if (status == DailyReceiveStatus::RECEIVE_TIMES_USE_UP) return Refuse("今日领取次数已用完");
  if (status == DailyReceiveStatus::TOO_MUCH_MONEY) return Refuse("当前金币过多\n不能领取招财金");
  if (m_reliefTimeCountDown > 0) return Refuse("领取时间未到");
  Global::needPushPC = -1;
  ZQ_LbHttpMsgReq::SendDailyGetReq();
}

void lb_fuliCenterPanel::ShowPigLayer() {
  REPLACEABLE(this);
  const ZQ_LbPlayerNode& player = Player();
  if (player.hadGetItems == -1) ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll);
  // Either the button that breaks the bank or tip_6 is visible, depending on the bet. The other
  // four tips are hidden first, so that one chosen below is the only one of them left.
  const bool isUnlocked = player.m_iGunBetValue >= rules::kLeastBetForPiggyBank;
  broken_btn->SetVisible(isUnlocked);
  tip_6->SetVisible(!isUnlocked);
  tip_6->SetSpriteName("lw_welfare_txt");
  for (const Ref<UILabel>& tip : {tip_0, tip_1, tip_2, tip_5}) tip->SetVisible(false);

  const int daysLeft = player.m_iClearPigLeftDay;
  // The order of the cases matters. An empty bank gets tip_1 whatever the days left, and so does
  // one with no days left and less than kWorthOpening. With enough gold, no days left give tip_2,
  // and 3 days left give tip_5 with the 3 in its text.
  if (player.m_iIsCanOpenPig == 0) {
    tip_0->SetVisible(true);
  } else if (player.m_iPigGold < 1 || (daysLeft < 1 && player.m_iPigGold < piggy_bank::kWorthOpening)) {
    tip_1->SetVisible(true);
  } else if (daysLeft < 1) {
    tip_2->SetVisible(true);
  } else {
    tip_5->SetVisible(true);
    tip_5->SetText(fmt::format("[47c0f7]储蓄罐中的金币将于 [fbd449]{}[-] 天后失效！", daysLeft));
  }
  Refresh();
  PlayPanelOpenSound();
  pig_layer->SetVisible(true);
}

void lb_fuliCenterPanel::Refresh() {
  REPLACEABLE(this);
  gold_num_lab->SetText(ZQ_PropManage::getItemNumText(0, Player().m_iPigGold, false, true, true));
  hammerNum->SetText(piggy_bank::PartsText());
}

bool lb_fuliCenterPanel::CheckOpenPig() {
  REPLACEABLE(this);
  return piggy_bank::CanBreakOrSaysWhy();
}

// CheckOpenPig tells the player the reason itself, so a refusal needs no message here. The log is
// emptied and bFirstShow set before the request goes out, so that its reply finds them ready.
void lb_fuliCenterPanel::BreakPig() {
  if (!CheckOpenPig()) return;
  Player().openPigLog.clear();
  Lobby().PiggyYinhPanel()->bFirstShow = true;
  ZQ_LbHttpMsgReq::SendOpenPiggyYinhReq();
  HidePanel();
}

// Both a refusal and a reply that can't be read close the centre. A late one finds another tab, and changes nothing.
Routine lb_fuliCenterPanel::AskForGift() {
  const auto request = AskPage(PersonalUrl("/version/gamePackageDetail.do"));
  co_await request->Done();
  Log::Info("gamePackageDetail ->{}", request->Body());
  // Stays false both when TakeGift refuses the reply and when a number in it can't be parsed.
  bool isRead = false;
  Guarded("the gift of tomorrow", [&] { isRead = TakeGift(*request); });
  if (m_curPanelType != FuLiPanelType::TOMORROW_BAG) co_return;
  if (isRead) co_return realDisplay();
  Log::Warning("get open page info error");
  HidePanel();
}

// Expects at least five fields parted by '|', of which the first isn't read.
// "x|2|3600|101_102|5_1" gives index 2, 3600 seconds, and the ids 101 and 102 with the counts 5
// and 1.
bool lb_fuliCenterPanel::TakeGift(const WebRequest& request) {
  enum Field { kIndex = 1, kSeconds, kIds, kCounts, kFields };
  const std::vector<std::string> fields = str::Split(request.Body(), '|');
  if (!request.Succeeded() || fields.size() < kFields) return false;
  const std::vector<int> ids = NumbersOf(fields[kIds]), counts = NumbersOf(fields[kCounts]);
  // realDisplay uses one index for ids, counts and picture slots, so there must be a count for
  // each id and no more ids than slots.
  if (ids.size() > presentSpr.size() || counts.size() != ids.size()) return false;
  openIndex = NumbersOf(fields[kIndex]).front();
  leftTimeSecond = NumbersOf(fields[kSeconds]).front();
  awardId = ids;
  awardNum = counts;
  // The seconds in the reply count from this moment, and updateTime measures the elapsed time
  // against it.
  recodeTime = Clock::LocalNow();
  return true;
}

void lb_fuliCenterPanel::realDisplay() {
  REPLACEABLE(this);
  // Makes updateTime treat this as a new wait, so that it hides the button and sets its timer
  // again.
  checkChange = false;
  updateTime();
  for (size_t i = 0; i < awardId.size(); ++i) {
    const int id = awardId[i];
    ShowPropPicture(*presentSpr.at(i), "prop_" + ZQ_PropManage::getIcon(id));
    presentLab[i]->SetText(ZQ_PropManage::getItemNumText(id, awardNum[i], false, true, true) +
                           ZQ_PropManage::getItemNameStr(id, false));
  }
  NewerPackage_layer->SetVisible(true);
}

void lb_fuliCenterPanel::updateTime() {
  REPLACEABLE(this);
  // The rest is measured by the clock on each call instead of counted down, so a delayed tick
  // loses no time. Of 3600 seconds, 90.5 later, 90 have elapsed and 3510 are left.
  const int64_t elapsed = (Clock::WallMs() - recodeTime.LocalToUnixMs()) / 1000;
  const int64_t left = leftTimeSecond - elapsed;
  const bool isWaiting = leftTimeSecond > 0 && left > 0;
  UpdateTomorrowBagHongDian(!isWaiting);
  if (isWaiting) {
    // Only the first waiting call gets in here, so the repeats don't keep setting new timers. Half
    // a second between calls keeps the shown seconds from lagging a whole one behind.
    if (!std::exchange(checkChange, true)) {
      confirm_btn->SetVisible(false);
      CancelLater(&lb_fuliCenterPanel::updateTime);
      Repeat(&lb_fuliCenterPanel::updateTime, 0.5, 0.5);
    }
    return time_lab_2->SetText(Stringutil::secondToStr(left));
  }
  checkChange = false;
  time_lab_2->SetText("00:00:00");
  confirm_btn->SetVisible(true);
  CancelAllLater();
}

// Without the gift, both the button and the dot are switched off, since an earlier countdown may
// have left them on.
void lb_fuliCenterPanel::updateNewerPackage() {
  REPLACEABLE(this);
  if (Global::showNewerPackage == 1) return realDisplay();
  confirm_btn->SetVisible(false);
  UpdateTomorrowBagHongDian(false);
}
