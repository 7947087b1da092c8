/*
 * Cuts a marked section out of a text and splits it into rows and cells. `getStrLineArrEx2` chains
 * the other two methods: `getSubString` finds the section, then `splitStr` cuts it into lines and
 * each line into cells. An absent result stands for "nothing found" at each stage.
 */
#include "app/files/ReadConfUtil.h"

#include "engine/core/Strings.h"

std::optional<std::string> ReadConfUtil::getSubString(const std::string& source, const std::string& startStr,
                                                      const std::string& endStr) {
  const size_t mark = source.find(startStr);
  // The check for an empty source matters with an empty start mark, which `find` would report at
  // 0.
  if (source.empty() || mark == source.npos) return std::nullopt;
  const size_t start = mark + startStr.size();
  // Searching from behind the start mark lets one text serve as both marks: "#ab#" with "#" twice
  // gives "ab".
  const size_t end = endStr.empty() ? source.size() : source.find(endStr, start);
  if (end == source.npos) return std::nullopt;
  return source.substr(start, end - start);
}

ReadConfUtil::Pieces ReadConfUtil::splitStr(const std::string& source, const std::string& splitStr, bool zeroToNull) {
  if (zeroToNull && source == "0") return std::nullopt;
  std::vector<std::string> pieces = splitStr.empty() ? std::vector{source} : str::Split(source, splitStr);
  // The pieces after an empty one move up, so a piece's index isn't its column in the text.
  std::erase(pieces, "");
  return pieces.empty() ? Pieces() : pieces;
}

std::optional<std::vector<ReadConfUtil::Pieces>> ReadConfUtil::getStrLineArrEx2(const std::string& str,
                                                                                const std::string& startStr,
                                                                                const std::string& endStr,
                                                                                const std::string& lineSplit,
                                                                                const std::string& colSplit) {
  // A missing section becomes an empty text, for which `splitStr` gives nothing, so both cases end
  // in the return below.
  const std::string section = getSubString(str, startStr, endStr).value_or("");
  const std::string lineEnd = lineSplit.empty() ? "\r\n" : lineSplit;
  // Falls back to "\n" also when a given `lineSplit` doesn't occur in the section.
  const Pieces lines = splitStr(section, str::Contains(section, lineEnd) ? lineEnd : "\n");
  if (!lines) return std::nullopt;
  std::vector<Pieces> rows;
  // A line of nothing but separators stays in `rows` as an entry without a value, so check each
  // row before use.
  for (const std::string& line : *lines) rows.push_back(splitStr(line, colSplit.empty() ? "\t" : colSplit));
  return rows;
}
