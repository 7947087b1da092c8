/*
 * Lays out the death of a boss as a timetable of skills, and fades a model out bit by bit.
 * EnterSkills puts the entrance at the head of the bomb steps, so that list holds one entry more
 * than the skills and the blasts.
 */
#include "room/bosses/spirits/SkillBoss.h"

#include "engine/draw/Renderer.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kLongRow = 5;
constexpr float kBetweenShares = 0.05f;

}  // namespace

bool SkillBoss::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

bool SkillBoss::UIMaskFadeAnimation() {
  REPLACEABLE(this);
  return true;
}

void SkillBoss::HideEff() {
  REPLACEABLE(this);
  ShowEffects({FirstEff, Skill1Eff, Skill2Eff, Skill3Eff}, false);
}

int SkillBoss::EnterSkills(int entrance, int firstSkill, int pause, const std::array<Skill, 3>& skills) {
  m_arrBombTempFrameIndex = {entrance};
  m_arrFishDeadTempFrameIndex.clear();
  m_arrSkills.clear();
  int step = firstSkill;
  for (int i = 0; i < m_iRandomBombCount; ++i) {
    // Five bombs give the skills 1, 2, 1, 2, 3, while four give 1, 2, 1, 2.
    const bool endsLongRow = m_iRandomBombCount >= kLongRow && i == m_iRandomBombCount - 1;
    m_arrSkills.push_back(endsLongRow ? 3 : i % 2 + 1);
    const Skill& skill = skills[m_arrSkills.back() - 1];
    m_arrBombTempFrameIndex.push_back(step);
    m_arrFishDeadTempFrameIndex.push_back(step + skill.blastAfter);
    step += skill.length + pause;
  }
  return step - pause;
}

void SkillBoss::SetPresence(GameObject& model, float presence) {
  for (const Ref<Renderer>& renderer : model.GetAllBelow<Renderer>(Search::All)) {
    renderer->OwnMaterial()->SetFloat("_Diss", presence);
  }
}

Routine SkillBoss::Dissolve(Ref<GameObject> model, float share) {
  // Half a share of slack keeps rounding from dropping the last turn, where the presence reaches
  // 0. The model is tested on each turn because it may go away during the wait.
  for (float gone = 0.1f; model && gone <= 1 + share / 2; gone += share) {
    SetPresence(*model, std::max(1 - gone, 0.f));
    co_await Wait::Seconds(kBetweenShares);
  }
}
