/*
 * Passes a tag removal on to each registered record; null is refused on entry, so the loop needn't
 * check.
 */
#include "events/GenericEventManager.h"

void GenericListenerManager::Register(IListenerData* data) {
  if (data) _list.push_back(data);
}

void GenericListenerManager::RemoveByTag(const ListenerTag& tag) {
  for (IListenerData* data : _list) data->RemoveByTag(tag);
}
