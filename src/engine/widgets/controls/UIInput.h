#pragma once

#include <string>

#include "engine/core/ListenerList.h"
#include "engine/widgets/UIEventReceiver.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/TextEditor.h"

// A text field. Tab goes to the next one, Enter submits, Escape leaves it. What goes beyond its limit isn't taken, and
// its text turns red for a moment.
class UIInput : public Component, public UIEventReceiver {
 public:
  enum class Validation { None, Unspaced, Integer, Float, Alphanumeric };

  Ref<UILabel> label;  // by default the first below it; its authored size is the room for the text
  int characterLimit = 0;
  Validation validation = Validation::None;
  bool multiline = false;  // Enter then begins a new line
  Color placeholderColor{1, 1, 1, 0.45f};
  Color caretColor;
  Color fullColor{1, 0.35f, 0.3f, 1};
  Color selectionColor{0.3f, 0.65f, 1, 0.45f};
  Event<> onChange;
  Event<> onSubmit;

  const std::string& GetValue() const { return value_; }
  // Drops what the limit and the validation refuse.
  void SetValue(const std::string& value);
  const std::string& Placeholder() const { return placeholder_; }
  void SetPlaceholder(const std::string& placeholder);
  bool IsPassword() const { return password_; }
  void SetPassword(bool password);

  bool IsSelected() const;
  void SetSelected(bool selected);
  // The player goes on here in a form that he has begun to fill in, so Escape leaves the field and not the form.
  void ContinueHere();
  // Tells the listeners, and presses the form's main button.
  void Submit();

  void Awake() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  void OnSelect(bool selected) override;
  void OnPress(bool down) override;
  void OnDrag(Vec2 pixels) override;
  void OnDoubleClick() override;
  void OnKey(Key key) override;
  void OnText(const std::string& text) override;
  bool KeepsDrag() const override { return true; }
  void LateUpdate() override;

  void OnShortcut(Key key);
  void MoveCaret(Key key);
  void SelectNeighbour(int direction);
  void Insert(const std::string& text);
  std::u32string Kept() const;
  bool IsFull() const;
  bool Accepts(char32_t character) const;
  void Commit();
  void Show();
  void ShowMarks();
  Color TextColor() const;
  std::u32string ShownText() const;
  void ScrollToCaret(const std::u32string& text, int caret);
  int ShownEnd(const std::u32string& text) const;
  int PlaceUnderPointer() const;
  int PlaceInNextLine(int direction) const;

  std::string value_;
  std::string placeholder_;
  bool password_ = false;

  TextEditor editor_;
  std::string composition_;
  std::optional<Color> textColor_;
  int firstShown_ = 0;
  double lastEdit_ = 0;
  double fullUntil_ = 0;  // as long as it shows that there was no more room
};
