#pragma once

#include "engine/core/ListenerList.h"
#include "ui/framework/BasePanel.h"

class AudioSource;
class ClipPlayer;
class StateAnimator;
class UILabel;
class UISprite;

// The shower of coins for a bonus game's greatest wins. The seat's money label gets the win when it begins to close.
class ZQ_BigWinPanel : public BasePanel {
 public:
  static constexpr const char* SHOW_BIG_WIN = "showBigWin";

  Ref<UILabel> money_lab;
  Ref<UISprite> btn_spr;  // a tap on it closes the show
  Ref<UISprite> mask_spr;
  Ref<AudioSource> audio;
  Ref<GameObject> effCoinGold;
  Ref<GameObject> effCoinMagic;  // in its place in energy rooms
  Ref<StateAnimator> bigwinAni;
  Ref<ClipPlayer> panelAni;
  int64_t gunBet = 0;
  int64_t fishBet = 0;  // the multiple
  int64_t showMoney = 0;
  Event<> OnClose;

  void Start() override;
  void Show() override;
  // A win that comes during a show has none of its own, and is paid at once.
  void showBigWin(int64_t gunBetValue, int64_t fishBetValue);
  void ShowBigWinAni();
  void beginAlphaBg();

  void OnClick(GameObject& go) override;
  void autoClick();
  void getGold(int64_t fishBetValue, int64_t gunBetValue);
  void DelayHide();
};
