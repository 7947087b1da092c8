/*
 * Advances a frame counter by the clock and turns it into a texture offset. Each due update steps
 * the counter, lets `EndCycle` wrap it and count loops, then shows the cell unless playing has
 * ended. The derived class hooks in to delay a step and to react to a cycle's end.
 */
#include "app/effects/SpriteAnim.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/GameObject.h"

void SpriteAnim::Start() {
  _curFrame = 0;
  _timer = Clock::Now();
  if (xTile == 0 || yTile == 0) return Log::Error("xTile和yTile不能为0");
  if (iLoopTimes < 0) return Log::Error("iLoopTimes小于0");
  bPlayEnd = false;
  _totalFrame = xTile * yTile;
}

void SpriteAnim::Update() {
  if (xTile == 0 || yTile == 0 || bPlayEnd || Clock::Now() <= _timer + interval || HoldsFrame()) return;
  if (++_curFrame >= _totalFrame) EndCycle();
  if (bPlayEnd) return;  // the last frame stays
  ShowCell();
  _timer = Clock::Now();
}

void SpriteAnim::EndCycle() {
  _curFrame = 0;
  // A count of 1 drops to 0 and ends playing; a count of 0 skips this and loops on.
  if (iLoopTimes > 0) bPlayEnd = --iLoopTimes == 0;
  OnCycleEnded();
}

void SpriteAnim::ShowCell() {
  _x = _curFrame % xTile;
  // Rows count from the top but offsets from the bottom. With 4 by 2 tiles, frame 5 is cell (1,
  // 0), at offset (0.25, 0).
  _y = yTile - 1 - _curFrame / xTile;
  _xOffset = static_cast<float>(_x) / xTile;
  _yOffset = static_cast<float>(_y) / yTile;
  if (const auto renderer = gameObject->Get<Renderer>())
    renderer->OwnMaterial()->mainTextureOffset = {_xOffset, _yOffset};
}

void ZQ_SpriteAnim::Start() {
  animTimer = Clock::Now();
  SpriteAnim::Start();
}

void ZQ_SpriteAnim::replay() {
  _curFrame = 0;
  bPlayEnd = false;
  iLoopTimes = 1;
}

bool ZQ_SpriteAnim::HoldsFrame() const { return animTime > 0 && _curFrame == 1 && Clock::Now() < animTimer + animTime; }

void ZQ_SpriteAnim::OnCycleEnded() {
  if (animTime > 0) animTimer = Clock::Now();
  if (bPlayEnd && needHide) SetVisible(false);
}
