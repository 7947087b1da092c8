/*
 * Runs the client and its server in one process, plays drive scripts in it and offers the steps
 * around a measured frame, with `PrepareFrame` before it and `Draw` after it.
 */
#include "testing/bench/HostedGame.h"

#include <SDL.h>

#include <unistd.h>
#include "engine/draw/Canvas.h"

#include <fstream>

#include "desktop/DriveScript.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/scene/Scene.h"

HostedGame::HostedGame() {
  // The client needs the server's address before the first scene loads.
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

// Reading a pixel makes the driver finish the frame.
void HostedGame::Draw() {
  Canvas::Get().Present();
  const SDL_Rect corner{0, 0, 1, 1};
  uint32_t pixel = 0;
  SDL_RenderReadPixels(Canvas::Get().Native(), &corner, SDL_PIXELFORMAT_RGBA32, &pixel, sizeof pixel);
}

Measure HostedGame::Memory() {
  double reservedPages = 0;
  double residentPages = 0;
  // The file counts in pages, and the first number is read only to reach the second: 25600
  // resident pages of 4096 bytes give 104857600 B.
  std::ifstream("/proc/self/statm") >> reservedPages >> residentPages;
  return {residentPages * getpagesize(), "B"};
}
