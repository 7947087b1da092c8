#pragma once

#include <memory>
#include <string>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Material;
class UIWidget;

// For widgets that choose their material themselves.
class UIMaterialSource {
 public:
  virtual ~UIMaterialSource() = default;
  virtual std::shared_ptr<Material> GetMaterial() = 0;
};

// The material of the widget on its object; most widgets have none. Its values are kept, and of its shaders the grey
// ones are drawn.
class UIMaterial : public Component {
 public:
  static constexpr const char* kPictureShader = "Unlit/Transparent Colored";
  static constexpr const char* kGreyPictureShader = "Unlit/Transparent Colored Gray";
  static constexpr const char* kMaskedPictureShader = "Unlit/Transparent Colored (MaskClip)";
  static constexpr const char* kTextShader = "GUI/Text Shader";
  static constexpr const char* kGreyTextShader = "Unlit/Dynamic Font Gray";
  static constexpr const char* kGreyBlendShader = "Quib/GrayBlend";  // as grey as `kGreyBlend` says, from 0 to 1
  static constexpr const char* kGreyBlend = "_bwBlend";

  std::shared_ptr<Material> material;

  // Null when widgets have no such shader.
  static std::shared_ptr<Material> Create(const std::string& shader);

  static void Assign(UIWidget& widget, std::shared_ptr<Material> material);
  static std::shared_ptr<Material> AssignedTo(const UIWidget& widget);
  // The one that it draws with.
  static std::shared_ptr<Material> Of(UIWidget& widget);
  static std::string ShaderOf(UIWidget& widget);

  // How much of its colour a widget has lost, and what that leaves of one colour.
  static float GreynessOf(const UIWidget& widget);
  static Color Greyed(Color color, float greyness);
};
