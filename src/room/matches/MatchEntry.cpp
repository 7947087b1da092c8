/*
 * Switches the game to a match room by copying that match's public and intranet addresses over the
 * current ones and then loading the game scene. Loading comes last, so the addresses, room type
 * and cleared table number are already set.
 */
#include "room/matches/MatchEntry.h"

#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/scene/Scene.h"

namespace {

using Global = ZQ_GlobalData;

void Enter(SERVER_ROOM_TYPE room) {
  Global::m_serverRoomType = room;
  Global::g_iChooseTableNum = 0;
  Scene::Load("ZQ_Game_2D");
}

}  // namespace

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
