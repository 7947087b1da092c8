// Visits, help, the charm ranking, and the draw that help earns.
#include "localserver/pets/Friendship.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "localserver/GameData.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/pets/Neighbours.h"
#include "pets/model/PetRules.h"
#include "pets/protocol/VisitRecords.h"
#include "pets/protocol/ZQ_FPMsgType.h"

namespace localserver {

namespace {

using Rules = ZQ_AquariumFriendProfiles;

constexpr int kDaysOfDraws = 7;
constexpr int kLongestList = 30;  // of visits, ranks and wins
// Paid to the helper for each help, whether it was a feeding or a harvest.
constexpr FishPetPropInfoDef kThanks[] = {{pets::kFishMoney, 20}, {pets::kExperience, 2}};

// These are announced, and come up far less often than the other awards of their day.
constexpr int kGreatAwards[] = {607, 608};
// On a wheel with one great award and seven others that all fit, the great one has 1 chance in 1 +
// 7 * 12 = 85.
constexpr int kWeightOfOtherAwards = 12;

// Kept in the ledger and not with an account, so all players share one list. The name is a copy,
// and stays as it was when the award was won.
struct AquariumDrawWins {
  struct Win {
    std::string nickName;
    FishPetPropInfoDef award;
  };
  std::vector<Win> wins;  // the newest first
};

template <class T>
void AddNewest(std::vector<T>& list, T entry) {
  // One entry comes in at the front and at most one goes out at the back, so a list that is filled
  // only through here stays within kLongestList.
  list.insert(list.begin(), std::move(entry));
  if (list.size() > kLongestList) list.pop_back();
}

Bytes ShowPets(Caller& caller, const GetAquariumFriendFishReqDef& request) {
  Account* const owner = FindAquariumOwner(caller.server, request.iFriendUserId);
  if (!owner) return XConvert::ToByte(GetAquariumFriendFishResDef{kAquariumRefuses});
  const Aquarium& aquarium = Aquarium::Of(*owner);
  // This is the caller's own record, while the pets are the owner's: energy and helped pets belong
  // to the one who visits.
  const AquariumFriendship& friendship = caller.account.Get<AquariumFriendship>();
  const std::set<int>& helped = friendship.HelpedToday(owner->id);
  std::vector<FriendFishPetInfoDef> records;
  for (const KeptPet& pet : aquarium.kept) {
    const FishPetSimpleInfoDef shown = pet.Shown();
    if (!pet.IsInBowl()) continue;
    // Without energy Help would refuse, so each pet is shown as normal, whatever it needs.
    const int state = friendship.energy > 0 ? shown.iFishState : NORMAL_STATUS;
    records.push_back(
        {shown.iUId, shown.iFishId, shown.iFishGrowPeriod, state, shown.iMatureLeftTime, helped.contains(shown.iUId)});
  }
  Bytes reply = XConvert::ToByte(GetAquariumFriendFishResDef{0, CountOf(records)}, records);
  // Just this kind of request gets the owner's level and charm after the pets; for other kinds the
  // reply ends with the records.
  if (request.iType == pets::kVisitFriend)
    XConvert::AppendTo(reply, AquariumFriendUserInfoDef{aquarium.level, aquarium.Charm()});
  return reply;
}

// The client shows the text as a tip, and fetches the friend's pets again.
[[noreturn]] void RefuseHelp(const std::string& why) { throw Refusal(kAquariumRefuses, why); }

// Returns only if the help may go ahead, and throws otherwise. A harvest costs the helper nothing;
// a feeding takes one unit of food from the helper's own stock.
void PayForHelp(Aquarium& own, const KeptPet& pet, const AquariumFriendOperationReqDef& request) {
  if (request.iOperationType == pets::kHelpHarvest) {
    // The slack lets a harvest through when the client's clock runs a little ahead of the
    // server's.
    if (!pet.IsRipe(kAquariumSlackSeconds)) RefuseHelp("这条鱼还不能收获哦！");
    return;
  }
  // An operation that is neither a harvest nor a feeding ends in this refusal too.
  if (request.iOperationType != pets::kHelpFeed || !pet.IsHungry()) RefuseHelp("这条鱼已经吃饱啦！");
  // One unit is the whole price, although HelpPet then feeds the pet its fill.
  const bool isFood = ZQ_PetPropProfiles::GetFishFoodAttri(request.iFoodId) && request.iFoodNum == 1;
  if (!isFood || !own.Pay({{request.iFoodId, 1}})) RefuseHelp("鱼食不足！");
}

Bytes Help(Caller& caller, const AquariumFriendOperationReqDef& request) {
  Aquarium& own = Aquarium::Of(caller.account);
  AquariumFriendship& friendship = caller.account.Get<AquariumFriendship>();
  Account* const owner = FindAquariumOwner(caller.server, request.iFriendUserId);
  // The caller's own aquarium counts as not found, so nobody earns thanks or degree from their own
  // pets.
  KeptPet* const pet = owner && owner != &caller.account ? Aquarium::Of(*owner).Find(request.iFishSeqId) : nullptr;
  if (!pet || !pet->IsInBowl()) RefuseHelp("没有找到这条鱼！");
  // A reference into the caller's record, so the insertion below is kept. The limit that follows
  // is for each friend, while energy is shared among all friends.
  std::set<int>& helped = (*friendship.helped)[owner->id];
  if (friendship.energy < 1) RefuseHelp("今天的体力用完啦，明天再来吧！");
  if (CountOf(helped) >= Rules::m_iMaxHelpTimes) RefuseHelp("该好友的操作次数已满！");
  if (!helped.insert(request.iFishSeqId).second) RefuseHelp("今天已经帮过这条鱼啦！");
  PayForHelp(own, *pet, request);

  // What is done follows from the pet's hunger, not from the request. A harvest goes to the owner;
  // the helper gets the thanks below.
  HelpPet(*owner, *pet, caller.account, AquariumChance(caller));
  --friendship.energy;
  // Further help at the full degree still costs energy and earns thanks, but nothing is saved up
  // beyond one draw.
  friendship.degree = std::min(friendship.degree + 1, Rules::m_iMaxFriendlyDegree);
  const PetProps thanks(std::begin(kThanks), std::end(kThanks));
  for (const FishPetPropInfoDef& prop : thanks) own.Gain(prop);
  return XConvert::ToByte(AquariumFriendOperationResDef{0, request.iFishSeqId, CountOf(thanks)}, thanks);
}

Bytes ListRanks(Caller& caller) {
  std::vector<AquariumRank> ranks;
  for (Account* owner : AquariumOwners(caller.server)) {
    const Aquarium& aquarium = Aquarium::Of(*owner);
    // The rank stays 0 until the list has been sorted and cut.
    ranks.push_back(
        {0, owner->id, owner->nickName, aquarium.Charm(), aquarium.level, PortraitUrl(caller.server, *owner)});
  }
  // The sort is stable, so owners of equal charm stay in the order of AquariumOwners, the lower id
  // first. They still get different ranks, such as 4 and 5.
  std::ranges::stable_sort(ranks, std::greater(), &AquariumRank::iCharm);
  ranks.resize(std::min(CountOf(ranks), kLongestList));
  for (int place = 0; AquariumRank & rank : ranks) rank.iRankNum = ++place;
  return XConvert::ToByte(AquariumRankResDef{0, CountOf(ranks)}, ranks);
}

Bytes ListVisits(Caller& caller) {
  std::vector<AquariumFriendRecordDef> records;
  for (const AquariumFriendship::Visit& visit : caller.account.Get<AquariumFriendship>().visits) {
    // The result is used without a null test, so an account has to stay in the ledger as long as a
    // visit names it. Level, name and portrait are the visitor's present ones, not those of the
    // time of the visit.
    const Account& visitor = *caller.server.ledger.Find(visit.visitorId);
    records.push_back({visit.id, visitor.id, visit.help, visitor.Get<Aquarium>().level, static_cast<int32_t>(visit.at),
                       visitor.nickName, PortraitUrl(caller.server, visitor)});
  }
  return XConvert::ToByte(GetAquariumFriendRecordResDef{0, CountOf(records)}, records);
}

Bytes Draw(Caller& caller) {
  NeedGameData();
  AquariumFriendship& friendship = caller.account.Get<AquariumFriendship>();
  // The number of draws already made in this cycle chooses the wheel: none gives the first, three
  // give the fourth. DrawsOfThisCycle has to be asked, since it clears a full cycle first.
  const auto wheel = ItemAt(Rules::m_listAquariumFriendlyLottAttri, friendship.DrawsOfThisCycle().size());
  if (!wheel || wheel->listPropID.empty() || friendship.HasDrawnToday() ||
      friendship.degree < Rules::m_iMaxFriendlyDegree) {
    return XConvert::ToByte(AquariumFriendlyLottResDef{kAquariumRefuses});
  }
  std::vector<int> weights;
  // Every slot gets a weight, so that the index drawn below is also the index into the wheel. An
  // award that doesn't fit the account gets 0 and keeps its place.
  for (size_t slot = 0; slot < wheel->listPropID.size(); ++slot) {
    const FishPetPropInfoDef award{wheel->listPropID[slot], wheel->listPropNum.at(slot)};
    const int weight = Holds(kGreatAwards, award.iPropId) ? 1 : kWeightOfOtherAwards;
    weights.push_back(Fits(caller.account, award) ? weight : 0);
  }
  const size_t slot = caller.server.chance.Of("aquarium draw").Weighted(weights);
  const FishPetPropInfoDef award{wheel->listPropID[slot], wheel->listPropNum.at(slot)};

  Award(caller.account, award);
  // Each help gives one, so the next draw takes m_iMaxFriendlyDegree more helps.
  friendship.degree = 0;
  // This also moves the next draw on to the next wheel. The day set below is what blocks another
  // draw until tomorrow.
  friendship.draws.push_back(award);
  friendship.lastDrawDay = calendar::Today();
  if (Holds(kGreatAwards, award.iPropId)) {
    AddNewest(caller.server.ledger.Get<AquariumDrawWins>().wins, {caller.account.nickName, award});
  }
  return XConvert::ToByte(AquariumFriendlyLottResDef{0, award.iPropId, award.iPropNum});
}

Bytes ListWins(Caller& caller) {
  std::vector<AquariumFriendLottNotice> notices;
  for (const auto& [nickName, award] : caller.server.ledger.Get<AquariumDrawWins>().wins) {
    notices.push_back({award.iPropId, award.iPropNum, nickName});
  }
  return XConvert::ToByte(GetAquariumFriendLottNoticeResDef{0, CountOf(notices)}, notices);
}

const LobbyHandlers kHandlers = {
    {ZQ_FPMsgType::GET_AQUARIUM_FRIEND_FISH_INFO, ShowPets},
    {ZQ_FPMsgType::AQUARIUM_FRIEND_OPERATION_REQ, Help},
    {ZQ_FPMsgType::AQUARIUM_RANK_REQ, ListRanks},
    {ZQ_FPMsgType::AQUARIUM_FRIENDLY_LOTT_REQ, Draw},
    {ZQ_FPMsgType::GET_AQUARIUM_FRIEND_RECORD_REQ, ListVisits},
    {ZQ_FPMsgType::GET_AQUARIUM_FRIEND_LOTT_NOTICE, ListWins},
};

}  // namespace

const PetProps& AquariumFriendship::DrawsOfThisCycle() {
  // Right after the seventh draw the list still has to show all seven, so it is cleared only once
  // that day is over. Days without a draw don't break a cycle, as just the number of draws counts.
  if (draws.size() >= kDaysOfDraws && !HasDrawnToday()) draws.clear();
  return draws;
}

const std::set<int>& AquariumFriendship::HelpedToday(int friendId) const {
  // A shared empty set lets a reference be returned for a friend who hasn't been helped, without
  // adding an entry to the map.
  static const std::set<int> kNone;
  const auto found = helped->find(friendId);
  return found == helped->end() ? kNone : found->second;
}

void HelpPet(Account& owner, KeptPet& pet, const Account& visitor, Chance& chance) {
  // The pet must belong to the owner, and the caller must have made sure that it is hungry or
  // ripe: whatever isn't hungry is harvested.
  const pets::Help help = pet.IsHungry() ? pets::kHelpFeed : pets::kHelpHarvest;
  help == pets::kHelpFeed ? pet.EatItsFill() : Aquarium::Of(owner).Harvest(pet, chance);

  // A run of the same help on one day is one record.
  std::vector<AquariumFriendship::Visit>& visits = owner.Get<AquariumFriendship>().visits;
  // The newest is at the front and has the highest id, so counting on from it gives ids that are
  // unique within the list, even after the oldest have dropped out.
  const AquariumFriendship::Visit last = ItemAt(visits, 0);
  // Only the newest record is compared. If one visitor feeds, then another, then the first again,
  // there are three records. A merged run keeps the time of its first help.
  if (last.visitorId == visitor.id && last.help == help && calendar::DayOf(last.at) == calendar::Today()) return;
  AddNewest(visits, {last.id + 1, visitor.id, help, calendar::Now()});
}

}  // namespace localserver
