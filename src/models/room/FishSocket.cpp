/*
 * Passes messages to the server or to the room's own listeners under the current room's key, which
 * is read anew at each call.
 */
#include "models/room/FishSocket.h"

#include "models/room/ZQ_GameGlobalParam.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/session/GDUtil.h"

namespace {

const std::string& SocketKey() { return GDUtil::GameGlobalParam()->m_strFishChildKey; }

}  // namespace

void room::Send(int type, const Bytes& message) { DispatcherUtil::SendMsg(type, message, SocketKey()); }

void room::Raise(const std::string& name, const Value& content) {
  if (!SocketKey().empty()) InsideMsgUtil::SendInsideMsg(name, content, SocketKey());
}
