/*
 * Kills bosses in a running room and checks that each show pays its killer once and then gives
 * back what it has taken: the block on pop-ups, the music, the light and the player's counter.
 * Most tests bring a boss into view, kill it, run the game for a while and end with
 * ExpectAllGivenBack, which waits for the show. Others seat a companion who kills and may leave,
 * so that the seat changes hands in mid-show. The parameterized suites repeat this for many fish
 * types.
 */
#include <numeric>

#include "app/sound/SoundManager.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/content/Content.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIWindow.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/Player.h"
#include "room/bosses/peachtree/ZQ_PanTaoTreePanel.h"
#include "room/bosses/presented/ZQ_SpiderFish.h"
#include "room/bosses/presented/ZQ_WaterZhuGeLiang.h"
#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"
#include "room/bosses/strategists/LeiZhuGeGameplay.h"
#include "room/bosses/strategists/ZQ_LeiZhuGeTimeLine.h"
#include "room/fish/hits/ZQ_IBump.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/scores/ZQ_BombFishSmallPanel.h"
#include "room/shows/ClearOfShows.h"
#include "room/shows/TimelineShow.h"
#include "script/LuaManager.h"
#include "testing/InRoom.h"
#include "ui/effects/AddScreenMask.h"

namespace {

using localserver::Luck;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr int kBombCrab = 1595;
constexpr int kWater = 1586;
constexpr int kThunder = 1587;
constexpr int kBullDemon = 164;
constexpr int kGreatBullDemon = 189;
constexpr int kGhostKing = 1604;
constexpr int kPanda = 1577;
constexpr int kPeachTree = 182;
constexpr int kTaiyi = 1527;
// A limit for waiting, not a fixed delay: a wait ends as soon as its condition holds.
constexpr double kLongestShow = 40;

class BossShows : public InRoom, public Object {
 protected:
  void SetUp() override {
    InRoom::SetUp();
    RunSeconds(1);
    // Noted before any test kills a boss, since ExpectAllGivenBack wants this music to play again
    // after the show.
    roomMusic = SoundManager::GetInstance().GetPlayingMusicName();
    EventUtils::AddListener<EventTypes::BlockUIPopUpEvent>(
        {this, [this](const auto& event) { blocked = event.isBlock; }});
  }
  static ZQ_FishContain& Fish() { return *Driver().m_fishContain; }
  // The six seconds give the fish time to swim in. Tests that need two fish at once, or an early
  // kill, call Spawn themselves.
  Ref<IFishEntity> InView(int type) {
    const Ref<IFishEntity> fish = Spawn(type);
    RunSeconds(6);
    return fish;
  }
  // Makes the room use one scripted fish of that class whenever it asks for this type. For other
  // types the replacement takes itself off, lets the built-in method answer and puts itself back;
  // otherwise it would call itself without end. As there is one instance, a later spawn of the
  // type gets the same fish.
  static void LetAScriptMake(int type, const std::string& fishClass) {
    LuaManager::GetInstance().LuaEnv()->DoString(fmt::format(R"lua(
      scripted = {}()
      local function make(fish, type)
        if type == {} then return scripted end
        ReplaceMethod(ZQ_FishContain, "GetFishClass", nil)
        local other = fish:GetFishClass(type)
        ReplaceMethod(ZQ_FishContain, "GetFishClass", make)
        return other
      end
      ReplaceMethod(ZQ_FishContain, "GetFishClass", make)
    )lua",
                                                             fishClass, type));
  }
  // Looks at the points where the fish can be hit rather than at its root, and names the point
  // that lies outside.
  static void ExpectInTheMiddle(Ref<IFishEntity> fish) {
    for (const CollisionPoint& point : fish.As<ZQ_IBumped>()->GetCollision()) {
      EXPECT_TRUE((Rect{400, 150, 480, 450}.Contains(Vec2(point.x, point.y)))) << point.x << ", " << point.y;
    }
  }
  // A dead boss stays in the waiting list until its show ends, so that list tells when to go on.
  // The four seconds after it leave time for what follows the show, before the gold and everything
  // borrowed are compared.
  void ExpectAllGivenBack() {
    EXPECT_TRUE(RunUntil([] { return Fish().m_listWaitDropFishInfo.empty(); }, kLongestShow));
    RunSeconds(4);
    ExpectAgreement(5);
    EXPECT_FALSE(blocked);
    EXPECT_EQ(Me().m_bSpecialBombPlaying, 0);
    EXPECT_EQ(SoundManager::GetInstance().GetPlayingMusicName(), roomMusic);
    EXPECT_FALSE(IsDark(Main().m_topCamera) || IsDark(Main().m_mainCamera));
  }
  // A camera that is missing or has no mask counts as light.
  static bool IsDark(Ref<Camera> camera) {
    const Ref<AddScreenMask> mask = camera ? camera->gameObject->Get<AddScreenMask>() : nullptr;
    return mask && mask->Enabled();
  }

