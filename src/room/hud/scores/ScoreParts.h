#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Object.h"

class GameObject;
class UISprite;

// What the seats' wheels, their badges and the score panels share.
namespace score_parts {

// Sounds of every good kill, as strings, so that playing them allocates nothing.
inline const std::string kLoopSound = "game_playercount_wheel_a_loop_ST";
inline const std::string kEndSound = "game_playercount_wheel_a_end_ST";
inline const std::string kGearSound = "com_number_roll_b_M";

std::string Grouped(int64_t shownAmount);

// Each shows the picture at its own size, or hides the sprite if there is none.
void ShowFishPicture(UISprite& sprite, int fishType);
void ShowFishName(UISprite& sprite, int fishType);
void ShowPropPicture(UISprite& sprite, int propId);

void PlayStartSounds();
void StopStartSounds();

// The prop id of the gun that the seat's player has equipped; 0 when there is none, or nobody.
int GunOfSeat(int seat);
bool HasOwnWheel(int gunId);
std::string GunSkinEffectKey(int gunId);
// A hidden copy in the middle of `parent`; empty when there is no such template.
Ref<GameObject> MakeHidden(const std::string& key, GameObject& parent);
// The same, but a missing template is logged for the gun.
Ref<GameObject> MakeGunSkinEffect(const std::string& key, int gunId, GameObject& parent);

}  // namespace score_parts
