#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Material;
class UIPanel;
class UITexture;

// Gives the glowing textures below its object a material that knows their panel's clip rectangle, and keeps that
// rectangle up to date. The panel itself does the cutting, so the materials are there for those who read them.
class AdditiveShaderClipper : public Component {
 public:
  static constexpr const char* ShaderName = "Custom/Particles Additive Area Clip";
  static constexpr double ClipInterval = 0.5;

  Ref<UIPanel> m_targetPanel;
  std::string m_shader;
  bool inCludeInactive = false;

  // In the world: the least x and y, then the greatest.
  Vec4 CalcClipArea() const;
  void Clip();
  void SetClip() { Clip(); }
  // A widget has no material of its own, so the clipper keeps one for each.
  const std::shared_ptr<Material>& MaterialOf(UITexture& texture);

  // Throws unless it stands in a panel that clips.
  void Awake() override;

 private:
  std::vector<std::pair<Ref<UITexture>, std::shared_ptr<Material>>> materials_;
};
