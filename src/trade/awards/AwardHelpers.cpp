/*
 * Sorts award ids by how the panels treat them, and fills in the picture, name and background of a
 * fish card from its profile.
 */
#include "trade/awards/AwardHelpers.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"
#include "engine/core/Strings.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace awards {

bool IsGunOrWing(int id) { return ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(id) || ZQ_WingProfiles::GetWingAttri(id); }

bool FliesToSeat(int id) { return id != ZQ_PropManage::g_iVoskPoint || !ZQ_GlobalData::IsEnergyRoom(); }

void FillCard(GameObject& item, int cardId) {
  const auto card = ZQ_ArtifactProfiles::GetIllustratedAttribute(cardId);
  if (!card) return;
  item.Find<UISprite>("card/card_bg")->SetSpriteName(fmt::format("Illustration_yuban{}", card->iCardColor));
  item.Find<UILabel>("card/card_name")->SetText(card->fishName);
  UISprite& fish = *item.Find<UISprite>("card/fish_icn");
  // A type that isn't a number takes the atlas of type 0.
  fish.SetAtlas(ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(str::TryParse<int>(card->fishType).value_or(0)));
  fish.SetSpriteName("taskFish_" + card->fishType);
  constexpr int kFishSize = 120;
  fish.MakePixelPerfect();
  // The longer side becomes 120 and the other keeps the proportion: 240 by 180 turns into 120 by
  // 90, and 60 by 40 grows to 120 by 80. The 1 prevents a division by zero for an empty sprite.
  const int longerSide = std::max({fish.Width(), fish.Height(), 1});
  fish.SetSize(fish.Width() * kFishSize / longerSide, fish.Height() * kFishSize / longerSide);
}

}  // namespace awards
