/*
 * Fills the rows of the two lists in which a player chooses a server and a room. Init binds a row
 * object to its widgets and must come first, because the other methods use what it has found. A
 * server row then shows how busy it is and whether it is chosen; a room row draws a bar for each
 * taken seat, from the player counts in the lobby's shared parameters.
 */
#include "lobby/rooms/ChooserRows.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "net/records/lobby/RoomListRecords.h"
#include "net/session/GDUtil.h"

namespace {

constexpr int kSeats = ClientRoomTableRes::kSeats;
constexpr int kMostOfAQuietServer = 100;
constexpr int kMostOfABusyServer = 150;

// The server's number is shown in the gap.
constexpr std::pair<int, const char*> kAreaNames[] = {
    {ROOM_PLANE, "战机世界  区"},       {ROOM_BANQUET, "瑶池盛宴  区"}, {ROOM_FOREST, "魔幻森林  区"},
    {ROOM_RUIN_PALACE, "遗迹宫殿  区"}, {ROOM_PARTY, "海底派对  区"},   {ROOM_MACHINE, "机械工厂  区"},
    {ROOM_RONGYAN, "烈焰熔炉  区"},
};

template <class Widget>
Ref<Widget> Below(GameObject& row, const std::string& name) {
  // The result of the search is used unchecked, so the row must have a child of each name asked
  // for.
  return row.FindDeep(name)->Get<Widget>();
}

}  // namespace

void ShowServerInfo::Init(GameObject& go, int iIndex, int roomType, int iSpecialIndex, int iMinGunBet) {
  REPLACEABLE(this, go, iIndex, roomType, iSpecialIndex, iMinGunBet);
  ObjServerInfo = &go;
  server_lab0 = Below<UILabel>(go, "server_lab0");
  server_lab1 = Below<UILabel>(go, "server_lab1");
  mingun_lab = Below<UILabel>(go, "mingun_lab");
  mingun_lab1 = Below<UILabel>(go, "mingun_lab1");
  // A label in spite of its name; it carries the area's name while the server is not chosen.
  server_no_choose_spr = Below<UILabel>(go, "server_no_choose_spr");
  server_choose_spr = Below<UISprite>(go, "server_choose_spr");
  state_spr = Below<UISprite>(go, "state_spr");
  m_iIndex = iIndex;
  m_iSpecialIndex = iSpecialIndex;
  m_roomType = roomType;

  // The index counts from 0, the number shown from 1.
  for (const auto& number : {server_lab0, server_lab1}) number->SetText(iSpecialIndex + 1);
  const std::string leastBet = fmt::format("最低{}倍", ZQ_GlobalData::CLIENT_BET * iMinGunBet);
  for (const auto& bet : {mingun_lab, mingun_lab1}) bet->SetText(leastBet);
  // Variants of a room type share one name: ROOM_ZHONGJI_CHOOSE goes by ROOM_ZHONGJI, and what
  // isGaoJiChoose accepts goes by ROOM_GAOJI.
  const int namesake = roomType == ROOM_ZHONGJI_CHOOSE ? ROOM_ZHONGJI : roomType;
  SetServerName(ZQ_GlobalData::isGaoJiChoose(namesake) ? ROOM_GAOJI : namesake);
}

void ShowServerInfo::SetServerName(int tempRoomType) {
  REPLACEABLE(this, tempRoomType);
  for (const auto& [roomType, name] : kAreaNames) {
    // A type without an entry leaves both labels with the text they had.
    if (roomType != tempRoomType) continue;
    server_no_choose_spr->SetText(name);
    server_choose_spr->gameObject->Find<UILabel>("server_lab")->SetText(name);
  }
}

void ShowServerInfo::SetInfo(int onlineNum) {
  REPLACEABLE(this, onlineNum);
  const auto online = static_cast<int16_t>(onlineNum);
  // Up to 100 players give busy01, 101 to 150 give busy02, and more give busy03.
  state_spr->SetSpriteName(online <= kMostOfAQuietServer  ? "lw_chooseroom_busy01"
                           : online <= kMostOfABusyServer ? "lw_chooseroom_busy02"
                                                          : "lw_chooseroom_busy03");
}

void ShowServerInfo::Choose() {
  REPLACEABLE(this);
  // Init leaves the visibility of both widgets alone, so Choose or NotChoose has to set it.
  server_choose_spr->SetVisible(true);
  server_no_choose_spr->SetVisible(false);
}

void ShowServerInfo::NotChoose() {
  REPLACEABLE(this);
  server_choose_spr->SetVisible(false);
  server_no_choose_spr->SetVisible(true);
}

void ShowServerInfo::RealeaseAllObjInfo() {
  REPLACEABLE(this);
  if (ObjServerInfo) ObjServerInfo->Destroy();
}

void ShowRoomInfo::Init(GameObject& go, int iIndex, bool isVipSeat, int vipLV) {
  REPLACEABLE(this, go, iIndex, isVipSeat, vipLV);
  ObjRoomInfo = &go;
  // Names count from 1 and the lists from 0, so spr1 is at index 0. The lists are only added to,
  // so a row is set up once.
  for (int seat = 1; seat <= kSeats; ++seat) {
    m_lisBarBgSprs.push_back(go.Find<UISprite>(fmt::format("bar_spr/spr{}", seat)));
    m_lisBarBgSprs.back()->SetSpriteName("lw_chooseroom_bar01");
    m_lisBarSprs.push_back(Below<UISprite>(go, fmt::format("bar_spr{}", seat)));
  }
  room_lab = Below<UILabel>(go, "room_lab");
  person_lab = Below<UILabel>(go, "person_lab");
  person_num_lab = Below<UILabel>(go, "person_num_lab");
  vipObj = go.Find("vipObj");
  vipObj->SetActive(isVipSeat);
  vip_lv_num = go.Find<UILabel>("vipObj/vip_logo/vip_lv_num");
  vip_lv_num->SetText(vipLV);
  bIsVipSeat = isVipSeat;
  m_iIndex = iIndex;
}

int ShowRoomInfo::PlayerCount() const {
  const std::vector<int8_t>& players = GDUtil::LobbyGlobalParam()->m_cRoomNums;
  // A room beyond the end of the list counts as empty.
  return m_iIndex < std::ssize(players) ? players[m_iIndex] : 0;
}

void ShowRoomInfo::SetRoomInfo() {
  REPLACEABLE(this);
  const int players = PlayerCount();
  room_lab->SetText(m_iIndex + 1);
  // The 4 is written out here and does not follow kSeats.
  person_lab->SetText(fmt::format("{}/4", players));
  for (int seat = 0; seat < kSeats; ++seat) {
    // With 2 players the first two bars show in bar02; once all seats are taken, every bar turns
    // to bar03.
    m_lisBarSprs[seat]->SetSpriteName(players == kSeats ? "lw_chooseroom_bar03" : "lw_chooseroom_bar02");
    m_lisBarSprs[seat]->SetVisible(seat < players);
  }
}
