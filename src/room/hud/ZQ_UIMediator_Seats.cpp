#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "net/DispatcherUtil.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "net/session/GameRecord.h"
#include "room/ZQ_GameLuaBrige.h"
#include "room/ZQ_GameMain.h"
#include "room/hud/NotOpenYet.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/menu/ZQ_OptionPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

constexpr int kRecordHudIsUp = 820;
constexpr int kAlertSeconds = 10;
constexpr int kPracticeBet = 100;
constexpr int kTutorialBet = 1;
// Goods below these are money, and those above guns.
constexpr int kFirstProp = 2;
constexpr int kLastProp = 999;

void Alert(const std::string& text) { ZQ_AlertPanel::GetInstance()->Display(text, "", {}, false, {}, kAlertSeconds); }

// Says so when it isn't.
bool RequireUnlockedBet(const ZQ_GamePlayerNode& player, int64_t bet) {
  if (player.m_iCurMaxBetValue_Sever >= bet) return true;
  Alert(fmt::format("至少解锁{}倍炮才能参赛！", bet * ZQ_GlobalData::CLIENT_BET));
  return false;
}

}  // namespace

void ZQ_UIMediator::Init() {
  REPLACEABLE(this);
  if (!bLogin || playerNode()->m_equipmentWeapons.empty()) return;
  bInit = true;
  InitPlayfieldPanels();

  const int seat = playerNode()->m_iTableNumExtra;
  const SelectSeatReq request{.cPos = static_cast<uint8_t>(seat), .cSelectSeat = static_cast<int8_t>(seat)};
  DispatcherUtil::SendMsg(ZQ_GameUdpMsgType::UDP_SELECT_SEAT_REQ, request, globalParam()->m_strFishChildKey);
}

void ZQ_UIMediator::AddNewer() {
  REPLACEABLE(this);
  bInit = true;
  InitPlayfieldPanels();

  ZQ_GamePlayerNode& own = *playerNode();
  tableItem()->m_ArrSPlayers[0] = GDUtil::SharedMyPlay();
  own.m_iCurBetValue = ZQ_GlobalData::s_bNeedNewerGuide ? kTutorialBet : kPracticeBet;
  if (ZQ_GlobalData::s_bNeedNewerGuide) {
    PENDING(NewerGuideStep_5, "NewerGuideStep_5::playerGoldMax = own.GetGold()");
    own.ResetGold(0);
  }
  own.m_iDisplayPos = 0;

  InitOwnSeatPanels();
  PlaneInfoPanel()->HidePoCan();
  PENDING(ZQ_AwardPoolPanel, "AwardPoolPanel()->Init()");
  PENDING(ZQ_GameTipPanel, "GameTipPanel()->Init()");
  gameMain->delayDestory();
  ZQ_GameLuaBrige::GetInstance()->HideRebornGiftsIcon();

  PlaneInfoPanel()->AddPlayer(0);
  PlayMainPanel()->AddPlay(own.m_iTableNumExtra, own.m_iDisplayPos);
  PlayMainPanel()->AddMoney(own.GetGold(), own.m_iDisplayPos);
  PlayMainPanel()->AddGem(own.m_iIntegral(), own.m_iDisplayPos);
}

void ZQ_UIMediator::InitPlayfieldPanels() {
  const Callback<void(GameObject&)> onClick{this, &ZQ_UIMediator::UIMediatorClick};
  OperationPanel()->registerMouseClick(onClick);
  PlaneInfoPanel()->registerMouseClick(onClick);
  PlayMainPanel()->registerMouseClick(onClick);
  SelectPanel()->registerMouseClick(onClick);

  SelectPanel()->Init();
  PlaneInfoPanel()->Init();
  PENDING(ZQ_ZhuanpanPanel, "ZhuanpanPanel()->Init()");
}

void ZQ_UIMediator::InitOwnSeatPanels() {
  PlayMainPanel()->Init();
  OperationPanel()->Init();
  OptionPanel()->Init();
  LockBetPanel()->Init();
}

void ZQ_UIMediator::UIMediatorClick(GameObject& go) { REPLACEABLE(this, go); }

void ZQ_UIMediator::AddSeat(int seat) {
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(seat);
  if (!player) return;
  if (IsOwnSeat(player->m_iTableNumExtra)) SetUpOwnSeat();

  PlaneInfoPanel()->AddPlayer(seat);
  PlayMainPanel()->AddPlay(player->m_iTableNumExtra, player->m_iDisplayPos);
  const int64_t balance = globalParam()->IsPowerRoom() ? player->GetMagicMoney() : player->GetGold();
  PlayMainPanel()->AddMoney(balance, player->m_iDisplayPos);
  PlayMainPanel()->AddGem(player->m_iIntegral(), player->m_iDisplayPos);
  PlayMainPanel()->UpdateMagic(player->m_iMagicDebris, player->m_iDisplayPos);
  if (globalParam()->m_bIsFreeMatchRoom) {
    PENDING(ZQ_FreeMatchBoardPanel, "FreeMatchBoardPanel()->AddPlayer(seat)");
    PlayMainPanel()->SetFreeMatchShotNum(player->m_iFreeMatchLeftShotNum, player->m_iDisplayPos);
  }
}

