/*
 * Builds the names, count texts and picture names shown for props. The three count methods decide
 * in the same order: phone fare, then gold, then guns and wings, whose count is in days, and last
 * a plain number. Their results also depend on the client bet and the phone fare switch in
 * ZQ_GlobalData, so the same id and count can read differently when those change. Picture names go
 * from GetSprLink to getIcon unless the prop has a special bag picture.
 */
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "engine/reflect/Replaceable.h"

namespace {

// From this many days on, a gun or wing is shown as owned for ever.
constexpr int kDaysForEver = 5000;
constexpr char kForEver[] = "永久";

// The counts from which the next bigger heap is shown.
constexpr int kDiamondHeaps[] = {100, 200, 500};
constexpr int kGoldHeaps[] = {10'000, 100'000, 1'000'000};

// While the switch isn't 1, prop 312 is an ordinary prop with a plain count and its own icon.
bool IsPhoneFare(int propId) {
  return propId == ZQ_PropManage::m_sc_iFishingTicket && ZQ_GlobalData::ifOpenExchangeTelFare == 1;
}

// The division is in floating point to keep the tenth: 25 gives 2.5.
std::string FareText(float tenths) { return fmt::format("{}", tenths / 10); }

bool IsGear(int propId) {
  return ZQ_WingProfiles::GetWingAttri(propId) || ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(propId);
}

// Single precision rounds 0.29 × 100 to the 29 that is meant, but can't hold large amounts.
int64_t GoldOf(double count) {
  constexpr double kExactInAFloat = 1 << 24;
  // A little below the largest int64_t, so that the cast at the end stays in range.
  constexpr double kMost = 9e18;
  const double gold = ZQ_GlobalData::CLIENT_BET * count;
  // A NaN would pass through the clamp unchanged, and casting it to an integer is undefined.
  if (std::isnan(gold)) return 0;
  // In double precision 0.29 × 100 falls just short of 29, and the floor below would make it 28.
  // Above 2^24 a float no longer holds every whole number, so larger amounts stay in double.
  const double rounded = std::abs(gold) < kExactInAFloat ? static_cast<float>(gold) : gold;
  return static_cast<int64_t>(std::floor(std::clamp(rounded, -kMost, kMost)));
}

std::string GoldText(int64_t gold, bool withUnit, bool forceUnit, bool usePoint) {
  return withUnit ? Stringutil::Long2Str(gold, forceUnit, usePoint) : std::to_string(gold);
}

// The number is how many thresholds the count has reached, so the list must ascend. For diamonds,
// 99 gives Diamond_0, 100 gives Diamond_1 and 500 gives Diamond_3.
std::string HeapName(const std::string& head, std::span<const int> heaps, int count) {
  return head + std::to_string(std::ranges::upper_bound(heaps, count) - heaps.begin());
}

}  // namespace

std::string ZQ_PropManage::getItemName(int itemId) {
  REPLACEABLE(itemId);
  // Gold and diamonds are named before the lookup, so they don't need a catalogue entry.
  if (itemId == g_iVoskPoint) return "金币";
  if (itemId == g_iRedGemID) return "钻石";
  const auto prop = GetPropDes(itemId);
  return prop ? prop->GetPropName() : "";
}

std::string ZQ_PropManage::getItemNumText(int iPropId, int64_t iPropNum, bool isClientNum, bool needGoldToCn,
                                          bool bUsePoint) {
  REPLACEABLE(iPropId, iPropNum, isClientNum, needGoldToCn, bUsePoint);
  if (IsPhoneFare(iPropId)) return FareText(iPropNum);
  if (iPropId == g_iVoskPoint) {
    // A client number has been multiplied by the bet already and must not be multiplied again.
    const int64_t gold = isClientNum ? iPropNum : iPropNum * ZQ_GlobalData::CLIENT_BET;
    return needGoldToCn ? Stringutil::GetNumText(gold, bUsePoint) : std::to_string(gold);
  }
  if (!IsGear(iPropId)) return std::to_string(iPropNum);
  // 7 days read 7天, while 5000 or more read 永久.
  return iPropNum >= kDaysForEver ? kForEver : std::to_string(iPropNum) + "天";
}

std::string ZQ_PropManage::getItemNum(int iPropId, int64_t iPropNum, bool needGoldToCn, bool forceCn, bool bUsePoint) {
  REPLACEABLE(iPropId, iPropNum, needGoldToCn, forceCn, bUsePoint);
  if (IsPhoneFare(iPropId)) return FareText(iPropNum);
  if (iPropId == g_iVoskPoint) return GoldText(iPropNum * ZQ_GlobalData::CLIENT_BET, needGoldToCn, forceCn, bUsePoint);
  // Days come without 天 here, unlike in getItemNumText.
  return IsGear(iPropId) && iPropNum >= kDaysForEver ? kForEver : std::to_string(iPropNum);
}

std::string ZQ_PropManage::getItemNumNew(int iPropId, double iPropNum, bool needGoldToCn, bool forceCn,
                                         bool bUsePoint) {
  REPLACEABLE(iPropId, iPropNum, needGoldToCn, forceCn, bUsePoint);
  if (IsPhoneFare(iPropId)) return FareText(iPropNum);
  if (iPropId == g_iVoskPoint) return GoldText(GoldOf(iPropNum), needGoldToCn, forceCn, bUsePoint);
  // The cast to float hides the tail of double arithmetic: 0.1 + 0.2 prints as 0.3.
  return IsGear(iPropId) && iPropNum >= kDaysForEver ? kForEver : fmt::format("{}", static_cast<float>(iPropNum));
}

std::string ZQ_PropManage::getItemNameStr(int iPropId, bool isSpe) {
  REPLACEABLE(iPropId, isSpe);
  if (!IsPhoneFare(iPropId)) return "";
  return isSpe ? "y" : "元";
}

std::string ZQ_PropManage::GetPropManageUseAllText() {
  REPLACEABLE();
  std::string all;
  for (const auto& [id, prop] : m_dicPropDes) {
    // GetPropDic lets no null into the map, so each prop can be dereferenced.
    for (const std::string& text : prop->strPropDepict) all += text;
  }
  return all;
}

std::string ZQ_PropManage::getIcon(int iPropId) {
  REPLACEABLE(iPropId);
  if (IsPhoneFare(iPropId)) return "312_2";
  // All season coupons share one picture.
  return IsSeasonCouponsProp(iPropId) ? "488" : std::to_string(iPropId);
}

std::string ZQ_PropManage::GetSprLink(int propId) {
  REPLACEABLE(propId);
  // Must come before the next check, which also covers this card and would give it the suffix _2.
  if (propId == m_sc_iNukeCardID) return fmt::format("prop_{}_3", propId);
  return IsHaveSpecialPicInBag(propId) ? fmt::format("prop_{}_2", propId) : "prop_" + getIcon(propId);
}

std::string ZQ_PropManage::GetSpriteLevel(int propId, int propNum) {
  REPLACEABLE(propId, propNum);
  if (propId == g_iRedGemID) return HeapName("Diamond_", kDiamondHeaps, propNum);
  return propId == g_iVoskPoint ? HeapName("gold_", kGoldHeaps, propNum) : "";
}
