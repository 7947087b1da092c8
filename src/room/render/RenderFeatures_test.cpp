/*
 * Drives render features through small scenes and checks what can be read back afterwards: the red
 * of one pixel, entries among the `ShaderGlobals`, the copies in a command list, and logged
 * errors. The fixture supplies a camera and red squares that share a layer, so a red pixel can
 * come only from the scene under test. Taking a picture or running frames comes before the checks
 * that depend on drawing, because features publish their textures and build their lists along the
 * way.
 */
#include <glm/gtc/matrix_access.hpp>

#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Projector.h"
#include "engine/scene/GameObject.h"
#include "engine/scene/Layers.h"
#include "room/render/AddCameraToStack.h"
#include "room/render/AddNiuQuFeature.h"
#include "room/render/GrabTexToTargetPass.h"
#include "room/render/PJShadow.h"
#include "room/render/PlanarReflection2.h"
#include "room/render/PrefabLightmapData.h"
#include "room/render/TerrainMapRenderer.h"
#include "testing/UiTest.h"

namespace {

using testing::ElementsAre;

constexpr Color kRed{1, 0, 0, 1};

class RenderFeatures : public UiTest {
 protected:
  // It looks along +z at a layer of its own, over whatever else is drawn.
  static Ref<Camera> NewCamera(const std::string& name = "eye") {
    const Ref<Camera> camera = GameObject::Create(name)->Add<Camera>();
    camera->gameObject->Add<AdditionalCameraData>();
    camera->cullingMask = 1 << LayerNamed("Fish3");
    camera->clears = true;
    camera->depth = 1000;
    return camera;
  }
  template <class Picture = SpriteRenderer>
  static Ref<Picture> RedSquare(Vec3 place) {
    const Ref<Picture> square = GameObject::Create("square")->Add<Picture>();
    square->gameObject->layer = LayerNamed("Fish3");
    square->gameObject->SetPosition(place);
    square->size = {1, 1};
    square->color = kRed;
    return square;
  }
  static float RedAt(const Camera& camera, Vec3 place) {
    const Vec3 pixel = camera.WorldToScreenPoint(place);
    // The screen point counts y from the bottom and the picture counts its rows from the top,
    // hence the subtraction.
    return TakePicture()->Pixel(pixel.x, camera.PixelHeight() - pixel.y).r;
  }
  // The copies of a list, as "source>target".
  static std::vector<std::string> Copies(const RenderCommands& list) {
    std::vector<std::string> copies;
    for (const auto& command : list.commands) {
      // Commands of other kinds are passed over, so a test sees just the copies, in their order.
      if (command.kind == RenderCommands::Command::Kind::Blit) copies.push_back(command.source + ">" + command.target);
    }
    return copies;
  }
  static void ExpectNear(Vec4 actual, Vec4 expected) {
    // The index is streamed so that a failure tells which component is off.
    for (int i = 0; i < 4; ++i) EXPECT_NEAR(actual[i], expected[i], 1e-3) << i;
  }
};

TEST_F(RenderFeatures, DistortionsAreDrawnUnlessTheQualityIsLow) {
  const Ref<Camera> camera = NewCamera();
  const Ref<AddNiuQuFeature> feature = camera->gameObject->Add<AddNiuQuFeature>();
  RedSquare<GrabScreenSprite>({0, 0, 5});
  // Low comes first, so that a texture published at the high level cannot be mistaken for one
  // published at the low level.
  for (const QualityLevel level : {QualityLevel::Low, QualityLevel::High}) {
    QualityManager::ChangeQualityLevel(level);
    // The bool is compared as 0 or 1: full red at the high level and none at all at the low one.
    EXPECT_EQ(RedAt(*camera, {0, 0, 5}), level == QualityLevel::High);
    EXPECT_EQ(ShaderGlobals().HasProperty("_GrabScreenTexture"), level == QualityLevel::High);
  }
  EXPECT_EQ(ShaderGlobals().GetTexture("_GrabScreenTexture")->Size(), Vec2(640, 360));

  feature->SetEnabled(false);
  EXPECT_EQ(RedAt(*camera, {0, 0, 5}), 0);
  // The tag is changed while the feature is disabled, because the name of the source is settled
  // when it is enabled again.
  camera->gameObject->tag = "UICamera";
  feature->SetEnabled(true);
  EXPECT_EQ(feature->SourceTextureName, "_UICameraColorTexture");
}

TEST_F(RenderFeatures, ATextureIsCopiedOntoItselfByWayOfATemporary) {
  const auto passTo = [](const char* target) {
    return GrabTexToTargetPass("grab", RenderPassEvent::AfterRenderingTransparents, "_A", target, nullptr, 0,
                               GrabTexDownSampleScale::X4);
  };
  EXPECT_THAT(Copies(passTo("_B").Copy()), ElementsAre("_A>_B"));
  // One texture cannot be read and written in the same copy, so equal names take two steps where
  // different names take one.
  EXPECT_THAT(Copies(passTo("_A").Copy()), ElementsAre("_A>_TempRT", "_TempRT>_A"));
  // A quarter of 1282 by 723 is 320.5 by 180.75, and the fractions are dropped.
  passTo("_B").Configure({1282, 723}).Run();
  EXPECT_EQ(ShaderGlobals().GetTexture("_B")->Size(), Vec2(320, 180));
  // This is a newly made pass, so the cleanup must find the target by its name and not by anything
  // the configured pass remembered. The source has to survive it.
  passTo("_B").FrameCleanup().Run();
  EXPECT_TRUE(ShaderGlobals().HasProperty("_A") && !ShaderGlobals().HasProperty("_B"));
}

TEST_F(RenderFeatures, AMirrorShowsWhatStandsOnItToTheMainCamera) {
  // The plane 0.6 x + 0.8 y = 5 lies 5 from the origin, along (3, 4).
  ExpectNear(PlanarReflection2::CalculateReflectionMatrix({0.6f, 0.8f, 0, -5}) * Vec4(0, 0, 7, 1), {6, 8, 7, 1});
  // A view of 90 degrees from 1 to 3, whose near plane moves to 2, has the third row (0, 0, -5, -12).
  const Mat4 projection{{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, -2, -1}, {0, 0, -3, 0}};
  // With w = -z, a point at z = -2 gives (10 - 12) / 2 = -1, the near plane, and one at z = -3
  // gives (15 - 12) / 3 = 1, so the far plane has stayed at 3.
  ExpectNear(glm::row(PlanarReflection2::CalculateObliqueMatrix(projection, {0, 0, -1, -2}), 2), {0, 0, -5, -12});

  const Ref<Camera> camera = NewCamera();
  RedSquare({0, 0, 8});
  const Ref<SpriteRenderer> water = RedSquare({0, -1, 6});
  water->plane = Plane::XZ;
  water->size = {6, 6};
  // The water is made by the same helper and is red too. Its own colour is faded out, so that only
  // a reflection can redden the pixel.
  water->color.a = 0;
  // Even a null entry gives the material the property, which the mirror insists on; the end of the
  // test takes it away.
  water->OwnMaterial()->SetTexture("_ReflectionTex", nullptr);
  const Ref<PlanarReflection2> mirror = water->gameObject->Add<PlanarReflection2>();
  RunFrames();
  // The square at height 0 appears at 2 * -0.93 = -1.86, so the mirroring plane lies 0.07 above
  // the water at -1. The line of sight to that point crosses the water at about z = 8 / 1.86 =
  // 4.3, inside its stretch from 3 to 9.
  const Vec3 image{0, -1.86f, 8};
  EXPECT_EQ(RedAt(*camera, image), 0);
  camera->gameObject->tag = "MainCamera";
  EXPECT_GT(RedAt(*camera, image), 0.3f);
  ExpectNear({mirror->_reflectionCamera->gameObject->Position(), 0}, {0, -1.86f, 0, 0});
  EXPECT_EQ(water->material->GetTexture("_ReflectionTex"), mirror->_bluredReflectionTexture);
  EXPECT_EQ(Copies(*mirror->BlurListOf(*camera)).size(), 6u);
  EXPECT_EQ(ShaderGlobals().GetFloat("_Offset"), 2);

  mirror->_blurIterations = 0;
  RunFrames(3);
  TakePicture();
  // Two copies remain of the six, so the other four belonged to the iterations.
  EXPECT_EQ(Copies(*mirror->BlurListOf(*camera)).size(), 2u);

  water->material->textures.clear();
  EXPECT_EQ(RedAt(*camera, image), 0);
  EXPECT_THAT(TakeErrors(), ElementsAre(testing::HasSubstr("Shader中缺少_ReflectionTex属性")));
}

TEST_F(RenderFeatures, AProjectorGetsTheSilhouettesOfItsLayer) {
  // It stays in the scene to show that a shadow without a projector does not disturb the frames
  // below.
  GameObject::Create("without a projector")->Add<PJShadow>();
  const Ref<Projector> projector = GameObject::Create("sun")->Add<Projector>();
  projector->material = std::make_shared<Material>();
  projector->material->SetTexture("_ShadowTex", nullptr);
  const Ref<PJShadow> shadow = projector->gameObject->Add<PJShadow>();
  // On a screen of 1280 by 720 this makes 422.4 by 237.6, cut down to whole pixels.
  shadow->shadowSize = 0.33f;
  const Ref<Renderer> caster = RedSquare({0, 0, 5});
  // It stands in the same place as the caster, so only its layer can keep it out of the
  // silhouettes.
  RedSquare({0, 0, 5})->gameObject->layer = 0;
  RunFrames();
  TakePicture();
  EXPECT_EQ(projector->material->GetTexture("_ShadowTex")->Size(), Vec2(422, 237));
  EXPECT_EQ(shadow->shadowTex->silhouettes, std::vector{caster});
}

TEST_F(RenderFeatures, TheTerrainMapCoversTheView) {
  const Ref<TerrainMapRenderer> map = GameObject::Create("map")->Add<TerrainMapRenderer>();
  GameObject::Create("above", map->gameObject)->Add<Camera>();
  map->followCam = NewCamera();
  map->followCam->fieldOfView = 90;
  map->drawDistance = 9;  // where the view is 32 by 18
  // The view reaches 9 above the camera. From -20 its top is at -11, and the map camera stays at
  // 0; from 1 its top is at 10. Four corners at z = 9 and the camera at z = 0 average 36 / 5 =
  // 7.2.
  for (const auto& [height, top] : {std::pair(-20.f, 0.f), std::pair(1.f, 10.f)}) {
    map->followCam->gameObject->SetPosition({0, height, 0});
    RunFrames();
    ExpectNear(ShaderGlobals().GetVector("_OrthographicCamPos"), {0, top, 7.2f, 0});
  }
  EXPECT_NEAR(ShaderGlobals().GetFloat("_OrthographicCamSize"), 16, 1e-3);
  EXPECT_EQ(ShaderGlobals().GetTexture("_TerrainDiffuse"), map->tempTex);
}

TEST_F(RenderFeatures, AnOverlayIsOnItsStackWhileItIsEnabled) {
  ServiceLocator::Current->RegisterWithReflectionCache(RegisterInScene::GAME_SCENE);
  const Ref<GameObject> base = NewCamera("base")->gameObject;
  base->Add<AddCameraToStack>();
  const auto overlayOn = [](const std::string& baseName) {
    const Ref<GameObject> overlay = NewCamera()->gameObject;
    // It is switched off while its type and base name are filled in, so that it looks for its base
    // with both in place.
    overlay->SetActive(false);
    overlay->Get<AdditionalCameraData>()->renderType = AdditionalCameraData::RenderType::Overlay;
    overlay->Add<AddCameraToStack>()->BaseCameraName = baseName;
    overlay->SetActive(true);
    return overlay;
  };
  overlayOn("nowhere");
  EXPECT_THAT(TakeErrors(), ElementsAre(testing::HasSubstr("Base camera not found!")));
  const Ref<GameObject> overlay = overlayOn("base");
  // The overlay is active already, so the first round also shows that activating it again does not
  // stack it twice.
  for (const bool shown : {true, false, true}) {
    overlay->SetActive(shown);
    EXPECT_EQ(base->Get<AdditionalCameraData>()->cameraStack.size(), shown);
  }
}

TEST_F(RenderFeatures, ABackgroundReplacesTheLightmapsAndATemplateAddsToThem) {
  const Ref<Renderer> wall = RedSquare({}), stray = RedSquare({}), statue = RedSquare({});
  const auto addStatue = [&] {
    const auto own = GameObject::Create("statue")->Add<WyvPrefabLightmapData>();
    own->m_RendererInfo = {{statue, 0}};
    own->m_Lightmaps = {Texture::White()};
    // Called by hand, now that the fields which it reads are filled.
    own->Awake();
    return statue->gameObject->Get<BakedSurface>()->lightmapIndex;
  };
  EXPECT_EQ(addStatue(), 0);
  // Two maps allow the indices 0 and 1, so the wall is accepted and the stray's 2 is logged and
  // left without a surface. The empty record must be passed over.
  PrefabLightmapData::ApplyLightmaps({{wall, 1}, {stray, 2}, {}}, {Texture::Glow(), Texture::Band()}, {.useFog = true});
  EXPECT_EQ(wall->gameObject->Get<BakedSurface>()->lightmapIndex, 1);
  EXPECT_FALSE(stray->gameObject->Get<BakedSurface>());
  EXPECT_TRUE(Logged("record map index: 2, map count: 2, render: square") && SceneLighting::OfScene().fog.useFog);
  // The statue's own index 0 is shifted by the two maps already there. The total of three shows
  // that the white map from the first call was replaced.
  EXPECT_EQ(addStatue(), 2);
  EXPECT_EQ(SceneLighting::OfScene().lightmaps.size(), 3u);
}

}  // namespace
