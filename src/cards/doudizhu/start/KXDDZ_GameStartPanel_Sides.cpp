// The column at the left, and its two panels: the next base point, and the way to the draw.

#include "app/GlobalData.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/draw/KXDDZ_RewardPoolPanel.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "cards/doudizhu/start/KXDDZ_NumScrollEffCtrl.h"
#include "engine/motion/Tweens.h"
#include "engine/widgets/controls/UISlider.h"
#include "net/session/Gold.h"
#include "ui/widgets/AsksFirst.h"

using namespace KXDDZ;

namespace {

using Bar = KXDDZ_GameStartPanel;

// The x values are local positions of a side panel when open, of one when closed, and of the whole
// column when hidden. Each panel keeps its own y, so Slide moves it only sideways.
constexpr float kOpenX = 130, kClosedX = -50, kColumnAwayX = -100;
constexpr float kUpgradeY = 4, kDrawY = -80;
constexpr float kSlideSeconds = 0.3f;
// Longer than the 0.3 seconds of a slide, so a panel that is closing has come in before the column
// starts to leave.
constexpr float kColumnWaitsForPanelsSeconds = 0.7f;
constexpr float kSecondsUntilItClosesItself = 4;
// Compared with the pool as the server counts it, not with the converted figure that the label
// shows.
constexpr int64_t kMostPoolWithoutARoll = 1000;
constexpr float kPoolRollSeconds = 1;

// Opens or closes a side panel. The children are switched at once, all of them alike, so a caller
// that wants one hidden or lit must set it after this call. The status is kMoving until the slide
// ends, and OnSideClick then ignores the panel's button.
void Slide(UIButton& panel, float y, int& status, bool open) {
  GameObject& object = *panel.gameObject;
  for (const Ref<GameObject>& child : object.Children()) child->SetActive(open);
  panel.SetInteractable(open);
  status = Bar::kMoving;
  // An earlier slide is stopped first, or two would pull the same object to different ends.
  Tweens::Kill(&object);
  // The status is held by reference until the slide ends, so pass a field here and not a local
  // variable.
  Tweens::LocalMove(object, {open ? kOpenX : kClosedX, y, 0}, kSlideSeconds).OnComplete([&status, open] {
    status = open ? Bar::kOpen : Bar::kClosed;
  });
}

void ShowProgress(UISlider& bar, UILabel& figures, int now, int needed) {
  bar.SetValue(Share(now, needed));
  figures.SetText(fmt::format("{}/{}", now, needed));
}

}  // namespace

// Both glows have the same name, so each is looked up beneath its own panel. The lookups come
// first because the setters below use what they find.
void KXDDZ_GameStartPanel::InitSidePanels() {
  up_point_panel1 = up_point->gameObject->FindDeep("up_point_panel1");
  up_point_panel2 = up_point->gameObject->FindDeep("up_point_panel2");
  eff_lineglow1 = up_point->gameObject->Find("eff_lineglow");
  eff_lineglow = lott_bg->gameObject->Find("eff_lineglow");
  SetUpBaseEffVisible(false);
  SetLottEffVisible(false);
  SetUpgradeOffered(false);
  SetDrawOffered(false);
}

// Neither side panel closes under a press.
void KXDDZ_GameStartPanel::OnPress(GameObject& go, bool pressed) {
  for (const auto close : {&Bar::CloseUppSPanel, &Bar::CloseLottSpanel}) {
    // Only a close that is already pending starts its wait anew. A panel that was opened to stay
    // has none, and a press must not give it one.
    if (pressed && IsPending(close)) Reschedule(close, kSecondsUntilItClosesItself);
  }
}

// The body of a panel acts and its button opens or closes it. While the panel slides, its status
// is neither kOpen nor kClosed and the button does nothing.
void KXDDZ_GameStartPanel::OnSideClick(GameObject& pressed) {
  if (pressed.Is(up_point)) return AskForUpgrade();
  if (pressed.Is(lott_bg)) return OpenDraw();
  if (pressed.Is(up_point_btn) && upBasePanelStatus == kOpen) return CloseUppSPanel();
  if (pressed.Is(up_point_btn) && upBasePanelStatus == kClosed) return OpenUppSPanel();
  if (pressed.Is(lott_btn) && lottPanelStatus == kOpen) return CloseLottSpanel();
  if (pressed.Is(lott_btn) && lottPanelStatus == kClosed) {
    OpenLottSpanel();
    // The player asked for this panel, so a large pool rolls up to its number; OpenWhatIsReady
    // sets the number at once instead.
    RefreshLottPanelInfo(true);
  }
}

