/*
 * Creates the overlay of a fish type below the centre anchor, and fades it by the alpha of its
 * renderers' own materials.
 */
#include "room/shows/OverlayFade.h"

#include "assets/AssetsUtil.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/Tweens.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

constexpr float kFadeIn = 0.5f;
constexpr float kFadeOut = 1;

}  // namespace

Ref<GameObject> NewOverlay(int fishType) {
  const std::string name = "ZQ_ui_" + std::to_string(fishType);
  if (!AssetsUtil::ContainsKey(name + "_prefab")) return nullptr;
  const Ref<GameObject> overlay = AssetsUtil::Instantiate(name + "_prefab", ZQ_UIMediator::Instance()->m_centerAnchor);
  if (overlay) overlay->name = name;
  return overlay;
}

void FadeOverlay(GameObject& overlay, bool shown) {
  // The fades and the delayed switching off all have the overlay as their target. Without this,
  // one that is shown again during its fade-out would still be switched off by the old delay.
  Tweens::Kill(&overlay);
  for (const Ref<Renderer>& renderer : overlay.GetAllBelow<Renderer>(Search::All)) {
    const std::shared_ptr<Material> material = renderer->OwnMaterial();
    // A fade-in starts from zero alpha, a fade-out from whatever alpha the last fade has reached.
    if (shown) material->SetColor("_Color", material->GetColor() * Color{1, 1, 1, 0});
    Tweens::MaterialFade(material, shown ? 1 : 0, shown ? kFadeIn : kFadeOut).SetTarget(&overlay);
  }
  if (shown) return overlay.SetActive(true);
  Tweens::Delay(kFadeOut, [faded = Ref(&overlay)] { faded->SetActive(false); }).SetUnscaled().SetTarget(&overlay);
}
