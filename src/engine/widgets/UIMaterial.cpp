/*
 * Finds which material a widget draws with and what that does to its colours. `Of` asks the widget
 * itself or else the component on its object, and `ShaderOf` and `GreynessOf` build on its answer.
 * Labels and pictures pass the greyness on to `Greyed` when they paint.
 */
#include "engine/widgets/UIMaterial.h"

#include "engine/draw/Material.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"

std::shared_ptr<Material> UIMaterial::Create(const std::string& shader) {
  constexpr std::array kShaders{kPictureShader, kGreyPictureShader, kMaskedPictureShader,
                                kTextShader,    kGreyTextShader,    kGreyBlendShader};
  if (std::find(kShaders.begin(), kShaders.end(), shader) == kShaders.end()) return nullptr;
  const auto made = std::make_shared<Material>();
  made->shader = shader;
  return made;
}

void UIMaterial::Assign(UIWidget& widget, std::shared_ptr<Material> material) {
  // Null clears a material that is there, and adds no component where there is nothing to clear.
  if (material || AssignedTo(widget)) widget.gameObject->GetOrAdd<UIMaterial>()->material = std::move(material);
}

std::shared_ptr<Material> UIMaterial::AssignedTo(const UIWidget& widget) {
  const Ref<UIMaterial> holder = widget.gameObject->Get<UIMaterial>();
  return holder ? holder->material : nullptr;
}

std::shared_ptr<Material> UIMaterial::Of(UIWidget& widget) {
  auto* source = dynamic_cast<UIMaterialSource*>(&widget);
  // A source's answer stands even when it is null; the component isn't asked then.
  return source ? source->GetMaterial() : AssignedTo(widget);
}

std::string UIMaterial::ShaderOf(UIWidget& widget) {
  // A material without a shader name falls through to the texture's own name, then to the default
  // for the kind of widget.
  if (const auto own = Of(widget); own && !own->shader.empty()) return own->shader;
  if (const auto* texture = dynamic_cast<UITexture*>(&widget); texture && !texture->shaderName.empty()) {
    return texture->shaderName;
  }
  return dynamic_cast<UILabel*>(&widget) ? kTextShader : kPictureShader;
}

float UIMaterial::GreynessOf(const UIWidget& widget) {
  const std::shared_ptr<Material> own = Of(const_cast<UIWidget&>(widget));
  if (!own) return 0;
  if (own->shader == kGreyBlendShader) return Clamp01(own->GetFloat(kGreyBlend));
  return own->shader.ends_with(" Gray") ? 1 : 0;
}

Color UIMaterial::Greyed(Color color, float greyness) {
  // The weights add up to 1, so a grey stays as it is, while pure red becomes 0.299 in all three
  // channels. Alpha is kept.
  const float brightness = 0.299f * color.r + 0.587f * color.g + 0.114f * color.b;
  return Lerp(color, Color{brightness, brightness, brightness, color.a}, greyness);
}
