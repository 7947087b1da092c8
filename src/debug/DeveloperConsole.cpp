/*
 * Opens the console by a key combination and passes its line to the commands. `Submit` calls the
 * component's `ProcessCommand`, which goes on to `DeveloperConsole`; there the commands are tried
 * in order until one accepts, and the panel is hidden through the shared `instance`. A command
 * that throws skips both the hiding and the clearing, so the line stays for another try.
 */
#include "debug/DeveloperConsole.h"

#include "debug/DebugCanvas.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/widgets/controls/UIInput.h"

void DeveloperConsole::ProcessCommand(const std::string& inputValue) {
  // Empty words are kept: "FISH  3" gives "FISH", "" and "3", thus two arguments.
  const std::vector<std::string> words = str::Split(inputValue, ' ');
  ProcessCommand(words.front(), {words.begin() + 1, words.end()}, inputValue);
}

void DeveloperConsole::ProcessCommand(const std::string& commandInput, const std::vector<std::string>& args,
                                      const std::string& pureString) {
  const auto offer = [&](auto commands, const auto& input) {
    // Stops at the first command that accepts. A refusal lets the next one try, even one with the
    // same keyword.
    return std::ranges::any_of(commands, [&](const auto& command) {
      const std::string keyword = str::Lower(command->CommandWord());
      return (keyword.empty() || keyword == str::Lower(commandInput)) && command->Process(input);
    });
  };
  // The line commands get their turn when no keyword command has accepted, and they receive the
  // line unsplit.
  const bool accepted = offer(stringGroupCommands, args) || offer(stringCommands, pureString);
  if (accepted && DeveloperConsoleBehaviour::instance) DeveloperConsoleBehaviour::instance->HidePanel();
}

std::vector<std::string> DeveloperConsole::GetStringCommandPrefixList() const {
  std::vector<std::string> keywords;
  for (const auto& command : stringGroupCommands) keywords.push_back(command->CommandWord());
  for (const auto& command : stringCommands) keywords.push_back(command->CommandWord());
  std::erase(keywords, "");
  return keywords;
}

void DeveloperConsoleBehaviour::Awake() {
  // Returns before anything is registered, so a duplicate leaves the first console untouched.
  if (instance) return gameObject->Destroy();
  instance = this;
  combo = {Key::Alt, Key::S};
  m_commandPrefixList = Console().GetStringCommandPrefixList();
  if (inputField) inputField->onSubmit.Add({this, &DeveloperConsoleBehaviour::Submit});
  DebugCanvas::Adopt(*gameObject);
}

DeveloperConsole& DeveloperConsoleBehaviour::Console() {
  // Copies both lists at the first call, which `Awake` makes; commands added to the component's
  // lists afterwards are not seen.
  if (!developerConsole) developerConsole = DeveloperConsole{stringGroupCommands, stringCommands};
  return *developerConsole;
}

void DeveloperConsoleBehaviour::Update() {
  // Checked before the keys, so the panel opens one update after the last key. Other keys in
  // between do not reset the progress.
  if (currentIndex >= combo.size()) {
    ShowPanel();
    currentIndex = 0;
  } else if (Input::KeyDown(combo[currentIndex])) {
    ++currentIndex;
  }
  if (Input::KeyDown(Key::Tab) && inputField) inputField->SetValue(WordsAssociation(inputField->GetValue()));
  if (Input::KeyDown(Key::Back)) HidePanel();
}

void DeveloperConsoleBehaviour::ShowPanel() {
  if (!uiCanvas) return;
  const bool show = !uiCanvas->ActiveSelf();
  uiCanvas->SetActive(show);
  inputField->SetValue("");
  inputField->SetSelected(show);
}

void DeveloperConsoleBehaviour::HidePanel() {
  if (!uiCanvas || !uiCanvas->ActiveSelf()) return;
  uiCanvas->SetActive(false);
  // Lets `HasKeys` stay true for the rest of this frame, or the key press that closed the console
  // could also act on the game.
  lastFrame_ = Clock::FrameNumber();
}

bool DeveloperConsoleBehaviour::HasKeys() {
  return instance && (instance->uiCanvas->ActiveSelf() || instance->lastFrame_ == Clock::FrameNumber());
}

void DeveloperConsoleBehaviour::Submit() {
  inputField->SetSelected(false);
  inputField->SetSelected(true);  // marks the whole line for the next try, should this one fail
  ProcessCommand(std::string(inputField->GetValue()));
}

void DeveloperConsoleBehaviour::ProcessCommand(const std::string& inputValue) {
  Console().ProcessCommand(inputValue);
  // Reached when nothing was thrown, whether or not a command accepted the line.
  if (inputField) inputField->SetValue("");
}

std::string DeveloperConsoleBehaviour::WordsAssociation(const std::string& curInputString) const {
  // A shortcut that fills in the argument too. It is case-sensitive, so "GO" goes through the list
  // instead.
  if (curInputString.starts_with("go")) return "gold_graph 1";
  for (const std::string& keyword : m_commandPrefixList) {
    // The first match wins and is returned in its own spelling. An empty input is a prefix of
    // anything and so yields the first keyword.
    if (str::Lower(keyword).starts_with(str::Lower(curInputString))) return keyword;
  }
  return curInputString;
}
