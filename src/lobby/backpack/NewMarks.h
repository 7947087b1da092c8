#pragma once

#include <cstdint>
#include <optional>
#include <string>

// Guns and gun seats are marked as new until the player has seen them once on this device.
namespace new_marks {

inline constexpr int kSeen = 2;

// The preference that tells; nothing for what is never marked. A gun is known by its `uuid`, and a seat has none.
std::optional<std::string> KeyOf(uint32_t uuid, int propId);

}  // namespace new_marks
