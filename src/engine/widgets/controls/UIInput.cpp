/*
 * Turns presses, keys and typed text into edits of a TextEditor and shows the stretch of its text
 * that fits the label. Edits go through Commit, which updates the value, redraws and then tells
 * the listeners; moves of the caret go straight to Show. Text that an input method is still
 * composing is kept apart and merged for display alone. Awake must have run before anything is
 * drawn.
 */
#include "engine/widgets/controls/UIInput.h"

#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/host/Application.h"
#include "engine/widgets/UIEventRouter.h"

namespace {

constexpr double kBlinkSeconds = 1.06;
constexpr double kFullSeconds = 0.5;
constexpr char32_t kPasswordMask = '*';

bool IsDigit(char32_t character) { return character >= '0' && character <= '9'; }
// The third is the wide one of Chinese texts.
bool IsBlank(char32_t character) { return character == ' ' || character == 0xa0 || character == 0x3000; }
bool IsLetter(char32_t character) { return (character | 32) >= 'a' && (character | 32) <= 'z'; }

}  // namespace

void UIInput::SetValue(const std::string& value) {
  editor_.Reset({});
  Insert(value);
}

void UIInput::SetPlaceholder(const std::string& placeholder) {
  placeholder_ = placeholder;
  Show();
}

void UIInput::SetPassword(bool password) {
  password_ = password;
  Show();
}

bool UIInput::IsSelected() const { return UIEventRouter::Selected() == gameObject; }

void UIInput::SetSelected(bool selected) {
  // Without this test, deselecting a field that isn't selected would take the selection from
  // another.
  if (selected != IsSelected()) UIEventRouter::Select(selected ? gameObject : nullptr);
}

void UIInput::ContinueHere() { UIEventRouter::Select(gameObject, true); }

void UIInput::Submit() {
  // A handler may destroy this field, and the reference shows afterwards whether it still exists.
  const Ref<UIInput> self = this;
  UIEventRouter::Submit(gameObject);  // comes first, since nobody hears it when a handler has hidden the panel
  if (self) onSubmit();
}

void UIInput::Awake() {
  if (!label) label = gameObject->GetBelow<UILabel>(Search::All);
  // Read before the overflow mode changes, then set again, so the room stays as authored.
  const glm::ivec2 room = label->UIWidget::Size();
  label->SetOverflow(UILabel::Overflow::ClampContent);
  label->SetSize(room.x, room.y);
  label->SetTags(false);
  // Taken before Show recolours the label; until it is set, Show does nothing.
  if (!textColor_) textColor_ = label->GetColor();
  editor_.Reset(str::Decode(value_));
  Show();
}

void UIInput::OnDisable() {
  if (!IsSelected()) return;
  SetSelected(false);
  OnSelect(false);
}

void UIInput::OnDestroy() {
  // With another field selected, the text area belongs to that one.
  if (!UIEventRouter::Selected()) Input::textArea.reset();
}

void UIInput::OnSelect(bool selected) {
  if (selected) {
    editor_.SelectAll();
  } else {
    Input::textArea.reset();
    composition_.clear();
  }
  firstShown_ = 0;
  Show();
}

void UIInput::OnPress(bool down) {
  if (!down) return;
  editor_.MoveTo(PlaceUnderPointer(), Input::KeyHeld(Key::Shift));
  Show();
}

void UIInput::OnDrag(Vec2 pixels) {
  const bool pastStart = !multiline && UIEventRouter::PointerIn(*label->gameObject).x < label->LocalRect().x;
  const bool pastEnd =
      !multiline && UIEventRouter::PointerIn(*label->gameObject).x > label->LocalRect().x + label->Width();
  // The flags count as 0 or 1: past the right edge, place 12 becomes 13, so the caret leaves the
  // shown stretch and Show scrolls after it.
  editor_.MoveTo(PlaceUnderPointer() - pastStart + pastEnd, true);
  Show();
}

void UIInput::OnDoubleClick() {
  editor_.SelectAll();
  Show();
}

void UIInput::OnKey(Key key) {
  if (!composition_.empty()) return;  // the keys are the input method's
  const bool control = Input::KeyHeld(Key::Control);
  const bool shift = Input::KeyHeld(Key::Shift);
  switch (key) {
    case Key::Backspace:
    case Key::Delete:
      editor_.Erase(key == Key::Delete ? 1 : -1, control);
      return Commit();
    case Key::Enter:
      if (multiline) return Insert("\n");
      if (Input::KeyDown(key)) Submit();  // not again while it is held
      return;
    case Key::Tab:
      return SelectNeighbour(shift ? -1 : 1);
    case Key::Back:
      return SetSelected(false);
    default:
      if (control) OnShortcut(key);
      MoveCaret(key);
      Show();
  }
}

