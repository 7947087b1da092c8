#pragma once

#include <compare>
#include <cstdint>
#include <string>

// An amount as the server counts it, with the factor by which the client shows it. Arithmetic wraps, a divisor of 0
// gives 0, and a result has the factor of its leftmost `Gold`. Comparisons ignore the factor.
struct Gold {
  int64_t gold = 0;
  int64_t clientBet = 0;

  Gold() = default;
  // With the global factor of this moment.
  explicit Gold(int64_t gold);
  Gold(int64_t gold, int64_t clientBet) : gold(gold), clientBet(clientBet) {}

  int64_t GetClientGold() const { return gold * clientBet; }
  std::string ToString() const { return std::to_string(GetClientGold()); }

  friend Gold operator+(Gold a, Gold b) { return a + b.gold; }
  friend Gold operator+(Gold a, int64_t v) { return {a.gold + v, a.clientBet}; }
  friend Gold operator+(int64_t v, Gold b) { return b + v; }
  friend Gold operator-(Gold a, Gold b) { return a - b.gold; }
  friend Gold operator-(Gold a, int64_t v) { return {a.gold - v, a.clientBet}; }
  friend Gold operator-(int64_t v, Gold b) { return {v - b.gold, b.clientBet}; }
  friend Gold operator*(Gold g, int n) { return {g.gold * n, g.clientBet}; }
  friend Gold operator*(int n, Gold g) { return g * n; }
  friend Gold operator/(Gold g, int n) { return {Quotient(g.gold, n), g.clientBet}; }
  friend Gold operator/(int n, Gold g) { return {Quotient(n, g.gold), g.clientBet}; }

  friend bool operator==(Gold a, Gold b) { return a.gold == b.gold; }
  friend bool operator==(Gold a, int64_t v) { return a.gold == v; }
  friend std::strong_ordering operator<=>(Gold a, Gold b) { return a.gold <=> b.gold; }
  friend std::strong_ordering operator<=>(Gold a, int64_t v) { return a.gold <=> v; }

 private:
  static int64_t Quotient(int64_t dividend, int64_t divisor);
};
