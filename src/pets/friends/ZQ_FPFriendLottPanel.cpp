/*
 * Runs a wheel of ten awards with a card for each of seven days. OnLott asks for a draw and blocks
 * further presses through m_bRotating. OnLottSucess receives the award and starts the wheel, and
 * timers then lead through ShowChooseEff and ShowAwardInfo to OnRotateOver, which passes the award
 * on, lifts the block and hides the panel. DisplayAward, DisplayCard and GetTargetAngle all work
 * on m_iShowDay. The notices of winners run beside this on a repeating timer of their own.
 */
#include "pets/friends/ZQ_FPFriendLottPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "net/session/Gold.h"
#include "pets/hud/PanelFrame.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMainCommand.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

using pets::Me;

namespace {

using Panel = ZQ_FPFriendLottPanel;
using Rules = ZQ_AquariumFriendProfiles;

constexpr int kDays = 7;
constexpr int kSlots = 10;
constexpr int kFullTurn = 360;
// 360 / 10 = 36 degrees. The number of slots must divide the full turn evenly, as these are whole
// numbers.
constexpr int kSlotAngle = kFullTurn / kSlots;
constexpr int kTurnsOfADraw = 4;
constexpr Vec3 kWheelPlace{0, 230, 0};
constexpr int kDrawnAward = 3;  // in place of a kind of purchase
constexpr int kBulletinLabels = 3;

// Seconds
constexpr double kTurning = 10;
constexpr double kPointing = 1;
constexpr double kAdmiring = 1.5;
constexpr double kClosing = 0.5;
constexpr double kBetweenNotices = 8;

// Also the index of the next day to draw: after two awards, days 0 and 1 are done and day 2 is
// next.
int DaysDrawn() { return Me().m_lisLottAwardId.size(); }
bool HasDrawnToday() { return Me().m_iFriendlyLottStatus == 1; }

// Empty for a day without a row.
AquariumFriendlyLottAttri AwardsOf(int day) {
  const auto row = ItemAt(Rules::m_listAquariumFriendlyLottAttri, day);
  return row ? *row : AquariumFriendlyLottAttri{};
}

// Empty when that day can be drawn now.
std::string ObstacleTo(int day) {
  // With two awards drawn, days 0 and 1 are refused as done, days from 3 on as too early, and day
  // 2 depends on the degree. Right after a draw the count has moved on, so the next day is refused
  // through HasDrawnToday.
  if (day < DaysDrawn()) return HasDrawnToday() ? "今天奖励您已抽取，请明天继续!" : "你已经抽取奖励哦！";
  if (day > DaysDrawn() || HasDrawnToday()) return "暂时还不能抽取这一天的奖励哦!";
  return Me().m_iFriendlyDegree < Rules::m_iMaxFriendlyDegree ? "先去帮助好友收集爱心值哦！" : "";
}

// Empty for an award that isn't announced.
std::string NoticeOf(const std::string& winner, int awardId, int count) {
  if (awardId != ZQ_PropManage::m_sc_iSliveGunBase && awardId != ZQ_PropManage::m_sc_iGoldGunBase) return "";
  const char* award = awardId == ZQ_PropManage::m_sc_iSliveGunBase ? "方天画戟" : "倚天神剑";
  // The codes in brackets colour the names yellow, and [-] ends the colour.
  return fmt::format("恭喜玩家[ffff00]{}[-]获得[ffff00]{}{}个", winner, award, count);
}

}  // namespace

void ZQ_FPFriendLottPanel::Start() {
  // A second run would append the slots, cards and labels again, and their indices would no longer
  // be slots and days.
  if (mBaseStarted) return;
  BasePanel::Start();
  FindSlotsAndCards();
  m_maskTween = mask->gameObject->Get<AlphaTween>();
  m_selfPanel = gameObject->Get<UIPanel>();
  m_awardTableTween = award_table_tex->gameObject->Get<RotationTween>();
  // The wheel has to rest until OnLottSucess replays the tween.
  m_awardTableTween->SetEnabled(false);
  zhuanpan_mask = turn_table->gameObject->Find("zhuanpan_mask");
  // These two sprites serve only to supply their atlases to ShowSlot, so they are hidden once
  // those are taken.
  fishPetToolsAtlas = fish_pet_tools_spr->Atlas();
  jolviToolsAtlas = jolvi_tools_spr->Atlas();
  fish_pet_tools_spr->SetVisible(false);
  jolvi_tools_spr->SetVisible(false);
  CreateEffects();
  FindBulletin();
  Hide();
}

