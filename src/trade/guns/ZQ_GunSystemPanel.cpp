/*
 * Runs the panel in which guns and wings are looked at, filtered and equipped, with further tabs
 * for forging and smelting. Start finds the parts once, and a Side bundles the fields of one kind
 * so that the same code can serve both. OnClick closes the open menus and then offers the press to
 * the tabs, the gear's buttons and the gear itself. A new tab is noted in newSelectTab and
 * newSelectPanel before CheckShowNewPanel swaps it in between the tab's two actions. Update deals
 * with failed requests and with gear whose time runs out.
 */
#include "trade/guns/ZQ_GunSystemPanel.h"

#include "data/rules/Guns.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/session/GDUtil.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "trade/forge/ZQ_GunForgePanel.h"
#include "trade/guns/OwnedGear.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/effects/UIEffectController.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr int kWidthOfThreeTabs = 320;

}  // namespace

Ref<ZQ_GunSystemPanel> ZQ_GunSystemPanel::GetInstance() {
  return PanelRecipe{"ZQ_GunSystemPanel", -80}.Instance(m_instance);
}

void ZQ_GunSystemPanel::Start() {
  REPLACEABLE(this);
  // A second run would add the tabs' clicks and build the filter menus again.
  if (mBaseStarted) return;
  BasePanelNew::Start();
  m_bIsNeedReset = false;
  root = gameObject->Find("root");
  SkillInfo = root->Find("SkillInfo");
  upgradeContent = root->Find("upgradeContent");
  effUpgradeSuccess = upgradeContent->Find("eff_qh_cg");
  effUpgradeStar = upgradeContent->Find("level/eff_star");
  wingEffectControl = texWing->gameObject->GetOrAdd<UIEffectController>();
  labGunSkillTitles = {labGunSkillTitle_1, labGunSkillTitle_2, labGunSkillTitle_3};
  labWingSkillTitles = {labWingSkillTitle_1, labWingSkillTitle_2, labWingSkillTitle_3};
  levelSpr = {level_spr_1, level_spr_2, level_spr_3, level_spr_4, level_spr_5};
  gunItemPrefab = gunGrid->gameObject->Find("gunItem");
  wingItemPrefab = wingsGrid->gameObject->Find("wingItem");
  for (const auto& hidden :
       {SkillInfo, root->Find("gunPanel"), root->Find("wingsPanel"), gunItemPrefab, wingItemPrefab, upgradeContent}) {
    hidden->SetActive(false);
  }
  FindTabs();
  // The sides take in the templates and title lists set above, so they can be made only now.
  BuildMenu(Guns(), "dragPanel/grid/filterGunItem");
  BuildMenu(Wings(), "dragPanel/grid/filterWingsItem");
  gameObject->SetActive(false);
}

void ZQ_GunSystemPanel::FindTabs() {
  const GameObject& tabs = *root->Find("tabNode");
  // The click sits on the label of the unselected look. The marker is also what nowSelectTab is
  // compared with, so it stands for the tab itself.
  const auto find = [&](const std::string& name, Ref<GameObject>& label, Ref<GameObject>& marker) {
    label = tabs.Find(name + "/unselected/Label");
    marker = tabs.Find(name + "/selected");
    marker->SetActive(false);
    AddClick(label);
  };
  find("btnGun", btnGun, btnGunSelect);
  find("btnWings", btnWings, btnWingsSelect);
  find("btnGunForging", btnGunForging, btnGunForgingSelect);
  find("btnRobesForging", btnRobesForging, btnRobesForgingSelect);
  find("btnRongZhu", btnRongZhu, btnRongZhuSelect);
  spr_RedDot = tabs.Find<UISprite>("btnRongZhu/spr_RedDot");
  const auto room = GDUtil::GameGlobalParam();
  // Without a room's parameters all five tabs stay.
  if (room && !room->IsPowerRoom()) LeaveOutPowerTabs();
}

// Two of the five tabs go, and the background shrinks to the width for the three that are left.
void ZQ_GunSystemPanel::LeaveOutPowerTabs() {
  btnRobesForging->SetActive(false);
  btnRongZhu->SetActive(false);
  tabNodeBg->SetWidth(kWidthOfThreeTabs);
}

