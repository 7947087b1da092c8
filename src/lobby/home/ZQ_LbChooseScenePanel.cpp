/*
 * Shows the classic rooms as a row of tiles, plus one seasonal room beside it, and leads from them
 * into a game. `Start` prepares the panel and hides it, `Init` builds the tiles and their
 * jackpots, and `SetVisible` sorts out which tiles show before the panel slides in. A pressed tile
 * goes through `PressTile` of the base class and comes back to `EnterRoom` for the last checks.
 * `m_arrShowRoomType` and `m_listShowSceneInfo` share one index with the seasonal room last, while
 * the jackpot vectors have an index of their own.
 */
#include "lobby/home/ZQ_LbChooseScenePanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/home/HomeHelpers.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartPanel_H5.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using global_data::BetDivisor;
using namespace lobby;
using namespace lobby_home;
using global_data::IsOneOf;

namespace {

// Has to agree with the spacing of the tiles in the grid, or the row would come to rest between
// two of them.
constexpr float kTileWidth = 320;

// The setting `iXinShouRoomType` chooses between two sets of hidden rooms. Without it a newcomer
// loses ROOM_GAOJI and sees ROOM_XINSHOU_DANDAN, and everybody else the reverse. With it the
// newcomer loses ROOM_ZHONGJI_CHOOSE in addition to the three that are hidden from all.
bool IsHidden(int room, bool isNewcomer) {
  if (ZQ_GlobalData::iXinShouRoomType != 0) {
    return IsOneOf(room, {ROOM_XINSHOU_DANDAN, ROOM_PARTY, ROOM_MACHINE}) ||
           (isNewcomer && room == ROOM_ZHONGJI_CHOOSE);
  }
  return IsOneOf(room, {ROOM_ZHONGJI_CHOOSE, ROOM_XINSHOU, isNewcomer ? ROOM_GAOJI : ROOM_XINSHOU_DANDAN});
}

bool BetReaches(int room) { return Player().m_iGunBetValue >= ZQ_RoomProfiles::GetEnterMinGunBet(room); }

}  // namespace

// `go` is the holder that receives the presses and carries the marks; `room` is the picture inside
// it, which has the jackpot parts.
void ShowSceneInfo::Init(GameObject& go, GameObject& room) {
  REPLACEABLE(this, go, room);
  ObjSceneInfo = &go;
  jackpotObj = room.Find("part_active/jp_bg");
  jackpot_num_lab = room.Find<UILabel>("part_active/jp_bg/Label");
}

void ShowSceneInfo::SetShowSceneInfo(bool isOpen) { REPLACEABLE(this, isOpen); }

void ZQ_LbChooseScenePanel::Start() {
  REPLACEABLE(this);
  // A second call must stop here, or `SettleOnTile` would be registered twice and the panel hidden
  // again.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  showViewScrollView = ShowView->gameObject->Get<UIScrollView>();
  maskQuad = gameObject->Find("Quad");
  showViewScrollView->onStoppedMoving.Add({this, &ZQ_LbChooseScenePanel::SettleOnTile});
  WidenView();
  m_bWaitYinhMoneyEnterRoom = false;
  gameObject->SetActive(false);
  // `BuildTiles` reads this for the seasonal tile, so it must be set before `Init`.
  m_curNewRoomType = ROOM_CAISHEN;
}

// x is the middle of the region and z its width, so the right edge stays and the left one moves
// out. With an extra of 100, a width of 1,000 around 0 becomes 1,100 around -50: from -600 to 500
// instead of -500 to 500. The quad takes the same place and size.
void ZQ_LbChooseScenePanel::WidenView() {
  const float extra = ZQ_GlobalData::GetMoveDis(1500, 150);
  const Vec4 region = ShowView->FinalClipRegion() + Vec4(-extra / 2, 0, extra, 0);
  maskQuad->SetLocalScale({region.z, region.w, 1});
  maskQuad->SetLocalPosition({region.x, region.y, 1});
  ShowView->clipRegion = region;
}

bool ZQ_LbChooseScenePanel::SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) {
  REPLACEABLE(this, offsetX, offsetY, duration, method);
  offsetX = 1200;
  offsetY = 0;
  duration = 0.3f;
  method = kLinear;
  return true;
}

bool ZQ_LbChooseScenePanel::SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) {
  REPLACEABLE(this, startAlpha, endAlpha, duration, method);
  return FadeIn(startAlpha, endAlpha, duration, method);
}

