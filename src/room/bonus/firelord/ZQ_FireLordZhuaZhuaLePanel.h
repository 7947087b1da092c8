#pragma once

#include <array>

#include "net/records/room/WaitingKillRecords.h"
#include "room/bonus/SeatResult.h"
#include "room/bonus/firelord/ClawStones.h"
#include "ui/framework/BasePanelNew.h"

class PlayableAssetList;
class PositionTween;
class Renderer;
class SpriteRenderer;
class TimelinePlayer;
class UILabel;
class UISprite;

// The game of whoever kills the fire lord: a claw swings over his crater, and three grabs bring up the prize piece by
// piece. It doesn't wait for its turn. The claw is a thing of the room ("GrabContain"); the panel has only what takes
// presses, and the banner for another seat's game.
class ZQ_FireLordZhuaZhuaLePanel : public BasePanelNew {
 public:
  static constexpr int capture_number = 3;
  static constexpr int kDigits = 5;
  using Scores = std::array<int, capture_number>;

  bool hasNotice = false;
  RobotFishNoticeDef fishNoticeInfo;  // of the own seat's last kill
  int m_iFireLordId = 0;
  int m_iTotalBet = 0;
  int64_t m_iShowBet = 0;
  int capture_index = 0;
  int minScore = 50;
  int maxScore = 4000;
  Scores randomScore{};

  float rotateRange = 25;  // degrees to each side
  float rotateTime = 1.5f;
  float nowRotate = 0;
  float rotateSpeed = 0;

  float perNumwidth = 0.0075f;  // the counter's shift for each digit that it lacks
  int m_iNowShowBet = 0;
  int m_iMaxBet = 0;
  int m_iAddBetOnce = 1;
  int captureType = 0;
  StoneField stones;
  std::shared_ptr<Stone> grabStone;

  Ref<GameObject> m_objGrabContain;
  Ref<GameObject> m_objZhuaZi;  // the claw
  Ref<GameObject> rotateBody;
  Ref<GameObject> moveBody;
  Ref<GameObject> kuangBody;  // the frame with the counter
  Ref<Renderer> kuangMesh;
  Ref<GameObject> numBody;
  std::array<Ref<SpriteRenderer>, kDigits> nums;
  Ref<GameObject> effCommon;
  Ref<GameObject> effDiamond;
  Ref<TimelinePlayer> player;
  Ref<PlayableAssetList> timelines;
  Ref<PositionTween> tweenPosition;  // the stones' way in

  Ref<UISprite> collider_obj;
  Ref<GameObject> fishBanner;
  Ref<UISprite> text;
  Ref<UILabel> score;
  std::shared_ptr<SeatResult> banner;

  void Start() override;
  void OnClick(GameObject& pressed) override;

  void AddFishNoticeInfo(const RobotFishNoticeDef& msg);
  void ShowPanel(int pos);
  void ShowScore(int64_t shotBet, int goldBet);
  void RemovePlayer(int iPos);
  bool IsClawShown() const;
  bool IsBannerShown() const;

  // The pieces of a total, in the order of the grabs.
  Scores RandomScore(int total) const;
  void FindStone();
  void OnAppearComplete(TimelinePlayer& ended);
  void Rotate();
  void Capture();
  void PlayCapture();
  void SetStoneBeGrab();
  void MakeDiamond();
  void MoveOver();
  void HideGrabStone();
  void PlayAddBetAni();
  void AddWinNum();
  void SetNum(int num);
  void StartNextCapture();
  void StartHide();
  void GetAward();
  void SendShowScoreMsg() const;

 private:
  void FindClaw();
  void FindCounter();
  void StartGame();
  void Appear();
  void Aim(double secondsUntilGrab);
  void HideClaw();
  void EndAtOnce();

  bool unpaid_ = false;
};
