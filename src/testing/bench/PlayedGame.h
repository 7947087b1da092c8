#pragma once

#include <string_view>

// Runs the whole game without a window under a drive script, and throws when that fails. The script's `scratch` is a
// folder for its files. Within one measurement, all runs share it and their data.
void PlayGame(std::string_view script);
