#include "desktop/Options.h"

#include <fmt/core.h>

#include <algorithm>
#include <stdexcept>

namespace {

struct Option {
  std::string_view name;
  std::string_view value;  // what follows it; empty for a switch
  std::string_view meaning;
  void (*apply)(Options& options, const std::string& value);
};

constexpr Option kOptions[] = {
    {"--headless", "", "no window and no sound; simulated time, as fast as the machine goes",
     [](Options& options, const std::string&) { options.headless = true; }},
    {"--data", "DIR", "where preferences, cache, logs and the local server's data live",
     [](Options& options, const std::string& folder) { options.data = folder; }},
    {"--drive", "FILE", "lets a Lua script play; exits with 0 when it returns and 1 when it fails",
     [](Options& options, const std::string& file) { options.drive = file; }},
    {"--help", "", "shows this text", [](Options& options, const std::string&) { options.help = true; }},
};

}  // namespace

Options Options::Parse(std::span<const std::string> arguments) {
  Options options;
  for (auto word = arguments.begin(); word != arguments.end(); ++word) {
    const auto option = std::ranges::find(kOptions, *word, &Option::name);
    if (option == std::end(kOptions)) throw std::invalid_argument("unknown option " + *word);
    if (!option->value.empty() && (++word == arguments.end() || word->empty() || word->starts_with("--"))) {
      throw std::invalid_argument(fmt::format("{} needs a {}", option->name, option->value));
    }
    option->apply(options, *word);
  }
  return options;
}

std::string Options::Usage() {
  std::string usage = "Usage: ./play [OPTION]...\n\n";
  for (const Option& option : kOptions) {
    usage += fmt::format("  {:<18}{}\n", fmt::format("{} {}", option.name, option.value), option.meaning);
  }
  return usage + "\nF11 switches to the full screen and back.\n";
}
