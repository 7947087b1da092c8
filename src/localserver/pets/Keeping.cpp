// Feeding and harvesting, moving and selling pets, and a larger bowl.
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "engine/core/Strings.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/pets/Aquarium.h"
#include "pets/model/PetRules.h"
#include "pets/protocol/ZQ_FPMsgType.h"

namespace localserver {

namespace {

// What the client says has happened to one pet.
struct Report {
  // This comes from the client's text and may name a pet that the player doesn't have; TakeReports
  // looks it up.
  int petId = 0;
  bool harvested = false;
  PetProps eaten;
};

// "12_1_386_2_"
std::optional<Report> ParseReport(const std::string& text) {
  // The example above gives 12, 1, 386, 2, as the empty piece after the last underscore is
  // skipped: pet 12 was harvested and ate two units of food 386.
  std::vector<int> numbers;
  for (const std::string& piece : str::SplitSkippingEmpty(text, '_')) {
    const std::optional<int> number = str::TryParse<int>(piece);
    // One piece that isn't a number, or is negative, voids the whole report and not just its pair.
    if (!number || *number < 0) return std::nullopt;
    numbers.push_back(*number);
  }
  // The pet and the flag must be there, the flag must be 0 or 1, and food comes in pairs.
  // "12_1_386" has three numbers and is turned down.
  if (numbers.size() < 2 || numbers.size() % 2 != 0 || numbers[1] > 1) return std::nullopt;
  Report report{numbers[0], numbers[1] == 1};
  for (size_t i = 2; i < numbers.size(); i += 2) report.eaten.push_back({numbers[i], numbers[i + 1]});
  return report;
}

// A pet that has had enough leaves the rest in the player's stock.
void Feed(Aquarium& aquarium, KeptPet& pet, const FishPetPropInfoDef& food) {
  // A claim larger than the stock is dropped whole: with 3 units held, a report of 5 feeds none.
  if (!ZQ_PetPropProfiles::GetFishFoodAttri(food.iPropId) || food.iPropNum > aquarium.Held(food.iPropId)) return;
  // Hunger is tested before Pay, so no unit is taken for a pet that is full. If 5 are reported and
  // 2 are enough, 3 stay in stock.
  for (int i = 0; i < food.iPropNum && pet.IsHungry() && aquarium.Pay({{food.iPropId, 1}}); ++i) pet.Eat(food.iPropId);
}

// The client doesn't read the result, so what can't be true is passed over and the rest is done.
Bytes TakeReports(Caller& caller, const AquariumFishOperationReqDef& request) {
  Aquarium& aquarium = Aquarium::Of(caller.account);
  std::vector<std::string> texts = str::SplitSkippingEmpty(request.szFishOperationRecords, '|');
  // The client's count can shorten the list but never lengthen it: with four texts, 9 leaves four
  // and -1 leaves none.
  texts.resize(std::clamp(request.iRecordNum, 0, CountOf(texts)));
  std::vector<AquariumPetExtraDrop> newDrops;
  for (const std::string& text : texts) {
    const std::optional<Report> report = ParseReport(text);
    KeptPet* const pet = report ? aquarium.Find(report->petId) : nullptr;
    if (!pet || !pet->IsInBowl()) continue;
    if (report->harvested) {
      // A friend may have harvested it first. The owner's client doesn't know, and has shown the yield and a new level.
      if (pet->IsRipe(kAquariumSlackSeconds)) aquarium.Harvest(*pet, AquariumChance(caller));
      aquarium.RaiseLevel();
      // Sent for each reported harvest, even if the pet wasn't ripe here, so the client gets the
      // drops the server now holds for it.
      newDrops.push_back(pet->drops);
    }
    // Food comes after the harvest of the same report, because Feed gives nothing to a pet that
    // isn't hungry.
    for (const FishPetPropInfoDef& food : report->eaten) Feed(aquarium, *pet, food);
  }
  return XConvert::ToByte(AquariumFishOperationResDef{0, CountOf(newDrops)}, newDrops, AquariumPetNewerDrop{});
}

bool Store(Aquarium& aquarium, KeptPet& pet) {
  const int stored = aquarium.kept.size() - aquarium.KindsInBowl().size();
  // A ripe pet has to be harvested first, as the steps below make it hungry and replace its drops.
  if (!pet.IsInBowl() || pet.IsRipe() || stored >= pets::kMostStored) return false;
  pet.record.iPosStatus = pets::kInWarehouse;
  pets::MakeHungry(pet.record, pet.Kind());
  // Only the pet's id is kept; the other fields go back to their defaults.
  pet.drops = {pet.record.iUId};
  return true;
}

bool TakeOut(Aquarium& aquarium, KeptPet& pet) {
  if (pet.IsInBowl() || !aquarium.HasRoomInBowl()) return false;
  pet.record.iPosStatus = pets::kInBowl;
  return true;
}

bool Sell(Aquarium& aquarium, KeptPet& pet) {
  // A pet in the bowl has to be stored before it can be sold.
  if (pet.IsInBowl()) return false;
  // The price is worked out from the pet before Remove, after which the reference must not be
  // used.
  aquarium.Gain({pets::kFishMoney, pets::SellPrice(pet.Kind(), pet.record.iFishGrowPeriod)});
  aquarium.Remove(pet.record.iUId);
  return true;
}

Bytes Move(Caller& caller, const AquariumFishMoveReqDef& request) {
  constexpr bool (*kMoves[])(Aquarium&, KeptPet&) = {Store, TakeOut, Sell};  // by `pets::Move`
  Aquarium& aquarium = Aquarium::Of(caller.account);
  KeptPet* const pet = aquarium.Find(request.iFishSeqId);
  // The cast turns a negative type into a huge number, so one comparison covers both ends of the
  // table. The tests before the call keep it from running with no pet or a wrong index.
  const bool moved = pet && size_t(request.iMoveType) < std::size(kMoves) && kMoves[request.iMoveType](aquarium, *pet);
  return XConvert::ToByte(AquariumFishMoveResDef{moved ? 0 : kAquariumRefuses, request.iFishSeqId, request.iMoveType});
}

Bytes Expand(Caller& caller) {
  using Levels = ZQ_AquariumInfoProfiles;
  Aquarium& aquarium = Aquarium::Of(caller.account);
  const auto next = Levels::GetAquariumInfoAttriByLevel(Levels::GetNextUnlockLevelByCapacity(aquarium.capacity));
  // Pay stands last, so money is taken only if there is a next size and the player's level allows
  // it.
  const bool expands = next && next->iLevel <= aquarium.level && aquarium.Pay({{pets::kFishMoney, next->iExpandPrice}});
  if (expands) aquarium.capacity = next->iCapacity;
  return XConvert::ToByte(AquariumExpandResDef{expands ? 0 : kAquariumRefuses, aquarium.capacity});
}

const LobbyHandlers kHandlers = {
    {ZQ_FPMsgType::AQUARIUM_FISH_OPERATION_REQ, TakeReports},
    {ZQ_FPMsgType::AQUARIUM_FISH_MOVE_REQ, Move},
    {ZQ_FPMsgType::AQUARIUM_EXPAND_REQ, Expand},
};

}  // namespace

}  // namespace localserver
