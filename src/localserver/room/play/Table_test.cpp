/*
 * Plays at one kind of fishing table with guests that talk to the server in its own messages, and
 * checks what they are told and what their accounts hold afterwards. Each test starts with ann at
 * the table. RunFrames lets messages travel, while Pass drives the room's steps, twenty to a
 * second, without waiting for them. Some tests skip the link and step the gunner or the sea
 * directly, where the exact moment matters.
 */
#include <set>

#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_ShopProfiles.h"
#include "data/rules/Limits.h"
#include "data/tables/TbFishBaseConfig.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Sea.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/LogicRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/StatusBits.h"
#include "net/records/room/WeaponRecords.h"
#include "room/skills/support/ThrowPoints.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

constexpr int kRoomType = 5;
// At 20 steps a second these are 250 ms, a little over the 210 ms that clients are told to leave
// between shots.
constexpr int kStepsAShot = 5;  // of the pace of a gun

class FishingTable : public ServerTest {
 protected:
  std::unique_ptr<Guest> Join(const std::string& name) { return std::make_unique<Guest>(server, name, kRoomType); }

  // The two types can differ, since a refusal may come back under another type than its request.
  template <class Reply, class... Parts>
  Reply Ask(int type, int replyType, const Parts&... parts) {
    ann->fish.Send(type, parts...);
    RunFrames(2);
    return ann->fish.Take<Reply>(replyType);
  }

  // The room is ticked in a row, so a minute of play takes no minute; the messages that piled up
  // then get two frames to arrive.
  void Pass(int frames) {
    for (int i = 0; i < frames; ++i) server.FindRoom(kRoomType)->Tick();
    RunFrames(2);
  }

  // It falls for 30 steps.
  void ThrowNuke() {
    RechargeToVip(ann->account, ZQ_GameGlobalParam::g_iNBombNeedVipLev);
    ann->account.props[ZQ_PropManage::m_sc_iNukeCardID].count = 1;
    ann->fish.Send(FishMsg::UDP_USE_SUPPORT_REQ, UsePropReq{.iPropID = ZQ_PropManage::m_sc_iNukeCardID});
    RunFrames(2);
  }

  // Declared before sea, which is found through her player: members are initialised in this order.
  std::unique_ptr<Guest> ann = Join("ann");
  Sea& sea = server.FindPlayer(ann->account.id)->table->Get<Sea>();
};

// Rebuilds the sea as a client does, from the login reply and the schedule, and compares it with
// the server's. The waits add up, so the joins come after about 0, 700, 2200 and 3100 steps.
TEST_F(FishingTable, ALateJoinerRebuildsTheFishThatSwim) {
  for (const int wait : {0, 700, 1500, 900}) {
    Pass(wait);
    for (int i = 0; i < 5; ++i) sea.Remove(*sea.Living().back());
    const auto guest = Join(fmt::format("guest{}", wait));
    const Bytes reply = guest->fish.TakeBytes(FishMsg::UDP_LOGIN_RES_MSG).value();
    RecordReader reader(reply);
    const auto head = reader.Read<UdpLoginResDef>();
    // One field holds two numbers: the count of fish in the lowest six bits and the length of the
    // reply above them. 3 fish in 100 bytes give 6403.
    ASSERT_EQ(head.cFishNumDataLen >> 6, reply.size());

    std::set<std::pair<int, int>> rebuilt;
    ZQ_FishTollGate schedule(kRoomType);
    schedule.addFish = [&](const FishGeneralInfo& fish, FishSource) { rebuilt.emplace(fish.iMainID, fish.iSubID); };
    schedule.fishAreLeaving = [] { return false; };
    schedule.SetNowTollGateInfo(head.cResutAndTGID >> 2, head.cTGSwatchAndLineup & 255, head.cTGSwatchAndLineup >> 8,
                                head.iTGNowFrameIndex);
    for (int i = 0; i < (head.cFishNumDataLen & 63); ++i) {
      const auto fish = reader.Read<UdpFishInTollGateDef>();
      // The lowest bit tells where the second value below is packed: for a formation in the upper
      // half of iScriptAndFishType, otherwise above the 15 bits of the track.
      const bool isFormation = fish.iMainIDAndFishKind & 1;
      schedule.AddSpeFishCreateInfo(
          {static_cast<int>(fish.iTrackAndExtra & 0x7FFF),
           static_cast<int>(isFormation ? fish.iScriptAndFishType >> 16 : fish.iTrackAndExtra >> 15),
           static_cast<int>(fish.iScriptAndFishType & 0xFFFF), static_cast<int>(fish.iMainIDAndFishKind >> 1),
           fish.iMultiFishFlag});
    }
    // The server takes one more step, and the copy then runs until it has caught up, because the
    // two can be compared only at the same frame.
    Pass(1);
    while (schedule.m_iNowTollGateFrameIndex < sea.Frame()) schedule.Update();

    ASSERT_GT(sea.Living().size(), 10u);
    for (const Sea::Fish* fish : sea.Living()) {
      // Erasing while comparing leaves in rebuilt just what the server doesn't have, for the last
      // check. A fish may be missing from the copy if its time to leave has come.
      const bool known = rebuilt.erase({fish->mainId, fish->subId});
      EXPECT_TRUE(known || fish->leavesAt <= sea.Frame()) << fish->mainId << "." << fish->subId;
    }
    EXPECT_TRUE(rebuilt.empty()) << "dead fish came back";
  }
}

