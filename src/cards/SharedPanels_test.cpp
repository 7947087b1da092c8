/*
 * Tests the two panels that card games share, the bulletin bar and the wait panel, through their
 * Dou Dizhu classes. The fixture registers both before a test asks for one, and the tests then let
 * simulated time run and read the widgets by name. Their limits lie close around the expected
 * moments, so a change of timing or speed shows here.
 */
#include "cards/doudizhu/panels/KXDDZ_BullTip.h"
#include "cards/doudizhu/panels/KXDDZ_GameMsgWaitPanel.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "testing/UiTest.h"

namespace {

class SharedCardPanels : public UiTest {
 protected:
  // `GetInstance` throws for a panel without info, so both are registered before any test body
  // runs.
  SharedCardPanels() {
    KXDDZ_GameMsgWaitPanel::s_panelInfo = SingletonPanelInfo("KXDDZ_GameMsgWaitPanel_prefab");
    KXDDZ_BullTip::s_panelInfo = SingletonPanelInfo("KXDDZ_BullTip_prefab");
  }

  static KXDDZ_BullTip& Tip() { return *KXDDZ_BullTip::GetInstance(); }
  static float BarHeight() { return Find("container_tip")->LocalScale().y; }
  // Pixels moved leftwards in one second; measuring itself lets that second pass.
  static float ScrollSpeed() {
    const float before = Find("lb_txt")->LocalPosition().x;
    RunSeconds(1);
    return before - Find("lb_txt")->LocalPosition().x;
  }
};

TEST_F(SharedCardPanels, APanelIsMadeHiddenWhereItsInfoSaysAndAgainOnceItIsGone) {
  const Ref<KXDDZ_BullTip> first = KXDDZ_BullTip::GetInstance();
  EXPECT_EQ(first->gameObject->Parent(), anchor);
  EXPECT_EQ(first->Name(), "KXDDZ_BullTip_prefab");
  EXPECT_FALSE(first->gameObject->ActiveSelf());
  EXPECT_TRUE(first->lb_txt);
  EXPECT_EQ(KXDDZ_BullTip::GetInstance(), first);

  // With its object gone, the next `GetInstance` has to build a new panel from the info set below,
  // not return the old one.
  first->gameObject->Destroy();
  KXDDZ_BullTip::s_panelInfo = DZPK_SingletonPanelInfo("KXDDZ_BullTip_prefab", -200, centerAnchor);
  Tip().Display();
  EXPECT_EQ(Tip().gameObject->Parent(), centerAnchor);
  EXPECT_EQ(Tip().gameObject->LocalPosition(), Vec3(0, 0, -200));
  EXPECT_TRUE(Tip().gameObject->ActiveInHierarchy());
}

TEST_F(SharedCardPanels, TheSpinnerComesAfterSixTenthsOfASecondOfWaitingInAll) {
  KXDDZ_GameMsgWaitPanel& wait = *KXDDZ_GameMsgWaitPanel::GetInstance();
  wait.SetVisible(true);
  // 0.4 s and 0.1 s of waiting make 0.5, still too few; another 0.15 makes 0.65. The hidden second
  // between them doesn't count.
  RunSeconds(0.4);
  wait.SetVisible(false);
  RunSeconds(1);
  wait.SetVisible(true);
  RunSeconds(0.1);
  EXPECT_FALSE(Shows("loading_spr"));
  RunSeconds(0.15);
  EXPECT_TRUE(Shows("loading_spr"));
}

TEST_F(SharedCardPanels, BulletinsScrollInTurnAndFasterInACrowd) {
  for (int i = 1; i <= 8; ++i) Tip().AddBull(fmt::format("第{}条公告", i));
  Tip().Display();
  for (int i = 1; i <= 7; ++i) {
    ASSERT_TRUE(RunUntil([&] { return TextOf("lb_txt") == fmt::format("第{}条公告", i); }));
    EXPECT_EQ(Tip().m_iStartPos, Tip().lb_txt->Width() / 2 + Tip().panel_info->ViewSize().x / 2);
    // The speed falls from 140 to 90 from the fourth bulletin on, when fewer are left waiting.
    EXPECT_NEAR(ScrollSpeed(), i <= 3 ? 140 : 90, 3) << i;
  }
  KXDDZ_GameMsgWaitPanel::GetInstance()->SetVisible(true);
  RunSeconds(1);
  SavePicture("bulletin_tip");
  ASSERT_TRUE(RunUntil([&] { return BarHeight() == 0; }));
  // Eight were added, yet the bar closes on the seventh.
  EXPECT_EQ(TextOf("lb_txt"), "第7条公告");
}

TEST_F(SharedCardPanels, ABulletinReopensAClosingBarAndACleanedBarStaysShut) {
  Tip().Display();
  Tip().AddBull("一");
  RunSeconds(2);
  ASSERT_TRUE(RunUntil([&] { return BarHeight() < 0.5f; }));
  Tip().AddBull("二");
  RunSeconds(2);
  EXPECT_EQ(BarHeight(), 1);
  EXPECT_EQ(TextOf("lb_txt"), "二");

  Tip().CleanAllBull();
  Tip().AddBull("三");
  // Cleans once while the bar is idle and once with a bulletin under way; ten seconds then show
  // that nothing reopens it.
  RunSeconds(0.5);
  Tip().CleanAllBull();
  RunSeconds(10);
  EXPECT_EQ(BarHeight(), 0);
  EXPECT_EQ(Tip().m_iTipState, BulletinTip::kClosed);
}

}  // namespace
