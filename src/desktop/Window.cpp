/*
 * Ties an SDL window to the game in both directions. In each frame `TakeEvents` first carries the
 * game's wishes to SDL (the selected field, the text area, the cursor), then passes SDL's events
 * on to `Input` and `Application`, and last makes up for a press that SDL has swallowed; `Draw`
 * presents the canvas. The picture may fill only part of the window, so positions pass through
 * `ToScreen` and `ToWindow`, which must stay each other's inverse. `buttonHeld_` is the window's
 * own record of the left button, which can differ from SDL's.
 */
#include "desktop/Window.h"

#include "engine/audio/AudioDevice.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Sdl.h"
#include "engine/draw/Texture.h"
#include "engine/host/Application.h"
#include "engine/input/Cursor.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"

namespace {

constexpr const char* kTitle = "深海捕鱼";
constexpr int kSmallestWidth = 640;
constexpr int kSmallestHeight = 360;

// Left and right modifiers become one key, and so do the keypad's twins. Other keys go by SDL's
// name for them; one that `KeyNamed` doesn't know gives nothing, and `TakeKey` drops it.
std::optional<Key> KeyOf(SDL_Keycode code) {
  switch (code) {
    case SDLK_AC_BACK:
      return Key::Back;
    case SDLK_KP_ENTER:
      return Key::Enter;
    case SDLK_LSHIFT:
    case SDLK_RSHIFT:
      return Key::Shift;
    case SDLK_LCTRL:
    case SDLK_RCTRL:
      return Key::Control;
    case SDLK_LALT:
    case SDLK_RALT:
      return Key::Alt;
    case SDLK_PLUS:
    // On many keyboards plus is the shifted equals key, and SDL reports the unshifted one.
    case SDLK_EQUALS:
    case SDLK_KP_PLUS:
      return Key::Plus;
    case SDLK_MINUS:
    case SDLK_KP_MINUS:
      return Key::Minus;
    default:
      return KeyNamed(SDL_GetKeyName(code));
  }
}

SDL_Cursor* CursorOf(const Texture& picture) {
  std::vector<uint8_t> bytes;
  for (int y = 0; y < picture.Height(); ++y) {
    for (int x = 0; x < picture.Width(); ++x) {
      const Color color = picture.Pixel(x, y);
      bytes.insert(bytes.end(), {ColorByte(color.r), ColorByte(color.g), ColorByte(color.b), ColorByte(color.a)});
    }
  }
  // The surface borrows the bytes, so they must outlive it; the cursor has its own copy. A row
  // takes four bytes per pixel, and the hot spot is the top left corner.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(bytes.data(), picture.Width(), picture.Height(), 32,
                                                            picture.Width() * 4, SDL_PIXELFORMAT_RGBA32);
  SDL_Cursor* cursor = SDL_CreateColorCursor(surface, 0, 0);
  SDL_FreeSurface(surface);
  return cursor;
}

}  // namespace

Window::Window() {
  // The hints must precede the start of SDL's video. Without this one, SDL would install its own
  // handlers for interrupt signals, which `MainLoop` catches.
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  // Long compositions then arrive whole, as the `SDL_TEXTEDITING_EXT` that `Take` handles.
  SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
  // The click that brings the window to the front also reaches the game.
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
  const bool driverChosen = SDL_getenv("SDL_VIDEODRIVER") != nullptr;
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) sdl::Fail("can't open a window");
  // SDL may settle for its offscreen driver by itself, which here means that there is no display.
  // Whoever names a driver in the environment gets it.
  if (!driverChosen && std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen") {
    throw std::runtime_error("there is no display; --headless plays without one");
  }
  window_ = sdl::Checked(SDL_CreateWindow(kTitle, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, Screen::Width(),
                                          Screen::Height(), SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI),
                         "can't open a window");
  SDL_SetWindowMinimumSize(window_, kSmallestWidth, kSmallestHeight);
  // SDL may start text input along with its video. `FollowTextArea` acts only on a change from no
  // area, so it wouldn't stop it.
  SDL_StopTextInput();
  Canvas::OpenOn(*window_);  // which may make the window anew
  FitDesktop();
}

void Window::TakeEvents() {
  // Must come before `FollowTextArea`, which starts text input again in the same frame if this has
  // stopped it.
  FollowField();
  FollowTextArea();
  FollowCursor();
  for (SDL_Event event; SDL_PollEvent(&event);) Take(event);
  // Comes after the events, so that `buttonHeld_` already reflects them.
  TakeDroppedPress();
}

