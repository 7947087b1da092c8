#pragma once

#include <vector>

#include "engine/scene/GameObject.h"

class UILabel;

// A slot machine's reel of the numbers 1 to 6, which speeds up, brakes and stops on the one that it is told.
// For each spin: `Reset`, `ShowBet`, `Update` every 50 ms until it has stopped, `SetFinalVal`.
class LabaMechine : public Object {
 public:
  enum Motion : int { IDLE, MOVING, JUST_STOPPED };

  static constexpr int ITEM_HIGHT = 50;

  Ref<GameObject> m_obj;
  Ref<UILabel> result_step_lab;
  std::vector<Ref<UILabel>> m_lisBets;
  int iFinalBetIndex = 0;  // the chosen number
  int iFirstBetIndex = 0;
  int iFirstLabelIndex = 0;  // the label above which the next is put
  int iDistance = 0;         // still to travel
  int iSpeed = 0;
  int iTempRollerAngel = 0;  // travelled since the last click
  int MAX_SPEED = 40;
  int SLOW_FLAG = 820;  // the braking distance from full speed
  int BASE_DISTANCE = 1250;
  int ADD_SPPED = 1;
  float fLabaStartTime = 0;
  float fLabaTotalTime = 0;
  int iRemainPlayIndex = 4;
  bool bMoving = false;
  int m_iLastChooseIndex = 0;  // the label in the middle

  int m_iFinalLabIdx() const { return iFirstLabelIndex; }

  void Init(GameObject& obj);
  void ReadyShow();
  void ShowBet(int iIndex);
  int Update();  // a `Motion`
  void SetFinalVal();
  void Reset();
  void CheckRollingMusic(int iSpeed);

 private:
  void Roll();
  int BrakedSpeed() const;
  void Stop();
};
