#include "room/hud/scores/ScoreParts.h"

#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/widgets/UIAtlas.h"
#include "engine/widgets/UISprite.h"
#include "net/session/GDUtil.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace score_parts {

namespace {

const std::string kStartSounds[] = {"game_playercount_wheel_a_star_ST", kLoopSound};

void ShowPicture(UISprite& sprite, const ZQ_AtlasManager::Atlas& atlas, const std::string& name) {
  const bool exists = atlas && atlas->GetSprite(name);
  sprite.SetVisible(exists);
  if (!exists) return;
  sprite.SetAtlas(atlas);
  sprite.SetSpriteName(name);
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
  return player && !player->m_equipmentWeapons.empty() ? int{player->m_equipmentWeapons.front().sPropID} : 0;
}

std::string GunSkinEffectKey(int gunId) { return fmt::format("eff_zhuanpan_{0}_prefab", gunId); }

Ref<GameObject> MakeGunSkinEffect(const std::string& key, int gunId, GameObject& parent) {
  const Ref<GameObject> effect = AssetsUtil::ContainsKey(key) ? AssetsUtil::Instantiate(key, &parent) : nullptr;
  if (!effect) {
    Log::Error("获取该炮台{0}的转盘特效失败！", gunId);
    return nullptr;
  }
  effect->SetLocalScale(Vec3(1));
  effect->SetLocalPosition(Vec3(0));
  effect->SetActive(false);
  return effect;
}

void Restart(GameObject& effect) {
  effect.SetActive(false);
  effect.SetActive(true);
}

}  // namespace score_parts
