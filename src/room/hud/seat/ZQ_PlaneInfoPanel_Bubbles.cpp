/*
 * Shows what appears around a seat for a while: chat bubbles, expressions, skill and warhead tips,
 * lottery and jackpot effects. The Show and Set methods take a server seat, turn it into a slot to
 * index the widget arrays, and restart a count or store a time. The Age methods take a slot and
 * must be called again and again, since they end what has run its course. Chat and expression
 * share one count of passes in m_iChatShowTime; the skill tip and the warhead tip share one time
 * in lastPlayTime, which works because CheckShow lets only one of them stand.
 */
#include <algorithm>

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_BombFishSmallPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr int kBubbleFrames = 200;
// Added to the printed width: a text 100 wide gets a bubble 140 wide.
constexpr int kBubbleMargins = 40;
constexpr int kTipSeconds = 3;
constexpr int kJackpotSeconds = 12;

enum TipSkill { kSpeedUp = 1, kFury = 106, kHighFury = 107, kFreeFury = 115, kFreeze = 309 };

// Null for a skill without a tip.
const char* PictureOfSkill(int skill, bool raised) {
  // Raised fury and plain high fury share a picture, qp_effect_skillkb2.
  switch (skill) {
    case kSpeedUp:
      return "lw_game_speedup";
    case kFury:
    case kFreeFury:
      return raised ? "qp_effect_skillkb2" : "qp_effect_skillkb1";
    case kHighFury:
      return raised ? "qp_effect_skillkb3" : "qp_effect_skillkb2";
    case kFreeze:
      return "qp_effect_skillbd";
    default:
      return nullptr;
  }
}

// The result is the number in the tip's sprite and effect names: 605 gives 4, hence "bg_04" and
// "eff_ui_4". Any other id falls back to 1.
int TipOfWarhead(int propId) {
  constexpr int kPlatinum = 605, kSilver = 607, kGold = 608;
  return propId == kPlatinum ? 4 : propId == kGold ? 3 : propId == kSilver ? 2 : 1;
}

// The comparison is strict, so with a limit of 3 a difference of exactly 3 is not yet older.
bool IsOlderThan(int64_t shownAt, int seconds) { return RoomNowSeconds() - shownAt > seconds; }
bool IsPlaying(const GameObject& object) { return object.Get<ClipPlayer>()->IsPlaying(); }

// Takes the seat, not the slot, because both win panels are asked by seat.
bool IsWinShownAt(int seat) {
  ZQ_UIMediator& hud = *ZQ_UIMediator::Instance();
  return hud.ZhuanpanPanel()->CheckShowZhuanPan(seat) || hud.BombFishSmallPanel()->IsShownAt(seat);
}

}  // namespace

void ZQ_PlaneInfoPanel::ShowChat(int cPos, const std::string& szContent) {
  REPLACEABLE(this, cPos, szContent);
  const int slot = SlotOf(cPos);
  // m_playerDisPos starts out as kNoSlot (-1), so the slot is checked before it indexes an array.
  if (!Global::GetGameChatsvisible() || !ZQ_GameTableItem::IsRoomSeat(slot)) return;
  // The text may be filled up with NULs: "hi\0\0" is shown as "hi". Without a NUL, find gives npos
  // and substr keeps everything.
  const size_t padding = szContent.find('\0');
  m_chatLab[slot]->SetText(padding == 0 ? szContent : szContent.substr(0, padding));
  // Measured after SetText, since the width must fit the new text.
  m_chatSpr[slot]->SetWidth(ToInt(m_chatLab[slot]->PrintedSize().x) + kBubbleMargins);
  m_chatSpr[slot]->SetVisible(true);
  HideExpression(slot);
  m_iChatShowTime[slot] = 0;
}

void ZQ_PlaneInfoPanel::ShowExpression(int cPos, int iExpressionIndex) {
  REPLACEABLE(this, cPos, iExpressionIndex);
  const int slot = SlotOf(cPos);
  // Nine names allow 1 to 9; 1 becomes index 0, "bbb".
  if (!ZQ_GameTableItem::IsRoomSeat(slot) || iExpressionIndex < 1 || iExpressionIndex > std::ssize(expression_name))
    return;
  // Must come before m_useExpressionGO is overwritten: the old face may belong to another seat
  // that had this slot, and nothing else here would hide it.
  HideExpression(slot);
  m_useExpressionBg[slot]->SetActive(true);
  m_chatSpr[slot]->SetVisible(false);

  GameObject& face = *(m_useExpressionGO[slot] = GetExpression(cPos, iExpressionIndex - 1));
  face.SetParent(m_useExpressionBg[slot]->Child(0), Keep::Local);
  face.SetLocalPosition({-40, 35, 0});
  face.SetLocalScale(Vec3(25));
  face.SetActive(true);
  m_iChatShowTime[slot] = 0;
}

