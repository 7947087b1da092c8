/*
 * Turns a picture into quads. `AddQuads` sends a single one when nothing bends, tiles or cuts the
 * picture, and otherwise leaves it to `AddGrid`, which cuts both sides into strips, trims away
 * what is clear and displaces the corners of each cell. Frames, scrolling and waves all follow the
 * time since `OnEnable`, so enabling again starts them over.
 */
#include "engine/draw/SpriteRenderer.h"

#include <algorithm>
#include <cmath>
#include <glm/ext/matrix_transform.hpp>
#include <numbers>

#include "engine/core/Clock.h"
#include "engine/draw/Canvas.h"

namespace {

constexpr float kFewestSwimSegments = 3;
constexpr float kMostSwimSegments = 8;
constexpr float kPixelsOfASwimSegment = 40;
constexpr int kRippleSegments = 16;
constexpr int kMostSegments = 64;
constexpr float kMostTiles = 64;
constexpr float kFullTurn = 2 * std::numbers::pi_v<float>;

// A stretch of one side, between 0 and 1, that lies within one tile.
struct Strip {
  float from, to;
  float tileFrom, tileTo;
};

// The renderer can't repeat a texture, so a side is cut wherever a tile ends, too.
void CutSide(int segments, float tiles, float offset, std::vector<Strip>& strips) {
  constexpr float kSliver = 1e-5f;
  // A NaN fails the comparison too and becomes the sliver, so the division below never meets a
  // zero. The upper bound limits the number of strips.
  tiles = tiles > kSliver ? std::min(tiles, kMostTiles) : kSliver;
  strips.clear();
  int segment = 1;
  int tile = 0;
  // With 2 segments, 1.5 tiles and no offset, the strips end at 0.5, 0.667 and 1, and cover 0 to
  // 0.75, 0.75 to 1 and 0 to 0.5 of their tiles. The last segment ends at exactly 1, which ends
  // the loop.
  for (float from = 0; from < 1;) {
    const float segmentEnd = static_cast<float>(segment) / segments;
    const float tileEnd = (tile + 1 - offset) / tiles;
    const float to = std::min(segmentEnd, tileEnd);
    strips.push_back({from, to, from * tiles + offset - tile, to * tiles + offset - tile});
    // Where both end at the same place both step on, so that no strip without width follows.
    segment += segmentEnd <= to;
    tile += tileEnd <= to;
    from = to;
  }
}

// Leaves only what lies between the two places, of a side that is a single tile.
void TrimSide(float from, float to, std::vector<Strip>& strips) {
  std::erase_if(strips, [&](const Strip& strip) { return strip.to <= from || strip.from >= to; });
  if (strips.empty()) return;
  // In a single tile the place on the side and the place in the tile are the same number, so one
  // value serves both.
  strips.front().from = strips.front().tileFrom = from;
  strips.back().to = strips.back().tileTo = to;
}

// Leaves of one cell only the height at which something shows. The neighbours' next pixels are filtered into it.
void TrimHeight(const Strip& across, Rect uv, const Texture& picture, Strip& up) {
  const float pixel = 1.f / picture.Width();
  const float left = std::max(uv.x + across.from * uv.width - pixel, 0.f);
  const float right = std::min(uv.x + across.to * uv.width + pixel, 1.f);
  const float height = up.to - up.from;
  const Rect shown =
      Canvas::Get().ShownPart(picture, {left, uv.y + (1 - up.to) * uv.height, right - left, height * uv.height});
  // The strip counts from the bottom, but the shown part from the top. A strip from 0 to 0.5 with
  // a shown part at 0.2 and 0.6 high becomes 0.1 to 0.4. If nothing shows, both ends meet.
  up.to = up.tileTo = up.to - shown.y * height;
  up.from = up.tileFrom = up.to - shown.height * height;
}

// Rounds down, so -0.25 gives 0.75. The double keeps the fraction exact enough after a long run.
float Fraction(double number) { return std::isfinite(number) ? number - std::floor(number) : 0; }

}  // namespace

Vec2 SpriteRenderer::ShownSize() const {
  if (size.x != 0 && size.y != 0) return size;
  const Rect uv = FrameUv(ShownFrame());
  // At least one pixel, since the sides are divided by below. A frame of 200 x 100 pixels with a
  // size of (4, 0) is shown as 4 x 2.
  const Vec2 pixels = glm::max(Vec2(uv.width, uv.height) * Picture().Size(), 1.f);
  if (size.x != 0) return pixels * (size.x / pixels.x);
  return size.y != 0 ? pixels * (size.y / pixels.y) : pixels / pixelsPerUnit;
}

int SpriteRenderer::ShownFrame() const {
  const int count = FrameCount();
  if (count == 1) return 0;
  const double reached = std::floor(frame + framesPerSecond * Age());
  // Rounding down makes negative frames wrap as well: -1 of 4 frames shows 3. Without `loop` the
  // last frame stays.
  const double shown = loop ? reached - std::floor(reached / count) * count : reached;
  return shown > 0 ? std::min<double>(shown, count - 1) : 0;
}

void SpriteRenderer::OnEnable() {
  Renderer::OnEnable();
  enabledAt_ = Clock::Now();
}

