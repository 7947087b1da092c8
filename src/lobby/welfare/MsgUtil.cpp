/*
 * Turns the definitions in lobby replies into configuration records. Parts splits a text once and
 * hands out its pieces as numbers, texts or lists, noting each failure instead of stopping.
 * IfSound then gives the record, or logs the text and gives nothing.
 */
#include "lobby/welfare/MsgUtil.h"

#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

namespace {

// A definition's parts, which remember whether one was missing or held something other than numbers.
class Parts {
 public:
  explicit Parts(const std::string& text) : text_(text), parts_(str::Split(text, ',')) {}

  std::vector<std::string> Texts(size_t part) { return str::Split(At(part), '|'); }
  int Number(size_t part) { return Parse(At(part)); }
  std::vector<int> Numbers(size_t part) {
    std::vector<int> numbers;
    for (const std::string& item : Texts(part)) numbers.push_back(Parse(item));
    return numbers;
  }

  // Must be called after the parts are read, since it judges by the failures noted so far.
  // Building the record in the argument ensures this, as arguments are evaluated before the call.
  template <class Config>
  std::optional<Config> IfSound(const Config& config) const {
    if (sound_) return config;
    Log::Error("a definition is malformed: {}", text_);
    return std::nullopt;
  }

 private:
  std::string At(size_t part) {
    // The flag only ever turns false, so one missing part spoils the whole definition even if
    // later ones are fine.
    sound_ &= part < parts_.size();
    return part < parts_.size() ? parts_[part] : "";
  }
  int Parse(const std::string& item) {
    const std::optional<int> number = str::TryParse<int>(item);
    sound_ &= number.has_value();
    return number.value_or(0);
  }

  std::string text_;
  std::vector<std::string> parts_;
  bool sound_ = true;
};

// More lenient than Parts::Numbers: "1|x|3" gives 1 and 3 with a warning, and the definition stays
// valid.
std::vector<int> NumbersAmong(const std::vector<std::string>& items) {
  std::vector<int> numbers;
  for (const std::string& item : items) {
    if (const std::optional<int> number = str::TryParse<int>(item)) {
      numbers.push_back(*number);
    } else if (!item.empty()) {
      Log::Warning("an activity's parameter is no number: {}", item);
    }
  }
  return numbers;
}

template <class Config>
std::optional<Config> ParseTask(const std::string& text) {
  Parts parts(text);
  // "3,1,10,5,5001|5002,2|1" gives the numbers 3, 1 and 10, then the lists {5}, {5001, 5002} and
  // {2, 1}.
  return parts.IfSound(Config{NewWeekTaskConfig{parts.Number(0), parts.Number(1), parts.Number(2), parts.Numbers(3),
                                                parts.Numbers(4), parts.Numbers(5)}});
}

}  // namespace

std::optional<NewPlayerActivityConfig> MsgUtil::parseNewPlayerActivity(const std::string& text) {
  REPLACEABLE(text);
  Parts parts(text);
  // Prop ids and counts stay texts, because an item can be a pair such as "5001_10", which
  // LadderRow splits.
  return parts.IfSound(NewPlayerActivityConfig{parts.Number(0), parts.Numbers(1), parts.Texts(2), parts.Texts(3),
                                               NumbersAmong(parts.Texts(4))});
}

std::optional<NewDailyTaskConfig> MsgUtil::parseNewDailyConfig(const std::string& text) {
  REPLACEABLE(text);
  return ParseTask<NewDailyTaskConfig>(text);
}

std::optional<NewWeekTaskConfig> MsgUtil::parseNewWeekConfig(const std::string& text) {
  REPLACEABLE(text);
  return ParseTask<NewWeekTaskConfig>(text);
}
