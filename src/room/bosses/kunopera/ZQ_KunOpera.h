#pragma once

#include "app/util/GCTimer.h"
#include "room/fish/ZQ_FishBase.h"

// The whale in opera dress, the boss of the party. It enters where its track begins, and strikes a pose every ten
// seconds. Its killer plays the opera's board, which pays whatever is beyond its own gold.
class ZQ_KunOpera : public ZQ_FishBase, public IGCTimerEvent {
 public:
  enum KunState { KUN_CREATE, KUN_APPEAR, KUN_SWIM, KUN_DEAD, KUN_ESCAPE };
  enum TM_ID { TM_ID_APPEAR_EFF_END, TM_ID_APPEAR_ANIM_END, TM_ID_STANDBY_END, TM_ID_FADE_OUT, TM_ID_RESET_SWIM_EFF };

  // Seconds
  static constexpr float fAppearEffTime = 1.3f;
  static constexpr float fAppearTime = 2.466f;
  static constexpr float fStandbyTime = 2.866f;

  KunState m_stateKun = KUN_APPEAR;
  float m_fSwimAniTime = 0;  // after which the effect of its swimming starts anew
  Action cbAppearAniEnd;
  Ref<GCTimer> m_Timer;
  Ref<GameObject> fishBody;
  Ref<GameObject> effAppear;
  Ref<GameObject> effStandby;
  std::vector<Ref<GameObject>> listEffDead;
  Ref<GameObject> effSwim;
  Ref<GameObject> effSwim2;  // ripples, which stay until it escapes

  // An entrance with effects and the stage's light, whatever it has been doing. Then `callback` is called.
  void ShowKunOperaAppear(Action callback);
  // Takes up what it should be doing by now.
  void RecoveKunOpera();
  void Escap();
  void OnTimer(int iTimerID) override;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void NormalUpdate() override;
  // It waits at the first point of its track until it has entered, while the track goes on.
  void UpdateTransform() override;
  void GetIndexTrackPoint(int index, float& fX, float& fY, float& fZ, float& fAngle) override;
  bool CanBeLocked() override;
  bool CanBeExplosion() override;
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;
  void HandleDead(bool bMan, int64_t iExtraMoney) override;
  void HandleDrop(int64_t iExtraMoney) override;
  void HandleRealDead() override;

  void HideAllEff();
  void PlayAppearAni();
  void PlayStandbyAni();
  void PlaySwimAni();
  void PlayDeadAni() override;

 private:
  void FindParts();
  void EndAppearance();
  void StartTimer(TM_ID id, float seconds);
  bool IsEntering() const { return m_stateKun == KUN_CREATE || m_stateKun == KUN_APPEAR; }
};
