/*
 * Shows the name of a hand's type with flowers, and from certain types on with stars and
 * fireworks. Play starts a routine that clears the layers, waits for the end of the frame and then
 * sets up the new show. A second routine ends it after 2.5 seconds, tells the listener and hides
 * the object.
 */
#include "cards/holdem/table/DZPK_AniCardType.h"

#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/table/Motions.h"
#include "engine/widgets/UISprite.h"

namespace {

using Judge = DZPK_JudgeCardController;

constexpr double kShowSeconds = 2.5;
constexpr float kEntryDelay = 0.2f;

template <class Tween>
void Enter(UISprite& sprite) {
  // The movement starts after the delay, while the fade is replayed without one.
  dzpk::Replay<Tween>(*sprite.gameObject, kEntryDelay);
  dzpk::Replay<AlphaTween>(*sprite.gameObject);
}

}  // namespace

void DZPK_AniCardType::Play(int iTablePos, int iCardType, DZPK_IAniEvent* aniEventListener) {
  StartRoutine(Show(iTablePos, iCardType, aniEventListener));
}

Routine DZPK_AniCardType::Show(int pos, int type, Ref<DZPK_IAniEvent> listener) {
  m_cardTypeEffectLayer->SetActive(false);
  m_fireworkEffectLayer->SetActive(false);
  co_await Wait::EndOfFrame();

  m_iTablePos = pos;
  m_iCardType = type;
  m_aniEventListener = listener;
  m_iFrameIndex = 0;
  m_iAlphaValue = 1;
  if (pos != dzpk::kBanker) m_pSpriCaijinTitle->SetAlpha(1);
  // Types are compared as ordered numbers: the ornaments change at TYPE_THREE_CARDS, and fireworks
  // are added from TYPE_FOUR_BOMB_CARDS.
  m_fireworkEffectLayer->SetActive(type >= Judge::TYPE_FOUR_BOMB_CARDS);
  m_pSpriteCardType->SetVisible(true);
  m_pSpriteCardType->SetSpriteName(fmt::format("kxdz_card_type_{}", type));
  m_pSpriteCardType->MakePixelPerfect();
  m_cardTypeEffectLayer->SetActive(true);

  const bool splendid = type >= Judge::TYPE_THREE_CARDS;
  ShowOrnaments(splendid, !splendid);
  if (splendid) {
    for (const Ref<UISprite>& flower : SplendidFlowers()) Enter<RotationTween>(*flower);
  } else {
    for (const Ref<UISprite>& flower : PlainFlowers()) Enter<PositionTween>(*flower);
  }
  Enter<ScaleTween>(*m_pSpriteCardType);
  Enter<ScaleTween>(*m_pSpriCaijinTitle);
  // A show that begins while an end is pending takes over the fields but keeps that end. The
  // listener is then called once, for the later position.
  if (!c.IsRunning()) c = StartRoutine(StopSoon());
}

Routine DZPK_AniCardType::StopSoon() {
  co_await Wait::Seconds(kShowSeconds);
  // Cleared before the callback, so that a show which begins from here on gets an end of its own.
  c = {};
  ShowOrnaments(false, false);
  m_pSpriteCardType->SetVisible(false);
  m_fireworkEffectLayer->SetActive(false);
  if (m_aniEventListener) m_aniEventListener->CallBackBaseCardEnd(m_iTablePos);
  SetVisible(false);
}

// With both flags false it clears all ornaments, which is how the show ends.
void DZPK_AniCardType::ShowOrnaments(bool splendid, bool plain) {
  m_starEffect->SetActive(splendid);
  m_pSpriCaijinTitle->SetVisible(splendid);
  for (const Ref<UISprite>& flower : SplendidFlowers()) flower->SetVisible(splendid);
  for (const Ref<UISprite>& flower : PlainFlowers()) flower->SetVisible(plain);
}

std::array<Ref<UISprite>, 4> DZPK_AniCardType::SplendidFlowers() const {
  return {m_pSpriteFlowers1, m_pSpriteFlowers2, m_pSpriteFlowers3, m_pSpriteFlowers4};
}

std::array<Ref<UISprite>, 2> DZPK_AniCardType::PlainFlowers() const { return {m_pSpriteFlowers5, m_pSpriteFlowers6}; }
