/*
 * Projects quads onto the canvas and gathers them into layers of equal texture, blend, look and
 * clip, so that few draws are needed. Begin must come first, since adding quads reads its camera.
 * The transform, texture, clip and alpha hold for the quads that follow until they are set again;
 * Begin resets only the transform. Flush draws the layers from the lowest up and leaves the batch
 * empty.
 */
#include "engine/draw/QuadBatch.h"

#include <algorithm>
#include <utility>

#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"

namespace {

Rect PartOf(Rect whole, Rect fractions) {
  return {whole.x + fractions.x * whole.width, whole.y + fractions.y * whole.height, fractions.width * whole.width,
          fractions.height * whole.height};
}

}  // namespace

void QuadBatch::Begin(const Camera& camera) {
  camera_ = &camera;
  const Vec2 size = canvas_.Size();
  // The viewport's y rises while the canvas's falls: at a height of 720, 0.25 becomes 540.
  Mat4 viewportToCanvas{1};
  viewportToCanvas[0].x = size.x;
  viewportToCanvas[1].y = -size.y;
  viewportToCanvas[3].y = size.y;
  localToCanvas_ = worldToCanvas_ = viewportToCanvas * camera.WorldToViewport();
}

void QuadBatch::SetTransform(const Mat4& localToWorld) { localToCanvas_ = worldToCanvas_ * localToWorld; }

// The clip stays as it was. Layers keep the bare pointer, so the texture must live until Flush.
void QuadBatch::SetTexture(const Texture* texture, Blend blend, Look look) { run_ = {texture, blend, look, run_.clip}; }

void QuadBatch::SetClip(const std::optional<Rect>& clip) { run_.clip = clip; }

void QuadBatch::Add(const Quad& quad) {
  if (run_.clip && (run_.clip->width < 1 || run_.clip->height < 1)) return;
  std::array<Vec4, 4> corners;
  for (int i = 0; i < 4; ++i) corners[i] = localToCanvas_ * Vec4(quad[i].position, 1);
  if (IsOutOfView(corners)) return;
  std::array<Point, 4> points;
  for (int i = 0; i < 4; ++i) {
    const auto& [position, uv, color] = quad[i];
    // Dividing is possible only because IsOutOfView has turned away corners whose w isn't above 0.
    points[i] = {Vec2(corners[i]) / corners[i].w,
                 {ColorByte(color.r), ColorByte(color.g), ColorByte(color.b), ColorByte(color.a * alpha_)},
                 {Clamp01(uv.x), Clamp01(uv.y)}};
  }
  const Cells cells = CellsUnder(points);
  Layer& layer = LayerFor(cells);
  layer.points.insert(layer.points.end(), points.begin(), points.end());
  layer.Cover(cells);
}

void QuadBatch::Add(Rect area, Rect uv, Color color) {
  if (run_.texture) {
    const Rect shown = canvas_.ShownPart(*run_.texture, uv);
    if (shown.width == 0) return;
    uv = PartOf(uv, shown);
    // The area counts from the bottom and the uv from the top, so the trim is turned over: a shown
    // part from 0.1 to 0.7 starts 0.3 above the area's bottom.
    area = PartOf(area, {shown.x, 1 - (shown.y + shown.height), shown.width, shown.height});
  }
  const float right = area.x + area.width;
  const float top = area.y + area.height;
  Add({{{{area.x, area.y, 0}, {uv.x, uv.y + uv.height}, color},
        {{area.x, top, 0}, {uv.x, uv.y}, color},
        {{right, top, 0}, {uv.x + uv.width, uv.y}, color},
        {{right, area.y, 0}, {uv.x + uv.width, uv.y + uv.height}, color}}});
}

float QuadBatch::PixelsPerUnit() const {
  // At or behind the eye there is no size to tell, and the result is 0.
  const float w = localToCanvas_[3].w;
  return w > 0 ? std::max(glm::length(Vec2(localToCanvas_[0])), glm::length(Vec2(localToCanvas_[1]))) / w : 0;
}

