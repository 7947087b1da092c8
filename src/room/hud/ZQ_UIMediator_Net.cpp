/*
 * Brings the messages of the fish socket to the panels. A router made for one message picks a
 * handler by type, decodes the bytes into the record that this handler's parameter names, and
 * drops the message if they don't decode or, for some types, if it concerns another seat. Shots
 * and hits are the exception: their handlers read what the commands have already stored in the
 * table. Most handlers treat the own seat and other seats differently, and a few still write to a
 * model themselves, such as the gold after a bankruptcy or a jackpot.
 */
#include "app/TimerManager.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/LotteryRecords.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "platform/PlatformAPI.h"
#include "room/hud/HudMessages.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/TidePanels.h"
#include "room/hud/tips/ZQ_ScreenEffPanel.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

using hud_messages::CostOf;
using hud_messages::Decode;

namespace {

// These two ids serve for prizes as well as for the currency in which a skill or a sign-up is
// paid.
constexpr int kGold = 0;
constexpr int kGems = 1;
constexpr int kLockCard = 310;
// Decides in EndSupportAim which panel is told that aiming is over.
constexpr int kNukeCard = 368;
constexpr int kFailureWithTrueGold = 2;  // of a shot: there is nothing to refund
constexpr int kReliefGranted = 2;
constexpr int kTooRichForRelief = 5;
constexpr int kMatchOver = 2;
// How long the winnings of another seat are held back after the draw is announced.
constexpr float kJackpotSpinSeconds = 13;

// By the server's number for a refusal.
using Refusals = std::map<int, const char*>;
// There is no text for 2, and PropUsed then also leaves the button's effect alone.
const Refusals kUseRefusals = {{1, "此道具无法在此房间内使用"}, {3, "道具数量不够"}};
const Refusals kUnlockRefusals = {{1, "解锁条件不足,无法解锁"}, {2, "已解锁,无需再解"}};
const Refusals kSupportRefusals = {{1, "目标鱼丢失, 神器使用取消"}, {2, "道具使用错误"}, {3, "使用道具不足"}};
const Refusals kGunRefusals = {{1, "找不到请求的装备"}, {2, "已经装备了同类装备"}};
const Refusals kPurchaseRefusals = {
    {1, "道具不能购买"}, {2, "钻石不足，无法购买"}, {3, "购买道具数目非法"}, {4, "已拥有该道具"}};
constexpr const char* kBetRefusal = "倍率切换失败";

// Several records pack two numbers into one byte. 0x23 gives 2 here and 3 from LowNibble.
int HighNibble(uint8_t packed) { return packed >> 4; }
int LowNibble(uint8_t packed) { return packed & 0xF; }

}  // namespace

// One message of the fish socket on its way to the panels. The commands have brought the models up to date before.
class ZQ_UIMediator::NetRouter {
 public:
  // Dereferences all three models whatever the type of message, so they must exist before the
  // first one is handed over.
  NetRouter(ZQ_UIMediator& ui, const Bytes& message)
      : ui(ui), message(message), own(*ui.playerNode()), table(*ui.tableItem()), room(*ui.globalParam()) {}

