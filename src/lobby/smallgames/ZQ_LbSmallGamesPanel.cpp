/*
 * Lays out the tiles of the games and leads from a pressed tile into the game's scene. A press, a
 * game remembered from a fishing room and a seat that still holds the player all meet in
 * `EnterSmallGame`, which can refuse with an alert. From there the path runs through
 * `DoEnterSmallGame`, which has the game's module downloaded, to `LoadGame`, which fills the
 * global data for the next scene and loads it. `blockCenterServer` and `blockSmallGameInfo` must
 * be set before that path starts, since the price check and the choice of the server depend on
 * them.
 */
#include "lobby/smallgames/ZQ_LbSmallGamesPanel.h"

#include "app/GlobalData.h"
#include "app/sound/PlaySound.h"
#include "data/FishLobbyInfoDef.h"
#include "data/config/ConfigManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/input/BoxCollider.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/home/RoomChooser.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "login/ZQ_LoadingRoot.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"
#include "ui/transfers/ZQ_UIDownload.h"

using namespace lobby;

namespace {

using Door = ZQ_LbSmallGamesPanel;

constexpr int kOpen = 1;
constexpr int kUnderMaintenance = 4;
constexpr int kAnyRoom = -1;
constexpr int kNoServer = -1;
constexpr int kDouDizhuRoom = 3;
constexpr float kEntranceSeconds = 0.1f;

// The aquarium goes by two codes: "SZG" for its tile, "FishPet" for its record, download and
// scene. `OnClick` turns the first into the second.
constexpr const char* kAquarium = "FishPet";
constexpr const char* kAquariumTile = "SZG";
constexpr const char* kNotFound = "没有找到该小游戏";

struct Tile {
  Ref<UISprite> Door::*button;
  const char* code;
};

// Shown tiles take their places in this order. There are as many tiles as places in `kTwoRows`, so
// a seventh tile needs a seventh place.
constexpr Tile kTiles[] = {{&Door::szgBtn, kAquariumTile}, {&Door::kxddzBtn, "KXDDZ"}, {&Door::dzpkBtn, "DZPK"},
                           {&Door::lhdbBtn, "LHDB"},       {&Door::zzmjBtn, "ZZMJ"},   {&Door::yzzjBtn, "YZZJ"}};

// Places are given out by index: the first tile stands in the middle, the second to its left, the
// third to its right.
const std::vector<Vec3> kOneRow = {{0, 50, 0}, {-330, 50, 0}, {330, 50, 0}};
const std::vector<Vec3> kTwoRows = {{-330, 148, 0},  {0, 148, 0},  {330, 148, 0},
                                    {-330, -130, 0}, {0, -130, 0}, {330, -130, 0}};

int RoomOf(const std::string& game) { return game == "KXDDZ" ? kDouDizhuRoom : kAnyRoom; }

// The games without a scene of their own are written in scripts.
std::string SceneOf(const std::string& game) {
  if (game == kAquarium) return "ZQ_Fish_Pet";
  return game == "KXDDZ" || game == "DZPK" || game == "LHDB" ? game : "SMGame";
}

// The last matching entry wins, so of two names listed for one id the later is used.
std::optional<std::string> DisplayNameOf(const SmallGameInfo& game) {
  std::optional<std::string> last;
  for (const SmallGameNameInfo& name : ZQ_GlobalData::m_listSmallGameNameInfo) {
    if (name.iGameId == game.iGameId) last = name.szGameName.Get();
  }
  return last;
}

// "KXDDZ" is priced for room 3, the others by their id alone. The result is compared with
// `m_iMoney` as it is, and multiplied by `CLIENT_BET` just for the text of a refusal.
int64_t PriceOf(const SmallGameInfo& game) {
  const int room = RoomOf(game.szGamePackage);
  return room == kAnyRoom ? ZQ_GlobalData::getSmallGameNeedMoney(game.iGameId)
                          : ZQ_GlobalData::getSmallGameNeedMoney(game.iGameId, room);
}

// A tile bears the name that the server gives its game today.
void ShowName(GameObject& tile, const std::string& code) {
  // Without a record or a name the tile keeps the text it came with.
  const SmallGameInfo* game = ZQ_GlobalData::getSmallGameInfoByName(code);
  const std::optional<std::string> name = game ? DisplayNameOf(*game) : std::nullopt;
  if (!name) return;
  for (const Ref<UILabel>& label : tile.GetAllBelow<UILabel>(Search::All)) label->SetText(*name);
}

// The only game in the second row has it to itself, if its tile has a wide look.
void FillRow(GameObject& tile) {
  const Ref<GameObject> wide = tile.Find("wide");
  if (!wide) return;
  wide->SetActive(true);
  // The area that takes presses has to move and grow with the wide look, or it would still cover
  // just the narrow one.
  BoxCollider& hitArea = *tile.Get<BoxCollider>();
  hitArea.center = wide->LocalPosition();
  hitArea.size = Vec3(wide->Get<UISprite>()->Size(), 0);
}

void Refuse(const std::string& reason, MessageCallBack confirm = {}) {
  ShowAlert(reason, {.caption = "确定", .confirmed = confirm, .closable = bool(confirm)});
}

}  // namespace

