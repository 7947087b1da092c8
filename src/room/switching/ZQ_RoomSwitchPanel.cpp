/*
 * Lets a seated player choose another room, a match or a small game from a set of tabs. Show picks
 * the tab of the present room, SelectTab moves the highlight and works out the recommended room,
 * and RefreshContent then shows the contents that belong to m_State. A tap goes through OnClick to
 * Press, which hands it to the matching way out. Room types are read from the names of the
 * widgets, so renaming an entry changes where it leads.
 */
#include "room/switching/ZQ_RoomSwitchPanel.h"

#include "data/config/Stringutil.h"
#include "data/global/LoginSwitches.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/FitRoom.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/RoomExit.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_OptionPanel.h"
#include "trade/matches/MatchEntry.h"
#include "trade/matches/ZQ_ArenaPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/Widgets.h"

namespace {

using Global = ZQ_GlobalData;
using RoomMode = ZQ_RoomSwitchPanel::RoomMode;

constexpr std::string_view kEntryPrefix = "room_";
constexpr int kNoRoom = -1;
constexpr Vec3 kPlaceOfTabs{-368, 96.5f, 0};

// Reads what follows the first underscore: "room_18" gives 18, and a name without an underscore
// gives nothing.
std::optional<int> NumberIn(const std::string& name) {
  const size_t bar = name.find('_');
  return bar == name.npos ? std::nullopt : str::TryParse<int>(name.substr(bar + 1));
}

// A room outside these groups gives Empty, for which SetDefaultState leaves the highlight where it
// was and RefreshContent shows no contents.
RoomMode ModeOf(int roomType) {
  if (Global::IsSuperRoom(roomType)) return RoomMode::Super;
  if (Global::IsEnergyRoom(roomType)) return RoomMode::Magic;
  if (Global::IsClassicRoom(roomType)) return RoomMode::Classic;
  return roomType == ROOM_MATCH || roomType == ROOM_FREE_MATCH ? RoomMode::Match : RoomMode::Empty;
}

}  // namespace

void ZQ_RoomSwitchPanel::Start() {
  REPLACEABLE(this);
  // The panel may be started more than once, but Init should fill the lists and labels a single
  // time.
  if (std::exchange(m_bStarted, true)) return;
  BasePanel::Start();
  Init();
}

void ZQ_RoomSwitchPanel::Init() {
  REPLACEABLE(this);
  PlayerNode = GDUtil::GamePlayerNode();
  m_classicRooms = {room_4, room_5, room_7, room_18, room_25, room_6, room_26, room_27, room_28, room_29};
  m_superRooms = {room_11, room_19, room_13, room_14};
  SetX(*free_match_spr->gameObject, m_arrayTwoItemPos[0]);
  SetX(*match_spr->gameObject, m_arrayTwoItemPos[1]);
  InitRoomBetUI();
}

void ZQ_RoomSwitchPanel::InitRoomBetUI() {
  REPLACEABLE(this);
  for (const auto* entries : {&m_classicRooms, &m_superRooms}) {
    for (const Ref<UISprite>& entry : *entries) {
      // Held in 64 bits so that the multiplication by CLIENT_BET below is done in 64 bits as well.
      const int64_t bet = ZQ_RoomProfiles::GetMinGunBet(GetRoomTypeFromName(entry->Name()));
      entry->gameObject->Find<UILabel>("name_spr/bet_lab")
          ->SetText(Stringutil::GetNumText(Global::CLIENT_BET * bet) + "倍炮解锁");
    }
  }
}

void ZQ_RoomSwitchPanel::Show() {
  REPLACEABLE(this);
  // The tab is settled before the base class shows the panel, so the player doesn't see the one
  // from last time.
  SetDefaultState();
  BasePanel::Show();
}

void ZQ_RoomSwitchPanel::SetDefaultState() {
  REPLACEABLE(this);
  // Empty differs from every real mode, so SelectTab can't return early and the recommendation is
  // worked out anew on each showing, even for the same tab.
  m_State = RoomMode::Empty;
  SelectTab(ModeOf(Global::m_serverRoomType));
  RefreshContent();
}

std::array<Ref<UISprite>, 5> ZQ_RoomSwitchPanel::Tabs() const {
  return {button_jingdian, button_chaoji, button_mofa, button_jingji, button_xiuxian};
}

