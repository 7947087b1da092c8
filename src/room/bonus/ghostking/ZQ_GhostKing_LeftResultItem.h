#pragma once

#include "engine/core/Callback.h"
#include "engine/core/ListenerList.h"
#include "engine/core/Object.h"

class GameObject;
class UILabel;
class UISprite;

// A slot of the result column of the ghost king's game (`ZQ_GhostKingPanel`): it is locked, or counts down the offer of
// another round, or collects the cards of a round and then shows what they are worth.
class ZQ_GhostKing_LeftResultItem : public Object {
 public:
  Ref<GameObject> go;
  Ref<GameObject> golockNode;
  Ref<GameObject> goCdNode;  // buys the round when it is pressed
  Ref<UILabel> labCd;
  Ref<GameObject> goEffUnlock;
  Ref<GameObject> goCardNode;
  Ref<GameObject> goCardRefreshNode;
  Ref<UISprite> sprCard;
  Ref<UILabel> labNum;
  Ref<UILabel> labBet;
  Ref<UISprite> sprPro;
  Ref<GameObject> goEffPro;
  Ref<GameObject> goEffBomb;
  Ref<GameObject> goEffBombEnd;

  Callback<void(bool)> OnCallback;  // whether the player buys the round, or has let its time run out
  int bet = 0;
  int cardNum = 0;
  int eventId = 0;              // the countdown
  int internetCheckEvent = -1;  // waits for the server's answer
  Event<> mEventCardShowUp;     // all cards are there
  bool m_lockBtn = false;

  void Init(GameObject& obj, Callback<void(bool)> onCallback);
  void Reset();
  void ShowLockNode();
  void ShowCdNode();
  void OnClick(GameObject& pressed);
  void SuccessCallBack();
  // The server has answered, if only too late.
  void StopWaiting();
  void ShowCardNode();
  void FirstShowCard(int cardId, int cards, int multiple);
  void RefreshCardShowUI(int curIndex);
  void HideSurroundEffect();
  void LockBtn() { m_lockBtn = true; }
  void UnLockBtn() { m_lockBtn = false; }

 private:
  void CountDown();
  void ShowSeconds();
  void WarnOfNetwork();
  void ShowMultiple();

  int secondsLeft_ = 0;
};
