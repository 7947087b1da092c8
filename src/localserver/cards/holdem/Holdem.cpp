/*
 * Runs the Hold'em tables: it seats players, passes their moves to the table they sit at, and
 * keeps money right across broken links and restarts. A message is handled by finding the sender's
 * table through the account's id, so a player who comes back over a new link finds the same seat.
 * Tables are opened when no other will do and dropped once deserted. Stakes are noted in the
 * account's HoldemCareer, from which they are paid back if no table is left to settle them.
 * Payments are recognised by comparing the funds with those last told to the client.
 */
#include "localserver/cards/holdem/Holdem.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/payments/TopUps.h"

using namespace dzpk;

namespace localserver::holdem {

namespace {

constexpr int kNotPaidYet = 1;
constexpr int8_t kNoSeat = -1;
constexpr std::array<uint8_t, 3> kBulletinColour = {255, 226, 120};
constexpr int8_t kBulletinSpeed = 90;
// How long after leaving a player is kept from the old table. Someone who comes back later may get
// it again.
constexpr int64_t kMsToChangeTables = 3000;

struct Funds {
  int gold = 0;
  int gems = 0;
  int points = 0;
  int pointsSpent = 0;

  // Gold comes from GoldBeforeBets, as in the login reply, so that both give the client the same
  // figure.
  static Funds Of(const Account& account) {
    return {GoldBeforeBets(account), account.gems, account.points, account.rechargeTotal};
  }
  // A win at the table is no purchase.
  bool HasBoughtSince(const Funds& before) const { return points > before.points || pointsSpent > before.pointsSpent; }
};

// It outlasts a link that breaks, which would pass for the payment otherwise.
struct HoldemPayment {
  // The state against which the next refresh looks for a purchase, and from which it reckons the
  // gain.
  Funds lastTold;
  bool isAwaited = false;  // also over later hands, since the table goes on behind the shop
};

Holdem& GameOf(CardPlayer& player) { return static_cast<Holdem&>(player.game); }
Table* TableOf(CardPlayer& player) { return GameOf(player).TableOf(player.account.id); }
// Only for a player who sits at a table: neither of the two lookups is checked here. Callers ask
// TableOf first.
Seat& SeatOf(CardPlayer& player) { return *TableOf(player)->SeatOf(player.account.id); }

void SitDown(CardPlayer& player, const KXDZSitDownReqDef& request) {
  const Account& account = player.account;
  if (request.iUserID != account.id || !player.game.server.ledger.IsToken(account, request.szUserToken)) {
    return player.KickOut("认证失败，!@请重新登录");
  }
  // Someone who still has a seat goes back to that table, whatever ChooseTableFor would prefer.
  // Otherwise one user could hold two seats.
  Table& table = TableOf(player) ? *TableOf(player) : GameOf(player).ChooseTableFor(account.id);
  table.SitDown(player);
}

void GetReady(CardPlayer& player) {
  if (Table* table = TableOf(player)) table->OnReady(SeatOf(player));
}

// The client has shown the bet already. If it is refused, a new link and its snapshot put that right.
void Bet(CardPlayer& player, TableState round, int amount) {
  Table* table = TableOf(player);
  if (!table || !table->OnBet(SeatOf(player), round, amount)) player.Cut();
}

void BetFirst(CardPlayer& player, const KXDZBetOneReqDef& request) { Bet(player, TB_ST_BET_ONE, request.iBetValue); }

// The three later rounds share one record and differ only in the type of the message, so the round
// comes from the table of handlers and not from the client's data.
template <TableState round>
void Raise(CardPlayer& player, const KXDZBetTwoReqDef& request) {
  Bet(player, round, request.iBetTimes);
}

void Arrange(CardPlayer& player, const KXDZPeiReqMsgDef& request) {
  const Deal deal{.hands = request.cPlayerCard, .community = request.cBaseCard};
  Table* table = TableOf(player);
  // An arranged deal is dropped without an answer if the sender has no table, arranging is off, or
  // the cards don't make a sound deal.
  if (table && MayArrangeCards() && deal.IsSound()) table->Arrange(SeatOf(player), deal);
}

void AwaitPayment(CardPlayer& player) {
  // The present funds become the base, so that a purchase from before the shop was opened isn't
  // taken for the awaited one.
  player.account.Get<HoldemPayment>() = {.lastTold = Funds::Of(player.account), .isAwaited = true};
}

// The payment's window takes any success for that of its order.
void RefreshFunds(CardPlayer& player) {
  // Must come before the funds are read, or an order that has just been paid would go unnoticed
  // until the next refresh.
  DeliverPaidOrders(player.account);
  HoldemPayment& payment = player.account.Get<HoldemPayment>();
  const Funds now = Funds::Of(player.account);
  // Replacing the old figures at once means that a purchase is reported by a single refresh and
  // not again by the next.
  const Funds before = std::exchange(payment.lastTold, now);
  KXDZRefreshUserServerDef reply{.iTotalInfullNum = now.pointsSpent / kOnePoint,
                                 .iMoney = now.gold,
                                 .iSecondMoney = now.gems,
                                 .cTableNumExtra = TableOf(player) ? SeatOf(player).number : kNoSeat};
  // If gold went from 10,000 to 16,000 and the points rose, 6,000 is reported as added. If bets or
  // losses have meanwhile eaten up more than was bought, the gain is 0 and not negative.
  if (now.HasBoughtSince(before)) {
    payment.isAwaited = false;
    reply.iAddMoney = std::max(now.gold - before.gold, 0);
    reply.iAddSecondMoney = std::max(now.gems - before.gems, 0);
  }
  // Stands after the test for a purchase, which ends the waiting. Until then the reply says that
  // nothing is paid, though its balances are up to date.
  if (payment.isAwaited) reply.iResult = kNotPaidYet;
  player.Send(DZPK_Msg::KXDZ_REFRESH_USER_MSG, reply);
}

const HoldemCareer& CareerOf(const Account& account) { return account.Get<HoldemCareer>(); }
Value HandsOf(ControlCall& call) { return CareerOf(call.Who()).hands; }
Value StakeOf(ControlCall& call) { return CareerOf(call.Who()).openStake; }

Value TableIdOf(ControlCall& call) {
  Holdem* game = call.server.FindService<Holdem>();
  const Table* table = game ? game->TableOf(call.Who().id) : nullptr;
  // 0 means no table, which is unambiguous because the ids start at 1.
  return table ? table->id : 0;
}

const OffersCardGame<Holdem> kOffer;
const CardHandlers<Holdem> kHandlers = {
    {DZPK_Msg::KXDZ_SIT_DOWN_REQ, SitDown},
    {DZPK_Msg::KXDZ_READY_REQ, GetReady},
    {DZPK_Msg::KXDZ_BET_ONE_REQ, BetFirst},
    {DZPK_Msg::KXDZ_BET_TWO_REQ, Raise<TB_ST_BET_TWO>},
    {DZPK_Msg::KXDZ_BET_THREE_REQ, Raise<TB_ST_BET_THREE>},
    {DZPK_Msg::KXDZ_BET_FOUR_REQ, Raise<TB_ST_BET_FOUR>},
    {DZPK_Msg::KXDZ_PEIPAI_REQ_MSG, Arrange},
    {DZPK_Msg::KXDZ_PPPY_SYNC_REQ_MSG, AwaitPayment},
    {DZPK_Msg::KXDZ_REFRESH_USER_REQ_MSG, RefreshFunds},
};
const LedgerEntries kEntries = {{"holdem_hands", HandsOf}, {"holdem_stake", StakeOf}, {"holdem_table", TableIdOf}};

}  // namespace

// No table exists yet, so a stake found now belongs to a hand that can't be finished any more.
Holdem::Holdem(LocalServer& server, Ports& ports) : CardGame(server, ports, kListing) { RefundOpenStakes(); }

Holdem::~Holdem() {
  // Each hand is played out in a guarded call of its own, so that the stakes on all tables get
  // their settlement.
  for (Table& table : tables_) Guarded("a hand of Hold'em", [&] { table.PlayOut(); });
}

void Holdem::RefundOpenStakes() {
  for (const Account* each : server.ledger.All()) {
    if (CareerOf(*each).openStake == 0) continue;
    // The ledger's list is read-only, so the account is looked up again to be changed.
    Account& account = *server.ledger.Find(each->id);
    // The stake is set to 0 as it is read, before the gold is granted, so it can't be refunded
    // twice.
    Grant(account, kGold, std::exchange(account.Get<HoldemCareer>().openStake, 0));
  }
}

Table* Holdem::TableOf(int userId) {
  const auto found = std::ranges::find_if(tables_, [&](Table& table) { return table.SeatOf(userId) != nullptr; });
  return found == tables_.end() ? nullptr : &*found;
}

// The table a player has just left is taken at once, or passed over if another is wanted. Among
// the rest, those with people come before empty ones, and the fewest people first: with 3, 1 and 0
// present, the table with 1 is chosen. On a tie the older table stays.
Table& Holdem::ChooseTableFor(int userId) {
  const Departure left = departures_[userId];
  const bool wantsAnother = Clock::SteadyMs() < left.mayChangeUntil;
  const auto rank = [](const Table& table) {
    const int present = table.CountPresent();
    return std::pair(present == 0, present);
  };
  Table* chosen = nullptr;
  for (Table& table : tables_) {
    if (!table.TakesPlayers() || (table.id == left.table && wantsAnother)) continue;
    if (table.id == left.table) return table;
    if (!chosen || rank(table) < rank(*chosen)) chosen = &table;
  }
  // Reached without a choice when each table is full, closed to players or the one to be avoided.
  return chosen ? *chosen : tables_.emplace_back(*this, ++tablesOpened_);
}

void Holdem::OnEntered(CardPlayer& player) {
  Table* table = TableOf(player.account.id);
  HoldemPayment& payment = player.account.Get<HoldemPayment>();
  // A player without a seat starts afresh. With one, the old figures are kept, so a purchase made
  // while the link was down is still reported.
  if (!table) payment = {.lastTold = Funds::Of(player.account)};
  player.Send(DZPK_Msg::KXDZ_GAME_CONF_SERVER,
              KXDZGameConfSeverDef{.iMaxBetOne = kChips.back(), .iStartPlayLimit = kLeastGold});
  if (table) table->Resume(SeatOf(player), player);
  // In the middle of a hand the client gets its state from Resume, and the login reply is left
  // out. Between hands it gets both.
  if (table && !table->IsBetweenHands()) return;
  player.Send(DZPK_Msg::KXDZ_USER_LOGIN_RES, KXDZUserLoginResDef{.iMoney = GoldBeforeBets(player.account)});
}

void Holdem::OnMessage(CardPlayer& player, int type, const Bytes& message) {
  CardHandlers<Holdem>::Handle(type, player, message);
}

// A client changes tables by closing its link on the result of a hand, and making a new one at once.
void Holdem::OnLeft(CardPlayer& player) {
  Table* table = TableOf(player.account.id);
  if (!table) return;
  Seat& seat = SeatOf(player);
  // Only a link closed on purpose, by a player whose hand is over, counts as a wish to change. In
  // any other case the time is 0, which has always passed, and ChooseTableFor leads back to the
  // same table if it takes players.
  const bool mayChange = player.hasClosedLink && seat.state == PS_WAIT_READY;
  departures_[player.account.id] = {table->id, mayChange ? Clock::SteadyMs() + kMsToChangeTables : 0};
  // Comes last, since the seat's state is needed above and the table may change it.
  table->OnLeft(seat, player.hasClosedLink);
}

// Asks the account and not the tables, so the answer doesn't depend on a live link or a seat.
bool Holdem::Holds(int userId) const {
  const Account* account = server.ledger.Find(userId);
  return account && CareerOf(*account).openStake > 0;
}

void Holdem::Tick() {
  CardGame::Tick();
  for (Table& table : tables_) Guarded("a Hold'em table", [&] { table.Tick(); });
  // Deserted tables go only after the loop, which would otherwise lose its place. No reference to
  // a table may be kept beyond a tick.
  tables_.remove_if([](const Table& table) { return table.IsDeserted(); });
}

void Holdem::OnStop() {
  for (Table& table : tables_) {
    // Seats without a connected player are left as they are.
    for (Seat& seat : table.seats) {
      if (seat.player) seat.Clear();
    }
  }
}

void Holdem::Announce(const std::string& text, int type) {
  const KXDZBullNoticeSeverDef bulletin{.iGameID = listing.id,
                                        .cRBG = kBulletinColour,
                                        .cShowTimes = 1,
                                        .cMoveSpeed = kBulletinSpeed,
                                        .szTxtNotice = text};
  // Goes to everyone in the game, seated or not.
  for (const Ref<CardPlayer>& player : Players()) player->Send(DZPK_Msg::KXDZ_BULL_NOTICE_MSG, bulletin);
}

}  // namespace localserver::holdem
