/*
 * Reads the rooms from config text and answers questions about them by room id.
 * Stringutil::parseRoomInfo must run first: it turns the sections into records in ZQ_ConfGameData,
 * which ParseConfig then indexes into m_dicRoomAttri. Most getters look a room up there and fall
 * back to a fixed answer if it is unknown. The idle limit and the order of the rooms to choose
 * from are worked out anew at each call.
 */
#include "data/profiles/ZQ_RoomProfiles.h"

#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/global/RoomTypes.h"
#include "data/profiles/matches/ZQ_SpeedMatchProfile.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr int kMostRooms = 100;
// Used both when a room is read and as the getter's answer for an unknown room, so that the two
// agree.
constexpr int kUsualExpectedShots = 100;
constexpr int kUsualGourdFish = 20;
// Stands for no upper bound when a room has no maximum bet.
constexpr int kUnboundedBet = 10'000'000;

constexpr int kUsualIdleSeconds = 1800;
// Seats in the room with a choice of tables are scarce, so those who have hardly paid may not idle there for long.
constexpr int kTableChoiceIdleSeconds = 120;
constexpr int kRechargesOfARegular = 200;

// Turns three lists that belong together by position into two maps keyed by fish id.
void MapFloatBets(RoomAttribute& room) {
  for (size_t i = 0; i < room.m_listFloatFishId.size(); ++i) {
    const int fish = room.m_listFloatFishId[i];
    const bool hasMin = i < room.m_listFloatMinBet.size();
    // A maximum counts only where there is a minimum too. With fish 7 and 8, minimums {10} and
    // maximums {50, 60}, fish 7 gets 10 and 50, while fish 8 gets 0 and 0.
    const bool hasMax = hasMin && i < room.m_listFloatMaxBet.size();
    AddUnique(room.m_dicFloatMinBet, fish, hasMin ? room.m_listFloatMinBet[i] : 0, "float_fish_id");
    room.m_dicFloatMaxBet.Add(fish, hasMax ? room.m_listFloatMaxBet[i] : 0);
  }
}

std::shared_ptr<RoomAttribute> ReadRoom(const ConfSection& section) {
  const auto room = std::make_shared<RoomAttribute>();
  section.Read({
      {"room_id", room->m_iRoomID},
      {"room_name", room->m_strRoomName},
      {"gun_min_bet", room->m_minBet, 1},
      {"gun_max_bet", room->m_maxBet},
      {"expected_shot_num", room->m_iExpectedShowNum, kUsualExpectedShots},
      {"show_jackpot", room->m_bShowJackpot},
      {"theme_pack_max_price", room->ThemePackMaxPrice},
      {"recommendation_gold_min", room->m_iRecommendationGoldMin},
      {"initiative_gold_min", room->m_iInitiativeGoldMin},
      {"initiative_gold_max", room->m_iInitiativeGoldMax},
      {"is_open", room->m_isOpen},
      {"is_recommend", room->m_isRecommend},
      {"jackpot_gold_min", room->m_iJackpotGoldMin},
      {"jackpot_gold_max", room->m_iJackpotGoldMax},
      {"award_fish_id", room->m_listAwardFishID},
      {"normal_fish_id", room->m_listNormalFishId},
      {"special_fish", room->m_listSpeFish},
      {"special_fish_other", room->m_listSpeFish},
      {"special_fish_id", room->m_listSpeFishId},
      {"float_fish_id", room->m_listFloatFishId},
      {"float_min_bet", room->m_listFloatMinBet},
      {"float_max_bet", room->m_listFloatMaxBet},
      {"lobby_boss_id", room->m_listLbBossId},
      {"lobby_entrance_id", room->m_listLbEntranceId},
      {"lobby_room_preview_top_id", room->m_listLbPreTopId},
      {"lobby_room_preview_bottom_id", room->m_listLbPreBottomId},
      {"no_fire_limit_infull", room->m_listNoFireLimitInfull},
      {"no_fire_limit_time", room->m_listNoFireLimitTime},
      {"max_gun_bet_limit", room->m_iMaxGunBetLimt},
      {"gun_bet_limit_with_gold", room->m_iGunBetLimtWithGold},
      {"gold_limit_with_gun_bet", room->m_iGoldLimtWithGunBet},
      {"gold_limit_max", room->m_iGoldLimtMax},
      {"gourd_release_fish_num", room->m_iGourdReleaseFishNum, kUsualGourdFish},
      {"is_choose", room->m_iIsChooseRoom},
      {"is_show", room->m_iIsShow, 1},
      {"need_gun_res", room->m_bNeedGunRes, true},
      {"need_comm_res", room->m_bNeedGameComm},
  });
  // Needs the three float lists, so it must follow the reading of the section.
  MapFloatBets(*room);
  // Replaced while reading, so that everything which uses the name later sees the display name.
  if (room->m_strRoomName == "dezu") room->m_strRoomName = "新手海湾";
  return room;
}

