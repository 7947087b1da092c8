#pragma once

#include <string>

#include "engine/core/Callback.h"
#include "engine/scene/GameObject.h"

class UIEffectController;

enum class SingleGoldType { GOLD_NORMAL, GOLD_SILVER, GOLD_MATCH, GOLD_ENERGY };

// One coin: it pops up, bounces, and flies to a seat. The counts are steps of its owner.
class ZQ_SingleGold : public Object {
 public:
  static inline Vec3 s_vecPunch{0, 60, 0};

  SingleGoldType m_eGoldType;
  std::string m_key;
  Ref<GameObject> m_go;                         // empty between two flights
  Ref<UIEffectController> m_goldEffController;  // if its template has one
  Vec3 m_vOriginSize{0};

  int m_iIndex = 0;  // among the coins of its kill
  int m_iTotalCount = 0;
  int m_iShowType = 0;
  Vec3 m_vStartPos{};
  Vec3 m_vEndPos{};
  int m_iAppearCount = 0;
  int m_iFlyCount = 0;
  bool m_bPlayAuido = false;
  Action m_doneCallback;

  explicit ZQ_SingleGold(SingleGoldType eGoldType);
  void InitRes();
  void Update(int iUpdateCount);
  void DoneCallback();

 private:
  void Appear();
  void Fly();
  bool MaySound() const;
};
