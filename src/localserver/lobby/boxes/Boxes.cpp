// Boxes of gold, and boxes of props. What is in them is drawn when they are opened.
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/UsedProps.h"
#include "engine/reflect/Json.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/OpenBoxInfo.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/SmeltingRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

// Both ends of the range can be drawn. The weights are relative to their sum.
struct Gold {
  int least;
  int most;
  int weight;
};
// The weights add up to 100, so they read as percentages: 5 boxes in 100 hold 50,000 gold or more.
const std::vector<Gold> kGoldInABox = {{3'000, 8'000, 70}, {8'000, 20'000, 25}, {50'000, 100'000, 5}};

// One possible filling of a box. The player gets all of its items together.
struct Content {
  Items items;
  int weight;
};
// The weights of each box add up to 120, not 100: a weight of 45 means 37.5 percent. Adding a
// filling makes all the others of that box rarer.
const std::map<int, std::vector<Content>> kPropBoxes = {
    {80001,
     {{{{kGems, 10}, {Props::m_sc_iLockFishCardID, 5}}, 50},
      {{{kGold, 8'000}, {Props::m_sc_iLockScreenCardID, 5}}, 40},
      {{{Props::m_sc_iViolentCard, 1}, {kCastingCoin, 10}}, 10},
      {{{rules::kGoldElixir, 1}, {Props::m_sc_iMythicalAnimalsCard, 5}}, 20}}},
    {80002,
     {{{{kGems, 30}, {Props::m_sc_iViolentCard, 2}}, 45},
      {{{kGold, 25'000}, {Props::m_sc_iAvatarCard, 2}}, 45},
      {{{kCrystalCore, 2}, {kCastingCoin, 30}}, 10},
      {{{rules::kGemElixir, 1}, {Props::m_sc_iMythicalAnimalsCard, 15}}, 20}}},
    {80003,
     {{{{kGems, 100}, {Props::m_sc_iGourdID, 10}}, 45},
      {{{kGold, 80'000}, {Props::m_sc_iAvatarCard, 5}}, 45},
      {{{kCrystalCore, 8}, {Props::m_sc_iNukeCardID, 1}}, 10},
      {{{rules::kBattleElixir, 2}, {rules::kExchangeTicket, 1}, {Props::m_sc_iMythicalAnimalsCard, 40}}, 20}}},
};

// The client books the sum as gold, and needs one entry for it.
Items OpenCoinBoxes(int count, Chance& chance) {
  // Each box is drawn by itself and summed in 64 bits, since 30,000 boxes of up to 100,000 could
  // pass the 32-bit limit. The sum is capped there because the reply carries the amount as an
  // `int`.
  int64_t gold = 0;
  for (int i = 0; i < count; ++i) {
    const Gold& range = chance.OneOf(kGoldInABox, &Gold::weight);
    // The range leaves out its upper end, so one is added to make `most` possible.
    gold += chance.Range(range.least, range.most + 1);
  }
  return {{kGold, std::min<int64_t>(gold, INT32_MAX)}};
}

Bytes OpenBox(Caller& caller, const OpenBoxReq& request) {
  const auto propBox = kPropBoxes.find(request.iPropID);
  // The request type has to fit the prop. Coin boxes can be opened many at a time, prop boxes one
  // by one.
  const bool ofCoins = request.iReqType == OpenBoxReq::kCoinBox && request.iPropID == Props::m_sc_iCoinBoxID;
  const bool ofProps = request.iReqType == OpenBoxReq::kPropBox && propBox != kPropBoxes.end() && request.iPropNum == 1;
  if (!ofCoins && !ofProps) throw Refusal("该宝箱无法开启");
  // The count is tested first, so a zero or negative one doesn't reach `Take`.
  if (request.iPropNum < 1 || !Take(caller.account, request.iPropID, request.iPropNum)) throw Refusal("宝箱数量不足");

  OpenBoxInfo opened{.config = {request.iPropID}};
  Chance& chance = caller.server.chance.Of("boxes");
  // Without coins this must be a prop box, so `propBox` is known to point at an entry.
  const Items content =
      ofCoins ? OpenCoinBoxes(request.iPropNum, chance) : chance.OneOf(propBox->second, &Content::weight).items;
  // The reply lists what `Grant` returns, not what was drawn.
  for (const auto& [id, count] : Grant(caller.account, content)) {
    opened.propIds.push_back(id);
    opened.propNums.push_back(static_cast<int>(count));
  }
  const std::string json = ToJsonText(opened);
  // The JSON follows the fixed head, and `iLen` is its length in bytes.
  const OpenBoxRes head{.iReqType = request.iReqType, .iLen = static_cast<int32_t>(json.size())};
  return XConvert::ToByte(head, Bytes(json.begin(), json.end()));
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::HANDLE_OPEN_BOX, OpenBox}};

}  // namespace

}  // namespace localserver
