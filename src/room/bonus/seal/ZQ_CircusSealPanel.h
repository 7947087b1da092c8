#pragma once

#include <array>
#include <map>
#include <memory>

#include "room/bonus/QueuedGame.h"

class ClipPlayer;
class SpecialFishInfo;
class UILabel;
class UIWidget;

// The game of whoever kills the circus seal: it juggles five numbered balls, and heads one of them at the coins, which
// are multiplied by its number. It needs no press. The server gives the prize; only the numbers are chosen here.
class ZQ_CircusSealPanel : public QueuedGame<std::shared_ptr<SpecialFishInfo>> {
 public:
  using BallNumbers = std::array<int, 4>;

  std::shared_ptr<SpecialFishInfo> mSpecialFishInfo;  // the kill that is being played
  int m_iDisPlayPos = 0;
  int m_iFishType = 0;
  std::vector<Action> CallBack;                               // each is called once, at the end of a show
  std::map<int, std::array<BallNumbers, 4>> numberCacheDict;  // by the final ball, what the others may be
  int m_finalBallNum = 1;
  int m_curBasicBet = 100;  // the prize is this times the final ball
  BallNumbers m_numList{};

  void Start() override;
  void AddNotice(std::shared_ptr<SpecialFishInfo> specialFishInfo);
  void DeathCallBack(int playerPos, int fishType);
  void AddCallBack(Action dd);

 protected:
  void StartGame(const std::shared_ptr<SpecialFishInfo>& notice) override;

 private:
  void ChooseBalls();
  void LabelBalls();
  void ShowPanel();
  Routine PlayAct();
  void RaiseCoins();
  void Leave();
  void Vanish();
  void End();
  void ResetViews();

  Ref<UIWidget> root_;
  Vec3 mOriginPos{0};
  Ref<ClipPlayer> seal_;
  Ref<ClipPlayer> clips_;
  Ref<UILabel> coins_;
  std::vector<Ref<GameObject>> stage_;  // what shows only while a game runs
};
