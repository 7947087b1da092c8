/*
 * Turns the room's inside messages, each a name with a loosely typed content, into calls on the
 * panels. A router looks the name up in a table, checks the content against the shape promised
 * there and only then runs the handler. Handlers may therefore read the promised entries untested,
 * but must test later ones themselves. Some read the player's node or the table's last shot
 * instead of the content, so the sender has to update those models before it sends.
 */
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "net/records/SessionRecords.h"
#include "platform/PlatformAPI.h"
#include "room/fish/coming/ZQ_SpeFishNotice.h"
#include "room/hud/HudMessages.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/ZQ_UpgradePanel.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

// Ids of presents as LevelledUp finds them in its list; presents with other ids change no label of
// another seat.
constexpr int kGold = 0;
constexpr int kGems = 1;
// Compared with a shot's iCostOffType, so it belongs to another numbering than the two ids above.
constexpr int kFreeShot = 2;
// The step of its entrance at which a boss gets its banner.
constexpr int kKingKongBannerStep = 3;
constexpr int kFireLordBannerStep = 2;
constexpr int kRobotFishBannerStep = 6;

}  // namespace

// One inside message on its way to the panels.
class ZQ_UIMediator::InsideRouter {
 public:
  static void Route(ZQ_UIMediator& ui, std::string_view name, const Value& content) {
    // "myselfNetRepairGold" comes here too, and needs nothing done.
    static const std::map<std::string_view, Handler> kHandlers = {
        {"addAircraft", {&InsideRouter::SeatTaken, kOneNumber}},
        {"removeAircraft", {&InsideRouter::SeatLeft, kOneNumber}},
        {"advanceMyselfShot", {&InsideRouter::OwnShotFired}},
        {"appearGunStatus", {&InsideRouter::GunStatusBegan, 3}},
        {"removeGunStatus", {&InsideRouter::GunStatusEnded, 2}},
        {"changeBetSelf", {&InsideRouter::OwnBetChanged}},
        {"changeSeat", {&InsideRouter::SeatChanged, 1}},
        {"setPauseFire", {&InsideRouter::FirePaused}},
        {"makeUpFishGold", {&InsideRouter::LateGoldArrived, 3}},
        {"makeUpMoney", {&InsideRouter::MoneyMadeUp, 1}},
        {"synchro_userinfo_res", {&InsideRouter::BalancesChanged, 3}},
        {"getAccountRes", {&InsideRouter::AccountAnswered, 4}},
        {"gunBaseAdd", {&InsideRouter::PropArrived, 3}},
        {"playUpgrade", {&InsideRouter::LevelledUp, 1}},
        {"awardFish", {&InsideRouter::AwardFishCaught}},
        {"matchPoint", {&InsideRouter::MatchScored, 3}},
        {"freeMatchShot", {&InsideRouter::FreeMatchScored, 3}},
        {"refreshSlefMatchShot", {&InsideRouter::RefreshMatchShots}},
        {"speFishComing", {&InsideRouter::SpecialFishComing, kOneNumber}},
        {"speFishDead", {&InsideRouter::SpecialFishDied, 2}},
        {"showBigWin", {&InsideRouter::Pass<&ZQ_UIMediator::HandleShowBigWin>}},
        {CHECK_WAITING_PANEL, {&InsideRouter::ShowClosed, kOneNumber}},
        {"showKingKongPanel", {&InsideRouter::Pass<&ZQ_UIMediator::HandleKingKongShowPanel>}},
        {"showMechWarriorFishPanel", {&InsideRouter::Pass<&ZQ_UIMediator::HandleMechWarriorDead>}},
        {"showFlySnakeFishPanel", {&InsideRouter::Pass<&ZQ_UIMediator::HandleFlySnakeNotice>}},
        {"showBombDisposalPanel", {&InsideRouter::Pass<&ZQ_UIMediator::HandleRobotFishShowPanel>}},
        {"fly_snake_step", {&InsideRouter::FlySnakeStepped, 2}},
        {"kingKongComing", {&InsideRouter::KingKongComing, kOneNumber}},
        {"fireLordComing", {&InsideRouter::FireLordComing, kOneNumber}},
        {"robotFishComing", {&InsideRouter::RobotFishComing, kOneNumber}},
        {"bullMessage", {&InsideRouter::BulletinArrived}},
        {GO_YINH, {&InsideRouter::OutOfGold}},
    };
    // The map is built on the first call and kept, and its keys are views, so the text behind each
    // key must live as long. A name without an entry is dropped here, before the router
    // dereferences the player's node.
    const auto found = kHandlers.find(name);
    if (found == kHandlers.end()) return;
    InsideRouter router(ui, content);
    // Accept has to run first, because it fills the entries that the handler reads.
    if (router.Accept(found->second.integers)) (router.*found->second.handle)();
  }

