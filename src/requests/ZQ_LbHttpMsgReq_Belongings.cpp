/*
 * Sends the requests that list, equip, open, merge, forge, store, sell and use the player's items.
 * Most methods only copy their arguments into a record, but some draw on shared state: the lobby
 * player node supplies gun details and cloak costs, and ZQ_GlobalData supplies the password for
 * stored items. Selling or decomposing chips and drinking elixirs also lower the local item count,
 * and only after the send has returned true. Requests that go through SendFromLobbyOrRoom are the
 * ones meant to be made from either place.
 */
#include "data/global/GlobalHooks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/UsedProps.h"
#include "engine/reflect/Replaceable.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using Type = ZQ_LbMsgType;

namespace {

// Several operations share the HANDLE_WEAPON message, and tempA tells them apart using these
// values. tempB then holds the operand: selling 5 chips sends tempA = 400 and tempB = 5. The
// numbers are part of the message, so both ends must agree on any change.
enum WeaponAction { kSwitchWeapon = 100, kDecomposeChips = 200, kCheckChips = 300, kSellChips = 400 };
// Goes into iReqType of a different message, HANDLE_SeasonCouponSell, so it does not belong among
// the WeaponAction values.
constexpr int kSellSeasonCoupon = 13;

// Takes items off the local count through UseProp. Callers run it straight after a send that
// returned true, not from a reply handler, so a send that returns false leaves the count alone.
void Spend(int propId, int count) { GDUtil::myPlay()->UseProp(propId, count); }

// Hands back the result of the send so that the caller can decide whether to call Spend.
bool SendArtifact(int type, int propId, int count) {
  return ZQ_LbHttpMsgReq::HttpSendMsg(Type::HANDLE_NEW_ARTIFACT,
                                      HandleNewArtifactReq{.iReqType = type, .iParam = propId, .iParamNum = count});
}

// Asks for the props package through AskQuietly and, unlike SendGetPropAndEquipmentReq, leaves the
// player's m_iGetPackageType untouched.
void AskForProps() {
  ZQ_LbHttpMsgReq::AskQuietly(Type::GET_PROP_AND_EQUIPMENT,
                              GetPropAndEquipmentReqDef{.iGetPackageType = inventory::kProps});
}
// Installed while namespace-scope objects are initialised, so code that knows only the hook can
// trigger the request. Nothing reads the constant afterwards; it exists for the side effect of its
// initialiser.
const auto kHook = global_hooks::askForProps.Install(AskForProps);

}  // namespace

void ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(int iGetPackageType) {
  REPLACEABLE(iGetPackageType);
  // The requested package type is noted on the player before the send. Without a lobby player the
  // note is skipped, but the request still goes out.
  if (const auto player = GDUtil::LobbyPlayerNode()) player->m_iGetPackageType = iGetPackageType;
  HttpSendMsg(Type::GET_PROP_AND_EQUIPMENT, GetPropAndEquipmentReqDef{.iGetPackageType = iGetPackageType});
}

// Turns the UUID into a full record by looking it up among the player's equipment, so the ID and
// end time come from the stored entry and not from the caller. An unknown UUID sends nothing.
void ZQ_LbHttpMsgReq::SendEquipGunReq(uint32_t iGunUUID) {
  REPLACEABLE(iGunUUID);
  const EquipmentInfoDef* gun = GDUtil::LobbyPlayerNode()->GetEquipment(iGunUUID);
  if (!gun) return;
  HttpSendMsg(Type::EQUIP_GUN,
              EquipGunReqDef{.iGunUUID = gun->iUUID, .iGunID = gun->iPropID, .iEndTimeStamp = gun->iEndTimeStamp});
}

void ZQ_LbHttpMsgReq::SendEquipGunSeatReq(int iPropId) {
  REPLACEABLE(iPropId);
  HttpSendMsg(Type::EQUIP_GUN_SEAT, EquipGunSeatReqDef{.iPropId = iPropId});
}

void ZQ_LbHttpMsgReq::SendPropOpenReq(int iPropID, int iPropNum) {
  REPLACEABLE(iPropID, iPropNum);
  HttpSendMsg(Type::PROP_OPEN, PropOpenReqDef{.iBoxID = iPropID, .iBoxNum = iPropNum});
}

