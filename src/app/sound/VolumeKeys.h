#pragma once

// The preferences that keep the player's volumes.
namespace volume_keys {

inline constexpr char kEffects[] = "effect_volume";
inline constexpr char kMusic[] = "music_volume";

}  // namespace volume_keys
