#include "data/config/JsonUtil.h"

#include <nlohmann/json.hpp>

#include "engine/reflect/Json.h"

std::shared_ptr<IJsonParser> JsonUtil::_parser = std::make_shared<JsonParser_FullJson>();

void JsonParser_FullJson::DeserializeObject(std::string_view json, Instance record) const {
  FromJsonText(json, record);
}

std::string JsonParser_FullJson::SerializeObject(Instance obj) const {
  constexpr int kIndent = 2;
  return ToJson(obj).dump(kIndent);
}

std::string JsonParser_EngineJson::SerializeObject(Instance obj) const { return ToJsonText(obj); }
