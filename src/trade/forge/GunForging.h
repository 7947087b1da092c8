#pragma once

class ZQ_LbPlayerNode;
struct ForgeGunInfoResDef;
struct ForgeGunResDef;

// What the replies about the gun's forge do, in the lobby and in a room: first to the lobby's model, then on the panel.
namespace gun_forging {

void TakeInfo(ZQ_LbPlayerNode& player, const ForgeGunInfoResDef& info);
// The crystals are gone whether the forging has succeeded or not.
void TakeOutcome(ZQ_LbPlayerNode& player, const ForgeGunResDef& reply);
void ShowOutcome(const ForgeGunResDef& reply);

}  // namespace gun_forging