  // Types without a case are ignored. On serves messages about any seat, OnOwn those that matter
  // only to the player. Handlers called without either read the table, and mediator methods that
  // get the raw bytes have to decode them on their own.
  void Route(int type) {
    using Type = ZQ_GameUdpMsgType;
    switch (type) {
      case Type::UDP_LOGIN_RES_MSG:
        return LoggedIn();
      case Type::UDP_SHOT_FALI_NOTICE_MSG:
        return OnOwn(&NetRouter::ShotFailed);
      case Type::UDP_SHOT_RES_MSG:
      case Type::UDP_NEW_SHOT_REQ_MSG:
        // The two types differ only in how the cost is worked out, which the flag decides.
        return ShotEchoed(type == Type::UDP_SHOT_RES_MSG);
      case Type::UDP_SHOT_NET_REQ_MSG:
      case Type::UDP_ZQ_PERFORM_BOMB_REQ:
      // Comes from another list of types than its neighbours. Its number must differ from all
      // other cases, or the switch won't compile.
      case ZQ_GameMsgType::UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ:
        return HitEchoed();
      case Type::UDP_BOMB_FISH_REQ:
        return BombEchoed();
      case Type::UDP_TOLL_GATE_NOTICE_MSG:
        return On(&NetRouter::StageChanged);
      case Type::UDP_MISSION_START_NOTICE:
        return OnOwn(&NetRouter::MissionStarted);
      case Type::UDP_MISSION_FINISH_NOTICE:
        return OnOwn(&NetRouter::MissionFinished);
      case Type::UDP_BROKE_REQ:
        return On(&NetRouter::WentBroke);
      case Type::UDP_USE_PROP_REQ:
        return On(&NetRouter::PropUsed);
      case Type::UDP_PLAYER_EXPRESSION_REQ:
        return On(&NetRouter::ExpressionSent);
      case Type::UDP_USE_SKILL_NOTICE:
        return On(&NetRouter::SkillUsed);
      case Type::UDP_NEXT_UNLOCK_BET_NOTICE:
        return On(&NetRouter::BetUnlocked);
      case Type::UDP_LOTT_CARD_READY_NOTICE:
        return On(&NetRouter::CardsDealt);
      case Type::UDP_LOTT_CHOOSE_REQ:
        return On(&NetRouter::CardChosen);
      case Type::UDP_MATCH_RES:
        return On(&NetRouter::MatchRanked);
      case Type::UDP_MATCH_STATUS_NOTICE:
        return On(&NetRouter::MatchStatusChanged);
      case Type::UDP_MATCH_SIGN_UP:
        return On(&NetRouter::SignedUp);
      case Type::UDP_MATCH_USER_END_NOTICE:
        return On(&NetRouter::MatchEnded);
      case Type::UDP_RELIEF_RES:
        return On(&NetRouter::ReliefAnswered);
      case Type::UDP_USE_SKILL_PROP_FAIL:
        return OnOwn(&NetRouter::SupportFailed);
      case Type::UDP_FREE_MATCH_INFO_NOTICE:
        return ui.HandleFreeMatchInfoNotice(message);
      case Type::UDP_FREE_MATCH_RANK_INFO_NOTICE:
        return ui.HandleFreeMatchRankInfoRes(message);
      case Type::UDP_FREE_MATCH_STATUS_NOTICE:
        return ui.HandleFreeMatchStatusNotice(message);
      case Type::UDP_FREE_MATCH_SIGN_UP:
        return ui.HandleFreeMatchSignUpRes(message);
      case Type::UDP_FREE_MATCH_RESULT_NOTICE:
        return ui.HandleFreeMatchResultNotice(message);
      case Type::UDP_CHANGE_BET_REQ:
        return On(&NetRouter::BetChanged);
      case Type::UDP_USE_EQUIPMENT_REQ:
        return OnOwn(&NetRouter::GunChanged);
      case Type::UDP_SELECT_SEAT_REQ:
        return OnOwn(&NetRouter::SeatSelected);
      case Type::UDP_REALSE_FISH_REQ:
        return OnOwn(&NetRouter::FishReleased);
      case Type::UDP_BUY_PROP_REQ:
        return On(&NetRouter::PropBought);
      case Type::UDP_MECH_WARRIOR_SHOW_PANEL_REQ:
        return ui.HandleMechWarriorOpenPanel(message);
      case Type::UDP_FLY_SNAKE_SHOW_PANEL_REQ:
        return ui.HandleFlySnakeShowPanel(message);
      case Type::UDP_CHANGE_PET_BET_REQ:
        return On(&NetRouter::PetBetChanged);
      case Type::UDP_PET_SHOT_MSG:
        return PetShotEchoed();
      case Type::UDP_PET_SHOT_NET_MSG:
        return ui.HandlePetShotNetMsg(message);
      case Type::UDP_PET_ENERGY_CRGE_REQ:
        return ui.HandlePowerExchangeRes(message);
      case Type::UDP_KING_KONG_SHOW_PANEL_REQ:
        return ui.HandleKingKongSmallShowPanel(message);
      case Type::UDP_KUN_SHOW_PANEL_REQ:
        return ui.HandleKunOpreaSmallShowPanel(message);
      case Type::UDP_ROBOT_FISH_SHOW_PANEL_REQ:
        return ui.HandleRobotFishShowPanel(message);
      case Type::UDP_SERVER_JACKPOT_INFO_NOTICE:
        return On(&NetRouter::JackpotAnnounced);
      case Type::UDP_SERVER_JACKPOT_LOTT_REQ:
        return On(&NetRouter::JackpotDrawn);
      case Type::UDP_SERVER_JACKPOT_LOTT_ITEM_REQ:
        return On(&NetRouter::JackpotPrizesListed);
      case Type::UDP_SERVER_JACKPOT_RECORD_REQ:
        return ui.HandlJackpotRecordInfo(message);
      case Type::UDP_PLAYER_JACKPOT_UPDATE_NOTICE:
        return On(&NetRouter::JackpotProgressed);
    }
  }

