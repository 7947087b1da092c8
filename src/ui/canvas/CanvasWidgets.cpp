/*
 * Implements small canvas components that type a text, react to a press, cover the screen or fit a
 * picture to a text. They work independently of each other, each taking what it needs from its own
 * object in Awake, OnEnable or Start. The typewriter and the fitter then follow changes in Update,
 * while the two button effects act only on OnPress.
 */
#include "ui/canvas/CanvasWidgets.h"

#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/draw/Screen.h"
#include "engine/motion/Tweens.h"
#include "engine/widgets/UICanvas.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPicture.h"
#include "ui/kit/ScreenAdapters.h"

namespace {

constexpr float kSecondsPerUnit = 0.2f;
constexpr float kQuickTyping = 5;
constexpr float kPressSeconds = 0.1f;
constexpr float kPressedScale = 0.9f;

// Typing is timed in UTF-16 units, so an emoji takes twice as long as a letter.
int UnitsOf(char32_t character) { return character > 0xFFFF ? 2 : 1; }

int UnitsOf(const std::string& text) {
  int units = 0;
  for (const char32_t character : str::Decode(text)) units += UnitsOf(character);
  return units;
}

// Takes whole characters only, so an emoji that doesn't fit is left out: of a letter and an emoji,
// 2 units give the letter and 3 give both.
std::string FirstUnits(const std::string& text, int units) {
  std::u32string shown;
  for (const char32_t character : str::Decode(text)) {
    if ((units -= UnitsOf(character)) < 0) break;
    shown += character;
  }
  return str::Encode(shown);
}

std::string NameOf(const Component* component) { return component ? component->Name() : "null"; }

}  // namespace

void UITextTypewritingEffect::Awake() { m_text = gameObject->Get<UILabel>(); }

// Entering the current state again does nothing, so the callback runs once per completed text.
// Only a change to Idle resets the time and clears the label.
void UITextTypewritingEffect::STATE(State state) {
  if (std::exchange(m_state, state) == state) return;
  if (state == State::Complete) m_callback();
  if (state != State::Idle) return;
  m_curTime = 0;
  m_text->SetText("");
}

// Can interrupt a text that is still being typed, as Idle resets its progress. Five units take one
// second at normal pace; an empty text completes at the next Update.
void UITextTypewritingEffect::Write(const std::string& content, Action callback) {
  m_content = content;
  m_callback = std::move(callback);
  m_typingTime = UnitsOf(content) * kSecondsPerUnit;
  STATE(State::Idle);
  m_state = State::Typewriting;
}

void UITextTypewritingEffect::SpeedUp() {
  if (m_state == State::Typewriting) m_state = State::QuickTypewriting;
}

void UITextTypewritingEffect::Update() {
  if (m_state != State::Typewriting && m_state != State::QuickTypewriting) return;
  const float pace = m_state == State::QuickTypewriting ? kQuickTyping : 1;
  // Capped at m_typingTime, so the check below ends the typing even after a long frame. The full
  // text is then set directly and doesn't depend on rounding.
  m_curTime = std::min(m_curTime + pace * Clock::Delta(), m_typingTime);
  if (m_curTime < m_typingTime) return m_text->SetText(FirstUnits(m_content, ToInt(m_curTime / kSecondsPerUnit)));
  m_text->SetText(m_content);
  STATE(State::Complete);
}

// Collected once, so pictures added below the object later aren't tinted.
void UIButtonColor::Awake() { m_imgs = gameObject->GetAllBelow<UIPicture>(); }

void UIButtonColor::SetColor(Color normalColor, Color pressColor) {
  m_normalColor = normalColor;
  m_pressColor = pressColor;
}

// On release each picture goes to m_normalColor, whatever colour it had before the press.
void UIButtonColor::OnPress(bool down) {
  for (const Ref<UIPicture>& image : m_imgs) {
    if (!image) continue;
    Tweens::Tint(*image->gameObject, down ? m_pressColor : m_normalColor, kPressSeconds).SetEase(Ease::Linear);
  }
}

// Takes the scale at creation as normal, so 1 shrinks to 0.9. A SetScale made before this would be
// overwritten.
void UIButtonScale::Awake() {
  const Vec2 scale = gameObject->LocalScale();
  SetScale(scale, scale * kPressedScale);
}

void UIButtonScale::SetScale(Vec2 normalScale, Vec2 pressScale) {
  m_normalScale = normalScale;
  m_pressScale = pressScale;
}

void UIButtonScale::OnPress(bool down) {
  Tweens::Scale(*gameObject, Vec3(down ? m_pressScale : m_normalScale, 0), kPressSeconds).SetEase(Ease::Linear);
}

void UIGraphicFullScreen::Awake() { m_screenSize = Screen::Size(); }

// Without a scaler above or a graphic on the object, nothing changes.
void UIGraphicFullScreen::OnEnable() {
  const Ref<UICanvasScaler> scaler = gameObject->GetAbove<UICanvasScaler>();
  const Ref<UIWidget> graphic = gameObject->Get<UIWidget>();
  if (!scaler || !graphic) return;
  graphic->MakePixelPerfect();
  // Comes before the scale is set, so that the reset can't undo it.
  gameObject->ResetLocal();
  // Turns pixels into canvas units: 1920 pixels at a factor of 1.5 are 1280 units.
  const Vec2 screenInUnits = m_screenSize / scaler->ScaleFactor(m_screenSize);
  gameObject->SetLocalScale(Vec3(ScaleToCover(*graphic, screenInUnits, m_bUniformScale), 1));
}

void UIImageFitterText::Start() {
  if (!image) image = gameObject->Get<UIPicture>();
  if (!targetText) targetText = gameObject->GetBelow<UILabel>();
  if (!image || !targetText) {
    Log::Error("请检查，目标Text是否为null：{0},目标Image是否为null:{1}", NameOf(targetText), NameOf(image));
  }
  // A missing picture is only logged, but without a text there is nothing to measure.
  if (!targetText) return;
  // Read once, so a later change of the text's scale isn't taken into account.
  textScale = targetText->gameObject->LocalScale();
  if (useSuggestTextSetting) {
    targetText->SetPivot(Pivot::Center);
    targetText->SetAlignment(UILabel::Alignment::Center);
    targetText->SetOverflow(UILabel::Overflow::ResizeFreely);
  }
  Refresh();
}

Vec2 UIImageFitterText::PreferredTextSize() const {
  return targetText ? targetText->PrintedSize() * (useTextScale ? textScale : Vec2(1)) : Vec2(0);
}

// The offset counts on both sides: a text of 100 by 20 with the default 16 and 4 gives a picture
// of 132 by 28.
void UIImageFitterText::Refresh() {
  lastTextSize = PreferredTextSize();
  const Vec2 size = lastTextSize + 2.f * sizeOffset;
  if (image) image->SetSize(RoundToInt(size.x), RoundToInt(size.y));
}

// Looks only at the text's size, so after changing sizeOffset alone Refresh must be called.
void UIImageFitterText::Update() {
  if (targetText && PreferredTextSize() != lastTextSize) Refresh();
}
