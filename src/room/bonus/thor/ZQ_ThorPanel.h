#pragma once

#include <map>
#include <memory>

#include "ui/framework/BasePanelNew.h"

class BetCount;
class Chess;
class LifeCount;
class ScaleTween;
class UILabel;
class UISprite;

// The game of whoever kills the thunder god: at each of up to eight levels the player picks a side, some of ten coins
// turn out to be worth the level's value, and skulls take his three lives. The coins add up to the prize, which the
// server has drawn; the side decides only their colour.
class ZQ_ThorPanel : public BasePanelNew {
 public:
  static constexpr int blueType = 1;
  static constexpr int redType = 2;
  static constexpr int kAttack = 3;
  static constexpr int kPieces = 10;
  static constexpr int kLives = 3;
  static constexpr int timeing = 10;  // seconds to pick a side
  static constexpr Vec3 betSelectStarPos{-4, -558, 0};

  Ref<UISprite> blueBtn;
  Ref<UISprite> redBtn;
  Ref<UISprite> betSelect;  // marks the level
  Ref<UILabel> secondLab;
  Ref<UILabel> betLab;  // the total so far

  int m_iTotalBet = 0;
  int m_iShotBet = 0;
  int m_iDisplayPos = 0;
  int m_iFishType = 0;
  std::vector<int> betNumList{20, 30, 50, 80, 100, 200, 500, 1000};  // by level
  std::map<int, int> cheesStatus;                                    // by level, the coins of value
  std::map<int, int> attackStatus;                                   // and the skulls
  int nowLev = 0;
  int nowBet = 0;
  int nowTime = timeing;
  int liftLeft = kLives;
  int leftCount = 0;  // bolts so far
  bool ifCanClick = false;
  int random = 0;  // the side that is picked for who doesn't

  std::vector<std::shared_ptr<Chess>> chessList;
  std::vector<std::shared_ptr<BetCount>> betList;
  std::vector<std::shared_ptr<LifeCount>> liftList;

  void Start() override;
  void OnClick(GameObject& pressed) override;
  void GetAward(int gold, int shotBet, int displayPos, int fishType);
  void ShowThorPanel();
  void Init();
  void GetCheesStatus();
  void setAttackCheesStatusIndex();

  void StartGame();
  void CountDown();
  void StartFlipChess(int type);
  void setChessType(int type, int count);
  void FlipChess();
  void PlayBetFlyEff();
  void BetLabEff();
  void PlayLabEff();

  void AddBet();
  void PlayAttackEff();
  void BeAttacked();
  void BetSelectSlide();
  void closePanel();
  void broadCast();
  void close();

 private:
  void FindPieces();
  void CoverPieces();
  void ShowSeconds();
  void TurnPiece(Chess& piece, int placedType) const;
  void ShrinkChosenButton();
  void BeginNextLevel();
  int SkullsOfLevel() const;

  Ref<GameObject> lev2_;
  Ref<GameObject> lev3_;
  Ref<GameObject> labEff_;
  Ref<GameObject> selectEffect_;
  Ref<ScaleTween> chooseTweenScale_;
  bool unpaid_ = false;
};
