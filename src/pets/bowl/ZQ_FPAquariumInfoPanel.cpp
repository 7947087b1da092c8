/*
 * Shows one of four parts at a time behind a row of tabs, and passes refreshes and presses on to
 * them. OnClick deals with the close button and the tabs first, then offers the press to the parts
 * in turn until one takes it. The opening of the lock runs as timed steps through OnExpandSuccess,
 * and while a step is still to come HidePanel does nothing.
 */
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

using Panel = ZQ_FPAquariumInfoPanel;

constexpr double kFirstTick = 0.1;
constexpr double kBetweenTicks = 0.5;
constexpr double kMoment = 0.01;
constexpr double kExpansionSteps[] = {0.3, 1.5};  // seconds after the first step, and after the second

}  // namespace

std::vector<Ref<UIButton>> ZQ_FPAquariumInfoPanel::Tabs() const {
  return {aquarium_tab_btn, store_tab_btn, expand_tab_btn, fetters_tab_btn};
}

std::array<PanelPiece*, 4> ZQ_FPAquariumInfoPanel::Parts() {
  return {&m_aquariumManage, &m_storeManage, &m_expandManage, &m_fettersManage};
}

void ZQ_FPAquariumInfoPanel::Start() {
  // A repeated Start must stop here, or the sprite lists would get second entries and no longer
  // match the tabs by index.
  if (!StartOnce(Grow{0.4f}, Fade{0.4f})) return;
  for (const Ref<UIButton>& tab : Tabs()) {
    btnCommonSpr.push_back(tab->gameObject->Find<UISprite>("spr_0"));
    btnChooseSpr.push_back(tab->gameObject->Find<UISprite>("spr_1"));
  }
  m_aquariumManage.Init(*gameObject->Find("aquarium_part"));
  m_storeManage.Init(*gameObject->Find("store_part"));
  m_expandManage.Init(*gameObject->Find("expand_part"));
  m_fettersManage.Init(*gameObject->Find("fetters_part"));
  for (const PanelPiece* part : Parts()) AddClick(part->GetColiderObj());
  Hide();
}

void ZQ_FPAquariumInfoPanel::Init() {
  m_aquariumManage.RefreshData();
  m_storeManage.RefreshData();
  m_expandManage.RefreshData();
  m_fettersManage.RefreshData();
  // Init can run again with new data; the check keeps it from adding a second repeating tick.
  if (!IsPending(&Panel::RefreshShowTime)) Repeat(&Panel::RefreshShowTime, kFirstTick, kBetweenTicks);
}

void ZQ_FPAquariumInfoPanel::RefreshData() {
  m_aquariumManage.RefreshData();
  m_storeManage.RefreshData();
  if (m_iShowTab == kExpandTab) m_expandManage.RefreshData();
  m_fettersManage.RefreshData();
}

void ZQ_FPAquariumInfoPanel::ShowPanel(int iTableIndex) {
  PlayPanelOpenSound();
  EnterScene();
  // Comes before RefreshData, which reads m_iShowTab to decide whether the expansion part needs
  // refreshing.
  ShowTab(iTableIndex);
  RefreshData();
}

void ZQ_FPAquariumInfoPanel::ShowFetters(int iPetId) {
  ShowPanel(kFettersTab);
  m_fettersManage.ShowFetters(iPetId);
}

void ZQ_FPAquariumInfoPanel::HidePanel() {
  if (IsPending(&Panel::OnExpandSuccess)) return;
  PlayPanelCloseSound();
  LeaveScene();
}

void ZQ_FPAquariumInfoPanel::ShowTab(int iIndex) {
  m_iShowTab = iIndex;
  pets::LightTab(iIndex, btnCommonSpr, btnChooseSpr);
  for (int tab = 0; PanelPiece * part : Parts()) part->SetEnable(tab++ == iIndex);
  m_expandManage.ShowMoney();  // another tab may have earned some
  // A next level of 0 is taken to mean that the bowl can't grow further. The tab for it is then
  // hidden and the bonds' tab moves into its place; repeating this changes nothing, since the
  // hidden tab stays where it was.
  if (ZQ_AquariumInfoProfiles::GetNextUnlockLevelByCapacity(Me().m_iAquariumCapacity) != 0) return;

  expand_tab_btn->SetVisible(false);
  fetters_tab_btn->gameObject->SetLocalPosition(expand_tab_btn->gameObject->LocalPosition());
  if (iIndex != kExpandTab) return;
  ShowBriefAlert("您已满级!");
  // Goes only one call deep, as the bowl's tab returns before this line.
  ShowTab(kBowlTab);
}

void ZQ_FPAquariumInfoPanel::OnExpandSuccess() {
  CancelLater(&Panel::OnExpandSuccess);
  const size_t played = m_expandManage.ShowExpandEff();
  // After the first step it waits 0.3 seconds, after the second 1.5. A count of 3 exceeds the two
  // waits, so the result is shown instead.
  if (played > std::size(kExpansionSteps)) return m_expandManage.ShowExpandResult();
  Later(&Panel::OnExpandSuccess, kExpansionSteps[played - 1]);
}

void ZQ_FPAquariumInfoPanel::OnClick(GameObject& pressed) {
  if (Me().m_bSendingMessage) return;
  if (pressed.Is(closed_btn)) {
    HidePanel();
    if (m_status == LEAVEING_SCREEN) Me().StartShipGuideIfDue();  // or else the guide would point under this panel
  } else if (const auto tab = pets::PlaceAmong(Tabs(), pressed)) {
    PlayButtonSound();
    ShowTab(*tab);
    if (*tab == kFettersTab) RefreshFetters();
  } else if (m_fettersManage.CheckClick(pressed)) {
    Reschedule(&Panel::RefreshFetters, kMoment);
  } else if (!m_aquariumManage.CheckClick(pressed) && !m_storeManage.CheckClick(pressed)) {
    m_expandManage.CheckClick(pressed);
  }
}
