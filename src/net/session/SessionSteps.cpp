/*
 * Holds the steps that different kinds of session share: taking over a server address, moving the
 * bulletin socket and announcing the result of a login. Addresses pass through the scene's
 * parameters, so Adopt has to run before MoveBulletinSocket, which reads them from there.
 */
#include "net/session/SessionSteps.h"

#include "engine/core/Log.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/records/SessionRecords.h"
#include "net/session/GDUtil.h"
#include "net/session/SessionMessages.h"

namespace session {

namespace {

using enum AuthenResBaseDef::Result;

std::string AuthenticationText(int code) {
  static const std::map<int, std::string> kTexts = {
      {kRoomIsFull, "房间已满员，请选择其他房间!"},
      {2, "操作频繁，请稍后再试!"},
      {kWrongToken, "认证失败，请退出大厅后再登入"},
      {kNoSuchUser, "没有此用户，如有问题，请联系客服!"},
      {kTooPoor, "金币不足,无法进入游戏!"},
      {6, "游戏版本过低，请重装之后\n再进入游戏!"},
      {7, "游戏正在维护中，请稍后再进!"},
      {kTooRich, "您的金币已超过系统最大值\n请联系客服！"},
      {9, "房间已被关闭!"},
      {10, "拖欠钱柜金币!"},
      {14, "您的帐号在别处登陆\n请重新登录大厅!"},
      {kHeldInAnotherRoom, "帐号卡在游戏中,请重新登录"},
      {21, "此帐号已在另一个地方登入了!!"},
      {22, "您的帐号已被禁用,如有问题请联系客服!"},
      {31, "您的金币已超过系统最大值\n请联系客服！"},
  };
  // A code without a text is shown by number: 12 gives 认证失败,错误编号:12！.
  return kTexts.contains(code) ? kTexts.at(code) : fmt::format("认证失败,错误编号:{}！", code);
}

}  // namespace

void Adopt(const ServerAddress& address) {
  GDUtil::globalParams()->SetOnlyGameInfo(address.ip, address.port, address.intranetIp, address.intranetPort);
}

void LogAddress(const ServerAddress& address) {
  Log::Info("ip:{} port:{}", address.ip, address.port);
  Log::Info("intranetIp:{} intranetPort:{}", address.intranetIp, address.intranetPort);
}

void MoveBulletinSocket() {
  const FactoryGlobalParams& params = *GDUtil::globalParams();
  // Without a registered bulletin dispatcher there is nothing to move; the parameters already hold
  // the new address.
  if (const auto bulletins = DispatcherUtil::GetDispatcher(params.m_strBullKey)) {
    bulletins->ChangeConnect(params.m_strIP, params.m_iBullPort, params.m_strIntranetIP, params.m_iIntranetBullPort);
  }
}

// Success is a single message. A failure sends [text, code] first and the bare code last; code 17
// puts the room that holds the account in between, as [centre server, server], which is why the
// table must be filled beforehand.
void AnnounceAuthentication(int code) {
  Log::Info("result:{}", code);
  if (code == kAdmitted) return InsideMsgUtil::SendInsideMsg(SessionMessages::LOGIN_AUTHENTICATION_SUCCESS);
  InsideMsgUtil::SendInsideMsg(SessionMessages::LOGIN_AUTHENTICATION_ERROR,
                               Value::ListOf(AuthenticationText(code), code));
  if (code == kHeldInAnotherRoom) {
    const FactoryTableItem& table = *GDUtil::tableItem();
    InsideMsgUtil::SendInsideMsg(SessionMessages::LOGIN_CLIP_ROOM,
                                 Value::ListOf(table.m_iCenterServerID, table.m_iServerID));
  }
  InsideMsgUtil::SendInsideMsg(SessionMessages::LOGIN_AUTHENTICATION_ERROR_DETAIL, code);
}

}  // namespace session
