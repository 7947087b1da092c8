#include "engine/audio/SoundRecorder.h"
#include "engine/content/Content.h"
#include "localserver/Chance.h"
#include "room/fish/ZQ_FishBase.h"
#include "testing/InRoom.h"

namespace {

using testing::Contains;
using testing::HasSubstr;

constexpr double kLongestShow = 60;

struct Bursts {
  int fishType;
  int drawn;  // 0 for the fewest that the server draws, and kMost for the most
  int count;
};
constexpr int kMost = 100;

class EachNumberOfBursts : public InRoom, public testing::WithParamInterface<Bursts> {};

TEST_P(EachNumberOfBursts, IsBlastedExactlyOnceAndPaid) {
  const auto& [type, drawn, count] = GetParam();
  const Ref<IFishEntity> fish = Spawn(type);
  const int64_t before = user.account.gold;
  server.chance.Of("prizes").Force({0, double(drawn)});
  const SoundRecorder ears;
  Kill(fish);
  EXPECT_TRUE(RunUntil([&] { return ears.Count("perform_bomb_A") == count; }, kLongestShow));
  EXPECT_TRUE(RunUntil([&] { return user.account.gold > before; }, 5));
  ExpectAgreement(20);
  EXPECT_EQ(ears.Count("perform_bomb_A"), count);
}

INSTANTIATE_TEST_SUITE_P(TimelineBosses, EachNumberOfBursts,
                         testing::Values(Bursts{161, 0, 5}, Bursts{161, kMost, 9}, Bursts{168, 0, 1},
                                         Bursts{168, kMost, 4}, Bursts{192, 0, 2}, Bursts{192, kMost, 7},
                                         Bursts{1580, 0, 2}, Bursts{1580, kMost, 8}, Bursts{1581, 0, 1},
                                         Bursts{1581, kMost, 8}, Bursts{1589, 0, 1}, Bursts{1589, kMost, 8}),
                         [](const auto& bursts) {
                           return fmt::format("{}_{}", bursts.param.fishType, bursts.param.count);
                         });

TEST_F(InRoom, WithoutTheFourthSceneTheStrategistPaysAllTheSame) {
  Content::Add("eff_tx_zhuge_4_prefab", "broken");
  const Ref<IFishEntity> fish = Spawn(168);
  server.chance.Of("prizes").Force({0, kMost});
  Kill(fish);
  RunSeconds(30);
  ExpectAgreement(kLongestShow);
  EXPECT_EQ(Me().m_bSpecialBombPlaying, 0);
  EXPECT_THAT(TakeErrors(), Contains(HasSubstr("m_LastTimeLineObj is null")));
}

TEST_F(InRoom, WithoutHisShipTheFireStrategistPaysAllTheSame) {
  Content::Add("eff_tx_huochuan 1_prefab", "broken");
  Kill(Spawn(1588));
  RunSeconds(4);
  ExpectAgreement(20);
  EXPECT_EQ(Me().m_bSpecialBombPlaying, 0);
  EXPECT_THAT(TakeErrors(), Contains(HasSubstr("eff_tx_huochuan")));
}

TEST_F(InRoom, TheFireStrategistDiesAlsoWithoutARecordOfHisKill) {
  const Ref<ZQ_FishBase> fish = Spawn(1588).As<ZQ_FishBase>();
  fish->Dead(true, 0, 0);
  EXPECT_TRUE(RunUntil([&] { return fish->m_fishStatus == FISH_DESTROY_STATUS; }, 10));
  EXPECT_THAT(TakeErrors(), Contains(HasSubstr("Error Empty SpecialFishInfo For FishType = 1588")));
}

}  // namespace