 private:
  // Stands for a content that is a bare integer. A count of 1 is something else: a list whose
  // first entry is an integer.
  static constexpr int kOneNumber = -1;
  struct Handler {
    void (InsideRouter::*handle)();
    int integers = 0;  // with which its list must begin, or `kOneNumber`; with 0 the handler checks for itself
  };

  // Keeps references only, the content included, so a handler must not leave work behind that uses
  // the router after Route returns.
  InsideRouter(ZQ_UIMediator& ui, const Value& content)
      : ui(ui), content(content), own(*ui.playerNode()), room(*ui.globalParam()) {}

  // Tells whether the content has the promised shape, and loads the list if one was promised. An
  // empty result from Integers counts as a misfit. Only the beginning is checked: getAccountRes
  // asks for 4 integers, yet its entry 7 can be read afterwards if it is there.
  bool Accept(int integers) {
    if (integers == 0) return true;
    if (integers == kOneNumber) return content.GetKind() == Value::Kind::Integer;
    entries = hud_messages::Integers(content, integers);
    return !entries.empty();
  }

  int Number() const { return content.As<int>(); }
  // For entries within the count in the table, or ones that Holds has confirmed.
  int Int(size_t index) const { return entries.at(index).As<int>(); }
  int64_t Long(size_t index) const { return entries.at(index).As<int64_t>(); }
  // Tests the index before the kind, so an entry that the sender left out gives false instead of a
  // read past the end.
  bool Holds(size_t index, Value::Kind kind) const {
    return index < entries.size() && entries[index].GetKind() == kind;
  }

  // Fits a mediator method that takes the raw content into the table, whose handlers have no
  // parameters. Such entries promise no shape, so the method has to check the content itself.
  template <void (ZQ_UIMediator::*handle)(const Value&)>
  void Pass() {
    (ui.*handle)(content);
  }

  void FoldWarheads() { ui.OperationPanel()->HandleNuclearPartExtend(false); }

  // Seats and guns

  void SeatTaken() { ui.AddSeat(Number()); }
  void SeatLeft() { ui.RemoveSeat(Number()); }

  // The table proves entry 0 only, so the amount in entry 2 is tested here. The collider goes by
  // the seat, the money label by the display position of whoever sits there.
  void SeatChanged() {
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(Int(0));
    if (!player || !Holds(2, Value::Kind::Integer)) return;
    ui.PlaneInfoPanel()->JudgeCollider(Int(0), true);
    ui.PlayMainPanel()->ReductionMoney(Long(2), player->m_iDisplayPos);
  }

  // The message brings no data of its own: the shot is read from the table, which must already
  // hold it. In a free match the label counts shots left, elsewhere it loses the cost of the shot.
  void OwnShotFired() {
    const LogicShotInfo& shot = ui.tableItem()->m_lastBaseShot;
    if (room.m_bIsMatchRoom && CountsInMatch(shot.iBetValue)) RefreshMatchShots();
    if (room.m_bIsFreeMatchRoom) {
      ui.PlayMainPanel()->SetFreeMatchShotNum(own.m_iFreeMatchLeftShotNum, own.m_iDisplayPos);
    } else {
      // A free shot still goes through ReductionMoney, with a cost of 0.
      const int64_t cost = shot.iCostOffType == kFreeShot ? 0 : hud_messages::CostOf(shot, shot.iBetValue);
      ui.PlayMainPanel()->ReductionMoney(cost, own.m_iDisplayPos);
    }
    if (own.m_iNewTaskStep == 0) PENDING(ZQ_AwardPoolPanel, "ui.AwardPoolPanel()->UpdateNewerTaskProgess()");
    FoldWarheads();
    ui.PlaneInfoPanel()->hideWeizhiAni();
    PENDING(ZQ_GameTipPanel, "ui.GameTipPanel()->canShowLock()");
  }

  // The second test lets in players who can't reach the minimum. With a minimum of 100 and an own
  // maximum of 50, a bet of 50 counts and one of 40 doesn't.
  bool CountsInMatch(int64_t bet) const {
    return bet >= ZQ_MatchProfiles::GetMinBet() || bet == own.m_iCurMaxBetValue();
  }

  // Shows what the node holds, so the new bet must be stored there before the message is sent.
  void OwnBetChanged() { ui.PlaneInfoPanel()->OnChangeBet(own.m_iCurBetValue, own.m_iDisplayPos); }

