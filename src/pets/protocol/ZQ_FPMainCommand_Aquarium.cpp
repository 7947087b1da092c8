/*
 * Applies the replies about the player's own aquarium to the player model: its first data,
 * purchases, pet moves, expansion and quitting. The loading, shop, move and expansion handlers
 * read the whole reply into locals and check it before they change what the model owns, so a
 * refused or cut reply leaves no half-applied lists. The helpers above them then do the changes
 * and send inside messages about pets and awards. Lists must be read in wire order, as each starts
 * where the one before it ended. `RefreshFetters` comes after the pets have changed.
 */
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "net/InsideMsgUtil.h"
#include "net/RecordReader.h"
#include "pets/hud/ZQ_FPNoticePanel.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPMainCommand.h"

using pets::Me;

namespace {

constexpr int kGuidedExchangeGold = 50'000;

// Reads awards such as "12-3_15-1" into the ids 12 and 15 and the numbers 3 and 1. Both halves are
// parsed before either is stored, so the two lists keep the same length and an index fits both.
// The first award that doesn't parse ends the reading, and those before it stay.
void TakeDrawAwards(const std::string& text) {
  Me().m_lisLottAwardId.clear();
  Me().m_lisLottAwardNum.clear();
  for (const std::string& award : str::Split(text, '_')) {
    const std::vector<std::string> halves = str::Split(award, '-');
    const auto id = str::TryParse<int>(halves[0]);
    const auto number = str::TryParse<int>(ItemAt(halves, 1));
    if (!id || !number) return;
    Me().m_lisLottAwardId.push_back(*id);
    Me().m_lisLottAwardNum.push_back(*number);
  }
}

void TakeExtraInfo(const AquariumExtraInfo& extra) {
  ZQ_FPPlayerNode& me = Me();
  me.m_iEnergy = extra.iEnergy;
  me.m_iMaxEnergy = extra.iMaxEnergy;
  me.m_iFriendlyDegree = extra.iFriendlyDegree;
  me.m_iFriendlyLottNum = extra.iFriendlyLottNum;
  me.m_iFriendlyLottStatus = extra.iFriendlyLottStatus;
  me.m_szNoticeTime = extra.szNoticeTime;
  // Any time other than the stored one counts as new, even an earlier one.
  me.m_bNewNotice = me.m_szNoticeTime != Preferences::GetString(ZQ_FPNoticePanel::kTimeKey);
  TakeDrawAwards(extra.szFriendlyLottRecord);
}

void TakeExtraDrops(const std::vector<AquariumPetExtraDrop>& drops) {
  for (const AquariumPetExtraDrop& drop : drops) Me().AddPetExtraDrop(drop);
}

// A pet that has eaten or been harvested since the request is further on than the server's word.
void TakeStates(const std::vector<FishPetSimpleInfoDef>& states) {
  for (const FishPetSimpleInfoDef& state : states) {
    const auto pet = Me().GetFishInfoInBowl(state.iUId);
    // Pets that aren't in the bowl are passed over, so a refresh neither adds nor removes any.
    if (!pet || Me().m_dicPetOperationRecords.contains(state.iUId)) continue;
    pet->iFishGrowPeriod = state.iFishGrowPeriod;
    pet->iHarvestTime = state.iHarvestTime;
    pet->iFishState = state.iFishState;
    pet->iMatureLeftTime = state.iMatureLeftTime;
    pet->iEnergy = state.iEnergy;
    pet->iFeedLevel = state.iFeedLevel;
  }
}

// An empty list leaves what the model has; a filled one replaces it. Bowl and warehouse are
// cleared together, because `owned` covers both and a pet that has moved would otherwise be left
// in its old place.
void TakeBelongings(const std::vector<FishPetPropInfoDef>& props, const std::vector<FishPetSimpleInfoDef>& owned) {
  ZQ_FPPlayerNode& me = Me();
  if (!props.empty()) me.m_lisFishPetProp.clear();
  for (const FishPetPropInfoDef& prop : props) me.AddFishPetProp(prop);
  if (owned.empty()) return;
  me.m_dicFishPetInBowl.clear();
  me.m_dicFishPetInWarehouse.clear();
  for (const FishPetSimpleInfoDef& pet : owned) me.AddFishPet(std::make_shared<FishPetInfoDef>(pet));
}

void AnnounceAward(int kind, bool isPet, int id, int number, bool newKind = false, bool stored = false) {
  InsideMsgUtil::SendInsideMsg(ZQ_FPMainCommand::AQUARIUM_SHOP_AWARD,
                               Value::ListOf(kind, isPet, id, number, newKind, stored));
}

void GiveUpPet(const FishPetSimpleInfoDef& given) {
  const auto pet = std::make_shared<FishPetInfoDef>(given);
  // Goes out while the model still holds the pet, since `SellFishPet` follows.
  InsideMsgUtil::SendInsideMsg(ZQ_FPMainCommand::ON_REMOVE_PET, pet);
  Me().SellFishPet(*pet);
}

// Food is added without an announcement, an exchange is announced without being added, and other
// purchases do both.
void GainProp(int kind, const FishPetPropInfoDef& prop) {
  if (kind != pets::kBuyFood) AnnounceAward(kind, false, prop.iPropId, prop.iPropNum);
  // What an exchange gives flies from the award panel to the bag, and is added when it lands.
  if (kind != pets::kExchange) return Me().AddFishPetProp(prop);
  // The guide ends only on an exchange that yields exactly 50,000 gold; another amount leaves it
  // running.
  if (prop.iPropId == pets::kGold && prop.iPropNum == kGuidedExchangeGold) ZQ_FPPlayerNode::EndExchangeGuide();
}

// Also runs for purchases without pets, so the fetters are worked out again after pets were only
// given up. However many pets come, one award is announced, with the last one's id and the number
// 1. The two flags speak for the whole batch: if the second of three is a new kind, `newKind` is
// true although the third is named.
void GainPets(int kind, const std::vector<FishPetSimpleInfoDef>& gained,
              const std::vector<AquariumPetExtraDrop>& drops) {
  bool newKind = false;
  bool stored = false;
  for (const FishPetSimpleInfoDef& record : gained) {
    // Must be asked before `AddFishPet`, to tell of the collection as it was without this pet.
    newKind |= !Me().CheckLightFish(record.iFishId);
    stored |= record.iPosStatus == pets::kInWarehouse;
    const auto pet = std::make_shared<FishPetInfoDef>(record);
    Me().AddFishPet(pet);
    InsideMsgUtil::SendInsideMsg(ZQ_FPMainCommand::ON_ADD_NEW_PET, pet);
  }
  TakeExtraDrops(drops);
  Me().RefreshFetters();
  if (const int fishId = LastItem(gained).iFishId) AnnounceAward(kind, true, fishId, 1, newKind, stored);
}

}  // namespace

