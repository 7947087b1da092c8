#pragma once

#include <string>

class GameObject;

// Small operations that the rooms, the card games and the lobby share.
class ZQ_GlobalMethod {
 public:
  // A broadcast of the server as it is shown: coloured, with its amounts formatted and, if asked for, the winner's name
  // masked. Some broadcasts set their own `delay`.
  static std::string ReplaceBull(const std::string& content, float& delay);
  // The gold in one group of the pattern's first match, as it is shown; anything but a whole number counts as 0.
  static std::string commonNumFormatProcess(int replacementNum, const std::string& content, const std::string& patten);

  // In lower-case hex, with "?" digested for each character outside ASCII.
  static std::string GetMD5String(const std::string& inputStr);
  // Of the whole tree.
  static void SetLayer(GameObject* trans, int layer);
  static std::string GetBundlePath();
};