// Binds the shared code to the gun's fields. Hide writes side.chain to reset the panel's own
// index, so that member has to stay a reference; a copy would leave the panel unchanged.
ZQ_GunSystemPanel::Side ZQ_GunSystemPanel::Guns() {
  return {.isWing = false,
          .ids = allGunList,
          .items = m_listGunItems,
          .chosen = nowChoosedGun,
          .equipped = nowEquipedGun,
          .itemTemplate = gunItemPrefab,
          .grid = gunGrid,
          .view = GunScrollView,
          .chains = _gunFilterChains,
          .chain = _currentGunFilterChainsIndex,
          .menuEntries = _gunFilterItemArr,
          .menu = filterGunPanel,
          .menuTitle = lab_filterGunTitle,
          .name = sprGunName,
          .description = labGunDes,
          .skillTitles = labGunSkillTitles,
          .skillDetail = labGunSkillDetail,
          .effectSwitch = gunState,
          .switchNow = nowGunState,
          .switchOther = otherGunState,
          .timeLeft = gunLeftDay,
          .renewCaption = btnGunRenewLab,
          .terms = gunTerms,
          .level = gunLevel,
          .showsEquip = showEquipGun,
          .showsRenewal = showRenewGun,
          .showsStars = showUpgradeGun,
          .effectIsOff = gunFuncClose};
}

// The counterpart of Guns() and to be kept in step with it. Designated initializers have to follow
// the order in which Side declares its members.
ZQ_GunSystemPanel::Side ZQ_GunSystemPanel::Wings() {
  return {.isWing = true,
          .ids = allWingList,
          .items = m_listWingItems,
          .chosen = nowChoosedWing,
          .equipped = nowEquipedWing,
          .itemTemplate = wingItemPrefab,
          .grid = wingsGrid,
          .view = wingsScrollView,
          .chains = _wingsFilterChains,
          .chain = _currentWingsFilterChainsIndex,
          .menuEntries = _wingsFilterItemArr,
          .menu = filterWingsPanel,
          .menuTitle = lab_filterWingsTitle,
          .name = sprWingName,
          .description = labWingDes,
          .skillTitles = labWingSkillTitles,
          .skillDetail = labWingSkillDetail,
          .effectSwitch = wingState,
          .switchNow = nowWingState,
          .switchOther = otherWingState,
          .timeLeft = wingLeftDay,
          .renewCaption = btnWingRenewLab,
          .terms = wingTerms,
          .level = wingLevel,
          .showsEquip = showEquipWing,
          .showsRenewal = showRenewWing,
          .showsStars = showUpgradeWing,
          .effectIsOff = wingFuncClose};
}

std::optional<ZQ_GunSystemPanel::Side> ZQ_GunSystemPanel::CurrentSide() {
  // The null test keeps two empty references from counting as a match before Start has found the
  // markers. On the forging and smelting tabs the result is empty, so callers must test it.
  if (nowSelectTab && nowSelectTab == btnGunSelect) return Guns();
  if (nowSelectTab && nowSelectTab == btnWingsSelect) return Wings();
  return std::nullopt;
}

void ZQ_GunSystemPanel::ShowPanel() {
  REPLACEABLE(this);
  OpenPanel(btnGun);
  // With the flag left set, a press on the tab already shown would load it again.
  m_bIsNeedReset = false;
}

void ZQ_GunSystemPanel::JumpToWingPanel() {
  REPLACEABLE(this);
  OpenPanel(btnWings);
}

void ZQ_GunSystemPanel::ShowGunForgePanel() {
  REPLACEABLE(this);
  OpenPanel(btnGunForging);
}

// Acts as if the tab had been pressed, so the busy check, the closing of menus and the sound apply
// here too.
void ZQ_GunSystemPanel::OpenPanel(Ref<GameObject>& tab) {
  Show();
  OnClick(*tab);
}

void ZQ_GunSystemPanel::SetRongZhuRedDot(bool show) {
  REPLACEABLE(this, show);
  spr_RedDot->SetVisible(show);
}