void ZQ_UIMediator::SetUpOwnSeat() {
  InitOwnSeatPanels();
  const auto room = ZQ_RoomProfiles::GetRoomAttri(globalParam()->m_iRoomType);
  if (ZQ_GlobalData::ifShowJackpot && room && room->m_bShowJackpot) {
    PENDING(ZQ_JackpotTopPanel, "JackpotTopPanel()->SetVisible(true)");
    PENDING(ZQ_TopControlPanel, "TopControlPanel()->AddTop(JackpotTopPanel(), false)");
  }
  PlaneInfoPanel()->HidePoCan();
  PENDING(ZQ_AwardPoolPanel, "AwardPoolPanel()->Init()");
  PENDING(ZQ_ChatPanel, "ChatPanel()->Init()");
  PENDING(ZQ_GameTipPanel, "GameTipPanel()->Init()");
  WireShopHooks();
  AdjustToRoomType();

  gameMain->delayDestory();
  if (!ZQ_GlobalData::s_bNeedNewerGuide)
    GameRecord::getInstance()->SendRecord(ZQ_GlobalData::m_iUserId, kRecordHudIsUp, 0);
  if (!ZQ_GlobalData::IsSuperRoom()) ZQ_GameLuaBrige::GetInstance()->HideRebornGiftsIcon();
}

// The panels that the room shares with the lobby. A hook looks `InfullPanel` up when it is called.
void ZQ_UIMediator::WireShopHooks() {
  PENDING(ZQ_AristocraticGiftPanel,
          "iMonthCardRemainDays = ZQ_GlobalData::g_iMonthCardRemainDays; iInfullNum = the own m_iInfullCount");
  PENDING(ZQ_AristocraticGiftPanel, "InfullFun = ZQ_QuibPointPanel::DisplayWithCallBack");
  PENDING(ZQ_FirstChargePanel, "QuibPointFunc = ZQ_QuibPointPanel::Display");
  PENDING(ZQ_VipPanel, "OnBuyPrivilegeFunc = ZQ_QuibPointPanel::Display; OnInfullFunc = InfullPanel()->VipInfull");
  PENDING(ZQ_ShopPanel, "InfullFun = InfullPanel()->OnInfull; HaveGunFun = the own HaveEquipment");
  PENDING(ZQ_ShopPanel, "clears BuyFun, MoneyRenewGunFun and CloseFun");
  PENDING(ZQ_ArenaPanel, "m_bInGame = true; JumpMatchFunc = OnJumpMatch; JumpFreeMatchFunc = OnJumpFreeMatch");
}

void ZQ_UIMediator::AdjustToRoomType() {
  const ZQ_GameGlobalParam& room = *globalParam();
  if (room.m_bIsMatchRoom) {
    PENDING(ZQ_MatchPanel, "MatchPanel()->Init()");
    MatchAdjust();
  } else if (room.m_bIsFreeMatchRoom) {
    FreeMatchAdjust();
  } else if (room.IsPlaneRoom()) {
    PENDING(ZQ_GunDamPanel, "zq_GunDamPanel()->Init()");
  } else if (room.IsPowerRoom()) {
    PowerRoomAdjust();
  } else if (ZQ_GlobalData::IsClassicRoom() && !ZQ_GlobalData::IsCaiShenRoom()) {
    PENDING(ZQ_TaskPanel, "TaskPanel()->NewPlayerTaskAdjust()");
    playerNode()->GetNewerTaskInfoReq();
  }
}

void ZQ_UIMediator::RemoveSeat(int seat) {
  if (!ZQ_GameTableItem::IsRoomSeat(seat)) return;
  PlaneInfoPanel()->RemovePlayer(seat);
  PlayMainPanel()->RemovePlay(seat);
  std::erase_if(m_lisSmallSpeFishPanel, [seat](const ZQ_SpeGeneral& entry) { return entry.iPos == seat; });

  PENDING(ZQ_LuckyPotionPanel, "zq_LuckyPotionPanel()->OnStatusDisappear(seat), while its object is active");
  if (globalParam()->m_bIsFreeMatchRoom) PENDING(ZQ_FreeMatchBoardPanel, "FreeMatchBoardPanel()->RemovePlayer(seat)");
  // None of these is made for it.
  PENDING(ZQ_MakoMermaidsSmallPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_StormSkillSmallPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_SmallKunOperaPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_SmallGunDamPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_SmallSnakePanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_SmallKingKongPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_ZhuanpanPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_SmallRobotFishPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_FireLordZhuaZhuaLePanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_FairyDragonTurntablePanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_SmallThorPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_PandaFishPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_KillFishNoticePanel, "Hide(seat), if it exists");
  PENDING(ZQ_BombFishPanel, "CheckPlayerLeaveRoom(seat), if it exists");

  EventUtils::Dispatch(EventTypes::OnHBRStatusEndEvent{.iPos = seat});
}

