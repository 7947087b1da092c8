/*
 * Shows the player's counters and passes presses on to other panels as inside messages. Start
 * finds the parts and puts them at rest; Init then makes the effects, fills in the numbers from
 * the player node that Me() returns, and starts the charm timer. The Refresh methods read that
 * node afresh and keep no copy of its numbers. The eye's state lives partly there, as m_bHideMenu,
 * and partly here, as m_bAllowHideMenu, which blocks the eye while it rests after a press.
 */
#include "pets/hud/ZQ_FPAquariumPanel.h"

#include "app/sound/SoundManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISlider.h"
#include "net/InsideMsgUtil.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/hud/PanelFrame.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "ui/effects/SZUIRenderQueueToWidget.h"

using pets::Me;
using pets::OutOf;
using pets::Share;

namespace {

constexpr float kBowlRadius = 54;
constexpr float kSurfaceShare = 0.98f;  // of the bowl's width at that height
constexpr float kCalmRipple = 0.5f;
constexpr float kStirredRipple = 1.5f;
constexpr int kBondLineHeight = 15;
constexpr int kBondMargins = 36;
constexpr double kBetweenCharms = 0.5;
constexpr double kEyeRestSeconds = 1;

// The template's tween is wound back and switched off, so that the icon keeps still until Flash
// replays it.
Ref<ScaleTween> RestingPulse(const UISprite& icon) {
  const Ref<ScaleTween> pulse = icon.gameObject->Get<ScaleTween>();
  pulse->ResetToBeginning();
  pulse->SetEnabled(false);
  return pulse;
}

// An effect that exists already is left as it is, so Init can run again without stacking copies.
void ProvideHidden(Ref<GameObject>& effect, const std::string& key, const Component& widget) {
  if (effect) return;
  effect = pets::AddEffect(key, *widget.gameObject);
  effect->SetActive(false);
}

void Flash(GameObject& effect, ScaleTween& pulse) {
  effect.Restart();
  pulse.Replay();
}

std::string Describe(const AquariumBuffAttri& bond) {
  if (bond.m_iEffect == pets::kMoreExperience)
    return fmt::format("{}：收获的经验增加{}%\n", bond.m_szName, bond.m_iPercent);
  if (bond.m_iEffect == pets::kMoreCoins) return fmt::format("{}：收获的鱼币增加{}%\n", bond.m_szName, bond.m_iPercent);
  return bond.m_szName;
}

}  // namespace

void ZQ_FPAquariumPanel::Start() {
  if (mBaseStarted) return;
  BasePanel::Start();
  m_expTween = RestingPulse(*exp_spr);
  m_coinTween = RestingPulse(*coin_spr);
  aquarium_main_part = gameObject->Find("aquarium_main_part");
  self_info_part = aquarium_main_part->Find("self_info_part");
  friend_part = aquarium_main_part->Find("friend_part");
  m_menuTween = aquarium_main_part->Get<PositionTween>();
  exp_lab->SetVisible(false);
  energy_tips_spr->SetVisible(false);
  friendly_degree_tips_spr->SetVisible(false);
  buff_bg_spr->SetVisible(false);
  friend_part->SetActive(false);
  if (ZQ_GlobalData::IsNotch()) eye_btn->SetVisible(false);
  Hide();
}

bool ZQ_FPAquariumPanel::SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) {
  startAlpha = 0;
  endAlpha = 1;
  duration = 0.1f;
  method = kLinear;
  return true;
}

void ZQ_FPAquariumPanel::Init() {
  // The effects come before the numbers: ShowFill and RefreshFriendData adjust the water's surface
  // and the glow only if these exist.
  CreateEffects();
  RefreshData();
  RefreshFriendData();
  EnterScene();
  SoundManager::GetInstance().PlayAudioItem("FP_bgm_1", true);
  ZQ_GlobalData::SetGameEffMusic(ZQ_GlobalData::GetGameEffMusicOnOff());
  notice_btn->SetVisible(!Me().m_szNoticeTime.empty());
  notice_reddot_spr->SetVisible(Me().m_bNewNotice);
  // A second Init would otherwise leave two timers running.
  CancelLater(&ZQ_FPAquariumPanel::RefreshCharm);
  Repeat(&ZQ_FPAquariumPanel::RefreshCharm, kBetweenCharms, kBetweenCharms);
}

void ZQ_FPAquariumPanel::CreateEffects() {
  if (!m_effCapacity) {
    m_effCapacity = pets::AddEffect("eff_FP_capacity_prefab", *capacity_spr->gameObject);
    for (const auto& sorter : m_effCapacity->GetAllBelow<SZUIRenderQueueToWidget>()) sorter->widget = bar01_glass_spr;
    m_animCapacity = m_effCapacity->Find<ClipPlayer>("banqiu");
    SetRippleSpeed(kCalmRipple);
  }
  ProvideHidden(m_effExp, "eff_FP_EXP_prefab", *exp_spr);
  ProvideHidden(m_effFishMoney, "eff_FP_yubi_prefab", *coin_spr);
  ProvideHidden(m_effAquariumGlow, "eff_FP_aquarium_glow_prefab", *aquarium_spr);
  // The glow belongs to the friend part, unless the template has put the button elsewhere.
  const bool drawShows = friend_part->ActiveSelf() || !lott_btn->gameObject->IsBelow(*friend_part);
  // If the glow is skipped now, m_effLott stays null and the next Init tries again.
  if (drawShows) ProvideHidden(m_effLott, "eff_lott_btn_glow_prefab", *lott_btn);
}