bool ZQ_FPMainCommand::OnGetAquariumInfo(RecordReader& reply) {
  const auto info = reply.Read<GetAquariumResDef>();
  const bool firstToday = info.iIsFirstLogin == 1;
  // The login rewards aren't used here, but they lie between the head and the extra info, which
  // would otherwise be read from the wrong bytes.
  if (firstToday) reply.Skip(pets::kLoginDays * sizeof(FishPetPropInfoDef));
  const auto extra = reply.Read<AquariumExtraInfo>();
  if (info.iResult != 0 || reply.Failed()) return false;

  ZQ_FPPlayerNode& me = Me();
  me.m_iFishMoney = info.iFishMoney;
  me.m_iAquariumLevel = info.iAquariumLevel;
  me.m_iAquariumExp = info.iAquariumExp;
  me.m_iAquariumTotalExp = info.iAquariumTotalExp;
  me.m_iAquariumCapacity = info.iAquariumCapacity;
  // Pads with zeros on the right to one character per kind: with six kinds, "101" becomes
  // "101000". A longer text isn't cut.
  me.m_cCollectProgress = fmt::format("{:0<{}}", info.szCollectProgress.View(), pets::kCollectableKinds);
  me.m_bTodayFirstLogin = firstToday;
  me.m_iContinueLoginNum = info.iContinueLoginNum;
  TakeExtraInfo(extra);
  me.m_bHideMenu = false;
  CountStartReply();
  return true;
}

