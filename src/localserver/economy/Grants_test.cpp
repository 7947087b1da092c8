/*
 * Exercises grants, prices, weapons, VIP levels and orders against the game's real tables. Each
 * test gets a fresh fixture with an account for `ann`, and changes it through the public functions
 * or by setting fields. Time passes only as the tests move the clock, so expiry can be checked on
 * both sides of its limit.
 */
#include "localserver/economy/Grants.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/core/Clock.h"
#include "localserver/Calendar.h"
#include "localserver/GameData.h"
#include "localserver/economy/Orders.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "testing/ServerTest.h"

namespace localserver {
namespace {

constexpr int kLock = ZQ_PropManage::m_sc_iLockFishCardID;
constexpr int kGun = 1301;
constexpr int kWings = ZQ_PropManage::m_sc_iAddSpeedGunBase;

class Economy : public ServerTest {
 protected:
  // The tests read the profile tables directly, so these must be loaded before a test body runs.
  Economy() { NeedGameData(); }

  static void PassDays(int days) { Clock::SetWallMs(Clock::WallMs() + days * kSecondsADay * 1000); }

  Account& ann = server.NewUser("ann").account;
};

TEST_F(Economy, GrantsStopAtTheirLimitsAndNeverWrap) {
  // 77777 stands for an id that the catalogue lacks, which gets the 32-bit limit.
  const Item limits[] = {{kGold, INT64_MAX},   {kEnergy, INT64_MAX}, {kGems, INT32_MAX},
                         {kPoints, INT32_MAX}, {77777, INT32_MAX},   {kLock, ZQ_PropManage::GetPropMaxNum(kLock)}};
  for (const auto& [id, most] : limits) {
    SCOPED_TRACE(id);
    EXPECT_EQ(Grant(ann, id, -5), 0);
    EXPECT_EQ(Grant(ann, id, 5), 5);
    const int64_t room = most - Held(ann, id);
    EXPECT_TRUE(HasRoomFor(ann, {{id, room}}));
    // Each item would fit alone, but the first uses up the room.
    EXPECT_FALSE(HasRoomFor(ann, {{id, room}, {id, 1}}));
    // The second item finds no room and is missing from the result.
    EXPECT_EQ(Grant(ann, {{id, INT64_MAX}, {id, 1}}), (Items{{id, room}}));
    EXPECT_EQ(Held(ann, id), most);
  }
  // The two are 77777 and `kLock`.
  EXPECT_EQ(ann.props.size(), 2) << "a currency became a prop";
}

TEST_F(Economy, APriceIsTakenWholeOrNotAtAll) {
  ann.gold = 100;
  Grant(ann, {{kLock, 3}, {kGun, 5}, {kPoints, 700}});
  const Account before = ann;
  // Each price fails for its own reason: one lock too many; 120 gold out of 100, after points that
  // could be paid; a negative count; a sum that would wrap round to 0 in 64 bits; a count that
  // would be 1 if cut to 32 bits; and a gun, whose days pay for nothing.
  const Items refused[] = {{{kGold, 50}, {kLock, 4}},  {{kPoints, 700}, {kGold, 60}, {kGold, 60}},
                           {{kGold, 50}, {kGems, -1}}, {{kGold, INT64_MAX}, {kGold, INT64_MAX}, {kGold, 2}},
                           {{kLock, (1LL << 32) + 1}}, {{kGun, 1}}};
  for (const Items& price : refused) {
    EXPECT_FALSE(Take(ann, price));
    EXPECT_TRUE(ann == before);
  }
  // 60 and 40 use up the gold exactly, and the last locks take their entry with them.
  EXPECT_TRUE(Take(ann, {{kGold, 60}, {kLock, 3}, {kGold, 40}}));
  EXPECT_EQ(ann.gold, 0);
  EXPECT_TRUE(ann.props.empty());
}

TEST_F(Economy, TimedPropsPayForNothingOnceTheirTimeIsUp) {
  // Has to come before the grant, because that is when `ChangeProp` decides whether to set an
  // expiry.
  ZQ_PropManage::GetPropDes(kLock)->bHasLimitPeriod = true;
  Grant(ann, kLock, 3);
  PassDays(kDaysOfTimedProps);
  EXPECT_TRUE(Take(ann, kLock, 1));
  PassDays(1);
  EXPECT_FALSE(Take(ann, kLock, 1));
  // Two locks were left when time ran out. They don't come back with the new one, so 1 is held and
  // not 3.
  Grant(ann, kLock, 1);
  EXPECT_EQ(Held(ann, kLock), 1);
}

TEST_F(Economy, WeaponsAreCountedInDaysAndEquippedWhileTheyLast) {
  EXPECT_EQ(Equip(ann, Weapon::kGun, kGun), Equipping::kNotOwned);
  Grant(ann, {{kGun, 1}, {kGun, 2}, {kWings, 1}});
  EXPECT_EQ(Equip(ann, Weapon::kGun, kWings), Equipping::kNotOwned);
  EXPECT_EQ(Equip(ann, Weapon::kWing, kWings), Equipping::kDone);
  // The gun's 1 and 2 days end at this very moment, which still counts as in time. The wings ran
  // out two days ago but stay equipped until they are taken off.
  PassDays(3);
  EXPECT_EQ(Equip(ann, Weapon::kGun, kGun), Equipping::kDone);
  EXPECT_EQ(Equipped(ann, Weapon::kGun)->propId, kGun);
  EXPECT_EQ(Equipped(ann, Weapon::kWing)->propId, kWings);
  EXPECT_EQ(Equip(ann, Weapon::kWing, 0), Equipping::kDone);
  EXPECT_FALSE(Equipped(ann, Weapon::kWing));
  // The smallest step past the end is enough to expire the gun.
  Clock::Advance(1);
  EXPECT_EQ(Equip(ann, Weapon::kGun, kGun), Equipping::kExpired);

  Grant(ann, kWings, 1);
  // The wings had expired, so the new day counts from now and not from their old end.
  EXPECT_EQ(FindWeapon(ann, kWings)->expiresAt, calendar::Now() + kSecondsADay);
  Grant(ann, kGun, kForEver);
  EXPECT_EQ(Grant(ann, kGun, 1), 0);
  EXPECT_EQ(FindWeapon(ann, kGun)->expiresAt, 0);
  // The gun, the wings and one that the account had from the start: repeated grants extend and add
  // no second copy.
  EXPECT_EQ(ann.weapons.size(), 3);

  // The tables don't know this id, yet a grant extends it because the account owns it.
  constexpr int kDroppedFromTheTables = 1999;
  ann.weapons.push_back({.id = 2, .propId = kDroppedFromTheTables, .expiresAt = 5});
  Grant(ann, kDroppedFromTheTables, 1);
  EXPECT_EQ(Equip(ann, Weapon::kGun, kDroppedFromTheTables), Equipping::kDone);

  // Lies past January 2038, where Unix seconds outgrow a signed 32-bit number.
  Clock::SetWallMs(DateTime{2038, 2, 1}.LocalToUnixMs());
  EXPECT_EQ(Equip(ann, Weapon::kWing, kWings), Equipping::kExpired);
  Grant(ann, kWings, 30);
  EXPECT_EQ(Equip(ann, Weapon::kWing, kWings), Equipping::kDone);
}

TEST_F(Economy, VipFollowsThePointsThatAreSpentAndBringsItsGuns) {
  // A hook is a plain function pointer, so the lambda can't capture. The list is static also
  // because the hook stays registered after the test.
  static std::vector<std::pair<int, int>> heard;
  const RechargeHooks hooks({.recharged = [](Account& account, int spent) {
    heard.push_back({spent, VipLevel(account)});
  }});
  const int needed = ZQ_VipProfiles::GetCrgeNum(2) * kOnePoint;
  Grant(ann, kPoints, needed);
  // Holding points gives no level; spending them does.
  EXPECT_EQ(VipLevel(ann), 0);
  EXPECT_TRUE(Take(ann, kPoints, needed - 1) && Take(ann, kPoints, 1));
  // One hundredth short of level 2 is still level 1, and the hook already sees the level after
  // each spending.
  EXPECT_EQ(heard, (decltype(heard){{needed - 1, 1}, {1, 2}}));
  for (const int level : {1, 2}) EXPECT_EQ(FindWeapon(ann, ZQ_VipProfiles::GetVipGunID(level))->expiresAt, 0);

  // So many points exceed the range in hundredths, so the total must stop at its maximum instead
  // of wrapping.
  Recharge(ann, INT32_MAX);
  EXPECT_EQ(ann.rechargeTotal, INT32_MAX);
  EXPECT_TRUE(ZQ_VipProfiles::GetIsMaxVipLev(VipLevel(ann)));
}

TEST_F(Economy, AnOrderIsCreditedOnceAndOnlyToItsOwner) {
  Account& bob = server.NewUser("bob").account;
  const std::string order = OpenOrder(ann, 1, {{kPoints, 600}});
  EXPECT_NE(OpenOrder(bob, 1, {{kPoints, 600}}), order);
  EXPECT_EQ(OwnerOfOrder(server.ledger, order), &ann);
  // A digit too many, a minus sign and a text that is no number must all lead to nobody.
  for (const std::string& wrong : {order + "0", "-" + order, std::string("x")}) {
    EXPECT_FALSE(OwnerOfOrder(server.ledger, wrong));
  }
  EXPECT_FALSE(CreditOrder(bob, order));
  EXPECT_TRUE(CreditOrder(ann, order));
  EXPECT_FALSE(CreditOrder(ann, order));
  // More orders than an account remembers push the first one out. Its id isn't given again, and
  // crediting it still fails.
  for (int i = 0; i < 150; ++i) EXPECT_NE(OpenOrder(ann, 1, {{kPoints, 600}}), order);
  EXPECT_FALSE(CreditOrder(ann, order));
  EXPECT_EQ(std::pair(ann.points, bob.points), std::pair(600, 0));
}

}  // namespace
}  // namespace localserver
