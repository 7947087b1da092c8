/*
 * Passes window calls through to the Win32 functions behind them, turning the class's own Handle
 * into an HWND on the way in and back on the way out. Nothing is kept between calls, and a failure
 * is reported only through the result that the system gave. The leading :: on those calls matters:
 * inside a method the bare name would find the class's own member first.
 */
#include "app/windows/EngineWindowMsg.h"
#include "app/windows/WindowsLibraries.h"

namespace {

using Handle = EngineWindowMsg::Handle;

HWND WindowOf(Handle handle) { return reinterpret_cast<HWND>(handle); }
Handle HandleOf(HWND window) { return reinterpret_cast<Handle>(window); }

// Carries the caller's callback and its parameter through the one LPARAM that the system hands to
// Visit.
struct Enumeration {
  EngineWindowMsg::EnumProc proc;
  intptr_t parameter;

  static BOOL CALLBACK Visit(HWND window, LPARAM address) {
    const auto& self = *reinterpret_cast<const Enumeration*>(address);
    // False from the callback ends the walk, and ::EnumWindows then returns false as well, so a
    // false result needn't mean an error.
    return self.proc(HandleOf(window), self.parameter);
  }
};

}  // namespace

bool EngineWindowMsg::EnumWindows(EnumProc proc, intptr_t lParam) {
  // A local is enough, because ::EnumWindows makes its calls to Visit before it returns.
  const Enumeration enumeration{proc, lParam};
  return ::EnumWindows(&Enumeration::Visit, reinterpret_cast<LPARAM>(&enumeration));
}

Handle EngineWindowMsg::GetParent(Handle hWnd) { return HandleOf(::GetParent(WindowOf(hWnd))); }
bool EngineWindowMsg::IsWindow(Handle hWnd) { return ::IsWindow(WindowOf(hWnd)); }
bool EngineWindowMsg::FlashWindow(Handle hWnd, bool invert) { return ::FlashWindow(WindowOf(hWnd), invert); }
Handle EngineWindowMsg::GetActiveWindow() { return HandleOf(::GetActiveWindow()); }
Handle EngineWindowMsg::SetCapture(Handle hWnd) { return HandleOf(::SetCapture(WindowOf(hWnd))); }
bool EngineWindowMsg::ReleaseCapture() { return ::ReleaseCapture(); }
int EngineWindowMsg::GetSystemMetrics(int index) { return ::GetSystemMetrics(index); }
void EngineWindowMsg::SetLastError(uint32_t code) { ::SetLastError(code); }

uint32_t EngineWindowMsg::GetWindowThreadProcessId(Handle hWnd, uint32_t& processId) {
  // DWORD is a different type from uint32_t, so the caller's reference can't be passed on
  // directly.
  DWORD process = 0;
  const DWORD thread = ::GetWindowThreadProcessId(WindowOf(hWnd), &process);
  processId = process;
  return thread;
}

bool EngineWindowMsg::SetWindowPos(Handle hWnd, Handle insertAfter, int x, int y, int width, int height,
                                   uint32_t flags) {
  return ::SetWindowPos(WindowOf(hWnd), WindowOf(insertAfter), x, y, width, height, flags);
}

bool EngineWindowMsg::GetCursorPos(POINT& point) {
  ::POINT cursor{};
  // The local starts at zero, so a call that fails without writing yields the point 0, 0.
  const bool known = ::GetCursorPos(&cursor);
  point = {cursor.x, cursor.y};
  return known;
}

bool EngineWindowMsg::GetWindowRect(Handle hWnd, RECT& rect) {
  ::RECT edges{};
  const bool known = ::GetWindowRect(WindowOf(hWnd), &edges);
  rect = {edges.left, edges.top, edges.right, edges.bottom};
  return known;
}

intptr_t EngineWindowMsg::GetWindowLong(Handle hWnd, int index) { return ::GetWindowLongPtrW(WindowOf(hWnd), index); }

// Returns the value that was replaced. Zero can be that value or a failure; clearing the code with
// SetLastError beforehand lets the system's last error tell them apart.
intptr_t EngineWindowMsg::SetWindowLong(Handle hWnd, int index, intptr_t value) {
  return ::SetWindowLongPtrW(WindowOf(hWnd), index, value);
}

intptr_t EngineWindowMsg::CallWindowProc(intptr_t proc, Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam) {
  return ::CallWindowProcW(reinterpret_cast<WNDPROC>(proc), WindowOf(hWnd), msg, wParam, lParam);
}

intptr_t EngineWindowMsg::DefWindowProc(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam) {
  return ::DefWindowProcW(WindowOf(hWnd), msg, wParam, lParam);
}

bool EngineWindowMsg::PostMessage(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam) {
  return ::PostMessageW(WindowOf(hWnd), msg, wParam, lParam);
}

intptr_t EngineWindowMsg::SendMessage(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam) {
  return ::SendMessageA(WindowOf(hWnd), msg, wParam, lParam);
}

bool EngineWindowMsg::SetWindowTextW(Handle hWnd, const std::string& text) {
  // UTF-16 never needs more units than UTF-8 needs bytes, so one unit per byte plus the terminator
  // is enough: "é" has 2 bytes, gets 3 units and uses 2.
  std::wstring wide(text.size() + 1, L'\0');
  MultiByteToWideChar(CP_UTF8, 0, text.c_str(), -1, wide.data(), wide.size());
  return ::SetWindowTextW(WindowOf(hWnd), wide.c_str());
}
