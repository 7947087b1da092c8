/*
 * Checks the grid through its public calls: filling from a supplier, finding groups, and letting
 * stones fall after removals. Fill feeds letters to the grid as stones, while Column and
 * CellsOfGroups turn the result back into text and cell indexes that can be compared. The fixture
 * owns the stones and the grid holds pointers to them, so both live as long as one test.
 */
#include "cards/gems/board/StoneGrid.h"

#include <deque>

#include "testing/EngineTest.h"

namespace {

// Stones are written as letters, the bottom row first and the waiting row last.
class GemRules : public EngineTest {
 protected:
  using Grid = StoneGrid<GridStone*>;

  GemRules() { grid.SetRules(1, 4); }

  int Fill(std::string_view letters) {
    // The lambda takes letters by reference, so each call uses up one letter. A null return tells
    // the grid that the supply has ended.
    return grid.Fill([&](int row, int col) -> GridStone* {
      if (letters.empty()) return nullptr;
      stones.push_back({.m_iRow = row, .m_iCol = col, .m_typeID = letters.front()});
      letters.remove_prefix(1);
      return &stones.back();
    });
  }

  std::vector<std::vector<int>> CellsOfGroups() {
    std::vector<Grid::Group> groups;
    grid.FindDispeLineAll(groups);
    std::vector<std::vector<int>> cells;
    for (const Grid::Group& group : groups) {
      cells.emplace_back();
      for (const GridStone* stone : group.vcStones)
        cells.back().push_back(grid.GetIndexByRowCol(stone->m_iRow, stone->m_iCol));
    }
    return cells;
  }

  // Reads upwards from row 0 and puts the waiting stone last; an empty place becomes a dot.
  std::string Column(int col) const {
    std::string letters;
    const auto add = [&](const GridStone* stone) { letters += stone ? char(stone->m_typeID) : '.'; };
    for (int row = 0; row < grid.m_iRowNums; ++row) add(grid.m_arrStone[grid.GetIndexByRowCol(row, col)]);
    add(grid.m_arrStoneTop[col]);
    return letters;
  }

  // A deque, because push_back leaves pointers to its earlier elements valid, and the grid keeps
  // such pointers.
  std::deque<GridStone> stones;
  Grid grid;
};

TEST_F(GemRules, AFillTellsHowManyItTookOrWhereItRanOut) {
  // Level 1 takes 16 stones in its 4 by 4 cells and 4 that wait, 20 in all. So 15 stones leave a
  // cell empty, and 19 fill the cells but not the waiting row.
  for (const auto [level, given, result] : {std::array{1, 50, 20},
                                            {2, 50, 30},
                                            {3, 50, 42},
                                            {1, 15, Grid::kRanOutInGrid},
                                            {1, 19, Grid::kRanOutInTopRow}}) {
    grid.CleanStone();
    grid.SetRules(level, 4);
    EXPECT_EQ(Fill(std::string(given, 'A')), result) << level << " " << given;
  }
}

TEST_F(GemRules, GroupsTouchBySidesAndComeInTheOrderOfTheirFirstCells) {
  // The three Cs touch a fourth only by a corner, and would join those that wait above.
  Fill(
      "ABBB"
      "ABCB"
      "AAEC"
      "FGCC"
      "CCCC");
  // With four columns, the stone in row 2, column 1 has index 9. The Cs at 11, 14 and 15 are one
  // short of the four that SetRules asks for.
  EXPECT_EQ(CellsOfGroups(), (std::vector<std::vector<int>>{{0, 4, 8, 9}, {1, 5, 2, 3, 7}}));
}

TEST_F(GemRules, StonesFallInOrderAndEachOpenColumnTakesItsOneWaitingStone) {
  Fill(
      "AEEE"
      "BEEE"
      "CEEE"
      "DEEE"
      "TUVW");
  grid.RemoveStoneByIndex(0);
  grid.RemoveStoneByIndex(8);
  grid.RemoveStoneByIndex(Grid::kNoCell);
  grid.ResetPosAfterDispe();
  // A and C are gone, so B and D drop to the bottom and T follows into row 2. One cell and the
  // waiting place stay open, which is why the next Fill takes X and Y and leaves Z.
  EXPECT_EQ(Column(0), "BDT..");
  EXPECT_EQ(Column(1), "EEEEU");
  EXPECT_EQ(grid.m_arrStone[8]->m_iRow, 2);
  EXPECT_EQ(Fill("XYZ"), 2);
  EXPECT_EQ(Column(0), "BDTXY");
}

}  // namespace
