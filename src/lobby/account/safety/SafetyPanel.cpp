#include "lobby/account/safety/SafetyPanel.h"

#include "app/CenterServerManage.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/http/RequestFailure.h"
#include "requests/AwaitedPage.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/forms/ZQ_MessageCodeHelper.h"

namespace {

constexpr int kSecondsBetweenCodes = 60;

}  // namespace

void SafetyPanel::Countdown() {
  REPLACEABLE(this);
  CancelLater(&SafetyPanel::SetTimeLab);
  leftTime = kSecondsBetweenCodes;
  alert_code_btn->SetInteractable(false);
  code_lab->SetVisible(true);
  SetTimeLab();
  Repeat(&SafetyPanel::SetTimeLab, 1, 1);
}

void SafetyPanel::SetTimeLab() {
  REPLACEABLE(this);
  if (--leftTime <= 0) return CacelTime();
  code_lab->SetText(fmt::format("剩余{}s", leftTime));
}

void SafetyPanel::CacelTime() {
  REPLACEABLE(this);
  CancelLater(&SafetyPanel::SetTimeLab);
  alert_code_btn->SetInteractable(true);
  code_lab->SetText("验证码");
}

Routine SafetyPanel::SendSmsCode(std::string phoneNum) {
  const auto request = AskPage(SmsUrl(phoneNum));
  co_await request->Done();
  if (!IsDone(*request)) co_return CacelTime();
  ShowAlert("验证码已发送");
  ZQ_MessageCodeHelper::RecordCodeInfo(fmt::format("code:{},phone:{}", SmsCodeType(), phoneNum),
                                       std::to_string(ticks::LocalNow()));
}

std::string SafetyPanel::SmsUrl(const std::string& phone) const {
  return SessionUrl("sendMessageCodeB.do?", {{"phone", phone}, {"codeType", std::to_string(SmsCodeType())}});
}

void SafetyPanel::LeaveSecurity() {
  if (std::exchange(ZQ_GlobalData::bNeedExit, false)) ZQ_AlertPanel::exitGameFun();
}

std::string SafetyPanel::PageUrl(std::string_view page, const Query& query) {
  std::vector<std::string> pairs;
  for (const auto& [name, value] : query) pairs.push_back(fmt::format("{}={}", name, WebRequest::Escape(value)));
  return fmt::format("{}/safety/{}{}", CenterServerManage::GetWebMainUrl(), page, str::Join(pairs, "&"));
}

std::string SafetyPanel::SessionUrl(std::string_view page, Query query) {
  query.insert(query.begin(),
               {{"userId", std::to_string(ZQ_GlobalData::m_iUserId)}, {"userToken", ZQ_GlobalData::m_szUserToken}});
  return PageUrl(page, query);
}

std::string SafetyPanel::FirstOf(std::initializer_list<std::string> complaints) {
  const auto first = std::ranges::find_if_not(complaints, &std::string::empty);
  return first == complaints.end() ? "" : *first;
}

std::optional<SafetyData> SafetyPanel::AnswerOf(const WebRequest& request) {
  std::optional<SafetyData> answer;
  if (!IsAnswered(request)) {
    ShowAlert(ExplainFailure(request));
  } else {
    Guarded("safety page", [&] { answer = ParseJson<SafetyData>(request.Body()); });
  }
  return answer;
}

bool SafetyPanel::IsDone(const WebRequest& request) {
  const std::optional<SafetyData> answer = AnswerOf(request);
  if (answer && answer->resultType != SafetyData::kDone) ShowAlert(answer->errorMsg);
  return answer && answer->resultType == SafetyData::kDone;
}
