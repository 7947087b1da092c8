/*
 * Takes the account records that arrive over the room's main socket and stores them in the
 * players' nodes. One message type brings the props; the other is split by its child type into
 * weapons, extra info, cloak, achievements and refreshes, and the extra info leads on to the
 * request for a seat. A refresh comes in two forms: one announces its gains as an event and leaves
 * gold and gems alone, the other serves scripts and writes them at once. Both end in TakeStanding,
 * and both take the differences in points and VIP level before it overwrites them.
 */
#include "data/rules/Guns.h"
#include "data/rules/Limits.h"
#include "data/rules/Money.h"
#include "models/room/HighestBet.h"
#include "models/room/Me.h"
#include "platform/PlatformAPI_Android.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/ZQ_PropContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/ZQ_UpgradePanel.h"
#include "room/matches/ZQ_FreeMatchResultPanel.h"
#include "room/matches/ZQ_MatchResultPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameLogicCommand.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/vip/ZQ_VipPanel.h"

using namespace room_net;

namespace {

constexpr int kRefreshFailed = 1;
constexpr int kPointsBoughtEvent = 3;

// Some guns have an effect without being fired.
void AddWeapons(ZQ_GamePlayerNode& me, const std::vector<UserWeapon>& weapons) {
  // Appends without clearing, so a caller that replaces the lists has to empty them first. Only a
  // cPropUsed of exactly 1 counts as equipped; other values go to the pack.
  for (const UserWeapon& weapon : weapons) {
    (weapon.cPropUsed == 1 ? me.m_equipmentWeapons : me.m_packWeapons).push_back(weapon);
  }
  me.m_bHaveViolentGun = !me.IsCloseGunFunc(rules::kViolentGun);
  me.m_bHaveLottGun = !me.IsGunOverdue(rules::kLotteryGun);
  highest_bet::Unlock(me, me.m_iCurMaxBetValue_Sever);
}

// Counts both lists together, so a gun that merely moves between pack and equipment is no gain.
int CountWeapons(const ZQ_GamePlayerNode& me) {
  return std::ssize(me.m_equipmentWeapons) + std::ssize(me.m_packWeapons);
}

// Tells whether the purchase was a VIP's privilege gift, which then has been presented.
bool PresentPrivilegeGift(int yuanBefore, int yuanNow, bool paidInPoints, int64_t goldGained) {
  // Without the room's UI nothing can be presented; the false then lets the caller announce the
  // refresh in the ordinary way.
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  if (!ui) return false;
  ZQ_InfullPanel& window = *ui->InfullPanel();
  const int level = window.GetPrivilegeGiftVipLevel(paidInPoints);
  if (level < 1) return false;
  ZQ_VipPanel::GetInstance()->OnBuyPrivillegeGift(level);
  window.OnBuyGiftSuccess(yuanBefore, yuanNow, paidInPoints, goldGained);
  return true;
}

// The account already has what still flies to the own seat, and what a panel has yet to show. It would count as bought.
void HandOverDrops() {
  // Only panels that already exist are asked, since one that was never opened holds nothing back.
  if (const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance()) {
    if (const auto card = ui->Existing<ZQ_UpgradePanel>()) card->HandOverUnflown();
    if (const auto result = ui->Existing<ZQ_MatchResultPanel>()) result->CreditGems();
    if (const auto result = ui->Existing<ZQ_FreeMatchResultPanel>()) result->AddRedGemShow();
  }
  if (const auto driver = ZQ_GameContain::Instance()) driver->m_propContain->PickUpOwnItems();
}

// What both kinds of account refresh say of a seat.
struct Standing {
  int seat = 0;
  int vipLevel = 0;
  uint32_t points = 0;
  uint32_t paidCents = 0;
  int64_t gold = 0;
};

// A handler whose record can't be read returns before it changes anything. The reader keeps its
// position, so a child handler goes on right behind the head that TakePart has read.
struct Account : RoomHandler<ZQ_GameLogicCommand> {
  void TakeProps(const Bytes& message) {
    RecordReader reader(message);
    const auto head = reader.ReadWhole<KelvoUserPropInfoResDef>();
    if (!head) return;
    for (const PropInfoDef& prop : reader.ReadList<PropInfoDef>(head->iAllPropNum)) {
      room::Me().AddProp(prop.iPropID, prop.iPropNum, prop.iPropUsed, 0);
      // A prop that is listed twice keeps its last record here.
      room::Me().m_dicUserProp[prop.iPropID] = prop;
    }
  }

  void TakePart(const Bytes& message) {
    RecordReader reader(message);
    const auto head = reader.ReadWhole<FishMainInfoResDef>();
    if (!head) return;
    // Child types without a case are ignored.
    switch (head->cChildTypeMsg) {
      case Main::ASK_ACCOUNT_INFO_RES:
        return RefreshAccount(reader);
      case Main::GET_USER_WEAPON_RES:
        return TakeWeapons(reader);
      case Main::GET_USER_EXTRA_INFO_RES:
        return TakeExtraInfo(reader);
      case Main::GET_USER_CLOAK_INFO_RES:
        return TakeCloak(reader);
      case Main::GET_USER_ACHIEVEMENT_RES:
        return TakeAchievements(reader);
    }
  }