// The quiet lookup: null for an unknown id, without the error that GetRoomAttri logs.
std::shared_ptr<RoomAttribute> Room(int id) { return FindRecord(ZQ_RoomProfiles::m_dicRoomAttri, id); }

// 0 when the room sets no limit of its own.
int OwnIdleSeconds(const RoomAttribute& room, int recharges) {
  // Thresholds and times are paired by position, so lists of different lengths can't be matched
  // and are ignored as a whole.
  if (room.m_listNoFireLimitInfull.size() != room.m_listNoFireLimitTime.size()) return 0;
  std::map<int, int> secondsByThreshold;
  for (size_t i = 0; i < room.m_listNoFireLimitTime.size(); ++i) {
    // If a threshold occurs twice, emplace keeps the first time given.
    secondsByThreshold.emplace(room.m_listNoFireLimitInfull[i], room.m_listNoFireLimitTime[i]);
  }
  // Finds the smallest threshold that is not below the recharges. With thresholds {0, 100, 500}
  // and times {600, 300, 900}, 50 and 100 recharges give 300 seconds and 101 give 900. 501 is
  // beyond the list and falls back to the entry for 0, which is 600.
  const auto fitting = secondsByThreshold.lower_bound(recharges);
  if (fitting != secondsByThreshold.end() && fitting->second != 0) return fitting->second;
  // Without an entry for threshold 0 the map's operator[] creates one holding 0, which tells the
  // caller that there is no limit. A fitting time of 0 ends up here as well.
  return secondsByThreshold[0];
}

}  // namespace

void Stringutil::parseRoomInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  // Section numbers run from 1 to 100, so a room under a higher number isn't read.
  ForSections("room_3d_{0}", {1, kMostRooms}, Skipping(StopBelow("room_id", 1)),
              [&](const ConfSection& section) { data.m_lis3DRoomConfData.push_back(ReadRoom(section)); });
}

bool ZQ_RoomProfiles::ParseConfig(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  // Only the first call builds the index; later calls return true and leave it as it is, whatever
  // data they bring.
  if (std::exchange(_loaded, true)) return true;
  m_dicRoomAttri = IndexBy(data.m_lis3DRoomConfData, &RoomAttribute::m_iRoomID, "roomInfo");
  return true;
}

std::shared_ptr<RoomAttribute> ZQ_RoomProfiles::GetRoomAttri(int iRoomID) {
  REPLACEABLE(iRoomID);
  const auto room = Room(iRoomID);
  if (!room) Log::Error("RoomAttribute GetRoomAttri Error:{}", iRoomID);
  return room;
}

int ZQ_RoomProfiles::GetMinGunBet(int iRoomID) {
  REPLACEABLE(iRoomID);
  // Goes through GetRoomAttri, so an unknown room is logged as well as answered with -1.
  return FieldOr(GetRoomAttri(iRoomID), &RoomAttribute::m_minBet, -1);
}

int ZQ_RoomProfiles::GetExpectedShowNum(int iRoomID) {
  REPLACEABLE(iRoomID);
  return FieldOr(GetRoomAttri(iRoomID), &RoomAttribute::m_iExpectedShowNum, kUsualExpectedShots);
}

int ZQ_RoomProfiles::GetMaxGunBet(int iRoomID) {
  REPLACEABLE(iRoomID);
  const int bet = FieldOr(Room(iRoomID), &RoomAttribute::m_maxBet);
  // An unknown room gives 0 here, so it is treated like a room without a maximum.
  return bet < 1 ? kUnboundedBet : bet;
}

int ZQ_RoomProfiles::GetEnterMinGunBet(int iRoomID) {
  REPLACEABLE(iRoomID);
  // The match comes first: if the id belongs to a speed match, its own minimum applies and the
  // room table isn't consulted.
  if (const auto match = ZQ_SpeedMatchProfile::GetSpeedMatchAttrByRoomType(iRoomID)) return match->iGunMinBet;
  return FieldOr(Room(iRoomID), &RoomAttribute::m_minBet, -1);
}