Vec2 QuadBatch::OnWholePixel(Vec2 point) const {
  constexpr float kNegligible = 1e-4f;
  const Vec2 scale(localToCanvas_[0].x, localToCanvas_[1].y);
  const bool upright = std::abs(localToCanvas_[0].y) + std::abs(localToCanvas_[1].x) < kNegligible;
  if (!camera_->orthographic || !upright || std::abs(scale.x * scale.y) < kNegligible) return point;
  const Vec2 origin(localToCanvas_[3]);
  // Rounds on the canvas and goes back: with origin 10.3 and scale 2, the point 1 lands on 12.3,
  // is moved to 12 and returns as 0.85.
  return (glm::round(origin + point * scale) - origin) / scale;
}

void QuadBatch::Flush() {
  // The count drops to 0 but the layers stay in the vector, so the span remains valid and their
  // memory serves the next round.
  const auto layers = std::span(layers_).first(std::exchange(layerCount_, 0));
  std::vector<const Texture*> newPictures;
  for (const Layer& layer : layers) {
    if (Canvas::IsNew(layer.run)) newPictures.push_back(layer.run.texture);
  }
  Canvas::Unpack(std::move(newPictures));
  for (const Layer& layer : layers) canvas_.DrawQuads(layer.run, layer.points);
}

bool QuadBatch::Layer::Covers(const Cells& cells) const {
  return std::any_of(&covered[cells.firstRow], &covered[cells.lastRow] + 1,
                     [&](uint64_t row) { return (row & cells.columns) != 0; });
}

void QuadBatch::Layer::Cover(const Cells& cells) {
  for (int row = cells.firstRow; row <= cells.lastRow; ++row) covered[row] |= cells.columns;
}

// Marks the box around the corners, so a slanted quad claims cells that it doesn't touch. That can
// cost a merge but never the right order.
QuadBatch::Cells QuadBatch::CellsUnder(std::span<const Point, 4> corners) const {
  const Vec2 size = canvas_.Size();
  Vec2 low = size;
  Vec2 high{0};
  for (const Point& corner : corners) {
    low = glm::min(low, corner.position);
    high = glm::max(high, corner.position);
  }
  const Vec2 cellsPerPixel = Vec2(kColumns, kRows) / size;
  const auto cellAt = [&](Vec2 point) {
    // A point on the far edge would fall into column 64, one too many.
    return glm::min(glm::ivec2(glm::clamp(point, Vec2(0), size) * cellsPerPixel), {kColumns - 1, kRows - 1});
  };
  const glm::ivec2 first = cellAt(low);
  const glm::ivec2 last = cellAt(high);
  // Ones from the first column up, cut off above the last: columns 2 to 5 give the bits 111100.
  return {first.y, last.y, ~uint64_t{0} << first.x & ~uint64_t{0} >> (kColumns - 1 - last.x)};
}

QuadBatch::Layer& QuadBatch::LayerFor(const Cells& cells) {
  // Searches from the top down. The run is compared before the cells, because a layer draws its
  // own quads in order and may overlap itself. A different layer that covers the cells ends the
  // search, as the quad must lie above it.
  for (size_t i = layerCount_; i-- > 0;) {
    if (layers_[i].run == run_) return layers_[i];
    if (layers_[i].Covers(cells)) break;
  }
  if (layerCount_ == layers_.size()) layers_.emplace_back();
  Layer& layer = layers_[layerCount_++];
  layer.run = run_;
  // A reused layer still holds its last points and cells.
  layer.points.clear();
  layer.covered.fill(0);
  return layer;
}

// Quads aren't cut: one that reaches behind the eye is left out whole.
bool QuadBatch::IsOutOfView(const std::array<Vec4, 4>& corners) const {
  const Vec2 size = canvas_.Size();
  unsigned beyondSameSide = ~0u;
  for (const Vec4& corner : corners) {
    if (!(corner.w > 0)) return true;
    // One bit for each side of the view. A quad goes only if all four corners are beyond the same
    // side: two to the left and two to the right share no bit, so it stays. Multiplying by w
    // spares a division.
    beyondSameSide &= (corner.x < 0) | (corner.x > size.x * corner.w) << 1 | (corner.y < 0) << 2 |
                      (corner.y > size.y * corner.w) << 3 | (corner.z < camera_->nearClipPlane) << 4 |
                      (corner.z > camera_->farClipPlane) << 5;
  }
  return beyondSameSide != 0;
}
