#pragma once

#include "room/bosses/RoomBoss.h"

// The ape with the hammer, whom the ruined palace's night belongs to. Whoever kills it has its hammer auctioned
// (`ZQ_KingKongPanel`).
class ZQ_KingKong : public RoomBoss {
 public:
  static inline const std::string SHOW_KING_KONG_PANEL = "showKingKongPanel";
  static inline const std::string KingKongComing = "kingKongComing";  // with a `Stage`

  enum Stage { kHasGone, kCamerasFly, kIsThereAlready, kIsAnnounced, kClearsTheSea };

  Ref<GameObject> boss_weapon;
  Ref<GameObject> m_hit_body;  // these four glow from its first hit on
  Ref<GameObject> m_hit_weapon;
  Ref<GameObject> m_hit_armor;
  Ref<GameObject> m_hit_strap;
  Ref<GameObject> eff_cz_xs;       // the hammer's flight at the end of its death,
  Ref<ClipPlayer> weaponSelfAnim;  // and the clip of that
  int m_iOutBoardTimes = 0;        // steps
  int m_iHitIntervalTimes = 7;
  int m_iHitShowTimes = 2;
  int m_iLoadScreenTimes = 15;  // before the camera moves
  int m_iBossEnterTimes = 70;   // from then on until it appears

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void InitAutoFire() override;
  void EnterScreenUpdate() override;
  void NormalUpdate() override;
  void animationUpdate() override;
  void HandleHit() override;
  void HitUpdate() override;
  void FishOutBoardUpdate() override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void DeadUpdate() override;
  void HandleRealDead() override;
  void Destory() override;

  void PlayAnim(const std::string& clip);
  void HitFlashObj(bool bShow);
  void SetLiChangEffShow(bool bShow);
  // Shows one of the standby effects, and hides the others; or the reverse.
  void SetStandbyEffShowByIndex(int index, bool bShow);
  void HideAllEff();

 private:
  enum class Phase { None, Appearing, Swimming, StandingBy, Leaving, Dead };

  void StartToLeave() override;
  void FindParts();
  void AddShorterClips();
  void ShowEffectsOf(Phase phase);
};