// The aquarium's tile passes before `haveSmallGame` is looked at, so it stays even when that is 0.
// A game under maintenance keeps its tile too, and `EnterSmallGame` tells the player why it can't
// be entered.
bool ZQ_LbSmallGamesPanel::CheckBtnShow(const std::string& gameName) {
  REPLACEABLE(gameName);
  if (gameName == kAquariumTile) return true;
  const SmallGameInfo* game = ZQ_GlobalData::getSmallGameInfoByName(gameName);
  return ZQ_GlobalData::haveSmallGame == 1 && game &&
         (game->iGameState == kOpen || game->iGameState == kUnderMaintenance);
}

void ZQ_LbSmallGamesPanel::Start() {
  REPLACEABLE(this);
  const int easeOut = static_cast<int>(TweenMethod::EaseOut);
  if (!StartOnce(Slide{kEntranceSeconds, kLinear}, Fade{kEntranceSeconds, easeOut, 1, 1})) return;
  std::vector<GameObject*> shown;
  for (const Tile& tile : kTiles) {
    GameObject& button = *(this->*tile.button)->gameObject;
    button.SetActive(CheckBtnShow(tile.code));
    ShowName(button, tile.code);
    if (button.ActiveSelf()) shown.push_back(&button);
  }
  // Three tiles still fit the single row. With four, the last one stands alone at (-330, -130),
  // and that is the case in which `FillRow` widens it.
  const std::vector<Vec3>& places = shown.size() <= kOneRow.size() ? kOneRow : kTwoRows;
  for (size_t i = 0; i < shown.size(); ++i) shown[i]->SetLocalPosition(places[i]);
  if (shown.size() == kOneRow.size() + 1) FillRow(*shown.back());
  gameObject->SetActive(false);
}

void ZQ_LbSmallGamesPanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  m_status = ALREADY_LEAVE_SCREEN;  // one that is shown already enters again, since its tweens are rewound
  if (!bVisible) return gameObject->SetActive(false);
  m_tweenPosition->ResetToBeginning();
  m_tweenAlpha->ResetToBeginning();
  EnterScene();
  PlaySound("choose_scence_show");
}

void ZQ_LbSmallGamesPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(closeBtn)) return ReturnToModeTiles();
  for (const Tile& tile : kTiles) {
    if (!go.Is(this->*tile.button)) continue;
    PlayButtonSound();
    return EnterSmallGame(go.Is(szgBtn) ? kAquarium : tile.code);
  }
}

void ZQ_LbSmallGamesPanel::ReturnToModeTiles() {
  SetVisible(false);
  RoomChooser::BringBackHome();
}

// The order of the checks matters: the later refusals put the name into their text, so a game
// without a record or a name is turned away first.
void ZQ_LbSmallGamesPanel::EnterSmallGame(const std::string& gameName) {
  REPLACEABLE(this, gameName);
  const SmallGameInfo* game = ZQ_GlobalData::getSmallGameInfoByName(gameName);
  const std::optional<std::string> name = game ? DisplayNameOf(*game) : std::nullopt;
  if (!name) return Refuse(kNotFound);
  if (game->iGameState == kUnderMaintenance) return Refuse(*name + "正在维护中，暂无法进入！");
  // The game that holds the player is the one of the reported seat, or else the one whose server
  // has the running hand. That game skips the price check, while every other one still has to be
  // affordable.
  const int holder = blockCenterServer != kNoServer
                         ? blockSmallGameInfo.iGameId
                         : ZQ_GlobalData::getSmallGameIdFromCenterServerId(Lobby().serverOfRunningHand);
  if (game->iGameId != holder && Player().m_iMoney < PriceOf(*game)) {  // a seat that waits for the player is paid for
    return Refuse(
        fmt::format("您的金币不足{}，无法进入{}哦，请前往补充！", PriceOf(*game) * ZQ_GlobalData::CLIENT_BET, *name),
        [] { OpenShop(false); });
  }
  DoEnterSmallGame(gameName);
}

