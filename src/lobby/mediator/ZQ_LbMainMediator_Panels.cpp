/*
 * Gives the rest of the lobby access to its panels through one getter each. A getter hands its
 * field, the mediator and an anchor to PanelRecipe and returns the resulting panel, so callers
 * need not know where a panel hangs or whether it is there yet. Eight of the panels also have a
 * setter of the same name that overwrites the field directly. Those fields are shared state: other
 * parts of the mediator read some of them without the getter to learn whether a panel exists.
 */
#include "data/global/GlobalHooks.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbStartRolePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

// Installed during static initialization, before there need be a lobby. The mediator is therefore
// looked up at each call, and without one the hook yields null.
const auto kLock = global_hooks::lobbyInputLock.Install([] {
  const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
  return lobby ? lobby->ScreenColliderPanel() : nullptr;
});

}  // namespace

// Returns null after logging when the object cannot be created, so callers must check the result.
// The path serves as the recipe's key, and the name is passed separately.
Ref<GameObject> ZQ_LbMainMediator::LoadPanel(const std::string& path, const std::string& name, GameObject* parent) {
  REPLACEABLE(this, path, name, parent);
  const Ref<GameObject> object = PanelRecipe{.name = name, .key = path}.TryCreateObject(parent);
  if (!object) Log::Error("Lb load panel error => path:{}", path);
  return object;
}

Ref<ZQ_LbScreenColliderPanel> ZQ_LbMainMediator::ScreenColliderPanel() {
  REPLACEABLE(this);
  // The input lock can ask for this panel while the mediator exists but its anchor is not set, and
  // gets null in that case.
  return m_anchor ? PanelRecipe().Provide(m_pLbScreenColliderPanel, *this, m_anchor) : nullptr;
}

Ref<ZQ_LbTipsPanel> ZQ_LbMainMediator::TipsPanel() {
  REPLACEABLE(this);
  // This is the usual form: a default recipe, the panel's own field and the centre anchor. The
  // getters below are worth a closer look where they differ from it.
  return PanelRecipe().Provide(m_pLbTipsPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbBgPanel> ZQ_LbMainMediator::BgPanel() {
  REPLACEABLE(this);
  // Hangs on m_anchor, as the screen collider does, and not on the centre.
  return PanelRecipe().Provide(m_pLbBgPanel, *this, m_anchor);
}

Ref<ZQ_LbPlayMainPanel> ZQ_LbMainMediator::PlayMainPanel() {
  REPLACEABLE(this);
  // The bottom, left and top anchors are each used by one getter: this one and the two after it.
  return PanelRecipe().Provide(m_pLbPlayMainPanel, *this, m_bottomAnchor);
}

Ref<ZQ_LbLeftMenuPanel> ZQ_LbMainMediator::LeftMenuPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbLeftMenuPanel, *this, m_leftAnchor);
}

Ref<ZQ_LbTopMenuPanel> ZQ_LbMainMediator::LbTopMenuPanel() {
  REPLACEABLE(this);
  // The field is spelt with "Meny"; the setter of the same name writes this very field.
  return PanelRecipe().Provide(m_pLbTopMenyPanel, *this, m_topAnchor);
}

Ref<ZQ_LbStartPanel_H5> ZQ_LbMainMediator::LbStartPanelH5() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_lbStartPanel_H5, *this, m_centerAnchor);
}

Ref<ZQ_LbNoticePanel> ZQ_LbMainMediator::NoticePanel() {
  REPLACEABLE(this);
  // CheckForceShowNoticePanel shows the forced notice through this getter, and calls it only when
  // a notice is due.
  return PanelRecipe().Provide(m_pLbNoticePanel, *this, m_centerAnchor);
}

Ref<ZQ_LbStartRolePanel> ZQ_LbMainMediator::LbStartRolePanel() {
  REPLACEABLE(this);
  // Fill reports whether the panel still needs its start-up calls, so SetTween and Start run only
  // when it returns true and are not repeated on each access. This is the one getter that uses
  // m_centerAnchor2.
  if (PanelRecipe().Fill(m_lbStartRolePanel, *this, m_centerAnchor2)) {
    m_lbStartRolePanel->SetTween();
    m_lbStartRolePanel->Start();
  }
  return m_lbStartRolePanel;
}

Ref<ZQ_LbChooseScenePanel> ZQ_LbMainMediator::ChooseScenePanel() {
  REPLACEABLE(this);
  // Follows the same pattern as the start role panel, but here Start comes first and Init second.
  // Later calls for which Fill returns false leave the panel as it is.
  if (PanelRecipe().Fill(m_pLbChooseScenePanel, *this, m_centerAnchor)) {
    m_pLbChooseScenePanel->Start();
    m_pLbChooseScenePanel->Init();
  }
  return m_pLbChooseScenePanel;
}

