#pragma once

#include "app/QualityManager.h"
#include "engine/scene/Component.h"

class AdditionalCameraData;

// The base of the components that follow the picture quality. They throw on a level that doesn't exist.
class QualityComponent : public Component, public IQualityListener {
 public:
  QualityLevel CheckQualityLevel() override { return _qualityLevel; }
  void OnQualityChange(QualityLevel targetLevel) final;
  void OnDestroy() override { QualityManager::RemoveListener(this); }

 protected:
  virtual void Apply(QualityLevel level) = 0;

 private:
  QualityLevel _qualityLevel = QualityLevel::Low;
};

// Shows or hides its object by the level, and keeps listening while it is hidden. `Medium` changes nothing.
class QualityListener : public QualityComponent {
 public:
  bool SupportLowQuality = false;
  bool SupportHighQuality = true;

  void Awake() override { QualityManager::AddListener(this, true); }

 private:
  void Apply(QualityLevel level) override;
};

// Lowers the resolution of a base camera below `High`.
class CameraRenderScaleController : public QualityComponent {
 public:
  float RenderScale() const { return _renderScale; }
  void RenderScale(float scale);

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Apply(QualityLevel level) override;
  bool IsOnBaseCamera() const;

  float _renderScale = 1;
  float _defaultRenderScale = 1;
  Ref<AdditionalCameraData> _additionalCameraData;
};

// Keeps textures at their full resolution on every level.
class TextureStreamingController : public QualityComponent {
 public:
  void Awake() override;

 private:
  void Apply(QualityLevel level) override;
};
