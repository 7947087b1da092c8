#pragma once

#include <algorithm>
#include <memory>
#include <optional>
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

// The first record that `fits`, or null.
template <class T, class Fits>
std::shared_ptr<T> FindRecordIf(const Records<T>& records, Fits fits) {
  for (const std::shared_ptr<T>& record : records) {
    if (fits(*record)) return record;
  }
  return nullptr;
}

template <class T, class Base>
std::shared_ptr<T> FindRecord(const Records<T>& records, int Base::*field, int wanted) {
  return FindRecordIf(records, [=](const T& record) { return record.*field == wanted; });
}

template <class Key, class T>
std::optional<T> FindCopy(const OrderedMap<Key, T>& map, const std::type_identity_t<Key>& key) {
  const T* value = map.Find(key);
  return value ? std::optional(*value) : std::nullopt;
}

// Null or 0 outside the list.
template <class T>
T ItemAt(const std::vector<T>& items, int position) {
  return position >= 0 && position < std::ssize(items) ? items[position] : T();
}

template <class T>
T LastItem(const std::vector<T>& items) {
  return items.empty() ? T() : items.back();
}

// Each record under every key that it lists.
template <class T>
OrderedMap<int, Records<T>> GroupBy(const Records<T>& records, std::vector<int> T::*keys) {
  OrderedMap<int, Records<T>> groups;
  for (const std::shared_ptr<T>& record : records) {
    for (const int key : (*record).*keys) groups[key].push_back(record);
  }
  return groups;
}

// A field of a record that may be missing.
template <class T, class Base, class Field>
Field FieldOr(const std::shared_ptr<T>& record, Field Base::*field, std::type_identity_t<Field> fallback = {}) {
  return record ? (*record).*field : fallback;
}

template <class Key, class T>
std::vector<Key> KeysOf(const OrderedMap<Key, T>& map) {
  std::vector<Key> keys;
  for (const auto& entry : map) keys.push_back(entry.first);
  return keys;
}

template <class Key, class T>
Records<T> RecordsOf(const RecordMap<Key, T>& map) {
  Records<T> records;
  for (const auto& entry : map) records.push_back(entry.second);
  return records;
}

template <class T>
void Append(std::vector<T>& items, const std::vector<T>& more) {
  items.insert(items.end(), more.begin(), more.end());
}

template <class List, class T>
bool Holds(const List& items, const T& wanted) {
  return std::ranges::find(items, wanted) != std::end(items);
}
