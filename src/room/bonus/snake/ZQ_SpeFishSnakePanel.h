#pragma once

#include <array>
#include <deque>

#include "engine/core/Random.h"
#include "net/records/room/WaitingKillRecords.h"
#include "room/bonus/QueuedGame.h"
#include "room/bonus/snake/SnakeBoard.h"

class ClipPlayer;
class LabaMechine;
class SkeletonPlayer;
class UIButton;
class UILabel;
class UISprite;

struct FlySnakeKill {
  FlySnakeNoticeDef notice;
  int64_t shotBet = 0;
  int64_t totalBet = 0;
};

// The board game of whoever kills the fly snake. A reel gives the rolls, and the boxes on which the piece stops add up
// to the prize. The player only starts it, or it starts by itself.
class ZQ_SpeFishSnakePanel : public QueuedGame<FlySnakeKill> {
 public:
  enum Box_Type : int { Normal, Advance, Golden };
  static constexpr int kBoxTypes = 3;

  struct Cell {
    Ref<GameObject> place;
    Ref<ClipPlayer> landing;
    Ref<GameObject> glow;  // "eff_num_lab_glow"
    Ref<UISprite> box;     // "treasure_spr", if it has one
  };

  FlySnakeKill kill;  // that is being played for
  bool m_bStart = false;
  std::vector<Cell> cells;

  // The rolls
  int m_iMaxCount = 0;      // left
  int m_iCurTotalStep = 0;  // the cell of the piece, or that which it is heading for
  int pieceCell = 0;        // where it is
  snake_board::Rolls m_randomPaths;
  bool m_bIsPress = false;
  bool m_bAllowLaba = true;
  bool m_bMoveEnd = true;
  bool m_bSlide = false;  // it has just taken a ladder or a snake
  int m_iJumpIndex = 0;
  int m_iCurCellIndex = 0;    // whose landing is played next
  bool m_bSnakeFire = false;  // which delays the next roll
  bool m_bDisplayBox = false;
  std::deque<Ref<GameObject>> m_cellsFlickObj;  // glows that go out one by one

  // The boxes
  int m_iGetBoxCnt = 0;
  Box_Type box_type = Normal;
  std::vector<int> m_upDownBets;  // by which the boxes differ from their share; together they are 0
  int m_iCurTotalBet = 0;         // in the last box
  int m_iLastTotalPoints = 0;
  int m_iCurTotalPoints = 0;

  std::shared_ptr<LabaMechine> m_laba;
  Ref<UIButton> start_btn;
  Ref<UILabel> remain_times_lab;
  Ref<UILabel> times_num_lab;
  Ref<UILabel> result_num_lab;
  Ref<GameObject> chess;
  Ref<GameObject> chess_spr;
  Ref<GameObject> scale_obj;
  Ref<SkeletonPlayer> snakeHead;
  std::array<Ref<SkeletonPlayer>, kBoxTypes> resultBoxes;

  void Start() override;
  void OnClick(GameObject& pressed) override;
  void AddNotice(const FlySnakeNoticeDef& notice, int64_t shotBet, int64_t iTotalBet);
  void ShowPanel();
  // For scripts: notes the volume of the music, and begins by itself after two seconds.
  void Display();

  void InitSmokeTail();
  void RefreshLottPanel();
  void SetBtnEnable(bool enabled);
  void PlayChess();
  void DelayPlayChess();
  void MoveOnce();
  void DelayMove();
  void UpdateBet();
  Routine DelayMoveByCell();
  void MoveByCell();
  void PlayCellAnim();
  void AniMoveToTarget(int jump);
  void ShowChess();
  void SetChessRotate(int iTotalStep, bool bReachTarget, float iZ = 0);
  void SnakeHeadEff();
  void SnakeFireEff();
  void SnakeEyeEff();

  // So many boxes will be opened.
  int GetBoxCnt() const;
  std::vector<int> GetUpdownCoinList(int iGetBoxCnt);
  int GetUpDownRandom(int iMin, int iMax);
  void OpenBox(int iOffsetIndex);
  void OpenJumpBox();
  void HideHalo();
  void DelayDisplayResultBet();
  void StartNumEff(int iStartPoints, int iEndPoints);
  void OnNumEffUpdate(float value);
  void OnNumEffEnd();
  void BetTxtScaleEff();
  void ResetBoxSkeletonState();
  void ResetBoxSpr();

  void HidePanel();
  void RefreshData();

 private:
  void StartGame(const FlySnakeKill& next) override;
  void FindCells();
  Ref<GameObject> Part(const std::string& path) const;
  void ResetGame();
  void ResetViews();
  void ShowRemaining() const;
  void ShowScrollFires(bool shown) const;
  void ShowSparks();
  void ShowHeadLights(bool shown) const;
  void HideJumps() const;
  void PutOutOldestGlow();
  void GlowOf(int cell, bool loops) const;
  void Land(int cell);
  void ClimbTo(int goal, float seconds);
  void FallTo(int goal);
  void ReachGoal();
  void GlowAtGoal();
  Vec3 StandingOn(int cell) const;
};
