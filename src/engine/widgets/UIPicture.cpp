/*
 * Lays a picture over a widget's draw region in one of four ways. `Paint` gathers the area,
 * texture part, colour and flips in a `Brush`, and the function for the mode then works purely in
 * shares from 0 to 1. The brush turns these into corners and hands them to the batch. A partly
 * grey picture goes through this twice, once for each look.
 */
#include "engine/widgets/UIPicture.h"

#include <numbers>

#include "engine/draw/QuadBatch.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIMaterial.h"

namespace {

// Lays parts of a picture over parts of an area. Both are given as shares from the bottom left.
struct Brush {
  QuadBatch& batch;
  Rect area;
  Rect uv;
  Color color;
  bool flipX = false;
  bool flipY = false;

  Vertex Corner(Vec2 place, Vec2 source) const {
    // Flipping mirrors where a corner lands but not what it shows, so the painting functions
    // needn't know of it.
    if (flipX) place.x = 1 - place.x;
    if (flipY) place.y = 1 - place.y;
    // Texture coordinates run downwards while shares run upwards, hence `1 - source.y`.
    return {Vec3(rects::At(area, place), 0), rects::At(uv, {source.x, 1 - source.y}), color};
  }

  void Lay(const Rect& place, const Rect& source) const {
    // Slices of a border that is zero end here.
    if (place.width <= 0 || place.height <= 0) return;
    const auto corner = [&](float x, float y) { return Corner(rects::At(place, {x, y}), rects::At(source, {x, y})); };
    batch.Add({corner(0, 0), corner(0, 1), corner(1, 1), corner(1, 0)});
  }
};

// Where the three slices of one axis meet. Margins that don't fit are squeezed.
std::array<float, 4> SliceEdges(float before, float after, float length) {
  // Margins of 30 and 30 on a length of 40 count as if it were 60, giving 0, 0.5, 0.5, 1: the
  // middle vanishes but never turns negative.
  length = std::max(length, before + after);
  return {0, before / length, 1 - after / length, 1};
}

void PaintSliced(const Brush& brush, Vec2 picture, Vec4 border) {
  // If they fit one way only, they shrink both ways, which keeps round corners round.
  const Vec2 margins{border.x + border.z, border.y + border.w};
  // At least 1, so borders are never enlarged. Margins of 60 each way in an area of 40 by 100 give
  // 1.5, and a border of 30 is shown 20 wide on every side.
  const float excess = std::max({1.f, margins.x / brush.area.width, margins.y / brush.area.height});
  const Vec4 shown = border / excess;
  const auto xs = SliceEdges(shown.x, shown.z, brush.area.width);
  // Rows count from the bottom, so the border's `w` comes first and its `y` last. The source edges
  // below use the border unshrunk.
  const auto ys = SliceEdges(shown.w, shown.y, brush.area.height);
  const auto us = SliceEdges(border.x, border.z, picture.x);
  const auto vs = SliceEdges(border.w, border.y, picture.y);
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      brush.Lay(rects::Between({xs[column], ys[row]}, {xs[column + 1], ys[row + 1]}),
                rects::Between({us[column], vs[row]}, {us[column + 1], vs[row + 1]}));
    }
  }
}

void PaintTiled(const Brush& brush, Vec2 picture) {
  const Vec2 tiles = rects::Size(brush.area) / picture;
  for (int row = 0; row < tiles.y; ++row) {
    for (int column = 0; column < tiles.x; ++column) {
      const Vec2 first{column, row};
      // The last row and column may be cut. An area 250 wide holds 2.5 pictures of 100, so the
      // third column shows half a picture, from 0.8 to 1 of the area.
      const Vec2 shown = glm::min(tiles - first, 1.f);
      brush.Lay(rects::Between(first / tiles, (first + shown) / tiles), rects::Between(Vec2(0), shown));
    }
  }
}

