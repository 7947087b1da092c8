#pragma once

// What the developer console can run. A command without a keyword is tried for every line; `Process` tells whether it
// has accepted the line. The keywords stand in the console's template.

#include <cstdint>
#include <string>
#include <vector>

// Gets the words behind its keyword.
class IStringGroupConsoleCommand {
 public:
  using Words = std::vector<std::string>;

  virtual ~IStringGroupConsoleCommand() = default;
  virtual std::string CommandWord() const = 0;
  virtual bool Process(const Words& args) = 0;
};

// Gets the whole line.
class IStringConsoleCommand {
 public:
  virtual ~IStringConsoleCommand() = default;
  virtual std::string CommandWord() const = 0;
  virtual bool Process(const std::string& inputValue) = 0;
};

class StringGroupConsoleCommand : public IStringGroupConsoleCommand {
 public:
  std::string commandWord;

  std::string CommandWord() const override { return commandWord; }
};

class StringConsoleCommand : public IStringConsoleCommand {
 public:
  std::string commandWord;

  std::string CommandWord() const override { return commandWord; }
};

// Spawns a test fish of the given type.
class FishSpawnerCtrlCommand : public StringGroupConsoleCommand {
 public:
  bool Process(const Words& args) override;
};

class FishKillCommand : public StringGroupConsoleCommand {
 public:
  bool Process(const Words& args) override;
};

// "1" opens the gold panel, "0" closes it.
class GoldDebugWindowCtlCommand : public StringGroupConsoleCommand {
 public:
  bool Process(const Words& args) override;
};

class LogCommand : public StringGroupConsoleCommand {
 public:
  bool Process(const Words& args) override;
};

class AutoRegisterNewAccountCommand : public StringGroupConsoleCommand {
 public:
  bool Process(const Words& args) override;
  // Unix time; halves go to the even second.
  static int64_t GetTimeStamp(bool isMillisecond);
};

class LuaExecCommand : public StringConsoleCommand {
 public:
  bool Process(const std::string& inputValue) override;
};
