#pragma once

#include "engine/widgets/UISurvey.h"

// What widgets and draw panels share: a rectangle, and an alpha that everything below inherits.
class UIRect : public Drawable, public DrawHost {
 public:
  // Below this, a thing is neither drawn nor hit.
  static constexpr float kFaintest = 0.001f;

  virtual float Alpha() const = 0;
  virtual void SetAlpha(float alpha) = 0;
  // Its own alpha times those of the enabled widgets and panels above it.
  float FinalAlpha() const;

  // In the space of its own object.
  virtual Rect LocalRect() const = 0;
  Vec3 WorldCenter() const;
  bool ContainsWorldPoint(Vec3 point) const;
  // The box around its corners, in the space of another object.
  Rect RectIn(const GameObject& space) const;
  // The same on the screen, in pixels; empty when no camera sees it.
  Rect ScreenRect() const;

  DrawState GetDrawState() const override { return placement_.state; }
  DrawState GuestState() const override { return placement_.state; }
  void Draw(QuadBatch& batch) override {}
  // An override must call this.
  void OnEnable() override;

 protected:
  const UIPlacement& Placement() const { return placement_; }

 private:
  friend class UISurvey;

  UIPlacement placement_;
};