Ref<ZQ_LbBackPackPanel> ZQ_LbMainMediator::BackPackPanel() {
  REPLACEABLE(this);
  // The inventory code tests m_pLbBackPackPanel directly for a waiting backpack and uses this
  // getter only to rebuild it, so the field must stay null until there is a panel.
  return PanelRecipe().Provide(m_pLbBackPackPanel, *this, m_centerAnchor);
}

Ref<ZQ_AristocraticGiftAwardPanel> ZQ_LbMainMediator::AristocraticGiftAwardPanel() {
  REPLACEABLE(this);
  // Reached from the first login chain only if the player has a week reward or days left on the
  // month card.
  return PanelRecipe().Provide(m_pAristocraticGiftAwardPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbVIPAwardPanel> ZQ_LbMainMediator::VIPAwardPanel() {
  REPLACEABLE(this);
  // Each branch of CallFirstLoginPopup ends at this panel, whichever of its three displays is
  // chosen.
  return PanelRecipe().Provide(m_pLbVIPAwardPanel, *this, m_centerAnchor);
}

Ref<ZQ_GetAwardPanel> ZQ_LbMainMediator::GetAwardPanel() {
  REPLACEABLE(this);
  // The recipe is given a name here because it differs from the class name: the class has no "New"
  // in it.
  return PanelRecipe{"ZQ_NewGetAwardPanel"}.Provide(m_pGetAwardPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbPiggyYinhPanel> ZQ_LbMainMediator::PiggyYinhPanel() {
  REPLACEABLE(this);
  // The inventory code reads this field directly, both for needAutoOpen and to refresh the panel
  // after a game, and skips the panel while the field is null.
  return PanelRecipe().Provide(m_pLbPiggyYinhPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbInfullPanel> ZQ_LbMainMediator::InfullPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbInfullPanel, *this, m_centerAnchor);
}

Ref<lb_fuliCenterPanel> ZQ_LbMainMediator::fuliCenterPanel() {
  REPLACEABLE(this);
  // OpenWaitingPanel calls this on each inventory pass that does not end early with the backpack,
  // so it has to cope with frequent calls.
  return PanelRecipe().Provide(m_pLbfuliCenterPanel, *this, m_centerAnchor);
}

Ref<ZQ_Perfectdata1Panel> ZQ_LbMainMediator::Perfectdata1Panel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_perfectdata1Panel, *this, m_centerAnchor);
}

Ref<ZQ_LbSmallGamesPanel> ZQ_LbMainMediator::LbSmallGamesPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_lbSmallGamesPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbIdentityModifyPanel> ZQ_LbMainMediator::IdentityModifyPanel() {
  REPLACEABLE(this);
  // Used by the play time checks when an account has an identity card but no phone number.
  return PanelRecipe().Provide(m_pLbIdentityModifyPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbBaoXiangPanel> ZQ_LbMainMediator::BaoXiangPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_lbBaoXiangPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbChooseImagePanel> ZQ_LbMainMediator::ChooseImagePanel() {
  REPLACEABLE(this);
  // HandleOnChangeIcon comes through here after a successful change, even if the player has closed
  // the panel meanwhile.
  return PanelRecipe().Provide(m_plbChooseImagePanel, *this, m_centerAnchor);
}

Ref<ZQ_LbInformationPanel> ZQ_LbMainMediator::InformationPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_plbInformationPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbBindAccountVipBetAwardPanel> ZQ_LbMainMediator::BindAccountVipBetAwardPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_plbBindAccountVipBetAwardPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbChooseRoomPanel> ZQ_LbMainMediator::ChooseRoomPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbChooseRoomPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbPresentPwdPanel> ZQ_LbMainMediator::PresentPwdPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbPresentPwdPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbPresentPanel> ZQ_LbMainMediator::PresentPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbPresentPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbMergePanel> ZQ_LbMainMediator::MergePanel() {
  REPLACEABLE(this);
  // The merge reply is shown through this getter, so the handler does not check for a panel first.
  return PanelRecipe().Provide(m_pLbMergePanel, *this, m_centerAnchor);
}

Ref<ZQ_LbVipLottPanel> ZQ_LbMainMediator::VipLottPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbVipLottPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbNewPlayerActivityPanel> ZQ_LbMainMediator::NewPlayerActivityPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbNewPlayerActivityPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbTaskPanel> ZQ_LbMainMediator::TaskPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbTaskPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbMonthDailyNewSignPanel> ZQ_LbMainMediator::MonthDailyNewSignPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbMonthDailyNewSignPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbCoinBoxPanel> ZQ_LbMainMediator::LbCoinBoxPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_lbCoinBoxPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbUsePanel> ZQ_LbMainMediator::UsePanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbUsePanel, *this, m_centerAnchor);
}

Ref<ZQ_LbUsePaPanel> ZQ_LbMainMediator::UsePaPanel() {
  REPLACEABLE(this);
  // The explicit name differs from the class name only in case, "PA" against "Pa", and has to be
  // kept exactly.
  return PanelRecipe{"ZQ_LbUsePAPanel"}.Provide(m_pLbUsePaPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbUploadLogPanel> ZQ_LbMainMediator::UploadLogPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbUploadLogPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbRoomFishTypePanel> ZQ_LbMainMediator::RoomFishTypePanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbRoomFishTypePanel, *this, m_centerAnchor);
}

Ref<ZQ_LbLumioPanel> ZQ_LbMainMediator::LumioPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbLumioPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbLetterPanel> ZQ_LbMainMediator::LetterPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_pLbLetterPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbProtocolPanel> ZQ_LbMainMediator::ProtocolPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_lbProtocolPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbSafePanel> ZQ_LbMainMediator::SafePanel() {
  REPLACEABLE(this);
  // The inventory code reads m_LbSafePanel and its autoOpen flag without this getter, so both must
  // keep their meaning if this one changes.
  return PanelRecipe().Provide(m_LbSafePanel, *this, m_centerAnchor);
}

Ref<ZQ_LbShareLottPanel> ZQ_LbMainMediator::ShareLottPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_plbShareLottPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbVipCompletedPanel> ZQ_LbMainMediator::VipCompletedPanel() {
  REPLACEABLE(this);
  return PanelRecipe().Provide(m_lbVipCompletedPanel, *this, m_centerAnchor);
}

Ref<ZQ_LbShopDiscountConfirmPanel> ZQ_LbMainMediator::lbShopDiscountConfirmPanel() {
  REPLACEABLE(this);
  // The explicit name lacks the "Lb" that the class name has.
  return PanelRecipe{"ZQ_ShopDiscountConfirmPanel"}.Provide(m_plbShopDiscountConfirmPanel, *this, m_centerAnchor);
}

// Overload resolution tells setter from getter by the argument. The old reference is dropped
// without any call on the old panel, and passing null empties the field.
void ZQ_LbMainMediator::ScreenColliderPanel(Ref<ZQ_LbScreenColliderPanel> panel) {
  REPLACEABLE(this, panel);
  m_pLbScreenColliderPanel = panel;
}

void ZQ_LbMainMediator::BgPanel(Ref<ZQ_LbBgPanel> panel) {
  REPLACEABLE(this, panel);
  m_pLbBgPanel = panel;
}

void ZQ_LbMainMediator::PlayMainPanel(Ref<ZQ_LbPlayMainPanel> panel) {
  REPLACEABLE(this, panel);
  m_pLbPlayMainPanel = panel;
}

// Callers such as RemindToBindPhone fetch the left menu at the moment they need it, so they work
// with the panel set here and not with an earlier one.
void ZQ_LbMainMediator::LeftMenuPanel(Ref<ZQ_LbLeftMenuPanel> panel) {
  REPLACEABLE(this, panel);
  m_pLbLeftMenuPanel = panel;
}

void ZQ_LbMainMediator::LbTopMenuPanel(Ref<ZQ_LbTopMenuPanel> panel) {
  REPLACEABLE(this, panel);
  m_pLbTopMenyPanel = panel;
}

void ZQ_LbMainMediator::LbStartPanelH5(Ref<ZQ_LbStartPanel_H5> panel) {
  REPLACEABLE(this, panel);
  m_lbStartPanel_H5 = panel;
}

// Only stores the reference: SetTween and Start, which the getter runs after a successful Fill,
// are not called here.
void ZQ_LbMainMediator::LbStartRolePanel(Ref<ZQ_LbStartRolePanel> panel) {
  REPLACEABLE(this, panel);
  m_lbStartRolePanel = panel;
}

// Of the panels that hang on the centre anchor, only this one and the H5 start panel have a
// setter.
void ZQ_LbMainMediator::InfullPanel(Ref<ZQ_LbInfullPanel> panel) {
  REPLACEABLE(this, panel);
  m_pLbInfullPanel = panel;
}