Ref<GameObject> ZQ_PlaneInfoPanel::GetExpression(int iPos, int iExpressionIndex) {
  REPLACEABLE(this, iPos, iExpressionIndex);
  // One face is made per seat on first use and kept; later expressions only change its animation.
  Ref<SkeletonPlayer>& face = m_dicExpression[iPos];
  if (!face) face = ZQ_GameContain::Instance()->GetGameObject("expression_prefab")->Child(0)->Get<SkeletonPlayer>();
  face->SetAnimationName(expression_name.at(iExpressionIndex));
  return face->gameObject->Parent();
}

void ZQ_PlaneInfoPanel::HideExpression(int slot) {
  // Null until the slot has shown its first expression.
  if (m_useExpressionGO[slot]) m_useExpressionGO[slot]->SetActive(false);
  m_useExpressionBg[slot]->SetActive(false);
}

bool ZQ_PlaneInfoPanel::CheckUseExpression() {
  REPLACEABLE(this);
  // Only reads the flag, and tells the player when it is off; clearing it is left to others.
  if (!m_bAllowUseExpression) ShowRoomTip("表情发送太频繁，请稍后再试！");
  return m_bAllowUseExpression;
}

void ZQ_PlaneInfoPanel::AllowUseExpression() {
  REPLACEABLE(this);
  CancelLater(&ZQ_PlaneInfoPanel::AllowUseExpression);
  m_bAllowUseExpression = true;
}

// What a player wins is shown in the place of what he says, which can be read before and after that.
void ZQ_PlaneInfoPanel::AgeBubbles(int slot) {
  if (!IsShown(*m_chatSpr[slot]) && !m_useExpressionBg[slot]->ActiveSelf()) return;
  // Looks up the seat backwards from the slot, as the win panels need it.
  const int seat = std::ranges::find(m_playerDisPos, slot) - m_playerDisPos.begin();
  const bool covered = IsShown(*m_chatSpr[slot]) && IsWinShownAt(seat);
  m_chatSpr[slot]->SetAlpha(covered ? 0 : 1);
  // Leaving here stops the count: a bubble covered at 50 goes on from 50 once the win is gone.
  // Only chat is covered, not an expression.
  if (covered) return;
  if (++m_iChatShowTime[slot] <= kBubbleFrames) return;
  m_chatSpr[slot]->SetVisible(false);
  HideExpression(slot);
}

// Gate for both kinds of tip. A new tip is dropped, not queued, while one stands in the slot, and
// during the newcomer guide only the own seat gets any. True also means that the player exists and
// his slot can index the arrays, which the callers rely on.
bool ZQ_PlaneInfoPanel::CheckShow(int iPos) const {
  REPLACEABLE(this, iPos);
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(iPos);
  if (!isInit || !player || (tableItem()->m_bNewerGuiding && !IsOwnSeat(iPos))) return false;
  const int slot = player->m_iDisplayPos;
  return ZQ_GameTableItem::IsRoomSeat(slot) && !IsShown(*m_effSkill[slot]) && !m_supportBulletTips[slot]->ActiveSelf();
}

void ZQ_PlaneInfoPanel::ShowSkillLab(int iSkillType, int iPos, int skillExtra) {
  REPLACEABLE(this, iSkillType, iPos, skillExtra);
  const char* picture = PictureOfSkill(iSkillType, skillExtra == 1);
  if (!CheckShow(iPos) || !picture) return;
  const int slot = PlayerAt(iPos)->m_iDisplayPos;
  UISprite& tip = *m_effSkill[slot];
  tip.gameObject->SetLocalPosition({iSkillType == kSpeedUp ? 33 : 0, 0, 0});
  ShowPicture(tip, picture);
  tip.SetVisible(true);
  m_gos[slot]->SetActive(true);
  m_tisheng[slot]->SetActive(true);
  m_tisheng[slot]->Get<ClipPlayer>()->Play();
  lastPlayTime[slot] = RoomNowSeconds();
}

void ZQ_PlaneInfoPanel::ShowSupportBullet(int propId, int iPos) {
  REPLACEABLE(this, propId, iPos);
  if (!CheckShow(iPos)) return;
  if (IsOwnSeat(iPos)) hideWeizhiAni();  // the tip stands in the marker's place
  const int slot = PlayerAt(iPos)->m_iDisplayPos;
  SetSupportBulletTip(*m_supportBulletTips[slot], TipOfWarhead(propId));
  lastPlayTime[slot] = RoomNowSeconds();
}

