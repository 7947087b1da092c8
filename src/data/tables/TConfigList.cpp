/*
 * Fetches a table's text asset by name and gives nothing when there is none.
 */
#include "data/tables/TConfigList.h"

#include "assets/AssetsUtil.h"

std::optional<std::string> IConfigList::FetchTableText(const std::string& name) {
  const auto asset = AssetsUtil::GetAsset<TextAsset>(name + "_txt");
  return asset ? std::optional(asset->text) : std::nullopt;
}
