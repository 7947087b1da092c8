#pragma once

#include <memory>
#include <string>

#include "engine/core/ListenerList.h"
#include "engine/widgets/UIPanel.h"

class Camera;
class UIAtlas;

// The second kind of interface stands on the same widget tree. A canvas is a draw panel, a graphic is any widget, and a
// graphic takes hits through the collider of its object.
class UICanvas : public UIPanel {
 public:
  Ref<Camera> worldCamera;

  // Without one of its own, the camera that sees its layer.
  Ref<Camera> WorldCamera() const;
};

// Scales its object so that content made for the reference resolution fits the screen.
class UICanvasScaler : public Component {
 public:
  Vec2 referenceResolution{1920, 1080};
  float matchWidthOrHeight = 1;  // 0 follows the screen's width, 1 its height

  // Pixels for each unit of the canvas.
  float ScaleFactor(Vec2 screenSize) const;
  void Apply();

  void OnEnable() override;
  void OnDisable() override;
};

// For components that decide which points of the hit areas on and below their object count.
class UIHitFilter {
 public:
  virtual ~UIHitFilter() = default;
  virtual bool IsRaycastLocationValid(Vec2 screenPoint, const Camera& eventCamera) const = 0;

  // Asks every enabled filter on and above the object.
  static bool AllAccept(GameObject& object, Vec2 screenPoint, const Camera& eventCamera);
};

// Fades and locks everything on and below its object.
class UICanvasGroup : public UIRect, public UIHitFilter {
 public:
  bool interactable = true;    // off, its hit areas still cover what lies behind, but can't be pressed
  bool blocksRaycasts = true;  // off, presses go through

  static bool IsInteractable(GameObject& object);

  float Alpha() const override { return alpha_; }
  void SetAlpha(float alpha) override { alpha_ = Clamp01(alpha); }
  Rect LocalRect() const override { return {}; }
  bool IsRaycastLocationValid(Vec2, const Camera&) const override { return blocksRaycasts; }

 private:
  float alpha_ = 1;
};

// Gives the sprite of its object an atlas that its template doesn't bring along, by asking the game for it.
class UILateAtlas : public Component {
 public:
  using Answer = Callback<void(std::shared_ptr<UIAtlas>)>;

  std::string tag;

  static Event<const std::string&, Answer>& Requested();

  void Start() override;
};
