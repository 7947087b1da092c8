/*
 * Holds the fixed table of the aquarium's panels and the anchors they hang from, and builds the
 * list of ZQ_SonPanelInfo from it on first use. Both getters go through Init, so callers needn't
 * call it themselves.
 */
#include "pets/scene/ZQ_FPGlobalUIConfInfo.h"

namespace {

struct Placement {
  const char* anchor;
  const char* key;
};

// A panel is listed for preloading and placing only through a row here. The list keeps the order
// of the rows.
constexpr Placement kPanels[] = {
    {"TopRightAnchor", "ZQ_FPOperationPanel_prefab"},    {"TopLeftAnchor", "ZQ_FPAquariumPanel_prefab"},
    {"CenterAnchor", "ZQ_FPShopPanel_prefab"},           {"CenterAnchor", "ZQ_FPBuyFishPanel_prefab"},
    {"CenterAnchor", "ZQ_FPAquariumInfoPanel_prefab"},   {"CenterAnchor", "ZQ_FPBackPackPanel_prefab"},
    {"CenterAnchor", "ZQ_FPFishInfoPanel_prefab"},       {"CenterAnchor", "ZQ_FPFishTypePanel_prefab"},
    {"CenterAnchor", "ZQ_FPUpgradePanel_prefab"},        {"CenterAnchor", "ZQ_FPNewGuiderPanel_prefab"},
    {"CenterAnchor", "ZQ_FPSendingMsgPanel_prefab"},     {"CenterAnchor", "ZQ_FPAwardPanel_prefab"},
    {"CenterAnchor", "ZQ_FPContinousLoginPanel_prefab"}, {"CenterAnchor", "ZQ_FPShipTaskPanel_prefab"},
    {"CenterAnchor", "ZQ_FPExchangePanel_prefab"},       {"LeftAnchor", "ZQ_FPShipTaskEntryPanel_prefab"},
    {"CenterAnchor", "ZQ_FPDropPanel_prefab"},           {"CenterAnchor", "ZQ_FPRankingListPanel_prefab"},
    {"CenterAnchor", "ZQ_FPFriendPanel_prefab"},         {"CenterAnchor", "ZQ_FPFriendLottPanel_prefab"},
    {"CenterAnchor", "ZQ_FPFriendVisitPanel_prefab"},    {"CenterAnchor", "ZQ_FPNoticePanel_prefab"},
    {"CenterAnchor", "ZQ_FPInfullPanel_prefab"},
};

}  // namespace

void ZQ_FPGlobalUIConfInfo::Init() {
  // Init runs with every getter call. Without this test each call would add the 23 rows again, and
  // panels would be listed twice.
  if (!panels_.empty()) return;
  for (const Placement& panel : kPanels) panels_.emplace_back(kRootKey, panel.anchor, panel.key);
}

const std::vector<ZQ_SonPanelInfo>& ZQ_FPGlobalUIConfInfo::GetAllSonPanel() {
  Init();
  return panels_;
}

// Gives the names alone, in the table's order, and builds the list first if need be.
std::vector<std::string> ZQ_FPGlobalUIConfInfo::GetPreloadPanel() {
  std::vector<std::string> keys;
  for (const ZQ_SonPanelInfo& panel : GetAllSonPanel()) keys.push_back(panel.m_name);
  return keys;
}
