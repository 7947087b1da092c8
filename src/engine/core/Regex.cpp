/*
 * Compiles a pattern once with PCRE2 and sends every search through `Find`, which copies the
 * groups out of match data made for that call. `FindAll` calls it again and again, and `Replace`
 * and `Split` walk that list and copy the text between the matches. Each search gets the whole
 * text and a start, so offsets count from its beginning and look-behind sees what came before.
 */
#include "engine/core/Regex.h"

#include <fmt/core.h>
#include <pcre2.h>

#include <array>
#include <charconv>
#include <stdexcept>

namespace {

// An empty view may carry a null pointer, so a real one goes to the library instead.
PCRE2_SPTR Raw(std::string_view text) { return reinterpret_cast<PCRE2_SPTR>(text.empty() ? "" : text.data()); }

std::string Describe(int error) {
  std::array<PCRE2_UCHAR, 128> text{};
  pcre2_get_error_message(error, text.data(), text.size());
  return reinterpret_cast<const char*>(text.data());
}

// A dollar sign that names no group stands for itself.
std::string Expand(std::string_view replacement, const Regex::Match& match) {
  std::string result;
  const char* end = replacement.data() + replacement.size();
  for (const char* next = replacement.data(); next != end;) {
    const char c = *next++;
    size_t group = 0;
    const bool braced = next != end && *next == '{';
    // Takes all the digits there are: "$12" means group 12, never group 1 and a "2", and stays as
    // written when there is no such group.
    const auto [afterNumber, error] = std::from_chars(next + braced, end, group);
    const bool closed = !braced || (afterNumber != end && *afterNumber == '}');
    if (c == '$' && error == std::errc() && closed && group < match.groups.size()) {
      result += match.groups[group];
      next = afterNumber + braced;
      continue;
    }
    result += c;
    // Drops the second of two dollar signs, so "$$1" gives a plain "$1".
    if (c == '$' && next != end && *next == '$') ++next;
  }
  return result;
}

}  // namespace

Regex::Regex(std::string_view pattern, Case letterCase) {
  const uint32_t options = PCRE2_UTF | PCRE2_UCP | PCRE2_MATCH_INVALID_UTF | PCRE2_ALT_BSUX |
                           (letterCase == Case::Ignore ? PCRE2_CASELESS : 0);
  int error = 0;
  PCRE2_SIZE place = 0;
  // Copies of a `Regex` share the compiled pattern, and the last one frees it.
  code_.reset(pcre2_compile(Raw(pattern), pattern.size(), options, &error, &place, nullptr), pcre2_code_free);
  if (!code_) throw std::invalid_argument(fmt::format("bad pattern \"{}\" at {}: {}", pattern, place, Describe(error)));
}

std::optional<Regex::Match> Regex::Find(std::string_view text, size_t from) const {
  // This is what ends `FindAll` after an empty match at the end of the text.
  if (from > text.size()) return std::nullopt;
  const std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)> data(
      pcre2_match_data_create_from_pattern(code_.get(), nullptr), pcre2_match_data_free);
  const int found = pcre2_match(code_.get(), Raw(text), text.size(), from, 0, data.get(), nullptr);
  if (found == PCRE2_ERROR_NOMATCH) return std::nullopt;
  if (found < 0) throw std::runtime_error("matching failed: " + Describe(found));

  const PCRE2_SIZE* bounds = pcre2_get_ovector_pointer(data.get());
  Match match{bounds[0], std::vector<std::string>(pcre2_get_ovector_count(data.get()))};
  // `found` is one more than the highest group that took part. With "(a)|(b)" on "b" it is 3 and
  // group 1 is unset; on "a" it is 2 and group 2 keeps its empty string.
  for (int group = 0; group < found; ++group) {
    const PCRE2_SIZE begin = bounds[2 * group];
    if (begin != PCRE2_UNSET) match.groups[group] = text.substr(begin, bounds[2 * group + 1] - begin);
  }
  return match;
}

std::vector<Regex::Match> Regex::FindAll(std::string_view text) const {
  std::vector<Match> all;
  size_t from = 0;
  while (std::optional<Match> match = Find(text, from)) {
    // An empty match still moves on by a byte, or it would be found forever.
    from = match->offset + std::max<size_t>(match->groups[0].size(), 1);
    all.push_back(std::move(*match));
  }
  return all;
}

std::string Regex::Replace(std::string_view text, std::string_view replacement) const {
  std::string result;
  size_t done = 0;
  for (const Match& match : FindAll(text)) {
    result.append(text.substr(done, match.offset - done)).append(Expand(replacement, match));
    done = match.offset + match.groups[0].size();
  }
  return result.append(text.substr(done));
}

// Gives one piece more than there are matches, so a match at either end leaves an empty piece
// there.
std::vector<std::string> Regex::Split(std::string_view text) const {
  std::vector<std::string> pieces;
  size_t done = 0;
  for (const Match& match : FindAll(text)) {
    pieces.emplace_back(text.substr(done, match.offset - done));
    done = match.offset + match.groups[0].size();
  }
  pieces.emplace_back(text.substr(done));
  return pieces;
}
