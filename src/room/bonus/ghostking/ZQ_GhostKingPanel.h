#pragma once

#include <array>
#include <memory>
#include <string>

#include "net/records/room/BonusGameRecords.h"
#include "room/bonus/QueuedGame.h"

class ClipPlayer;
class GhostCardItem;
class SpecialFishInfo;
class UILabel;
class UISprite;
class ZQ_GhostKing_LeftResultItem;
class ZQ_GhostKing_RightBetItem;

// One round, as the server has dealt it.
struct oneLevelDataStruct {
  int finalBet = 0;               // its multiple
  std::array<int, 5> betGroup{};  // what it might have been; the multiple is among them
  int fishIconIndex = 0;          // the winning card
  int lineConnectIndex = 0;       // how many of them, as an index of `ghost_cards::lineData`
};

// The game of whoever kills the ghost king: three or four rounds of sixteen cards. In each, a line of equal cards flies
// into the column of results, while a light runs down the multiples that the line may be worth. Then the player may buy
// further rounds, one by one, out of what has been won. The server deals all that counts; only the line's pattern and
// the other cards are chosen here.
class ZQ_GhostKingPanel : public QueuedGame<std::shared_ptr<SpecialFishInfo>> {
 public:
  static constexpr int CARD_ITEM_COUNT = 16;
  static constexpr int RESULT_ITEM_COUNT = 6;
  static constexpr int BET_ITEM_COUNT = 5;
  static constexpr int MAX_CARD_NUM = 12;
  static constexpr int MAX_ROUND = 6;
  static constexpr float Round_Gap_Time = 0.5f;
  static inline float BaoDianDelay = 0.5f;  // before a slot's last burst

  std::vector<FishExtraPlayNotice> mExtraPlayPanelList;  // the offers whose games haven't begun
  std::shared_ptr<SpecialFishInfo> mSpecialFishInfo;     // the kill that is being played
  FishExtraPlayNotice mExtraPlayNoticeInfo;              // its offer of further rounds, if there is one:
  bool mIsCanActiveExtraBet = false;
  int mCurPlayExtraRoundNeedBet = 0;  // what a further round costs

  std::vector<oneLevelDataStruct> m_levelDatas;
  int m_curGameRoundTimes = 0;                 // the rounds of the game itself
  oneLevelDataStruct m_extraBetPlayLevelData;  // the round that was bought; without one its multiple is -1
  FishExtraPlayRes mExtraPlayRoundInfo;
  oneLevelDataStruct m_curLevelData;
  int gunShotBet = 0;
  int totalBet = 0;
  int m_iTotalBetBeforeBet = 0;  // at the end of the game's own rounds

  int curRoundIndex = 0;  // and that of its slot
  int curRoundCardId = 0;
  int curRoundLineType = 0;
  int curRoundBet = 0;
  std::array<int, CARD_ITEM_COUNT> arrShowCardId{};
  int lineCardCount = 0;
  int lineTypeIndex = 0;    // the pattern of the line
  int mICardFlyAniNum = 0;  // cards that are still in the air

  std::vector<std::shared_ptr<GhostCardItem>> m_lisCardItem;
  std::vector<std::shared_ptr<ZQ_GhostKing_LeftResultItem>> m_lisLeftResultItem;
  std::vector<std::shared_ptr<ZQ_GhostKing_RightBetItem>> m_lisRightBetItem;
  std::vector<Ref<GameObject>> m_lisCardSelectedEff;  // by card

  Ref<UILabel> m_labTotalBet;
  Ref<GameObject> m_goTotalBetEffBomb;
  Ref<GameObject> m_goTotalBetEffCircle;
  Ref<GameObject> m_cardSelectedEffRoot;
  Ref<GameObject> m_lineFrame;  // outlines the line
  Ref<GameObject> m_goEffGrandSlam;
  Ref<UISprite> m_sprGrandSlamCard;
  Ref<UILabel> m_labSelectedNum;
  Ref<UILabel> m_labSelectedBet;
  Ref<UISprite> m_sprSelectedCard;
  Ref<GameObject> m_goSelectedEffLight;
  Ref<GameObject> m_goSelectedEffBomb;
  Ref<GameObject> m_goLeftItemNode;
  Ref<GameObject> m_nextRoundTips;
  Ref<GameObject> m_transEffPanelMask;
  Ref<ClipPlayer> m_aniShake;

  static std::string PictureOf(int cardId) { return fmt::format("ghost_card_{}", cardId); }

  void Awake() override { InitBase(); }
  void InitBase();

  // The kill and its offer
  void AddNotice(std::shared_ptr<SpecialFishInfo> specialFishInfo);
  void AddExtraPlayNotice(FishExtraPlayNotice extraPlayNotice);
  void parseBasicPlayInfo();
  static int GetFishIconIndexByInfo(int kindIndex, int fishBaseBetValue);
  static int GetLineTypeByInfo(int kindIndex, int LineBaseBetValue);
  void UpdateBetPlayTips();
  void OnShowPanel();
  void Reset(bool all);

  // A round
  Routine HandleOneRound();
  void ParseCurRoundData();
  void GetCardShowLineTypeData();
  void HandleFlipResult();
  Routine HandleGrandSlam();
  Routine HandleNormal();
  Routine PlayTrail();
  void UpdateCardFlyAniNum(int t);
  Routine StartSelectBet();
  // The number of steps, and the seconds of each.
  std::array<float, 2> CalculateBetSelectTimes(int selectedIndex) const;
  void FirstBetShowUpEff();

  // Further rounds
  void GameReq(bool isContinue);
  void SendCureBetPlayReq();
  void SetExtraPlayBetRoundInfo(FishExtraPlayRes tRes);
  void ContinueGame();
  void ParseOneBetPlayRoundInfo();
  void ClearExtraBetPlayLevelData();

  void GameOver();

 protected:
  void StartGame(const std::shared_ptr<SpecialFishInfo>& notice) override;

 private:
  using Step = void (ZQ_GhostKingPanel::*)();
  void After(float seconds, Step step);

  void FindEffects(GameObject& root);
  void MakeCards(GameObject& root);
  void MakeSlots();
  void MakeBets(GameObject& root);

  void TakeOffer();
  void PayWithoutGame();
  void BeginRound();
  bool IsWinning(int card) const { return arrShowCardId[card] == curRoundCardId; }
  void LaunchCards();
  void LandCard(int card, int place);
  bool HaveCardsLanded() const { return mICardFlyAniNum < 1; }
  void EndRound();
  void ShowTotal() const;
  void ShowBurstOfTotal();
  void ShowFrameOfTotal();

  void OfferRound();
  void OpenOffer();
  void PressOffer(GameObject& words);
  bool AnswersOffer() const;
  void SettleLateRound() const;

  void ShowReward();
  void EndGame();

  Ref<GameObject> selected_;  // the light on the multiples
  bool isOfferOpen_ = false;  // a slot counts down
};