bool ZQ_FPMainCommand::OnGetPropAndFishInfo(RecordReader& reply) {
  // Takes the flag and clears it at once, so it holds for a single reply, even one that fails.
  const bool statesOnly = std::exchange(Me().m_bRefreshPet, false);
  const auto head = reply.Read<GetPropAndFishPetResDef>();
  // In a refresh the pets are read straight after the head, whatever `iPropNum` says.
  const auto props = reply.ReadList<FishPetPropInfoDef>(statesOnly ? 0 : head.iPropNum);
  const auto owned = reply.ReadList<FishPetSimpleInfoDef>(head.iFishPetNum);
  // One drop record per pet, hence the same count as the list before.
  const auto drops = reply.ReadList<AquariumPetExtraDrop>(head.iFishPetNum);
  if (head.iResult != 0 || reply.Failed()) return false;

  statesOnly ? TakeStates(owned) : TakeBelongings(props, owned);
  TakeExtraDrops(drops);
  Me().RefreshFetters();
  // A refresh is no part of the start and must not use up one of its steps.
  if (!statesOnly) CountStartReply();
  return true;
}

bool ZQ_FPMainCommand::OnShop(RecordReader& reply) {
  // Released before anything is read, so a refused purchase frees the player too.
  Me().m_bSendingMessage = false;
  const auto head = reply.Read<AquariumShopResDef>();
  const auto spentProps = reply.ReadList<FishPetPropInfoDef>(head.iCostPropNum);
  const auto spentPets = reply.ReadList<FishPetSimpleInfoDef>(head.iCostPetNum);
  const auto gainedProps = reply.ReadList<FishPetPropInfoDef>(head.iGainPropNum);
  const auto gainedPets = reply.ReadList<FishPetSimpleInfoDef>(head.iGainPetNum);
  const auto drops = reply.ReadList<AquariumPetExtraDrop>(head.iGainPetNum);
  if (head.iResult != 0 || reply.Failed()) return false;

  // What was paid leaves the model before the gains come in.
  for (const FishPetPropInfoDef& prop : spentProps) Me().UseFishPetProp(prop);
  for (const FishPetSimpleInfoDef& pet : spentPets) GiveUpPet(pet);
  for (const FishPetPropInfoDef& prop : gainedProps) GainProp(head.iShopType, prop);
  GainPets(head.iShopType, gainedPets, drops);
  return true;
}

bool ZQ_FPMainCommand::OnFishOperation(RecordReader& reply) {
  Me().m_bSendingMessage = false;
  const auto head = reply.Read<AquariumFishOperationResDef>();
  const auto drops = reply.ReadList<AquariumPetExtraDrop>(head.iExtraDropFishNum);
  if (reply.Failed()) return false;
  TakeExtraDrops(drops);
  return true;
}

bool ZQ_FPMainCommand::OnFishMove(RecordReader& reply) {
  Me().m_bSendingMessage = false;
  const auto move = reply.Read<AquariumFishMoveResDef>();
  if (move.iResult != 0 || reply.Failed()) return false;
  Me().MoveFish(move.iFishSeqId, move.iMoveType);
  // Worked out only after the move, from the pets' new places.
  Me().RefreshFetters();
  return true;
}

bool ZQ_FPMainCommand::OnExpand(RecordReader& reply) {
  Me().m_bSendingMessage = false;
  const auto expansion = reply.Read<AquariumExpandResDef>();
  if (expansion.iResult != 0 || reply.Failed()) return false;
  Me().OnExpandSuccess(expansion.iCurCapacity);
  return true;
}

// The body isn't looked at; returning true keeps `HandleNetMsg` from calling `OnFailed`.
bool ZQ_FPMainCommand::OnQuit(RecordReader& reply) {
  Me().m_bSendingMessage = false;
  return true;
}