  std::string roomMusic;
  bool blocked = false;
};

class EachShow : public BossShows, public testing::WithParamInterface<int> {};

TEST_P(EachShow, PlaysAndPays) {
  const Ref<IFishEntity> fish = InView(GetParam());
  SavePicture(fmt::format("{}_swims", GetParam()));
  Kill(fish, Luck::Greatest);
  RunSeconds(3.5);
  // Shows that the block has been set at all. Without this, the later check that it is lifted
  // would also pass for a show that never ran.
  EXPECT_TRUE(blocked);
  for (int moment = 1; moment <= 6; ++moment) {
    RunSeconds(1.3);
    SavePicture(fmt::format("{}_show_{}", GetParam(), moment));
  }
  ExpectAllGivenBack();
}

TEST_P(EachShow, TwoAtOnceSurviveATideAndPayTheirOwnKillers) {
  localserver::Player& companion = SeatCompanion("bob");
  const Ref<IFishEntity> first = Spawn(GetParam()), second = InView(GetParam());
  Kill(first, Luck::Least);
  Kill(second, companion);
  // The sea is cleared twice while both shows run, first in the ordinary way and then by force.
  // Neither may cut off a payment.
  Fish().ClearAllFish();
  RunSeconds(0.5);
  Fish().ForceClearAllFish();
  RunSeconds(2);
  // A fish whose show still runs must not be handed out again for a new spawn, or the two lives
  // would share one object.
  EXPECT_NE(Spawn(GetParam()), first);
  RunSeconds(4);
  SavePicture(fmt::format("{}_two", GetParam()));
  Fish().ClearAllFish();
  ExpectAllGivenBack();
  ExpectAgreement(companion, 5);
}

TEST_P(EachShow, WhoLeavesInMidShowKeepsTheWin) {
  const int64_t before = user.account.gold;
  Kill(InView(GetParam()), Luck::Least);
  RunSeconds(7.5);
  LeaveRoom();
  // The account is read after leaving, with the show cut off in its middle, so the win can't
  // depend on the show's end. Entering again then checks that the room starts from the same gold.
  EXPECT_GE(user.account.gold - before, 100 * 100);
  EnterRoom();
  ExpectAgreement(2);
}

TEST_P(EachShow, TheWinOfAKillerWhoHasLeftDoesNotGoToTheSeatsNextPlayer) {
  localserver::Player& killer = SeatCompanion("bob");
  const int seat = killer.seat;
  Kill(InView(GetParam()), killer);
  RunSeconds(5);
  killer.Leave();
  RunSeconds(0.5);
  localserver::Player& next = SeatCompanion("eve");
  // The test would prove nothing if the newcomer sat elsewhere: the gold of the running show is
  // still bound for this seat.
  ASSERT_EQ(next.seat, seat);
  ExpectAllGivenBack();
  ExpectAgreement(next);
}

// Or an account that arrives in between would credit the difference once more.
TEST_F(BossShows, TheSeatOwnsAWinAsSoonAsTheAccountDoes) {
  constexpr int kTreasurePot = 176;
  for (const int type : {kTreasurePot, kBombCrab}) {
    Kill(InView(type), Luck::Greatest);
    // Thirty looks, 0.9 seconds apart, cover 27 seconds. The seat and the account have to agree at
    // each of them, not just once the show is over.
    for (int moment = 0; moment < 30; ++moment) {
      RunSeconds(0.9);
      EXPECT_EQ(Me().GetRealGold(), user.account.gold) << type << " at " << moment;
    }
    ExpectAllGivenBack();
  }
}

class KillerLeavesBeforeTheShow : public BossShows, public testing::WithParamInterface<int> {};

