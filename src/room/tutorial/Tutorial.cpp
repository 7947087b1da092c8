/*
 * Carries out what the tutorial's steps ask of the room: input, guns, gold, fish and gun statuses.
 * The functions hold no state of their own; progress lives in the preferences, and the rest in the
 * seat and the room's objects. PauseFire, SetGold and the schedule's functions go straight to the
 * room's instances, so the room has to exist by then.
 */
#include "room/tutorial/Tutorial.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/host/Preferences.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "models/room/FishSocket.h"
#include "models/room/LogicGunStatus.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/LogicRecords.h"
#include "net/session/GameRecord.h"
#include "room/fish/IFishEntity.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/schedule/ZQ_FishTollGate.h"

namespace tutorial {

namespace {

constexpr int kTollGate = 1;
constexpr int kSwatch = 12;
constexpr int kNoSwatch = -1;
constexpr int kLineup = 1;

// The user's ID is part of the key, so accounts on one machine keep separate progress: user 42 has
// ZQ_NewerGuidStep_42.
std::string StepKey() { return fmt::format("ZQ_NewerGuidStep_{}", ZQ_GlobalData::m_iUserId); }

}  // namespace

void StoreStep(int step) {
  Preferences::SetInt(StepKey(), step);
  Preferences::Save();
}

int StoredStep() { return Preferences::GetInt(StepKey(), -1); }

void Report(Record record) { GameRecord::getInstance()->SendRecord(ZQ_GlobalData::m_iUserId, record, 0); }

void AllowInput(bool allowed) {
  // Without a UICamera in the scene the call does nothing.
  if (const Ref<GameObject> camera = Scene::Find("UICamera")) camera->GetAbove<UIEventRouter>()->SetEnabled(allowed);
}

void PauseFire(bool paused) { ZQ_GunContain::m_Instance->SetPauseFire(paused); }

void SetGold(ZQ_GamePlayerNode& seat, int64_t gold) {
  seat.SetRealGold(gold);
  ZQ_UIMediator::Instance()->PlayMainPanel()->ResetMoney(gold, kSeat);
}

void RestartSchedule(bool withSwatch) {
  ZQ_FishTollGate::m_instance()->SetNowTollGateInfo(kTollGate, withSwatch ? kSwatch : kNoSwatch, kLineup, 0);
}

void BringFish(int fishType, int mainId, int track) {
  ZQ_FishTollGate::m_instance()->AddSpeFishCreateInfo(
      {.iTrackOrScript = track, .iFishType = fishType, .iFishMainID = mainId, .bCycle = true});
}

void GiveStatus(ZQ_GamePlayerNode& seat, const LogicGunStatus& status) {
  // Replaces a status of the same kind, and comes before the event so that its handlers find the
  // new one in the seat.
  seat.m_dicLogicGunStatus[status.iGunStatus] = status;
  room::Raise(ZQ_GameUdpGunCommand::APPEAR_GUN_STATUS, Value::ListOf(kSeat, status.iGunStatus, status.iCurRemainFrame));
}

bool Kill(IFishEntity& fish, int64_t extraMoney) {
  // The result lets a caller tell the hit that killed from one that came too late.
  if (fish.Status() == DEAD_FISH_STATUS || fish.Status() == SPASTICITY_FISH_STATUS) return false;
  fish.Dead(true, extraMoney, 0);
  return true;
}

}  // namespace tutorial
