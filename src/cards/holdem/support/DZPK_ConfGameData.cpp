/*
 * Parses the text asset into a static list and a static map, and answers lookups from the map.
 * Init has to run before a key can be found. On the side it writes the raw text to the config
 * folder, once for an agent ID.
 */
#include "cards/holdem/support/DZPK_ConfGameData.h"

#include "app/CenterServerManage.h"
#include "assets/AssetsUtil.h"
#include "data/tables/ParseListConfig.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"

namespace {

constexpr char kCopyName[] = "DZPK_Test.xml";

std::string ReadAsset() {
  const auto asset = AssetsUtil::GetAsset<TextAsset>("DZPK_Test_xml");
  return asset ? asset->text : "";
}

}  // namespace

void DZPK_ConfGameData::Init() {
  const std::string text = ReadAsset();
  CopyOnce(text);
  m_lisTestConfData = ParseListConfig<AttrInfo>::ParseContent(text);
  // A key that occurs twice keeps its later text here, while the list holds both lines.
  for (const AttrInfo& line : m_lisTestConfData) m_dicConfData[line.m_key] = line.m_value;
}

// Nothing in the game reads the copy.
void DZPK_ConfGameData::CopyOnce(const std::string& text) {
  // The mark is kept apart from the file, so a copy that is deleted later isn't written again.
  const std::string done = fmt::format("unpackage_dzpk_conf_{}", CenterServerManage::m_iAgentID);
  if (Preferences::GetInt(done) != 0) return;
  const std::filesystem::path file = GetConfigPath("DZPK") + kCopyName;
  if (!std::filesystem::exists(file)) {
    const bool written = files::Write(file, text);
    if (!written || text.empty()) Log::Error("Init DZPK Error! {}", kCopyName);
    // A failed write leaves the mark unset, so the next Init tries again. An empty text that was
    // written is logged, but still counts as done.
    if (!written) return;
  }
  Preferences::SetInt(done, 1);
}

bool DZPK_ConfGameData::GetConfVal(const std::string& key, std::string& val) {
  const auto found = m_dicConfData.find(key);
  // A missing key empties val, so no earlier content survives a failed lookup.
  val = found == m_dicConfData.end() ? "" : found->second;
  return found != m_dicConfData.end();
}

std::string DZPK_ConfGameData::GetConfigPath(const std::string& name) {
  return fmt::format("{}/{}/Config/", files::DataFolder().string(), name);
}

std::string dzpk::TextOf(const std::string& key) {
  std::string text;
  DZPK_ConfGameData::GetConfVal(key, text);
  return text;
}

std::string dzpk::TextOf(const std::string& key, const std::string& argument) {
  return str::Replace(TextOf(key), "{0}", argument);
}
