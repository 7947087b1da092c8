// The forge that raises the gun's bet above those that gems unlock.
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/lobby/forge/Forging.h"
#include "net/records/lobby/EquipmentRecords.h"

namespace localserver {

namespace {

// Serves both the question and the forging, whose reply records share these fields. An empty
// recipe yields a next bet of 0, the sign that the top is reached.
template <class Reply>
Bytes Tell(int result, const GunRecipe& recipe) {
  const auto [blue, yellow, red, purple] = recipe.crystals;
  return XConvert::ToByte(Reply{.iResult = result,
                                .iNextWeaponLevel = recipe.bet,
                                .iNeedMaterial0 = blue,
                                .iNeedMaterial1 = yellow,
                                .iNeedMaterial2 = red,
                                .iNeedMaterial3 = purple,
                                .iSucNeedEssence = recipe.essence});
}

// The client sends back the price it showed. Essence may be 0, to try one's luck, or the full
// amount; with a recipe of 4, an offer of 2 doesn't match.
bool Matches(const ForgeGunReqDef& request, const GunRecipe& recipe) {
  const std::array crystals{request.iNeedMaterial0, request.iNeedMaterial1, request.iNeedMaterial2,
                            request.iNeedMaterial3};
  return request.iNextWeaponLevel == recipe.bet && crystals == recipe.crystals &&
         (request.iSucNeedEssence == 0 || request.iSucNeedEssence == recipe.essence);
}

// To those below the first bet too, whose panel shows what awaits them.
Bytes TellRecipe(Caller& caller) { return Tell<ForgeGunInfoResDef>(kForged, RecipeForGun(caller.account)); }

Bytes Forge(Caller& caller, const ForgeGunReqDef& request) {
  Account& account = caller.account;
  RequireForgingBet(account);
  const GunRecipe recipe = RecipeForGun(account);
  if (recipe.bet == 0) throw Refusal("已经解锁到最高级倍率");
  // Nothing is taken yet. The reply carries the present recipe, so the client can show the right
  // price.
  if (!Matches(request, recipe)) return Tell<ForgeGunResDef>(kNeedsOutOfDate, recipe);

  Items cost = CrystalsAs(recipe.crystals);
  cost.push_back({ZQ_PropManage::m_sc_iCrystalEssence, request.iSucNeedEssence});
  if (!Take(account, cost)) throw Refusal("锻造材料不足");
  Chance& chance = caller.server.chance.Of("forge");
  // Paid essence decides before any luck is drawn. The bet is raised first, so the recipe in the
  // reply is the one for the step after.
  if (request.iSucNeedEssence > 0 || chance.Happens(kForgingChance)) {
    account.gunBet = recipe.bet;
    return Tell<ForgeGunResDef>(kForged, RecipeForGun(account));
  }
  // The crystals stay spent, but some essence comes as consolation: with a recipe of 4 the upper
  // bound is 4 / 2 + 2 = 4. On failure iSucNeedEssence carries the amount granted instead of a
  // price.
  const int returned = chance.Range(1, recipe.essence / 2 + 2);
  return XConvert::ToByte(ForgeGunResDef{
      .iResult = kForgingFailed,
      .iSucNeedEssence = static_cast<int32_t>(Grant(account, ZQ_PropManage::m_sc_iCrystalEssence, returned))});
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::FORGE_GUN_INFO, TellRecipe}, {ZQ_LbMsgType::FORGE_GUN, Forge}};

}  // namespace

// Each step up the ladder costs one more of everything.
GunRecipe RecipeForGun(const Account& account) {
  const std::array firstStep{3, 3, 2, 1};
  constexpr int kFirstEssence = 4;
  NeedGameData();
  const std::vector<int>& ladder = ZQ_GlobalInfoProfiles::m_listAllBets;
  // Counts the forgeable bets that the gun has already reached. After two of them the recipe is 5,
  // 5, 4 and 3 crystals with 6 essence.
  int step = 0;
  for (size_t place = 0; place < ladder.size(); ++place) {
    const int bet = ladder[place];
    // Retired bets are passed over without counting, so they don't make later steps dearer. Both
    // lists are read by the same place and must stay aligned.
    if (bet <= rules::kHighestBetForGems || ZQ_GlobalInfoProfiles::m_listDeprecatedBets.at(place)) continue;
    // The first bet above the gun's is taken as the next, which relies on the ladder rising.
    if (bet > account.gunBet) {
      GunRecipe recipe{.bet = bet, .crystals = firstStep, .essence = kFirstEssence + step};
      for (int& count : recipe.crystals) count += step;
      return recipe;
    }
    ++step;
  }
  return {};
}

}  // namespace localserver
