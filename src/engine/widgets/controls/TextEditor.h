#pragma once

#include <algorithm>
#include <string>
#include <string_view>

// A text with a caret and a selection, and the edits that a keyboard makes. Places count characters.
class TextEditor {
 public:
  const std::u32string& Text() const { return text_; }
  int Length() const { return text_.size(); }
  int Caret() const { return caret_; }
  int SelectionStart() const { return std::min(caret_, anchor_); }
  int SelectionEnd() const { return std::max(caret_, anchor_); }
  bool HasSelection() const { return caret_ != anchor_; }
  std::u32string Selection() const { return text_.substr(SelectionStart(), SelectionEnd() - SelectionStart()); }

  // Puts the caret at its end.
  void Reset(std::u32string text);
  void MoveTo(int place, bool selecting);
  void SelectAll();
  // Where one step to the left (-1) or right (1) leads.
  int Neighbour(int direction, bool byWord) const;

  void ReplaceSelection(std::u32string_view characters);
  // Erases the selection, or without one, one step.
  void Erase(int direction, bool byWord);

 private:
  std::u32string text_;
  int caret_ = 0;
  int anchor_ = 0;
};