  void TakeWeapons(RecordReader& reader) {
    const auto head = reader.ReadWhole<UserWeaponRes>();
    if (!head) return;
    ZQ_GamePlayerNode& me = room::Me();
    AddWeapons(me, reader.ReadList<UserWeapon>(head->iAllWeaponNum));
    // This has to follow the list, as only then is it known whether the account has a gun
    // equipped. In a power room the energy gun is chosen last and so has the final word.
    if (me.m_equipmentWeapons.empty()) me.ChangeMaxGun();
    if (globalParam()->IsPowerRoom()) me.ChangeEnergyGun();
  }

  // Reads the last part of the account's data.
  void TakeExtraInfo(RecordReader& reader) {
    const auto info = reader.ReadWhole<UserGameExtraInfoDef>();
    if (!info) return;
    room::Me().iProhibitSpeak = info->iProhibitSpeak;
    room::Me().iWeaponFuncEnergy = info->iWeaponFuncEnergy;
    // The seat is asked for only after the fields above are stored, because this record completes
    // the account's data.
    command.SitDown();
    Report(Milestone::AccountData);
  }

  void TakeCloak(RecordReader& reader) {
    const auto cloak = reader.ReadWhole<UserCloakInfoResDef>();
    if (!cloak) return;
    room::Me().SetMagicMoney(cloak->iMagicMoney);
    // The cloak's bet is only logged; no field of the seat takes it.
    Log::Info("The cloak's highest bet is {}", cloak->iCloakMaxBet);
  }

  void TakeAchievements(RecordReader& reader) {
    const auto head = reader.ReadWhole<UserAchievementRes>();
    if (!head) return;
    ZQ_GamePlayerNode& me = room::Me();
    for (const UserAchievement& group : reader.ReadList<UserAchievement>(head->iAllNum)) {
      // The first record of a group wins. The step is stored only when the group is new, so both
      // maps describe the same record.
      if (me.m_dicUserAchInfo.try_emplace(group.iGroupID, group.iData).second) {
        me.m_dicUserAchStepInfo[group.iGroupID] = group.iArchive;
      } else {
        Log::Error("The achievement group {} came twice", group.iGroupID);
      }
    }
    // Groups are stored whatever bFinish says, but the achievements are enabled and redrawn only
    // by a message that carries 1.
    if (head->bFinish != 1 || !Global::IsOpenAchievement) return;
    me.m_bAchEnable = true;
    ZQ_LbLuaMainMediator::GetInstance()->RefreshAchievement();
  }

  // The seat's gold and gems stay: the views add the gains as they show them.
  void RefreshAccount(RecordReader& reader) {
    const auto account = reader.ReadWhole<AskAccountInfoRes>();
    if (!account) return;
    const auto player = PlayerAt(account->cPos);
    if (!player || account->cResult == kRefreshFailed) {
      return Log::Warning("The account of seat {} wasn't refreshed, result {}", account->cPos, account->cResult);
    }
    // Must come before the gains are computed. With 1000 gold at the seat, 200 still flying and
    // 1200 in the account, the gain would come out as 200; once the drops are credited it is 0.
    if (IsOwnSeat(account->cPos)) HandOverDrops();
    const Standing standing{account->cPos, account->cVipType, account->iQuibPoint, account->uiServerTotalInfullNum,
                            Joined(account->uiMoneyHigh, account->uiMoneyLow)};
    // All differences are taken here because TakeStanding overwrites the points and the VIP level
    // they are measured against.
    const int64_t goldGained = standing.gold - player->GetRealGold();
    const int gemsGained = account->uiRedGem - player->m_iIntegral();
    // Positive when points fell: 500 held and 300 reported give 200, while 800 reported gives
    // -300.
    const int pointsSpent = player->m_iQuibPoint() - standing.points;
    // A fall counts as a change too: going from level 5 to 4 reports 4.
    const int newVipLevel = player->m_iVipLev != standing.vipLevel ? standing.vipLevel : 0;
    // The weapons follow the account record in the same message. A count of 0 leaves the present
    // guns as they are instead of clearing them.
    const bool listsWeapons = IsOwnSeat(standing.seat) && account->iEquipmentNum != 0;
    const int gunsGained = listsWeapons ? ReplaceWeapons(reader, account->iEquipmentNum) : 0;
    // A presented gift has already shown the gold in its own window, so the event is left out.
    if (TakeStanding(*player, standing)) return;
    // When points rose, both of the last two flags are false.
    Raise(ZQ_GameLogicCommand::GET_ACCOUNT_RES,
          Value::ListOf(goldGained, gemsGained, newVipLevel, standing.seat, account->cActivity, gunsGained,
                        pointsSpent > 0, pointsSpent == 0));
  }

