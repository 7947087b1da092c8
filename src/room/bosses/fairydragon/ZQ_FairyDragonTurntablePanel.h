#pragma once

#include <array>

#include "engine/core/ListenerList.h"
#include "ui/framework/BasePanelNew.h"

class ClipPlayer;
class PositionTween;
class RotationTween;
class UILabel;
class UISprite;

// Shows a fairy dragon's prize by three wheels, one inside the other, which turn one after the other. The last slot of
// each is an ingot, which stands for all its other slots.
class ZQ_FairyDragonTurntablePanel : public BasePanelNew {
 public:
  static constexpr int kWheels = 3;
  static constexpr std::array<int, kWheels> perLayerNum{8, 6, 3};

  Ref<UISprite> rotate_0;
  Ref<UISprite> rotate_1;
  Ref<UISprite> rotate_2;
  Ref<UISprite> gold_icon_0;  // in place of the last slot's number
  Ref<UISprite> gold_icon_1;
  Ref<UISprite> gold_icon_2;
  Ref<UISprite> total_num_bg;
  Ref<UILabel> total_num;
  int m_iGold = 0;  // in bets
  int m_iShowBet = 0;
  int m_iDisplayPos = 0;
  int m_iFishType = 0;
  std::vector<int> goldList;  // what each wheel adds
  int rotateIndex = 0;
  int index = 0;  // the slot on which the present wheel stops
  bool YuanBaoRotate = false;
  float angel = 0;
  int nowGold = 0;
  std::vector<Ref<GameObject>> effFlyList;
  int flyIndex = 0;
  std::array<Vec3, 4> pos{};
  Event<> OnClose;  // the prize has reached the seat

  void Start() override;
  void GetAward(int gold, int bet, int displayPos, int fishType);
  void ShowPanel();
  void Show() override;
  void ShowPerLayerAward(int level, bool common);
  void PlayMove();
  void Rotate();
  void NextRotate();
  void AddNum();
  void ShowNumBaoDian();
  void PlayNumberStopMusic();
  void ShowAllSelect();
  void FlyEff();
  void RotateOver();
  void PlayMusic(const std::string& name);
  void PlayHide();
  void ReturnFlyEff();
  void ShowZhuanPan();
  void ResetAndHide();
  void RemovePlayer(int seat);

 private:
  struct Look {
    Color top;
    Color bottom;
    Color rim;

    static Look Of(const UILabel& label);
    void ApplyTo(UILabel& label) const;
  };
  struct Slot {
    Ref<UILabel> number;
    Ref<UISprite> light;
  };
  struct Wheel {
    Ref<GameObject> disk;
    Ref<RotationTween> turning;
    Ref<UISprite> goldIcon;
    Ref<GameObject> ingotEffect;
    Ref<GameObject> numberEffect;
    std::vector<Slot> slots;
    Look look;
  };

  void FindWheel(int level);
  bool CalculateAngle();  // false when no slot shows what this wheel should add
  void TurnNextWheel();
  void LightSlot(const Slot& slot);

  std::array<Wheel, kWheels> wheels_;
  Ref<GameObject> root_;
  Ref<GameObject> appearEffect_;
  Ref<GameObject> burstEffect_;
  Look lit_;
  bool unpaid_ = false;  // an award is on its way to the seat
};
