/*
 * Holds the gem table's state and turns seats into places.
 */
#pragma once

#include "net/session/FactoryTableItem.h"

// The gem game is played alone.
class LHDB_GameTableItem : public FactoryTableItem {
 public:
  int iGameState = 0;

  LHDB_GameTableItem() : FactoryTableItem(1) {}

  void ResetGameTableInfo() { iGameState = 0; }
  // Seats 0, 1 and 2 give 1, 2 and 0; others give -1.
  static int GetTablePos(uint8_t seat) { return seat < 3 ? (seat + 1) % 3 : -1; }
  static int GetMusicPos(int place) { return place == 0 || place == 2 ? 2 - place : 1; }
};
