/*
 * Provides the rooms, rules, opening hours, rank limits and turn bets of the speed match and its
 * small and prop variants. `parseSpeedMatchInfo` reads the text into `ZQ_ConfGameData`, and the
 * first `ParseConfig` takes the tables over for the getters. No step for the agent type follows,
 * as the rooms are the same for all. The rank limits are fixed in the code and don't wait for the
 * text.
 */
#include "data/profiles/matches/ZQ_SpeedMatchProfile.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/matches/MatchTables.h"
#include "engine/reflect/Replaceable.h"

namespace {

// Room sections count from 0, so this allows ten of them.
constexpr int kLastRoom = 9;

struct Ranks {
  int last;
  int lastPromoted;
};

Ranks RanksOf(bool isSmallMatch, bool isPropMatch) {
  // Small is tested first, so a match flagged as both small and prop gets 8 and 3, not 4 and 1.
  if (isSmallMatch) return {8, 3};
  return isPropMatch ? Ranks{4, 1} : Ranks{40, 8};
}

void ReadRoom(const ConfSection& section, speedMatchAttri& room) {
  section.Read({
      {"room_type", room.iRoomType},
      {"award_id", room.lisAwardIDs},
      {"award_num", room.lisAwardNums},
      {"award_describe", room.lisAwardDes},
      {"ticket_prop_id", room.iTicketPropId, -1},
      {"ticket_price", room.iTicketPrice, -1},
      {"gun_min_bet_bigger", room.iGunMinBet, -1},
  });
}

}  // namespace

void Stringutil::parseSpeedMatchInfo(const std::string& str) {
  // Has to come before the reads below, which all take their sections from the text it sets up.
  ZQ_ConfGameData& data = BeginConfigText(str);
  ReadRecords("speed_match_award_{0}", {0, kLastRoom}, StopAt("room_type", -1), data.m_lisSpeedMatch, ReadRoom);
  // `match_tables::ReadRules` doesn't fill the rank rule, so `m_szRankRule` isn't set here for any
  // of the three.
  match_tables::ReadRules("speed_match_rule", *data.m_speedMatchRule);
  match_tables::ReadRules("small_speed_match_rule", *data.m_smallSpeedMatchRule);
  match_tables::ReadRules("prop_match_rule", *data.m_propMatchRule);
  match_tables::ReadWindows("speed_match_time_{0}", data.m_lisSpeedMatchTime);
  match_tables::ReadWindows("small_speed_match_time_{0}", data.m_lisSmallSpeedMatchTime);
  data.m_iFreeSpeedMatchMaxMoney = ConfSection{"speed_match_config"}.Int("free_max_money");
}

bool ZQ_SpeedMatchProfile::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  // Later calls change nothing, so the text has to be parsed before the first one.
  if (std::exchange(_loaded, true)) return true;
  m_lisSpeedMatchAttri = data.m_lisSpeedMatch;
  m_lisSpeedMatchTime = data.m_lisSpeedMatchTime;
  m_lisSmallSpeedMatchTime = data.m_lisSmallSpeedMatchTime;
  m_speedMatchRule = data.m_speedMatchRule;
  m_smallSpeedMatchRule = data.m_smallSpeedMatchRule;
  m_propMatchRule = data.m_propMatchRule;
  m_iFreeSpeedMatchMaxMoney = data.m_iFreeSpeedMatchMaxMoney;
  return true;
}

std::shared_ptr<speedMatchAttri> ZQ_SpeedMatchProfile::GetSpeedMatchAttrByRoomType(int iRoomType) {
  REPLACEABLE(iRoomType);
  // Looks for the room type stored in the record, which needn't equal the section number or the
  // position in the list.
  return FindRecord(m_lisSpeedMatchAttri, &speedMatchAttri::iRoomType, iRoomType);
}

int ZQ_SpeedMatchProfile::GetFastMatchLastRank(bool bIsSmallFastMatch, bool bPropMatch) {
  REPLACEABLE(bIsSmallFastMatch, bPropMatch);
  // Gives 8 for a small match, 4 for a prop match and 40 otherwise.
  return RanksOf(bIsSmallFastMatch, bPropMatch).last;
}

int ZQ_SpeedMatchProfile::GetFastMatchPromotionRank(bool bIsSmallFastMatch, bool bPropMatch) {
  REPLACEABLE(bIsSmallFastMatch, bPropMatch);
  // Goes with `GetFastMatchLastRank` and needs the same flags: 3 of 8, 1 of 4 or 8 of 40.
  return RanksOf(bIsSmallFastMatch, bPropMatch).lastPromoted;
}

int ZQ_SpeedMatchProfile::GetGunBetByTurn(int iCurTurn) {
  REPLACEABLE(iCurTurn);
  // Turns count from 1, so turn 1 reads index 0. The check keeps the index inside the table, and
  // turns outside it give 0. `std::ssize` is signed, which keeps the comparison with an int free
  // of sign conversion.
  return iCurTurn >= 1 && iCurTurn <= std::ssize(m_iTurnBet) ? m_iTurnBet[iCurTurn - 1] : 0;
}

bool ZQ_SpeedMatchProfile::IsSpeedMatchTime() {
  REPLACEABLE();
  return match_tables::IsOpenNow(m_lisSpeedMatchTime);
}

bool ZQ_SpeedMatchProfile::IsSmallSpeedMatchTime() {
  REPLACEABLE();
  // The small match goes by the hours of the main one, so both open and close together.
  return IsSpeedMatchTime();
}

std::string ZQ_SpeedMatchProfile::GetSpeedMatchOpenTime() {
  REPLACEABLE();
  return match_tables::OpeningText(m_lisSpeedMatchTime);
}

std::string ZQ_SpeedMatchProfile::GetSmallSpeedMatchOpenTime() {
  REPLACEABLE();
  // Takes the same source as `IsSmallSpeedMatchTime`, so the hours shown match the hours applied;
  // the two should change together.
  return GetSpeedMatchOpenTime();
}
