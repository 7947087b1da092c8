// Props that are used up in the backpack: elixirs, charms and exchange tickets.

#include "data/config/ZQ_GameExtraConfig.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/UsedProps.h"
#include "engine/reflect/Json.h"
#include "lobby/mediator/MA_ExchangeInfo.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Arrival.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/ShopRecords.h"

namespace localserver {

namespace {

// Each drink gives one of its prizes.
const std::map<int, Items> kElixirs = {
    {rules::kGoldElixir, {{kGold, 20'000}, {kGold, 50'000}, {kGold, 100'000}}},
    {rules::kGemElixir, {{kGems, 10}, {kGems, 20}, {kGems, 50}}},
    {rules::kBattleElixir,
     {{ZQ_PropManage::m_sc_iViolentCard, 2},
      {ZQ_PropManage::m_sc_iAvatarCard, 2},
      {ZQ_PropManage::m_sc_iLockScreenCardID, 10}}},
};

// Gives 0 for whatever isn't one of the three cards. `ExchangeForCards` relies on this to refuse
// other props, since their cost comes out below 1.
int PriceOfCard(int cardId) {
  NeedGameData();
  const auto& prices = ZQ_GameExtraConfig::Instance()->ExMaConfig;
  if (cardId == ZQ_PropManage::m_sc_iQLCard) return prices.MA_QL;
  if (cardId == ZQ_PropManage::m_sc_iZQCard) return prices.MA_ZQ;
  return cardId == ZQ_PropManage::m_sc_iXWCard ? prices.MA_XW : 0;
}

std::string ExchangeForCards(Account& account, const Item& cards) {
  // The price is for one card, so three cards at a price of 50 would cost 150. The count is tested
  // along with the cost, as a zero or negative count has no valid price.
  const int64_t cost = cards.count * PriceOfCard(cards.id);
  if (cards.count < 1 || cost < 1) throw Refusal("兑换信息不符合，请重试");
  // Room is checked before the payment, so a full backpack doesn't cost the player anything.
  if (!HasRoomFor(account, {cards})) throw Refusal("背包道具已满！");
  if (!Take(account, ZQ_PropManage::m_sc_iMythicalAnimalsCard, cost)) throw Refusal("道具数量不足");
  Grant(account, cards.id, cards.count);
  return ToJsonText(MA_ExchangeInfo{.resType = rules::kExchangeForCards,
                                    .decrCardId = ZQ_PropManage::m_sc_iMythicalAnimalsCard,
                                    .decrCardNum = static_cast<int>(cost),
                                    .addCardId = cards.id,
                                    .addCardNum = static_cast<int>(cards.count)});
}

std::string Drink(Caller& caller, const Item& elixirs) {
  constexpr int kMostAtOnce = 10;
  const auto prizes = kElixirs.find(elixirs.id);
  // An unknown elixir, a count below 1 and a count above ten all get the same refusal, before
  // anything is taken.
  if (prizes == kElixirs.end() || elixirs.count < 1 || elixirs.count > kMostAtOnce) throw Refusal("该道具不能使用");
  if (!Take(caller.account, elixirs.id, elixirs.count)) throw Refusal("道具数量不足");
  std::map<int, int64_t> won;
  for (int i = 0; i < elixirs.count; ++i) {
    // Each drink starts from a fresh copy of the prizes, because those won a moment ago may have
    // filled the room for others. Prizes that no longer fit are left out, and the draw is among
    // the rest.
    Items open = prizes->second;
    std::erase_if(open, [&](const Item& prize) { return !HasRoomFor(caller.account, {prize}); });
    if (open.empty()) throw Refusal("奖品已达携带上限，请先使用一些");
    const Item& prize = caller.server.chance.Of("elixir").OneOf(open);
    // Adds up what `Grant` returns for each prop, so prizes of 20,000 and 50,000 gold are reported
    // as one entry of 70,000.
    won[prize.id] += Grant(caller.account, prize.id, prize.count);
  }
  Items items;
  for (const auto& [id, count] : won) items.push_back({id, count});
  const auto [ids, counts] = TextsOf(items, ",");
  // The doubled braces are how fmt writes single ones. Both lists have the same order: 60 gems in
  // all give one id and "addNums":[60].
  return fmt::format(R"({{"addIds":[{}],"addNums":[{}]}})", ids, counts);
}

Bytes UseProp(Caller& caller, const HandleNewArtifactReq& request) {
  // The same two fields serve both requests: the elixir to drink, or the card wanted in exchange,
  // not the one paid with.
  const Item item{request.iParam, request.iParamNum};
  const bool isElixir = request.iReqType == rules::kDrinkElixir;
  // Other request types are refused silently, with no text for the player.
  if (!isElixir && request.iReqType != rules::kExchangeForCards) throw Refusal(Refusal::kSilent, "");
  const std::string json = isElixir ? Drink(caller, item) : ExchangeForCards(caller.account, item);
  return XConvert::ToByte(HandleNewArtifactRes{.iResType = request.iReqType, .json = json});
}

// While the operator's coins can't be exchanged, a ticket stands in for them.
constexpr Item kWorthOfTicket{kGems, 20};

Bytes ExchangeTicket(Caller& caller) {
  // Room first, then the ticket, then the gems: a player who can't hold the gems keeps the ticket.
  if (!HasRoomFor(caller.account, {kWorthOfTicket})) throw Refusal("已达到数量上限");
  if (!Take(caller.account, rules::kExchangeTicket, 1)) throw Refusal("V币兑换券数量不足");
  Grant(caller.account, kWorthOfTicket.id, kWorthOfTicket.count);
  return XConvert::ToByte(
      ExchangeVBResMsg{.awardId = kWorthOfTicket.id, .awardNum = static_cast<int32_t>(kWorthOfTicket.count)});
}

void DescribeTicket(Caller&, AuthenticationReply& reply) {
  // Comes from the same constant that `ExchangeTicket` pays out, so what the client shows and what
  // it gets can't differ.
  reply.profile.iExchangeVBPropId = kWorthOfTicket.id;
  reply.profile.iExchangeVBPropNum = kWorthOfTicket.count;
}

// Nothing in this file calls these tables by name; building them is what puts the handlers in
// place.
const LobbyHandlers kHandlers = {{ZQ_LbMsgType::HANDLE_NEW_ARTIFACT, UseProp},
                                 {ZQ_LbMsgType::EXCHANGE_VB_REQ, ExchangeTicket}};
const ArrivalHooks kHooks({.authenticating = DescribeTicket});

}  // namespace

}  // namespace localserver
