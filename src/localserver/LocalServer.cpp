#include "localserver/LocalServer.h"

#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>

#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Maths.h"
#include "engine/core/Standstill.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/Frame.h"
#include "localserver/cards/CardGame.h"
#include "localserver/pages/Web.h"
#include "localserver/room/session/FishingRooms.h"

namespace localserver {

namespace {

// Free ports are taken in blocks, below those that the system hands to outgoing connections.
constexpr int kLowestBlock = 20'000;
constexpr int kBlocks = 100;
constexpr int kPortsInABlock = 120;
constexpr int kAttemptsAtFreePorts = 1000;

constexpr uint64_t kSimulatedSeed = 1;
constexpr int kServerError = 500;

// A server that is stopped still has its block, since it listens on the first port, which nobody calls.
struct ClaimOfABlock {
  asio::io_context io;
  asio::ip::tcp::acceptor first;

  explicit ClaimOfABlock(int port) : first(io, {asio::ip::address_v4::loopback(), static_cast<uint16_t>(port)}) {}
};

}  // namespace

LocalServer::LocalServer(int port) : ledger(files::DataFolder() / "localserver.sqlite") {
  chance.Seed(Clock::IsSimulated() ? kSimulatedSeed : std::random_device()());
  if (port == 0) {
    OpenOnFreePorts();
  } else {
    Open(port);
  }
  (Clock::IsSimulated() ? Standstill::Work() : Frame::On(Frame::Phase::Draw)).Add({this, &LocalServer::Serve});
}

LocalServer::~LocalServer() {
  Guarded("stopping the local server", [&] { Stop(); });
  DropStates();
}

std::string LocalServer::Url() const { return fmt::format("http://{}:{}", kHost, port_); }

void LocalServer::PointClientAt(const std::string& url) {
  Settings::Set("server_urls", str::Join({url, url, url}, "|"));
  Settings::Set("test_web_url", url);
  Settings::Set("release_web_url", url);
}

Room* LocalServer::FindRoom(int type) {
  FishingRooms* rooms = FindService<FishingRooms>();
  return rooms ? rooms->FindRoom(type) : nullptr;
}

Player* LocalServer::FindPlayer(int userId) {
  FishingRooms* rooms = FindService<FishingRooms>();
  return rooms ? rooms->FindPlayer(userId) : nullptr;
}

std::string LocalServer::LogIn(const Account& account) {
  KickOut(account.id);
  return ledger.IssueToken(account);
}

void LocalServer::KickOut(int userId) {
  for (const auto& service : services_) service->KickOut(userId);
}

void LocalServer::Announce(const std::string& text, int type) {
  for (const auto& service : services_) service->Announce(text, type);
}

// What the clients have said last still counts. A second look at the links finds those that have ended, such as that of
// this process's own player at the program's end. A service is out of the list before it is destroyed, since it may
// still look for the others.
void LocalServer::Stop() {
  for (int reads = 0; sockets_ && reads < 2; ++reads) sockets_->Receive();
  for (const auto& service : services_) {
    if (auto* game = dynamic_cast<CardGame*>(service.get())) Guarded("a card game that stops", [&] { game->OnStop(); });
  }
  web_.reset();
  sockets_.reset();
  while (!services_.empty()) {
    const std::unique_ptr<Service> last = std::move(services_.back());
    services_.pop_back();
  }
  ledger.Commit();
}

void LocalServer::Start() {
  if (!sockets_) Open(port_);
}

void LocalServer::CutLinks() {
  if (sockets_) sockets_->CutAll();
}

// A web request holds a simulated clock until it is answered, so there the delay has to be the client's.
void LocalServer::DelayAnswers(double seconds) {
  delay_ = seconds;
  if (sockets_) sockets_->SetDelay(ToInt64(seconds * 1000));
  WebRequest::SetLatency(seconds);
}

void LocalServer::Open(int port) {
  try {
    Ports ports(sockets_.emplace(ledger), port + 1);
    for (const ServiceMaker make : ServiceMakers()) services_.push_back(make(*this, ports));
    web_.emplace(port);
  } catch (const std::system_error& failure) {
    Stop();
    throw std::system_error(failure.code(), fmt::format("the local server can't have the ports from {} on", port));
  }
  port_ = port;
  nextTickAt_ = Clock::SteadyMs() + kTickMs;
  DelayAnswers(delay_);
}

void LocalServer::OpenOnFreePorts() {
  std::random_device device;
  for (int attempt = 1;; ++attempt) {
    try {
      const int first = kLowestBlock + std::uniform_int_distribution(0, kBlocks - 1)(device) * kPortsInABlock;
      claim_ = std::make_shared<ClaimOfABlock>(first);
      return Open(first + 1);
    } catch (const std::system_error&) {
      if (attempt == kAttemptsAtFreePorts) throw;
    }
  }
}

// No client hears of a change that the end of the process could still undo.
void LocalServer::Serve() {
  if (!sockets_) return;
  try {
    RunDueTicks();
    sockets_->Receive();
    web_->Serve([&](const HttpRequest& request) { return Answer(request); });
    ledger.Commit();
    sockets_->Flush();
    trouble_.clear();
  } catch (const std::exception& failure) {  // a full disk, say, which is told once and not in every frame
    if (std::exchange(trouble_, failure.what()) != failure.what()) Log::Exception("the local server", failure);
  }
}

void LocalServer::RunDueTicks() {
  while (nextTickAt_ <= Clock::SteadyMs()) {
    nextTickAt_ += kTickMs;
    TickStates();
    for (const auto& service : services_) Guarded("a service of the local server", [&] { service->Tick(); });
  }
}

HttpAnswer LocalServer::Answer(const HttpRequest& request) {
  HttpAnswer answer;
  const bool answered = Guarded("the local server's " + request.path, [&] { answer = Pages::Answer(*this, request); });
  return answered ? answer : HttpAnswer{.status = kServerError};
}

}  // namespace localserver
