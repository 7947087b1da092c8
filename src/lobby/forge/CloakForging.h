#pragma once

class ZQ_LbPlayerNode;
struct ForgeCloakInfoResDef;
struct ForgeCloakResDef;

// What the replies about the cloak's forge do to the lobby's model, in the lobby and in a room.
namespace cloak_forging {

void TakeInfo(ZQ_LbPlayerNode& player, const ForgeCloakInfoResDef& info);
// A forging that has failed costs as much as one that has succeeded. False when the reply tells of neither.
bool TakeOutcome(ZQ_LbPlayerNode& player, const ForgeCloakResDef& reply);

}  // namespace cloak_forging
