#pragma once

#include <memory>
#include <string_view>

#include "engine/content/Asset.h"
#include "engine/scene/GameObject.h"

struct TemplateTree;

// A tree of objects and their components, as authored in `X.prefab.lua`.
class Template : public Asset {
 public:
  static std::shared_ptr<Template> Decode(std::string_view bytes);

  // The copy is named "X(Clone)" and has its authored local place under `parent`. The whole tree stands, with all its
  // fields filled, before the first component wakes.
  Ref<GameObject> Instantiate(GameObject* parent = nullptr) const;
  // The root's children become the roots of the scene; a root that has components is the only one itself.
  void InstantiateAsScene() const;

 private:
  std::shared_ptr<const TemplateTree> tree_;
};

// Throws when there is no template.
Ref<GameObject> Instantiate(const std::shared_ptr<Template>& source, GameObject* parent = nullptr);
// A missing or malformed template gives an empty reference, and one error that names it.
Ref<GameObject> Instantiate(std::string_view key, GameObject* parent = nullptr);

// A copy of a live object and all below it, named "name(Clone)", with the same local place under `parent`. Fields that
// a template could fill are copied, and references into the tree lead to their copies.
Ref<GameObject> Clone(GameObject& original, GameObject* parent = nullptr);
