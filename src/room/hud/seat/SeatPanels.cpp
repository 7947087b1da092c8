/*
 * Asks the mediator for the seats' panels, and returns an empty Ref while there is no mediator.
 */
#include "room/hud/seat/SeatPanels.h"

#include "room/hud/ZQ_UIMediator.h"

Ref<ZQ_PlayMainPanel> MoneyPanel() {
  const auto ui = ZQ_UIMediator::Instance();
  return ui ? ui->PlayMainPanel() : nullptr;
}

Ref<ZQ_PlaneInfoPanel> SeatPanel() {
  const auto ui = ZQ_UIMediator::Instance();
  return ui ? ui->PlaneInfoPanel() : nullptr;
}
