/*
 * Turns text assets into parsed key tables and keeps those asked for by name, so that a second
 * request for a name gets the same shared object. ConfFile strips a byte order mark and deciphers
 * on request, while ConfUtil loads the text as it stands and keeps a map of its own. ExcelFile
 * cuts rows at tabs instead, then calls FinalParse, but not when the asset is absent.
 */
#include "data/config/ConfFile.h"

#include "assets/AssetsUtil.h"
#include "data/config/RC4Util.h"
#include "engine/core/Strings.h"

namespace {

std::shared_ptr<TextAsset> FetchText(const std::string& name) {
  return std::dynamic_pointer_cast<TextAsset>(AssetsUtil::GetAsset(name));
}

}  // namespace

std::shared_ptr<ConfFile> ConfFile::GetConf(const std::string& name, bool bEncrypt) {
  // The name alone is the key, so the bEncrypt of the call that filled the entry holds for later
  // ones.
  if (s_map.contains(name)) return s_map[name];
  const auto file = GetConf(FetchText(name), bEncrypt);
  // A failed fetch isn't kept, so a later call tries again.
  if (file) s_map[name] = file;
  return file;
}

std::shared_ptr<ConfFile> ConfFile::GetConf(const std::shared_ptr<TextAsset>& ta, bool bEncrypt) {
  if (!ta) return nullptr;
  const auto file = std::make_shared<ConfFile>();
  file->Load(ta->text, bEncrypt);
  return file;
}

void ConfFile::Load(std::string_view bytes, bool bEncrypt) {
  std::string text = GetBytesWithoutUTF8Bom(bytes);
  if (bEncrypt) RC4Util::Decrypt(text);
  Load(text);
}

std::shared_ptr<ConfFile> ConfUtil::GetConf(const std::string& name) {
  if (s_map.contains(name)) return s_map[name];
  const auto asset = FetchText(name);
  if (!asset) return nullptr;
  const auto file = std::make_shared<ConfFile>();
  file->Load(asset->text);
  return s_map[name] = file;
}

void ExcelFile::ParseFile(const std::string& name) {
  const auto asset = FetchText(name);
  if (!asset) return;
  for (const std::string_view line : ContentLines(asset->text)) m_lineList.push_back(str::Split(line, '\t'));
  FinalParse();
}
