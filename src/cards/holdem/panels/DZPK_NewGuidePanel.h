#pragma once

#include <array>
#include <vector>

#include "cards/SingletonPanel.h"

class DZPK_LeaderItemBase;

// Keeps track of the four steps of the newcomers' guide, for as long as the program runs. The game starts none of them.
class DZPK_NewGuidePanel : public DZPK_SingletonPanel<DZPK_NewGuidePanel> {
 public:
  enum GUIDETYPE { NN_LEADER_0, NN_LEADER_1, NN_LEADER_2, NN_LEADER_3, KXDZ_LEADER_MAX };
  static constexpr int kFinished = 10;

  static inline std::array<int, KXDZ_LEADER_MAX> m_iLeadState{};
  static inline std::vector<Ref<DZPK_LeaderItemBase>> m_lstLeader;  // one for each step at most

  static void EnterGame() {}
  // Neither touches a finished step.
  static void StartLeader(int iLeaderID, GameObject* pParent, Vec2 ptPos, int iZoder);
  static void EndLeader(int iLeaderID, bool bOver);

  static Ref<DZPK_LeaderItemBase> GetRuningItem(int iLeaderID);
  static void OnLeaderAdd(DZPK_LeaderItemBase& item);
  static void OnLeaderRemove(const DZPK_LeaderItemBase& item);
};
