/*
 * Brings the mascot in and loads its figure late. ShowPanel slides the panel and, while there is
 * no figure, starts LoadRole, whose running handle keeps a second load from starting. Hide does
 * not act during that load but sets needHidePanel, which LoadRole carries out at its end.
 */
#include "lobby/home/ZQ_LbStartRolePanel.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/HomeHelpers.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"

using namespace lobby;
using namespace lobby_home;

PositionTween& ZQ_LbStartRolePanel::Slide() { return *gameObject->GetBelow<PositionTween>(Search::All); }

void ZQ_LbStartRolePanel::SlideNow(bool in) {
  Slide().delay = 0;
  Slide().Play(in);
}

void ZQ_LbStartRolePanel::SetTween() {
  REPLACEABLE(this);
  Slide().delay = EntranceDelay(Lobby().openDelayLoading);
}

void ZQ_LbStartRolePanel::ShowPanel(bool bShow) {
  REPLACEABLE(this, bShow);
  if (!bShow) {
    m_status = ALREADY_LEAVE_SCREEN;
    return SlideNow(false);
  }
  needHidePanel = false;
  EnterScene();
  // With the figure loaded the slide starts without delay; before that it keeps the delay already
  // set on the tween.
  if (lobbySkeleton) return SlideNow(true);
  Slide().PlayForward();
  if (!loadRoleCoroutine.IsRunning()) loadRoleCoroutine = StartRoutine(&ZQ_LbStartRolePanel::LoadRole);
}

Routine ZQ_LbStartRolePanel::LoadRole() {
  co_await Wait::Seconds(0.35);
  const bool isFestive = ZQ_GlobalInfoProfiles::m_iChangeLobbyUI == 1;
  lobbySkeleton = AssetsUtil::Instantiate(isFestive ? "LobbyNewYearSkeleton_prefab" : "LobbyMainSkeleton_prefab",
                                          gameObject->Child(0).Get());
  // Cleared before the Hide below, which would otherwise still see a running load and only set the
  // flag again.
  loadRoleCoroutine = {};
  if (needHidePanel) Hide();
}

void ZQ_LbStartRolePanel::Show() {
  REPLACEABLE(this);
  BasePanel::Show();
  needHidePanel = false;
  Slide().SetFactor(1);
  Slide().SetEnabled(false);
  gameObject->Child(0)->SetLocalPosition(Slide().to);
}

void ZQ_LbStartRolePanel::Hide() {
  REPLACEABLE(this);
  if (loadRoleCoroutine.IsRunning()) {
    needHidePanel = true;
  } else {
    BasePanel::Hide();
  }
}

void ZQ_LbStartRolePanel::ChangeView() { REPLACEABLE(this); }