void ZQ_FPAquariumPanel::SetRippleSpeed(float speed) {
  m_animCapacity->State(m_animCapacity->DefaultClipName())->speed = speed;
}

void ZQ_FPAquariumPanel::RefreshData() {
  const ZQ_FPPlayerNode& me = Me();
  fish_money_lab->SetText(me.m_iFishMoney);
  ShowFill(me.GetFishPetNumInBowl(), me.m_iAquariumCapacity);
  level_lab->SetText(me.m_iAquariumLevel);
  // A total below 1 marks the top level, where no experience is left to gain; the bar is then full
  // instead of being a share of zero.
  const bool isTopLevel = me.m_iAquariumTotalExp < 1;
  exp_progress_spr->SetFillAmount(isTopLevel ? 1 : Share(me.m_iAquariumExp, me.m_iAquariumTotalExp));
  player_name_lab->SetText(pets::ShortName(ZQ_GlobalData::m_szNickName));
}

// The bowl is a ball, so the water's surface is widest when it is half full.
void ZQ_FPAquariumPanel::ShowFill(int pets, int capacity) {
  capacity_lab->SetText(OutOf(pets, capacity));
  capacity_spr->SetFillAmount(Share(pets, capacity));
  if (!m_effCapacity) return;
  // Maps a fill of 0 to 1 onto a height of -1 to 1, counted from the bowl's middle. One pet of
  // four gives a fill of 0.25 and a level of -0.5: the surface lies 27 units below the middle, and
  // its scale is sqrt(0.75) * 0.98, about 0.85. The level must stay within -1 and 1, or the root
  // has no real value.
  const float level = 2 * capacity_spr->FillAmount() - 1;
  m_effCapacity->SetLocalPosition({0, level * kBowlRadius, 0});
  m_effCapacity->SetLocalScale(Vec3(std::sqrt(1 - level * level) * kSurfaceShare));
  // An empty or a full bowl has no surface to show: the circle shrinks to a point at both ends.
  m_effCapacity->SetActive(pets > 0 && pets != capacity);
}

void ZQ_FPAquariumPanel::RefreshFriendData() {
  const int most = ZQ_AquariumFriendProfiles::m_iMaxFriendlyDegree;
  // The stored degree may exceed the maximum. Capped, it never reads as more than full, and the
  // comparison for the glow below still holds.
  const int degree = std::min(Me().m_iFriendlyDegree, most);
  energy_lab->SetText(OutOf(Me().m_iEnergy, Me().m_iMaxEnergy));
  energy_slider->SetValue(Share(Me().m_iEnergy, Me().m_iMaxEnergy));
  friendly_degree_lab->SetText(OutOf(degree, most));
  friendly_degree_slider->SetValue(Share(degree, most));
  if (m_effLott) m_effLott->SetActive(degree == most);
}

// Init repeats this every half second, so the label catches up with the charm by itself.
void ZQ_FPAquariumPanel::RefreshCharm() { charm_lab->SetText(Me().GetTotalCharm()); }

void ZQ_FPAquariumPanel::RefreshBuff(int iBuffIndex) {
  // A bond's index is its place among these keys. ShowBuff looks its index up in the same list, so
  // the lit line and the marked pets belong together.
  const std::vector<int> bonds = KeysOf(Me().m_petBuff);
  buff_btn->SetVisible(!bonds.empty());
  if (bonds.empty()) return;
  std::string text;
  for (int i = 0; i < std::ssize(bonds); ++i) {
    if (i == iBuffIndex) text += "[fff0b6]";
    text += Describe(*ZQ_AquariumBuffProfiles::m_dicAquariumBuffAttri.at(bonds[i]));
    if (i == Me().m_iChosenBuffIndex) text += "[-]";
  }
  buff_tips_lab->SetText(text);
  // The box grows by one line for each bond: three bonds take 3 * 15 + 36 = 81 units.
  buff_bg_spr->SetHeight(kBondLineHeight * bonds.size() + kBondMargins);
}

void ZQ_FPAquariumPanel::ShowBuff(int iIndex) {
  const std::vector<int>* members = Me().m_petBuff.Find(ItemAt(KeysOf(Me().m_petBuff), iIndex));
  // An index that leads to no bond leaves the marks in the water as they were.
  if (members) ZQ_FishPetContain::Instance()->MarkBond(*members);
}

