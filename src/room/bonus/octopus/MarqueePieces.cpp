/*
 * The two kinds of pieces that the octopus ring is built from. A lamp lights up, fades and may
 * point to a score item, which counts the hits on its multiple; several lamps can share one item.
 * Both have a ResetState that puts them back to dark and unhit.
 */
#include "room/bonus/octopus/MarqueePieces.h"

#include "engine/motion/WidgetTween.h"
#include "engine/widgets/UILabel.h"
#include "room/bosses/PhaseEffects.h"

ScoreItem::ScoreItem(GameObject& item, int multiple)
    : scoreObj(&item),
      activeObj(item.Find("imgBgActive")),
      maskObj(item.Find("imgMask")),
      icon(item.Find("imgIcon")),
      eff_touxiang(item.Find("eff_touxiang")),
      txtCountLabel(item.Find<UILabel>("txtCount")),
      txtScoreLabel(item.Find<UILabel>("txtScore")),
      txtScore(multiple) {
  txtScoreLabel->SetText(multiple);
}

void ScoreItem::ResetState() {
  txtCount = 0;
  ShowEffects({activeObj, eff_touxiang}, false);
  ShowEffect(maskObj, true);
  txtCountLabel->SetVisible(false);
}

void ScoreItem::ShowSelect() {
  // The first hit swaps the mask for the active background; later ones change just the number,
  // from x1 to x2 and so on.
  if (txtCount++ == 0) {
    ShowEffect(activeObj, true);
    ShowEffect(maskObj, false);
    txtCountLabel->SetVisible(true);
  }
  txtCountLabel->SetText(fmt::format("x{}", txtCount));
  RestartEffect(eff_touxiang);
}

// currentBets reads the score before scoreItem moves it away. That holds because the header
// declares them in this order.
MarqueeItem::MarqueeItem(GameObject& item, std::shared_ptr<ScoreItem> score)
    : marqueeObj(&item),
      selectBorderObj(item.Find("imgSelect")),
      tweenAlpha(selectBorderObj->Get<AlphaTween>()),
      eff1(item.Find("eff_1")),
      effBKObj(item.Find("eff_fly")),
      tween(item.Find<PositionTween>("eff_fly/ItemInfo")),
      currentBets(score ? score->txtScore : 0),
      scoreItem(std::move(score)) {}

void MarqueeItem::ResetState() {
  ShowEffect(effBKObj, false);
  // Drops the callback of an earlier flight; a question mark has no tween.
  if (tween) tween->finished.Clear();
  tweenAlpha->SetEnabled(false);
  tweenAlpha->SetCurrent(0);
}

void MarqueeItem::LightUp() {
  // Forward fades out, so lighting up runs in reverse, and the direction is set before the reset.
  tweenAlpha->PlayReverse();
  tweenAlpha->ResetToBeginning();
  RestartEffect(eff1);
}

void MarqueeItem::FadeOut() { tweenAlpha->PlayForward(); }

void MarqueeItem::ShowSign(const char* sign) {
  // Compares the text, not the pointers. A name outside these three hides them all.
  for (const char* each : {"imgQuestionMark", "imgStar", "imgBomb"}) {
    ShowEffect(marqueeObj->Find(each), std::string_view(each) == sign);
  }
}
