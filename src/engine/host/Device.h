#pragma once

#include <string>

#include "engine/core/Maths.h"

enum class RuntimePlatform { Linux, Windows, WindowsEditor, MacEditor, Android, IPhone, WindowsPhone8 };

// The machine that the game runs on, as far as the game asks.
class Device {
 public:
  static inline RuntimePlatform platform = RuntimePlatform::Linux;
  // The driver that draws the window.
  static inline std::string graphicsName = "none";
  // A desktop has no sensor for it.
  static inline Vec3 acceleration{0};
  static inline bool screenKeyboardVisible = false;

  static bool IsAndroid() { return platform == RuntimePlatform::Android; }
  static bool IsPhone() { return IsAndroid() || platform == RuntimePlatform::IPhone; }
  static bool IsEditor() {
    return platform == RuntimePlatform::WindowsEditor || platform == RuntimePlatform::MacEditor;
  }
};