void ZQ_LbHttpMsgReq::SentOpenBoxReq(int iReqType, int iPropId, int iPropNum) {
  REPLACEABLE(iReqType, iPropId, iPropNum);
  HttpSendMsg(Type::HANDLE_OPEN_BOX, OpenBoxReq{.iReqType = iReqType, .iPropID = iPropId, .iPropNum = iPropNum});
}

void ZQ_LbHttpMsgReq::SendMergeReq(int itemId, int itemNum) {
  REPLACEABLE(itemId, itemNum);
  HttpSendMsg(Type::HANDLE_MERGE_SKILL_BOOK, MergeReqDef{.targetItem = itemId, .targetNum = itemNum});
}

void ZQ_LbHttpMsgReq::SendForgeGunInfoReq() {
  REPLACEABLE();
  SendFromLobbyOrRoom(Type::FORGE_GUN_INFO, ForgeGunInfoReqDef{});
}

void ZQ_LbHttpMsgReq::SendForgeGunReq(int iNextWeaponLevel, int iNeedMaterial0, int iNeedMaterial1, int iNeedMaterial2,
                                      int iNeedMaterial3, int iSucNeedEssence) {
  REPLACEABLE(iNextWeaponLevel, iNeedMaterial0, iNeedMaterial1, iNeedMaterial2, iNeedMaterial3, iSucNeedEssence);
  SendFromLobbyOrRoom(Type::FORGE_GUN, ForgeGunReqDef{.iNextWeaponLevel = iNextWeaponLevel,
                                                      .iNeedMaterial0 = iNeedMaterial0,
                                                      .iNeedMaterial1 = iNeedMaterial1,
                                                      .iNeedMaterial2 = iNeedMaterial2,
                                                      .iNeedMaterial3 = iNeedMaterial3,
                                                      .iSucNeedEssence = iSucNeedEssence});
}

void ZQ_LbHttpMsgReq::SendForgeCloakInfoReq() {
  REPLACEABLE();
  SendFromLobbyOrRoom(Type::HANDLE_FORGE_CLOAK_INFO, ForgeCloakInfoReqDef{});
}

// Takes level and costs from the player node and not from parameters, as SendForgeGunReq does. The
// node must exist and its cloak fields must be filled in beforehand, because they are copied as
// they stand.
void ZQ_LbHttpMsgReq::SendForgeCloakReq() {
  REPLACEABLE();
  const ZQ_LbPlayerNode& player = *GDUtil::KeptLobbyPlayer();
  SendFromLobbyOrRoom(Type::HANDLE_FORGE_CLOAK, ForgeCloakReqDef{.nextWeaponLevel = player.m_iNextCloakLevel,
                                                                 .needMaterial0 = player.m_iCloakNeedMaterial0,
                                                                 .needMaterial1 = player.m_iCloakNeedMaterial1,
                                                                 .needMaterial2 = player.m_iCloakNeedMaterial2,
                                                                 .needMaterial3 = player.m_iCloakNeedMaterial3,
                                                                 .needCrystalBall = player.m_iNeedCrystalBall,
                                                                 .needDiamond = player.m_iNeedDiamond});
}

void ZQ_LbHttpMsgReq::SendDecomposeMaterialReq(int iPropId, int iPropNum) {
  REPLACEABLE(iPropId, iPropNum);
  HttpSendMsg(Type::DECOMPOSE_MATERIAL, DecomposeMaterialReqDef{.iPropId = iPropId, .iPropNum = iPropNum});
}

void ZQ_LbHttpMsgReq::SendLearnFishSkill(int skillType, int skillLevel) {
  REPLACEABLE(skillType, skillLevel);
  HttpSendMsg(Type::HANDLE_LEARN_FISH_SKILL, LearnFishSkillReqDef{.skillType = skillType, .skillLevel = skillLevel});
}

void ZQ_LbHttpMsgReq::SendQueryFishSkill() {
  REPLACEABLE();
  HttpSendMsg(Type::HANDLE_GET_FISH_SKILL_INFO, QueryFishSkillReqDef{});
}

// The password comes from ZQ_GlobalData::g_szPresentPwd, which must be set before the call. The
// leading :: on the record is needed because inside the class the plain name finds this method and
// hides the type.
void ZQ_LbHttpMsgReq::SaveYinhPropReq(int iId, int iNum) {
  REPLACEABLE(iId, iNum);
  HttpSendMsg(Type::SAVE_YINH_PROP,
              ::SaveYinhPropReq{.iPropId = iId, .iPropNum = iNum, .presentPwd = ZQ_GlobalData::g_szPresentPwd});
}

