#pragma once

#include "data/Records.h"

struct ZQ_ConfGameData;

struct SysBuyAttribute {
  int m_iGoodsID = 0;
  int m_iBuyPrice = 0;     // diamonds
  int m_iBuyGroupNum = 0;  // units in one purchase
};

// What can be bought for diamonds in a room.
class ZQ_ShopProfiles {
 public:
  static inline Records<SysBuyAttribute> m_listSysBuyAttri;

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<SysBuyAttribute> GetSysBuyAttri(int iGoodsID);  // logs unlisted goods

 private:
  static inline bool _loaded = false;
};
