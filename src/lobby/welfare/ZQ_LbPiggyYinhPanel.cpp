/*
 * Opens the piggy bank, asks the server to break a pig and hands the answer to the hammer.
 * ShowPanel checks the conditions, and Open puts every part back to rest, which also serves when a
 * request fails. A press on broken_btn leads through CheckOpenPig to AskToBreak; OnOpenPig takes
 * the answer and calls ChangeToHammer, after which taps on the mask drive the hits. m_iCurStatus
 * tells which clicks count, and isAsking_ tells Update that an answer is due.
 */
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Limits.h"
#include "engine/content/Template.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/PiggyBankCheck.h"
#include "lobby/welfare/RulePage.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

using Global = ZQ_GlobalData;

// The codes in brackets colour the numbers in the label. The figures are plain text tied to no
// constant, so a changed rule has to be changed here too.
constexpr const char* kRules =
    "1.在捕鱼过程中（不包括免费赛和能量场房间），储蓄罐会积累金币，储蓄罐存储上限为[fff600]21亿[-]金币；\n\n"
    "2.如果当天积累金币大于等于[fff600]1.5亿[-]，则第二天需要先敲碎储蓄罐后才会继续积累金币；\n\n"
    "3.如果当天积累金币小于[fff600]1.5亿[-]，则第二天储蓄罐可以继续积累金币；\n\n"
    "4.每天登录游戏赠送1个锤子碎片，完成每日任务可获得2个锤子碎片。\n\n"
    "5.打开储蓄罐需要消耗3个锤子碎片，每天只能打开一次；\n\n"
    "6.储蓄罐内的金币累计超过[fff600]1.5亿[-]，2天内未开启将会被清空储蓄罐。";

// 0 days gives the text for today, and 2 days gives the one with the number 2. ShowHint doesn't
// call it for negative days.
std::string ExpiryText(int daysLeft) {
  if (daysLeft < 1) return "[ffb351]储蓄罐中的金币将于今天失效[-]";
  return fmt::format("[ffb351]（储蓄罐中的金币将于 [-][ffffff]{}[-][ffb351] 天后失效）[-]", daysLeft);
}

}  // namespace

void ZQ_LbPiggyYinhPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{0.3f}, Fade{0.3f, kLinear})) return;
  for (int pig = 0; pig < kPigs; ++pig) {
    smallPigs.push_back(gameObject->FindDeep("pig_outside")->Find(fmt::format("pig/pig{}", pig)));
    // There is one star fewer than pigs: pig0_star to pig3_star, none for the fifth.
    if (pig + 1 < kPigs) pigStarList.push_back(gameObject->FindDeep(fmt::format("pig{}_star", pig)));
  }
  m_bg = gameObject->FindDeep("bg");
  m_hammerMouse = gameObject->FindDeep("hammerMouse");
  m_resultEff = Instantiate("eff_pig_result_prefab", gameObject);
  m_hitEff = Instantiate("eff_hit_pig_prefab", hammer_tex->gameObject);
  m_hitEff->SetActive(false);
  rules_ = RulePage::On(*rule_panel->gameObject);
  pigGetAwardPanel->SetVisible(false);
  rule_lab->SetText(kRules);
  gameObject->SetActive(false);
}

// Who opens it by hand has nothing to do with a request of the welfare centre that was refused.
void ZQ_LbPiggyYinhPanel::ShowPanel() {
  REPLACEABLE(this);
  bFirstShow = false;
  const ZQ_LbPlayerNode& player = Player();
  // Bets are kept in the smaller unit, so the text multiplies by CLIENT_BET while the comparison
  // doesn't.
  if (player.m_iGunBetValue < rules::kLeastBetForPiggyBank) {
    return ShowAlert(fmt::format("需解锁{}倍炮，才能敲碎储蓄罐哦，超多金币等你来领！",
                                 rules::kLeastBetForPiggyBank * Global::CLIENT_BET),
                     {.closable = true});
  }
  // A value of -1 means that the inventory must be asked for first, and the panel stays closed for
  // now.
  needAutoOpen = player.hadGetItems == -1;
  if (needAutoOpen) return ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll);
  // The log holds the gold of one chain, which onShowResult adds up. It is emptied here and not in
  // Open, because Open also runs in the middle of a chain.
  Player().openPigLog.clear();
  Open();
}

