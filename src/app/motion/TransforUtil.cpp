#include "app/motion/TransforUtil.h"

Ref<GameObject> DescendantCache::Find(const std::string& name, GameObject* root, bool remember) {
  if (!root) return nullptr;
  if (!remember) return root->FindDeep(name);
  const auto known = entries_.find({root, name});
  if (known != entries_.end() && known->second.root && (known->second.target || known->second.isNone)) {
    return known->second.target;
  }
  const Ref<GameObject> found = root->FindDeep(name);
  if (found) Put(name, *root, found);
  return found;
}

void DescendantCache::Put(const std::string& name, GameObject& root, GameObject* target) {
  entries_[{&root, name}] = {&root, target, target == nullptr};
}