// A fan of triangles, one for each eighth of the turn.
void PaintRadial(const Brush& brush, float amount, bool clockwise) {
  constexpr float kEighth = 0.125f;
  const auto rim = [&](float turn) {
    const float angle = 2 * std::numbers::pi_v<float> * (clockwise ? turn : -turn);
    const Vec2 direction{std::sin(angle), std::cos(angle)};
    // Dividing by the larger component pushes the point out from the circle to the edge of the
    // square. The square's corners lie at odd eighths of the turn, so no triangle cuts across one.
    const Vec2 share = 0.5f + 0.5f * direction / std::max(std::abs(direction.x), std::abs(direction.y));
    return brush.Corner(share, share);
  };
  for (float turn = 0; turn < amount; turn += kEighth) {
    const Vertex last = rim(std::min(turn + kEighth, amount));
    // The batch takes four corners, so the last is given twice to make a triangle. An amount of
    // 0.3 ends with a narrow one from 0.25 to 0.3.
    brush.batch.Add({brush.Corner(Vec2(0.5f), Vec2(0.5f)), rim(turn), last, last});
  }
}

void PaintFilled(const Brush& brush, UIPicture::FillDirection direction, float amount, bool invert) {
  if (direction == UIPicture::FillDirection::Radial) return PaintRadial(brush, amount, invert);
  const float start = invert ? 1 - amount : 0;
  const Rect part =
      direction == UIPicture::FillDirection::Horizontal ? Rect{start, 0, amount, 1} : Rect{0, start, 1, amount};
  // Place and source are the same part, so filling uncovers the picture rather than stretching it.
  // Inverted, 0.3 shows the stretch from 0.7 to 1.
  brush.Lay(part, part);
}

void PaintSimple(const Brush& brush, Vec2 picture, bool keepAspect) {
  const Vec2 ratio = rects::Size(brush.area) / picture;
  // A square picture of 100 in an area of 200 by 100 has the ratio (2, 1), so half is (0.25, 0.5):
  // full height and the middle half of the width.
  const Vec2 half = keepAspect ? 0.5f * std::min(ratio.x, ratio.y) / ratio : Vec2(0.5f);
  brush.Lay(rects::Between(0.5f - half, 0.5f + half), kWholeTexture);
}

}  // namespace

void UIPicture::MakePixelPerfect() {
  const Vec2 size = PictureSize();
  if (size.x <= 0) return;
  UIWidget::MakePixelPerfect();
  if (mode_ == Type::Simple || mode_ == Type::Filled) SetSize(RoundToInt(size.x), RoundToInt(size.y));
}

void UIPicture::Paint(QuadBatch& batch, Color tint) {
  const std::optional<Source> source = GetSource();
  const Vec2 picture = PictureSize();
  const Rect area = rects::Part(LocalRect(), drawRegion_);
  // The painting functions divide by both sizes, so neither may be zero beyond this point.
  if (!source || picture.x <= 0 || picture.y <= 0 || area.width <= 0 || area.height <= 0) return;

  const Brush brush{batch,
                    area,
                    source->uv,
                    OpaqueColor() * tint,
                    flip_ == Flip::Horizontally || flip_ == Flip::Both,
                    flip_ == Flip::Vertically || flip_ == Flip::Both};
  const auto paint = [&](const Brush& brush) {
    switch (mode_) {
      case Type::Simple:
        return PaintSimple(brush, picture, keepAspect_);
      case Type::Sliced:
        return PaintSliced(brush, picture, source->border);
      case Type::Tiled:
        return PaintTiled(brush, picture);
      case Type::Filled:
        return PaintFilled(brush, fillDirection_, fillAmount_, invert_);
    }
  };
  const float greyness = UIMaterial::GreynessOf(*this);
  // At a greyness of 0.4 the coloured picture is drawn first and a grey copy with 0.4 of its alpha
  // goes over it. At 0 or 1 a single pass is enough.
  if (greyness < 1) {
    batch.SetTexture(source->texture);
    paint(brush);
  }
  if (greyness > 0) {
    Brush grey = brush;
    grey.color = UIMaterial::Greyed(brush.color, 1) * Color{1, 1, 1, greyness};
    batch.SetTexture(source->texture, Blend::Alpha, Look::Grey);
    paint(grey);
  }
}
