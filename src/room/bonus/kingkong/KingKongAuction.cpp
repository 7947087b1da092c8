/*
 * Makes up an auction that climbs from 100 to exactly the given total. `Of` draws the number of
 * bids, then the bidders, then the prices, and last the bid that is followed by a false stop. The
 * golden bid is settled before `DrawPrices`, which moves the largest step to it.
 */
#include "room/bonus/kingkong/KingKongAuction.h"

#include <algorithm>

#include "engine/core/Random.h"

namespace {

constexpr int kPriceUnits[] = {500, 200, 100, 50, 10};

constexpr int kMostTotalWithoutSurprise = 3000;
constexpr int kChanceOfSurprise = 50;
constexpr int kBidsOfSurprise = 6;
constexpr int kChanceOfFalseStop = 80;
constexpr int kMostBidsWithoutFalseStop = 5;

struct BidCount {
  int upTo;
  int fewest;
  int most;
};
// The first row that reaches the total counts: 1,500 gives 5 or 6 bids. `INT32_MAX` makes sure
// that some row does.
constexpr BidCount kBidCounts[] = {{500, 4, 4},  {1000, 4, 5},   {2000, 5, 6},       {3000, 6, 7},
                                   {5000, 7, 8}, {10000, 8, 10}, {INT32_MAX, 10, 10}};

int Draw(int least, int most) { return Random::Range(least, most + 1); }
bool Happens(int percent) { return Random::Range(0, 100) < percent; }

int DrawBidCount(int total) {
  const auto row = std::ranges::find_if(kBidCounts, [&](const BidCount& count) { return total <= count.upTo; });
  return Draw(row->fewest, row->most);
}

// Each leaves enough for those to come.
std::vector<int> Steps(int rest, int count) {
  std::vector<int> steps;
  for (int left = count; left > 1; --left) {
    // Looks for the largest unit that leaves something over when every remaining bid takes one. A
    // rest of 50 for 4 bids gives units of 10 and the steps 10, 10, 10, 20.
    const auto fits = [&](int unit) { return left * unit < rest; };
    const auto found = std::ranges::find_if(kPriceUnits, fits);
    const int unit = found == std::end(kPriceUnits) ? kPriceUnits[std::size(kPriceUnits) - 1] : *found;
    steps.push_back(unit * Draw(1, std::max(rest / unit - left, 1)));
    rest -= steps.back();
  }
  steps.push_back(rest);
  return steps;
}

}  // namespace

KingKongAuction KingKongAuction::Of(int total) {
  KingKongAuction auction;
  int bids = DrawBidCount(total);
  if (total > kMostTotalWithoutSurprise && Happens(kChanceOfSurprise)) {
    auction.b_haveSpecial = true;
    bids += kBidsOfSurprise;
    // More than 3,000 means at least 7 + 6 = 13 bids, so the range is never empty: 13 allows 2 or
    // 3.
    auction.m_specialIndex = Draw(2, bids / 3 - 1);
  }
  auction.DrawBidders(bids);
  auction.DrawPrices(total, bids);
  if (bids > kMostBidsWithoutFalseStop && Happens(kChanceOfFalseStop)) {
    // At least two bids follow the stop; with 6 bids it is 2 or 3.
    const int stop = Draw(bids / 3, bids - 3);
    if (!auction.b_haveSpecial || stop != auction.m_specialIndex) auction.m_falseStopIndex = stop;
  }
  return auction;
}

// Nobody outbids himself.
void KingKongAuction::DrawBidders(int bids) {
  std::vector<int> all;
  for (int bidder = 1; bidder <= kBidders; ++bidder) all.push_back(bidder);
  // At least two, or the loop below could never find a second caller.
  for (int left = Draw(2, kBidders); left > 0; --left) {
    const auto chosen = all.begin() + Random::Range(0, static_cast<int>(all.size()));
    m_joinList.push_back(*chosen);
    all.erase(chosen);
  }
  while (std::ssize(m_callList) < bids) {
    const int bidder = m_joinList[Random::Range(0, static_cast<int>(m_joinList.size()))];
    if (!m_callList.empty() && m_callList.back() == bidder) continue;
    m_callList.push_back(bidder);
    if (!std::ranges::count(m_callPriceList, bidder)) m_callPriceList.push_back(bidder);
  }
}

void KingKongAuction::DrawPrices(int total, int bids) {
  std::vector<int> steps;
  for (const int step : Steps(total - kFirstPrice, bids)) {
    // Shuffles the steps, so that the remainder doesn't always come last.
    steps.insert(steps.begin() + Random::Range(0, static_cast<int>(steps.size()) + 1), step);
  }
  if (b_haveSpecial) std::iter_swap(std::ranges::max_element(steps), steps.begin() + m_specialIndex);
  int price = kFirstPrice;
  for (const int step : steps) m_priceList.push_back(price += step);
}