void ZQ_LbChooseScenePanel::Init() {
  REPLACEABLE(this);
  m_arrShowRoomType = {ROOM_CHUJI,   ROOM_GAOJI,  ROOM_WATER_MARGIN, ROOM_PANDA,
                       ROOM_ZHONGJI, ROOM_YAOCHI, ROOM_XINGYUN,      ROOM_CHIBI};
  // The beginners' room goes in front while the bet is below that room's highest. It shifts the
  // others by one, so ROOM_GAOJI moves from item_1 to item_2.
  if (Player().m_iGunBetValue < ZQ_RoomProfiles::GetMaxGunBet(ROOM_XINSHOU)) {
    m_arrShowRoomType.insert(m_arrShowRoomType.begin(), ROOM_XINSHOU);
  }
  if (!HasRoomsOrExits()) return;

  BuildTiles();
  // Comes after the tiles, which fill the jackpot vectors.
  ZQ_GlobalData::ifShowJackpot ? PlayjackpotAni() : HideJackpot();
  m_iEnterRoomType = Lobby().PlayMainPanel()->FindFitRoom(GetRecommendRoomList());
  // When no room fits, `TileOf` gives -1 and the first tile is chosen instead.
  ChooseRoom(std::max(TileOf(m_iEnterRoomType), 0));
  // Also fills the vector that `OnClick` runs through; without it no tile would answer a press.
  UpdateTopRightDownloadIcon();
  UpdateCenterCircleShow(-1);
}

void ZQ_LbChooseScenePanel::BuildTiles() {
  for (int i = 0; i < std::ssize(m_arrShowRoomType); ++i) {
    const int type = m_arrShowRoomType[i];
    const Ref<GameObject> holder = gameObject->Find(fmt::format("ShowView/Grid/item_{}", i));
    const Ref<GameObject> room = AssetsUtil::Instantiate(fmt::format("room_{}_prefab", type), holder.Get());
    InitRoom(*holder, *room, type);
    if (type == ROOM_ZHONGJI) TakeDeepSeaButton(*room);
  }
  const Ref<GameObject> season = gameObject->Find("curSeasonNewRoom");
  InitRoom(*season, *season->Find("room_new"), m_curNewRoomType);
  // Added after the loop, which would otherwise look for a place in the grid. The seasonal tile
  // has a fixed one outside it.
  m_arrShowRoomType.push_back(m_curNewRoomType);
}

void ZQ_LbChooseScenePanel::TakeDeepSeaButton(GameObject& room) {
  shenhai_btn = room.Find<UIButton>("part_active/shenhai_btn");
  shenhai_btn->SetVisible(ZQ_GlobalData::ifShowSelectSeat);
  if (ZQ_GlobalData::ifShowSelectSeat) AddClick(shenhai_btn->gameObject);
}

// Called in the order of `m_arrShowRoomType`, since the tile is appended and its place in the list
// ties it to its room.
void ZQ_LbChooseScenePanel::InitRoom(GameObject& item, GameObject& room, int iRoomType) {
  REPLACEABLE(this, item, room, iRoomType);
  room.SetLayerOfTree(kUILayer);
  room.SetParent(&item, Keep::Local);
  room.SetLocalPosition(Vec3(0));
  room.SetSiblingIndex(0);  // behind the holder's marks

  const auto tile = std::make_shared<ShowSceneInfo>();
  tile->Init(item, room);
  const bool isConfigured = ZQ_RoomProfiles::m_dicRoomAttri.contains(iRoomType);
  // A room without a profile gets no jackpot. The five vectors grow together, so one index reaches
  // the label, the values and the limits of the same jackpot.
  if (const auto row = isConfigured ? ZQ_RoomProfiles::GetRoomAttri(iRoomType) : nullptr; row && row->m_bShowJackpot) {
    jackpot_nums.push_back(tile->jackpot_num_lab);
    m_iShowMoney.push_back(0);
    m_iLoopAddMoneyNum.push_back(0);
    m_iMaxMoneyNum.push_back(row->m_iJackpotGoldMax);
    m_iMinMoneyNum.push_back(row->m_iJackpotGoldMin);
  }
  AddClick(&item);
  m_listShowSceneInfo.push_back(tile);
}

