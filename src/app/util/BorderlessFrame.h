#pragma once

#include <cstdint>

// What the caption, the minimize area and the close area of a borderless window do with the mouse. It speaks in the
// messages of Windows, and leaves every call of the system to a subclass.
class BorderlessFrame {
 public:
  enum class MOUSE_STATUS { NONE, CAPTION, MIN, CLOSE };

  enum MessageId : uint32_t {
    kFrameMouseMove = 0xA0,
    kFrameLeftDown = 0xA1,
    kFrameLeftUp = 0xA2,
    kFrameRightDown = 0xA4,
    kMouseMove = 0x200,
    kLeftUp = 0x202,
    kTaskbarMenu = 0x313,
    kOwnMessage = 0x500,
  };
  enum Area { kCaptionArea = 2, kMinimizeArea = 8, kCloseArea = 20 };
  enum SystemCommand { kMinimize = 0xF020, kClose = 0xF060 };

  struct Point {
    int x = 0;
    int y = 0;
  };

  virtual ~BorderlessFrame() = default;

  // Gives the window procedure's result.
  intptr_t Handle(uint32_t msg, uintptr_t wParam, intptr_t lParam);

 private:
  virtual Point Cursor() = 0;
  virtual Point WindowCorner() = 0;
  virtual void MoveWindowTo(Point corner) = 0;
  virtual void CaptureMouse(bool capture) = 0;
  virtual void Post(SystemCommand command) = 0;
  virtual void TellHandler(uint32_t msg, uintptr_t wParam, intptr_t lParam) = 0;
  virtual intptr_t PassOn(uint32_t msg, uintptr_t wParam, intptr_t lParam) = 0;

  void BeginPress(uintptr_t area);
  void EndPress(uintptr_t area);
  void FollowCursor();

  MOUSE_STATUS mouse_down = MOUSE_STATUS::NONE;
  int x = 0;  // the cursor and the window's corner when the drag began
  int y = 0;
  int ori_x = 0;
  int ori_y = 0;
};
