/*
 * Runs one card of the ghost king's panel: its back, the flip to a picture, and a trail that flies
 * from the card to a target. `Init` finds the parts and has to come first; `ResetCard` then undoes
 * what a flip or a flight has changed. `PlayTrailEff` only schedules a flight. Its landing calls
 * the caller back and then takes one off the panel's number of flights.
 */
#include "room/bonus/ghostking/GhostCardItem.h"

#include "app/sound/PlaySound.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"
#include "room/bosses/PhaseEffects.h"
#include "room/hud/ZQ_UIMediator.h"

void GhostCardItem::Init(GameObject& obj, GameObject& tuoWeiEffect) {
  REPLACEABLE(this, obj, tuoWeiEffect);
  sprIcon = obj.Find<UISprite>("icon");
  goBg = obj.Find("iconBg");
  goFlip = obj.Find("guiw_frame_tx");
  goChoosed = obj.Find("guiw_frame_tx_xz");
  goCicleMask = obj.Find("guiw_frame_tx_zz");
  animator = obj.Get<ClipPlayer>();
  line = obj.Find("line");
  goEffBomb = obj.Find("baodain");
  // The parent is what gets shown, hidden and placed at the card; the effect and its child "01"
  // move by tweens inside it.
  goEffTrail = tuoWeiEffect.Parent();
  aniTrail = tuoWeiEffect.Get<PositionTween>();
  aniTrail2 = tuoWeiEffect.Find<PositionTween>("01");
}

void GhostCardItem::ResetCard() {
  REPLACEABLE(this);
  goBg->SetActive(true);
  goBg->SetLocalScale(Vec3(1));
  ShowEffects({goFlip, goChoosed, goCicleMask, sprIcon->gameObject, goEffBomb, line, goEffTrail}, false);
  // A flight leaves both away from the card, so they are stopped first and then put back.
  for (const Ref<PositionTween>& tween : {aniTrail, aniTrail2}) {
    tween->SetEnabled(false);
    tween->gameObject->SetLocalPosition(Vec3(0));
  }
  // Drops the landing of a flight that was cut short, along with its callback.
  aniTrail->finished.Clear();
  goEffTrail->SetPosition(goBg->Position());
  animator->SetEnabled(false);
}

void GhostCardItem::FlipCard(int cardID, bool choosed) {
  REPLACEABLE(this, cardID, choosed);
  sprIcon->SetVisible(true);
  sprIcon->SetSpriteName(ZQ_GhostKingPanel::PictureOf(cardID));
  ShowEffect(choosed ? goChoosed : goFlip, true);
  animator->SetEnabled(true);
  animator->gameObject->Restart();
}

void GhostCardItem::DrawLine() {
  REPLACEABLE(this);
  line->SetActive(true);
}

void GhostCardItem::PlayTrailEff(int showIndex, int numIndex, Ref<GameObject> targetTrans, float delay, float duration,
                                 FlightCallBack startCallback, FlightCallBack completeCallback) {
  REPLACEABLE(this, showIndex, numIndex, targetTrans, delay, duration, startCallback, completeCallback);
  // Both lambdas copy what they use, for they run after this method has returned. The callback
  // comes before `Land`, while the trail is still visible and the flight still counted.
  const auto land = [=, this] {
    completeCallback(showIndex, numIndex);
    Land();
  };
  const auto fly = [=, this] {
    PlaySound(fmt::format("1604_bomb{0}", numIndex));
    // The target's place is read at take-off, so one that moves during the delay is still met.
    Fly(targetTrans->Position(), duration);
    aniTrail->finished.Set({this, land});
    TakeOff();
    startCallback(showIndex, numIndex);
  };
  Tweens::Delay(delay, {this, fly}).SetUnscaled();
}

void GhostCardItem::Fly(Vec3 target, float duration) {
  // Has to come before `from` is read below, since moving the parent moves the effect with it.
  goEffTrail->SetPosition(goBg->Position());
  goEffTrail->SetActive(true);
  aniTrail->from = aniTrail->gameObject->Position();
  aniTrail->to = target;
  // The child gets the same time but keeps its own path; only the outer tween is given the way to
  // the target.
  for (const Ref<PositionTween>& tween : {aniTrail, aniTrail2}) {
    tween->delay = 0;
    tween->duration = duration;
    tween->Replay();
  }
}

void GhostCardItem::TakeOff() {
  ShowEffects({sprIcon->gameObject, line}, false);
  ShowEffect(goEffBomb, true);
}

void GhostCardItem::Land() {
  goEffTrail->SetActive(false);
  ZQ_UIMediator::Instance()->GhostKingPanel()->UpdateCardFlyAniNum(-1);
}
