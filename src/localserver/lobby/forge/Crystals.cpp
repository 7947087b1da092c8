// The materials of the forges are won by catching award fish with a high bet.
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "data/tables/TbFishBaseConfig.h"
#include "localserver/lobby/forge/Forging.h"
#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/play/Catch.h"

namespace localserver {

namespace {

constexpr double kChanceOfADrop = 0.8;
constexpr int kScoreACrystal = 15;  // dearer fish hold more

struct Material {
  uint16_t propId;
  int weight;
  bool isRare;  // never more than one at a time
};
constexpr Material kMaterials[] = {
    {ZQ_PropManage::m_sc_iBlueCrystal, 28, false}, {ZQ_PropManage::m_sc_iYellowCrystal, 27, false},
    {ZQ_PropManage::m_sc_iRedCrystal, 22, false},  {ZQ_PropManage::m_sc_iPurpleCrystal, 18, false},
    {ZQ_PropManage::m_sc_iCrystalBall, 5, true},
};

// The colour of which the next forging lacks most, if it lacks any.
std::optional<uint16_t> ColourInNeed(const Account& account) {
  std::optional<uint16_t> colour;
  int64_t most = 0;
  for (const Item& need : CrystalsAs(RecipeForGun(account).crystals)) {
    const int64_t lacking = need.count - Held(account, need.id);
    if (lacking <= most) continue;
    most = lacking;
    colour = need.id;
  }
  return colour;
}

void DropCrystals(Player& player, Catch& caught) {
  if (!caught.IsOfBullet() || std::cmp_less(caught.head.usBetValue, rules::kHighestBetForGems)) return;
  Chance& chance = player.room.server.chance.Of("crystals");
  for (Catch::Victim& victim : caught.victims) {
    const int type = victim.name.sFishType;
    if (!TbFishBaseConfig::Instance->IsAwardFish(type) || !chance.Happens(kChanceOfADrop)) continue;
    const Material& found = chance.OneOf(kMaterials, &Material::weight);
    const uint16_t propId = found.isRare ? found.propId : ColourInNeed(player.account).value_or(found.propId);
    const int granted = Grant(player.account, propId, found.isRare ? 1 : 1 + ScoreOf(type) / kScoreACrystal);
    if (granted == 0) continue;
    victim.drop.sPropID2 = propId;
    victim.drop.cPropTwoNum = granted;
  }
}

const RoomHooks kHooks({.closingCatch = DropCrystals});

}  // namespace

}  // namespace localserver
