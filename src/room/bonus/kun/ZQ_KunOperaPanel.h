#pragma once

#include <array>
#include <deque>
#include <map>
#include <vector>

#include "data/fishdata/ZQ_KunOperaData.h"
#include "net/records/room/WaitingKillRecords.h"
#include "room/bonus/QueuedGame.h"

class ClipPlayer;
class ScaleTween;
class UILabel;

struct KunOperaKill {
  KillKunOperaNoticeDef notice;
  int iShotBet = 0;
};

// The game of whoever kills the opera's whale: a frame runs round a ring of multiples and stops on each that was won,
// and at last on the cell without one. It needs no press. The server names the multiples; which of the cells that show
// one is hit is drawn here.
class ZQ_KunOperaPanel : public QueuedGame<KunOperaKill> {
 public:
  static constexpr int kCells = 18;
  static constexpr int BEGIN_INDEX = kCells - 1;

  struct Run {
    int steps = 0;
    int bet = 0;  // 0 for the one that ends the game
  };

  // The multiple of a cell, which flies to the total.
  struct BetItem {
    Ref<GameObject> item;
    Vec3 home{0};
    Ref<ScaleTween> growth;  // may be missing, like the next
    Ref<GameObject> shadow;
  };

  KunOperaKill kill;  // that is being played
  ZQ_KunOperaData kunOperaData;

  std::deque<Run> runs;           // still to come
  int curSelectIndex = 0;         // steps of the moving frame, which stands on this cell modulo their number
  int targetIndex = 0;            // at which it stops
  std::vector<int> listSelected;  // the cells that were hit, which no longer flash

  Ref<UILabel> totalBet;
  int m_iShowTotalBet = 0;
  std::array<BetItem, kCells> betItems;
  std::array<Ref<ClipPlayer>, kCells> listKuang;  // the frames of the cells
  Ref<GameObject> tranKuangMove;
  std::map<int, Vec3> listBombPoints;  // the places in the legend, by multiple
  Ref<GameObject> effTotalBet1;
  Ref<GameObject> effTotalBet2;
  Ref<GameObject> effBomb;
  std::array<Ref<GameObject>, 4> listEffFire;

  void Start() override;
  void AddNotice(const KillKunOperaNoticeDef& notice, int iShotBet);
  void ShowPanel();
  void HidePanel();

 private:
  void StartGame(const KunOperaKill& next) override;
  void FindCells();
  void FindLegend();
  void FindEffects();
  void ResetViews();

  void PlanRuns();
  bool PlanRunTo(int bet, int& cell);

  Routine PlayGame();
  void BeginRoller(const Run& run);
  void StepFrame();
  void StopFrame();
  void Raise(const BetItem& hit) const;
  void ShowInLegend(int bet) const;
  void FlyToTotal(const BetItem& hit) const;
  void Land(const BetItem& hit) const;
  void CountUp(int bet);
  void ShowCount(float value);
  void EndCount();
  void HideFrames() const;
  void Close();

  int CurrentCell() const { return curSelectIndex % kCells; }
};
