/*
 * Takes the player from the home bar into a room. The start button leads to the quick start of the
 * chooser in use; QuickStartGame here picks from the classic and super rooms together.
 * StartLoadGame then records the player's state and runs the routine that swaps the lobby for the
 * room's scene.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/FitRoom.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "lobby/rooms/ZQ_LbChooseEnergyScenePanel.h"
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "models/lobby/ZQ_LbPlayerNode.h"

using namespace lobby;

void ZQ_LbPlayMainPanel::StartInCurrentChooser() {
  // This runs after the start button's delay, by which time the mediator may be gone.
  if (!ZQ_LbMainMediator::Instance()) return;
  switch (ZQ_GlobalData::g_sceneType) {
    case ENERGY_SCENE:
      Lobby().LbChooseEnergyScenePanel()->QuickStartGame();
      break;
    case SUPER_SCENE:
      Lobby().SuperScenePanel()->QuickStartGame();
      break;
    case 0:  // no chooser has been shown yet
    case CLASSIC_SCENE:
    case LOBBY_SCENE:
      Lobby().ChooseScenePanel()->QuickStartGame();
      break;
  }
}

void ZQ_LbPlayMainPanel::QuickStartGame() {
  REPLACEABLE(this);
  const Ref<ZQ_LbChooseScenePanel> classic = Lobby().ChooseScenePanel();
  const Ref<ZQ_LbSuperScenePanel> super = Lobby().SuperScenePanel();
  std::vector<int> rooms = classic->GetRecommendRoomList();
  // Classic rooms go first, so FindFitRoom falls back on one of them whenever there are any.
  std::ranges::copy(super->GetRecommendRoomList(), std::back_inserter(rooms));
  const int room = FindFitRoom(rooms);
  if (room == ROOM_NONEROOM) {
    RoomChooser::SayRoomIsClosed();
  } else if (ZQ_GlobalData::IsSuperRoom(room)) {
    super->EnterRoom(room);
  } else {
    classic->EnterRoom(room);
  }
  // Runs for all three outcomes, even when no room was found.
  super->SetVisible(false);
}

int ZQ_LbPlayMainPanel::FindFitRoom(const std::vector<int>& recommondRooms) {
  REPLACEABLE(this, recommondRooms);
  if (recommondRooms.empty()) return ROOM_NONEROOM;
  const int first = recommondRooms.front();
  const FitRoom fit = FitRoom::Among(recommondRooms, Player().m_iGunBetValue, Player().m_iMoney.gold)
                          .value_or(FitRoom{first, ZQ_RoomProfiles::GetMinGunBet(first)});
  // An empty list has returned above and leaves the earlier bet in place.
  ZQ_GlobalData::m_iFitBet = fit.bet;
  return fit.type;
}

void ZQ_LbPlayMainPanel::StartLoadGame() {
  REPLACEABLE(this);
  // The panel must be visible for the routine below to start on it.
  SetVisible(true);
  ZQ_LbPlayerNode& player = Player();
  ZQ_GlobalData::LBSetGlobalDate(&player);
  player.m_iLastEquipUUID = player.m_iCurrentEquipUUID;
  StartRoutine(&ZQ_LbPlayMainPanel::LoadGameSence);
}

Routine ZQ_LbPlayMainPanel::LoadGameSence() {
  // Loading goes on after this call; the loop at the end waits for it frame by frame.
  Scene::Load(ZQ_EnterRoomUtil::SceneOf(ZQ_GlobalData::m_serverRoomType));
  co_await Wait::EndOfFrame();  // until then the other panels need the lobby for their steps
  ZQ_LbCommMethod::LeaveLobby();
  while (Scene::IsLoading()) co_await Wait::NextFrame();
}