  // True when a privilege gift has been presented for it.
  bool TakeStanding(ZQ_GamePlayerNode& player, const Standing& standing) {
    const int pointsSpent = player.m_iQuibPoint() - standing.points;
    // Taken before the VIP level is replaced. Adding the difference keeps the reliefs already used
    // as used: if the old level allows 3 a day and the new one 5, a seat with 1 left gets 3.
    const int moreReliefs = rules::ReliefsADay(standing.vipLevel) - rules::ReliefsADay(player.m_iVipLev);
    const int yuanBefore = player.m_iInfullCount;
    player.m_iQuibPoint(standing.points);
    if (pointsSpent < 0) UserFobidden::PlatformAPI_Android::ReportEventToConvellSdk(kPointsBoughtEvent);
    player.m_iVipLev = standing.vipLevel;
    // The integer division drops the fraction; the exact sum stays in m_iInfullCountWithPoint.
    player.m_iInfullCount = standing.paidCents / rules::kHundredths;
    player.m_iInfullCountWithPoint = standing.paidCents;
    player.m_activeTime = RoomNowMs();
    // The rest concerns only the player at this device: the global total, the reliefs and the
    // gift.
    if (!IsOwnSeat(standing.seat)) return false;

    Global::g_iTotalInfullNum = standing.paidCents;
    player.m_iCanReliefCount += moreReliefs;
    return PresentPrivilegeGift(yuanBefore, player.m_iInfullCount, pointsSpent > 0,
                                standing.gold - player.GetRealGold());
  }

  // Gives how many more there are now. A list that is cut replaces nothing, or the seat might be left without a gun.
  int ReplaceWeapons(RecordReader& reader, int64_t count) {
    const std::vector<UserWeapon> weapons = reader.ReadList<UserWeapon>(count);
    if (reader.Failed()) return 0;
    ZQ_GamePlayerNode& me = room::Me();
    const int before = CountWeapons(me);
    const UserWeapon* found = me.GetUserWeaponByWeaponId(rules::kPowerRoomGun);
    // The gun is copied because found points into one of the lists that are cleared next.
    const auto lent = found ? std::optional(*found) : std::nullopt;
    me.m_equipmentWeapons.clear();
    me.m_packWeapons.clear();
    AddWeapons(me, weapons);
    if (lent) me.m_packWeapons.push_back(*lent);  // no account's list has it
    // The lent gun goes back into the pack even if it was in use, so it has to be chosen again.
    if (lent && lent->cPropUsed) me.ChangeEnergyGun();
    // The lent gun is in both counts and cancels out: 3 own guns and the lent one make 4, a list
    // of 5 makes 6, and the result is 2.
    return CountWeapons(me) - before;
  }
};

const RoomRoutes<ZQ_GameLogicCommand> kRoutes = {
    {Main::RADIUS_GET_USER_PROP_RES, &Account::TakeProps},
    {Main::RADIUS_FISH_MAIN_INFO_RES, &Account::TakePart},
};

}  // namespace

void ZQ_GameLogicCommand::HandleAskAcountInfo(const RadiusAskAccountInfoCommonRes& msgRes, const Bytes& pMsg,
                                              int iOffset) {
  REPLACEABLE(this, msgRes, pMsg, iOffset);
  // Reading starts at iOffset, behind the head that the script has read.
  const auto account = RecordReader(pMsg, iOffset).ReadWhole<RadiusAskAccountInfoDetailRes>();
  const auto player = PlayerAt(msgRes.cPos);
  if (!account || !player) return;
  if (IsOwnSeat(msgRes.cPos)) HandOverDrops();
  // Builds the whole struct anew, which sets iAddGunNum back to 0. The equipment message therefore
  // has to be handled after this one for its count to last.
  rechargeInfo = {.iQuibPointDiff = static_cast<int>(player->m_iQuibPoint() - account->iServerQuibPoint),
                  .cPos = msgRes.cPos,
                  .bIsVipLeveUp = player->m_iVipLev != account->cVipType,
                  .iAddGem = account->iAddGem,
                  .iAddMoney = static_cast<int>(account->iAddMoney)};
  // Unlike RefreshAccount, this path raises no event from which a view could add the gains, so the
  // totals are set directly.
  player->SetRealGold(account->iMoney);
  player->m_iIntegral(account->iRedGem);
  Account{*this}.TakeStanding(*player, {msgRes.cPos, account->cVipType, account->iServerQuibPoint,
                                        account->iServerTotalInfullNum, account->iMoney});
}

void ZQ_GameLogicCommand::HandleAskAcountEquipmentInfo(const RadiusAskAccountInfoCommonRes& msgRes, const Bytes& pMsg,
                                                       int iOffset) {
  REPLACEABLE(this, msgRes, pMsg, iOffset);
  // With no guns listed the seat keeps those it has, and iAddGunNum stays as it was.
  if (!IsOwnSeat(msgRes.cPos) || msgRes.cNum == 0) return;
  RecordReader reader(pMsg, iOffset);
  rechargeInfo.iAddGunNum = Account{*this}.ReplaceWeapons(reader, msgRes.cNum);
}
