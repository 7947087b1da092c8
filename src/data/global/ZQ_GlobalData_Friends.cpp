/*
 * Builds the user's friend list from server texts, keeps those texts in Preferences, and ranks
 * friends for the lobby and the aquarium. ParseFriendInfoBase has to run first, because it creates
 * the records in m_mapFriendInfoDetail and the other parsers only update friends already there.
 * The map and both lists share these records through shared pointers, so an update reaches all of
 * them, but the order of a list changes only when it is built again. The head of the lobby ranking
 * is stored separately as the top friends.
 */
#include "app/CenterServerManage.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalRecords.h"
#include "data/global/Ticks.h"
#include "data/global/TopFriends.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/Money.h"
#include "engine/core/MergeSort.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"

using global_data::UserKey;

namespace {

using Global = ZQ_GlobalData;
using Fields = std::vector<std::string>;
using FriendList = std::vector<std::shared_ptr<FriendInfoDetail>>;

constexpr size_t kTopFriendCount = 3;
constexpr int kHour = 3600;

// One text of the friend server, kept for each user with the time at which it came.
struct CachedText {
  const char* textKey;
  const char* timeKey;
  // The age in seconds at which the text becomes stale; IsStale converts it to ticks.
  int freshSeconds;

  // The constants below are fixed at compile time, so the key for the current user is built at
  // each call.
  bool Exists() const { return Preferences::HasKey(UserKey(textKey)); }
  std::string Load() const { return Preferences::GetString(UserKey(textKey)); }

  void Save(const std::string& text) const {
    Preferences::SetString(UserKey(textKey), text);
    // Written as decimal text because IsStale reads it back with TryParse.
    Preferences::SetString(UserKey(timeKey), std::to_string(ticks::LocalNow()));
    Preferences::Save();
  }

  bool IsStale() const {
    const auto saved = str::TryParse<int64_t>(Preferences::GetString(UserKey(timeKey)));
    // A missing text or an unreadable time counts as stale, and so does an age exactly at the
    // limit: with kHour, 3599 seconds are fresh and 3600 are stale. The saved time is tested
    // before it is dereferenced.
    return !Exists() || !saved || ticks::LocalNow() - *saved >= freshSeconds * ticks::kPerSecond;
  }
};

constexpr CachedText kFriendList{Global::KEY_FRIEND_INFO_BASE, Global::KEY_FRIEND_INFO_BASE_TIME, kHour};
constexpr CachedText kGameData{Global::KEY_FRIEND_INFO_GAME_DATA, Global::KEY_FRIEND_INFO_GAME_DATA_TIME, 4 * kHour};
constexpr CachedText kAquariumData{Global::KEY_FRIEND_AQUARIUM_INFO, Global::KEY_FRIEND_AQUARIUM_INFO_TIME, kHour};

// Splits by bars, then by commas: "5,100|6,200" gives the records {5, 100} and {6, 200}.
std::vector<Fields> RecordsOf(const std::string& text) {
  std::vector<Fields> records;
  for (const std::string& record : str::Split(text, '|')) records.push_back(str::Split(record, ','));
  return records;
}

// False, leaving the number as it is, when the field is missing or no number.
template <class Number>
bool Read(const Fields& fields, size_t place, Number& number) {
  const std::optional<Number> parsed = place < fields.size() ? str::TryParse<Number>(fields[place]) : std::nullopt;
  if (parsed) number = *parsed;
  return parsed.has_value();
}

// For the texts whose records start with a user id. Those of strangers are skipped.
void UpdateFriends(const std::string& text, void (*update)(FriendInfoDetail&, const Fields&)) {
  for (const Fields& fields : RecordsOf(text)) {
    int userId = 0;
    if (!Read(fields, 0, userId)) continue;
    // Find gives a pointer to the shared pointer, hence the double dereference. The record is
    // changed in place, which the lists see as well.
    if (const auto* known = Global::m_mapFriendInfoDetail.Find(userId)) update(**known, fields);
  }
}

// Copies the pointers, not the records behind them.
FriendList AllFriends() {
  FriendList friends;
  for (const auto& [userId, detail] : Global::m_mapFriendInfoDetail) friends.push_back(detail);
  return friends;
}

FriendList SortedFriends(int (*compare)(const FriendInfoDetail&, const FriendInfoDetail&)) {
  FriendList friends = AllFriends();
  MergeSort(friends, [&](const auto& a, const auto& b) { return compare(*a, *b); });
  return friends;
}

// A url without "&s=40" passes unchanged, so applying this again to a converted url does no harm.
std::string LargePortrait(const std::string& url) { return str::Replace(url, "&s=40", "&s=100"); }

int VipLevelOf(int rechargedCents) { return ZQ_VipProfiles::GetVipLevel(rechargedCents / rules::kHundredths); }

// Compares the stored top friends with the head of the lobby list, which must be sorted by then.
// Order matters: stored ids 5, 6, 7 against a ranking of 5, 7, 6, 9 are outdated.
bool AreTopFriendsOutdated() {
  const std::vector<TopFriendInfoDef>& top = Global::topFriends;
  const FriendList& friends = Global::m_listFriendLobbyInfoDetail;
  if (top.size() > kTopFriendCount) return true;
  // Fewer than three entries are outdated once there are enough friends to fill all the places.
  if (top.size() < kTopFriendCount && friends.size() >= kTopFriendCount) return true;
  // std::equal reads as many friends as there are stored entries, so this return also keeps it
  // inside the list.
  if (top.size() >= friends.size()) return false;
  return !std::equal(top.begin(), top.end(), friends.begin(),
                     [](const auto& shown, const auto& ranked) { return shown.userId == ranked->iUserId; });
}

}  // namespace