void ZQ_LbChooseScenePanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  m_status = ALREADY_LEAVE_SCREEN;  // one that is shown already enters again, since its tweens are rewound
  if (!bVisible) return gameObject->SetActive(false);
  ZQ_GlobalData::g_sceneType = CLASSIC_SCENE;
  // Both tweens go back to their start, so that the panel enters from outside even if it was in
  // place already.
  m_tweenPosition->ResetToBeginning();
  m_tweenAlpha->ResetToBeginning();
  // Done at each opening, because the player's bet may have left the newcomer's range since the
  // last one.
  ResetRoomBtnPos();
  EnterScene();
  PlaySound("choose_scence_show");
}

// The order matters. The grid first closes the gaps of hidden tiles, then the row is stopped and
// put at its beginning. `rowStart_` is read at that moment, before the row is moved to the
// player's rooms, as `SettleOnTile` measures from it.
void ZQ_LbChooseScenePanel::FuncAfterActivePanel() {
  REPLACEABLE(this);
  ShowView->gameObject->Find<UIGrid>("Grid")->Reposition();
  showViewScrollView->StopMoving();
  showViewScrollView->ResetPosition();
  rowStart_ = showViewScrollView->gameObject->LocalPosition().x;
  showViewScrollView->SetDragAmount(Clamp01(GetShowPercent()), 0);
}

// A row that was dragged comes to rest on whole tiles.
void ZQ_LbChooseScenePanel::SettleOnTile() {
  const Vec3 place = showViewScrollView->gameObject->LocalPosition();
  // The remainder is taken to the nearest tile, on either side. A row at -250 has an excess of 70
  // and springs to -320; one at -100 has -100 and goes back to 0. An excess of up to 1 is left
  // alone, so that the end of a spring doesn't set off another.
  const float excess = std::remainder(place.x - rowStart_, kTileWidth);
  if (std::abs(excess) > 1) {
    showViewScrollView->SpringTo(place - Vec3(excess, 0, 0), showViewScrollView->springStrength);
  }
}

// A tile without an entry in the room list is logged and hidden; the check of the index comes
// first, so the list is not read past its end.
void ZQ_LbChooseScenePanel::ResetRoomBtnPos() {
  REPLACEABLE(this);
  const bool isNewcomer = ZQ_RoomProfiles::CheckMaxGunLimit(ROOM_XINSHOU, Player().m_iGunBetValue);
  for (size_t i = 0; i < m_listShowSceneInfo.size(); ++i) {
    const bool isListed = i < m_arrShowRoomType.size();
    if (!isListed) Log::Error("ResetRoomBtnPos Too Much Room!");
    TileAt(i)->SetActive(isListed && !IsHidden(m_arrShowRoomType[i], isNewcomer));
  }
  MarkAccess();
}

// Each holder says on which terms its room is played, or that it is closed.
void ZQ_LbChooseScenePanel::MarkAccess() {
  for (size_t i = 0; i < std::min(m_listShowSceneInfo.size(), m_arrShowRoomType.size()); ++i) {
    const int room = m_arrShowRoomType[i];
    const bool isOpen = ZQ_RoomProfiles::IsOpen(room);
    const bool admits = isOpen && BetReaches(room);
    const int64_t entryBet = ZQ_GlobalData::CLIENT_BET * ZQ_RoomProfiles::GetEnterMinGunBet(room);
    const Ref<GameObject> holder = TileAt(i);
    holder->Find("open_mark")->SetActive(admits);
    holder->Find("shut_mark")->SetActive(!admits);
    // A least bet of 0 or 1 shuts nobody out and is called unlimited. With a `CLIENT_BET` of 1 and
    // a least bet of 50 the label reads 50. A closed room shows neither.
    const std::string terms = entryBet > 1 ? fmt::format("{}倍炮以上", entryBet) : "不限炮倍";
    holder->Find<UILabel>("terms_lab")->SetText(isOpen ? terms : "敬请期待");
  }
}

