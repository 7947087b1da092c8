/*
 * Gathers asset paths in two steps: AddXmlScanInfo queues texts, then ScanningAssert reads them in
 * that order, within the call, and appends what it finds to m_lisLoadAssetPath.
 */
#include "assets/AssetScanXmlModeU5.h"

#include <pugixml.hpp>

#include "assets/AssetsUtil.h"
#include "engine/core/Log.h"

void AssetScanXmlModeU5::AddXmlScanInfo(const std::string& strFileName, const std::string& strSceneName) {
  m_listScanXmlInfo.push_back({strFileName + "_xml", strSceneName});
}

void AssetScanXmlModeU5::ScanningAssert() {
  for (const XmlInfo& scan : m_listScanXmlInfo) Scan(scan);
  // Not reached when a text fails to parse, so IsDone stays false then.
  m_bDone = true;
}

void AssetScanXmlModeU5::Scan(const XmlInfo& scan) {
  const auto source = AssetsUtil::GetAsset<TextAsset>(scan.strFileName);
  // An empty text would count as a parse error and throw, so it is passed over here.
  if (!source || source->text.empty()) return;
  pugi::xml_document document;
  if (const pugi::xml_parse_result parsed = document.load_string(source->text.c_str()); !parsed) {
    throw std::runtime_error(fmt::format("{}: {}", scan.strFileName, parsed.description()));
  }
  // An unknown scene gives a null node without children, so nothing is added.
  const pugi::xml_node scene = document.child("documents").find_child_by_attribute("name", scan.strAssetName.c_str());
  for (const pugi::xml_node asset : scene.children()) {
    if (asset.type() != pugi::node_element) continue;
    if (const pugi::xml_attribute path = asset.attribute("path")) {
      m_lisLoadAssetPath.push_back(path.value());
    } else {
      Log::Error("{}: an asset of {} has no path", scan.strFileName, scan.strAssetName);
    }
  }
}
