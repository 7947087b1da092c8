/*
 * Looks up the pictures, sounds and gun effects that the HUD's score displays share, and keeps no
 * state between calls. The three picture functions differ in atlas and sprite name and meet in
 * ShowPicture, which decides what happens when a picture is missing. For a gun effect, GunOfSeat
 * gives the id, GunSkinEffectKey turns it into an asset key and MakeGunSkinEffect builds the
 * object, still inactive, so the caller has to activate it.
 */
#include "room/hud/scores/ScoreParts.h"

#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/core/Log.h"
#include "engine/widgets/UIAtlas.h"
#include "engine/widgets/UISprite.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace score_parts {

namespace {

const std::string kStartSounds[] = {"game_playercount_wheel_a_star_ST", kLoopSound};

void ShowPicture(UISprite& sprite, const ZQ_AtlasManager::Atlas& atlas, const std::string& name) {
  // An atlas that lacks the sprite counts as missing too. Hiding it then keeps a reused sprite
  // from showing its last picture.
  const bool exists = atlas && atlas->GetSprite(name);
  sprite.SetVisible(exists);
  if (!exists) return;
  sprite.SetAtlas(atlas);
  sprite.SetSpriteName(name);
  // The size comes from the chosen sprite, so this has to follow the atlas and the name.
  sprite.MakePixelPerfect();
}

}  // namespace

std::string Grouped(int64_t shownAmount) { return GlobalMethod::GetGoldNumString(shownAmount, "，"); }

void ShowFishPicture(UISprite& sprite, int fishType) {
  ShowPicture(sprite, ZQ_AtlasManager::GetInstance().GetZhuanPanFishUIAtlas(fishType),
              fmt::format("fish_{}", fishType));
}

void ShowFishName(UISprite& sprite, int fishType) {
  ShowPicture(sprite, ZQ_AtlasManager::GetInstance().GetTaskFishNameUIAtlas(fishType),
              fmt::format("taskfish_{}_name", fishType));
}

void ShowPropPicture(UISprite& sprite, int propId) {
  ShowPicture(sprite, ZQ_AtlasManager::GetInstance().GetProp2Atlas(propId), fmt::format("prop_{}_2", propId));
}

void PlayStartSounds() { std::ranges::for_each(kStartSounds, PlaySound); }

void StopStartSounds() { std::ranges::for_each(kStartSounds, StopSound); }

int GunOfSeat(int seat) {
  const Ref<ZQ_GamePlayerNode> player = GDUtil::GameTableItem()->PlayerAt(seat);
  // The test for an empty list must come first, since front() on an empty vector is undefined.
  return player && !player->m_equipmentWeapons.empty() ? int{player->m_equipmentWeapons.front().sPropID} : 0;
}

bool HasOwnWheel(int gunId) {
  const auto gun = ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(gunId);
  return gun && gun->m_iIsHasSpecialZhuanPan == 1;
}

std::string GunSkinEffectKey(int gunId) { return fmt::format("eff_zhuanpan_{0}_prefab", gunId); }

Ref<GameObject> MakeHidden(const std::string& key, GameObject& parent) {
  // The key is looked up before instantiating, so an unknown one gives an empty reference.
  const Ref<GameObject> object = AssetsUtil::ContainsKey(key) ? AssetsUtil::Instantiate(key, &parent) : nullptr;
  if (!object) return nullptr;
  object->SetLocalScale(Vec3(1));
  object->SetLocalPosition(Vec3(0));
  object->SetActive(false);
  return object;
}

Ref<GameObject> MakeGunSkinEffect(const std::string& key, int gunId, GameObject& parent) {
  const Ref<GameObject> effect = MakeHidden(key, parent);
  if (!effect) Log::Error("获取该炮台{0}的转盘特效失败！", gunId);
  return effect;
}

}  // namespace score_parts
