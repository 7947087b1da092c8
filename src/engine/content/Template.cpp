/*
 * Turns authored JSON into live trees of objects. Decode reads it once into a flat list of nodes
 * and a list of component models, so most mistakes surface before any object exists. Each
 * instantiation then runs a Builder over that unchanging tree: it creates the objects, attaches
 * all components asleep, fills their fields and wakes them together. Plain fields are copied from
 * the models, while references are looked up again by path in each instance. Scenes take the same
 * way, through a builder that is registered at start-up.
 */
#include "engine/content/Template.h"

#include <nlohmann/json.hpp>

#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Json.h"
#include "engine/scene/Scene.h"

namespace {

using Json = nlohmann::json;

// The parent is an index into the tree's nodes, -1 for the root. An empty layer means that the
// object inherits one.
struct Node {
  std::string name;
  std::string tag;
  int parent = -1;
  std::optional<int> layer;
  bool active = true;
  Vec3 position{0};
  Quat rotation{1, 0, 0, 0};
  Vec3 scale{1};
};

// A field that the template fills.
struct Member {
  const TypeInfo* type = nullptr;
  ptrdiff_t offset = 0;  // from the component
  // Most fields are read once and then copied. One that refers to objects of the tree is read anew for each instance.
  std::optional<Json> perInstance;
};

// An authored component, and one that stands ready to be copied from; that one is never attached and never wakes.
struct Part {
  int node = 0;
  const ClassInfo* type = nullptr;
  std::unique_ptr<Component> model;
  std::vector<Member> members;
};

// The offset was measured on the model, so it holds only for a component of the same class.
char* AddressIn(Component& component, const Member& member) {
  return reinterpret_cast<char*>(&component) + member.offset;
}

// An absent vector gives the fallback; one with fewer than three numbers makes at() throw, which
// fails the whole template.
Vec3 ReadVector(const Json& node, const char* name, Vec3 fallback) {
  const auto found = node.find(name);
  return found == node.end() ? fallback
                             : Vec3(found->at(0).get<float>(), found->at(1).get<float>(), found->at(2).get<float>());
}

// Reads the value into the model and learns on the way whether it refers to objects. If the reader
// asks for one, noteReference answers null and the JSON is kept, to be resolved in each instance
// by Fill.
Member ReadMember(Component& model, const std::string& name, const Json& value) {
  const BoundField field = Instance::Of(model).FindField(name);
  if (!field) throw std::runtime_error("there is no such field");
  Member member{field.info->type, static_cast<char*>(field.address) - reinterpret_cast<char*>(&model)};
  bool refers = false;
  const auto noteReference = [&](const std::string&, const ClassInfo&) -> Object* {
    refers = true;
    return nullptr;
  };
  FromJson(value, *member.type, field.address, {.strict = true, .findObject = noteReference});
  if (refers) member.perInstance.emplace(value);
  return member;
}

// Nested calls build up the path to a mistake, as in "x: y: TemplateProbe.cuont: there is no such
// field".
template <class Work>
void Within(const std::string& place, Work work) {
  try {
    work();
  } catch (const std::exception& failure) {
    throw std::runtime_error(place + ": " + failure.what());
  }
}

Part ReadPart(const Json& authored, int node) {
  const std::string className = authored.at("type");
  Part part{node, ClassInfo::Find(className), CreateComponent(className)};
  part.model->SetEnabled(authored.value("enabled", true));
  for (const auto& member : authored.items()) {
    // These two keys describe the component itself; all others must name fields.
    if (member.key() == "type" || member.key() == "enabled") continue;
    Within(className + "." + member.key(),
           [&] { part.members.push_back(ReadMember(*part.model, member.key(), member.value())); });
  }
  return part;
}

// A component is returned as its Component base; the first one that can be seen as the wanted
// class wins.
Object* AsWanted(GameObject& object, const ClassInfo& wanted) {
  if (*wanted.id == typeid(GameObject)) return &object;
  for (const Ref<Component>& component : object.GetAll<Component>()) {
    if (Instance::Of(*component).As(*wanted.id)) return component;
  }
  return nullptr;
}

}  // namespace

// The nodes in depth-first order, so that each comes after its parent.
struct TemplateTree {
  std::vector<Node> nodes;
  std::vector<Part> parts;

  void Read(const Json& authored, int parent) {
    // Taken before the node is added, so it is the node's own index. A boat with a deck that has a
    // mast gives 0, 1, 2 with the parents -1, 0, 1.
    const int own = nodes.size();
    nodes.push_back({.name = authored.at("name"),
                     .tag = authored.value("tag", ""),
                     .parent = parent,
                     .layer = authored.contains("layer") ? std::optional(authored["layer"].get<int>()) : std::nullopt,
                     .active = authored.value("active", true),
                     .position = ReadVector(authored, "position", Vec3(0)),
                     .rotation = FromEuler(ReadVector(authored, "rotation", Vec3(0))),
                     .scale = ReadVector(authored, "scale", Vec3(1))});
    Within(authored["name"], [&] {
      // Components are read before children, so the root's come first in parts. InstantiateAsScene
      // relies on that.
      if (authored.contains("components")) {
        for (const Json& component : authored["components"]) parts.push_back(ReadPart(component, own));
      }
      if (authored.contains("children")) {
        for (const Json& child : authored["children"]) Read(child, own);
      }
    });
  }

  // The node that a path leads to; -1 when there is none.
  int Follow(int node, const std::string& path) const {
    // An empty path stays at the starting node, and a leading slash starts from the root. From the
    // mast of a boat's deck, ".." gives the deck and "/" the boat.
    if (path.starts_with('/')) node = 0;
    for (const std::string& step : str::SplitSkippingEmpty(path, '/')) {
      // A ".." above the root gives -1, which must not be used as an index.
      if (node < 0) break;
      node = step == ".." ? nodes[node].parent : ChildOf(node, step);
    }
    return node;
  }

