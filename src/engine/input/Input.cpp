/*
 * Turns what is fed into one state per frame. Each feeding method queues a change in `waiting`;
 * the first call of `Current` in a frame clears the marks of the last one and applies the queue in
 * order until a change refuses. That change and those behind it wait for the next frame, so a
 * quick press and release are seen one after the other. The queries read through `Current` and so
 * agree with each other all frame long. Nothing here locks, so feeding and asking belong on one
 * thread.
 */
#include "engine/input/Input.h"

#include <algorithm>
#include <array>
#include <deque>
#include <functional>

#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/scene/Frame.h"

namespace {

// Holds only while `RightButton` is the last of the keys; one added behind it would fall outside
// the `keys` array.
constexpr int kKeyCount = static_cast<int>(Key::RightButton) + 1;
constexpr int kFunctionKeys = 12;

struct Button {
  bool held = false;
  bool changed = false;  // in this frame
  bool typed = false;
};

struct State {
  Vec2 pointer{0};
  Vec2 pointerBefore{0};
  Button pointerButton;
  float wheel = 0;
  std::vector<Touch> touches;
  std::array<Button, kKeyCount> keys;
  bool edited = false;
  std::string text;
  std::string composition;

  void BeginFrame() {
    pointerBefore = pointer;
    pointerButton = {pointerButton.held};
    wheel = 0;
    // Ended touches go before the rest become stationary, or their phase would be overwritten and
    // they would never leave.
    std::erase_if(touches, [](const Touch& touch) { return touch.phase == Touch::Phase::Ended; });
    for (Touch& touch : touches) touch = {touch.finger, Touch::Phase::Stationary, touch.position};
    for (Button& key : keys) key = {key.held};
    edited = false;
    text.clear();
    if (!Input::textArea) composition.clear();  // an input method that closes doesn't say what becomes of it
  }
};

// Applies one thing that was fed, or answers false when that would hide what this frame has seen already.
using Change = std::function<bool(State&)>;

// A change that refuses is called again in the next frame, so it must answer false before it
// alters the state or uses up what it captured.
std::deque<Change> waiting;

// Brought up to date by whoever asks first in a frame, so the order of the frame's listeners doesn't matter.
const State& Current() {
  static State state;
  static int64_t frame = 0;
  if (frame == Clock::FrameNumber()) return state;
  frame = Clock::FrameNumber();
  state.BeginFrame();
  while (!waiting.empty() && waiting.front()(state)) waiting.pop_front();
  return state;
}

void Feed(Change change) {
  // Hooked once, at the first feed, so that the queue moves on even in frames where nobody asks
  // for input.
  static const bool hooked = Frame::On(Frame::Phase::Input).AddOnce([] { Current(); });
  static_cast<void>(hooked);
  // Settles this frame before the change joins the queue; otherwise a later query in the same
  // frame could already apply it.
  Current();
  waiting.push_back(std::move(change));
}

// Relies on the order of `Key`: plus, minus, letters and digits lie side by side.
bool Writes(Key key) { return key == Key::Space || (key >= Key::Plus && key <= Key::Digit9); }

const Button& ButtonOf(Key key) { return Current().keys.at(static_cast<size_t>(key)); }

Key KeyAfter(Key first, int steps) { return static_cast<Key>(static_cast<int>(first) + steps); }

}  // namespace

std::optional<Key> KeyNamed(std::string_view name) {
  static constexpr std::pair<std::string_view, Key> kNames[] = {
      {"back", Key::Back},       {"escape", Key::Back}, {"enter", Key::Enter},
      {"return", Key::Enter},    {"tab", Key::Tab},     {"backspace", Key::Backspace},
      {"delete", Key::Delete},   {"space", Key::Space}, {"left", Key::Left},
      {"right", Key::Right},     {"up", Key::Up},       {"down", Key::Down},
      {"home", Key::Home},       {"end", Key::End},     {"shift", Key::Shift},
      {"control", Key::Control}, {"alt", Key::Alt},     {"plus", Key::Plus},
      {"minus", Key::Minus}};
  const std::string lower = str::Lower(name);
  for (const auto& [known, key] : kNames) {
    if (lower == known) return key;
  }
  if (lower.size() == 1 && lower[0] >= 'a' && lower[0] <= 'z') return KeyAfter(Key::A, lower[0] - 'a');
  if (lower.size() == 1 && lower[0] >= '0' && lower[0] <= '9') return KeyAfter(Key::Digit0, lower[0] - '0');
  // "f12" gives 12 and so `F1` plus 11 steps, while "f13" and "fx" name no key. A lone "f" was
  // taken as a letter above.
  const int number = lower.starts_with('f') ? str::TryParse<int>(lower.substr(1)).value_or(0) : 0;
  if (number >= 1 && number <= kFunctionKeys) return KeyAfter(Key::F1, number - 1);
  return std::nullopt;
}

