/*
 * Plays a result as a row of timed stages driven by `Update`. `ShowResult` stores the info, picks
 * the grade and enters `kWaiting`; from there a frame adds its time and moves on by at most one
 * stage, through the grade's effect and the coins to `kEnding`. `Enter` restarts the clock, so a
 * wait counts from the start of its own stage. `OnAnimEnd` then tells the caller and shrinks the
 * effect away.
 */
#include "cards/gems/view/LHDB_Result.h"

#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_Sound.h"
#include "cards/gems/actions/ActManager.h"
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "net/session/Gold.h"

namespace {

// The order is the grade number, which also indexes `m_objEffect` and is added to `EFT_BIG_WIN_0`.
// `Awake` looks the names up in the prefab, so they must be spelled as they are there.
constexpr std::array kGradeNames{"great", "excell", "perfect"};
constexpr int kExcellentPay = 400;
constexpr int kPerfectPay = 1000;

constexpr int kCoins = 20;
constexpr Vec3 kCoinGravity{0, -1300, 0};
constexpr Vec3 kPoppedScale{1.3f, 1.3f, 1};

// Seconds
constexpr float kBeforeCoins = 1;
// Must outlast the slowest coin, which takes up to 0.5 + 0.8 + 0.3 + 0.3 = 1.9 seconds, or the
// effect shrinks while coins are still in the air.
constexpr float kAfterCoins = 2.5f;
constexpr float kCoinThrow = 0.8f;
constexpr float kCoinHover = 0.3f;
constexpr float kCoinFlight = 0.3f;
constexpr float kPop = 0.2f;

}  // namespace

void LHDB_Result::Awake() {
  for (size_t grade = 0; grade < kGradeNames.size(); ++grade) {
    m_objEffect[grade] = gameObject->FindDeep(kGradeNames[grade]);
    m_objEffect[grade]->GetOrAdd<ActManager>();
    m_objEffect[grade]->SetActive(false);
  }
}

void LHDB_Result::Start() { m_animMoney = AssetsUtil::GetAsset<Template>("anim_money_prefab"); }

void LHDB_Result::ShowResult(const LHDB_ResultInfo& info) {
  m_resultInfo = info;
  for (const Ref<GameObject>& effect : m_objEffect) effect->SetActive(false);
  // 399 gives grade 0, 400 gives 1 and 1000 gives 2.
  m_iGradeLv = info.iAllWinTimes >= kPerfectPay ? 2 : info.iAllWinTimes >= kExcellentPay ? 1 : 0;
  if (const Ref<GameObject> amount = m_objEffect[m_iGradeLv]->FindDeep("num")) {
    amount->Get<UILabel>()->SetText(Gold(info.iAllWinMoney).ToString());
  }
  Enter(kWaiting);
  SetVisible(true);
}

void LHDB_Result::Update() {
  m_fTime += Clock::Delta();
  switch (m_iState) {
    case kIdle:
      return;
    case kWaiting:
      return EnterAfter(m_resultInfo.fDelayTime, kOpening);
    case kOpening:
      ShowOpenEffect();
      return Enter(kShowing);
    case kShowing:
      return EnterAfter(kBeforeCoins, kThrowing);
    case kThrowing:
      ShowFlyMoney();
      return Enter(kCoinsFlying);
    case kCoinsFlying:
      return EnterAfter(kAfterCoins, kEnding);
    case kEnding:
      // Goes idle before the callback, so that a `ShowResult` called from it keeps its `kWaiting`.
      Enter(kIdle);
      return OnAnimEnd();
  }
}

void LHDB_Result::Enter(Stage stage) {
  m_iState = stage;
  m_fTime = 0;
}

void LHDB_Result::EnterAfter(float seconds, Stage stage) {
  if (m_fTime >= seconds) Enter(stage);
}

void LHDB_Result::ShowOpenEffect() {
  GameObject& effect = *m_objEffect[m_iGradeLv];
  effect.Get<ActManager>()->RemoveAllAction();  // of a last result that was hidden while it popped
  effect.SetLocalScale(Vec3(1));
  effect.SetActive(true);
  LHDB_Sound::PlayEffect(LHDB_Sound::SOUND_ID(LHDB_Sound::EFT_BIG_WIN_0 + m_iGradeLv));
}

void LHDB_Result::ShowFlyMoney() {
  // Only coin 0 carries the callback, so it runs once per shower. Its delay is random too, so
  // another coin may land sooner.
  for (int i = 0; i < kCoins; ++i) ThrowCoin(i == 0 ? m_resultInfo.callBackMoneyFly : nullptr);
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_MONEY_FLY);
}

void LHDB_Result::ThrowCoin(Action onArrival) {
  const Ref<GameObject> coin = Instantiate(m_animMoney, gameObject);
  coin->SetActive(true);
  coin->SetLocalPosition({Random::Range(-70, 70), Random::Range(-100, -50), 0});
  coin->Get<UISprite>()->SetColor({.a = 0});
  const float delay = Random::Range(0, 50) / 100.f;
  const Vec3 speed{Random::Range(-200, 200), Random::Range(1000, 1100), 0};
  ActManager& actions = *coin->GetOrAdd<ActManager>();
  actions.Run(ActDelayTime(delay), ActCallBack([coin] { coin->Get<UISprite>()->SetColor({}); }),
              ActParabolaMove(kCoinThrow, kCoinGravity, speed, true), ActDelayTime(kCoinHover),
              ActMoveTo(kCoinFlight, gameObject->PointToLocal(m_resultInfo.ptSelfMoney), true));
  // Added before the destroying step, so the callback runs while the coin still exists.
  if (onArrival) actions.AddToSequnce(std::make_shared<ActCallBack>(onArrival));
  actions.AddToSequnce(std::make_shared<ActCallBack>(Action(coin, &GameObject::Destroy)));
}

void LHDB_Result::OnAnimEnd() {
  // The caller hears of the end before the 0.4 seconds of the pop, while the grade is still on
  // screen.
  m_resultInfo.callBackEnd();
  m_objEffect[m_iGradeLv]->Get<ActManager>()->Run(ActScaleTo(kPop, kPoppedScale), ActScaleTo(kPop, {0, 0, 1}),
                                                  ActCallBack({this, &LHDB_Result::Hide}));
}

void LHDB_Result::Hide() {
  m_objEffect[m_iGradeLv]->SetLocalScale(Vec3(1));
  SetVisible(false);
}