// Mirrors SaveYinhPropReq, with the same global password and the same need for the :: prefix.
void ZQ_LbHttpMsgReq::GetYinhPropReq(int iId, int iNum) {
  REPLACEABLE(iId, iNum);
  HttpSendMsg(Type::GET_YINH_PROP,
              ::GetYinhPropReq{.iPropId = iId, .iPropNum = iNum, .presentPwd = ZQ_GlobalData::g_szPresentPwd});
}

void ZQ_LbHttpMsgReq::GetYinhInfoReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GET_YINH_INFO, ::GetYinhInfoReq{});
}

void ZQ_LbHttpMsgReq::SendOpenPiggyYinhReq() {
  REPLACEABLE();
  HttpSendMsg(Type::OPEN_PIGGY_YINH_REQ, OpenPiggyYinhReqDef{});
}

void ZQ_LbHttpMsgReq::SendExchangeEnergyReq(int exchangeType) {
  REPLACEABLE(exchangeType);
  HttpSendMsg(Type::HANDLE_ENERGY_EXCHANGE, ExchangeEnergyReq{.exchangeType = exchangeType});
}

// Leaves tempA and tempB out, so they take the record's defaults; that is what separates an
// upgrade from the WeaponAction operations on the same message.
void ZQ_LbHttpMsgReq::SendUpgradeWeapon(int iWeaponID) {
  REPLACEABLE(iWeaponID);
  SendFromLobbyOrRoom(Type::HANDLE_WEAPON, UpgradeWeaponReqDef{.propId = iWeaponID});
}

// state travels in tempB unchanged.
void ZQ_LbHttpMsgReq::SendUpdateWeaponSwitch(int propId, int state) {
  REPLACEABLE(propId, state);
  HttpSendMsg(Type::HANDLE_WEAPON, UpgradeWeaponReqDef{.propId = propId, .tempA = kSwitchWeapon, .tempB = state});
}

void ZQ_LbHttpMsgReq::SendCheckWeaponChip(int propId) {
  REPLACEABLE(propId);
  SendFromLobbyOrRoom(Type::HANDLE_WEAPON, UpgradeWeaponReqDef{.propId = propId, .tempA = kCheckChips});
  // In the lobby the weapon list is requested again right after the check. Going through
  // SendGetPropAndEquipmentReq also sets the player's m_iGetPackageType to the weapons package.
  if (ZQ_GlobalData::IsInLobby()) SendGetPropAndEquipmentReq(inventory::kWeapons);
}

void ZQ_LbHttpMsgReq::SendDecomposeChip(int propId, int num) {
  REPLACEABLE(propId, num);
  // The same num is sent and then spent: decomposing 3 chips sends tempB = 3 and lowers the local
  // count by 3, provided the send returns true.
  if (HttpSendMsg(Type::HANDLE_WEAPON, UpgradeWeaponReqDef{.propId = propId, .tempA = kDecomposeChips, .tempB = num})) {
    Spend(propId, num);
  }
}

void ZQ_LbHttpMsgReq::SendSellChip(int propId, int num) {
  REPLACEABLE(propId, num);
  if (HttpSendMsg(Type::HANDLE_WEAPON, UpgradeWeaponReqDef{.propId = propId, .tempA = kSellChips, .tempB = num})) {
    Spend(propId, num);
  }
}

void ZQ_LbHttpMsgReq::SendSeasonCouponSellChip(int propId, int num) {
  REPLACEABLE(propId, num);
  if (HttpSendMsg(Type::HANDLE_SeasonCouponSell,
                  SeasonCouponSellsReqDef{.iReqType = kSellSeasonCoupon, .i_operateParam = propId})) {
    Spend(propId, num);
  }
}

void ZQ_LbHttpMsgReq::SendUseExPa(int elixirId, int num) {
  REPLACEABLE(elixirId, num);
  SendArtifact(rules::kExchangeForCards, elixirId, num);
}

// Shares SendArtifact with SendUseExPa, but is the one of the two that also lowers the local
// count.
void ZQ_LbHttpMsgReq::SendUseElixir(int elixirId, int num) {
  REPLACEABLE(elixirId, num);
  if (SendArtifact(rules::kDrinkElixir, elixirId, num)) Spend(elixirId, num);
}
