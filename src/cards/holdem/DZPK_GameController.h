#pragma once

#include <optional>

#include "app/MonoSingleton.h"
#include "cards/holdem/DZPK_GameUIMediator.h"
#include "cards/holdem/DZPK_IAniEvent.h"

class DZPK_AniClock;
class DZPK_AniYinher;
class DZPK_AvatarPanel;
class DZPK_BaseCard;
class DZPK_CardSpriteMgr;

// The Hold'em table: its seats, the own bets, the course of a hand on the screen, and the link that must last through
// it. Whatever takes an `iTablePos` counts positions on the screen, where the own player has `dzpk::kOwnPos`.
class DZPK_GameController : public MonoSingleton<DZPK_GameController>,
                            public DZPK_IAniEvent,
                            public DZPK_IHeadAnimEvent {
 public:
  enum YINH_ANIM_ID {
    ID_B_ACT_NORMAL,
    ID_B_ACT_START_CHIP,
    ID_B_ACT_END_CHIP,
    ID_B_ACT_DEAR_CARD,
    ID_B_ACT_LOOKCARD,
    ID_B_ACT_CLEANTABLE,
    ID_B_ACT_OK_CALL,
    ID_B_ACT_MAX,
  };
  enum PLAYER_ANIM_ID {
    ID_P_ACT_NORMAL,
    ID_P_ACT_CHIP,
    ID_P_ACT_PASS,
    ID_P_ACT_COLLECT_CHIP,
    ID_P_ACT_THROW_CARD,
    ID_P_ACT_SEE_CARD,
    ID_P_ACT_MAX,
  };
  enum TIME_ID_TYPE {
    TIME_ID_SHOW_RESULTDLG,
    TIME_ID_RESULT_FLY_CHIP,
    TIME_ID_ENTER_BACK,
    TIME_ID_ENTER_FORE,
    TIME_ID_CARD_TYPE,
    TIME_ID_BASE_DEALY,
    TIME_ID_DEAL_BASE_DEALY,
    TIME_ID_BULL_DEALY,
  };
  enum DLG_ID_TYPE { DLG_ID_RESULT = 100, DLG_ID_PEIPAI = 101 };
  enum ConnectStatus : uint8_t { kNothingPending, kLost, kReconnectDue };

  std::shared_ptr<DZPK_BaseCard> m_pBaseCard;  // the community cards
  Ref<DZPK_AniYinher> m_yinhSkeletonAnim;
  dzpk::PerSeat<KXDZPlayerInfoDef> m_arrPlayerInfo{};
  dzpk::PerHand<std::shared_ptr<DZPK_CardSpriteMgr>> m_arrHandCard;
  dzpk::PerSeat<Ref<DZPK_AvatarPanel>> m_arrAvatarPanel;  // each from the first player who sits there
  bool m_bStarPlayLimitMsg = false;                       // has been shown
  bool m_bGetAgainLoginRes = false;
  bool m_bOpenRule = false;
  RoutineHandle c;  // refreshes the heads

  // The link. Times are whole seconds since the start of the program.
  bool m_bLinkServer = false;  // and authenticated
  bool m_bOffLine = false;
  bool m_bBeKick = false;
  int m_offlineTime = 0;  // of the last loss
  uint8_t m_cConnectStatus = kNothingPending;
  bool m_bConnectDirty = true;  // an authentication closes the dialog
  int m_iCenterServerId = 0;
  bool m_bGamePause = false;
  int m_CurTime = 0;  // of the last pause

  // A recharge.
  bool m_bOpenBBBY = false;           // the shop is open
  bool m_bIsPPPYing = false;          // a payment is under way
  bool m_bPPPYHomeReconnect = false;  // the player was long away for it, so the link is made anew
  bool m_bPPPYHomeAuthSuc = false;    // and stands
  bool m_bRefreshUserInfo = false;
  RoutineHandle coPPPY;

  // Only scripts use these.
  int m_iChargingState = 0;
  RoutineHandle coRefreshUser;
  int m_lastMoney = 0;
  int m_lastSecondMoney = 0;
  int m_lastInfullNum = 0;
  bool m_bRefreshMoney = false;

  // Setting up
  void LaunchGame();
  void LoadPrefab();
  void InitLayer();
  // A hidden instance of the template `path` + "_prefab" with a `T`, under the main panel.
  template <class T>
  void LoadItem(Ref<GameObject>& obj, const std::string& path, int iZ) {
    obj = LoadHidden(path, iZ);
    obj->GetOrAdd<T>();
  }

  // Each gives its panel, which it makes and binds at the first call. The start-up makes the main panel.
  Ref<DZPK_StickyPanel> InitStickyPanel();
  Ref<DZPK_PendingPanel> InitPendingPanel();
  Ref<DZPK_CommonDlgPanel> InitCommonDlgPanel();
  Ref<DZPK_GameResultPanel> InitResultPanel();
  Ref<DZPK_GameRulePanel> InitRulePanel();
  Ref<DZPK_MainGamePanel> InitMainGamePanel();
  Ref<DZPK_TopPanel> InitTopPanel();
  Ref<DZPK_BulletinPanel> InitBulletinPanel();
  Ref<DZPK_PeiPaiPanel> InitPeipaiPanel();
  Ref<DZPK_MusicSetPanel> InitMusicPanel();  // and shows it
  // The common dialog, open and waiting for its `ShowMsg`.
  Ref<DZPK_CommonDlgPanel> OpenDialog();

  // Seats
  bool IsOccupied(int iTablePos) const { return m_arrPlayerInfo.at(iTablePos).iUserID > 0; }
  bool IsInState(int iTablePos, dzpk::PlayerState state) const {
    return IsOccupied(iTablePos) && m_arrPlayerInfo[iTablePos].cStatus == state;
  }
  int PositionOfUser(int userId) const;
  void PlayerSitDown(const KXDZPlayerInfoDef& playerInfo);
  static void CopyPlayerData(KXDZPlayerInfoDef& destInfo, const KXDZPlayerInfoDef& srcInfo) { destInfo = srcInfo; }
  // Takes a seat of the server.
  void PlayerLeave(int iTableNumEtra);
  void Vacate(int iTablePos);
  void SetAvatarVisible(int iTablePos, bool bVisible);
  void ShowUserNickName(int iTablePos, bool bShow);
  void ShowState(int iTablePos);
  void FrushUserMoney(int iTablePos, int iMoney);
  void FrushUserMoney(const KXDZPlayerInfoDef& playerInfo);
  // The seat's gold, less what it has on the table.
  void ShowGoldLeft(int iTablePos);
  Routine CallBackUpdateIcon(float dt);
  void OnShowIconTimer();

  // The own bets. Each is shown at once, and the server's notice of it is ignored.
  int GetMaxBetOneValue() const;
  void SendBetPointOne(int iBetPoint);
  void SendBetPointTwo(int iBetTimes);
  void SendBetPointThree(int iBetTimes);
  void SendBetPointFour(int iBetTimes);
  void SendPeiPaiReq(const KXDZPeiReqMsgDef& msgReq);
  // Flies the chips of any seat's first bet and side bet to their piles.
  void PutFirstBet(int iTablePos, int amount);
  // The type of the own hand so far; -1 before the community cards, and for any other position.
  int JudgeCardType(int iTablePos) const;

  // The clocks of a betting round
  void StopClock(int iTablePos);
  void CallBackAniClockEnd(DZPK_AniClock* obj);
  void CallBackTimeOut(int iTablePos);

  // The course of a hand
  void CallBackAniStartDemandEnd() override;
  void CallBackAniStopDemandEnd(const Bytes& szMsg) override;
  void CallBackDearFlyCardEnd(int iTablePos, int iCardPos, int iCardIndex) override;
  void CallBackBaseCardEnd(int iTablePos) override;
  void CallBackChipResultAnimEnd(const dzpk::PerSeat<bool>& bHasGetChip) override;
  // Flies a seat's chips to their piles.
  void LayChips(int iTablePos);
  void ThrowCards(int iTablePos);
  // Tells whether the hand is in one of the rounds two to four.
  bool OpenRaiseRound();
  static void BankerSays(const std::string& clip);
  // The three sequences that a message starts, once it is in the table's model.
  void DealHoleCards();
  void DealCommunityCards(int count);
  void StartShowdown();
  // The next position after that place of the serving order; each moves the table's `m_iDealCardIndex` on to it.
  int GetNextDealPos(int iDealIndex);
  int GetNextBaseCard(int iBaseIndex);
  void OnTimer(uint32_t iTimerID);

  // Only scripts raise these. Each animation acts at one of its frames.
  void OnYinhAnimEventFrame(int iAnimID, int iFrameIndex, int iLastLoop, int iData1, int iData2) override;
  void OnYinhAnimEventEnd(int iAnimID) override;
  void OnPlayerAnimEventFrame(int iPlayerID, int iTablePos, int iAnimID, int iFrameIndex, int iLastLoop) override;
  void OnPlayerAnimEventEnd(int iPlayerID, int iTablePos, int iAnimID) override {}

  // Buttons
  void OnBtnReady();
  void OnBtnChangeTable();
  void OnBtnGameRule();
  void OnBtnHelp();
  void OnBtnBBBYMoney();
  void CallBackGameExit();
  void OnBtnQuit();

  // The link
  void NoteLinkLost();
  void NoteAuthenticated();
  void Reconnect();
  bool CheckSocketOk();
  void CleanSocket(bool bCallBack) {}
  void SetIsLinkServer(bool bLink) { m_bLinkServer = bLink; }
  void SetCenterServerID(int iCenterServerId) { m_iCenterServerId = iCenterServerId; }
  void CopyDataFromLobby() {}
  Routine InfullArchive();
  void OnRefreshUserPoll();
  Routine LockMsgTimer(float lockTime);

  // Leaving
  // Shows why the visit ends, and quits when that is confirmed or after so long.
  void Dismiss(const std::string& reason, int seconds);
  void QuitGame();
  // Deletes all that would outlast the scene, this controller too.
  static void CleanUp();
  Routine DelayQuit(Action callback);

  // Whether the text has a printable ASCII character that is no letter and no digit.
  static bool JudgeStrLegal(const std::string& strSrc);

  void OnApplicationPause(bool paused) override;
  void OnDestroy() override;

 private:
  void Update() override;
  static Ref<GameObject> LoadHidden(const std::string& path, int z);

  int FreePositionFor(int userId) const;
  void ShowAvatar(int pos);
  void ShowHead(int pos);

  void SendRaise(int type, int times);
  void StartClocks(dzpk::PlayerState asked);

  void StartTimer(TIME_ID_TYPE id, int milliseconds);
  bool AwaitsCards(int pos) const;
  void DealNextHoleCard();
  void DealCommunityCard();
  void DealCard(int target, int cardIndex);
  void LandHoleCard(int pos, int cardIndex);
  void LandCommunityCard();
  void EndDeal();

  void TurnNextHand();
  void TurnPlayerHand(int pos);
  void TurnBankerHand();
  void LayFaceUp(int pos);
  void RaiseBestFive(int pos);
  void ShowHandType(int pos, int speakerHead);
  void ShowBankerSummary();
  void FlyResultChips();
  void ClearTable();
  void AwaitResultPanel();
  void ShowResult();

  void WatchLink();
  void GiveUpOnLink();
  void OnResumedLate();
  void StartArchive();
  void RefreshAfterPayment();
  void OnShopClosed();

  std::optional<double> lostSince_;  // the first loss of the present trouble
  double nextAttempt_ = 0;
  double nextRefresh_ = 0;  // of the gold that has been paid for
  bool dismissed_ = false;  // the dialog that ends the visit is up
};

namespace dzpk {

inline DZPK_GameController& Controller() { return DZPK_GameController::GetInstance(); }

}  // namespace dzpk
