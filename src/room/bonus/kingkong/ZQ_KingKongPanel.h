#pragma once

#include <map>

#include "net/records/room/WaitingKillRecords.h"
#include "room/bonus/QueuedGame.h"
#include "room/bonus/kingkong/KingKongAuction.h"

class ClipPlayer;
class SkeletonPlayer;
class UILabel;
class UISprite;

// The game of whoever kills the king kong: its hammer is auctioned, and the last price is the prize. It needs no press.
class ZQ_KingKongPanel : public QueuedGame<KillKingKongNoticeDef> {
 public:
  static constexpr int MAX_ITEM_NUM = KingKongAuction::kBidders;

  struct KingKongConfigInfo {
    int id = 0;
    std::string name;
    std::string loseStr;
    std::string winStr;
  };
  struct AuctioneerSpeakInfo {
    std::vector<std::string> bargainBeforeList;
    std::vector<std::string> specialAfterList;
    std::vector<std::string> closingAfterList;
    std::vector<std::string> otherStrList;
    std::vector<int> bargainBeforeIndex;  // the bargain lines that haven't been used yet
  };
  // A bidder's place at the table.
  struct Auction {
    Ref<ClipPlayer> itemAnim;
    Ref<GameObject> textAnim;  // the speech bubble
    Ref<UILabel> textLabel;
    Ref<UILabel> price_textLabel;
    Ref<GameObject> eff_select;
  };

  bool m_bStart = false;
  int m_iTotalBet = 0;
  int m_iShotBet = 0;
  int m_iMainId = 0;
  KingKongAuction auction;
  std::map<int, Auction> auctionsDic;
  std::map<int, KingKongConfigInfo> configInfoDic;
  AuctioneerSpeakInfo auctioneerSpeakInfo;
  int m_indexNow = -1;       // the bid that is shown
  float loadingTime = 2.5f;  // without a bid for so long, the auctioneer counts
  float loadingDiffTime = 0.01f;
  float loadingSpeed = 0;
  float showItemTime = 1.5f;  // the least between two bids
  int pmzLastIndex = 0;       // how far the auctioneer has counted

  Ref<UILabel> totalBet;
  Ref<UILabel> auctioneer_text;
  Ref<UISprite> loading_spr;
  Ref<ClipPlayer> panelAnim;
  Ref<ClipPlayer> hammer;
  Ref<GameObject> auctioneerBubble;
  Ref<SkeletonPlayer> calling;   // the auctioneer until the hammer falls
  Ref<SkeletonPlayer> striking;  // and from then on
  Ref<GameObject> eff_pmtx;

  void Start() override;
  void AddNotice(const KillKingKongNoticeDef& notice);
  void ShowPanel();
  void SpeakItem();
  void ShowItemText();
  void AuctioneerSpeakResult();
  void ReadyHidePanel();

 private:
  void StartGame(const KillKingKongNoticeDef& notice) override;
  void FindViews();
  void FindBidders();
  void ReadTables();  // ZQ_KingKongPanel_Lines.cpp
  void ResetViews();
  void Enter();
  void StartBids();

  const KingKongConfigInfo& Winner() const { return configInfoDic.at(auction.m_callList.back()); }
  void AwaitNextBid();
  void ShowBid();
  void HideBid();
  void ShowLine(int bidder, const std::string& line);
  void ShowSurprise();
  void CallAfterSurprise();

  void StartBar();
  void FillBar();
  void StopCounting();

  void Say(const std::string& line, double seconds);
  void FallSilent();
  std::string NextBargain();
  void RestAgain(const std::string& finished);

  void Close();
  void ShowWinner();
  void ShowLosers();
  void TellTable() const;
  void Pay();
};
