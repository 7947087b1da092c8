/*
 * Checks in a running room that announcements of fish appear one after another and that skipped or
 * blocked ones don't hold up the rest. The fixture stops the creation of fish, so that the events
 * come from the tests themselves. Each test dispatches its events, lets the room run for some
 * seconds and looks at what is visible. The waiting times depend on the delays and clip lengths of
 * the panels and must change with them.
 */
#include "room/fish/coming/ShowFishComeManager.h"

#include "engine/widgets/UISprite.h"
#include "events/EventUtils.h"
#include "net/InsideMsgUtil.h"
#include "room/fish/coming/FishComingManager.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "testing/InRoom.h"

namespace {

using namespace EventTypes;

constexpr int kGoldenShark = 49;
constexpr int kOrca = 50;
constexpr const char* kCommon = "ZQ_SuperFishComePanel";
// How long the common panel stays up. The test of turns looks 0.2 seconds before and after this
// moment.
constexpr double kCommonSeconds = 3.9;
const ShowFishUIPanelEvent kSpecial{.uiType = 1, .delayHide = 0.5f, .panelName = "ZQ_ErlangShenTransfer"};

class FishArrivals : public InRoom {
 protected:
  void SetUp() override {
    InRoom::SetUp();
    Driver().m_fishContain->m_bNeedStopFishCreate = true;
    // A panel left from before would keep the first request of a test waiting.
    ASSERT_TRUE(RunUntil([] { return !Manager()._curPanel; }));
  }
  static ShowFishComeManager& Manager() { return *Find<ShowFishComeManager>("ShowFishComeManager"); }
};

TEST_F(FishArrivals, AFishGetsOneBanner) {
  EventUtils::Dispatch(CreateFishEvent{.FishID = kOrca});
  EXPECT_FALSE(Manager()._curPanel);
  EventUtils::Dispatch(CreateFishEvent{.FishID = kGoldenShark});
  RunSeconds(1);
  SavePicture("banners");
  EXPECT_EQ(TextOf("banner/name_lab"), "黄金鲨现身");
  EXPECT_EQ(TextOf("banner/bet_lab"), "100");
  // The banner that is showing has already left the queue.
  EXPECT_FALSE(Main().FishComingManager()->ContainsFishID(kGoldenShark));
}

TEST_F(FishArrivals, RequestsTakeTurnsAndAnUnlistedFishIsSkipped) {
  const ShowFishUIPanelEvent shark{.fishType = kGoldenShark};
  // Fish 1 is unlisted and must take no time: the shark still shows at 3.7 seconds, the special
  // panel at 4.1, and the shark again at 8.6.
  for (const auto& request : {shark, {.fishType = 1}, kSpecial, shark}) EventUtils::Dispatch(request);
  RunSeconds(kCommonSeconds - 0.2);
  EXPECT_TRUE(Shows(kCommon) && !Shows(kSpecial.panelName));
  RunSeconds(0.4);
  EXPECT_TRUE(!Shows(kCommon) && Shows(kSpecial.panelName));
  RunSeconds(4.5);  // its clip and its delay
  EXPECT_TRUE(Shows(kCommon) && !Shows(kSpecial.panelName));
}

TEST_F(FishArrivals, ABlockDropsComingPanelsOnly) {
  EventUtils::Dispatch(BlockUIPopUpEvent{true});
  EventUtils::Dispatch(ShowFishUIPanelEvent{.fishType = kGoldenShark});
  // No time passes between the events and these checks, so they also require that the listeners
  // run within Dispatch.
  EXPECT_FALSE(Shows(kCommon));
  EXPECT_TRUE(Manager()._needShowData.empty());
  EventUtils::Dispatch(kSpecial);
  EXPECT_TRUE(Shows(kSpecial.panelName));
}

TEST_F(FishArrivals, ThePotOfGoldTakesItsTurnWithABannerOfItsOwn) {
  constexpr const char* kPotBanner = "ZQ_BossCornucopiaComingPanel/boss";
  constexpr const char* kWheelBanner = "banner/words";
  // The repeated fish shows that one ID can wait twice and that its banner opens a second time.
  for (const int fish : {178, 176, 178}) EventUtils::Dispatch(CreateFishEvent{.FishID = fish});
  RunSeconds(1);
  EXPECT_TRUE(Shows(kWheelBanner) && !Shows(kPotBanner));
  ASSERT_TRUE(RunUntil([&] { return Shows(kPotBanner); }));
  // The pot's banner must still be up after 3 seconds and have given way after 4.5.
  RunSeconds(3);
  EXPECT_TRUE(Shows(kPotBanner) && !Shows(kWheelBanner));
  RunSeconds(1.5);
  EXPECT_TRUE(!Shows(kPotBanner) && Shows(kWheelBanner));
}

TEST_F(FishArrivals, NoticesTakeTurns) {
  for (const int fish : {890, 28, kGoldenShark}) {
    InsideMsgUtil::SendInsideMsg("speFishComing", fish, Params().m_strFishChildKey);
  }
  // Fish 28 is up after one second although 890 was sent first, so 890 takes no turn. The shark
  // follows by 5.2 seconds, and at 8.7 nothing is left.
  RunSeconds(1);
  SavePicture("notice");
  const UISprite& icon = *Find<UISprite>("tsy_fishSpr");
  EXPECT_EQ(icon.SpriteName(), "taskFish_28");
  EXPECT_EQ(icon.Width(), 88);
  EXPECT_LT(icon.Height(), 88);
  RunSeconds(4.2);
  EXPECT_EQ(Find<UISprite>("tsy_name")->SpriteName(), "spefish_49_name");
  RunSeconds(3.5);
  EXPECT_FALSE(Shows("ZQ_SpeFishNotice/boss"));
}

}  // namespace
