#pragma once

#include <optional>
#include <string>
#include <vector>

// Reads tab-separated sections of a text. Empty lines and cells are dropped, and don't keep their place.
class ReadConfUtil {
 public:
  using Pieces = std::optional<std::vector<std::string>>;

  // What lies between the two marks; an empty mark stands for that end of the text. Nothing when one is missing.
  static std::optional<std::string> getSubString(const std::string& source, const std::string& startStr,
                                                 const std::string& endStr);
  // Nothing when no piece remains, and with `zeroToNull` for "0".
  static Pieces splitStr(const std::string& source, const std::string& splitStr, bool zeroToNull = false);
  // The rows of a section. The separators are "\r\n" (else "\n") and a tab, unless others are given.
  static std::optional<std::vector<Pieces>> getStrLineArrEx2(const std::string& str, const std::string& startStr,
                                                             const std::string& endStr,
                                                             const std::string& lineSplit = "",
                                                             const std::string& colSplit = "");
};