// Scrolls so far that the last room the bet reaches stands at the right edge. The seasonal tile is
// left out on both sides of the sum. With nine entries and a view of 1,280 the slack is 2,560 -
// 1,280 = 1,280; five rooms reached give (1,600 - 1,280) / 1,280 = 0.25, a shift of one tile.
// Three give -0.25, which the caller clamps to 0. If all tiles fit into the view, the slack is not
// positive and the division is avoided.
float ZQ_LbChooseScenePanel::GetShowPercent() {
  REPLACEABLE(this);
  constexpr int kInSight = 3;
  const int reached =
      std::ranges::count_if(m_arrShowRoomType, [&](int room) { return room != m_curNewRoomType && BetReaches(room); });
  const float view = ShowView->ViewSize().x;
  const float slack = m_arrShowRoomType.size() * kTileWidth - kTileWidth - view;
  return reached < kInSight || slack <= 0 ? 0 : (reached * kTileWidth - view) / slack;
}

void ZQ_LbChooseScenePanel::reflashBet() {
  REPLACEABLE(this);
  for (size_t i = 0; i < m_listShowSceneInfo.size(); ++i) {
    m_listShowSceneInfo[i]->SetShowSceneInfo(ZQ_RoomProfiles::IsOpen(m_arrShowRoomType.at(i)));
  }
  MarkAccess();
}

void ZQ_LbChooseScenePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(return_btn)) return ReturnToModes();
  if (pressed.Is(shenhai_btn)) {
    // Set before the tables are asked for, as it says whose tables are wanted.
    m_CurClickType = ROOM_ZHONGJI_CHOOSE;
    return ClickChooseRoom();
  }
  for (int i = 0; i < std::ssize(m_arrDownloadBtn); ++i) {
    // The download badge does the same as the tile under it.
    if (pressed.Is(TileAt(i)) || pressed.Is(m_arrDownloadBtn[i])) PressTile(i);
  }
}

void ZQ_LbChooseScenePanel::ReturnToModes() {
  // A running download goes on, but no longer pulls the player into its room after he has left the
  // chooser.
  m_bWaitingEnterGame = false;
  Player().m_bShowChooseRoom = false;  // the tables may still be on their way
  SetVisible(false);
  Lobby().LbStartPanelH5()->ShowPanelAndRole(true);
  // The menus have made way when the lobby itself opened the chooser, and nothing else would bring them back.
  if (Lobby().LeftMenuPanel()->m_iViewIndex == HomeMenu::kChooserView) Lobby().LeftMenuPanel()->ChangeView();
  PlayPanelCloseSound();
}

// Keeps the order of the tiles. An empty result is possible, and leads to the alert that the room
// is closed in `QuickStartGame` and `ClickStartBtn`.
std::vector<int> ZQ_LbChooseScenePanel::GetRecommendRoomList() {
  REPLACEABLE(this);
  std::vector<int> rooms;
  for (const int room : m_arrShowRoomType) {
    if (!ZQ_RoomProfiles::IsOpen(room) || !ZQ_RoomProfiles::IsRecommend(room)) continue;
    if (room != ROOM_XINSHOU || CanEnterRoomXinShou()) rooms.push_back(room);
  }
  return rooms;
}

bool ZQ_LbChooseScenePanel::CanEnterRoomXinShou() {
  REPLACEABLE(this);
  return ZQ_RoomProfiles::CheckRoomUpLimit(m_iEnterRoomType, Player().m_iGunBetValue, Player().m_iMoney.gold);
}

// An index outside the row leaves the earlier choice as it was.
void ZQ_LbChooseScenePanel::ChooseRoom(int iIndex) {
  REPLACEABLE(this, iIndex);
  if (iIndex >= 0 && iIndex < std::ssize(m_arrShowRoomType)) m_iEnterRoomType = m_arrShowRoomType[iIndex];
}

void ZQ_LbChooseScenePanel::SetEnterRoomType(int iEnterRoomType) {
  REPLACEABLE(this, iEnterRoomType);
  m_iEnterRoomType = iEnterRoomType;
}

// Goes through the entry check and the question of gold, unlike `ClickStartBtn`, which goes
// straight on to the modules and the server.
void ZQ_LbChooseScenePanel::QuickStartGame() {
  REPLACEABLE(this);
  if (ChooseFitRoom(GetRecommendRoomList())) EnterRoom(m_iEnterRoomType);
}

void ZQ_LbChooseScenePanel::ClickStartBtn() {
  REPLACEABLE(this);
  if (ChooseFitRoom(GetRecommendRoomList())) CallEnterGame();
}

