/*
 * Takes the player from a pressed tile to the request that starts the game. `PressTile` checks the
 * room and the bet, fetches missing modules, and hands over to the chooser's own `EnterRoom`. Once
 * that agrees, `CallEnterGame` makes sure of the modules, a server is drawn, expired gear is
 * replaced, and the start request goes out or is left to the last equip reply. The vectors by tile
 * run parallel to `TileRooms()` and are filled by `UpdateTopRightDownloadIcon`, which therefore
 * has to run before a tile is pressed.
 */
#include "lobby/home/RoomChooser.h"

#include "app/ModuleManager.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/account/ZQ_LbInformationPanel.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "lobby/rooms/ZQ_LbChooseEnergyScenePanel.h"
#include "lobby/rooms/ZQ_LbChooseRoomPanel.h"
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/TradeScene.h"
#include "trade/guns/OwnedGear.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"
#include "ui/transfers/ZQ_UIDownload.h"

using namespace lobby;

namespace {

bool IsDownloaded(int room) { return ZQ_ModuleDownloadUtil::CheckIsModulesDownload(RoomChooser::ModulesOf(room)); }

// The start of the game must not wait for a request that never went out.
void AwaitReplyIfUnderWay(int type) {
  // Counts instead of setting a flag, because the gun and its base may both be waiting for a
  // reply.
  if (ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(type)) ++Player().m_bWaitGameStart;
}

// Without a password the contents are asked for at once. Otherwise both flags are raised before
// the request, so that its reply finds them.
void OpenSafeBox() {
  if (!Player().m_bNeedPresentPwd) return ZQ_LbHttpMsgReq::GetYinhInfoReq();
  ZQ_LbInformationPanel::waitForOpen = true;
  Player().m_bWaitPresent = true;
  ZQ_LbHttpMsgReq::SendBindCodeReq();
}

}  // namespace

void RoomChooser::SayRoomIsClosed() { ShowAlert("房间暂未开放"); }

// The reason is recognised by its text, so `kTooMuchGold` must arrive here unchanged.
void RoomChooser::SayRefusal(const std::string& reason) {
  const bool isTooRich = reason == ZQ_EnterRoomUtil::kTooMuchGold;
  ShowAlert(isTooRich ? reason + "\n可以把多出的金币存入保险箱（点头像可见，VIP10开放）" : reason);
}

int RoomChooser::ClickedRoomType(int sceneType) {
  if (sceneType == CLASSIC_SCENE) return Lobby().ChooseScenePanel()->m_CurClickType;
  if (sceneType == SUPER_SCENE) return Lobby().SuperScenePanel()->m_CurClickType;
  if (sceneType == ENERGY_SCENE) return Lobby().LbChooseEnergyScenePanel()->m_CurClickType;
  return ROOM_NONEROOM;
}

RoomChooser::Servers RoomChooser::OpenServersOf(int roomType) { return ZQ_EnterRoomUtil::OpenServersOf(roomType); }

// A room without an entry counts as one that needs no modules, not as an error.
std::vector<std::string> RoomChooser::ModulesOf(int roomType) {
  return ModuleManager::GetInstance().GetRoomModule(roomType).value_or(std::vector<std::string>());
}

bool RoomChooser::HasRoomsOrExits() {
  if (!ConfigManager::Instance()->m_mapFishLobbyInfo.empty()) return true;
  ShowExitAlert("无房间信息");
  return false;
}

int RoomChooser::TileOf(int roomType) const {
  const std::vector<int>& rooms = TileRooms();
  const auto found = std::ranges::find(rooms, roomType);
  return found == rooms.end() ? -1 : found - rooms.begin();
}

// True means that the room admits the player, not that he is on his way: the tile may still be
// downloading, or another download may be running. The bet is fitted before the entry, which may
// begin at once.
bool RoomChooser::PressTile(int index) {
  if (!AdmitsOrExplains(TileRooms().at(index))) return false;
  PlayButtonSound();
  FitStartingBet();
  if (!m_arrIsDownloading.at(index)) EnterOrDownload(index);
  return true;
}

void RoomChooser::EnterOrDownload(int index) {
  const int room = TileRooms().at(index);
  if (IsDownloaded(room)) {
    // Entering a room that is ready cancels the automatic entry that a running download of another
    // tile would bring.
    m_bWaitingEnterGame = false;
    return EnterRoom(room);
  }
  // One tile downloads at a time; a press on a second one is dropped, not queued.
  if (m_bIsDownloading) return;
  m_arrIsDownloading[index] = true;
  m_bIsDownloading = m_bWaitingEnterGame = true;
  CallDownloadGame(index, {this, [this, index](bool succeeded) { FinishTileDownload(index, succeeded); }});
}

// The wish to enter is cleared on failure as well, so it can't leak into the next download. If it
// was withdrawn meanwhile, the modules stay downloaded but no room opens.
void RoomChooser::FinishTileDownload(int index, bool succeeded) {
  m_arrIsDownloading.at(index) = false;
  m_bIsDownloading = false;
  if (!succeeded) ZQ_ModuleDownloadUtil::SayFailed();
  if (std::exchange(m_bWaitingEnterGame, false) && succeeded) EnterRoom(TileRooms().at(index));
}

