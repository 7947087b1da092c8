#pragma once

#include <string>
#include <string_view>

#include "Store.h"

// Sounds from sox recipes. A score is {"notes": [[start, recipe, gain]], "length", "loop", "effects"}.
namespace sounds {

// What the results depend on besides the scores.
std::string Version();

// The lines of a .sox file sound together.
Json ScoreOfRecipes(std::string_view text);

// `ending` is that of the key, such as "ogg".
std::string Render(const Json& score, const std::string& ending);

}  // namespace sounds
