/*
 * Holds small helpers without state of their own: a digest of text, a layer change for a tree of
 * objects and the path of the asset bundles.
 */
#include "data/text/ZQ_GlobalMethod.h"

#include "engine/core/Files.h"
#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"

std::string ZQ_GlobalMethod::GetMD5String(const std::string& inputStr) {
  REPLACEABLE(inputStr);
  std::string ascii;
  // Works on decoded characters, so one of several bytes gives one question mark.
  for (const char32_t character : str::Decode(inputStr)) ascii += character < 0x80 ? static_cast<char>(character) : '?';
  return hex::Encode(digest::Md5(ascii));
}

void ZQ_GlobalMethod::SetLayer(GameObject* trans, int layer) {
  REPLACEABLE(trans, layer);
  // A null object is ignored.
  if (trans) trans->SetLayerOfTree(layer);
}

std::string ZQ_GlobalMethod::GetBundlePath() {
  REPLACEABLE();
  // Ends in a slash, so a file name can be appended directly.
  return files::ProgramFolder().string() + "/../AssetBundleOutput/Android/";
}
