#pragma once

#include "net/records/room/WaitingKillRecords.h"
#include "room/bonus/QueuedGame.h"
#include "room/bonus/robot/BombPrize.h"

class ClipPlayer;
class UILabel;

// The game of whoever kills the robot: five bombs, of which one cuts the red or the blue wire. Each that is defused
// shows a piece of the prize, and the first that isn't sets off all others. The player's choice changes nothing.
class ZQ_BombDisposalPanelNew : public QueuedGame<RobotFishNoticeDef> {
 public:
  static constexpr int kBombs = BombPrize::kBombs;
  static constexpr int kFinalBomb = kBombs - 1;

  bool m_bHaveStarted = false;
  RobotFishNoticeDef kill;  // that is being played
  int m_iTotalBet = 0;
  BombPrize prize;
  int m_iCurrentBombIndex = 0;
  int m_iBombCounter = 0;  // bombs defused so far
  bool m_bCutRedLine = false;
  int m_iTimeToHidePanel = 6;
  int m_iChargeCounter = 0;  // battery cells lit so far
  std::array<Vec3, kBombs> bombPos{Vec3(-255.5f, 7.3f, 0), Vec3(255.5f, 7.3f, 0), Vec3(-255.5f, -140, 0),
                                   Vec3(255.5f, -140, 0), Vec3(5.6f, -29.7f, 0)};
  Vec3 highLightOffset{-255.5f, -7.3f, 0};
  std::array<Ref<GameObject>, kBombs> m_arrAllBombs;

  Ref<GameObject> redButton;
  Ref<GameObject> blueButton;
  Ref<UILabel> titleNumLab;
  Ref<UILabel> tipText;
  Ref<UILabel> countDownLab;
  Ref<ClipPlayer> panelAnim;

  void Start() override;
  void OnClick(GameObject& pressed) override;
  void AddNotice(const RobotFishNoticeDef& notice);
  void ShowPanel();
  void ClickRedButton();
  void ClickBlueButton();

  void AutoCut();
  void CountDown();
  void HideOriginalLine();
  void CutSuccess();
  void CutFailed();
  void EnableButtons();
  void ExplodeAll();
  void ChangeScoreScale();
  void ShowFinalScoreEff();
  void ShowBatteryEffect();
  void CounterEffect();
  void PlayChargeLoopSound();
  void HidePanel();
  void PlayDisapearEffect();
  void RealHideThePanel();

 private:
  void StartGame(const RobotFishNoticeDef& notice) override;
  void MakeBombs();

  Ref<GameObject> Effect(const std::string& path) const { return gameObject->Find(path); }
  GameObject& Bomb() const { return *m_arrAllBombs[m_iCurrentBombIndex]; }
  static void ShowWires(GameObject& bomb, bool shown);
  static void Explode(GameObject& bomb);
  void HighlightNextBomb();
  void StartClock(double firstSecond, double firstTick);
  void StartTicking();
  void StopClock();
  void SetButtonsEnabled(bool enabled);
  void Cut(bool red);
  void RollTo(int number, float seconds);
  void ShowLevelOf(int number);
  void ShowPieceOfFinalBomb(int piece);
  void ShowPieceOfBomb(int piece);
  void CleanUp();
  void ResetBomb(int index);
};
