/*
 * Plays the forges through the server's requests and in a fishing room, then compares the account
 * with what it should hold. The fixture creates one user whose account the tests fill directly,
 * while Send encodes a request and asks the server with that user's id and token. Decoded replies
 * feed later requests: the recipe told by one becomes the price offered in the next. Where luck
 * would matter, a test either forces the chance named "forge" or "crystals" or pays the essence
 * that makes a forging certain.
 */
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/GameData.h"
#include "localserver/lobby/forge/Forging.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/play/Gunner.h"
#include "models/room/BetLadder.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;
using Type = ZQ_LbMsgType;

// The tests count upwards from here: kBlue + 1 to kBlue + 3 are the other colours, and loops up to
// kBall or kEssence fill what lies between. They depend on these ids following one another.
constexpr int kBlue = ZQ_PropManage::m_sc_iBlueCrystal;
constexpr int kBall = ZQ_PropManage::m_sc_iCrystalBall;
constexpr int kEssence = ZQ_PropManage::m_sc_iCrystalEssence;
constexpr int kPotion = ZQ_PropManage::m_sc_iLuckyPotionID;

class Forges : public ServerTest {
 protected:
  template <class Request>
  Bytes Send(int type, const Request& request) {
    return server.Ask(type, XConvert::ToByte(request), ann.account.id, ann.token);
  }
  // More than one cloak forging at the price of 2, 2, 1 and 1 crystals needs, but only one ball,
  // so a second forging would need another.
  void GiveMaterials() {
    Grant(ann.account, {{kBlue, 9}, {kBlue + 1, 9}, {kBlue + 2, 9}, {kBlue + 3, 9}, {kBall, 1}, {kGems, 50}});
  }

  // A new fixture is made for each test, so nothing that one test grants or forges is left for the
  // next.
  TestServer::User ann = server.NewUser("ann");
};

TEST_F(Forges, TheLadderIsClimbedStepByStepToItsTop) {
  ann.account.gunBet = 1000;
  // Far more than the whole ladder costs, so a forging that fails here can't be for want of
  // materials.
  for (int prop = kBlue; prop <= kEssence; ++prop) ann.account.props[prop] = {.count = 9999};
  auto next = XConvert::ToObject<ForgeGunInfoResDef>(Send(Type::FORGE_GUN_INFO, ForgeGunInfoReqDef()));
  int steps = 0;
  // A next bet of 0 marks the top. The bound of 100 ends the loop even if the server never reports
  // it.
  for (; next.iNextWeaponLevel > 0 && steps < 100; ++steps) {
    EXPECT_GT(next.iNextWeaponLevel, ann.account.gunBet);
    // The recipe is paid back exactly as told, with its full essence, so no luck is drawn and each
    // forging must succeed.
    const ForgeGunReqDef request{.iNextWeaponLevel = next.iNextWeaponLevel,
                                 .iNeedMaterial0 = next.iNeedMaterial0,
                                 .iNeedMaterial1 = next.iNeedMaterial1,
                                 .iNeedMaterial2 = next.iNeedMaterial2,
                                 .iNeedMaterial3 = next.iNeedMaterial3,
                                 .iSucNeedEssence = next.iSucNeedEssence};
    // The reply to a forging already holds the following recipe, which spares another
    // FORGE_GUN_INFO.
    next = XConvert::ToObject<ForgeGunInfoResDef>(Send(Type::FORGE_GUN, request));
    ASSERT_EQ(next.iResult, kForged);
  }
  EXPECT_GT(steps, 3);
  EXPECT_EQ(ann.account.gunBet, std::ranges::max(ZQ_GlobalInfoProfiles::m_listAllBets));
}

