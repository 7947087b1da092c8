// The cargo ship: it sails for a while, during which its order can be changed, and then waits for the goods.
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "localserver/Calendar.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/pets/Aquarium.h"
#include "pets/model/PetRules.h"
#include "pets/protocol/ShipRecords.h"
#include "pets/protocol/ZQ_FPMsgType.h"

namespace localserver {

namespace {

constexpr int kSailingSeconds = 10 * 60;
constexpr int kWaitingSeconds = 30 * 60 * 60;  // for whoever comes once a day
constexpr int kChanges = 3;
constexpr int kFirstChangePrice = 200;  // each further change costs so much more

constexpr int kMostGoods = 4;
constexpr int kLevelsForAnotherGood = 4;
constexpr int kMostOfAProp = 4;
constexpr int kMostRewards = 3;
constexpr int kRewardGems[] = {433, 434, 435, 436};
constexpr int kMoneyForAProp = 100;
constexpr int kExperienceALevel = 15;

struct CargoOrder {
  int id = 0;  // 0 before the first
  int64_t arrivesAt = 0;
  int changesLeft = 0;
  PetProps goods;  // props, or kinds of pet
  PetProps rewards;
  FishPetPropInfoDef extra;

  int SecondsToArrival() const { return std::max<int64_t>(arrivesAt - calendar::Now(), 0); }
  int64_t LeavesAt() const { return arrivesAt + kWaitingSeconds; }
  // The client begins to count these once the ship is in.
  int SecondsOfWaiting() const { return LeavesAt() - std::max(calendar::Now(), arrivesAt); }
  int ChangePrice() const { return kFirstChangePrice * (kChanges - changesLeft + 1); }
  Bytes Lists() const { return XConvert::ToByte(goods, rewards, extra); }
};

bool IsPetProp(int goodId) { return ZQ_PetPropProfiles::GetPetPropAttri(goodId) != nullptr; }

// The pets that the shop sells at that level, and the props that they yield.
std::vector<int> GoodsWithinReach(int level) {
  std::set<int> goods;
  for (const auto& kind : ZQ_FishPetProfiles::m_listShopFishPetAttri) {
    if (kind->m_iUnlockLevel > level) continue;
    goods.insert(kind->m_iFishId);
    std::ranges::copy_if(kind->m_listOutputPropId, std::inserter(goods, goods.end()), IsPetProp);
  }
  return {goods.begin(), goods.end()};
}

// The money is about twice what the goods cost. Or the player takes a gem, of which the better come with the levels.
void WriteOrder(CargoOrder& order, int level, Chance& chance) {
  std::vector<int> wanted = GoodsWithinReach(level);
  chance.Shuffle(wanted);
  wanted.resize(std::min({1 + level / kLevelsForAnotherGood, kMostGoods, CountOf(wanted)}));
  order.goods.clear();
  int worth = 0;
  for (const int id : wanted) {
    const int count = IsPetProp(id) ? chance.Range(2, kMostOfAProp + 1) : 1;
    order.goods.push_back({id, count});
    worth += count * FieldOr(ZQ_FishPetProfiles::GetFishPetAttri(id), &FishPetAttri::m_iBuyPrice, kMoneyForAProp);
  }
  std::vector<int> gems(kRewardGems, kRewardGems + std::min(2 + level / kLevelsForAnotherGood, CountOf(kRewardGems)));
  chance.Shuffle(gems);
  gems.resize(chance.Range(0, kMostRewards));
  order.rewards = {{pets::kFishMoney, 2 * worth}};
  for (const int gem : gems) order.rewards.push_back({gem, CountOf(wanted)});
  order.extra = {pets::kExperience, kExperienceALevel * level};
}

void SendNextShip(Caller& caller) {
  CargoOrder& order = caller.account.Get<CargoOrder>();
  order = {order.id + 1, calendar::Now() + kSailingSeconds, kChanges};
  WriteOrder(order, Aquarium::Of(caller.account).level, AquariumChance(caller));
}

// The order without the rewards for which there is no room.
CargoOrder OfferTo(Account& account) {
  CargoOrder offer = account.Get<CargoOrder>();
  std::erase_if(offer.rewards, [&](const FishPetPropInfoDef& reward) { return !Fits(account, reward); });
  return offer;
}

// Fills what the three replies have in common.
template <class Head>
Head WithTerms(Head head, const CargoOrder& order) {
  head.iLeftRefreshTimes = order.changesLeft;
  head.iRefreshCostCoin = order.ChangePrice();
  head.iCostFishTypeNum = CountOf(order.goods);
  head.iGainPropTypeNum = CountOf(order.rewards);
  head.iExtraGainPropTypeNum = 1;
  return head;
}

Bytes DescribeOrder(Caller& caller) {
  if (Aquarium::Of(caller.account).level < pets::kFirstShipLevel) {
    return XConvert::ToByte(AquariumShipTaskInfoResDef{.iTaskID = -1});
  }
  CargoOrder& order = caller.account.Get<CargoOrder>();
  if (calendar::Now() >= order.LeavesAt()) SendNextShip(caller);
  order.arrivesAt = std::min(order.arrivesAt, calendar::Now() + kSailingSeconds);  // the clock may have been ahead
  const CargoOrder offer = OfferTo(caller.account);
  const AquariumShipTaskInfoResDef head{0, offer.id, offer.SecondsToArrival(), offer.SecondsOfWaiting()};
  return XConvert::ToByte(WithTerms(head, offer), offer.Lists());
}

// Grown pets of that kind: those in the warehouse first, and last those that have a harvest to give.
std::vector<AquariumShipTaskCostFish> PetsToSpare(const Aquarium& aquarium, const FishPetPropInfoDef& good) {
  std::vector<KeptPet> grown = aquarium.kept;
  std::erase_if(
      grown, [&](const KeptPet& pet) { return pet.record.iFishId != good.iPropId || pet.record.iFishGrowPeriod == 0; });
  std::ranges::stable_sort(grown, {}, [](const KeptPet& pet) { return std::pair(pet.IsInBowl(), !pet.IsHungry()); });
  std::vector<AquariumShipTaskCostFish> chosen;
  for (int i = 0; i < std::min(good.iPropNum, CountOf(grown)); ++i) chosen.push_back({grown[i].record.iUId});
  return chosen;
}

// Gives the pets that it took; nothing, with nothing taken, when any good is short.
std::optional<std::vector<AquariumShipTaskCostFish>> Load(Aquarium& aquarium, const PetProps& goods) {
  PetProps props;
  std::vector<AquariumShipTaskCostFish> delivered;
  for (const FishPetPropInfoDef& good : goods) {
    if (IsPetProp(good.iPropId)) {
      props.push_back(good);
      continue;
    }
    const auto chosen = PetsToSpare(aquarium, good);
    if (CountOf(chosen) < good.iPropNum) return std::nullopt;
    delivered.insert(delivered.end(), chosen.begin(), chosen.end());
  }
  if (!aquarium.Pay(props)) return std::nullopt;
  for (const auto [petId] : delivered) aquarium.Remove(petId);
  return delivered;
}

Bytes Deliver(Caller& caller, const AquariumShipTaskFinishReqDef& request) {
  Aquarium& aquarium = Aquarium::Of(caller.account);
  const CargoOrder& order = caller.account.Get<CargoOrder>();
  const auto reward = std::ranges::find(order.rewards, request.iChosenPropID, &FishPetPropInfoDef::iPropId);
  const bool shipIsIn =
      order.SecondsToArrival() <= kAquariumSlackSeconds && order.SecondsOfWaiting() > -kAquariumSlackSeconds;
  const bool valid = request.iTaskID == order.id && reward != order.rewards.end() && shipIsIn;
  const auto delivered = valid ? Load(aquarium, order.goods) : std::nullopt;
  if (!delivered) return XConvert::ToByte(AquariumShipTaskFinishResDef{kAquariumRefuses});

  aquarium.Gain(*reward);
  aquarium.Gain(order.extra);
  SendNextShip(caller);
  const CargoOrder next = OfferTo(caller.account);
  const AquariumShipTaskFinishResDef head{0, CountOf(*delivered), next.id, next.SecondsToArrival(),
                                          next.SecondsOfWaiting()};
  return XConvert::ToByte(WithTerms(head, next), *delivered, next.Lists());
}

// The client takes any reply for a success, so only an error block can refuse.
Bytes ChangeOrder(Caller& caller) {
  Aquarium& aquarium = Aquarium::Of(caller.account);
  CargoOrder& order = caller.account.Get<CargoOrder>();
  if (aquarium.level < pets::kFirstLevelToChangeOrders) throw Refusal(kAquariumRefuses, "水族箱达到10级才能更换订单！");
  if (calendar::Now() > order.arrivesAt + kAquariumSlackSeconds)
    throw Refusal(kAquariumRefuses, "货船已经到达，不能更换订单！");
  if (order.changesLeft < 1) throw Refusal(kAquariumRefuses, "更换订单次数已到达上限！");
  if (!aquarium.Pay({{pets::kFishMoney, order.ChangePrice()}}))
    throw Refusal(kAquariumRefuses, "鱼币不足，快去养鱼获得鱼币吧！");
  --order.changesLeft;
  WriteOrder(order, aquarium.level, AquariumChance(caller));
  const CargoOrder offer = OfferTo(caller.account);
  return XConvert::ToByte(WithTerms(AquariumShipTaskRefreshResDef{}, offer), offer.Lists());
}

const LobbyHandlers kHandlers = {
    {ZQ_FPMsgType::GET_AQUARIUM_SHIP_TASK_INFO, DescribeOrder},
    {ZQ_FPMsgType::AQUARIUM_SHIP_TASK_FINISH, Deliver},
    {ZQ_FPMsgType::AQUARIUM_SHIP_TASK_REFRESH, ChangeOrder},
};

}  // namespace

}  // namespace localserver
