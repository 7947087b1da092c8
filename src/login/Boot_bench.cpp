#include <chrono>

#include "testing/bench/Comparison.h"
#include "testing/bench/PlayedGame.h"

namespace {

constexpr const char* kScript = R"lua(
  drive.await(function() return drive.shows("guest_btn") end, 60)
  drive.picture(scratch .. "/login.png")
)lua";

// The whole life of a process that ends once it has drawn the login screen. Its frames don't wait for a display.
Measure SecondStart() {
  PlayGame(kScript);
  const auto start = std::chrono::steady_clock::now();
  PlayGame(kScript);
  return {std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count()};
}

const Comparison kStart("from the start of the process to the login screen, content cached", 1, SecondStart, Budget(1));

}  // namespace