void UIInput::OnShortcut(Key key) {
  if (key == Key::A) editor_.SelectAll();
  if (key == Key::V) Insert(Application::Clipboard());
  // A password never gets to the clipboard from here, neither copied nor cut.
  if ((key != Key::C && key != Key::X) || password_ || !editor_.HasSelection()) return;
  Application::SetClipboard(str::Encode(editor_.Selection()));
  if (key == Key::X) Insert("");
}

void UIInput::MoveCaret(Key key) {
  const bool selecting = Input::KeyHeld(Key::Shift);
  if (key == Key::Home || key == Key::End) editor_.MoveTo(key == Key::Home ? 0 : editor_.Length(), selecting);
  if (key == Key::Up || key == Key::Down) editor_.MoveTo(PlaceInNextLine(key == Key::Up ? -1 : 1), selecting);
  if (key != Key::Left && key != Key::Right) return;
  // Without Shift, an arrow closes the selection at its own side instead of taking a step.
  if (editor_.HasSelection() && !selecting) {
    editor_.MoveTo(key == Key::Left ? editor_.SelectionStart() : editor_.SelectionEnd(), false);
  } else {
    editor_.MoveTo(editor_.Neighbour(key == Key::Left ? -1 : 1, Input::KeyHeld(Key::Control)), selecting);
  }
}

// Among the fields that the player could press as well, so never into a dialog that lies behind.
void UIInput::SelectNeighbour(int direction) {
  std::vector<Ref<UIInput>> fields = gameObject->Root()->GetAllBelow<UIInput>();
  std::erase_if(fields, [&](const Ref<UIInput>& field) {
    // Kept without a test, so that find below has a place to count from.
    if (field == this) return false;
    if (!field->IsActiveAndEnabled()) return true;
    const Rect area = field->label->ScreenRect();
    return UIEventRouter::HitAt({area.x + area.width / 2, area.y + area.height / 2}) != field->gameObject;
  });
  const int own = std::find(fields.begin(), fields.end(), this) - fields.begin();
  // The size is added so that a step back from the first wraps round: with three fields, 0 - 1 + 3
  // gives 2.
  fields[(own + direction + fields.size()) % fields.size()]->SetSelected(true);
}

void UIInput::OnText(const std::string& text) { Insert(text); }

void UIInput::Insert(const std::string& text) {
  // An empty text has no characters to loop over, so the selection is removed here; OnShortcut
  // cuts this way.
  if (text.empty()) editor_.ReplaceSelection({});
  // The first character taken replaces the selection and later ones follow it; if all are refused,
  // the selection stays. With a limit of 5 and "ell" selected in "hello", typing "abcd" gives
  // "habco" and drops the d.
  for (const char32_t character : str::Decode(text)) {
    if (!Accepts(character)) continue;
    if (IsFull()) {
      fullUntil_ = Clock::UnscaledNow() + kFullSeconds;
    } else {
      editor_.ReplaceSelection({&character, 1});
    }
  }
  Commit();
}

// What typing doesn't replace.
std::u32string UIInput::Kept() const {
  return editor_.Text().substr(0, editor_.SelectionStart()) + editor_.Text().substr(editor_.SelectionEnd());
}

bool UIInput::IsFull() const { return characterLimit > 0 && std::ssize(Kept()) >= characterLimit; }

// Whether it may stand there, if there is room.
bool UIInput::Accepts(char32_t character) const {
  if (character < ' ') return character == '\n' && multiline;
  if (validation == Validation::None) return true;
  if (validation == Validation::Unspaced) return !IsBlank(character);
  if (validation == Validation::Alphanumeric) return IsDigit(character) || IsLetter(character);
  const std::u32string kept = Kept();
  const bool first = editor_.SelectionStart() == 0;
  // Nothing may stand before a minus that remains. In "-5" a digit at the start is refused, but
  // with the minus selected it is taken.
  if (first && kept.starts_with('-')) return false;
  if (character == '.') return validation == Validation::Float && kept.find('.') == kept.npos;
  return IsDigit(character) || (character == '-' && first);
}

void UIInput::Commit() {
  // The value is replaced before the listeners hear of it, so they read the new one, and an edit
  // that changes nothing stays silent.
  const std::string before = std::exchange(value_, str::Encode(editor_.Text()));
  Show();
  if (value_ != before) onChange();
}

void UIInput::LateUpdate() {
  if (!IsSelected()) return;
  Input::textArea = label->ScreenRect();
  if (composition_ != Input::Composition()) {
    composition_ = Input::Composition();
    Show();
  }
  ShowMarks();
  // Set in each frame, since the colour for a full field must end without a further edit.
  label->SetColor(TextColor());
}

