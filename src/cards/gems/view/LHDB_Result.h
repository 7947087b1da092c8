#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Template;

struct LHDB_ResultInfo {
  float fDelayTime = 0;     // before the grade appears
  Action callBackMoneyFly;  // the first coin has arrived
  Action callBackEnd;
  int64_t iAllWinMoney = 0;
  int iAllWinTimes = 0;
  Vec3 ptSelfMoney{0};  // where the coins fly to, in the world
};

// Ends a winning play: its grade with the amount, and then a shower of coins that fly to the player's gold.
class LHDB_Result : public Component {
 public:
  enum Stage { kIdle = 0, kWaiting = 1, kOpening = 20, kShowing = 30, kThrowing = 40, kCoinsFlying = 50, kEnding = 60 };

  LHDB_ResultInfo m_resultInfo;
  int m_iGradeLv = 0;
  std::array<Ref<GameObject>, 3> m_objEffect;  // by grade
  Stage m_iState = kIdle;
  float m_fTime = 0;
  std::shared_ptr<Template> m_animMoney;

  void Awake() override;
  void Start() override;
  void ShowResult(const LHDB_ResultInfo& info);

 private:
  void Update() override;
  void Enter(Stage stage);
  void EnterAfter(float seconds, Stage stage);
  void ShowOpenEffect();
  void ShowFlyMoney();
  void ThrowCoin(Action onArrival);
  void OnAnimEnd();
  void Hide();
};