void ZQ_LbPiggyYinhPanel::Open() {
  const ZQ_LbPlayerNode& player = Player();
  // From 1 to 4 pigs opened, a further one may follow. At 5 the chain is over and the first pig is
  // shown again.
  const bool inChain = player.m_iIsCanOpenPig == 1 && player.m_iOpenPigTime >= 1 && player.m_iOpenPigTime < kPigs;
  isAsking_ = false;
  result_tip_lab->SetVisible(false);
  rules_->Hide();
  pigGetAwardPanel->SetVisible(false);
  congratulate_spr->SetVisible(false);
  hammer_tex->SetVisible(false);
  confirm_btn->SetVisible(false);
  m_bg->SetActive(true);
  for (const Ref<UIButton>& button : {broken_btn, close_btn, help_btn}) button->SetVisible(true);
  gold_num_spr->SetVisible(true);
  hammerNum->SetVisible(!inChain);  // the next pig needs no parts
  Refresh();
  ShowHint();

  // The count of opened pigs is also the index of the next: after 2 pigs, index 2 is the third.
  // With bFirstShow the answer came before the panel was open, so it starts at the first pig.
  const int pig = inChain && !bFirstShow ? player.m_iOpenPigTime : 0;
  // PutUp has to come before the lines below, since it points pig_origin_tex, pig_break_tex and
  // eff_pig_new_cx at this pig.
  PutUp(pig);
  HideOtherPigs(pig);
  pig_origin_tex->SetActive(true);
  pig_break_tex->SetActive(false);
  eff_pig_new_cx->SetActive(false);
  m_hitEff->SetActive(false);
  m_hammerMouse->SetActive(false);
  m_bShowAni = m_bShowHammer = false;
  m_iCurStatus = 0;
  // A hit still on its way would otherwise crack the pig that has just been put back to rest.
  CancelLater(&ZQ_LbPiggyYinhPanel::ShowHitEff);
  CancelLater(&ZQ_LbPiggyYinhPanel::ShowStatus);
  PlayPanelOpenSound();
  EnterScene();
}

// Shows exactly one of tip_0, tip_1, tip_2 and tip_5; tip_3 and tip_4 belong to the time with the
// hammer. Negative days mean that no expiry is to be told, so the amount of gold decides.
void ZQ_LbPiggyYinhPanel::ShowHint() {
  const ZQ_LbPlayerNode& player = Player();
  for (const Ref<UILabel>& tip : {tip_0, tip_1, tip_2, tip_3, tip_4, tip_5}) tip->SetVisible(false);
  if (player.m_iIsCanOpenPig == 0) return tip_0->SetVisible(true);
  if (player.m_iPigGold < 1) return tip_1->SetVisible(true);
  if (player.m_iClearPigLeftDay < 0)
    return (player.m_iPigGold < piggy_bank::kWorthOpening ? tip_1 : tip_2)->SetVisible(true);
  tip_5->SetVisible(true);
  tip_5->SetText(ExpiryText(player.m_iClearPigLeftDay));
}

// Finds the parts of that pig, and gives it the effect of breaking.
void ZQ_LbPiggyYinhPanel::PutUp(int pig) {
  const Ref<GameObject>& object = smallPigs.at(pig);
  object->SetActive(true);
  pig_origin_tex = object->Find("pig_origin_tex");
  pig_break_tex = object->Find("pig_break_tex");
  eff_pig_new_cx = object->Find("eff_pig_new_cx");
  // There is one such effect for all pigs, so it moves to whichever is up.
  m_resultEff->SetParent(pig_break_tex, Keep::Local);
  m_resultEff->ResetLocal();
  m_lisPigStatus.clear();
  for (int stage = 0; stage < 4; ++stage) {
    m_lisPigStatus.push_back(pig_origin_tex->Find(fmt::format("Q{}", stage)));
    m_lisPigStatus.back()->SetActive(false);
    const Ref<GameObject> glow = m_lisPigStatus.back()->Find(fmt::format("glow_{}", stage));
    if (glow) glow->Get<AlphaTween>()->Replay();
  }
  // The picture without cracks, which a pig may lack; ShowStatus hides it at the first crack.
  QZero = pig_origin_tex->Find("Q");
  if (QZero) QZero->SetActive(true);
  // The fifth pig has index 4, which no star matches, so all stars go off.
  for (int star = 0; star < std::ssize(pigStarList); ++star) pigStarList[star]->SetActive(star == pig);
}

void ZQ_LbPiggyYinhPanel::HideOtherPigs(int pig) {
  for (int other = 0; other < kPigs; ++other) smallPigs[other]->SetActive(other == pig);
}