void ZQ_RoomSwitchPanel::SelectTab(RoomMode mode) {
  // A tap on the open tab changes nothing. Empty also has to end here, which it does because
  // SetDefaultState has just stored it: its value 5 is past the five tabs, and at() would throw.
  if (std::exchange(m_State, mode) == mode) return;
  selected_bg->gameObject->SetLocalPosition(Tabs().at(static_cast<int>(mode))->gameObject->LocalPosition());
  // Relies on the order of RoomMode: Classic and Super come first, and these two are the modes
  // with a recommendation.
  random_switch_room->SetVisible(mode <= RoomMode::Super);
  if (mode <= RoomMode::Super) Recommend(mode == RoomMode::Classic ? m_classicRooms : m_superRooms);
}

void ZQ_RoomSwitchPanel::Recommend(const std::vector<Ref<UISprite>>& entries) {
  // When no room fits, this becomes -1, which matches no entry, so the mark is switched off on all
  // of them.
  m_recommendType = FindFitRoom(GetEnterRooms(entries));
  for (const Ref<UISprite>& entry : entries) {
    entry->gameObject->Find("tj_spr")->SetActive(GetRoomTypeFromName(entry->Name()) == m_recommendType);
  }
}

void ZQ_RoomSwitchPanel::RefreshContent() {
  REPLACEABLE(this);
  gameObject->Find("mode_select")->SetLocalPosition(kPlaceOfTabs);
  // The tab is hidden but keeps its place in Tabs(), because a tab's index there is its RoomMode.
  button_xiuxian->SetVisible(false);
  if (m_State == RoomMode::Classic) RetireNewcomersRoom();

  // Must follow the order of RoomMode and Tabs(), as the loop walks both with one index. In the
  // Empty state no index matches, so all five contents are hidden.
  const std::array<Ref<Component>, 5> contents{room_jingdian, room_chaoji, room_mofa, room_jingji, room_xiuxian};
  for (int mode = 0; const Ref<UISprite>& tab : Tabs()) {
    const bool isSelected = mode == static_cast<int>(m_State);
    contents[mode++]->gameObject->SetActive(isSelected);
    tab->gameObject->Find("name_spr")->SetActive(!isSelected);
    tab->gameObject->Find("selected_spr")->SetActive(isSelected);
  }
}

void ZQ_RoomSwitchPanel::RetireNewcomersRoom() {
  const std::shared_ptr<RoomAttribute> room = ZQ_RoomProfiles::GetRoomAttri(ROOM_XINSHOU);
  // The entry stays until the player's top bet reaches the highest bet that the newcomers' room
  // allows.
  if (!room || !room_4 || !HasUnlocked(room->m_iMaxGunBetLimt)) return;
  GameObject& list = *room_jingdian->gameObject->Child(0);
  // As the last child, the hidden entry can't leave a gap between the others. RefreshContent
  // repeats this on later clicks, which changes nothing more.
  room_4->gameObject->SetSiblingIndex(list.ChildCount() - 1);
  room_4->SetVisible(false);
  list.Get<UIGrid>()->RepositionLater();
}

void ZQ_RoomSwitchPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // When the question is asked, the tap is parked and the switch waits for the answer. The name is
  // stored after the call, so the callback relies on being run later than this.
  if (go.name.starts_with(kEntryPrefix) && room_exit::AskInBonusTime({this, [this] { SwitchRoom(); }})) {
    m_strSwitchRoomName = go.name;
    return;
  }
  Press(go);
  RefreshContent();
}

void ZQ_RoomSwitchPanel::Press(GameObject& go) {
  if (go.Is(close_btn)) return Hide();
  if (go.name.starts_with(kEntryPrefix)) return SwitchRoom(go.name);
  if (go.Is(free_match_spr)) return EnterFreeMatch();
  if (go.Is(match_spr)) return EnterPrizeMatch();
  if (go.Is(random_switch_room)) return SwitchAtRandom();
  if (go.Is(YZZJ) || go.Is(KXDDZ) || go.Is(ZZMJ) || go.Is(LHDB)) return EnterSmallGame(go.name);
  // The position of the tab is its mode, so Tabs() must keep the order of the enum.
  for (int mode = 0; const Ref<UISprite>& tab : Tabs()) {
    if (go.Is(tab)) SelectTab(static_cast<RoomMode>(mode));
    ++mode;
  }
}

// A room that isn't configured asks for -1.
bool ZQ_RoomSwitchPanel::HasUnlocked(int bet) const { return int64_t{PlayerNode->m_iCurMaxBetValue_Sever} >= bet; }

