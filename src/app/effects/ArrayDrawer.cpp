/*
 * Computes a grid of coloured cells for a given time and draws each as a textured square. CellsAt
 * depends on the time passed in and the object's position, so a pattern can be checked without
 * drawing it.
 */
#include "app/effects/ArrayDrawer.h"

#include <glm/ext/matrix_transform.hpp>

#include "engine/core/Clock.h"
#include "engine/draw/Material.h"
#include "engine/scene/GameObject.h"

std::vector<ArrayDrawer::Cell> ArrayDrawer::CellsAt(double seconds) const {
  // Maps the cosine from -1..1 to 0..1.
  const float brightness = (std::cos(_blinkSpeed * seconds) + 1) / 2;
  // The maximum keeps a grid of 0 columns from dividing by zero. With 10 columns, the last index
  // reaches full brightness.
  const float perCell = brightness / std::max(_columns, 1);
  const float halfSide = _columns * _interval / 2;
  const Vec3 origin =
      gameObject->Position() + Vec3(std::sin(_slideSpeed * seconds) * _interval - halfSide, -halfSide, 0);

  std::vector<Cell> cells;
  for (int i = 0; i <= _columns; ++i) {
    for (int j = 0; j <= _columns; ++j) {
      const auto mix = [&](float Color::*part) { return (_color1.*part * i + _color2.*part * j) * perCell; };
      cells.push_back({origin + Vec3(i, j, 0) * _interval, {mix(&Color::r), mix(&Color::g), mix(&Color::b), 1}});
    }
  }
  return cells;
}

void ArrayDrawer::Draw(QuadBatch& batch) {
  const Rect area{-_cellSize / 2, -_cellSize / 2, _cellSize, _cellSize};
  const Mat4 turn = glm::mat4_cast(gameObject->Rotation());
  batch.SetTexture(_mesh.get(), _material ? _material->blend : Blend::Alpha);
  for (const Cell& cell : CellsAt(Clock::Now())) {
    // Turning before moving spins each cell about its own centre and leaves the grid upright.
    batch.SetTransform(glm::translate(Mat4(1), cell.position) * turn);
    batch.Add(area, kWholeTexture, _material ? cell.emission * _material->Tint() : cell.emission);
  }
}
