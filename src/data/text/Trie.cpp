/*
 * Keeps words as paths of 16-bit characters through a tree and looks for them in a text. Words
 * with a common beginning share nodes, and isEnd marks where a whole word is complete. Match only
 * reads the tree, so the words have to be inserted before it.
 */
#include "data/text/Trie.h"

#include "engine/core/Log.h"
#include "engine/core/Strings.h"

// Steps aren't characters: a mismatch inside a word costs a step without moving on, so "aab" takes
// four steps when looking for "ab".
constexpr int kMostSteps = 1000;

void Trie::Insert(const std::u16string& str) {
  if (str.empty()) return;
  TrieNode* node = &_root;
  for (const char16_t character : str) {
    std::unique_ptr<TrieNode>& child = node->children[character];
    if (!child) child = std::make_unique<TrieNode>();
    node = child.get();
  }
  node->isEnd = true;
}

void Trie::Match(const std::u16string& str, std::vector<MatchResult>& matchResult) const {
  const TrieNode* node = &_root;
  int start = 0;
  for (int place = 0, step = 1; place < std::ssize(str); ++step) {
    if (step > kMostSteps) {
      Log::Error("SensitiveWordsUtil Match ERROR -> Infinite Loop : {}",
                 str::Encode(std::u32string(str.begin(), str.end())));
      return;
    }
    const auto child = node->children.find(str[place]);
    if (child != node->children.end()) {
      node = child->second.get();
      // The walk goes on after a hit, so a longer word with the same start is reported too.
      if (node->isEnd) matchResult.push_back({start, place});
      ++place;
    } else {
      // Only a character that can't start a word is skipped; one that broke off a word is tried
      // again from the root.
      if (node == &_root) ++place;
      node = &_root;
      start = place;
    }
  }
}
