#pragma once

#include <set>

// The fish that were killed before this client had made them. The hit result raises the killer's counter at
// once then, so the message that closes the killer's show must not raise it again.
class AbsentKills {
 public:
  // Main ids come again at other tables, so every kill is noted.
  static void Note(int mainId, bool absent) {
    mainIds_.erase(mainId);
    if (absent) mainIds_.insert(mainId);
  }
  static bool Take(int mainId) { return mainIds_.erase(mainId) > 0; }

 private:
  static inline std::set<int> mainIds_;
};
