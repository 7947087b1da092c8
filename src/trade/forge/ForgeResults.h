#pragma once

// What the replies of both forges say in `iResult`. Any other result changes nothing.
enum ForgeResult { kForged = 0, kForgingFailed = 2, kNeedsOutOfDate = 3 };

inline constexpr const char* kForgeOutOfDate = "锻造信息不符合，请重试";
