// The pages with which a player guards the account. Each repeats the rules of the client's form, and changes something
// only for who has the phone and its code.

#include "engine/core/Strings.h"
#include "engine/reflect/Json.h"
#include "localserver/Secrets.h"
#include "localserver/lobby/account/Phones.h"
#include "localserver/lobby/account/SmsCodes.h"
#include "localserver/lobby/safe/SecondPassword.h"
#include "localserver/pages/Credentials.h"
#include "localserver/pages/Web.h"
#include "net/records/lobby/AccountRecords.h"
#include "ui/forms/ZQ_RegexHelper.h"

namespace localserver {

namespace {

constexpr const char* kWrongOwner = "填写的信息与账号不符";

// What a player has proved on the way to a deletion. A new login begins that way afresh.
struct DeletionChecks : State {
  struct Proof {
    std::string tokenHash;
    bool identity = false;
    bool phone = false;
  };

  Proof& Of(const Account& account, const std::string& token) {
    Proof& proof = byAccount[account.id];
    const std::string hash = secrets::HashToken(token);
    if (proof.tokenHash != hash) proof = {hash};
    return proof;
  }

  std::map<int, Proof> byAccount;
};

// The form that has spent the account's last code. It holds passwords, and is hashed like one.
struct FormDone {
  std::string hash;
};

// A request with what all pages read of it.
struct Form {
  LocalServer& server;
  const HttpRequest& request;