 private:
  // The record type is deduced from the handler, so changing a handler's parameter changes how the
  // bytes are read.
  template <class Record>
  void On(void (NetRouter::*handle)(const Record&)) {
    if (const auto record = Decode<Record>(message)) (this->*handle)(*record);
  }

  template <class Record>
  void OnOwn(void (NetRouter::*handle)(const Record&)) {
    // Decoding has to come first because the seat is inside the record. A record used here
    // therefore needs a cPos.
    const auto record = Decode<Record>(message);
    if (record && ui.IsOwnSeat(record->cPos)) (this->*handle)(*record);
  }

  // A number without a text shows `otherwise`, if there is one.
  void Explain(const Refusals& refusals, int number, const char* otherwise = nullptr) {
    // With kUnlockRefusals, for instance, a 3 has no text and BetUnlocked gives no substitute, so
    // nothing is shown.
    const auto found = refusals.find(number);
    if (const char* text = found != refusals.end() ? found->second : otherwise) ui.Tip(text);
  }

  void FoldWarheads() { ui.OperationPanel()->HandleNuclearPartExtend(false); }

  // The table

  void LoggedIn() {
    // The message itself isn't looked at; the login command has left its verdict in the node.
    if (!own.m_bUdpLoginSuccess) return;
    ui.bLogin = true;
    PENDING(ZQ_BullPanel, "ui.BullPanel()->SetDisplayBull(true)");

    const std::string key = fmt::format("auto_userProp_{}", own.m_iUserID);
    // Limits what follows to once a day for each user, by the day of the year. On day 45 a stored
    // 45 ends the handling, while -1, the default for a user without an entry, never equals a day.
    const int today = ticks::DayOfYear(Clock::LocalNow());
    if (Preferences::GetInt(key, -1) == today) return;
    Preferences::SetInt(key, today);
    // Written out at once, so that a restart on the same day still finds the entry.
    Preferences::Save();
    PENDING(ZQ_GameTipPanel, "ui.GameTipPanel()->ShowAutoUseTip()");
  }

  // The record is unused but not superfluous: its type tells OnOwn what to decode and where to
  // find the seat.
  void SeatSelected(const SelectSeatReq&) {
    ui.PlaneInfoPanel()->AdjustWeizhi();
    ui.PlayMainPanel()->AdjustPlayMain();
  }

  void StageChanged(const UdpTollGateNoticeDef& notice) {
    // The newcomers' guide goes on undisturbed by changes of stage.
    if (table.m_bNewerGuiding) return;
    // Only the two lowest bits count: 0b100 means that the fish leave first, 0b101 that they
    // don't.
    const bool fishLeaveFirst = (notice.cShowEffect & 0b11) == 0;
    const bool veilsTheScreen = ZQ_GlobalData::Is3DRoom() && !ZQ_GlobalData::IsRongYanRoom();
    PENDING(ZQ_BullPanel, "ui.BullPanel()->TollGate(fishLeaveFirst)");
    // One display at most is chosen. Where the screen is veiled, that happens in both cases, with
    // 0 or 1 as the kind; elsewhere there is a tip only if the fish leave first, and its panel
    // depends on the room.
    if (veilsTheScreen) {
      ui.ScreenEffPanel()->Display(fishLeaveFirst ? 0 : 1, 0);
    } else if (fishLeaveFirst && room.isPlaneRoom()) {
      ui.PlaneResetFishPanel()->RestFish();
    } else if (fishLeaveFirst) {
      ui.CentTipsPanel()->RestFish();
    }
  }

  void ExpressionSent(const PlayerExpressionReqDef& sent) {
    constexpr int kExpressions = 9;
    // Expressions run from 1 to 9, so 0 and 10 are dropped, as is one from an empty seat.
    if (!ui.PlayerAt(sent.cPos) || sent.cExpressionIndex < 1 || sent.cExpressionIndex > kExpressions) return;
    ui.PlaneInfoPanel()->ShowExpression(sent.cPos, sent.cExpressionIndex);
  }

  // Shots and hits

