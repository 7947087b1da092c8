/*
 * Follows the rectangle from a panel's clip region to the materials of the textures below a
 * clipper, first as the clipper starts and then after the panel's region has moved.
 */
#include "ui/effects/AdditiveShaderClipper.h"

#include "engine/draw/Material.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UITexture.h"
#include "testing/EngineTest.h"

TEST_F(EngineTest, TheClipperFeedsItsPanelsRegionToEveryTexture) {
  const Ref<UIPanel> panel = GameObject::Create("list")->Add<UIPanel>();
  GameObject::Create("early", panel->gameObject)->Add<AdditiveShaderClipper>();
  // The panel doesn't clip yet, so `Awake` throws, and the message turns up among the logged
  // errors.
  EXPECT_THAT(TakeErrors(), testing::ElementsAre(testing::HasSubstr("Don't need to clip")));

  panel->clipping = true;
  panel->clipRegion = {10, 0, 200, 100};
  const Ref<GameObject> glow = GameObject::Create("glow", panel->gameObject);
  const Ref<UITexture> plain = GameObject::Create("plain", glow)->Add<UITexture>();
  const Ref<UITexture> clipping = GameObject::Create("clipping", glow)->Add<UITexture>();
  clipping->shaderName = "Unlit/soft clip";
  AdditiveShaderClipper& clipper = *glow->Add<AdditiveShaderClipper>();
  RunFrames(2);
  EXPECT_EQ(plain->shaderName, AdditiveShaderClipper::ShaderName);
  // The centre 10 less and plus half of 200 gives -90 and 110; half of 100 around 0 gives -50 and
  // 50.
  EXPECT_EQ(clipper.MaterialOf(*plain)->GetVector("_Area"), Vec4(-90, -50, 110, 50));

  panel->clipOffset = {0, 20};
  // Longer than `ClipInterval`, so `Clip` runs again and picks up the offset, which raises both y
  // values by 20.
  RunSeconds(0.6);
  EXPECT_EQ(clipper.MaterialOf(*clipping)->shader, "Unlit/soft clip");
  EXPECT_EQ(clipper.MaterialOf(*clipping)->GetVector("_Area"), Vec4(-90, -30, 110, 70));
}