Vec3 KXDDZ_GameStartPanel::HomeOfColumn() const {
  return {GlobalData::IsNotch() ? KXDDZ_GameGlobalParams::f_iponeXmoveDis60 : 0, 0, 0};
}

void KXDDZ_GameStartPanel::SlideColumn(float x, float delay) {
  // This also stops a slide still waiting out its delay, which would otherwise carry the column
  // off after it has been called back.
  Tweens::Kill(left_center->gameObject);
  Tweens::LocalMove(*left_center->gameObject, {x, 0, 0}, kSlideSeconds).SetDelay(delay);
}

// On showing, the column slides home first and the panels open once it is there. On hiding, the
// order is reversed: the panels close, then the column leaves.
void KXDDZ_GameStartPanel::SetNeedHideBtnVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  SetRecrgeBtnVisible(bVisible);
  lott_btn->SetInteractable(bVisible);
  up_point_btn->SetInteractable(bVisible);
  if (bVisible) {
    SlideColumn(HomeOfColumn().x, 0);
    return Later(&Bar::OpenWhatIsReady, kSlideSeconds);
  }
  // Openings still pending are dropped, or a panel would come out on a column that is hidden.
  CancelLater(&Bar::OpenWhatIsReady);
  CancelLater(&Bar::OpenUppSPanel);
  // A panel that is still moving counts as out. It is sent back too, and the column waits 0.7
  // seconds; with both closed it leaves at once.
  const bool anyOut = upBasePanelStatus != kClosed || lottPanelStatus != kClosed;
  if (upBasePanelStatus != kClosed) CloseUppSPanel();
  if (lottPanelStatus != kClosed) CloseLottSpanel();
  SlideColumn(kColumnAwayX, anyOut ? kColumnWaitsForPanelsSeconds : 0);
}

// Opens just the panels whose offer can be taken now. Those stay open, since the countdown starts
// only for an offer that is not ready.
void KXDDZ_GameStartPanel::OpenWhatIsReady() {
  if (Player().IfCanIntoLott()) {
    OpenLottSpanel();
    RefreshLottPanelInfo(false);
  }
  if (Player().IfCanUpBasepoint()) OpenUppSPanel();
}

void KXDDZ_GameStartPanel::SetUpgradeOffered(bool offered) {
  up_point->SetVisible(offered);
  up_point_btn->SetVisible(offered);
}

void KXDDZ_GameStartPanel::OpenUppSPanel() {
  REPLACEABLE(this);
  bCanUpBasepoint = Player().IfCanUpBasepoint();
  // Slide switches both inner panels on, so the one that does not apply is hidden afterwards:
  // up_point_panel1 stays when the upgrade can be had, up_point_panel2 when it cannot.
  Slide(*up_point, kUpgradeY, upBasePanelStatus, true);
  (bCanUpBasepoint ? up_point_panel1 : up_point_panel2)->SetActive(false);
  RefreshUppPanelInfo();
  if (!bCanUpBasepoint) Later(&Bar::CloseUppSPanel, kSecondsUntilItClosesItself);
}

void KXDDZ_GameStartPanel::CloseUppSPanel() {
  REPLACEABLE(this);
  // When the player closes the panel by hand, the pending close must go, or it would shut the
  // panel again soon after a reopening.
  CancelLater(&Bar::CloseUppSPanel);
  Slide(*up_point, kUpgradeY, upBasePanelStatus, false);
  // Set after Slide has switched the children off, so that the closed panel still glows while an
  // upgrade is to be had.
  SetUpBaseEffVisible(Player().IfCanUpBasepoint());
}

