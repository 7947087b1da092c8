/*
 * Runs the chooser in which a player picks a room server and then one of its tables. The
 * configured servers of the current scene are gathered into parallel lists, rows are cloned for
 * them, and m_iChooseServerIndex ties the lists, the rows and the room-list socket together.
 * Picking another row points that socket at the new server. Pressing a table runs the entry
 * checks, fetches the room's modules and asks the server about that table, and the panel closes
 * once the question is sent. Start must have cloned the tables before Display can fill them in.
 */
#include "lobby/rooms/ZQ_LbChooseRoomPanel.h"

#include "app/sound/PlaySound.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/Money.h"
#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/controls/UISpring.h"
#include "engine/widgets/layout/UIGrid.h"
#include "engine/widgets/layout/UITable.h"
#include "lobby/home/RoomChooser.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "lobby/rooms/ZQ_LbRoomCommand.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/records/lobby/RoomListRecords.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

using namespace lobby;
using global_data::IsOneOf;

namespace {

using Global = ZQ_GlobalData;

constexpr float kSpringStrength = 100;

void Refuse(const std::string& reason) { ShowAlert(reason, {.closable = true}); }
void SpringBack(UIPanel& view) { UISpring::Begin(*view.gameObject, Vec3(0), kSpringStrength); }

// For the rows of the rooms that the player hasn't asked for.
const char* SortingLetterOf(int roomType) {
  if (roomType == ROOM_ZHONGJI) return "f";
  if (roomType == ROOM_ZHONGJI_CHOOSE) return "e";
  if (roomType == ROOM_PARTY) return "d";
  return roomType == ROOM_GAOJI || Global::isGaoJiChoose(roomType) ? "c" : "z";
}

void Reconnect(IDispatcher& socket, const FishLobbyInfoDef& server) {
  // The room type goes out before the address changes, because ZQ_LbRoomCommand later copies its
  // stored type into m_serverRoomType; without this message the entry would go on with the
  // previous server's type.
  InsideMsgUtil::SendInsideMsg(ZQ_LbRoomCommand::CHANGE_TYPE, server.sIfFreeRoom, ZQ_LBGlobalParam::m_strRoomListKey);
  socket.ChangeConnect(server.szServerIp, RoomListPort(server.iServerPort), server.szIntranetIp,
                       RoomListPort(server.iIntranetPort));
}

// Empty when the player isn't too rich for that room.
std::string WhatIsAboveTheLimit(int roomType) {
  if (Global::IsEnergyRoom(roomType)) return Player().CurEnergy() > Global::MAX_ENERGY ? "能量高于房间进入限制" : "";
  return Player().m_iMoney.gold > Global::MAX_MONEY ? ZQ_EnterRoomUtil::kTooMuchGold : "";
}

}  // namespace

void ZQ_LbChooseRoomPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Fade{0.2f})) return;
  // The tables cloned below look up the current server for their VIP marking, so the server list
  // has to be filled first.
  InitServerData();
  roomInfo = roomTable->gameObject->Find("roomInfo");
  serverInfo = serverGrid->gameObject->Find("serverInfo");
  roomInfo->SetActive(false);
  serverInfo->SetActive(false);
  // Makes the first Display build the server rows, which are not made here.
  m_bInit = false;
  Player().m_bShowChooseRoom = false;
  for (int table = 0; table < ZQ_LBGlobalParam::m_iRoomDetailTables; ++table) CreateObjRoomInfo(table);
  roomTable->Reposition();
  Hide();
  ScrollView = serverShowPanel->gameObject->Get<UIScrollView>();
  ScrollView->movement = UIScrollView::Movement::Vertical;
}