  void ShotFailed(const UdpShotFailNoticeDef& notice) {
    FoldWarheads();
    // The amount to give back isn't in the notice. It is what was noted for this shot id when the
    // shot was paid.
    if (notice.cFailType != kFailureWithTrueGold) Refund(own.m_dicShotMoneyHistroy[notice.cShotID]);
    // Clearing the entries keeps a repeated notice for the same shot from paying twice: the second
    // refund is 0.
    own.m_dicShotMoneyHistroy[notice.cShotID] = 0;
    own.m_dicShotLevelHistroy[notice.cShotID] = 0;
  }

  // In a free match a shot costs no gold, so only the number of shots left is shown again.
  // Everywhere else the cost goes back onto the label, in a match room too.
  void Refund(int cost) {
    if (room.m_bIsFreeMatchRoom) {
      ui.PlayMainPanel()->SetFreeMatchShotNum(own.m_iFreeMatchLeftShotNum, own.m_iDisplayPos);
      return;
    }
    if (room.m_bIsMatchRoom)
      PENDING(ZQ_MatchBoardPanel, "ui.MatchBoardPanel()->RefreshMatchShotNum(own.m_iMatchLeftShotNum)");
    // A cost of 0 is kept out of the queue, though the label is still called with it.
    if (cost > 0) own.m_queExtraAddMoney.push_back(cost);
    ui.PlayMainPanel()->AddMoney(cost, own.m_iDisplayPos);
  }

  // An own shot left the label when it was fired. A server may relay the bare request in place of a result; that
  // has no penetration, and is charged at the bet that it names.
  void ShotEchoed(bool isResult) {
    // The shot command must have stored this very shot before the message gets here.
    const LogicShotInfo& shot = table.m_lastBaseShot;
    if (ui.IsOwnSeat(shot.iPos)) return OwnShotEchoed();
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(shot.iPos);
    if (!player) return;
    // A result is charged through CostOf at the shooter's current bet. For a bare request, level 3
    // at a bet of 100 costs 300, multiplied in 64 bits so that large bets don't overflow.
    const int64_t cost = isResult ? CostOf(shot, player->GetCurBetValue()) : int64_t{shot.iShotLevel} * shot.iBetValue;
    ui.PlayMainPanel()->ReductionMoney(cost, player->m_iDisplayPos);
    if (room.m_bIsFreeMatchRoom) {
      ui.PlayMainPanel()->SetFreeMatchShotNum(player->m_iFreeMatchLeftShotNum, player->m_iDisplayPos);
    }
  }

  void OwnShotEchoed() {
    FoldWarheads();
    // Every echo folds the warheads, but the hints below are meant for the first shot only.
    if (!ui.m_bIsFirstShot) return;
    ui.LockBetPanel()->TipsFirstPlay();
    PENDING(ZQ_AwardPoolPanel, "ui.AwardPoolPanel()->HandleExtend(true)");
    ui.m_bIsFirstShot = false;
  }

  void PetShotEchoed() {
    const LogicShotInfo& shot = table.m_lastBaseShot;
    // The player's own pet shots are not charged here, and neither are those fired while the
    // special scene's status is above 1.
    if (ui.IsOwnSeat(shot.iPos) || table.m_iSpecialSceneStatus > 1 || !ui.PlayerAt(shot.iPos)) return;
    ui.PlayMainPanel()->ReductionMoney(CostOf(shot, shot.iBetValue), shot.iPos);
  }

  void HitEchoed() {
    if (!ui.IsOwnSeat(table.m_iLastPos)) return;
    // The order matters: while a shot of the player's is still under way it may yet win gold, so
    // bankruptcy is checked only when none is left.
    if (own.m_iCurExistsShot < 1 && own.CheckBroke() == FIRE_BROKE) ui.Raise("moneyBroke", {});
    const bool inMatch = room.m_bIsMatchRoom || room.m_bIsFreeMatchRoom;
    // All three are needed: a match of either kind, at least one fish killed by the last hit, and
    // a shot that counted for the match.
    if (inMatch && !table.m_lisLastDeadFishInfo.empty() && table.m_bLastMatchShot) {
      PENDING(ZQ_TaskPanel, "ui.TaskPanel()->CheckTaskProcess(), while its object is active");
    }
  }

  void BombEchoed() {
    HitEchoed();
    // The bomb counts as a hit first. What follows is for a player who was aiming a support item,
    // whose cooldown starts only now that the hit has come back.
    if (!ui.IsOwnSeat(table.m_iLastPos) || !own.m_bSupport) return;
    ui.OperationPanel()->UpdatePropCdTime(own.m_iLastSupportID);
    ui.OperationPanel()->CheckNBomberShow();
    EndSupportAim();
  }