  int ChildOf(int parent, const std::string& name) const {
    // Children come after their parent, so the search can start there. Of two children with the
    // same name the first is found.
    for (size_t i = parent + 1; i < nodes.size(); ++i) {
      if (nodes[i].parent == parent && nodes[i].name == name) return i;
    }
    return -1;
  }
};

namespace {

// One instance in the making.
class Builder {
 public:
  Builder(const TemplateTree& tree, const std::string& name) : tree_(tree), name_(name) {}

  Ref<GameObject> BuildUnder(GameObject* parent, std::string rootName) {
    objects_.push_back(Create(tree_.nodes[0], parent));
    objects_[0]->name = std::move(rootName);
    const Ref<GameObject> root = objects_[0];
    BuildTheRest();
    return root;
  }

  void BuildWithoutRoot() {
    // The empty place keeps the indexes equal to those of the nodes, and gives the root's children
    // a null parent. The root must have no components, as there is no object to attach them to.
    objects_.push_back(nullptr);
    BuildTheRest();
  }

 private:
  void BuildTheRest() {
    objects_.reserve(tree_.nodes.size());
    // Depth-first order ensures that the parent's object already exists.
    for (const Node& node : std::span(tree_.nodes).subspan(1)) objects_.push_back(Create(node, objects_[node.parent]));

    std::vector<Component*> components;
    components.reserve(tree_.parts.size());
    for (const Part& part : tree_.parts) {
      std::unique_ptr<Component> component = CreateComponent(part.type->name);
      component->SetEnabled(part.model->Enabled());
      components.push_back(&objects_[part.node]->AttachAsleep(std::move(component)));
    }
    // Filling waits until every component is attached, since a reference may lead to one that
    // comes later in the tree.
    for (size_t i = 0; i < components.size(); ++i) Fill(*components[i], tree_.parts[i]);
    GameObject::Wake(components);
  }

  GameObject* Create(const Node& node, GameObject* parent) const {
    GameObject& object = *GameObject::Create(node.name, parent);
    object.tag = node.tag;
    // The node's own layer goes first, then the parent's. Without a parent the root node's layer
    // counts, so a scene's root passes its layer on even when it isn't built itself.
    object.layer = node.layer.value_or(parent ? parent->layer : tree_.nodes[0].layer.value_or(0));
    object.SetLocalPosition(node.position);
    object.SetLocalRotation(node.rotation);
    object.SetLocalScale(node.scale);
    object.SetActive(node.active);
    return &object;
  }

  void Fill(Component& component, const Part& part) const {
    // Fields without references into the tree need no translation, so objects are passed through
    // as they are.
    static const Callback<Object*(Object*)> kSame = +[](Object* target) { return target; };
    for (const Member& member : part.members) {
      if (!member.perInstance) {
        CopyData(*member.type, AddressIn(*part.model, member), AddressIn(component, member), kSame);
        continue;
      }
      // Paths start from the node that holds the component, not from the root.
      const auto find = [&](const std::string& path, const ClassInfo& wanted) { return Find(part, path, wanted); };
      FromJson(*member.perInstance, *member.type, AddressIn(component, member), {.findObject = find});
    }
  }

  Object* Find(const Part& from, const std::string& path, const ClassInfo& wanted) const {
    const int node = tree_.Follow(from.node, path);
    // A path to the root of a scene built without it also finds nothing. The field then stays
    // empty and building goes on after the error.
    Object* found = node >= 0 && objects_[node] ? AsWanted(*objects_[node], wanted) : nullptr;
    if (!found) {
      Log::Error("the template \"{}\" has no {} at \"{}\", where the {} of {} wants one", name_, wanted.name, path,
                 from.type->name, tree_.nodes[from.node].name);
    }
    return found;
  }

  const TemplateTree& tree_;
  const std::string& name_;
  std::vector<GameObject*> objects_;  // by node
};

void BuildScene(const std::string& name) {
  if (const auto scene = LoadAsset<Template>(name + "_scene")) scene->InstantiateAsScene();
}

// The comma runs the registration for its effect and yields a value, so that it happens while
// statics are initialised.
[[maybe_unused]] const bool kScenesAreTemplates = (Scene::SetBuilder(&BuildScene), true);

}  // namespace

std::shared_ptr<Template> Template::Decode(std::string_view bytes) {
  const auto tree = std::make_shared<TemplateTree>();
  tree->Read(Json::parse(bytes), -1);
  const auto result = std::make_shared<Template>();
  result->name = tree->nodes[0].name;
  result->tree_ = tree;
  return result;
}

Ref<GameObject> Template::Instantiate(GameObject* parent) const {
  if (!tree_) throw std::logic_error("the template is empty");
  return Builder(*tree_, name).BuildUnder(parent, name + "(Clone)");
}

void Template::InstantiateAsScene() const {
  if (!tree_) throw std::logic_error("the template is empty");
  // Looking at the first part is enough, because the root's components precede all others.
  if (!tree_->parts.empty() && tree_->parts[0].node == 0) {
    Builder(*tree_, name).BuildUnder(nullptr, name);
  } else {
    Builder(*tree_, name).BuildWithoutRoot();
  }
}

Ref<GameObject> Instantiate(const std::shared_ptr<Template>& source, GameObject* parent) {
  if (!source) throw std::invalid_argument("there is no template to instantiate");
  return source->Instantiate(parent);
}

Ref<GameObject> Instantiate(std::string_view key, GameObject* parent) {
  const auto source = LoadAsset<Template>(key);
  return source ? source->Instantiate(parent) : nullptr;
}