// For each login has the whole table described anew.
TEST_F(FishingTable, ALinkLogsInOnce) {
  // Her first login was made when she joined, so this is the second on the same link, and the
  // server closes it.
  ann->fish.Send(FishMsg::UDP_LOGIN_REQ_MSG,
                 UdpLoginReqDef{.iUserID = ann->account.id, .szUserToken = ann->user.token});
  RunFrames(2);
  EXPECT_FALSE(ann->fish.IsOpen());
}

TEST_F(FishingTable, TheFishLeaveBeforeTheNextTollGateStarts) {
  Pass(sea.FramesLeft());
  // The field holds the gate's id times four, with the lowest bit set once it has started: 8 while
  // the old fish leave, 9 at the start.
  EXPECT_EQ(ann->fish.Take<UdpTollGateNoticeDef>(FishMsg::UDP_TOLL_GATE_NOTICE_MSG).cShowEffect, 2 << 2);
  const auto login = Join("bob")->fish.Take<UdpLoginResDef>(FishMsg::UDP_LOGIN_RES_MSG);
  EXPECT_EQ(login.cResutAndTGID >> 2, 2);
  EXPECT_EQ(login.cFishNumDataLen & 63, 0);
  Pass(Sea::kLeavingFrames);
  EXPECT_EQ(ann->fish.Take<UdpTollGateNoticeDef>(FishMsg::UDP_TOLL_GATE_NOTICE_MSG).cShowEffect, 2 << 2 | 1);
  EXPECT_LT(sea.Frame(), 20);
}

TEST_F(FishingTable, AShotIsPaidAndShownUnderItsTrueSeat) {
  const auto bob = Join("bob");
  bob->account.gold = 100;
  bob->Fire(1, 30);
  RunFrames(2);
  EXPECT_EQ(bob->account.gold, 70);
  // Bob came second and has seat 1. The shooter gets its own record back, the other player a
  // different one, and both must bear that seat.
  EXPECT_EQ(bob->fish.Take<UdpNewShotReqDef>(FishMsg::UDP_NEW_SHOT_REQ_MSG).Seat(), 1);
  EXPECT_EQ(ann->fish.Take<UdpShotResDef>(FishMsg::UDP_SHOT_RES_MSG).cPos, 1);
}

