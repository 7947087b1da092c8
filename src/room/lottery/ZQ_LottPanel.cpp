/*
 * Runs the panel where a player compares six lottery levels and starts a draw at the one that the
 * pool's gold has reached. The gold, fish count and gun held by playerNode decide which levels
 * exist and which can be drawn. UpdateLottData moves the panel to the reached level, while a click
 * on a tab sends another level through the same pair: SetLottLevl for tabs and prizes,
 * SetLottProgress for the button and bar. Confirming leads to the fish panel, to a question or
 * straight to GoToChooseLott, which sends the request.
 */
#include "room/lottery/ZQ_LottPanel.h"

#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/prizes/ZQ_LottProfiles.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_AwardFishPanel.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/lottery/LotteryPrize.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"

namespace {

using Levels = ZQ_LottProfiles;

constexpr int kFullBarWidth = 238;
constexpr float kLightY = 140;  // of the light over the chosen tab
constexpr int kNoLevel = -1;

constexpr const char* kLevelNames[] = {"普通", "青铜", "白银", "黄金", "白金", "钻石", "至尊"};

// The bet is multiplied in here, for display alone; comparisons of gold elsewhere in the panel use
// the raw numbers.
std::string GoldText(int64_t gold) { return Stringutil::GetNumText(gold * ZQ_GlobalData::CLIENT_BET, true); }

void Dye(UILabel& label, uint32_t text, uint32_t outline) {
  label.SetColor(Color::Rgb(text));
  label.SetEffectColor(Color::Rgb(outline));
}

void ShowTab(UISprite& tab, const std::string& picture) {
  tab.SetSpriteName(picture);
  tab.MakePixelPerfect();
}

// "金币*500" is shown as "金币x500".
std::string PrizeText(const std::string& name) {
  const std::vector<std::string> parts = str::Split(name, '*');
  return parts.size() == 2 ? parts[0] + "x" + parts[1] : name;
}

}  // namespace

ZQ_LottPanel::ZQ_LottPanel() : playerNode(GDUtil::GamePlayerNode()) {}

int ZQ_LottPanel::GetSpriteUse(int iIndex) {
  REPLACEABLE(iIndex);
  return iIndex == 1 || iIndex == kTabs ? iIndex : 2;
}

int ZQ_LottPanel::getSpriteDiffer(int iIndex) {
  REPLACEABLE(iIndex);
  return iIndex == 1 ? 5 : iIndex == kTabs ? -5 : 0;
}

// Takes a level plus one, so index 1 is level 0 and index 7 is level 6. Index 1 and anything out
// of range get the first name.
std::string ZQ_LottPanel::GetLottLevelText(int iIndex) {
  REPLACEABLE(iIndex);
  return kLevelNames[iIndex >= 2 && iIndex <= 7 ? iIndex - 1 : 0];
}

void ZQ_LottPanel::SetNormalText(UILabel& label) {
  REPLACEABLE(label);
  Dye(label, 0x42EBFF, 0x0142D5);
}

void ZQ_LottPanel::SetSpecialText(UILabel& label) {
  REPLACEABLE(label);
  Dye(label, 0xE0FEF0, 0x008E9F);
}

void ZQ_LottPanel::SetSelectText(UILabel& label) {
  REPLACEABLE(label);
  Dye(label, 0xFFFFFF, 0xC0601A);
}