void ZQ_LbChooseRoomPanel::Display(bool bByClick) {
  REPLACEABLE(this, bByClick);
  // After a click that had to fetch the list of servers first, it is the tables' arrival that opens the panel.
  const bool isOpening = bByClick || !gameObject->ActiveSelf();
  InitServerData();
  // Rows are rebuilt on the first display, or when the listed server ids differ from those the
  // rows were made for. With the same ids, an opening only re-sorts them, since the wanted room
  // type or the bet may have changed. A table answer while the panel is up does neither, so it
  // doesn't reconnect the socket or move the player's choice.
  if (!std::exchange(m_bInit, true) || ListedServerIds() != serverIdsOfRows_) {
    RefreshServerInfo();
    ConnectRoomServer();
  } else if (isOpening) {
    SoftServerUi();
    ConnectRoomServer();
  }
  // SoftServerUi clears the marks and sets one only if a row fits the wanted type, so the mark is
  // restored here from the index.
  MarkChosenServer();
  Player().m_bShowChooseRoom = true;
  RefreshRoomInfo();
  if (!gameObject->ActiveSelf()) PlayPanelOpenSound();
  EnterScene();
}

void ZQ_LbChooseRoomPanel::Close() {
  Player().m_bShowChooseRoom = false;
  LeaveScene();
}

void ZQ_LbChooseRoomPanel::ResetPos() {
  REPLACEABLE(this);
  SpringBack(*serverShowPanel);
  SpringBack(*roomShowPanel);
  serverGrid->RepositionLater();
}

void ZQ_LbChooseRoomPanel::InitServerData() {
  REPLACEABLE(this);
  m_listChooseRoomServer.clear();
  m_listChooseRoomId.clear();
  for (const int roomType : ZQ_RoomProfiles::GetChooseRoomTypes(-1)) {
    const auto* servers = ConfigManager::Instance()->m_mapFishLobbyInfo.Find(roomType);
    if (!servers || !isRoomInScene(roomType)) continue;
    m_listChooseRoomServer.insert(m_listChooseRoomServer.end(), servers->begin(), servers->end());
    // Only the new tail gets this type, which keeps both lists the same length: with 2 servers
    // listed and 3 more added, entries 2 to 4 receive roomType.
    m_listChooseRoomId.resize(m_listChooseRoomServer.size(), roomType);
  }
}

bool ZQ_LbChooseRoomPanel::isRoomInScene(int iRoomType) {
  REPLACEABLE(this, iRoomType);
  if (Global::g_sceneType == CLASSIC_SCENE) return iRoomType == ROOM_ZHONGJI_CHOOSE;
  if (Global::g_sceneType == ENERGY_SCENE) return IsOneOf(iRoomType, {ROOM_PARTY, ROOM_MACHINE});
  return Global::g_sceneType == SUPER_SCENE &&
         IsOneOf(iRoomType, {ROOM_PLANE, ROOM_BANQUET, ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_RONGYAN});
}

bool ZQ_LbChooseRoomPanel::CheckClickType(int iRoomType) {
  REPLACEABLE(this, iRoomType);
  return IsOneOf(Global::g_sceneType, {CLASSIC_SCENE, ENERGY_SCENE, SUPER_SCENE}) &&
         RoomChooser::ClickedRoomType(Global::g_sceneType) == iRoomType;
}

std::vector<int> ZQ_LbChooseRoomPanel::ListedServerIds() const {
  std::vector<int> ids;
  for (const auto& server : m_listChooseRoomServer) ids.push_back(server->iServerId);
  return ids;
}

// The list changes with the chooser that opens this panel, and with every answer of the lobby's server.
void ZQ_LbChooseRoomPanel::RefreshServerInfo() {
  REPLACEABLE(this);
  InitServerData();
  // The exchange hands back the ids the rows were built for and stores the new ones in the same
  // step. A difference in the ids or their order drops all rows, because a row keeps its index
  // into the list. The running numbers and the chosen index start over with them, and 0 stands
  // unless GetSoftNmae picks another server while the rows are made.
  if (std::exchange(serverIdsOfRows_, ListedServerIds()) != ListedServerIds()) {
    while (!m_listShowServerInfo.empty()) DestoryOneObjServerInfo();
    m_dicRoomIndex.clear();
    m_iChooseServerIndex = 0;
  }
  while (m_listShowServerInfo.size() < m_listChooseRoomServer.size()) CreateObjServerInfo(m_listShowServerInfo.size());
  serverGrid->RepositionLater();
  for (const auto& row : m_listShowServerInfo) row->SetInfo(m_listChooseRoomServer.at(row->m_iIndex)->sRoomOnLineNum);
  MarkChosenServer();
}