// Here the killer goes half a second after the kill instead of five, so whatever the show looks up
// about its seat when it starts is already gone or belongs to somebody else.
TEST_P(KillerLeavesBeforeTheShow, AndTheSeatsNextPlayerDoesNotGetTheWin) {
  localserver::Player& killer = SeatCompanion("bob");
  const int seat = killer.seat;
  Kill(InView(GetParam()), killer);
  RunSeconds(0.5);
  killer.Leave();
  RunSeconds(0.2);
  localserver::Player& next = SeatCompanion("eve");
  ASSERT_EQ(next.seat, seat);
  ExpectAllGivenBack();
  RunSeconds(6);  // until the coins of an eel that has waited for its discharge have landed
  ExpectAgreement(next);
}

INSTANTIATE_TEST_SUITE_P(Bosses, KillerLeavesBeforeTheShow,
                         testing::Values(173, 175, 178, 182, kGreatBullDemon, 193, 527, 627, 1517, 1556, 1583, 1586,
                                         kThunder, 1594, 1596, 1602, 1604));

// All kills of such a boss share one panel.
class OnePanel : public BossShows, public testing::WithParamInterface<int> {};

// The kills come six seconds apart and change hands, so a later one can reach the panel while it
// is busy with an earlier one. If it overwrote or repeated a win, one of the two balances would be
// off.
TEST_P(OnePanel, PaysEachOfThreeKillsOnce) {
  localserver::Player& companion = SeatCompanion("bob");
  Kill(Spawn(GetParam()));
  RunSeconds(6);
  Kill(Spawn(GetParam()), companion);
  RunSeconds(6);
  Kill(Spawn(GetParam()));
  RunSeconds(90);  // the longest of them ends in half the time
  ExpectAgreement(20);
  ExpectAgreement(companion);
}

// A neighbour's show that fills the screen hides what any other show would, but behind a window one's own fire goes on.
TEST_P(OnePanel, IsMindedByItsWinnerAndByAllWhoseScreenItFills) {
  // AutoPlayRests needs a backdrop over the scene as well as an own show. This bare window
  // supplies it throughout, so that the show alone decides the result.
  const Ref<GameObject> window = GameObject::Create("window");
  window->Add<UIWidget>();
  window->Add<UIBackdrop>();
  int hides = 0, rests = 0;
  // Samples both answers once a second and counts how often each was true, starting from zero on
  // every call.
  const auto watch = [&](int seconds) {
    for (hides = rests = 0; seconds > 0; --seconds) {
      RunSeconds(1);
      hides += ClearOfShows::IsShowRunning();
      rests += ClearOfShows::AutoPlayRests();
    }
  };
  Kill(Spawn(GetParam()), SeatCompanion("bob"));
  watch(40);
  const std::set fillTheScreen{kPeachTree, kGreatBullDemon, kTaiyi};
  // A neighbour's show may hide things just for the types that fill the screen. Automatic play
  // must not rest for any of them, as the show isn't the player's own.
  EXPECT_EQ(hides > 0, fillTheScreen.contains(GetParam()));
  EXPECT_EQ(rests, 0);
  Kill(Spawn(GetParam()));
  watch(10);
  // The player's own show has to count from the first second to the tenth, for hiding and for
  // resting alike.
  EXPECT_EQ(std::pair(hides, rests), std::pair(10, 10));
}

INSTANTIATE_TEST_SUITE_P(Bosses, OnePanel, testing::Values(173, 182, kGreatBullDemon, 190, 191, 1507, 1527, 1577),
                         testing::PrintToStringParamName());

// The next tollgate clears away all that the last one has left of its kills.
TEST_F(BossShows, NorDoesItAfterATide) {
  localserver::Player& killer = SeatCompanion("bob");
  const int seat = killer.seat;
  Kill(InView(kGreatBullDemon), killer);
  killer.Leave();
  RunSeconds(0.2);
  // The seat is empty while the tide clears the kill, and the next player sits down straight
  // afterwards. Nothing that the clearing still settles may reach them.
  Fish().TollGateEnd();
  localserver::Player& next = SeatCompanion("eve");
  ASSERT_EQ(next.seat, seat);
  ExpectAllGivenBack();
  ExpectAgreement(next);
}

TEST_F(BossShows, WhoLeavesWithHisLastBlastSettledHasNoneOfThemSettledAgain) {
  localserver::Player& killer = SeatCompanion("bob");
  Kill(InView(kBullDemon), killer);
  // True once the panel has counted as many blasts as it has values but is still up. The killer
  // leaves in this short time, when every blast is settled and the sum is not yet gone.
  const auto settled = [] {
    const auto& panels = ZQ_UIMediator::Instance()->BombFishPanel()->lisFishPanels;
    return !panels.empty() && panels.front()->BombCount == std::ssize(panels.front()->m_listBombValue);
  };
  ASSERT_TRUE(RunUntil(settled, kLongestShow));
  killer.Leave();
  ExpectAllGivenBack();
}

