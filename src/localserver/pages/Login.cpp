// Registering and logging in.

#include "data/rules/Guests.h"
#include "data/rules/Newcomers.h"
#include "engine/core/Strings.h"
#include "engine/host/CheckedSetting.h"
#include "localserver/Limits.h"
#include "localserver/Secrets.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/pages/Credentials.h"
#include "localserver/pages/PictureCodes.h"
#include "localserver/pages/Web.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/login/LoginRecords.h"
#include "ui/forms/ZQ_RegexHelper.h"

namespace localserver {

namespace {

// The kinds of identity. Only an adult's is accepted as it is.
constexpr int kAdult = 1, kMinor = 2;
constexpr int kPlayersMayCall = 1;  // their messages appear on the rooms' broadcast bar

// Lets accounts without an identity buy too; LogIn passes it on as `canInfull`.
const SwitchSetting kGuestsMayBuy("guests_may_buy");

constexpr const char* kWrongLogin = "账号或密码错误";

// The account has just the hash, so the key that was sent is hashed as well before the two are
// compared. SetPassword empties the stored hash, after which no earlier key fits.
bool IsLoginKey(const Account& account, std::string_view key) {
  return secrets::Equal(secrets::HashToken(key), account.Get<Credentials>().loginKeyHash);
}

// Anybody can have guests registered, so they come only at a certain pace.
constexpr int kGuestsAMinute = 30;
// One pace for the whole server, not one for each sender: the 31st guest within a minute is
// refused, whoever asks.
struct GuestsArriving : State {
  Pace pace;
};

// Reads nothing, since the two requests of this type differ. Nobody ever types a guest's password, so it has none.
Bytes RegisterGuest(Visitor& visitor) {
  if (!visitor.server.Get<GuestsArriving>().pace.Admits(kGuestsAMinute))
    throw Refusal("现在进入的游客太多，请一分钟后再试");
  // A guest's name is made from the account's id, which exists only after registering. Until the
  // next line a random token serves as the name, which no other account can be expected to have.
  Account& account = *visitor.server.ledger.Register(secrets::NewToken(), "");
  account.name = account.nickName = rules::GuestName(account.id);
  return XConvert::ToByte(
      AppQuickRegResDef{.userName = account.name, .pwd = IssueLoginKey(account), .userId = account.id});
}

// The answer is a head with the picture's size, session id and number of bytes, followed by the
// PNG itself. The client sends the session id back with the digits in Register.
Bytes ShowPictureCode(Visitor& visitor) {
  const auto [sessionId, png] = visitor.server.Get<PictureCodes>().Issue(visitor.server.chance.Of("picture codes"));
  const PictureVerificationCodeRes head{PictureCodes::kWidth, PictureCodes::kHeight, sessionId,
                                        static_cast<int>(png.size())};
  return XConvert::ToByte(head, AsBytes(png));
}

// The picture's code is checked first but spent only once the account exists. A player who is
// refused for a bad name, password or identity, or for a name already taken, can correct the form
// and send it again with the same picture.
Bytes Register(Visitor& visitor, const RegWithDetailReqDef& request) {
  PictureCodes& codes = visitor.server.Get<PictureCodes>();
  if (!codes.IsRight(request.sessionId, request.code)) throw Refusal("验证码不正确，请重新输入，或点击图片更换");
  RefuseIf(ZQ_RegexHelper::CheckVoskAccount(request.userName));
  RefuseIf(ZQ_RegexHelper::CheckVoskPassword(request.pwd));
  CheckIdentity(request.realName, request.idCard);
  // Null when the name is taken.
  Account* account = visitor.server.ledger.Register(request.userName, request.pwd);
  if (!account) throw Refusal("该账号已被注册，请换一个");
  codes.Spend(request.sessionId);
  KeepIdentity(*account, request.realName, request.idCard);
  // KeepIdentity has to come first: until then IsAdult says yes for a new account, and no minor
  // would get the additional gold. It is added only to an account that began with exactly the
  // newcomers' gold.
  if (account->gold == rules::kNewcomersGold && !IsAdult(*account)) account->gold += rules::kMoreGoldForMinors;
  return XConvert::ToByte(
      RegWithDetailResDef{.userName = account->name, .pwd = IssueLoginKey(*account), .userId = account->id});
}

// A guest who has completed the account, but missed the answer, still comes with the old name and its key.
Account* FindByAnyName(Ledger& ledger, const std::string& name) {
  if (Account* account = ledger.FindByName(name)) return account;
  // The number in a guest's name is the account's id, so the account is found even after its name
  // has changed. That proves nothing yet; AccountOfKey still asks for the key.
  const std::optional<int> guest = rules::GuestNumber(name);
  return guest ? ledger.Find(*guest) : nullptr;
}

// An unknown name and a wrong key get the same error code. Only the text differs, by whether the
// name has a guest's form: a guest has no password to fall back on and must start anew, others are
// sent to the password.
Account& AccountOfKey(Visitor& visitor, const std::string& name, std::string_view key) {
  Account* account = FindByAnyName(visitor.server.ledger, name);
  if (account && IsLoginKey(*account, key)) return *account;
  throw Refusal(LoginError::kUnknownKey, rules::GuestNumber(name) ? "这台服务器上没有该游客，\n请点击“游客登录”重新开始"
                                                                  : "保存的登录信息已失效，请用账号和密码登录");
}

// Looks for the current name only. The former name of a guest works with a saved key, not with a
// password.
Account& AccountOfPassword(Visitor& visitor, const std::string& name, std::string_view password) {
  Account* account = visitor.server.ledger.FindByName(name);
  if (!account) throw Refusal(kWrongLogin);
  CheckPassword(visitor.server, *account, password, kWrongLogin);
  return *account;
}

Bytes LogIn(Visitor& visitor, const AppLoginReqDef& request) {
  // The kind may come with kFirst added to it, which the remainder takes off again.
  const bool typed = request.isPwdGetFromPhone % LoginKind::kFirst == LoginKind::kTyped;
  // The same field of the request holds a typed password or a saved key, and the kind decides
  // which of the two checks reads it. Both throw on failure, so from here on the account is the
  // visitor's.
  Account& account = (typed ? AccountOfPassword : AccountOfKey)(visitor, request.szUserName, request.pwd);
  Credentials& credentials = account.Get<Credentials>();
  // A typed password yields a new key, which voids the one saved on another device; a login by key
  // gets its own key back and leaves it valid. A guest who comes with a former name finds that
  // name in `needDelete`. `isNewer` is true at the first login alone, since the count is read
  // before it rises.
  LoginReply reply{
      .user = {.userId = account.id,
               .userToken = visitor.server.LogIn(account),
               .nickName = account.name,
               .pwd = typed ? IssueLoginKey(account) : request.pwd.Get(),
               .szIdCard = HasIdentity(account) ? kHiddenIdNumber : "",
               .szRealName = credentials.realName,
               .showHH = kPlayersMayCall,
               .canInfull = HasIdentity(account) || kGuestsMayBuy.IsOn(),
               .needDelete = account.name == request.szUserName ? "" : request.szUserName.Get(),
               .isNewer = credentials.logins++ == 0},
      .tail = {.bet = 1, .identityType = IsAdult(account) ? kAdult : kMinor, .name = {credentials.realName}}};
  Caller caller{visitor, account};
  // Lets other features fill in their parts of the reply, such as the price of a VIP's draw. The
  // number of games is taken after that, so that it agrees with the list that is sent.
  ArrivalHooks::Raise(&ArrivalHooks::Row::loggingIn, caller, reply);
  reply.user.smallGameSize = reply.gameIds.size();
  return XConvert::ToByte(AppLoginResDef{.iHadFill = !credentials.realName.empty()}, reply.user, reply.gameIds,
                          reply.tail);
}

// Completes the account of a player who is known by a saved key, not by a password. The key stays
// valid, so the client can go on with it.
Bytes FillRealName(Visitor& visitor, const FillAccountMsgReqDef& request) {
  Account& account = AccountOfKey(visitor, request.nickName, request.pwd);
  KeepIdentity(account, request.realName, request.idCard);
  // The two name fields carry something else here: the real name, and the asterisks that stand for
  // the identity number.
  return XConvert::ToByte(
      FillAccountMsgResDef{.iResult = 1, .nickName = request.realName, .oldNickName = kHiddenIdNumber});
}

Bytes CheckVersion(Visitor&) { return XConvert::ToByte(VersionCheckResDef{}); }

// There are no telephones and no channels here.
constexpr const char* kNoSuchWay = "本地服务器不支持这种登录方式";

Bytes RefuseWay(Visitor&) { throw Refusal(kNoSuchWay); }

// Channels ask by a page instead of a message, so the refusal is a JSON body with code 0 and not a
// thrown Refusal.
HttpAnswer RefuseChannel(LocalServer&, const HttpRequest&) {
  return {.body = fmt::format(R"({{"code":0,"message":"{}"}})", kNoSuchWay), .contentType = "application/json"};
}

// Ways of logging in that this server doesn't offer are listed too, so that the player gets an
// explanation.
const LoginHandlers kHandlers = {
    {ZQ_LoginMsgType::VERSION_CHECK, CheckVersion},
    {ZQ_LoginMsgType::HANDLE_REGISTER, RegisterGuest},
    {ZQ_LoginMsgType::APP_USER_LOGIN, LogIn},
    {ZQ_LoginMsgType::REGISTER_WITH_DETAIL, Register},
    {ZQ_LbMsgType::GET_PICTURE_VERIFICATION_CODE, ShowPictureCode},
    {ZQ_LbMsgType::FILL_ACCOUNT, FillRealName},
    {ZQ_LoginMsgType::USER_LOGIN, RefuseWay},
    {ZQ_LoginMsgType::LOBBY_HTTP_FIND_ACCOUNT, RefuseWay},
    {ZQ_LoginMsgType::ONE_KEY_LOGIN, RefuseWay},
};

// Apart from the refused channels, these are fixed answers that read neither the request nor an
// account.
const Pages kPages = {
    {"/version/getUpdateInfo.do",
     [](LocalServer&, const HttpRequest&) { return HttpAnswer{R"({"updateState":"0"})"}; }},
    {"/sdk/sdkLoginCheck.do", RefuseChannel},
    {"/sdk/touristCheck.do", RefuseChannel},
    {"/sdk/bindFlag.do", [](LocalServer&, const HttpRequest&) { return HttpAnswer{"0"}; }},
    {"/sdk/reportDevice.do", [](LocalServer&, const HttpRequest&) { return HttpAnswer{}; }},
};

}  // namespace

}  // namespace localserver
