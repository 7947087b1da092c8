/*
 * Plays through the ranking, the visits and the daily draw by pressing widgets, with a local
 * server behind the client. The server's record, reached through Friendship(), is filled before
 * EnterAquarium, while Me() and pets::Params() are the client's copies. Some tests later change
 * one side alone, to see how the panels act on it. Waits in seconds let requests, tweens and
 * timers run before the next check.
 */
#include "app/CenterServerManage.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/core/Files.h"
#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIDriver.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"
#include "localserver/pets/Friendship.h"
#include "localserver/pets/Neighbours.h"
#include "pets/friends/PortraitLoader.h"
#include "pets/friends/ZQ_FPFriendLottPanel.h"
#include "pets/friends/ZQ_FPFriendPanel.h"
#include "pets/friends/ZQ_FPRankingListPanel.h"
#include "pets/hud/StatusInfo.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;

class PetFriends : public BeforeAquarium {
 protected:
  static ZQ_FPRankingListPanel& Drawer() { return *Panels().m_pFPRankingListPanel; }
  static ZQ_FPFriendLottPanel& Draw() { return *Panels().m_pFPFriendLottPanel; }
  localserver::AquariumFriendship& Friendship() { return user.account.Get<localserver::AquariumFriendship>(); }
};

TEST_F(PetFriends, TheRankingAndTheVisitorsLeadToVisits) {
  SetLevel(3);
  localserver::Account& neighbour = *localserver::AquariumOwners(server).at(2);
  neighbour.nickName = "住在珊瑚里的姑娘";
  Friendship().visits = {{2, neighbour.id, pets::kHelpFeed}, {1, neighbour.id + 2, pets::kHelpHarvest}};
  EnterAquarium();
  PressAndWait("arrow_btn");
  RunSeconds(1);
  EXPECT_FALSE(Shows("shiptask_btn"));
  EXPECT_EQ(TextOf("single_charm_1/name_lab"), "住在珊瑚里...");
  // The first three places have a medal. The row with index 3 is place 4, the first to show a
  // number.
  EXPECT_EQ(TextOf("single_charm_3/icon_lab"), "4");
  PressAndWait("single_charm_0/visit_btn");
  EXPECT_EQ(TextOf("owner/rank_lab"), "1");
  // Nobody ranks above the first owner, so there is no neighbour to the left.
  EXPECT_FALSE(CanPress("buttons/left_btn"));
  for (const char* shown : {"buttons/left_btn", "owner/back", "friendly_degree_slider", "energy_slider"}) {
    const Vec2 place = Camera::ForLayer(kUILayer)->WorldToScreenPoint(Find(shown)->Position());
    EXPECT_TRUE(UIEventRouter::HitAt(place)) << "a press on " << shown << " would help the pet behind it";
  }
  EXPECT_FALSE(Shows("message_btn"));
  // PortraitLoader logs this when it finds the portrait's file already kept and reads it instead
  // of downloading.
  EXPECT_TRUE(Logged("文件已存在"));

  PressAndWait("tourist_btn");
  RunSeconds(0.6);
  SavePicture("pets_visitors");
  EXPECT_EQ(TextOf("single_record_0/op_lab"), "拜访了您的水族箱,帮您喂食了一些鱼儿!");
  PressAndWait("single_record_0/visit_btn");
  EXPECT_EQ(Me().m_iCurVisitUserId, neighbour.id);
  EXPECT_EQ(TextOf("owner/help_lab"), "10");
  Press("friend_btn");
  PressAndWait("fish_food_btn");
  Settle();
  // How many pets get fed isn't fixed here, so the expected number comes from the server's own
  // record. The check against 10 makes sure that at least one help was counted.
  const std::string helpsLeft = std::to_string(10 - Friendship().HelpedToday(neighbour.id).size());
  EXPECT_NE(helpsLeft, "10");
  EXPECT_EQ(TextOf("owner/help_lab"), helpsLeft);
  EXPECT_EQ(TextOf("single_friend_1/help_lab"), helpsLeft);
  SavePicture("pets_friends");
  const auto anySignCalls = [] {
    return std::ranges::any_of(Panels().m_pFPFishInfoPanel->m_dicPetStatus,
                               [](const auto& sign) { return sign.second->m_obj->ActiveSelf(); });
  };
  EXPECT_TRUE(anySignCalls());
  // Having no energy leaves the signs on; it takes a used-up allowance, 10 helps of 10, to remove
  // them.
  Me().m_iEnergy = 0;
  RunSeconds(0.1);
  EXPECT_TRUE(anySignCalls());
  ZQ_GlobalData::m_mapFriendInfoDetail.at(neighbour.id)->iOperationTimes = 10;
  RunSeconds(0.1);
  EXPECT_FALSE(anySignCalls()) << "this friend has had all the help of the day";

  Input::FeedPointer(UIDriver::PointOn("single_friend_1/help_spr"), false);
  RunSeconds(0.26);  // a resting pointer isn't looked for again before the drawer is shut
  EXPECT_TRUE(Shows("single_friend_1/help_tips_spr"));
  Strike(Key::Back);  // folds the drawer
  RunSeconds(0.5);
  PressAndWait("buttons/return_btn");
  ExpectAgreement();
  EXPECT_TRUE(CanPress("shiptask_btn"));
  PressAndWait("arrow_btn");
  // The drawer was folded while the pointer still rested on the sprite, so the tip must not come
  // back with it.
  EXPECT_FALSE(Shows("single_friend_1/help_tips_spr"));
}

