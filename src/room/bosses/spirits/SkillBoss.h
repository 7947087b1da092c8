#pragma once

#include <array>

#include "room/bosses/scripted/ZQ_DeathEffectFish.h"

// A scripted boss whose death is a row of skills, each with a blast: the first two by turns, and in a long row the
// third at the end. Then its model dissolves.
class SkillBoss : public ZQ_DeathEffectFish {
 public:
  Ref<GameObject> Skill1Eff;
  Ref<GameObject> Skill2Eff;
  Ref<GameObject> Skill3Eff;
  int m_iApeareTime1 = 20;
  std::vector<int> m_arrSkills;  // 1 to 3

  bool ShowSpecialUI() override;
  bool UIMaskFadeAnimation() override;
  void HideEff();

 protected:
  // In steps
  struct Skill {
    int length;
    int blastAfter;
  };

  // Enters the entrance, the skills and their blasts. Gives the step at which the last skill is over.
  int EnterSkills(int entrance, int firstSkill, int pause, const std::array<Skill, 3>& skills);
  // As far as it is still there, from 0 to 1.
  static void SetPresence(GameObject& model, float presence);
  // In steps of `share` every 0.05 s.
  Routine Dissolve(Ref<GameObject> model, float share);
};
