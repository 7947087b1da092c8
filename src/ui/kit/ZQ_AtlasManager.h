#pragma once

#include <map>
#include <memory>
#include <string>

#include "app/MonoSingleton.h"

class UIAtlas;

// Finds the atlas that holds an icon, and keeps it. Each lookup gives null when there is none.
class ZQ_AtlasManager : public MonoSingleton<ZQ_AtlasManager> {
 public:
  using Atlas = std::shared_ptr<UIAtlas>;

  // The atlas of the folder X.atlas by the key "X_prefab". A missing one isn't logged.
  static Atlas LoadAtlas(const std::string& key);

  Atlas GetTaskFishUIAtlas(int iFishType);
  Atlas GetNewTaskFishUIAtlas(int iFishType);
  Atlas GetTaskFishNameUIAtlas(int iFishType);
  Atlas GetZhuanPanFishUIAtlas(int iFishType);
  std::string GetTaskFishAtlasKey(int iFishType);
  std::string GetNewTaskFishAtlasKey(int iFishType);
  std::string GetTaskFishNameAtlasKey(int iFishType);
  std::string GetZhuanPanFishAtlasKey(int iFishType);

  Atlas GetGunAtlas(int iGunID);         // for the sprite "qp_gunicon_7"
  Atlas GetWingAtlas(int iWingID);       // "wing_7"
  Atlas GetGunNameAtlas(int iGunID);     // "gun_name_7"
  Atlas GetWingNameAtlas(int iWingID);   // "wing_name_7"
  Atlas GetPropAtlas(int iPropID);       // "prop_7"
  Atlas GetProp2Atlas(int iPropID);      // "prop_7_2"
  Atlas GetPropSmallAtlas(int iPropID);  // "prop_7_small"
  Atlas GetPropBigAtlas(int iPropID);    // "prop_7_big"
  Atlas GetPropAtlas(const std::string& spriteName);

  // Icons ship in a local atlas, and later ones come in its twin, X_Download.atlas. The local one is asked first.
  Atlas GetLocalOrDownloadAtlas(const std::string& atlasKey, const std::string& spriteName);
  Atlas GetLocalOrDownloadAtlas(const std::string& atlasKey, const std::string& spriteNamePrefix,
                                const std::string& spriteNameSuffix, int id);
  Atlas GetLocalAtlas(const std::string& key);
  Atlas GetDownloadAtlas(const std::string& key);

 private:
  using Cache = std::map<std::string, Atlas>;

  static Atlas Cached(Cache& cache, const std::string& key, const std::string& keyEnding = "");

  Cache m_taskFishAtlasDic;
  Cache m_newTaskFishAtlasDic;
  Cache m_taskFishNameAtlasDic;
  Cache m_zhuanpanFishNameAtlasDic;
  Cache m_localAtlasDic;
  Cache m_downloadAtlasDic;
};