void ZQ_FPFriendLottPanel::FindSlotsAndCards() {
  for (int i = 0; i < kSlots; ++i) {
    const GameObject& slot = *award_table_tex->gameObject->Find(fmt::format("award_{}", i));
    awardLabs.push_back(slot.Find<UILabel>("award_lab"));
    awardSprs.push_back(slot.Find<UISprite>("award_spr"));
  }
  // A card's place in these lists is its day, which OnClick relies on when it passes the place to
  // ShowDay.
  for (int day = 0; day < kDays; ++day) {
    const Ref<GameObject> card = turn_table->gameObject->Find(fmt::format("card{}_btn", day));
    cardBtns.push_back(card->Get<UIButton>());
    cardSprs.push_back(card->Find<UISprite>("card_spr"));
    lightSprs.push_back(card->Find<UISprite>("light_spr"));
    alreadyReceiveSprs.push_back(card->Find<UISprite>("already_receive_spr"));
    AddClick(card);
  }
}

void ZQ_FPFriendLottPanel::CreateEffects() {
  const auto create = [this](const char* key, bool active) {
    // The effects are attached to the wheel's parent, so they don't turn with the wheel.
    const Ref<GameObject> effect = pets::AddEffect(key, *award_table_tex->gameObject->Parent());
    effect->SetLocalPosition(kWheelPlace);
    effect->SetActive(active);
    return effect;
  };
  eff_choujiang = create("eff_FPzp_choujiang_prefab", false);
  eff_xuanzhong = create("eff_FPzp_xuanzhong_prefab", false);
  eff_zhuanpan = create("eff_FPzp_prefab", true);
  eff_wait = create("eff_FPzp_wait_prefab", false);
}

void ZQ_FPFriendLottPanel::FindBulletin() {
  bull_part = gameObject->Find("bull_part");
  for (int i = 0; i < kBulletinLabels; ++i) {
    const GameObject& line = *bull_part->Find(fmt::format("bull_panel/word_lab_{}", i));
    m_wordLab.push_back(line.Get<UILabel>());
    m_bullTween.push_back(line.Get<PositionTween>());
  }
  StopShowNotice();
  // Stays off until OnGetBullNotice brings the winners.
  bull_part->SetActive(false);
}

void ZQ_FPFriendLottPanel::Display() {
  // HasDrawnToday counts as 1 or 0, so the panel opens on today's card even after the draw: 3 days
  // with today's among them give day 2, and 3 without it give day 3. The clamp keeps the result on
  // one of the seven cards.
  ShowDay(std::clamp(Me().m_iFriendlyLottNum - HasDrawnToday(), 0, kDays - 1));
  cost_lab->SetText(Rules::m_iMaxFriendlyDegree);
  // A day that can still be drawn is shown with the wheel at 0, so the next turn starts from
  // there.
  m_iCurAngle = 0;
  eff_wait->SetActive(true);

  // The panel may be opened again while it is closing. The pending hide would then take it away,
  // and the stopped clip could leave it partly faded or shrunk, so all of that is undone.
  CancelLater(&Panel::HidePanel);
  gameObject->Get<ClipPlayer>()->Stop();
  m_selfPanel->SetAlpha(1);
  gameObject->SetLocalScale(Vec3(1));
  m_maskTween->Replay();
  Show();
  // The winners are asked for while the list is empty; after that the kept notices are shown
  // again.
  m_lisNotice.empty() ? ZQ_FPHttpMsgReq::SendGetAquariumFriendLottNoticeReq() : StartShowNotice();
  PlaySound("vip_lott_show");
}

void ZQ_FPFriendLottPanel::ShowDay(int day) {
  // Has to be set first, as both calls below read it.
  m_iShowDay = day;
  DisplayAward();
  DisplayCard();
}

