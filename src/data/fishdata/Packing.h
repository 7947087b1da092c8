#pragma once

#include <stdexcept>
#include <tuple>

#include "data/tables/ByteBuf.h"
#include "engine/core/Log.h"
#include "engine/core/OrderedMap.h"

// What the track and schedule assets share. Each keeps lists of numbers, given here as a tuple of references.
namespace packing {

constexpr int kHalfRange = 1 << 16;

inline int Pack(int high, int low) { return static_cast<uint32_t>(high) << 16 | low; }
inline int High(int packed) { return packed >> 16; }  // signed: a boss swims on track -7754
inline uint16_t Low(int packed) { return packed; }

// Appends the entry that says which id the next `count` items have. False, with an error, when either is too big.
inline bool AppendHead(std::vector<int>& heads, int id, size_t count, int setNumber) {
  if (id < INT16_MIN || id >= kHalfRange || count >= kHalfRange) {
    Log::Error("{}Number Too Big key:{} count:{}", setNumber, id, count);
    return false;
  }
  heads.push_back(Pack(id, count));
  return true;
}

template <class T>
void AddEntry(OrderedMap<int, T>& table, int id, T value) {
  if (!table.Add(id, std::move(value))) throw std::invalid_argument(fmt::format("the id {} is there twice", id));
}

// Lets `read` add to the tables. When it throws, that is logged and they are as they were.
template <class Read, class... Tables>
bool ReadInto(const std::string& assetName, Read read, Tables&... tables) {
  const std::tuple before(tables...);
  if (Guarded("the packed asset " + assetName, read)) return true;
  std::tie(tables...) = before;
  return false;
}

template <class... Lists>
void Clear(std::tuple<Lists&...> lists) {
  std::apply([](auto&... list) { (list.clear(), ...); }, lists);
}

// An asset's file is the name of its kind, then each list as a byte count and its little-endian numbers.
template <class... Lists>
std::string Encode(const std::string& kind, std::tuple<Lists&...> lists) {
  ByteBuf file;
  file.Write(kind);
  const auto write = [&]<class T>(const std::vector<T>& list) {
    const auto* first = reinterpret_cast<const char*>(list.data());
    file.Write(std::string(first, first + list.size() * sizeof(T)));
  };
  std::apply([&](const auto&... list) { (write(list), ...); }, lists);
  return file.Bytes();
}

template <class... Lists>
void Decode(std::string_view bytes, const std::string& kind, std::tuple<Lists&...> lists) {
  ByteBuf file(bytes);
  if (file.Read<std::string>() != kind) throw std::invalid_argument("it holds no " + kind);
  const auto read = [&]<class T>(std::vector<T>& list) {
    const auto raw = file.Read<std::string>();
    list.resize(raw.size() / sizeof(T));
    std::copy_n(raw.data(), list.size() * sizeof(T), reinterpret_cast<char*>(list.data()));
  };
  std::apply([&](auto&... list) { (read(list), ...); }, lists);
}

}  // namespace packing
