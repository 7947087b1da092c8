/*
 * Keeps the time of a code request in the preferences and puts a question before the callback
 * while that time is less than an hour old. Checking records nothing, so RecordCodeInfo has to be
 * called for a request if a later CheckCodeValid with the same key is to notice it.
 */
#include "ui/forms/ZQ_MessageCodeHelper.h"

#include "data/global/Ticks.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

constexpr int64_t kCodeLifetime = 3600 * ticks::kPerSecond;
constexpr int kAskSeconds = 15;
constexpr const char* kAskAgain =
    "您在60分钟内已获取过验证码了，请查看最近一次“您正在进行手机号验证”的验证码，每日最多可获取该类型的验证码10次，是否"
    "仍要发送新的验证码？";

bool HasRecentCode(const std::string& key) {
  // Text that isn't a number counts as no recent request. A request 3599 seconds old is still
  // recent, one exactly 3600 seconds old is not.
  const auto requested = str::TryParse<int64_t>(Preferences::GetString(key));
  return requested && *requested > ticks::LocalNow() - kCodeLifetime;
}

}  // namespace

void ZQ_MessageCodeHelper::RecordCodeInfo(const std::string& key, const std::string& value) {
  REPLACEABLE(key, value);
  Preferences::SetString(key, value);
  Preferences::Save();
}

void ZQ_MessageCodeHelper::CheckCodeValid(const std::string& key, MessageCallBack callback) {
  REPLACEABLE(key, callback);
  if (HasRecentCode(key)) {
    ZQ_AlertPanel::GetInstance()->Display(kAskAgain, "仍要发送", callback, false, {}, kAskSeconds, {}, true, false);
  } else if (callback) {
    callback();
  }
}
