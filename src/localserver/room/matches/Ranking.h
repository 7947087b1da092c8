#pragma once

#include <string>
#include <vector>

#include "localserver/room/matches/Contest.h"

namespace localserver {

class Ledger;

// How the results of a match stand, the best first. Invented rivals fill the list: each day they have other results,
// and post some of them only in the course of it.
class Ranking {
 public:
  struct Place {
    std::string name;
    int points = 0;
  };

  // Of one day, and of the days of its week up to then.
  static Ranking OfDay(Ledger& ledger, MatchKind kind, int day = calendar::Today());
  static Ranking OfWeek(Ledger& ledger, MatchKind kind, int day = calendar::Today());

  // From 1. Whoever has no points has no rank, which is 0.
  int RankOf(int points) const;
  // Without a name and points beyond the last.
  Place At(int rank) const;

 private:
  explicit Ranking(std::vector<Place> places);

  std::vector<Place> places_;
};

}  // namespace localserver