TEST_F(Forges, TheCloakIsForgedAtTheServersPriceFromABetOf1000) {
  const ForgeCloakReqDef request{.nextWeaponLevel = 1500,
                                 .needMaterial0 = 2,
                                 .needMaterial1 = 2,
                                 .needMaterial2 = 1,
                                 .needMaterial3 = 1,
                                 .needCrystalBall = 1,
                                 .needDiamond = 10};
  // Differs from the right request in the gems alone, which shows that the server compares the
  // offered price with its own.
  ForgeCloakReqDef cheaper = request;
  cheaper.needDiamond = 0;
  // With luck forced, a refusal below can't be mistaken for a forging that merely failed.
  server.chance.Of("forge").ForceAlways(1);
  // Compares the whole account before and after, so a refusal that takes even one crystal is
  // noticed.
  const auto changesNothing = [&](const ForgeCloakReqDef& refused) {
    const Account before = ann.account;
    Send(Type::HANDLE_FORGE_CLOAK, refused);
    return ann.account == before;
  };
  GiveMaterials();
  // The materials are all there; what is still missing is a gun bet from which one may forge.
  EXPECT_TRUE(changesNothing(request));
  ann.account.gunBet = 1000;
  EXPECT_TRUE(changesNothing(cheaper));
  // Now bet and price are right, and only the ball is lacking.
  ASSERT_TRUE(Take(ann.account, kBall, 1));
  EXPECT_TRUE(changesNothing(request));

  Grant(ann.account, kBall, 1);
  const int gems = ann.account.gems;
  Send(Type::HANDLE_FORGE_CLOAK, request);
  // The cloak raises the bet of the power rooms and leaves the gun's own at 1000. Of the 9 blue
  // crystals 2 are spent, which leaves 7.
  EXPECT_EQ(HighestPowerBet(ann.account), 1500);
  EXPECT_EQ(ann.account.gunBet, 1000);
  EXPECT_EQ(ann.account.gems, gems - 10);
  EXPECT_EQ(ann.account.PropCount(kBlue), 7);
  EXPECT_EQ(ann.account.PropCount(kBall), 0);

  // The gun now outdoes the cloak's 1500, so the next step is sought above 3000.
  ann.account.gunBet = 3000;
  const auto next =
      XConvert::ToObject<ForgeCloakInfoResDef>(Send(Type::HANDLE_FORGE_CLOAK_INFO, ForgeCloakInfoReqDef()));
  EXPECT_EQ(next.nextWeaponLevel, 3500) << "lower ones change nothing";
}