// Init must have run, since it makes the effects used here. Other props pass without a flash.
void ZQ_FPAquariumPanel::AddProp(int iPropId) {
  if (iPropId == pets::kExperience) Flash(*m_effExp, *m_expTween);
  if (iPropId == pets::kFishMoney) Flash(*m_effFishMoney, *m_coinTween);
}

void ZQ_FPAquariumPanel::ShowSelf() {
  eye_btn->SetVisible(true);
  self_info_part->SetActive(true);
}

void ZQ_FPAquariumPanel::ShowOther() {
  eye_btn->SetVisible(false);
  self_info_part->SetActive(false);
}

void ZQ_FPAquariumPanel::OnClick(GameObject& pressed) {
  // With the menus hidden, presses on the bowl and on the experience icon fall through and do
  // nothing.
  const bool menuShows = !Me().m_bHideMenu;
  if (pressed.Is(aquarium_spr) && menuShows) {
    InsideMsgUtil::SendInsideMsg(CALL_AQUARIUM_INFO_PANEL, ZQ_FPAquariumInfoPanel::kBowlTab);
  } else if (pressed.Is(exp_spr) && menuShows) {
    exp_lab->SetVisible(false);
  } else if (pressed.Is(eye_btn)) {
    // The order matters: on a visit the exchange isn't reached, so a press there doesn't use up
    // the permission. Otherwise the press takes it, and further presses are dropped until
    // HideMenuCD gives it back.
    if (Me().IsVisiting() || !std::exchange(m_bAllowHideMenu, false)) return;
    // The hidden flag is passed as the wish to show, which turns the menus round.
    ShowMenu(Me().m_bHideMenu);
    Later(&ZQ_FPAquariumPanel::HideMenuCD, kEyeRestSeconds);
  } else if (pressed.Is(lott_btn)) {
    InsideMsgUtil::SendInsideMsg(CALL_FRIEND_LOTT_PANEL);
  } else if (pressed.Is(buff_btn)) {
    ChooseNextBond();
  } else if (pressed.Is(notice_btn)) {
    notice_reddot_spr->SetVisible(false);
    InsideMsgUtil::SendInsideMsg(FP_CALL_NOTICE_PANEL);
  }
}

void ZQ_FPAquariumPanel::HideMenuCD() {
  m_bAllowHideMenu = true;
  // If a visit began while the eye was resting, ShowMenuForVisit did nothing then; this makes up
  // for it.
  if (Me().IsVisiting()) ShowMenuForVisit();
}

void ZQ_FPAquariumPanel::ShowMenuForVisit() {
  if (Me().m_bHideMenu && m_bAllowHideMenu) ShowMenu(true);
}

void ZQ_FPAquariumPanel::ShowMenu(bool shows) {
  // Set before the message goes out, so that whoever handles it and reads the flag finds the new
  // state.
  Me().m_bHideMenu = !shows;
  eye_spr->SetSpriteName(shows ? "fp_aquarium_eye_open" : "fp_aquarium_eye_closed");
  // Factor 0 is the start of the way in and 1 its end. Showing runs forward from 0 and hiding
  // backward from 1, wherever an earlier run had got to.
  m_menuTween->SetFactor(shows ? 0 : 1);
  m_menuTween->Play(shows);
  InsideMsgUtil::SendInsideMsg(SET_MENU_SHOW);
}

void ZQ_FPAquariumPanel::ChooseNextBond() {
  int& chosen = Me().m_iChosenBuffIndex;
  // Steps round: with three bonds, 0, 1 and 2 are followed by 0. The reference writes straight
  // into the player node, so RefreshBuff already sees the new choice.
  if (++chosen >= std::ssize(Me().m_petBuff)) chosen = 0;
  RefreshBuff(chosen);
  ShowBuff(chosen);
}

// Presses take the same path as hovering, so the tips also open where there is only touch.
void ZQ_FPAquariumPanel::OnPress(GameObject& object, bool down) { OnHover(object, pets::HoversAfter(object, down)); }

void ZQ_FPAquariumPanel::OnHover(GameObject& object, bool over) {
  if (object.Is(exp_spr)) {
    if (over) exp_lab->SetText(OutOf(Me().m_iAquariumExp, Me().m_iAquariumTotalExp));
    // At the top level the total is 0 and the label stays hidden, even under the pointer.
    exp_lab->SetVisible(over && Me().m_iAquariumTotalExp > 0);
  } else if (object.Is(aquarium_spr)) {
    SetRippleSpeed(over ? kStirredRipple : kCalmRipple);
    m_effAquariumGlow->SetActive(over);
  } else if (object.Is(energy_spr)) {
    energy_tips_spr->SetVisible(over);
  } else if (object.Is(friendly_degree_spr)) {
    friendly_degree_tips_spr->SetVisible(over);
  } else if (object.Is(buff_btn)) {
    buff_bg_spr->SetVisible(over);
    // The list is built anew as the tip opens or closes, so it shows the bonds of that moment. If
    // none is left, the button goes too.
    RefreshBuff(Me().m_iChosenBuffIndex);
  }
}
