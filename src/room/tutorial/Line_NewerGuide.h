#pragma once

#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/core/Object.h"
#include "room/tutorial/GuidanceSystem.h"

class GameObject;
class IFishEntity;
class ZQ_GamePlayerNode;
class ZQ_GameTableItem;

namespace Kelvaro::Common::GuidanceSystem {

class NewerGuideStep;
class Step_DialogBox;
class Step_Mask;
class Step_Welcome;

// The newcomer's tutorial: seven steps in a room of their own, which no server takes part in.
class Line_NewerGuide : public Object, public IGuideProcess {
 public:
  static constexpr int KILL_MAX_GOLD = 1300;

  // A shot has met a fish.
  static inline Event<Ref<IFishEntity>> sActOnFishHit;

  bool JumpNewerGuide = false;  // the player knows the game already
  int currentFrame = 0;
  int killBet = 30;  // of 99, the chance that a hit kills
  int m_JumpIndex = -1;
  Ref<ZQ_GameTableItem> m_Table;
  Ref<ZQ_GamePlayerNode> m_PlayerNode;
  Ref<Step_Welcome> m_StepWelcome;
  Ref<Step_DialogBox> m_StepDialogBox;
  Ref<Step_Mask> m_StepMask;
  Ref<GameObject> m_FingerPanel;
  std::vector<std::shared_ptr<NewerGuideStep>> m_ArrayAllStep;

  std::string GetGuideLineName() override;
  void InitGuideLine(int jumpIndex) override;
  Routine GuideProcess() override;
  void ReleaseProcess() override;

  // As if so much time had passed.
  void SkipFrame(int frame);
  bool NeedSkipFillAccount();
  void CheckAttackFish(Ref<IFishEntity> fishBase);
  void CheckGold(int seat, bool special, int position);
  Routine CheckUpdateFrame();
  void PrepareTable();
};

}  // namespace Kelvaro::Common::GuidanceSystem