std::string ZQ_GlobalData::GetFriendUrl() {
  REPLACEABLE();
  // The token and pid are escaped because a character such as "&" in them would break the query.
  return fmt::format("{}/friend/getFriendInfoBase.do?userId={}&userToken={}&pid={}",
                     CenterServerManage::m_urlWebFriendUrl, m_iUserId, WebRequest::Escape(m_szUserToken),
                     WebRequest::Escape(g_pid));
}

bool ZQ_GlobalData::ParseFriendInfoBase(const std::string& text) {
  REPLACEABLE(text);
  // An empty text keeps the current friends, whereas any other text replaces them. So false can
  // mean either that nothing was touched or that no friend is left.
  if (text.empty()) return false;
  // The records are made anew, so levels, money and charm from earlier texts are gone until the
  // other parsers run again.
  m_mapFriendInfoDetail.clear();
  for (const Fields& fields : RecordsOf(text)) {
    int userId = 0;
    // The id is the fourth field here, not the first as UpdateFriends expects. Reading it
    // successfully also proves that fields 0 to 2 exist, which the next step indexes unchecked.
    // The user's own record is left out.
    if (!Read(fields, 3, userId) || userId == m_iUserId) continue;
    const FriendInfoDetail detail{userId, fields[0], fields[1], LargePortrait(fields[2])};
    m_mapFriendInfoDetail.Add(userId, std::make_shared<FriendInfoDetail>(detail));
  }
  m_listFriendLobbyInfoDetail = m_listFriendAquariumInfoDetail = AllFriends();
  return !m_mapFriendInfoDetail.empty();
}

void ZQ_GlobalData::SaveFriendInfoBase(const std::string& text) {
  REPLACEABLE(text);
  // Pairs with the Unescape in LoadLocalFriendInfo, so change both together; the other two texts
  // are stored as they come.
  kFriendList.Save(WebRequest::Escape(text));
}

bool ZQ_GlobalData::CheckGetFriendInfoBase() {
  REPLACEABLE();
  return kFriendList.IsStale();
}

int ZQ_GlobalData::ParseFriendInfoGameData(const std::string& text) {
  REPLACEABLE(text);
  UpdateFriends(text, [](FriendInfoDetail& detail, const Fields& fields) {
    int recharged = 0;
    // The reads stop at the first bad field, and earlier ones stay applied: "7,500,x,900" sets the
    // money of friend 7 to 500 but leaves the level and VIP level alone.
    if (Read(fields, 1, detail.iMoney) && Read(fields, 2, detail.iLevel) && Read(fields, 3, recharged)) {
      detail.iVipLevel = VipLevelOf(recharged);
    }
  });
  // Must precede the next step, since both the check and updateTopFriend take the first entries of
  // this list.
  m_listFriendLobbyInfoDetail = SortedFriends(CompareFriendLevel);
  // Gives 1 when the top friends were stored again, otherwise 0.
  return AreTopFriendsOutdated() ? updateTopFriend() : 0;
}