  void SupportFailed(const UseSkillPropFailMsg& failure) {
    // Aiming ends as after a hit, but no cooldown is started, since the item had no effect.
    if (own.m_bSupport) EndSupportAim();
    Explain(kSupportRefusals, failure.cFailReason, "道具使用失败");
    ui.OperationPanel()->CheckNBomberShow();
  }

  void EndSupportAim() {
    // The nuke card is aimed with a panel of its own.
    if (own.m_iLastSupportID == kNukeCard) return ui.SelectPanel()->OnNBombOver();
    PENDING(ZQ_BulletSelectPanel, "ui.BulletSelectPanel()->OnBulletOver()");
  }

  // Bets, guns and gold

  void BetChanged(const ChangeBetReq& change) {
    // A bet of 0 marks a refusal and is never shown as a bet.
    if (change.cBetValue == 0) return ui.Tip(kBetRefusal);
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(change.cPos);
    if (player) ui.PlaneInfoPanel()->OnChangeBet(change.cBetValue, player->m_iDisplayPos);
    // Done for a change at any seat, even if nobody was found there.
    if (room.m_bIsMatchRoom) PENDING(ZQ_MatchBoardPanel, "ui.MatchBoardPanel()->CheckIsMatchBet()");
  }

  void PetBetChanged(const ChangePetBetReqDef& change) {
    // Seat and error share one byte: 0x20 is seat 2 without an error, 0x21 the same seat refused.
    if (LowNibble(change.cPosAndErr) != 0) return ui.Tip(kBetRefusal);
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(HighNibble(change.cPosAndErr));
    // The new bet is taken from the node, which the command has updated, not from the reply.
    if (player) ui.PlaneInfoPanel()->OnChangeBet(player->m_iPetBet, player->m_iDisplayPos);
  }

  void BetUnlocked(const NextUnlockBetRes& reply) {
    const bool isOwn = ui.IsOwnSeat(reply.cPos);
    // A refusal costs nothing, and only the own player gets to read the reason.
    if (reply.cResult != 0) {
      if (isOwn) Explain(kUnlockRefusals, reply.cResult);
      return;
    }
    ui.ReduceGemOfSeat(reply.cPos, reply.usCurBetRedGemNum);
    if (isOwn) {
      FoldWarheads();
      // The own award goes through the panel; in the other branch it is added to the seat's label
      // directly.
      ui.LockBetPanel()->BetSuccess(reply.uiCurBetAwardGold);
      ui.PlaneInfoPanel()->HidePoCan();
      PENDING(ZQ_GameTipPanel, "ui.GameTipPanel()->OnTipOperation(4)");
      PENDING(ZQ_AwardPoolPanel, "ui.AwardPoolPanel()->UpdateNewerTaskProgess()");
    } else {
      ui.AddMoneyOfSeat(reply.cPos, reply.uiCurBetAwardGold);
    }
    PlatformAPI::ReportGameData();
  }

  void GunChanged(const UseEquipmentReq& reply) {
    // Runs before the error is looked at, so the panel is refreshed after a refusal as well.
    ui.OperationPanel()->OnChangeGun();
    if (reply.cErrorType != 0) return Explain(kGunRefusals, reply.cErrorType, "切换炮台失败");
    PENDING(ZQ_GunSystemPanel, "ZQ_GunSystemPanel::GetInstance()->EquipGun()");
  }

  void WentBroke(const BrokeRes& reply) {
    // While the guide runs, every bankruptcy counts as the player's, whichever seat is named.
    const bool concernsPlayer = ui.IsOwnSeat(reply.cPos) || table.m_bNewerGuiding;
    if (concernsPlayer && room.IsPowerRoom()) {
      PENDING(ZQ_PowerExchangePanel, "ui.PowerExchangePanel()->Display()");
      return;
    }
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(reply.cPos);
    if (!player) return;
    // The sign of bankruptcy is put up here for other seats only, and only with result 0.
    if (!concernsPlayer && reply.cResult == 0) ui.PlaneInfoPanel()->ShowPoCan(player->m_iDisplayPos, true);
    // The server's amount replaces the node's, and the label follows with the same number.
    player->SetGold(reply.iMoney);
    ui.PlayMainPanel()->ClearMoney(player->m_iDisplayPos, reply.iMoney);
  }

