#pragma once

#include <memory>
#include <string>

#include "engine/widgets/UIMaterial.h"
#include "engine/widgets/UISprite.h"

class UIPanel;

// Greys the widget of its object while it is enabled. All that use one shader share a material, and so its blend.
class UISpriteEffect_Gray : public Component {
 public:
  bool needBlend = false;
  float blend = 0;  // from full colour at 0 to grey at 1

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Update() override;

  Ref<UIWidget> _uiWidget;
  std::shared_ptr<Material> grey_;  // null when there is no such shader
};

// A sprite that can grey itself, as a disabled button does.
class UISprite_shader : public UISprite, public UIMaterialSource {
 public:
  std::shared_ptr<Material> GrayMaterial;  // set while it is grey

  std::shared_ptr<Material> GetMaterial() override;
  void SetGray();
  void SetNormal();
  // Unlike a component's own: these switch its look with its collider, and its scale.
  void SetEnabled(bool isEnabled);
  void SetVisible(bool isVisible);
  void RefreshPanel(GameObject& go);

 private:
  Ref<UIPanel> panelObj;
};

// A sprite that is cut by the alpha of a second picture, laid over its own rectangle.
class UIAlphaMaskSprite : public UISprite, public UIMaterialSource {
 public:
  // Its part of the atlas, in shares from the bottom left.
  float widthRate = 0;
  float heightRate = 0;
  float xOffsetRate = 0;
  float yOffsetRate = 0;

  const std::shared_ptr<Texture>& MaskTexture() const { return m_maskTexture; }
  void MaskTexture(const std::shared_ptr<Texture>& texture);

  std::shared_ptr<Material> GetMaterial() override;
  void CreateMaterial();
  void UpdateMaterial();
  // Only while another material is assigned to it.
  void RemoveMaterial();
  void ResetMaterial();

 private:
  std::optional<Source> GetSource() override;

  std::shared_ptr<Texture> m_maskTexture;
  std::shared_ptr<Material> alphaMaskMaterial;
  std::shared_ptr<Texture> cut_;
  const UISpriteData* cutFrom_ = nullptr;
};

// Gives the material of its object's widget a frame offset, so that copies of one animation don't run in step.
class WidgetTexAnimOffset : public Component {
 public:
  int OffsetValue = 0;
  bool EnableRandom = false;  // from `MinOffset` to below `OffsetValue`
  int MinOffset = 0;

  void OnEnable() override;
};