void ZQ_FPFriendLottPanel::DisplayAward() {
  const AquariumFriendlyLottAttri awards = AwardsOf(m_iShowDay);
  for (int slot = 0; slot < kSlots; ++slot) {
    // A row may have fewer than ten awards; the slots left over are hidden.
    const bool filled = slot < std::ssize(awards.listPropID);
    awardSprs[slot]->SetVisible(filled);
    awardLabs[slot]->SetVisible(filled);
    if (filled) ShowSlot(slot, awards.listPropID[slot], ItemAt(awards.listPropNum, slot));
  }
  // For a day already drawn, the wheel is put back to the award won then, and the mask is shown.
  // If the day's row has no such award, the wheel stays at 0 without the mask.
  const int angle = m_iShowDay < DaysDrawn()
                        ? GetTargetAngle(Me().m_lisLottAwardId[m_iShowDay], Me().m_lisLottAwardNum.at(m_iShowDay))
                        : kNoAngle;
  award_table_tex->gameObject->SetLocalEuler({0, 0, angle == kNoAngle ? 0 : angle});
  zhuanpan_mask->SetActive(angle != kNoAngle);
}

void ZQ_FPFriendLottPanel::ShowSlot(int slot, int propId, int count) {
  // Gold and the props known to ZQ_PropManage take their picture from one atlas, the rest from the
  // pets' own. The atlas and the sprite's name must be chosen together.
  const bool catalogued = propId == pets::kGold || ZQ_PropManage::GetPropDes(propId);
  awardSprs[slot]->SetAtlas(catalogued ? jolviToolsAtlas : fishPetToolsAtlas);
  awardSprs[slot]->SetSpriteName(catalogued ? BagPicture(propId) : pets::PropSprite(propId));
  awardLabs[slot]->SetText(propId == pets::kGold ? Gold(count).ToString() : std::to_string(count));
}

int ZQ_FPFriendLottPanel::GetTargetAngle(int iAwardID, int iAwardNum) const {
  const AquariumFriendlyLottAttri awards = AwardsOf(m_iShowDay);
  for (int slot = 0; slot < std::min<int>(awards.listPropID.size(), kSlots); ++slot) {
    // Both the prop and its number have to match, since a row may offer the same prop in different
    // amounts.
    const bool matches = awards.listPropID[slot] == iAwardID && ItemAt(awards.listPropNum, slot) == iAwardNum;
    // Half a slot more brings the middle of the slot to the pointer: slot 0 gives -18, slot 4
    // gives -162, slot 9 gives -342.
    if (matches) return -(kSlotAngle / 2 + kSlotAngle * slot);
  }
  return kNoAngle;
}

void ZQ_FPFriendLottPanel::DisplayCard() {
  for (int day = 0; day < kDays; ++day) {
    cardSprs[day]->SetSpriteName(day < DaysDrawn() ? "fp_lott_card01" : "fp_lott_card02");
    alreadyReceiveSprs[day]->SetVisible(day < DaysDrawn());
    lightSprs[day]->SetVisible(day == m_iShowDay);
  }
}

void ZQ_FPFriendLottPanel::OnClick(GameObject& pressed) {
  // A pending HidePanel means that the panel is already closing.
  if (m_bRotating || IsPending(&Panel::HidePanel)) return;
  if (const auto day = pets::PlaceAmong(cardBtns, pressed)) ShowDay(*day);
  if (pressed.Is(lott_btn)) OnLott();
  if (pressed.Is(close_btn)) Close();
}

void ZQ_FPFriendLottPanel::Close() {
  eff_wait->SetActive(false);
  gameObject->Get<ClipPlayer>()->Play();
  StopShowNotice();
  PlayPanelCloseSound();
  // Leaves the clip half a second to play before the panel goes.
  Later(&Panel::HidePanel, kClosing);
}

void ZQ_FPFriendLottPanel::HidePanel() {
  // OnRotateOver calls this directly, so a hide still waiting is dropped here; left pending, it
  // would block OnClick.
  CancelLater(&Panel::HidePanel);
  Hide();
}

void ZQ_FPFriendLottPanel::OnLott() {
  const std::string obstacle = ObstacleTo(m_iShowDay);
  if (!obstacle.empty()) return ShowAlert(obstacle);
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_AQUARIUM_FRIENDLY_LOTT, AquariumFriendlyLottReqDef{});
  // Holds from the request on, not just while the wheel moves, so a second press can't ask for
  // another draw.
  m_bRotating = true;
}

