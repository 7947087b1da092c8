// The forge of the cloak, and the props that energy buys beside it.
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "data/rules/PowerRooms.h"
#include "localserver/GameData.h"
#include "localserver/drive/Controls.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/lobby/forge/Forging.h"
#include "models/room/BetLadder.h"
#include "net/records/lobby/EquipmentRecords.h"

namespace localserver {

namespace {

struct Cloak {
  int bet = 0;  // as it was last forged
};

// Nobody has one before the gun's bet lets them forge.
int CloakBet(const Account& account) {
  // Once the gun qualifies, the cloak counts as at least that bet even if it was never forged,
  // since the stored 0 is raised to the minimum below.
  if (account.gunBet < rules::kHighestBetForGems) return 0;
  return std::max(account.Get<Cloak>().bet, rules::kHighestBetForGems);
}

struct Recipe {
  // `Forge` takes this 0 as the sign that nothing is left to forge.
  int bet = 0;  // 0 at the top
  std::array<int, 4> crystals{};
  int balls = 0;
  int gems = 0;
};

// For the first bet on offer that the gun doesn't reach by itself. The price counts the retired bets below it, too.
Recipe RecipeFor(const Account& account) {
  // The first rung above the gem bets is step 0 and costs crystals of 2, 2, 1 and 1, one ball and
  // 10 gems. Step 5 costs 7, 7, 6 and 6, 1 + 5 / 4 = 2 balls and 10 + 5 * 5 = 35 gems.
  constexpr int kStepsABall = 4, kLeastGems = 10, kGemsAStep = 5;
  NeedGameData();
  const BetLadder ladder = BetLadder::OfRooms();
  const int highestForGems = ladder.StepOf(rules::kHighestBetForGems);
  const int reached = HighestPowerBet(account);
  // Skips each offered bet that the gun or the cloak already reaches. It ends without a value when
  // the ladder has none left.
  auto next = ladder.OfferedAbove(highestForGems);
  while (next && ladder.At(*next) <= reached) next = ladder.OfferedAbove(*next);
  if (!next) return {};
  const int step = *next - highestForGems - 1;
  return {.bet = ladder.At(*next),
          .crystals = {2 + step, 2 + step, 1 + step, 1 + step},
          .balls = 1 + step / kStepsABall,
          .gems = kLeastGems + kGemsAStep * step};
}

// The answers to the question and to the forging are different records with the same field names,
// so one template fills both.
template <class Reply>
Reply Describe(int result, const Recipe& recipe) {
  Reply reply;
  reply.iResult = result;
  reply.nextWeaponLevel = recipe.bet;
  reply.needMaterial0 = recipe.crystals[0];
  reply.needMaterial1 = recipe.crystals[1];
  reply.needMaterial2 = recipe.crystals[2];
  reply.needMaterial3 = recipe.crystals[3];
  reply.needCrystalBall = recipe.balls;
  reply.needDiamond = recipe.gems;
  return reply;
}

Bytes TellRecipe(Caller& caller) {
  // At the top the recipe is empty, so the next bet and all the needs go out as 0.
  auto reply = Describe<ForgeCloakInfoResDef>(kForged, RecipeFor(caller.account));
  reply.icurWeaponLevel = CloakBet(caller.account);
  reply.curEnergy = caller.account.energy;
  reply.exchangeBulletCost = ZQ_PropManage::getGunSeatValue(ZQ_PropManage::m_sc_iWhiteGoldGunBase);
  reply.exchangeLuckyPottionCost = ZQ_PropManage::getGunSeatValue(ZQ_PropManage::m_sc_iLuckyPotionID);
  reply.exchangeMapCost = ZQ_PropManage::getGunSeatValue(ZQ_PropManage::m_sc_iTreasureMapID);
  reply.exchangeGourdCost = ZQ_PropManage::getGunSeatValue(ZQ_PropManage::m_sc_iPurpleGourdID);
  return XConvert::ToByte(reply);
}

// The client sends back the recipe it showed. All of it must agree with the present one, so that
// the player doesn't pay a price other than the one seen.
bool Matches(const ForgeCloakReqDef& request, const Recipe& recipe) {
  const std::array crystals{request.needMaterial0, request.needMaterial1, request.needMaterial2, request.needMaterial3};
  return request.nextWeaponLevel == recipe.bet && crystals == recipe.crystals &&
         request.needCrystalBall == recipe.balls && request.needDiamond == recipe.gems;
}

Bytes Forge(Caller& caller, const ForgeCloakReqDef& request) {
  Account& account = caller.account;
  RequireForgingBet(account);
  const Recipe recipe = RecipeFor(account);
  if (recipe.bet == 0) throw Refusal("已经解锁到最高级倍率");
  // Nothing has been taken yet; the reply carries the present recipe, so the client can show it
  // and ask again.
  if (!Matches(request, recipe)) return XConvert::ToByte(Describe<ForgeCloakResDef>(kNeedsOutOfDate, recipe));

  Items cost = CrystalsAs(recipe.crystals);
  cost.push_back({ZQ_PropManage::m_sc_iCrystalBall, recipe.balls});
  cost.push_back({kGems, recipe.gems});
  // The cost is paid before the draw, so a failed forging uses up the materials and leaves the
  // cloak's bet as it was.
  if (!Take(account, cost)) throw Refusal("锻造材料不足");
  if (!caller.server.chance.Of("forge").Happens(kForgingChance)) {
    return XConvert::ToByte(ForgeCloakResDef{.iResult = kForgingFailed});
  }
  // Has to be stored before the reply is made: `RecipeFor` reads it through `HighestPowerBet` and
  // so describes the next forging, not the one just done.
  account.Get<Cloak>().bet = recipe.bet;
  return XConvert::ToByte(Describe<ForgeCloakResDef>(kForged, RecipeFor(account)));
}

Bytes SellForEnergy(Caller& caller, const ExchangeEnergyReq& request) {
  // The type comes from the client and is used as an index, so both ends are checked before the
  // lookup.
  if (request.exchangeType < 0 || request.exchangeType >= std::ssize(rules::kPropsOfCloakForge)) {
    throw Refusal("道具类型错误！");
  }
  Account& account = caller.account;
  const int prop = rules::kPropsOfCloakForge[request.exchangeType];
  const int price = ZQ_PropManage::getGunSeatValue(prop);
  // A player without room is refused before any energy is taken.
  if (!HasRoomFor(account, {{prop, 1}})) throw Refusal("道具数目过多！");
  if (!Take(account, kEnergy, price)) throw Refusal("能量不足！");
  Grant(account, prop, 1);
  ExchangeEnergyRes reply{.exchangeType = request.exchangeType, .costEnergy = price, .propId = prop, .propNum = 1};
  // Read after the payment, so the client gets the energy that is left.
  reply.curEnergy = account.energy;
  return XConvert::ToByte(reply);
}

void ShowCloak(Caller& caller, AuthenticationReply& reply) {
  constexpr int kSellsMapAndGourd = 11;
  reply.profile.iCloakBetValue = CloakBet(caller.account);
  reply.parameters.SetSwitch(login_switches::kFourthWord, kSellsMapAndGourd);
}
// Reports the bet as the game counts it, with the minimum applied, not the stored field.
Value CloakInLedger(ControlCall& call) { return CloakBet(call.Who()); }

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::HANDLE_FORGE_CLOAK_INFO, TellRecipe},
    {ZQ_LbMsgType::HANDLE_FORGE_CLOAK, Forge},
    {ZQ_LbMsgType::HANDLE_ENERGY_EXCHANGE, SellForEnergy},
};
const ArrivalHooks kHooks({.authenticating = ShowCloak});
const LedgerEntries kEntries = {{"cloak_bet", CloakInLedger}};

}  // namespace

// The gun can overtake a cloak forged earlier, so the larger of the two counts.
int HighestPowerBet(const Account& account) { return std::max(account.gunBet, CloakBet(account)); }

void RequireForgingBet(const Account& account) {
  // A gun exactly at the limit may forge, by the same comparison that gives it a cloak in
  // `CloakBet`.
  if (account.gunBet >= rules::kHighestBetForGems) return;
  throw Refusal(fmt::format("解锁到{}倍即可开启锻造功能", rules::kHighestBetForGems));
}

Items CrystalsAs(const std::array<int, 4>& counts) {
  Items items;
  for (size_t i = 0; i < counts.size(); ++i) {
    // Relies on the four crystals having consecutive ids from the blue one on: counts of 2, 2, 1
    // and 1 become the blue id and the next three, in that order.
    items.push_back({ZQ_PropManage::m_sc_iBlueCrystal + static_cast<int>(i), counts[i]});
  }
  return items;
}

}  // namespace localserver
