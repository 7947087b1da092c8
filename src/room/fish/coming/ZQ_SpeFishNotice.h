#pragma once

#include <vector>

#include "ui/framework/BasePanel.h"

class UISprite;

// The small notice of a room's special fish that has no banner. They take turns.
class ZQ_SpeFishNotice : public BasePanel {
 public:
  Ref<GameObject> boss;
  Ref<UISprite> tsy_fishSpr;
  Ref<UISprite> tsy_name;
  bool ifCanShow = true;
  std::vector<int> m_lisFishType;  // waiting
  bool bStarted = false;

  void Start() override;
  void SpeFishComing(int iFishType);
  void ShowSpeFishNotice(int iFishType);
  void NoView();

 private:
  void Update() override;
  void ShowIcon(int fishType);
};
