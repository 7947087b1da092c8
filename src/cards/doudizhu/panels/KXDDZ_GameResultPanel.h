#pragma once

#include "cards/SingletonPanel.h"

class ParticleSystem;
class SkeletonPlayer;
class UILabel;
class UISprite;
class UITexture;

// The settlement of a game. It is filled when the result arrives, reveals its items one by one when the shows are over,
// and clears the table when it closes.
class KXDDZ_GameResultPanel : public SingletonPanel<KXDDZ_GameResultPanel> {
 public:
  Ref<UISprite> heidi;  // the dark ground, a press on which closes it
  Ref<UISprite> rocketSpr, boomSpr, springSpr, BetSpr, PointSpr, LandSpr, moneyspr;
  Ref<UILabel> rocketNumLab, boomNumLab, springNumLab, BetLabel, PointLabel, winLab, loselab;
  Ref<UISprite> springWord, fanspringWord;
  Ref<UILabel> fengding;  // the mark of a capped result
  Ref<UITexture> bigwin_bg;
  Ref<SkeletonPlayer> ResultTypeAnimation, win_bg_ani;
  Ref<ParticleSystem> shibai, chenggong;  // of a loss, and of a win

  std::vector<Ref<UISprite>> t_alphaList;  // the items, in the order in which they appear
  int m_iCurShowIndex = 0;
  bool m_PanlTweenFinsh = false;

  void InitBase() override;
  void OnClick(GameObject& go) override;
  void SetPanelInfo();
  void UpdateShowSpr();
  // What the two others still held.
  void ShowLeftSmallCards();
  void PlayAnim();
  void ShowAni();
  void PlayResultSound();
  void HandleGameEnd();
  void CloseGameAndLeave();

 private:
  void LayOutStakes();
  void EndReveal();
};