Color UIInput::TextColor() const {
  if (ShownText().empty()) return placeholderColor;
  return IsSelected() && Clock::UnscaledNow() < fullUntil_ ? fullColor : *textColor_;
}

std::u32string UIInput::ShownText() const {
  std::u32string text = editor_.Text();
  text.insert(editor_.Caret(), str::Decode(composition_));
  return password_ ? std::u32string(text.size(), kPasswordMask) : text;
}

void UIInput::Show() {
  if (!textColor_) return;  // not awake yet
  const std::u32string text = ShownText();
  const bool bare = text.empty();
  if (IsSelected()) {
    ScrollToCaret(text, editor_.Caret() + str::Length(composition_));
  } else {
    firstShown_ = 0;
  }
  label->SetColor(TextColor());
  label->SetText(bare ? placeholder_ : str::Encode(text.substr(firstShown_, ShownEnd(text) - firstShown_)));
  // Restarts the blinking, so the caret is lit right after an edit or a move.
  lastEdit_ = Clock::UnscaledNow();
  ShowMarks();
}

void UIInput::ShowMarks() {
  if (!IsSelected()) return label->SetMarks({});
  const int caret = editor_.Caret() + str::Length(composition_) - firstShown_;
  const bool lit = std::fmod(Clock::UnscaledNow() - lastEdit_, kBlinkSeconds) < kBlinkSeconds / 2;
  const bool composing = !composition_.empty();
  // Places count from the first shown character, and -1 hides the caret. With the caret at 4, two
  // characters being composed and firstShown_ at 1, the marked span runs from 3 to 5.
  label->SetMarks({(composing ? editor_.Caret() : editor_.SelectionStart()) - firstShown_,
                   composing ? caret : editor_.SelectionEnd() - firstShown_, lit ? caret : -1, selectionColor,
                   caretColor});
}

// How far the text is shown when it begins at `firstShown_`.
int UIInput::ShownEnd(const std::u32string& text) const {
  TextLayout::Style style = label->LayoutStyle();
  const float room = style.maxWidth;
  if (!multiline) style.maxWidth = 0;
  // The last line needs no spacing after it: a height of 70 with font size 20 and spacing 5 gives
  // 75 / 25 = 3 lines.
  style.maxLines = std::max<int>((label->Height() + style.spacing.y) / (style.fontSize + style.spacing.y), 1);
  const TextLayout layout(str::Encode(text.substr(firstShown_)), style);
  if (multiline) return firstShown_ + layout.Lines().back().end;
  return firstShown_ +
         std::ranges::count_if(layout.Letters(), [&](const auto& letter) { return letter.x + letter.advance <= room; });
}

void UIInput::ScrollToCaret(const std::u32string& text, int caret) {
  std::vector<int> starts;
  if (multiline) {
    const TextLayout layout(str::Encode(text), label->LayoutStyle());
    for (const TextLayout::Line& line : layout.Lines()) starts.push_back(line.first);
  } else {
    for (int place = 0; place <= std::ssize(text); ++place) starts.push_back(place);
  }
  // Sets firstShown_ as well, because ShownEnd measures from there. The last loop calls it at
  // least once with the final index, which undoes a failed try of the one before.
  const auto startAt = [&](size_t index) {
    firstShown_ = starts[index];
    return ShownEnd(text);
  };
  // The last possible start that lies behind neither the old one nor the caret: with starts 0, 5
  // and 9, an old start of 7 and the caret further on, it is 5.
  size_t index = std::ranges::upper_bound(starts, std::min(firstShown_, caret)) - starts.begin() - 1;
  while (index > 0 && startAt(index - 1) == std::ssize(text)) --index;  // room that has become free is used
  while (startAt(index) < caret && index + 1 < starts.size()) ++index;
}

int UIInput::PlaceUnderPointer() const {
  return firstShown_ + label->PlaceAt(UIEventRouter::PointerIn(*label->gameObject));
}

int UIInput::PlaceInNextLine(int direction) const {
  const TextLayout layout(str::Encode(ShownText()), label->LayoutStyle());
  const int own = layout.LineOf(editor_.Caret());
  const int next = own + direction;
  if (!multiline || next < 0 || next >= std::ssize(layout.Lines())) return direction < 0 ? 0 : editor_.Length();
  // The column is kept where the line is long enough: caret 7 in a line from 5 has column 2, and a
  // next line from 9 to 10 puts it at 10.
  const int column = editor_.Caret() - layout.Lines()[own].first;
  return std::min(layout.Lines()[next].first + column, layout.Lines()[next].end);
}