INSTANTIATE_TEST_SUITE_P(ComponentFish, EachShow, testing::Values(1594, kBombCrab, 1596, 1586, kThunder));
INSTANTIATE_TEST_SUITE_P(OlderFish, EachShow, testing::Values(1588, 1589));

TEST_F(BossShows, AShowRunsUntilItsSumHasReachedTheSeat) {
  const auto& sums = ZQ_UIMediator::Instance()->BombFishPanel()->lisFishPanels;
  Kill(InView(kBullDemon));
  ASSERT_TRUE(RunUntil([&] { return !sums.empty(); }, kLongestShow));
  // Stops at whichever comes first, the sum's disappearance or the end of the show. The next check
  // tells which it was: a list that still holds a sum means that the show ended too early.
  EXPECT_TRUE(RunUntil([&] { return sums.empty() || !ClearOfShows::IsShowRunning(); }, kLongestShow));
  EXPECT_TRUE(sums.empty());
}

TEST_F(BossShows, OneThatComesBackAfterItsDeathHidesNothing) {
  for (const int type : {kBullDemon, kBombCrab}) {
    const Ref<IFishEntity> boss = InView(type);
    Kill(boss);
    EXPECT_TRUE(ClearOfShows::IsShowRunning());
    ExpectAllGivenBack();
    // The room reuses the same object, which still carries the killer of its last life. That makes
    // it the case in which a check of the killer alone would hide things for a living boss.
    ASSERT_EQ(InView(type), boss);
    EXPECT_FALSE(ClearOfShows::IsShowRunning());
    Fish().ForceClearAllFish();
  }
}

TEST_F(BossShows, OneThatHasDiedStandingByComesBackWithItsFirstEffects) {
  constexpr int kMonkeyKing = 166, kPig = 167, kAlways = 99;
  // Lists the names of the parts that are active right after a spawn, in the order of the walk, so
  // that two lives of a fish can be compared.
  const auto comes = [this](int type) {
    std::vector<std::string> shown;
    Spawn(type)->GetRootNode()->Walk(Search::Active, [&](const GameObject& part) {
      shown.push_back(part.name);
      return true;
    });
    return shown;
  };
  for (const int type : {kMonkeyKing, kPig}) {
    const auto first = comes(type);
    const auto boss = Fish().GetFishByTypeOne(type).As<ZQ_SpecialAnimatedFish>();
    // Makes the boss stop and stand by, which the wait below recognizes by its no longer swimming.
    // It then dies in that state, with other effects on than those it came with.
    boss->m_iShowStandbyRate = kAlways;
    ASSERT_TRUE(RunUntil([&] { return !boss->m_bSwim; }, 10));
    Kill(boss);
    ExpectAllGivenBack();
    EXPECT_EQ(comes(type), first);
    // Clears the sea so that the search by type can't find a fish of the round before.
    Fish().ForceClearAllFish();
  }
}

TEST_F(BossShows, TheBombCrabBlastsThreeTimesAndItsVictimsDie) {
  const Ref<IFishEntity> crab = InView(kBombCrab);
  const SoundRecorder ears;
  Kill(crab);
  // Stops at the first of the three blasts, so that the victims are looked for while they are
  // dying. The full count is checked after the show.
  ASSERT_TRUE(RunUntil([&] { return ears.Count("perform_bomb_A") == 1; }));
  RunSeconds(0.3);
  EXPECT_TRUE(
      std::ranges::any_of(Fish().m_lisFishs, [](const auto& fish) { return fish->Status() == DEAD_FISH_STATUS; }));
  ExpectAllGivenBack();
  EXPECT_EQ(ears.Count("perform_bomb_A"), 3);
  EXPECT_EQ(ears.Count("show_boom"), 3);
}

TEST_F(BossShows, TheSeaStaysDarkUntilTheLastShowOfSeveralHasEnded) {
  TimelineShow first, second;
  first.ShowMask(true);
  second.ShowMask(true);
  // Both shows have asked for the dark, so the end of one must leave it to the other.
  first.End();
  EXPECT_TRUE(IsDark(Main().m_topCamera));
  second.End();
  EXPECT_FALSE(IsDark(Main().m_topCamera));
}

