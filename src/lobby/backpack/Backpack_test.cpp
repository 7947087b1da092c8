/*
 * Checks the backpack and its dialogs in a simulated lobby, against a local server whose account
 * the tests change directly. Open grants the props and makes the client fetch them by the same
 * path as a player's first opening. The tests then select entries and compare the texts, the
 * buttons and the counts, or press on as far as the sale and the use dialogs.
 */
#include "app/util/TimeUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/backpack/ObjPropInfo.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/backpack/ZQ_LbPresentPanel.h"
#include "lobby/backpack/ZQ_LbUsePaPanel.h"
#include "lobby/backpack/ZQ_LbUsePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "localserver/economy/Grants.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "testing/InLobby.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class Backpack : public InLobby {
 protected:
  static ZQ_LbBackPackPanel& Panel() { return *Mediator().BackPackPanel(); }

  // With exactly these props, of which the client hears when it opens the backpack.
  void Open(const localserver::Items& props) {
    user.account.props.clear();
    localserver::Grant(user.account, props);
    // Presenting and mailing depend on what was recharged; a later test sets the total to 0 and
    // sees both buttons go.
    Player().SetTotalRecharge(100'000);
    // Marks the props as not fetched yet. Without it the panel would open with what the client
    // knew before the grant.
    Player().hadGetItems = -1;
    Press("pack_btn");
    AwaitReplies();
    RunSeconds(0.5);
  }
  static std::vector<std::string> Buttons() {
    std::vector<std::string> shown;
    for (const char* name :
         {"BtnUse", "BtnSell", "BtnDecompose", "BtnPresent", "BtnExchange", "BtnMail", "BtnEffective"}) {
      if (Shows(name)) shown.push_back(name);
    }
    return shown;
  }
};

TEST_F(Backpack, EveryPropOfTheCatalogueHasAPictureATextAndAUse) {
  localserver::Items all;
  for (const auto& [id, prop] : ZQ_PropManage::m_dicPropDes) {
    if (prop->iInPack > 0 && localserver::IsProp(id)) all.push_back({id, 30});
  }
  Open(all);
  SavePicture("backpack_all");
  EXPECT_GE(Panel().m_listPropID.size(), all.size() - 2);  // fishing tickets and hammer parts have rules of their own
  // The panel adds cells until its last row of four is full.
  EXPECT_EQ(Panel().m_listObjPropInfo.size() % 4, 0u);
  for (const int id : Panel().m_listPropID) {
    Panel().SelectProp(id, 0, false);
    EXPECT_FALSE(TextOf("goods_name_lab").empty()) << id;
    EXPECT_FALSE(TextOf("goods_des_lab").empty()) << id;
    EXPECT_GT(Panel().select_prop_spr->PictureSize().x, 0) << id;
  }
}

TEST_F(Backpack, SaysThatItIsEmpty) {
  Open({});
  SavePicture("backpack_empty");
  EXPECT_TRUE(Shows("ZQ_LbBackPackPanel/dialog/nothing"));
}

TEST_F(Backpack, OffersWhatTheCatalogueAllows) {
  Open({{353, 30}, {606, 1}, {726, 1}, {488, 1}, {12021, 2}, {368, 1}});
  const struct {
    int id;
    std::vector<std::string> buttons;
  } cases[] = {{353, {"BtnDecompose", "BtnPresent", "BtnMail"}},
               {606, {"BtnSell", "BtnPresent", "BtnMail"}},
               {726, {"BtnUse"}},
               {488, {"BtnUse"}},
               {368, {}}};
  // Each list must match exactly, in the order in which Buttons looks for the names.
  for (const auto& [id, buttons] : cases) {
    Panel().SelectProp(id, 0, false);
    EXPECT_EQ(Buttons(), buttons) << id;
  }
  Panel().SelectProp(488, 0, false);
  // Once used, this prop offers another button in place of the one just pressed.
  Press("BtnUse");
  EXPECT_THAT(Buttons(), ElementsAre("BtnEffective"));
  Panel().SelectProp(12021, 0, false);
  EXPECT_THAT(TextOf("goods_des_lab"), HasSubstr("\n可以出售获得"));

  // Without any recharge, only decomposing is left of the three buttons that 353 had above.
  Player().m_iTotalInfullNum = 0;
  Panel().SelectProp(353, 0, false);
  EXPECT_THAT(Buttons(), ElementsAre("BtnDecompose"));
  Panel().SelectProp(12345, 0, false);  // isn't held: the first is shown
  EXPECT_EQ(Panel().GetSelectPropID(), Panel().m_listPropID.front());

  Panel().SelectProp(726, 0, false);
  Press("BtnUse");
  EXPECT_TRUE(Shows("ZQ_AristocraticGiftPanel/root/silver"));
}

