/*
 * Decides whether a player may enter the prize match or the free match, and sends him there. The
 * MayEnter questions change no room data, while the GoTo functions ask nothing, so a caller has to
 * put the question before the jump. Both jumps write the server address, the room type and the
 * table number into ZQ_GlobalData and then load the game scene.
 */
#include "trade/matches/MatchEntry.h"

#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/scene/Scene.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using Global = ZQ_GlobalData;

// The scene is loaded last, so that it starts with the address, room type and table number already
// set.
void Enter(SERVER_ROOM_TYPE room) {
  Global::m_serverRoomType = room;
  Global::g_iChooseTableNum = 0;
  Scene::Load("ZQ_Game_2D");
}

bool IsOpen(FUNC_TYPE_OPEN match) { return ZQ_AlertPanel::GetInstance()->showUpdateVersion(match); }

}  // namespace

bool MayEnterPrizeMatch(const MatchEntrant& player, const MessageCallBack& recharge) {
  if (!IsOpen(FUNC_TYPE_OPEN::MATCH)) return false;
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  // The first refusal ends the chain, so a player short of both bet and gold gets only the alert
  // about the bet. Without a match configuration the bet is not asked about.
  return (!match || HasBetForMatch(player.highestBet, match->m_iMinBet)) && HasGoldForPrizeMatch(player.gold, recharge);
}

bool MayEnterFreeMatch(const MatchEntrant& player) {
  if (!IsOpen(FUNC_TYPE_OPEN::ALL_MATCH)) return false;
  if (!HasBetForMatch(player.highestBet, ZQ_FreeMatchProfile::MIN_GUN_BET())) return false;
  const int64_t leastGold = ZQ_RoomProfiles::GetInitiativeGoldMin(ROOM_FREE_MATCH);
  if (player.gold >= leastGold) return true;
  // Only the text is multiplied by CLIENT_BET; the comparison above uses the plain amount.
  ShowAlert(fmt::format("金币需要大于{}\n才可进入", leastGold * Global::CLIENT_BET));
  return false;
}

bool HasBetForMatch(int64_t highestBet, int64_t leastBet) {
  if (highestBet >= leastBet) return true;
  ShowAlert(fmt::format("至少解锁{}倍炮才能参赛！", leastBet * Global::CLIENT_BET));
  return false;
}

bool HasGoldForPrizeMatch(int64_t gold, const MessageCallBack& recharge) {
  constexpr int kLeastGold = 1;
  if (gold >= kLeastGold) return true;
  ShowAlert(fmt::format("金币达到{}才可以参加大奖赛！", kLeastGold), {.confirmed = recharge, .closable = true});
  return false;
}

void GoToPrizeMatch() {
  Global::m_szIp = Global::g_szMatchIp;
  Global::m_iPort = Global::g_iMatchPort;
  Global::g_szIntranetIp = Global::g_szMatchIntranetIp;
  Global::g_iIntranetPort = Global::g_iMatchIntranetPort;
  Enter(ROOM_MATCH);
}

void GoToFreeMatch() {
  Global::m_szIp = Global::g_szFreeMatchIP;
  Global::m_iPort = Global::g_iFreeMatchPort;
  Global::g_szIntranetIp = Global::g_szFreeMatchIntranetIp;
  Global::g_iIntranetPort = Global::g_iFreeMatchIntranetPort;
  Enter(ROOM_FREE_MATCH);
}
