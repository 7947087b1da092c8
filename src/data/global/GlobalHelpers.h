#pragma once

#include <algorithm>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

// What the files of `ZQ_GlobalData` share among themselves.
namespace global_data {

inline bool IsOneOf(int value, std::initializer_list<int> values) {
  return std::ranges::find(values, value) != values.end();
}

// The first record whose `field` is `wanted`, or null.
template <class Record, class Field, class Wanted>
Record* FindBy(std::vector<Record>& records, Field field, const Wanted& wanted) {
  const auto found = std::ranges::find_if(records, [&](const Record& record) { return record.*field == wanted; });
  return found == records.end() ? nullptr : &*found;
}

// The preference key under which the logged-in user keeps a thing.
std::string UserKey(std::string_view prefix);
// Under that key, and saved at once.
void StoreForUser(std::string_view prefix, int value);

// The factor by which gold is shown, for dividing by: the login may have set it to 0.
int64_t BetDivisor();

// Since 1970; the device's time until the login has brought the server's.
int64_t ServerTimeMs();

}  // namespace global_data
