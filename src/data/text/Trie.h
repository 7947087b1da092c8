#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

struct TrieNode {
  bool isEnd = false;
  std::map<char16_t, std::unique_ptr<TrieNode>> children;
};

// A set of words that can be looked for in a text.
class Trie {
 public:
  // The first and the last place of a word in a text, counted in 16-bit characters.
  struct MatchResult {
    int startIndex = 0;
    int endIndex = 0;
  };

  void Insert(const std::u16string& str);
  // Appends what one pass finds: where a word breaks off, the search starts anew at that character and not earlier.
  // It gives up after 1000 steps.
  void Match(const std::u16string& str, std::vector<MatchResult>& matchResult) const;

 private:
  TrieNode _root;
};