void ZQ_GunSystemPanel::Update() {
  // Without this, a failed upgrade would keep IsBusy true and OnClick would go on ignoring
  // presses.
  if (upgrade_.TakeFailure()) upgrading = false;
  const auto player = GDUtil::LobbyPlayerNode();
  if (equipGun_.TakeFailure() && player) player->LoadEquipment(gunBefore_);
  if (equipWing_.TakeFailure()) RestoreWing();
  FollowExpiry();
}

// What is rented may run out while it is looked at.
void ZQ_GunSystemPanel::FollowExpiry() {
  const std::optional<Side> side = CurrentSide();
  if (!side || !side->chosen || side->chosen->m_bLocked) return;
  const auto owned = owned_gear::Find(side->chosen->m_iShowUUID, side->chosen->GetItemID());
  // Refreshes at the change and not on every frame, provided that the refresh brings isOverdue up
  // to date. With 1 second left IsOverdue is false, at 0 it turns true and differs from the stored
  // value.
  if (owned && owned->IsOverdue() != isOverdue) side->isWing ? RefreshWingInfo() : RefreshGunInfo();
}

bool ZQ_GunSystemPanel::IsBusy() {
  // IsInit stands before GetInstance so that merely asking about a running animation doesn't
  // create a forge panel.
  return upgrading || (ZQ_CloakForgePanel::IsInit() && ZQ_CloakForgePanel::GetInstance()->m_bIsAni) ||
         (ZQ_GunForgePanel::IsInit() && ZQ_GunForgePanel::GetInstance()->forging) || IsSmelting();
}

void ZQ_GunSystemPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // Read before both menus are closed below, or a press on the box could never close its own menu.
  // If it was open, !true leaves it closed; if it was closed, !false opens it.
  const bool gunMenuWasOpen = filterGunPanel->gameObject->ActiveSelf();
  const bool wingMenuWasOpen = filterWingsPanel->gameObject->ActiveSelf();
  OpenMenu(Guns(), false);
  OpenMenu(Wings(), false);
  HideSkillDetail();
  // While something runs, a press still closes the menus and the skill detail but does nothing
  // more, even on the return button.
  if (IsBusy()) return;
  if (go.Is(btnReturn)) {
    Hide();
    // Has to follow Hide, which empties nowSelectTab and nowSelectPanel through HideOldPanel.
    ResetUIStatus();
    PlayPanelCloseSound();
  } else if (go.Is(btn_filterGunBox)) {
    OpenMenu(Guns(), !gunMenuWasOpen);
  } else if (go.Is(btn_filterWingsBox)) {
    OpenMenu(Wings(), !wingMenuWasOpen);
  } else if (PressTab(go) || PressGearButton(go) || PressGear(go)) {
    // The first of the three to return true ends the search, and a press that none of them takes
    // stays silent.
    PlayButtonSound();
  }
}

// Returns true even when CheckShowNewPanel finds the tab already open, because the press has been
// taken and shall still sound.
bool ZQ_GunSystemPanel::OpenTab(const Ref<GameObject>& marker, const Ref<GameObject>& content, Action before,
                                Action after) {
  newSelectTab = marker;
  newSelectPanel = content;
  CheckShowNewPanel(before, after);
  return true;
}

bool ZQ_GunSystemPanel::PressTab(const GameObject& pressed) {
  using Self = ZQ_GunSystemPanel;
  const Action showStage{this, &Self::ShowGunAndWing};
  if (pressed.Is(btnGun)) return OpenTab(btnGunSelect, root->Find("gunPanel"), showStage, {this, &Self::ShowGunPanel});
  if (pressed.Is(btnWings)) {
    return OpenTab(btnWingsSelect, root->Find("wingsPanel"), showStage, {this, &Self::ShowWingPanel});
  }
  if (pressed.Is(btnGunForging)) {
    const Ref<ZQ_GunForgePanel> forge = ZQ_GunForgePanel::GetInstance();
    // Unlike the robes' forge below, this one keeps a gun on show, hence StepBackForForge and not
    // HideGunAndWing.
    return OpenTab(btnGunForgingSelect, forge->gameObject, {this, &Self::StepBackForForge},
                   {forge.Get(), &ZQ_GunForgePanel::ShowGunForgePanel});
  }
  if (pressed.Is(btnRobesForging)) {
    const Ref<ZQ_CloakForgePanel> forge = ZQ_CloakForgePanel::GetInstance();
    return OpenTab(btnRobesForgingSelect, forge->gameObject, {this, &Self::HideGunAndWing},
                   {forge.Get(), [forge] { forge->ShowRobesForgePanel(); }});
  }
  return pressed.Is(btnRongZhu) && OpenSmelting();
}

