// Coming into the aquarium and leaving it: the first data, the seven days' awards, and the notices.
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/lobby/SmallGames.h"
#include "localserver/pets/Aquarium.h"
#include "localserver/pets/Friendship.h"
#include "localserver/pets/Neighbours.h"
#include "pets/model/PetRules.h"
#include "pets/protocol/ZQ_FPMsgType.h"

namespace localserver {

namespace {

// The single room's server id is derived from this: 260 * 100 = 26000.
constexpr int kGameId = 260;
// Indexed by AquariumLogins::award, so the order here is the order of the days. With fewer than
// kLoginDays values, the days left over would pay 0.
constexpr int kLoginAwards[pets::kLoginDays] = {100, 150, 200, 300, 400, 500, 800};  // fish money

constexpr BoardNotice kNotices[] = {
    {"欢迎来到水族箱！", "喂饱鱼儿，等它们成熟，就能收获鱼币和经验。\n即使离开游戏，鱼儿也会继续成长。"},
    {"羁绊与竞争", "有羁绊的鱼儿住在一起，整缸的收获都会增加。\n同一种鱼养得太多，它们的收获反而会下降。"},
    {"常去好友家看看", "帮好友喂食或收获，可以积攒爱心值。\n爱心值满了，就能抽一次奖。"},
};

// Kept with the account. BeginDay compares lastDay with today and yesterday to tell a repeated
// entry, a run of days and a broken run apart.
struct AquariumLogins {
  int lastDay = 0;
  int award = 0;  // the place of that day's among the seven
};

// False when the player has been here today.
bool BeginDay(Caller& caller) {
  AquariumLogins& logins = caller.account.Get<AquariumLogins>();
  const int today = calendar::Today();
  // Leaving here keeps a second entry on the same day from paying again, refilling the energy or
  // bringing another visit.
  if (logins.lastDay == today) return false;
  // The right side is worked out before the assignment, so it still reads the old day and place.
  // Coming on the very next day moves one place on, and the last place wraps: award 6 becomes (6 +
  // 1) % 7 = 0, which pays 100 again. After a gap the run also restarts at 0.
  logins = {today, logins.lastDay == today - 1 ? (logins.award + 1) % pets::kLoginDays : 0};
  Aquarium::Of(caller.account).Gain({pets::kFishMoney, kLoginAwards[logins.award]});
  // Energy is set, not added to, so what was left from yesterday isn't carried over.
  caller.account.Get<AquariumFriendship>().energy = AquariumFriendship::kFullEnergy;
  LetANeighbourVisit(caller);
  return true;
}

// Position i stands for the id kFirstCollectable + i, so the length is the same for every player.
// If just the first and third kinds are collected, the text starts with "101" and goes on with
// zeros.
std::string CollectionText(const Aquarium& aquarium) {
  std::string text;
  for (int i = 0; i < pets::kCollectableKinds; ++i)
    text += aquarium.collected.contains(pets::kFirstCollectable + i) ? '1' : '0';
  return text;
}

// The friendship can't be const, because DrawsOfThisCycle may clear a finished cycle. That call
// has to come before draws.size() is read below, or the count and the record could disagree.
AquariumExtraInfo ExtraInfo(AquariumFriendship& friendship) {
  std::string drawn;
  for (const auto [id, count] : friendship.DrawsOfThisCycle())
    drawn += fmt::format("{}{}-{}", drawn.empty() ? "" : "_", id, count);
  return {.iEnergy = friendship.energy,
          .iFriendlyDegree = friendship.degree,
          .iFriendlyLottNum = static_cast<int32_t>(friendship.draws.size()),
          .iFriendlyLottStatus = friendship.HasDrawnToday(),
          .szFriendlyLottRecord = drawn,
          .iMaxEnergy = AquariumFriendship::kFullEnergy,
          .szNoticeTime = kNoticeDate};
}

Bytes Enter(Caller& caller) {
  const Aquarium& aquarium = Aquarium::Of(caller.account);
  // This comes before the reply is put together, so that money, experience and energy in it
  // include the day's award and the neighbour's visit. The reference above sees those changes.
  const bool firstToday = BeginDay(caller);
  PetProps awards;
  if (firstToday) {
    // The whole table is sent, not just today's award; iContinueLoginNum tells which place was
    // paid. On later entries of the day the list is empty.
    for (const int award : kLoginAwards) awards.push_back({pets::kFishMoney, award});
  }
  const auto level = ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(aquarium.level);
  const GetAquariumResDef head{.iFishMoney = aquarium.money,
                               .iAquariumLevel = aquarium.level,
                               .iAquariumExp = aquarium.experience,
                               .iAquariumTotalExp = FieldOr(level, &AquariumInfo::iNeedExp),
                               .iAquariumCapacity = aquarium.capacity,
                               .szCollectProgress = CollectionText(aquarium),
                               .iIsFirstLogin = firstToday,
                               .iContinueLoginNum = caller.account.Get<AquariumLogins>().award};
  return XConvert::ToByte(head, awards, ExtraInfo(caller.account.Get<AquariumFriendship>()));
}

Bytes ListBelongings(Caller& caller, const GetPropAndFishPetReqDef& request) {
  Aquarium& aquarium = Aquarium::Of(caller.account);
  PetProps props;
  // Requests for states alone get no props, but the pets are sent either way, those in the
  // warehouse included.
  if (request.iGetType != pets::kLoadStates) {
    for (const auto [id, count] : aquarium.props) props.push_back({id, count});
  }
  std::vector<FishPetSimpleInfoDef> records;
  std::vector<AquariumPetExtraDrop> drops;
  // The loop writes to the pets, hence no const. With iMatureLeftTime at 600, a ripeAt of now +
  // 5000 is cut to now + 600, while an earlier one stays.
  for (KeptPet& pet : aquarium.kept) {
    // One that was fed while the machine's clock was ahead ripens from now on.
    pet.ripeAt = std::min(pet.ripeAt, calendar::Now() + pet.record.iMatureLeftTime);
    records.push_back(pet.Shown());
    drops.push_back(pet.drops);
  }
  // The head has no count for the drops: there is one for each record, in the same order.
  return XConvert::ToByte(GetPropAndFishPetResDef{0, CountOf(props), CountOf(records)}, props, records, drops);
}

Bytes Quit(Caller&) { return XConvert::ToByte(AquariumQuitResDef{}); }

HttpAnswer ListNotices(LocalServer&, const HttpRequest&) {
  return NoticePage<AquariumNoticeInfo, AquariumNoticeContent>(kNotices);
}

// It is played over the web server alone, so its one room has no port.
std::vector<SmallGame::Room> Rooms(LocalServer&) { return {{.serverId = kGameId * 100}}; }

std::string Name(LocalServer&) { return "水族箱"; }

const SmallGame kGame({.id = kGameId, .package = "FishPet", .name = Name, .rooms = Rooms});

// A handler takes the caller alone, or the caller and the request it expects.
const LobbyHandlers kHandlers = {
    {ZQ_FPMsgType::GET_AQUARIUM_INFO, Enter},
    {ZQ_FPMsgType::GET_AQUARIUM_PROP_AND_FISH_INFO, ListBelongings},
    {ZQ_FPMsgType::AQUARIUM_QUIT_REQ, Quit},
};

const Pages kPages = {{"/notice/aquariumNotice.html", ListNotices}};

}  // namespace

}  // namespace localserver
