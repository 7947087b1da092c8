#pragma once

#include <memory>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Texture;

// The light of this game is painted into its pictures. So all in this file is kept and can be read back, and none of it
// is drawn.

enum class FogMode { Linear, Exponential, ExponentialSquared };

struct FogData {
  bool useFog = false;
  Color fogColor;
  FogMode fogMode = FogMode::Linear;
  float fogDensity = 0;
  float fogStartDistance = 0;
  float fogEndDistance = 0;
};

// The light of the present scene, which ends with it.
class SceneLighting : public Component {
 public:
  Color ambientLight{0.5f, 0.5f, 0.5f, 1};
  bool directionalLightmaps = true;
  std::vector<std::shared_ptr<Texture>> lightmaps;
  FogData fog;

  static SceneLighting& OfScene();
};

// What has been baked for the renderer of its object.
class BakedSurface : public Component {
 public:
  int lightmapIndex = -1;  // among the scene's
  Vec4 lightmapScaleOffset{1, 1, 0, 0};
  Ref<GameObject> staticBatchRoot;
};

// The layers whose volumes the camera of its object heeds.
class VolumeFilter : public Component {
 public:
  int volumeLayerMask = -1;
};
