#include "net/http/HttpStages.h"

#include "app/CenterServerManage.h"
#include "app/GlobalData.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "net/HeadOf.h"
#include "net/http/HexUtil.h"
#include "platform/PlatformAPI.h"

namespace {

constexpr int kResetPasswordType = 1005;
constexpr int kPlatformsPerLanguage = 10;

// The server's epoch is that of a clock in China.
int32_t TimeStamp() {
  const int64_t epoch = DateTime{.hour = 8}.UtcToUnixMs();
  return static_cast<int32_t>((Clock::LocalNow().UtcToUnixMs() - epoch) / 1000);
}

// What both signing stages say alike.
SignedRequest RequestFrom(ByteView message) {
  SignedRequest request;
  request.client.msgType = HeadOf<LBMsgHeadDef>(message).iMsgType;
  request.client.timestamp = TimeStamp();
  request.client.iPlatform = CenterServerManage::m_iLoginType;
  request.client.iAgentID = CenterServerManage::m_iAgentID;
  request.body = CopyOf(message.subspan(sizeof(LBMsgHeadDef)));
  return request;
}

Bytes SignedReset(const ResetPwdReqDef& record) {
  return SignedRequest::WithSignature(XConvert::ToByte(VOSK_HEAD{kResetPasswordType, TimeStamp()}, record));
}

}  // namespace

void HttpLogicDataPackDefault::Pack(Bytes& pData, int iMsgType) {
  auto head = HeadOf<LBMsgHeadDef>(pData);
  head.iMsgType = iMsgType;
  head.iUserID = m_iUserID;
  head.szUserToken = m_szUserToken;
  XConvert::Write(head, pData.data());
}

Bytes ZQ_HttpAesDecMd5::Encrypt(Bytes data) {
  SignedRequest request = RequestFrom(data);
  request.session = {ZQ_GlobalData::m_iUserId, ZQ_GlobalData::m_szUserToken};
  request.client.szMac = PlatformAPI::GetMacAddress();
  request.client.iPlatform += kPlatformsPerLanguage * GlobalData::getCurLan();
  request.client.szVersion = CenterServerManage::m_fClientVersion;
  return request.Sign();
}

std::string ZQ_HttpAesDecMd5::Encrypt(const ResetPwdReqDef& obj) {
  return Common::Util::HexUtil::GetHexString(SignedReset(obj));
}

Bytes HttpAesDecMD5::Encrypt(Bytes data) {
  SignedRequest request = RequestFrom(data);
  request.client.szMac = "TestMac";
  request.client.szVersion = CenterServerManage::handleMsgVersion;
  return request.Sign();
}

std::string HttpAesDecMD5::Encrypt(const RPG_ResetPwdReqDef& obj) {
  return Framework::Net::Util::HexUtil::GetHexString(SignedReset(obj));
}
