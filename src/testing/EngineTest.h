#pragma once

#include <gmock/gmock.h>

#include <functional>
#include <string>
#include <vector>

// The base of every fixture. Each test has a process and an empty data folder of its own, a simulated clock and a fixed
// seed. A test fails when it logs an error that it hasn't taken.
class EngineTest : public testing::Test {
 protected:
  EngineTest();
  ~EngineTest() override;

  static void RunFrames(int count = 1);
  static void RunSeconds(double seconds);
  // False when the simulated time is up first.
  [[nodiscard]] static bool RunUntil(const std::function<bool()>& condition, double seconds = 10);

  // The errors since the last call.
  std::vector<std::string> TakeErrors();
  // Whether any line so far, of any level, holds `part`.
  bool Logged(std::string_view part) const;

  // The host layer is the desktop's, with this list in place of a browser.
  std::vector<std::string> openedPages;

 private:
  std::vector<std::string> lines_;
  std::vector<std::string> errors_;
};