void SpriteRenderer::AddQuads(QuadBatch& batch, Color tint) {
  if (plane != Plane::XY || turn != 0) {
    const Mat4 axes = PlaneToWorld(plane, batch.GetCamera());
    batch.SetTransform(turn == 0 ? axes : glm::rotate(axes, glm::radians(turn), kForward));
  }
  // A flip makes the extent negative and the pivot's share with it, so the picture mirrors about
  // its pivot: 2 wide with the pivot at 0.25, it runs from 0.5 to -1.5 instead of from -0.5 to
  // 1.5.
  const Vec2 extent = ShownSize() * Vec2(flipX ? -1 : 1, flipY ? -1 : 1);
  const Rect area{-pivot.x * extent.x, -pivot.y * extent.y, extent.x, extent.y};
  const Rect uv = FrameUv(ShownFrame());
  const bool rigid = bend == 0 && wave == 0 && ripple == 0 && segments <= 1;
  if (rigid && tiling == Vec2(1) && TileOffset() == Vec2(0)) {
    batch.Add(area, uv, tint);
  } else {
    AddGrid(batch, area, uv, tint);
  }
}

double SpriteRenderer::Age() const { return Clock::Now() - enabledAt_; }

Vec2 SpriteRenderer::TileOffset() const {
  const Vec2 offset = material ? uvOffset + material->mainTextureOffset : uvOffset;
  // An exact zero, so that the tests for a single tile hold.
  if (offset == Vec2(0) && uvScroll == Vec2(0)) return offset;
  return {Fraction(offset.x + uvScroll.x * Age()), Fraction(offset.y + uvScroll.y * Age())};
}

// In heights of the picture, at a point that counts from 0 to 1 on both sides.
Vec2 SpriteRenderer::Displacement(Vec2 at, float phase) const {
  const auto swing = [&](float along) { return std::sin((phase + along / std::max(waveLength, 0.01f)) * kFullTurn); };
  // 1 at the tail and 0 where the stiff part begins. With a stiffness of 0.3 that is at 0.7;
  // halfway there, at 0.35, it is 0.5, and its square moves that point by a quarter. The cap keeps
  // the divisor above zero.
  const float loose = Clamp01(1 - at.x / (1 - std::min(stiffness, 0.99f)));
  Vec2 moved(0, loose * loose * (bend + wave * swing(at.x)));
  if (ripple != 0) {
    // Rises from 0 on the edges to 1 an eighth of the way in, which holds the edges still.
    const Vec2 inside = glm::min(glm::min(at, 1.f - at) * 8.f, 1.f);
    moved += ripple * inside * Vec2(swing(at.y + at.x * 0.37f), swing(at.x * 1.3f - at.y * 0.41f));
  }
  return moved;
}

void SpriteRenderer::AddGrid(QuadBatch& batch, Rect area, Rect uv, Color tint) const {
  // Shared by all sprites to save allocations, so only one thread may draw at a time.
  static std::vector<Strip> across;
  static std::vector<Strip> up;
  const int least = std::max(std::clamp(segments, 1, kMostSegments), ripple != 0 ? kRippleSegments : 1);
  const Vec2 offset = TileOffset();
  const float pixels = batch.PixelsPerUnit() * std::abs(area.width);
  // One segment for each 40 pixels of width on the screen, within the limits: 200 pixels give 5.
  const int swimming = std::clamp(pixels / kPixelsOfASwimSegment, kFewestSwimSegments, kMostSwimSegments);
  // Bend and wave vary only along the length, so only that side needs the extra cuts.
  CutSide(bend != 0 || wave != 0 ? std::max(least, swimming) : least, tiling.x, offset.x, across);
  CutSide(least, tiling.y, offset.y, up);
  const bool isOneTile = tiling == Vec2(1) && offset == Vec2(0);
  if (isOneTile) {
    const Rect shown = Canvas::Get().ShownPart(Picture(), uv);
    TrimSide(shown.x, shown.x + shown.width, across);
    // The shown part counts from the top and the strips from the bottom, so its ends are swapped.
    TrimSide(1 - (shown.y + shown.height), 1 - shown.y, up);
  }

  const float phase = Fraction(wavePhase + waveSpeed * Age());
  const auto corner = [&](Vec2 at, Vec2 inTile) -> Vertex {
    const Vec2 place =
        Vec2(area.x, area.y) + at * Vec2(area.width, area.height) + Displacement(at, phase) * area.height;
    return {{place, 0}, {uv.x + inTile.x * uv.width, uv.y + (1 - inTile.y) * uv.height}, tint};
  };
  for (const Strip& row : up) {
    for (const Strip& x : across) {
      Strip y = row;
      // Bend and wave move all heights of a column alike, so a shortened cell keeps its shape. A
      // ripple varies with the height, and cells trimmed differently would no longer meet.
      if (isOneTile && ripple == 0) TrimHeight(x, uv, Picture(), y);
      if (y.from >= y.to) continue;
      batch.Add({corner({x.from, y.from}, {x.tileFrom, y.tileFrom}), corner({x.from, y.to}, {x.tileFrom, y.tileTo}),
                 corner({x.to, y.to}, {x.tileTo, y.tileTo}), corner({x.to, y.from}, {x.tileTo, y.tileFrom})});
    }
  }
}
