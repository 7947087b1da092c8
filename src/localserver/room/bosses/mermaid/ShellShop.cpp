#include "localserver/room/bosses/mermaid/ShellShop.h"

#include "localserver/drive/Controls.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/OwedPrizes.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

using Type = ZQ_GameMsgType;

// In bets. The shop opens with a win that reaches the last of them, so a mermaid never pays less.
constexpr ShellShop::Prices kPrices = {20, 60, 150};

// They return 96 % of a price.
constexpr std::array kAwards = {0, 200, 300};
// On average 0.24 * 200 + 0.16 * 300 = 96 hundredths of the price; the other 60 draws in a hundred
// win nothing.
const std::vector<int> kAwardWeights = {60, 24, 16};

// When a stand-in does what, in ticks from the end of the mermaid's show.
constexpr int kBegins = 10 * kTicksASecond;
constexpr int kBuys = 15 * kTicksASecond;
constexpr int kEnds = 26 * kTicksASecond;

template <class Record>
void Tell(Player& player, Record record) {
  record.cPos = player.seat;
  player.table->SendFish(Type::UDP_ZQ_UNION_MSG, record);
}

void Begin(Player& player, const MermaidGameBeginNotice&) { player.Get<ShellShop>().Begin(); }
void Buy(Player& player, const MermaidGameBuyReq& request) { player.Get<ShellShop>().Buy(request.cBuyIndex); }
// The reported price only tells whether a pearl was shown; its amount is not used.
void End(Player& player, const MermaidGameEndBroadcast& end) { player.Get<ShellShop>().End(end.uiPrice > 0); }

const UnionHandlers kHandlers = {
    {Type::UDP_ZQ_MERMAID_BEGIN_BROADCAST, Begin},
    {Type::UDP_ZQ_MERMAID_BUY_REQ, Buy},
    {Type::UDP_ZQ_MERMAID_END_BROADCAST, End},
};

Value HasShells(ControlCall& call) { return call.WhoPlays().Get<ShellShop>().IsOpen(); }
const Controls kControls = {{"shells", HasShells}};

}  // namespace

// At a bet of 10 the shells cost 200, 600 and 1,500. A purchase that was not yet shown stays as it
// is.
void ShellShop::Offer(int bet) {
  offer_ = kPrices;
  for (int& price : *offer_) price *= bet;
  Tell(player_, MermaidGameOpenNotice{.uiPrices = *offer_});
}

void ShellShop::Begin() {
  if (offer_) Tell(player_, MermaidGameBeginNotice{});
}

void ShellShop::Buy(int index) {
  if (index == 0) return offer_.reset();
  // A refusal for lack of gold leaves the offer standing, so the player can choose again.
  if (!Sell(index)) return Tell(player_, MermaidGameResultNotice{.cResult = 1});
  Tell(player_,
       MermaidGameResultNotice{.usAwardBet = static_cast<int16_t>(purchase_->award), .uiPrice = purchase_->price});
}

bool ShellShop::Sell(int index) {
  if (!offer_ || index > std::ssize(*offer_)) return false;
  const int price = (*offer_)[index - 1];
  if (!Take(player_.account, RoomRules::Of(player_.room.type).currency, price)) return false;
  // Comes after the charge, so a failed purchase changes nothing, and before purchase_ is
  // overwritten, which would lose the earlier award.
  End(true);  // what an earlier shell held, if that was never shown
  offer_.reset();
  purchase_ = {price, kAwards[player_.room.server.chance.Of("shells").Weighted(kAwardWeights)]};
  // Must come to the same sum that End strikes off: a shell of 600 with an award of 300 owes
  // 1,800.
  Owe(player_, int64_t{price} * purchase_->award / 100);
  return true;
}

// The amounts are the server's own, whatever the client says.
void ShellShop::End(bool showsPearl) {
  if (!showsPearl) return Tell(player_, MermaidGameEndBroadcast{});
  // Emptied before paying, so a repeated report finds nothing and is not paid twice.
  const std::optional<Purchase> shown = std::exchange(purchase_, {});
  if (!shown) return;
  const int64_t win = int64_t{shown->price} * shown->award / 100;
  StrikeOffOwed(player_, win);
  PayWin(player_, win);
  Tell(player_, MermaidGameEndBroadcast{.uiPrice = shown->price, .usAwardBet = static_cast<int16_t>(shown->award)});
}

template <class Record>
void StandInShells::Send(Record record) {
  record.cPos = player_.seat;
  FishHandlers::Handle(Type::UDP_ZQ_UNION_MSG, player_, XConvert::ToByte(record));
}

void StandInShells::Tick() {
  const ShellShop& shop = player_.Get<ShellShop>();
  if (!shop.IsOpen() || !player_.Get<Shows>().Running().empty()) {
    // The count starts afresh while the shop is closed or a show still runs, so each visit is
    // timed from the end of the dance.
    ticks_ = 0;
    return;
  }
  ++ticks_;
  if (ticks_ == kBegins) Send(MermaidGameBeginNotice{});
  if (ticks_ == kBuys) {
    const int shell = player_.room.server.chance.Of("stand-ins").Range(1, kPrices.size() + 1);
    Send(MermaidGameBuyReq{.cBuyIndex = static_cast<uint8_t>(shell)});
  }
  if (ticks_ == kEnds) {
    // Without a purchase the price is 0, which hides the sign and pays nothing.
    Send(MermaidGameEndBroadcast{.uiPrice = shop.Bought() ? shop.Bought()->price : 0});
    Send(MermaidGameBuyReq{});
  }
}

}  // namespace localserver
