#pragma once

#include "data/fishdata/XorTable.h"
#include "engine/host/Settings.h"

class ZQ_AesOperation {
 public:
  static XorTable gXorTable() { return XorTable::FromHex(Settings::Get("fish_xor_table")); }
};
