#pragma once

#include <array>
#include <utility>
#include <vector>

// What the rules know of a stone.
struct GridStone {
  static constexpr int kTopRow = -1;

  int m_iRow = 0;  // from the bottom
  int m_iCol = 0;
  int m_iSeacheMark = 0;  // 1 until the search for groups has taken it
  int m_typeID = 0;
};

// The rules of the stones, by which the server makes a play and the board replays it: a square grid, and above each
// column one stone that waits. `Stone` points to a `GridStone`, and is null in an empty place.
template <class Stone>
class StoneGrid {
 public:
  static constexpr int MAX_STONE_COL_NUM = 6;
  static constexpr int kMostCells = MAX_STONE_COL_NUM * MAX_STONE_COL_NUM;
  static constexpr int STONE_KILL = 100;
  static constexpr int kNoCell = -1;
  static constexpr int kRanOutInGrid = -1;
  static constexpr int kRanOutInTopRow = -2;

  // Stones that leave together.
  struct Group {
    std::vector<Stone> vcStones;
  };

  int m_iRowNums = 0;
  int m_iColNums = 0;
  int m_iDispelMinNum = 0;
  std::array<Stone, kMostCells> m_arrStone{};  // row by row
  std::array<Stone, MAX_STONE_COL_NUM> m_arrStoneTop{};

  virtual ~StoneGrid() = default;

  static constexpr int SideOf(int level) { return 3 + level; }

  void SetRules(int level, int smallestGroup) {
    m_iRowNums = m_iColNums = SideOf(level);
    m_iDispelMinNum = smallestGroup;
  }

  int CellCount() const { return m_iRowNums * m_iColNums; }

  int GetIndexByRowCol(int iRow, int iCol) const {
    const bool inside = iRow >= 0 && iRow < m_iRowNums && iCol >= 0 && iCol < m_iColNums;
    return inside ? iCol + iRow * m_iColNums : kNoCell;
  }

  // Asks `next(row, col)` for a stone for each empty cell, and then for each empty top place. Tells how many it took,
  // or where it was given none.
  template <class Next>
  int Fill(Next next) {
    int taken = 0;
    for (int i = 0; i < CellCount(); ++i) {
      if (m_arrStone[i]) continue;
      if (!(m_arrStone[i] = next(i / m_iColNums, i % m_iColNums))) return kRanOutInGrid;
      ++taken;
    }
    for (int col = 0; col < m_iColNums; ++col) {
      if (m_arrStoneTop[col]) continue;
      if (!(m_arrStoneTop[col] = next(GridStone::kTopRow, col))) return kRanOutInTopRow;
      ++taken;
    }
    return taken;
  }

  // Those of the top row don't count yet.
  int FindKillStone(Group& dispeLine) const {
    dispeLine.vcStones.clear();
    for (int i = 0; i < CellCount(); ++i) {
      if (m_arrStone[i] && m_arrStone[i]->m_typeID == STONE_KILL) dispeLine.vcStones.push_back(m_arrStone[i]);
    }
    return dispeLine.vcStones.size();
  }

  // The groups that are large enough, in the order of their first cells. The grid must be full.
  void FindDispeLineAll(std::vector<Group>& vcDispeLines) {
    for (int i = 0; i < CellCount(); ++i) m_arrStone[i]->m_iSeacheMark = 1;
    vcDispeLines.clear();
    Group group;
    for (int i = 0; i < CellCount(); ++i) {
      if (std::exchange(m_arrStone[i]->m_iSeacheMark, 0) == 0) continue;
      group.vcStones.assign(1, m_arrStone[i]);
      FindDispeLine(group, 0);
      if (std::ssize(group.vcStones) >= m_iDispelMinNum) vcDispeLines.push_back(group);
    }
  }

  // Adds the equal neighbours of its stones from that one on, and theirs in turn.
  void FindDispeLine(Group& dispeLine, int iIndex) {
    for (; iIndex < std::ssize(dispeLine.vcStones); ++iIndex) {
      const GridStone& stone = *dispeLine.vcStones[iIndex];
      for (const int cell : NeighboursOf(stone)) {
        if (cell == kNoCell) continue;
        const Stone& other = m_arrStone[cell];
        if (!other || other->m_iSeacheMark == 0 || other->m_typeID != stone.m_typeID) continue;
        other->m_iSeacheMark = 0;
        dispeLine.vcStones.push_back(other);
      }
    }
  }

  // The cells above, below, left and right.
  std::array<int, 4> NeighboursOf(const GridStone& stone) const {
    const int row = stone.m_iRow;
    const int col = stone.m_iCol;
    return {GetIndexByRowCol(row + 1, col), GetIndexByRowCol(row - 1, col), GetIndexByRowCol(row, col - 1),
            GetIndexByRowCol(row, col + 1)};
  }

  void DispeLine(const Group& dispeLine) {
    for (const Stone& stone : dispeLine.vcStones) RemoveStoneByIndex(GetIndexByRowCol(stone->m_iRow, stone->m_iCol));
  }

  void DispeLineAll(const std::vector<Group>& vcDispeLines) {
    for (const Group& group : vcDispeLines) DispeLine(group);
  }

  void RemoveStoneByIndex(int iIndex) {
    if (iIndex >= 0) Empty(m_arrStone.at(iIndex));
  }

  // The stones fall, and each column that isn't full takes its one waiting stone.
  void ResetPosAfterDispe() {
    for (int col = 0; col < m_iColNums; ++col) {
      int lowest = 0;
      for (int row = 0; row < m_iRowNums; ++row) {
        if (Stone& place = m_arrStone[GetIndexByRowCol(row, col)]) Lower(place, lowest++, col);
      }
      if (lowest < m_iRowNums && m_arrStoneTop[col]) Lower(m_arrStoneTop[col], lowest, col);
    }
  }

  void CleanStone() {
    for (Stone& place : m_arrStone) Empty(place);
    for (Stone& place : m_arrStoneTop) Empty(place);
  }

  // Hears of each stone that leaves.
  virtual void ReleaseStone(const Stone& pStone) {}

 private:
  void Empty(Stone& place) {
    if (place) ReleaseStone(std::exchange(place, nullptr));
  }

  void Lower(Stone& place, int row, int col) {
    const Stone stone = std::exchange(place, nullptr);
    stone->m_iRow = row;
    stone->m_iCol = col;
    m_arrStone[GetIndexByRowCol(row, col)] = stone;
  }
};
