#pragma once

#include <string>

class ClipPlayer;
struct VipDailyAwardAttribute;

// The box that each VIP level brings, as the panel and its pages show it.
namespace vip {

// All zero for a level that the table lacks.
const VipDailyAwardAttribute& AwardsOf(int level);
bool IsBoxClaimed(int level);
std::string BoxPictureOf(int level);
// Gold as players read it, and the most that a level's box holds.
std::string GoldText(int gold);
std::string BoxPromiseOf(int level);
void ShakeBox(ClipPlayer& box, bool shakes);

}  // namespace vip
