#pragma once

#include <map>
#include <memory>
#include <set>
#include <string>

class Template;
class Texture;
class UITexture;

// Finds the assets of a gun, or those of the basic gun where it has none of its own.
class ZQ_GunRes {
 public:
  static constexpr int LASER_GUN_ID = 1411;
  static constexpr int LIGHTING_GUN_ID = 1410;
  static constexpr int STORM_GUN_ID = 628;
  static constexpr int CLOAK_GUN_ID = 501;

  // The gun table fills these, for scripts.
  static inline std::set<int> m_setAllLuaGunId;
  static inline std::set<int> m_setAllOldAbGunId;
  static inline std::set<int> m_setAllKuangBaoNetGunId;

  static inline std::set<int> m_setNeedTextureAdjustGunID{1000, 1001, 1101, 1102, 1103, 1104, 1105, 1201,
                                                          1202, 1203, 1204, 1205, 1206, 1207, 1208, 1209};

  // The keys of templates. An answer holds for the rest of the run.
  static std::string GetGunShotPath(int iGunID, bool bViolent, bool bUseSkill);
  static std::string GetGunNetPath(int iGunID, bool bViolent, bool bUseSkill);
  // Null for a status without an effect.
  static std::shared_ptr<Template> GetGunStatus(int iStatus, int gunId);

  static void GetGunTex(int gunId, UITexture& guntex, bool IsEquipmentPanelGunTex);
  static void ResizeSpecialGunTexture(UITexture& gunTex, bool IsEquipmentPanelGunTex);
  static std::shared_ptr<Texture> GetGunZhuanPanTex(int gunId);

 private:
  static inline std::map<int, std::string> s_shotAssetKeyMap;
  static inline std::map<int, std::string> s_netAssetKeyMap;
};
