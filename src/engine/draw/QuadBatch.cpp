#include "engine/draw/QuadBatch.h"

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
  Mat4 viewportToCanvas{1};
  viewportToCanvas[0].x = size.x;
  viewportToCanvas[1].y = -size.y;
  viewportToCanvas[3].y = size.y;
  localToCanvas_ = worldToCanvas_ = viewportToCanvas * camera.WorldToViewport();
}

void QuadBatch::SetTransform(const Mat4& localToWorld) { localToCanvas_ = worldToCanvas_ * localToWorld; }

void QuadBatch::SetTexture(const Texture* texture, Blend blend, Look look) {
  Switch({texture, blend, look, run_.clip});
}

void QuadBatch::SetClip(const std::optional<Rect>& clip) { Switch({run_.texture, run_.blend, run_.look, clip}); }

void QuadBatch::Add(const Quad& quad) {
  if (run_.clip && (run_.clip->width < 1 || run_.clip->height < 1)) return;
  std::array<Vec4, 4> corners;
  for (int i = 0; i < 4; ++i) corners[i] = localToCanvas_ * Vec4(quad[i].position, 1);
  if (IsOutOfView(corners)) return;
  for (int i = 0; i < 4; ++i) {
    const auto& [position, uv, color] = quad[i];
    points_.push_back({Vec2(corners[i]) / corners[i].w,
                       {ColorByte(color.r), ColorByte(color.g), ColorByte(color.b), ColorByte(color.a * alpha_)},
                       {Clamp01(uv.x), Clamp01(uv.y)}});
  }
}

void QuadBatch::Add(Rect area, Rect uv, Color color) {
  if (run_.texture) {
    const Rect shown = canvas_.ShownPart(*run_.texture, uv);
    if (shown.width == 0) return;
    uv = PartOf(uv, shown);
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
  const float w = localToCanvas_[3].w;
  return w > 0 ? std::max(glm::length(Vec2(localToCanvas_[0])), glm::length(Vec2(localToCanvas_[1]))) / w : 0;
}

Vec2 QuadBatch::OnWholePixel(Vec2 point) const {
  constexpr float kNegligible = 1e-4f;
  const Vec2 scale(localToCanvas_[0].x, localToCanvas_[1].y);
  const bool upright = std::abs(localToCanvas_[0].y) + std::abs(localToCanvas_[1].x) < kNegligible;
  if (!camera_->orthographic || !upright || std::abs(scale.x * scale.y) < kNegligible) return point;
  const Vec2 origin(localToCanvas_[3]);
  return (glm::round(origin + point * scale) - origin) / scale;
}

void QuadBatch::Flush() {
  if (points_.empty()) return;
  canvas_.DrawQuads(run_, points_);
  points_.clear();
}

void QuadBatch::Switch(const Run& run) {
  if (run == run_) return;
  Flush();
  run_ = run;
}

// Quads aren't cut: one that reaches behind the eye is left out whole.
bool QuadBatch::IsOutOfView(const std::array<Vec4, 4>& corners) const {
  const Vec2 size = canvas_.Size();
  unsigned beyondSameSide = ~0u;
  for (const Vec4& corner : corners) {
    if (!(corner.w > 0)) return true;
    beyondSameSide &= (corner.x < 0) | (corner.x > size.x * corner.w) << 1 | (corner.y < 0) << 2 |
                      (corner.y > size.y * corner.w) << 3 | (corner.z < camera_->nearClipPlane) << 4 |
                      (corner.z > camera_->farClipPlane) << 5;
  }
  return beyondSameSide != 0;
}
