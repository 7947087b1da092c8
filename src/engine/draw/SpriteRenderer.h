#pragma once

#include "engine/draw/Renderer.h"

// A picture in the world: a fish, a gun, a background. Its own motions count scaled time from when it was enabled.
class SpriteRenderer : public Renderer {
 public:
  Vec2 size{0};  // a side of 0 follows the picture's shape; with both 0, `pixelsPerUnit` says how large it is
  float pixelsPerUnit = 100;
  Vec2 pivot{0.5f};  // from the bottom left
  Plane plane = Plane::XY;
  float turn = 0;  // within the plane, against the clock: 90 points a picture that looks right along +z of `XZ`
  bool flipX = false;
  bool flipY = false;

  float frame = 0;  // the one it shows, or starts with
  float framesPerSecond = 0;
  bool loop = true;

  Vec2 tiling{1};
  Vec2 uvOffset{0};
  Vec2 uvScroll{0};  // tiles a second

  // Swimming, for a picture with its head at the right. Both move the tail by that share of the picture's height.
  float bend = 0;
  float wave = 0;
  float stiffness = 0.3f;  // the share of its length, from the head, that stays still
  // Shimmering: the inside sways by that share of its height, and the edges stay.
  float ripple = 0;
  // Of both the wave and the ripple. A clip that animates the phase, in turns, sets the speed to 0.
  float waveLength = 1;  // in lengths of the picture
  float waveSpeed = 1;   // turns a second
  float wavePhase = 0;

  // Cuts it into that many parts each way. A large picture that a perspective camera sees at a slant needs some.
  int segments = 1;

  Vec2 ShownSize() const;
  int ShownFrame() const;

  void OnEnable() override;

 protected:
  void AddQuads(QuadBatch& batch, Color tint) override;

 private:
  double Age() const;
  Vec2 TileOffset() const;
  Vec2 Displacement(Vec2 at, float phase) const;
  void AddGrid(QuadBatch& batch, Rect area, Rect uv, Color tint) const;

  double enabledAt_ = 0;
};
