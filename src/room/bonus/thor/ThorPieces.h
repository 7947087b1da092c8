#pragma once

#include "engine/core/Object.h"

class ClipPlayer;
class GameObject;
class UILabel;
class UISprite;

// What the thunder god's board is made of (`ZQ_ThorPanel`).

// A coin that turns to one of its faces, and then shows what it is worth.
class Chess : public Object {
 public:
  Ref<GameObject> chessObj;
  Ref<GameObject> cheesFlipControl;
  Ref<GameObject> cheesFlipEff;
  Ref<UILabel> cheesBetLab;
  Ref<GameObject> chessAttactEff;  // the bolt of a skull
  Ref<GameObject> chessBetFlyEff;  // the trail of its value
  Ref<ClipPlayer> animator;
  int chessType = 0;
  int betNum = 0;  // what it has yet to show

  void Init(GameObject& obj);
  void ChessInitStatus();  // face down
  void ChessFlipBlue(int bet);
  void ChessFlipRed(int bet);
  void ChessFlipUnNow();  // a skull
  void setChessType(int type);
  // Shows its value, or hides the label if it has none.
  void setCheesBet();

 private:
  void FlipToValue(const char* clip, int bet);
  void ShowFlipEffect(const char* shown, const char* hidden);
};

// A level's worth beside the board.
class BetCount : public Object {
 public:
  Ref<GameObject> betCountObj;

  void Init(GameObject& object);
  void InitBetCountStatus();
};

// A light that stands for a life.
class LifeCount : public Object {
 public:
  Ref<GameObject> lifeCountObj;
  Ref<GameObject> lifeCountEff;  // while it is spent
  Ref<UISprite> lifeNormalSpr;

  void Init(GameObject& object);
  void GetLife();
  void ReduceLife();
};
