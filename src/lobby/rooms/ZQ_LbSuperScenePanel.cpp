/*
 * Drives the chooser of the super rooms. Init builds a tile for each room type and fills parallel
 * lists, some indexed by tile and some by jackpot. SetVisible puts the tiles in place, slides them
 * in and checks their locks again. The quick start and a room switch both go through EnterRoom,
 * which checks the room and then the player's gold before it starts the game. If jackpots are
 * shown, a repeating timer counts their numbers up and starts them afresh at the maximum.
 */
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/home/HomeHelpers.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "lobby/rooms/ZQ_LbRoomFishTypePanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/Widgets.h"

using namespace lobby;
using namespace lobby_home;

namespace {

constexpr float kTileWidth = 300;
constexpr int kLimitPlateWidth = 220;
constexpr Vec3 kTitleWithoutJackpot{0, 223, 0};
constexpr double kLongestSwitchSeconds = 5;

std::string AmountText(int64_t amount) { return ZQ_PropManage::getItemNumText(ZQ_PropManage::g_iVoskPoint, amount); }

// A range without a top has 0 for it.
std::string RangeText(int64_t least, int64_t most, std::string_view unit) {
  const std::string from = least == 1 ? "1" : AmountText(least);
  // The unit follows both ends of a closed range. From 1 without a top, with the unit 倍, the
  // result is "1倍以上".
  return most == 0 ? fmt::format("{}{}以上", from, unit) : fmt::format("{0}{1}-{2}{1}", from, unit, AmountText(most));
}

// Centres the label together with the icon that hangs on it.
void ShowLimit(UILabel& label, std::string_view iconName, const std::string& text) {
  // The text comes first, because the label's width depends on it. With centred pivots, an icon 40
  // wide and a label 100 wide, the label goes to 20 and the icon to -70 within it, so the pair
  // spans -70 to 70.
  label.SetText(text);
  const UISprite& icon = *label.gameObject->Find<UISprite>(iconName);
  SetX(*label.gameObject, icon.Width() / 2);
  SetX(*icon.gameObject, -(icon.Width() / 2) - label.Width() / 2);
}

}  // namespace

void ShowSuperSceneInfo::Init(GameObject& go, int iIndex, int iRoomType) {
  REPLACEABLE(this, go, iIndex, iRoomType);
  Bind(go, iRoomType, {});
  m_staticPart = go.Find("part_static");
  unlock_spr = m_staticPart->Find<UILabel>("unlock_lb");
  zi = m_staticPart->Find<UISprite>("zi");
  chooseStaticBtn = m_staticPart->Find<UIButton>("sdxz2_btn");
  jackpot_num = m_staticPart->Find<UILabel>("jp_bg/Label");
  // The table button and the decoration below take turns: ifShowSelectSeat shows the one and hides
  // the other.
  chooseStaticBtn->SetVisible(ZQ_GlobalData::ifShowSelectSeat);
  chooseStaticBtn->SetInteractable(false);  // while the room is locked, a press there falls on the tile
  m_staticPart->Find("decrote_spr")->SetActive(!ZQ_GlobalData::ifShowSelectSeat);
  // SetLimit looks inside m_staticPart, so it has to wait until that has been found.
  SetLimit();
}

void ShowSuperSceneInfo::SetLimit() {
  REPLACEABLE(this);
  const GameObject& limits = *m_staticPart->Find("RoomLimit");
  limits.Find<UISprite>("bg")->SetWidth(kLimitPlateWidth);
  const std::shared_ptr<RoomAttribute> row = FindRecord(ZQ_RoomProfiles::m_dicRoomAttri, m_iRoomType);
  // For an unknown room both texts stay as they were; only the plate has been resized.
  if (!row) return Log::Warning("UNKNOW ROOM TYPE WHEN SET LIMIT");
  ShowLimit(*limits.Find<UILabel>("gold_lab"), "gold_spr",
            RangeText(row->m_iInitiativeGoldMin, row->m_iGoldLimtMax, ""));
  ShowLimit(*limits.Find<UILabel>("bet_lab"), "bet_spr", RangeText(row->m_minBet, row->m_maxBet, "倍"));
}

