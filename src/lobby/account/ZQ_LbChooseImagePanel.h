#pragma once

#include <vector>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UISprite;

// Lets the player pick one of six portraits. The women, types 3 to 5, have the first three slots.
class ZQ_LbChooseImagePanel : public PopUpPanel {
 public:
  static constexpr int kNoSlot = -1;

  Ref<UIButton> btn_confirm;
  Ref<UIButton> exit_go;
  std::vector<Ref<UISprite>> icons;
  std::vector<Ref<UISprite>> lights;
  int curLightIndex = kNoSlot;

  void Start() override;
  void Display();
  void Hide() override;
  // Lights the portrait that the player wears.
  void reflashIcons();
  void OnClick(GameObject& pressed) override;

 private:
  void Light(int slot);
  void SendChoice() const;
};