void ZQ_LottPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{}, Fade{})) return;
  Hide();
  m_objTopObj = gameObject->Find("root/top");
  m_objCenterObj = gameObject->Find("root/center");
  m_objAwardObj = gameObject->Find("root/bottom/award_content");
  m_objBg = gameObject->Find("mask");
  m_objPropDesTip = gameObject->FindDeep("PropDesTip");
  AddClick(m_objBg);
  AddClick(gameObject->Find("dialog/frame"));
  for (int k = 0; k < kTabs; ++k) {
    const Ref<GameObject> tab = m_objTopObj->FindDeep(fmt::format("LottSpr_{}", k));
    m_arrLottSpr[k] = tab->Get<UISprite>();
    m_arrLottTextSpr[k] = tab->Find<UILabel>("lott_title");
    AddClick(tab);
  }
  for (int k = 0; k < kPrizes; ++k) {
    const Ref<GameObject> background = m_objCenterObj->FindDeep(fmt::format("awardPropBg{}", k));
    m_arrPropBg[k] = background->Get<UISprite>();
    m_arrPropSpr[k] = background->FindDeep(fmt::format("awardProp_spr_{}", k))->Get<UISprite>();
    m_arrPropNumLab[k] = background->FindDeep(fmt::format("prop_num_lab_{}", k))->Get<UILabel>();
    AddClick(background);
  }
  HideTip();
}

// Callers must allow for a result of -1: SetLottLevl then shows the first tab, and SetLottProgress
// the fish count.
int ZQ_LottPanel::ReachedLevel() const {
  return Levels::GetCurLottLev(playerNode->m_iCurAwardPoolGoldNum, ZQ_GlobalData::IsSuperRoom(),
                               playerNode->m_bHaveLottGun);
}

int ZQ_LottPanel::FirstLevel() const { return playerNode->m_bHaveLottGun ? 1 : 0; }
// The levels run from 0 to 5, or from 1 to 6 with the gun, so tab k stands for level k +
// FirstLevel().
int ZQ_LottPanel::HighestLevel() const { return FirstLevel() + kTabs - 1; }
bool ZQ_LottPanel::HasEnoughFish() const { return playerNode->m_iCurAwardFishNum >= playerNode->m_iNeedAwardFishNum; }

void ZQ_LottPanel::ShowPanel() {
  REPLACEABLE(this);
  if (m_status != ALREADY_LEAVE_SCREEN) return;
  PlayPanelOpenSound();
  UpdateLottData();
  EnterScene();
}

void ZQ_LottPanel::OnCatchAwardFish() {
  REPLACEABLE(this);
  // A hidden panel can skip this, as ShowPanel refreshes it on opening. In an open one the refresh
  // also returns the player to the reached level, whichever tab was being looked at.
  if (gameObject->ActiveSelf()) UpdateLottData();
}

void ZQ_LottPanel::UpdateLottData() {
  REPLACEABLE(this);
  const int reached = ReachedLevel();
  SetLottLevl(reached);
  curGoldNum_lab->SetText(GoldText(playerNode->m_iCurAwardPoolGoldNum));
  SetLottProgress(reached);
}

void ZQ_LottPanel::SetLottLevl(int iLevel) {
  REPLACEABLE(this, iLevel);
  // m_iShowLottLev starts at -2, which is no tab's level, so the first call gets past this and
  // fills the tabs.
  if (iLevel == m_iShowLottLev) return;
  m_iShowLottLev = iLevel < FirstLevel() || iLevel > HighestLevel() ? FirstLevel() : iLevel;
  ShowTabs();
  tLottAttribute = Levels::GetLottAttri(m_iShowLottLev, ZQ_GlobalData::IsSuperRoom());
  ShowPrizes();
}

void ZQ_LottPanel::ShowTabs() {
  for (int k = 0; k < kTabs; ++k) {
    const bool isSpecial = k == kTabs - 1 && playerNode->m_bHaveLottGun;
    ShowTab(*m_arrLottSpr[k], fmt::format("MFCJ_btn_tab{}{}", GetSpriteUse(k + 1), isSpecial ? "_special" : ""));
    isSpecial ? SetSpecialText(*m_arrLottTextSpr[k]) : SetNormalText(*m_arrLottTextSpr[k]);
    m_arrLottTextSpr[k]->SetText(GetLottLevelText(k + FirstLevel() + 1));
  }
  // Has to follow the loop, which gives the chosen tab its ordinary look as well and would wipe
  // out the highlight.
  const int chosen = m_iShowLottLev - FirstLevel();
  ShowTab(*m_arrLottSpr[chosen], fmt::format("MFCJ_btn_tab_sel{}", GetSpriteUse(chosen + 1)));
  SetSelectText(*m_arrLottTextSpr[chosen]);
  const float x = m_arrLottSpr[chosen]->gameObject->LocalPosition().x + getSpriteDiffer(chosen + 1);
  select_eff->gameObject->SetLocalPosition({x, kLightY, 0});
}

