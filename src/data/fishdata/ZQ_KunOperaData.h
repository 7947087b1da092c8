#pragma once

#include <string>

#include "engine/core/OrderedMap.h"

// The bets of the whale opera, from the scrambled asset "kun_opera_bytes": "[index,bet][index,bet]".
class ZQ_KunOperaData {
 public:
  OrderedMap<int, int> m_dicBets;

  // A misplaced comma or bracket ends the reading; what is no number throws.
  void LoadData(const std::string& bytes);
  void AddBet(int index, int bet);
};
