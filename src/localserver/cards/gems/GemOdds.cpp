/*
 * Decides what the gem game draws and pays, without touching an account. Deal plays a whole bet on
 * the client's own StoneGrid: it fills the grid, clears kill stones before groups, lets the stones
 * fall and repeats until nothing more goes. Groups are paid by a table that is built once for each
 * level. PrizesFor turns a pot into the five cards of the treasure box, each of which buys whole
 * pieces from its share and keeps the budget, so that the caller can work out the remainder.
 */
#include "localserver/cards/gems/GemOdds.h"

#include <deque>

#include "cards/gems/board/StoneGrid.h"
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Chance.h"
#include "localserver/GameData.h"

namespace localserver::gems {

namespace {

using Grid = StoneGrid<GridStone*>;
using Ids = LHDB_PROP_ID;

// Goes in step with the weights below, place by place. Those add up to 100, so each is a
// percentage: 30 for type 1, and 2 for the kill stone.
constexpr std::array<uint8_t, 7> kStoneTypes{1, 2, 3, 4, 5, 6, Grid::STONE_KILL};
const std::vector<int> kStoneWeights{30, 25, 20, 12, 8, 3, 2};

// The smallest group pays the level's unit times its type's factor. The next stone adds twice as much, the one after it
// three times, and so on, so that about one play in a hundred pays ten times its bet.
constexpr std::array<int, lhdb::kLevels> kUnits{12, 13, 14};
constexpr std::array<int, lhdb::kStoneKinds> kFactors{1, 2, 5, 15, 40, 200};
constexpr int kFurtherStonesPaid = 8;

constexpr int kGoldOfADiamond = 500;

// At level 1 the units grow by 12, 24 and 36 to 12, 36 and 72. Type 3 has the factor 5, so its
// three smallest groups pay 60, 180 and 360 hundredths of the bet.
lhdb::LineWinTimeDef MakePayTable(int level) {
  lhdb::LineWinTimeDef table;
  table.cLevelID = level;
  table.cLineMin = Grid::SideOf(level);
  table.cLineMax = table.cLineMin + kFurtherStonesPaid;
  int units = 0;
  for (int size = table.cLineMin; size <= table.cLineMax; ++size) {
    units += kUnits[level - 1] * (size - table.cLineMin + 1);
    for (int type = 1; type <= lhdb::kStoneKinds; ++type) {
      table.iLineWinTime[table.IndexOf(type, size)] = units * kFactors[type - 1];
    }
  }
  return table;
}

// The first of the choices of which the budget buys a piece, else gold.
Prize Buy(int64_t budget, std::initializer_list<int> choices = {}) {
  // The order of the choices matters: a dearer one placed behind a cheaper one would never be
  // bought. Of a budget of 1400, gems at 500 give two pieces; a budget of 400 buys none and
  // becomes 400 gold.
  const auto affordable = std::ranges::find_if(choices, [&](int id) { return WorthOf(id) <= budget; });
  const int id = affordable == choices.end() ? Ids::PROP_ID_MONEY : *affordable;
  const int count = std::min<int64_t>(budget / WorthOf(id), INT32_MAX);
  return {id, count, budget};
}

}  // namespace

bool IsOffered(int bet) { return bet > 0 && std::ranges::count(kBets.iBetPoint, bet) > 0; }

// Levels count from 1, and at() throws for one outside the three tables.
const lhdb::LineWinTimeDef& PayTable(int level) {
  static const std::array kTables{MakePayTable(1), MakePayTable(2), MakePayTable(3)};
  return kTables.at(level - 1);
}

Play Deal(int level, Chance& chance) {
  const lhdb::LineWinTimeDef& table = PayTable(level);
  Play play;
  // The grid keeps pointers to these stones. A deque leaves them in place as it grows, where a
  // vector would move them.
  std::deque<GridStone> drawn;
  const auto draw = [&](int row, int col) {
    const uint8_t type = play.stones.emplace_back(kStoneTypes[chance.Weighted(kStoneWeights)]);
    return &drawn.emplace_back(GridStone{.m_iRow = row, .m_iCol = col, .m_typeID = type});
  };
  Grid grid;
  grid.SetRules(level, table.cLineMin);
  Grid::Group kills;
  std::vector<Grid::Group> groups;
  for (;; grid.ResetPosAfterDispe()) {
    grid.Fill(draw);
    if (grid.FindKillStone(kills) > 0) {
      play.kills += kills.vcStones.size();
      grid.DispeLine(kills);
      // The step of the loop still runs, so the stones fall and the gaps are filled before groups
      // are looked for. A play can thus only end on a grid with neither kill stones nor groups.
      continue;
    }
    grid.FindDispeLineAll(groups);
    if (groups.empty()) return play;
    // One stone's type stands for its whole group.
    for (const Grid::Group& group : groups) play.pay += table.PayOf(group.vcStones[0]->m_typeID, group.vcStones.size());
    grid.DispeLineAll(groups);
  }
}

int64_t WorthOf(int prizeId) {
  if (prizeId == Ids::PROP_ID_MONEY) return 1;
  if (prizeId == Ids::PROP_ID_SECOND_MONEY) return kGoldOfADiamond;
  // Only props need the game data, which must be there before their price is looked up. The id has
  // to be a known one, as the result is used unchecked.
  NeedGameData();
  return ZQ_PropManage::GetPropDes(prizeId)->iExchangeRatio;
}

Prizes PrizesFor(int64_t pot) {
  const auto share = [&](int percent) { return pot * percent / 100; };
  const auto warheads = {Ids::PROP_ID_DT_BAI_JINE, Ids::PROP_ID_DT_HUANG_JIN, Ids::PROP_ID_DT_BAI_YIN,
                         Ids::PROP_ID_DT_QING_TONG};
  // The shares add up to 500 % over five cards, which makes an even draw worth the pot. Their
  // order is that of the cards, by which the box picks its prize.
  return {Buy(share(50)), Buy(share(70), {Ids::PROP_ID_SECOND_MONEY}), Buy(share(100), warheads), Buy(share(120)),
          Buy(share(160), warheads)};
}

}  // namespace localserver::gems