TEST_F(BossShows, WhoeverHasKilledAPandaOrAPeachTreeFiresOnMeanwhile) {
  for (const auto& [type, panel] : {std::pair{kPanda, "ZQ_PandaFishPanel"}, {kPeachTree, "ZQ_PanTaoTreePanel"}}) {
    Kill(Spawn(type));
    ASSERT_TRUE(RunUntil([&] { return Shows(panel); }, 10));
    const int shots = Me().m_iRequestShotNum;
    Press("auto_btn");
    RunSeconds(1);
    // The second press switches automatic fire off again. Otherwise it would run on into the
    // comparison of the gold and the next round, where the press would stop it instead of starting
    // it.
    Press("auto_btn");
    EXPECT_GT(Me().m_iRequestShotNum, shots) << type;
    ExpectAgreement(90);
  }
}

TEST_F(BossShows, TheEndOfAPeachTreesShowDoesNotHideTheNext) {
  Kill(InView(kPeachTree));
  ASSERT_TRUE(RunUntil([] { return Fish().m_listWaitDropFishInfo.empty(); }, kLongestShow));
  // Opens the panel anew just as the first show has ended. Anything that show has left to run
  // later, such as a delayed hiding, would close it within the second that follows.
  ZQ_UIMediator::Instance()->PanTaoTreePanel()->ShowPanel(90, 100, Me().m_iDisplayPos, kPeachTree, 1, 0);
  RunSeconds(1);
  EXPECT_TRUE(Shows("ZQ_PanTaoTreePanel"));
}

TEST_F(BossShows, ATideEndsAKylinsRainBeforeOrAfterItHasBegun) {
  // One second after the death the rain hasn't begun; after six it falls. The tide has to settle
  // the win in both cases.
  for (const double secondsSinceItsDeath : {1, 6}) {
    Kill(InView(173));
    RunSeconds(secondsSinceItsDeath);
    Fish().TollGateEnd();
    ExpectAgreement(7);
  }
}

TEST_F(BossShows, TheWinOfAWhaleIsNotShownOverWhoeverHasItsKillersSeat) {
  localserver::Player& killer = SeatCompanion("bob");
  const Ref<IFishEntity> whale = InView(171);
  Kill(whale, killer);
  const auto& badge = *ZQ_UIMediator::Instance()->BombFishSmallPanel()->mSmallPanelItemList[killer.seat];
  const int mainId = whale->GetFishEntityData().MainID;
  // Waits until the whale's win is recorded and lets the killer leave then, so that there is a sum
  // to show but nobody to show it for.
  ASSERT_TRUE(RunUntil([&] { return SpecialFishScoreRecorder::GetRecord(mainId) > 0; }, kLongestShow));
  killer.Leave();
  // The wait is meant to fail: it watches the seat's badge for the whole twelve seconds and would
  // end early if it played.
  EXPECT_FALSE(RunUntil([&] { return badge.bIsPlaying; }, 12));
}

TEST_F(BossShows, TheSpiderQueenStaysOutOfSightUntilHerBanner) {
  // Blocking the pop-ups holds her banner back, and she has to stay beyond the left edge for as
  // long as that lasts.
  EventUtils::Dispatch(EventTypes::BlockUIPopUpEvent{true});
  const auto queen = Spawn(1556).As<ZQ_SpiderFish>();
  const auto isInSight = [&] {
    return Driver().m_fishCamera->WorldToScreenPoint(queen->m_pFishBodyInfo->Position()).x > 0;
  };
  RunSeconds(1);
  EXPECT_FALSE(isInSight());
  EventUtils::Dispatch(EventTypes::BlockUIPopUpEvent{false});
  ASSERT_TRUE(RunUntil([&] { return queen->m_iAppearEndTime >= 0; }, 10));
  // Her appearance has been started, but she needs the next frames to be moved into the picture.
  RunFrames(2);
  EXPECT_TRUE(isInSight());
}

TEST_F(BossShows, AMissingTemplateCostsOnlyThePicture) {
  for (const auto& [type, key] : {std::pair(kBombCrab, "eff_dead_1595_timeline_prefab"),
                                  {kThunder, "1587_Timeline_prefab"},
                                  {1594, "1594_GamePlay_prefab"}}) {
    // Puts unusable content under the template's key. The show can't be built from it, yet it has
    // to end, pay and log an error that names the key.
    Content::Add(key, "broken");
    Kill(InView(type));
    ExpectAllGivenBack();
    EXPECT_THAT(TakeErrors(), Contains(HasSubstr(key)));
  }
}

