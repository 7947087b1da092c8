#pragma once

#include "engine/core/Callback.h"
#include "engine/scene/GameObject.h"

enum class SingleBombType {
  NONE,
  BOMB_GOLD_ONE,
  BOMB_GOLD_TWO,
  BOMB_GOLD_THREE,
  BOMB_GOLD_FIVE,
  BOMB_GOLD_DEAD,
  BOMB_MAGIC_ONE,
  BOMB_MAGIC_TWO,
  BOMB_MAGIC_THREE,
  BOMB_BURST_ONE,
  BOMB_BURST_TWO,
  BOMB_BURST_THREE,
};

// The burst of coins where a valuable fish died. The counts are steps of its owner.
class ZQ_SingleBomb : public Object {
 public:
  static inline int s_iFlySpeed = 900;  // of coins, in units a second

  SingleBombType m_eBombType;
  Ref<GameObject> m_go;
  Vec3 m_vOriginScale{1};
  Vec3 m_vStartPos{};
  int m_iAppearCount = 0;
  int m_iDoneCount = 0;
  bool m_bPlayAuido = false;
  Action m_doneCallback;

  explicit ZQ_SingleBomb(SingleBombType eBombType);
  void Update(int iUpdateCount);
  void DoneCallback();

 private:
  void Hide();
};
