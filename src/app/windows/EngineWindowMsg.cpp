/*
 * Finds the game's window and replaces its procedure, so that messages pass through a frame object
 * first. The system calls a plain function, which leads through WindowProc2 to the frame; the
 * frame hands messages to the registered handler or to the procedure that was there before.
 * Hooking saves that earlier procedure, which unhooking puts back.
 */
#include "app/windows/EngineWindowMsg.h"

#include "app/util/BorderlessFrame.h"
#include "app/windows/WindowsLibraries.h"
#include "engine/host/Device.h"

namespace {

LRESULT CALLBACK HookedProcedure(HWND window, UINT msg, WPARAM wParam, LPARAM lParam) {
  return EngineWindowMsg::WindowProc2(reinterpret_cast<intptr_t>(window), msg, wParam, lParam);
}

}  // namespace

class EngineWindowMsg::HookedFrame : public BorderlessFrame {
 public:
  // Qualified because the frame also has a method named Handle, which hides the type in here.
  EngineWindowMsg::Handle window = 0;

 private:
  // The frame's constants go to the system and come from it without conversion, so a mismatch must
  // stop the build.
  static_assert(kFrameMouseMove == WM_NCMOUSEMOVE && kFrameLeftDown == WM_NCLBUTTONDOWN &&
                kFrameLeftUp == WM_NCLBUTTONUP && kFrameRightDown == WM_NCRBUTTONDOWN && kMouseMove == WM_MOUSEMOVE &&
                kLeftUp == WM_LBUTTONUP);
  static_assert(kCaptionArea == HTCAPTION && kMinimizeArea == HTMINBUTTON && kCloseArea == HTCLOSE);
  static_assert(kMinimize == SC_MINIMIZE && kClose == SC_CLOSE);
  static_assert(kScreenWidth == SM_CXSCREEN && kScreenHeight == SM_CYSCREEN);

  Point Cursor() override {
    POINT cursor;
    GetCursorPos(cursor);
    return {cursor.x, cursor.y};
  }

  Point WindowCorner() override {
    RECT rect;
    GetWindowRect(window, rect);
    return {rect.left, rect.top};
  }

  void MoveWindowTo(Point corner) override {
    // The flags make the system ignore both the size and the place in the stacking order, so only
    // the corner takes effect.
    constexpr int kIgnoredSize = 10;
    SetWindowPos(window, reinterpret_cast<intptr_t>(HWND_TOP), corner.x, corner.y, kIgnoredSize, kIgnoredSize,
                 SWP_NOSIZE | SWP_NOZORDER);
  }

  // While captured, the mouse reports to this window even outside it, which keeps a fast drag from
  // breaking off.
  void CaptureMouse(bool capture) override { capture ? void(SetCapture(window)) : void(ReleaseCapture()); }
  void Post(SystemCommand command) override { PostMessage(window, WM_SYSCOMMAND, command, 0); }
  void TellHandler(uint32_t msg, uintptr_t wParam, intptr_t lParam) override {
    g_pWinProc(window, msg, wParam, lParam);
  }
  intptr_t PassOn(uint32_t msg, uintptr_t wParam, intptr_t lParam) override {
    return CallNextWndProc(window, msg, wParam, lParam);
  }
};

EngineWindowMsg::Handle EngineWindowMsg::GetCurrentWindowHandle() {
  const uint32_t process = GetCurrentProcessId();
  // A remembered handle is checked first, since the window may have been destroyed.
  if (const Handle known = processWnd[process]; known != 0 && IsWindow(known)) return known;
  const bool ranThrough = EnumWindows(&EnumWindowsProc, process);
  // The enumeration returns false both when it fails and when the callback stops it. The callback
  // clears the error code on a match, so false with code 0 means found.
  return ranThrough || GetLastError() != 0 ? 0 : processWnd[process];
}

bool EngineWindowMsg::EnumWindowsProc(Handle hwnd, intptr_t lParam) {
  // Returning true continues the search. Windows with a parent or owner are skipped.
  if (GetParent(hwnd) != 0) return true;
  uint32_t process = 0;
  GetWindowThreadProcessId(hwnd, process);
  if (process != static_cast<uint32_t>(lParam)) return true;
  processWnd[process] = hwnd;
  SetLastError(0);
  return false;
}

void EngineWindowMsg::SetWindowTitle(const std::string& title) { SetWindowTextW(GetCurrentWindowHandle(), title); }

void EngineWindowMsg::HookWndProc(WindowProc proc) {
  // Hooking twice would save our own procedure as the old one, and passing a message on would then
  // recurse without end. A second call therefore changes nothing, not even the handler.
  if (Device::platform != RuntimePlatform::Windows || IsWndHooked) return;
  const Handle window = GetCurrentWindowHandle();
  oldWndProc = GetWindowLong(window, GWLP_WNDPROC);
  SetWindowLong(window, GWLP_WNDPROC, reinterpret_cast<intptr_t>(&HookedProcedure));
  g_pWinProc = proc;
  IsWndHooked = true;
}

void EngineWindowMsg::UnHookWndProc() {
  if (std::exchange(IsWndHooked, false)) SetWindowLong(GetCurrentWindowHandle(), GWLP_WNDPROC, oldWndProc);
}

intptr_t EngineWindowMsg::CallNextWndProc(Handle hwnd, uint32_t msg, uintptr_t wParam, intptr_t lParam) {
  return CallWindowProc(oldWndProc, hwnd, msg, wParam, lParam);
}

intptr_t EngineWindowMsg::WindowProc2(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam) {
  // Static, so that what the frame keeps lasts from one message to the next.
  static HookedFrame frame;
  frame.window = hWnd;
  return frame.Handle(msg, wParam, lParam);
}
