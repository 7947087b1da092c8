#include "lobby/account/safety/SafetyForm.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIInput.h"
#include "net/http/RequestFailure.h"
#include "requests/AwaitedPage.h"
#include "ui/forms/FormFields.h"
#include "ui/forms/ZQ_RegexHelper.h"

void SafetyForm::Start() {
  REPLACEABLE(this);
  if (StartOnce()) BasePanel::Hide();
}

void SafetyForm::ShowPanel() {
  REPLACEABLE(this);
  Open();
}

void SafetyForm::Open() {
  BasePanel::Show();
  account_forms::TakeKeyboard(*gameObject);
}

void SafetyForm::ClosePanel() {
  REPLACEABLE(this);
  BasePanel::Hide();
}

void SafetyForm::Clear() {
  REPLACEABLE(this);
  for (const Ref<UIInput>& input : gameObject->GetAllBelow<UIInput>(Search::All)) input->SetValue("");
}

void SafetyForm::AskForCode() {
  if (!account_forms::IsFine(PhoneComplaint())) return;
  Countdown();
  StartRoutine(SendSmsCode(phone_number_input->GetValue()));
  verfication_code_input->ContinueHere();
}

bool SafetyForm::CheckInput() {
  REPLACEABLE(this);
  return account_forms::IsFine(FirstComplaint());
}

void SafetyForm::Send() {
  if (CheckInput()) StartRoutine(ConfirmCoroutine(ConfirmUrl()));
}

Routine SafetyForm::ConfirmCoroutine(std::string url) {
  const auto request = AskPage(url);
  co_await request->Done();
  if (!IsAnswered(*request)) OnUnreachable();
  if (IsDone(*request)) OnConfirmed();
}

SafetyPanel::Query SafetyForm::WithCode(Query query) const {
  query.insert(query.end(), {{"phone", phone_number_input->GetValue()},
                             {"messageCode", verfication_code_input->GetValue()},
                             {"codeType", std::to_string(SmsCodeType())}});
  return query;
}

std::string SafetyForm::PhoneComplaint() const {
  return ZQ_RegexHelper::CheckPhoneNumber(phone_number_input->GetValue());
}

std::string SafetyForm::CodeComplaint() const {
  return FirstOf({ZQ_RegexHelper::CheckPhoneNumber(phone_number_input->GetValue()),
                  ZQ_RegexHelper::CheckSmsCode(verfication_code_input->GetValue())});
}
