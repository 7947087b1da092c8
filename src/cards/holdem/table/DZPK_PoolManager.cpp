/*
 * Reuses objects by keeping them, inactive, in lists keyed by object name. `Acquire` names each
 * new copy after its pool, and `Restore` files an object under the name it bears, so renaming one
 * in between would put it in another list. `Place` builds on `Acquire` and clears what the last
 * use left behind.
 */
#include "cards/holdem/table/DZPK_PoolManager.h"

#include "engine/content/Template.h"
#include "engine/motion/Tint.h"
#include "engine/motion/WidgetTween.h"

Ref<GameObject> DZPK_PoolManager::Acquire(GameObject& srcObj, const std::string& poolName, Vec3 position,
                                          Quat rotation) {
  const std::string key = poolName + "(Clone)";
  std::vector<Ref<GameObject>>& spare = dicPoolMgr[key];
  // `Restore` leaves an object under its parent, so it may have been destroyed along with it. Such
  // entries are dropped before one is picked.
  std::erase_if(spare, [](const Ref<GameObject>& object) { return !object; });

  Ref<GameObject> object;
  if (spare.empty()) {
    object = Clone(srcObj);
    object->name = key;
  } else {
    object = spare.front();
    spare.erase(spare.begin());
    object->SetActive(true);
  }
  object->SetPosition(position);
  object->SetRotation(rotation);
  return object;
}

Ref<GameObject> DZPK_PoolManager::Restore(GameObject& obj) {
  dicPoolMgr[obj.name].push_back(&obj);
  obj.SetActive(false);
  return &obj;
}

void DZPK_PoolManager::RemoveAll(const GameObject& obj) { dicPoolMgr.erase(obj.name); }

Ref<GameObject> DZPK_PoolManager::Place(GameObject& srcObj, const std::string& poolName, GameObject& parent,
                                        float scale) {
  const Ref<GameObject> object = Acquire(srcObj, poolName, Vec3(0), FromEuler(Vec3(0)));
  object->SetParent(&parent, Keep::Local);
  object->SetAsLastSibling();
  object->ResetLocal();
  object->SetLocalScale(Vec3(scale));
  object->SetActive(true);
  // It may have been put away in the middle of a flight, or after it had faded.
  for (const Ref<WidgetTween>& tween : object->GetAll<WidgetTween>()) tween->SetEnabled(false);
  SetAlphaOf(*object, 1);
  return object;
}
