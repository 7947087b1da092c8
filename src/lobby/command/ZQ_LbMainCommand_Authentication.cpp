/*
 * Turns the authentication reply into the starting state of the lobby. HandleAuthenRes checks the
 * head, lets a row of steps copy its fields into the player and the global state, and then reads
 * the blocks behind it with one shared offset. The mediator is told after that, followed by the
 * reports and the event, so they find the state filled in. The full setup runs once per successful
 * authentication flag; a failure lowers the flag, and the next success goes through everything
 * again.
 */
#include "app/util/TimeUtil.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/rules/Money.h"
#include "data/rules/Newcomers.h"
#include "engine/host/Preferences.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/welfare/WelfareHelpers.h"
#include "models/lobby/ShopPanel_Model.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "net/session/GameRecord.h"
#include "platform/PlatformAPI.h"
#include "trade/payments/PaymentHelpers.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace lobby_command;

namespace {

using Head = UserAuthenInsideResDef;

constexpr int kRememberedVipType = 90;
constexpr int kRoleEntersGame = 3;

void TakeAccount(ZQ_LbPlayerNode& player, const Head& head) {
  player.m_szUserName = head.szUserName.Get();
  player.m_szNickName = Global::m_szNickName = head.szNickName.Get();
  player.m_iGender = head.iSex;
  player.m_iAreaId = head.iAreaId;
  player.m_iSubServerID = head.iSubServerID;
  player.m_iCenterServerID = head.iCenterServerID;
  player.m_iGameID = head.iGameID;
  player.m_iUnReadLetters = head.iUnReadLetters;
  player.m_szNoticeTime = head.szNoticeTime.Get();
  // The notice counts as new while its time differs from the one kept in the preferences.
  player.m_bNewNotice = Preferences::GetString("ZQ_noticeTime3") != player.m_szNoticeTime;
  // This can only raise the mark; any other value leaves it as it was.
  if (Global::g_NeedPwd == 1) player.m_bNeedPresentPwd = true;
  Global::m_bIfWaitBindAccount = false;
  Global::g_iRegisterDays = head.iRegisterDays;
  Global::g_bIsNeedAddictionSys = head.iIsNeedAddictionSys == 1;
  Global::g_szProxyIp = {head.szProxyIp.Get()};
  Global::g_iProxyPort = {static_cast<uint32_t>(head.iProxyPort)};
}

void TakeMeans(ZQ_LbPlayerNode& player, const Head& head) {
  player.m_iMoney = Gold(head.iMoney);
  player.m_iStartMoney = head.iStartMoney;
  player.m_iIntegral(head.iTicket);
  player.m_iYinhMoney = Global::yinhMoney = head.iYinhMoney;
  player.m_iRemainReceiveTimes = head.iRemainReceiveTimes;
  player.m_iEquipGunSeatPropId = head.iEquipGunSeatPropId;
  player.m_bFirstRoomMaxWin = false;
  player.hadGetItems = player.hadGetWeapon = -1;
  // The global copy keeps the amount from the authentication, while HandleOnQuitGame later updates
  // only the player's.
  player.m_iPigGold = Global::g_iOrginPiggyGold = head.iPigGold;
  player.m_iIsCanOpenPig = head.iIsCanOpenPig;
  player.m_iAddHammerNum = head.iAddHammerNum;
  Global::vbExchangePropId = head.iExchangeVBPropId;
  Global::vbExchangePropNum = head.iExchangeVBPropNum;
  // HandleOnQuitGame sends this amount when it posts the version information.
  Global::dayStartMoney = head.lExamineVersionStartMoney;
}

void TakeLevels(ZQ_LbPlayerNode& player, const Head& head) {
  GameRecord::getInstance()->m_iLevel = player.m_iKelvoLevel = head.iKelvoLevel;
  GameRecord::getInstance()->m_iExp = player.m_iKelvoExperience = head.iKelvoExperience;
  player.m_iGunBetValue = head.iGunBetValue;
  player.m_iCloakBetValue = head.iCloakBetValue;
  player.m_iNextWeaponLevel = -1;
  player.m_iBlood = head.iBlood;
  player.m_iBaseMaxBlood = head.iBaseMaxBlood;
  // Turns the server's value into its share of 100: 30 gives 3 in whole numbers, and anything
  // above 100 gives 0. The test for 0 prevents a division by zero.
  ZQ_LBGlobalParam::m_iRecoverSpeed = head.iRecoverSpeed == 0 ? 0 : 100 / head.iRecoverSpeed;
  ZQ_LBGlobalParam::m_iRecoverCost = head.iRecoverCost;
}

void TakeTimes(ZQ_LbPlayerNode& player, const Head& head) {
  const int now = head.serverTimeStamp;
  TimeUtil::serverRealTimeStamp(now);
  Global::g_dtServer = ZQ_LbCommMethod::GetNoralTime(now);
  // The difference between server and local clock in milliseconds, widened before the
  // multiplication because seconds times 1000 don't fit in 32 bits. With the server at 1000 s and
  // the local clock at 990 s it is 10000, and m_iDeltaTime becomes -10.
  player.m_tsLocalServer = int64_t{now} * 1000 - Clock::WallMs();
  player.m_iDeltaTime = -player.m_tsLocalServer / 1000;
  // Adding the delta moves a server time onto the local clock: in that example an end at 1600
  // becomes 1590.
  Global::g_iShopDiscountEndTimestamp = head.iShopDiscountEndTimestamp + player.m_iDeltaTime;
  Global::g_iShopSpecOfferEndTimestamp = head.iShopSpecOfferEndTimestamp + player.m_iDeltaTime;
  player.m_iInvestBeginTimeStamp = head.iInvestBeginTimeStamp;
  player.m_iInvestEndTimeStamp = head.iInvestEndTimeStamp;
  // Both ends are excluded. The comparison stays in server time, so no delta is needed.
  player.m_bCanInvest = head.iInvestBeginTimeStamp < now && now < head.iInvestEndTimeStamp;
}

void TakeRecharges(ZQ_LbPlayerNode& player, const Head& head) {
  player.SetTotalRecharge(head.iTotalInfullNum);
  player.m_iMonthCardRemainDays = std::max(head.iMonthCardRemainDays, 0);
  player.m_iOneMoneyCrge = head.iOneMoneyCrge;
  player.m_iVipType = head.iVipType;
  // Another type doesn't erase a value stored earlier.
  if (head.iVipType == kRememberedVipType) StoreForUser("vip_type_", kRememberedVipType);
  Global::g_iTotalInfullNum = head.iTotalInfullNum;
  // What was recharged before today: a total of 5000 with 1200 from today leaves 3800 to be
  // divided.
  Global::g_iTodayInitInfullNum = (head.iTotalInfullNum - head.iDayInfullNum) / rules::kHundredths;
  Global::g_iInfullCount = head.iInfullCount;
  Global::g_iInfullBgId = head.iInfullBgId;
  Global::g_iFirstCrgeMoney = head.iFirstCrgeMoney;
  ZQ_LBGlobalParam::m_iCallCrgeFlag = head.iCallCrgeFlag;
  ZQ_LBGlobalParam::m_iGsVipMinCrge = head.iGsVipMinCrge;
  ZQ_InfullProfiles::g_MaxInfullNumOneDay = head.iMaxInfullNumOneDay;
  RestrictRechargeRows({head.iBuy15WGoldNum, head.iBuy49WGoldNum, head.iBuy99WGoldNum, head.iBuy164WGoldNum,
                        head.iBuy324WGoldNum, head.iBuy324WGoldNum});
}

void TakeSwitches(ZQ_LbPlayerNode& player, const Head& head) {
  // Any positive value switches this on, while the flags further down that compare with 1 accept
  // nothing else.
  player.m_bShowActivity = head.iShowActivity > 0;
  player.m_iShowThanksActivity = head.iShowThanksActivity;
  player.m_iMakeWishActivity = head.iMakeWishActivity;
  player.m_iShowFriendList = head.iShowFriendList;
  player.m_iShowMonthDailySign = head.iShowMonthDailySign;
  player.m_iShowMysteryShop = head.iShowMysteryShop;
  player.m_iShowQuestionnaire = head.iShowQuestionnaire;
  player.m_iShowOtherGame = head.iShowOtherGame;
  player.m_iOpenBetaTestIntro = head.iOpenBetaTestIntro;
  player.m_iLuckyLott = head.iLuckyLott;
  player.m_iLoginLott = head.iLoginLott;
  player.m_iSuperTask = head.iShowSuperTask;
  player.m_iVipLottTimes = -1;
  player.m_bShowEffLuckyAcitivity = player.m_bShowEffActivity = true;
  player.m_bShowEffTurnTable = player.m_bShowDorySpr = true;
  Global::g_iActivityCurState = head.iActivityCurState;
  Global::g_bLuckyActivity = head.iLuckyActivity == 1;
  Global::g_bNewLucky = head.iShowNewLucky == 1;
  Global::showNewPlayerActivity = head.iShowNewPlayerActivity;
}

void ResetDailyReminders() {
  for (const char* raised : {"ZQ_showVipTips", "Show_PT_Sign_", "Show_PT_New_Sign_"}) {
    Preferences::SetInt(UserKey(raised), 1);
  }
  // Clearing the kick-out count here makes its limit a daily one.
  for (const char* lowered : {kKickOutsKey, "Show_PT_Task_", "Have_Shown_Discount_Red_Dot_"}) {
    Preferences::SetInt(UserKey(lowered), 0);
  }
  welfare::BeginRedDots();
  // For an account still within its first days, a flag that was lowered earlier is raised again.
  // The assignment sets the global and the preference together.
  if (Global::iNeedShowNewPt == 0 && Global::g_iRegisterDays <= rules::kNewcomersDays) {
    Preferences::SetInt(UserKey("Show_PT_New_"), Global::iNeedShowNewPt = 1);
  }
}

void BeginTheDay(ZQ_LbPlayerNode& player, const Head& head) {
  player.m_iReceiveContinousLogin = head.iReceiveContinousLogin;
  // The stored count is one less than the server's, so 1 becomes 0.
  player.m_iContinousLoginDays = head.iContinousLoginDays - 1;
  player.m_iTodayFirstLogin = head.iTodayFirstLogin;
  player.m_iTodayFirstGameLogin = head.iTodayFirstGameLogin;
  player.m_bTaskTips = player.m_bTodayFirstGameReturnLobby = head.iTodayFirstGameLogin == 1;
  Log::Info("[FirstLogin] 是否今日首次登录={0}", player.m_iTodayFirstLogin);

  // TakeTimes must have run before this, as it sets the server date.
  const DateTime& today = Global::g_dtServer;
  Preferences::SetString(UserKey("LoginDate"), fmt::format("{}/{}/{}", today.year, today.month, today.day));
  // A missing key counts as 1. This has to be read before ResetDailyReminders, which tests the
  // global value.
  Global::iNeedShowNewPt = Preferences::GetInt(UserKey("Show_PT_New_"), 1);
  Global::iNeedShowTaskPt = Preferences::GetInt(UserKey("Show_PT_Task_"), 1);
  Global::iNeedShowWeekTaskPt = Preferences::GetInt(UserKey("Show_PT_Week_Task_"), 1);
  Global::iNeedNewSignPt = Preferences::GetInt(UserKey("Show_PT_New_Sign_"), 1);
  if (head.iTodayFirstGameLogin == 1) ResetDailyReminders();
  Preferences::Save();
}

void OnAuthenticationFailed(const Bytes& reply) {
  // With the flag lowered, the next successful reply runs the full setup again.
  Global::g_bAuthenSuccess = false;
  RemoveLoadingCover();
  // Any code but 0 is just logged here. A 0 means that the code reported success but the head
  // couldn't be read, or that the reply was too short even for the code.
  const int result = RecordReader(reply).TryRead<int32_t>().value_or(0);
  if (result != 0) return Log::Error("大厅认证失败！msg.sResult = {}", result);
  // The reply was cut, and no error block will tell the player.
  ZQ_AlertPanel::GetInstance()->DisplayExceptionExit("认证失败，请退出重进", "");
}

void ReportEntry() {
  PlatformAPI::ReportGameData();
  payments::ReportRole(kRoleEntersGame);
}

// Two blocks are the mediator's. Without one they are passed over.
void ReadLotteryBlock(const Bytes& reply, int& offset) {
  // At the end of the reply the mediator isn't called, so a cut reply can't make it replace what
  // it holds.
  if (offset >= std::ssize(reply)) return;
  if (const auto mediator = ZQ_LbMainMediator::Instance()) return mediator->HandleGetLottAwardInfoRes(reply, offset);
  // The block consists of two lists, and both must be passed for the next handler to start at the
  // right place.
  BlockReader block(reply, offset);
  block.List<LottAwardInfo>();
  block.List<LottAwardInfo>();
}

void ReadCarnivalBlock(const Bytes& reply, int& offset) {
  if (offset >= std::ssize(reply)) return;
  if (const auto mediator = ZQ_LbMainMediator::Instance()) return mediator->HandleGetCarnivalInfoRes(reply, offset);
  // Without the mediator a single number is skipped.
  BlockReader(reply, offset).Number();
}

const LobbyCommandRoutes kRoutes = {{ZQ_LbMsgType::USER_AUTHEN, &ZQ_LbMainCommand::HandleAuthenRes}};

}  // namespace

