#pragma once

#include <cstdint>
#include <functional>
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct ZQ_ConfGameData;

// The container of the load that is under way.
ZQ_ConfGameData& ConfigBeingLoaded();
// Puts a configuration text into the shared reader, and answers the container that its records go to.
ZQ_ConfGameData& BeginConfigText(std::string_view text);

// One line of a record's key table: the key, the field that it fills, and what an absent key gives.
class ConfKey {
 public:
  ConfKey(std::string key, int& field, int absent = 0);
  ConfKey(std::string key, int64_t& field, int64_t absent = 0);
  ConfKey(std::string key, float& field, float absent = 0);
  ConfKey(std::string key, bool& field, bool absent = false);  // true when the value is 1
  ConfKey(std::string key, std::string& field, std::string absent = "");
  ConfKey(std::string key, std::vector<int>& field);          // appends
  ConfKey(std::string key, std::vector<std::string>& field);  // appends
  ConfKey(const ConfKey&) = delete;
  ~ConfKey();

  void Read(const std::string& section) const { read_(section, key_); }

 private:
  std::string key_;
  std::function<void(const std::string& section, const std::string& key)> read_;
};

// A section of the text in the shared reader. A bad item of an integer list throws; nothing else fails.
struct ConfSection {
  std::string name;
  int number = 0;  // in a walk, the number in its name

  void Read(std::initializer_list<ConfKey> keys) const;

  int Int(const std::string& key, int absent = 0) const;
  int64_t Long(const std::string& key, int64_t absent = 0) const;
  float Float(const std::string& key, float absent = 0) const;
  std::string Text(const std::string& key, const std::string& absent = "") const;
  std::vector<int> Ints(const std::string& key) const;
  std::vector<std::string> Texts(const std::string& key) const;
  std::string Passage(const std::string& keyHead) const;
  std::vector<int> ReadableInts(const std::string& key) const;  // leaves bad items out
  // Two lists side by side, as far as the shorter reaches.
  std::vector<std::pair<int, int>> Pairs(const std::string& firstKey, const std::string& secondKey) const;
  // A value above 0 replaces the field.
  void Override(const std::string& key, int& field) const;

  // The values of keys such as "tips_{0}", up to the first that is empty, or below 1.
  std::vector<std::string> NumberedTexts(std::string_view pattern, int first, int last) const;
  std::vector<int> NumberedInts(std::string_view pattern, int first, int last) const;
};

// Tells by one key which sections of a walk hold no record, and whether the first of them ends the walk.
struct VacancyRule {
  std::function<bool(const ConfSection&)> isVacant;
  bool stops = true;
};

// An absent key counts as vacant under the first three rules.
VacancyRule StopAt(std::string key, int value);
VacancyRule StopBelow(std::string key, int least);
VacancyRule StopAtEmpty(std::string key);
VacancyRule NeverVacant();
VacancyRule Skipping(VacancyRule rule);  // passes over vacant sections instead of stopping

struct SectionNumbers {
  int first = 1;
  int last = 0;
  int step = 1;
};

// Visits the sections of a pattern such as "room_3d_{0}". A visit that throws is logged, and the walk goes on.
void ForSections(std::string_view pattern, SectionNumbers numbers, const VacancyRule& rule,
                 const std::function<void(const ConfSection&)>& visit);

// Appends one record for each such section, as `read(section, record)` fills it.
template <class T, class Read>
void ReadRecords(std::string_view pattern, SectionNumbers numbers, const VacancyRule& rule,
                 std::vector<std::shared_ptr<T>>& records, Read read) {
  ForSections(pattern, numbers, rule, [&](const ConfSection& section) {
    const auto record = std::make_shared<T>();
    read(section, *record);
    records.push_back(record);
  });
}
