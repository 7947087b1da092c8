#pragma once

#include "cards/SingletonPanel.h"
#include "cards/doudizhu/draw/PropPool.h"

class StateAnimator;
class UIButton;
class UISlider;
class UITexture;
class UIWidget;

namespace KXDDZ {

// The tiers: ordinary, bronze, silver, gold and platinum.
enum class LottPool { 普通抽奖, 青铜抽奖, 白银抽奖, 黄金抽奖, 白金抽奖 };

}  // namespace KXDDZ

// The reward pool: the prizes of its five tiers, and the draw, in which six cards are shuffled and the player picks
// one. The server alone decides what is on it.
class KXDDZ_RewardPoolPanel : public SingletonPanel<KXDDZ_RewardPoolPanel> {
 public:
  using Items = std::vector<std::shared_ptr<KXDDZ::PropPool>>;
  static constexpr int kTiers = 5, kCurrentTier = -1;
  static constexpr int kCards = 6, kNoPick = -1;
  enum DrawState {
    kIdle = -1,
    kBeginning = 0,
    kTurningDown,
    kPrizeFlies,
    kGathering,
    kShuffling,
    kSpreading,
    kPicking,
    kShowingThePrize,
    kEnding,
  };

  Ref<UILabel> poolNumLab, sliderlab, tipsLab, timeLab, tips_text;
  Ref<UISprite> putongSpr, qingtongSpr, baiyinSpr, huangjinSpr, baijinSpr;  // the tabs
  Ref<UISprite> pageFlagSpr;                                                // names the tier that has been reached
  Ref<UISprite> clickflag;                                                  // marks the tab that is shown
  Ref<UISprite> coinflag;
  Ref<UISlider> sliderbg;
  Ref<UITexture> zhezhaoSpr;
  Ref<UIButton> choujiangbtn, closebtn, nowbtn, tips_ok, tips_cancel;
  Ref<UIWidget> ruby_pos, coin_pos;
  Ref<GameObject> tips_panel;
  Ref<GameObject> main_panel;    // the tiers
  Ref<GameObject> second_panel;  // the draw
  Ref<GameObject> eff_choujiang_choupai;

  Items propList;      // of the tier that is shown
  Items propGirdList;  // the cards
  std::vector<Ref<StateAnimator>> grid_Animators;
  std::vector<Ref<PositionTween>> tp_list;
  int showPos = kNoPick;  // the card that was picked
  int anim_state = kIdle;
  float anim_timer = 0;
  float deltaTime = 0;  // within the present second of a countdown
  float leftTime = 10;
  bool bFirstTimer = false;                 // counts down to the shuffle
  static inline bool bSecondTimer = false;  // and to a pick by chance

  void InitBase() override;
  void SetVisible(bool bVisible);
  void OnClick(GameObject& go) override;
  void RefreshPanel(int iPoolIndex);
  void SetSlider();
  int JudgeCurrentRewardPool();

  // KXDDZ_RewardPoolPanel_Draw.cpp
  void Pick(int card);
  void ShowAward(int propType, float propNum);

 private:
  std::array<Ref<UISprite>, kTiers> Tabs() const;
  void MarkTab(int tier);
  void Close();

  void Update() override;
  void StartDraw();
  void StartCountdown(float seconds);
  bool CountDown();
  void ClearCountdown();
  void StartShuffle();
  void StepDraw();
  bool AdvanceAfter(float seconds, int nextState);
  Routine TurnCardsDown();
  void GatherCards();
  void SpreadCards();
  void OfferCards();
  void DealPrizesAround(const KXDDZ::PropPool::Prize& won);
  void FlyPrizeToItsCounter();
  void EndDraw();
};
