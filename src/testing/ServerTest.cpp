/*
 * Gives tests a local server that the client's settings point at, and ways to speak to it without
 * the game's interface. `Ask` sends one signed message over HTTP and runs simulated frames until
 * the reply is in. `TestLink` uses the client's own `SocketDispatcher` as another player's
 * connection. Its incoming messages gather in `received_`, from which tests take them by type or
 * all at once.
 */
#include "testing/ServerTest.h"

#include "engine/core/Hashes.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/Frame.h"
#include "localserver/cards/CardGame.h"
#include "net/cards/CardStages.h"
#include "net/http/SignedRequest.h"
#include "net/records/CardSessionRecords.h"
#include "net/records/SessionRecords.h"
#include "net/records/room/FishSocketStages.h"
#include "net/socket/SocketDispatcher.h"

TestServer::TestServer() {
  Settings::Set("password_hash_rounds", "2");
  Settings::Set("start_with_tutorial", "0");
  PointClientAt(Url());
}

TestServer::User TestServer::NewUser(const std::string& name) {
  localserver::Account* account = ledger.Register(name, "secret");
  if (!account) throw std::logic_error(name + " is taken");
  // Braced values are evaluated from left to right, so the login comes before the hold. The hold
  // then lives as long as the `User`.
  return {*account, LogIn(*account), ledger.HoldOn(*account)};
}

Bytes TestServer::Ask(int type, const Bytes& record, int userId, const std::string& token) {
  // Skips the record's own head, because `SignedRequest` is given the type and the user
  // separately. Only the fields after the head are sent.
  RecordReader reader(record, sizeof(LBMsgHeadDef));
  const SignedRequest message{{.msgType = type}, {userId, token}, CopyOf(reader.Rest())};
  const auto request =
      WebRequest::Post(Url() + "/data/handleMsg.do?", "hex=" + hex::EncodeUpper(AsText(message.Sign())));
  while (!request->IsDone()) Frame::RunSimulated();
  if (!request->Succeeded()) throw std::runtime_error(request->Error());
  // `value` throws when the reply isn't hexadecimal.
  return CopyOf(AsBytes(hex::Decode(request->Body()).value()));
}

TestLink::TestLink(int port, Kind kind) {
  // The kinds differ only in how a message's head is packed; encryption and framing are the same
  // for all three. It must match the port's protocol.
  std::shared_ptr<ILogicDataPack> head = std::make_shared<DefaultLogicPacker>();
  if (kind == Kind::Fish) head = std::make_shared<ZQ_FishLogicDataPack>();
  if (kind == Kind::Cards) head = std::make_shared<KXLogicDataPack>();
  dispatcher_ = std::make_unique<SocketDispatcher>("test", std::make_shared<DefaultAesDec>(),
                                                   std::make_shared<DefaultDataPack>(), head, nullptr);
  dispatcher_->Connect(TestServer::kHost, port);
}

TestLink::TestLink(const localserver::Room& room, const TestServer::User& user, int table) : TestLink(room.port) {
  // Admission is asked for before the seat, and both requests go out before the one frame that
  // follows. Their replies are left for the test to take.
  Send(FactoryMessage::AUTHEN_REQ_MSG, AuthenReqDef{.iUserID = user.account.id, .szUserToken = user.token});
  Send(FactoryMessage::SITDOWN_REQ_MSG, SitDownReqDef{.iTableNum = table});
  Frame::RunSimulated();
}

TestLink::TestLink(const localserver::CardGame& game, const TestServer::User& user) : TestLink(game.port, Kind::Cards) {
  Send(KXFactoryMessage::AUTHEN_REQ_MSG, KXAuthenReqDef{.iUserID = user.account.id, .szUserToken = user.token});
  Frame::RunSimulated();
}

// Defined here because the header only declares `SocketDispatcher`, and `unique_ptr` needs the
// whole type to delete it.
TestLink::~TestLink() = default;

void TestLink::SendBytes(int type, const Bytes& message) { dispatcher_->SendMsg(message, type); }

// Appends in order of arrival, which keeps `received_` sorted from oldest to newest for
// `TakeBytes`.
void TestLink::Collect() {
  while (std::optional<Decompression> message = dispatcher_->GetMsg()) received_.push_back(std::move(*message));
}

std::vector<Decompression> TestLink::TakeAll() {
  Collect();
  return std::exchange(received_, {});
}

std::optional<Bytes> TestLink::TakeBytes(int type) {
  Collect();
  // With types 5, 7, 5 waiting, taking 7 leaves both 5s in their order. A type that isn't there
  // leaves everything untouched.
  const auto found = std::ranges::find(received_, type, &Decompression::iMsgType);
  if (found == received_.end()) return std::nullopt;
  // Moved out first, since erasing invalidates `found`.
  Bytes message = std::move(found->pMsg);
  received_.erase(found);
  return message;
}

bool TestLink::IsOpen() const { return dispatcher_->IsConnect(); }
void TestLink::Close() { dispatcher_->Close(); }
