#pragma once

class ZQ_LbPlayerNode;
struct ForgeGunInfoResDef;
struct ForgeGunResDef;

// What the replies about the gun's forge do, in the lobby and in a room: first to the lobby's model, then on the panel.
namespace gun_forging {

void TakeInfo(ZQ_LbPlayerNode& player, const ForgeGunInfoResDef& info);
// Whether the bet that was to be forged next is reached already, by a forging whose answer was lost. The lobby asks for
// what that has left of the materials; a room uses them up itself.
bool TellsOfUnheardSuccess(const ForgeGunInfoResDef& info, const ZQ_LbPlayerNode& player);
void UseMaterials(ZQ_LbPlayerNode& player);
// The crystals are gone whether the forging has succeeded or not.
void TakeOutcome(ZQ_LbPlayerNode& player, const ForgeGunResDef& reply);
void ShowOutcome(const ForgeGunResDef& reply);

}  // namespace gun_forging
