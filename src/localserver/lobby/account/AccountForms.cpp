// The forms of the message channel with which a player gives the account a name, an owner and a phone. Whoever has
// missed the answer sends the form again: then it succeeds once more, and pays nothing.

#include "data/rules/Guests.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/lobby/account/Phones.h"
#include "localserver/lobby/account/SmsCodes.h"
#include "localserver/pages/Credentials.h"
#include "localserver/pages/PictureCodes.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/ActivityRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "ui/forms/ZQ_RegexHelper.h"

namespace localserver {

namespace {

// The results that tell apart the forms of one type.
enum FilledForm { kCompletion, kCertification, kNickname };

// Both rewards go through the one flag that RewardBinding sets, so whichever of the two is paid
// first uses it up for the other.
const Items kCompletionReward = {{kGold, 50'000}, {kGems, 50}};
// A completion gives no VIP points, since the client counts those twice.
const Items kPhoneReward = {{kGold, 30'000}, {kGems, 30}};
// Six points, in the unit of `BoundPhone::vipPoints`.
constexpr int kVipPointsForPhone = 6 * kOnePoint;

bool IsGuest(const Account& account) { return ZQ_RegexHelper::JudgeIsTourist(account.name); }

// An empty phone matches nothing. Otherwise an account without a phone would count as bound to an
// empty field, and Complete would take a first form for a repeated one.
bool IsBoundTo(const Account& account, std::string_view phone) {
  return !phone.empty() && account.Get<BoundPhone>().number == phone;
}

// Nicknames are compared exactly, and the account's own is passed over, so sending the same one
// again succeeds. Nothing is written until every check has passed.
void TakeNickname(Caller& caller, const std::string& typed) {
  const std::string nickname(str::Trim(typed));  // the rule would let a last line feed pass
  RefuseIf(ZQ_RegexHelper::CheckNickname(nickname));
  for (const Account* other : caller.server.ledger.All()) {
    if (other != &caller.account && other->nickName == nickname) throw Refusal("该昵称已被使用，请换一个");
  }
  caller.account.nickName = nickname;
}

Bytes ChangeNickname(Caller& caller, const std::string& nickname) {
  TakeNickname(caller, nickname);
  return XConvert::ToByte(FillAccountMsgResDef{.iResult = kNickname, .nickName = caller.account.nickName});
}

// The first identity is kept. Later forms only have to agree with it and change nothing, which
// lets a repeated form through. The hidden number is accepted without comparing the name;
// replacing an owner is left to ChangeOwner.
void TakeOwner(Caller& caller, const FillAccountMsgReqDef& request) {
  Account& account = caller.account;
  if (!HasIdentity(account)) return KeepIdentity(account, request.realName, request.idCard);
  if (request.idCard == kHiddenIdNumber) return;  // the client has no more than that
  if (!IsIdentity(caller.server, account, request.realName, request.idCard)) throw Refusal("您的账号已完成实名认证");
}

// Replies with the name that the account holds rather than the typed one, and with the hidden
// number, which TakeOwner accepts when the client sends it back.
Bytes Certify(Caller& caller, const FillAccountMsgReqDef& request) {
  TakeOwner(caller, request);
  return XConvert::ToByte(FillAccountMsgResDef{.iResult = kCertification,
                                               .nickName = caller.account.Get<Credentials>().realName,
                                               .oldNickName = kHiddenIdNumber});
}

// A named account sends its own name again, with something that only stands for its password. A guest's device keeps
// its key, so that it gets in even if the answer is lost.
void TakeNameAndPassword(Caller& caller, const FillAccountMsgReqDef& request) {
  if (!IsGuest(caller.account)) {
    if (request.account != caller.account.name) throw Refusal("账号不能更改");
    return;
  }
  // Both rules and the search for the name come before the first change, so a refusal by any of
  // them leaves the guest's name and password as they were.
  RefuseIf(ZQ_RegexHelper::CheckVoskAccount(request.account));
  RefuseIf(ZQ_RegexHelper::CheckVoskPassword(request.pwd));
  if (caller.server.ledger.FindByName(request.account)) throw Refusal("该账号已被注册，请换一个");
  caller.account.name = request.account.Get();
  caller.server.ledger.SetPassword(caller.account, request.pwd.Get());
}

// One that was typed anew wouldn't be the account's, whatever a success said.
void CheckPasswordAgain(Caller& caller, const std::string& password) {
  if (password == Settings::Get("placeholder_password")) return;  // a named account's
  CheckPassword(caller.server, caller.account, password, "您的账号资料已完善，密码是您上次填写的");
}

// Handles a first completion and its repetition. A guest who sends a new name and phone isn't yet
// known by them, so the form takes the long way. Once that has succeeded, the same form finds both
// on the account: it needs no SMS code, only the password again, and answers with no awards.
Bytes Complete(Caller& caller, const FillAccountMsgReqDef& request) {
  Account& account = caller.account;
  std::vector<MonsterGameAwardInfo> awards;
  const bool isAgain = request.account == account.name && IsBoundTo(account, request.moboleNum);
  // Read before TakeNameAndPassword renames the account. In a repeated form the name no longer
  // tells, so that counts as a guest's too.
  const bool wasGuest = isAgain || IsGuest(account);
  // Looks at the number, not at `isKnown`, so an account whose phone was unbound may complete its
  // data again.
  if (!isAgain && !account.Get<BoundPhone>().number.empty()) throw Refusal("您的账号资料已完善");
  TakeNickname(caller, request.nickName);
  TakeOwner(caller, request);
  if (isAgain) {
    CheckPasswordAgain(caller, request.pwd.Get());
  } else {
    TakeNameAndPassword(caller, request);
    // The code is spent after the nickname, owner, name and password have passed, so a mistake in
    // those doesn't cost the player the code.
    BindPhone(caller.server, account, request.moboleNum, kCodeToJoinPhone, request.mobileNode);
    awards = RecordsOf<MonsterGameAwardInfo>(RewardBinding(account, kCompletionReward));
  }
  // `awardSize` must equal the number of records appended behind the fixed part; it is 0 for a
  // repeated form and for an account that was paid before.
  return XConvert::ToByte(FillAccountMsgResDef{.iResult = kCompletion,
                                               .needResetAccount = wasGuest,
                                               .nickName = account.name,
                                               .oldNickName = rules::GuestName(account.id),
                                               .bindUserId = account.id,
                                               .showNickName = account.nickName,
                                               .awardSize = static_cast<int32_t>(awards.size())},
                          awards);
}

// The filled fields decide which form it is, in this order: an account name means a completion
// even if an owner is there too, a real name or ID number means a certification, and anything else
// is a nickname.
Bytes FillAccount(Caller& caller, const FillAccountMsgReqDef& request) {
  if (!request.account.empty()) return Complete(caller, request);
  const bool hasOwner = !request.realName.empty() || !request.idCard.empty();
  return hasOwner ? Certify(caller, request) : ChangeNickname(caller, request.nickName);
}

Bytes ChangeOwner(Caller& caller, const ReBindIdCardReq& request) {
  constexpr int kAccepted = 1;
  const auto isOwner = [&](const std::string& name, const std::string& idNumber) {
    return IsIdentity(caller.server, caller.account, name, idNumber);
  };
  // The new identity also opens the way: if the first answer was lost, the account already holds
  // the new owner, and the old one in the repeated form no longer matches.
  if (!isOwner(request.oldRealName, request.oldIdCrad) && !isOwner(request.newRealName, request.newIdCrad)) {
    throw Refusal("旧身份信息不正确");
  }
  // IsAdult judges the account, not the request, so the new identity has to be stored before it is
  // asked.
  KeepIdentity(caller.account, request.newRealName, request.newIdCrad);
  if (!IsAdult(caller.account)) throw Refusal("新的身份证未满18周岁，不能更换");
  return XConvert::ToByte(ReBindIdCardRes{.identityType = kAccepted});
}

// Some forms show a picture first, and send its session.
Bytes SendCode(Caller& caller, const SendSmsMsgReqDef& request) {
  PictureCodes& pictures = caller.server.Get<PictureCodes>();
  if (request.sendType != kCodeToJoinPhone) throw Refusal("验证码类型错误");
  // An empty session means a form without a picture, which needs no picture code.
  if (!request.sessionId.empty() && !pictures.IsRight(request.sessionId, request.code)) {
    throw Refusal("图片验证码不正确，请重新输入");
  }
  CheckIsFree(caller.server, caller.account, request.mobile);
  caller.server.Get<SmsCodes>().Send(caller.account, request.mobile, request.sendType,
                                     caller.server.chance.Of("sms codes"));
  // Comes after Send, so the picture isn't used up when the phone or the sending is refused.
  pictures.Spend(request.sessionId);
  return XConvert::ToByte(SendSmgMsgResDef{});
}

// Left empty, it stands for a success that pays nothing.
struct PhoneBinding {
  std::vector<MonsterGameAwardInfo> awards;
  int vipPoints = 0;
};

// Shared by both binding messages. The account's own phone must be recognised before the check for
// a bound one, or a repeated form would be refused instead of succeeding without pay.
PhoneBinding JoinPhone(Caller& caller, const std::string& phone, const std::string& code) {
  Account& account = caller.account;
  if (IsGuest(account)) throw Refusal("请先在大厅点“绑定账号”完善资料");
  if (IsBoundTo(account, phone)) return {};
  if (!account.Get<BoundPhone>().number.empty()) throw Refusal("您的账号已绑定手机号");
  BindPhone(caller.server, account, phone, kCodeToJoinPhone, code);
  const Items paid = RewardBinding(account, kPhoneReward);
  // An account that was paid before, say one that unbound its phone and binds another, gets the
  // phone but neither awards nor VIP points again.
  if (paid.empty()) return {};
  account.Get<BoundPhone>().vipPoints = kVipPointsForPhone;
  RaiseRechargeTotal(account, kVipPointsForPhone);
  return {RecordsOf<MonsterGameAwardInfo>(paid), kVipPointsForPhone};
}

// Here the VIP points follow the awards as a record of their own; BindDesktopAccount sends them as
// a field of the fixed part.
Bytes BindTelephone(Caller& caller, const BindTelphoneReq& request) {
  const auto [awards, vipPoints] = JoinPhone(caller, request.phone, request.verificationCode);
  return XConvert::ToByte(
      BindTelphoneRes{.bindUserId = caller.account.id, .awardSize = static_cast<int32_t>(awards.size())}, awards,
      BindTelphone_VipPt{vipPoints});
}

Bytes BindDesktopAccount(Caller& caller, const BindPcUserIdReqDef& request) {
  const auto [awards, vipPoints] = JoinPhone(caller, request.phone, request.phoneNode);
  return XConvert::ToByte(
      BindPcUserIdResDef{
          .addVipPt = vipPoints, .bindUserId = caller.account.id, .awardSize = static_cast<int32_t>(awards.size())},
      awards);
}

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::FILL_ACCOUNT, FillAccount},
    {ZQ_LbMsgType::HANDLE_REBIND_IDCRAD, ChangeOwner},
    {ZQ_LbMsgType::SEND_SMS_REQ, SendCode},
    {ZQ_LbMsgType::HANDLE_BIND_TELPHONE, BindTelephone},
    {ZQ_LbMsgType::BIND_PC_USER_ID, BindDesktopAccount},
};

}  // namespace

}  // namespace localserver
