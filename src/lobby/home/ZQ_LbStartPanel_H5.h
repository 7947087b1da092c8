#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/motion/Tween.h"
#include "ui/framework/BasePanel.h"

class ClipPlayer;
class UILabel;
class UISprite;

// The five mode tiles of the home screen. Each leads to a chooser, and three of them open only as the gun's bet grows.
class ZQ_LbStartPanel_H5 : public BasePanel {
 public:
  // The index of a tile in the lists below.
  enum Mode { kNormal, kSuper, kGrandPrix, kEnergy, kSmallGames };
  static constexpr const char* KEY_PET_TIPS_TIME = "ZQ_PetTipsTime";

  Ref<UISprite> room_1;
  Ref<UISprite> room_2;
  Ref<UISprite> room_3;
  Ref<UISprite> room_4;
  Ref<UISprite> room_5;
  Ref<UISprite> jc_bg;
  Ref<UILabel> jc_num;
  Ref<UILabel> aquarium_tip;
  Ref<GameObject> wyv;
  Ref<GameObject> h5;
  Ref<UILabel> m_labSuper;
  Ref<UILabel> m_labArena;
  Ref<UILabel> m_labEnergy;
  Ref<UILabel> m_labRpg;

  // By tile; an entry is empty where a tile lacks the part.
  std::vector<Ref<UISprite>> m_lisModeTex;
  std::vector<Ref<UISprite>> bg_left;
  std::vector<Ref<UISprite>> bg_right;
  std::vector<Ref<UISprite>> bg_center;
  std::vector<Ref<UISprite>> m_lisNameSpr;
  std::vector<Ref<GameObject>> allNameSpr;
  std::vector<Ref<GameObject>> allLockSpr;
  std::vector<Ref<ClipPlayer>> allLockAnime;
  std::vector<Ref<GameObject>> allRoomItem;
  std::vector<Ref<GameObject>> allLockEff;
  std::map<int, Ref<GameObject>> skeletonDic;  // the figures in open tiles

  Ref<ClipPlayer> m_appearAnimation;
  int m_iAniIndex = 0;  // which of `m_lisSelectSpr` is lit
  std::vector<Ref<GameObject>> m_lisSelectSpr;
  Tween DelayShow;
  bool bStarted = false;

  // The jackpot, as the server counts gold.
  int64_t m_iShowMoney = 0;
  int64_t m_iMaxMoneyNum = 300'000'000;
  int64_t m_iMinMoneyNum = 100'000'000;
  int64_t m_iAddMoneyOnce = 0;

  // For scripts.
  bool m_bPveOpen = false;
  std::string nextSoundStr;
  std::string delayPlaySoundStr;
  std::vector<Ref<GameObject>> m_lisContentAni;
  std::vector<Ref<PositionTween>> tps;

  void Start() override;
  void Init();
  void SetModeActive(int iModeIndex, bool active);
  // Opens what a higher bet reaches; it never locks.
  void reflashBet();
  Routine ShowUnlockAni(int iType);
  void ShowPanel(bool bShow, bool needDelay);
  void ShowPanelAndRole(bool bShow);
  void ShowPetTips(const std::string& szTips);
  bool SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) override;
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override;

  void OnClick(GameObject& go) override;
  void OnClickNormalMode();
  void OnClickSuperMode();
  void OnClickEnergyMode();
  void ShowSmallGamePanel();
  void OnPress(GameObject& go, bool bState) override;
  void playEffSound(const std::string& soundStr);
  void UpdateShaYu();
  // Does nothing unless a script replaces it.
  void HideEffSy();

  void PlayJackpotAni();
  void AddWinNum();

 private:
  void CollectParts(GameObject& tile);
  Ref<UILabel> LabelLock(Mode mode, const std::string& path);
  void StartGuidedUnlock();
  void ScheduleFigure(int mode);
  void HideTiles();
  void TakeJackpotRange();  // from the rooms, whose tiles show the same jackpot
  void OpenGrandPrix();
};