TEST_F(FishingTable, ShotsThatCannotBePaidOrAreNotAllowedAreRefused) {
  ann->account.gold = 50;
  UdpNewShotReqDef free = ShotOf(1, 10), unchecked = ShotOf(1, 10);
  free.usClientFreeShot = 2;
  ++unchecked.usCheckShotID;
  // Code 2 is for gold that falls short, 1 for a bet that isn't allowed, 3 for a shot that is
  // wrong in itself. Charge takes the money last, so 80 gets that far with 50 gold, while 200 is
  // stopped at the bet.
  const std::pair<UdpNewShotReqDef, int> cases[] = {{ShotOf(1, 80), 2}, {ShotOf(1, 0), 1}, {ShotOf(1, 200), 1},
                                                    {ShotOf(1, -1), 1}, {free, 3},         {unchecked, 3}};
  for (const auto& [shot, failure] : cases) {
    const auto refusal =
        Ask<UdpShotFailNoticeDef>(FishMsg::UDP_NEW_SHOT_REQ_MSG, FishMsg::UDP_SHOT_FALI_NOTICE_MSG, shot);
    EXPECT_EQ(refusal.cFailType, failure);
    EXPECT_EQ(ann->account.gold, 50);
  }
}

TEST_F(FishingTable, NoGunFiresWhatItsStatusesDoNotAllow) {
  using enum ZQ_GameGlobalParam::GunStatus;
  constexpr int kLeft = 0, kMain = 1, kRight = 2;
  Gunner& gunner = ann->player.Get<Gunner>();
  // Side guns and higher levels each need a status: a double shot opens the left gun and not the
  // right, and a violent one of level 2 lets level 2 through but not 3.
  const struct {
    int gun, level;
    std::vector<std::pair<int, int>> statuses;  // with their levels
    bool isAllowed;
  } cases[] = {{kMain, 1, {}, true},
               {kMain, 2, {}, false},
               {kMain, 0, {}, false},
               {kLeft, 1, {}, false},
               {15, 1, {}, false},
               {kLeft, 1, {{GUNBASE_DOUBLESHOT_STATUS, 1}}, true},
               {kRight, 1, {{GUNBASE_DOUBLESHOT_STATUS, 1}}, false},
               {kMain, 2, {{GUNBASE_TRIBLESHOT_STATUS, 1}}, false},
               {kMain, 2, {{GUNBASE_VIOLENT_ONE_STATUS, 2}}, true},
               {kMain, 3, {{GUNBASE_VIOLENT_ONE_STATUS, 2}}, false},
               {kRight, 3, {{GUNBASE_VIOLENT_TWO_STATUS, 3}, {GUNBASE_TRIBLESHOT_STATUS, 1}}, true}};
  for (const auto& [gun, level, statuses, isAllowed] : cases) {
    for (const auto& [status, statusLevel] : statuses) gunner.StartStatus(status, 10, statusLevel);
    EXPECT_EQ(gunner.TakeTurn(gun, level), isAllowed) << "gun " << gun << ", level " << level;
    // A minute outlasts the 10 seconds of the statuses, so no case inherits those of the one
    // before.
    Pass(20 * 60);
  }
}

TEST_F(FishingTable, AGunFiresNoFasterThanItsClientLetsIt) {
  constexpr int kSeconds = 8;
  Pass(20 * 60);  // nothing is saved up for long
  int fired = 0;
  for (int step = 0; step < 20 * kSeconds; ++step) {
    // Asks 9,600 times in all. At one shot in 210 ms, eight seconds hold about 38; the limit of
    // 200 leaves room for a burst.
    for (int i = 0; i < 60; ++i) fired += ann->player.Get<Gunner>().TakeTurn(1, 1);
    ann->player.TickStates();
  }
  EXPECT_LT(fired, 200);
}

