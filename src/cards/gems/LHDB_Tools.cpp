/*
 * Ties the shared scene tools to the gem game: the recharge manager gets the save routine,
 * reconnecting goes through the mediator, and a save request is a bare header.
 */
#include "cards/gems/LHDB_Tools.h"

#include "cards/gems/LHDB_GameUIMediator.h"
#include "cards/gems/LHDB_Msg.h"
#include "net/DispatcherUtil.h"
#include "platform/InfullRequestManager.h"

void LHDB_Tools::Start() {
  InfullRequestManager::GetInstance().SetInfullArchiveFunc({this, &LHDB_Tools::StartSaveDataCor});
}

void LHDB_Tools::Reconnect() { LHDB_GameUIMediator::GetInstnace()->ReConnect(); }

void LHDB_Tools::SendSaveRequest() { DispatcherUtil::SendMsg(LHDB_Msg::SAVE_INFO_REQ, lhdb::SaveUserInfoReq{}); }