void ZQ_LottPanel::ShowPrizes() {
  // Without attributes the previous prizes stay on view. With them, each list needs six entries,
  // or at() throws.
  if (!tLottAttribute) return;
  for (int k = 0; k < kPrizes; ++k) {
    m_arrPropNumLab[k]->SetText(PrizeText(tLottAttribute->m_listPropsName.at(k)));
    ShowLotteryPrize(*m_arrPropSpr[k], tLottAttribute->m_listPropsID.at(k), tLottAttribute->m_listPropsNum.at(k));
  }
}

// Picks one of three views: the fish count when fish or a level are lacking, a bare note for a
// level already passed, and otherwise a bar that measures gold.
void ZQ_LottPanel::SetLottProgress(int iLevel) {
  REPLACEABLE(this, iLevel);
  const int reached = ReachedLevel();
  if (iLevel <= kNoLevel || iLevel > HighestLevel() || !HasEnoughFish()) {
    confirm_btn->SetSpriteName("MFCJ_btn_check");
    confirmTip_lab->SetText("击杀奖金鱼数量不足");
    return ShowProgress("奖金鱼", playerNode->m_iCurAwardFishNum, playerNode->m_iNeedAwardFishNum, false);
  }
  if (iLevel < reached) {
    confirmTip_lab2->SetVisible(true);
    m_objAwardObj->SetActive(false);
    confirm_btn->SetSpriteName("MFCJ_btn_gray");
    return;
  }
  confirm_btn->SetSpriteName(iLevel == reached ? "MFCJ_btn_click" : "MFCJ_btn_check");
  confirmTip_lab->SetText("击杀奖金鱼可继续累积奖池！");
  // From the reached level the bar leads to the next, so at level 2 the goal is 3, while the
  // highest level keeps itself as goal. On a level not yet reached, the goal is that level.
  const int goal = iLevel == reached ? std::min(iLevel + 1, HighestLevel()) : iLevel;
  ShowProgress(GetLottLevelText(goal + 1) + "抽奖", playerNode->m_iCurAwardPoolGoldNum,
               Levels::GetLevNeedGoldNum(goal, ZQ_GlobalData::IsSuperRoom()), true);
}

void ZQ_LottPanel::ShowProgress(const std::string& goal, int64_t current, int64_t needed, bool inGold) {
  confirmTip_lab2->SetVisible(false);
  m_objAwardObj->SetActive(true);
  confirmLottLev_lab->SetText(goal);
  curProgressNum_lab->SetText(inGold ? GoldText(current) : std::to_string(current));
  needProgressNum_lab->SetText(inGold ? GoldText(needed) : std::to_string(needed));
  progress_spr->SetVisible(playerNode->m_iCurAwardFishNum > 0);
  // Multiplying before dividing keeps the fraction: 50 of 200 gives 238 * 50 / 200 = 59. With a
  // current of zero or more, this branch also implies that needed is above zero, so the division
  // is defined.
  if (current < needed) {
    progress_spr->SetWidth(kFullBarWidth * current / needed);
  } else {
    progress_spr->SetWidth(kFullBarWidth);
  }
}