// Every gun of a split and raging one fires as fast as a client does, and hears of its statuses late.
TEST_F(FishingTable, NoShotOfAnHonestClientIsRefusedHoweverItsLinkStalls) {
  constexpr int kStepMs = 50, kMsBetweenShots = 210, kSecondsOfStatus = 20, kGuns = 3;
  using enum ZQ_GameGlobalParam::GunStatus;
  for (const int stallMs : {0, 1'500, 8'000, 25'000}) {
    for (const int heardAfterMs : {0, 3'000}) {
      const auto guest = Join(fmt::format("guest{}.{}", stallMs, heardAfterMs));
      Gunner& gunner = guest->player.Get<Gunner>();
      // The client rages as long as the status lasts, but later: told after 3,000 ms, it does so
      // from 33 to 53 s, while the server started the status at 30 s for 20.
      const int startsAt = 30'000, ragesFrom = startsAt + heardAfterMs, ragesTo = ragesFrom + 1000 * kSecondsOfStatus;
      std::deque<std::pair<int, int>> underWay;  // gun and level
      int refused = 0, nextShotAt = 0;
      for (int now = 0; now < 120'000; now += kStepMs) {
        if (now == startsAt) {
          gunner.StartStatus(GUNBASE_VIOLENT_TWO_STATUS, kSecondsOfStatus, 3);
          gunner.StartStatus(GUNBASE_TRIBLESHOT_STATUS, kSecondsOfStatus);
        }
        const bool rages = now >= ragesFrom && now < ragesTo;
        // Shots go at the first step that has reached their time: those due at 210 and 420 ms go
        // at 250 and 450.
        for (; nextShotAt <= now; nextShotAt += kMsBetweenShots) {
          for (int gun = 0; gun < kGuns; ++gun) {
            if (rages || gun == 1) underWay.emplace_back(gun, rages ? 3 : 1);
          }
        }
        // Deliveries come in bursts: a stall of 8,000 ms makes a cycle of 9,000, and its last
        // second lets the backlog through.
        const bool delivers = stallMs == 0 || now % (stallMs + 1'000) >= stallMs;
        for (; delivers && !underWay.empty(); underWay.pop_front()) {
          refused += !gunner.TakeTurn(underWay.front().first, underWay.front().second);
        }
        guest->player.TickStates();
      }
      EXPECT_EQ(refused, 0) << "of a link that stalls for " << stallMs << " ms and tells " << heardAfterMs
                            << " ms late";
    }
  }
}

TEST_F(FishingTable, ANukePaysByTheUnlockedBet) {
  // The two bets differ so that the pay shows which one counted: 600 times 10 is 6,000, whereas
  // 600 times 300 would be 180,000.
  ann->account.gunBet = 10;
  ann->player.Get<Gunner>().bet = 300;  // can be chosen, though not fired
  const int64_t before = ann->account.gold;
  ThrowNuke();
  Pass(40);
  EXPECT_GT(ann->account.gold, before);
  EXPECT_LE(ann->account.gold, before + 600 * 10);
}

TEST_F(FishingTable, ANukeIsKeptWhileNoClientShowsAFishYet) {
  ThrowNuke();
  // Leaves one fish that has just been spawned, so the nuke finds nothing in sight when it bursts,
  // and the card must not be spent.
  sea.Clear();
  ASSERT_TRUE(sea.Spawn({.type = 5, .track = 1}));
  Pass(40);
  EXPECT_EQ(ann->account.PropCount(ZQ_PropManage::m_sc_iNukeCardID), 1);
}

TEST_F(FishingTable, AnAimedNukeTurnsTheBetDownBelowTheRoomsLeast) {
  const auto user = server.NewUser("bob");
  // Unlocked far enough that the nuke's cap, and not the account, sets the one low bet that
  // passes: 300 is granted, 299 is answered with 0.
  user.account.gunBet = 1000;
  Guest bob(server, user, ROOM_PLANE);
  for (const auto& [wanted, granted] : {std::pair(300u, 300u), {299u, 0u}}) {
    bob.fish.Send(FishMsg::UDP_CHANGE_BET_REQ, ChangeBetReq{.cBetValue = wanted});
    RunFrames(2);
    EXPECT_EQ(bob.fish.Take<ChangeBetReq>(FishMsg::UDP_CHANGE_BET_REQ).cBetValue, granted);
  }
}

TEST_F(FishingTable, AHitCountsOnceAndOnlyForAFiredShotAndALivingFish) {
  const UdpShotDeadFishInfoDef gone = sea.Living().front()->Name();
  sea.Remove(*sea.Living().front());
  const int64_t before = ann->account.gold;
  // Number 7 was never fired, so this must do nothing.
  ann->Report(7, {sea.Living().front()->Name()});
  // The first report names a dead fish and uses the shot up, so the second, under the same id,
  // must not count although its fish is alive.
  for (uint16_t id = 100; id < 600; ++id) {
    ann->Shoot(id, 1, {gone});
    ann->Report(id, {sea.Living().front()->Name()});
    Pass(kStepsAShot);
  }
  int results = 0;
  while (ann->fish.TakeBytes(FishMsg::UDP_SHOT_NET_REQ_MSG)) ++results;
  // One result for each shot fired, none for the repeats or for number 7, and the loss is 500 bets
  // of 1.
  EXPECT_EQ(results, 500);
  EXPECT_EQ(ann->account.gold, before - 500);
}

TEST_F(FishingTable, ALittleLessComesBackThanIsBetAndTheResultsAddUpToIt) {
  constexpr int kShots = 20'000;
  Pass(20 * 30);  // so that the first shots at the whole sea can have been held up on their way
  const int64_t before = ann->account.gold;
  int64_t won = 0;
  for (int shot = 0; shot < kShots;) {
    const std::vector<const Sea::Fish*> living = sea.Living();
    for (const Sea::Fish* fish : living) {
      const bool isSmall = TbFishBaseConfig::Instance->GetFishGoldNumInProFiles(fish->type) <= 10;
      if (!isSmall || shot == kShots) continue;
      // The fish is named twice in one net but may be paid once at most, or the return would leave
      // the range checked below.
      ann->Shoot(++shot, 1, {fish->Name(), fish->Name()});
    }
    RunFrames(1);
    // Gives the gun time for a shot at each fish of the list, so that the next round isn't refused
    // for firing too fast.
    Pass(kStepsAShot * living.size());
    while (const auto result = ann->fish.TakeBytes(FishMsg::UDP_SHOT_NET_REQ_MSG)) {
      RecordReader reader(*result);
      for (int dead = reader.Read<UdpShotNetReqDef>().cFishNum; dead > 0; --dead) {
        won += TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(reader.Read<UdpShotDeadFishInfoDef>().sFishType);
      }
      ann->fish.TakeBytes(FishMsg::UDP_NEW_SHOT_REQ_MSG);
    }
    while (ann->fish.TakeBytes(FishMsg::HEART_BEAT_NOTICE_MSG)) continue;
  }
  EXPECT_EQ(ann->account.gold, before - kShots + won);
  // The sum above is exact, this one is statistical: 20,000 bets of 1 should bring back 19,000,
  // give or take 900. Even the upper end, 19,900, is less than was bet.
  EXPECT_NEAR(won, 0.95 * kShots, 0.045 * kShots);
}

TEST_F(FishingTable, ABoughtFreezeCardFreezesOneNetOfFish) {
  const uint16_t card = ZQ_PropManage::m_sc_iLockScreenCardID;
  const auto use = [&] {
    return Ask<UsePropReq>(FishMsg::UDP_USE_PROP_REQ, FishMsg::UDP_USE_PROP_REQ, UsePropReq{.iPropID = card})
        .cPosResult;
  };
  const auto buy = [&] {
    return Ask<BuyPropReq>(FishMsg::UDP_BUY_PROP_REQ, FishMsg::UDP_BUY_PROP_REQ, BuyPropReq{.usBuyPropID = card});
  };
  EXPECT_EQ(use(), 3);
  int& price = ZQ_ShopProfiles::GetSysBuyAttri(card)->m_iBuyPrice;
  // The price lies in a shared profile, so it is put back before the purchase that is meant to
  // work.
  const int truePrice = std::exchange(price, 0);
  EXPECT_EQ(buy().cErrorType, BuyPropReq::kNotForSale) << "what has no price isn't given away";
  price = truePrice;

  const int gems = ann->account.gems;
  const auto receipt = buy();
  EXPECT_EQ(ann->account.gems, gems - receipt.usCostMoney);
  EXPECT_EQ(use(), 0);

  const Sea::Fish& fish = *sea.Living().back();
  // One card pays for one freeze, so the second round must bring no second notice.
  for (int round = 0; round < 2; ++round) {
    ann->fish.Send(FishMsg::UDP_FREEZE_REQ_MSG, UdpFreezeReqDef{});
    ann->fish.Send(FishMsg::UDP_FREEZE_NET_REQ_MSG, UdpFreezeNetReqDef{}, fish.Name());
  }
  RunFrames(2);
  EXPECT_EQ(ann->fish.Take<FishStatusAppearNoticeDef>(FishMsg::UDP_FISH_STATUS_APPEAR_NOTICE).iMainID, fish.mainId);
  EXPECT_FALSE(ann->fish.TakeBytes(FishMsg::UDP_FISH_STATUS_APPEAR_NOTICE));
  Pass(220);
  EXPECT_EQ(fish.framesLost, 200);
}

TEST_F(FishingTable, AHitSlowsItsFishOnlyForAVipWithALock) {
  const Sea::Fish& fish = *sea.Living().back();
  const auto slows = [&](uint16_t shot) {
    ann->Shoot(shot, 1);
    for (int twice = 0; twice < 2; ++twice) {
      ann->fish.Send(FishMsg::UDP_SLOW_DOWN_FISH_REQ, SlowDownFishReq{.cShotID = shot}, fish.Name());
    }
    RunFrames(2);
    const bool first = ann->fish.TakeBytes(FishMsg::UDP_FISH_STATUS_APPEAR_NOTICE).has_value();
    EXPECT_FALSE(ann->fish.TakeBytes(FishMsg::UDP_FISH_STATUS_APPEAR_NOTICE)) << "a hit slows once";
    return first;
  };
  RechargeToVip(ann->account, 6);
  EXPECT_FALSE(slows(1));
  ann->account.props[ZQ_PropManage::m_sc_iLockFishCardID].count = 1;
  ann->fish.Send(FishMsg::UDP_USE_PROP_REQ, UsePropReq{.iPropID = ZQ_PropManage::m_sc_iLockFishCardID});
  EXPECT_TRUE(slows(2));
  Pass(80);
  EXPECT_EQ(fish.framesLost, 30);
  EXPECT_TRUE(ann->fish.TakeBytes(FishMsg::UDP_FISH_STATUS_DISAPPEAR_NOTICE));
}

TEST_F(FishingTable, TheServerEndsTheLockOfAClientThatCountsTooSlowly) {
  ann->account.props[ZQ_PropManage::m_sc_iLockFishCardID].count = 1;
  ann->fish.Send(FishMsg::UDP_USE_PROP_REQ, UsePropReq{.iPropID = ZQ_PropManage::m_sc_iLockFishCardID});
  RunFrames(2);
  const int seconds = ann->fish.Take<GunStatusAppearNoticeDef>(FishMsg::UDP_GUN_STATUS_APPEAR_NOTICE).cContinuedTime;
  // The client gets its full time to end the lock itself; the server steps in within the five
  // seconds after that.
  Pass(20 * seconds);
  EXPECT_FALSE(ann->fish.TakeBytes(FishMsg::UDP_GUN_STATUS_DISAPPEAR_NOTICE));
  Pass(20 * 5);
  EXPECT_TRUE(ann->fish.TakeBytes(FishMsg::UDP_GUN_STATUS_DISAPPEAR_NOTICE));
}

TEST_F(FishingTable, AGourdReleasesAnAwardFishWhereItBursts) {
  ann->account.props[364].count = 1;
  const auto reply = Ask<RealseFishReq>(FishMsg::UDP_REALSE_FISH_REQ, FishMsg::UDP_REALSE_FISH_REQ, RealseFishReq{});
  EXPECT_EQ(reply.cErrorType, 0);
  EXPECT_EQ(sea.CountOf(Sea::Origin::Gourd), 1);
  Pass(throw_points::kStepsUntilBurst);
  const auto notice = ann->fish.Take<SpeFishCreateNoticeDef>(FishMsg::UDP_SPE_FISH_CREATE_NOTICE);
  const auto released = sea.Find({{.sFishType = notice.sFishType, .iFishMainID = notice.iMainID}});
  ASSERT_EQ(released.size(), 1u);
  // Throw points are counted from 1 in the message and from 0 in the list.
  EXPECT_LT(glm::distance(sea.PlaceOf(*released[0]), throw_points::kUsual.at(reply.cThrowPoint - 1)), 1);
  EXPECT_EQ(ann->account.PropCount(364), 0);
}

// Steps the sea by hand, so that the gourd is thrown at frame 0 exactly. The fish's time to leave
// must then lie ahead in the new gate's count of frames.
TEST_F(FishingTable, AGourdThatIsThrownAsATollGateStartsReleasesAFishThatSwims) {
  while (sea.Frame() != 0) sea.Tick();
  EXPECT_GT(sea.ReleaseAwardFish(), 0);
  for (int i = 0; i < throw_points::kStepsUntilBurst; ++i) sea.Tick();
  const auto living = sea.Living();
  const auto released = std::ranges::find(living, Sea::Origin::Gourd, &Sea::Fish::origin);
  ASSERT_NE(released, living.end());
  EXPECT_GT((*released)->LeavesAt(), sea.Frame());
}

TEST_F(FishingTable, SkillsTakeTheirVipLevelAndTheirPrice) {
  // Captured by reference, so that setting it to 107 below turns use() to the other skill.
  uint8_t skill = 106;
  const auto use = [&] {
    return Ask<UseSkillNoticeDef>(FishMsg::UDP_USE_SKILL_REQ, FishMsg::UDP_USE_SKILL_NOTICE,
                                  UseSkillReqDef{.cSkillId = skill});
  };
  const auto status = [&] {
    const auto notice = ann->fish.Take<GunStatusAppearNoticeDef>(FishMsg::UDP_GUN_STATUS_APPEAR_NOTICE);
    return GunStatusBits::Unpack(notice.iExtraData);
  };
  // Pays for one use at 20 and not for two. The first refusal is thus for the VIP level and the
  // later one for the gems, though both answer 0x20.
  ann->account.gems = 25;
  EXPECT_EQ(use().cMsgInfo, 0x20);
  RechargeToVip(ann->account, 2);
  EXPECT_EQ(use().usCostPropID, 1);
  const GunStatusBits fury = status();
  EXPECT_EQ(fury.status, 9);
  EXPECT_EQ(fury.gunLevel, 2);
  EXPECT_EQ(use().cMsgInfo, 0x20);
  EXPECT_EQ(ann->account.gems, 5);

  RechargeToVip(ann->account, rules::kViolentTwoVipLevel);
  ann->account.gems = 25;
  skill = 107;
  EXPECT_EQ(use().usCostPropID, 1);
  EXPECT_EQ(status().gunLevel, 3);
  EXPECT_EQ(ann->account.gems, 5) << "its button names the first level's price";
}

TEST_F(FishingTable, UnlockingSkipsRetiredBetsAndEndsWithTheGems) {
  const auto unlock = [&] {
    return Ask<NextUnlockBetRes>(FishMsg::UDP_NEXT_UNLOCK_BET_REQ, FishMsg::UDP_NEXT_UNLOCK_BET_NOTICE,
                                 NextUnlockBetReq{});
  };
  // Enough for one step: the second request fails and must leave the unlocked bet at 200.
  ann->account.gems = 40;
  EXPECT_EQ(unlock().usCurBetValue, 200u);
  EXPECT_EQ(unlock().cResult, 1);
  EXPECT_EQ(ann->account.gunBet, 200);
}

TEST_F(FishingTable, ReliefIsForTheBrokeThreeTimesADay) {
  const auto claim = [&](int64_t gold) {
    // Set anew for each claim, since a granted one adds gold, and relief is refused to whoever has
    // enough.
    ann->account.gold = gold;
    return Ask<ReliefRes>(FishMsg::UDP_RELIEF_REQ, FishMsg::UDP_RELIEF_RES, ReliefReq{}).uiAddMoney > 0;
  };
  EXPECT_FALSE(claim(500));
  for (int i = 0; i < 3; ++i) EXPECT_TRUE(claim(0));
  EXPECT_FALSE(claim(0));
  calendar::SkipADay();
  EXPECT_TRUE(claim(0));
}

}  // namespace
