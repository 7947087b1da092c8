/*
 * Seats ann in a power room of a test server, where play costs energy instead of gold, and checks
 * what the room's requests do to her account. Requests go out as fish messages, two frames let the
 * server answer, and the reply is then taken from the guest. Energy, gold and props are also set
 * directly on the account, so that each limit is met exactly. The steps within a test build on one
 * another, so their order matters.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "data/rules/PowerRooms.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "testing/Guest.h"

namespace {

using namespace localserver;

constexpr int kMap = 604, kMapsType = 4;
constexpr int64_t kMapsWorth = 5'000'000;

class PowerRoomServer : public ServerTest {
 protected:
  TestServer::User WithEnergy(const std::string& name, int64_t energy) {
    const TestServer::User user = server.NewUser(name);
    user.account.gunBet = 2000;
    user.account.energy = energy;
    return user;
  }
  // The reply is looked for under the request's own type, so this suits only messages that are
  // answered that way.
  template <class Reply, class Request>
  static Reply Ask(Guest& guest, int type, const Request& request) {
    guest.fish.Send(type, request);
    RunFrames(2);
    return guest.fish.Take<Reply>(type);
  }
  // The result is in the low four bits of cPosAndErr, so the rest is masked off before comparing.
  static int Exchange(Guest& guest, uint8_t type) {
    return Ask<PetEnergyCrgeResDef>(guest, FishMsg::UDP_PET_ENERGY_CRGE_REQ, PetEnergyCrgeReqDef{.cType = type})
               .cPosAndErr &
           0xF;
  }

  Guest ann{server, WithEnergy("ann", 700), ROOM_PARTY};
};

TEST_F(PowerRoomServer, BetsGoByTheirIndexAndANewcomerLearnsOfEverySeat) {
  // Compares the whole byte, which works because ann has seat 0: a success leaves it 0.
  const auto change = [&](uint8_t index) {
    return Ask<ChangePetBetReqDef>(ann, FishMsg::UDP_CHANGE_PET_BET_REQ, ChangePetBetReqDef{.cChangeBet = index})
        .cPosAndErr;
  };
  EXPECT_EQ(change(9), 0);
  // The table's size is the first index beyond its end.
  EXPECT_NE(change(rules::kPowerBets.size()), 0);
  EXPECT_EQ(Ask<ChangeBetReq>(ann, FishMsg::UDP_CHANGE_BET_REQ, ChangeBetReq{.cBetValue = 1000}).cBetValue, 0u);

  Guest bob(server, WithEnergy("bob", 5), ROOM_PARTY);
  const auto seats = bob.fish.Take<PetEnergyInfoNoticeDef>(FishMsg::UDP_PET_ENERGY_INFO_NOTICE);
  EXPECT_EQ(seats.cNewPos, 1);
  EXPECT_THAT(seats.iPetMoneyLow, testing::ElementsAre(700, 5, 0, 0));
  // The notice carries indices into kPowerBets and not the bets, so each is looked up first.
  EXPECT_EQ(rules::kPowerBets.at(seats.cPetCurBet[0]), 10);
  EXPECT_EQ(rules::kPowerBets.at(seats.cPetMinBet[1]), 1000);
  EXPECT_EQ(rules::kPowerBets.at(seats.cPetMaxBet[1]), 2000);
}

TEST_F(PowerRoomServer, APropBecomesEnergyUpToTheLimitAndOnlyInAPowerRoom) {
  EXPECT_EQ(Exchange(ann, kMapsType), rules::kNoPropToExchange);
  Grant(ann.account, kMap, 2);
  EXPECT_EQ(Exchange(ann, 0), rules::kNoSuchExchange);
  EXPECT_EQ(Exchange(ann, 5), rules::kNoSuchExchange);
  // One map is worth exactly what is missing, so the first exchange lands on the limit and the
  // second is refused, which leaves one of the two maps.
  ann.account.energy = rules::kMostEnergyInARoom - kMapsWorth;
  EXPECT_EQ(Exchange(ann, kMapsType), rules::kExchanged);
  EXPECT_EQ(Exchange(ann, kMapsType), rules::kEnergyAtItsLimit);
  EXPECT_EQ(std::pair(ann.account.energy, ann.account.PropCount(kMap)), std::pair(rules::kMostEnergyInARoom, 1));

  EXPECT_TRUE(MayEnter(ann.account, ROOM_PARTY));
  // The limit itself still lets her in, one more does not.
  ++ann.account.energy;
  EXPECT_FALSE(MayEnter(ann.account, ROOM_PARTY));

  Guest bob(server, "bob");
  Grant(bob.account, kMap, 1);
  // Bob holds a map and asks for the type that worked for ann, so only his room can be the reason.
  EXPECT_EQ(Exchange(bob, kMapsType), rules::kNoSuchExchange);
}

TEST_F(PowerRoomServer, EnergyBuysThosePropsBackAtTheSamePrice) {
  const auto buy = [&](int16_t prop, int16_t count) {
    const EnergyPropExchangeReq request{.usPropID = prop, .usPropNum = count};
    return Ask<EnergyPropExchangeRes>(ann, ZQ_GameMsgType::UDP_ZQ_UNION_MSG, request).cResult;
  };
  // That is 9,999,999: two maps would cost 10,000,000, and one leaves 4,999,999.
  ann.account.energy = 2 * kMapsWorth - 1;
  EXPECT_EQ(buy(606, 1), 1);
  EXPECT_EQ(buy(kMap, -1), 1);
  EXPECT_EQ(buy(kMap, 2), 2);
  // So many cost more than she has as well, so the 3 shows that the limit on the count is checked
  // before the price.
  EXPECT_EQ(buy(kMap, ZQ_PropManage::GetPropMaxNum(kMap) + 1), 3);
  EXPECT_EQ(buy(kMap, 1), 0);
  EXPECT_EQ(std::pair(ann.account.energy, ann.account.PropCount(kMap)), std::pair(kMapsWorth - 1, 1));
}

TEST_F(PowerRoomServer, APlayerIsBrokeWithoutEnergyWhateverItsGoldAndGetsNoRelief) {
  const auto isBroke = [&] {
    ann.fish.Send(FishMsg::UDP_BROKE_REQ, BrokeReq{});
    RunFrames(2);
    // An answer of any content means broke; silence means that she can play on.
    return ann.fish.TakeBytes(FishMsg::UDP_BROKE_REQ).has_value();
  };
  ann.account.energy = 0;
  EXPECT_TRUE(isBroke());
  ann.account.energy = 1;
  ann.account.gold = 0;
  EXPECT_FALSE(isBroke());
  ann.fish.Send(FishMsg::UDP_RELIEF_REQ, BrokeReq{});
  RunFrames(2);
  EXPECT_EQ(ann.fish.Take<ReliefRes>(FishMsg::UDP_RELIEF_RES).cReliefType, ReliefRes::kNotEntitled);
}

}  // namespace
