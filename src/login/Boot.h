#pragma once

#include "engine/scene/Component.h"

// What the first scene and the login scene carry: it reads the run configuration, starts the managers and hands over to
// the login.
class Boot : public Component {
 public:
  void Awake() override;
  void Start() override;

 private:
  Routine HideSplash();
  static void InitRecordLog();
  static void InitAssetSystem();
};
