/*
 * Brings the lobby up after authentication and decides what the player sees first. CallAuthenRes
 * drives it: a player still held by a server is sent back at once, others get their home panels,
 * the hooks of the shared panels, whatever a finished game left to do, and then at most one
 * welfare page. After that come the heart beat, the play-time warning and, for a newcomer, the
 * tutorial room in place of the rest. The steps share flags in ZQ_GlobalData and per-user
 * preferences, some of them used up on reading, so their order matters.
 */
#include "app/CenterServerManage.h"
#include "app/GlobalData.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/GlobalRecords.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/prefs/ZQ_PlayerPrefs.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Newcomers.h"
#include "debug/PlayerDebugDataPanel.h"
#include "engine/core/Strings.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/account/binding/AccountBinding.h"
#include "lobby/account/binding/ZQ_LbBindTelphonePanel.h"
#include "lobby/account/binding/ZQ_Perfectdata1Panel.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartPanel_H5.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbBgPanel.h"
#include "lobby/payments/ZQ_LbInfullPanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "net/session/GameHeartBeat.h"
#include "requests/PersonalUrl.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/matches/ZQ_ArenaPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/points/ZQ_QuibPointPanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace lobby;
using global_data::IsOneOf;
using global_data::StoreForUser;
using global_data::UserKey;

namespace {

constexpr int kFirstGunSeatId = 606;

// The values of `dropState`.
constexpr int kTomorrowGiftDue = 0;
// Stops the next start-up from opening the gift page again, until WelcomeNewcomer makes the gift
// due once more.
constexpr int kTomorrowGiftOffered = -1;

constexpr const char* kTutorialStepKey = "ZQ_NewerGuidStep_";
constexpr int kTutorialBeginning = -1;
// The default for a user with no stored step. It lies below kTutorialBeginning, so TutorialIsDue
// turns it down.
constexpr int kNoTutorial = -2;

// A card game goes on without the player who leaves it, and its gold is booked at the end.
Routine AwaitEndOfHand() {
  constexpr float kSecondsBetweenQuestions = 5;
  // Becomes true once a hand was reported or a question went unanswered. Answers of 12, 12 and 0
  // come about five seconds apart and lead to the ON_BACK_GAME request, while a first answer of 0
  // ends the routine without it.
  bool mayHaveRun = false;
  for (;;) {
    const auto answer = WebRequest::Get(PersonalUrl(kRunningHandPage));
    co_await answer->Done();
    if (answer->Status() != 0) {  // or else nobody has answered, and the hand may end before the next question
      const int server = str::TryParse<int>(answer->Body()).value_or(0);
      // Looked up anew after the wait, as the lobby may be gone by then. The last answer is stored
      // before the loop ends, so the field doesn't keep the server of a finished hand.
      if (const auto lobby = ZQ_LbMainMediator::Instance()) lobby->serverOfRunningHand = server;
      if (server < 1) break;
    }
    mayHaveRun = true;
    co_await Wait::RealSeconds(kSecondsBetweenQuestions);
  }
  if (mayHaveRun) ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::ON_BACK_GAME, OnBackGameReq{});
}

// Who was turned away because another game held him is led back to it, unless its hand has ended on the way.
Routine ReturnToHolder(int server) {
  const auto answer = WebRequest::Get(PersonalUrl(kRunningHandPage));
  co_await answer->Done();
  // Anything but the exact body "0" keeps the server, so an empty answer still leads the player
  // back to it.
  ZQ_LbMainMediator::Instance()->JudgeBlockRoom(answer->Body() == "0" ? 0 : server);
}

bool WasWelcomed() { return ZQ_PlayerPrefs::GetInt(UserKey("ZQ_newer")) != 0; }

