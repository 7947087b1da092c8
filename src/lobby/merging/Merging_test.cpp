/*
 * Checks merging from both ends: through the lobby's panel, and by requests put straight to the
 * local server. SetUp() gives the account one of each crystal before it enters the lobby. The
 * panel tests therefore start with just enough for one merge, and the server test can show that a
 * second one is refused.
 */
#include "data/profiles/collecting/ZQ_MergeProfiles.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/merging/ZQ_LbMergePanel.h"
#include "localserver/economy/Grants.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "testing/InLobby.h"

namespace {

constexpr int kBlue = 350, kYellow = 351, kRed = 352, kBall = 355;

class Merging : public BeforeLobby {
 protected:
  void SetUp() override {
    for (const int id : {kBlue, kYellow, kRed}) localserver::Grant(user.account, id, 1);
    EnterLobby();
  }
};

TEST_F(Merging, ARecipeThatOverrunsTheSlotsIsNone) {
  ZQ_LbMergePanel& panel = *Mediator().MergePanel();
  panel.showPanelByNeedItem(kBlue);
  RunSeconds(0.5);
  EXPECT_TRUE(Shows("ZQ_LbMergePanel"));
  panel.Hide();
  const auto recipe = ZQ_MergeProfiles::getMergeAttriByTargetId(kBall);
  const std::vector<int> needed = recipe->needItemId;
  // Four materials against three slots. The panel reads this same shared recipe, so the list is
  // put back before the expectations run.
  recipe->needItemId = {kBlue, kBlue, kYellow, kRed};
  panel.showPanelByNeedItem(kBlue);
  recipe->needItemId = needed;
  EXPECT_FALSE(Shows("ZQ_LbMergePanel"));
  EXPECT_EQ(AlertText(), "该道具不能用于合成！");
}

TEST_F(Merging, WhoeverLacksAMaterialIsToldWhatItTakes) {
  Player().UseProp(kRed, 1);
  Mediator().MergePanel()->showPanelByNeedItem(kBlue);
  EXPECT_EQ(AlertText(), "合成需要蓝水晶、黄水晶、红水晶各1个");
}

TEST_F(Merging, TheServerMergesOnlyWhatARecipeAndTheMeansAllow) {
  // A reply of 0 means that the server merged.
  const auto merges = [&](int target, int count) {
    const MergeReqDef request{.targetItem = target, .targetNum = count};
    const Bytes reply =
        server.Ask(ZQ_LbMsgType::HANDLE_MERGE_SKILL_BOOK, XConvert::ToByte(request), user.account.id, user.token);
    return XConvert::ToObject<int32_t>(reply) == 0;
  };
  const localserver::Account before = user.account;
  EXPECT_FALSE(merges(kBall, 0));
  EXPECT_FALSE(merges(kBall, 2));
  EXPECT_FALSE(merges(kBlue, 1));
  EXPECT_EQ(user.account, before);
  // The draw is fixed, since a permitted merge could otherwise still fail by chance.
  server.chance.Of("merge").Force({1});
  EXPECT_TRUE(merges(kBall, 1));
  EXPECT_EQ(user.account.PropCount(kBall), 1);
  const localserver::Account after = user.account;
  EXPECT_FALSE(merges(kBall, 1));
  EXPECT_EQ(user.account, after);
}

}  // namespace
