#pragma once

#include "cards/gems/LHDB_Msg.h"
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class LHDB_Ore : public Component {
 public:
  enum ORE_TYPE_ID { ORE_LEFT = 1, ORE_RIGHT, ORE_BUTTOM };

  ORE_TYPE_ID m_typeID = ORE_LEFT;
};

// The three lines of ores around the board, one for each level. Kill stones break them from the far end of the line.
class LHDB_WdtOre : public Component {
 public:
  static constexpr int KILL_ORE_NUM = lhdb::kOresOfALevel;

  Ref<GameObject> org1_temp;  // of the two side lines
  Ref<GameObject> org2_temp;  // of the bottom line
  std::array<std::array<Ref<LHDB_Ore>, KILL_ORE_NUM>, lhdb::kLevels> m_oRes;
  std::array<int, lhdb::kLevels> m_iOreNum{};
  int m_iCurLevel = 1;

  void Awake() override;
  void ResetLevel(int iCurLevel, int iOreLastNum);
  int GetCurLvOreNum() const { return m_iOreNum.at(m_iCurLevel - 1); }
  // The ore that the next kill stone hits, if any.
  Ref<LHDB_Ore> GetWaitKillOre() const;
  // Tells how many are left.
  int KillOre(int iKillNum);

 private:
  void LayLine(int line, LHDB_Ore::ORE_TYPE_ID type, GameObject& model, Vec3 first, Vec3 step);
  void ShowRemaining();
};
