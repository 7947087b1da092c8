/*
 * Lays three lines of ores around the board and shows as many of each as are still unbroken. The
 * counts in m_iOreNum are the only state: ores are hidden, not destroyed, and ShowRemaining must
 * follow each change of a count. A line shrinks from its highest index, so the ore to aim at has
 * to be fetched with GetWaitKillOre before KillOre lowers the count.
 */
#include "cards/gems/board/LHDB_WdtOre.h"

#include "engine/content/Template.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr Vec3 kFirstOnTheRight{175, -214, 0};
constexpr Vec3 kFirstOnTheLeft{-175, -214, 0};
constexpr Vec3 kFirstAtTheBottom{-196, -246, 0};
constexpr int kOverlap = 2;  // of ores that lie on each other

}  // namespace

void LHDB_WdtOre::Awake() {
  org1_temp->SetActive(false);
  org2_temp->SetActive(false);
  const Vec3 upward = kUp * float(org1_temp->Get<UISprite>()->Height() - kOverlap);
  const Vec3 rightward = kRight * float(org2_temp->Get<UISprite>()->Width());
  // The line's index is its level less one: the right line is for level 1, the left for level 2
  // and the bottom for level 3.
  LayLine(0, LHDB_Ore::ORE_RIGHT, *org1_temp, kFirstOnTheRight, upward);
  LayLine(1, LHDB_Ore::ORE_LEFT, *org1_temp, kFirstOnTheLeft, upward);
  LayLine(2, LHDB_Ore::ORE_BUTTOM, *org2_temp, kFirstAtTheBottom, rightward);
}

void LHDB_WdtOre::LayLine(int line, LHDB_Ore::ORE_TYPE_ID type, GameObject& model, Vec3 first, Vec3 step) {
  for (int i = 0; i < KILL_ORE_NUM; ++i) {
    const Ref<LHDB_Ore> ore = m_oRes[line][i] = Clone(model, gameObject)->GetOrAdd<LHDB_Ore>();
    ore->m_typeID = type;
    ore->gameObject->SetLocalPosition(first + step * float(i));
  }
}

void LHDB_WdtOre::ResetLevel(int iCurLevel, int iOreLastNum) {
  if (!lhdb::IsLevel(iCurLevel)) return;
  m_iCurLevel = iCurLevel;
  for (int level = 1; level <= lhdb::kLevels; ++level) m_iOreNum[level - 1] = level < iCurLevel ? 0 : KILL_ORE_NUM;
  // Overwrites the full count that the loop has just set. On level 2 with 3 ores left, the lines
  // hold 0, 3 and KILL_ORE_NUM.
  m_iOreNum[iCurLevel - 1] = iOreLastNum;
  ShowRemaining();
}

Ref<LHDB_Ore> LHDB_WdtOre::GetWaitKillOre() const {
  const int left = lhdb::IsLevel(m_iCurLevel) ? GetCurLvOreNum() : 0;
  // With 3 ores left, those at 0 to 2 are visible and the next hit goes to index 2.
  return left >= 1 && left <= KILL_ORE_NUM ? m_oRes[m_iCurLevel - 1][left - 1] : nullptr;
}

int LHDB_WdtOre::KillOre(int iKillNum) {
  if (!lhdb::IsLevel(m_iCurLevel) || GetCurLvOreNum() == 0) return 0;
  m_iOreNum[m_iCurLevel - 1] = std::max(GetCurLvOreNum() - iKillNum, 0);
  ShowRemaining();
  return GetCurLvOreNum();
}

void LHDB_WdtOre::ShowRemaining() {
  for (int line = 0; line < lhdb::kLevels; ++line) {
    for (int i = 0; i < KILL_ORE_NUM; ++i) m_oRes[line][i]->SetVisible(i < m_iOreNum[line]);
  }
}