void ShowSuperSceneInfo::SetShowSceneInfo(int iMinGunLimit, const std::string& szRoomName, bool isOpen) {
  REPLACEABLE(this, iMinGunLimit, szRoomName, isOpen);
  // A gun bet equal to the limit is enough. A tile that is switched off is left alone.
  if (!ObjSceneInfo->ActiveSelf() || !isOpen || Player().m_iGunBetValue < iMinGunLimit) return;
  chooseStaticBtn->SetInteractable(true);
  Brighten(*m_staticPart);
  if (unlock_spr) unlock_spr->SetVisible(false);
}

void ShowSuperSceneInfo::HideJackPot() {
  REPLACEABLE(this);
  // The label sits on a plate, so its parent is hidden to take both away.
  jackpot_num->gameObject->Parent()->SetActive(false);
  if (zi) zi->gameObject->SetLocalPosition(kTitleWithoutJackpot);
}

void ZQ_LbSuperScenePanel::Start() {
  REPLACEABLE(this);
  // Only the first call may hide the panel; a repeated one would close it while it is on show.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  gameObject->SetActive(false);
}

void ZQ_LbSuperScenePanel::Init() {
  REPLACEABLE(this);
  // TileRooms returns this list, so it must be filled before any inherited code asks for it.
  m_arrShowRoomType = {ROOM_PLANE, ROOM_RONGYAN, ROOM_FOREST, ROOM_RUIN_PALACE};
  if (!HasRoomsOrExits()) return;

  // Index i must mean the same room in m_arrShowRoomType, m_listShowSceneInfo and m_listTweenPos,
  // so the tiles are added in order. AddTile only appends, so a second Init would double the
  // lists.
  for (int i = 0; i < std::ssize(m_arrShowRoomType); ++i) AddTile(i, m_arrShowRoomType[i]);
  CheckLock();
  // The places are 0, 300, 600, 900 and 1200; four tiles leave the last one spare.
  for (size_t i = 0; i < m_listRoomPos.size(); ++i) m_listRoomPos[i] = {i * kTileWidth, 0, 1};
  ZQ_GlobalData::ifShowJackpot ? PlayjackpotAni() : HideJackpot();
  UpdateTopRightDownloadIcon();
  UpdateCenterCircleShow(-1);
}

void ZQ_LbSuperScenePanel::AddTile(int index, int roomType) {
  const Ref<GameObject> object = ShowView->gameObject->Find(fmt::format("Grid/room_{}", roomType));
  const auto tile = std::make_shared<ShowSuperSceneInfo>();
  tile->Init(*object, index, roomType);
  AddJackpot(*tile);
  AddClick({object, tile->chooseStaticBtn->gameObject, tile->fishListLbBtn->gameObject, tile->fishGridBtn->gameObject});
  m_listShowSceneInfo.push_back(tile);
  m_listTweenPos.push_back(object->Get<PositionTween>());
}

void ZQ_LbSuperScenePanel::AddJackpot(const ShowSuperSceneInfo& tile) {
  const std::shared_ptr<RoomAttribute> row = FindRecord(ZQ_RoomProfiles::m_dicRoomAttri, tile.m_iRoomType);
  const bool hasJackpot = row && row->m_bShowJackpot;
  tile.jackpot_num->gameObject->Parent()->SetActive(hasJackpot);
  // A room without a jackpot gets no entry, so an index into these lists is not a tile index: if
  // just the third tile has a jackpot, its index is 0. The lists must grow together;
  // m_iAddMoneyOnce follows in PlayjackpotAni.
  if (!hasJackpot) return;
  jackpot_nums.push_back(tile.jackpot_num);
  m_iShowMoney.push_back(0);
  m_iMaxMoneyNum.push_back(row->m_iJackpotGoldMax);
  m_iMinMoneyNum.push_back(row->m_iJackpotGoldMin);
}

void ZQ_LbSuperScenePanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  gameObject->SetActive(bVisible);
  if (!bVisible) return;
  // Tiles that were still sliding in when the player left would shift the row.
  for (int i = 0; i < std::ssize(m_listShowSceneInfo); ++i) {
    m_listShowSceneInfo[i]->ObjSceneInfo->SetLocalPosition(m_listRoomPos.at(i));
  }
  UIScrollView& view = *ShowView->gameObject->Get<UIScrollView>();
  // The view is reset while the tiles stand in their final places. ResetRoomBtnPos sets them
  // moving only afterwards.
  view.StopMoving();
  view.ResetPosition();
  ResetRoomBtnPos();
  ZQ_GlobalData::g_sceneType = SUPER_SCENE;
  PlaySound("choose_scence_show");
  // The player's gun bet or the open rooms may have changed since the last visit.
  CheckLock();
}