// Minors, too, are welcomed only once. Else whoever returns with his first gold would be sent into the tutorial again.
bool IsNewcomer(const ZQ_LbPlayerNode& player) {
  if (player.m_iKelvoLevel != 1 || player.m_iKelvoExperience != 0 || WasWelcomed()) return false;
  if (player.m_iGunBetValue != ZQ_GlobalData::s_iNewerDefaultBet) return false;
  // The gold must match to the unit. An account with needFCM 1 is compared with the start money
  // plus the minors' extra, one with 0 with the start money alone, and one above 1 is refused.
  const int more = ZQ_GlobalData::needFCM == 1 ? rules::kMoreGoldForMinors : 0;
  return ZQ_GlobalData::needFCM <= 1 && player.m_iMoney == ZQ_GlobalData::m_iNewerStartMoney + more;
}

// The page waits for a return from a game and gives way to the arena and aquarium guides. One of
// the two task kinds must be switched on too.
bool TaskPageIsDue(const ZQ_LbPlayerNode& player) {
  return player.m_bTaskTips && ZQ_GlobalData::g_bReturnFromGame && !player.m_bTodayFirstGameReturnLobby &&
         !ZQ_GlobalData::g_bNeedGuideArena && !ZQ_GlobalData::g_bNeedGuideAquarium &&
         (ZQ_GlobalData::bShowWeekTask || ZQ_GlobalData::bShowDailyTask);
}

// The gems among today's gifts, which the player has already and is yet to be shown.
std::vector<int> GiftedGems(const ZQ_LbPlayerNode& player) {
  // Holds one entry a gift, so 10 gems from the month card and 20 from the week's reward make {10,
  // 20}. Gifts of other props are passed over in note.
  std::vector<int> gems;
  if (player.m_iTodayFirstGameLogin != 1) return gems;
  const auto note = [&](int id, int count) {
    if (id == ZQ_PropManage::g_iRedGemID) gems.push_back(count);
  };
  if (player.m_iMonthCardRemainDays >= 1) {
    for (const auto& gift : ZQ_OperationProfiles::m_lisMonthCardAttri) note(gift->iPropID, gift->iPropNum);
  }
  if (const auto week = ZQ_GlobalData::weekRewardInfo; week && ZQ_GlobalData::weekRewardType >= 1) {
    note(week->iProp1ID, week->iProp1Num);
    note(week->iProp2ID, week->iProp2Num);
    note(week->iProp3ID, week->iProp3Num);
    note(week->iProp4ID, week->iProp4Num);
    note(week->iProp5ID, week->iProp5Num);
  }
  return gems;
}

// The heart beat starts for everyone, the play-time limit not for unrestricted accounts nor during
// the newcomer guide. WelcomeNewcomer may have set that guide flag just before, so this has to
// follow OpenFirstPages.
void StartHeartBeat() {
  GameHeartBeat::GetInstance()->OpenSendHeartBeat();
  if (ZQ_GlobalData::needFCM == 0 || ZQ_GlobalData::s_bNeedNewerGuide) return;
  Log::Info("防沉迷-》{}-》{}-》{}-》{}", ZQ_GlobalData::needFCM, ZQ_GlobalData::secondFCM, ZQ_GlobalData::fcmTimer,
            ZQ_GlobalData::fcmTime);
  GameHeartBeat::GetInstance()->OpenFCM();
}

}  // namespace

