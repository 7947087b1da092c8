/*
 * Builds bands of quads that face the camera. A line passes on its positions, brought into the
 * world if need be; a trail passes on its object's place and then its marks. AddRibbon spreads
 * width, colour and picture over them by the distance covered, not by the number of points.
 */
#include "engine/draw/LineRenderer.h"

#include <cmath>

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/scene/GameObject.h"

void RibbonRenderer::AddRibbon(QuadBatch& batch, std::span<const Vec3> worldPoints, Color tint) const {
  std::vector<Vec3> points(worldPoints.begin(), worldPoints.end());
  // Equal neighbours have no direction between them.
  points.erase(std::unique(points.begin(), points.end()), points.end());
  float length = 0;
  for (size_t i = 1; i < points.size(); ++i) length += glm::distance(points[i - 1], points[i]);
  // Fewer than two different points leave nothing to draw, and the length is a divisor below.
  if (!(length > 0)) return;

  const Vec3 view = batch.GetCamera().gameObject->Forward();
  const float unit = gameObject->layer == kUILayer ? gameObject->WorldScale().x : 1;
  const Rect uv = FrameUv(ToInt(std::fmod(Clock::Now() * framesPerSecond, FrameCount())));
  // The points are in the world already.
  batch.SetTransform(Mat4(1));

  float covered = 0;
  Quad quad;
  for (size_t i = 0; i < points.size(); ++i) {
    const Vec3 behind = i > 0 ? points[i] - points[i - 1] : Vec3(0);
    const Vec3 ahead = i + 1 < points.size() ? points[i + 1] - points[i] : Vec3(0);
    covered += glm::length(behind);
    // For points at 0, 1 and 4 the middle one is at 0.25, so widths from 2 to 6 make it 3 wide.
    const float along = covered / length;
    const Vec3 sideways = Normalized(glm::cross(view, Normalized(behind) + Normalized(ahead)));
    const Vec3 half = sideways * (Lerp(startWidth, endWidth, along) * unit / 2);
    const Color shade = Lerp(startColor, endColor, along) * tint;
    const float u = uv.x + uv.width * along;
    // Begins with the last edge of the quad before, so the band has no gaps at its bends. The
    // first round only supplies that edge.
    quad = {quad[3], quad[2], {points[i] + half, {u, uv.y}, shade}, {points[i] - half, {u, uv.y + uv.height}, shade}};
    if (i > 0) batch.Add(quad);
  }
}

void LineRenderer::AddQuads(QuadBatch& batch, Color tint) {
  std::vector<Vec3> points;
  for (const Vec3& position : positions)
    points.push_back(useWorldSpace ? position : gameObject->PointToWorld(position));
  if (loop && !points.empty()) points.push_back(points.front());
  AddRibbon(batch, points, tint);
}

void TrailRenderer::OnEnable() {
  RibbonRenderer::OnEnable();
  Clear();
}

void TrailRenderer::AddQuads(QuadBatch& batch, Color tint) {
  std::vector<Vec3> points;
  if (emitting) points.push_back(gameObject->Position());
  // Newest first, so that the start width and colour are at the object.
  for (auto mark = marks_.rbegin(); mark != marks_.rend(); ++mark) points.push_back(mark->position);
  AddRibbon(batch, points, tint);
}

void TrailRenderer::LateUpdate() {
  std::erase_if(marks_, [&](const Mark& mark) { return Clock::Now() - mark.leftAt > time; });
  const Vec3 here = gameObject->Position();
  if (emitting && (marks_.empty() || glm::distance(marks_.back().position, here) > minVertexDistance)) {
    marks_.push_back({here, Clock::Now()});
  }
}
