// The smelter: props become casting coins, which pay for draws of treasure; cores and fragments buy wings and guns.
#include <nlohmann/json.hpp>

#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Guns.h"
#include "engine/reflect/Json.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/SmeltingRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

constexpr int kRefused = 1;
constexpr int kFreeDrawsADay = 1;
// Added to the id of a piece of gear, it gives the id of that gear's fragments: 1301 + kFragments
// pays for 1301.
constexpr int kFragments = rules::kFragmentOffset;

// Describe sends these numbers to the client, and Melt, DrawOne and DrawForCoins go by the same
// ones, so what is shown is what is charged.
const RongLianConfig kConfig{.DailyMaxReforgeBadge = 300, .FiveTimesPrice = 90, .MaxLuckyValue = 50, .OncePrice = 20};

// A coin is worth a diamond.
const std::vector<RongLianPropConfig> kMeltable = {
    {kGems, 1},
    {Props::m_sc_iLockScreenCardID, 2},
    {Props::m_sc_iLockFishCardID, 2},
    {Props::m_sc_iViolentCard, 15},
    {Props::m_sc_iAvatarCard, 15},
    {Props::m_sc_iBlueCrystal, 2},
    {Props::m_sc_iYellowCrystal, 3},
    {Props::m_sc_iRedCrystal, 4},
    {Props::m_sc_iPurpleCrystal, 6},
};

TreasureConfig Treasure(int id, int count, int rate) { return {.PropID = id, .PropNum = count, .Rate = rate}; }

