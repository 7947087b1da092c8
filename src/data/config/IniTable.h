#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <unordered_set>
#include <vector>

#include "engine/core/OrderedMap.h"

// Texts by section and key, read from and written to "[section]" and "key=value" lines. The first value of a key wins,
// and everything is walked in the order in which it was first stored.
class IniTable {
 public:
  enum class Dialect {
    EscapedBrackets,  // "[[" and "]]" put brackets into a value
    Plain,            // every line with a "[" is taken for a section line; a line without "=" is logged
    Lossless,         // only a line that begins with "[" is a section line, and any text comes back as it was stored
  };

  OrderedMap<std::string, OrderedMap<std::string, std::string>> m_mapLines;

  explicit IniTable(Dialect dialect) : dialect_(dialect) {}

  void LoadStr(std::string_view strContent);
  static std::string GetBytesWithoutUTF8Bom(std::string_view ori_bytes);
  std::string GetSerialString() const;
  std::string GetSerialBytes() const { return GetSerialString(); }

  bool Contains(const std::string& section, const std::string& k) const { return Find(section, k) != nullptr; }

  // The default also stands in for a value that isn't a number.
  std::string GetString(const std::string& section, const std::string& k, const std::string& dfValue) const;
  int GetInt(const std::string& section, const std::string& k, int dfValue) const;
  int64_t GetLong(const std::string& section, const std::string& k, int64_t dfValue) const;
  float GetFloat(const std::string& section, const std::string& k, float dfValue) const;
  bool GetBool(const std::string& section, const std::string& k, bool dfValue) const;

  // Pieces that aren't numbers are left out.
  std::vector<int> GetIntList(const std::string& section, const std::string& k, char s) const;
  std::vector<float> GetFloatList(const std::string& section, const std::string& k, char s) const;

  // The escaped dialect's lines that nobody has asked for since they were loaded, or only as the number that they
  // aren't.
  std::vector<std::string> UnusedLines() const;

  void SetString(const std::string& section, const std::string& k, const std::string& v);
  void SetInt(const std::string& section, const std::string& k, int v);
  void SetInt(const std::string& section, const std::string& k, float v) { SetFloat(section, k, v); }
  void SetFloat(const std::string& section, const std::string& k, float v);  // with three decimals
  void SetBool(const std::string& section, const std::string& k, bool v);

 protected:
  const std::string* Find(const std::string& section, const std::string& k) const;

 private:
  void ReadLine(std::string_view line, std::string& section);
  void ReadKeyLine(std::string_view line, const std::string& section);
  template <class T>
  T NumberOr(const std::string& section, const std::string& k, T fallback) const;
  void Use(const std::string& value) const;

  Dialect dialect_;
  mutable std::unordered_set<const std::string*> used_;
};

// The lines that are neither empty nor begin with "#". A line ends at LF, CR or both.
std::vector<std::string_view> ContentLines(std::string_view text);
