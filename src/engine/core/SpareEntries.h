#pragma once

#include <map>
#include <vector>

// For maps whose keys come and go all the time: the memory of an erased entry serves the next new one.
template <class Key, class T>
class SpareEntries {
 public:
  using Map = std::map<Key, T>;

  void Erase(Map& map, const Key& key) {
    if (auto entry = map.extract(key)) spare_.push_back(std::move(entry));
  }

  void Set(Map& map, const Key& key, const T& value) {
    if (!spare_.empty() && !map.contains(key)) {
      spare_.back().key() = key;
      map.insert(std::move(spare_.back()));
      spare_.pop_back();
    }
    map[key] = value;
  }

 private:
  std::vector<typename Map::node_type> spare_;
};
