#pragma once

#include "room/bosses/RoomBoss.h"

class PlayableAssetList;
class TimelinePlayer;

// The lord of the lava cave, who breaks his chains after a rain of stones. Whoever kills him grabs for treasure in his
// crater (`ZQ_FireLordZhuaZhuaLePanel`).
class ZQ_FireLord : public RoomBoss {
 public:
  static inline const std::string FIRELORD_COMING = "fireLordComing";  // with a `Stage`

  enum Stage { kComes = 1, kBreaksFree, kHasGone, kStandsBy, kClearsTheSea };

  Vec3 mV3Pos{15, -111.4f, 588.1f};
  bool m_bShowAppearEff = false;  // the player sees all of his arrival
  int m_iHitCounter = 0;          // since the last draw for a cry
  // Steps
  int m_iOutBoardTimes = 0;
  int m_iDeadTimes = 0;
  int m_iStoneFlyTimes = 60;
  int m_iClearFishTimes = 0;  // after he has shown himself
  Ref<TimelinePlayer> mPlayable;
  Ref<PlayableAssetList> mPlayAbleList;
  Ref<GameObject> eff_ry_sj_ruchang;  // the rain of stones

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void EnterScreenUpdate() override;
  void NormalUpdate() override;
  void OnPlayStandbyAnim() override;
  void HandleHit() override;
  void FishOutBoardUpdate() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  void HandleRealDead() override;

  void PlayFireLordMusic(const std::string& key);

 private:
  void StartToLeave() override;
  void FindParts();
  void StartRainOfStones();
  void JoinArrival();
  void LetEmbersDie();
  void ShowHimself();
  void Cry(const std::string& key, int voices);
  // The timeline of that number in the body's list; false when there is none.
  bool PlayEffects(int index);
};
