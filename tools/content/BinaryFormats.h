#pragma once

#include <string>

#include "Store.h"

// The game's binary formats, written by the game's own writers. docs/data.md says what each one takes.
namespace formats {

bool Has(const std::string& name);
std::string Encode(const std::string& name, const Json& value);

}  // namespace formats
