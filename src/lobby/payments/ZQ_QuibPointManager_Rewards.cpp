/*
 * Shows what a purchase for points has brought and puts it to use. Ordinary goods pass through a
 * Receipt, whose Write finds out what was bought, adds some of it to the model and builds the
 * text; then the award panel or an alert shows it, and a gun or wing is equipped. VIP gifts and
 * noble gifts go to their panels by methods of their own. Each of these paths starts with
 * CountPurchase, because AfterVipRise and OnVipLevUp read the totals it stores. Throughout,
 * lastItemId must still name the bought item.
 */
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/Guns.h"
#include "data/rules/Limits.h"
#include "data/rules/NobleGifts.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/TradeScene.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;
using namespace payments;

namespace {

using Props = ZQ_PropManage;
using Tables = ZQ_InfullProfiles;

// One "gun" of the shop stands for a gun with its wings.
constexpr int kSet = 2000;
constexpr int kGunOfSet = 1407;
constexpr int kWingOfSet = 618;

constexpr int kRoleRose = 2;

void EquipWing(int wing) {
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kPropsAndMoney);
  // The model changes at once, without waiting for the server's reply.
  Player().m_iEquipGunSeatPropId = wing;
  ZQ_LbHttpMsgReq::SendEquipGunSeatReq(wing);
}

// The first one, or that of a VIP level. Any other was chosen, and stays.
bool WearsOrdinaryGun() {
  const int worn = Player().GetEquipmentID(Player().m_iCurrentEquipUUID);
  return worn <= rules::kFirstGun || ZQ_VipProfiles::GetVipLevelByGun(worn) > 0;
}

void EquipGun(int gun) {
  for (const auto& [uuid, owned] : Player().m_dicEquipment) {
    // Nothing is sent for a gun that is not owned or is worn already.
    if (owned.iPropID != gun || owned.iIsEquiped == 1) continue;
    ZQ_LbHttpMsgReq::SendEquipGunReq(uuid);
    Player().LoadEquipment(uuid);
  }
}

}  // namespace

// A purchase, and what is found out while its text is written.
struct ZQ_QuibPointManager::Receipt {
  int itemId = 0;
  int64_t gold = 0;
  int gems = 0;
  bool vipRose = false;
  bool isRenewal = false;
  std::string text;
  // Filled in while the purchase is described and shown. A gun or wing of 0 means there is nothing
  // to equip.
  bool isForAwardPanel = false;
  int gun = 0;
  int wing = 0;

  // Call it once for a purchase: besides writing the text it adds month card days and props to the
  // model, and it may send a request.
  void Write() {
    if (const std::optional<std::string> goods = DescribeGoods()) {
      text = *goods + BonusGemsText(gems) + "!";
    } else {
      text = kReceived + (gems > 0 ? GemsText(gems) : "") + "!";
      // Gems alone go to the award panel; with neither goods nor gems the alert has just kReceived
      // and the user id.
      isForAwardPanel = gems > 0;
    }
    if (itemId == Props::g_iMonthCardPackage) {
      Player().m_iMonthCardRemainDays += rules::kMonthCardDays;
      text = MonthCardText(gold, gems);
    }
    text += fmt::format("\n充值用户id:{}", Global::m_iUserId);
  }

  // Nothing when it brought only gems, or not even those.
  std::optional<std::string> DescribeGoods() {
    // The first case that fits wins, so the order counts: a gun that also brings gold must be met
    // before the gold case, and DescribeGun adds that gold as a second line.
    if (itemId == Props::g_iBigInvestPackage) {
      ZQ_LbHttpMsgReq::SendInvestInfoReq();
      return "大额投资成功";
    }
    if (const BoughtGun bought = GunOf(itemId); bought.id > 0) return DescribeGun(bought);
    if (gold >= 1) return DescribeGold();
    const auto lucky = Tables::getLuckyItemAttribute(itemId);
    if (lucky && catalogue::IsProp(lucky->iGoodId) && Props::GetPropDes(lucky->iGoodId)) {
      Player().AddProp(lucky->iGoodId, lucky->iGoodNum, 0, 0);
      return fmt::format("{}[ffff00]{}[ffffff]{}", kReceived, lucky->iGoodNum, Props::getItemName(lucky->iGoodId));
    }
    // What is left may be a wing, which has its row in the shop's gun table. No row or no
    // description means no goods, and Write falls back to the gems.
    const auto row = Tables::getShopGunBaseAttribute(itemId);
    if (!row || !Props::GetPropDes(row->iGunId)) return std::nullopt;
    wing = row->iGunId;
    if (const auto collection = ZQ_GunSystemPanel::m_instance) collection->RefresWing(wing);
    return WingText(itemId, isRenewal);
  }

