#pragma once

#include <filesystem>
#include <span>
#include <string>

// What the command line asks for.
struct Options {
  std::string commandLine;  // as it was given, without the program
  bool help = false;
  bool headless = false;
  std::filesystem::path data;   // empty: the user's data folder
  std::filesystem::path drive;  // empty: a person plays
  bool serverOnly = false;
  int port = 0;        // of the local server; 0: free ones
  std::string server;  // empty: a local server is started

  // Throws `std::invalid_argument` on an unknown option, a missing or bad value, or options that contradict each other.
  static Options Parse(std::span<const std::string> arguments);
  static std::string Usage();
};