// Returns whether a page or the play-time warning was opened over the lobby. Passing false holds
// the welfare pages back for this call and leaves tomorrow's gift due; the warning still comes.
bool ZQ_LbMainMediator::CallAuthenRes(bool withPopUps) {
  REPLACEABLE(this, withPopUps);
  Log::Info("in  CallAuthenRes");
  needShowAlert = false;
  popUpsAllowed_ = withPopUps;
  if (Player().m_iMoney > 0) ZQ_GlobalData::ClearReliefTimestamp(ZQ_GlobalData::m_iUserId);

  if (ZQ_GlobalData::g_bAuthenSuccess) {
    ZQ_LBGlobalParam::m_bCallAuthenRes = true;
    if (Player().m_iCenterServerID >= 1) {
      // The way back replaces the rest of the start-up, so no home panel is set up here.
      JudgeBlockRoom(Player().m_iCenterServerID);
      return false;
    }
    BringUpHome();
  } else {
    ZQ_AlertPanel::GetInstance()->DisplayExceptionExit("认证失败，请退出重进", "");
  }

  bool popUp = OpenFirstPages();
  popUpsAllowed_ = true;
  Log::Info("CallAuthenRes end Time:{}", ticks::UtcNow() / ticks::kPerMs);
  StartHeartBeat();
  // s_bIsNewer was settled by OpenFirstPages, so an account welcomed in this very call is spared
  // the warning.
  const bool isLimited = !ZQ_GlobalData::s_bIsNewer && ZQ_GlobalData::needFCM != 0;
  // A limited player in mid-tutorial goes on with 30 minutes played, but once his time is up he
  // gets the warning in the lobby.
  const bool goesToTutorial = TutorialIsDue() && !(isLimited && GameHeartBeat::IsTimeUp());
  if (isLimited && !goesToTutorial) {  // in a room, the heart beat warns
    WarnOfPlayTime();
    popUp = true;
  }
  ZQ_GlobalData::initMask();

  if (goesToTutorial) {
    ZQ_GlobalData::s_bNeedNewerGuide = true;
    EnterNewcomerRoom();
    // The tutorial room is loading, so the account form, the task requests and the DestroyLoad
    // call are left out.
    return popUp;
  }
  CompleteAccount();
  SendTaskMsg();
  if (CenterServerManage::m_iRunType <= CenterServerManage::kTestRun && PlayerDebugDataPanel::instanceObj) {
    PlayerDebugDataPanel::instanceObj->Get<PlayerDebugDataPanel>()->RefreshData();
  }
  GetLobbyMain()->DestroyLoad(openDelayLoading);
  return popUp;
}

void ZQ_LbMainMediator::BringUpHome() {
  RefreshPlayerEquipGun();
  Player().JudgeNewGoods();
  ZQ_GlobalData::LoadLocalFriendInfo();
  InitHomePanels();
  WireSharedPanels();
  BgPanel()->ShowPanel(true);
  HoldBackGiftedGems();
  ShowPropTips();

  ZQ_GlobalData::initSound();
  CheckAddictionSys();
  CheckSkipStartPanel();
  // Needs the hooks from WireSharedPanels, since a pending switch to the prize match goes through
  // ZQ_ArenaPanel::JumpMatchFunc.
  ResumeAfterGame();

  ZQ_LbLuaMainMediator::GetInstance()->InitLuaMainMediator();
  ZQ_InfullManager& payments = ZQ_InfullManager::GetInstance();
  payments.CheckMakeUpInfull();
  ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll);
  ZQ_LbLuaMainMediator::GetInstance()->RefreshArtifact();

  if (ZQ_GlobalData::highRiskPassword == 1) ShowAlert("您的账号密码存在风险，请尽快到安全中心修改！");
  // Taken out before it runs, so the same action isn't run again at the next start-up.
  std::exchange(payments.reInfullAction, {})();
  payments.CheckOrderArchive();
}

// Does nothing unless a gun seat was handed over, even if a gun was. Both values are used up, then
// the equipment is marked so that prop 12 chosen among 11, 12 and 13 leaves 12 alone equipped.
void ZQ_LbMainMediator::RefreshPlayerEquipGun() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::g_iEquipGunSeatPropId < 1) return;
  Player().m_iEquipGunSeatPropId = std::exchange(ZQ_GlobalData::g_iEquipGunSeatPropId, 0);
  const int chosen = std::exchange(ZQ_GlobalData::g_iEquipGunBaseId, 0);
  for (auto& [uuid, equipment] : Player().m_dicEquipment) equipment.iIsEquiped = equipment.iPropID == chosen;
}

void ZQ_LbMainMediator::InitHomePanels() {
  LbStartPanelH5()->Init();
  PlayMainPanel()->Init();
  LeftMenuPanel()->Init();
  LbTopMenuPanel()->Init();
  LeftMenuPanel()->InitPigBtnStatus();
  TipsPanel();  // shows by itself when the server is slow
}

