/*
 * Drives the background managers step by step and checks which background shows, when a wave swaps
 * it and what is heard. The tests call LogicUpdate themselves where an exact step counts, and let
 * time run where music and pictures matter. The last one builds an older manager of its own beside
 * the room's.
 */
#include "app/sound/SoundManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/audio/SoundRecorder.h"
#include "engine/content/Content.h"
#include "engine/content/Package.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Scene.h"
#include "room/backgrounds/ZQ_OldBackGroundManager.h"
#include "testing/InRoom.h"

namespace {

class RoomBackgrounds : public InRoom {
 protected:
  static ZQ_BaseBackGroundManager& Manager() { return *Main().BackGroundManager(); }
  static void Steps(ZQ_BaseBackGroundManager& manager, int count) {
    for (int i = 0; i < count; ++i) manager.LogicUpdate();
  }
  // The places of those that show.
  static std::string Shown(const ZQ_BaseBackGroundManager& manager = Manager()) {
    // The places are joined without a gap, so "01" means that the first two show at once.
    std::string places;
    for (const auto& background : manager.m_bgContain->Children()) {
      if (background->ActiveSelf()) places += std::to_string(background->SiblingIndex());
    }
    return places;
  }
};

TEST_F(RoomBackgrounds, ChangeOnceAtTheSeventhStepOfEachWave) {
  SoundRecorder ears;
  // The cycle has three backgrounds, as place 2 is followed by 0. Gate 5 begins at place 2, the
  // remainder of 5 by 3.
  Table().m_iTollGateId = 5;
  Manager().FirstBG();
  EXPECT_EQ(Shown(), "2");
  Manager().ReadyChangeTollGate();
  Steps(Manager(), 6);
  EXPECT_EQ(Shown(), "2");
  // Twenty steps in all, well past the seventh, and still only one change and one sound.
  Steps(Manager(), 14);
  EXPECT_EQ(Shown(), "0");
  EXPECT_EQ(ears.Count("zq_rest"), 1);

  Manager().ReadyChangeTollGate();
  const Ref<GameObject> wave = Find("xiuyuqi(Clone)");
  EXPECT_EQ(wave->LocalPosition(), Vec3(0, 0, -430));
  Steps(Manager(), 150);
  EXPECT_EQ(Shown(), "1");
  // After 150 steps the wave is hidden, but the change counts as running until step 151.
  EXPECT_TRUE(Manager().m_bStart && !wave->ActiveSelf());
  Steps(Manager(), 1);
  EXPECT_FALSE(Manager().m_bStart);

  // A player under guidance gets no change at all.
  Table().m_bNewerGuiding = true;
  Manager().ReadyChangeTollGate();
  EXPECT_FALSE(Manager().m_bStart);
}

TEST_F(RoomBackgrounds, EachHasItsMusic) {
  // The fourth entry repeats the first, which shows that the cycle starts over.
  for (const std::string music : {"bgm_default", "bgm_wreck", "bgm_ruins", "bgm_default"}) {
    RunSeconds(6);
    EXPECT_EQ(SoundManager::GetInstance().GetPlayingMusicName(), music);
    SavePicture(music);
    Manager().ReadyChangeTollGate();
    RunSeconds(0.35);
    SavePicture("wave");
    RunSeconds(1.5);
    SavePicture("wave_leaving");
  }
}

TEST_F(BeforeRoom, OneTuneBeginsOnTheWayIntoARoom) {
  SoundRecorder ears;
  for (const int room : {ROOM_CHUJI, ROOM_PANDA}) {
    EnterRoom(room);
    RunSeconds(1);
    // The room's music and a background's own tune must not both begin.
    EXPECT_EQ(std::ranges::count_if(ears.Take(), [](const std::string& sound) { return sound.starts_with("bgm_"); }), 1)
        << room;
  }
}

TEST_F(RoomBackgrounds, ARoomWithoutAnyStillHasItsWave) {
  Params().m_iRoomType = 99;
  Main().InitBackGroundManager();
  Manager().FirstBG();
  Manager().ReadyChangeTollGate();
  Steps(Manager(), 10);
  EXPECT_EQ(Shown(), "");
  EXPECT_TRUE(Scene::Find("xiuyuqi(Clone)"));
}

TEST_F(RoomBackgrounds, AnOlderPairCrossesOverUnderOneWave) {
  // Two existing pictures are lent to the names under which the older manager looks for its pair.
  Content::Add("bg_25_prefab", Package::Default().Read("bg_5_1_prefab"));
  Content::Add("bg_25_1_prefab", Package::Default().Read("bg_5_2_prefab"));
  Params().m_iRoomType = ZQ_GlobalData::m_serverRoomType = ROOM_PANDA;
  ZQ_OldBackGroundManager old;
  old.Init();
  old.FirstBG();
  EXPECT_EQ(Shown(old), "0");
  old.ReadyChangeTollGate();
  EXPECT_EQ(Shown(old), "01");
  // During the wave both show, the coming one still at 1. At the seventh step it becomes the
  // current one and stands at 0.
  EXPECT_EQ(old.m_nextBg->Get<Renderer>()->material->GetFloat("_HideProgress"), 1);
  Steps(old, 7);
  EXPECT_EQ(Shown(old), "1");
  EXPECT_EQ(old.m_curBg->Get<Renderer>()->material->GetFloat("_HideProgress"), 0);

  const Ref<GameObject> firstWave = old.m_changeEffect;
  old.ReadyChangeTollGate();
  // The reference turns empty once its object is destroyed, so a new change must have removed the
  // earlier wave.
  EXPECT_FALSE(firstWave);
  Steps(old, 151);
  EXPECT_EQ(Shown(old), "0");
  EXPECT_FALSE(old.m_changeEffect);
  old.Dispose();
}

}  // namespace
