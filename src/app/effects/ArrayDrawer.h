#pragma once

#include <memory>
#include <vector>

#include "engine/draw/Drawable.h"

class Material;
class Texture;

// A test pattern for previews: a square grid of glowing cells that slides sideways and blinks.
class ArrayDrawer : public Drawable {
 public:
  struct Cell {
    Vec3 position{0};  // in the world
    Color emission;
  };

  int _columns = 10;  // a side has one cell more than this
  float _interval = 1;
  float _cellSize = 0.1f;
  Color _color1{0, 1, 0, 1};  // grows from left to right
  Color _color2{1, 0, 0, 1};  // grows from the bottom to the top
  float _slideSpeed = 1;
  float _blinkSpeed = 1;
  std::shared_ptr<Texture> _mesh;  // a cell's picture; without one it is a square
  std::shared_ptr<Material> _material;

  // The cells at that time, column by column.
  std::vector<Cell> CellsAt(double seconds) const;

  DrawState GetDrawState() const override { return {}; }
  void Draw(QuadBatch& batch) override;
};