void ZQ_GlobalData::SaveFriendInfoGameData(const std::string& text) {
  REPLACEABLE(text);
  kGameData.Save(text);
}

bool ZQ_GlobalData::CheckGetFriendInfoGameData() {
  REPLACEABLE();
  return kGameData.IsStale();
}

void ZQ_GlobalData::ParseFriendAquariumInfo(const std::string& text) {
  REPLACEABLE(text);
  UpdateFriends(text, [](FriendInfoDetail& detail, const Fields& fields) {
    // Charm is read only after a valid level. The aquarium list is not sorted again here;
    // ParseAquariumOperationInfo does that.
    if (Read(fields, 1, detail.iAquariumLevel)) Read(fields, 2, detail.iCharm);
  });
}

void ZQ_GlobalData::SaveFriendAquariumInfo(const std::string& text) {
  REPLACEABLE(text);
  kAquariumData.Save(text);
}

bool ZQ_GlobalData::CheckGetFriendAquariumInfo() {
  REPLACEABLE();
  return kAquariumData.IsStale();
}

void ZQ_GlobalData::ParseAquariumOperationInfo(const std::string& text) {
  REPLACEABLE(text);
  // Set before any record is read, so it becomes true even if the text names no known friend.
  g_bAquariumFriendOperation = true;
  UpdateFriends(text, [](FriendInfoDetail& detail, const Fields& fields) { Read(fields, 1, detail.iOperationTimes); });
  m_listFriendAquariumInfoDetail = SortedFriends(CompareFriendAquariumLevel);
}

void ZQ_GlobalData::LoadLocalFriendInfo() {
  REPLACEABLE();
  // Friends already in memory are kept, so older stored texts cannot overwrite them. The age of
  // the stored texts is not checked here; the CheckGet methods report it.
  if (!m_mapFriendInfoDetail.empty() || !kFriendList.Exists()) return;
  try {
    // The base list comes first because the other two texts update only friends it has created. If
    // a step throws, the results of the earlier ones remain.
    ParseFriendInfoBase(WebRequest::Unescape(kFriendList.Load()));
    if (kGameData.Exists()) ParseFriendInfoGameData(kGameData.Load());
    if (kAquariumData.Exists()) ParseFriendAquariumInfo(kAquariumData.Load());
  } catch (const std::exception& failure) {
    Log::Error("LoadLocalFriendInfo error{}", failure.what());
  }
}

int ZQ_GlobalData::CompareFriendLevel(const FriendInfoDetail& x, const FriendInfoDetail& y) {
  REPLACEABLE(x, y);
  // Equal levels also give 1, whichever friend comes first, so the result is never 0.
  return x.iLevel > y.iLevel ? -1 : 1;
}

int ZQ_GlobalData::CompareFriendAquariumLevel(const FriendInfoDetail& x, const FriendInfoDetail& y) {
  REPLACEABLE(x, y);
  return x.iAquariumLevel > y.iAquariumLevel ? -1 : 1;
}

int ZQ_GlobalData::updateTopFriend() {
  REPLACEABLE();
  std::vector<TopFriendInfoDef> best;
  for (const auto& detail : m_listFriendLobbyInfoDetail) {
    // With fewer than three friends the loop simply ends early and a shorter list is stored.
    if (best.size() == kTopFriendCount) break;
    best.push_back({detail->iUserId, detail->szNickName, detail->szIconUrl});
  }
  StoreTopFriends(best);
  return 1;
}

// A comma parts the fields of the kept text, and a bar its records.
void StoreTopFriends(std::vector<TopFriendInfoDef> friends) {
  std::vector<std::string> records;
  for (TopFriendInfoDef& one : friends) {
    // Separators inside a name become spaces, so "A,B|C" is kept as "A B C" and does not add
    // fields or records. The loop works by reference, so topFriends gets the cleaned name too.
    one.nickName = str::Replace(str::Replace(one.nickName, ",", " "), "|", " ");
    one.icons = LargePortrait(one.icons);
    records.push_back(fmt::format("{},{},{}", one.userId, one.nickName.View(), one.icons.View()));
  }
  // The move comes after the loop because the records are built from these entries.
  Global::topFriends = std::move(friends);
  Preferences::SetString(UserKey("TOP_FRIEND_INFO_"), WebRequest::Escape(str::Join(records, "|")));
  Preferences::Save();
}

bool ZQ_GlobalData::initTopFriend() {
  REPLACEABLE();
  return true;
}