  void ReliefAnswered(const ReliefRes& reply) {
    if (reply.cReliefType == kTooRichForRelief) return ui.Tip("当前剩余金币数量不满足领取破产礼包");
    if (reply.cReliefType != kReliefGranted || !ui.PlayerAt(reply.cPos)) return;
    // Goes back to the amount without the gift, which is then added visibly. If there are now 5000
    // after a gift of 3000, the label starts again at 2000.
    ui.PlayMainPanel()->ResetMoney(int64_t{reply.iNowMoney} - reply.uiAddMoney, reply.cPos);
    // OnGetJiuJi handles the gift for the own seat, so it must not be added here as well.
    if (!ui.IsOwnSeat(reply.cPos)) return ui.AddMoneyOfSeat(reply.cPos, reply.uiAddMoney);
    ui.PlaneInfoPanel()->HidePoCan();
    ui.PlaneInfoPanel()->OnGetJiuJi(reply.uiAddMoney, own.m_iDisplayPos);
  }

  // Props and skills

  void PropUsed(const UsePropReq& reply) {
    const int seat = HighNibble(reply.cPosResult);
    const int result = LowNibble(reply.cPosResult);
    // Everybody at the table sees a successful use; all that follows concerns the player's own
    // buttons.
    if (result == 0 && ui.PlayerAt(seat)) ui.PlaneInfoPanel()->ShowSkillLab(reply.iPropID, seat, 0);
    if (!ui.IsOwnSeat(seat)) return;

    FoldWarheads();
    if (result == 0) {
      ui.OperationPanel()->UpdatePropCdTime(reply.iPropID);
      ui.OperationPanel()->UpdatePropNum();
      ui.OperationPanel()->SetUseEffById(reply.iPropID, true);
    } else if (kUseRefusals.contains(result)) {
      ui.OperationPanel()->SetUseEffById(reply.iPropID, false);
      Explain(kUseRefusals, result);
    }
    // Reported whatever the result was, refusals included.
    if (reply.iPropID == kLockCard) PlatformAPI::ReportGameData();
  }

  void SkillUsed(const UseSkillNoticeDef& notice) {
    // Only 1 in the upper four bits means success. Anything else takes back the button's effect
    // and shows nothing at the seat.
    if (HighNibble(notice.cMsgInfo) != 1) {
      ui.OperationPanel()->SetUseEffById(notice.SkillId, false);
      return;
    }
    if (ui.IsOwnSeat(notice.cPos)) {
      FoldWarheads();
      ui.OperationPanel()->UpdateSkillCdTime(notice.SkillId);
      ui.OperationPanel()->RefreshSkill();
      ui.OperationPanel()->SetUseEffById(notice.SkillId, true);
    }
    if (!ui.PlayerAt(notice.cPos)) return;
    // The notice names the currency but not the price, so the first price in the skill's profile
    // is taken. An unknown skill or an empty price list leaves the gems as they are.
    if (notice.usCostPropID == kGems) {
      const auto skill = ZQ_SkillProfiles::GetActiveSkillAttri(notice.SkillId);
      if (skill && !skill->m_lisPrice.empty()) ui.ReduceGemOfSeat(notice.cPos, skill->m_lisPrice.front());
    }
    ui.PlaneInfoPanel()->ShowSkillLab(notice.SkillId, notice.cPos, notice.cSkillExtra);
  }

  void FishReleased(const RealseFishReq& reply) {
    // Both must be 0: a failed release, or one of another use type, starts no cooldown and brings
    // no tip.
    if (reply.cUseType != 0 || reply.cErrorType != 0) return;
    ui.OperationPanel()->UpdatePropCdTime(reply.usUseID);
    ui.OperationPanel()->UpdatePropNum();
  }

  void PropBought(const BuyPropReq& reply) {
    if (ui.IsOwnSeat(reply.cPos)) {
      FoldWarheads();
      // The buyer is told why it failed and is done here. A failure at another seat goes on and is
      // stopped by the test at the end.
      if (reply.cErrorType != 0) return Explain(kPurchaseRefusals, reply.cErrorType);
      ui.OperationPanel()->HandleOperationProp(reply.usBuyPropID);
      ui.OperationPanel()->UpdatePropNum();
    }
    // Reached by the own seat too after a successful purchase, so the price is taken once for
    // either kind of seat.
    if (reply.cErrorType == 0) ui.ReduceGemOfSeat(reply.cPos, reply.usCostMoney);
  }

  // Missions and matches

