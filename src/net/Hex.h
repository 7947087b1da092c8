#pragma once

#include "net/Wire.h"

namespace hex {

std::string Lower(ByteView bytes);
std::string Upper(ByteView bytes);

// Digits of either case. Any other character counts as 0, and a last unpaired one is ignored.
Bytes Decode(std::string_view text);
// Whether it is whole pairs of digits and nothing else.
bool IsValid(std::string_view text);

}  // namespace hex
