/*
 * Works out asset keys, effects and picture sizes from a gun's number. The keys for shots and nets
 * are looked up once among the existing assets, from the most special name to a common fallback,
 * and then kept in a map for each kind. Pictures go another way: the widget gets its texture
 * first, and its size is then read off that texture's name.
 */
#include "assets/ZQ_GunRes.h"

#include <fmt/core.h>

#include <charconv>

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Guns.h"
#include "engine/draw/Texture.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UITexture.h"

namespace {

constexpr int kViolentStatus = 9;
constexpr int kFreeViolentStatus = 17;  // looks like the paid one

struct PictureSize {
  int width;
  int height;
};

// `thing` is "shot" or "net".
std::string TemplateKey(std::string_view thing, int gun, bool violent, bool skill, const char* fallback) {
  // A violent net of gun 5 tries net_5_kb_prefab, then net_5_prefab, then the fallback. With a
  // skill it tries only skill_net_5_prefab before the fallback, violent or not.
  if (violent && !skill) {
    const std::string key = fmt::format("{}_{}_kb_prefab", thing, gun);
    if (AssetsUtil::ContainsKey(key)) return key;
  }
  const std::string key = fmt::format("{}{}_{}_prefab", skill ? "skill_" : "", thing, gun);
  return AssetsUtil::ContainsKey(key) ? key : fallback;
}

PictureSize SizeInEquipmentPanel(int gun) {
  if (gun == 1210) return {353, 176};
  if (gun == 1409) return {243, 147};
  if (gun == rules::kDoublingGun) return {200, 200};
  return {160, 160};
}

PictureSize SizeElsewhere(int gun) {
  if (gun == 1210) return {512, 256};
  if (gun == 1409) return {333, 177};
  // The two guns above have sizes of their own, so they are dealt with before the set is asked.
  if (ZQ_GunRes::m_setNeedTextureAdjustGunID.contains(gun)) return {280, 260};
  return {240, 216};
}

// 0 unless the picture is named after a gun.
int GunOf(const Texture* picture) {
  if (!picture) return 0;
  const char* end = picture->name.data() + picture->name.size();
  int gun = 0;
  // The whole name has to be digits: 1210 gives 1210, while 1210_b stops early and gives 0. A
  // number too large for an int leaves 0 as well.
  return std::from_chars(picture->name.data(), end, gun).ptr == end ? gun : 0;
}

}  // namespace

std::string ZQ_GunRes::GetGunShotPath(int iGunID, bool bViolent, bool bUseSkill) {
  REPLACEABLE(iGunID, bViolent, bUseSkill);
  // The last three digits hold the flags, so guns can't collide: gun 1210 gives 1210010 when
  // violent with a skill and 1210120 with neither.
  std::string& key = s_shotAssetKeyMap[iGunID * 1000 + (bViolent ? 0 : 100) + (bUseSkill ? 10 : 20)];
  // An empty text means that the key hasn't been looked up yet. The reference writes the answer
  // straight into the map.
  if (key.empty()) key = TemplateKey("shot", iGunID, bViolent, bUseSkill, "shot_1000_prefab");
  return key;
}

std::string ZQ_GunRes::GetGunNetPath(int iGunID, bool bViolent, bool bUseSkill) {
  REPLACEABLE(iGunID, bViolent, bUseSkill);
  const bool planeRoom =
      ZQ_GlobalData::GAME_STATE() == GameState::Game && ZQ_GlobalData::m_serverRoomType == ROOM_PLANE;
  // The room is part of the number because the fallback differs there: gun 1000, violent and
  // without a skill, has 1000120 elsewhere and 1000121 in a plane room.
  std::string& key = s_netAssetKeyMap[iGunID * 1000 + (bViolent ? 100 : 200) + (bUseSkill ? 10 : 20) + planeRoom];
  if (key.empty()) {
    // Guns up to 1 never look for a violent net, though their answers are still kept apart by the
    // flag.
    key = TemplateKey("net", iGunID, bViolent && iGunID > 1, bUseSkill,
                      planeRoom ? "net_1000_1_prefab" : "net_1000_prefab");
  }
  return key;
}

std::shared_ptr<Template> ZQ_GunRes::GetGunStatus(int iStatus, int gunId) {
  REPLACEABLE(iStatus, gunId);
  const std::string key = fmt::format("gun_status_{}_prefab", iStatus == kFreeViolentStatus ? kViolentStatus : iStatus);
  return AssetsUtil::ContainsKey(key) ? AssetsUtil::GetAsset<Template>(key) : nullptr;
}

void ZQ_GunRes::GetGunTex(int gunId, UITexture& guntex, bool IsEquipmentPanelGunTex) {
  REPLACEABLE(gunId, guntex, IsEquipmentPanelGunTex);
  guntex.SetMainTexture(AssetsUtil::GetAsset<Texture>(fmt::format("{}_png", gunId)));
  // Has to follow the line above, since the size depends on the picture that the widget now has.
  ResizeSpecialGunTexture(guntex, IsEquipmentPanelGunTex);
}

void ZQ_GunRes::ResizeSpecialGunTexture(UITexture& gunTex, bool IsEquipmentPanelGunTex) {
  REPLACEABLE(gunTex, IsEquipmentPanelGunTex);
  // A widget without a picture, or with one not named after a gun, counts as gun 0 and gets the
  // ordinary size.
  const int gun = GunOf(gunTex.MainTexture().get());
  const PictureSize size = IsEquipmentPanelGunTex ? SizeInEquipmentPanel(gun) : SizeElsewhere(gun);
  gunTex.SetWidth(size.width);
  gunTex.SetHeight(size.height);
}

std::shared_ptr<Texture> ZQ_GunRes::GetGunZhuanPanTex(int gunId) {
  REPLACEABLE(gunId);
  return AssetsUtil::GetAsset<Texture>(fmt::format("tex_zhuanpan_{}_png", gunId));
}