// In its last frame a scene has often put away its window or its cover already. What was seen before stays until the
// next one is built.
void Window::Draw() {
  if (!minimized_ && !Scene::IsLoading()) Canvas::Get().Present();
}

void Window::Take(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT:
      return Application::RequestQuit();
    case SDL_WINDOWEVENT:
      return TakeChange(event.window);
    case SDL_MOUSEMOTION:
      // Takes the button from `buttonHeld_`, since SDL may still believe in a press whose release
      // went elsewhere.
      return Input::FeedPointer(ToScreen({event.motion.x, event.motion.y}), buttonHeld_);
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (event.button.button == SDL_BUTTON_RIGHT) Input::FeedKey(Key::RightButton, event.button.state == SDL_PRESSED);
      if (event.button.button != SDL_BUTTON_LEFT) return;
      buttonHeld_ = event.button.state == SDL_PRESSED;
      return Input::FeedPointer(ToScreen({event.button.x, event.button.y}), buttonHeld_);
    case SDL_MOUSEWHEEL:
      return Input::FeedWheel(event.wheel.preciseY);
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
      return TakeFinger(event.tfinger);
    case SDL_KEYDOWN:
    case SDL_KEYUP:
      return TakeKey(event.key);
    case SDL_TEXTINPUT:
      return Input::FeedText(event.text.text);
    case SDL_TEXTEDITING:
      return Input::FeedComposition(event.edit.text);
    case SDL_TEXTEDITING_EXT:  // a long one
      Input::FeedComposition(event.editExt.text);
      // SDL leaves this text to the receiver to free, unlike that of the shorter events.
      return SDL_free(event.editExt.text);
  }
}

void Window::TakeKey(const SDL_KeyboardEvent& event) {
  const bool down = event.state == SDL_PRESSED;
  // Without the test for repetition, holding F11 would flip the window back and forth.
  if (down && !event.repeat && event.keysym.sym == SDLK_F11) ToggleFullScreen();
  if (const std::optional<Key> key = KeyOf(event.keysym.sym)) Input::FeedKey(*key, down);
}

// The first finger also arrives as the mouse.
void Window::TakeFinger(const SDL_TouchFingerEvent& event) {
  // SDL gives fingers as fractions of the window: 0.5 in a window 1280 wide is 640.
  Input::FeedTouch(event.fingerId, ToScreen(Vec2(event.x, event.y) * Size()), event.type != SDL_FINGERUP);
}

void Window::TakeChange(const SDL_WindowEvent& event) {
  if (event.event == SDL_WINDOWEVENT_FOCUS_GAINED) Application::SetFocused(true);
  if (event.event == SDL_WINDOWEVENT_FOCUS_LOST) LoseFocus();
  const bool minimized = SDL_GetWindowFlags(window_) & SDL_WINDOW_MINIMIZED;
  // Other window events also end up here; only a change of state pauses or resumes the game and
  // its sound.
  if (std::exchange(minimized_, minimized) == minimized) return;
  Application::SetPaused(minimized);
  AudioDevice::SetSilent(minimized);
}

// Another window may get the release of what is held.
void Window::LoseFocus() {
  Application::SetFocused(false);
  if (std::exchange(buttonHeld_, false)) Input::FeedPointerLoss();
}

// When another window got the release, SDL takes the button for held, and drops the next press as a repetition.
void Window::TakeDroppedPress() {
  glm::ivec2 at;
  const bool isDropped = !buttonHeld_ && SDL_GetMouseState(&at.x, &at.y) & SDL_BUTTON_LMASK;
  const bool isDown = isDropped && SDL_GetGlobalMouseState(nullptr, nullptr) & SDL_BUTTON_LMASK;
  // Suppose the focus is lost with the button down. SDL still reports it held and `buttonHeld_` is
  // false, so `isDropped` holds. While the finger stays down, `releaseMissed_` remains false and
  // nothing is fed. Once the desktop reports the button up, it becomes true, and the next time it
  // is down counts as a new press.
  if (!isDown) releaseMissed_ = isDropped;
  // A press that goes to another window, or comes before this one has the keyboard, isn't the
  // game's.
  if (!isDown || !releaseMissed_ || SDL_GetMouseFocus() != window_ || SDL_GetKeyboardFocus() != window_) return;
  buttonHeld_ = true;
  Input::FeedPointer(ToScreen(at), true);
}

