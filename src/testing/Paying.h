#pragma once

#include <map>
#include <string>

#include "localserver/WebFront.h"

namespace localserver {
class LocalServer;
}

// The player's side of a payment, outside the game.
namespace paying {

// A page of the local server, answered at once.
localserver::HttpAnswer Visit(localserver::LocalServer& server, const std::string& path,
                              const std::map<std::string, std::string>& parameters);
// Presses the one button of the provider's page at that address, which is what an order's QR code holds.
localserver::HttpAnswer PayAt(localserver::LocalServer& server, const std::string& address);
// Puts a coupon into the catalogue of client and server. Both amounts are whole points.
void AddCoupon(int id, int discount, int leastPrice);

}  // namespace paying
