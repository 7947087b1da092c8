#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

class ConfFileReader;
struct Gold;
struct VipDailyGiftAttribute;

// The texts that panels make of amounts and times, and the parser of the configuration texts.
class Stringutil {
 public:
  static const std::array<std::string, 10> CN_NUM;
  static const std::array<std::string, 3> MATCH;
  static const std::array<std::string, 3> units;

  // 亿 or 万 where nothing is lost by it; `forceCn` drops the rest instead, and `bUsePoint` writes it as decimals.
  static std::string Long2Str(int64_t num, bool forceCn = false, bool bUsePoint = false);
  static std::string Int2Str(int64_t num);
  // The largest unit that fits and at most two decimals: "1.23亿".
  static std::string GetNumText(int64_t num, bool bUsePoint = true);
  static std::string GetNumText(const Gold& gold, bool bUsePoint = true);
  // One unit lower, with digit groups and at most four decimals: "1,2345.6789万".
  static std::string GetNumTextSpec(int64_t num, bool bUsePoint = true, const std::string& splitChar = ",");
  static std::string GetNumTextSpec(const Gold& gold, bool bUsePoint = true, const std::string& splitChar = ",");

  static std::string intToTime(int time);
  static std::string getTimeStr(int startTime, int endTime);
  static std::string secondToStr(int seconds);
  static std::string getSizeFullOfZero(int64_t num, int size);
  static std::string getCNNum(int num);    // from 1
  static std::string getMatch(int index);  // from 1

  static std::string ArrayToStr(const std::vector<int>& data);
  static std::string ArrayToStr(const std::vector<std::string>& data);
  // The whole characters that fit into `length` bytes, and a NUL.
  static std::string CutString(std::string_view source, int length);
  static std::string ReduceSurplus(std::string_view content);  // without NULs
  static std::string deleteDes(std::string_view source);       // without comment lines

  // Holds the configuration text that is being parsed.
  static ConfFileReader m_pConfReader;

  // Hands a configuration text to the parse function of its name, if there is one.
  static void parseStr(const std::string& xmlKey, const std::string& strValue);
  static std::vector<std::string> ConfigTextNames();  // in the order in which they are read

  // Colour tags are written in braces, since a line with brackets would be a section line.
  static std::string WithBrackets(std::string text);
  static std::string WithLineBreaks(std::string_view text);

  // Lists are split at "|". A bad integer throws. In texts "{" and "}" stand for brackets, and "\n" for a line break.
  static void ParesSection(std::vector<int>& listInfo, const std::string& szSection, const std::string& szKey);
  static void ParesSection(std::vector<std::string>& listInfo, const std::string& szSection, const std::string& szKey);
  static std::vector<int> ParesSection(const std::string& szSection, const std::string& szKey);
  static std::vector<std::string> ParesSectionStr(const std::string& szSection, const std::string& szKey);
  static void ParesSection1(std::vector<int>& listInfo, std::string_view strValue);
  // The values of "<head>_0" to "<head>_9" as lines, up to the first gap.
  static void ParesSectionPassage(std::string& szPassage, const std::string& szSection, const std::string& szKeyHead);

  // Each is defined beside the profile that takes over what it reads.
  static void parseAquariumBuffInfo(const std::string& str);
  static void parseAquariumDebuffInfo(const std::string& str);
  static void parseAquariumExchangeInfo(const std::string& str);
  static void parseAquariumFriendInfo(const std::string& str);
  static void parseAquariumInfo(const std::string& str);
  static void parseCustomServiceInfo(const std::string& str);
  static void parseArtafictInfo(const std::string& str);
  static void parseFishPetInfo(const std::string& str);
  static void parseFreeMatchInfo(const std::string& str);
  static void parseInfullInfo(const std::string& str);
  static void AddPropToVipDailyGift(VipDailyGiftAttribute& vipDailyGift, int propId, int propNum);
  static void parseLevelInfo(const std::string& str);
  static void parseLottInfo(const std::string& str);
  static void parseMatchInfo(const std::string& str);
  static void parseMergeInfo(const std::string& str);
  static void parseNewerTaskInfo(const std::string& str);
  static void parseOperationInfo(const std::string& str);
  static void parsePetPropInfo(const std::string& str);
  static void parseRoomInfo(const std::string& str);
  static void parseShopInfo(const std::string& str);
  static void parseSkillInfo(const std::string& str);
  static void parseGunInfo(const std::string& str);
  static void parseGunInfo(int iGunType, const std::string& szSection);  // of the text in the shared reader
  static void parseWingInfo(const std::string& str);
  static void parseSpeedMatchInfo(const std::string& str);
  static void parseTipsInfo(const std::string& str);
  static void parseVipInfo(const std::string& str);
  static void parseGlobalInfo(const std::string& str);
  static void parseAbDependencesInfo(const std::string& str);
  static void parseGrabAwardInfo(const std::string& str);
  static void parseFairyDragonScoreInfo(const std::string& str);
  static void ParseGameExtraConfig(const std::string& str);
};
