/*
 * Turns the settings text into the one shared instance: ParseGameExtraConfig() parses it and
 * Init() swaps it in, with blank text or a null pointer giving default settings.
 */
#include "data/config/ZQ_GameExtraConfig.h"

#include "data/config/Stringutil.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Json.h"

std::shared_ptr<ZQ_GameExtraConfig> ZQ_GameExtraConfig::_instance = std::make_shared<ZQ_GameExtraConfig>();

void ZQ_GameExtraConfig::Init(std::shared_ptr<ZQ_GameExtraConfig> instance) {
  _instance = instance ? std::move(instance) : std::make_shared<ZQ_GameExtraConfig>();
}

void Stringutil::ParseGameExtraConfig(const std::string& str) {
  if (str::Trim(str).empty()) return ZQ_GameExtraConfig::Init(nullptr);
  // The parsing is done before Init() runs, so if it throws, the previous settings stay in place.
  ZQ_GameExtraConfig::Init(std::make_shared<ZQ_GameExtraConfig>(ParseJson<ZQ_GameExtraConfig>(str)));
}
