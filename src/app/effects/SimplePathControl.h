#pragma once

#include "engine/scene/Component.h"

class PathPlayer;

// Lets a designer try out the path of its object: a left click pauses or plays it, and a right click starts it over.
class SimplePathControl : public Component {
 public:
  Ref<PathPlayer> animator;

  void Start() override;

 private:
  void Update() override;
};
