#pragma once

#include <cstdint>
#include <memory>
#include <optional>

#include "engine/core/Maths.h"
#include "engine/scene/GameObject.h"

class Texture;
struct SDL_Cursor;
struct SDL_Window;
struct SDL_KeyboardEvent;
struct SDL_TouchFingerEvent;
struct SDL_WindowEvent;
union SDL_Event;

// The game's window: it shows the screen as large as fits, and feeds what the player does to `Input`. There is one, and
// it stays open until the program ends.
class Window {
 public:
  // Throws when there is no display.
  Window();

  void TakeEvents();
  void Draw();

 private:
  void Take(const SDL_Event& event);
  void TakeKey(const SDL_KeyboardEvent& event);
  void TakeFinger(const SDL_TouchFingerEvent& event);
  void TakeChange(const SDL_WindowEvent& event);
  void LoseFocus();
  void TakeDroppedPress();
  void FollowField();
  void FollowTextArea();
  void FollowCursor();
  void FitDesktop();
  void ToggleFullScreen();
  Vec2 Size() const;
  Vec2 ToScreen(Vec2 inWindow) const;
  Rect ToWindow(const Rect& onScreen) const;

  SDL_Window* window_ = nullptr;
  bool minimized_ = false;
  bool buttonHeld_ = false;
  bool releaseMissed_ = false;
  Ref<GameObject> field_;         // has the keyboard
  std::optional<Rect> textArea_;  // in the window
  std::shared_ptr<Texture> cursorPicture_;
  SDL_Cursor* cursor_ = nullptr;
};
