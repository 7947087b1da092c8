#include "testing/bench/HostedGame.h"

#include <unistd.h>

#include <fstream>

#include "desktop/DriveScript.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/scene/Scene.h"

HostedGame::HostedGame() {
  localserver::LocalServer::PointClientAt(server_.Url());
  Scene::Load("Boot");
}

void HostedGame::Play(std::string_view script) {
  const std::filesystem::path file = files::DataFolder() / "drive.lua";
  if (!files::Write(file, script)) throw std::runtime_error("the drive script can't be written");
  DriveScript driver([this] { loop_.RunFrame(); });
  driver.Control(server_);
  driver.Play(file);
}

void HostedGame::PrepareFrame(double seconds) {
  Clock::WaitForHolds();
  Clock::Advance(seconds);
}

Measure HostedGame::Memory() {
  double reservedPages = 0;
  double residentPages = 0;
  std::ifstream("/proc/self/statm") >> reservedPages >> residentPages;
  return {residentPages * getpagesize(), "B"};
}
