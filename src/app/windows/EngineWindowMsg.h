#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "engine/core/Callback.h"

// The game's window on Windows. Handles, procedures and message parameters are integers as wide as a pointer.
// <windows.h> makes macros of some of these names: include it through WindowsLibraries.h.
class EngineWindowMsg {
 public:
  using Handle = intptr_t;
  using WindowProc = Callback<intptr_t(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam)>;
  using EnumProc = Callback<bool(Handle hwnd, intptr_t lParam)>;

  struct POINT {
    int x = 0;
    int y = 0;
  };
  struct RECT {
    int left = 0;
    int top = 0;
    int width = 0;  // the system puts the right and the bottom edge here
    int height = 0;
  };

  // For `GetSystemMetrics`.
  static constexpr int kScreenWidth = 0;
  static constexpr int kScreenHeight = 1;

  // 0 when the process has no window.
  static Handle GetCurrentWindowHandle();
  static bool EnumWindowsProc(Handle hwnd, intptr_t lParam);
  static void SetWindowTitle(const std::string& title);

  // Puts a `BorderlessFrame` in front of the window's procedure. `proc` hears message 1280.
  static void HookWndProc(WindowProc proc);
  static void UnHookWndProc();
  static intptr_t CallNextWndProc(Handle hwnd, uint32_t msg, uintptr_t wParam, intptr_t lParam);
  static intptr_t WindowProc2(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam);

  // The system's functions of these names.
  static bool EnumWindows(EnumProc proc, intptr_t lParam);
  static Handle GetParent(Handle hWnd);
  static uint32_t GetWindowThreadProcessId(Handle hWnd, uint32_t& processId);
  static bool IsWindow(Handle hWnd);
  static bool FlashWindow(Handle hWnd, bool invert);
  static Handle GetActiveWindow();
  static Handle SetCapture(Handle hWnd);
  static bool ReleaseCapture();
  static bool SetWindowPos(Handle hWnd, Handle insertAfter, int x, int y, int width, int height, uint32_t flags);
  static bool GetCursorPos(POINT& point);
  static bool GetWindowRect(Handle hWnd, RECT& rect);
  static intptr_t GetWindowLong(Handle hWnd, int index);
  static intptr_t SetWindowLong(Handle hWnd, int index, intptr_t value);
  static intptr_t CallWindowProc(intptr_t proc, Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam);
  static intptr_t DefWindowProc(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam);
  static bool PostMessage(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam);
  static intptr_t SendMessage(Handle hWnd, uint32_t msg, uintptr_t wParam, intptr_t lParam);
  static bool SetWindowTextW(Handle hWnd, const std::string& text);
  static int GetSystemMetrics(int index);
  static void SetLastError(uint32_t code);

 private:
  class HookedFrame;

  static inline std::map<uint32_t, Handle> processWnd;  // by process id
  static inline bool IsWndHooked = false;
  static inline intptr_t oldWndProc = 0;
  static inline WindowProc g_pWinProc;
};
