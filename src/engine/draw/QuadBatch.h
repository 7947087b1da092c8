#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <span>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/draw/Texture.h"

class Camera;
class Canvas;

enum class Blend { Alpha, Additive };

struct Vertex {
  Vec3 position{0};
  Vec2 uv{0};  // from the picture's top left, between 0 and 1
  Color color;
};

// Corners in order around it. A triangle repeats its last corner.
using Quad = std::array<Vertex, 4>;

inline constexpr Rect kWholeTexture{0, 0, 1, 1};

// Takes quads as one camera sees them, and hands each run of one texture, blend mode and clip to the canvas at once.
// Every run costs the driver as much as thousands of pixels. So a quad joins an earlier run of its kind if nothing that
// came since lies where it goes.
class QuadBatch {
 public:
  // A vertex on the canvas.
  struct Point {
    Vec2 position;
    std::array<uint8_t, 4> color;
    Vec2 uv;
  };
  struct Run {
    const Texture* texture = nullptr;
    Blend blend = Blend::Alpha;
    Look look = Look::Plain;
    std::optional<Rect> clip;
    bool operator==(const Run&) const = default;
  };

  explicit QuadBatch(Canvas& canvas) : canvas_(canvas) {}

  // The space that the next quads are given in.
  void SetTransform(const Mat4& localToWorld);
  // Null gives plain colour.
  void SetTexture(const Texture* texture, Blend blend = Blend::Alpha, Look look = Look::Plain);
  // In screen pixels.
  void SetClip(const std::optional<Rect>& clip);
  // Multiplies the alpha of the next quads.
  void SetAlpha(float alpha) { alpha_ = alpha; }

  void Add(const Quad& quad);
  // An upright picture in the xy plane: `area` counts from its bottom left, `uv` from its top left.
  void Add(Rect area, Rect uv, Color color);

  const Camera& GetCamera() const { return *camera_; }
  // How many pixels of the canvas one unit covers at the origin of the transform.
  float PixelsPerUnit() const;
  // The nearest point of the xy plane that falls on a pixel's corner, where the plane stands upright before the camera.
  Vec2 OnWholePixel(Vec2 point) const;

  void Begin(const Camera& camera);
  void Flush();

 private:
  // A raster over the canvas, with one bit for each column of a row.
  static constexpr int kColumns = 64;
  static constexpr int kRows = 36;
  struct Cells {
    int firstRow = 0;
    int lastRow = 0;
    uint64_t columns = 0;
  };
  struct Layer {
    Run run;
    std::vector<Point> points;
    std::array<uint64_t, kRows> covered{};

    bool Covers(const Cells& cells) const;
    void Cover(const Cells& cells);
  };

  Cells CellsUnder(std::span<const Point, 4> corners) const;
  Layer& LayerFor(const Cells& cells);
  bool IsOutOfView(const std::array<Vec4, 4>& corners) const;

  Canvas& canvas_;
  const Camera* camera_ = nullptr;
  Mat4 worldToCanvas_{1};
  Mat4 localToCanvas_{1};
  Run run_;
  float alpha_ = 1;
  std::vector<Layer> layers_;  // from the lowest up; those beyond `layerCount_` are kept for their memory
  size_t layerCount_ = 0;
};