void ZQ_LbMainCommand::HandleAuthenRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const int64_t startMs = Clock::SteadyMs();
  ZQ_LBGlobalParam::m_iUserInfoStep = 0;
  ZQ_LBGlobalParam::USER_INFO_STEPS = 0;
  int offset = 0;
  const std::optional<Head> head = SuccessOf<Head>(pMsg, offset);
  if (!head) return OnAuthenticationFailed(pMsg);

  Preferences::SetInt("ZQ_Test_User_ID", Global::m_iUserId);
  Preferences::Save();
  // The key's presence is what counts, not its value.
  if (Preferences::HasKey(UserKey("ZQ_FIRSTBUYPROP_"))) Player().m_bFirstBuyProp = false;
  // A repeated success stops here: the state isn't taken over again, no blocks are read, and
  // neither the mediator nor the event is triggered. The lines above still run for it.
  if (std::exchange(Global::g_bAuthenSuccess, true)) return;

  // The order matters: BeginTheDay uses the registered days from TakeAccount and the server date
  // from TakeTimes.
  for (const auto step : {TakeAccount, TakeMeans, TakeLevels, TakeTimes, TakeRecharges, TakeSwitches, BeginTheDay}) {
    step(Player(), *head);
  }
  // The blocks come after the steps because some replace values from the head, such as the proxy
  // lists.
  ReadAuthenticationBlocks(pMsg, offset);
  if (const auto mediator = ZQ_LbMainMediator::Instance()) mediator->CallAuthenRes();
  ReportEntry();
  Log::Info("HandleAuthenRes: total time -> {}", Clock::SteadyMs() - startMs);
  EventUtils::Dispatch(EventTypes::S2C_HandleAuthenRes{});
}

