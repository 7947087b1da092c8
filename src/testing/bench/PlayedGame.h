#pragma once

#include <string>
#include <string_view>

#include "testing/bench/Comparison.h"

// Runs the whole game without a window under a drive script, and throws when that fails. The script's `scratch` is a
// folder for its files. Within one measurement, all runs share it and their data.
void PlayGame(std::string_view script);

// The processor time of the slowest frame that the script has watched, the server's work included. Its
// `watch(action, frames)` runs the action and watches so many frames; `frameEnds()` times one since `last`.
Comparison::Measurement SlowestFrame(std::string script);

// Of the whole process, with its local server and its graphics driver, when the script has ended.
Comparison::Measurement MemoryAfterPlaying(std::string script);
