/*
 * Hands the calls for login, account, order check, role report, sharing and local notices to the
 * back-end in `infullBase`. Calls made before `Init` are dropped and not kept for later, so
 * whoever sets callbacks or the user has to do it after `Init`. The methods add no checks or state
 * of their own: what a call means depends on the back-end that was chosen. The two that return
 * something have a neutral answer for the time without a back-end.
 */
#include "engine/reflect/Replaceable.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/backends/ZQ_InfullBase.h"

// One pair of callbacks serves all purchases, unlike the `requestFun` of `Pppy`, which belongs to
// a single one.
void ZQ_InfullManager::SetFunc(TextCallback successFunc, TextCallback failFuc) {
  REPLACEABLE(this, successFunc, failFuc);
  if (infullBase) infullBase->SetFunc(successFunc, failFuc);
}

void ZQ_InfullManager::SetUser(const std::string& userId, const std::string& userName, const std::string& userToken) {
  REPLACEABLE(this, userId, userName, userToken);
  if (infullBase) infullBase->SetUser(userId, userName, userToken);
}

void ZQ_InfullManager::SMZ() {
  REPLACEABLE(this);
  if (infullBase) infullBase->SMZ();
}

void ZQ_InfullManager::Login() {
  REPLACEABLE(this);
  if (infullBase) infullBase->Login();
}

void ZQ_InfullManager::Login(const std::string& type) {
  REPLACEABLE(this, type);
  if (infullBase) infullBase->Login(type);
}

void ZQ_InfullManager::LoginOut() {
  REPLACEABLE(this);
  if (infullBase) infullBase->LoginOut();
}

void ZQ_InfullManager::Quit() {
  REPLACEABLE(this);
  if (infullBase) infullBase->Quit();
}

void ZQ_InfullManager::SwitchAccount() {
  REPLACEABLE(this);
  if (infullBase) infullBase->SwitchAccount();
}

void ZQ_InfullManager::CheckMakeUpInfull() {
  REPLACEABLE(this);
  if (infullBase) infullBase->CheckMakeUpInfull();
}

void ZQ_InfullManager::HandleReinfull() {
  REPLACEABLE(this);
  if (infullBase) infullBase->HandleReinfull();
}

// An empty text can mean that no back-end exists or that the back-end has no order number to
// offer, so callers can't tell the two apart.
std::string ZQ_InfullManager::GetOrderNoToCheck() {
  REPLACEABLE(this);
  return infullBase ? infullBase->GetOrderNoToCheck() : "";
}

void ZQ_InfullManager::ReportRoleData(bool isGameBack) {
  REPLACEABLE(this, isGameBack);
  if (infullBase) infullBase->ReportRoleData(isGameBack);
}

void ZQ_InfullManager::ReportGameStateEvent(int state) {
  REPLACEABLE(this, state);
  if (infullBase) infullBase->ReportGameStateEvent(state);
}

// The null check comes first and stops the expression, so the answer before `Init` is false.
bool ZQ_InfullManager::IfBindAgentAccount() {
  REPLACEABLE(this);
  return infullBase && infullBase->IfBindAgentAccount();
}

void ZQ_InfullManager::SetGraphVerifyCallback(TextCallback callback) {
  REPLACEABLE(this, callback);
  if (infullBase) infullBase->SetGraphVerifyCallback(callback);
}

// The text goes on unread; taking it apart is left to the back-end.
void ZQ_InfullManager::SDKCallBack(const std::string& param) {
  REPLACEABLE(this, param);
  if (infullBase) infullBase->SDKCallBack(param);
}

void ZQ_InfullManager::ChangePayWay(int iPayWay) {
  REPLACEABLE(this, iPayWay);
  if (infullBase) infullBase->ChangePayWay(iPayWay);
}

void ZQ_InfullManager::lumioShare(const std::string& url, const std::string& title, const std::string& description,
                                  int flag) {
  REPLACEABLE(this, url, title, description, flag);
  if (infullBase) infullBase->lumioShare(url, title, description, flag);
}

void ZQ_InfullManager::OnInfullFail() {
  REPLACEABLE(this);
  if (infullBase) infullBase->OnInfullFail();
}

void ZQ_InfullManager::pushLocal(int64_t time, const std::string& title, const std::string& content) {
  REPLACEABLE(this, time, title, content);
  if (infullBase) infullBase->pushLocal(time, title, content);
}

// `Init` makes the same call on a new back-end, so notices are cleared at its start as well as on
// request.
void ZQ_InfullManager::clearLocal() {
  REPLACEABLE(this);
  if (infullBase) infullBase->clearLocalNotice();
}

void ZQ_InfullManager::LoginFailed() {
  REPLACEABLE(this);
  if (infullBase) infullBase->LoginFailed();
}

void ZQ_InfullManager::SdkBindFailed() {
  REPLACEABLE(this);
  if (infullBase) infullBase->SdkBindFailed();
}
