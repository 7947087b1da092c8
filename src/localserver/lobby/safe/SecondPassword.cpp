/*
 * Keeps an account's second password as a hash and answers the lobby's questions about it. A login
 * reply demands the password, a lobby message has it checked, and the guesses go to a counter of
 * mistakes that can lock further checks for a while. Handlers and control reach the same record of
 * the account, so they share its password and its lock.
 */
#include "localserver/lobby/safe/SecondPassword.h"

#include "localserver/Secrets.h"
#include "localserver/drive/Controls.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/account/ExchangeCodes.h"
#include "localserver/lobby/account/Phones.h"
#include "net/records/lobby/AccountRecords.h"

namespace localserver {

namespace {

// A password is set with the help of a phone, so whoever has one has been verified.
Bytes DescribeProtection(Caller& caller) {
  const SecondPassword& password = caller.account.Get<SecondPassword>();
  const bool isVerified = password.IsSet() || !caller.account.Get<BoundPhone>().number.empty();
  const BindCode& code = CurrentBindCode(caller);
  return XConvert::ToByte(BindCodeResDef{.szBindCode = code.code,
                                         .iBindStatus = isVerified,
                                         .iProtectLeftTime = password.SecondsLocked(),
                                         .ifVerification = isVerified,
                                         .iBindCodeLeftTime = code.SecondsLeft(),
                                         .iPwdState = password.IsSet()});
}

Bytes VerifyPassword(Caller& caller, const VerifyPresentPwdReqDef& request) {
  SecondPassword& password = caller.account.Get<SecondPassword>();
  const SecondPasswordResult result = password.Check(request.szPresentPwd.View());
  // The lock is read after the check, so the reply already tells of one that this very guess
  // began.
  return XConvert::ToByte(VerifyPresentPwdResDef{static_cast<int32_t>(result), password.SecondsLocked()});
}

// The client keeps the password only while it runs, so each start asks for it again.
void DemandPassword(Caller&, LoginReply& reply) { reply.user.needPwd = 1; }

void SetPasswordForScript(ControlCall& call) { call.Who().Get<SecondPassword>().Set(call.At<std::string>(1)); }

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::BIND_CODE, DescribeProtection},
                                 {ZQ_LbMsgType::VERIFY_PRESENT_PWD, VerifyPassword}};
const ArrivalHooks kHooks({.loggingIn = DemandPassword});
const Controls kControls = {{"set_second_password", SetPasswordForScript}};

}  // namespace

// Replacing the whole record also resets the guesses, which is what ends a lock.
void SecondPassword::Set(std::string_view password) { *this = {.hash = secrets::HashPassword(password)}; }

SecondPasswordResult SecondPassword::Check(std::string_view password) {
  using enum SecondPasswordResult;
  if (!IsSet()) return kNotSet;
  // While the lock lasts, even the right password gets this answer, and the guess isn't counted.
  if (SecondsLocked() > 0) return kLocked;
  // The prompt itself is answered as wrong before anything is counted, so it brings no lock
  // nearer.
  if (password == kSecondPasswordPrompt) return kWrong;
  const bool isRight = secrets::IsPassword(password, hash);
  guesses.Count(isRight);
  if (isRight) return kRight;
  // The mistake just counted may have begun a lock, so the lock is asked about again.
  return SecondsLocked() > 0 ? kLocked : kWrong;
}

}  // namespace localserver
