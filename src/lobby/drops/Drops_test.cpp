/*
 * Tests the lobby's layer of flying props in running time. AddProp chooses an item class by prop
 * id and by whether an aim is given; the item then appears, flies and leaves the list. Items that
 * have finished are used again, so a test also has to look at what a second use finds.
 */
#include "lobby/drops/ZQ_LbDropPanel.h"
#include "lobby/drops/ZQ_MultiItem.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "testing/InLobby.h"

namespace {

using Kind = ZQ_LBGlobalParam::PropFlayClassType;

class LobbyDrops : public InLobby {
 protected:
  static ZQ_LbDropPanel& Layer() { return *ZQ_LbDropPanel::Instance(); }
  static int Gems() { return Mediator().PlayMainPanel()->m_iGemNum; }
};

TEST_F(LobbyDrops, GoldAndGemsRaiseTheirCountersOnceWhenTheyLand) {
  const int gems = Gems();
  const int64_t gold = Player().m_iMoney.gold;
  // Grants change the player's account; AddProp only plays the flight. The counters on the panel
  // must wait for the landing.
  Player().Grant(0, 700);
  Player().Grant(1, 25);
  Layer().AddProp({0, 0, 0}, 0, 700);
  Layer().AddProp({200, 0, 0}, 1, 25);
  Layer().AddProp({-200, 0, 0}, 606, 3);
  Layer().AddProp({100, 100, 0}, 310, 4);
  RunSeconds(0.7);
  SavePicture("drops_shown");
  const auto& gem = dynamic_cast<Drops::ZQ_MultiItem&>(*Layer().m_lisPropBases.at(1));
  // A flight of 25 gems is drawn with 10 objects, yet the counter rises by the full 25.
  EXPECT_EQ(gem.m_lisDropPropObjects.size(), 10u);
  EXPECT_EQ(Gems(), gems);
  RunSeconds(0.9);
  SavePicture("drops_flying");
  EXPECT_TRUE(RunUntil([&] { return Gems() == gems + 25; }, 3));
  RunSeconds(4);
  EXPECT_TRUE(Layer().m_lisPropBases.empty());
  EXPECT_EQ(Layer().gameObject->ChildCount(), 0);
  EXPECT_EQ(Gems(), gems + 25);
  EXPECT_EQ(Mediator().PlayMainPanel()->m_iMoneyNum, Gold(gold + 700).GetClientGold());
}

TEST_F(LobbyDrops, EachKindHasItsClassAndIsUsedAgain) {
  const struct {
    int id, without, with;
  } cases[] = {{0, Kind::GOLD_FOUNTAIN, Kind::GOLD_FOUNTAIN}, {606, Kind::GUN_BASE_FLAY, Kind::GUN_BASE_FLAY},
               {1, Kind::RED_GEM_FLAY, Kind::RED_GEM_FLAY},   {1301, Kind::GUN_FLAY, Kind::GUN_FLAY},
               {12000, Kind::GUN_FLAY, Kind::RED_GEM_FLAY},   {49999, Kind::GUN_FLAY, Kind::ACHIEVEMENT_FLY}};
  for (const auto& [id, without, with] : cases) {
    Layer().AddProp({}, id, 1);
    EXPECT_EQ(Layer().m_lisPropBases.back()->m_propFlayType, without) << id;
    Layer().AddProp({}, id, 1, {50, 50, 0});
    EXPECT_EQ(Layer().m_lisPropBases.back()->m_propFlayType, with) << id;
  }
  // Each case adds two items, so index 4 is the gem without an aim.
  const auto gem = Layer().m_lisPropBases.at(4);
  RunSeconds(8);
  EXPECT_TRUE(Layer().m_lisPropBases.empty());
  Layer().AddProp({}, 350, 10);
  // The finished gem item serves a new prop, and the objects of its first flight must be gone.
  EXPECT_EQ(Layer().m_lisPropBases.at(0), gem);
  EXPECT_TRUE(dynamic_cast<Drops::ZQ_MultiItem&>(*gem).m_lisDropPropObjects.empty());
}

}  // namespace
