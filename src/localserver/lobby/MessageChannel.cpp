// The signed messages of the login, the lobby and the rooms.

#include "engine/core/Hashes.h"
#include "localserver/pages/Web.h"
#include "localserver/room/session/Neighbours.h"

namespace localserver {

namespace {

constexpr int kErrorMark = 255;

Account* SenderOf(LocalServer& server, const SignedRequest& request) {
  Account* account = server.ledger.Find(request.session.iUserID);
  return account && server.ledger.IsToken(*account, request.session.szUserToken) ? account : nullptr;
}

// At a table of a fishing room the others see what the caller has.
Bytes HandleForLobby(Caller& caller, int type, ByteView record) {
  const Account& account = caller.account;
  const int64_t gold = account.gold, gems = account.gems;
  Bytes reply = LobbyHandlers::Handle(type, caller, record);
  if (const Player* player = caller.server.FindPlayer(account.id))
    TellNeighbours(*player, {{kGold, account.gold - gold}, {kGems, account.gems - gems}});
  return reply;
}

// A type that both the login and the lobby have is the lobby's when the session is valid.
Bytes Dispatch(LocalServer& server, const SignedRequest& request) {
  const int type = request.client.msgType;
  Visitor visitor{server, request.client};
  if (Account* account = LobbyHandlers::Has(type) ? SenderOf(server, request) : nullptr) {
    Caller caller{visitor, *account};
    return HandleForLobby(caller, type, request.Record());
  }
  if (LoginHandlers::Has(type)) return LoginHandlers::Handle(type, visitor, request.Record());
  if (LobbyHandlers::Has(type)) throw Refusal(Refusal::kBadSession, "登录已失效，请重新登录");
  LogUnhandled(fmt::format("type {} of the lobby", type));
  throw Refusal(Refusal::kSilent, "");
}

Bytes Reply(LocalServer& server, ByteView message) {
  try {
    const std::optional<SignedRequest> request = SignedRequest::Open(message);
    if (!request) throw Refusal(Refusal::kBadRequest, "请求校验失败，请重新登录");
    return Dispatch(server, *request);
  } catch (const Refusal& refusal) {
    server.ledger.Undo();
    return refusal.ToErrorBlock();
  }
}

HttpAnswer HandleMessage(LocalServer& server, const HttpRequest& request) {
  const std::optional<std::string> message = hex::Decode(request.Parameter("hex"));
  if (!message) throw BadMessage("the message isn't hexadecimal");
  return {hex::EncodeUpper(AsText(Reply(server, AsBytes(*message))))};
}

const Pages kPages = {{"/data/handleMsg.do", HandleMessage}};

}  // namespace

Bytes Refusal::ToErrorBlock() const {
  return XConvert::ToByte(lobby::CommonRes{.iResult = kErrorMark, .iCode = code, .szMsgText = what()});
}

}  // namespace localserver
