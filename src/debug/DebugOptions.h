#pragma once

#include <string>
#include <vector>

#include "engine/core/ListenerList.h"

// What a tester may switch and open. A switch of servers takes full effect with the next start.
class DebugOptions {
 public:
  // An action, or a text that is shown.
  struct Entry {
    std::string category;
    std::string displayName;
    std::string member;
    Action run;
    Callback<std::string()> read;
  };

  // Both get the name of the text that has changed; the first is the panel's.
  Event<const std::string&> PanelPropertyChanged;
  Event<const std::string&> PropertyChanged;

  static DebugOptions& Current();
  // In the order in which they are shown.
  std::vector<Entry> Entries();
  void OnPropertyChanged(const std::string& propertyName);

  void OpenPlayerDebugDataPanel();
  void OpenDevCommandPanel();

  std::string CurrentApi() const;
  void Test1();
  void Test2();
  std::string CurrentServer() const;
  void Server1();
  void Server2();
  void SwitchAllToServer1();
  void SwitchAllToServer2();
  void RestartServer();

 private:
  void ChooseApi(int choice);
  void ChooseServer(int choice);
  void ChooseBoth(int choice);
};