void ZQ_FPFriendLottPanel::OnLottSucess(int iAwardID, int iAwardNum) {
  Log::Info("OnLottSucess, id: {}, num: {}", iAwardID, iAwardNum);
  m_iAwardID = iAwardID;
  m_iAwardNum = iAwardNum;
  m_iTargetAngle = GetTargetAngle(iAwardID, iAwardNum);
  if (m_iTargetAngle == kNoAngle) {
    // No turn follows that would lift the block in OnRotateOver, so it is lifted here.
    m_bRotating = false;
    return ShowBriefAlert("转盘启动失败！");
  }
  eff_wait->SetActive(false);
  eff_choujiang->SetActive(true);
  // From 0 to -162 the rest is (0 + 162 + 360) % 360 = 162, so the wheel runs to 0 - 1440 - 162 =
  // -1602, which is four full turns and then -162. Adding a full turn first keeps the remainder
  // from being negative.
  const int rest = (m_iCurAngle - m_iTargetAngle + kFullTurn) % kFullTurn;
  m_awardTableTween->from = {0, 0, m_iCurAngle};
  m_awardTableTween->to = {0, 0, m_iCurAngle - kTurnsOfADraw * kFullTurn - rest};
  m_awardTableTween->Replay();
  // The next step follows this timer, not the end of the tween, so the two have to last equally
  // long.
  Later(&Panel::ShowChooseEff, kTurning);
}

void ZQ_FPFriendLottPanel::ShowChooseEff() {
  m_iCurAngle = m_iTargetAngle;
  eff_choujiang->SetActive(false);
  eff_xuanzhong->SetActive(true);
  zhuanpan_mask->SetActive(true);
  Later(&Panel::ShowAwardInfo, kPointing);
}

// Only a pause: OnRotateOver comes 10 + 1 + 1.5 = 12.5 seconds after OnLottSucess.
void ZQ_FPFriendLottPanel::ShowAwardInfo() { Later(&Panel::OnRotateOver, kAdmiring); }

void ZQ_FPFriendLottPanel::OnRotateOver() {
  eff_xuanzhong->SetActive(false);
  eff_wait->SetActive(true);
  InsideMsgUtil::SendInsideMsg(ZQ_FPMainCommand::AQUARIUM_SHOP_AWARD,
                               Value::ListOf(kDrawnAward, false, m_iAwardID, m_iAwardNum, false, false));
  m_bRotating = false;
  CheckLottNotice();
  HidePanel();
}

void ZQ_FPFriendLottPanel::CheckLottNotice() {
  const std::string notice = NoticeOf(ZQ_GlobalData::m_szNickName, m_iAwardID, m_iAwardNum);
  if (notice.empty()) return;
  // Put at the front with both indices back at 0, the player's own win is the first notice when
  // the panel is next opened.
  m_lisNotice.insert(m_lisNotice.begin(), notice);
  StopShowNotice();
  m_iNoticeIndex = m_iCurUseLabNum = 0;
}

void ZQ_FPFriendLottPanel::OnGetBullNotice(const std::vector<AquariumFriendLottNotice>& lisNotices) {
  for (const auto& win : lisNotices) m_lisNotice.push_back(NoticeOf(win.szNickname, win.iAwardID, win.iAwardNum));
  bull_part->SetActive(true);
  m_iNoticeIndex = m_iCurUseLabNum = 0;
  StartShowNotice();
}

void ZQ_FPFriendLottPanel::StartShowNotice() {
  // Drops the earlier repetition, so that notices don't come twice as often.
  CancelLater(&Panel::ShowNotice);
  Repeat(&Panel::ShowNotice, 0, kBetweenNotices);
}

void ZQ_FPFriendLottPanel::StopShowNotice() {
  for (const Ref<UILabel>& line : m_wordLab) line->SetVisible(false);
  CancelLater(&Panel::ShowNotice);
}

void ZQ_FPFriendLottPanel::ShowNotice() {
  // An empty list has no notice to read, and its size would be a divisor of 0 below.
  if (m_lisNotice.empty()) return;
  m_wordLab[m_iCurUseLabNum]->SetVisible(true);
  m_wordLab[m_iCurUseLabNum]->SetText(m_lisNotice.at(m_iNoticeIndex));
  m_bullTween[m_iCurUseLabNum]->Replay();
  // Notices and labels wrap separately: with five notices, the fourth uses the first label again,
  // 24 seconds after the first notice.
  m_iNoticeIndex = (m_iNoticeIndex + 1) % m_lisNotice.size();
  m_iCurUseLabNum = (m_iCurUseLabNum + 1) % kBulletinLabels;
}
