/*
 * Takes a player's bets on the gem game, books them, and opens the treasure box when the last
 * level is done. A play is checked, paid for, dealt by GemOdds and booked in the account and its
 * GemProgress, and only then sent, in as many pieces as it needs. Kills wear down the level's
 * ores; when those of the last level are gone, the box has to be opened before another play is
 * accepted. Opening it starts the next round at level 1. A request that doesn't fit the stored
 * progress gets the player kicked out before anything is booked.
 */
#include "localserver/cards/gems/GemGame.h"

#include "localserver/cards/gems/GemOdds.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"

namespace localserver {

namespace {

using namespace lhdb;
using lhdb::StartGameReqDef;  // the lobby has records of these names too
using lhdb::StartGameResDef;

// In the unit of gems::Play::pay, so that a play counts by its odds and not by the gold: ten times
// a small bet is announced as well.
constexpr int kPayWorthABulletin = 10 * kPayOfTheBet;

template <class Row>
void SendRow(CardPlayer& player, int kind, const Row& row, bool isLast) {
  player.Send(LHDB_Msg::GAME_CONF_RES,
              GameConfResDef{.iConfType = kind, .iSize = sizeof(GameConfResDef), .cEnd = isLast}, row);
}

// Each piece repeats the bet and the net win, so a bet of 100 that paid 250 says 150 in all of
// them and must be counted once. The last piece has cEnd set, and its spare places stay 0.
void SendPlay(CardPlayer& player, int bet, int64_t paid, std::span<const uint8_t> stones) {
  for (uint8_t index = 0; !stones.empty(); ++index) {
    StartGameResDef piece{.iBetPoint = bet, .iWinMoney = paid - bet, .cMsgIndex = index};
    const size_t count = std::min(stones.size(), piece.cStones.size());
    std::ranges::copy(stones.first(count), piece.cStones.begin());
    stones = stones.subspan(count);
    piece.cEnd = stones.empty();
    player.Send(LHDB_Msg::START_GAME_RES, piece);
  }
}

// Kills that a level doesn't need are lost.
void BreakOres(GemProgress& progress, int kills) {
  // With 5 ores left, 8 kills leave 0. Below the last level that opens the next one with full
  // ores; on the last level the 0 stays, and is what IsBoxOwed goes by.
  progress.ores = std::max(progress.ores - kills, 0);
  if (progress.ores > 0 || progress.level == kLevels) return;
  ++progress.level;
  progress.ores = kOresOfALevel;
}

void Play(CardPlayer& player, const StartGameReqDef& request) {
  Account& account = player.account;
  GemProgress& progress = account.Get<GemProgress>();
  const int bet = request.iBetPoint;
  if (!gems::IsOffered(bet)) return player.KickOut("押注无效!@请重新进入");
  if (request.iCurLevel != progress.level || progress.IsBoxOwed()) return player.KickOut("关卡不符!@请重新进入");
  // This check comes last because it is the one that changes the account: a play refused for its
  // bet or level has cost nothing.
  if (!Take(account, kGold, bet)) return player.KickOut("您的金币不足");

  const gems::Play play = gems::Deal(progress.level, player.game.server.chance.Of("gem_stones"));
  // A bet of 500 with a pay of 250 hundredths gives 1250. The bet is widened first, as a large one
  // times a high pay could overflow an int.
  const int64_t paid = Grant(account, kGold, int64_t{bet} * play.pay / kPayOfTheBet);
  // Every play feeds the pot, won or lost: a bet of 100 adds 11. This and the ores follow the
  // deal, which needs the level as it was when the bet was made.
  progress.pot += bet * gems::kPotPercent / 100;
  BreakOres(progress, play.kills);
  SendPlay(player, bet, paid, play.stones);
  if (play.pay < kPayWorthABulletin) return;
  player.game.Announce(fmt::format("恭喜 {} 一局赢得 [ffd24a]{}[-] 金币！", account.nickName, paid), 0);
}

// Gold and gems have other numbers as prizes than as items of an account. The rest are the same in
// both.
int ItemOf(int prizeId) {
  if (prizeId == LHDB_PROP_ID::PROP_ID_MONEY) return kGold;
  return prizeId == LHDB_PROP_ID::PROP_ID_SECOND_MONEY ? kGems : prizeId;
}

// What doesn't make a whole piece, or finds no room in the account, starts the next pot.
void OpenBox(CardPlayer& player, const OpenBaoheReqDef&) {
  GemProgress& progress = player.account.Get<GemProgress>();
  if (!progress.IsBoxOwed()) return player.KickOut("没有可开启的宝盒!@请重新进入");

  gems::Prizes prizes = gems::PrizesFor(progress.pot);
  OpenBaoheResDef reply{.iAwardIndex = player.game.server.chance.Of("gem_box").Range(0, kBoxCards)};
  gems::Prize& won = prizes[reply.iAwardIndex];
  // This writes through to the list of prizes, so the reply below shows what was really credited
  // and not what was offered.
  won.count = Grant(player.account, ItemOf(won.id), won.count);
  // The level and the ores fall back to their defaults here, which starts a new round. Of a budget
  // of 1400, two gems at 500 each leave 400 in the pot.
  progress = {.pot = won.budget - won.count * gems::WorthOf(won.id)};
  std::ranges::transform(prizes, reply.iPropID.begin(), &gems::Prize::id);
  std::ranges::transform(prizes, reply.iPropNum.begin(), &gems::Prize::count);
  player.Send(LHDB_Msg::OPEN_BAOHE_RES, reply);
}

// All is saved as it happens.
void Save(CardPlayer&) {}

Value LevelOf(ControlCall& call) { return call.Who().Get<GemProgress>().level; }
Value OresOf(ControlCall& call) { return call.Who().Get<GemProgress>().ores; }

// Nothing calls these objects by name; constructing them makes the game, its handlers and its
// ledger entries known.
const OffersCardGame<GemGame> kOffer;
const CardHandlers<GemGame> kHandlers = {
    {LHDB_Msg::START_GAME_REQ, Play}, {LHDB_Msg::OPEN_BAOHE_REQ, OpenBox}, {LHDB_Msg::SAVE_INFO_REQ, Save}};
const LedgerEntries kEntries = {{"gem_level", LevelOf}, {"gem_ores", OresOf}};

}  // namespace

void GemGame::OnEntered(CardPlayer& player) {
  const Account& account = player.account;
  const GemProgress& progress = account.Get<GemProgress>();
  player.Send(
      LHDB_Msg::LHDB_USER_LOGIN_RES,
      LHDBUserLoginResDef{
          .iMoney = account.gold, .iDiamond = account.gems, .iCurLevel = progress.level, .iOreLastNum = progress.ores});
  for (int level = 1; level <= kLevels; ++level)
    SendRow(player, GameConfResDef::kPayTable, gems::PayTable(level), false);
  // Has to stay the last row, since it carries the end mark of the whole configuration.
  SendRow(player, GameConfResDef::kBetTable, gems::kBets, true);
}

void GemGame::OnMessage(CardPlayer& player, int type, const Bytes& message) {
  CardHandlers<GemGame>::Handle(type, player, message);
}

}  // namespace localserver
