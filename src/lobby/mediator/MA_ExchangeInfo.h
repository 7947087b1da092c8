#pragma once

// The JSON of a card exchange: what was given, and what it brought.
struct MA_ExchangeInfo {
  int resType = 0;
  int decrCardId = 0;
  int decrCardNum = 0;
  int addCardId = 0;
  int addCardNum = 0;
};
