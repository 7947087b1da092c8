/*
 * Goods are read from numbered sections of the config text into the config data, and the first
 * ParseConfig copies them into the static list that GetSysBuyAttri searches by id. The text must
 * be parsed before that call, because later calls return true without taking anything over.
 */
#include "data/profiles/ZQ_ShopProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostGoods = 200;

void ReadGoods(const ConfSection& section, SysBuyAttribute& goods) {
  section.Read(
      {{"goods_id", goods.m_iGoodsID}, {"buy_price", goods.m_iBuyPrice}, {"buy_group_num", goods.m_iBuyGroupNum}});
  // Has to follow Read, which would otherwise write buy_price over this price.
  section.Override("buy_price_3d", goods.m_iBuyPrice);
}

}  // namespace

void Stringutil::parseShopInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  ReadRecords("sys_buy_{0}", {1, kMostGoods}, StopBelow("goods_id", 1), data.m_listSysBuyAttri, ReadGoods);
}

bool ZQ_ShopProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  if (std::exchange(_loaded, true)) return true;
  m_listSysBuyAttri = data.m_listSysBuyAttri;
  return true;
}

std::shared_ptr<SysBuyAttribute> ZQ_ShopProfiles::GetSysBuyAttri(int iGoodsID) {
  REPLACEABLE(iGoodsID);
  const auto goods = FindRecord(m_listSysBuyAttri, &SysBuyAttribute::m_iGoodsID, iGoodsID);
  if (!goods) Log::Error("GetSysBuyAttri Error: {}", iGoodsID);
  return goods;
}
