#pragma once

#include <array>

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"
#include "room/fish/shoal/ZQ_FakeModelManager.h"

// The pig with the rake. At his death a copy of him strikes three times, and runs to another place between the strikes.
class ZQ_ZhuaBaJieNew : public ZQ_DeathEffectFish {
 public:
  class PigModelController : public FakeModelInfo {
   public:
    Ref<ClipPlayer> _animation;
    Ref<ClipPlayer> _effAnimation;  // of what surrounds him
    Ref<GameObject> eff_dead_1;
    Ref<GameObject> eff_dead_3;
    Ref<GameObject> eff_dead_4;
    Ref<GameObject> eff_standby_1;

    using FakeModelInfo::ShowFakeModelAt;
    void InitializeFakeModel() override;
    void ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int animeIndex) override;
    void StopFakeModel() override;
    void FirstRound();
    void SecondRound();
    void FinalRound();
    void ModelGetOut();
    void PlayChargeAnime(Action OnAnimeFinish);
    void MoveModel(Vec3 startPos, Vec3 endPos);

   private:
    void After(float seconds, Action call);

    std::vector<int> timers_;
  };

  class PigModelManager : public ZQ_FakeModelManager {
   public:
    void ShowFakeModelAt(Vec3 worldPos, Vec3 rotation, int modelIndex, int animeIndex);
  };

  static const std::array<Vec3, 3> Pos;  // where the copy strikes

  Ref<ClipPlayer> fishAnimation;
  Ref<ClipPlayer> fadeAnimation;  // of his appearing and vanishing
  Ref<GameObject> eff_dead0;
  Ref<GameObject> eff_swim0;
  std::shared_ptr<PigModelManager> _fakeModelManager;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void Init();
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void Destory() override;
  void OnPlaySwimAnim() override;
  void SetTimeFrame() override;
  void PlayFirstEff() override;

 protected:
  bool IsQuiet() const override { return true; }
};
