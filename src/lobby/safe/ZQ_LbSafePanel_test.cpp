/*
 * Checks that a bag cell chosen by a press has lost its mark when the safe box is closed and
 * opened again.
 */
#include "lobby/safe/ZQ_LbSafePanel.h"

#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "localserver/economy/Grants.h"
#include "testing/InLobby.h"

namespace {

constexpr int kBlueCrystal = 350;

TEST_F(BeforeLobby, TheSafeBoxOpensWithoutTheChoiceOfTheLastVisit) {
  localserver::Grant(user.account, kBlueCrystal, 10);
  EnterLobby();
  ZQ_LbSafePanel& safe = *Mediator().SafePanel();
  // Half a second outlasts the delay that ShowPanel adds after a fetched list.
  const auto open = [&] {
    safe.ShowPanel();
    AwaitReplies();
    RunSeconds(0.5);
  };
  open();
  Press("right_scrollView/0");
  EXPECT_TRUE(Shows("right_scrollView/0/chosen_spr"));
  safe.HidePanel();
  open();
  EXPECT_FALSE(Shows("right_scrollView/0/chosen_spr"));
}

}  // namespace
