/*
 * Plays one signed-in player against a test server: requests go out as protocol records or page
 * addresses, and the checks cover both the replies and the state that the server holds. The
 * fixture keeps references to that live state, so a test can set levels, money or props without a
 * request and then see what the next request makes of them. Refused requests go through a helper
 * that also compares the whole account before and after. Time is moved by setting the clock, so
 * waits of minutes or days cost nothing.
 */
#include "localserver/pets/Aquarium.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/core/Clock.h"
#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"
#include "engine/draw/Texture.h"
#include "localserver/pages/Web.h"
#include "localserver/pets/Friendship.h"
#include "localserver/pets/Neighbours.h"
#include "pets/protocol/ShipRecords.h"
#include "pets/protocol/VisitRecords.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "testing/ServerTest.h"

namespace localserver {
namespace {

using Type = ZQ_FPMsgType;

// The first number of a reply when a handler throws `Refusal`. `ChangeOrder` throws with
// `kAquariumRefuses`, yet the client gets 255 here; a 1 comes from handlers that answer with their
// ordinary record.
constexpr int kErrorBlock = 255;

class AquariumServer : public ServerTest {
 protected:
  // The default request is a bare head, for message types that carry no fields.
  template <class Request = LBMsgHeadDef>
  Bytes Ask(int type, const Request& request = {}) {
    return server.Ask(type, XConvert::ToByte(request), user.account.id, user.token);
  }
  // Reads the record at the head of the reply; lists that follow it are left unread. Use `Ask`
  // with a `RecordReader` where they matter.
  template <class Reply, class Request = LBMsgHeadDef>
  Reply ReplyTo(int type, const Request& request = {}) {
    return XConvert::ToObject<Reply>(Ask(type, request));
  }
  // The first number of the reply, which must have changed nothing.
  template <class Request = LBMsgHeadDef>
  int Refusal(int type, const Request& request = {}) {
    server.ledger.Commit();
    const Account before = user.account;
    // Reads one number rather than a record, so that the same helper serves ordinary results and
    // error blocks.
    const int result = RecordReader(Ask(type, request)).template Read<int32_t>();
    EXPECT_TRUE(user.account == before) << type;
    return result;
  }
  // Each entry is a pet, an operation (1 harvests, 0 feeds) and, for feeding, a food and a count:
  // "1_0_386_5_|" gives pet 1 five of food 386. The record count stays 9 however many entries the
  // text has, so these tests rely on the text alone being decisive.
  static AquariumFishOperationReqDef Report(const std::string& text) {
    return {.iRecordNum = 9, .szFishOperationRecords = text};
  }
  // Describes the ship's order, and gives the player what it asks for.
  AquariumShipTaskInfoResDef ProvideGoods() {
    const Bytes reply = Ask(Type::GET_AQUARIUM_SHIP_TASK_INFO);
    RecordReader reader(reply);
    const auto order = reader.Read<AquariumShipTaskInfoResDef>();
    // The goods are the first list after the head, followed by the rewards and the extra, so they
    // can be read without skipping anything.
    for (const FishPetPropInfoDef& good : reader.ReadList<FishPetPropInfoDef>(order.iCostFishTypeNum)) {
      // A pet has to be grown, or `PetsToSpare` passes over it. One is enough for each kind, as
      // `WriteOrder` asks for a single pet of a kind. The `void` gives both branches the same
      // type.
      IsAquariumProp(good.iPropId) ? own.Gain(good) : void(own.Adopt(good.iPropId).record.iFishGrowPeriod = 1);
    }
    return order;
  }
  // Negative seconds turn the clock back. The product is an `int`, which holds about 24 days; the
  // ten days used below make 864,000,000.
  static void Pass(int seconds) { Clock::SetWallMs(Clock::WallMs() + seconds * 1000); }
  HttpAnswer Page(const std::string& path, std::map<std::string, std::string> parameters = {}) {
    // `insert` leaves keys that are already there, so a test can pass a `userToken` of its own and
    // keep it.
    parameters.insert({{"userId", std::to_string(user.account.id)}, {"userToken", user.token}});
    return Pages::Answer(server, {path, parameters});
  }
  std::vector<Account*> Owners() {
    Ask(Type::AQUARIUM_RANK_REQ);
    return AquariumOwners(server);
  }

