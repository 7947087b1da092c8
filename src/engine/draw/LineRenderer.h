#pragma once

#include <span>
#include <vector>

#include "engine/draw/Renderer.h"

// A band along points that always shows the camera its face, with the picture stretched from its start to its end.
// Widths are in the world's units; on the UI layer, in the object's own.
class RibbonRenderer : public Renderer {
 public:
  float startWidth = 1;
  float endWidth = 1;
  Color startColor;
  Color endColor;
  float framesPerSecond = 0;

 protected:
  const Texture* DefaultPicture() const override { return Texture::Band().get(); }
  void AddRibbon(QuadBatch& batch, std::span<const Vec3> worldPoints, Color tint) const;
};

class LineRenderer : public RibbonRenderer {
 public:
  std::vector<Vec3> positions{Vec3(0), kForward};
  bool useWorldSpace = false;
  bool loop = false;  // joins the last point to the first

  // Throws when there is no such point.
  void SetPosition(int index, Vec3 position) { positions.at(index) = position; }
  void SetPositionCount(int count) { positions.resize(std::max(count, 0)); }

 protected:
  void AddQuads(QuadBatch& batch, Color tint) override;
};

// Starts at its object, and reaches back to where that was `time` seconds ago.
class TrailRenderer : public RibbonRenderer {
 public:
  float time = 0.3f;
  float minVertexDistance = 0.01f;
  bool emitting = true;

  void Clear() { marks_.clear(); }
  int PositionCount() const { return marks_.size(); }

  void OnEnable() override;

 protected:
  void AddQuads(QuadBatch& batch, Color tint) override;

 private:
  struct Mark {
    Vec3 position;
    double leftAt;
  };

  void LateUpdate() override;

  std::vector<Mark> marks_;  // oldest first
};