// Above the gun forge stands the gun that is equipped.
void ZQ_GunSystemPanel::StepBackForForge() {
  // Hides both first and brings back only the gun at the end. A gun or wings that were merely
  // chosen give way to the equipped ones.
  HideGunAndWing();
  if (nowEquipedGun) {
    SetChoosedGun(nowEquipedGun, false, false);
  } else {
    // No list entry is marked as equipped, so the gun is looked up in the owned records.
    ShowWornGun(false);
  }
  if (nowChoosedWing && nowEquipedWing) SetChoosedWing(nowEquipedWing, false);
  texGun->SetVisible(true);
}

// Even the first gun, which is never listed.
void ZQ_GunSystemPanel::ShowWornGun(bool isFirst) {
  const std::vector<OwnedGear> all = owned_gear::All();
  const auto worn = std::ranges::find_if(all, [](const OwnedGear& gear) { return !gear.isWing && gear.isEquipped; });
  // Without an equipped gun among the records, or without records at all, the first gun counts as
  // worn.
  const int gunId = worn == all.end() ? rules::kFirstGun : worn->id;
  ShowGunEff(gunId);
  GunDisplay(gunId, isFirst);
}

void ZQ_GunSystemPanel::CheckShowNewPanel(Action before, Action after) {
  REPLACEABLE(this, before, after);
  // Pressing the open tab does nothing unless a reset is due. The order matters to the actions:
  // before still finds the old tab in nowSelectTab, while after runs with the new content already
  // active.
  if (nowSelectTab == newSelectTab && !m_bIsNeedReset) return;
  before();
  HideOldPanel();
  ShowNewPanel();
  after();
}

void ZQ_GunSystemPanel::HideOldPanel() {
  REPLACEABLE(this);
  HideSkillDetail();
  // A delayed showing of the gun must not come through once another tab has taken over.
  CancelLater(&ZQ_GunSystemPanel::DelayShowGun);
  if (nowSelectTab) nowSelectTab->SetActive(false);
  if (nowSelectPanel) nowSelectPanel->SetActive(false);
  nowSelectTab = nowSelectPanel = nullptr;
}

void ZQ_GunSystemPanel::ShowNewPanel() {
  REPLACEABLE(this);
  nowSelectTab = newSelectTab;
  nowSelectPanel = newSelectPanel;
  nowSelectTab->SetActive(true);
  nowSelectPanel->SetActive(true);
}

void ZQ_GunSystemPanel::Hide() {
  REPLACEABLE(this);
  BasePanelNew::Hide();
  for (const Side& side : {Guns(), Wings()}) {
    OpenMenu(side, false);
    // Index 0 is the chain without conditions in the tables of FilterChain, so the next opening
    // starts unfiltered.
    side.chain = 0;
  }
  HideOldPanel();
  StopAllRoutines();
  // The routines have just been stopped, so their handles are emptied too.
  m_coroutineA = m_coroutineB = m_coroutineC = m_coroutineD = {};
}

void ZQ_GunSystemPanel::ResetUIStatus() {
  REPLACEABLE(this);
  // Notes the gun tab as selected without showing it. m_bIsNeedReset then lets CheckShowNewPanel
  // go through although the old and the new tab are the same.
  nowSelectTab = btnGunSelect;
  nowSelectPanel = root->Find("gunPanel");
  m_bIsNeedReset = true;
  effUpgradeStar->SetActive(false);
}