void ZQ_PlaneInfoPanel::SetSupportBulletTip(GameObject& tip, int id) {
  REPLACEABLE(this, tip, id);
  tip.Find<UISprite>("bg")->SetSpriteName(fmt::format("bg_0{}", id));
  tip.Find<UISprite>("bg/icon")->SetSpriteName(fmt::format("icon_0{}", id));
  tip.Find<UISprite>("txtBg")->SetSpriteName(fmt::format("txtBg_0{}", id));
  ShowPicture(*tip.Find<UISprite>("txtBg/txt"), fmt::format("txt_0{}", id));
  supportEff = tip.Find(fmt::format("eff_ui_{}", id));
  supportEff->SetActive(true);
  tip.SetActive(true);
  tip.Get<ClipPlayer>()->Play("eff_UI_prop_cx");
}

void ZQ_PlaneInfoPanel::AgeTips(int slot) {
  const bool skillShown = IsShown(*m_effSkill[slot]) || m_tisheng[slot]->ActiveSelf() || m_gos[slot]->ActiveSelf();
  // Ends with the clip or after the time limit, whichever comes first.
  if (skillShown && (!IsPlaying(*m_tisheng[slot]) || IsOlderThan(lastPlayTime[slot], kTipSeconds))) {
    m_effSkill[slot]->SetVisible(false);
    m_tisheng[slot]->SetActive(false);
    m_gos[slot]->SetActive(false);
  }

  if (m_supportBulletTips[slot]->ActiveSelf() && IsOlderThan(lastPlayTime[slot], kTipSeconds)) HideSupportTip(slot);
}

void ZQ_PlaneInfoPanel::HideSupportTip(int slot) {
  GameObject& tip = *m_supportBulletTips[slot];
  // Looks the effects up by name, because `supportEff` may be another seat's by now.
  for (const Ref<GameObject>& child : tip.Children()) {
    // SetSupportBulletTip turns one effect on and none off, so one left active would show beside
    // the next warhead's.
    if (child->name.starts_with("eff_ui_")) child->SetActive(false);
  }
  tip.SetActive(false);
}

void ZQ_PlaneInfoPanel::SetLottStatus(int cPos, bool bIsInLott) {
  REPLACEABLE(this, cPos, bIsInLott);
  const int slot = SlotOf(cPos);
  if (!ZQ_GameTableItem::IsRoomSeat(slot) || IsOwnSeat(cPos) || m_eff_lott[slot]->ActiveSelf() == bIsInLott) return;
  // Also needed on leaving: the object stays active for the exit clip, and AgeEffects switches it
  // off afterwards.
  m_eff_lott[slot]->SetActive(true);
  m_eff_lott[slot]->Get<ClipPlayer>()->Play(bIsInLott ? "eff_choujiang_birth" : "eff_choujiang_exit");
  m_bIsInLott[slot] = bIsInLott;
}

void ZQ_PlaneInfoPanel::SetJackpotStatus(int cPos) {
  REPLACEABLE(this, cPos);
  const int slot = SlotOf(cPos);
  // A repeat while the effect stands is ignored and does not prolong it.
  if (!ZQ_GameTableItem::IsRoomSeat(slot) || IsOwnSeat(cPos) || m_eff_jackpot[slot]->ActiveSelf()) return;
  m_eff_jackpot[slot]->SetActive(true);
  lastJackpotLotteyTime[slot] = RoomNowSeconds();
}

void ZQ_PlaneInfoPanel::AgeEffects(int slot) {
  GameObject& lottery = *m_eff_lott[slot];
  // The flag tells the two clips apart: after the birth clip the effect stays, after the exit clip
  // it goes.
  if (!m_bIsInLott[slot] && lottery.ActiveSelf() && !IsPlaying(lottery)) lottery.SetActive(false);
  GameObject& jackpot = *m_eff_jackpot[slot];
  if (jackpot.ActiveSelf() && IsOlderThan(lastJackpotLotteyTime[slot], kJackpotSeconds)) jackpot.SetActive(false);
}

// Every gain ends here, so one effect serves them all.
void ZQ_PlaneInfoPanel::ItemToPlayer(int iPos) {
  REPLACEABLE(this, iPos);
  if (!PlayerAt(iPos) || !IsOwnSeat(iPos) || !ZQ_GameTableItem::IsRoomSeat(OwnSlot())) return;
  GameObject& bet = *m_betBgs[OwnSlot()]->gameObject;
  // Made at the first gain and then found again by name under the bet background.
  Ref<GameObject> effect = bet.Find("eff_prop_huode_kuosan");
  if (!effect) effect = AssetsUtil::Instantiate("eff_prop_huode_kuosan_prefab", &bet);
  effect->SetLocalPosition({0, 40, 0});
  effect->Restart();
}

void ZQ_PlaneInfoPanel::ShowGunBaseTip() {
  REPLACEABLE(this);
  Later(&ZQ_PlaneInfoPanel::GunBaseTip, 0.5);
}

void ZQ_PlaneInfoPanel::GunBaseTip() {
  REPLACEABLE(this);
  // The text is fixed, prize and value included; nothing is passed in.
  ShowAlert("恭喜获得价值10元的开山铜斧");
}
