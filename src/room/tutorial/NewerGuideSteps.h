#pragma once

#include "engine/core/Maths.h"
#include "engine/core/Object.h"
#include "room/tutorial/GuidanceSystem.h"

class GameObject;
class IFishEntity;
class ZQ_GamePlayerNode;
class ZQ_GameTableItem;

namespace Kelvaro::Common::GuidanceSystem {

class Line_NewerGuide;
class Step_DialogBox;
class Step_Mask;

// What the steps of the newcomer's tutorial have in common.
class NewerGuideStep : public Object, public IGuidanceStep {
 public:
  Ref<Line_NewerGuide> m_Line;
  Ref<ZQ_GameTableItem> m_Table;
  Ref<ZQ_GamePlayerNode> m_PlayerNode;
  Ref<Step_DialogBox> m_StepDialogBox;
  Ref<Step_Mask> m_StepMask;
  Ref<GameObject> m_FingerPanel;

  void Init(Line_NewerGuide& line);
  void CloseGuide() override;

 protected:
  void Say(const std::string& text, const std::string& voice);
  // Lets the player press nothing but the control at that place, and returns when that has happened.
  Routine AwaitPress(Vec3 place, Vec2 size, bool worldSpace = true);
  // Uses one of the seat's cards, as the operation bar would on the server's word.
  void UseCard(int propId);
};

// The account's identity is checked.
class NewerGuideStep_0 : public NewerGuideStep {
 public:
  Routine Guide() override;
  void JumpGuide() override;
};

// The welcome, with the choice to skip the rest.
class NewerGuideStep_1 : public NewerGuideStep {
 public:
  Routine Guide() override;
  void JumpGuide() override;
};

// The first shots and the first fish.
class NewerGuideStep_2 : public NewerGuideStep {
 public:
  bool m_IsDead = false;
  int m_ShotNum = 0;

  Routine Guide() override;
  void JumpGuide() override;
  void InstanceOnOnGunShot(int seat, bool special, int position);
  void CheckFishHit(Ref<IFishEntity> fish);
};

// A fairy dragon is caught with the lock card, and its wheel turns.
class NewerGuideStep_3 : public NewerGuideStep {
 public:
  bool m_IsDead = false;
  bool m_ZhuanPanEnd = false;

  Routine Guide() override;
  void JumpGuide() override;
  void CheckFairyDragonHit(Ref<IFishEntity> fish);
  void CheckZhuanPanEnd();
};

// Two gems unlock a higher bet.
class NewerGuideStep_4 : public NewerGuideStep {
 public:
  Routine Guide() override;
  void JumpGuide() override;

 private:
  void GiveGems();
  void PayForBet();
  void ShowBet();
};

// A gold dragon is killed in a frenzy, and its blasts bring the player's own gold back.
class NewerGuideStep_5 : public NewerGuideStep {
 public:
  static inline int64_t playerGoldMax = 0;  // what the account really has

  bool m_IsDead = false;

  Routine Guide() override;
  void JumpGuide() override;
  void CheckBoSaiDongHit(Ref<IFishEntity> fish);

 private:
  void Explode(int limit, int64_t gold);
};

// The award, and the way into a real room.
class NewerGuideStep_6 : public NewerGuideStep {
 public:
  Routine Guide() override;
  void JumpGuide() override;

 private:
  Routine TakeAward();
  void Leave();
};

}  // namespace Kelvaro::Common::GuidanceSystem
