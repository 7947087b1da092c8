#pragma once

#include <map>

#include "engine/core/Object.h"

class ZQ_GamePlayerNode;

// Who has killed the special fish whose shows pay the win. They pay seconds after the kill, when the killer may have
// left and somebody else may have his seat.
class KillersOfShows {
 public:
  // Main ids come again in later tollgates, so every kill is noted.
  static void Note(int mainId, int seat);
  // The killer on his seat, or nobody once he has left. Of a kill that wasn't noted, whoever sits there.
  static Ref<ZQ_GamePlayerNode> Find(int mainId, int seat);
  static void CleanAll() { killers_.clear(); }

 private:
  static inline std::map<int, Ref<ZQ_GamePlayerNode>> killers_;
};
