/*
 * Holds a text with a caret and an anchor, the two ends of the selection. Edits replace the span
 * between them and then bring both together behind the new characters.
 */
#include "engine/widgets/controls/TextEditor.h"

void TextEditor::Reset(std::u32string text) {
  text_ = std::move(text);
  MoveTo(Length(), false);
}

void TextEditor::MoveTo(int place, bool selecting) {
  caret_ = std::clamp(place, 0, Length());
  if (!selecting) anchor_ = caret_;
}

void TextEditor::SelectAll() {
  anchor_ = 0;
  caret_ = Length();
}

int TextEditor::Neighbour(int direction, bool byWord) const {
  // From the end of "ab cd", a step left by word ends at 3, where c follows a blank.
  const auto startsWord = [&](int place) { return text_[place - 1] <= ' ' && text_[place] > ' '; };
  int place = caret_ + direction;
  while (byWord && place > 0 && place < Length() && !startsWord(place)) place += direction;
  return std::clamp(place, 0, Length());
}

void TextEditor::ReplaceSelection(std::u32string_view characters) {
  const int start = SelectionStart();
  text_.replace(start, SelectionEnd() - start, characters);
  MoveTo(start + characters.size(), false);
}

void TextEditor::Erase(int direction, bool byWord) {
  if (!HasSelection()) MoveTo(Neighbour(direction, byWord), true);
  ReplaceSelection({});
}
