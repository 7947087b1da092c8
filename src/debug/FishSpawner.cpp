/*
 * Two test keys drive a locally made fish through the room's own fish container: one creates it,
 * the other feeds the container the notice of a special kill and then the fish's death. The id
 * drawn at spawning stays in FishMainID and is reused by the kill, so a spawn has to come first
 * and the kill goes to the latest fish.
 */
#include "debug/FishSpawner.h"

#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/Random.h"
#include "engine/input/Input.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/schedule/FishGeneralInfo.h"

namespace {

constexpr int kFirstId = 50;
constexpr int kLastId = 99;
constexpr int kPlainKind = 1;
constexpr int kPerformingKind = 5;
constexpr int kGoldPerScore = 1000;

Ref<ZQ_FishContain> FishOfRoom() {
  const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance();
  // The table is checked here because KillFish dereferences it without a check of its own.
  return driver && GDUtil::GameTableItem() ? driver->m_fishContain : nullptr;
}

std::array<int32_t, 8> FirstEight(const std::vector<int>& values) {
  std::array<int32_t, 8> eight{};
  // The shorter length bounds the copy: three values give three numbers and five zeros, and a
  // ninth value is dropped.
  std::copy_n(values.begin(), std::min(values.size(), eight.size()), eight.begin());
  return eight;
}

}  // namespace

void FishSpawner::Update() {
  if (!isTest) return;
  if (Input::KeyDown(Key::X)) GenerateFish();
  if (Input::KeyDown(Key::Y)) KillFish();
}

void FishSpawner::GenerateFish() {
  const Ref<ZQ_FishContain> fish = FishOfRoom();
  if (!fish) return;
  FishMainID = Random::Range(kFirstId, kLastId + 1);
  const std::shared_ptr<FishGeneralInfo> record = ZQ_GameContain::Instance()->GetIdleFishGeneral();
  *record = {.iFishType = FishType, .bBigFish = true, .iMainID = FishMainID, .iTrackID = TrackId, .bCycle = true};
  fish->CreateLocalFish(record);
}

void FishSpawner::KillFish() {
  const Ref<ZQ_FishContain> fish = FishOfRoom();
  if (!fish) return;
  GDUtil::GameTableItem()->m_iLastPos = 0;
  KillSpecialFishDetailhNoticeDef notice;
  notice.iTotalBet = Score;
  notice.iShotBet = GDUtil::GamePlayerNode()->m_iCurBetValue;
  // The product is an int, so Score has to stay at or below 2147483.
  notice.iFishGold = Score * kGoldPerScore;
  notice.iMainID = FishMainID;
  notice.iFishKind = NoticeKind();
  notice.iFishValues1 = FirstEight(FishValues1);
  notice.iFishValues2 = FirstEight(FishValues2);
  notice.iFishValues3 = FirstEight(FishValues3);
  fish->HandleKillSpecialFishDetailhNoticeData(notice);
  fish->FishDead(FishMainID, 0, FishType, Score, false, 0);
}

int FishSpawner::NoticeKind() const {
  // A negative FishKind counts as unset, like 0.
  if (FishKind > 0) return FishKind;
  return TbFishBaseConfig::Instance->IsPerformFish(FishType) ? kPerformingKind : kPlainKind;
}
