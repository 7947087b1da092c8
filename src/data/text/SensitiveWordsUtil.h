#pragma once

#include <string>
#include <vector>

#include "data/text/Trie.h"

// Masks forbidden words in what players type. Characters are compared without their lowest bit, and the list is
// shipped in that reduced form, so that nobody reads it by opening the file.
class SensitiveWordsUtil {
 public:
  // Adds the words of "maskword_txt"; throws when it is missing.
  static void Init();
  // With "*" for every character of a listed word.
  static std::string GetFilteredString(const std::string& originalStr);
  static void Match(const std::string& str, std::vector<Trie::MatchResult>& result);

 private:
  static inline Trie _allSensitiveWords;
};