TEST_F(PetFriends, TheRankingLeadsToTheOwnAquariumAsToAnyOther) {
  EnterAquarium();
  PressAndWait("arrow_btn");
  RunSeconds(1);
  const std::vector<AquariumRank>& ranking = pets::Params().m_listAquariumRank;
  // The steps go to the player's own place, to the one before it and back. They need an owner
  // ranked above the player, as own - 1 is looked up too.
  const int own = std::ranges::find(ranking, user.account.id, &AquariumRank::iUserId) - ranking.begin();
  const std::pair<std::string, int> steps[] = {
      {fmt::format("single_charm_{}/visit_btn", own), own}, {"buttons/left_btn", own - 1}, {"buttons/right_btn", own}};
  for (const auto& [button, place] : steps) {
    PressAndWait(button);
    EXPECT_EQ(Me().m_iCurVisitUserId, ranking.at(place).iUserId) << button;
  }
  PressAndWait("buttons/return_btn");
  ExpectAgreement();
}

TEST_F(PetFriends, ALongListKeepsOnlyNearRowsActiveAndReusesThem) {
  EnterAquarium();
  std::vector<AquariumRank>& ranking = pets::Params().m_listAquariumRank;
  // Each entry points at an HTML page instead of a picture, and has a charm below 0, which its row
  // must show as 0.
  ranking.assign(
      30, {.iUserId = 77, .iCharm = -3, .szIconUrl = CenterServerManage::ServerUrl + "/notice/aquariumNotice.html"});
  CenterServerManage::m_urlWebFriendUrl += "/nowhere";
  PressAndWait("arrow_btn");
  RunSeconds(1.2);
  EXPECT_EQ(TextOf("single_charm_0/charm_lab"), "0");
  EXPECT_FALSE(files::Read(PortraitLoader::FileOf(77)));  // what is no picture isn't kept
  EXPECT_TRUE(Drawer().m_bFriendSendMsg);                 // and friends that failed aren't asked for again
  EXPECT_FALSE(Shows("loading_tex"));
  EXPECT_FALSE(Find("single_charm_8")->ActiveSelf());

  // Drags the lowest row that can be pressed upwards until the last one is reached. The limit of
  // 12 ends the loop if the list doesn't scroll.
  for (int drags = 0; drags < 12 && !CanPress("single_charm_29/visit_btn"); ++drags) {
    int lowest = 29;
    while (!CanPress(fmt::format("single_charm_{}/visit_btn", lowest))) --lowest;
    Drag(fmt::format("single_charm_{}/visit_btn", lowest), {0, 300});
    RunSeconds(0.3);
  }
  EXPECT_TRUE(CanPress("single_charm_29/visit_btn"));
  EXPECT_FALSE(Find("single_charm_0")->ActiveSelf());

  // A shorter ranking switches the surplus rows off but keeps all 30 row objects.
  ranking.resize(3);
  Drawer().RefreshCharmRankInfo();
  EXPECT_EQ(Drawer().m_listShowCharmRankInfo.size(), 30);
  EXPECT_TRUE(Find("single_charm_2")->ActiveSelf());
  EXPECT_FALSE(Find("single_charm_29")->ActiveSelf());
}

