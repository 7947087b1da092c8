/*
 * Keeps and checks the passwords, login keys and owners' identities of accounts. Passwords go to
 * the ledger, while the login key's hash and the identity stay in the account's Credentials.
 * Password and identity checks share one count per account in SlowChecks, which has to admit a
 * check before its hash is computed. An identity must be well-formed before its date of birth is
 * read, so KeepIdentity checks it first.
 */
#include "localserver/pages/Credentials.h"

#include "engine/core/Strings.h"
#include "localserver/Account.h"
#include "localserver/Calendar.h"
#include "localserver/Limits.h"
#include "localserver/Secrets.h"
#include "localserver/pages/Web.h"
#include "ui/forms/ZQ_RegexHelper.h"

namespace localserver {

namespace {

constexpr int kKeyLength = 20;  // the narrowest field that carries one

// What is asked of an account's password and identity, each time at the cost of a slow hash.
struct SlowChecks : State {
  struct OfAccount {
    Mistakes guesses;
    Pace pace;
  };
  std::map<int, OfAccount> byAccount;
};

// Call this right before a slow hash. The 20 a minute are for passwords and identities together,
// so asking for one uses up the other's share.
void CountSlowCheck(LocalServer& server, const Account& account) {
  constexpr int kMostAMinute = 20;
  if (!server.Get<SlowChecks>().byAccount[account.id].pace.Admits(kMostAMinute)) {
    throw Refusal("操作过于频繁，请稍后再试");
  }
}

// An identity number holds its owner's date of birth. 0 when the day has come.
int DayOfComingOfAge(const std::string& idNumber) {
  constexpr int kYears = 18;
  // The year stands at index 6, the month at 10 and the day at 12. From the digits 20100307 there
  // comes 7 March 2028, the day that is kept until it has come.
  const auto part = [&](int from, int length) { return str::Parse<int>(idNumber.substr(from, length)); };
  const DateTime birthday{part(6, 4) + kYears, part(10, 2), part(12, 2)};
  const int day = calendar::DayOf(birthday.LocalToUnixMs() / 1000);
  return day > calendar::Today() ? day : 0;
}

}  // namespace

void SetPassword(LocalServer& server, Account& account, std::string_view password) {
  server.ledger.SetPassword(account, password);
  account.Get<Credentials>().loginKeyHash.clear();
  server.Get<SlowChecks>().byAccount[account.id].guesses = {};
}

std::string IssueLoginKey(Account& account) {
  // Cut before it is hashed, because the client sends back the short key and IsLoginKey hashes
  // just that.
  const std::string key = secrets::NewToken().substr(0, kKeyLength);
  account.Get<Credentials>().loginKeyHash = secrets::HashToken(key);
  return key;
}

void CheckPassword(LocalServer& server, const Account& account, std::string_view password,
                   const std::string& complaint) {
  Mistakes& guesses = server.Get<SlowChecks>().byAccount[account.id].guesses;
  // During a lock neither the pace nor the hash is touched, and even the right password fails.
  if (guesses.SecondsLocked() == 0) {
    CountSlowCheck(server, account);
    const bool isRight = server.ledger.IsPassword(account, password);
    guesses.Count(isRight);
    if (isRight) return;
  }
  constexpr int kSecondsAMinute = 60;
  // Asked again, since the guess just counted may have begun a lock. Rounded up: 61 seconds give 2
  // minutes and 1 second gives 1, so 0 means that there is no lock.
  const int minutes = (guesses.SecondsLocked() + kSecondsAMinute - 1) / kSecondsAMinute;
  throw Refusal(minutes == 0 ? complaint : fmt::format("密码错误次数过多，请{}分钟后再试", minutes));
}

void CheckIdentity(const std::string& realName, const std::string& idNumber) {
  RefuseIf(str::Trim(realName).empty() ? "请输入真实姓名！" : ZQ_RegexHelper::CheckIDNumber(idNumber));
}

void KeepIdentity(Account& account, const std::string& realName, const std::string& idNumber) {
  CheckIdentity(realName, idNumber);
  Credentials& credentials = account.Get<Credentials>();
  credentials.realName = str::Trim(realName);
  // Lower case here and in IsIdentity, so that a final X matches however it was typed.
  credentials.identityHash = secrets::HashPassword(str::Lower(idNumber));
  credentials.adultFrom = DayOfComingOfAge(idNumber);
}

bool HasIdentity(const Account& account) { return !account.Get<Credentials>().identityHash.empty(); }

// An account without an identity has 0 here and counts as an adult's. Ask HasIdentity too where
// that matters.
bool IsAdult(const Account& account) { return account.Get<Credentials>().adultFrom <= calendar::Today(); }

bool IsIdentity(LocalServer& server, const Account& account, const std::string& realName, const std::string& idNumber) {
  const Credentials& credentials = account.Get<Credentials>();
  // A wrong name is turned down before the count, so it costs neither a hash nor a part of the
  // minute's share.
  if (!HasIdentity(account) || str::Trim(realName) != credentials.realName) return false;
  CountSlowCheck(server, account);
  return secrets::IsPassword(str::Lower(idNumber), credentials.identityHash);
}

}  // namespace localserver
