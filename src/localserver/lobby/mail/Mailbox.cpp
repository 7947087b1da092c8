/*
 * Writes letters into an account's mailbox and works out whether the red dot shows. SendLetter and
 * SendRankingAward check the awards first, then put the letter at the front through Deliver, which
 * also trims the list. The red dot hooks first let the MailHooks rows write what is due, then look
 * at both lists.
 */
#include "localserver/lobby/mail/Mailbox.h"

#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/lobby/Arrival.h"

namespace localserver {

namespace {

constexpr const char* kWelcome = "欢迎来到深海捕鱼！这份见面礼请船长收下，祝您炮炮命中，满载而归。";
const Items kWelcomeGift = {{kGold, 10'000}, {kGems, 5}, {ZQ_PropManage::m_sc_iLockFishCardID, 3}};

void CheckMailable(const Item& award) {
  const bool isBookable = award.id == kGold || award.id == kGems || IsProp(award.id);
  if (!isBookable || award.count < 1 || award.count > INT32_MAX) {
    throw std::invalid_argument(fmt::format("{} of {} can't be mailed", award.count, award.id));
  }
}

template <class Letter>
void Deliver(std::vector<Letter>& letters, Letter letter) {
  letters.insert(letters.begin(), std::move(letter));
  // Walks from the oldest letter to the newest, so an erase doesn't shift the indexes still to
  // come. With 101 letters and an award waiting only in the last, index 99 goes and the loop ends.
  // Index 0, the new letter, is never dropped, and a list full of waiting awards grows past the
  // limit.
  for (size_t i = letters.size() - 1; i > 0 && letters.size() > Mailbox::kLettersKept; --i) {
    if (!letters[i].HasAwardWaiting()) letters.erase(letters.begin() + i);
  }
}

void Welcome(Caller& caller) {
  // This hook runs again on later days, so the flag is what keeps the gift to one.
  if (std::exchange(caller.account.Get<Mailbox>().isWelcomed, true)) return;
  SendLetter(caller.account, kWelcome, kWelcomeGift);
}

bool WantsAttention(Account& account) {
  MailHooks::RaiseOpening(account);
  return account.Get<Mailbox>().WantsAttention();
}

void LightRedDot(Caller& caller, AuthenticationReply& reply) {
  constexpr int kUnreadMail = 17;
  reply.parameters.SetSwitch(login_switches::kFirstWord, kUnreadMail, WantsAttention(caller.account));
}

void LightRedDotAfterRoom(Caller& caller, RoomReturnReply& reply) {
  reply.parameters.Set(OnQuitGameResMsg::kUnreadMail, WantsAttention(caller.account));
}

void SendLetterForScript(ControlCall& call) {
  Items awards;
  // Awards come as pairs of id and count: arguments 2 and 3 are the first, 4 and 5 the second.
  for (size_t i = 2; call.Has(i); i += 2) awards.push_back({call.At<int>(i), call.At<int64_t>(i + 1)});
  SendLetter(call.Who(), call.At<std::string>(1), awards);
}

Value SendRankingAwardForScript(ControlCall& call) {
  return SendRankingAward(call.Who(), {call.At<std::string>(1), call.At<int>(2), call.At<int>(3)},
                          {call.At<int>(4), call.At<int64_t>(5)});
}

const ArrivalHooks kHooks({.dayBegins = Welcome, .authenticating = LightRedDot, .backFromRoom = LightRedDotAfterRoom});
const Controls kControls = {{"send_letter", SendLetterForScript}, {"send_ranking_award", SendRankingAwardForScript}};

}  // namespace

bool Mailbox::WantsAttention() const {
  const auto isOpen = [](const MailedLetter& letter) { return !letter.isRead || letter.HasAwardWaiting(); };
  return std::ranges::any_of(letters, isOpen) || std::ranges::any_of(rankingLetters, &RankingLetter::HasAwardWaiting);
}

void SendLetter(Account& account, const std::string& text, const Items& awards) {
  // Checking all awards before an id is used up means that one bad award leaves no letter behind.
  std::ranges::for_each(awards, CheckMailable);
  Mailbox& mailbox = account.Get<Mailbox>();
  Deliver(mailbox.letters, {++mailbox.lastId, calendar::Now(), text, awards});
}

bool SendRankingAward(Account& account, const RankingPlace& place, const Item& award) {
  CheckMailable(award);
  std::vector<RankingLetter>& letters = account.Get<Mailbox>().rankingLetters;
  if (std::ranges::count(letters, place, &RankingLetter::place) > 0) return false;
  Deliver(letters, {place, award});
  return true;
}

void MailHooks::RaiseOpening(Account& account) {
  for (const Row& row : All()) {
    if (row.opening) row.opening(account);
  }
}

std::vector<MailHooks::Row>& MailHooks::All() {
  // Built at the first call, so hooks that are constants of other files can register whatever the
  // order of initialization.
  static std::vector<Row> all;
  return all;
}

}  // namespace localserver
