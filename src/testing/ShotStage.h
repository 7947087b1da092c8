/*
 * Sets bullets, nets and fish against each other without a server, with a spy as the fish socket
 * that keeps the last message sent. A test places targets with `Fish`, shoots with `Fire` and
 * advances with `Step`, or opens a net directly with `OpenNet`. `Report` then reads from the spy
 * which fish the client claims to have hit. The room, table and dispatchers come from the client's
 * shared state, so the constructor prepares them before any shot is added.
 */
#pragma once

#include "net/RecordReader.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/hits/ZQ_CollisionOperator.h"
#include "room/shots/ZQ_NetContain.h"
#include "room/shots/ZQ_ShotContain.h"
#include "testing/EngineTest.h"
#include "testing/FishSocketSpy.h"
#include "testing/FishStage.h"

// Bullets and nets without a server. Fish stand still here, wherever the test puts them.
class ShotStage : public EngineTest, public FishStage {
 protected:
  using Param = ZQ_GameGlobalParam;

  static constexpr int kOtherSeat = 1;
  static constexpr int kPlainFish = 9;
  static constexpr int kRelatedFish = 2;
  static constexpr float kPlane = -97.5f;
  static constexpr Vec3 kMuzzle{0, kPlane, -4.5f};

  ShotStage() {
    room->SetFishChildInfo("10.0.0.1", 9002, "", 0);
    room->m_fMoveSpeed = 30;
    room->m_fShotMoveMaxSpeed = 34;
    // Registered under the spy's own key, so what is sent to that key ends up in `socket`.
    DispatcherUtil::RegisterDispatcher(socket->GetKey(), socket);
    InsideMsgUtil::RegisterHandleMsgDispatcher(socket);
    table->m_ArrSPlayers[0] = GDUtil::SharedMyPlay();
    table->m_ArrSPlayers[kOtherSeat] = std::make_shared<ZQ_GamePlayerNode>();
    shots.Init();
  }

  ZQ_FishBase& Fish(float x, float z, int type = kPlainFish) {
    // The object is made as a plain fish whatever `type` says. Only the id in its entity data
    // changes afterwards, so a fish of type 2 has the plain one's shape but counts as 2.
    auto& fish = static_cast<ZQ_FishBase&>(*container->GetFishClass(kPlainFish));
    fish.SetFishInfo({.iFishType = kPlainFish, .iMainID = ++lastId, .iTrackID = 1}, Layer());
    fish._entityData.FishID = type;
    fish.Status(NORMAL_FISH_STATUS);
    fish.GetRootNode()->SetPosition({x, -100, z});
    // Comes after the placing, because the collision points follow from the position.
    fish.ComputeCollisionPoint();
    container->m_lisFishs.push_back(&fish);
    return fish;
  }

  ZQ_ShotBase& Fire(ShotGeneralInfo shot = {}) {
    // An origin of exactly zero counts as "not given", so a test can't fire from there. Shot id,
    // bet, level and virtual position are overwritten whatever the caller passes.
    if (shot.position == Vec3(0)) shot.position = kMuzzle;
    shot.iShotID = ++lastShot;
    shot.iBetValue = 10;
    shot.iVirtualPos = shot.iShotLevel = 1;
    if (shot.iGunID == 0) shot.iGunID = 1000;
    shots.AddShot(shot);
    return *shots.m_lisShots.back();
  }

  void Step(int steps = 1) {
    while (steps-- > 0) {
      // The frames share the step's time equally and add up to `kStepSeconds`. Collisions are
      // worked out last, so they see bullets and nets where this step has put them.
      for (int i = 0; i < kFramesPerStep; ++i) shots.MonoUpdate(kStepSeconds / kFramesPerStep);
      shots.Update();
      nets.Update();
      collisions.UpdateCollisionOperate();
    }
  }

  // The head of the last message, and the main ids of its fish.
  template <class Head = UdpShotNetReqDef>
  std::pair<Head, std::vector<int>> Report() const {
    RecordReader reader(socket->last);
    const Head head = reader.Read<Head>();
    std::vector<int> ids;
    // The message carries no count that is read here; it follows from the size. A head followed by
    // three fish records gives 3.
    const int count = (socket->last.size() - sizeof(Head)) / sizeof(UdpShotDeadFishInfoDef);
    for (const auto& fish : reader.ReadList<UdpShotDeadFishInfoDef>(count)) ids.push_back(fish.iFishMainID);
    return {head, ids};
  }

  // `mainIds` and `types` run in parallel, one pair for each fish, and the sub ids are all 0. The
  // collision is triggered at once, without a `Step`.
  void OpenNet(std::vector<int> mainIds, std::vector<int> types, Param::NetClassType netClass = Param::NET_NORMAL) {
    nets.AddNet({.iNetID = 7,
                 .netClassType = netClass,
                 .iGunID = 1000,
                 .lisFishMainId = mainIds,
                 .lisFishSubId = std::vector<int>(mainIds.size()),
                 .lisFishType = types});
    nets.m_lisNets.back()->CollisionObject({});
  }

  Ref<Param> room = GDUtil::GameGlobalParam();
  std::shared_ptr<FishSocketSpy> socket = std::make_shared<FishSocketSpy>();
  ZQ_ShotContain shots;
  ZQ_NetContain nets;
  // Keeps pointers to `shots` and `nets`, so it stands after them and is destroyed before them.
  ZQ_CollisionOperator collisions{&shots, container.get(), &nets, nullptr};
  // Both counters are raised before use: the first fish is 1 and the first bullet 101.
  int lastId = 0;
  int lastShot = 100;
};