TEST_F(Forges, TheCloakIsForgedForEachBetThatThePowerRoomsOfferAndForNoOther) {
  for (int prop = kBlue; prop <= kBall; ++prop) ann.account.props[prop] = {.count = 9999};
  ann.account.gems = 9999;
  server.chance.Of("forge").ForceAlways(1);
  const auto next = [&] {
    return XConvert::ToObject<ForgeCloakInfoResDef>(Send(Type::HANDLE_FORGE_CLOAK_INFO, ForgeCloakInfoReqDef()));
  };
  // Neither 5500 nor 1200 is a step on offer, so the recipe must lead to the nearest offered bet
  // above.
  for (const auto& [inBetween, offered] : {std::pair(5500, 6000), {1200, 1500}}) {  // a retired bet, and the settings'
    ann.account.gunBet = inBetween;
    EXPECT_EQ(next().nextWeaponLevel, offered) << "whoever has a bet in between goes on from there";
  }

  ann.account.gunBet = 1000;
  const BetLadder ladder = BetLadder::OfPowerRooms();
  // Walks the same ladder that the power rooms use, forging once for each step. A recipe for a bet
  // that the ladder doesn't offer, or a step left out, fails the comparison at once.
  for (auto step = ladder.OfferedAbove(ladder.StepOf(1000)); step; step = ladder.OfferedAbove(*step)) {
    const auto recipe = next();
    ASSERT_EQ(recipe.nextWeaponLevel, ladder.At(*step));
    Send(Type::HANDLE_FORGE_CLOAK, ForgeCloakReqDef{.nextWeaponLevel = recipe.nextWeaponLevel,
                                                    .needMaterial0 = recipe.needMaterial0,
                                                    .needMaterial1 = recipe.needMaterial1,
                                                    .needMaterial2 = recipe.needMaterial2,
                                                    .needMaterial3 = recipe.needMaterial3,
                                                    .needCrystalBall = recipe.needCrystalBall,
                                                    .needDiamond = recipe.needDiamond});
  }
  EXPECT_EQ(HighestPowerBet(ann.account), 10'000);
  EXPECT_EQ(next().nextWeaponLevel, 0);
}

TEST_F(Forges, EnergyBuysOnlyWhatItPaysFor) {
  // The potion's price is read from the game data, which therefore has to be loaded first.
  NeedGameData();
  constexpr int kPotions = 3;
  const int price = ZQ_PropManage::getGunSeatValue(kPotion);
  // Enough for one potion with 1 left over. The types -1 and 4 must cost nothing, the first potion
  // takes the price, and the second can't be paid with the remaining 1.
  ann.account.energy = price + 1;
  for (const int type : {-1, 4, kPotions, kPotions}) {
    Send(Type::HANDLE_ENERGY_EXCHANGE, ExchangeEnergyReq{.exchangeType = type});
  }
  EXPECT_EQ(ann.account.energy, 1);
  EXPECT_EQ(ann.account.PropCount(kPotion), 1);
}

TEST_F(Forges, TenCrystalsDecomposeTogether) {
  Grant(ann.account, {{kBlue, 15}, {kBall, 10}});
  const auto decompose = [&](int prop, int count) {
    return XConvert::ToObject<DecomposeMaterialResDef>(
        Send(Type::DECOMPOSE_MATERIAL, DecomposeMaterialReqDef{.iPropId = prop, .iPropNum = count}));
  };
  const int essence = decompose(kBlue, 10).iAddEssenceNum;
  EXPECT_GT(essence, 0);
  // Taken after the one valid exchange, so that the refusals below can be held against it.
  const Account after = ann.account;
  EXPECT_EQ(after.PropCount(kBlue), 5);
  EXPECT_EQ(after.PropCount(kEssence), essence);
  // In turn: too few left, since 15 - 10 = 5; a batch that is too small; a negative one; a ball,
  // of which there are enough but which has no worth in essence; and gold, which is no crystal.
  for (const auto& [prop, count] : {std::pair(kBlue, 10), {kBlue, 1}, {kBlue, -10}, {kBall, 10}, {kGold, 10}}) {
    EXPECT_NE(decompose(prop, count).iResult, 0) << prop << " " << count;
  }
  EXPECT_EQ(ann.account, after);
}

TEST_F(Forges, AwardFishHoldTheCrystalsThatAreLackingForThoseWhoPlayForEnough) {
  constexpr int kWhiteShark = 28;  // an award fish of 60 points
  ann.account.gunBet = 1000;
  Grant(ann.account, kGold, 100'000);
  Guest guest(server, ann);
  server.chance.Of("crystals").ForceAlways(1);
  const auto catchFor = [&](uint16_t shot, uint32_t bet) {
    // Each call sends a shark of its own and dooms its kind before the shot, so the bullet is sure
    // to catch it. The frames that follow let the room carry the catch out, and only then are the
    // crystals in the account.
    const Sea::Fish& shark = *guest.player.table->Get<Bosses>().SendIntoView(kWhiteShark);
    guest.player.Get<Gunner>().doomed[kWhiteShark] = Luck::Any;
    guest.Shoot(shot, bet, {shark.Name()});
    RunFrames(2);
  };
  // A head start in yellow, so that the other colours are lacking more and come first.
  Grant(ann.account, kBlue + 1, 3);
  // A bet of 500 is too low for crystals, even though the chance is forced.
  catchFor(1, 500);
  EXPECT_EQ(ann.account.PropCount(kBlue), 0);
  // A fish of 60 points holds 1 + 60 / 15 = 5 crystals. Against a recipe of 3, 3, 2 and 1 the
  // first three catches fill blue, red and purple in that order, and the fourth finds nothing
  // lacking.
  for (uint16_t shot = 2; shot <= 5; ++shot) catchFor(shot, 1000);
  for (const int colour : {kBlue, kBlue + 2, kBlue + 3}) EXPECT_EQ(ann.account.PropCount(colour), 5);
  EXPECT_EQ(ann.account.PropCount(kBlue + 1), 3 + 5);  // what the draw says, once nothing is lacking
}

}  // namespace
