#include "data/config/ConfFileReader.h"
#include "data/config/Stringutil.h"
#include "engine/core/Strings.h"

namespace {

constexpr int kMostPassageLines = 10;

struct ConfigText {
  std::string_view name;
  void (*parse)(const std::string&);
};

constexpr ConfigText kConfigTexts[] = {
    {"aquariumBuffInfo_xml", Stringutil::parseAquariumBuffInfo},
    {"aquariumDebuffInfo_xml", Stringutil::parseAquariumDebuffInfo},
    {"aquariumExchangeInfo_xml", Stringutil::parseAquariumExchangeInfo},
    {"aquariumFriendInfo_xml", Stringutil::parseAquariumFriendInfo},
    {"aquariumInfo_xml", Stringutil::parseAquariumInfo},
    {"customServiceInfo_xml", Stringutil::parseCustomServiceInfo},
    {"artifactInfo_xml", Stringutil::parseArtafictInfo},
    {"fishPetInfo_xml", Stringutil::parseFishPetInfo},
    {"freeMatchInfo_xml", Stringutil::parseFreeMatchInfo},
    {"infullInfo_xml", Stringutil::parseInfullInfo},
    {"levelInfo_xml", Stringutil::parseLevelInfo},
    {"lottInfo_xml", Stringutil::parseLottInfo},
    {"matchInfo_xml", Stringutil::parseMatchInfo},
    {"mergeInfo_xml", Stringutil::parseMergeInfo},
    {"newerTaskInfo_xml", Stringutil::parseNewerTaskInfo},
    {"operationInfo_xml", Stringutil::parseOperationInfo},
    {"petPropInfo_xml", Stringutil::parsePetPropInfo},
    {"roomInfo_xml", Stringutil::parseRoomInfo},
    {"shopInfo_xml", Stringutil::parseShopInfo},
    {"skillInfo_xml", Stringutil::parseSkillInfo},
    {"specialGunInfo_xml", Stringutil::parseGunInfo},
    {"WingInfo_xml", Stringutil::parseWingInfo},
    {"speedMatchInfo_xml", Stringutil::parseSpeedMatchInfo},
    {"tipsInfo_xml", Stringutil::parseTipsInfo},
    {"vipInfo_xml", Stringutil::parseVipInfo},
    {"globalInfo_xml", Stringutil::parseGlobalInfo},
    {"abDependence_xml", Stringutil::parseAbDependencesInfo},
    {"grabAwardInfo_xml", Stringutil::parseGrabAwardInfo},
    {"fairyDragonScoreInfo_xml", Stringutil::parseFairyDragonScoreInfo},
    {"gameExtraConfig_json", Stringutil::ParseGameExtraConfig},
};

}  // namespace

ConfFileReader Stringutil::m_pConfReader;

std::string Stringutil::WithBrackets(std::string text) {
  std::ranges::replace(text, '{', '[');
  std::ranges::replace(text, '}', ']');
  return text;
}

std::string Stringutil::WithLineBreaks(std::string_view text) { return str::Replace(text, "\\n", "\n"); }

void Stringutil::parseStr(const std::string& xmlKey, const std::string& strValue) {
  const auto text = std::ranges::find(kConfigTexts, xmlKey, &ConfigText::name);
  if (text == std::end(kConfigTexts)) return;
  m_pConfReader.Load("");  // for the text that isn't an INI one
  text->parse(strValue);
  for (const std::string& line : m_pConfReader.UnusedLines()) Log::Warning("{}: the game can't use {}", xmlKey, line);
}

std::vector<std::string> Stringutil::ConfigTextNames() {
  std::vector<std::string> names;
  for (const ConfigText& text : kConfigTexts) names.emplace_back(text.name);
  return names;
}

void Stringutil::ParesSection(std::vector<int>& listInfo, const std::string& szSection, const std::string& szKey) {
  m_pConfReader.ParesSection(listInfo, szSection, szKey);
}

void Stringutil::ParesSection(std::vector<std::string>& listInfo, const std::string& szSection,
                              const std::string& szKey) {
  for (const std::string& item : str::SplitSkippingEmpty(m_pConfReader.GetString(szSection, szKey, ""), '|')) {
    listInfo.push_back(WithBrackets(WithLineBreaks(item)));
  }
}

std::vector<int> Stringutil::ParesSection(const std::string& szSection, const std::string& szKey) {
  std::vector<int> list;
  ParesSection(list, szSection, szKey);
  return list;
}

std::vector<std::string> Stringutil::ParesSectionStr(const std::string& szSection, const std::string& szKey) {
  std::vector<std::string> list;
  ParesSection(list, szSection, szKey);
  return list;
}

void Stringutil::ParesSection1(std::vector<int>& listInfo, std::string_view strValue) {
  for (const std::string& item : str::SplitSkippingEmpty(strValue, '|')) listInfo.push_back(str::Parse<int>(item));
}

void Stringutil::ParesSectionPassage(std::string& szPassage, const std::string& szSection,
                                     const std::string& szKeyHead) {
  std::vector<std::string> lines;
  for (int i = 0; i < kMostPassageLines; ++i) {
    std::string line = m_pConfReader.GetString(szSection, fmt::format("{}_{}", szKeyHead, i), "");
    if (line.empty()) break;
    lines.push_back(std::move(line));
  }
  szPassage = WithBrackets(str::Join(lines, "\n"));
}
