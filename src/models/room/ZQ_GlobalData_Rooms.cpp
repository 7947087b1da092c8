/*
 * Answers questions about the current scene and kind of room, and translates fish ids for one kind
 * of room. Several room tests come in two forms: one judges a given room type, and its namesake
 * without a parameter passes it the type from `CurrentRoomType`. That type is read afresh on each
 * call, so no answer outlives a change of room. The scene tests compare `GetSceneName` with known
 * names and don't look at the room data.
 */
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/session/GDUtil.h"

using global_data::IsOneOf;

namespace {

// With no room data the type is `ROOM_NONEROOM`, so the tests below need no null check of their
// own.
int CurrentRoomType() {
  const auto room = GDUtil::GameGlobalParam();
  return room ? room->m_iRoomType : ROOM_NONEROOM;
}

}  // namespace

GameState ZQ_GlobalData::GAME_STATE() {
  REPLACEABLE();
  return gameState_;
}

void ZQ_GlobalData::GAME_STATE(GameState state) {
  REPLACEABLE(state);
  gameState_ = state;
}

std::string ZQ_GlobalData::GetSceneName() {
  REPLACEABLE();
  return Scene::ActiveName();
}

bool ZQ_GlobalData::IsInLobby() {
  REPLACEABLE();
  return GetSceneName() == kLobbyScene;
}

// Goes by the scene alone: any of the three room scenes counts, whatever type the room data holds.
bool ZQ_GlobalData::IsInZQGame() {
  REPLACEABLE();
  return GetSceneName() == kFlatRoomScene || GetSceneName() == k3DRoomScene || GetSceneName() == kPartyRoomScene;
}

bool ZQ_GlobalData::IsSmallBetRoom(int roomType) {
  REPLACEABLE(roomType);
  return IsOneOf(roomType, {ROOM_FREE_MATCH, ROOM_PARTY});
}

bool ZQ_GlobalData::isGaoJiChoose(int roomType) {
  REPLACEABLE(roomType);
  return false;
}

bool ZQ_GlobalData::CheckSwitchRoom(int roomType) {
  REPLACEABLE(roomType);
  return true;
}

// This list also decides the seating: a type added here stops being double-sided in
// `IsDoubleSideRoom`, which changes the panel positions from `GetPanelPos`.
bool ZQ_GlobalData::IsSuperRoom(int iRoomType) {
  REPLACEABLE(iRoomType);
  return IsOneOf(iRoomType, {ROOM_PLANE, ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_RONGYAN});
}

bool ZQ_GlobalData::IsSuperRoom() {
  REPLACEABLE();
  return IsSuperRoom(CurrentRoomType());
}

bool ZQ_GlobalData::IsClassicRoom(int iRoomType) {
  REPLACEABLE(iRoomType);
  return IsOneOf(iRoomType, {ROOM_XINSHOU, ROOM_CHUJI, ROOM_ZHONGJI, ROOM_GAOJI, ROOM_ZHONGJI_CHOOSE, ROOM_WATER_MARGIN,
                             ROOM_PANDA, ROOM_YAOCHI, ROOM_XINGYUN, ROOM_CHIBI, ROOM_CAISHEN});
}

bool ZQ_GlobalData::IsClassicRoom() {
  REPLACEABLE();
  return IsClassicRoom(CurrentRoomType());
}

bool ZQ_GlobalData::IsCaiShenRoom(int iRoomType) {
  REPLACEABLE(iRoomType);
  return iRoomType == ROOM_CAISHEN;
}

bool ZQ_GlobalData::IsCaiShenRoom() {
  REPLACEABLE();
  return IsCaiShenRoom(CurrentRoomType());
}

bool ZQ_GlobalData::IsEnergyRoom(int iRoomType) {
  REPLACEABLE(iRoomType);
  return IsOneOf(iRoomType, {ROOM_PARTY, ROOM_MACHINE});
}

bool ZQ_GlobalData::IsEnergyRoom() {
  REPLACEABLE();
  return IsEnergyRoom(CurrentRoomType());
}

// Overlaps with `IsSuperRoom` but doesn't match it: `ROOM_PLANE` is only there and `ROOM_MACHINE`
// only here, so neither test can stand in for the other.
bool ZQ_GlobalData::Is3DRoom(int roomType) {
  REPLACEABLE(roomType);
  return IsOneOf(roomType, {ROOM_FOREST, ROOM_RUIN_PALACE, ROOM_MACHINE, ROOM_RONGYAN});
}

bool ZQ_GlobalData::Is3DRoom() {
  REPLACEABLE();
  return Is3DRoom(CurrentRoomType());
}

// Narrower than `IsEnergyRoom`, which accepts `ROOM_PARTY` as well.
bool ZQ_GlobalData::IsEnergyRoomNewUI() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_MACHINE;
}

bool ZQ_GlobalData::IsPartyRoom() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_PARTY;
}

bool ZQ_GlobalData::IsRongYanRoom() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_RONGYAN;
}

bool ZQ_GlobalData::IsForestRoom() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_FOREST;
}

bool ZQ_GlobalData::IsRuinRoom() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_RUIN_PALACE;
}

bool ZQ_GlobalData::IsWaterMarginRoom() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_WATER_MARGIN;
}

bool ZQ_GlobalData::IsPandaRoom() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_PANDA;
}

// Covers both match types, while the two tests below accept `ROOM_FREE_MATCH` alone.
bool ZQ_GlobalData::IsMatchRoom() {
  REPLACEABLE();
  return IsOneOf(CurrentRoomType(), {ROOM_MATCH, ROOM_FREE_MATCH});
}

bool ZQ_GlobalData::IsNotGoldMatchRoom() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_FREE_MATCH;
}

bool ZQ_GlobalData::IsFreeMatchRoom() {
  REPLACEABLE();
  return CurrentRoomType() == ROOM_FREE_MATCH;
}

// Defined by exclusion, so a new room type counts as double-sided until it is added to
// `IsSuperRoom` or `IsEnergyRoomNewUI`.
bool ZQ_GlobalData::IsDoubleSideRoom() {
  REPLACEABLE();
  return !IsSuperRoom() && !IsEnergyRoomNewUI();
}

// Only the party room has ids of its own to translate. An id that the table lacks comes back as it
// is, so the table needs to hold only the ids that differ.
int ZQ_GlobalData::GET_CLIENT_FISH_TYPE(int fishType) {
  REPLACEABLE(fishType);
  if (CurrentRoomType() != ROOM_PARTY) return fishType;
  const auto found = s_partyRoomFishIDDic.find(fishType);
  return found == s_partyRoomFishIDDic.end() ? fishType : found->second;
}

int ZQ_GlobalData::GET_SERVER_FISH_TYPE(int fishType) {
  REPLACEABLE(fishType);
  return fishType;
}