  std::string operator[](const char* field) const { return request.Parameter(field); }
  int CodeType() const { return str::TryParse<int>(request.Parameter("codeType")).value_or(0); }
};

using Step = int (*)(Account& account, const Form& form);

void SpendCode(const Account& account, const Form& form, int type) {
  form.server.Get<SmsCodes>().Spend(account, form["phone"], type, form["messageCode"]);
}

bool IsOwnPhone(const Account& account, const std::string& phone) {
  const std::string& own = account.Get<BoundPhone>().number;
  return !own.empty() && own == phone;
}

// Only its owner learns that an account has no phone.
void CheckOwnerAndPhone(const Account& account, const std::string& realName, const Form& form) {
  const bool hasPhone = !account.Get<BoundPhone>().number.empty();
  if (hasPhone && !IsOwnPhone(account, form["phone"])) throw Refusal(kWrongOwner);
  if (!IsIdentity(form.server, account, realName, form["identityCard"])) throw Refusal(kWrongOwner);
  if (!hasPhone) throw Refusal("该账号没有绑定手机号，无法找回密码");
}

void CheckNewPassword(const std::string& password, const std::string& again) {
  RefuseIf(ZQ_RegexHelper::CheckVoskPassword(password));
  if (password != again) throw Refusal("两次设置的密码不一致");
}

// A new phone must be free, and any other purpose needs the phone that the account has.
int SendCode(Account& account, const Form& form) {
  const std::string phone = form["phone"];
  const bool hasPhone = !account.Get<BoundPhone>().number.empty();
  if (form.CodeType() == kCodeToBindPhone && !hasPhone) {
    CheckIsFree(form.server, account, phone);
  } else if (!IsOwnPhone(account, phone)) {
    throw Refusal("请使用已绑定的手机号");
  }
  form.server.Get<SmsCodes>().Send(account, phone, form.CodeType(), form.server.chance.Of("sms codes"));
  account.Get<FormDone>().hash.clear();
  return SafetyData::kDone;
}

template <int... types>
int SendCodeFor(Account& account, const Form& form) {
  if (((form.CodeType() != types) && ...)) throw Refusal("验证码类型错误");
  return SendCode(account, form);
}

int SendResetCode(Account& account, const Form& form) {
  CheckOwnerAndPhone(account, account.Get<Credentials>().realName, form);  // this form doesn't send the name yet
  return SendCodeFor<kCodeToResetPassword>(account, form);
}

int Bind(Account& account, const Form& form) {
  if (!account.Get<BoundPhone>().number.empty()) throw Refusal("您的账号已绑定手机号，请先解绑");
  CheckIdentity(form["realName"], form["identityCard"]);
  if (HasIdentity(account) && !IsIdentity(form.server, account, form["realName"], form["identityCard"])) {
    throw Refusal(kWrongOwner);
  }
  BindPhone(form.server, account, form["phone"], kCodeToBindPhone, form["messageCode"]);
  if (!HasIdentity(account)) KeepIdentity(account, form["realName"], form["identityCard"]);
  return SafetyData::kDone;
}

// Whoever is warned of the limit binds the account anew. It holds until an adult has.
void MakeRoomForAdult(Account& minors) {
  Credentials& credentials = minors.Get<Credentials>();
  credentials.realName.clear();
  credentials.identityHash.clear();
}

int Unbind(Account& account, const Form& form) {
  const std::string& realName = account.Get<Credentials>().realName;
  if (!IsOwnPhone(account, form["phone"]) || !IsIdentity(form.server, account, realName, form["identityCard"])) {
    throw Refusal(kWrongOwner);
  }
  SpendCode(account, form, kCodeToUnbindPhone);
  account.Get<BoundPhone>().number.clear();
  if (!IsAdult(account)) MakeRoomForAdult(account);
  return SafetyData::kDone;
}

int ChangePassword(Account& account, const Form& form) {
  CheckNewPassword(form["password"], form["confirmPassword"]);
  if (!IsOwnPhone(account, form["phone"])) throw Refusal(kWrongOwner);
  CheckPassword(form.server, account, form["oldPassword"], "旧密码错误");
  SpendCode(account, form, kCodeToChangePassword);
  SetPassword(form.server, account, form["password"]);
  return SafetyData::kDone;
}

int SetSecondPassword(Account& account, const Form& form) {
  RefuseIf(ZQ_RegexHelper::CheckVoskPassword(form["presentPwd"]));
  if (!IsOwnPhone(account, form["phone"])) throw Refusal(kWrongOwner);
  SpendCode(account, form, kCodeForSecondPassword);
  account.Get<SecondPassword>().Set(form["presentPwd"]);
  return SafetyData::kDone;
}

// Whoever is logged in with the old password is logged out.
int ResetPassword(Account& account, const Form& form) {
  CheckNewPassword(form["password"], form["confirmPassword"]);
  CheckOwnerAndPhone(account, form["realName"], form);
  SpendCode(account, form, kCodeToResetPassword);
  SetPassword(form.server, account, form["password"]);
  form.server.LogIn(account);
  return SafetyData::kDone;
}

int CheckOwner(Account& account, const Form& form) {
  if (!HasIdentity(account)) throw Refusal("您的账号还没有实名认证，请先在大厅点“绑定账号”完善资料");
  if (!IsIdentity(form.server, account, form["realName"], form["identityCard"])) throw Refusal(kWrongOwner);
  form.server.Get<DeletionChecks>().Of(account, form["userToken"]).identity = true;
  return account.Get<BoundPhone>().number.empty() ? SafetyData::kDone : SafetyData::kPhoneIsNext;
}

int CheckPhone(Account& account, const Form& form) {
  if (!IsOwnPhone(account, form["phone"])) throw Refusal(kWrongOwner);
  SpendCode(account, form, kCodeToBindPhone);
  form.server.Get<DeletionChecks>().Of(account, form["userToken"]).phone = true;
  return SafetyData::kDone;
}

// Nothing of the owner stays, and no login finds the account again.
int Delete(Account& account, const Form& form) {
  const DeletionChecks::Proof& proof = form.server.Get<DeletionChecks>().Of(account, form["userToken"]);
  const bool hasPhone = !account.Get<BoundPhone>().number.empty();
  if (!proof.identity || (hasPhone && !proof.phone)) throw Refusal("请先完成身份验证");
  account.name = account.nickName = fmt::format("deleted_{}", account.id);
  account.Get<Credentials>() = {};
  account.Get<BoundPhone>() = {};
  form.server.ledger.SetPassword(account, "");
  form.server.LogIn(account);
  return SafetyData::kDone;
}

// A form that has spent its code is granted when it comes again, since then its answer was lost.
template <Step step>
int Once(Account& account, const Form& form) {
  std::string text = form.request.path;
  for (const auto& [name, value] : form.request.parameters) text += fmt::format("\n{}={}", name, value);
  const std::string& last = account.Get<FormDone>().hash;
  if (!last.empty() && secrets::IsPassword(text, last)) return SafetyData::kDone;
  const int result = step(account, form);
  account.Get<FormDone>().hash = secrets::HashPassword(text);
  return result;
}

HttpAnswer Run(Step step, Account* account, const Form& form, const char* withoutAccount) {
  SafetyData answer;
  try {
    if (!account) throw Refusal(withoutAccount);
    answer.resultType = step(*account, form);
  } catch (const Refusal& refusal) {
    form.server.ledger.Undo();
    answer = {.errorMsg = refusal.what()};
  }
  return {.body = ToJsonText(answer), .contentType = "application/json"};
}

template <Step step>
HttpAnswer ForOwner(LocalServer& server, const HttpRequest& request) {
  return Run(step, OwnerOf(server, request), {server, request}, "登录已失效，请重新登录");
}

// Of an account that isn't logged in. A name that nobody has is answered like a wrong owner.
template <Step step>
HttpAnswer ByName(LocalServer& server, const HttpRequest& request) {
  return Run(step, server.ledger.FindByName(request.Parameter("nickName")), {server, request}, kWrongOwner);
}

const Pages kPages = {
    {"/safety/sendMessageCodeB.do",
     ForOwner<SendCodeFor<kCodeToBindPhone, kCodeToUnbindPhone, kCodeForSecondPassword>>},
    {"/safety/sendMessageCodeM.do", ForOwner<SendCodeFor<kCodeToChangePassword>>},
    {"/safety/sendMessageCodeF.do", ByName<SendResetCode>},
    {"/safety/bindUserInfo.do", ForOwner<Once<Bind>>},
    {"/safety/unBindUserInfo.do", ForOwner<Unbind>},
    {"/safety/modPwd.do", ForOwner<Once<ChangePassword>>},
    {"/safety/forgetp.do", ByName<Once<ResetPassword>>},
    {"/safety/handlePresentPassword.do", ForOwner<Once<SetSecondPassword>>},
    {"/safety/checkIdentity.do", ForOwner<CheckOwner>},
    {"/safety/checkPhone.do", ForOwner<CheckPhone>},
    {"/safety/dAccount.do", ForOwner<Delete>},
};

}  // namespace

}  // namespace localserver
