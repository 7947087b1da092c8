/*
 * Declares a fish whose death show is played by pooled copies of him. The fish decides when a
 * round starts, the manager picks the copy by index, and the copy runs its own jump, strike and
 * exit. The overrides of the base class are the way in; the round methods lead to PlayRound.
 */
#pragma once

#include <array>

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"
#include "room/fish/shoal/ZQ_FakeModelManager.h"

// The monkey king. At his death up to five copies of him jump about the table and strike, and the last blow is his own
// size twice over.
class ZQ_SunWuKongNew : public ZQ_DeathEffectFish {
 public:
  class MonkeyKingModelInfo : public FakeModelInfo {
   public:
    Ref<GameObject> eff_dead0;
    Ref<GameObject> eff_dead0_1;
    Ref<GameObject> eff_dead0_1_boss;
    Ref<GameObject> eff_dead1;
    Ref<GameObject> eff_dead2;
    Ref<GameObject> eff_dead3;
    Ref<GameObject> eff_dead4;
    Ref<GameObject> eff_xs;  // he vanishes in it
    Ref<GameObject> renderer;

    using FakeModelInfo::ShowFakeModelAt;
    void InitializeFakeModel() override;
    // Here the last number is a strike: 0 does nothing, 1 to 3 are ordinary and 4 or more is the
    // final blow.
    void ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int attackAnimeIndex) override;
    void PlayJumpInAni();
    void PlayFinalJumpInAni();
    void PlayFinalAttackAni();
    void PlayAttackAni(int attackAnimeIndex);
    void Disappear();
  };

  class MonkeyKingModelManager : public ZQ_FakeModelManager {
   public:
    void ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int modelIndex, int attackAnimeIndex);
  };

  static const std::array<Vec3, 9> EffectWorldPos;

  // Replaced with a new one on each Init; Destory gives its copies back to the pool.
  std::shared_ptr<MonkeyKingModelManager> _fakeModelManager;
  Ref<ClipPlayer> animation;
  Ref<GameObject> dead_eff;
  Ref<GameObject> eff_swim0;
  Ref<GameObject> eff_166_swim0_101;
  Ref<GameObject> eff_166_swim0_102;
  Ref<GameObject> eff_166_swim0_103;
  Ref<GameObject> eff_166_swim0_104;
  Ref<GameObject> eff_swim0_wuqi;
  std::vector<int> eventIndex;  // the timers of the rounds

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void Init();
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void Destory() override;
  void OnPlaySwimAnim() override;
  void OnPlayStandbyAnim() override;
  void SetTimeFrame() override;
  void PlayFirstEff() override;
  void PlayLoopEff(int i) override;
  void PlayFinalEff() override;
  bool ShowSpecialUI() override;

  void ShowEffectForNormalRound(int roundIndex);
  void FirstRoundEff();
  void SecondRoundEff();
  void ThirdRoundEff();
  void StopAllEff();

 protected:
  // SetTimeFrame turns all bombs but one into rounds and reads the last round's steps, so it needs
  // at least one round.
  int LeastBombs() const override { return 2; }
  bool IsQuiet() const override { return true; }

 private:
  void PlayRound(int index);
};
