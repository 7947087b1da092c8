/*
 * Moves the player between the lobby and the rooms. A player still held by a server is looked up
 * in the configured server lists and loaded back into that room, while a game that was quit can
 * leave flags in ZQ_GlobalData that ask for a small game, the next room or another room.
 * OnZQGameQuit reads those flags and drives the chooser panel that fits the target room. The match
 * entries check the player's bet and gold before the chooser is told to enter.
 */
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartPanel_H5.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "lobby/rooms/ZQ_LbChooseEnergyScenePanel.h"
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "lobby/smallgames/ZQ_LbSmallGamesPanel.h"
#include "login/ZQ_LoadingRoot.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/TutorialRecords.h"
#include "net/session/GameRecord.h"
#include "trade/matches/MatchEntry.h"
#include "trade/matches/ZQ_ArenaPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

using namespace lobby;
using global_data::IsOneOf;

namespace {

bool IsOnNormalChooser(int room) {
  return IsOneOf(room, {ROOM_XINSHOU, ROOM_CHUJI, ROOM_ZHONGJI, ROOM_GAOJI, ROOM_ZHONGJI_CHOOSE});
}

bool IsOnSuperChooser(int room) { return IsOneOf(room, {ROOM_PLANE, ROOM_BANQUET, ROOM_FOREST, ROOM_RUIN_PALACE}); }

void LogUnknownRoom(int room) { Log::Error("Switch roomID={}=========== roomID unknow!", room); }

MatchEntrant Entrant() { return {Player().m_iGunBetValue, Player().m_iMoney.gold}; }

void HideLoadingScreen() {
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) loading->Hide();
}

// CallAuthenRes sends back any player whose m_iCenterServerID is at least 1, so an id left
// standing here would send him back again at the next call.
void ForgetHeldRoom() {
  ZQ_GlobalData::m_iCentServerID = 0;
  ZQ_GlobalData::m_iServerID = 0;
  Player().m_iGameID = 0;
  Player().m_iCenterServerID = 0;
  Player().m_iSubServerID = 0;
}

}  // namespace

// A game id other than our own goes to the small games panel, otherwise the server is searched for
// in the room lists. An id below 1 with no other game involved just unlocks the screen, which is
// what the callers that pass 0 rely on.
void ZQ_LbMainMediator::JudgeBlockRoom(int iCenterServerID) {
  REPLACEABLE(this, iCenterServerID);
  int& game = Player().m_iGameID;
  if (game == 0) game = ZQ_GlobalData::getSmallGameIdFromCenterServerId(iCenterServerID);

  if (game > 0 && game != ZQ_GlobalData::g_iGameId) {
    const SmallGameInfo* holder = ZQ_GlobalData::getSmallGameInfoById(game);
    LbSmallGamesPanel()->onBlockInSmallGame(iCenterServerID, holder ? *holder : SmallGameInfo());
    ForgetHeldRoom();
  } else if (iCenterServerID >= 1) {
    Log::Info("BlockRoom{}", iCenterServerID);
    const ConfigManager& config = *ConfigManager::Instance();
    for (const auto* lists : {&config.m_mapFishLobbyInfo, &config.m_mapFishLobbyChooseInfo}) {
      for (const auto& [roomType, servers] : *lists) {
        // The first room type that lists the server wins. The return skips the unlocking below,
        // because the room is being loaded by then.
        if (JudgeBlockRoom(iCenterServerID, {roomType, servers})) return;
      }
    }
    GetLobbyMain()->DestroyLoad(false);
    ZQ_AlertPanel::GetInstance()->DisplayExceptionExit("该账号卡在其它房间中，请退出重进", "");
  }
  ScreenColliderPanel()->UnlockScreen();
}

// Has an effect besides its answer: on a match the room is entered before true is returned.
bool ZQ_LbMainMediator::JudgeBlockRoom(int iCenterServerID, const RoomServers& roomInfoPair) {
  REPLACEABLE(this, iCenterServerID, roomInfoPair);
  for (const auto& server : roomInfoPair.second) {
    Log::Info("roomInfoPair.Value[i].iServerId{}", server->iServerId);
    if (server->iServerId != iCenterServerID) continue;
    EnterHeldRoom(roomInfoPair.first, *server);
    return true;
  }
  return false;
}

// CallEnterGame comes first and UseServer after it, so that the address of the holding server is
// the one that stands when StartLoadGame runs.
void ZQ_LbMainMediator::EnterHeldRoom(int roomType, const FishLobbyInfoDef& server) {
  ZQ_GlobalData::m_serverRoomType = roomType;
  ChooseScenePanel()->SetEnterRoomType(roomType);
  ChooseScenePanel()->CallEnterGame();
  ZQ_GlobalData::NEED_CUT_DOWN_WHEN_LINK_SUCCESS = false;
  Log::Info("NEED_CUT_DOWN_WHEN_LINK_SUCCESS=false, m_serverRoomType={}", roomType);

  // In place of whichever server the chooser has picked.
  ZQ_EnterRoomUtil::UseServer(server);
  Log::Info("JudgeBlockRoom m_szIp={0},m_iPort={1},m_iServerID={2}", ZQ_GlobalData::m_szIp, ZQ_GlobalData::m_iPort,
            ZQ_GlobalData::m_iServerID);

  ZQ_GlobalData::LBSetGlobalDate(&Player());
  PlayMainPanel()->StartLoadGame();
  ForgetHeldRoom();
}