void RoomChooser::ClickChooseRoomToDownload(int roomType) {
  REPLACEABLE(this, roomType);
  if (TileOf(roomType) >= 0 && AdmitsOrExplains(roomType)) EnterRoom(roomType);
}

// A closed room is reported first, since raising the bet would not open it.
bool RoomChooser::AdmitsOrExplains(int roomType) {
  if (!ZQ_RoomProfiles::IsOpen(roomType)) {
    ShowAlert("暂未开放，敬请期待");
    return false;
  }
  return BetAdmitsOrOffers(roomType);
}

// A bet equal to the room's least is enough. The comparison uses plain bets, while the text shows
// them multiplied by `CLIENT_BET`: at 10, a least bet of 50 reads as 500.
bool RoomChooser::BetAdmitsOrOffers(int roomType) {
  const int entryBet = ZQ_RoomProfiles::GetEnterMinGunBet(roomType);
  if (Player().m_iGunBetValue >= entryBet) return true;
  OfferBetUpgrade(fmt::format("至少解锁{}倍炮台才可进入游戏！", ZQ_GlobalData::CLIENT_BET * entryBet));
  return false;
}

void RoomChooser::OfferBetUpgrade(const std::string& text) {
  const MessageCallBack upgrade{Lobby().LbTopMenuPanel(), &ZQ_LbTopMenuPanel::ShowLevelUpGunBet};
  ZQ_AlertPanel::GetInstance()->DisplayWhithCancel(text, "提升炮倍", upgrade, false, {}, kAlertSeconds, {}, true,
                                                   "稍后再进");
}

// `withdraw` keeps a reference to the flag and runs when the alert is confirmed, after this method
// has returned. A local variable passed here would be gone by then.
void RoomChooser::OfferGold(Action recharge, bool& awaitsWithdrawal) {
  if (Player().m_iYinhMoney < 1) return ShowAlert("金币不足", {.confirmed = recharge, .closable = true});
  const auto withdraw = [&awaitsWithdrawal] {
    awaitsWithdrawal = true;
    OpenSafeBox();
  };
  ShowAlert("是否现在从保险箱取出游戏币并进游戏爽一把？", {.confirmed = {this, withdraw}, .closable = true});
}

// A list older than 600,000 ms, which is ten minutes, is fetched again. The flag is raised before
// the request, so that the reply knows to open the tables.
void RoomChooser::OpenTableChooser() {
  constexpr int64_t kFreshForMs = 600'000;
  if (Clock::WallMs() - Player().m_dtGetRoomList.LocalToUnixMs() > kFreshForMs) {
    Player().m_bShowChooseRoom = true;  // the chooser opens with the tables that the new list leads to
    return ZQ_LbHttpMsgReq::SendGetRoomListInfoReq(1);
  }
  const Ref<ZQ_LbChooseRoomPanel> tables = Lobby().ChooseRoomPanel();
  tables->Display(true);
  tables->ResetPos();
}

// The room found is ignored. The call is made for its side effect, the starting bet in
// `ZQ_GlobalData::m_iFitBet`.
void RoomChooser::FitStartingBet() {
  Lobby().PlayMainPanel()->FindFitRoom(Lobby().ChooseScenePanel()->GetRecommendRoomList());
}

// When nothing fits, `m_iEnterRoomType` keeps its former value.
bool RoomChooser::ChooseFitRoom(const std::vector<int>& rooms) {
  const int room = Lobby().PlayMainPanel()->FindFitRoom(rooms);
  if (room == ROOM_NONEROOM) {
    SayRoomIsClosed();
    return false;
  }
  m_iEnterRoomType = room;
  return true;
}

void RoomChooser::TakeRoomToSwitchTo() {
  m_CurClickType = ZQ_GlobalData::iNowSwitchRoomType;
  ZQ_GlobalData::ifSwitchRoomNotLoad = ZQ_GlobalData::ifSwitchRoom = false;
}

void RoomChooser::BringBackHome() {
  Player().m_bShowChooseRoom = false;  // the tables may still be on their way
  TradeScene::Current().ShowModes();
  PlayPanelCloseSound();
}

bool RoomChooser::FadeIn(float& startAlpha, float& endAlpha, float& duration, int& method) {
  startAlpha = 0;
  endAlpha = 1;
  duration = 0.5f;
  method = static_cast<int>(TweenMethod::EaseOut);
  return true;
}

// `m_iEnterRoomType` must be set by now. The modules are dealt with here too, because a start that
// doesn't come from a tile has not been through `EnterOrDownload`.
void RoomChooser::CallEnterGame() {
  REPLACEABLE(this);
  ZQ_GlobalData::m_serverRoomType = m_iEnterRoomType;
  const std::vector<std::string> modules = ModulesOf(m_iEnterRoomType);
  ZQ_UIDownload::CheckIfEnterEnergyRoom(modules);
  ZQ_ModuleDownloadUtil::LobbyDownloadModules(modules, {this, &RoomChooser::downloadCallBack}, true);
}

