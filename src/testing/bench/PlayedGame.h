#pragma once

#include <string>
#include <string_view>

#include "testing/bench/Comparison.h"

// Runs the whole game without a window under a drive script, and throws when that fails. The script's `scratch` is a
// folder for its files. Within one measurement, all runs share it and their data.
void PlayGame(std::string_view script);

// Of the whole process, with its local server and its graphics driver, when the script has ended.
Comparison::Measurement MemoryAfterPlaying(std::string script);