  std::string DescribeGun(BoughtGun bought) {
    // Id 2000 becomes gun 1407 with wing 618; any other id is the gun itself and brings no wing.
    const bool isSet = bought.id == kSet;
    gun = isSet ? kGunOfSet : bought.id;
    wing = isSet ? kWingOfSet : 0;
    if (!Player().GetEquipmentByGunId(gun)) return kReceived;
    if (const auto collection = ZQ_GunSystemPanel::m_instance) {
      collection->RefrehGun(gun, Player().GetEquipmentUUID(gun));
    }
    const auto set = isSet ? Tables::GetShopGunAttriByGunID(kSet) : nullptr;
    const std::string name = set ? set->szItemName : "炮台" + ZQ_SpecialGunProfiles::GetEquipmentName(gun);
    const std::string term =
        bought.days < rules::kLeastDaysForEver ? fmt::format("有效期增加{}天", bought.days) : "永久有效";
    // The term is given for a set or a renewal only; a first purchase of a single gun shows its
    // name alone.
    const std::string line = isSet || isRenewal ? "充值成功，" + name + term : kReceived + name;
    return gold > 0 ? line + "\n" + GoldText(gold) : line;
  }

  std::string DescribeGold() {
    isForAwardPanel = true;
    const std::string package = TakeGoldPackage(itemId);
    if (!package.empty()) Lobby().PlayMainPanel()->OnInfullSuccess();
    return kReceived + package + GoldText(gold);
  }
};

void ZQ_QuibPointManager::CountPurchase(int totalBefore, int totalAfter) {
  Tables::InfullMoneySuccess(lastItemId);
  Global::BuyItem(lastItemId);
  m_iBeforeTotalInfull = totalBefore;
  m_iAfterTotalInfull = totalAfter;
}

// Empty unless the last purchase has raised the level.
MessageCallBack ZQ_QuibPointManager::AfterVipRise() {
  if (VipLevelOf(m_iAfterTotalInfull) <= VipLevelOf(m_iBeforeTotalInfull)) return {};
  return {this, &ZQ_QuibPointManager::OnVipLevUp};
}

void ZQ_QuibPointManager::OnCheckInfullSuccess(int64_t iAddMoney, int iAddRedGem, int iAddEquipmentNum,
                                               int beforeTotalInfull, int afterTotalInfull) {
  REPLACEABLE(this, iAddMoney, iAddRedGem, iAddEquipmentNum, beforeTotalInfull, afterTotalInfull);
  CountPurchase(beforeTotalInfull, afterTotalInfull);
  if (lastItemId == Props::g_iOneYuanPackage) Global::ifForceShowFirstOneYuanCrge = false;
  const bool vipRose{AfterVipRise()};
  // The values follow the order of Receipt's fields, so moving a field there changes their meaning
  // here.
  Receipt receipt{lastItemId, iAddMoney, iAddRedGem, vipRose, IsRenewal(iAddEquipmentNum, vipRose)};
  receipt.Write();
  if (receipt.isForAwardPanel) {
    GetAwardStruct award = MoneyAward(iAddMoney, iAddRedGem);
    for (const auto& [id, count] : TakeDailyGift(lastItemId)) AppendAward(award, id, count);
    ShowAward(award, AfterVipRise(), ZQ_GetAwardPanel::kNoPrice);
  } else {
    ShowReceipt(receipt);
  }
  // Equipping comes after ShowReceipt, which may still choose a gun for a risen VIP level.
  if (receipt.wing != 0) EquipWing(receipt.wing);
  if (receipt.gun != 0) EquipGun(receipt.gun);
  PlatformAPI::ReportGameData();
}

