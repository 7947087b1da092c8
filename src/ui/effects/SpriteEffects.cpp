/*
 * Changes how widgets look through their materials: greying, masking by a second picture's alpha,
 * and shifting an animation's frame. The greying component borrows a material shared by shader
 * name, while the self-greying sprite makes its own and has its panel's draw calls assigned again
 * after a change. The masked sprite derives two things from its atlas sprite and mask: shader
 * rates for its material and a cut-out picture for its source.
 */
#include "ui/effects/SpriteEffects.h"

#include "engine/core/Random.h"
#include "engine/draw/Material.h"
#include "engine/draw/Texture.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/UIAtlas.h"
#include "engine/widgets/UIDrawCall.h"
#include "engine/widgets/UIPanel.h"

namespace {

std::string GreyShaderFor(UIWidget& widget) {
  const std::string shader = UIMaterial::ShaderOf(widget);
  return shader == UIMaterial::kTextShader ? UIMaterial::kGreyTextShader : shader + " Gray";
}

// The map is never freed, so static teardown at exit destroys none of its materials. A failed
// creation leaves a null entry, so the next call tries and logs again.
std::shared_ptr<Material> SharedGrey(const std::string& shader) {
  static auto& materials = *new std::map<std::string, std::shared_ptr<Material>>;
  std::shared_ptr<Material>& material = materials[shader];
  if (!material) material = UIMaterial::Create(shader);
  if (!material) Log::Error("置灰Shader未找到：{}", shader);
  return material;
}

std::shared_ptr<Texture> SheetOf(const UISprite& sprite) {
  return sprite.Atlas() ? sprite.Atlas()->GetTexture() : nullptr;
}

std::shared_ptr<Texture> CutOut(const Texture& sheet, const UISpriteData& sprite, const Texture* mask) {
  const auto cut = std::make_shared<Texture>(sprite.width, sprite.height);
  for (int y = 0; y < sprite.height; ++y) {
    for (int x = 0; x < sprite.width; ++x) {
      Color color = sheet.Pixel(sprite.x + x, sprite.y + y);
      // The mask is stretched over the sprite. Multiplying before the integer division keeps the
      // index in range: a mask 64 wide over a sprite 128 wide gives 127 * 64 / 128 = 63 at x =
      // 127.
      if (mask) color.a *= mask->Pixel(x * mask->Width() / sprite.width, y * mask->Height() / sprite.height).a;
      cut->SetPixel(x, y, color);
    }
  }
  return cut;
}

}  // namespace

void UISpriteEffect_Gray::Awake() {
  _uiWidget = gameObject->Get<UIWidget>();
  if (_uiWidget) grey_ = SharedGrey(needBlend ? UIMaterial::kGreyBlendShader : GreyShaderFor(*_uiWidget));
}

void UISpriteEffect_Gray::OnEnable() {
  if (!grey_ || !_uiWidget) return;
  UIMaterial::Assign(*_uiWidget, grey_);
  if (const Ref<UISprite> sprite = _uiWidget.As<UISprite>()) grey_->SetTexture("_MainTex", SheetOf(*sprite));
}

void UISpriteEffect_Gray::Update() {
  if (grey_ && needBlend) grey_->SetFloat(UIMaterial::kGreyBlend, blend);
}

void UISpriteEffect_Gray::OnDisable() {
  if (grey_ && _uiWidget) UIMaterial::Assign(*_uiWidget, nullptr);
  // The next enabling thus starts from full colour.
  blend = 0;
}

std::shared_ptr<Material> UISprite_shader::GetMaterial() {
  return GrayMaterial ? GrayMaterial : UIMaterial::AssignedTo(*this);
}

void UISprite_shader::SetGray() {
  GrayMaterial = UIMaterial::Create(UIMaterial::kGreyPictureShader);
  GrayMaterial->SetTexture("_MainTex", SheetOf(*this));
  RefreshPanel(*gameObject);
}

void UISprite_shader::SetNormal() {
  GrayMaterial = nullptr;
  RefreshPanel(*gameObject);
}

