/*
 * Keeps the player's weapons, props and money in step with the server's replies, all of it held in
 * the shared Player() node. The combined inventory reply clears just the parts it is about to
 * replace and refills them through TakeProps and TakeWeapons. Replies about opening, buying and
 * merging props change single entries or balances instead. A gun purchase adds no weapon itself:
 * it lowers the gold and asks for the weapon list again, so the table changes when that later
 * reply is handled.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "engine/host/Preferences.h"
#include "lobby/backpack/NewMarks.h"
#include "lobby/command/CommandHelpers.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

using namespace lobby_command;
using global_data::IsOneOf;

namespace {

// Gold and diamonds may stand in any list of props. Tells whether it was one of them.
bool SetCurrency(int id, int count) {
  // The count overwrites the gold instead of being added to it, so a list has to carry the new
  // balance and not a gain.
  if (id == ZQ_PropManage::g_iVoskPoint) Player().m_iMoney = Gold(count);
  if (id == ZQ_PropManage::g_iRedGemID) Player().m_iIntegral(count);
  return id == ZQ_PropManage::g_iVoskPoint || id == ZQ_PropManage::g_iRedGemID;
}

void TakeProps(const std::vector<PropInfoDef>& props) {
  for (const PropInfoDef& prop : props) {
    // A currency ends up in its balance and is kept out of the prop table.
    if (SetCurrency(prop.iPropID, prop.iPropNum)) continue;
    Player().AddProp(prop.iPropID, prop.iPropNum, prop.iPropUsed, prop.iLastTime);
  }
}

void MarkAsSeen(const EquipmentInfoDef& weapon) {
  const auto key = new_marks::KeyOf(weapon.iUUID, weapon.iPropID);
  if (!key) return;
  Preferences::SetInt(*key, new_marks::kSeen);
  // A gun with a UUID of its own doesn't count here, even if it has the same prop ID.
  const bool isFirstSeat = weapon.iUUID == 0 && weapon.iPropID == ZQ_PropManage::m_sc_iBronzeGunBase;
  if (isFirstSeat) Preferences::SetInt(UserKey("ZQ_GUN_SEAT_GUIDE"), 1);
}

// What a player owns at the first login on a device isn't new.
void TakeWeapons(const std::vector<EquipmentInfoDef>& weapons) {
  AddWeapons(weapons);
  // The flag governs the marks alone, so the weapons are added before this return. Weapons that
  // come in later lists stay unmarked.
  if (Preferences::GetInt(UserKey("ZQ_firstLogin")) == 1) return;
  std::ranges::for_each(weapons, MarkAsSeen);
  StoreForUser("ZQ_firstLogin", 1);
}

// Serves both purchase replies, whose records need an iCostMoney. The cost is taken off the known
// gold: 1000 with a cost of 300 leaves 700.
template <class Purchase>
void PayForGun(const Bytes& reply) {
  constexpr float kUntilTheInventoryIsHere = 0.5f;
  const auto purchase = SuccessOf<Purchase>(reply);
  if (!purchase) return;
  Player().m_iMoney = Player().m_iMoney - purchase->iCostMoney;
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kWeapons);
  if (ZQ_GunSystemPanel::IsInit()) ZQ_GunSystemPanel::GetInstance()->RefreshGunDelay(kUntilTheInventoryIsHere);
}

const LobbyCommandRoutes kRoutes = {
    {ZQ_LbMsgType::GET_PROP_AND_EQUIPMENT, &ZQ_LbMainCommand::HandleGetPropAndEquipmentRes},
    {ZQ_LbMsgType::EQUIP_GUN, &ZQ_LbMainCommand::HandleEquipGunRes},
    {ZQ_LbMsgType::PROP_OPEN, &ZQ_LbMainCommand::HandlePropOpen},
    {ZQ_LbMsgType::BUY_ITEM, &ZQ_LbMainCommand::HandleBuyItemRes},
    {ZQ_LbMsgType::HANDLE_MERGE_SKILL_BOOK, &ZQ_LbMainCommand::HandleMergeRes},
    {ZQ_LbMsgType::HANDLE_BUY_GUN, &ZQ_LbMainCommand::HandleBuyGunRes},
    {ZQ_LbMsgType::HANDLE_BUY_GUN_DISCOUNT, &ZQ_LbMainCommand::HandleBuyGunDiscountRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleGetEquipmentRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  const auto weapons = BlockReader(pMsg, offset).List<EquipmentInfoDef>();
  // An empty list leaves the known weapons in place. HandleGetPropInfoRes differs: there an empty
  // list leaves the player without props.
  if (!weapons.empty()) ForgetWeapons();
  TakeWeapons(weapons);
}

void ZQ_LbMainCommand::HandleGetPropInfoRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  Player().ClearUserProp();
  TakeProps(BlockReader(pMsg, offset).List<PropInfoDef>());
}

void ZQ_LbMainCommand::HandleGetUserYinhInfo(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  Player().ClearYinhProp();
  for (const YinhPropInfo& prop : BlockReader(pMsg, offset).List<YinhPropInfo>()) {
    if (prop.iPropId == ZQ_PropManage::g_iVoskPoint) Player().m_iYinhMoney = Global::yinhMoney = prop.iPropNum;
    // Neither currency becomes a prop entry. Gold has been stored just above, while a diamond
    // count is dropped here.
    if (IsOneOf(prop.iPropId, {ZQ_PropManage::g_iVoskPoint, ZQ_PropManage::g_iRedGemID})) continue;
    Player().AddYinhProp(prop.iPropId, prop.iPropNum);
  }
}

void ZQ_LbMainCommand::HandleGetPropAndEquipmentRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  RecordReader reader(pMsg);
  const auto head = reader.Read<GetPropAndEquipmentResDef>();
  if (reader.Failed()) return;
  // Both lengths come from the head, and the lists have to be read in this order, props before
  // weapons.
  const auto props = reader.ReadList<PropInfoDef>(head.iPropNum);
  const auto weapons = reader.ReadList<EquipmentInfoDef>(head.iEquipmentNum);

  // What it replaces stands where other replies have their result.
  using namespace inventory;
  // The old weapons stay if the head announces 5, the read fails and none came through.
  const bool weaponsLost = reader.Failed() && weapons.empty();  // a player is never left without a gun
  if (IsOneOf(head.iResult, {kAll, kWeapons, kAllAndMoney}) && !weaponsLost) ForgetWeapons();
  if (IsOneOf(head.iResult, {kAll, kProps, kPropsAndMoney, kAllAndMoney})) {
    Player().ClearUserProp();
    Player().hadGetItems = 1;
  }
  // Zero means that the balance stays as it is. A gold entry among the props still overrides this
  // value, because TakeProps runs afterwards.
  if (head.moneyNum > 0) Player().m_iMoney = Gold(head.moneyNum);
  TakeProps(props);
  // Runs for every kind of reply. If the weapons weren't forgotten above, these are added to the
  // ones already there.
  TakeWeapons(weapons);
  Player().SetMaxBlood();
}

void ZQ_LbMainCommand::HandleEquipGunRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (!SuccessOf<EquipGunResDef>(pMsg)) return;
  const auto& table = Player().m_dicEquipment;
  // The success record isn't used for the choice: the gun is found by its flag in the local table,
  // and without a flagged entry the current UUID stays.
  const auto equipped = std::ranges::find_if(table, [](const auto& entry) { return entry.second.iIsEquiped == 1; });
  if (equipped != table.end()) Player().m_iCurrentEquipUUID = equipped->first;
  Player().SetMaxBlood();
}

void ZQ_LbMainCommand::HandlePropOpen(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto box = SuccessOf<PropOpenResDef>(pMsg);
  if (!box) return;
  ZQ_LbPlayerNode& player = Player();
  // Taking the ID and zeroing it in one step makes sure that a second reply can't use up the same
  // prop again.
  const int sold = std::exchange(player.m_iSellGunSeatID, 0);
  // The reply tells how many are left, so the difference is what was used: 5 owned and 3 left
  // makes 2.
  if (sold != 0) player.UseProp(sold, player.GetPropNum(sold) - box->iLeftBoxNum);
  player.AddMoney(box->iAwardValue);
  player.CheckEquipGunSeat();
}

void ZQ_LbMainCommand::HandleBuyItemRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto purchase = SuccessOf<BuyItemResDef>(pMsg);
  if (!purchase) return;
  Player().AddProp(purchase->iItemId, purchase->iItemNum, 0, 0);
  // Both balances are set to what the reply says is left, so no price is subtracted here.
  Player().m_iIntegral(purchase->iLeftSecondMoney);
  Player().m_iMoney = Gold(purchase->iLeftMoney);
}

void ZQ_LbMainCommand::HandleMergeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = 0;
  const auto merge = SuccessOf<MergeResDef>(pMsg, offset);
  if (!merge) return;
  for (const auto& [id, count] : BlockReader(pMsg, offset).ReadList<MergeSingleResDef>(merge->iNeedUpdateNum)) {
    if (SetCurrency(id, count)) continue;
    // The record holds the new total, so the old count is used up first: with 4 owned and a count
    // of 7, 4 go and 7 come.
    Player().UseProp(id, Player().GetPropNum(id));
    Player().AddProp(id, count, 0, 0);
  }
}

void ZQ_LbMainCommand::HandleBuyGunRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PayForGun<BuyGunResDef>(pMsg);
}

void ZQ_LbMainCommand::HandleBuyGunDiscountRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PayForGun<BuyGunDiscountResDef>(pMsg);
}
