/*
 * Keeps each phone with one account and tells the client about it at login. Binding first checks
 * that the number is free, then spends the SMS code, and only then writes `BoundPhone`; the reward
 * is a separate step for the caller, after the binding. The hooks read the same record for the
 * login replies, and a ledger entry shows the number to the controls.
 */
#include "localserver/lobby/account/Phones.h"

#include "localserver/drive/Controls.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/account/SmsCodes.h"

namespace localserver {

namespace {

// Everyone may be asked to bind a phone until they have done so once.
void DescribePhone(Caller& caller, AuthenticationReply& reply) {
  // `kBoundUser` and `kHasPhone` are both 9 but count different things: a parameter, and a switch
  // in the fourth word.
  constexpr int kBoundUser = 9, kPasswordButton = 22, kVipPoints = 34, kHasPhone = 9;
  constexpr int kDaysWithoutReminder = 14;
  const BoundPhone& phone = caller.account.Get<BoundPhone>();
  reply.parameters.Set(kBoundUser, phone.isKnown ? caller.account.id : 0);
  reply.parameters.Set(kPasswordButton, 1);
  reply.parameters.Set(kVipPoints, phone.vipPoints);
  // With 14 days registered there is no reminder yet; with 15 there is. Unbinding clears only the
  // number, so `isKnown` keeps the reminder off.
  reply.parameters.SetSwitch(login_switches::kSecondWord, login_switches::kRemindsOfPhone,
                             !phone.isKnown && caller.account.DaysRegistered() > kDaysWithoutReminder);
  reply.parameters.SetSwitch(login_switches::kFourthWord, kHasPhone, !phone.number.empty());
}

void TellPhone(Caller& caller, LoginReply& reply) {
  reply.user.szFillPhoneNum = caller.account.Get<BoundPhone>().number;
}

Value PhoneOf(ControlCall& call) { return call.Who().Get<BoundPhone>().number; }

const ArrivalHooks kHooks({.loggingIn = TellPhone, .authenticating = DescribePhone});
const LedgerEntries kEntries = {{"phone", PhoneOf}};

}  // namespace

void CheckIsFree(LocalServer& server, const Account& account, const std::string& phone) {
  if (!IsPhone(phone)) throw Refusal("请输入有效手机号！");
  for (const Account* other : server.ledger.All()) {
    // Skips the account itself, so its own number counts as free.
    if (other != &account && other->Get<BoundPhone>().number == phone) {
      throw Refusal("该手机号已绑定其他账号，请换一个");
    }
  }
}

void BindPhone(LocalServer& server, Account& account, const std::string& phone, int codeType,
               const std::string& digits) {
  CheckIsFree(server, account, phone);
  server.Get<SmsCodes>().Spend(account, phone, codeType, digits);
  BoundPhone& bound = account.Get<BoundPhone>();
  bound.number = phone;
  bound.isKnown = true;
}

Items RewardBinding(Account& account, const Items& reward) {
  // Sets the flag and reads its old value in one step, so a second call returns before Grant.
  if (std::exchange(account.Get<BoundPhone>().isRewarded, true)) return {};
  return Grant(account, reward);
}

}  // namespace localserver