void UISprite_shader::SetEnabled(bool isEnabled) {
  if (const Ref<BoxCollider> collider = gameObject->Get<BoxCollider>()) collider->SetEnabled(isEnabled);
  isEnabled ? SetNormal() : SetGray();
}

// Overwrites the whole local scale, so showing the sprite again gives 1 whatever scale it had
// before.
void UISprite_shader::SetVisible(bool isVisible) { gameObject->SetLocalScale(Vec3(isVisible ? 1 : 0)); }

void UISprite_shader::RefreshPanel(GameObject& go) {
  if (!panelObj) panelObj = go.GetAbove<UIPanel>();
  if (panelObj) UIDrawCalls::Of(*panelObj).AssignThisFrame();
}

void UIAlphaMaskSprite::MaskTexture(const std::shared_ptr<Texture>& texture) {
  if (texture == m_maskTexture) return;
  m_maskTexture = texture;
  // GetSource compares the atlas sprite alone, so a cut made with the old mask has to be dropped
  // here.
  cut_ = nullptr;
  UpdateMaterial();
}

std::shared_ptr<Material> UIAlphaMaskSprite::GetMaterial() {
  // Repeated on each request, so that the rates follow a change of atlas sprite.
  if (m_maskTexture) UpdateMaterial();
  return alphaMaskMaterial;
}

void UIAlphaMaskSprite::CreateMaterial() {
  if (!alphaMaskMaterial) alphaMaskMaterial = UIMaterial::Create(UIMaterial::kMaskedPictureShader);
}

void UIAlphaMaskSprite::UpdateMaterial() {
  CreateMaterial();
  Material& material = *alphaMaskMaterial;
  material.SetFloat("_isOpenAlphaMaskEffect", m_maskTexture ? 1 : 0);
  if (!m_maskTexture) return;
  material.SetTexture("_AlphaMaskTex", m_maskTexture);
  const UISpriteData* sprite = GetAtlasSprite();
  const std::shared_ptr<Texture> sheet = SheetOf(*this);
  if (!sprite || !sheet) return;
  const Vec2 size = sheet->Size();
  material.SetFloat("_WidthRate", widthRate = sprite->width / size.x);
  material.SetFloat("_HeightRate", heightRate = sprite->height / size.y);
  material.SetFloat("_XOffset", xOffsetRate = sprite->x / size.x);
  // Atlas rows count from the top, the offset from the bottom. A 128 x 64 sprite at (256, 128) in
  // a 1024 x 512 sheet gets the offsets 0.25 and (512 - 128 - 64) / 512 = 0.625.
  material.SetFloat("_YOffset", yOffsetRate = (size.y - sprite->y - sprite->height) / size.y);
}

void UIAlphaMaskSprite::RemoveMaterial() {
  if (UIMaterial::AssignedTo(*this)) alphaMaskMaterial = nullptr;
}

void UIAlphaMaskSprite::ResetMaterial() {
  RemoveMaterial();
  UpdateMaterial();
}

// The cut is made once, as a picture of its own.
std::optional<UIPicture::Source> UIAlphaMaskSprite::GetSource() {
  const UISpriteData* sprite = GetAtlasSprite();
  const std::shared_ptr<Texture> sheet = SheetOf(*this);
  if (!sprite || !sheet) return std::nullopt;
  // The exchange comes before the test of cut_, so cutFrom_ is brought up to date on either path.
  if (std::exchange(cutFrom_, sprite) != sprite || !cut_) cut_ = CutOut(*sheet, *sprite, m_maskTexture.get());
  return Source{cut_.get(), kWholeTexture, sprite->border};
}

void WidgetTexAnimOffset::OnEnable() {
  // With 0 and 8, the random offset is 0 to 7, drawn anew at each enabling; the fixed one is 8.
  const int offset = EnableRandom ? Random::Range(MinOffset, OffsetValue) : OffsetValue;
  const Ref<UIWidget> widget = gameObject->Get<UIWidget>();
  if (const auto material = widget ? UIMaterial::Of(*widget) : nullptr) material->SetFloat("_AnimOffset", offset);
}
