#pragma once

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

class AnimationEvent;

// The mermaid. After a camera show a model of her own dances her death, and the script starts two seconds late.
class ZQ_MermaidNew : public ZQ_DeathEffectFish {
 public:
  static inline const std::string EFF_MODEL = "174_dead_prefab";

  Ref<GameObject> effModel;
  Ref<ClipPlayer> effAnim;
  Ref<GameObject> eff_1;
  Ref<GameObject> eff_2;
  Ref<GameObject> eff_3;
  Ref<GameObject> eff_4;
  Ref<GameObject> dead_xin;
  Ref<ClipPlayer> heartAnim;
  Ref<GameObject> normalModel;
  Ref<GameObject> dissolveModel;
  Ref<ClipPlayer> dissolveAnim;
  Ref<GameObject> effSwimShow;
  Ref<GameObject> effSwimFireworkLeft;
  Ref<GameObject> effSwimFireworkRight;
  Ref<AnimationEvent> animEvent;  // her swimming clip switches those three on
  std::vector<int> m_arrSkills;   // the dances, 1 to 3
  float nowSwimAnimPlayTime = 0;  // where her swimming clip was stopped

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void PauseAnim() override;
  void ContinueAni() override;
  void Destory() override;
  void SetTimeFrame() override;
  void PlayFirstEff() override;
  void PlayDead() override;
  void PlayLoopEff(int index) override;
  void PlayFinalEff() override;
  bool ShowSpecialUI() override;

  void AddAnimEvent();

 private:
  void FindShowModel();
  void EnterStage();
  void Dance(int number, const Ref<GameObject>& effect);
  void Dissolve();
};
