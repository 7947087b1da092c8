#pragma once

// At the weekend, guns are sold and renewed at their discount.
namespace localserver {

// Refuses outside the sale.
void NeedGunSale();

}  // namespace localserver
