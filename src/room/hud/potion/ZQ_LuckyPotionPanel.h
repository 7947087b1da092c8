#pragma once

#include <array>

#include "ui/framework/BasePanel.h"

class Renderer;
class SkeletonPlayer;
class UILabel;
class UISprite;

// A draining bar for each seat that has drunk the lucky potion, and the boxes in which the player's own pays out.
// Its times are in ticks of 50 ms.
class ZQ_LuckyPotionPanel : public BasePanel {
 public:
  class processPart {
   public:
    static constexpr int MAX_TIME = 12000;  // fills the bar

    Ref<GameObject> m_obj;
    Ref<UISprite> m_barSpr;
    Ref<Renderer> particleEffShuiMian;  // the water's surface
    Ref<Renderer> particleEffShui;
    int m_iIndex = -1;
    int m_iLeftTime = 0;

    void Init(Ref<GameObject> obj, int index);
    void Show(int iLeftTime);
    void Disappear();
    bool CheckShow();  // one tick; false when it is over

   private:
    float Fill() const { return static_cast<float>(m_iLeftTime) / MAX_TIME; }
    void MoveWater();
    void ShowWater(bool shown);
  };

  class boxPart {
   public:
    Ref<GameObject> m_obj;
    Ref<UILabel> m_goldNumLab;
    Ref<SkeletonPlayer> m_ani;
    Ref<PositionTween> m_tweenPos;
    Ref<PositionTween> m_tweenPosLab;
    Ref<AlphaTween> m_tweenAlphaLab;
    Ref<GameObject> m_objOpenEff;
    int64_t m_iGoldNum = 0;  // in bets
    int64_t m_iBet = 0;      // as it is shown
    int m_iLeftTime = 0;
    int m_iDelay = 0;

    void Init(Ref<GameObject> obj);
    void ShowAni(int64_t share, int64_t bet, int delay, Vec3 showPos, Vec3 endPos);
    bool CheckShow();  // one tick; false when it is over

   private:
    void ShowGold();
  };

  static inline int m_iRandom = 70;  // how far from the fish a box may appear

  bool bStarted = false;
  Ref<GameObject> m_processPartObj;
  Ref<GameObject> m_box;               // the model of the boxes
  std::array<processPart, 4> m_parts;  // by seat
  std::vector<boxPart> m_lisBox;
  std::vector<boxPart> m_lisIdleBox;
  // The payouts that have yet to fly.
  std::vector<int64_t> m_lisBoxGold;
  std::vector<int64_t> m_lisBoxBet;
  std::vector<Vec3> m_lisGoldPos;

  void Start() override;
  void OnAddLuckyPotionStatus(int iPos, int iLeftTime);
  void OnStatusDisappear(int iPos);
  // `iTotalMoney` counts in bets.
  void ShowBox(int64_t iTotalMoney, int64_t iBet, Vec3 vShowPos);

  void CheckInit();
  void CheckTimeLeft();
  Vec3 GetCenterPos() const;
  boxPart GetIdleBoxPart();
  void AddGold();
};