// The rates add up to 1000.
const std::vector<TreasureConfig> kTreasures = {
    Treasure(kCrystalCore, 10, 15),
    Treasure(1302 + kFragments, 5, 60),
    Treasure(1301 + kFragments, 5, 70),
    Treasure(1209 + kFragments, 3, 25),
    Treasure(1207 + kFragments, 3, 35),
    Treasure(1203 + kFragments, 4, 45),
    Treasure(1105 + kFragments, 5, 60),
    Treasure(617 + kFragments, 5, 30),
    Treasure(kCrystalCore, 1, 150),
    Treasure(Props::m_sc_iCrystalBall, 1, 90),
    Treasure(kGems, 60, 30),
    Treasure(kCastingCoin, 10, 220),
    Treasure(kGold, 60'000, 30),
    Treasure(Props::m_sc_iWhiteGoldGunBase, 1, 5),
    Treasure(kGold, 10'000, 135),
};
// What full luck brings.
constexpr int kBestTreasure = 0;

// An exchange request names its offer by the position in this list, which Describe sends in the
// same order. Position 3 asks 40 fragments for 1203.
const std::vector<FragmentConfig> kExchanges = {
    {1301 + kFragments, 30, 1301, 7}, {1302 + kFragments, 30, 1302, 7}, {1105 + kFragments, 30, 1105, 7},
    {1203 + kFragments, 40, 1203, 7}, {1207 + kFragments, 40, 1207, 7}, {1209 + kFragments, 50, 1209, 7},
};

// The last is for good. Whoever plays an hour a day has its price after two to five months, by how much he melts.
const std::vector<ShopConfig> kWings = {{616, 20, 7}, {617, 20, 7}, {616, 70, 30}, {617, 70, 30}, {617, 600, kForEver}};

// The two daily counters start afresh each day, while luck is carried over until it is full.
struct Smelting {
  Daily<int> freeDraws;
  Daily<int> melted;
  int luck = 0;
};

// Undoes the request, and has the client show the text.
class Unsmelted : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Throws out of the handler to Serve, which undoes the ledger. That is why a handler may take
// props first and still refuse in a later step.
void Need(bool condition, const char* otherwise) {
  if (!condition) throw Unsmelted(otherwise);
}

// The position comes from the request, so both ends are tested before it is used as an index.
template <class Entry>
const Entry& EntryAt(const std::vector<Entry>& entries, int position) {
  Need(position >= 0 && position < std::ssize(entries), "该商品已下架");
  return entries[position];
}

// Gathers the offers, which are the same for everybody, and the player's own state. The free draws
// are told as what is left: 1 - 0 before the day's draw, 1 - 1 after it.
RongZhuBaseInfo Describe(Caller& caller, const RongZhuInfoReqDef&) {
  const Account& account = caller.account;
  const Smelting& smelting = account.Get<Smelting>();
  return {.Config = kConfig,
          .PropConfig = kMeltable,
          .TreasureConfig = kTreasures,
          .ExchangeConfig = kExchanges,
          .ShopConfig = kWings,
          .Badge = account.PropCount(kCastingCoin),
          .Lucky = smelting.luck,
          .Core = account.PropCount(kCrystalCore),
          .TodayBadges = *smelting.melted,
          .Free = kFreeDrawsADay - *smelting.freeDraws};
}

// Reads the props that the client wants to melt. An empty list passes here and is refused by Melt,
// since it yields no coins.
std::vector<RongLianPropData> PropsIn(std::string_view text) {
  std::vector<RongLianPropData> props;
  try {
    for (const auto& item : nlohmann::json::parse(text)) FromJson(item, Instance::Of(props.emplace_back()));
  } catch (const std::exception&) {
    // Serve catches only Unsmelted, so a parser's or converter's exception is turned into one.
    // Otherwise malformed text would get no refusal in the smelter's own record.
    throw Unsmelted("熔炼请求有误");
  }
  return props;
}

// Tells what one entry of the request is worth: 10 violent cards at 15 make 150 coins. Only props
// in the table can be melted.
int64_t CoinsFor(const RongLianPropData& prop) {
  const auto row = std::ranges::find(kMeltable, prop.PropID, &RongLianPropConfig::PropID);
  Need(row != kMeltable.end(), "该道具无法熔炼");
  // A negative number would lower the sum of coins and ask Take for less than nothing.
  Need(prop.PropNum > 0, "请选择要熔炼的数量");
  // Widened before the product: a billion cards at 15 would not fit into 32 bits, and the limit in
  // Melt must see the true sum.
  return int64_t{prop.PropNum} * row->PropValue;
}

// Takes the props entry by entry and pays for all of them at once. If any check fails, Serve gives
// back what was already taken.
RongLianResp Melt(Caller& caller, const RongZhuInfoReqDef& request) {
  int64_t coins = 0;
  for (const RongLianPropData& prop : PropsIn(request.param_2)) {
    coins += CoinsFor(prop);
    // Taken at once rather than after the loop, so a prop that is listed twice is measured the
    // second time against what the first entry left.
    Need(Take(caller.account, prop.PropID, prop.PropNum), "道具数量不足！");
  }
  int& melted = *caller.account.Get<Smelting>().melted;
  // The limit holds for the day's sum: with 250 coins melted today, 50 more pass and 51 are
  // refused whole, not cut down to fit. This also keeps the sum small enough for the int it is
  // added to.
  Need(coins > 0 && coins <= kConfig.DailyMaxReforgeBadge - melted, "超出今日可获取的铸币");
  // A grant that is cut short by the carrying limit counts as a refusal, or the player would lose
  // props for coins he never got.
  Need(Grant(caller.account, kCastingCoin, coins) == coins, "铸币已达携带上限");
  melted += coins;
  return {.Badge = static_cast<int>(coins)};
}

// Each draw raises luck by one, be it paid or free. From 0, the first 49 draws go by the rates,
// and the 50th brings the best treasure for certain and sets luck back to 0. Drawing that treasure
// by chance earlier leaves the luck as it is.
const TreasureConfig& DrawOne(Caller& caller) {
  int& luck = caller.account.Get<Smelting>().luck;
  if (++luck < kConfig.MaxLuckyValue)
    return caller.server.chance.Of("smelting").OneOf(kTreasures, &TreasureConfig::Rate);
  luck = 0;
  return kTreasures[kBestTreasure];
}

// Gold stands in for what the player has no room for.
Item GrantTreasure(Account& account, const TreasureConfig& treasure) {
  // A grant of 0 is false here and leads to the gold below. A partial grant is kept, and the prize
  // tells the granted number.
  if (const int64_t granted = Grant(account, treasure.PropID, treasure.PropNum)) return {treasure.PropID, granted};
  // The amount is that of the last entry, 10,000 gold, so another entry put at the end of the
  // table would change this substitute.
  return {kGold, Grant(account, kGold, kTreasures.back().PropNum)};
}

// Neither takes the price nor counts a free draw: the caller has done so before. The price is only
// passed on to the reply.
RongLianDuoBaoData Draw(Caller& caller, int count, int price) {
  RongLianDuoBaoData draw{.Price = price};
  for (int i = 0; i < count; ++i) {
    const Item prize = GrantTreasure(caller.account, DrawOne(caller));
    draw.PropIds.push_back(prize.id);
    draw.propNums.push_back(static_cast<int>(prize.count));
  }
  // Read after the loop, since each of the draws has moved it.
  draw.Lucky = caller.account.Get<Smelting>().luck;
  return draw;
}

RongLianDuoBaoData DrawForCoins(Caller& caller, const RongZhuInfoReqDef& request) {
  // Anything but the two known sizes is refused here, because the lines below treat whatever isn't
  // one draw as five.
  Need(request.param_1 == kOneDraw || request.param_1 == kFiveDraws, "请求有误");
  const bool one = request.param_1 == kOneDraw;
  // Five draws at once cost 90 coins, where five single ones would cost 100.
  const int price = one ? kConfig.OncePrice : kConfig.FiveTimesPrice;
  Need(Take(caller.account, kCastingCoin, price), "当前铸币数量不足！");
  return Draw(caller, one ? 1 : 5, price);
}

RongLianDuoBaoData DrawForFree(Caller& caller, const RongZhuInfoReqDef&) {
  // A reference into the account's record, so the increment below is what uses up the day's free
  // draw.
  int& taken = *caller.account.Get<Smelting>().freeDraws;
  Need(taken < kFreeDrawsADay, "今日免费次数已用完");
  ++taken;
  return Draw(caller, 1, 0);
}

void Trade(Account& account, const Item& price, const Item& gear, const char* tooDear) {
  // Room is asked for before payment, so a player who owns the gear for good hears of that even if
  // he also lacks the price. It is also why the result of the grant below needs no test.
  Need(HasRoomFor(account, {gear}), "您已永久拥有，无需兑换");
  Need(Take(account, price.id, price.count), tooDear);
  Grant(account, gear.id, gear.count);
}

FragmentResp ExchangeFragments(Caller& caller, const RongZhuInfoReqDef& request) {
  const FragmentConfig& offer = EntryAt(kExchanges, request.param_1);
  Trade(caller.account, {offer.FragmentId, offer.Price}, {offer.PropId, offer.PropNum}, "碎片不足无法兑换！");
  // Counted after the trade, so the client learns how many fragments are left.
  return {caller.account.PropCount(offer.FragmentId), offer.PropId, offer.PropNum};
}

// The same trade as for fragments, but every offer is paid in crystal cores. Position 4 is the
// pair of wings that is kept for good, at 600.
ShopResp BuyWings(Caller& caller, const RongZhuInfoReqDef& request) {
  const ShopConfig& offer = EntryAt(kWings, request.param_1);
  Trade(caller.account, {kCrystalCore, offer.Price}, {offer.PropId, offer.PropNum}, "晶核不足无法兑换！");
  return {caller.account.PropCount(kCrystalCore), offer.PropId, offer.PropNum};
}

// The handlers return different records. Turned into JSON text here, they all get one signature
// and fit into the table below.
template <auto Serve>
std::string TextOf(Caller& caller, const RongZhuInfoReqDef& request) {
  return ToJsonText(Serve(caller, request));
}

using Server = std::string (*)(Caller&, const RongZhuInfoReqDef&);
const std::map<int, Server> kServers = {
    {kSmeltingInfo, TextOf<Describe>},
    {kMeltProps, TextOf<Melt>},
    {kPaidDraw, TextOf<DrawForCoins>},
    {kFreeDraw, TextOf<DrawForFree>},
    {kExchangeFragments, TextOf<ExchangeFragments>},
    {kBuyWithCores, TextOf<BuyWings>},
};

// This feature refuses in its own record.
Bytes Serve(Caller& caller, const RongZhuInfoReqDef& request) {
  RongZhuInfoRespDef reply{.reqType = request.iReqType};
  try {
    const auto server = kServers.find(request.iReqType);
    Need(server != kServers.end(), "请求有误");
    const std::string text = server->second(caller, request);
    // At least one byte of the field must stay free. This exception is no Unsmelted, so it leaves
    // Serve instead of becoming a refusal that the player sees.
    if (text.size() >= sizeof reply.jsonStr) throw std::length_error("the smelter's reply is too long");
    reply.jsonStr = text;
  } catch (const Unsmelted& refusal) {
    // Takes back whatever the handler had changed before it refused, such as props taken by Melt
    // ahead of the daily limit.
    caller.server.ledger.Undo();
    reply.iResult = kRefused;
    reply.jsonStr = nlohmann::json{{"msg", refusal.what()}}.dump();
  }
  return XConvert::ToByte(reply);
}

// Gives scripts luck and melted coins as they are stored, but the free draws as what is left of
// them.
Value StateOf(ControlCall& call) {
  const Smelting& smelting = std::as_const(call.Who()).Get<Smelting>();
  return call.TableOf(std::map<std::string, int>{
      {"luck", smelting.luck}, {"melted", *smelting.melted}, {"free", kFreeDrawsADay - *smelting.freeDraws}});
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::GET_RONGZHU_INFO, Serve}};
const LedgerEntries kEntries = {{"smelting", StateOf}};

}  // namespace

}  // namespace localserver
