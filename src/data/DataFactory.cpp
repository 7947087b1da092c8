/*
 * Keeps released objects in one queue per type. Asking for a type opens its queue, releasing
 * resets an object and puts it at the back, and trimming drops the oldest. The mutex is recursive
 * because these methods call one another, and the hooks, while holding it.
 */
#include "data/DataFactory.h"

#include <sstream>
#include <stdexcept>
#include <vector>

namespace {

Value TakeOldest(std::deque<Value>& pool) {
  if (pool.empty()) throw std::out_of_range("the pool is empty");
  Value oldest = std::move(pool.front());
  pool.pop_front();
  return oldest;
}

}  // namespace

Value DataFactory::TakeOrOpenPool(std::type_index type) {
  const std::lock_guard lock(_mutex);
  // The lookup creates the queue, and that is what makes later releases of this type stay.
  return m_ClassObjectDic[type].empty() ? Value() : GetByType(type);
}

Value DataFactory::GetByType(std::type_index type) {
  const std::lock_guard lock(_mutex);
  const auto pool = m_ClassObjectDic.find(type);
  if (pool == m_ClassObjectDic.end()) return {};
  Value obj = TakeOldest(pool->second);
  onGetEvent(obj);
  return obj;
}

void DataFactory::Release(const Value& obj) {
  if (!obj.GetBox()) return;
  const std::lock_guard lock(_mutex);
  Reset(obj);
  onReleaseEvent(obj);
  const auto pool = m_ClassObjectDic.find(*obj.GetBox()->type);
  if (pool != m_ClassObjectDic.end()) pool->second.push_back(obj);
}

void DataFactory::Reset(const Value& obj) {
  if (auto* text = obj.Peek<std::string>()) text->clear();
  if (auto* stream = obj.Peek<std::stringstream>()) *stream = {};
}

void DataFactory::Clear() {
  const std::lock_guard lock(_mutex);
  // Keys are copied first, since a hook may call back in and change the map during the loop.
  std::vector<std::type_index> keys;
  for (const auto& [key, pool] : m_ClassObjectDic) keys.push_back(key);
  for (const std::type_index key : keys) _ClearByKey(key);
}

void DataFactory::_ClearByKey(std::type_index key) {
  const std::lock_guard lock(_mutex);
  std::deque<Value>& pool = m_ClassObjectDic.at(key);
  // Types without a set count get 0 and are emptied. With five objects and a count of 2, the three
  // oldest go.
  const size_t resident = classObjectCount[key];
  Value lastDropped;
  while (pool.size() > resident) lastDropped = TakeOldest(pool);
  onClearEvent(lastDropped, pool.size(), resident);
}

void DataFactory::Dispose() {
  const std::lock_guard lock(_mutex);
  m_ClassObjectDic.clear();
}