void ZQ_LottPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // A click closes the tip before anything else, so a click on a prize below opens it anew.
  HideTip();
  if (go.Is(confirm_btn)) {
    OnConfirm();
    return PlayButtonSound();
  }
  if (go.Is(cancel_btn)) {
    PlayPanelOpenSound();
    LeaveScene();
    if (HasEnoughFish()) ZQ_UIMediator::Instance()->AwardPoolPanel()->HandleExtend(true);
    return;
  }
  for (int k = 0; k < kTabs; ++k) {
    if (!go.Is(m_arrLottSpr[k])) continue;
    SetLottLevl(k + FirstLevel());
    SetLottProgress(k + FirstLevel());
    return PlayButtonSound();
  }
  for (int k = 0; k < kPrizes; ++k) {
    if (go.Is(m_arrPropBg[k])) return ShowTip(k);
  }
}

void ZQ_LottPanel::OnConfirm() {
  REPLACEABLE(this);
  const int reached = ReachedLevel();
  if (m_iShowLottLev < reached) return;
  // When no level is reached, the shown one is still 0 or more and thus above -1, so those players
  // are sent to the fish as well.
  if (m_iShowLottLev > reached || !HasEnoughFish()) {
    ZQ_AwardFishPanel& fish = *ZQ_UIMediator::Instance()->AwardFishPanel();
    fish.ShowPanel(true);
    return fish.UpdateTableByType(ZQ_AwardFishPanel::NORMAL);  // which has the award fish
  }
  // At the highest level, next equals reached, so the draw starts without a question once the pool
  // covers it. Below that, with 1000 needed and 900 in the pool, 100 is missing and the player is
  // asked first.
  const int next = std::min(reached + 1, HighestLevel());
  const int missing =
      Levels::GetLevNeedGoldNum(next, ZQ_GlobalData::IsSuperRoom()) - playerNode->m_iCurAwardPoolGoldNum;
  if (missing < 1) return GoToChooseLott();
  ZQ_AlertPanel::GetInstance()->Display(
      fmt::format("你距离{}抽奖仅差{}金币了！你确定要继续抽奖吗？", GetLottLevelText(next + 1), GoldText(missing)), "",
      {this, &ZQ_LottPanel::GoToChooseLott}, false, {}, 0, {}, true, false);
}

// Runs directly from OnConfirm or as the alert's callback, and asks for the level that is shown at
// that moment.
void ZQ_LottPanel::GoToChooseLott() {
  REPLACEABLE(this);
  PlayPanelOpenSound();
  LeaveScene();
  playerNode->LottReq(m_iShowLottLev);
  const std::string drawnBefore = fmt::format("FirstLott_{}", ZQ_GlobalData::m_iUserId);
  if (Preferences::HasKey(drawnBefore)) return;
  Preferences::SetInt(drawnBefore, 1);
  Preferences::Save();
}

void ZQ_LottPanel::ShowTip(int iIndex) {
  REPLACEABLE(this, iIndex);
  constexpr float kStep = 197.6f, kFirstX = -360, kLastX = 500, kY = -100;
  if (!tLottAttribute) return;
  const int propId = tLottAttribute->m_listPropsID.at(iIndex);
  std::string title = "金币", text = "捕鱼的通用货币";
  // Gold has fixed words, while other prizes look theirs up. An unknown one leaves the tip hidden,
  // as OnClick has already closed it.
  if (propId != ZQ_PropManage::g_iVoskPoint) {
    const auto prop = ZQ_PropManage::GetPropDes(propId);
    if (!prop) return;
    title = prop->strPropDepict[0];
    text = prop->strPropDepict[1];
  }
  PropTitle->SetText(title);
  PropDes->SetText(text);
  // Each prize moves the tip 197.6 to the right from -360, so prize 4 gives 430.4. Prize 5 would
  // give 628 and is held at 500.
  m_objPropDesTip->SetLocalPosition({std::min(iIndex * kStep + kFirstX, kLastX), kY, 0});
  m_objPropDesTip->SetActive(true);
}

void ZQ_LottPanel::HideTip() {
  REPLACEABLE(this);
  m_objPropDesTip->SetActive(false);
}
