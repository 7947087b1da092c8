#pragma once

#include <memory>
#include <string>
#include <vector>

#include "debug/ConsoleCommands.h"
#include "engine/input/Input.h"
#include "engine/scene/GameObject.h"

class UIInput;

// Offers a line to the keyword commands and then to the line commands, and hides the console once one accepts it.
class DeveloperConsole {
 public:
  std::vector<std::shared_ptr<StringGroupConsoleCommand>> stringGroupCommands;
  std::vector<std::shared_ptr<StringConsoleCommand>> stringCommands;

  void ProcessCommand(const std::string& inputValue);
  void ProcessCommand(const std::string& commandInput, const std::vector<std::string>& args,
                      const std::string& pureString);
  // The keywords, in the order in which they are tried.
  std::vector<std::string> GetStringCommandPrefixList() const;
};

// The console's input line. Alt and then S open and close it, Tab completes a keyword. The first one stays for good.
class DeveloperConsoleBehaviour : public Component {
 public:
  static inline Ref<DeveloperConsoleBehaviour> instance;

  std::vector<std::shared_ptr<StringGroupConsoleCommand>> stringGroupCommands;
  std::vector<std::shared_ptr<StringConsoleCommand>> stringCommands;
  Ref<GameObject> uiCanvas;
  Ref<UIInput> inputField;

  void Awake() override;
  // Hides one that shows.
  void ShowPanel();
  void HidePanel();
  // Whether Enter and Escape are its own in this frame, which may just have closed it.
  static bool HasKeys();
  // The failure of a command throws, and the input then keeps its text.
  void ProcessCommand(const std::string& inputValue);
  std::string WordsAssociation(const std::string& curInputString) const;

 private:
  void Update() override;
  void Submit();
  DeveloperConsole& Console();

  std::optional<DeveloperConsole> developerConsole;
  std::vector<std::string> m_commandPrefixList;
  std::vector<Key> combo;
  size_t currentIndex = 0;  // how much of the combination has been pressed
  int64_t lastFrame_ = -1;  // in which it was shown
};
