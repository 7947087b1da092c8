/*
 * Plays a short banner with particles and a sound when a match begins. Start builds the effect
 * under the banner's line and hides the panel. ShowPanel uses up a global flag, plays the clip and
 * sets the timers for the second sound and for hiding. Update keeps the gloss and the stars above
 * the banner in the draw order.
 */
#include "room/matches/ZQ_MatchStartPanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Material.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIDrawCall.h"
#include "engine/widgets/UISprite.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/matches/ZQ_MatchPanel.h"

namespace {

constexpr double kSecondSound = 1;
constexpr double kSecondsShown = 2.5;
// Both are drawn over the banner, by so many places.
constexpr int kGlossOver = 1;
constexpr int kStarsOver = 3;

// With the banner at queue 3000 the gloss gets 3001 and the stars get 3003. A renderer that
// returns no material is left as it is.
void DrawAfter(const UIDrawCall& banner, int places, Renderer& renderer) {
  if (const auto material = renderer.OwnMaterial()) material->renderQueue = banner.renderQueue + places;
}

}  // namespace

void ZQ_MatchStartPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  eff = AssetsUtil::Instantiate("match_start_eff_prefab", gameObject->FindDeep("line_di"));
  eff->ResetLocal();
  eff->SetActive(true);
  start_particle = eff->FindDeep("star")->Get<ParticleSystem>();
  m_animation = gameObject->Get<ClipPlayer>();
  start_sg = start->gameObject->Parent()->Find("start_sg");
  BasePanel::Hide();
}

void ZQ_MatchStartPanel::ShowPanel() {
  REPLACEABLE(this);
  // Reading the flag also clears it, so a second call shows nothing until a new sign-up sets it
  // again.
  if (!std::exchange(ZQ_GlobalData::g_bIsShowMatchStart, false)) return;
  if (const auto signUp = ZQ_UIMediator::Instance()->Existing<ZQ_MatchPanel>()) signUp->ShowPanel(false);
  Show();
  // Stopped first, so that a clip that still runs starts over.
  m_animation->Stop();
  m_animation->Play();
  PlayMusic();
  Later(&ZQ_MatchStartPanel::PlayMusic, kSecondSound);
  HideAfter(kSecondsShown);
}

void ZQ_MatchStartPanel::PlayMusic() {
  REPLACEABLE(this);
  PlaySound("readygo");
}

void ZQ_MatchStartPanel::Hide() {
  REPLACEABLE(this);
  BasePanel::Hide();
}

void ZQ_MatchStartPanel::Update() {
  REPLACEABLE(this);
  // Looked up anew on each update, so that the effects follow the banner if its draw call or queue
  // changes.
  const Ref<UIDrawCall> banner = start ? UIDrawCalls::Current(*start) : nullptr;
  if (!banner) return;
  DrawAfter(*banner, kStarsOver, *start_particle);
  if (const auto gloss = start_sg->GetBelow<Renderer>()) DrawAfter(*banner, kGlossOver, *gloss);
}
