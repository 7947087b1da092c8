#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct pcre2_real_code_8;

// A regular expression over UTF-8 text. `\d`, `\s` and `\w` know Unicode, a character may be given by "\u" and four
// hex digits, and `$` also matches before a final line feed. A bad pattern throws; bytes that aren't UTF-8 match
// nothing.
class Regex {
 public:
  enum class Case { Exact, Ignore };
  struct Match {
    size_t offset = 0;                // in bytes
    std::vector<std::string> groups;  // 0 is the whole match; a group that took no part is empty
  };

  explicit Regex(std::string_view pattern, Case letterCase = Case::Exact);

  // Anywhere in the text.
  bool IsMatch(std::string_view text) const { return Find(text).has_value(); }
  std::optional<Match> Find(std::string_view text, size_t from = 0) const;
  std::vector<Match> FindAll(std::string_view text) const;
  // Replaces every match. "$1" or "${1}" stands for a group, "$$" for a dollar sign.
  std::string Replace(std::string_view text, std::string_view replacement) const;
  std::vector<std::string> Split(std::string_view text) const;

 private:
  std::shared_ptr<pcre2_real_code_8> code_;
};