void ZQ_UIMediator::MatchAdjust() {
  REPLACEABLE(this);
  playerNode()->ChangeBetReq(playerNode()->m_iCurMaxBetValue());
  PENDING(ZQ_MatchBoardPanel, "MatchBoardPanel()->MatchAdjust()");
  LockBetPanel()->MatchAdjust();
  PlaneInfoPanel()->MatchAdjust();
  PlayMainPanel()->MatchAdjust();
  PENDING(ZQ_TaskPanel, "TaskPanel()->MatchAdjust()");
  PENDING(ZQ_AwardPoolPanel, "AwardPoolPanel()->MatchAdjust()");
  if (playerNode()->m_iMatchLeftShotNum < 1) PENDING(ZQ_MatchPanel, "MatchPanel()->ShowPanel(true)");
}

void ZQ_UIMediator::FreeMatchAdjust() {
  REPLACEABLE(this);
  playerNode()->ChangeBetReq(ZQ_FreeMatchProfile::FREE_MATCH_BET);
  LockBetPanel()->MatchAdjust();
  PENDING(ZQ_TaskPanel, "TaskPanel()->MatchAdjust()");
  PENDING(ZQ_AwardPoolPanel, "AwardPoolPanel()->FreeMatchAdjust()");
  PlayMainPanel()->FreeMatchAdjust();
  PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel()->Init()");
  PENDING(ZQ_FreeMatchResultPanel, "FreeMatchResultPanel()->Init()");
  PENDING(ZQ_FreeMatchBoardPanel, "FreeMatchBoardPanel()->FreeMatchAdjust()");
  if (playerNode()->m_iFreeMatchLeftShotNum < 1) PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel()->ShowPanel(true)");
}

void ZQ_UIMediator::PowerRoomAdjust() {
  REPLACEABLE(this);
  PENDING(ZQ_AwardPoolPanel, "AwardPoolPanel()->PowerAdjust()");
  PlayMainPanel()->PowerAdjust();
}

void ZQ_UIMediator::OnJumpMatch() {
  REPLACEABLE(this);
  ZQ_AlertPanel& alert = *ZQ_AlertPanel::GetInstance();
  if (!alert.showUpdateVersion(FUNC_TYPE_OPEN::MATCH)) return;
  if (!RequireUnlockedBet(*playerNode(), ZQ_MatchProfiles::GetMatchConf()->m_iMinBet)) return;
  if (playerNode()->GetGold() > 0) {
    TIPPED_PENDING(ZQ_MatchBoardPanel, "MatchBoardPanel()->GoToMatchRoom()");
    return;
  }
  const MessageCallBack topUp{this, [] { TIPPED_PENDING(ZQ_InfullPanel, "InfullPanel()->VipInfull()"); }};
  alert.Display("金币达到1才可以参加大奖赛！", "", topUp, true, {}, kAlertSeconds);
}

void ZQ_UIMediator::OnJumpFreeMatch() {
  REPLACEABLE(this);
  if (!ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::ALL_MATCH)) return;
  if (!RequireUnlockedBet(*playerNode(), ZQ_FreeMatchProfile::MIN_GUN_BET())) return;
  const int64_t leastGold = ZQ_RoomProfiles::GetInitiativeGoldMin(ROOM_FREE_MATCH);
  if (playerNode()->GetGold() < leastGold) {
    return Alert(fmt::format("金币需要大于{}\n才可进入", leastGold * ZQ_GlobalData::CLIENT_BET));
  }
  ZQ_GlobalData::m_serverRoomType = ROOM_FREE_MATCH;
  ZQ_GlobalData::m_szIp = ZQ_GlobalData::g_szFreeMatchIP;
  ZQ_GlobalData::m_iPort = ZQ_GlobalData::g_iFreeMatchPort;
  ZQ_GlobalData::g_iChooseTableNum = 0;
  Scene::Load("ZQ_Game_2D");
}

void ZQ_UIMediator::OnSuperLuckyInGame(int itemId) {
  REPLACEABLE(this, itemId);
  const auto item = ZQ_InfullProfiles::getLuckyItemAttribute(itemId);
  if (!item) return;
  if (item->iGoodId >= kFirstProp && item->iGoodId <= kLastProp) {
    ZQ_AlertPanel::GetInstance()->DisplayExitGame("游戏内不能购买道具哦，请退出到大厅购买！", "", false);
  } else {
    TIPPED_PENDING(ZQ_InfullPanel, "InfullPanel()->OnInfull(itemId)");
  }
}
