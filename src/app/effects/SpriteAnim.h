#pragma once

#include "engine/scene/Component.h"

// Plays a sheet of frames, row by row from the top left, by moving the texture offset of its object's renderer. The
// renderer shows one cell: its `tiling` is {1 / xTile, 1 / yTile}.
class SpriteAnim : public Component {
 public:
  float interval = 0;  // seconds between two frames
  int xTile = 0;
  int yTile = 0;
  int iLoopTimes = 0;  // the cycles that are left; 0 plays for ever
  int _curFrame = 0;
  int _totalFrame = 0;
  int _x = 0;  // the cell, counted from the bottom left
  int _y = 0;
  float _xOffset = 0;
  float _yOffset = 0;
  double _timer = 0;  // when the frame last changed
  bool bPlayEnd = false;

  bool GetPlayeStatus() const { return bPlayEnd; }
  void Rest() { _curFrame = 0; }

  void Start() override;

 protected:
  virtual bool HoldsFrame() const { return false; }
  virtual void OnCycleEnded() {}

 private:
  void Update() override;
  void EndCycle();
  void ShowCell();
};

// One that can also linger on frame 1, and hide its object at the end.
class ZQ_SpriteAnim : public SpriteAnim {
 public:
  float animTime = 0;  // frame 1 stays until so many seconds of the cycle have passed
  bool needHide = false;
  double animTimer = 0;  // when the cycle began

  // Plays one more cycle.
  void replay();

  void Start() override;

 private:
  bool HoldsFrame() const override;
  void OnCycleEnded() override;
};