void ZQ_LbSuperScenePanel::ResetRoomBtnPos() {
  REPLACEABLE(this);
  for (int i = 0; i < std::ssize(m_listShowSceneInfo); ++i) m_listShowSceneInfo[i]->SlideIn(i, m_listRoomPos.at(i));
}

void ZQ_LbSuperScenePanel::CheckLock() {
  REPLACEABLE(this);
  using Rooms = ZQ_RoomProfiles;
  for (const auto& tile : m_listShowSceneInfo) {
    const int room = tile->m_iRoomType;
    // A room without a profile is skipped, so its tile stays locked.
    if (!Rooms::m_dicRoomAttri.contains(room)) continue;
    tile->SetShowSceneInfo(Rooms::GetEnterMinGunBet(room), Rooms::GetRoomName(room), Rooms::IsOpen(room));
  }
}

void ZQ_LbSuperScenePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(return_btn)) {
    m_bWaitingEnterGame = false;
    SetVisible(false);
    return BringBackHome();
  }
  if (pressed.Is(start_btn)) {
    m_bWaitingEnterGame = false;
    return QuickStartGame();
  }
  for (int i = 0; i < std::ssize(m_listShowSceneInfo); ++i) {
    const ShowSuperSceneInfo& tile = *m_listShowSceneInfo[i];
    // The download buttons are indexed like the tiles, and at() throws if there are fewer of them.
    if (pressed.Is(tile.ObjSceneInfo) || pressed.Is(m_arrDownloadBtn.at(i))) {
      // The room is remembered only if PressTile returns true. SwitchNormalRoomDelay enters
      // whatever room is remembered here.
      if (PressTile(i)) m_CurClickType = tile.m_iRoomType;
    } else if (pressed.Is(tile.chooseStaticBtn)) {
      m_CurClickType = tile.m_iRoomType;
      ClickChooseRoom(tile.m_iRoomType);
    } else if (tile.IsStrip(pressed)) {
      Lobby().RoomFishTypePanel()->ShowPanel(tile.m_iRoomType, true);
    }
  }
}

std::vector<int> ZQ_LbSuperScenePanel::GetRecommendRoomList() {
  REPLACEABLE(this);
  // This has to be a copy, because erase_if would otherwise cut rooms out of the shared list of
  // tiles.
  std::vector<int> rooms = m_arrShowRoomType;
  std::erase_if(rooms, [](int room) { return !ZQ_RoomProfiles::IsOpen(room) || !ZQ_RoomProfiles::IsRecommend(room); });
  return rooms;
}

void ZQ_LbSuperScenePanel::QuickStartGame() {
  REPLACEABLE(this);
  if (ChooseFitRoom(GetRecommendRoomList())) EnterRoom(m_iEnterRoomType);
}

void ZQ_LbSuperScenePanel::EnterRoom(int iRoomType) {
  REPLACEABLE(this, iRoomType);
  m_iEnterRoomType = iRoomType;
  std::string reason;
  // The result is kept in a member because SwitchNormalRoomDelay reads it after this method has
  // returned.
  m_iFindRoomResult = ZQ_EnterRoomUtil::CheckEnterRoom(iRoomType, reason);
  if (m_iFindRoomResult == ZQ_EnterRoomUtil::kBetTooLow) return OfferBetUpgrade(reason);
  if (m_iFindRoomResult != ZQ_EnterRoomUtil::kMayEnter) return SayRefusal(reason);
  // Gold is tested last, so a player without any hears first about a bet or a room that keeps them
  // out. m_iFindRoomResult is still kMayEnter at this point.
  if (Player().m_iMoney.gold <= 0)
    return OfferGold({this, &ZQ_LbSuperScenePanel::CallCrgePanel}, m_bWaitYinhMoneyEnterRoom);
  m_bWaitReliefEnterRoom = false;
  CallEnterGame();
}

