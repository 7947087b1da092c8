#pragma once

#include <array>
#include <memory>

#include "engine/widgets/UICanvas.h"
#include "engine/widgets/UIWidget.h"

class Material;

enum class GuideType { Rect, Circle };
enum class TranslateType { Direct, Slow };

// Darkens the screen in its colour, but for the hole that the guides describe in its material.
class GuideMask : public UIWidget {
 protected:
  void Paint(QuadBatch& batch, Color tint) override;
};

// Puts a hole over a target into the material of the widget on its object. Places and sizes are in the canvas's units.
class GuideBase : public Component {
 public:
  Vec3 Center() const;

  // Without a target, the hole closes where it is.
  virtual void Guide(UICanvas& canvas, Ref<UIWidget> target, TranslateType translateType, float time);
  // The hole starts `scale` times as large, and takes `time` to reach its size.
  virtual void Guide(UICanvas& canvas, Ref<UIWidget> target, float scale, float time, TranslateType translateType,
                     float moveTime) {}

 protected:
  Vec2 HalfExtents() const;
  void BeginScaling(float time);
  // From the starting size at 0 to the natural one at 1.
  virtual void ShowSize(float progress) {}

  std::shared_ptr<Material> material;

 private:
  void Update() override;

  Vec3 center{0};
  Ref<UIWidget> target;
  std::array<Vec3, 4> targetCorners{};  // clockwise from the bottom left
  float scaleTimer = 0;
  float scaleTime = 0;
  bool isScaling = false;
  Vec3 startCenter{0};
  float centerTimer = 0;
  float centerTime = 0;
  bool isMoving = false;
};

// A circle through the target's corners.
class CircleGuide : public GuideBase {
 public:
  void Guide(UICanvas& canvas, Ref<UIWidget> target, TranslateType translateType, float time) override;
  void Guide(UICanvas& canvas, Ref<UIWidget> target, float scale, float time, TranslateType translateType,
             float moveTime) override;

 private:
  void ShowSize(float progress) override;

  float r = 0;
  float scaleR = 0;
};

class RectGuide : public GuideBase {
 public:
  void Guide(UICanvas& canvas, Ref<UIWidget> target, TranslateType translateType, float time) override;
  void Guide(UICanvas& canvas, Ref<UIWidget> target, float scale, float time, TranslateType translateType,
             float moveTime) override;

 private:
  void ShowSize(float progress) override;

  float width = 0;  // all four are halves
  float height = 0;
  float scaleWidth = 0;
  float scaleHeight = 0;
};

// The tutorial's mask: it highlights one control, and lets presses through only there. Its object also carries a
// `GuideMask` with a collider, a `CircleGuide` and a `RectGuide`.
class GuideController : public Component, public UIHitFilter {
 public:
  std::shared_ptr<Material> rectMat;
  std::shared_ptr<Material> circleMat;
  Ref<UICanvas> canvas;

  Vec3 Center() const;

  void Guide(Ref<UIWidget> target, GuideType guideType);
  void Guide(UICanvas& canvas, Ref<UIWidget> target, GuideType guideType, TranslateType translateType, float time);
  void Guide(UICanvas& canvas, Ref<UIWidget> target, GuideType guideType, float scale, float time,
             TranslateType translateType, float moveTime);

  bool IsRaycastLocationValid(Vec2 screenPoint, const Camera& eventCamera) const override;
  void Awake() override;

 private:
  // Empty for a type that is neither.
  Ref<GuideBase> Shape() const;

  Ref<CircleGuide> circleGuide;
  Ref<RectGuide> rectGuide;
  Ref<UIWidget> mask;
  Ref<UIWidget> target;
  GuideType guideType = GuideType::Rect;
};