void ZQ_LbMainMediator::OnZQGameQuit() {
  REPLACEABLE(this);
  // A small game takes precedence, and the room flags stay as they are for a later call.
  if (!ZQ_GlobalData::strLastEnterSmallGameModule.empty()) {
    LbSmallGamesPanel()->AutoEnterSmallGame();
    return;
  }
  if (ZQ_GlobalData::ifEnterNextLevelRoom) EnterNextLevelRoom();
  if (ZQ_GlobalData::ifSwitchRoom) SwitchRoom();
  if (std::exchange(ZQ_GlobalData::ifSwitchRoomNeedDownload, false)) SwitchRoom();
}

void ZQ_LbMainMediator::EnterNextLevelRoom() {
  REPLACEABLE(this);
  const int room = ZQ_GlobalData::iNowSwitchRoomType;
  LbStartPanelH5()->ShowPanel(false, false);
  if (IsOnSuperChooser(room)) {
    LbStartPanelH5()->ShowPanel(true, false);
    LbStartPanelH5()->ShowPanel(false, false);
    LeftMenuPanel()->ChangeView();
    SuperScenePanel()->SetVisible(true);
    SuperScenePanel()->SwitchNormalRoom();
  } else {
    if (IsOnNormalChooser(room)) LeftMenuPanel()->ChangeView();
    ChooseScenePanel()->SetVisible(true);
    ChooseScenePanel()->SwitchNormalRoom();
    // An unknown room still gets the normal chooser, and the log is the one trace of it.
    if (!IsOnNormalChooser(room)) LogUnknownRoom(room);
  }
  // Cleared here for both branches, whereas ifSwitchRoom is left to the chooser.
  ZQ_GlobalData::ifEnterNextLevelRoom = false;
}

// Presses the mode button of the chooser that has the room, then lets that chooser make the
// switch. The groups are tested in turn, and a room in none of them, such as 77, goes to
// SwitchWithoutChooser.
void ZQ_LbMainMediator::SwitchRoom() {
  REPLACEABLE(this);
  const int room = ZQ_GlobalData::iNowSwitchRoomType;
  if (IsOnNormalChooser(room) || IsOneOf(room, {ROOM_WATER_MARGIN, ROOM_PANDA})) {
    if (ZQ_GlobalData::s_bNeedNewerGuide && room == ROOM_XINSHOU) {
      GameRecord::getInstance()->SendRecord(ZQ_GlobalData::m_iUserId, tutorial::kLeft, 0);
    }
    LbStartPanelH5()->OnClickNormalMode();
    ChooseScenePanel()->SwitchNormalRoom();
  } else if (IsOnSuperChooser(room) || room == ROOM_RONGYAN) {
    LbStartPanelH5()->OnClickSuperMode();
    SuperScenePanel()->SwitchNormalRoom();
  } else if (IsOneOf(room, {ROOM_PARTY, ROOM_MACHINE})) {
    LbStartPanelH5()->OnClickEnergyMode();
    LbChooseEnergyScenePanel()->SwitchNormalRoom();
  } else {
    SwitchWithoutChooser(room);
  }
}

void ZQ_LbMainMediator::SwitchWithoutChooser(int room) {
  ZQ_GlobalData::ifSwitchRoom = false;  // no chooser will clear it, and while it is set the lobby takes no input
  if (room == ROOM_MATCH) return SwitchToPrizeMatch();
  if (room != ROOM_FREE_MATCH) return LogUnknownRoom(room);
  ZQ_ArenaPanel::JumpToFreeMatch();
  HideLoadingScreen();
}

void ZQ_LbMainMediator::SwitchToPrizeMatch() {
  if (!ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::MATCH)) return;
  // This hook is OnJumpMatch once WireSharedPanels has run, so a switch meets the same bet and
  // gold conditions as the shortcut. Start-up therefore wires the panels before it calls
  // OnZQGameQuit.
  ZQ_ArenaPanel::JumpMatchFunc();
  HideLoadingScreen();
}

void ZQ_LbMainMediator::CheckSkipStartPanel() {
  REPLACEABLE(this);
  // The wish is used up even if the room turns out not to fit.
  if (!std::exchange(ZQ_GlobalData::g_bNeedSkipStart, false)) return;
  const int room = ZQ_GlobalData::m_serverRoomType;
  if (!IsOnNormalChooser(room) && !IsOneOf(room, {ROOM_XINSHOU_DANDAN, ROOM_PARTY, ROOM_MACHINE})) return;
  LbStartPanelH5()->ShowPanel(false, false);
  ChooseScenePanel()->SetVisible(true);
  LeftMenuPanel()->ChangeView();
  if (room == ROOM_ZHONGJI_CHOOSE) ChooseScenePanel()->ClickChooseRoom();
}

void ZQ_LbMainMediator::OnJumpMatch() {
  REPLACEABLE(this);
  const Action recharge{this, [this] { ChooseScenePanel()->CallCrgePanel(); }};
  if (MayEnterPrizeMatch(Entrant(), recharge)) ChooseScenePanel()->EnterRoom(ROOM_MATCH);
}

void ZQ_LbMainMediator::OnJumpFreeMatch() {
  REPLACEABLE(this);
  if (MayEnterFreeMatch(Entrant())) ChooseScenePanel()->EnterRoom(ROOM_FREE_MATCH);
}

void ZQ_LbMainMediator::gotoSmallGame() { REPLACEABLE(this); }
