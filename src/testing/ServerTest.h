#pragma once

#include "localserver/LocalServer.h"
#include "net/Inbox.h"
#include "testing/EngineTest.h"

class SocketDispatcher;
namespace localserver {
class CardGame;
}

// A local server on free ports, with cheap password hashes, at which the client's settings point. As a member it serves
// fixtures that have another base.
class TestServer : public localserver::LocalServer {
 public:
  struct User {
    localserver::Account& account;
    std::string token;
    localserver::Ledger::Hold hold;
  };

  TestServer();

  // Registered, with the password "secret", and logged in.
  User NewUser(const std::string& name);
  // The reply to a signed message; `record` begins with its head. Frames run meanwhile.
  Bytes Ask(int type, const Bytes& record, int userId = 0, const std::string& token = "");
};

class ServerTest : public EngineTest {
 protected:
  TestServer server;
};

// Another player's socket, without a client behind it. What it sends is answered after the next frame.
class TestLink {
 public:
  enum class Kind { Main, Fish, Cards };

  explicit TestLink(int port, Kind kind = Kind::Main);
  // A main link that has asked to be admitted and seated.
  TestLink(const localserver::Room& room, const TestServer::User& user, int table = 0);
  // A link to a card game that has asked to be admitted.
  TestLink(const localserver::CardGame& game, const TestServer::User& user);
  ~TestLink();

  template <class... Parts>
  void Send(int type, const Parts&... parts) {
    SendBytes(type, XConvert::ToByte(parts...));
  }
  void SendBytes(int type, const Bytes& message);

  // The oldest message of that type that hasn't been taken; `Take` throws when there is none.
  std::optional<Bytes> TakeBytes(int type);
  template <class Record>
  Record Take(int type) {
    return XConvert::ToObject<Record>(TakeBytes(type).value());
  }
  // All that haven't been taken, the oldest first.
  std::vector<Decompression> TakeAll();

  bool IsOpen() const;
  void Close();

 private:
  void Collect();

  std::unique_ptr<SocketDispatcher> dispatcher_;
  std::vector<Decompression> received_;
};
