/*
 * Sets up and steers bosses through the fields of the fish itself; the one count kept between
 * calls belongs to the caller. GiveWayAcross must precede BeginWay where its legs are used, since
 * BeginWay compares the remaining stay with their length.
 */
#include "room/bosses/BossHabits.h"

#include "engine/core/Random.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishBase.h"

namespace {

constexpr Vec3 kLeftEnd{-15, -99.3f, 0};
constexpr Vec3 kRightEnd{15, -99.3f, 0};

constexpr int kCryPercent = 50;

}  // namespace

void GiveWayAcross(ZQ_FishBase& fish, std::vector<Vec3> headings, float stepsOfLeg) {
  fish.arrStartPos = {kLeftEnd, kRightEnd};
  fish.arrEndPos = {kRightEnd, kLeftEnd};
  fish.arrRot = std::move(headings);
  fish.m_fOneTrackFrame = stepsOfLeg;
}

bool BeginWay(ZQ_FishBase& fish, float speed, float beganAt) {
  fish.m_iChangeCount = 0;
  fish.SetLocalTrackInfo(beganAt, speed);
  // With 1000 frames of stay, 300 of them gone and a leg of 600, the 700 left hold a whole one.
  return fish.m_iExistFrames - fish.m_fNormalUpdateCountNum > fish.m_fOneTrackFrame;
}

void AimAlong(ZQ_FishBase& fish, const std::string& path) {
  const auto aims = fish.mPrefabInfo->GetInfo<IFishAutoFireInfo>();
  if (aims->GetAutoFireCount() > 0) return;
  Ref<GameObject> node = fish.m_pFishBodyInfo->Find(path);
  for (int number = 0; node; ++number) {
    // The first missing number ends the search, so the nodes must be numbered without gaps.
    aims->AddAutoFireTrans(node);
    node = fish.m_pFishBodyInfo->Find(fmt::format("{}_{}", path, number));
  }
}

bool CriesOut(ZQ_FishBase& fish, int& hits, int hitsToADraw) {
  if (++hits < hitsToADraw) return false;
  // Starts the count anew whether or not the draw succeeds.
  hits = 0;
  fish.m_iRateHitMusicRand = Random::Range(1, 100);
  return fish.m_iRateHitMusicRand <= kCryPercent;
}