void ZQ_LbChooseRoomPanel::CreateObjServerInfo(int iIndex) {
  REPLACEABLE(this, iIndex);
  const int roomType = m_listChooseRoomId.at(iIndex);
  // An unseen type starts at -1, so the increment numbers its first server 0 and its second 1.
  // GetSoftNmae relies on that 0 to recognise the first server of a type.
  const int number = ++m_dicRoomIndex.try_emplace(roomType, -1).first->second;
  GameObject& object = *Clone(*serverInfo, serverGrid->gameObject);
  object.SetActive(true);
  const auto row = m_listShowServerInfo.emplace_back(std::make_shared<ShowServerInfo>());
  row->Init(object, iIndex, roomType, number, ZQ_RoomProfiles::GetEnterMinGunBet(roomType));
  // With bSoft false this may move m_iChooseServerIndex but marks no row; RefreshServerInfo marks
  // the chosen one after all rows exist.
  object.name = GetSoftNmae(roomType, number, iIndex, false);
  AddClick(&object);
}

void ZQ_LbChooseRoomPanel::DestoryOneObjServerInfo() {
  REPLACEABLE(this);
  if (m_listShowServerInfo.empty()) return;
  m_listShowServerInfo.back()->RealeaseAllObjInfo();
  m_listShowServerInfo.pop_back();
}

// Besides building the name, this may change the chosen server. If the classic click was
// ROOM_ZHONGJI and the bet reaches the entry bet of ROOM_ZHONGJI_CHOOSE, the rows of the latter
// get the letter a and its first server is the one to choose; otherwise that is the first server
// of the clicked type. Two preferred servers are thus named a0 and a1, two clicked ones b0 and b1.
std::string ZQ_LbChooseRoomPanel::GetSoftNmae(int iRoomType, int iRoomIndex, int iServerIndex, bool bSoft) {
  REPLACEABLE(this, iRoomType, iRoomIndex, iServerIndex, bSoft);
  const bool prefersDeepSea = RoomChooser::ClickedRoomType(CLASSIC_SCENE) == ROOM_ZHONGJI &&
                              Player().m_iGunBetValue >= ZQ_RoomProfiles::GetEnterMinGunBet(ROOM_ZHONGJI_CHOOSE);
  const bool isPreferred = prefersDeepSea && iRoomType == ROOM_ZHONGJI_CHOOSE;
  const bool isClicked = CheckClickType(iRoomType);
  if (iRoomIndex == 0 && (prefersDeepSea ? isPreferred : isClicked)) {
    m_iChooseServerIndex = iServerIndex;
    // Needs the row at iServerIndex to exist already, so it is skipped while the rows are still
    // being created.
    if (bSoft) m_listShowServerInfo.at(iServerIndex)->Choose();
  }
  return fmt::format("{}{}", isPreferred ? "a" : isClicked ? "b" : SortingLetterOf(iRoomType), iRoomIndex);
}

void ZQ_LbChooseRoomPanel::SoftServerUi() {
  REPLACEABLE(this);
  for (const auto& row : m_listShowServerInfo) row->NotChoose();
  for (const auto& row : m_listShowServerInfo) {
    row->ObjServerInfo->name = GetSoftNmae(row->m_roomType, row->m_iSpecialIndex, row->m_iIndex, true);
  }
  serverGrid->Reposition();
}

void ZQ_LbChooseRoomPanel::MarkChosenServer() {
  for (const auto& row : m_listShowServerInfo) row->m_iIndex == m_iChooseServerIndex ? row->Choose() : row->NotChoose();
}

std::shared_ptr<FishLobbyInfoDef> ZQ_LbChooseRoomPanel::CurFishLobbyInfo() {
  REPLACEABLE(this);
  // The index can outlive a list that has since become shorter or empty, hence the check against
  // the present size; callers must handle null.
  const bool isListed = m_iChooseServerIndex >= 0 && m_iChooseServerIndex < std::ssize(m_listChooseRoomServer);
  return isListed ? m_listChooseRoomServer[m_iChooseServerIndex] : nullptr;
}