// The panels that rooms use too reach the lobby only through their static hooks.
void ZQ_LbMainMediator::WireSharedPanels() {
  const Ref<ZQ_LbPlayerNode> player = GDUtil::LobbyPlayerNode();
  ZQ_AristocraticGiftPanel::iMonthCardRemainDays = player->m_iMonthCardRemainDays;
  ZQ_AristocraticGiftPanel::iInfullNum = player->m_iTotalInfullNumYuan;
  ZQ_AristocraticGiftPanel::InfullFun = [](int itemId, Action confirm, Action cancel) {
    ZQ_QuibPointPanel::GetInstance()->DisplayWithCallBack(itemId, confirm, cancel);
  };
  ZQ_VipPanel::OnInfullFunc = {this, &ZQ_LbMainMediator::OnVipInfull};
  ZQ_VipPanel::OnBuyPrivilegeFunc = &ZQ_QuibPointPanel::DisplaySelf;
  ZQ_ShopPanel::InfullFun = {this, [this](int itemId) { InfullPanel()->OnInfull(itemId); }};
  ZQ_ShopPanel::repppyFunc = {this, [this] { InfullPanel()->SupplyLocalOrderItem(); }};
  ZQ_ShopPanel::HaveGunFun = {player, &ZQ_LbPlayerNode::HaveEquipment};
  ZQ_ShopPanel::BuyFun = {this, &ZQ_LbMainMediator::onBuyItem};
  ZQ_ShopPanel::MoneyRenewGunFun = {this, &ZQ_LbMainMediator::onMoneyRenewGun};
  ZQ_ShopPanel::MoneyRenewGunDiscountFun = {this, &ZQ_LbMainMediator::OnMoneyRenewGunDiscount};
  ZQ_ShopPanel::CloseFun = {this, &ZQ_LbMainMediator::OnShopPanelClose};
  ZQ_ArenaPanel::m_bInGame = false;
  ZQ_ArenaPanel::JumpMatchFunc = {this, &ZQ_LbMainMediator::OnJumpMatch};
  ZQ_ArenaPanel::JumpFreeMatchFunc = {this, &ZQ_LbMainMediator::OnJumpFreeMatch};
}

// The counter catches up when the gift is presented.
void ZQ_LbMainMediator::HoldBackGiftedGems() {
  for (const int gems : GiftedGems(Player())) {
    PlayMainPanel()->ReductionGem(gems);
  }
}

void ZQ_LbMainMediator::ShowPropTips() {
  ZQ_LbPlayerNode& player = Player();
  if (Preferences::GetInt(UserKey("ZQ_GUN_SEAT_GUIDE")) != 1 && player.GetPropNum(kFirstGunSeatId) >= 1) {
    PlayMainPanel()->ShowTip();
    player.m_iGunSeatGuideId = kFirstGunSeatId;
  }
  if (player.m_iAddHammerNum >= 1) {
    // Zeroed before the tip, so the added hammers are announced once.
    player.m_iAddHammerNum = 0;
    PlayMainPanel()->ShowHammerTip();
  }
}

void ZQ_LbMainMediator::ResumeAfterGame() {
  if (ZQ_GlobalData::g_bReturnFromGame) PlayMainPanel()->StartRoutine(AwaitEndOfHand());
  if (std::exchange(GlobalData::IsSmallGameQuit, false)) {
    ZQ_LbHttpMsgReq::SendOnBackGameReq();
    // With a known holder the page is asked first whether the hand still runs. With 0 there is
    // nothing to ask.
    if (const int holder = GlobalData::SmallGameCenterServerId; holder != 0) {
      PlayMainPanel()->StartRoutine(ReturnToHolder(holder));
    } else {
      JudgeBlockRoom(0);
    }
  }
  OnZQGameQuit();
}

