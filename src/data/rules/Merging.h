#pragma once

namespace rules {

// That succeed. The others give the materials back, but neither gold nor gems.
inline constexpr int kMergesInHundred = 80;

}  // namespace rules
