/*
 * Lends out records and scene objects and takes them back for reuse. Records go on a stack for
 * their type. Scene objects wait in a queue for their template, and a loan record remembers the
 * template while an object is out, so that `SetGameObjectFree` needs only the object.
 */
#include "app/ObjectPoolManager.h"

#include "engine/content/Template.h"

void ObjectPoolManager::SetObjectFree(const Value& object) {
  if (const Value::Box* box = object.GetBox()) m_freeObjectDic[*box->type].push_back(box->data);
}

std::shared_ptr<void> ObjectPoolManager::PopFree(const std::type_info& type) {
  auto& stack = m_freeObjectDic[type];
  if (stack.empty()) return nullptr;
  const std::shared_ptr<void> top = stack.back();
  stack.pop_back();
  return top;
}

Ref<GameObject> ObjectPoolManager::GetFreeGameObject(std::shared_ptr<Template> prefab, GameObject* parent,
                                                     bool& fromPool) {
  Ref<GameObject> object = TakeFree(prefab);
  fromPool = object != nullptr;
  if (fromPool) {
    object->SetParent(parent, Keep::Local);
    object->SetPosition(Vec3(0));
    object->SetRotation(Quat(1, 0, 0, 0));
    object->SetLocalScale(Vec3(1));
    object->SetActive(true);
  } else {
    object = Instantiate(prefab, parent);
  }
  m_activeGameObjectPool[object] = {object, prefab};
  return object;
}

Ref<GameObject> ObjectPoolManager::TakeFree(const std::shared_ptr<Template>& prefab) {
  auto& queue = m_freeGameObjectPool[prefab];
  Ref<GameObject> object;
  // Objects destroyed while they waited come up null and are dropped. The pop also runs for the
  // object that ends the loop: from {null, A, B} it returns A and leaves B.
  for (; !object && !queue.empty(); queue.pop_front()) object = queue.front();
  return object;
}

void ObjectPoolManager::SetGameObjectFree(GameObject* object) {
  if (!object) return;
  object->SetParent(gameObject, Keep::Local);
  object->SetActive(false);
  const auto loan = m_activeGameObjectPool.find(object);
  // The record may be that of a destroyed object which had the same address.
  if (loan == m_activeGameObjectPool.end() || !loan->second.object) return;
  const auto queue = m_freeGameObjectPool.find(loan->second.prefab);
  // `TakeFree` made this queue at the loan, so a missing one means that the template was released
  // since. The object then stays inactive under the pool. A second return of a queued object ends
  // earlier, as its loan is gone.
  if (queue == m_freeGameObjectPool.end()) return;
  queue->second.push_back(object);
  m_activeGameObjectPool.erase(loan);
}

void ObjectPoolManager::Clean() {
  m_freeObjectDic.clear();
  m_freeGameObjectPool.clear();
  m_activeGameObjectPool.clear();
}