// At most one page of the welfare centre opens, and tomorrow's gift comes before the tasks.
bool ZQ_LbMainMediator::OpenFirstPages() {
  ZQ_GlobalData::s_bIsNewer = false;
  // Decided before WelcomeNewcomer, which can make the gift due again. A gift made due there opens
  // at a later call.
  const bool offersGift = popUpsAllowed_ && ZQ_GlobalData::dropState == kTomorrowGiftDue;
  if (offersGift) {
    ZQ_GlobalData::dropState = kTomorrowGiftOffered;
    fuliCenterPanel()->ShowPanel(FuLiPanelType::TOMORROW_BAG, {});
  }
  Player().m_iIsNewPlayer = 0;
  if (IsNewcomer(Player())) WelcomeNewcomer();
  if (offersGift || !popUpsAllowed_ || !TaskPageIsDue(Player())) return offersGift;
  fuliCenterPanel()->ShowPanel(FuLiPanelType::TASK, {});
  return true;
}

void ZQ_LbMainMediator::WelcomeNewcomer() {
  Player().m_bCanCloseWindow = false;
  StoreForUser("ZQ_Force_Activity", 1);
  StoreForUser("ZQ_newer", 1);
  ZQ_GlobalData::s_bIsNewer = true;
  Player().m_iIsNewPlayer = 1;
  ZQ_GlobalData::g_bIsNeedNewPlayerLeaveTip = true;
  for (const auto& gift : ZQ_OperationProfiles::m_lisFirstPackageAttri) {
    // The counters start without the welcome gifts: the gold counter is lowered by all the gold
    // the player owns, the gem counter by the number in the gift.
    if (gift->iPropID == ZQ_PropManage::g_iVoskPoint) PlayMainPanel()->ReductionMoney(Player().m_iMoney.gold);
    if (gift->iPropID == ZQ_PropManage::g_iRedGemID) PlayMainPanel()->ReductionGem(gift->iPropNum);
    // Inside the loop, so an empty first package leaves the gift state as it was.
    if (ZQ_GlobalData::showNewerPackage == 1) ZQ_GlobalData::dropState = kTomorrowGiftDue;
  }
  Preferences::SetInt(UserKey(kTutorialStepKey), kTutorialBeginning);
  ZQ_GlobalData::s_bNeedNewerGuide = true;
}

// With some agents, a newcomer completes the account first.
bool ZQ_LbMainMediator::TutorialIsDue() {
  const int step = Preferences::GetInt(UserKey(kTutorialStepKey), kNoTutorial);
  // The steps from -1 up to, but not including, s_iNewerGuidLastStep count as unfinished. A user
  // without the key reads as -2 and is not due.
  if (step < kTutorialBeginning || step >= ZQ_GlobalData::s_iNewerGuidLastStep) return false;
  // False here for a fresh newcomer of these agents, which lets CallAuthenRes carry on to
  // CompleteAccount.
  return !isPCSucceedAgent() || !ZQ_GlobalData::s_bNeedNewerGuide;
}

void ZQ_LbMainMediator::EnterNewcomerRoom() {
  ChooseScenePanel()->SetEnterRoomType(ROOM_XINSHOU);
  ChooseScenePanel()->CallEnterGame();
  PlayMainPanel()->StartLoadGame();
}

void ZQ_LbMainMediator::CompleteAccount() {
  if (!ZQ_GlobalData::s_bNeedNewerGuide || !isPCSucceedAgent()) return;
  if (!lobby::IsAccountBound()) lobby::OpenBindingForm();
}

bool ZQ_LbMainMediator::isPCSucceedAgent() {
  REPLACEABLE(this);
  return IsOneOf(CenterServerManage::m_iAgentID, {10000024, 10000025, 10000029});
}

void ZQ_LbMainMediator::SendTaskMsg() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::bShowDailyTask) ZQ_LbHttpMsgReq::SendGetNewDailyTaskInfoReq();
  if (ZQ_GlobalData::bShowWeekTask) ZQ_LbHttpMsgReq::SendGetNewWeekTaskInfoReq();
  if (ZQ_GlobalData::showNewPlayerActivity == 1) ZQ_LbHttpMsgReq::SendGetNewPlayerActivityInfoReq();
}
