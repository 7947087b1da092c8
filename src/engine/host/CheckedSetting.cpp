/*
 * Ties a setting's key to a test of its text. Each setting enters itself in a common list, so that
 * `CheckAll` can try them all, and each later read goes through `Text` and is tested again.
 */
#include "engine/host/CheckedSetting.h"

#include <vector>

#include "engine/core/Strings.h"
#include "engine/host/Settings.h"

namespace {

// Made at first use, so settings that are globals elsewhere can register in whatever order they
// are built.
std::vector<const CheckedSetting*>& AllSettings() {
  static std::vector<const CheckedSetting*> all;
  return all;
}

}  // namespace

CheckedSetting::CheckedSetting(std::string key, std::string takes, Test isRight)
    : key_(std::move(key)), takes_(std::move(takes)), isRight_(std::move(isRight)) {
  // Keeps the address, so a setting must stay in place for as long as `CheckAll` may run.
  AllSettings().push_back(this);
}

std::string CheckedSetting::Text() const {
  std::string text = Settings::Get(key_);
  if (isRight_(text)) return text;
  throw std::runtime_error(fmt::format("the setting \"{}\" is \"{}\", and takes {}", key_, text, takes_));
}

void CheckedSetting::CheckAll() {
  // The first wrong setting throws and ends the check.
  for (const CheckedSetting* setting : AllSettings()) setting->Text();
}

NumberSetting::NumberSetting(std::string key, int64_t least, int64_t most)
    : CheckedSetting(std::move(key), fmt::format("a whole number from {} to {}", least, most), [=](const auto& text) {
        const auto number = str::TryParse<int64_t>(text);
        return number && *number >= least && *number <= most;
      }) {}

int64_t NumberSetting::Get() const { return str::Parse<int64_t>(Text()); }

SwitchSetting::SwitchSetting(std::string key)
    : CheckedSetting(std::move(key), "1 or 0", [](const auto& text) { return text == "1" || text == "0"; }) {}
