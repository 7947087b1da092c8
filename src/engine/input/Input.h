#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"

// `Back` is the Escape key of a keyboard.
enum class Key {
  // clang-format off
  Back, Enter, Backspace, Delete, Tab, Space, Left, Right, Up, Down, Home, End, Shift, Control, Alt, Plus, Minus,
  A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
  Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
  F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
  RightButton,  // of the mouse; widgets don't hear it
  // clang-format on
};

// "Back" or "Escape", "Enter" or "Return", "Space", "A", "7", "F1" and so on, in any case.
std::optional<Key> KeyNamed(std::string_view name);

struct Touch {
  enum class Phase { Began, Moved, Stationary, Ended };

  int finger = 0;
  Phase phase = Phase::Began;
  Vec2 position{0};
  Vec2 delta{0};
};

// What the player does, as it stands for the whole of this frame. Places are screen pixels from the bottom left.
class Input {
 public:
  // The mouse with its left button, or the first finger.
  static Vec2 PointerPosition();
  static Vec2 PointerDelta();
  static bool PointerDown();  // went down in this frame
  static bool PointerHeld();
  static bool PointerUp();
  // Notches in this frame; away from the player is positive.
  static float Wheel();
  static const std::vector<Touch>& Touches();

  // A key that writes something is no command while a text field has the focus.
  static bool KeyDown(Key key);
  static bool KeyHeld(Key key);
  static bool KeyUp(Key key);
  // Went down, or repeats because it is held: for editing text.
  static bool KeyTyped(Key key);

  // The text that was entered in this frame, and what the input method is still composing.
  static const std::string& Text();
  static const std::string& Composition();
  // A text field sets where it is while it has the focus, so that the input method opens, and beside it.
  static inline std::optional<Rect> textArea;

  // For the window, drive scripts and tests. What is fed counts from the next frame on, in order. Nothing is lost to a
  // slow frame: a release waits for the frame after its press.
  static void FeedPointer(Vec2 position, bool down);
  // The button's release won't be seen: whatever is held is let go, and nothing is clicked.
  static void FeedPointerLoss();
  static void FeedWheel(float notches);
  static void FeedTouch(int finger, Vec2 position, bool down);
  static void FeedKey(Key key, bool down);
  static void FeedText(std::string text);
  static void FeedComposition(std::string text);
  // Whether something that was fed still waits for its frame.
  static bool HasPending();
};
