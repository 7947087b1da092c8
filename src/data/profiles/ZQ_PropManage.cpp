/*
 * Decodes the prop catalogue and answers questions about single props by id. Decode turns JSON
 * rows into records, GetPropDic indexes them by id, and ParseConfig puts that index into
 * m_dicPropDes once. Lookups of a prop's fields go through GetPropDes, so they find nothing until
 * ParseConfig has run. Other checks compare ids alone, against lists or ranges of constants, and
 * work without the catalogue.
 */
#include "data/profiles/ZQ_PropManage.h"

#include <nlohmann/json.hpp>

#include "assets/AssetsUtil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/PropCodes.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"

namespace {

using global_data::IsOneOf;

constexpr int kFirstIdAlwaysInBag = 30000;

struct GoldValue {
  int prop;
  int gold;
};
// A prop that is missing here is worth 0 to getGunSeatValue.
constexpr GoldValue kGoldValues[] = {
    {ZQ_PropManage::m_sc_iLuckyPotionID, 1'000'000}, {ZQ_PropManage::m_sc_iPurpleGourdID, 2'000'000},
    {ZQ_PropManage::m_sc_iTreasureMapID, 5'000'000}, {ZQ_PropManage::m_sc_iWhiteGoldGunBase, 1'000'000},
    {ZQ_PropManage::m_sc_iBronzeGunBase, 50'000},    {ZQ_PropManage::m_sc_iSliveGunBase, 150'000},
    {ZQ_PropManage::m_sc_iGoldGunBase, 500'000},
};

// The operation is the index into lisOperations, so selling and decomposing are judged by separate
// slots of the same prop.
bool YieldsCoins(int propId, catalogue::Operation operation) {
  const auto prop = ZQ_PropManage::GetPropDes(propId);
  return prop && prop->lisOperations[operation] == catalogue::kForCoins;
}

}  // namespace

// A value that can't be read costs only itself: without the prop, the server couldn't even welcome a player.
std::shared_ptr<PropConfigs> PropConfigs::Decode(std::string_view bytes) {
  const auto catalogue = std::make_shared<PropConfigs>();
  // Text that isn't JSON, or that lacks PropConfigList, throws here; only the single values
  // further down are guarded.
  const nlohmann::json source = nlohmann::json::parse(bytes);
  for (const nlohmann::json& row : source.at("PropConfigList")) {
    // The record joins the list before its fields are read, so it stays there with the defaults of
    // those that fail.
    PropDescription& prop = *catalogue->PropConfigList.emplace_back(std::make_shared<PropDescription>());
    const std::string name = "PropConfig, the prop " + row.value("iPropID", nlohmann::json()).dump();
    for (const auto& [field, value] : row.items()) {
      // Each field is wrapped in an object of its own, so that a failure ends the reading of that
      // field and not of the row. If iMaxNum can't be read, the prop keeps its id and an iMaxNum
      // of 0.
      Guarded(name, [&] { FromJson(nlohmann::json::object({{field, value}}), Instance::Of(prop)); });
    }
  }
  return catalogue;
}

RecordMap<int, PropDescription> PropConfigs::GetPropDic() const {
  RecordMap<int, PropDescription> props;
  for (const auto& prop : PropConfigList) {
    // A false from Add is taken as a repeated id. It is logged and the loop goes on, so one clash
    // doesn't cost the other props.
    if (prop && !props.Add(prop->iPropID, prop)) Log::Error("有重复ID的道具，ID为{}", prop->iPropID);
  }
  return props;
}

RecordMap<int, PropDescription> ZQ_PropManage::m_dicPropDes;

bool ZQ_PropManage::ParseConfig() {
  REPLACEABLE();
  // The flag is set before the asset is sought, so the catalogue is loaded at most once, and later
  // calls return true at once.
  if (std::exchange(_loaded, true)) return true;
  m_dicPropDes.clear();
  if (const auto asset = AssetsUtil::GetAsset<PropConfigs>("PropConfig_asset")) m_dicPropDes = asset->GetPropDic();
  return true;
}

std::shared_ptr<PropDescription> ZQ_PropManage::GetPropDes(int iPropId) {
  REPLACEABLE(iPropId);
  return FindRecord(m_dicPropDes, iPropId);
}

int ZQ_PropManage::GetPropMaxNum(int iPropId) {
  REPLACEABLE(iPropId);
  return FieldOr(GetPropDes(iPropId), &PropDescription::iMaxNum);
}

int ZQ_PropManage::GetPropUseCDTime(int iPropId, bool bTimeGain) {
  REPLACEABLE(iPropId, bTimeGain);
  const auto prop = GetPropDes(iPropId);
  if (!prop) return 0;
  if (!bTimeGain) return prop->iUseCDTime;
  // Dividing by 100.f keeps the fraction that whole numbers would drop: a gain of 50 on 10000 ms
  // gives 1.5 × 10000 = 15000 ms.
  const float lengthened = (1 + prop->iTimeGain / 100.f) * prop->iUseCDTime;
  // The clamp works in double because a float can't hold INT_MAX exactly, and casting a value
  // outside int's range is undefined.
  return static_cast<int>(std::clamp<double>(lengthened, INT_MIN, INT_MAX));
}

bool ZQ_PropManage::IsPropCanExchangeGoldCoin(int iPropId) {
  REPLACEABLE(iPropId);
  return YieldsCoins(iPropId, catalogue::kSell);
}

bool ZQ_PropManage::IsPropCanExchangeRongZhuCoin(int iPropId) {
  REPLACEABLE(iPropId);
  return YieldsCoins(iPropId, catalogue::kDecompose);
}

bool ZQ_PropManage::CheckPropIfInPack(int iPropID) {
  REPLACEABLE(iPropID);
  // Decided before the catalogue is asked, so an id from 30000 up passes even if it isn't
  // catalogued.
  if (iPropID >= kFirstIdAlwaysInBag) return true;
  const auto prop = GetPropDes(iPropID);
  return prop && canBeInPhone(iPropID) && iPropID != m_sc_iFishingTicket && prop->iInPack > 0;
}

bool ZQ_PropManage::canBeInPhone(int iPropID) {
  REPLACEABLE(iPropID);
  const bool notOnPhones = IsOneOf(iPropID, {609, 610, 612, 613, 614});
  if (isBook(iPropID) || notOnPhones) return false;
  // The hammer part depends on a server switch. Any other id that gets this far passes, catalogued
  // or not.
  return iPropID != g_iHammerPart || ZQ_GlobalData::checkIsServerOpen(FUNC_TYPE_OPEN::OPEN_PIG);
}

bool ZQ_PropManage::CheckPropIfGunBase(int iPropID) {
  REPLACEABLE(iPropID);
  // Listed one by one because the ids have gaps: 619 and 621 are not among them.
  return IsOneOf(iPropID, {m_sc_iAddSpeedGunBase, m_sc_iGoodLookGunBase, m_sc_iFreezenGunBase, m_sc_iTigerGunBase,
                           m_sc_iWingsLibertyGunBase});
}

bool ZQ_PropManage::IsMythicalAnimalsCard(int iPropID) {
  REPLACEABLE(iPropID);
  return iPropID == m_sc_iMythicalAnimalsCard;
}

bool ZQ_PropManage::IsGlodPackage(int iPropID) {
  REPLACEABLE(iPropID);
  // Relies on the gold packages having consecutive ids, 511 to 516, both ends included.
  return iPropID >= g_i3WGoldPackage && iPropID <= g_i324WGoldPakcage;
}

bool ZQ_PropManage::IsBullet(int iPropID) {
  REPLACEABLE(iPropID);
  return iPropID == m_sc_iLuckyPotionID || catalogue::IsWarhead(iPropID);
}

bool ZQ_PropManage::IsHaveSpecialPicInBag(int iPropID) {
  REPLACEABLE(iPropID);
  // The range takes in 602 to 608. GetSprLink uses this answer to choose the picture's suffix.
  return IsOneOf(iPropID, {m_sc_iCrystalEssence, m_sc_iNukeCardID}) ||
         (iPropID >= m_sc_iLuckyPotionID && iPropID <= m_sc_iGoldGunBase);
}

bool ZQ_PropManage::IsGodsGift(int propId) {
  REPLACEABLE(propId);
  // Covers 521 to 523; the larger diamond packages, 524 to 526, are outside.
  return propId >= g_i60RedGemPackage && propId <= g_i980RedGemPackage;
}

bool ZQ_PropManage::isPropBox(int iPropID) {
  REPLACEABLE(iPropID);
  return global_hooks::isPropBox(iPropID);
}

int ZQ_PropManage::getGunSeatValue(int iPropId) {
  REPLACEABLE(iPropId);
  const auto found = std::ranges::find(kGoldValues, iPropId, &GoldValue::prop);
  return found == std::end(kGoldValues) ? 0 : found->gold;
}

// canBeInPhone asks this first, so a replacement that answers true for an id below 30000 also
// keeps that prop out of the bag.
bool ZQ_PropManage::isBook(int iPropID) {
  REPLACEABLE(iPropID);
  return false;
}

int ZQ_PropManage::getBookLevel(int iPropID) {
  REPLACEABLE(iPropID);
  return 0;
}

int ZQ_PropManage::getBookIndex(int iPropID) {
  REPLACEABLE(iPropID);
  return 0;
}

std::string ZQ_PropManage::getBookBaseSprite(int iPropID) {
  REPLACEABLE(iPropID);
  return "";
}

void ZQ_PropManage::updateByAgent() { REPLACEABLE(); }