TEST_F(Backpack, CanBeHeard) {
  // Must exist before the backpack opens, or it would miss the opening sound.
  const SoundRecorder ears;
  Open({{488, 1}});
  EXPECT_EQ(ears.Count("package_show"), 1);
  Press("BtnUse");
  EXPECT_EQ(ears.Count("use_item_sound"), 1);
}

TEST_F(Backpack, TellsHowLongAPropLasts) {
  Open({});
  EXPECT_FALSE(Shows("show_detail"));
  const int now = TimeUtil::serverRealTimeStamp();
  // Pairs of seconds left and the text for them. Days are left out below one day, but hours stay
  // even at 0; 3000 days already count as forever.
  const std::pair<int, const char*> cases[] = {{3000 * 86400, "有效期:永久"},
                                               {86400 + 2 * 3600 + 300, "有效期:1天2小时5分钟"},
                                               {1800, "有效期:0小时30分钟"},
                                               {0, "有效期:已过期"}};
  for (const auto& [left, text] : cases) EXPECT_EQ(Panel().GetTimeLabel(now + left), text);
}

TEST_F(Backpack, ARefusedSaleBringsThePropsBack) {
  Open({{12021, 5}});
  Press("BtnSell");
  // Raises the count from 1 to 2.
  Press("singleGood/plus_btn");
  user.account.props.at(12021).count = 1;  // of which the client hasn't heard
  Press("ZQ_LbUsePanel/dialog/confirm_btn");
  // The two pieces are taken off at once, 5 - 2 = 3, before the server has answered. Its refusal
  // then brings the true count of 1.
  EXPECT_EQ(Player().GetPropNum(12021), 3);
  AwaitReplies();
  EXPECT_EQ(AlertText(), "道具不足或无法操作");
  EXPECT_EQ(Player().GetPropNum(12021), 1);
}

TEST_F(Backpack, CountsStayWithinWhatIsHeld) {
  Open({{400, 25}, {12021, 1}, {12020, 39}, {355, 8}});
  ZQ_LbUsePanel& use = *Mediator().UsePanel();
  use.DisplayUse(400);
  use.AddPropNum(99);
  // Of the 25 held, no more than 10 can be chosen at a time.
  EXPECT_EQ(use.m_iCurPropNum, 10);
  Drag("singleGood/minus_btn", Vec2(0), 20);  // held for two thirds of a second: three steps, and the release is none
  // At 30 frames a second the steps fall at about 0.4, 0.5 and 0.6 seconds, as 0.08 rounds up to
  // three frames: 10 - 3 = 7.
  EXPECT_EQ(use.m_iCurPropNum, 7);
  use.DisplaySell(12021, 50'000);
  // Only one is held, so the press changes nothing.
  Press("singleGood/plus_btn");
  EXPECT_EQ(use.m_iCurPropNum, 1);
  EXPECT_FALSE(use.plus_btn->IsInteractable());
  use.Hide();

  ZQ_LbUsePaPanel& cards = *Mediator().UsePaPanel();
  // Pairs of an animal and the most that the held cards allow. Five single steps would pass each
  // limit, so the count has to stop by itself.
  const std::pair<int, int> most[] = {{1, 3}, {2, 1}, {3, 0}};
  for (const auto& [animal, count] : most) {
    cards.DisplayUse(12020);
    cards.onSelect(animal);
    for (int i = 0; i < 5; ++i) cards.AddPropNum(1);
    EXPECT_EQ(cards.m_iCurPropNum, count);
  }
  // The last animal left the count at 0, and confirming that must keep the dialog open.
  Press("ZQ_LbUsePAPanel/dialog/confirm_btn");  // of nothing
  EXPECT_TRUE(Shows("ZQ_LbUsePAPanel"));
  cards.Hide();
}

}  // namespace
