/*
 * Passes the requests of a player to the table kept under that player's account id. A game needs
 * two requests in order: sitting down checks the base point and the gold and notes the point in
 * the Visit, then the request for company turns it into a table. Bids and plays go to the table
 * while there is one and are dropped otherwise. Tick moves the tables on and erases those that
 * have ended. A table whose player has left stays in the map, to be ticked on or played out in the
 * destructor.
 */
#include "localserver/cards/doudizhu/DouDizhu.h"

#include "engine/core/Log.h"
#include "engine/host/CheckedSetting.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Recharge.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

constexpr uint8_t kNobody = 255;

const CheckedSetting kWildcard("local_doudizhu_wildcard", "weekends, 1 or 0",
                               [](const auto& when) { return when == "weekends" || when == "1" || when == "0"; });

// Whoever is at the table when the day changes goes on as before until the next visit.
int ModeToday() {
  const std::string wildcard = kWildcard.Text();
  return wildcard == "1" || (wildcard == "weekends" && calendar::IsWeekend()) ? kWildcardMode : kPlainMode;
}

// The cast is unchecked, so the player must belong to this game.
DouDizhu& GameOf(CardPlayer& player) { return static_cast<DouDizhu&>(player.game); }

void SendSeat(CardPlayer& player, bool inRunningGame) {
  player.Send(
      KXDDZ_Msg::SITDOWN_REQ_MSG,
      SitDownRes{.cTableNumExtra = Table::kPlayerSeat, .bBobotPlay = inRunningGame, .cReadyPos = {kNobody, kNobody}});
}

// Asked again when the game starts, since gold can be put into the safe meanwhile.
bool CanPayFor(CardPlayer& player, int point) {
  if (player.account.gold >= GoldNeededFor(point, player.Get<Visit>().mode)) return true;
  player.KickOut("金币不足，无法开始游戏");
  return false;
}

void SitDown(CardPlayer& player, const KXDDZGameStartReq& request) {
  if (TableOf(player)) return;
  if (std::ranges::count(PointsOnOffer(player.account), request.iBetNum) == 0) return player.KickOut("没有这个底分");
  if (!CanPayFor(player, request.iBetNum)) return;
  player.Get<Visit>().waitingAtPoint = request.iBetNum;
  SendSeat(player, false);
}

void StartWithComputers(CardPlayer& player) {
  Visit& visit = player.Get<Visit>();
  // Cleared before the check, so a repeated request, or one after a refusal, finds 0 and starts
  // nothing until the player sits down again.
  const int point = std::exchange(visit.waitingAtPoint, 0);
  if (point > 0 && CanPayFor(player, point))
    GameOf(player).tables.try_emplace(player.account.id, player, point, visit.mode);
}

void Bid(CardPlayer& player, const KXDDZPointRobReq& request) {
  if (Table* table = TableOf(player)) table->OnBid(request.bPointRob);
}

// Bytes that aren't written as a client writes cards count as no cards. Its opinion of type and weight is ignored.
void PlayCards(CardPlayer& player, const KXDDZSendCardsClientReq& request) {
  Cards cards = ReadCards(request.bCards, request.bCardNum).value_or(Cards());
  // The cards are written over a copy of the bytes, and the whole array must come out unchanged;
  // otherwise the table gets no cards.
  auto rewritten = request.bCards;
  WriteCards(cards, rewritten);
  if (Table* table = TableOf(player)) table->OnPlay(rewritten == request.bCards ? cards : Cards());
}

// Recharging is done in the lobby, so there is never anything new to tell.
void RefreshPurse(CardPlayer& player) {
  const Account& account = player.account;
  player.Send(KXDDZ_Msg::KXDDZ_REFRESH_USER_MSG,
              KXDDZRefreshUserRes{
                  .iTotalInfullNum = account.rechargeTotal / kOnePoint, .iMoney = account.gold, .iRuby = account.gems});
}

// The ledger is always written.
void Save(CardPlayer&) {}

const OffersCardGame<DouDizhu> kOffer;
const DouDizhuHandlers kHandlers = {
    {KXDDZ_Msg::KXDDZ_GAMESTART_MSG, SitDown},
    {KXDDZ_Msg::FORCE_PVE_REQ_MSG, StartWithComputers},
    {KXDDZ_Msg::KXDDZ_POINTROB_MSG, Bid},
    {KXDDZ_Msg::KXDDZ_SENDCARDS_MSG, PlayCards},
    {KXDDZ_Msg::KXDDZ_REFRESH_USER_MSG, RefreshPurse},
    {KXDDZ_Msg::KXDDZ_SAVE_INFO_REQ, Save},
};

}  // namespace

Table* TableOf(CardPlayer& player) {
  const auto found = GameOf(player).tables.find(player.account.id);
  return found == GameOf(player).tables.end() ? nullptr : &found->second;
}

DouDizhu::~DouDizhu() {
  for (auto& entry : tables) Guarded("a game of Dou Dizhu", [&] { entry.second.PlayOut(); });
}

void DouDizhu::OnEntered(CardPlayer& player) {
  // A settled table may still be here with messages to send. Dropping it keeps the player from
  // resuming a finished game and lets them sit down at once.
  if (!Holds(player.account.id)) tables.erase(player.account.id);
  Table* table = TableOf(player);
  // Set before the messages below, because the bet info among them reports the mode. A running
  // game keeps its own mode, even if today's differs.
  player.Get<Visit>().mode = table ? table->mode : ModeToday();

  SendProps(player);
  SendTerms(player);
  SendNextPoint(player);
  SendDrawProgress(player);
  SendTask(player);
  if (!table) return;
  SendSeat(player, true);
  table->Resume(player);
}

void DouDizhu::OnMessage(CardPlayer& player, int type, const Bytes& message) {
  DouDizhuHandlers::Handle(type, player, message);
}

void DouDizhu::OnLeft(CardPlayer& player) {
  if (Table* table = TableOf(player)) table->OnPlayerLeft();
}

std::string DouDizhu::Name() const { return ModeToday() == kWildcardMode ? "癞子斗地主" : CardGame::Name(); }

bool DouDizhu::Holds(int userId) const { return tables.contains(userId) && !tables.at(userId).IsSettled(); }

void DouDizhu::Tick() {
  CardGame::Tick();
  for (auto& entry : tables) Guarded("a game of Dou Dizhu", [&] { entry.second.Tick(); });
  // Erased after the loop, since erasing inside it would invalidate its iterator. Being settled
  // isn't enough: the table stays until it has sent its last message.
  std::erase_if(tables, [](const auto& entry) { return entry.second.HasEnded(); });
}

void DouDizhu::OnStop() {
  // Without PlayOut nothing is settled here. The tables whose players have left remain for the
  // destructor.
  std::erase_if(tables, [](const auto& entry) { return entry.second.HasPlayer(); });
}

}  // namespace localserver::doudizhu
