#pragma once

namespace lobby {

// Takes the player's new recharge total, in cents, whatever has raised it: a purchase, a binding or a small game. The
// first VIP level brings the day's further reliefs and the VIPs' wheel at once.
void TakeRechargeTotal(int cents);

}  // namespace lobby
