#include "room/shows/ClearOfShows.h"

#include <algorithm>

#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/Clock.h"
#include "engine/widgets/UIRect.h"
#include "engine/widgets/UIWindow.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "requests/WaitCover.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/scores/ZQ_BombFishSmallPanel.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "room/payments/ZQ_InfullPanel.h"

namespace {

constexpr float kFadeSeconds = 0.3f;

bool IsOwnBoss(const Ref<IFishEntity>& fish) {
  return fish && ZQ_UIMediator::Instance()->IsOwnSeat(fish->DeadPos()) &&
         TbFishBaseConfig::Instance->IfHaveMaxGoldNumInProFiles(fish->GetFishEntityData().FishID);
}

// One that swims in again still has the killer of its last life.
bool IsDyingOwnBoss(const Ref<IFishEntity>& fish) {
  return IsOwnBoss(fish) && (fish->Status() == DEAD_FISH_STATUS || fish->Status() == SPASTICITY_FISH_STATUS);
}

// The sum of a performance flies to the seat, where a badge says what has paid it.
bool IsOwnSumShown(ZQ_UIMediator& ui) {
  const auto isOwn = [&](const Ref<FishScorePanel>& panel) { return ui.IsOwnSeat(panel->m_iDeadPos); };
  return std::ranges::any_of(ui.BombFishPanel()->lisFishPanels, isOwn) ||
         ui.BombFishSmallPanel()->IsShownAt(room::OwnSeat());
}

// The banner of a large win waits until the nuke or whatever has brought it has burst.
bool IsBannerDue(ZQ_UIMediator& ui) {
  const Ref<ZQ_BaoFuPanel> banner = ui.Existing<ZQ_BaoFuPanel>();
  return banner && banner->IsDue();
}

// The player has killed a boss: it dies, its show or its game runs or waits for its turn, or its gold flies to the
// seat. Or he aims and throws a warhead or a nuke.
bool IsOwnShowRunning() {
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  const Ref<ZQ_FishContain> sea = ZQ_FishContain::m_instance;
  if (!ui || !sea) return false;
  const ZQ_GamePlayerNode& me = room::Me();
  if (me.m_bSupport || me.m_bSpecialBombPlaying > 0 || HudHooks::IsOwnShowUp(*ui)) return true;
  if (!ui->m_lisSpeFishPanel.empty() || IsOwnSumShown(*ui) || IsBannerDue(*ui)) return true;
  // A dead boss that has left the sea waits for the end of its show.
  return std::ranges::any_of(sea->m_lisFishs, IsDyingOwnBoss) ||
         std::ranges::any_of(sea->m_listWaitDropFishInfo, IsOwnBoss);
}

}  // namespace

bool ClearOfShows::IsShowRunning() {
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  return IsOwnShowRunning() || (ui && HudHooks::IsScreenFilled(*ui));
}

bool ClearOfShows::AutoPlayRests() { return UIBackdrop::CoversScene() && IsOwnShowRunning(); }

bool ClearOfShows::AutoFireRests() {
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  const Ref<ZQ_InfullPanel> payment = ui ? ui->Existing<ZQ_InfullPanel>() : nullptr;
  if (payment && payment->gameObject->ActiveSelf()) return true;
  // The cover of a lost answer lives on in the next room, but its window doesn't.
  return AutoPlayRests() || (WaitCover::IsUp() && UIBackdrop::CoversScene());
}

void ClearOfShows::OnEnable() { gameObject->Get<UIRect>()->SetAlpha(IsShowRunning() ? 0 : 1); }

void ClearOfShows::Update() {
  UIRect& sight = *gameObject->Get<UIRect>();
  const float step = Clock::UnscaledDelta() / kFadeSeconds;
  sight.SetAlpha(Clamp01(sight.Alpha() + (IsShowRunning() ? -step : step)));
}
