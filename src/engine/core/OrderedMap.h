#pragma once

#include <unordered_map>
#include <utility>
#include <vector>

// A map that is walked in the order in which its keys were added. As in a vector, adding and erasing move the values.
template <class Key, class T>
class OrderedMap {
 public:
  using key_type = Key;
  using mapped_type = T;
  using value_type = std::pair<Key, T>;

  // Keeps the value that is there already, and tells whether the key was new.
  bool Add(const Key& key, T value) {
    if (!index_.try_emplace(key, entries_.size()).second) return false;
    entries_.emplace_back(key, std::move(value));
    return true;
  }

  T* Find(const Key& key) {
    const auto found = index_.find(key);
    return found == index_.end() ? nullptr : &entries_[found->second].second;
  }
  const T* Find(const Key& key) const { return const_cast<OrderedMap*>(this)->Find(key); }

  T& operator[](const Key& key) {
    if (!contains(key)) Add(key, T());
    return at(key);
  }
  T& at(const Key& key) { return entries_[index_.at(key)].second; }
  const T& at(const Key& key) const { return entries_[index_.at(key)].second; }
  bool contains(const Key& key) const { return index_.contains(key); }

  size_t erase(const Key& key) {
    const auto found = index_.find(key);
    if (found == index_.end()) return 0;
    const size_t place = found->second;
    index_.erase(found);
    entries_.erase(entries_.begin() + place);
    for (size_t i = place; i < entries_.size(); ++i) index_[entries_[i].first] = i;
    return 1;
  }
  void clear() {
    entries_.clear();
    index_.clear();
  }

  size_t size() const { return entries_.size(); }
  bool empty() const { return entries_.empty(); }
  auto begin() { return entries_.begin(); }
  auto end() { return entries_.end(); }
  auto begin() const { return entries_.begin(); }
  auto end() const { return entries_.end(); }

 private:
  std::vector<value_type> entries_;
  std::unordered_map<Key, size_t> index_;
};
