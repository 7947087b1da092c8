// The props of the table. They are no props of the catalogue, so the backpack never sees them.

#include "localserver/cards/doudizhu/DouDizhu.h"
#include "localserver/economy/Grants.h"
#include "net/records/PropInfoDef.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

// With one that the player owns, or else with rubies.
bool PayFor(Account& account, int prop, int basePoint) {
  int& owned = account.Get<DouDizhuCareer>().props[prop];
  if (owned < 1) return Take(account, kGems, PropPricesAt(basePoint).at(prop - KXDDZ_PROP_GOODCARD));
  --owned;
  return true;
}

void UseProp(CardPlayer& player, const KXDDZUsePropReq& request) {
  const int prop = request.iPropId;
  const auto refuse = [&](const char* text) {
    player.Send(KXDDZ_Msg::KXDDZ_USE_PROP_MSG, KXDDZUserPropRes{.strMsg = text, .iPropId = prop});
  };
  Table* table = TableOf(player);
  if (!table || !table->MayUse(prop)) return refuse(KXDDZUserPropRes::kWrongState);
  if (!PayFor(player.account, prop, table->basePoint)) return refuse("钻石不足");
  table->Use(prop);
}

const DouDizhuHandlers kHandlers = {{KXDDZ_Msg::KXDDZ_USE_PROP_MSG, UseProp}};

}  // namespace

std::array<int32_t, 5> PropPricesAt(int basePoint) { return {std::max(5, basePoint / 100), 3, 2}; }

void SendProps(CardPlayer& player) {
  std::vector<PropInfoDef> props;
  for (const auto& [id, count] : player.account.Get<DouDizhuCareer>().props) props.push_back({id, count});
  player.Send(KXDDZ_Msg::RADIUS_USER_PROP_INFO_RES,
              RadiusUserPropInfoRes{.iUserID = player.account.id, .iPropInfoNum = static_cast<int32_t>(props.size())},
              props);
}

}  // namespace localserver::doudizhu