TEST_F(PetFriends, TheDrawTurnsToTheServersAwardOnceADay) {
  // Two awards already drawn make day 2 the next, counted from 0, and a degree of 49 is one short
  // of the 50 required.
  Friendship().draws = {{431, 300}, {0, 2000}};
  Friendship().degree = 49;
  EnterAquarium();
  PressAndWait("aquarium_main_part/lott_btn");
  EXPECT_TRUE(Shows("card2_btn/light_spr"));
  SavePicture("pets_draw");
  for (const auto& [card, refusal] : {std::pair{"card1_btn", "你已经抽取奖励哦！"},
                                      {"card4_btn", "暂时还不能抽取这一天的奖励哦!"},
                                      {"card2_btn", "先去帮助好友收集爱心值哦！"}}) {
    Press(card);
    Press("stand/lott_btn");
    EXPECT_EQ(TakeAlert(), refusal);
  }
  // Raises the client's copy alone, so the press passes the panel's own check while the server
  // still holds 49.
  Me().m_iFriendlyDegree = 50;
  Press("stand/lott_btn");
  EXPECT_EQ(TakeAlert(), "转盘启动失败！");

  constexpr int kSlotOfTheWarhead = 4;
  Friendship().degree = 50;
  // Fixes the server's chance, so the wheel has to stop at slot 4, which lies at -(18 + 36 * 4) =
  // -162 degrees.
  server.chance.Of("aquarium draw").Force({kSlotOfTheWarhead});
  PressAndWait("stand/lott_btn");
  PressAndWait("ZQ_FPFriendLottPanel_prefab/close_btn");  // not while it turns
  RunSeconds(9.8);
  // Measured from the wheel's centre, no sideways offset and a positive y mean that the award
  // stopped at the top.
  const Vec3 won = Find("award_table_tex/award_4/award_spr")->Position() - Find("award_table_tex")->Position();
  EXPECT_NEAR(won.x, 0, 0.01);
  EXPECT_GT(won.y, 0);
  ASSERT_TRUE(RunUntil([] { return Shows("prop0/prop_spr"); }));
  EXPECT_EQ(TextOf("prop0/name_lab"), "方天画戟×1");
  ExpectAgreement();

  PressAndWait("aquarium_main_part/lott_btn");
  EXPECT_TRUE(Shows("zhuanpan_mask"));
  // The player's own win goes to the front of the notices, so the first label shows it.
  EXPECT_THAT(TextOf("word_lab_0"), testing::EndsWith("方天画戟1个"));
  Press("stand/lott_btn");
  EXPECT_EQ(TakeAlert(), "今天奖励您已抽取，请明天继续!");
  RunSeconds(4);
  SavePicture("pets_drawn");

  // Today's draw is done, so Display works out day 9 - 1 = 8 and must clamp it to 6, the last
  // card. With three awards left in that row, slot 3 is empty.
  Me().m_iFriendlyLottNum = 9;
  ZQ_AquariumFriendProfiles::m_listAquariumFriendlyLottAttri[6]->listPropID.resize(3);
  Draw().Display();
  EXPECT_TRUE(Shows("card6_btn/light_spr"));
  EXPECT_FALSE(Shows("award_table_tex/award_3/award_spr"));
  Press("ZQ_FPFriendLottPanel_prefab/close_btn");
  Press("stand/lott_btn");  // too late
  EXPECT_EQ(AlertText(), "");
}

}  // namespace
