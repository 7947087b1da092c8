/*
 * Turns the command line into `Options` by way of one table, whose rows hold an option's name, the
 * label of its value, its help text and the function that stores it. `Parse` finds the row for
 * each option word, applies it, and checks the combination once all words are read, so their order
 * doesn't matter. `Usage` prints the same rows, so a new row is both understood and explained.
 */
#include "desktop/Options.h"

#include <fmt/core.h>

#include <algorithm>
#include <stdexcept>

#include "engine/core/Strings.h"

namespace {

struct Option {
  std::string_view name;
  std::string_view value;  // what follows it; empty for a switch
  std::string_view meaning;
  // A plain function pointer, so the table's lambdas can't capture. A switch is handed its own
  // name here and ignores it.
  void (*apply)(Options& options, const std::string& value);
};

int ReadPort(const std::string& text) {
  // Text that can't be read becomes 0 and is refused along with a real 0, which in `Options` means
  // that free ports are chosen.
  const int port = str::TryParse<uint16_t>(text).value_or(0);
  if (port == 0) throw std::invalid_argument(text + " is no port");
  return port;
}

std::string ReadUrl(std::string url) {
  if (!url.starts_with("http://") && !url.starts_with("https://"))
    throw std::invalid_argument(url + " is no web address");
  while (url.ends_with('/')) url.pop_back();
  return url;
}

void CheckTogether(const Options& options) {
  if (!options.server.empty() && (options.serverOnly || options.port != 0)) {
    throw std::invalid_argument("with --server no local server is started");
  }
  if (options.serverOnly && !options.drive.empty()) throw std::invalid_argument("--drive needs the game");
}

constexpr Option kOptions[] = {
    {"--headless", "", "no window and no sound; simulated time, as fast as the machine goes",
     [](Options& options, const std::string&) { options.headless = true; }},
    {"--data", "DIR", "where preferences, cache, logs and the local server's data live",
     [](Options& options, const std::string& folder) { options.data = folder; }},
    {"--drive", "FILE", "lets a Lua script play; exits with 0 when it returns and 1 when it fails",
     [](Options& options, const std::string& file) { options.drive = file; }},
    {"--server-only", "", "runs the local server alone, for others to join; it prints its log",
     [](Options& options, const std::string&) { options.serverOnly = true; }},
    {"--port", "NUMBER", "the local server's web port, with the rooms' ports above it; else free ones",
     [](Options& options, const std::string& number) { options.port = ReadPort(number); }},
    {"--server", "URL", "joins a server that runs, in real time, instead of starting one",
     [](Options& options, const std::string& url) { options.server = ReadUrl(url); }},
    {"--help", "", "shows this text", [](Options& options, const std::string&) { options.help = true; }},
};

}  // namespace

// A repeated option overwrites its earlier value.
Options Options::Parse(std::span<const std::string> arguments) {
  Options options;
  options.commandLine = str::Join({arguments.begin(), arguments.end()}, " ");
  for (auto word = arguments.begin(); word != arguments.end(); ++word) {
    // Names must match whole, so `--port=80` is unknown; the value is a word of its own.
    const auto option = std::ranges::find(kOptions, *word, &Option::name);
    if (option == std::end(kOptions)) throw std::invalid_argument("unknown option " + *word);
    // Steps on to the value only for an option that takes one, and tests for the end before
    // reading it. A word with two dashes is never a value: `--data --headless` fails with "--data
    // needs a DIR" instead of naming a folder so.
    if (!option->value.empty() && (++word == arguments.end() || word->empty() || word->starts_with("--"))) {
      throw std::invalid_argument(fmt::format("{} needs a {}", option->name, option->value));
    }
    option->apply(options, *word);
  }
  CheckTogether(options);
  return options;
}

std::string Options::Usage() {
  std::string usage = "Usage: ./play [OPTION]...\n\n";
  for (const Option& option : kOptions) {
    // Name and value are joined first and padded together: `--port NUMBER` has 13 characters and
    // gets 5 blanks. More than 18 would push the meaning out of its column.
    usage += fmt::format("  {:<18}{}\n", fmt::format("{} {}", option.name, option.value), option.meaning);
  }
  return usage + "\nF11 switches to the full screen and back.\n";
}
