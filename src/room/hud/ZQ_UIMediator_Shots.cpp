/*
 * Shows what shots, hits and bombs do to gold, shots left and props. An own shot is charged in
 * OwnShotFired, and its echo charges nothing more; for other seats the echo is what draws the
 * charge. Outside free matches both read the amount from table.m_lastBaseShot, so the shot must be
 * recorded there before the handler runs. A refused own shot is paid back from the history kept
 * under its id.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/menu/ZQ_OptionPanel.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ZQ_GameTipPanel.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/skills/support/ZQ_BulletSelectPanel.h"

namespace {

using Type = ZQ_GameUdpMsgType;

const Refusals kSupportRefusals = {{1, "目标鱼丢失, 神器使用取消"}, {2, "道具使用错误"}, {3, "使用道具不足"}};

struct Shots : HudHandler {
  void OwnShotFired() {
    if (room.m_bIsMatchRoom) ShowMatchShotsLeft();
    ShowCharge(me);
    if (me.m_iNewTaskStep == 0) ui.AwardPoolPanel()->UpdateNewerTaskProgess();
    FoldWarheads();
    ui.PlaneInfoPanel()->hideWeizhiAni();
    ui.GameTipPanel()->canShowLock();
  }

  // The command has charged the seat, and says in the shot's record how much.
  void ShowCharge(const ZQ_GamePlayerNode& shooter) {
    if (room.m_bIsFreeMatchRoom) {
      ui.PlayMainPanel()->SetFreeMatchShotNum(shooter.m_iFreeMatchLeftShotNum, shooter.m_iDisplayPos);
    } else {
      ui.PlayMainPanel()->ReductionMoney(table.m_lastBaseShot.charge, shooter.m_iDisplayPos);
    }
  }

  void ShowMatchShotsLeft() { ui.MatchBoardPanel()->RefreshMatchShotNum(me.m_iMatchLeftShotNum); }

  void FirePaused(const Value& content) {
    // Content comes as a bool or as a number, where 0 ends the pause and any other value starts
    // it. Another kind leaves the state alone.
    if (content.GetKind() == Value::Kind::Bool) me.SetPauseFire(content.As<bool>());
    if (content.GetKind() == Value::Kind::Integer) me.SetPauseFire(content.As<int>() != 0);
  }

  void ShotFailed(const UdpShotFailNoticeDef& notice) {
    FoldWarheads();
    // With GoldIsOutOfStep the server sends the true gold itself, so paying back the cost would
    // count it twice.
    if (ShotResult{notice.cFailType} != ShotResult::GoldIsOutOfStep) Refund(me.m_dicShotMoneyHistroy[notice.cShotID]);
    // Cleared in either case, so a second notice for the same id has nothing left to pay: a shot
    // that cost 30 returns 30 once, then 0.
    me.m_dicShotMoneyHistroy[notice.cShotID] = 0;
    me.m_dicShotLevelHistroy[notice.cShotID] = 0;
  }

  void Refund(int cost) {
    // A free match is played for shots, so the count is drawn again and the cost goes unused.
    if (room.m_bIsFreeMatchRoom) {
      ui.PlayMainPanel()->SetFreeMatchShotNum(me.m_iFreeMatchLeftShotNum, me.m_iDisplayPos);
      return;
    }
    if (room.m_bIsMatchRoom) ShowMatchShotsLeft();
    me.ListGain(cost);
    ui.PlayMainPanel()->AddMoney(cost, me.m_iDisplayPos);
  }

  void ShotEchoed() {
    const int seat = table.m_lastBaseShot.iPos;
    if (ui.IsOwnSeat(seat)) return OwnShotEchoed();
    if (const auto shooter = ui.PlayerAt(seat)) ShowCharge(*shooter);
  }

  void OwnShotEchoed() {
    if (!ui.m_bIsFirstShot) return;
    ui.OptionPanel()->CheckHide();
    ui.LockBetPanel()->TipsFirstPlay();
    ui.AwardPoolPanel()->HandleExtend(true);
    ui.m_bIsFirstShot = false;
  }

  void HitEchoed() {
    if (!ui.IsOwnSeat(table.m_iLastPos)) return;
    // While an own shot is still under way it may yet win, so being broke is raised once none is
    // left.
    if (me.m_iCurExistsShot < 1 && me.CheckBroke() == FIRE_BROKE) ui.Raise(ZQ_GunMediator::MONEY_BROKE, {});
    const bool inMatch = room.m_bIsMatchRoom || room.m_bIsFreeMatchRoom;
    if (inMatch && !table.m_lisLastDeadFishInfo.empty() && table.m_bLastMatchShot) {
      if (ui.TaskPanel()->gameObject->ActiveSelf()) ui.TaskPanel()->CheckTaskProcess();
    }
  }

  void BombEchoed() {
    HitEchoed();
    // The hit is handled for any bomb, but the cooldown and the end of aiming need an own bomb
    // that comes while m_bSupport is set.
    if (!ui.IsOwnSeat(table.m_iLastPos) || !me.m_bSupport) return;
    ui.OperationPanel()->UpdatePropCdTime(me.m_iLastSupportID);
    ui.OperationPanel()->CheckNBomberShow();
    EndSupportAim();
  }

  void SupportFailed(const UseSkillPropFailMsg& failure) {
    if (me.m_bSupport) EndSupportAim();
    Explain(kSupportRefusals, failure.cFailReason, "道具使用失败");
    ui.OperationPanel()->CheckNBomberShow();
  }

  void EndSupportAim() {
    // The nuke is aimed on its own panel; the other supports go through BulletSelectPanel.
    if (me.m_iLastSupportID == ZQ_PropManage::m_sc_iNukeCardID) return ui.SelectPanel()->OnNBombOver();
    ui.BulletSelectPanel()->OnBulletOver();
  }
};

// ShotFailed and SupportFailed work on me without checking the seat, so they rely on kOwnSeatOnly.
// The hit handlers compare table.m_iLastPos themselves.
const HudRoutes kRoutes = {
    {Type::UDP_SHOT_FALI_NOTICE_MSG, &Shots::ShotFailed, HudRoute::kOwnSeatOnly},
    {Type::UDP_SHOT_RES_MSG, &Shots::ShotEchoed},
    {Type::UDP_NEW_SHOT_REQ_MSG, &Shots::ShotEchoed},
    {Type::UDP_SHOT_NET_REQ_MSG, &Shots::HitEchoed},
    {Type::UDP_ZQ_PERFORM_BOMB_REQ, &Shots::HitEchoed},
    {ZQ_GameMsgType::UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ, &Shots::HitEchoed},
    {Type::UDP_BOMB_FISH_REQ, &Shots::BombEchoed},
    {Type::UDP_USE_SKILL_PROP_FAIL, &Shots::SupportFailed, HudRoute::kOwnSeatOnly},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_GameUdpGunCommand::ADVANCE_MYSELF_SHOT, &Shots::OwnShotFired},
    {ZQ_GameUdpGunCommand::REFRESH_SELF_MATCH_SHOT, &Shots::ShowMatchShotsLeft},
    {ZQ_GameUdpGunCommand::SET_PAUSE_FIRE, &Shots::FirePaused},
};

}  // namespace