  // Senders use either a bool or a number, where anything but 0 pauses. That is why the table
  // promises no shape; contents of other kinds leave the fire as it is.
  void FirePaused() {
    if (content.GetKind() == Value::Kind::Bool) own.SetPauseFire(content.As<bool>());
    if (content.GetKind() == Value::Kind::Integer) own.SetPauseFire(Number() != 0);
  }

  void GunStatusBegan() {
    const int seat = Int(0);
    const int status = Int(1);
    if (!ZQ_GameTableItem::IsRoomSeat(seat)) return;
    if (ui.IsOwnSeat(seat)) {
      FoldWarheads();
      // Under these two statuses automatic fire goes on; when any other begins on the own seat, it
      // stops.
      if (status != ZQ_GameGlobalParam::GUNBASE_SPEED_STATUS && status != ZQ_GameGlobalParam::GUNBASE_FRONST_STATUS) {
        ui.PlaneInfoPanel()->StopAutoFire();
      }
    }
    ui.PlaneInfoPanel()->ShowSkillLab(status, seat, 0);
    if (status != ZQ_GameGlobalParam::GUNBASE_LUCKY_POTION_STATUS) return;
    // Stays set until GunStatusEnded clears it.
    if (ui.IsOwnSeat(seat)) own.m_bWaitLuckyBox = true;
    PENDING(ZQ_LuckyPotionPanel, "ui.zq_LuckyPotionPanel()->OnAddLuckyPotionStatus(seat, Int(2))");
  }

  void GunStatusEnded() {
    const int seat = Int(0);
    if (Int(1) != ZQ_GameGlobalParam::GUNBASE_LUCKY_POTION_STATUS || !ZQ_GameTableItem::IsRoomSeat(seat)) return;
    // The mere presence of a third entry is the sign, whatever its value. The table guarantees
    // two, so a list of exactly two means that the status ended otherwise, and only then does the
    // own seat stop waiting for its box.
    const bool removedByServer = entries.size() > 2;
    if (!removedByServer && ui.IsOwnSeat(seat)) own.m_bWaitLuckyBox = false;
    PENDING(ZQ_LuckyPotionPanel, "ui.zq_LuckyPotionPanel()->OnStatusDisappear(seat)");
  }

  // Money and rewards

  void LateGoldArrived() {
    const int seat = Int(0);
    const int64_t gold = Long(1);
    Log::Warning("MAKE_UP_FISH_GOLD:{} pos:{}", gold, seat);
    ui.AddMoneyOfSeat(seat, gold);
    // Only the own seat's gold is booked against an explosion, found by the number in entry 2.
    if (ui.IsOwnSeat(seat)) ui.tableItem()->ReduceNetExplosionGold(Int(2), gold);
  }

  void MoneyMadeUp() {
    // The table proves the first entry only, so this asks again for as many integers as there are
    // entries. One entry of another kind makes the list empty, and nothing is converted or paid.
    if (Accept(entries.size())) ui.HandleMakeUpMoney(Value(entries).As<std::vector<int>>());
  }

  void BalancesChanged() { ui.HandleSynchroUserInfo(Int(0), Int(1), Int(2)); }

  void AccountAnswered() {
    // Positions in the list. The table proves the four up to kSeat to be integers.
    enum Entry { kAddedGold, kAddedGems, kNewVipType, kSeat, kActivity, kAddedGuns, kPointsFell, kPointsUnchanged };
    const int seat = Int(kSeat);
    // A bool at position 7 also proves that the list has at least eight entries.
    if (!Holds(kPointsUnchanged, Value::Kind::Bool) || !ZQ_GameTableItem::IsRoomSeat(seat)) return;
    if (!ui.IsOwnSeat(seat)) {
      // In a power room the gold of other seats is left off their labels, while their gems are
      // still added.
      if (!room.IsPowerRoom()) ui.PlayMainPanel()->AddMoney(Long(kAddedGold), seat);
      ui.PlayMainPanel()->AddGem(Int(kAddedGems), seat);
    } else if (entries[kPointsUnchanged].As<bool>()) {
      PENDING(ZQ_InfullPanel,
              "ui.InfullPanel()->OnRewardSuccessCallBack(added gold, added gems, new VIP type > 0, added guns)");
    } else {
      PENDING(ZQ_InfullPanel,
              "ui.InfullPanel()->OnInfullSuccess(added gold, added gems, new VIP type > 0, added guns, points fell)");
    }
  }

