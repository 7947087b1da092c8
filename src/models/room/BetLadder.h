#pragma once

#include <algorithm>
#include <optional>
#include <span>

// A view of the bets that exist, ascending, some of which are no longer offered.
class BetLadder {
 public:
  static BetLadder OfRooms();
  static BetLadder OfPowerRooms();

  int Size() const { return bets_.size(); }
  // Beyond either end, the bet at that end; 0 when there are no bets.
  int At(int step) const { return bets_.empty() ? 0 : bets_[std::clamp(step, 0, Size() - 1)]; }
  bool IsOffered(int step) const { return static_cast<size_t>(step) >= retired_.size() || retired_[step] == 0; }
  // The last step with that bet, or 0.
  int StepOf(int bet) const;

  // The nearest steps.
  std::optional<int> OfferedAbove(int step) const;
  std::optional<int> OfferedBelow(int step) const;

  // The highest offered bet that `fits`.
  template <class Fits>
  std::optional<int> HighestOffered(Fits fits) const {
    for (auto step = OfferedBelow(Size()); step; step = OfferedBelow(*step)) {
      if (fits(At(*step))) return At(*step);
    }
    return std::nullopt;
  }

 private:
  BetLadder(std::span<const int> bets, std::span<const int> retired) : bets_(bets), retired_(retired) {}

  std::span<const int> bets_;
  std::span<const int> retired_;
};
