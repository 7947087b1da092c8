#pragma once

#include <memory>

#include "engine/scene/Component.h"

class Texture;

// The game's own mouse pointer, shown a second after the start. The last instance to start gives the pictures.
class MouseChange : public Component {
 public:
  std::shared_ptr<Texture> mouseImage;
  std::shared_ptr<Texture> mouseNullImage;  // stands for no pointer

  static void ShowMouseIcon();
  static void HideMouseIcon();

  void Start() override;

 private:
  void DelayShowMouseIcon();

  static inline std::shared_ptr<Texture> m_mouseImage;
  static inline std::shared_ptr<Texture> m_mouseNullImage;
  static inline bool m_curShow = false;
};