  void PropArrived() {
    if (!ZQ_PropManage::IsBullet(Int(0)) || !ZQ_GameTableItem::IsRoomSeat(Int(2))) return;
    PENDING(ZQ_ZhuanpanPanel, "ui.ZhuanpanPanel()->ShowZhuanPan(Long(1), 1, Int(2), Int(0), 0, false, false)");
  }

  void LevelledUp() {
    // Ids and counts are parallel lists, and the table vouches only for the seat before them.
    if (!Holds(1, Value::Kind::List) || !Holds(2, Value::Kind::List)) return;
    const int seat = Int(0);
    const auto ids = entries[1].As<std::vector<int>>();
    const auto counts = entries[2].As<std::vector<int>>();
    if (ui.IsOwnSeat(seat)) {
      FoldWarheads();
      ui.UpgradePanel()->Display({ids.begin(), ids.end()}, {counts.begin(), counts.end()});
    } else {
      // Goes as far as the shorter list, so an id without a count is ignored. Ids 0, 1, 7 with
      // counts 500, 20, 3 add 500 gold and 20 gems to the seat, and the 7 is passed over. The own
      // seat gets the panel instead.
      for (size_t i = 0; i < std::min(ids.size(), counts.size()); ++i) {
        if (counts[i] > 0 && ids[i] == kGems) ui.AddGemOfSeat(seat, counts[i]);
        if (counts[i] > 0 && ids[i] == kGold) ui.AddMoneyOfSeat(seat, counts[i]);
      }
    }
    PlatformAPI::ReportGameData();
  }

  void AwardFishCaught() {
    PENDING(ZQ_AwardPoolPanel, "ui.AwardPoolPanel()->HandleExtend(true)");
    PENDING(ZQ_LottPanel, "OnCatchAwardFish(), if it exists");
  }

  void OutOfGold() { ui.Tip("当前金币不足，可前往个人仓库提取金币继续游戏哦"); }

  // Matches

  void MatchScored() { PENDING(ZQ_MatchBoardPanel, "ui.MatchBoardPanel()->OnMatchShot(Int(0), Int(2))"); }

  void FreeMatchScored() {
    PENDING(ZQ_FreeMatchBoardPanel, "ui.FreeMatchBoardPanel()->RefreshFreeMatchPoint(Int(0), Int(2))");
  }

  // Serves the message of that purpose and OwnShotFired alike.
  void RefreshMatchShots() {
    PENDING(ZQ_MatchBoardPanel, "ui.MatchBoardPanel()->RefreshMatchShotNum(own.m_iMatchLeftShotNum)");
  }

  // Special fish and announcements

  void SpecialFishComing() { ui.SpeFishNotice()->SpeFishComing(Number()); }

  void SpecialFishDied() { ui.HandleSpeFishDead(Int(0), Int(1)); }
  void ShowClosed() { ui.HandleCheckWaitPanelTime(Number()); }

  void FlySnakeStepped() { PENDING(ZQ_CallSnakePanel, "ui.CallSnakePanel()->OnFlySnakeStep(Int(0), Int(1))"); }

  // The message comes with a step number, and equality picks out one step: 2 and 4 do nothing, 3
  // is the one.
  void KingKongComing() {
    if (Number() == kKingKongBannerStep) PENDING(ZQ_BossComingPanel, "ui.BossComingPanel()->BossComing()");
  }

  void FireLordComing() {
    if (Number() == kFireLordBannerStep)
      PENDING(ZQ_FireLordBossComingPanel, "ui.FireLordBossComingPanel()->BossComing()");
  }

  void RobotFishComing() {
    // Both must hold, the step and the type of room.
    if (Number() != kRobotFishBannerStep || ZQ_GlobalData::m_serverRoomType != ROOM_MACHINE) return;
    PENDING(ZQ_BossMachineComingPanel, "ui.BossMachineComingPanel()->BossComing()");
  }

  void BulletinArrived() {
    // The content is a whole record here, not a list. Peek gives null if it holds something else,
    // and the message is then ignored.
    const BullNotice* notice = content.Peek<BullNotice>();
    if (notice)
      PENDING(ZQ_BullPanel, "ui.BullPanel()->Display(notice->cType, notice->cVipType, notice->szBullContent)");
  }

  ZQ_UIMediator& ui;
  const Value& content;
  // Filled by Accept when the table names a count; empty for bare numbers and for handlers that
  // check for themselves.
  Value::List entries;
  ZQ_GamePlayerNode& own;
  const ZQ_GameGlobalParam& room;
};

// A panel that can't be had ends the handling, and isn't the sender's failure.
void ZQ_UIMediator::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  Guarded(strMsgType, [&] { InsideRouter::Route(*this, strMsgType, msgContent); });
}
