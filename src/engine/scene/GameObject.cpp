/*
 * Keeps the scene as a tree in which each list of siblings owns its objects, and roots sit in a
 * list of their own. Creating, moving and detaching pass that ownership between lists, while
 * callers get a `Ref`. Changes of parent or of the own switch end in `RefreshActivity`, which
 * works out the activity of the tree and then tells the components.
 */
#include "engine/scene/GameObject.h"

#include <algorithm>
#include <stdexcept>

namespace {

auto FindOwned(auto& owners, const auto* target) {
  return std::find_if(owners.begin(), owners.end(), [&](const auto& owner) { return owner.get() == target; });
}

}  // namespace

Ref<GameObject> GameObject::Create(std::string name, GameObject* parent) {
  auto* object = new GameObject;
  object->name = std::move(name);
  object->parent_ = parent;
  // `Siblings` looks at `parent_`, so the parent has to be set first. From here on the list owns
  // the object.
  object->Siblings().emplace_back(object);
  if (parent) {
    object->layer = parent->layer;
    object->active_ = parent->active_;
    object->SetGone(parent->IsGone());
  }
  return object;
}

GameObject::~GameObject() = default;

// Never freed: whatever is left when the program ends is left alone.
GameObject::Owned& GameObject::Roots() {
  static Owned& roots = *new Owned;
  return roots;
}

void GameObject::KeepAcrossScenes() {
  SetParent(nullptr, Keep::World);
  // Set after the move, because `SetParent` clears it.
  kept_ = true;
}

void GameObject::SetActive(bool active) {
  activeSelf_ = active;
  RefreshActivity();
}

void GameObject::Restart() {
  SetActive(false);
  SetActive(true);
}

// The whole tree is switched before any handler runs, and the handlers may switch and change it again.
void GameObject::RefreshActivity() {
  // An object is active when its own switch and its parent are both on. Switching on a child of an
  // inactive parent thus changes nothing until the parent follows.
  const bool active = activeSelf_ && (!parent_ || parent_->active_);
  if (active == active_) return;
  static auto& affected = *new std::vector<Component*>;  // a stack, shared with the calls that handlers make
  const size_t first = affected.size();
  // Children that are switched off themselves are skipped with all below them, as they were
  // inactive before and stay so.
  Walk(Search::Active, [&](GameObject& object) {
    object.active_ = active;
    for (const auto& component : object.components_) affected.push_back(component.get());
    return true;
  });
  // Goes by index, since a handler that switches another tree pushes onto the same vector and may
  // move its storage. Such a nested call cuts the vector back to the size it found, so this range
  // stays intact.
  for (size_t i = first; i < affected.size(); ++i) affected[i]->Refresh();
  affected.resize(first);
}

void GameObject::SetLayerOfTree(int newLayer) {
  Walk(Search::All, [&](GameObject& object) {
    object.layer = newLayer;
    return true;
  });
}

Ref<GameObject> GameObject::Root() { return parent_ ? parent_->Root() : Ref(this); }

void GameObject::SetParent(GameObject* parent, Keep keep) {
  // A doomed object is in no list of siblings, so `Detach` would not find it. The flag is asked as
  // well because the object doesn't read as gone while its last handlers run.
  if (parent == parent_ || doomed_ || IsGone()) return;
  if (parent && parent->IsGone()) throw std::invalid_argument(name + " can't go below a destroyed object");
  if (parent && parent->IsBelow(*this)) throw std::invalid_argument(name + " can't go below itself");
  // Read before `Detach`, as they depend on the old parents.
  const Vec3 position = Position();
  const Quat rotation = Rotation();
  const Vec3 scale = WorldScale();
  std::unique_ptr<GameObject> self = Detach();
  parent_ = parent;
  kept_ = false;
  Siblings().push_back(std::move(self));
  if (keep == Keep::World) {
    SetPosition(position);
    SetRotation(rotation);
    const Vec3 outer = parent ? parent->WorldScale() : Vec3(1);
    // A world scale of 6 below a parent of scale 2 becomes 3. Where the parent's scale is 0 no
    // division is possible, and the local scale stays. `Moved` isn't needed here: the mark set by
    // the calls above still stands, since nothing has read the matrix.
    for (int axis = 0; axis < 3; ++axis) scale_[axis] = outer[axis] != 0 ? scale[axis] / outer[axis] : scale_[axis];
  }
  RefreshActivity();
}

std::unique_ptr<GameObject> GameObject::Detach() {
  const auto place = FindOwned(Siblings(), this);
  std::unique_ptr<GameObject> self = std::move(*place);
  Siblings().erase(place);
  parent_ = nullptr;
  Moved();
  return self;
}

std::vector<Ref<GameObject>> GameObject::Children() const {
  std::vector<Ref<GameObject>> children;
  for (const auto& child : children_) children.push_back(child.get());
  return children;
}

int GameObject::SiblingIndex() const { return FindOwned(Siblings(), this) - Siblings().begin(); }

void GameObject::SetSiblingIndex(int index) {
  if (doomed_) return;
  Owned& siblings = Siblings();
  const auto from = FindOwned(siblings, this);
  const auto to = siblings.begin() + std::clamp<int>(index, 0, siblings.size() - 1);
  // Shifts the objects in between by one place and keeps their order. In A B C D, moving A to 2
  // gives B C A D, and moving D to 1 gives A D B C.
  if (from < to) {
    std::rotate(from, from + 1, to + 1);
  } else {
    std::rotate(to, from, from + 1);
  }
}

// One past the end, which `SetSiblingIndex` clamps to the last place.
void GameObject::SetAsLastSibling() { SetSiblingIndex(Siblings().size()); }

bool GameObject::IsBelow(const GameObject& ancestor) const {
  return this == &ancestor || (parent_ && parent_->IsBelow(ancestor));
}

std::string GameObject::Path() const { return parent_ ? parent_->Path() + "/" + name : name; }

Ref<GameObject> GameObject::Find(std::string_view path) const {
  const size_t slash = path.find('/');
  for (const auto& child : children_) {
    if (child->name != path.substr(0, slash)) continue;
    if (slash == path.npos) return child.get();
    // Several children may share a name, so a dead end below one of them goes on to the next:
    // "a/b" finds the `b` of a second `a` when the first has none.
    if (const Ref<GameObject> found = child->Find(path.substr(slash + 1))) return found;
  }
  return nullptr;
}

Ref<GameObject> GameObject::FindDeep(std::string_view wanted) const {
  for (const auto& child : children_) {
    if (child->name == wanted) return child.get();
    if (const Ref<GameObject> found = child->FindDeep(wanted)) return found;
  }
  return nullptr;
}

Component& GameObject::Attach(std::unique_ptr<Component> component) {
  Component& added = AttachAsleep(std::move(component));
  added.Refresh();
  return added;
}

Component& GameObject::AttachAsleep(std::unique_ptr<Component> component) {
  Component& added = *components_.emplace_back(std::move(component));
  // Set before `Refresh` can run any handler, as handlers use it.
  added.gameObject = this;
  added.SetGone(IsGone());
  return added;
}

void GameObject::Wake(const std::vector<Component*>& components) {
  // Runs after the whole tree is attached, so a component that wakes early can already find the
  // others.
  for (Component* component : components) component->Refresh();
}
