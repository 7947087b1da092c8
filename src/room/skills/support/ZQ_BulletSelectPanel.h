#pragma once

#include "room/fish/IFishEntity.h"
#include "room/net/RoomModels.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;
class UITexture;

// Marks the award fish and lets the player choose the one that a warhead is thrown at. Fire is paused until the server
// has answered the throw.
class ZQ_BulletSelectPanel : public BasePanel, public RoomModels {
 public:
  enum SelectStatus : int { STOP, SHOW_ALL_AIM, SHOW_CHOOSE_AIM };
  static constexpr int64_t kNoRequest = -1;

  Ref<UISprite> award_fish_aim;    // the template of the current candidate's marker
  Ref<UITexture> award_fish_aim2;  // and that of the others'
  Ref<UISprite> count_time_spr;
  Ref<UILabel> tip_lab;

  // The slots, side by side. Each has both kinds of marker, and the ids of its fish, or 0 and 0.
  std::vector<Ref<UISprite>> m_lisAwardFishAim;
  std::vector<Ref<RotationTween>> m_lisAimTweenRotation;
  std::vector<Ref<ScaleTween>> m_lisAimTweenScale;
  std::vector<Ref<UITexture>> m_lisAwardFishAim2;
  std::vector<Ref<RotationTween>> m_lisAimTweenRotation2;
  std::vector<Ref<ScaleTween>> m_lisAimTweenScale2;
  std::vector<int> m_lisAwardFishMainID;
  std::vector<int> m_lisAwardFishSubID;

  int m_iCountTime = 0;  // seconds left
  SelectStatus m_CurSelectStatus = STOP;
  Ref<IFishEntity> m_selectFish;
  Ref<IFishEntity> m_curFish;         // the candidate that the end of the countdown would choose
  int m_normal_stop_moving_time = 0;  // frames since that was last reset
  int64_t safeCheck = kNoRequest;     // `RoomNowMs` at the request that waits for its answer
  bool bStarted = false;

  void Start() override;
  void Init();
  void ShowPanel(bool bIsShow);
  void OnBulletOver();
  // The player thinks better of it. False once he has chosen a fish.
  bool PutBack();
  void SafeCheck();
  void OnNoAims(bool isCallSelf);

  void BeginCountTime();
  void CountTime();
  void StopCountTime();

  // Markers
  std::vector<Ref<IFishEntity>> GetAimFish() const;
  static bool IsFishStatusCanBeLock(FishStatus status);
  void Clear();
  Ref<UISprite> GetNewAimSpr();
  Ref<UITexture> GetNewAimTex();
  void RefreshAimPos(Vec3 fishPos, UISprite& aimSpr);
  void RefreshAimPosUITexture(Vec3 fishPos, UITexture& aimTex);

  // Choosing
  void CheckFishMove();
  void CheckFishSelect();
  void AutoSelectAim();

  // Throwing
  void useBulletOrSkill();
  void SendUseSupportBulletMsg();
  // The logic steps of the warhead's flight, and where the fish will be after so many.
  static int GetLaterFrame(int propId);
  Vec3 GetLaterPosition(int num, IFishEntity& fish) const;

 private:
  void Update() override;
  void HideOwnWidgets();
  void ShowSecondsLeft();

  void MarkFish(std::vector<Ref<IFishEntity>> candidates);
  void FollowFish(size_t slot, IFishEntity& fish);
  void BeginToMark(size_t slot, IFishEntity& fish);
  void PlaceMarkers(size_t slot, IFishEntity& fish);
  void FreeSlot(size_t slot);
  size_t FreeOrNewSlot();
  bool IsInSlot(const IFishEntity& fish, size_t slot) const;
  bool IsMarked(const IFishEntity& fish) const;

  bool HasChosen() const { return m_CurSelectStatus == SHOW_CHOOSE_AIM; }
  void Choose(Ref<IFishEntity> fish);
};
