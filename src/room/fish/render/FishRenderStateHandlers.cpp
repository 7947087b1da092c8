/*
 * Changes how a fish looks when it fades in or out, is hit or is frozen. The context gathers the
 * fish's parts and materials once, and the handlers work on those. For each state, Condition says
 * whether it may begin from the current one, ChangeState starts the look and RestoreState takes it
 * back. Fades run as tweens tied to the materials, so whatever ends a fade early must also kill
 * its tween.
 */
#include "room/fish/render/FishRenderStateHandlers.h"

#include <algorithm>

#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tweens.h"
#include "engine/scene/Layers.h"
#include "room/ZQ_GameMain.h"
#include "room/backgrounds/ZQ_BaseBackGroundManager.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/render/FishRenderer.h"

namespace {

const std::string kAlphaClip = "_AlphaClip";
const std::string kOverlayColor = "_OverlayColor";
const std::string kPower = "_Power";
const std::string kColor = "_Color";

// The property by which a material fades.
enum class Fading { ByClip, ByPower, ByColor, Never };

// The clip property is tested first, so a material that has it fades by clipping even if its
// shader is named below. Anything unmatched stays as it is during a fade.
Fading FadingOf(const Material& material) {
  constexpr std::string_view kTinted[] = {"Quib/Addmul_niuqu", "Quib/Addmul_mask", "Quib/Addmul_niuqu_custom",
                                          "Quib/Addmul_Dissolves", "Quib/Addmul"};
  if (material.HasProperty(FishRenderStateHandler_FadeOut::CLIP_HIDE_KEY)) return Fading::ByClip;
  if (material.shader == "Quib/Addmul_Fresnel") return Fading::ByPower;
  return std::ranges::count(kTinted, material.shader) > 0 ? Fading::ByColor : Fading::Never;
}

// Fading in works by clipping alone. Other materials are logged, both when the fade starts and
// when it is restored.
bool CanFadeIn(const Material& material) {
  if (FadingOf(material) == Fading::ByClip) return true;
  Log::Info("该Mat:{0},Shader:{1}未实现淡入功能", material.name, material.shader);
  return false;
}

void LogNoFadeOut(const Material& material) {
  Log::Info("该Mat:{0},Shader:{1}未实现淡出功能", material.name, material.shader);
}

// Particles and trails are effects, and no parts of the model.
std::vector<Ref<SpriteRenderer>> PartsOf(const FishRenderer& owner) {
  return owner.gameObject->GetAllBelow<SpriteRenderer>(Search::All);
}

FishRendererStates StateOf(const FishRenderStateContext& context) {
  return context.DefaultFishRenderer()->GetCurrentState();
}

void SetOverlay(const FishRenderStateContext& context, Color color) {
  for (const auto& material : context.FishMaterials()) material->SetColor(kOverlayColor, color);
}

}  // namespace

FishRenderStateContext::FishRenderStateContext(IFishEntity& fish, FishRenderer& defaultFishRenderer)
    : fish_(&fish), owner_(&defaultFishRenderer) {
  const std::string prefix = std::to_string(FishType());
  // Shadow flags are cleared on every sprite part, but only parts named with the fish type in
  // front are kept for the handlers. For type 14 that means names starting with "14".
  for (const Ref<SpriteRenderer>& part : PartsOf(defaultFishRenderer)) {
    part->castShadows = false;
    part->receiveShadows = false;
    if (!part->Name().starts_with(prefix)) continue;
    parts_.push_back(part);
    materials_.push_back(part->OwnMaterial());
  }
}

// Older fish hold their type in a field, while the others give it through their entity data.
int FishRenderStateContext::FishType() const {
  const Ref<ZQ_FishBase> older = fish_.As<ZQ_FishBase>();
  return older ? older->m_iFishType : fish_->GetFishEntityData().FishID;
}

void FishRenderStateContext::AddShadow(Renderer& part) {
  // With no background at hand there is nothing to register with, and the call does nothing.
  if (const auto background = ZQ_GameMain::Backgrounds()) background->AddShadowRenderer(&part);
}

void FishRenderStateContext::AddShadows() const {
  for (const Ref<Renderer>& part : parts_) {
    if (part) AddShadow(*part);
  }
}

void FishRenderStateContext::RemoveShadows() const {
  const auto background = ZQ_GameMain::Backgrounds();
  if (!background) return;
  for (const Ref<Renderer>& part : parts_) background->RemoveShadowRenderer(part);
}

// The tweens are found by material address, so they are killed before the list is emptied. The
// parts stay listed, so RemoveShadows still works afterwards.
void FishRenderStateContext::OnDestroy() {
  for (const auto& material : materials_) Tweens::Kill(material.get());
  materials_.clear();
}

bool FishRenderStateHandler_FadeIn::Condition(FishRenderStateContext& context) {
  // Asking again during a fade-in doesn't throw the fish back to invisible.
  return StateOf(context) != FishRendererStates::FadeIn;
}

void FishRenderStateHandler_FadeIn::ChangeState(FishRenderStateContext& context) {
  const Ref<FishRenderer> owner = context.DefaultFishRenderer();
  for (const auto& material : context.FishMaterials()) {
    if (!CanFadeIn(*material)) continue;
    // Starts fully clipped and rises to 1 over FADE_TIME.
    material->SetFloat(kAlphaClip, 0);
    material->EnableKeyword(CLIP_HIDE_KEY);
    // Each fading material reports its own end, so a fish with three of them asks for the Normal
    // state three times.
    Tweens::MaterialFloat(material, kAlphaClip, 1, FADE_TIME).OnComplete({owner, [owner] {
                                                                            owner->SetRenderState(
                                                                                FishRendererStates::Normal);
                                                                          }});
  }
}