  void MissionStarted(const MissionStart&) {
    if (own.m_bInScoreTask) {
      PENDING(ZQ_TaskStartPanel, "ui.TaskStartPanel()->DelayTaskStart()");
    } else {
      PENDING(ZQ_TaskStartPanel, "ui.TaskStartPanel()->ShowPanel(2, false)");
    }
    PENDING(ZQ_TaskPanel, "ui.TaskPanel()->TaskBegin()");
  }

  void MissionFinished(const MissionFinishNotice& notice) {
    // Anything but 1 is a failure.
    if (notice.cResultFlag != 1) {
      PENDING(ZQ_TaskStartPanel, "ui.TaskStartPanel()->ShowPanel(0, false)");
      PENDING(ZQ_TaskPanel, "ui.TaskPanel()->OnTaskFailed()");
      return;
    }
    // The points go to the board of the match that is being played.
    if (room.m_bIsFreeMatchRoom) {
      PENDING(ZQ_FreeMatchBoardPanel, "ui.FreeMatchBoardPanel()->OnTaskSuccess(notice.iAddMatchPointNum)");
    } else {
      PENDING(ZQ_MatchBoardPanel, "ui.MatchBoardPanel()->OnTaskSuccess(notice.iAddMatchPointNum)");
    }
    PENDING(ZQ_TaskStartPanel, "ui.TaskStartPanel()->ShowPanel(1, false)");
    PENDING(ZQ_TaskPanel, "ui.TaskPanel()->OnTaskSuccess()");
  }

  void MatchRanked(const MatchRankInfo& ranks) {
    if (ZQ_MatchProfiles::GetIsOpenRoom(room.m_iRoomType))
      PENDING(ZQ_MatchPanel, "ui.MatchPanel()->RefreshRankData(ranks)");
  }

  void MatchStatusChanged(const MatchStatusNotice& notice) {
    if (!room.m_bIsMatchRoom) return;
    // Written here by the handler itself and not by a command, so code that needs the new status
    // must run after this line.
    table.m_iCurMatchStatus = notice.cStatus;
    PENDING(ZQ_MatchPanel, "ui.MatchPanel()->RefreshUserData(notice.cStatus)");
    if (notice.cStatus == kMatchOver) PENDING(ZQ_MatchBoardPanel, "ui.MatchBoardPanel()->OnMatchOver(false)");
  }

  void SignedUp(const MatchSignUp& reply) {
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(reply.cPos);
    // Only 1 is a refusal; other results go on to the payment.
    if (!player || reply.cResult == 1) return;
    // Every seat's fee is taken off, in gems or gold as cCostType says. A cost type other than
    // these two changes no label.
    if (reply.cCostType == kGems) ui.ReduceGemOfSeat(reply.cPos, reply.uiCostNum);
    if (reply.cCostType == kGold) ui.PlayMainPanel()->ReductionMoney(reply.uiCostNum, player->m_iDisplayPos);
    if (!ui.IsOwnSeat(reply.cPos)) return;
    // A global flag, set for the player's own sign-up only.
    ZQ_GlobalData::g_bIsShowMatchStart = true;
    PENDING(ZQ_MatchPanel, "ui.MatchPanel()->RefreshUserData(1)");
    PENDING(ZQ_MatchBoardPanel, "ui.MatchBoardPanel()->OnSignUpSuccess()");
  }

  void MatchEnded(const MatchResult& result) {
    if (ui.IsOwnSeat(result.cPos)) {
      PENDING(ZQ_MatchResultPanel, "ui.MatchResultPanel()->ShowPanel(result)");
      PENDING(ZQ_MatchPanel, "ui.MatchPanel()->RefreshUserData(1)");
      PENDING(ZQ_MatchBoardPanel, "ui.MatchBoardPanel()->OnMatchOver(true)");
      ui.EndOwnMatch();
    } else if (result.sGemAwardNum != 0) {
      ui.AddGemOfSeat(result.cPos, result.sGemAwardNum);
    }
  }

  // Lotteries

  void CardsDealt(const LottReadyNotice& notice) {
    if (ui.IsOwnSeat(notice.cPos)) {
      PENDING(ZQ_ChooseLottPanel, "ui.ChooseLottPanel()->ShowPanel(notice.usAwardID, notice.uiAwardNum)");
    } else if (ui.PlayerAt(notice.cPos)) {
      // Stays on until CardChosen takes it off.
      ui.PlaneInfoPanel()->SetLottStatus(notice.cPos, true);
    }
  }

