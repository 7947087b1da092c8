#pragma once

#include <memory>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/OrderedMap.h"

// Rows of the configuration. The container, the profiles and whoever looks one up share the same record.
template <class T>
using Records = std::vector<std::shared_ptr<T>>;
template <class Key, class T>
using RecordMap = OrderedMap<Key, std::shared_ptr<T>>;

// A key that `map` has already is logged under the name `table`, and the first value stays.
template <class Key, class T>
bool AddUnique(OrderedMap<Key, T>& map, const std::type_identity_t<Key>& key, std::type_identity_t<T> value,
               std::string_view table) {
  const bool added = map.Add(key, std::move(value));
  if (!added) Log::Error("{} has the key {} twice; the first stays", table, key);
  return added;
}

// The records under their `key` fields, in the order of the list.
template <class Key, class T>
RecordMap<Key, T> IndexBy(const Records<T>& records, Key T::*key, std::string_view table) {
  RecordMap<Key, T> map;
  for (const std::shared_ptr<T>& record : records) AddUnique(map, (*record).*key, record, table);
  return map;
}

// Null when the key is absent.
template <class Key, class T>
std::shared_ptr<T> FindRecord(const RecordMap<Key, T>& map, const std::type_identity_t<Key>& key) {
  const std::shared_ptr<T>* record = map.Find(key);
  return record ? *record : nullptr;
}

// A field of a record that may be missing.
template <class T, class Field>
Field FieldOr(const std::shared_ptr<T>& record, Field T::*field, std::type_identity_t<Field> fallback = {}) {
  return record ? (*record).*field : fallback;
}

template <class Key, class T>
std::vector<Key> KeysOf(const OrderedMap<Key, T>& map) {
  std::vector<Key> keys;
  for (const auto& entry : map) keys.push_back(entry.first);
  return keys;
}
