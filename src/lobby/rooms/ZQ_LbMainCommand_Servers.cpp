/*
 * Handles two server replies: the list of PVE rooms, which is stored in ConfigManager and supplies
 * the group lobby's address, and the proxy information, which is passed on to an overload with the
 * offset of its block. SuccessOf gates both, so an unsuccessful reply changes nothing here.
 */
#include "data/config/ConfigManager.h"
#include "lobby/command/CommandHelpers.h"
#include "net/records/lobby/ServerRecords.h"
#include "net/records/lobby/SessionRecords.h"

using namespace lobby_command;

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::HANDLE_IS_PVE_IN_TIME, &ZQ_LbMainCommand::HandleCheckPveTimeRes},
    {Type::HANDLE_GET_PROXY_INFO, &ZQ_LbMainCommand::HandleGetProxyInfoRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleCheckPveTimeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto head = SuccessOf<CheckIsPveTimeResDef>(pMsg, offset);
  if (!head) return;
  auto& rooms = ConfigManager::Instance()->pveRooms;
  rooms.clear();
  for (const PVERoomInfo& room : BlockReader(pMsg, offset).ReadList<PVERoomInfo>(head->iPveRoomNum)) {
    rooms.push_back(std::make_shared<PVERoomInfo>(room));
  }
  // An empty list still clears the stored rooms, but the group lobby's address keeps its previous
  // value, as there is no front room to read.
  if (rooms.empty()) return;
  Global::g_szGroupLobbyIp = Global::g_szGroupLobbyIntranetIp = rooms.front()->ip.Get();
  Global::g_iGroupLobbyPort = Global::g_iGroupLobbyIntranetPort = rooms.front()->port;
}

void ZQ_LbMainCommand::HandleGetProxyInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = sizeof(int32_t);  // behind its result, the reply is the block that the authentication also holds
  if (SuccessOf<GetProxyInfoResDef>(pMsg)) HandleGetProxyInfoRes(pMsg, offset);
}
