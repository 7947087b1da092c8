/*
 * Lets a test make fish, start them on the stage and step them by hand, with a spy on the fish
 * socket. `Make` only creates a fish, `Start` places it, and `Spawn` does both. All of them are
 * kept in `made`, which `Step` walks through.
 */
#pragma once

#include "engine/motion/clips/ClipPlayer.h"
#include "models/room/ZQ_GameFishData.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/StatusBits.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/render/FishRenderer.h"
#include "room/schedule/FishGeneralInfo.h"
#include "testing/EngineTest.h"
#include "testing/FishSocketSpy.h"
#include "testing/FishStage.h"

inline std::shared_ptr<Clip> ClipOf(float length, Wrap wrap = Wrap::Once) {
  const auto clip = std::make_shared<Clip>();
  clip->length = length;
  clip->wrap = wrap;
  return clip;
}

// Fish of any class, which the test makes and steps by itself; there is neither a room nor a server.
class FishTest : public EngineTest, public FishStage {
 protected:
  using Drops = std::vector<PropGeneralInfo>;
  static constexpr int kTrack = 1;
  static constexpr int kOtherSeat = 1;  // the killer, unless a test says otherwise

  FishTest() {
    // The address and port make up the spy's key. It is registered twice under it, once for what
    // is sent and once for what is announced inside the program.
    GDUtil::GameGlobalParam()->SetFishChildInfo("10.0.0.1", 9002, "", 0);
    DispatcherUtil::RegisterDispatcher(socket->GetKey(), socket);
    InsideMsgUtil::RegisterHandleMsgDispatcher(socket);
    table->m_iLastPos = kOtherSeat;
    table->m_iLastBetValue = 10;
  }

  static FishBaseConfig& Row(int type) { return *TbFishBaseConfig::Instance->Get(type); }
  static ZQ_FishAnimManage& Clips() { return *ZQ_FishContain::m_animManage; }
  static FishRendererStates LookOf(const ZQ_FishBase& fish) { return fish.FishRenderer->GetCurrentState(); }
  static Vec2 PlaceOf(const ZQ_FishBase& fish) {
    const Vec3 at = fish.GetRootNode()->Position();
    return {at.x, at.z};
  }

  // The body that the next new fish of the type gets, for the test to alter.
  GameObject& NextBody(int type) {
    // A body is taken out and handed straight back to the driver's pool, where the next fish of
    // that type finds it with the test's changes.
    const Ref<GameObject> body = ZQ_FishBase::PreloadFishBody(type);
    driver->ReturnGameObject(ZQ_FishBase::GetFishPath(type), body, true);
    return *body;
  }
  ClipPlayer& NextPlayer(int type) { return *NextBody(type).Find<ClipPlayer>(std::to_string(type)); }

  template <class Fish = ZQ_FishBase>
  Fish& Make() {
    // `made` shares the ownership, so the returned reference stays good when the vector grows.
    const auto fish = std::make_shared<Fish>();
    made.push_back(fish);
    return *fish;
  }
  template <class Fish = ZQ_FishBase>
  Fish& Spawn(FishGeneralInfo info = {}) {
    Fish& fish = Make<Fish>();
    EXPECT_TRUE(Start(fish, info));
    return fish;
  }
  // Fills in only what the test left at 0. Two plain calls give type 1 and track 1 both times,
  // with the ids 1 and 2. A fish with a number of free frames keeps track 0, since it needs no
  // track.
  bool Start(ZQ_FishBase& fish, FishGeneralInfo info = {}) {
    if (info.iFishType == 0) info.iFishType = 1;
    if (info.iMainID == 0) info.iMainID = ++lastId;
    if (info.iTrackID == 0 && info.iFreeFishExistFrames == 0) info.iTrackID = kTrack;
    return fish.SetFishInfo(info, Layer());
  }

  void Step(int steps = 1) {
    while (steps-- > 0) {
      // The logic step of each fish comes before the three frames that play it out. No fish may be
      // added to `made` during this loop.
      for (const auto& fish : made) fish->LogicUpdate();
      for (int i = 0; i < kFramesPerStep; ++i) RunFrame();
    }
  }
  // Gives 0 when the fish already has the status, and 1000, which is 50 simulated seconds, when it
  // never gets there.
  int StepsUntil(const ZQ_FishBase& fish, FishStatus status) {
    int steps = 0;
    for (; fish.Status() != status && steps < 1000; ++steps) Step();
    return steps;
  }

  void PutStatus(ZQ_FishBase& fish, FishStatusBits effect) {
    // The record goes into the table first, because `AddSpeStatus` is told only the kind of
    // status, not its time or its packed details.
    table->m_fishSpeStatusData->AddFishSpeStatus({.cContinuedTime = 9,
                                                  .cTriggerType = 1,
                                                  .iMainID = static_cast<uint32_t>(fish.m_iMainID),
                                                  .iExtraData = effect.Pack()});
    fish.AddSpeStatus(static_cast<FishSpeStatus>(effect.status));
  }
  void Freeze(ZQ_FishBase& fish) { PutStatus(fish, {.status = FREEZE_FISH_STATUS, .stops = true}); }
  void Slow(ZQ_FishBase& fish) { PutStatus(fish, {.status = ICE_FISH_STATUS, .slowSteps = 1}); }

  // Empties the driver's queue, so a second call gives only what has dropped since.
  Drops TakeDrops() {
    Drops drops;
    while (const auto drop = driver->GetPropGeneralInfo()) drops.push_back(*drop);
    return drops;
  }

  const std::shared_ptr<FishSocketSpy> socket = std::make_shared<FishSocketSpy>();
  std::vector<std::shared_ptr<ZQ_FishBase>> made;
  int lastId = 0;
};