void ZQ_LbSmallGamesPanel::DoEnterSmallGame(const std::string& gameName) {
  REPLACEABLE(this, gameName);
  ZQ_UIDownload::CheckIfEnterEnergyRoom({gameName});
  // The callback keeps its own copy of the code, because the caller's string may be gone when the
  // download ends.
  ZQ_ModuleDownloadUtil::LobbyDownloadModules({str::Lower(gameName)},
                                              {this, [this, gameName](bool) { LoadGame(gameName); }});
}

void ZQ_LbSmallGamesPanel::LoadGame(const std::string& gameName) {
  ZQ_GlobalData::SaveLbGlobalData();
  GlobalData::m_strLoadingSmallGame = gameName;
  if (gameName == kAquarium) {
    ZQ_GlobalData::LBIntoFishPetSetData(&Player());
  } else if (!SetGlobalConfData(gameName, RoomOf(gameName))) {
    return Refuse(kNotFound);
  }
  ZQ_GlobalData::isIntoGame = true;
  // Who comes from a room is still behind it, and the lobby that would have taken it away ends here.
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) loading->Hide();
  // Or else the lobby, once it is back, would take the totals of the last fishing room for news.
  ZQ_GlobalData::g_bLoginSuccess = false;
  Scene::Load(SceneOf(gameName));
}

bool ZQ_LbSmallGamesPanel::SetGlobalConfData(const std::string& module, int roomTypeId) {
  REPLACEABLE(this, module, roomTypeId);
  const SmallGameInfo* game = ZQ_GlobalData::getSmallGameInfoByName(module);
  const ConfigManager::ServerLists& lists = ConfigManager::Instance()->m_mapSmallGameInfo;
  // `at` throws for an unknown id, so `contains` has to come first. The check for an empty list is
  // what allows `front` below.
  if (!game || !lists.contains(game->iGameId) || lists.at(game->iGameId).empty()) return false;
  const auto& servers = lists.at(game->iGameId);

  auto chosen = servers.end();
  if (blockCenterServer != kNoServer) {
    // The held server wins over the room type. It is forgotten once it has been found, so that the
    // next entry chooses by room again.
    chosen = std::ranges::find(servers, blockCenterServer, &FishLobbyInfoDef::iServerId);
    if (chosen != servers.end()) blockCenterServer = kNoServer;
  } else if (roomTypeId == kAnyRoom) {
    // The upper bound is the size itself: for two servers the index is 0 or 1.
    chosen = servers.begin() + Random::Range(0, static_cast<int>(servers.size()));
  } else {
    chosen = std::ranges::find(servers, roomTypeId, &FishLobbyInfoDef::iRoomId);
  }
  // When neither the held server nor the room type is in the list, the first server serves
  // instead.
  const FishLobbyInfoDef& server = chosen == servers.end() ? *servers.front() : **chosen;
  GlobalData::m_strIp = server.szServerIp;
  GlobalData::m_iPort = server.iServerPort;
  GlobalData::m_strIntranetIP = server.szIntranetIp;
  GlobalData::m_iIntranetPort = server.iIntranetPort;
  GlobalData::m_iUserId = ZQ_GlobalData::m_iUserId;
  GlobalData::m_strUserToken = ZQ_GlobalData::m_szUserToken;
  return true;
}

// The remembered code is emptied before the attempt, so a refusal doesn't lead to a second try.
void ZQ_LbSmallGamesPanel::AutoEnterSmallGame() {
  REPLACEABLE(this);
  EnterSmallGame(std::exchange(ZQ_GlobalData::strLastEnterSmallGameModule, ""));
}

void ZQ_LbSmallGamesPanel::onBlockInSmallGame(int iCenterServerID, const SmallGameInfo& info) {
  REPLACEABLE(this, iCenterServerID, info);
  // Both fields must be in place before `EnterSmallGame`, which lets the player in without the
  // price because of them.
  blockCenterServer = iCenterServerID;
  blockSmallGameInfo = info;
  if (const auto loading = ZQ_GlobalData::LoadingRoot()) loading->Hide();
  EnterSmallGame(info.szGamePackage);
}
