/*
 * Finds the atlas that holds a picture and keeps it for later calls. A getter builds a key or
 * sprite name from an id; Cached then looks in the map for that kind of atlas and goes to
 * LoadAtlas only when it has none. Guns, wings and props try the local atlas first and then its
 * downloaded twin, while fish have one atlas per kind and type.
 */
#include "ui/kit/ZQ_AtlasManager.h"

#include "assets/AssetsUtil.h"
#include "engine/core/Log.h"
#include "engine/widgets/UIAtlas.h"
#include "models/room/ZQ_GameGlobalParam.h"

namespace {

using Atlas = ZQ_AtlasManager::Atlas;

constexpr char kGunIcons[] = "Atlas_ZQ_A_GunIcons";
constexpr char kGunNames[] = "Atlas_ZQ_A_GunNames";
constexpr char kPropIcons[] = "Atlas_ZQ_A_PropIcons";

// Fish types that map to the same atlas type share a key, and so one loaded atlas.
std::string FishAtlasKey(std::string_view kind, int fishType) {
  return fmt::format("Atlas_ZQ_A_{}_{}_prefab", kind, ZQ_GameGlobalParam::GetFishAtlasType(fishType));
}

// An atlas that failed to load holds nothing, so callers needn't test for null first.
bool Holds(const Atlas& atlas, const std::string& spriteName) { return atlas && atlas->GetSprite(spriteName); }

}  // namespace

Atlas ZQ_AtlasManager::LoadAtlas(const std::string& key) {
  // "X_prefab" becomes "X_atlas". A key without that ending is kept whole and just gets "_atlas"
  // added.
  const std::string assetKey = key.substr(0, key.rfind("_prefab")) + "_atlas";
  // Asks first whether the asset exists, so an absent atlas gives null here instead of a failed
  // load.
  return AssetsUtil::ContainsKey(assetKey) ? AssetsUtil::GetAsset<UIAtlas>(assetKey) : nullptr;
}

Atlas ZQ_AtlasManager::Cached(Cache& cache, const std::string& key, const std::string& keyEnding) {
  // The entry is made even when loading fails, but an empty one is tried again at the next call,
  // so an atlas that turns up later is found.
  Atlas& atlas = cache[key];
  if (!atlas) atlas = LoadAtlas(key + keyEnding);
  return atlas;
}

Atlas ZQ_AtlasManager::GetTaskFishUIAtlas(int iFishType) {
  return Cached(m_taskFishAtlasDic, GetTaskFishAtlasKey(iFishType));
}

Atlas ZQ_AtlasManager::GetNewTaskFishUIAtlas(int iFishType) {
  const std::string key = GetNewTaskFishAtlasKey(iFishType);
  const Atlas atlas = Cached(m_newTaskFishAtlasDic, key);
  // The other fish getters return null silently; this one reports it.
  if (!atlas) Log::Error("NullAsset:{}", key);
  return atlas;
}

Atlas ZQ_AtlasManager::GetTaskFishNameUIAtlas(int iFishType) {
  return Cached(m_taskFishNameAtlasDic, GetTaskFishNameAtlasKey(iFishType));
}

Atlas ZQ_AtlasManager::GetZhuanPanFishUIAtlas(int iFishType) {
  return Cached(m_zhuanpanFishNameAtlasDic, GetZhuanPanFishAtlasKey(iFishType));
}

std::string ZQ_AtlasManager::GetTaskFishAtlasKey(int iFishType) { return FishAtlasKey("TaskFish", iFishType); }
std::string ZQ_AtlasManager::GetNewTaskFishAtlasKey(int iFishType) { return FishAtlasKey("NewTaskFish", iFishType); }
std::string ZQ_AtlasManager::GetTaskFishNameAtlasKey(int iFishType) { return FishAtlasKey("TaskFishName", iFishType); }
std::string ZQ_AtlasManager::GetZhuanPanFishAtlasKey(int iFishType) { return FishAtlasKey("ZhuanPanFish", iFishType); }

Atlas ZQ_AtlasManager::GetGunAtlas(int iGunID) { return GetLocalOrDownloadAtlas(kGunIcons, "qp_gunicon_", "", iGunID); }
// Wings share the atlases of the guns and are told apart by the prefix alone.
Atlas ZQ_AtlasManager::GetWingAtlas(int iWingID) { return GetLocalOrDownloadAtlas(kGunIcons, "wing_", "", iWingID); }

Atlas ZQ_AtlasManager::GetGunNameAtlas(int iGunID) {
  return GetLocalOrDownloadAtlas(kGunNames, "gun_name_", "", iGunID);
}

Atlas ZQ_AtlasManager::GetWingNameAtlas(int iWingID) {
  return GetLocalOrDownloadAtlas(kGunNames, "wing_name_", "", iWingID);
}

Atlas ZQ_AtlasManager::GetPropAtlas(int iPropID) { return GetPropAtlas(fmt::format("prop_{}", iPropID)); }
// The variants of a prop's picture differ only in the ending of the name: for prop 602 this asks
// for "prop_602_2".
Atlas ZQ_AtlasManager::GetProp2Atlas(int iPropID) { return GetPropAtlas(fmt::format("prop_{}_2", iPropID)); }
Atlas ZQ_AtlasManager::GetPropSmallAtlas(int iPropID) { return GetPropAtlas(fmt::format("prop_{}_small", iPropID)); }
Atlas ZQ_AtlasManager::GetPropBigAtlas(int iPropID) { return GetPropAtlas(fmt::format("prop_{}_big", iPropID)); }

Atlas ZQ_AtlasManager::GetPropAtlas(const std::string& spriteName) {
  return GetLocalOrDownloadAtlas(kPropIcons, spriteName);
}

Atlas ZQ_AtlasManager::GetLocalOrDownloadAtlas(const std::string& atlasKey, const std::string& spriteName) {
  // The downloaded atlas isn't even loaded when the local one has the picture.
  if (const Atlas local = GetLocalAtlas(atlasKey); Holds(local, spriteName)) return local;
  const Atlas download = GetDownloadAtlas(atlasKey);
  // The atlas is returned only if it holds the sprite, so null covers both a missing atlas and a
  // missing picture.
  return Holds(download, spriteName) ? download : nullptr;
}

Atlas ZQ_AtlasManager::GetLocalOrDownloadAtlas(const std::string& atlasKey, const std::string& spriteNamePrefix,
                                               const std::string& spriteNameSuffix, int id) {
  // Prefix "qp_gunicon_", id 2 and an empty suffix give "qp_gunicon_2".
  return GetLocalOrDownloadAtlas(atlasKey, spriteNamePrefix + std::to_string(id) + spriteNameSuffix);
}

Atlas ZQ_AtlasManager::GetLocalAtlas(const std::string& key) {
  // Local and downloaded atlases are stored under the same bare key, which is why each kind needs
  // its own map.
  const Atlas atlas = Cached(m_localAtlasDic, key, "_prefab");
  if (!atlas) Log::Error("GetLocalAtlas Error:{}", key);
  return atlas;
}

// No error is logged here, as a download may well be absent.
Atlas ZQ_AtlasManager::GetDownloadAtlas(const std::string& key) {
  return Cached(m_downloadAtlasDic, key, "_Download_prefab");
}