// The room is noted before the checks, because the start of the game reads it from there. A bet
// too low is a case of its own, since confirming that alert looks for a room that fits. Gold comes
// last: a player with none is offered the safe box or the recharge, and the start is not reached.
void ZQ_LbChooseScenePanel::EnterRoom(int iRoomType) {
  REPLACEABLE(this, iRoomType);
  m_iEnterRoomType = iRoomType;
  std::string reason;
  m_iFindRoomResult = ZQ_EnterRoomUtil::CheckEnterRoom(iRoomType, reason);
  if (m_iFindRoomResult == ZQ_EnterRoomUtil::kBetTooLow) {
    return ShowAlert(reason, {.confirmed = {this, &ZQ_LbChooseScenePanel::QuickStartGame}});
  }
  if (m_iFindRoomResult != ZQ_EnterRoomUtil::kMayEnter) return SayRefusal(reason);
  if (Player().m_iMoney == 0)
    return OfferGold({this, &ZQ_LbChooseScenePanel::CallCrgePanel}, m_bWaitYinhMoneyEnterRoom);
  m_bWaitReliefEnterRoom = false;
  CallEnterGame();
}

void ZQ_LbChooseScenePanel::ClickChooseRoom() {
  REPLACEABLE(this);
  OpenTableChooser();
}

// The pending switch is ended first, so it can't be carried out twice. A room without a tile here
// is then passed over silently.
void ZQ_LbChooseScenePanel::SwitchNormalRoom() {
  REPLACEABLE(this);
  TakeRoomToSwitchTo();
  ClickChooseRoomToDownload(m_CurClickType);
}

// The lobby's own offer comes first. If it isn't shown, the first charge is offered where it
// applies, with the shop as what follows it, and otherwise the shop opens directly.
void ZQ_LbChooseScenePanel::CallCrgePanel() {
  REPLACEABLE(this);
  if (Lobby().LbTopMenuPanel()->ShowLobbyCrge(LobbyCrgeType::NoMoney)) return;
  ZQ_GlobalData::ShowFirstCrgePack() ? OfferFirstCharge({this, &ZQ_LbChooseScenePanel::CrgeMoney}) : CrgeMoney();
}

void ZQ_LbChooseScenePanel::CrgeMoney() {
  REPLACEABLE(this);
  OpenShop(false);
}

// Can be called again: the steps are collected anew, and the old timer is cancelled before the new
// one starts, or the counters would climb twice as fast.
void ZQ_LbChooseScenePanel::PlayjackpotAni() {
  REPLACEABLE(this);
  m_iAddMoneyOnce.clear();
  for (size_t k = 0; k < jackpot_nums.size(); ++k) {
    m_iAddMoneyOnce.push_back(JackpotStep(m_iMinMoneyNum.at(k), m_iMaxMoneyNum.at(k)));
    m_iShowMoney.at(k) = DrawJackpotStart(m_iMinMoneyNum[k], m_iMaxMoneyNum[k]);
    jackpot_nums[k]->gameObject->Parent()->SetActive(true);
  }
  CancelLater(&ZQ_LbChooseScenePanel::AddWinNum);
  Repeat(&ZQ_LbChooseScenePanel::AddWinNum, 0, kJackpotTick);
}

// `base` is in gold, `growth` in the smaller units that the label shows. With `CLIENT_BET` and
// `BetDivisor()` both 10, a base of 60,000 and a growth of 500 compare as 60,050 with the maximum
// and show as 600,500. At the maximum a new base is drawn from the upper half and the growth
// starts at 0.
void ZQ_LbChooseScenePanel::AddWinNum() {
  REPLACEABLE(this);
  for (size_t k = 0; k < jackpot_nums.size(); ++k) {
    int64_t& base = m_iShowMoney.at(k);
    int64_t& growth = m_iLoopAddMoneyNum.at(k);
    growth += m_iAddMoneyOnce.at(k);
    if (base + growth / BetDivisor() >= m_iMaxMoneyNum.at(k)) {
      base = DrawJackpotStart(m_iMinMoneyNum.at(k), m_iMaxMoneyNum[k]);
      growth = 0;
    }
    jackpot_nums[k]->SetText(JackpotText(growth + base * ZQ_GlobalData::CLIENT_BET));
  }
}

// Hides the label's parent, so that the background goes with the number.
void ZQ_LbChooseScenePanel::HideJackpot() {
  REPLACEABLE(this);
  for (const Ref<UILabel>& label : jackpot_nums) label->gameObject->Parent()->SetActive(false);
}
