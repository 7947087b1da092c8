#pragma once

#include "pets/model/ClockChange.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;

// The ship's button. Shown or not, it counts the ship's time down, and asks for the next order when the ship has left.
class ZQ_FPShipTaskEntryPanel : public PopUpPanel {
 public:
  static constexpr const char* CALL_AQUARIUM_SHIP_TASK_PANEL = "callAquariumShipTaskPanel";

  Ref<UIButton> shiptask_btn;

  void Start() override;
  void Init();
  void OnGetNewTask();
  // If there is an order, and nothing else has the button's place.
  void ShowPanel();
  void HidePanel();
  void RefreshTime();
  void SendGetAquariumShipTaskInfoReq();

  void OnClick(GameObject& pressed) override;

 private:
  ClockChange clockChange_;
};