// Reads the blocks in the order in which the server sends them.
void ZQ_LbMainCommand::ReadAuthenticationBlocks(const Bytes& reply, int offset) {
  using C = ZQ_LbMainCommand;
  // The offset is this method's own copy, passed by reference from reader to reader. A new block
  // has to be inserted exactly where the reply has it, or everything behind it is read from the
  // wrong place.
  ReadBlocks(*this, reply, offset,
             {&C::HandleExtraParams, &C::HandleGetEquipmentRes, &C::HandleGetPropInfoRes, &C::HandleGetServiceInfoRes,
              &C::HandleReceiveGiftRes, &C::HandleMailRecordRes, &C::HandleActivityInfoNotice});
  ReadLotteryBlock(reply, offset);
  ReadBlocks(*this, reply, offset,
             {&C::HandleQueryFishSkillRes, &C::HandleVVGameLobbyInfoRes, &C::HandleOstrelInfoRes,
              &C::HandleDravimoInfoRes, &C::HandleGetProxyInfoRes, &C::HandleGetTopFriendInfoRes});
  ReadCarnivalBlock(reply, offset);
  ReadBlocks(
      *this, reply, offset,
      {&C::HandleSmallGameRes, &C::HandleSmallGameServiceRes, &C::HandleCarinvalActivityDate, &C::HandleMonsterGameInfo,
       &C::HandleAdditionInfo, &C::HandlePropMatchServerInfo, &C::HandleGetNewerPackageInfoReq,
       &C::HandleLumioShareLottInfo, &C::HandleSmallGameNameInfo, &C::HandleOnSaleInfo, &C::HandleShopBuyItemInfo,
       &C::HandleGunActivityInfo, &C::HandleGetUserYinhInfo, &C::HandleGetWeekRewardInfo,
       &C::HandleGetSevenDayCeremonyRewardInfo, &C::HandlePrivilegeGiftInfo, &C::HandleCombineData});
  // The shop's block lies between the others and is read by its model, which continues the same
  // offset.
  ShopPanel_Model::HandleServerData(reply, offset);
  ReadBlocks(*this, reply, offset, {&C::HandleGetThreeDayCeremonyRewardInfo, &C::HandleGetCurEnergyInfo});
}
