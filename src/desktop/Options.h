#pragma once

#include <filesystem>
#include <span>
#include <string>

// What the command line asks for.
struct Options {
  bool help = false;
  bool headless = false;
  std::filesystem::path data;   // empty: the user's data folder
  std::filesystem::path drive;  // empty: a person plays

  // Throws `std::invalid_argument` on an unknown option or a missing value.
  static Options Parse(std::span<const std::string> arguments);
  static std::string Usage();
};