void ZQ_LbPiggyYinhPanel::Refresh() {
  REPLACEABLE(this);
  gold_num_lab->SetText(Player().m_iPigGold * Global::CLIENT_BET);
  hammerNum->SetText(piggy_bank::PartsText());
}

bool ZQ_LbPiggyYinhPanel::CheckOpenPig() {
  REPLACEABLE(this);
  return piggy_bank::CanBreakOrSaysWhy();
}

void ZQ_LbPiggyYinhPanel::AskToBreak() {
  isAsking_ = true;
  ZQ_LbHttpMsgReq::SendOpenPiggyYinhReq();
}

// Within a chain there is no button to try again with, so a request that came to nothing leads back to the start.
void ZQ_LbPiggyYinhPanel::Update() {
  // A request that is no longer under way while isAsking_ is still set has ended without
  // OnOpenPig. Open clears the flag, so this happens once per request.
  if (!isAsking_ || ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::OPEN_PIGGY_YINH_REQ)) return;
  Open();
  // It may be broken all the same.
  ZQ_LbHttpMsgReq::HttpSendMsg(ZQ_LbMsgType::GET_PIGGY_YINH_INFO_REQ, GetPiggyYinhInfoReqDef{});
}

void ZQ_LbPiggyYinhPanel::OnOpenPig(int64_t iGetGold, int showIndex, int hasNextPig) {
  REPLACEABLE(this, iGetGold, showIndex, hasNextPig);
  // Cleared first, so that Update doesn't take the finished request for a failed one.
  isAsking_ = false;
  m_iGetGold = iGetGold;
  iHaveNextPig = hasNextPig;
  if (bFirstShow) {
    // Open reads bFirstShow to choose the pig, so the flag is cleared after it. ChangeToHammer
    // must follow, as Open sets the status to 0 and brings the buttons back.
    Open();
    bFirstShow = false;
    bShowByFuli = true;
  }
  ChangeToHammer();
}

void ZQ_LbPiggyYinhPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(mask)) {
    // The status is above 0 only while the hammer is out, and m_bShowAni holds back a tap during a
    // hit.
    if (m_iCurStatus > 0 && !m_bShowAni) ShowAni();
  } else if (pressed.Is(broken_btn)) {
    if (m_iCurStatus == 0 && CheckOpenPig()) AskToBreak();
    PlayButtonSound();
  } else if (pressed.Is(confirm_btn)) {
    Collect();
  } else if (pressed.Is(confirm_btn_award)) {
    PlayButtonSound();
    Leave();
  } else if (pressed.Is(close_btn)) {
    PlayPanelCloseSound();
    Leave();
  } else if (pressed.Is(help_btn)) {
    rules_->Open();
  } else if (pressed.Is(close_rule_btn)) {
    rules_->Close();
  }
}

void ZQ_LbPiggyYinhPanel::Leave() {
  Lobby().LeftMenuPanel()->OnOpenPig();
  LeaveScene();
  // The flag is cleared as it is read, so the welfare centre returns once and not after a later
  // visit.
  if (std::exchange(bShowByFuli, false)) Lobby().fuliCenterPanel()->ShowPanel(FuLiPanelType::CHU_XU_GUAN, {});
}

std::string ZQ_LbPiggyYinhPanel::getPigStr() {
  REPLACEABLE(this);
  constexpr const char* kNames[] = {"青铜储蓄罐", "白银储蓄罐", "黄金储蓄罐", "招财猫"};
  // The count starts at 1: 1 gives the first name and 4 the last, while 0 and 5 give an empty
  // text.
  const int pig = Player().m_iOpenPigTime;
  return pig >= 1 && pig <= std::ssize(kNames) ? kNames[pig - 1] : "";
}

// The label starts further left the more digits it has.
void ZQ_LbPiggyYinhPanel::AdjustPostion() {
  REPLACEABLE(this);
  constexpr int64_t kLeast[] = {10, 100, 1000, 10'000, 100'000, 1'000'000};
  constexpr float kOneDigit = 14, kDigit = 19;
  // Counts the bounds that are not above the gold, which is one less than its digits: 12345 passes
  // four, so x = 14 - 76 = -62. From 1,000,000 on the count stays at 6 and x at -100.
  const int digits = std::ranges::upper_bound(kLeast, m_iGetGold) - kLeast;
  Vec3 place = pig_gold_lab->gameObject->LocalPosition();
  place.x = kOneDigit - kDigit * digits;
  pig_gold_lab->gameObject->SetLocalPosition(place);
}
