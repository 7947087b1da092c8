/*
 * Stops the table's two shared waits, and passes reconnecting to the mediator and the save request
 * to the dispatcher. The wait handles are static, so they don't belong to one instance.
 */
#include "cards/doudizhu/KXDDZ_Tools.h"

#include "cards/doudizhu/KXDDZ_GameUIMediator.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "cards/doudizhu/net/Records.h"
#include "engine/reflect/Replaceable.h"
#include "net/DispatcherUtil.h"

void KXDDZ_Tools::StopPointCoroutine() {
  REPLACEABLE(this);
  bidWait.Stop();
}

void KXDDZ_Tools::StopDealCoroutine() {
  REPLACEABLE(this);
  playWait.Stop();
}

void KXDDZ_Tools::Reconnect() { KXDDZ_GameUIMediator::GetInstnace()->ReConnect(); }

void KXDDZ_Tools::SendSaveRequest() {
  DispatcherUtil::SendMsg(KXDDZ_Msg::KXDDZ_SAVE_INFO_REQ, KXDDZ::KXDDZSaveUserInfoReq{});
}
