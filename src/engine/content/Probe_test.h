/*
 * Lets tests tell whether fields, partners and other objects were ready when a component woke.
 */
#pragma once

#include "engine/content/TextAsset.h"
#include "engine/scene/Scene.h"

// A component that notes what it finds as it wakes.
class TemplateProbe : public Component {
 public:
  Ref<TemplateProbe> partner;
  std::vector<Ref<GameObject>> objects;
  std::shared_ptr<TextAsset> notes;
  Action onPress;
  std::string sought;

  int countAtAwake = 0;
  int partnersCountAtAwake = 0;
  bool foundAtAwake = false;

  int Count() const { return count_; }

  void Awake() override {
    countAtAwake = count_;
    // Shows the partner's authored count only if the partner was filled before this one woke.
    if (partner) partnersCountAtAwake = partner->count_;
    foundAtAwake = Scene::Find(sought);
  }

 private:
  int count_ = 0;
};
