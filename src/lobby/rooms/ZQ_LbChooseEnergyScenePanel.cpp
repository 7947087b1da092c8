/*
 * Shows the energy rooms as tiles and leads from a press to a game, a table chooser or a fish
 * preview. Init builds the tiles and their places, and SetVisible slides them in and fades the
 * panel. OnClick sorts the presses, and EnterRoom checks a room before the game is called.
 * m_iEnterRoomType holds the room being tried and m_iFindRoomResult the last answer, which decides
 * what a further refusal offers.
 */
#include "lobby/rooms/ZQ_LbChooseEnergyScenePanel.h"

#include "app/sound/PlaySound.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "lobby/rooms/ZQ_LbRoomFishTypePanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;

namespace {

using Rooms = ZQ_RoomProfiles;

constexpr float kIconScale = 0.55f;

// Two and three tiles are centred. Another number uses the four places, so more than four tiles
// would run past the end in ResetRoomBtnPos.
std::vector<Vec3> PlacesOf(size_t tiles) {
  if (tiles == 2) return {{-180, 0, 1}, {180, 0, 1}};
  if (tiles == 3) return {{-300, 0, 1}, {0, 0, 1}, {300, 0, 1}};
  return {{-435, 0, 1}, {-142, 0, 1}, {142, 0, 1}, {435, 0, 1}};
}

}  // namespace

void ShowEnergySceneInfo::Init(GameObject& go, int iIndex, int iRoomType) {
  REPLACEABLE(this, go, iIndex, iRoomType);
  m_activePart = go.Find("part_active");
  // No limit on bosses, so a room with more than three shows them all. Pictures are drawn at 0.55
  // of their own size.
  Bind(go, iRoomType, {.mostBosses = INT_MAX, .iconScale = kIconScale});
}

// A closed room shows its active part too, but keeps the template's tint. A hidden tile is left
// alone.
void ShowEnergySceneInfo::SetShowSceneInfo(int iMinGunLimit, const std::string& szRoomName, bool isOpen) {
  REPLACEABLE(this, iMinGunLimit, szRoomName, isOpen);
  if (!ObjSceneInfo->ActiveSelf()) return;
  m_activePart->SetActive(true);
  if (isOpen) Brighten(*m_activePart);
}

void ZQ_LbChooseEnergyScenePanel::Start() {
  REPLACEABLE(this);
  // Only the first call does the setup. A later one would hide the panel again through the last
  // line.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  // Table buttons and decorations take turns: just one of each pair is visible.
  const bool offersTables = ZQ_GlobalData::ifShowSelectSeat;
  patry_btn->SetVisible(offersTables);
  energy_17_btn->SetVisible(offersTables);
  patry_decrote_spr->SetVisible(!offersTables);
  energy_17_decrote_spr->SetVisible(!offersTables);
  gameObject->SetActive(false);
}

bool ZQ_LbChooseEnergyScenePanel::SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) {
  REPLACEABLE(this, startAlpha, endAlpha, duration, method);
  return FadeIn(startAlpha, endAlpha, duration, method);
}

void ZQ_LbChooseEnergyScenePanel::Init() {
  REPLACEABLE(this);
  // The types must be in the list before the places are worked out, since their number selects the
  // layout. Two rooms give -180 and 180.
  m_arrShowRoomType.insert(m_arrShowRoomType.end(), {ROOM_PARTY, ROOM_MACHINE});
  m_listRoomPos = PlacesOf(m_arrShowRoomType.size());
  if (!HasRoomsOrExits()) return;

  for (int i = 0; i < std::ssize(m_arrShowRoomType); ++i) AddTile(i, m_arrShowRoomType[i]);
  // The search leaves its result in m_iEnterRoomType, from which the tile is looked up. A negative
  // index becomes the first tile.
  FindFitRoom();
  ChooseRoom(std::max(TileOf(m_iEnterRoomType), 0));
  UpdateTopRightDownloadIcon();
  UpdateCenterCircleShow(-1);
}

