/*
 * Plays the hint panel in a room, either letting its timers run or calling the checks directly
 * after setting the player's state, and looks at which bubble shows. The waits are chosen to pass
 * the 15 seconds before CheckTip or the 5 seconds a hint stands.
 */
#include "room/hud/tips/ZQ_GameTipPanel.h"

#include "engine/widgets/UILabel.h"
#include "localserver/economy/Grants.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

using Tips = ZQ_GameTipPanel;

class GameTips : public BeforeRoom {
 protected:
  static Tips& Panel() { return *ZQ_UIMediator::Instance()->GameTipPanel(); }
};

TEST_F(GameTips, TheLockCardIsPointedAtOnceAfterAShotUntilItIsUsed) {
  localserver::Grant(user.account, 310, 2);
  user.account.gunBet = 50;  // too low for the match, which would be advertised first
  EnterRoom();
  Panel().CheckTip();
  // The card is in hand, but canShowLock has not been called yet.
  EXPECT_EQ(Panel().m_iCurTipStatus, Tips::kNoHint);
  Panel().canShowLock();
  RunSeconds(15.5);
  EXPECT_TRUE(Shows("tip_lab_2"));
  SavePicture("tip_lock");
  Press("prop_btn_0");
  RunSeconds(1);
  EXPECT_FALSE(Shows("tip_lab_2"));
  Panel().CheckTip();
  EXPECT_EQ(Panel().m_iCurTipStatus, Tips::kNoHint);
}

TEST_F(GameTips, TheHintForALongPressShowsForItsWholeTimeAgain) {
  EnterRoom();
  for (int twice = 0; twice < 2; ++twice) {
    Panel().ShowAutoUseTip();
    RunSeconds(3);
  }
  // Six seconds after the first call: its hide at 5 would have come by now, while the second
  // call's is due at 8.
  EXPECT_TRUE(Shows("tip_lab_12"));
}

TEST_F(GameTips, TheOpenMatchIsAdvertisedToWhoMayJoinIt) {
  user.account.gunBet = 500;
  EnterRoom();
  RunSeconds(15.5);
  EXPECT_TRUE(Shows("tip_lab_0"));
  SavePicture("tip_match");
}

TEST_F(GameTips, TheNextBetIsPointedAtOnlyWhileTheGemsSuffice) {
  user.account.gunBet = 2;
  EnterRoom(ROOM_XINSHOU);
  // Exactly the price is enough; one gem less, below, is not.
  Me().m_iIntegral(Me().m_iNextBetRedGemValue);
  Panel().CheckGunBetTip();
  EXPECT_FALSE(Shows("tip_lab_6")) << "what it points at unfolds with the first shot";
  ZQ_UIMediator::Instance()->LockBetPanel()->TipsFirstPlay();
  Panel().CheckGunBetTip();
  RunSeconds(0.4);
  EXPECT_TRUE(Shows("tip_lab_6"));
  Me().ReduceGem(1);
  Panel().CheckGunBetTip();
  EXPECT_FALSE(Shows("tip_lab_6"));
}

TEST_F(GameTips, TheMatchsGemsArePointedAtWhenNearAndOnceADay) {
  EnterRoom();
  RunSeconds(5.5);  // until the hint of the long press has gone
  Params().m_bIsMatchRoom = true;
  Me().m_iMatchLeftShotNum = 100;
  const struct {
    int points, best;
    bool shown;
  } cases[] = {{1199, 0, false}, {2400, 0, false}, {1200, 2400, false}, {2399, 0, true}, {1200, 0, false}};
  // The hint's range runs from 1200, half of 2400, to 2399. The last row repeats a good score on
  // the same day, so it has to follow the row that shows the hint.
  for (const auto& [points, best, shown] : cases) {
    Me().m_iMatchCurPoint = points;
    Me().m_iMatchHighestPoint = best;
    // With the flag cleared, the stored day that Init reads has to hold the hint back.
    Panel().m_bAlreadyTipMatchGemAward = false;
    Panel().Init();  // as a new visit would
    Panel().CheckTip();
    RunSeconds(0.4);
    EXPECT_EQ(Shows("tip_lab_3"), shown) << points;
    if (shown) RunSeconds(5.5);
  }
  EXPECT_TRUE(Panel().tip_labs[Tips::kMatchGems]->Text().starts_with("积分达到2400即可获得"));
}

}  // namespace
