#pragma once

#include <array>

#include "ui/framework/BasePanel.h"

class UISprite;

// Four lights, one for each rune of the forest. Each goes out as its small snake comes, and is lit again when that
// dies.
class ZQ_CallSnakePanel : public BasePanel {
 public:
  static constexpr int kRunes = 4;

  std::array<Ref<UISprite>, kRunes + 1> lightSpr;  // from 1 on, as these
  std::array<Ref<GameObject>, kRunes + 1> lightBallEffs;
  Ref<GameObject> successEff;
  int m_iCurStep = -1;
  bool bStarted = false;

  void Start() override;
  void OnFlySnakeStep(int step, int param);
  void OnSmallSnakeAppear(int iPos);
  void OnSmallSnakeDead(int iPos);
  void ShowPanel();

 private:
  void BeginCall();
};