// What is still being composed belongs to the field that had the focus. The input method forgets it when it is closed.
void Window::FollowField() {
  const Ref<GameObject> field = UIEventRouter::Selected();
  if (std::exchange(field_, field) == field || Input::Composition().empty()) return;
  SDL_StopTextInput();
  // Forgetting the area makes `FollowTextArea` see a change and open the input method for the new
  // field.
  textArea_.reset();
  Input::FeedComposition("");
}

void Window::FollowTextArea() {
  // Compared in the window's units, so resizing the window moves the input method's area even when
  // the game's own stays the same.
  const std::optional<Rect> area = Input::textArea ? std::optional(ToWindow(*Input::textArea)) : std::nullopt;
  if (std::exchange(textArea_, area) == area) return;
  if (!area) return SDL_StopTextInput();
  const SDL_Rect pixels{ToInt(area->x), ToInt(area->y), ToInt(area->width), ToInt(area->height)};
  if (!SDL_IsTextInputActive()) SDL_StartTextInput();
  SDL_SetTextInputRect(&pixels);
}

void Window::FollowCursor() {
  // Compares the pointers, not the pixels: a picture changed in place keeps its old cursor.
  // Holding the picture keeps its address from being reused by another.
  if (cursorPicture_ == Cursor::picture) return;
  cursorPicture_ = Cursor::picture;
  SDL_Cursor* const old = std::exchange(cursor_, cursorPicture_ ? CursorOf(*cursorPicture_) : nullptr);
  SDL_SetCursor(cursor_ ? cursor_ : SDL_GetDefaultCursor());
  // Freed only once the new one is set, because SDL resets the cursor when the current one is
  // freed. The first time there is none, which SDL accepts.
  SDL_FreeCursor(old);
}

// Shrinks the window when the desktop lacks the room for it and its frame.
void Window::FitDesktop() {
  SDL_PumpEvents();  // they tell of the frame
  SDL_Rect desktop;
  if (SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window_), &desktop) != 0) return;
  int top = 0, left = 0, bottom = 0, right = 0;
  SDL_GetWindowBordersSize(window_, &top, &left, &bottom, &right);
  const Rect room = Canvas::Fit({desktop.w - left - right, desktop.h - top - bottom});
  if (room.width >= Size().x) return;
  SDL_SetWindowSize(window_, ToInt(room.width), ToInt(room.height));
  // The position is that of the content, so the frame's left and top borders are added to keep
  // them on the desktop.
  SDL_SetWindowPosition(window_, desktop.x + left + ToInt(room.x), desktop.y + top + ToInt(room.y));
}

void Window::ToggleFullScreen() {
  // The desktop kind of full screen contains this flag's bit, so the test recognizes it too.
  const bool full = SDL_GetWindowFlags(window_) & SDL_WINDOW_FULLSCREEN;
  SDL_SetWindowFullscreen(window_, full ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
}

// In the units of SDL's mouse events, which on a dense display can be larger than pixels.
Vec2 Window::Size() const {
  glm::ivec2 size;
  SDL_GetWindowSize(window_, &size.x, &size.y);
  return size;
}

// The window's y runs down and the screen's up. With the picture shown from y 60 and 720 high, 60
// gives the screen's top and 780 its bottom. Points beside the picture aren't clamped and land
// outside the screen.
Vec2 Window::ToScreen(Vec2 inWindow) const {
  const Rect shown = Canvas::Fit(Size());
  return Vec2((inWindow.x - shown.x) / shown.width, 1 - (inWindow.y - shown.y) / shown.height) * Screen::Size();
}

// With a screen 720 high shown from y 60 at 1080, the scale is 1.5. An area at y 100 and 40 high
// has its top 580 below the screen's, so it starts at 60 + 870 = 930 in the window.
Rect Window::ToWindow(const Rect& onScreen) const {
  const Rect shown = Canvas::Fit(Size());
  const float scale = shown.height / Screen::Height();
  const float top = Screen::Height() - onScreen.y - onScreen.height;
  return {shown.x + scale * onScreen.x, shown.y + scale * top, scale * onScreen.width, scale * onScreen.height};
}