  // Members are initialised in this order, and the two references below need the user's account.
  // `Aquarium::Of` also gives it a newcomer's belongings before a test begins.
  TestServer::User user = server.NewUser("keeper01");
  Aquarium& own = Aquarium::Of(user.account);
  AquariumFriendship& friendship = user.account.Get<AquariumFriendship>();
};

TEST_F(AquariumServer, ANewcomerCanAffordWhatTheGuideAsks) {
  // The two harvests must come first: they bring the experience for level 2, without which neither
  // the expansion nor pet 154 can be had.
  Ask(Type::AQUARIUM_FISH_OPERATION_REQ, Report("1_1_|2_1_|"));
  EXPECT_EQ(ReplyTo<AquariumExpandResDef>(Type::AQUARIUM_EXPAND_REQ).iCurCapacity, 3);
  Ask(Type::AQUARIUM_SHOP_REQ, AquariumShopReqDef{.iItemID = 154, .iItemNum = 1});
  EXPECT_EQ(own.level, 2);
  EXPECT_EQ(own.KindsInBowl(), (std::vector{150, 150, 154}));
  EXPECT_EQ(own.props, (std::map<int, int>{{386, 10}, {411, 1}, {433, 1}}));

  const auto forGold = ZQ_AquariumExchangeProfiles::getExchangeInfoByGainId(0);
  EXPECT_EQ(forGold, ZQ_AquariumExchangeProfiles::getExchangeInfosByLevel(2).at(2));
  // Plenty of every prop that the exchange costs, so that payment can't be what fails.
  for (const int id : forGold->listCostPropId) own.Gain({id, 50});
  const int64_t gold = user.account.gold;
  Ask(Type::AQUARIUM_SHOP_REQ,
      AquariumShopReqDef{.iItemType = pets::kExchange, .iItemID = forGold->iExchangeId, .iItemNum = 1});
  // Gold belongs to the account and not to the aquarium, so it is measured there.
  EXPECT_EQ(user.account.gold - gold, 50'000);
}

TEST_F(AquariumServer, LoginAwardsRunForSevenDaysAndStartAnewAfterAGap) {
  // Each pair is the days skipped since the last visit and the award expected, counted from 0.
  // Skipping two days falls back to award 0; after six more days in a row the seventh award, 6, is
  // followed by 0 again.
  for (const auto& [days, award] :
       {std::pair{0, 0}, {1, 1}, {2, 0}, {1, 1}, {1, 2}, {1, 3}, {1, 4}, {1, 5}, {1, 6}, {1, 0}}) {
    for (int day = 0; day < days; ++day) calendar::SkipADay();
    const int before = own.money;
    const Bytes reply = Ask(Type::GET_AQUARIUM_INFO);
    ASSERT_EQ(reply.size(), 332u);
    RecordReader reader(reply);
    const auto head = reader.Read<GetAquariumResDef>();
    EXPECT_EQ(head.iContinueLoginNum, award);
    EXPECT_EQ(head.iFishMoney, before + reader.ReadList<FishPetPropInfoDef>(7).at(award).iPropNum);
    // A second entry on the same day leaves out the seven awards: 332 - 276 = 56 bytes, or 8 for
    // each. The money must stay as it was too.
    EXPECT_EQ(Ask(Type::GET_AQUARIUM_INFO).size(), 276u);
    EXPECT_EQ(own.money, head.iFishMoney);
  }
}

TEST_F(AquariumServer, ReportsThatCannotBeTrueChangeNothing) {
  Ask(Type::AQUARIUM_FISH_OPERATION_REQ, Report("1_1_|"));
  // A newcomer's two pets fill the bowl, so this one lands in the warehouse, where it can't be
  // fed.
  const int stored = own.Adopt(150).record.iUId;
  // Among these are a harvest from a pet that is hungry again, an unknown pet, an unknown
  // operation, counts that are too large or negative, a thing that isn't food, a meal for a pet
  // that is still ripe, and text that doesn't parse.
  for (const char* text : {"1_1_|", "9_1_|", "2_2_|", "2_1_386_|", "1_0_386_11_|", "1_0_387_1_|", "1_0_411_1_|",
                           "1_0_386_-1_|", "2_0_386_1_|", "x|_|", ""}) {
    // The reply is 0 even for a report that is ignored, so the real check is the comparison of
    // accounts inside `Refusal`.
    EXPECT_EQ(Refusal(Type::AQUARIUM_FISH_OPERATION_REQ, Report(text)), 0) << text;
  }
  EXPECT_EQ(Refusal(Type::AQUARIUM_FISH_OPERATION_REQ, Report(fmt::format("{}_0_386_1_|", stored))), 0);

  // An entry that can't be true is dropped by itself; the feeding after it still counts.
  Ask(Type::AQUARIUM_FISH_OPERATION_REQ, Report("9_1_|1_0_386_5_|"));
  EXPECT_EQ(own.Held(386), 8);
  // The food takes 180 seconds and the server allows 15 of slack, so a harvest counts from 165 on.
  // At 163 it is too early, and two seconds later it is accepted.
  Pass(180 - kAquariumSlackSeconds - 2);
  EXPECT_EQ(Refusal(Type::AQUARIUM_FISH_OPERATION_REQ, Report("1_1_|")), 0);
  Pass(2);
  Ask(Type::AQUARIUM_FISH_OPERATION_REQ, Report("1_1_|"));
  EXPECT_EQ(own.Find(1)->record.iFishGrowPeriod, 1);
}

TEST_F(AquariumServer, NothingIsSoldBeyondLevelMoneyOrRoom) {
  using namespace pets;
  const auto refuses = [&](int kind, int id, int count) {
    return Refusal(Type::AQUARIUM_SHOP_REQ, AquariumShopReqDef{.iItemType = kind, .iItemID = id, .iItemNum = count}) ==
           1;
  };
  EXPECT_TRUE(refuses(kBuyPet, 150, 3));
  EXPECT_TRUE(refuses(kBuyFood, 386, 3));
  EXPECT_TRUE(refuses(kExchange, 1, 1));
  // With a million in hand, the refusals that follow can't be for want of money.
  own.money = 1'000'000;
  own.props[386] = 9995;
  for (const auto& [kind, id, count] : {std::tuple<int, int, int>{kBuyPet, 154, 1},
                                        {kBuyPet, 181, 1},
                                        {kBuyPet, 999, 1},
                                        {kBuyPet, 150, 5},
                                        {kBuyPet, 150, 0},
                                        {kBuyFood, 387, -1},
                                        {kBuyFood, 387, 100},
                                        {kBuyFood, 386, 1},
                                        {kBuyFood, 411, 1},
                                        {kExchange, 0, 1},
                                        {3, 150, 1}}) {
    EXPECT_TRUE(refuses(kind, id, count)) << kind << " " << id << " " << count;
  }
  // Here the level is too low although the money would do; below, the level is enough and the
  // money is short.
  EXPECT_EQ(Refusal(Type::AQUARIUM_EXPAND_REQ), 1);
  own.level = 2;
  own.money = 99;
  EXPECT_EQ(Refusal(Type::AQUARIUM_EXPAND_REQ), 1);

  const int stored = own.Adopt(150).record.iUId;
  // These include moves to where the pet already is, a move into the full bowl, and a pet that
  // doesn't exist.
  for (const auto& [petId, move] : {std::pair<int, int>{1, kToWarehouse},
                                    {1, kToBowl},
                                    {1, kSell},
                                    {stored, kToBowl},
                                    {stored, kToWarehouse},
                                    {stored, 3},
                                    {stored, -1},
                                    {9, kSell}}) {
    EXPECT_EQ(Refusal(Type::AQUARIUM_FISH_MOVE_REQ, AquariumFishMoveReqDef{.iFishSeqId = petId, .iMoveType = move}), 1);
  }
}

TEST_F(AquariumServer, TheShipTakesAWholeOrderOnlyWhileItIsIn) {
  own.level = 12;
  own.money = 100'000;
  const AquariumShipTaskInfoResDef order = ProvideGoods();
  // At level 12 an order has 1 + 12 / 4 = 4 goods, which is also the most it can have.
  ASSERT_EQ(order.iCostFishTypeNum, 4);
  // 431 is the fish money, the first reward of every order, so this choice is valid whichever gems
  // were drawn.
  const AquariumShipTaskFinishReqDef delivery{.iTaskID = order.iTaskID, .iChosenPropID = 431};
  EXPECT_EQ(Refusal(Type::AQUARIUM_SHIP_TASK_FINISH, delivery), 1);

  // Twenty seconds after arrival is past the slack of 15, within which the order could still be
  // changed.
  Pass(order.iBeginLeftTime + 20);
  EXPECT_EQ(Refusal(Type::AQUARIUM_SHIP_TASK_REFRESH), kErrorBlock);
  EXPECT_EQ(Refusal(Type::AQUARIUM_SHIP_TASK_FINISH, AquariumShipTaskFinishReqDef{.iTaskID = 1, .iChosenPropID = 607}),
            1);
  // One good short must stop the whole delivery, with the other pets and props left in place. This
  // needs a pet among the goods, since the last one adopted is made young again.
  own.kept.back().record.iFishGrowPeriod = 0;
  EXPECT_EQ(Refusal(Type::AQUARIUM_SHIP_TASK_FINISH, delivery), 1);
  own.kept.back().record.iFishGrowPeriod = 1;
  const auto next = ReplyTo<AquariumShipTaskFinishResDef>(Type::AQUARIUM_SHIP_TASK_FINISH, delivery);
  EXPECT_EQ(next.iNewTaskId, 2);
  // What is left is the newcomer's own two pets and one kind of prop: exactly the goods were
  // taken.
  EXPECT_EQ(own.kept.size(), 2u);
  EXPECT_EQ(own.props.size(), 1u);
  // The same delivery sent twice names order 1 while order 2 is under way.
  EXPECT_EQ(Refusal(Type::AQUARIUM_SHIP_TASK_FINISH, delivery), 1);

  // The three changes cost 200, 400 and 600, well within the money set above, so the next refusal
  // is for the count.
  for (int change = 0; change < next.iLeftRefreshTimes; ++change) Ask(Type::AQUARIUM_SHIP_TASK_REFRESH);
  EXPECT_EQ(Refusal(Type::AQUARIUM_SHIP_TASK_REFRESH), kErrorBlock);
  // The sum, 600 + 108,000 seconds, ends exactly when the ship leaves, and at that second
  // `DescribeOrder` already sends the next one.
  Pass(next.iBeginLeftTime + next.iEndLeftTime);
  EXPECT_EQ(ReplyTo<AquariumShipTaskInfoResDef>(Type::GET_AQUARIUM_SHIP_TASK_INFO).iTaskID, 3);
}

TEST_F(AquariumServer, TheShipOffersNoGemWhoseStackIsFull) {
  own.level = 12;
  own.money = 100'000;
  server.chance.Of("aquarium").ForceAlways(2);  // gems beside the money
  const AquariumShipTaskInfoResDef order = ProvideGoods();
  EXPECT_EQ(order.iGainPropTypeNum, 3);
  // A gem reward is as many as the order has goods, here 4, and a stack holds 99. 96 + 4 is too
  // many, while the 95 set further down just fits.
  for (const int gem : {433, 434, 435, 436}) own.props[gem] = 96;
  const auto offered = [&] {
    return ReplyTo<AquariumShipTaskInfoResDef>(Type::GET_AQUARIUM_SHIP_TASK_INFO).iGainPropTypeNum;
  };
  EXPECT_EQ(offered(), 1);
  Pass(order.iBeginLeftTime);
  const AquariumShipTaskFinishReqDef delivery{.iTaskID = order.iTaskID, .iChosenPropID = 431};
  EXPECT_EQ(ReplyTo<AquariumShipTaskFinishResDef>(Type::AQUARIUM_SHIP_TASK_FINISH, delivery).iGainPropTypeNum, 1);
  EXPECT_EQ(ReplyTo<AquariumShipTaskRefreshResDef>(Type::AQUARIUM_SHIP_TASK_REFRESH).iGainPropTypeNum, 1);
  for (const int gem : {433, 434, 435, 436}) own.props[gem] = 95;
  // `OfferTo` filters a copy, so the gems were hidden and not lost: they return once there is
  // room.
  EXPECT_EQ(offered(), 3);
}

TEST_F(AquariumServer, WhatBeganWhileTheClockWasAheadNeedNotWaitForThatDay) {
  constexpr int kTenDays = 10 * 24 * 60 * 60, kLongestWait = 15 * 60;
  own.level = 12;
  // Does everything that leaves a date behind: the login, the draw and the ship. The draw needs a
  // full degree each time.
  const auto visit = [&] {
    EXPECT_EQ(ReplyTo<GetAquariumResDef>(Type::GET_AQUARIUM_INFO).iIsFirstLogin, 1);
    Ask(Type::GET_AQUARIUM_PROP_AND_FISH_INFO, GetPropAndFishPetReqDef{});
    friendship.degree = 50;
    EXPECT_EQ(ReplyTo<AquariumFriendlyLottResDef>(Type::AQUARIUM_FRIENDLY_LOTT_REQ).iResult, 0);
    return ReplyTo<AquariumShipTaskInfoResDef>(Type::GET_AQUARIUM_SHIP_TASK_INFO).iBeginLeftTime;
  };
  Pass(kTenDays);
  const int untilShip = visit();
  // Fed while the clock is ahead, so its ripening is dated ten days too late once the clock goes
  // back.
  own.Find(1)->EatItsFill();
  Pass(-kTenDays);
  // `DescribeOrder` caps the arrival at a full sailing time from now, so the second visit sees the
  // same wait as the first.
  EXPECT_EQ(visit(), untilShip);
  Pass(kLongestWait);
  EXPECT_TRUE(own.Find(1)->IsRipe());
}

TEST_F(AquariumServer, AFriendGetsTenHelpsADayAndEachPetOne) {
  Ask(Type::GET_AQUARIUM_INFO);
  Account& neighbour = *Owners().at(1);
  // Chooses the help that suits the pet at the moment of the call, so asking again after a harvest
  // requests a feeding.
  const auto helpFor = [&](const KeptPet& pet) {
    return AquariumFriendOperationReqDef{.iFriendUserId = neighbour.id,
                                         .iFishSeqId = pet.record.iUId,
                                         .iOperationType = pet.IsHungry() ? pets::kHelpFeed : pets::kHelpHarvest,
                                         .iFoodId = 386,
                                         .iFoodNum = 1};
  };
  const std::vector<KeptPet>& theirs = Aquarium::Of(neighbour).kept;
  AquariumFriendOperationReqDef wrong = helpFor(theirs[0]);
  // The sum of both kinds less the right one gives the other: feeding for a ripe pet, harvesting
  // for a hungry one.
  wrong.iOperationType = pets::kHelpFeed + pets::kHelpHarvest - wrong.iOperationType;
  EXPECT_EQ(Refusal(Type::AQUARIUM_FRIEND_OPERATION_REQ, wrong), kErrorBlock);
  const AquariumFriendOperationReqDef selfish{
      .iFriendUserId = user.account.id, .iFishSeqId = 1, .iOperationType = pets::kHelpHarvest};
  EXPECT_EQ(Refusal(Type::AQUARIUM_FRIEND_OPERATION_REQ, selfish), kErrorBlock);

  for (int i = 0; i < 10; ++i) {
    EXPECT_EQ(ReplyTo<AquariumFriendOperationResDef>(Type::AQUARIUM_FRIEND_OPERATION_REQ, helpFor(theirs[i])).iResult,
              0);
    EXPECT_EQ(Refusal(Type::AQUARIUM_FRIEND_OPERATION_REQ, helpFor(theirs[i])), kErrorBlock);
  }
  // This pet has had no help yet, so it is the day's limit of ten that refuses.
  EXPECT_EQ(Refusal(Type::AQUARIUM_FRIEND_OPERATION_REQ, helpFor(theirs[10])), kErrorBlock);
  EXPECT_EQ(std::tuple(friendship.degree, friendship.energy, own.Held(386)), std::tuple(10, 20, 5));
  EXPECT_TRUE(Page("/friend/getAquariumOperationInfo.do").body.starts_with(fmt::format("{},10|", neighbour.id)));
  EXPECT_EQ(neighbour.Get<AquariumFriendship>().visits.at(0).visitorId, user.account.id);

  own.level = 4;
  own.experience = 299;
  calendar::SkipADay();
  Ask(Type::GET_AQUARIUM_INFO);
  EXPECT_EQ(own.level, 4);  // a neighbour's harvest is enough for the fifth, which waits until the player sees it come
  EXPECT_GE(own.experience, 300);
  // Helping is something the player sees, so now the waiting level may come.
  EXPECT_EQ(ReplyTo<AquariumFriendOperationResDef>(Type::AQUARIUM_FRIEND_OPERATION_REQ, helpFor(theirs[0])).iResult, 0);
  EXPECT_EQ(friendship.energy, 29);
  EXPECT_EQ(own.level, 5);
  EXPECT_EQ(ReplyTo<GetAquariumFriendRecordResDef>(Type::GET_AQUARIUM_FRIEND_RECORD_REQ).iRecordNum, 1);
}

TEST_F(AquariumServer, TheDrawTakesAFullHeartOnceADayAndStartsAnewAfterSeven) {
  constexpr int kSlotOfTheWarhead = 4;
  friendship.degree = 49;
  EXPECT_EQ(Refusal(Type::AQUARIUM_FRIENDLY_LOTT_REQ), 1);
  server.chance.Of("aquarium draw").ForceAlways(kSlotOfTheWarhead);
  for (const int award : {607, 607, 607, 607, 607, 607, 608, 607}) {
    friendship.degree = 50;
    EXPECT_EQ(ReplyTo<AquariumFriendlyLottResDef>(Type::AQUARIUM_FRIENDLY_LOTT_REQ).iAwardId, award);
    // Checks that the draw emptied the heart and fills it again at once, so that the next refusal
    // can only be for the second draw of the day.
    EXPECT_EQ(std::exchange(friendship.degree, 50), 0);
    EXPECT_EQ(Refusal(Type::AQUARIUM_FRIENDLY_LOTT_REQ), 1);
    calendar::SkipADay();
  }
  // The warhead goes to the account's props. Seven of the eight draws gave it; the seventh day
  // gave 608 instead.
  EXPECT_EQ(user.account.PropCount(607), 7);
  EXPECT_EQ(ReplyTo<GetAquariumFriendLottNoticeResDef>(Type::GET_AQUARIUM_FRIEND_LOTT_NOTICE).iNoticeNum, 8);
  const Bytes entry = Ask(Type::GET_AQUARIUM_INFO);
  // The extra record closes the reply, so it is read from the end, whatever lists come before it.
  const auto extra = RecordReader(entry, entry.size() - sizeof(AquariumExtraInfo)).Read<AquariumExtraInfo>();
  // The eighth draw began a new round, so the record holds that one alone. The status is 0 because
  // another day has passed since.
  EXPECT_EQ(extra.szFriendlyLottRecord.Get(), "607-1");
  EXPECT_EQ(extra.iFriendlyLottStatus, 0);

  for (const auto& day : ZQ_AquariumFriendProfiles::m_listAquariumFriendlyLottAttri) {
    std::set<std::pair<int, int>> awards;  // the wheel finds its slot by both
    for (size_t i = 0; i < day->listPropID.size(); ++i) awards.emplace(day->listPropID[i], day->listPropNum.at(i));
    EXPECT_EQ(awards.size(), 10u);
  }
}

TEST_F(AquariumServer, TheDrawGivesNothingWhoseStackIsFull) {
  const std::map<int, int> full = {{412, 999}, {414, 999}, {433, 99}};
  own.props = full;
  for (int draw = 0; draw < 60; ++draw) {
    // Replacing the whole friendship also clears the mark of today's draw, which allows sixty
    // draws without skipping days.
    friendship = {.degree = 50};
    const int award = ReplyTo<AquariumFriendlyLottResDef>(Type::AQUARIUM_FRIENDLY_LOTT_REQ).iAwardId;
    EXPECT_FALSE(full.contains(award)) << award;
  }
}

TEST_F(AquariumServer, ThePagesListFriendsWithPortraitsForTheirUserOnly) {
  server.NewUser("fisher01");  // who has no aquarium
  const std::vector<std::string> friends = str::Split(Page("/friend/getFriendInfoBase.do").body, '|');
  // The user added above isn't among them.
  ASSERT_EQ(friends.size(), 6u);
  const std::vector<std::string> first = str::Split(friends[0], ',');
  EXPECT_EQ(first.at(1), "深海船长");
  EXPECT_TRUE(Page("/friend/getAquariumInfo.do").body.starts_with(first.at(3) + ",12,"));
  // The third field of a friend is the portrait's address, and its number follows the equals sign.
  const std::string portrait = Page("/friend/portrait.png", {{"number", str::Split(first.at(2), '=').at(1)}}).body;
  EXPECT_EQ(Texture::Decode(portrait)->Size(), Vec2(100, 100));
  EXPECT_EQ(Page("/friend/portrait.png", {{"number", "../x"}}).status, 404);
  EXPECT_EQ(Page("/friend/getAquariumInfo.do", {{"userToken", "guess"}}).status, 403);

  // The page is hexadecimal text around packed records: a count, then for each notice a head with
  // the length of its text, and the text.
  const std::string notices = hex::Decode(Page("/notice/aquariumNotice.html").body).value();
  RecordReader reader(AsBytes(notices));
  for (int left = reader.Read<AquariumNoticeInfo>().iNoticeNum; left > 0; --left) {
    EXPECT_FALSE(reader.ReadText(reader.Read<AquariumNoticeContent>().iContentLen).empty());
  }
  // Nothing may remain, which shows that the count and the lengths agree with what was written.
  EXPECT_EQ(reader.Left(), 0u);
}

}  // namespace
}  // namespace localserver
