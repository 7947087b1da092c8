/*
 * Drives the loading of all configuration and finds the class that belongs to a fish id. OnCreate
 * opens the binary tables through the two byte loaders and builds the id lookup. LoadConfig then
 * creates the container, parses the listed texts, loads the tab tables and fills the profiles. The
 * constructor registers the object as the instance through which the text parsers reach confData,
 * so a manager must exist before any text is parsed.
 */
#include "data/config/ConfigManager.h"

#include "assets/AssetsUtil.h"
#include "data/FishMetaInfo.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/tables/Tables.h"
#include "engine/content/Content.h"

namespace {

ByteBuf TableBytes(const std::string& key) {
  if (!Content::Has(key)) throw std::runtime_error(key + " is missing");
  const auto asset = LoadAsset<TextAsset>(key);
  if (!asset) throw std::runtime_error(key + " can't be read");
  return ByteBuf(asset->text);
}

// A missing asset and a failing fetch both end in the log and give an empty text, which LoadConfig
// still hands to the parser.
std::string FetchText(const std::string& name) {
  std::string text;
  Guarded(name, [&] {
    if (const auto asset = AssetsUtil::GetAsset<TextAsset>(name)) {
      text = asset->text;
    } else {
      Log::Error("Config Error => {} not found!", name);
    }
  });
  return text;
}

}  // namespace

ConfigManager::ConfigManager() { instance_ = this; }

ConfigManager::~ConfigManager() {
  // A newer manager may have registered since, and its entry must survive the end of an older one.
  if (instance_ == this) instance_ = nullptr;
}

ConfigManager* ConfigManager::Instance() {
  if (!instance_) Log::Error("ConfigManager is used before it is created");
  return instance_;
}

void ConfigManager::OnCreate(const Value& createParam) {
  _configTables = std::make_shared<Tables>(LoadIdxByteBuf, LoadDataByteBuf);
  InitAttributeCacheDict();
}

void ConfigManager::OnDestroy() {
  if (instance_ == this) instance_ = nullptr;
  _configTables = nullptr;
}

bool ConfigManager::LoadConfig() {
  if (m_bLoadAllConf) return true;
  confData = std::make_shared<ZQ_ConfGameData>();
  for (const std::string& name : GetConfList("Main")) {
    Guarded(name, [&] { Stringutil::parseStr(name, FetchText(name)); });
  }
  // Set before the tables and profiles are read, so a LoadConfig called from one of them returns
  // at once instead of starting over.
  m_bLoadAllConf = true;
  LoadTabTables();
  FillProfiles(*confData);
  return true;
}

std::vector<std::string> ConfigManager::GetConfList(const std::string& module) const {
  return module == "Main" ? Stringutil::ConfigTextNames() : std::vector<std::string>();
}

ByteBuf ConfigManager::LoadIdxByteBuf(const std::string& file) { return TableBytes("GameConfig_ByteIndex_" + file); }

ByteBuf ConfigManager::LoadDataByteBuf(const std::string& file) { return TableBytes("GameConfig_Bytes_" + file); }

void ConfigManager::InitAttributeCacheDict() {
  _idMapCustomFishBaseDic.clear();
  for (const FishMetaInfo* fishClass : FishMetaInfo::All()) {
    for (const int id : fishClass->FishType) {
      // An id that is already taken is refused, so the class that comes first in All() keeps it
      // and the later one is logged.
      if (_idMapCustomFishBaseDic.Add(id, fishClass)) continue;
      Log::Error("有重复定义的FishMetaInfo。FishType为：{0}，要添加的Class为：{1}，已有的为：{2}", id,
                 fishClass->ClassName(), GetFishClassTypeByID(id)->ClassName());
    }
  }
}

const FishMetaInfo* ConfigManager::GetFishClassTypeByID(int fishID) const {
  const auto* fishClass = _idMapCustomFishBaseDic.Find(fishID);
  // Find answers with a pointer to the stored pointer, hence the second step to reach the class.
  return fishClass ? *fishClass : nullptr;
}

std::shared_ptr<IFishEntity> ConfigManager::GetFishBaseByType(int fishType) const {
  const FishMetaInfo* fishClass = GetFishClassTypeByID(fishType);
  return fishClass ? fishClass->Make() : nullptr;
}
