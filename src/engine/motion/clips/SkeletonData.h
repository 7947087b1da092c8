#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

class Material;
class SkeletonPlayer;

// The pictures of a jointed figure.
struct SkeletonAtlas {
  std::optional<std::string> text;  // a `UIAtlas`
  std::vector<std::shared_ptr<Material>> materials;
};

// A jointed figure as loose files, for those that aren't part of a template.
struct SkeletonData {
  float scale = 0.01f;
  float defaultMix = 0.2f;  // kept for those who read it; animations change at once
  std::vector<SkeletonAtlas> atlases;
  // A `Template`: its root has a `SkeletonPlayer` with the clips, and its renderers name sprites of the atlas.
  std::optional<std::string> skeleton;

  // Replaces the player's bones and clips. Without a skeleton it is left empty, and a warning is logged.
  void Initialize(SkeletonPlayer& player) const;
};
