#pragma once

#include <cstdint>
#include <functional>
#include <string>

// A setting that takes only some values, as a constant of the file that reads it. The program checks them all when it
// starts, so that a wrong one is told by its name, and not by what it breaks later.
class CheckedSetting {
 public:
  using Test = std::function<bool(const std::string& value)>;

  // `takes` ends the sentence "it takes …".
  CheckedSetting(std::string key, std::string takes, Test isRight);
  CheckedSetting(const CheckedSetting&) = delete;

  // Throws when the value is wrong.
  std::string Text() const;

  // Throws when one is wrong.
  static void CheckAll();

 private:
  const std::string key_;
  const std::string takes_;
  const Test isRight_;
};

class NumberSetting : public CheckedSetting {
 public:
  NumberSetting(std::string key, int64_t least, int64_t most);
  int64_t Get() const;
};

class SwitchSetting : public CheckedSetting {
 public:
  explicit SwitchSetting(std::string key);
  bool IsOn() const { return Text() == "1"; }
};
