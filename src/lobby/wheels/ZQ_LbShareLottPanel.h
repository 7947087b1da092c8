#pragma once

#include <array>

#include "lobby/wheels/PrizeWheelPanel.h"

// The wheel that a player may turn once a day after sharing the game.
class ZQ_LbShareLottPanel : public PrizeWheelPanel {
 public:
  static constexpr int kLights = 25;

  Ref<UISprite> close_spr;
  Ref<UITexture> tex01;  // carries the effects
  std::vector<Ref<UISprite>> awardSprs;
  std::array<Ref<GameObject>, kLights> m_lightSpr;  // along the rim
  int m_iLightIndex = 0;                            // which third of them is lit
  Ref<GameObject> zhuanpan_mask;

  void Start() override;
  void init();
  void ShowPanel() override;
  void HidePanel() override;
  void OnClick(GameObject& pressed) override;
  void OnLott();
  void OnLottSucess(int iAwardID, int iAwardNum);
  void ShowChooseEff() override;
  void ShowAwardInfo() override;

  void closeAllLight();
  void startLight();
  void ShowResultLight();

 private:
  Ref<GameObject> AddEffect(const std::string& key, float y);
  void PutUnderCaption(GameObject& effect);
};