// Jumps to the finished look, fully shown with clipping off, whether or not the tween got there.
void FishRenderStateHandler_FadeIn::RestoreState(FishRenderStateContext& context) {
  for (const auto& material : context.FishMaterials()) {
    if (!CanFadeIn(*material)) continue;
    material->DisableKeyword(CLIP_HIDE_KEY);
    material->SetFloat(kAlphaClip, 1);
    Tweens::Kill(material.get());
  }
}

bool FishRenderStateHandler_FadeOut::Condition(FishRenderStateContext& context) {
  return StateOf(context) != FishRendererStates::FadeOut;
}

void FishRenderStateHandler_FadeOut::ChangeState(FishRenderStateContext& context) {
  // Clipping always starts from 1, so it needs no record. Power and colour start from whatever the
  // material has, so that value is stored under the material's address: a power of 0.8 falls to 0
  // and comes back as 0.8.
  for (const auto& material : context.FishMaterials()) {
    switch (FadingOf(*material)) {
      case Fading::ByClip:
        material->EnableKeyword(CLIP_HIDE_KEY);
        material->SetFloat(kAlphaClip, 1);
        Tweens::MaterialFloat(material, kAlphaClip, 0, FADE_TIME);
        break;
      case Fading::ByPower:
        DefaultMatProp[material.get()] = material->GetFloat(kPower);
        Tweens::MaterialFloat(material, kPower, 0, FADE_TIME);
        break;
      case Fading::ByColor:
        DefaultMatProp[material.get()] = material->GetColor(kColor).a;
        Tweens::MaterialFade(material, 0, FADE_TIME, kColor);
        break;
      case Fading::Never:
        LogNoFadeOut(*material);
    }
  }
}

// Must follow ChangeState on the same materials, because `at` throws for one that has no stored
// value. The store is emptied at the end, so each restore needs a new fade-out before it.
void FishRenderStateHandler_FadeOut::RestoreState(FishRenderStateContext& context) {
  for (const auto& material : context.FishMaterials()) {
    switch (FadingOf(*material)) {
      case Fading::ByClip:
        material->DisableKeyword(CLIP_HIDE_KEY);
        // With the keyword off the value can stay at 0, since both fades set their own starting
        // value.
        material->SetFloat(kAlphaClip, 0);
        break;
      case Fading::ByPower:
        material->SetFloat(kPower, DefaultMatProp.at(material.get()));
        break;
      case Fading::ByColor:
        // Only the alpha is put back; red, green and blue keep their present values.
        material->colors[kColor].a = DefaultMatProp.at(material.get());
        break;
      case Fading::Never:
        LogNoFadeOut(*material);
    }
    Tweens::Kill(material.get());
  }
  // A fish that has faded out must not go on casting a shadow on the background.
  context.RemoveShadows();
  DefaultMatProp.clear();
}

bool FishRenderStateHandler_Hit::Condition(FishRenderStateContext& context) {
  // A frozen fish doesn't flash. A fish already in the Hit state may be hit again, which sets the
  // same colour once more.
  return StateOf(context) != FishRendererStates::Freeze;
}

void FishRenderStateHandler_Hit::ChangeState(FishRenderStateContext& context) {
  SetOverlay(context, _colorHitStandard);
}

void FishRenderStateHandler_Hit::RestoreState(FishRenderStateContext& context) { SetOverlay(context, _notHitColor); }

// Finds the ice once, so that freezing later only has to show or hide it. The list is cleared
// first, so a second Init doesn't enter parts twice.
void FishRenderStateHandler_Freeze::Init(FishRenderStateContext& context) {
  const FishRenderer& owner = *context.DefaultFishRenderer();
  _iceMaterialObjs.clear();
  for (const Ref<SpriteRenderer>& part : PartsOf(owner)) {
    if (!part->Name().starts_with("ice_")) continue;
    part->gameObject->layer = LayerNamed("GameFishWithLight");
    _iceMaterialObjs.push_back(part->gameObject);
  }
  // Fish type 14 looks for "IceEff_14". A fish may lack it, and then only its "ice_" parts show.
  _iceEffGameObject = owner.gameObject->Find(fmt::format("IceEff_{}", context.FishType()));
  if (_iceEffGameObject) {
    // The layer goes on the children; the effect's own node keeps the one it has.
    for (const Ref<GameObject>& child : _iceEffGameObject->Children()) child->layer = LayerNamed("GameFish");
  }
  ShowIce(false);
}

bool FishRenderStateHandler_Freeze::Condition(FishRenderStateContext& context) {
  // A fish that is fading in or out can't be frozen, nor can one that is frozen already.
  return StateOf(context) == FishRendererStates::Normal || StateOf(context) == FishRendererStates::Hit;
}

// Parts that no longer exist are skipped, so this may be called at any time after Init.
void FishRenderStateHandler_Freeze::ShowIce(bool shown) {
  if (_iceEffGameObject) _iceEffGameObject->SetActive(shown);
  for (const Ref<GameObject>& part : _iceMaterialObjs) {
    if (part) part->SetActive(shown);
  }
}
