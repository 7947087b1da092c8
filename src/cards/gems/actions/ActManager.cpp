/*
 * Steps the actions of two lists once a frame. The sequence advances just its first action, so the
 * next one starts after that has been erased, while the spawn list goes through its entries. An
 * added action is reset and bound to this object.
 */
#include "cards/gems/actions/ActManager.h"

#include "engine/core/Clock.h"

void ActManager::AddToSequnce(const Actions& acts) {
  for (const auto& act : acts) AddToSequnce(act);
}

void ActManager::AddToSpawn(const Actions& acts) {
  for (const auto& act : acts) AddToSpawn(act);
}

void ActManager::Adopt(const std::shared_ptr<ActBase>& act, Actions& list) {
  act->m_iKey = m_iKey++;
  act->m_iState = ActBase::ST_NO;
  act->m_gameObject = gameObject;
  list.push_back(act);
}

void ActManager::RemoveAllAction() {
  m_listActSequence.clear();
  m_listActSpawn.clear();
}

void ActManager::RemoveAction(const ActBase& act) {
  for (Actions* list : {&m_listActSequence, &m_listActSpawn}) {
    // Compares addresses, so an action that was not added here matches nothing and the call has no
    // effect.
    const auto found = std::ranges::find(*list, &act, &std::shared_ptr<ActBase>::get);
    if (found == list->end()) continue;
    list->erase(found);
    return;
  }
}

void ActManager::Update() { OnUpdate(Clock::Delta()); }

void ActManager::OnUpdate(float dt) {
  Advance(m_listActSequence, 0, dt);
  // Goes backwards, so that erasing an ended entry doesn't shift those still to be advanced.
  for (size_t i = m_listActSpawn.size(); i-- > 0;) Advance(m_listActSpawn, i, dt);
}

// A callback may empty the lists or destroy the object, so the index is checked and the action held.
void ActManager::Advance(Actions& list, size_t index, float dt) {
  if (index >= list.size() || IsGone()) return;
  const std::shared_ptr<ActBase> act = list[index];
  if (act->m_iState == ActBase::ST_END) {
    list.erase(list.begin() + index);
    return;
  }
  if (act->m_iState == ActBase::ST_NO) act->StartAction();
  act->OnUpdate(dt);
}
