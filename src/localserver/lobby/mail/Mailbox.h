#pragma once

#include "localserver/economy/Grants.h"

// A player's letters, and the way in which any feature of the server sends one.
namespace localserver {

// What has been sent, with what the player may claim for it.
struct MailedLetter {
  int id = 0;
  int64_t sentAt = 0;  // Unix seconds
  std::string text;
  Items awards;
  bool isRead = false;
  bool isClaimed = false;

  bool HasAwardWaiting() const { return !awards.empty() && !isClaimed; }
};

// A place in one day's ranking.
struct RankingPlace {
  std::string date;  // as the player is to see it
  int rank = 0;
  int kind = 0;  // an `AwardDataItem::Ranking`
  bool operator==(const RankingPlace&) const = default;
};

struct RankingLetter {
  RankingPlace place;
  Item award;
  bool isClaimed = false;

  bool HasAwardWaiting() const { return !isClaimed; }
};

// Both lists have the newest first. Beyond `kLettersKept` the oldest go, but never one whose award is waiting.
struct Mailbox {
  static constexpr int kLettersKept = 100;

  std::vector<MailedLetter> letters;
  std::vector<RankingLetter> rankingLetters;
  int lastId = 0;
  bool isWelcomed = false;

  // Whether the red dot shows: something is unread or unclaimed.
  bool WantsAttention() const;
};

// Both throw on an award that the client couldn't book: it takes gold, gems and props, in positive 32-bit counts.
void SendLetter(Account& account, const std::string& text, const Items& awards = {});
// A claim names only the place, so each has one award. False when the mailbox already has a letter for it.
bool SendRankingAward(Account& account, const RankingPlace& place, const Item& award);

// A feature that owes a letter from some moment on writes it when the player next looks into the mailbox:
//   const MailHooks kHooks({.opening = SendWhenDue});
class MailHooks {
 public:
  struct Row {
    void (*opening)(Account& account) = nullptr;
  };

  explicit MailHooks(Row row) { All().push_back(row); }
  static void RaiseOpening(Account& account);

 private:
  static std::vector<Row>& All();
};

}  // namespace localserver
