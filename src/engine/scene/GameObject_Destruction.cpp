/*
 * Takes objects and components out of the scene in two stages. First they move into the doomed
 * lists and read as gone, though their memory stays; then `FinishDestroyed` runs their last
 * handlers and frees them. `DestroyNow` only brings the handlers forward.
 */
#include <algorithm>

#include "engine/scene/GameObject.h"
#include "engine/scene/StepLists.h"

namespace {

// What was destroyed in this frame and keeps its memory until the frame ends.
auto& doomedObjects = *new std::vector<std::unique_ptr<GameObject>>;
auto& doomedComponents = *new std::vector<std::unique_ptr<Component>>;

// Exists to hold the delayed call of `DestroyAfter`, since `Later` belongs to components.
class DestructionTimer : public Component {};

}  // namespace

void GameObject::Destroy() {
  // While the last handlers run, the tree doesn't read as gone, so the flag on its root is what
  // stops a second destruction.
  if (IsGone() || Root()->doomed_) return;
  doomedObjects.push_back(Detach());
  doomed_ = true;
  SetTreeGone(true);
}

void GameObject::DestroyAfter(double seconds) {
  if (!IsGone()) GetOrAdd<DestructionTimer>()->Later({this, &GameObject::Destroy}, seconds);
}

void GameObject::DestroyNow() {
  if (IsGone() || Root()->doomed_) return;
  Destroy();
  // The references must be good for the handlers and empty again afterwards. The object remains in
  // `doomedObjects`, so its components get `Finish` once more at the end of the frame.
  SetTreeGone(false);
  Finish();
  SetTreeGone(true);
}

void GameObject::DestroyChildren() {
  for (const Ref<GameObject>& child : Children()) {
    if (child) child->Destroy();
  }
}

void GameObject::RemoveComponent(Component& component) {
  const auto place = std::find_if(components_.begin(), components_.end(),
                                  [&](const auto& owned) { return owned.get() == &component; });
  doomedComponents.push_back(std::move(*place));
  components_.erase(place);
  // Taken out of the steps at once, because its handlers and the release of its memory come later.
  StepLists::Leave(component);
  component.SetGone(true);
}

void GameObject::SetTreeGone(bool gone) {
  Walk(Search::All, [&](GameObject& object) {
    object.SetGone(gone);
    for (const auto& component : object.components_) {
      component->SetGone(gone);
      StepLists::Leave(*component);
    }
    return true;
  });
}

void GameObject::Finish() {
  for (const Ref<Component>& component : GetAllBelow<Component>(Search::All)) {
    // An earlier handler may have destroyed this component or moved its object to another tree,
    // where it lives on.
    if (component && component->gameObject->IsBelow(*this)) component->Finish();
  }
}

// All that went together is there once more while its handlers run. What those destroy follows in the next round.
void GameObject::FinishDestroyed() {
  Owned finishedObjects;
  std::vector<std::unique_ptr<Component>> finishedComponents;
  while (!doomedObjects.empty() || !doomedComponents.empty()) {
    // Empties the shared lists before handlers run, so what they destroy collects there for
    // another round of the loop.
    Owned objects = std::exchange(doomedObjects, {});
    auto components = std::exchange(doomedComponents, {});
    const auto setGone = [&](bool gone) {
      for (const auto& object : objects) object->SetTreeGone(gone);
      for (const auto& component : components) component->SetGone(gone);
    };
    setGone(false);
    for (const auto& component : components) component->Finish();
    for (const auto& object : objects) object->Finish();
    setGone(true);
    // Memory is held until the last round is over, as later handlers may still point to these. The
    // components, declared second, are freed before the objects, which keeps their `gameObject`
    // valid to the end.
    std::move(objects.begin(), objects.end(), std::back_inserter(finishedObjects));
    std::move(components.begin(), components.end(), std::back_inserter(finishedComponents));
  }
}
