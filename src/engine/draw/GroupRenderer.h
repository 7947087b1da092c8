#pragma once

#include "engine/draw/Renderer.h"

// Stands for all the renderers below it, as the skin of a puppet that is made of many pictures: its colour and its
// material hold for each of them. It draws nothing itself.
class GroupRenderer : public Renderer {
 public:
  DrawState GetDrawState() const override { return {.alpha = 0}; }
  void Start() override;

 protected:
  void AddQuads(QuadBatch&, Color) override {}
};
