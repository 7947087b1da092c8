#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/core/ListenerList.h"
#include "net/records/lobby/ActivityRecords.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;
class UITexture;

// What a player gains by binding the account, counted up in four rounds: diamonds, gold, the highest bet, and the VIP
// level. All of it has been booked before.
class ZQ_LbBindAccountVipBetAwardPanel : public PopUpPanel {
 public:
  Ref<UISprite> round1spr;
  Ref<UISprite> round2spr;
  Ref<UISprite> round3spr;
  Ref<UISprite> round4spr;
  Ref<UISprite> dot0;
  Ref<UISprite> dot1;
  Ref<UISprite> dot2;
  Ref<UISprite> upgrate_spr;  // the title while it counts, and after
  Ref<UISprite> upgratefinish_spr;
  Ref<UIButton> confirm_btn;
  Ref<UILabel> gem_lab;
  Ref<UILabel> money_lab;
  Ref<UILabel> bet_lab;
  Ref<UILabel> vip_lab;
  Ref<UITexture> bet_bar;
  Ref<UITexture> vip_bar;
  Ref<GameObject> growGem;
  Ref<GameObject> growMoney;
  Ref<GameObject> growShowBet;
  Ref<GameObject> growShowVip;
  Ref<GameObject> smallGrowVip;
  Event<> CloseCallBack;

  std::vector<MonsterGameAwardInfo> aL;
  int addVipInt = 0;  // these two in hundredths of a point
  int oldVipPt = 0;
  int addBetInt = 0;
  int oldBetInt = 0;
  int toVipLev = 0;
  int curVipLev = 0;
  int needMoney = 0;  // what the next level takes, and what this one took
  int curNeedMoney = 0;
  int curStep = 0;
  int curShowDot = 0;
  int showIndex = 0;

  // The number that rolls, and the bar that fills beside it.
  Ref<UILabel> needChangeLab;
  int64_t curNum = 0;
  int64_t everyNum = 0;
  int64_t labStr = 0;
  float addTime = 0.01f;
  bool numAniEnd = false;
  Ref<UITexture> needChange;
  float targetNum = 0;
  float addEveryTime = 0;
  float roundTime = 0.02f;
  bool fillAmoundAniEnd = false;

  void Start() override;
  // `oldVipLevel` is the recharge total before, and `oldBet` a place in the table of bets.
  void Display(int addVip, int oldVipLevel, int addBet, int oldBet, const std::vector<MonsterGameAwardInfo>& awardList);
  void Hide() override;
  void OnClick(GameObject& pressed) override;

  void startGo();
  void realGo();
  void playNumAni();
  void reflashFill();
  void stopFill();
  void CheckNextStep();
  void hideGo();
  void startShow();
  void updateDot();

 private:
  enum Round { kGems, kGold, kBet, kVip, kAllShown };

  UISprite& SpriteOf(int round) const { return **std::array{&round1spr, &round2spr, &round3spr, &round4spr}[round]; }
  int CountOf(int awardId) const;
  int NewBet() const;
  float ShareOfLevel() const;
  std::string Written(int64_t number, bool inWords) const;

  void RollNumber(UILabel& label, int64_t target, int64_t step);
  void RollAward(UILabel& label, int count, int ticks);
  void RollBet();
  void FillVip();
  void ClimbLevel();
  void StartFilling();
  void ShowGlow();
  void PlayLevelUp();
  void Play(int round, const std::string& clip) const;
  void Brighten(int round, float step) const;
  bool BrightenTo(int round, float goal) const;
  void FlyToCounters();
};
