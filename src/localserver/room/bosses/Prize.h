#pragma once

#include <functional>
#include <vector>

namespace localserver {

class Chance;

// What a special fish pays beyond the score of its row, in multiples of the killer's bet, and how its show splits it.
struct Prize {
  static constexpr int kMostTotal = 65'535;
  static constexpr int kMostBursts = 16;
  // Totals are whole tens, since the wheel of the killer's seat rolls no further.
  static constexpr int kStep = 10;

  int total = 0;
  // The three lists of the kill detail, with at most eight numbers each. What they mean is up to the fish's show.
  std::vector<int> values1;
  std::vector<int> values2;
  std::vector<int> values3;
  // Of a fish that pays by blasts: what each is worth. The rest of the total comes with the kill.
  std::vector<int> bursts;

  static Prize OfBursts(std::vector<int> bursts);
};

// What a prize is drawn with.
struct Draw {
  Chance& chance;
  int base = 0;  // of a rising fish: what its score board shows now

  // Both ends can come up.
  int Between(int least, int most, int step = 1) const;
  int OneOf(const std::vector<int>& choices) const;
  // So many parts of at least 1 that add up to the total; none is much more than twice another.
  std::vector<int> Split(int total, int parts) const;
};

// A prize is drawn for every hit, and the fish dies with a chance that is inverse to it. So any draw returns the same
// share of the bets, and of two prizes that are drawn equally often the one twice as large is won half as often.
using PrizeDraw = std::function<Prize(const Draw&)>;

PrizeDraw TotalBetween(int least, int most, int step = Prize::kStep);
// Of 100 to 200 as often as of 1,000 to 2,000, so that most are small, though the greatest is out of all proportion.
PrizeDraw TotalByDoublings(int least, int most, int step = Prize::kStep);
// A total between the two, split over a number of bursts between the two.
PrizeDraw Bursts(int leastTotal, int mostTotal, int fewest, int most);
// A total between the two, of which the victims of its one blast get so much.
PrizeDraw TotalWithBlast(int leastTotal, int mostTotal, int blast);
// A total between the two, with one section of the show for each `perSection` of it: `values1` has their number, and
// `values2` what each is worth, in whole steps.
PrizeDraw Sections(int leastTotal, int mostTotal, int perSection, int mostSections = 8, int step = Prize::kStep);
// Up to three times the score board of a rising fish, which `values1` repeats.
Prize TimesItsBase(const Draw& draw);

}  // namespace localserver
