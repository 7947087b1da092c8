#pragma once

class ZQ_LbPlayerNode;
struct ForgeCloakInfoResDef;
struct ForgeCloakResDef;

// What the replies about the cloak's forge do, in the lobby and in a room: first to the lobby's model, then on the
// panel.
namespace cloak_forging {

void TakeInfo(ZQ_LbPlayerNode& player, const ForgeCloakInfoResDef& info);
// A forging that has failed costs as much as one that has succeeded. The panel takes the diamonds when its show ends.
void TakeOutcome(ZQ_LbPlayerNode& player, const ForgeCloakResDef& reply);
void ShowOutcome(int result);

}  // namespace cloak_forging
