#include "ui/widgets/UILabelNumberAni.h"

#include "data/config/Stringutil.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr const char* kComma = "，";

float FractionOf(float time, float total) { return time >= total ? 1 : Clamp01(time / total); }
float Between(float from, float to, float fraction) { return from + (to - from) * fraction; }

template <class Roll, class Number>
void Continue(UILabel& label, Number target, float time, bool showComma, const std::string& startSplice,
              const std::string& endSplice) {
  Roll& roll = *label.gameObject->GetOrAdd<Roll>();
  if (!roll.m_bReset) return roll.ChangeToNumber(label, target, time, showComma, startSplice, endSplice);
  roll.m_tarNum = target;
  roll.m_totalTime = time;
  roll.m_bShowComma = showComma;
}

}  // namespace

namespace Common::UITool {

std::string LabelRoll::Begin(UILabel& label, float time, bool showComma, const std::string& startSplice,
                             const std::string& endSplice) {
  m_lab = &label;
  m_bShowComma = showComma;
  m_sStartSplice = startSplice;
  m_sEndSplice = endSplice;
  m_runTime = 0;
  m_totalTime = time;
  m_bDone = false;
  m_bReset = true;
  onFinish = {};

  std::string text = label.Text();
  for (const std::string& decoration : {std::string(showComma ? kComma : ""), startSplice, endSplice}) {
    if (!decoration.empty()) text = str::Replace(text, decoration, "");
  }
  return text;
}

void LabelRoll::EndSoon() {
  m_bReset = false;
  m_runTime = m_totalTime;
}

void LabelRoll::Update() {
  if (m_bDone || !m_lab) return;
  m_runTime += Clock::Delta();
  m_bDone = m_runTime >= m_totalTime;
  m_lab->SetText(m_bDone ? FinalText() : TextAt(FractionOf(m_runTime, m_totalTime)));
  // Taken first, since it may start the next roll.
  if (m_bDone) std::exchange(onFinish, {})();
  if (m_lab) m_lab->SetText(m_sStartSplice + m_lab->Text() + m_sEndSplice);
}

void UILabelNumberAni::Add(UILabel& label, int64_t target, float time, bool showComma, const std::string& startSplice,
                           const std::string& endSplice) {
  ChangeNumberTo(target, label, time, {}, showComma, startSplice, endSplice);
}

void UILabelNumberAni::ContinueAdd(UILabel& label, int64_t target, float time, bool showComma,
                                   const std::string& startSplice, const std::string& endSplice) {
  Continue<UILabelNumberAni>(label, target, time, showComma, startSplice, endSplice);
}

void UILabelNumberAni::ChangeNumberTo(int64_t target, UILabel& label, float duration, Action onChangeFinish,
                                      bool showComma, const std::string& startSplice, const std::string& endSplice) {
  UILabelNumberAni& roll = *label.gameObject->GetOrAdd<UILabelNumberAni>();
  roll.ChangeToNumber(label, target, duration, showComma, startSplice, endSplice);
  roll.onFinish = onChangeFinish;
}

void UILabelNumberAni::Stop(UILabel& label) { label.gameObject->GetOrAdd<UILabelNumberAni>()->EndSoon(); }

void UILabelNumberAni::ChangeToNumber(UILabel& label, int64_t target, float time, bool showComma,
                                      const std::string& startSplice, const std::string& endSplice) {
  m_staNum = str::TryParse<int64_t>(Begin(label, time, showComma, startSplice, endSplice)).value_or(0);
  m_tarNum = target;
}

std::string UILabelNumberAni::TextAt(float fraction) const {
  return TextOf(ToInt64(Between(m_staNum, m_tarNum, fraction)));
}

std::string UILabelNumberAni::FinalText() const { return TextOf(m_tarNum); }

std::string UILabelNumberAni::TextOf(int64_t number) const {
  return m_bShowComma ? Stringutil::GroupDigits(std::to_string(number), kComma) : std::to_string(number);
}

void UILabelFloatNumberAni::Add(UILabel& label, float target, float time, bool showComma,
                                const std::string& startSplice, const std::string& endSplice) {
  label.gameObject->GetOrAdd<UILabelFloatNumberAni>()->ChangeToNumber(label, target, time, showComma, startSplice,
                                                                      endSplice);
}

void UILabelFloatNumberAni::ContinueAdd(UILabel& label, float target, float time, bool showComma,
                                        const std::string& startSplice, const std::string& endSplice) {
  Continue<UILabelFloatNumberAni>(label, target, time, showComma, startSplice, endSplice);
}

void UILabelFloatNumberAni::ChangeNumberTo(int64_t target, UILabel& label, float duration, Action onChangeFinish,
                                           bool showComma, const std::string& startSplice,
                                           const std::string& endSplice) {
  Add(label, target, duration, showComma, startSplice, endSplice);
  label.gameObject->Get<UILabelFloatNumberAni>()->onFinish = onChangeFinish;
}

void UILabelFloatNumberAni::Stop(UILabel& label) { label.gameObject->GetOrAdd<UILabelFloatNumberAni>()->EndSoon(); }

void UILabelFloatNumberAni::ChangeToNumber(UILabel& label, float target, float time, bool showComma,
                                           const std::string& startSplice, const std::string& endSplice) {
  m_staNum = str::TryParse<float>(Begin(label, time, showComma, startSplice, endSplice)).value_or(0);
  m_tarNum = target;
}

std::string UILabelFloatNumberAni::TextAt(float fraction) const {
  return fmt::format("{:.2f}", Between(m_staNum, m_tarNum, fraction));
}

std::string UILabelFloatNumberAni::FinalText() const { return fmt::format("{}", m_tarNum); }

void LYUILabelNumberAni::Add(UILabel& label, int target, float time, int iPlaceHolder, float delayTime) {
  label.gameObject->GetOrAdd<LYUILabelNumberAni>()->ChangeToNumber(label, target, time, iPlaceHolder, delayTime);
}

void LYUILabelNumberAni::Stop(UILabel& label) {
  if (const auto roll = label.gameObject->Get<LYUILabelNumberAni>()) roll->Stop();
}

void LYUILabelNumberAni::ChangeToNumber(UILabel& label, int target, float time, int iPlaceHolder, float delayTime) {
  Aim(label, target, time, iPlaceHolder);
  if (!m_bDone) return;
  Reschedule(&LYUILabelNumberAni::Begin, delayTime);
}

Routine LYUILabelNumberAni::AddLabel(Ref<UILabel> label, int target, float time, int iPlaceHolder, float delayTime) {
  co_await Wait::Seconds(delayTime);
  if (!label) co_return;
  Aim(*label, target, time, iPlaceHolder);
  Begin();
}

void LYUILabelNumberAni::Aim(UILabel& label, int target, float time, int iPlaceHolder) {
  m_lab = &label;
  m_staNum = str::TryParse<int>(label.Text()).value_or(0);
  m_tarNum = target;
  m_runTime = 0;
  m_totalTime = time;
  m_iPlaceHolder = iPlaceHolder;
}

void LYUILabelNumberAni::Begin() { m_bDone = false; }

void LYUILabelNumberAni::Stop() {
  if (m_lab) Show(m_tarNum);
  m_bDone = true;
}

void LYUILabelNumberAni::Update() {
  if (m_bDone || !m_lab) return;
  m_runTime += Clock::Delta();
  if (m_runTime >= m_totalTime) return Stop();
  Show(Between(m_staNum, m_tarNum, FractionOf(m_runTime, m_totalTime)));
}

void LYUILabelNumberAni::Show(double value) {
  const int64_t whole = ToInt64(m_iPlaceHolder == 0 ? std::round(value) : value);
  const int digits = m_iPlaceHolder == 0 || m_iPlaceHolder == 1 ? 1 : 2;
  m_lab->SetText(fmt::format("{}{:0{}}", whole < 0 ? "-" : "", std::abs(whole), digits));
}

}  // namespace Common::UITool

void TextAnimation::Start() { text = gameObject->Get<UILabel>(); }

void TextAnimation::Update() { text->SetText(Printed()); }

std::string TextAnimation::Printed() const { return fmt::format("{}", num); }

std::string TextCanvasAnimation::Printed() const { return std::to_string(ToInt(num)); }