void ZQ_LbChooseRoomPanel::ConnectRoomServer() {
  REPLACEABLE(this);
  const std::shared_ptr<FishLobbyInfoDef> server = CurFishLobbyInfo();
  if (!server) return;
  ZQ_EnterRoomUtil::UseServer(*server);
  const std::shared_ptr<IDispatcher> socket = DispatcherUtil::GetDispatcher(ZQ_LBGlobalParam::m_strRoomListKey);
  if (!socket) {
    Log::Info("ConnectRoomServer（1），connect ip:{}---port:{}", server->szServerIp, server->iServerPort);
    return InsideMsgUtil::SendInsideMsg(LB_CONNECT_ROOM_SERVER, server->sIfFreeRoom);
  }
  Log::Info("m_iChooseServerIndex: {}    sIfFreeRoom{}", m_iChooseServerIndex, server->sIfFreeRoom);
  Log::Info("ConnectRoomServer（2），connect ip:{}---port:{}", server->szServerIp, RoomListPort(server->iServerPort));
  Reconnect(*socket, *server);
}

void ZQ_LbChooseRoomPanel::CreateObjRoomInfo(int iIndex) {
  REPLACEABLE(this, iIndex);
  GameObject& object = *Clone(*roomInfo, roomTable->gameObject);
  object.name = fmt::format("table_{}", iIndex + 1);
  object.SetActive(true);
  const std::shared_ptr<FishLobbyInfoDef> server = CurFishLobbyInfo();
  m_listShowRoomInfo.push_back(std::make_shared<ShowRoomInfo>());
  m_listShowRoomInfo.back()->Init(object, iIndex, IsVipSeat(iIndex), server ? server->iVipLimit : 0);
  AddClick(&object);
}

void ZQ_LbChooseRoomPanel::RefreshRoomInfo() {
  REPLACEABLE(this);
  for (const auto& table : m_listShowRoomInfo) {
    if (table->m_iIndex < ZQ_LBGlobalParam::m_iRoomDetailTables) table->SetRoomInfo();
  }
}

bool ZQ_LbChooseRoomPanel::IsVipSeat(int iSeatIndex) {
  REPLACEABLE(this, iSeatIndex);
  const std::shared_ptr<FishLobbyInfoDef> server = CurFishLobbyInfo();
  // The VIP tables are the first ones: with iVipSeatNum 2, indexes 0 and 1 are VIP and 2 is not.
  // No server means no VIP table.
  return server && iSeatIndex < server->iVipSeatNum;
}

bool ZQ_LbChooseRoomPanel::CanSitVipSeat() {
  REPLACEABLE(this);
  const std::shared_ptr<FishLobbyInfoDef> server = CurFishLobbyInfo();
  // The total is kept in hundredths and is brought to whole units before the level is looked up; a
  // level equal to iVipLimit is enough.
  return server && ZQ_VipProfiles::GetVipLevel(Global::g_iTotalInfullNum / rules::kHundredths) >= server->iVipLimit;
}

void ZQ_LbChooseRoomPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  Log::Info("click{}", go.name);
  if (go.Is(close_btn)) {
    PlayPanelCloseSound();
    return Close();
  }
  for (const auto& table : m_listShowRoomInfo) {
    if (go.Is(table->ObjRoomInfo)) return PressTable(table->m_iIndex);
  }
  for (const auto& row : m_listShowServerInfo) {
    if (go.Is(row->ObjServerInfo) && row->m_iIndex != m_iChooseServerIndex) return PressServer(row->m_iIndex);
  }
}

