#pragma once

#include <memory>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class RenderTexture;

inline bool MaskHasLayer(int mask, int layer) { return layer >= 0 && layer < 32 && (mask >> layer & 1); }

struct Ray {
  Vec3 origin{0};
  Vec3 direction = kForward;

  Vec3 At(float distance) const { return origin + direction * distance; }
};

// Looks along its object's z axis, whatever the object's scale. Screen points are pixels from the bottom left, viewport
// points run from 0 to 1, and the z of both is the distance in front of the camera.
class Camera : public Component {
 public:
  static constexpr int kAllLayers = -1;

  bool orthographic = false;
  float orthographicSize = 5;  // half the height that it shows
  float fieldOfView = 60;      // from top to bottom
  float nearClipPlane = 0.3f;
  float farClipPlane = 1000;
  float depth = 0;  // lower cameras draw first
  int cullingMask = kAllLayers;
  bool clears = false;  // whether it first fills the screen with `backgroundColor`
  Color backgroundColor{0, 0, 0, 1};
  bool allowMSAA = false;
  std::shared_ptr<RenderTexture> targetTexture;  // with one, it draws nothing on the screen

  // The first enabled camera whose object has the tag "MainCamera".
  static Ref<Camera> Main();
  // The enabled cameras, lowest depth first.
  static std::vector<Ref<Camera>> All();
  // The lowest enabled camera that sees the layer.
  static Ref<Camera> ForLayer(int layer);

  bool Sees(int layer) const { return MaskHasLayer(cullingMask, layer); }
  int PixelWidth() const;
  int PixelHeight() const;
  float Aspect() const;

  Vec3 WorldToScreenPoint(Vec3 world) const;
  Vec3 ScreenToWorldPoint(Vec3 screen) const;
  Vec3 WorldToViewportPoint(Vec3 world) const;
  Vec3 ViewportToWorldPoint(Vec3 viewport) const;
  Vec3 ScreenToViewportPoint(Vec3 screen) const;
  Vec3 ViewportToScreenPoint(Vec3 viewport) const;
  // Both start on the near plane.
  Ray ScreenPointToRay(Vec2 screen) const;
  Ray ViewportPointToRay(Vec2 viewport) const;

  // Gives x and y of the viewport once they are divided by w; z is the distance in front.
  Mat4 WorldToViewport() const;

  void OnEnable() override;
  void OnDisable() override;

 private:
  Vec2 HalfViewAt(float distance) const;
};

// Puts cameras into stacks: an overlay is drawn only right after a base camera that lists it, whatever its depth.
class AdditionalCameraData : public Component {
 public:
  enum class RenderType { Base, Overlay };

  RenderType renderType = RenderType::Base;
  std::vector<Ref<Camera>> cameraStack;
  bool renderPostProcessing = false;
  float renderScale = 1;  // kept for those who read it
};