void KXDDZ_GameStartPanel::RefreshUppPanelInfo() {
  REPLACEABLE(this);
  const KXDDZ_GamePlayerNode& me = Player();
  // With no further base point to unlock, the panel and its button both disappear and the labels
  // are left as they were.
  if (me.iNextUnlockBasepoint <= 0) return SetUpgradeOffered(false);
  up_nextpoint_lab->SetText(Gold(me.iNextUnlockBasepoint).ToString());
  upp_award_lab->SetText(Gold(me.iNextRewardMoney).ToString());
  ShowProgress(*upp_slider_bg, *upp_slider_lab, me.iRuby, me.iNextNeedRuby);
  bCanUpBasepoint = me.IfCanUpBasepoint();
  SetUpBaseEffVisible(bCanUpBasepoint);
}

void KXDDZ_GameStartPanel::SetUpBaseEffVisible(bool b) {
  REPLACEABLE(this, b);
  eff_lineglow1->SetActive(b);
}

void KXDDZ_GameStartPanel::AskForUpgrade() {
  if (Player().IfCanUpBasepoint()) {
    // While TakePress returns false nothing is sent and the panel stays open for another press.
    if (!up_point->gameObject->Get<AsksFirst>()->TakePress()) return;
    KXDDZMsg::SendUpBasepointReq();
  } else {
    TipsPanel().ShowRubiesShort(Table().iGameState != KXDDZ_WAIT_START);
  }
  CloseUppSPanel();
}

void KXDDZ_GameStartPanel::SetDrawOffered(bool offered) {
  lott_bg->SetVisible(offered);
  lott_btn->SetVisible(offered);
}

void KXDDZ_GameStartPanel::OpenLottSpanel() {
  REPLACEABLE(this);
  const bool ready = Player().IfCanIntoLott();
  Slide(*lott_bg, kDrawY, lottPanelStatus, true);
  // The bar is of use only while rounds are still needed. This follows Slide, which has just
  // switched the children on.
  lott_slider->SetVisible(!ready);
  ShowWhetherDrawIsReady();
  AutoCloseLott(!ready);
}

void KXDDZ_GameStartPanel::CloseLottSpanel() {
  REPLACEABLE(this);
  AutoCloseLott(false);
  Slide(*lott_bg, kDrawY, lottPanelStatus, false);
  ShowWhetherDrawIsReady();
}

void KXDDZ_GameStartPanel::ShowWhetherDrawIsReady() {
  const bool ready = Player().IfCanIntoLott();
  lottInfo->SetSpriteName(ready ? "zvddz_chouhuafei_word_1" : "zvddz_chouhuafei_word_0");
  SetLottEffVisible(ready);
}

void KXDDZ_GameStartPanel::AutoCloseLott(bool bAuto) {
  REPLACEABLE(this, bAuto);
  // The old countdown goes first, so at most one close is pending and a new one gets its full 4
  // seconds.
  CancelLater(&Bar::CloseLottSpanel);
  if (bAuto) Later(&Bar::CloseLottSpanel, kSecondsUntilItClosesItself);
}

void KXDDZ_GameStartPanel::RefreshLottPanelInfo(bool bScroll) {
  REPLACEABLE(this, bScroll);
  const KXDDZ_GamePlayerNode& me = Player();
  ShowProgress(*lott_slider, *lott_slider_lab, me.iCurIntoTimes, me.iNeedIntoTimes);
  const int64_t pool = Gold(me.iRewardPoolMoney).GetClientGold();
  // The roll starts from the number now on the label. A pool of 1000 or less, or a refresh without
  // a roll, is written directly.
  if (bScroll && me.iRewardPoolMoney > kMostPoolWithoutARoll) {
    KXDDZ_NumScrollEffCtrl::m_instace->StartNumScroll(NumberOn(*lott_poolnum_lab), pool, kPoolRollSeconds,
                                                      lott_poolnum_lab);
  } else {
    lott_poolnum_lab->SetText(pool);
  }
  SetLottEffVisible(me.IfCanIntoLott());
}

void KXDDZ_GameStartPanel::SetLottEffVisible(bool b) {
  REPLACEABLE(this, b);
  eff_lineglow->SetActive(b);
}

void KXDDZ_GameStartPanel::OpenDraw() {
  if (!KXDDZ_GameTipsPanel::RequireNetwork()) return;
  // The panel is shown before the request goes out, so it is up when the answer arrives.
  RewardPoolPanel().SetVisible(true);
  KXDDZMsg::SendLottAllInfoReq();
}
