#include "lobby/account/binding/SmsForm.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "net/records/lobby/AccountRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"

namespace {

constexpr int kSecondsBetweenCodes = 60;
constexpr int kTooShortToShow = 3;
constexpr int kAnyMoment = 1000;  // more than any wait, so that the next frame shows the true one

double SecondsToNextCode() { return ZQ_GlobalData::g_phoneCodeCDTime - Clock::RealNow(); }

}  // namespace

void SmsForm::ResumeCountdown() {
  if (SecondsToNextCode() <= kTooShortToShow) return;
  countDownEnable = true;
  cdSeconds = SecondsToNextCode();
  UpdateCodeTime();
}

void SmsForm::Update() {
  if (!countDownEnable || static_cast<int>(SecondsToNextCode()) >= cdSeconds) return;
  cdSeconds = SecondsToNextCode();
  UpdateCodeTime();
}

void SmsForm::UpdateCodeTime() {
  REPLACEABLE(this);
  countDownEnable = cdSeconds >= 1;
  CodeButton().SetInteractable(!countDownEnable);
  CodeCaption().SetText(countDownEnable ? WaitText() : "获取验证码");
}

std::string SmsForm::WaitText() const { return fmt::format("重新获取({})", cdSeconds); }

void SmsForm::OnSMSCodeSuccess() {
  REPLACEABLE(this);
  CodeButton().SetInteractable(false);
  ZQ_GlobalData::g_phoneCodeCDTime = static_cast<int>(Clock::RealNow()) + kSecondsBetweenCodes;
  countDownEnable = true;
  cdSeconds = kAnyMoment;
}

void SmsForm::SendCodeTo(const std::string& phone, const std::string& sessionId, const std::string& code) {
  ZQ_LbHttpMsgReq::SendSmsReq(kCodeToJoinPhone, phone, sessionId, code);
  CodeInput().ContinueHere();
}

void SmsForm::KeepPhone() {
  if (!sentPhone_.empty()) ZQ_GlobalData::g_fillPhoneNum = std::exchange(sentPhone_, {});
}