void ZQ_LbSuperScenePanel::ClickChooseRoom(int roomType) {
  REPLACEABLE(this, roomType);
  OpenTableChooser();
}

void ZQ_LbSuperScenePanel::SwitchNormalRoom() {
  REPLACEABLE(this);
  Later(&ZQ_LbSuperScenePanel::SwitchNormalRoomDelay, ZQ_GlobalData::fSwitchRoomIdle);
}

// The lobby has kept its loading screen up for the next room, so a switch that leads nowhere must take it down.
void ZQ_LbSuperScenePanel::SwitchNormalRoomDelay() {
  REPLACEABLE(this);
  TakeRoomToSwitchTo();
  EnterRoom(m_CurClickType);
  // EnterRoom leaves kMayEnter even when it stops for lack of gold, so the gold is tested again
  // here. A refusal takes the cover down without delay; otherwise loading has 5 seconds to begin.
  const bool isRefused = m_iFindRoomResult != ZQ_EnterRoomUtil::kMayEnter || Player().m_iMoney.gold <= 0;
  Later(&ZQ_LbSuperScenePanel::GiveUpSwitch, isRefused ? 0 : kLongestSwitchSeconds);
}

void ZQ_LbSuperScenePanel::GiveUpSwitch() {
  // Once a scene is loading, the cover is still needed and stays.
  if (!Scene::IsLoading()) lobby_command::RemoveLoadingCover();
}

void ZQ_LbSuperScenePanel::CallCrgePanel() {
  REPLACEABLE(this);
  // The first-charge offer gets CrgeMoney as its callback; without that offer the shop opens at
  // once.
  ZQ_GlobalData::ShowFirstCrgePack() ? OfferFirstCharge({this, &ZQ_LbSuperScenePanel::CrgeMoney}) : CrgeMoney();
}

void ZQ_LbSuperScenePanel::CrgeMoney() {
  REPLACEABLE(this);
  OpenShop(false);
}

void ZQ_LbSuperScenePanel::GetReliefBeforeEnterRoom() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendDailyGetReq();
  // EnterRoom clears this just before it starts a game.
  m_bWaitReliefEnterRoom = true;
}

void ZQ_LbSuperScenePanel::PlayjackpotAni() {
  REPLACEABLE(this);
  // The steps are appended again below. Without the clearing, each index would still find the step
  // of an earlier call.
  m_iAddMoneyOnce.clear();
  for (size_t k = 0; k < jackpot_nums.size(); ++k) {
    m_iAddMoneyOnce.push_back(JackpotStep(m_iMinMoneyNum.at(k), m_iMaxMoneyNum.at(k)));
    m_iShowMoney.at(k) = DrawJackpotStart(m_iMinMoneyNum[k], m_iMaxMoneyNum[k]);
  }
  // Otherwise a second call would leave two timers running, and the numbers would climb twice as
  // fast.
  CancelLater(&ZQ_LbSuperScenePanel::AddWinNum);
  Repeat(&ZQ_LbSuperScenePanel::AddWinNum, 0, kJackpotTick);
}

void ZQ_LbSuperScenePanel::AddWinNum() {
  REPLACEABLE(this);
  for (size_t k = 0; k < jackpot_nums.size(); ++k) {
    int64_t& shown = m_iShowMoney.at(k);
    shown += m_iAddMoneyOnce.at(k);
    // With a maximum of 5000 and a step of 30, 4980 becomes 5010 and is replaced by a new start
    // before it is shown.
    if (shown >= m_iMaxMoneyNum.at(k)) shown = DrawJackpotStart(m_iMinMoneyNum.at(k), m_iMaxMoneyNum[k]);
    // CLIENT_BET multiplies only the text, so the stored amount stays comparable with the bounds
    // from the profile.
    jackpot_nums[k]->SetText(JackpotText(shown * ZQ_GlobalData::CLIENT_BET));
  }
}

void ZQ_LbSuperScenePanel::HideJackpot() {
  REPLACEABLE(this);
  // This goes over the tiles and not over jackpot_nums, since a tile without a jackpot needs its
  // title moved too.
  for (const auto& tile : m_listShowSceneInfo) tile->HideJackPot();
}
