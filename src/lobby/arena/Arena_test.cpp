/*
 * Plays through the arena panel and the treasure chest in a simulated lobby: the tests press tiles
 * and buttons, let seconds pass and check what is shown. The fixture first brings the lobby to
 * rest, and Open goes in through the arena's tile as a player would. The chest is driven directly
 * through Display.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/arena/ZQ_BaoXiangPanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "testing/InLobby.h"
#include "trade/matches/ZQ_ArenaPanel.h"

namespace {

using Global = ZQ_GlobalData;

class Arena : public InLobby {
 protected:
  // Waits for the replies after login and leaves the scene choice if it has come up, because that
  // would lie between the test and the arena's tile.
  void SetUp() override {
    InLobby::SetUp();
    AwaitReplies();
    RunSeconds(1);
    if (Shows("ZQ_LbChooseScenePanel")) Press("ZQ_LbChooseScenePanel/return_btn");
    RunSeconds(1);
    Scene::SetBuilder([](const std::string&) {});
  }

  // Tells which view the left menu is in. The tests compare it with its value before the arena
  // opened, not with a fixed number.
  static int MenuView() { return Mediator().LeftMenuPanel()->m_iViewIndex; }
  void Open() {
    Press("ZQ_LbStartPanel_H5/room_3");
    RunSeconds(1);
  }
};

TEST_F(Arena, ItsButtonsAppearOneAfterTheOtherAndClosingBringsTheMenusBackOnce) {
  const int home = MenuView();
  Press("ZQ_LbStartPanel_H5/room_3");
  // The looks fall at 0.12, 0.32 and 0.92 seconds after the press: one button, then still no way
  // to close, then both buttons at their final places.
  RunSeconds(0.12);
  EXPECT_TRUE(Shows("match_btn"));
  EXPECT_FALSE(Shows("match_free_btn"));
  RunSeconds(0.2);
  EXPECT_FALSE(Shows("stage/close_btn"));
  RunSeconds(0.6);
  EXPECT_NE(MenuView(), home);
  EXPECT_EQ(Find("match_btn")->LocalPosition().x, -176);
  EXPECT_EQ(Find("match_free_btn")->LocalPosition().x, 175);

  SoundRecorder ears;
  Press("stage/close_btn");
  // A second click during the closing goes straight to the handler, and must not disturb the
  // menus' return.
  ZQ_ArenaPanel::m_instance->OnClick(*Find("stage/close_btn"));
  RunSeconds(1);
  EXPECT_FALSE(Shows("ZQ_ArenaPanel"));
  EXPECT_EQ(ears.Count("zq_bg"), 0) << "the lobby's music has played on";
  EXPECT_EQ(MenuView(), home);
}

TEST_F(Arena, ItsTileOpensItAlsoWhileItIsStillClosing) {
  Open();
  Press("stage/close_btn");
  RunSeconds(0.4);
  Open();
  EXPECT_TRUE(CanPress("match_btn"));
}

TEST_F(Arena, WhileItIsClosedTheMenusStay) {
  const int home = MenuView();
  Global::m_iFuncOpenStatus = 0;
  Open();
  EXPECT_EQ(AlertText(), "暂未开放，敬请期待");
  EXPECT_EQ(MenuView(), home);
  EXPECT_FALSE(Shows("ZQ_ArenaPanel"));
}

TEST_F(Arena, TheFreeMatchLeadsIntoItsRoom) {
  Open();
  Press("match_free_btn");
  ASSERT_TRUE(RunUntil([] { return Scene::ActiveName() == kFlatRoomScene; }));
  EXPECT_EQ(Global::m_serverRoomType, ROOM_FREE_MATCH);
}

TEST_F(Arena, OnlyARoomAsksWhetherThePlayerHasRecharged) {
  int jumps = 0;
  ZQ_ArenaPanel::JumpMatchFunc = [&] { ++jumps; };
  // With empty login parameters the match button raises the alert while m_bInGame is set, and
  // calls JumpMatchFunc when it isn't.
  Global::ifLoginParams2 = {};
  Open();
  ZQ_ArenaPanel::m_bInGame = true;
  Press("match_btn");
  RunSeconds(0.3);
  EXPECT_EQ(AlertText(), "您的充值金额尚未满足大奖赛需求！");
  AnswerAlert();
  EXPECT_TRUE(Shows("ZQ_ArenaPanel"));
  ZQ_ArenaPanel::m_bInGame = false;
  Press("match_btn");
  EXPECT_EQ(jumps, 1);
}

TEST_F(Arena, AChestStaysOpenAsLongAsItsGoldIsWorth) {
  ZQ_BaoXiangPanel& chest = *ZQ_BaoXiangPanel::GetInstance();
  chest.Display(0, 0);
  EXPECT_FALSE(Shows("ZQ_BaoXiangPanel"));
  struct Case {
    int64_t money;
    float time, seconds;
  };
  // Each chest is looked at 0.2 seconds before and after its end, so 29'999 must be there at 4.8
  // and gone at 5.2. In the last case the given 3 seconds replace the 12 of the amount.
  for (const auto& [money, time, seconds] : {Case{29'999, 0, 5}, {30'000, 0, 8}, {40'000, 0, 12}, {40'000, 3, 3}}) {
    chest.Display(money, time);
    RunSeconds(seconds - 0.2);
    EXPECT_TRUE(Shows("ZQ_BaoXiangPanel")) << money;
    RunSeconds(0.4);
    EXPECT_FALSE(Shows("ZQ_BaoXiangPanel")) << money;
  }
  chest.Display(40'000, 3);
  RunSeconds(2);
  // The second showing starts the time anew: after 4 seconds in all, the first would have ended at
  // 3, but this one lasts until 5.
  chest.Display(40'000, 3);
  RunSeconds(2);
  EXPECT_TRUE(Shows("ZQ_BaoXiangPanel"));
}

}  // namespace
