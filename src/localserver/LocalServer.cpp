#include "localserver/LocalServer.h"

#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Maths.h"
#include "engine/core/Standstill.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/Frame.h"
#include "localserver/pages/Web.h"
#include "localserver/room/session/RoomPorts.h"

namespace localserver {

namespace {

// Below the ports that the system hands to outgoing connections.
constexpr int kLowestFreePort = 20'000;
constexpr int kHighestFreePort = 32'000;
constexpr int kAttemptsAtFreePorts = 100;

constexpr uint64_t kSimulatedSeed = 1;
constexpr int kServerError = 500;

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
  const auto found = std::ranges::find(rooms_, type, &Room::type);
  return found == rooms_.end() ? nullptr : &*found;
}

Player* LocalServer::FindPlayer(int userId) {
  for (Room& room : rooms_) {
    if (Player* player = room.FindPlayer(userId)) return player;
  }
  return nullptr;
}

std::string LocalServer::LogIn(const Account& account) {
  if (Player* player = FindPlayer(account.id)) player->KickOut(KickReason::LoggedInElsewhere);
  return ledger.IssueToken(account);
}

void LocalServer::Announce(const std::string& text, int type) {
  for (Room& room : rooms_) room.Announce(text, type);
}

void LocalServer::Stop() {
  web_.reset();
  sockets_.reset();
  rooms_.clear();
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
    sockets_.emplace();
    int listPort = port + 1;
    for (const std::string& type : str::SplitSkippingEmpty(Settings::Get("local_rooms"), '|')) {
      if (listPort + Room::kPorts - 1 > UINT16_MAX) throw std::system_error(ERANGE, std::generic_category());
      OpenRoomPorts(rooms_.emplace_back(*this, rooms_.size() + 1, str::Parse<int>(type), listPort + 1), *sockets_);
      listPort += Room::kPorts;
    }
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
      return Open(std::uniform_int_distribution(kLowestFreePort, kHighestFreePort)(device));
    } catch (const std::system_error&) {
      if (attempt == kAttemptsAtFreePorts) throw;
    }
  }
}

// No client hears of a change that the end of the process could still undo.
void LocalServer::Serve() {
  if (!sockets_) return;
  Guarded("the local server", [&] {
    RunDueTicks();
    sockets_->Receive();
    web_->Serve([&](const HttpRequest& request) { return Answer(request); });
    ledger.Commit();
    sockets_->Flush();
  });
}

void LocalServer::RunDueTicks() {
  while (nextTickAt_ <= Clock::SteadyMs()) {
    nextTickAt_ += kTickMs;
    TickStates();
    for (Room& room : rooms_) room.Tick();
  }
}

HttpAnswer LocalServer::Answer(const HttpRequest& request) {
  HttpAnswer answer;
  const bool answered = Guarded("the local server's " + request.path, [&] {
    answer = Pages::Answer(*this, request);
    ledger.Commit();
  });
  return answered ? answer : HttpAnswer{.status = kServerError};
}

}  // namespace localserver
