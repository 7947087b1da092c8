/*
 * Turns mouse messages into dragging, minimizing and closing. A press records its area in
 * `mouse_down`, moves count only while that is `CAPTION`, and a release ends the press and clears
 * the state.
 */
#include "app/util/BorderlessFrame.h"

using enum BorderlessFrame::MOUSE_STATUS;

intptr_t BorderlessFrame::Handle(uint32_t msg, uintptr_t wParam, intptr_t lParam) {
  // A release in the client area lies on neither button, so it ends a press without a command.
  constexpr uintptr_t kNoArea = 0;
  switch (msg) {
    case kFrameLeftDown:
      BeginPress(wParam);
      return 0;
    case kFrameLeftUp:
      if (mouse_down != NONE) EndPress(wParam);
      return 0;
    case kFrameRightDown:
    case kTaskbarMenu:
      return 0;  // there is no system menu
    case kFrameMouseMove:
    case kMouseMove:
      if (mouse_down != CAPTION) break;
      FollowCursor();
      return 0;
    case kLeftUp:
      if (mouse_down == NONE) break;
      EndPress(kNoArea);
      return 0;
    case kOwnMessage:
      TellHandler(msg, wParam, lParam);
      break;
    default:
      return PassOn(msg, wParam, lParam);
  }
  // Cases that break out are passed on too, but their result is always 0.
  PassOn(msg, wParam, lParam);
  return 0;
}

void BorderlessFrame::BeginPress(uintptr_t area) {
  if (area == kCloseArea) mouse_down = CLOSE;
  if (area == kMinimizeArea) mouse_down = MIN;
  if (area != kCaptionArea) return;
  const Point cursor = Cursor();
  const Point corner = WindowCorner();
  x = cursor.x;
  y = cursor.y;
  ori_x = corner.x;
  ori_y = corner.y;
  mouse_down = CAPTION;
  CaptureMouse(true);
}

void BorderlessFrame::EndPress(uintptr_t area) {
  CaptureMouse(false);
  // The command needs press and release on the same area, so sliding off cancels it.
  if (mouse_down == CLOSE && area == kCloseArea) Post(kClose);
  if (mouse_down == MIN && area == kMinimizeArea) Post(kMinimize);
  mouse_down = NONE;
}

void BorderlessFrame::FollowCursor() {
  const Point cursor = Cursor();
  // A drag begun at x 100 with the window at 40 puts the window at 70 when the cursor reaches 130.
  MoveWindowTo({cursor.x + ori_x - x, cursor.y + ori_y - y});
}