void ZQ_LbChooseEnergyScenePanel::AddTile(int index, int roomType) {
  const auto tile = std::make_shared<ShowEnergySceneInfo>();
  tile->Init(*gameObject->Find(fmt::format("room_{}", roomType)), index, roomType);
  tile->SetShowSceneInfo(Rooms::GetEnterMinGunBet(roomType), Rooms::GetRoomName(roomType), Rooms::IsOpen(roomType));
  AddClick(tile->ObjSceneInfo);
  // The strip and its arrow are clickable apart from the tile, so that OnClick can open the
  // preview instead of entering the room.
  if (tile->fishInfo) AddClick({tile->fishListLbBtn->gameObject, tile->fishGridBtn->gameObject});
  m_listShowSceneInfo.push_back(tile);
}

void ZQ_LbChooseEnergyScenePanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  m_status = ALREADY_LEAVE_SCREEN;  // one that is shown already enters again, since its tween is rewound
  if (!bVisible) return gameObject->SetActive(false);
  ZQ_GlobalData::g_sceneType = ENERGY_SCENE;
  // Tiles are put back to the start of their slide and the fade is rewound before the panel
  // enters, so that each showing runs from the beginning.
  ResetRoomBtnPos();
  m_tweenAlpha->ResetToBeginning();
  EnterScene();
  PlaySound("choose_scence_show");
}

void ZQ_LbChooseEnergyScenePanel::ResetRoomBtnPos() {
  REPLACEABLE(this);
  for (int i = 0; i < std::ssize(m_listShowSceneInfo); ++i) m_listShowSceneInfo[i]->SlideIn(i, m_listRoomPos.at(i));
}

void ZQ_LbChooseEnergyScenePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // Set anew by each press, so a press elsewhere clears the room remembered from a table button.
  m_CurClickType = pressed.Is(patry_btn) ? ROOM_PARTY : pressed.Is(energy_17_btn) ? ROOM_MACHINE : 0;
  if (m_CurClickType != 0) return ClickChooseRoom();
  if (pressed.Is(return_btn)) {
    SetVisible(false);
    return BringBackHome();
  }
  for (int i = 0; i < std::ssize(m_listShowSceneInfo); ++i) {
    const ShowEnergySceneInfo& tile = *m_listShowSceneInfo[i];
    // A tile's download button counts as a press on the tile itself.
    if (pressed.Is(tile.ObjSceneInfo) || pressed.Is(m_arrDownloadBtn.at(i))) PressTile(i);
    if (tile.IsStrip(pressed)) Lobby().RoomFishTypePanel()->ShowPanel(tile.m_iRoomType, true);
  }
}

// Looks only at the lower limits and whether the room is open. The upper limits and the servers
// are left to CheckEnterRoom.
bool ZQ_LbChooseEnergyScenePanel::CheckIfSuitRoom(ZQ_LbPlayerNode& player, int roomType) {
  REPLACEABLE(this, player, roomType);
  return player.m_iGunBetValue >= Rooms::GetEnterMinGunBet(roomType) &&
         player.m_iMoney >= Rooms::GetRecommendationGoldMin(roomType) && Rooms::IsOpen(roomType);
}

int ZQ_LbChooseEnergyScenePanel::FindFitRoom() {
  REPLACEABLE(this);
  // Searches from the last tile down and takes tile 0 untested. If the second room doesn't suit,
  // the first is chosen even when it doesn't suit either, and EnterRoom then gives the reason.
  int tile = std::ssize(m_arrShowRoomType) - 1;
  while (tile > 0 && !CheckIfSuitRoom(Player(), m_arrShowRoomType[tile])) --tile;
  m_iEnterRoomType = m_arrShowRoomType.at(tile);
  return tile;
}

void ZQ_LbChooseEnergyScenePanel::ChooseRoom(int iIndex) {
  REPLACEABLE(this, iIndex);
  m_iEnterRoomType = m_arrShowRoomType.at(iIndex);
}