void ZQ_QuibPointManager::ShowAward(const GetAwardStruct& award, MessageCallBack onClose, int goldBeforeBonus) {
  Lobby().GetAwardPanel()->Display(award, onClose, "", goldBeforeBonus, ZQ_GetAwardPanel::kNoPrice, false, true);
}

void ZQ_QuibPointManager::ShowReceipt(Receipt& receipt) {
  if (receipt.gold > 0) Lobby().PlayMainPanel()->AddMoney(receipt.gold);
  if (receipt.gems > 0) Lobby().PlayMainPanel()->AddGem(receipt.gems);
  // Fixed before a VIP gun is chosen below, so that only a bought weapon goes to CheckWeaponChip.
  const int weapon = receipt.gun != 0 ? receipt.gun : receipt.wing;
  if (weapon != 0) checkWeaponId = weapon;
  // A risen level changes the gun only if the purchase brought none and the player has not picked
  // a special one.
  if (receipt.vipRose && receipt.gun == 0 && WearsOrdinaryGun()) receipt.gun = Player().GetMyTopVipGun();
  const Action then{this, [this, weapon, afterRise = AfterVipRise()] {
                      if (weapon != 0) CheckWeaponChip();
                      afterRise();
                    }};
  ShowAlert(receipt.text, {.then = then});
}

void ZQ_QuibPointManager::OnBuyGiftSuccess(int beforeTotalInfull, int afterTotalInfull, int64_t AddMoney) {
  REPLACEABLE(this, beforeTotalInfull, afterTotalInfull, AddMoney);
  CountPurchase(beforeTotalInfull, afterTotalInfull);
  if (std::optional<Gift> gift = PrivilegeGiftOf(lastItemId)) {
    // The first entry of a gift is taken as its gold. With 100 listed and 120 added, the entry
    // becomes AwardCount(120), while the 100 goes to the panel as goldBeforeBonus.
    const int listedGold = std::exchange(gift->front().second, AwardCount(AddMoney));
    GetAwardStruct award = MoneyAward(0, 0);
    award.type = GetAwardStruct::kGift;
    for (const auto& [id, count] : *gift) AddGetAward(award, id, count);
    ShowAward(award, AfterVipRise(), listedGold);
  }
  PlatformAPI::ReportGameData();
}

void ZQ_QuibPointManager::AddGetAward(GetAwardStruct& obj, int id, int num) {
  REPLACEABLE(this, obj, id, num);
  // The gold and gem balances were already taken from the server's reply, so adding these two ids
  // here would count them twice.
  if (AppendAward(obj, id, num) && id != Props::g_iVoskPoint && id != Props::g_iRedGemID)
    GDUtil::myPlay()->AddProp(id, num, 0, 0);
}

void ZQ_QuibPointManager::OnBuyAristocratGiftSuccess(int beforeTotalInfull, int afterTotalInfull, int64_t AddMoney,
                                                     int iAddRedGem) {
  REPLACEABLE(this, beforeTotalInfull, afterTotalInfull, AddMoney, iAddRedGem);
  CountPurchase(beforeTotalInfull, afterTotalInfull);
  ZQ_AristocraticGiftPanel::GetInstance()->BuySuccessCallBack(AddMoney, iAddRedGem, bool(AfterVipRise()), false);
  PlatformAPI::ReportGameData();
}

void ZQ_QuibPointManager::OnVipLevUp() {
  REPLACEABLE(this);
  Log::Info("m_iBeforeTotalInfull:{} m_iAfterTotalInfull:{}", m_iBeforeTotalInfull, m_iAfterTotalInfull);
  ZQ_VipPanel::GetInstance()->OnVipLevUp(m_iBeforeTotalInfull, m_iAfterTotalInfull, {});
  TradeScene::Current().ShowVipLevel();
  ReportRole(kRoleRose);
}

void ZQ_QuibPointManager::CheckWeaponChip() {
  REPLACEABLE(this);
  // ShowReceipt set checkWeaponId when it put up the alert whose closing leads here.
  ZQ_LbHttpMsgReq::SendCheckWeaponChip(checkWeaponId);
}
