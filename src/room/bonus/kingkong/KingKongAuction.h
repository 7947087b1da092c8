#pragma once

#include <vector>

// How the king kong's hammer is auctioned: who bids, and what. The last price is the prize, and all else is chance.
struct KingKongAuction {
  static constexpr int kBidders = 12;      // numbered from 1
  static constexpr int kLeastTotal = 150;  // a smaller prize can't be divided into bids
  static constexpr int kFirstPrice = 100;

  std::vector<int> m_joinList;       // the bidders
  std::vector<int> m_callList;       // who makes each bid
  std::vector<int> m_callPriceList;  // the same, each only once
  std::vector<int> m_priceList;
  bool b_haveSpecial = false;
  int m_specialIndex = 0;     // the bid before which the hammer turns to gold
  int m_falseStopIndex = -1;  // the bid after which the next comes so late that the auctioneer begins to count

  static KingKongAuction Of(int total);

 private:
  void DrawBidders(int bids);
  void DrawPrices(int total, int bids);
};
