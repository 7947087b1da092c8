#include "lobby/scene/NewDay.h"

#include "app/ModuleManager.h"
#include "data/ServerDay.h"
#include "data/global/GameState.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UISprite.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartPanel_H5.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/smallgames/ZQ_LbSmallGamesPanel.h"

namespace {

constexpr double kIdleSeconds = 5;  // one pop-up may follow another, and a player may be about to choose

template <class Panel>
bool IsShown(const Ref<Panel>& panel) {
  return panel && panel->gameObject->ActiveInHierarchy();
}

// A dialog, the lock of a request or a purchase, and the loading screen all lie over the portrait.
bool IsIdle() {
  const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
  if (!lobby || !lobby->m_pLbPlayMainPanel || ModuleManager::GetInstance().IsDownloading()) return false;
  if (!IsShown(lobby->m_pLbChooseScenePanel) && !IsShown(lobby->m_lbStartPanel_H5) &&
      !IsShown(lobby->m_lbSmallGamesPanel)) {
    return false;
  }
  const UISprite& portrait = *lobby->m_pLbPlayMainPanel->player_spr;
  return UIEventRouter::HitAt(rects::At(portrait.ScreenRect(), Vec2(0.5f))) == portrait.gameObject;
}

}  // namespace

void NewDay::Update() {
  const int before = std::exchange(day_, ServerDay::End());
  if (!ServerDay::HasEnded()) return;
  if (before != 0 && before != day_) Begins();
  idleSeconds_ = IsIdle() ? idleSeconds_ + Clock::UnscaledDelta() : 0;
  if (idleSeconds_ >= kIdleSeconds && !Scene::IsLoading()) Scene::Load(kLobbyScene);
}