bool ZQ_RoomProfiles::CheckRoomUpLimit(int iRoomID, int iGunBet, int64_t iGold) {
  REPLACEABLE(iRoomID, iGunBet, iGold);
  // No bet or amount of gold is turned away; the arguments are only handed to REPLACEABLE.
  return true;
}

bool ZQ_RoomProfiles::CheckMaxGunLimit(int iRoomID, int iGunBet) {
  REPLACEABLE(iRoomID, iGunBet);
  const int limit = FieldOr(Room(iRoomID), &RoomAttribute::m_iMaxGunBetLimt);
  // 0 means no limit, which also holds for an unknown room. Otherwise the limit itself is already
  // too much: with 1000, a bet of 999 passes and 1000 doesn't.
  return limit == 0 || iGunBet < limit;
}

int ZQ_RoomProfiles::GetGourdReleaseFishNum(int iRoomId) {
  REPLACEABLE(iRoomId);
  return FieldOr(Room(iRoomId), &RoomAttribute::m_iGourdReleaseFishNum, kUsualGourdFish);
}

int64_t ZQ_RoomProfiles::GetRecommendationGoldMin(int iRoomID) {
  REPLACEABLE(iRoomID);
  // -1 sets an unknown room apart from one whose configured minimum is 0.
  return FieldOr(Room(iRoomID), &RoomAttribute::m_iRecommendationGoldMin, -1);
}

int64_t ZQ_RoomProfiles::GetInitiativeGoldMin(int iRoomID) {
  REPLACEABLE(iRoomID);
  return FieldOr(Room(iRoomID), &RoomAttribute::m_iInitiativeGoldMin, -1);
}

std::string ZQ_RoomProfiles::GetRoomName(int iRoomID) {
  REPLACEABLE(iRoomID);
  return FieldOr(Room(iRoomID), &RoomAttribute::m_strRoomName);
}

bool ZQ_RoomProfiles::IsOpen(int iRoomID) {
  REPLACEABLE(iRoomID);
  // Only 1 counts as open, so other values and unknown rooms give false.
  return FieldOr(Room(iRoomID), &RoomAttribute::m_isOpen) == 1;
}

bool ZQ_RoomProfiles::IsRecommend(int iRoomID) {
  REPLACEABLE(iRoomID);
  return FieldOr(Room(iRoomID), &RoomAttribute::m_isRecommend) == 1;
}

bool ZQ_RoomProfiles::IsShow(int iRoomID) {
  REPLACEABLE(iRoomID);
  return FieldOr(Room(iRoomID), &RoomAttribute::m_iIsShow) == 1;
}

int ZQ_RoomProfiles::GetNoFireLimitTime(int iRoomID, int iInfullCount) {
  REPLACEABLE(iRoomID, iInfullCount);
  const auto room = Room(iRoomID);
  // A limit set by the room wins; 0 means it has none, and the general rule below decides.
  if (const int seconds = room ? OwnIdleSeconds(*room, iInfullCount) : 0) return seconds;
  // In this room 199 recharges still give 120 seconds, and from 200 on it is the usual 1800.
  const bool hurried = iRoomID == ROOM_ZHONGJI_CHOOSE && iInfullCount < kRechargesOfARegular;
  return hurried ? kTableChoiceIdleSeconds : kUsualIdleSeconds;
}

std::vector<int> ZQ_RoomProfiles::GetChooseRoomTypes(int roomType) {
  REPLACEABLE(roomType);
  std::vector<int> types;
  for (const auto& [type, room] : m_dicRoomAttri) {
    // The value is both a switch and a rank: below 1 the room is left out, and higher values come
    // earlier in the list.
    if (room->m_iIsChooseRoom >= 1) types.push_back(type);
  }
  // Pairs compare their first part first, so the given room leads whatever its rank. With ranks 1,
  // 3 and 2 for rooms A, B and C, asking for A gives A, B, C. The types come from the map itself,
  // so Room finds each of them.
  const auto rank = [=](int type) { return std::pair(type == roomType, Room(type)->m_iIsChooseRoom); };
  // The sort is stable, so rooms of equal rank keep the order of the map.
  std::stable_sort(types.begin(), types.end(), [&](int a, int b) { return rank(a) > rank(b); });
  return types;
}

std::vector<int> ZQ_RoomProfiles::GetRoomTypes() {
  REPLACEABLE();
  return KeysOf(m_dicRoomAttri);
}

std::string ZQ_RoomProfiles::GetRoomProUseAllText() {
  REPLACEABLE();
  std::string names;
  for (const auto& [type, room] : m_dicRoomAttri) names += room->m_strRoomName;
  return names;
}
