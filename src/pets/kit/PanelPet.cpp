/*
 * Borrows a pet's placement and body from the aquarium's pools, hangs them under a holder in a
 * panel, and gives them back. Init must come first, as it sets the holder and the pools. Show then
 * fills the members that the animation, shader and sorting calls work on; without a pet these
 * calls do nothing. Changes to the material last until GiveBack, which restores the shader and
 * clears the colours before the body returns to its pool.
 */
#include "pets/kit/PanelPet.h"

#include "data/profiles/pets/PetIds.h"
#include "engine/core/Random.h"
#include "engine/draw/Material.h"
#include "engine/draw/Renderer.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UIWidget.h"
#include "pets/tank/ZQ_AquariumContain.h"
#include "ui/effects/SZUIRenderQueueToWidget.h"

namespace {

// Playback factors for the clip, not distances.
struct Speeds {
  float slow;
  float fast;
};
constexpr Speeds kSwimming{0.3f, 1};
constexpr Speeds kSwaying{0.2f, 0.5f};

}  // namespace

void PanelPet::Init(GameObject& holder, Pools pools) {
  m_objFish = &holder;
  pools_ = pools;
}

void PanelPet::Show(int kind) {
  // Must come before m_iFishId changes, since GiveBack builds the pools' names from it.
  GiveBack();
  m_iFishId = kind;
  const std::string id = std::to_string(kind);
  ZQ_AquariumContain& aquarium = *ZQ_AquariumContain::Instance();
  m_objFishTrans = aquarium.GetGameObject("fishTrans_" + id + "_prefab", pools_.placement + id);
  m_objFishBody = aquarium.GetGameObject("pet_" + id + "_prefab", pools_.body + id);
  // If only one of the two was found, this returns that one and leaves the pet empty.
  if (!m_objFishTrans || !m_objFishBody) return GiveBack();

  m_fishRender = m_objFishBody->Find<Renderer>(id + "/" + id);
  // Kept for GiveBack, before Mask or UsePlainShader can replace it.
  m_orginShader = m_fishRender->OwnMaterial()->shader;
  m_ani = m_objFishBody->Find<ClipPlayer>(id);
  if (kind == pets::kJellyfish) {
    // PlaySwimAni plays the default clip, so this has to be set before that call.
    m_ani->defaultClip = "standby0";
    m_ani->State(m_ani->defaultClip)->wrap = Wrap::Loop;
  }
  Place();
  PlaySwimAni(false);
}

void PanelPet::Place() {
  m_objFishTrans->SetParent(m_objFish, Keep::Local);
  m_objFishBody->SetParent(m_objFishTrans, Keep::Local);
  m_objFishBody->ResetLocal();
  // Comes after both are attached, so that the whole tree gets the panel's layer.
  m_objFishTrans->SetLayerOfTree(kUILayer);
  // In the water a collider takes taps; here it would take the panel's.
  for (const auto& collider : m_objFishBody->GetAllBelow<BoxCollider>(Search::All)) collider->SetEnabled(false);
  m_objFishTrans->SetActive(true);
  m_objFishBody->SetActive(true);
}

void PanelPet::GiveBack() {
  if (m_fishRender) {
    Material& material = *m_fishRender->OwnMaterial();
    material.shader = m_orginShader;
    material.colors.clear();
  }
  const std::string id = std::to_string(m_iFishId);
  ZQ_AquariumContain& aquarium = *ZQ_AquariumContain::Instance();
  if (m_objFishTrans) aquarium.ReturnGameObject(pools_.placement + id, *m_objFishTrans);
  if (m_objFishBody) aquarium.ReturnGameObject(pools_.body + id, *m_objFishBody);
  m_objFishTrans = m_objFishBody = nullptr;
  m_fishRender = nullptr;
  m_ani = nullptr;
}

// From any point of the clip, so that neighbours don't move in step.
void PanelPet::PlaySwimAni(bool bFast) {
  if (!m_ani) return;
  const Speeds speeds = m_iFishId == pets::kJellyfish ? kSwaying : kSwimming;
  // Mask switches the player off; this lets such a pet move again.
  m_ani->SetEnabled(true);
  m_ani->Play();
  ClipState& swim = *m_ani->State(m_ani->DefaultClipName());
  swim.speed = bFast ? speeds.fast : speeds.slow;
  swim.time = Random::Range(0.f, swim.Length());
}

void PanelPet::UsePlainShader() {
  if (!m_fishRender) return;
  m_fishRender->OwnMaterial()->shader = "Diffuse";
  m_fishRender->OwnMaterial()->SetColor("_Color", Color());
}

void PanelPet::Mask(Color color) {
  if (!m_fishRender) return;
  Material& material = *m_fishRender->OwnMaterial();
  material.shader = "FP_AlphaMasked_shader";
  material.SetColor("_MaskColor", color);
  material.SetColor("_OverlayColor", color);  // the one of the two that is drawn
  m_ani->SetEnabled(false);
}

void PanelPet::DrawBeside(UIWidget* widget, int offset) {
  if (!m_fishRender) return;
  // Repeated calls reuse the sorter that is already on the body.
  SZUIRenderQueueToWidget& sorter = *m_fishRender->gameObject->GetOrAdd<SZUIRenderQueueToWidget>();
  sorter.widget = widget;
  sorter.rendererQOffset = offset;
  sorter.IsChangeShareMaterial = false;
}