Vec2 Input::PointerPosition() { return Current().pointer; }
Vec2 Input::PointerDelta() { return Current().pointer - Current().pointerBefore; }
bool Input::PointerDown() { return PointerHeld() && Current().pointerButton.changed; }
bool Input::PointerHeld() { return Current().pointerButton.held; }
bool Input::PointerUp() { return !PointerHeld() && Current().pointerButton.changed; }
float Input::Wheel() { return Current().wheel; }
const std::vector<Touch>& Input::Touches() { return Current().touches; }

bool Input::KeyDown(Key key) { return KeyHeld(key) && ButtonOf(key).changed; }
// The state still keeps a writing key as held, so it counts again once `textArea` is reset.
// `KeyDown` follows this rule, but `KeyUp` and `KeyTyped` don't.
bool Input::KeyHeld(Key key) { return ButtonOf(key).held && !(textArea && Writes(key)); }
bool Input::KeyUp(Key key) { return !ButtonOf(key).held && ButtonOf(key).changed; }
bool Input::KeyTyped(Key key) { return ButtonOf(key).typed; }

const std::string& Input::Text() { return Current().text; }
const std::string& Input::Composition() { return Current().composition; }

void Input::FeedPointer(Vec2 position, bool down) {
  Feed([=](State& state) {
    Button& button = state.pointerButton;
    if (button.changed) return false;  // a press or a release is seen where it happened
    // The right side is built from the old `held` before it is assigned. A plain move leaves
    // `changed` false, so many moves can share a frame.
    button = {down, button.held != down};
    state.pointer = position;
    if (down && button.changed) state.pointerBefore = position;  // the way to a press is no drag
    return true;
  });
}

void Input::FeedPointerLoss() {
  Feed([](State& state) {
    if (state.pointerButton.changed) return false;
    // Clears `held` without setting `changed`, so `PointerUp` stays false.
    state.pointerButton = {};
    return true;
  });
}

void Input::FeedWheel(float notches) {
  Feed([=](State& state) {
    state.wheel += notches;
    return true;
  });
}

void Input::FeedTouch(int finger, Vec2 position, bool down) {
  Feed([=](State& state) {
    const auto touch = std::find_if(state.touches.begin(), state.touches.end(),
                                    [=](const Touch& known) { return known.finger == finger; });
    // A release of an unknown finger is dropped, and so doesn't block the queue.
    if (touch == state.touches.end()) {
      if (down) state.touches.push_back({finger, Touch::Phase::Began, position});
      return true;
    }
    // A new touch must be seen for a frame before it moves, and an ended one must be gone before
    // its finger number is used again. Moves within a frame add up: from 0 to 4 and on to 6 gives
    // a delta of 6.
    if (touch->phase == Touch::Phase::Began || touch->phase == Touch::Phase::Ended) return false;
    *touch = {finger, down ? Touch::Phase::Moved : Touch::Phase::Ended, position,
              touch->delta + position - touch->position};
    return true;
  });
}

// An editing key and text never share a frame, since a text field couldn't tell which came first. A key that only
// writes may be released within the frame of its press, or a slow machine would fall behind the typing.
void Input::FeedKey(Key key, bool down) {
  Feed([=](State& state) {
    Button& button = state.keys.at(static_cast<size_t>(key));
    // Also relies on the order of `Key`: what stands before `Shift`, except `Space`, edits or
    // moves within text.
    const bool edits = down && key < Key::Shift && key != Key::Space;
    const bool waits = button.changed && !(textArea && Writes(key));
    if (waits || (edits && (state.edited || !state.text.empty()))) return false;
    // `typed` outlasts a release in the same frame, and is set again by each repeat although
    // `changed` is then false.
    button = {down, button.held != down, down || button.typed};
    state.edited |= edits;
    return true;
  });
}

void Input::FeedText(std::string text) {
  Feed([text = std::move(text)](State& state) {
    if (state.edited) return false;
    state.text += text;
    state.composition.clear();
    return true;
  });
}

void Input::FeedComposition(std::string text) {
  Feed([text = std::move(text)](State& state) {
    state.composition = text;
    return true;
  });
}

bool Input::HasPending() { return !waiting.empty(); }
