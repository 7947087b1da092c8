#pragma once

#include "localserver/Handlers.h"
#include "localserver/LocalServer.h"
#include "net/http/SignedRequest.h"
#include "net/records/lobby/CommonRecords.h"

// What the features of the web server are written with.
namespace localserver {

// Thrown by a handler of the message channel: nothing is changed, and the client gets an error block and shows the
// text.
class Refusal : public std::runtime_error {
 public:
  static constexpr int kBadRequest = lobby::CommonRes::kBadRequest;
  static constexpr int kBadSession = lobby::CommonRes::kBadSession;
  static constexpr int kSilent = lobby::CommonRes::kDuplicate;

  // Of any code that it doesn't know, the client only shows the text.
  explicit Refusal(const std::string& text) : Refusal(1, text) {}
  Refusal(int code, const std::string& text) : std::runtime_error(text), code(code) {}

  // A handler returns this in place of throwing when its changes are to stay, such as the count of wrong passwords.
  Bytes ToErrorBlock() const;

  int code;
};

// Of the checks of a form, which say nothing where all is well.
inline void RefuseIf(const std::string& complaint) {
  if (!complaint.empty()) throw Refusal(complaint);
}

// The sender of a well-signed message.
struct Visitor {
  LocalServer& server;
  const TempArray& client;
};

// One whose user id and token are right too.
struct Caller : Visitor {
  Account& account;
};

// The message channel. A request record begins with its `LBMsgHeadDef`; a handler gives `XConvert::ToByte(reply, ...)`.
using LoginHandlers = Handlers<Visitor, Bytes>;
using LobbyHandlers = Handlers<Caller, Bytes>;

// Plain addresses, for GET and POST alike. Each feature lists its own in a constant of its file:
//   const Pages kPages = {{"/data/getGameNotice.do", Notices}};
// A page that throws changes nothing. One that has changed something and then refuses calls `server.ledger.Undo()`.
class Pages {
 public:
  using Page = HttpAnswer (*)(LocalServer& server, const HttpRequest& request);

  Pages(std::initializer_list<std::pair<std::string, Page>> pages);
  static HttpAnswer Answer(LocalServer& server, const HttpRequest& request);
};

// The account that a page is asked for, or null where the token isn't that of its `userId`.
Account* OwnerOf(LocalServer& server, const HttpRequest& request);
inline constexpr int kForbidden = 403;

// The progress records that each user's client has reported since the server was made, oldest first.
struct ReportedRecords : State {
  std::map<int, std::vector<int>> byUser;
};

}  // namespace localserver
