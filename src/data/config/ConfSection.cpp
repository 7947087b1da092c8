/*
 * Reads records out of the one configuration text that the shared reader holds. BeginConfigText
 * replaces that text, ForSections walks its numbered sections, and each visit takes its values
 * through a ConfSection or a table of ConfKey entries. A ConfSection holds only a name and a
 * number, so it reads from whichever text was loaded last and has to be used up before the next
 * BeginConfigText.
 */
#include "data/config/ConfSection.h"

#include "data/config/ConfFileReader.h"
#include "data/config/ConfigManager.h"
#include "data/config/Stringutil.h"
#include "engine/core/Strings.h"

namespace {

ConfFileReader& Reader() { return Stringutil::m_pConfReader; }

}  // namespace

ZQ_ConfGameData& ConfigBeingLoaded() {
  // LoadConfig creates confData before it parses its first text, so during a load both conditions
  // are met.
  const ConfigManager* manager = ConfigManager::Instance();
  if (!manager || !manager->confData) throw std::logic_error("a configuration text is parsed outside a load");
  return *manager->confData;
}

ZQ_ConfGameData& BeginConfigText(std::string_view text) {
  // The text goes in before the container is checked, so a call outside a load throws but has
  // already replaced the shared text.
  Reader().Load(text);
  return ConfigBeingLoaded();
}

// The field is captured by reference and written when Read runs, so the record must outlive the
// key. An absent key writes too: the field gets the fallback and loses what it held.
ConfKey::ConfKey(std::string key, int& field, int absent)
    : key_(std::move(key)),
      read_([&field, absent](auto& section, auto& k) { field = Reader().GetInt(section, k, absent); }) {}

ConfKey::ConfKey(std::string key, int64_t& field, int64_t absent)
    : key_(std::move(key)),
      read_([&field, absent](auto& section, auto& k) { field = Reader().GetLong(section, k, absent); }) {}

ConfKey::ConfKey(std::string key, float& field, float absent)
    : key_(std::move(key)),
      read_([&field, absent](auto& section, auto& k) { field = Reader().GetFloat(section, k, absent); }) {}

// The fallback passes through GetInt as 0 or 1. A value of 2 gives false, and a text that is no
// integer, such as "yes", gives the fallback.
ConfKey::ConfKey(std::string key, bool& field, bool absent)
    : key_(std::move(key)),
      read_([&field, absent](auto& section, auto& k) { field = Reader().GetInt(section, k, absent) == 1; }) {}

ConfKey::ConfKey(std::string key, std::string& field, std::string absent)
    : key_(std::move(key)),
      read_([&field, absent](auto& section, auto& k) { field = Reader().GetString(section, k, absent); }) {}

ConfKey::ConfKey(std::string key, std::vector<int>& field)
    : key_(std::move(key)), read_([&field](auto& section, auto& k) { Stringutil::ParesSection(field, section, k); }) {}

ConfKey::ConfKey(std::string key, std::vector<std::string>& field)
    : key_(std::move(key)), read_([&field](auto& section, auto& k) { Stringutil::ParesSection(field, section, k); }) {}

ConfKey::~ConfKey() = default;

void ConfSection::Read(std::initializer_list<ConfKey> keys) const {
  for (const ConfKey& key : keys) key.Read(name);
}

int ConfSection::Int(const std::string& key, int absent) const { return Reader().GetInt(name, key, absent); }

int64_t ConfSection::Long(const std::string& key, int64_t absent) const { return Reader().GetLong(name, key, absent); }

float ConfSection::Float(const std::string& key, float absent) const { return Reader().GetFloat(name, key, absent); }

std::string ConfSection::Text(const std::string& key, const std::string& absent) const {
  return Reader().GetString(name, key, absent);
}

std::vector<int> ConfSection::Ints(const std::string& key) const { return Stringutil::ParesSection(name, key); }

std::vector<std::string> ConfSection::Texts(const std::string& key) const {
  return Stringutil::ParesSectionStr(name, key);
}

std::string ConfSection::Passage(const std::string& keyHead) const {
  std::string passage;
  Stringutil::ParesSectionPassage(passage, name, keyHead);
  return passage;
}

std::vector<int> ConfSection::ReadableInts(const std::string& key) const { return Reader().GetIntList(name, key, '|'); }

std::vector<std::pair<int, int>> ConfSection::Pairs(const std::string& firstKey, const std::string& secondKey) const {
  const std::vector<int> firsts = Ints(firstKey);
  const std::vector<int> seconds = Ints(secondKey);
  std::vector<std::pair<int, int>> pairs;
  for (size_t i = 0; i < std::min(firsts.size(), seconds.size()); ++i) pairs.emplace_back(firsts[i], seconds[i]);
  return pairs;
}

// An absent key reads as 0 and leaves the field alone. For the same reason a text can't set the
// field to 0 or below.
void ConfSection::Override(const std::string& key, int& field) const {
  if (const int value = Int(key); value > 0) field = value;
}

std::vector<std::string> ConfSection::NumberedTexts(std::string_view pattern, int first, int last) const {
  std::vector<std::string> texts;
  // With "tips_{0}" from 1 to 5 and no tips_3, the result is tips_1 and tips_2, and tips_4 is not
  // looked at.
  for (int n = first; n <= last; ++n) {
    std::string text = Text(str::Format(pattern, n));
    if (text.empty()) break;
    texts.push_back(std::move(text));
  }
  return texts;
}

std::vector<int> ConfSection::NumberedInts(std::string_view pattern, int first, int last) const {
  std::vector<int> values;
  for (int n = first; n <= last; ++n) {
    const int value = Int(str::Format(pattern, n));
    if (value < 1) break;
    values.push_back(value);
  }
  return values;
}

// The value tested for is also the fallback, which is how an absent key comes to match.
VacancyRule StopAt(std::string key, int value) {
  return {[=](const ConfSection& section) { return section.Int(key, value) == value; }};
}

// An absent or unreadable number becomes least - 1. With least at 1 that is 0, which is below 1,
// so the section is vacant.
VacancyRule StopBelow(std::string key, int least) {
  return {[=](const ConfSection& section) { return section.Int(key, least - 1) < least; }};
}

VacancyRule StopAtEmpty(std::string key) {
  return {[=](const ConfSection& section) { return section.Text(key).empty(); }};
}

VacancyRule NeverVacant() {
  return {[](const ConfSection&) { return false; }};
}

// The rule is taken by value, so the one passed in keeps its own setting.
VacancyRule Skipping(VacancyRule rule) {
  rule.stops = false;
  return rule;
}

void ForSections(std::string_view pattern, SectionNumbers numbers, const VacancyRule& rule,
                 const std::function<void(const ConfSection&)>& visit) {
  // With numbers 1 to 4 and only section 3 vacant, a stopping rule visits 1 and 2, a skipping one
  // 1, 2 and 4. The step has to be above 0 for the count to reach last.
  for (int n = numbers.first; n <= numbers.last; n += numbers.step) {
    const ConfSection section{str::Format(pattern, n), n};
    if (!rule.isVacant(section)) {
      // The guard covers the visit but not the vacancy test above. ReadRecords appends a record
      // after filling it, so a section that throws leaves no half-filled record in the list.
      Guarded("configuration section " + section.name, [&] { visit(section); });
    } else if (rule.stops) {
      return;
    }
  }
}