  void CardChosen(const LottChooseReq& choice) {
    // This byte is split 6 to 2, not in halves: the lower six bits are the result, the two above
    // them the seat. 0x80 is seat 2 with success, 0x83 the same seat with result 3, which ends the
    // handling.
    if ((choice.cPosResult & 0x3F) != 0) return;
    const int seat = choice.cPosResult >> 6;
    if (ui.IsOwnSeat(seat)) {
      PENDING(ZQ_ChooseLottPanel, "ui.ChooseLottPanel()->ShowChoice(choice.cLottResult)");
      PENDING(ZQ_AwardPoolPanel, "ui.AwardPoolPanel()->HandleExtend(false)");
    } else {
      // Done before the player is looked up, so the sign also goes from a seat that has been left
      // in the meantime.
      ui.PlaneInfoPanel()->SetLottStatus(seat, false);
      const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(seat);
      if (!player) return;
      if (choice.uiPropID == kGems) {
        // Both are needed for another player: this line changes the model, the next one what is
        // seen.
        player->AddGem(choice.uiPropNum);
        ui.AddGemOfSeat(seat, choice.uiPropNum);
      } else if (choice.uiPropID == kGold) {
        player->AddGold(choice.uiPropNum);
        ui.AddMoneyOfSeat(seat, choice.uiPropNum);
      }
    }
    PlatformAPI::ReportGameData();
  }

  void JackpotAnnounced(const ServerJackpotInfoNotice& notice) {
    PENDING(ZQ_JackpotTopPanel, "ui.JackpotTopPanel()->RefreshJackpotInfo(notice)");
  }

  void JackpotProgressed(const PlayerJackpotUpdateNotice& notice) {
    PENDING(ZQ_JackpotTopPanel, "ui.JackpotTopPanel()->RefreshJackpotProgress(notice.uiServerJPNum)");
  }

  void JackpotPrizesListed(const ServerJackpotLottItemRes& prizes) {
    PENDING(ZQ_JackpotTurnTablePanel, "ui.JackpotTurnTablePanel()->OnReceiveRewardInfo(prizes)");
  }

  void JackpotDrawn(const ServerJackpotLottRes& draw) {
    if (draw.cResult != 0) return Log::Error("抽奖失败");
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(draw.cPos);
    if (!player) return;
    if (ui.IsOwnSeat(draw.cPos)) {
      PENDING(ZQ_JackpotTurnTablePanel, "ui.JackpotTurnTablePanel()->GetLottMsg(draw)");
    } else {
      // The draw and the winner's id are copied, because the record belongs to the call that ends
      // now, long before the timer fires. Only the mediator is held by reference.
      const auto pay = [&mediator = ui, draw, winner = player->Guid()] { PayJackpot(mediator, draw, winner); };
      TimerManager::GetInstance().AddEvent(TimerCallback(&ui, pay), kJackpotSpinSeconds);
    }
    // The sign at the seat appears at once, whether or not the gold is still to come.
    ui.PlaneInfoPanel()->SetJackpotStatus(draw.cPos);
  }

  // By now somebody else may sit there.
  static void PayJackpot(ZQ_UIMediator& ui, const ServerJackpotLottRes& draw, const std::string& winner) {
    // The seat is looked up afresh and the ids are compared. If the winner has left, or another
    // player has taken the seat within the 13 seconds, nobody is paid.
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(draw.cPos);
    if (!player || player->Guid() != winner) return;
    // Node and label get the gold together, and only now, so the win isn't given away while the
    // wheel is still turning.
    player->AddGold(draw.lWinMoney);
    ui.AddMoneyOfSeat(draw.cPos, draw.lWinMoney);
    PENDING(ZQ_JackpotLottSmallPanel,
            "ui.JackpotLottSmallPanel()->GetGold(draw.lWinMoney, player->m_iDisplayPos, draw.cWinType)");
    PENDING(ZQ_JackpotTopPanel, "ui.JackpotTopPanel()->RefreshIndex = 600");
  }

  ZQ_UIMediator& ui;
  // Refers to the caller's bytes, so neither it nor the router may be kept for later; PayJackpot
  // is static for that reason.
  const Bytes& message;
  ZQ_GamePlayerNode& own;
  ZQ_GameTableItem& table;
  const ZQ_GameGlobalParam& room;
};

// A panel that can't be had ends the handling of this message, and of no other.
void ZQ_UIMediator::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, key);
  // Each message gets a new router, so nothing carries over from one to the next except through
  // the models and the mediator.
  Guarded("ZQ_UIMediator::HandleNetMsg", [&] { NetRouter(*this, pMsg).Route(iMsgType); });
}
