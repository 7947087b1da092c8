/*
 * Drives the panel inside a test room: one game played from its result lists, one direct question
 * about the lamps of a run, and one notice that belongs to another seat.
 */
#include "room/bonus/octopus/ZQ_OctopusPanel.h"

#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "testing/InRoom.h"

namespace {

using testing::ElementsAre;

constexpr int kOctopus = 1602;
constexpr double kOpening = 2.6;

TEST_F(InRoom, TheMarqueeStopsOnWhatWasWonAndEndsAnUnknownAwardWithTheBomb) {
  ZQ_OctopusPanel& panel = *ZQ_UIMediator::Instance()->OctopusPanel();
  // The zero is dropped and the rest sorted, which leaves 20, 20 and 300. After the opening the
  // first 20 has left the queue, and the light is bound for lamp 0 or 9, where 20 stands.
  panel.ShowPanel(340, 10, kOctopus, {300, 20, 0, 20}, {1234}, 0);
  RunSeconds(kOpening);
  EXPECT_EQ(panel.currentAwardIndex % 9, 0);
  std::vector<int> multiples;
  for (const auto& stop : panel.eventQueue) multiples.push_back(stop.multiple);
  EXPECT_THAT(multiples, ElementsAre(20, 300, 0));
  EXPECT_EQ(panel.eventQueue.back().type, OctopusAwardType::Over);
}

TEST_F(InRoom, ARunOfFourTakesTheLampsAheadOfTheLight) {
  const ZQ_OctopusPanel& panel = *ZQ_UIMediator::Instance()->OctopusPanel();
  // From 5 the lamps 2 to 4 lie behind, so their twins at 11 to 13 serve.
  EXPECT_THAT(panel.RunOfFour({2, 3, 4, 5}, 5), ElementsAre(6, 11, 12, 13));
  EXPECT_THAT(panel.RunOfFour({2, 3, 4, 5}, 14), ElementsAre(2, 3, 4, 6));
}

TEST_F(InRoom, TheMarqueeIsForItsOwnKillsOnly) {
  ZQ_OctopusPanel& panel = *ZQ_UIMediator::Instance()->OctopusPanel();
  const auto other = static_cast<uint8_t>((Me().m_iTableNumExtra + 1) % 4);
  panel.AddNotice(std::make_shared<SpecialFishInfo>(KillSpecialFishDetailhNoticeDef{.cPos = other}, kOctopus,
                                                    SpeicalFishNoticeType::NORMAL_PROBABILITY));
  EXPECT_FALSE(panel.CheckShowPanel());
}

}  // namespace