void ZQ_LbChooseEnergyScenePanel::QuickStartGame() {
  REPLACEABLE(this);
  FindFitRoom();
  EnterRoom(m_iEnterRoomType);
}

// Only the first of several refusals offers the quick start, which may well lead to the same room again.
void ZQ_LbChooseEnergyScenePanel::EnterRoom(int iRoomType) {
  REPLACEABLE(this, iRoomType);
  // Must be set before the check, because CheckEnterRoom reads this field for the upper limit.
  m_iEnterRoomType = iRoomType;
  std::string reason;
  // Taken before the result is overwritten. The earlier refusal may have concerned another room.
  const bool wasRefused = m_iFindRoomResult != kMayEnter;
  m_iFindRoomResult = CheckEnterRoom(iRoomType, reason);
  if (m_iFindRoomResult == kMayEnter) return CallEnterGame();
  if (wasRefused) return ShowAlert(reason + "\n请联系客服");
  // A room that is unavailable gets a plain alert. Only the player's own limits lead to the offer
  // of a quick start.
  if (m_iFindRoomResult != kOutOfLimits) return ShowAlert(reason);
  ShowAlert(reason, {.confirmed = {this, &ZQ_LbChooseEnergyScenePanel::QuickStartGame}});
}

int ZQ_LbChooseEnergyScenePanel::CheckEnterRoom(int iRoomType, std::string& szReason) {
  REPLACEABLE(this, iRoomType, szReason);
  const auto answer = [&](int code, const char* reason) {
    szReason = reason;
    return code;
  };
  // The first failing check decides both text and code. Missing servers come before the player's
  // limits, so a player beyond them still reads that the room is unavailable. Opening hours are
  // checked last.
  const ZQ_LbPlayerNode& player = Player();
  const Servers* servers = ConfigManager::Instance()->m_mapFishLobbyInfo.Find(iRoomType);
  if (!servers) return answer(kUnavailable, "无该房间信息");
  if (servers->empty()) return answer(kUnavailable, "无空置房间");
  if (player.CurEnergy() > ZQ_GlobalData::MAX_ENERGY) return answer(kOutOfLimits, "能量高于房间进入限制");
  if (player.m_iGunBetValue < Rooms::GetEnterMinGunBet(iRoomType)) return answer(kOutOfLimits, "炮台低于房间进入限制");
  if (!Rooms::CheckRoomUpLimit(m_iEnterRoomType, player.m_iGunBetValue, player.m_iMoney.gold)) {
    return answer(kOutOfLimits, "您已超过进入该房间的条件!\n试试其他房间吧");
  }
  return GetOpenRoom(*servers).empty() ? answer(kUnavailable, "该房间未开放") : answer(kMayEnter, "");
}

ZQ_LbChooseEnergyScenePanel::Servers ZQ_LbChooseEnergyScenePanel::GetOpenRoom(const Servers& pFishLobbyInfo) {
  REPLACEABLE(this, pFishLobbyInfo);
  return ZQ_EnterRoomUtil::GetOpenRoom(pFishLobbyInfo);
}

RoomChooser::Servers ZQ_LbChooseEnergyScenePanel::OpenServersOf(int roomType) {
  const Servers* servers = ConfigManager::Instance()->m_mapFishLobbyInfo.Find(roomType);
  // A room type without an entry gives an empty list, the same as one whose servers are all
  // closed.
  return servers ? GetOpenRoom(*servers) : Servers();
}

void ZQ_LbChooseEnergyScenePanel::ClickChooseRoom() {
  REPLACEABLE(this);
  OpenTableChooser();
}

void ZQ_LbChooseEnergyScenePanel::SwitchNormalRoom() {
  REPLACEABLE(this);
  // Has to run first, since m_CurClickType is read right after it.
  TakeRoomToSwitchTo();
  ClickChooseRoomToDownload(m_CurClickType);
}
