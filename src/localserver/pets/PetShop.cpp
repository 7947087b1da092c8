// Pets and food for fish money, and the exchange counter.
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/pets/Aquarium.h"
#include "pets/model/PetRules.h"
#include "pets/protocol/ZQ_FPMsgType.h"

namespace localserver {

namespace {

struct Deal {
  PetProps price;
  // The number is in single units, already multiplied by how many the player asked for.
  FishPetPropInfoDef goods;  // a kind of pet, or a prop
};

std::optional<Deal> PetDeal(const Aquarium& aquarium, int kind, int count) {
  // The shop's own list is searched, so a kind that isn't on sale can't be bought, even if it
  // exists.
  const auto row = FindRecord(ZQ_FishPetProfiles::m_listShopFishPetAttri, &FishPetAttri::m_iFishId, kind);
  if (!row || row->m_iUnlockLevel > aquarium.level) return std::nullopt;
  return Deal{{{pets::kFishMoney, row->m_iBuyPrice * count}}, {kind, count}};
}

std::optional<Deal> FoodDeal(int foodId, int bags) {
  const auto food = ZQ_PetPropProfiles::GetFishFoodAttri(foodId);
  if (!food) return std::nullopt;
  // The player asks for bags but gets units: 2 bags of 10 units at 50 each cost 100 and give 20.
  return Deal{{{pets::kFishMoney, food->m_iBuyPrice * bags}}, {foodId, food->m_iNumPerBag * bags}};
}

std::optional<Deal> ExchangeDeal(int offerId, int times) {
  const auto offer =
      FindRecord(ZQ_AquariumExchangeProfiles::m_listAquariumExchangeInfos, &AquariumExchangeInfo::iExchangeId, offerId);
  if (!offer) return std::nullopt;
  Deal deal{.goods = {offer->iGainPropId, offer->iGainPropNum * times}};
  // The size of the price so far is the index of the matching number, as it is read before the
  // entry is added. Costs of 3 and 5, exchanged twice, become 6 and 10. A cost without a number
  // makes at() throw.
  for (const int id : offer->listCostPropId)
    deal.price.push_back({id, offer->listCostPropNum.at(deal.price.size()) * times});
  return deal;
}

std::optional<Deal> DealFor(const Aquarium& aquarium, const AquariumShopReqDef& request) {
  // Checked before any price is worked out, so that the multiplications see only positive, bounded
  // counts. Zero is refused as well.
  if (request.iItemNum < 1 || request.iItemNum > pets::kMostBoughtAtOnce) return std::nullopt;
  if (request.iItemType == pets::kBuyPet) return PetDeal(aquarium, request.iItemID, request.iItemNum);
  if (request.iItemType == pets::kBuyFood) return FoodDeal(request.iItemID, request.iItemNum);
  if (request.iItemType == pets::kExchange) return ExchangeDeal(request.iItemID, request.iItemNum);
  return std::nullopt;
}

// An exchange may give either a pet or a prop, so the id decides and not the type of the request.
bool IsPet(int id) { return ZQ_FishPetProfiles::GetFishPetAttri(id) != nullptr; }

Bytes Buy(Caller& caller, const AquariumShopReqDef& request) {
  Aquarium& aquarium = Aquarium::Of(caller.account);
  const std::optional<Deal> deal = DealFor(aquarium, request);
  // Pay comes last because it takes the price: goods that don't fit are refused before anything is
  // spent.
  if (!deal || !Fits(caller.account, deal->goods) || !aquarium.Pay(deal->price)) {
    return XConvert::ToByte(AquariumShopResDef{kAquariumRefuses, request.iItemType});
  }
  PetProps props;
  std::vector<FishPetSimpleInfoDef> records;
  std::vector<AquariumPetExtraDrop> drops;
  // A prop goes into the reply's list and to the account in one step. The list then being filled
  // is what keeps the loop below from running.
  if (!IsPet(deal->goods.iPropId)) Award(caller.account, props.emplace_back(deal->goods));
  // For pets the list of props is still empty, and one pet is adopted in each turn until the
  // records reach the number bought.
  while (props.empty() && CountOf(records) < deal->goods.iPropNum) {
    KeptPet& pet = aquarium.Adopt(deal->goods.iPropId);
    RollExtraDrops(pet, AquariumChance(caller));
    records.push_back(pet.Shown());
    drops.push_back(pet.drops);
  }
  // These are numbers of list entries, not amounts: 100 fish money is one cost entry. Either the
  // props or the pets are 0.
  const AquariumShopResDef head{.iShopType = request.iItemType,
                                .iCostPropNum = CountOf(deal->price),
                                .iGainPropNum = CountOf(props),
                                .iGainPetNum = CountOf(records)};
  return XConvert::ToByte(head, deal->price, props, records, drops);
}

const LobbyHandlers kHandlers = {{ZQ_FPMsgType::AQUARIUM_SHOP_REQ, Buy}};

}  // namespace

}  // namespace localserver