void ZQ_LbChooseRoomPanel::PressServer(int index) {
  const int entryBet = ZQ_RoomProfiles::GetEnterMinGunBet(m_listChooseRoomId.at(index));
  if (Player().m_iGunBetValue < entryBet) {
    return Refuse(fmt::format("您的炮台低于{}倍，请选择其他房间", Global::CLIENT_BET * entryBet));
  }
  m_iChooseServerIndex = index;
  Log::Info("m_iChooseServerIndex:赋值：{}", index);
  MarkChosenServer();
  SpringBack(*roomShowPanel);
  const FishLobbyInfoDef& server = *CurFishLobbyInfo();
  ZQ_EnterRoomUtil::UseServer(server);
  if (const auto socket = DispatcherUtil::GetDispatcher(ZQ_LBGlobalParam::m_strRoomListKey)) Reconnect(*socket, server);
  PlaySound("change_tab");
}

void ZQ_LbChooseRoomPanel::PressTable(int index) {
  const std::shared_ptr<FishLobbyInfoDef> server = CurFishLobbyInfo();
  // The order of the checks decides which reason the player sees: VIP level, closed room, full
  // table, bet, then gold or energy. Without a server IsVipSeat is false, so that case reaches the
  // closed-room message. The chosen table is stored only after all of them have passed.
  if (IsVipSeat(index) && !CanSitVipSeat()) {
    return Refuse(server ? fmt::format("VIP{0}及以上才可入座本桌", server->iVipLimit) : "高级VIP才可入座本桌");
  }
  if (!server) return RoomChooser::SayRoomIsClosed();
  if (m_listShowRoomInfo.at(index)->PlayerCount() == ClientRoomTableRes::kSeats)
    return Refuse(ZQ_LbRoomCommand::kTableIsFull);
  if (!RoomChooser::BetAdmitsOrOffers(server->sIfFreeRoom)) return;
  if (const std::string excess = WhatIsAboveTheLimit(server->sIfFreeRoom); !excess.empty())
    return RoomChooser::SayRefusal(excess);

  RoomChooser::FitStartingBet();
  Global::g_bChooseRoomNeedBull = true;
  // Counted from 0, as the check request sends it. CheckChosenTable stores it plus 1 in
  // g_iChooseTableNum, so the third table is 2 here and 3 there.
  m_iChooseTableIndex = index;
  Log::Info("m_iChooseTableIndex{}", index);
  Log::Info("ZQGLobal============================={}", Global::m_serverRoomType);
  EnterRoom();
}

void ZQ_LbChooseRoomPanel::EnterRoom() {
  REPLACEABLE(this);
  if (!CurFishLobbyInfo()) return;
  ZQ_ModuleDownloadUtil::LobbyDownloadModules(RoomChooser::ModulesOf(m_listChooseRoomId.at(m_iChooseServerIndex)),
                                              {this, &ZQ_LbChooseRoomPanel::CheckChosenTable}, true);
}

// The answer leads into the room.
void ZQ_LbChooseRoomPanel::CheckChosenTable(bool isDownloaded) {
  if (!isDownloaded) return;
  const int type = ZQ_LbRoomMsgType::CLIENT_ROOM_CHECK_TABLE_MSG;
  const std::string key = ZQ_LBGlobalParam::m_strRoomListKey;
  Global::g_iChooseTableNum = m_iChooseTableIndex + 1;
  Log::Info("send CLIENT_ROOM_CHECK_TABLE_MSG");
  Log::Info("send Msg =============================={}    msg :{}{}", type, m_iChooseTableIndex, key);
  DispatcherUtil::SendMsg(type, ClientRoomCheckTableMsgDef{.iTableNum = m_iChooseTableIndex}, key);
  // The reply goes to ZQ_LbRoomCommand::HandleClientRoomCheckTableRes, which doesn't use this
  // panel, so it can close without waiting.
  Close();
}

void ZQ_LbChooseRoomPanel::CallCrgePanel() {
  REPLACEABLE(this);
  // While the first-charge pack is on offer, CrgeMoney is only passed along as the callback;
  // otherwise it is called directly.
  Global::ShowFirstCrgePack() ? OfferFirstCharge({this, &ZQ_LbChooseRoomPanel::CrgeMoney}) : CrgeMoney();
}

void ZQ_LbChooseRoomPanel::CrgeMoney() {
  REPLACEABLE(this);
  OpenShop(false);
}

void ZQ_LbChooseRoomPanel::SwitchSelectRoom() { REPLACEABLE(this); }
