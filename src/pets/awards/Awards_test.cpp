/*
 * Plays through the aquarium's award panels as a player would and checks what they show and what
 * reaches the player model. The cases cover the login award, the ship's order that waits behind
 * it, and the flight of props from the award panel. The waits are chosen to outlast the panels'
 * own delays.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/UISprite.h"
#include "net/InsideMsgUtil.h"
#include "pets/awards/ZQ_FPAwardPanel.h"
#include "pets/awards/ZQ_FPContinousLoginPanel.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/ship/ZQ_FPShipTaskEntryPanel.h"
#include "testing/InAquarium.h"

namespace {

using pets::Me;

class PetAwards : public BeforeAquarium {};

TEST_F(PetAwards, TheDaysAwardIsAddedOnce) {
  Kept().level = 2;
  EnterAsANewcomer();
  EXPECT_EQ(TextOf("fish_money_lab"), "200");
  Press("awardInfo2");
  ZQ_FPContinousLoginPanel& days = *Panels().m_pFPContinueLoginPanel;
  Press("awardInfo1");
  // This second click reaches the panel while it is leaving. The money goes from 200 to 300, not
  // 400.
  days.OnClick(*Find("receive_btn"));
  ExpectAgreement();
  EXPECT_EQ(TextOf("fish_money_lab"), "300");

  // Nine is clamped to index 6, the seventh day, so the sixth is marked as received and the
  // seventh is not yet.
  Me().m_iContinueLoginNum = 9;
  days.ShowPanel();
  RunSeconds(0.3);
  EXPECT_TRUE(Shows("awardInfo6/already_receive_spr"));
  EXPECT_FALSE(Shows("awardInfo7/already_receive_spr"));
}

TEST_F(PetAwards, TheShipsOrderFollowsTheDaysAwardOnceNothingElseIsOpen) {
  EnterAquarium();
  Me().m_aquariumShipTaskInfo = {.m_iTaskId = 1, .m_iEndLeftTime = 600};
  Panels().m_pFPContinueLoginPanel->ShowPanel();
  RunSeconds(0.3);
  Press("receive_btn");
  PressAndWait("shop_btn");
  // Longer than the two seconds until the first check, which finds the shop open and puts itself
  // off.
  RunSeconds(3);
  EXPECT_FALSE(Shows("ZQ_FPShipTaskPanel_prefab"));
  Strike(Key::Back);
  RunSeconds(2.5);
  EXPECT_TRUE(Shows("ZQ_FPShipTaskPanel_prefab"));

  // Whoever opens it himself has seen it.
  Strike(Key::Back);
  Panels().m_pFPContinueLoginPanel->ShowPanel();
  RunSeconds(0.3);
  Press("receive_btn");
  InsideMsgUtil::SendInsideMsg(ZQ_FPShipTaskEntryPanel::CALL_AQUARIUM_SHIP_TASK_PANEL);  // as its button does
  RunSeconds(0.5);
  Strike(Key::Back);
  RunSeconds(5);
  EXPECT_FALSE(Shows("ZQ_FPShipTaskPanel_prefab"));
}

TEST_F(PetAwards, EveryPropFliesOnceWhateverIsShownAfterIt) {
  EnterAquarium();
  ZQ_FPAwardPanel& award = *Panels().m_pFPAwardPanel;
  award.Display(false, 411, 1, false, {}, false);
  // Showing the list first sends off 411. Prop 415 has no slot among the three but must still fly.
  award.Display({{412, 2}, {413, 3}, {414, 4}, {415, 5}});
  EXPECT_EQ(TextOf("prop2/name_lab"), "珊瑚枝×4");
  RunSeconds(0.4);
  SavePicture("pets_award_list");

  ZQ_GlobalData::CLIENT_BET = 10;
  // At a bet of 10, 1500 becomes 15000, which is no whole multiple of 10000 and is written out,
  // while 50000 becomes 500000, or 50W.
  for (const auto& [gold, caption, heap] :
       {std::tuple{1500, "金币×15000", '2'}, {50'000, "金币×50W", '2'}, {50'001, "金币×500010", '3'}}) {
    award.Display(false, 0, gold, false, {}, false);
    EXPECT_EQ(TextOf("prop0/name_lab"), caption);
    EXPECT_EQ(award.m_listMoneySpr[0]->SpriteName().back(), heap);
  }
  int closed = 0;
  award.Display(
      false, 433, 1, false, [&] { ++closed; }, false);  // whoever brings a callback adds the prop too
  Press("ZQ_FPAwardPanel_prefab/mask");
  Settle();
  EXPECT_EQ(closed, 1);
  for (int count = 1; count <= 5; ++count) EXPECT_EQ(Me().PropCount(410 + count), count);
  EXPECT_EQ(Me().PropCount(433), 0);
}

}  // namespace