TEST_F(BossShows, TheThunderStrategistShowsEveryMultipleInItsPiecesAlsoTheSecondTime) {
  std::vector<std::string> sections;
  EventUtils::AddListener<EventTypes::OnTimeLineJumpEvent>(
      {this, [&](const auto& jump) { sections.push_back(jump.jumpClipName); }});
  const auto play = [&](Luck luck, int total, size_t pieces) {
    Kill(InView(kThunder), luck);
    ExpectAllGivenBack();
    const auto controllers = Scene::FindAll<LeiZhuGeGameplay>(Search::All);
    // The second show has to reuse the controller of the first. Its list must then be filled
    // afresh: with old pieces left in it, neither the 3 pieces nor their sum of 200 would come
    // out.
    ASSERT_EQ(controllers.size(), 1u);
    const std::vector<int>& shown = controllers[0]->_showScoreList;
    EXPECT_EQ(shown.size(), pieces);
    EXPECT_EQ(std::accumulate(shown.begin(), shown.end(), 0), total);
  };
  const SoundRecorder ears;
  play(Luck::Greatest, 1200, 17);
  EXPECT_THAT(sections, ElementsAre("dead1", "dead1", "dead1", "dead1", "dead1", "dead1", "dead2", "dead3", "leave"));
  EXPECT_EQ(ears.Count("showFishBgm_2"), 1);
  play(Luck::Least, 200, 3);
  // The list of sections goes on growing over both shows, so just its end is compared here.
  EXPECT_THAT(std::vector(sections.end() - 2, sections.end()), ElementsAre("dead2", "leave"));
  // Thunder sounds once for each piece, and the recorder has heard both shows: 17 and 3 make 20.
  EXPECT_EQ(ears.Count("show_thunder"), 17 + 3);
}

TEST_F(BossShows, AnOlderThunderStrategistMadeByAScriptShowsTheSamePieces) {
  LetAScriptMake(kThunder, "ZQ_LeiZhuGeTimeLine");
  const SoundRecorder ears;
  const auto fish = InView(kThunder).As<ZQ_LeiZhuGeTimeLine>();
  // If the replacement hadn't worked, the usual class would have come and the cast would be empty.
  // This stops the test before it uses the fish.
  ASSERT_TRUE(fish);
  SavePicture("older_thunder_swims");
  EXPECT_NEAR(fish->GetRootNode()->Position().z, fish->appearPos.z, 1) << "he has left his place";
  Kill(fish.As<IFishEntity>(), Luck::Greatest);
  RunSeconds(6);
  SavePicture("older_thunder_show");
  ExpectAllGivenBack();
  EXPECT_EQ(fish->showScoreList.size(), 17u);
  EXPECT_EQ(std::accumulate(fish->showScoreList.begin(), fish->showScoreList.end(), 0), 1200);
  EXPECT_EQ(ears.Count("show_thunder"), 17);
  EXPECT_EQ(ears.Count("showFishBgm_2"), 1);
}

TEST_F(BossShows, AnOlderWaterStrategistMadeByAScriptStandsInViewAndPays) {
  LetAScriptMake(kWater, "ZQ_WaterZhuGeLiang");
  const SoundRecorder ears;
  const Ref<IFishEntity> fish = InView(kWater);
  ASSERT_TRUE(fish.As<ZQ_WaterZhuGeLiang>());
  EXPECT_EQ(ears.Count("1586_fishAppear"), 1);
  SavePicture("older_water_swims");
  ExpectInTheMiddle(fish);
  Kill(fish);
  ExpectAllGivenBack();
  // The script hands out its single instance again, so this life begins with whatever the last
  // show has left in it.
  EXPECT_EQ(InView(kWater), fish);
  // Sent out of the board, the fish has to reach the destroyed state by its own updates, without
  // being cleared away.
  fish->Status(FISH_OUT_BOARD_STATUS);
  EXPECT_TRUE(RunUntil([&] { return fish->Status() == FISH_DESTROY_STATUS; }));
}

TEST_F(BossShows, TheGhostKingStandsInView) {
  const Ref<IFishEntity> king = InView(kGhostKing);
  SavePicture("1604_swims");
  // Being in the picture isn't enough: six seconds after his arrival a gun must also be able to
  // lock on to him.
  ASSERT_TRUE(king->CanBeLocked());
  ExpectInTheMiddle(king);
}

}  // namespace
