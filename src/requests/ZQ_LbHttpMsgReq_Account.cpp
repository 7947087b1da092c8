/*
 * Builds the lobby requests that deal with the account: SMS and picture codes, phone and identity
 * binding, profile completion, redeem codes and comment rewards. Each method passes its own
 * parameters to REPLACEABLE first, then fills one record and sends it under one message type. No
 * method waits for an answer or hands a result back to its caller. Several text fields go through
 * Cut on the way into the record, with a limit chosen per field. The rest travel exactly as the
 * caller gave them.
 */
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "net/DispatcherUtil.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using Type = ZQ_LbMsgType;

namespace {

// The limit counts bytes, not characters, so non-ASCII text reaches it sooner: seven three-byte
// UTF-8 characters take 21 bytes and already exceed the 19 given to a nickname.
std::string Cut(const std::string& text, int bytes) { return Stringutil::CutString(text, bytes); }

}  // namespace

void ZQ_LbHttpMsgReq::SendSmsReq(int sendType, const std::string& phone, const std::string& sessionId,
                                 const std::string& code) {
  REPLACEABLE(sendType, phone, sessionId, code);
  // Only the code is limited here, to 8 bytes; phone and sessionId go out at full length.
  HttpSendMsg(Type::SEND_SMS_REQ,
              SendSmsMsgReqDef{.sendType = sendType, .mobile = phone, .sessionId = sessionId, .code = Cut(code, 8)});
}

void ZQ_LbHttpMsgReq::GetPictureVerificationCodeReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GET_PICTURE_VERIFICATION_CODE, PictureVerificationCodeReq{});
}

void ZQ_LbHttpMsgReq::SendGetNickNameReq(int iUserID) {
  REPLACEABLE(iUserID);
  HttpSendMsg(Type::GET_NICKNAME, GetNickNameReqDef{.iUserID = iUserID});
}

void ZQ_LbHttpMsgReq::SendChangeIconReq(int iconType) {
  REPLACEABLE(iconType);
  HttpSendMsg(Type::CHANGE_ICON, ChangeIconReqDef{.iconType = iconType});
}

void ZQ_LbHttpMsgReq::SendBindCodeReq() {
  REPLACEABLE();
  HttpSendMsg(Type::BIND_CODE, BindCodeReqDef{});
}

void ZQ_LbHttpMsgReq::SendVerifyPresentPwdReq(const std::string& szPresentPwd) {
  REPLACEABLE(szPresentPwd);
  HttpSendMsg(Type::VERIFY_PRESENT_PWD, VerifyPresentPwdReqDef{.szPresentPwd = szPresentPwd});
}

// Takes no reason from the caller: ZQ_GlobalData::g_iKickOutReason must already hold the right
// value, since it is both logged and sent.
void ZQ_LbHttpMsgReq::SendFreezeAccountReq() {
  REPLACEABLE();
  Log::Info("SendFreezeAccountReq for reason: {}", ZQ_GlobalData::g_iKickOutReason);
  HttpSendMsg(Type::FREEZE_ACCOUNT, FreezeAccountReqDef{.iFreezeReason = ZQ_GlobalData::g_iKickOutReason});
}

void ZQ_LbHttpMsgReq::bindPcUserId(const std::string& phone, const std::string& telNode) {
  REPLACEABLE(phone, telNode);
  HttpSendMsg(Type::BIND_PC_USER_ID, BindPcUserIdReqDef{.phone = phone, .phoneNode = telNode});
}

void ZQ_LbHttpMsgReq::SendBindTelphoneReq(const std::string& phone, const std::string& verification) {
  REPLACEABLE(phone, verification);
  HttpSendMsg(Type::HANDLE_BIND_TELPHONE,
              BindTelphoneReq{.phone = Cut(phone, 12), .verificationCode = Cut(verification, 12)});
}

void ZQ_LbHttpMsgReq::SendFillAccountReq(const std::string& nickName, const std::string& pwd,
                                         const std::string& realName, const std::string& idCard,
                                         const std::string& mobileNode, const std::string& phone,
                                         const std::string& account) {
  REPLACEABLE(nickName, pwd, realName, idCard, mobileNode, phone, account);
  // Built once so that both routes below carry the same shortened fields. Designated initialisers
  // must follow the order in which the record declares its members, so a new field has to be
  // slotted in at its declared place.
  const FillAccountMsgReqDef form{.nickName = Cut(nickName, 19),
                                  .pwd = Cut(pwd, 32),
                                  .realName = Cut(realName, 42),
                                  .idCard = Cut(idCard, 20),
                                  .mobileNode = Cut(mobileNode, 12),
                                  .moboleNum = Cut(phone, 12),
                                  .account = Cut(account, 20)};
  // Inside the game the form has to take the in-game sender; the message type and the record stay
  // the same.
  ZQ_GlobalData::IsInZQGame() ? HttpSendMsgInGame(Type::FILL_ACCOUNT, form) : HttpSendMsg(Type::FILL_ACCOUNT, form);
}

// The caller fills the whole record, and nothing is shortened on the way, unlike in
// SendFillAccountReq.
void ZQ_LbHttpMsgReq::SendReBindIdCardReq(const ReBindIdCardReq& msgReq) {
  REPLACEABLE(msgReq);
  HttpSendMsg(Type::HANDLE_REBIND_IDCRAD, msgReq);
}

void ZQ_LbHttpMsgReq::SendExchangeCodeReq(const std::string& szExchangeCode) {
  REPLACEABLE(szExchangeCode);
  HttpSendMsg(Type::EXCHANGE_CODE, ExchangeCodeReqDef{.szExchangeCode = Cut(szExchangeCode, 20)});
}

// Goes through DispatcherUtil instead of HttpSendMsg, so a change to the HTTP senders does not
// cover this request.
void ZQ_LbHttpMsgReq::SendCommentRewardReq() {
  REPLACEABLE();
  DispatcherUtil::SendMsg(Type::COMMENT_SUCCESS, CommentRewardReqDef{});
}

void ZQ_LbHttpMsgReq::IosCommentReq(int yesOrNo) {
  REPLACEABLE(yesOrNo);
  HttpSendMsg(Type::GET_IOS_COMMENT_AWARD, IOSCommentReqDef{.yesOrNo = yesOrNo});
}