void ZQ_RoomSwitchPanel::SwitchRoom(const std::string& name) {
  REPLACEABLE(this, name);
  const std::optional<int> roomType = NumberIn(name);
  if (!roomType) return;
  m_roomType = *roomType;
  const int entryBet = ZQ_RoomProfiles::GetEnterMinGunBet(m_roomType);
  if (!HasUnlocked(entryBet)) {
    return ShowAlert(fmt::format("至少解锁{}倍炮台才可进入游戏！", entryBet * Global::CLIENT_BET));
  }
  // The player is told of a bet that is too low above and the panel stays open. It closes once the
  // switch has been asked for.
  Global::SwitchRoom(m_roomType);
  Hide();
}

void ZQ_RoomSwitchPanel::SwitchRoom() {
  REPLACEABLE(this);
  // The parked name is taken out as it is used, so one answer leads to one switch.
  SwitchRoom(std::exchange(m_strSwitchRoomName, ""));
}

void ZQ_RoomSwitchPanel::EnterRoom(int roomType) {
  REPLACEABLE(this, roomType);
  Hide();
  // Builds the name of an entry, for example room_18 from 18, so that this way in passes the same
  // bet check as a tap.
  SwitchRoom(fmt::format("{}{}", kEntryPrefix, roomType));
}

void ZQ_RoomSwitchPanel::SwitchAtRandom() {
  // The modes after Super have no recommendation, so the present room type is asked for again.
  if (m_State > RoomMode::Super) return Global::SwitchRoom(Global::m_serverRoomType);
  if (m_recommendType == kNoRoom) return ShowAlert("当前炮倍无法进入该模式房间，请继续提升炮倍哦！");
  m_roomType = m_recommendType;
  // The bet that goes with the room is handed over before the switch. There is no bet check here
  // because FindFitRoom has already made one.
  Global::m_iFitBet = m_iFitBet;
  Global::SwitchRoom(m_roomType);
}

void ZQ_RoomSwitchPanel::EnterFreeMatch() {
  if (!HasBetForMatch(PlayerNode->m_iCurMaxBetValue_Sever, ZQ_FreeMatchProfile::MIN_GUN_BET())) return;
  ZQ_ArenaPanel::JumpToFreeMatch();
  Hide();
}

void ZQ_RoomSwitchPanel::EnterPrizeMatch() {
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  // Without a match configuration the bet isn't tested, but the two checks below still apply.
  if (match && !HasBetForMatch(PlayerNode->m_iCurMaxBetValue_Sever, match->m_iMinBet)) return;
  if (!Global::ifLoginParams2[login_switches::kMayJoinMatch]) return ShowAlert(kRechargeTooLowForMatch);
  if (!ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::MATCH)) return;
  ZQ_ArenaPanel::JumpMatchFunc();
  Hide();
}

void ZQ_RoomSwitchPanel::EnterSmallGame(const std::string& name) {
  REPLACEABLE(this, name);
  ZQ_UIMediator::Instance()->OptionPanel()->LeaveForSmallGame(name);
}

std::vector<int> ZQ_RoomSwitchPanel::GetEnterRooms(const std::vector<Ref<UISprite>>& entries) const {
  REPLACEABLE(this, entries);
  std::vector<int> types;
  for (const Ref<UISprite>& entry : entries) types.push_back(GetRoomTypeFromName(entry->Name()));
  // Removing keeps the order, so the front remains the lowest recommended room, as FindFitRoom
  // expects.
  std::erase_if(types, [](int type) { return !ZQ_RoomProfiles::IsRecommend(type); });
  return types;
}

int ZQ_RoomSwitchPanel::FindFitRoom(const std::vector<int>& types) {
  REPLACEABLE(this, types);
  // Reset first, so that a search without a result doesn't leave the bet of an earlier tab behind.
  m_iFitBet = 1;
  if (types.empty()) return kNoRoom;
  // Stands in when no room suits both bet and gold. It still has to pass the bet check below, so a
  // player short of gold may be sent to the lowest room, but not one short of its bet.
  const FitRoom lowest{types.front(), ZQ_RoomProfiles::GetMinGunBet(types.front())};
  const FitRoom fit =
      FitRoom::Among(types, PlayerNode->m_iCurMaxBetValue_Sever, PlayerNode->GetRealGold()).value_or(lowest);
  if (!HasUnlocked(fit.bet)) return kNoRoom;
  m_iFitBet = fit.bet;
  return fit.type;
}

int ZQ_RoomSwitchPanel::GetRoomTypeFromName(const std::string& name) {
  REPLACEABLE(name);
  return NumberIn(name).value_or(0);
}
