#pragma once

#include <optional>

#include "net/Wire.h"
#include "net/records/lobby/UpgradeData.h"

struct GetAwardStruct;

namespace weapon_reply {

// Nothing for a refusal, and for a text that is no such JSON. The two lists come out equally long.
std::optional<UpgradeData> Read(const Bytes& message);
// What a check of guns and wings has turned into props.
GetAwardStruct AwardOf(const UpgradeData& check);

}  // namespace weapon_reply
