/*
 * Picks a fitting room for a player and switches to it. The checks read bet and gold from the
 * lobby's or the room's player node and compare them with the profile limits; FindFitRoom applies
 * them to a list and gives an index into it, not a room type. SwitchRoom doesn't repeat them: it
 * asks only for an open server, then fills the globals and loads the scene.
 */
#include "data/FishLobbyInfoDef.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "lobby/rooms/ZQ_EnterRoomUtil.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "net/session/GameRecord.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

constexpr int kRoomSwitchRecord = 710;

// What decides which rooms a player may enter.
struct Means {
  uint32_t maxBet = 0;
  int64_t gold = 0;
};

// Without a player both values are 0, so a room with a minimum above 0 is refused.
Means MeansOf(const ZQ_GamePlayerNode* player) {
  return player ? Means{player->m_iCurMaxBetValue_Sever, player->GetRealGold()} : Means{};
}

Means MeansOfLobbyPlayer() {
  const Ref<ZQ_LbPlayerNode> player = GDUtil::LobbyPlayerNode();
  return player ? Means{static_cast<uint32_t>(player->m_iGunBetValue), player->m_iMoney.gold} : Means{};
}

bool IsUnderUpperLimit(int roomType, const Means& means) {
  return ZQ_RoomProfiles::CheckRoomUpLimit(roomType, means.maxBet, static_cast<int>(means.gold));
}

bool IsNewcomerRoom(int roomType) { return global_data::IsOneOf(roomType, {ROOM_XINSHOU_DANDAN, ROOM_XINSHOU}); }

}  // namespace

// The two newcomer rooms depend on one setting: 0 opens only ROOM_XINSHOU_DANDAN, 1 only
// ROOM_XINSHOU, and another value opens both.
bool ZQ_GlobalData::CheckIfDanDanRoomOpen(int iRoomType) {
  REPLACEABLE(iRoomType);
  if (iRoomType == ROOM_XINSHOU) return iXinShouRoomType != 0;
  if (iRoomType == ROOM_XINSHOU_DANDAN) return iXinShouRoomType != 1;
  return true;
}

bool ZQ_GlobalData::CanEnterRoomXinShouInGame(int iEnterRoomType) {
  REPLACEABLE(iEnterRoomType);
  return IsUnderUpperLimit(iEnterRoomType, MeansOf(GDUtil::GamePlayerNode()));
}

bool ZQ_GlobalData::CanEnterRoomXinShou(int iEnterRoomType) {
  REPLACEABLE(iEnterRoomType);
  return IsUnderUpperLimit(iEnterRoomType, MeansOfLobbyPlayer());
}

bool ZQ_GlobalData::CheckIfSuitRoom(ZQ_GamePlayerNode* playerNode, int roomType) {
  REPLACEABLE(playerNode, roomType);
  if (!CheckIfDanDanRoomOpen(roomType) || roomType == ROOM_ZHONGJI_CHOOSE) return false;
  const Means means = MeansOf(playerNode);
  // The bet is unsigned and the minimum is not, so a plain comparison could turn a negative
  // minimum into a huge one.
  if (std::cmp_less(means.maxBet, ZQ_RoomProfiles::GetEnterMinGunBet(roomType))) return false;
  if (means.gold < ZQ_RoomProfiles::GetRecommendationGoldMin(roomType)) return false;
  if (!ZQ_RoomProfiles::IsOpen(roomType)) return false;
  return !IsNewcomerRoom(roomType) || CanEnterRoomXinShouInGame(roomType);
}

int ZQ_GlobalData::FindFitRoom(const std::vector<int>& arrShowRoomType) {
  REPLACEABLE(arrShowRoomType);
  const int count = arrShowRoomType.size();
  if (count == 0) return 0;
  int best = 0;
  int bestBet = 0;
  // Stops at the first room that doesn't suit, so the list should run from low to high. With
  // minimums 10, 50 and 100 and a bet of 60, otherwise suitable rooms give index 1.
  for (int i = 0; i < count && CheckIfSuitRoom(GDUtil::GamePlayerNode(), arrShowRoomType[i]); ++i) {
    const int bet = ZQ_RoomProfiles::GetEnterMinGunBet(arrShowRoomType[i]);
    if (bet <= bestBet) continue;
    best = i;
    bestBet = bet;
  }
  // An outgrown newcomer room at the head ends the loop at once and leaves index 0. The next room
  // is taken then, or 0 again if the list has only one.
  const bool outgrown = IsNewcomerRoom(arrShowRoomType[best]) && !CanEnterRoomXinShouInGame(arrShowRoomType[best]);
  return outgrown ? std::min(1, count - 1) : best;
}

void ZQ_GlobalData::SwitchRoom(int roomType) {
  REPLACEABLE(roomType);
  const auto servers = ZQ_EnterRoomUtil::OpenServersOf(roomType);
  // Returns before any global is touched, so a refused switch leaves the current room as it is.
  if (servers.empty()) {
    ShowAlert("房间暂未开放");
    return;
  }
  const int count = servers.size();
  const FishLobbyInfoDef& server = *servers[count > 1 ? Random::Range(0, count) : 0];
  // Not before now: a room that the player stays in looks up its tracks and schedules by this type.
  m_serverRoomType = roomType;
  ZQ_EnterRoomUtil::UseServer(server);
  // A table chosen earlier must not carry over into the new room.
  g_iChooseTableNum = 0;
  g_bChooseRoomNeedBull = false;
  Scene::Load(ZQ_EnterRoomUtil::SceneOf(roomType));
  if (!s_bNeedNewerGuide) GameRecord::getInstance()->SendRecord(m_iUserId, kRoomSwitchRecord, 0);
}
