/*
 * Keeps returned values for reuse by key, up to a size. `_cacheList` orders the values of all keys
 * by age, and `_lookUpDic` holds iterators into it for each key, so whatever adds or removes a
 * value must change both. Nodes of taken values wait in `_cycleStack` and are spliced back in,
 * which saves allocations.
 */
#pragma once

#include <algorithm>
#include <list>
#include <unordered_map>
#include <vector>

#include "engine/core/ListenerList.h"

template <class TK, class T>
struct LruCacheItem {
  // Leads eviction from the list's last node to the key's iterators.
  TK CacheKey{};
  int LookupIndex = -1;
  T CacheValue{};

  void Clear() { *this = {}; }
};

// Reusable values under keys, the newest of a key first. Over its size, the oldest of any key is evicted.
template <class TK, class T>
class LruCachePool {
 public:
  Event<T> OnGetCache;
  Event<T> OnReturnCache;
  Event<T> OnRemoveCache;  // by eviction or `Clear`

  explicit LruCachePool(int maxSize) : _maxSize(maxSize) {}
  LruCachePool(const LruCachePool&) = delete;

  int MaxSize() const { return _maxSize; }
  void SetMaxSize(int maxSize) { ResetMaxPoolSize(maxSize); }

  // Asks for the number, because a key whose values are all taken keeps an empty vector in the
  // lookup.
  bool Contains(const TK& cacheKey) const { return GetCacheNumForCacheKey(cacheKey) > 0; }
  int GetCacheNumForCacheKey(const TK& cacheKey) const {
    const auto found = _lookUpDic.find(cacheKey);
    return found == _lookUpDic.end() ? 0 : found->second.size();
  }

  T Get(const TK& cacheKey) {
    if (!Contains(cacheKey)) return T{};
    auto& ofKey = _lookUpDic[cacheKey];
    const auto newest = ofKey.back();
    ofKey.pop_back();
    T value = std::move(newest->CacheValue);
    // A waiting node should hold on to neither the key nor what the move left of the value.
    newest->Clear();
    _cycleStack.splice(_cycleStack.begin(), _cacheList, newest);
    OnGetCache(value);
    return value;
  }

  void ReturnToPool(const TK& cacheKey, T cacheValue) {
    if constexpr (!std::is_arithmetic_v<T> && std::is_constructible_v<bool, T>) {
      // Null pointers and the like aren't kept, and no listener hears of them. Numbers are exempt,
      // so 0 is a value.
      if (!cacheValue) return;
    }
    OnReturnCache(cacheValue);
    auto& ofKey = _lookUpDic[cacheKey];
    if (_cycleStack.empty()) _cycleStack.emplace_front();
    // Splicing moves the node itself, so no element is copied and iterators to the other nodes
    // stay valid.
    _cacheList.splice(_cacheList.begin(), _cycleStack, _cycleStack.begin());
    _cacheList.front() = {cacheKey, static_cast<int>(ofKey.size()), std::move(cacheValue)};
    ofKey.push_back(_cacheList.begin());
    // With a size of 0 the value that was just added is evicted at once.
    if (std::ssize(_cacheList) > _maxSize) RemoveLastObjectItem();
  }

  void RemoveLastObjectItem() {
    if (_cacheList.empty()) return;
    auto& ofKey = _lookUpDic[_cacheList.back().CacheKey];
    // The oldest value of the pool is also the oldest of its key, so its iterator is the first
    // one.
    ofKey.erase(ofKey.begin());
    const T value = std::move(_cacheList.back().CacheValue);
    _cacheList.pop_back();
    OnRemoveCache(value);
  }

  // A negative size shrinks as 0 does; without that, the loop would never end on an empty list.
  void ResetMaxPoolSize(int maxPoolSize) {
    while (std::ssize(_cacheList) > std::max(maxPoolSize, 0)) RemoveLastObjectItem();
    _maxSize = maxPoolSize;
  }

  // The pool is empty by the time the listeners hear of it, so they may use it.
  void Clear() {
    const Items items = std::exchange(_cacheList, {});
    _lookUpDic.clear();
    _cycleStack.clear();
    for (const auto& item : items) OnRemoveCache(item.CacheValue);
  }

 private:
  using Items = std::list<LruCacheItem<TK, T>>;

  int _maxSize;
  std::unordered_map<TK, std::vector<typename Items::iterator>> _lookUpDic;  // oldest first
  Items _cacheList;                                                          // newest first
  Items _cycleStack;                                                         // cleared, for reuse
};
