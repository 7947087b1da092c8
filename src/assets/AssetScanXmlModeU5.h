#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

// Collects the asset paths that XML texts list for scenes:
//   <documents><scene name="Lobby"><asset path="a/b"/></scene></documents>
class AssetScanXmlModeU5 : public Component {
 public:
  struct XmlInfo {
    std::string strFileName;   // the text's key
    std::string strAssetName;  // the scene's name
  };

  std::vector<XmlInfo> m_listScanXmlInfo;
  std::vector<std::string> m_lisLoadAssetPath;
  bool m_bDone = false;

  void AddXmlScanInfo(const std::string& strFileName, const std::string& strSceneName);
  // Throws on a text that is no XML.
  void ScanningAssert();
  bool IsDone() const { return m_bDone; }
  std::vector<std::string>& GetAssertPath() { return m_lisLoadAssetPath; }

 private:
  void Scan(const XmlInfo& scan);
};
