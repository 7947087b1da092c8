/*
 * Counts a label from the number in its text to a target, a little further each frame, as a
 * component on the label's object. The start is parsed out of the shown text, so a new roll picks
 * up where the last one stands. The way is computed in float, and the last frame writes the stored
 * target itself. The templated rolls add a prefix, a suffix and a callback; the plain one has a
 * delay and padding instead. At the end, two small components print an animated number every
 * frame.
 */
#include "ui/widgets/UILabelNumberAni.h"

#include "app/util/GlobalMethod.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr const char* kComma = "，";

// The comparison comes before the division, so a total of 0 gives 1 and never divides by zero.
float FractionOf(float time, float total) { return time >= total ? 1 : Clamp01(time / total); }
float Between(float from, float to, float fraction) { return from + (to - from) * fraction; }

}  // namespace

namespace Common::UITool {

template <class Roll, class Number>
void LabelRoll<Roll, Number>::Add(UILabel& label, Number target, float time, bool showComma,
                                  const std::string& startSplice, const std::string& endSplice) {
  label.gameObject->GetOrAdd<Roll>()->ChangeToNumber(label, target, time, showComma, startSplice, endSplice);
}

// On a roll that was started and not stopped, the elapsed time, the start number, the splices and
// the callback stay as they are. Halfway from 0 to 100, a new target of 200 makes the label jump
// from 50 to 100.
template <class Roll, class Number>
void LabelRoll<Roll, Number>::ContinueAdd(UILabel& label, Number target, float time, bool showComma,
                                          const std::string& startSplice, const std::string& endSplice) {
  Roll& roll = *label.gameObject->GetOrAdd<Roll>();
  if (!roll.m_bReset) return roll.ChangeToNumber(label, target, time, showComma, startSplice, endSplice);
  roll.m_tarNum = target;
  roll.m_totalTime = time;
  roll.m_bShowComma = showComma;
}

template <class Roll, class Number>
void LabelRoll<Roll, Number>::ChangeNumberTo(int64_t target, UILabel& label, float duration, Action onChangeFinish,
                                             bool showComma, const std::string& startSplice,
                                             const std::string& endSplice) {
  Add(label, target, duration, showComma, startSplice, endSplice);
  // Set after `Add`, which clears the callback.
  label.gameObject->Get<Roll>()->onFinish = onChangeFinish;
}

template <class Roll, class Number>
void LabelRoll<Roll, Number>::Stop(UILabel& label) {
  Roll& roll = *label.gameObject->GetOrAdd<Roll>();
  roll.m_bReset = false;
  // `Update` then finds the time used up, writes the target and runs the callback. A roll that has
  // already ended stays as it is, but `ContinueAdd` can start it afresh.
  roll.m_runTime = roll.m_totalTime;
}

template <class Roll, class Number>
void LabelRoll<Roll, Number>::ChangeToNumber(UILabel& label, Number target, float time, bool showComma,
                                             const std::string& startSplice, const std::string& endSplice) {
  std::string start = label.Text();
  // Only the decorations of the new roll are taken off. With its prefix, suffix and commas gone,
  // "连击x1，2345次" parses as 12345; a text that doesn't parse counts from 0.
  for (const std::string& decoration : {std::string(showComma ? kComma : ""), startSplice, endSplice}) {
    if (!decoration.empty()) start = str::Replace(start, decoration, "");
  }
  m_bShowComma = showComma;
  m_sStartSplice = startSplice;
  m_sEndSplice = endSplice;
  m_staNum = str::TryParse<Number>(start).value_or(0);
  m_tarNum = target;
  m_runTime = 0;
  m_totalTime = time;
  m_bDone = false;
  m_bReset = true;
  m_lab = &label;
  onFinish = {};
}

template <class Roll, class Number>
void LabelRoll<Roll, Number>::Update() {
  if (m_bDone || !m_lab) return;
  m_runTime += Clock::Delta();
  // Settled before the callback runs, so that a roll started there can clear it again.
  m_bDone = m_runTime >= m_totalTime;
  m_lab->SetText(m_bDone ? FinalText() : TextOnTheWay(Between(m_staNum, m_tarNum, FractionOf(m_runTime, m_totalTime))));
  // Taken first, since it may start the next roll.
  if (m_bDone) std::exchange(onFinish, {})();
  // Added after the callback, so a roll that starts there reads the bare number. The splices are
  // then those of the new roll.
  if (m_lab) m_lab->SetText(m_sStartSplice + m_lab->Text() + m_sEndSplice);
}

// The template bodies are in this source file, so a further kind of roll needs its own line here
// to link.
template class LabelRoll<UILabelNumberAni, int64_t>;
template class LabelRoll<UILabelFloatNumberAni, float>;

std::string UILabelNumberAni::TextOnTheWay(float value) const { return TextOf(ToInt64(value)); }

// Taken from the integer, because a float can't hold each whole number above 16777216.
std::string UILabelNumberAni::FinalText() const { return TextOf(m_tarNum); }

std::string UILabelNumberAni::TextOf(int64_t number) const {
  return m_bShowComma ? GlobalMethod::GetGoldNumString(number, kComma) : std::to_string(number);
}

std::string UILabelFloatNumberAni::TextOnTheWay(float value) const { return fmt::format("{:.2f}", value); }

// Prints the shortest form, so 12.5 ends as "12.5" although the way there shows two decimals.
std::string UILabelFloatNumberAni::FinalText() const { return fmt::format("{}", m_tarNum); }

void LYUILabelNumberAni::Add(UILabel& label, int target, float time, int iPlaceHolder, float delayTime) {
  label.gameObject->GetOrAdd<LYUILabelNumberAni>()->ChangeToNumber(label, target, time, iPlaceHolder, delayTime);
}

void LYUILabelNumberAni::Stop(UILabel& label) {
  if (const auto roll = label.gameObject->Get<LYUILabelNumberAni>()) roll->Stop();
}

void LYUILabelNumberAni::ChangeToNumber(UILabel& label, int target, float time, int iPlaceHolder, float delayTime) {
  Aim(label, target, time, iPlaceHolder);
  // A running roll goes on with the new values from the number it shows. An idle one, also one
  // still waiting for its delay, has its start scheduled.
  if (!m_bDone) return;
  Reschedule(&LYUILabelNumberAni::Begin, delayTime);
}

Routine LYUILabelNumberAni::AddLabel(Ref<UILabel> label, int target, float time, int iPlaceHolder, float delayTime) {
  // Unlike `ChangeToNumber`, this waits before it aims, so it counts from what the label shows
  // after the delay. The label may be gone by then.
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
  // `Stop` writes the target itself, so the end doesn't depend on the float steps.
  if (m_runTime >= m_totalTime) return Stop();
  Show(Between(m_staNum, m_tarNum, FractionOf(m_runTime, m_totalTime)));
}

void LYUILabelNumberAni::Show(double value) {
  const int64_t whole = ToInt64(m_iPlaceHolder == 0 ? std::round(value) : value);
  const int digits = m_iPlaceHolder == 0 || m_iPlaceHolder == 1 ? 1 : 2;
  // The sign is written apart because a padded width would count it: -5 in two digits gives "-05",
  // not "-5".
  m_lab->SetText(fmt::format("{}{:0{}}", whole < 0 ? "-" : "", std::abs(whole), digits));
}

}  // namespace Common::UITool

void TextAnimation::Start() { text = gameObject->Get<UILabel>(); }

void TextAnimation::Update() { text->SetText(Printed()); }

std::string TextAnimation::Printed() const { return fmt::format("{}", num); }

std::string TextCanvasAnimation::Printed() const { return std::to_string(ToInt(num)); }