void RoomChooser::downloadCallBack(bool isSuccess) {
  REPLACEABLE(this, isSuccess);
  if (!isSuccess) return;
  const Servers servers = OpenServersOf(m_iEnterRoomType);
  if (servers.empty()) return SayRoomIsClosed();
  // Several servers share the players by chance: with three, the index is 0, 1 or 2. A table
  // chosen earlier is then dropped, so that it doesn't carry over to this server.
  ZQ_EnterRoomUtil::UseServer(*servers.at(servers.size() == 1 ? 0 : ZQ_LbCommMethod::g_random.Next(servers.size())));
  ZQ_GlobalData::g_iChooseTableNum = 0;
  ZQ_GlobalData::g_bChooseRoomNeedBull = false;
  JudgeEquipedGunOverdue();
}

// With an expired gun and an expired base the count reaches 2 and the start is left to the
// replies. If nothing expired or no request went out, it is still 0 and the start is sent here.
void RoomChooser::JudgeEquipedGunOverdue() {
  REPLACEABLE(this);
  ZQ_LbPlayerNode& player = Player();
  player.m_bWaitGameStart = 0;  // an earlier request may have been refused
  if (player.IsEquipedGunOverdue()) ChangeGun();
  if (player.IsEquipGunBaseOverdue()) ChangeGunBase();
  if (player.m_bWaitGameStart == 0) ZQ_LbHttpMsgReq::SendGameStartReq();
}

// Without a gun to replace it the expired one stays and nothing is sent. The old equipment is
// noted before `LoadEquipment`, while `m_iCurrentEquipUUID` still names it.
void RoomChooser::ChangeGun() {
  REPLACEABLE(this);
  ZQ_LbPlayerNode& player = Player();
  const EquipmentInfoDef* gun = player.GetEquipmentByGunId(player.GetMyTopVipGun());
  if (!gun) return;
  owned_gear::replaced.push_back(player.GetEquipmentID(player.m_iCurrentEquipUUID));
  const uint32_t uuid = gun->iUUID;
  player.LoadEquipment(uuid);
  ZQ_LbHttpMsgReq::SendEquipGunReq(uuid);
  AwaitReplyIfUnderWay(ZQ_LbMsgType::EQUIP_GUN);
}

// 0 means no base: the expired one is taken off and noted, and nothing takes its place.
void RoomChooser::ChangeGunBase() {
  REPLACEABLE(this);
  owned_gear::replaced.push_back(std::exchange(Player().m_iEquipGunSeatPropId, 0));
  ZQ_LbHttpMsgReq::SendEquipGunSeatReq(0);
  AwaitReplyIfUnderWay(ZQ_LbMsgType::EQUIP_GUN_SEAT);
}

// Rebuilds the vectors by tile from scratch, so it can be called repeatedly. This also clears each
// tile's downloading flag. A badge shows on rooms that are open but not yet downloaded.
void RoomChooser::UpdateTopRightDownloadIcon() {
  REPLACEABLE(this);
  const std::vector<int>& rooms = TileRooms();
  m_arrDownloadBtn.clear();
  m_arrCircleProgress.clear();
  m_arrIsDownloading.assign(rooms.size(), false);
  for (int i = 0; i < std::ssize(rooms); ++i) {
    const Ref<GameObject> badge = TileAt(i)->Find("dl_icon/spr_topright_icon");
    badge->SetActive(ZQ_RoomProfiles::IsOpen(rooms[i]) && !IsDownloaded(rooms[i]));
    AddClick(badge);
    m_arrDownloadBtn.push_back(badge);
    m_arrCircleProgress.push_back(TileAt(i)->Find("dl_icon/spr_center_icon"));
  }
}

// An index without a tile, such as -1, hides all circles and gives an empty reference.
Ref<GameObject> RoomChooser::UpdateCenterCircleShow(int index) {
  REPLACEABLE(this, index);
  Ref<GameObject> shown;
  for (int i = 0; i < std::ssize(m_arrCircleProgress); ++i) {
    m_arrCircleProgress[i]->SetActive(i == index);
    if (i == index) shown = m_arrCircleProgress[i];
  }
  return shown;
}

void RoomChooser::HideTopRightDownloadIcon(int index) {
  REPLACEABLE(this, index);
  if (index >= 0 && index < std::ssize(m_arrDownloadBtn)) m_arrDownloadBtn[index]->SetActive(false);
}

// Needs the index of an existing tile, as its circle is dereferenced. The circles and badges are
// put right before `callback`, which may go on into the room. After a failure the badge returns,
// because the modules are still missing.
void RoomChooser::CallDownloadGame(int index, Callback<void(bool)> callback) {
  REPLACEABLE(this, index, callback);
  const Ref<GameObject> circle = UpdateCenterCircleShow(index);
  HideTopRightDownloadIcon(index);
  const auto finish = [this, callback](bool succeeded) {
    UpdateCenterCircleShow(-1);
    UpdateTopRightDownloadIcon();
    callback(succeeded);
  };
  ZQ_ModuleDownloadUtil::LobbyDownloadModules(ModulesOf(TileRooms().at(index)), *circle, {this, finish});
}
