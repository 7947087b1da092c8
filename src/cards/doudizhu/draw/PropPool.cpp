/*
 * Shows a prize as a picture and an amount, and turns a card over to reveal it. The widgets
 * themselves hold the prize: Show writes it and Shown reads it back, which is how the panel copies
 * prizes from a tier's list to the cards. A card has to go through PrepareAsCard before
 * SetPickable or TurnOver is called. One RotationTween does both halves of a turn, with OnEdge
 * changing the face between them, and a click is passed to the panel with the card's slot.
 */
#include "cards/doudizhu/draw/PropPool.h"

#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/draw/KXDDZ_RewardPoolPanel.h"
#include "cards/doudizhu/model/Enums.h"
#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/UIEventListener.h"
#include "net/session/Gold.h"
#include "ui/framework/BindWidgets.h"

namespace KXDDZ {

namespace {

constexpr float kQuarterTurnSeconds = 0.2f;

}  // namespace

PropPool::Prize PropPool::Prize::Of(int kind, float amount) {
  // Both parts are text, so the result can be compared with what Shown reads from the widgets.
  return {KXDDZ_Define::GetSpriteNameByIndex(kind),
          kind == KXDDZ_PROP_COIN ? Gold(std::llround(amount)).ToString() : AmountText(amount)};
}

PropPool::PropPool(GameObject& object, int slot) : prop_index(slot), propGo(&object) {
  BindWidgets(*this, object);
  UIEventListener::Get(object).onClick.Add({this, &PropPool::EventClick});
  REPLACEABLE(this, object, slot);
}

void PropPool::EventClick(GameObject& go) {
  REPLACEABLE(this, go);
  RewardPoolPanel().Pick(prop_index);
}

PropPool::Prize PropPool::Shown() const { return {propSpr->SpriteName(), propLab->Text()}; }

void PropPool::Show(const Prize& prize) {
  propSpr->SetSpriteName(prize.picture);
  propLab->SetText(prize.amount);
  // Any other picture keeps the size that was set last.
  if (prize.picture == KXDDZ_Define::SPRITE_NAME_RUBY) propSpr->SetSize(100, 86);
  if (prize.picture == KXDDZ_Define::SPRITE_NAME_COIN) propSpr->SetSize(110, 112);
}

void PropPool::ShowHeading(int kind) {
  if (kind == KXDDZ_PROP_RUBY) head->SetSpriteName("zvddz_choujiang_daojv_word_1");
  if (kind == KXDDZ_PROP_COIN) head->SetSpriteName("zvddz_choujiang_daojv_word_2");
  if (kind == KXDDZ_PROP_HUAFEI) head->SetSpriteName("zvddz_choujiang_daojv_word_6");
}

void PropPool::PrepareAsCard() {
  eff_choujiang_glow = propGo->FindDeep("eff_choujiang_glow");
  eff_choujiang_shan = propGo->FindDeep("eff_choujiang_shan");
  eff_choujiang_shan->SetActive(false);
  propGo->GetOrAdd<BoxCollider>();
  SetPickable(false);
  // On a second call the tween is already there, and OnEdge mustn't be added to it again.
  if (propGo->Get<RotationTween>()) return;
  RotationTween& turn = *propGo->Add<RotationTween>();
  turn.to = {0, -90, 0};
  turn.duration = kQuarterTurnSeconds;
  turn.ignoreTimeScale = false;
  turn.SetEnabled(false);
  turn.finished.Add({this, &PropPool::OnEdge});
}

void PropPool::SetPickable(bool pickable) {
  eff_choujiang_glow->SetActive(pickable);
  propGo->Get<BoxCollider>()->SetEnabled(pickable);
}

void PropPool::TurnOver() {
  RotationTween& turn = *propGo->Get<RotationTween>();
  turn.delay = 0;
  turn.Replay();
}

void PropPool::OnEdge() {
  RotationTween& turn = *propGo->Get<RotationTween>();
  // The end of the turn back also arrives here and needs nothing more.
  if (!turn.IsForward()) return;
  // At 90 degrees the card is seen edge-on, so the change of face doesn't show.
  propLab->SetVisible(true);
  propSpr->SetVisible(true);
  propGo->Get<UISprite>()->SetSpriteName("zvddz_choujiang_pai_bg_1");
  SetPickable(false);
  turn.PlayReverse();
}

}  // namespace KXDDZ

void KXDDZ_RewardAnimEvent::Start() { card_ = gameObject->Get<UISprite>(); }

void KXDDZ_RewardAnimEvent::ChangeSprite() {
  // This hides the effects as well as the prize. OnEdge brings back the picture and the amount,
  // and SetPickable the glow.
  for (const Ref<GameObject>& child : gameObject->Children()) child->SetActive(false);
  card_->SetSpriteName("zvddz_choujiang_pai_bg_0");
}
