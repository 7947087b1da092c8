/*
 * Checks the pets in a running aquarium: how they swim, talk, play and pause, and how their time
 * keeps up with stalls, sleep and clock changes. Most tests stock the tank, enter it, let frames
 * or seconds pass and then compare the pets with the kept records or with the water's count of
 * speakers. Three further tests cover returned models, the path store with its animator, and the
 * angles used in wandering. Where chance decides, the tests run long enough or allow a margin.
 */
#include "pets/tank/ZQ_PetBase.h"

#include <numbers>

#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/ControlPath.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "pets/tank/ZQ_AquariumContain.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_FishPetPathAnimator.h"
#include "pets/tank/ZQ_FishPetPathContain.h"
#include "pets/tank/ZQ_PetAIBase.h"
#include "testing/InAquarium.h"

namespace {

constexpr float kPi = std::numbers::pi_v<float>;

class PetLife : public BeforeAquarium {
 protected:
  static ZQ_FishPetContain& Water() { return *ZQ_FishPetContain::Instance(); }
  // In shares of the screen, so the limits and steps below don't depend on its size.
  static Vec3 OnScreen(int id) { return Camera::Main()->WorldToViewportPoint(Pet(id).m_petBody->Position()); }
};

TEST_F(PetLife, PetsSwimHeadFirstInSightWithoutAJumpAndTalkOneAtATime) {
  const std::vector<int> kinds = KeysOf(ZQ_FishPetProfiles::m_dicFishPetAttri);
  Stock(kinds);
  RipenAll();
  EnterAquarium();
  std::map<int, Vec3> last;
  int moves = 0;
  int backward = 0;
  std::set<std::string> said;
  std::set<int> players;
  for (int tick = 0; tick < 1200; ++tick) {
    RunFrames(3);
    int speakers = 0;
    for (const auto& [id, pet] : Water().GetAllCurPet()) {
      const Vec3 now = OnScreen(id);
      // Ids count from 1 in the order of stocking, hence the id less one to name the kind.
      ASSERT_TRUE(now.x > 0.02 && now.x < 0.98 && now.y > 0 && now.y < 1) << kinds[id - 1];
      // On first sight the place is stored as the last one too, so the first step is zero. After
      // that the exchange leaves the present place for the next tick.
      const Vec3 step = now - std::exchange(last.try_emplace(id, now).first->second, now);
      ASSERT_LT(glm::length(Vec2(step)), 0.15) << kinds[id - 1];
      const bool looksLeft = pet->m_petBody->Find<SpriteRenderer>(fmt::format("{0}/{0}", pet->m_iPetType))->flipX;
      // Very small steps say nothing sure about the direction, and kind 181 is left out of this
      // check.
      if (pet->m_iPetType != 181 && std::abs(step.x) > 0.001) {
        ++moves;
        backward += looksLeft != (step.x < 0);
      }
      if (pet->m_bPlaying) players.insert(id);
      // The comma keeps the text and adds 1, even if the text was heard before.
      if (pet->GetCurSpeakType() != FishPetSpeakType::NONE) speakers += (said.insert(pet->GetSpeakContent()), 1);
    }
    ASSERT_LE(speakers, 1);
    // The water's own count must match what the pets show, or speeches would be blocked or
    // overlap.
    ASSERT_EQ(speakers, Water().GetTotalSpeakNum());
  }
  EXPECT_LT(backward, moves / 25);  // only while they turn
  EXPECT_GT(said.size(), 3u);
  EXPECT_GT(players.size(), 1u);
}

TEST_F(PetLife, EveryTextOfAListIsSpokenAndAForcedSpeechSilencesTheOthers) {
  EnterAquarium();
  std::set<std::string> said;
  for (int turn = 0; turn < 60; ++turn) {
    // The two pets take turns because a pet that is still speaking ignores a forced speech of the
    // same type. Each turn therefore falls to the one just silenced.
    ZQ_PetBase& pet = Pet(1 + turn % 2);
    pet.HandleSpeak(true);
    said.insert(pet.GetSpeakContent());
    ASSERT_EQ(Water().GetTotalSpeakNum(), 1);
  }
  EXPECT_EQ(said.size(), ZQ_FishPetProfiles::GetFishPetAttri(150)->m_listHarvestSpeak.size());
  Water().ClearPet();
  // Pets that leave must give back their place in the count, or those who come later would stay
  // silent.
  EXPECT_EQ(Water().GetTotalSpeakNum(), 0);
}

TEST_F(PetLife, PlaysAreDashesOrTricksAndEndInSwimming) {
  Stock({151, 164, 150});
  // Pets 1 and 2 are fed because a hungry pet refuses to play; pet 3 is left hungry to show just
  // that.
  Kept().Find(1)->EatItsFill();
  Kept().Find(2)->EatItsFill();
  EnterAquarium();
  std::map<int, std::set<std::string>> clips;
  // Twelve rounds at least, and up to sixty while chance still withholds one of the first pet's
  // three clips.
  for (int play = 0; play < 12 || (play < 60 && clips[1].size() < 3); ++play) {
    for (const int id : {1, 2, 3}) {
      Pet(id).ChangeToPlaying();
      // A dash is recorded as swim0, since it doesn't change the clip.
      if (Pet(id).m_bPlaying) clips[id].insert(Pet(id).m_petAni->DefaultClipName());
    }
    ASSERT_TRUE(RunUntil([] { return !Pet(1).m_bPlaying && !Pet(2).m_bPlaying; }, 15));
    EXPECT_TRUE(Pet(1).m_petAni->IsPlaying("swim0"));
  }
  EXPECT_EQ(clips[1], (std::set<std::string>{"standby0", "standby1", "swim0"}));
  EXPECT_EQ(clips[2], (std::set<std::string>{"standby0", "standby1"}));  // a turtle never dashes
  EXPECT_TRUE(clips[3].empty());                                         // and a hungry pet never plays
}

TEST_F(PetLife, APausedPetThatRanOutOfPathSwimsOnAfterwards) {
  Stock({150});
  EnterAquarium();
  Water().SetPetPause(1);
  const Vec3 paused = OnScreen(1);
  RunSeconds(1);
  EXPECT_EQ(OnScreen(1), paused);

  // The path moves again while m_bPause is still set, so the points reached are only noted and
  // nothing renews the path.
  Pet(1).ChangeToForaging();  // which plays its path
  ASSERT_TRUE(RunUntil([] { return !Pet(1).m_pathAnimator->IsPlaying(); }, 60));
  Water().SetPetPause(0);
  RunSeconds(3);
  EXPECT_TRUE(Pet(1).m_pathAnimator->IsPlaying());
}

TEST_F(PetLife, AfterAStallItsTimeCatchesUpByAStepAFrame) {
  Stock({161});
  Kept().Find(1)->EatItsFill();
  EnterAquarium();
  // A reference, so the differences below read the time as it stands then.
  const int& left = Pet(1).m_petInfo->iMatureLeftTime;
  const int before = left;
  Clock::Advance(10);
  RunFrames(40);
  // Forty frames of one step each make 2 s, although ten have passed. The rest is made up in the
  // longer run, and about 40 s are gone in the end.
  EXPECT_EQ(before - left, 2);
  RunSeconds(28.7);
  EXPECT_NEAR(before - left, 40, 1);
}

TEST_F(PetLife, PetsAndTheShipKeepTheServersTimeWhenTheMachineSleepsOrItsClockIsPutBack) {
  Stock({161});
  Kept().Find(1)->EatItsFill();
  SetLevel(12);
  EnterAquarium();
  AquariumShipTaskInfo& order = pets::Me().m_aquariumShipTaskInfo;
  order.m_iBeginLeftTime = 7200;
  // First 20 minutes forward, then an hour back. The time left must fall by 1,200 s and then grow
  // by 3,600.
  for (const int minutes : {20, -60}) {
    const int ripe = Pet(1).m_petInfo->iMatureLeftTime, arrival = order.m_iBeginLeftTime;
    Clock::SetWallMs(Clock::WallMs() + minutes * 60'000);
    RunSeconds(2);
    EXPECT_NEAR(Pet(1).m_petInfo->iMatureLeftTime, Kept().Find(1)->Shown().iMatureLeftTime, 2);
    EXPECT_NEAR(ripe - Pet(1).m_petInfo->iMatureLeftTime, minutes * 60, 3);
    EXPECT_NEAR(arrival - order.m_iBeginLeftTime, minutes * 60, 3);
  }
  order = {.m_iTaskId = order.m_iTaskId, .m_iBeginLeftTime = 60, .m_iEndLeftTime = 1200};
  Clock::SetWallMs(Clock::WallMs() + 300'000);
  RunSeconds(2);
  // Of the 300 s, 60 go to the beginning and the other 240 come off the end, which leaves 960.
  EXPECT_NEAR(order.m_iEndLeftTime, 960, 3);
}

TEST_F(PetLife, AMealThatTheServerHasntHeardOfDoesntCountTheMachinesSleep) {
  Stock({155});
  EnterAquarium();
  Press("fish_food_btn");
  ASSERT_TRUE(RunUntil([] { return Pet(1).GetCurPetStatus() == PRODUCE_STATUS; }, 30));
  // The clock jumps before the two sides have agreed on the meal. If only one of them counted the
  // sleep, they would end up about 300 s apart.
  Clock::SetWallMs(Clock::WallMs() + 300'000);
  ExpectAgreement();
  EXPECT_NEAR(Pet(1).m_petInfo->iMatureLeftTime, Kept().Find(1)->Shown().iMatureLeftTime, 12);
}

TEST_F(InAquarium, PanelsGetBackTheModelsThatTheyReturned) {
  ZQ_AquariumContain& aquarium = *ZQ_AquariumContain::Instance();
  const Ref<GameObject> model = aquarium.GetGameObject("pet_150_prefab", "fetters_pet_150");
  aquarium.ReturnGameObject("fetters_pet_150", *model);
  // Returned models are kept by the second name, so another name gets another object even for the
  // same prefab.
  EXPECT_NE(aquarium.GetGameObject("pet_150_prefab", "fishtype_pet_150"), model);
  EXPECT_EQ(aquarium.GetGameObject("pet_150_prefab", "fetters_pet_150"), model);
  EXPECT_FALSE(model->ActiveSelf());
  EXPECT_FALSE(aquarium.GetGameObject("pet_999_prefab", "fetters_pet_999"));
}

TEST_F(InAquarium, ThePathStoreCopiesAllButTheDropPath) {
  ZQ_FishPetPathContain& store = *ZQ_FishPetPathContain::Instance();
  EXPECT_EQ(store.GetDropPath(), store.GetDropPath());
  const Ref<GameObject> line = store.GetLinePath();
  EXPECT_NE(line, store.GetLinePath());
  // The kind now claims two paths, so the missing one must be logged and asking for it must give
  // nothing.
  ZQ_FishPetProfiles::GetFishPetAttri(150)->m_iPathNum = 2;
  store.AddFishPetPath(150);
  EXPECT_TRUE(Logged("path_150_1"));
  EXPECT_FALSE(store.GetFishPetPath(150, 1));

  const Ref<GameObject> body = GameObject::Create("body");
  const auto animator = body->Add<ZQ_FishPetPathAnimator>();
  animator->Init(*body, *line->Get<ControlPath>());
  animator->ChangePathInTime(*line->Get<ControlPath>(), 2);
  RunSeconds(3);
  EXPECT_NEAR(body->Position().x, 0, 0.5);
  animator->ChangePathInSpeed(*line->Get<ControlPath>(), 27);
  RunSeconds(1.5);
  EXPECT_NEAR(body->Position().x, 13.5, 0.01);
  EXPECT_THROW(animator->GetPointPos(10), std::out_of_range);
  EXPECT_EQ(TakeErrors().size(), 1u);
}

// Angles are in radians, and a sector also counts a whole turn further on or back. The sector from
// -pi to 0 is also pi to 2 pi, so the cone from 2 to 4 keeps pi to 4. A cone across zero is split
// into two parts, whose order is checked too, and one that misses the sector gives none.
TEST(PetWandering, AConeKeepsWhatLiesInTheOpenSector) {
  const struct {
    AngleRange cone, sector;
    std::vector<AngleRange> parts;
  } cases[] = {
      {{1, 2}, {0, 2 * kPi}, {{1, 2}}},
      {{-1, 1}, {0, 2 * kPi}, {{0, 1}, {-1, 0}}},
      {{-1, 2}, {0, 1}, {{0, 1}, {0, 1}}},
      {{2, 4}, {-kPi, 0}, {{kPi, 4}}},
      {{2, 3}, {0, 1}, {}},
  };
  for (const auto& [cone, sector, parts] : cases) {
    const auto found = ZQ_PetAIBase::CalculateCrossingAngle(cone, sector);
    ASSERT_EQ(found.size(), parts.size()) << cone.fBegin;
    for (size_t i = 0; i < parts.size(); ++i) {
      EXPECT_NEAR(found[i].fBegin, parts[i].fBegin, 1e-5);
      EXPECT_NEAR(found[i].fEnd, parts[i].fEnd, 1e-5);
    }
  }
}

}  // namespace
