/*
 * Tests the visual effects, mostly by the pixels they leave. A test builds its objects, usually
 * below `anchor`, lets frames run and reads colours from a picture. White sheets and red squares
 * make the order of drawing visible, since the colour in the middle tells which lies on top. Where
 * colours don't tell enough, render queues, depths, logged errors or the notes of a script are
 * compared.
 */
#include "engine/draw/Camera.h"
#include "engine/draw/Material.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/Texture.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/widgets/UIAtlas.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UITexture.h"
#include "testing/ScriptTest.h"
#include "ui/dialogs/UINewGetAwardPanel.h"
#include "ui/effects/AddScreenMask.h"
#include "ui/effects/BlurEffect.h"
#include "ui/effects/ProjectorShadow.h"
#include "ui/effects/SZUIRenderQueueToWidget.h"
#include "ui/effects/SkeletonUtil.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/effects/UIEffectController.h"
#include "ui/effects/UIParticle.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

constexpr Color kRed{1, 0, 0, 1};
constexpr Color kWhite;

class Effects : public ScriptTest {
 protected:
  Ref<UITexture> WhiteSheet(int depth) {
    const auto sheet = GameObject::Create("sheet", anchor)->Add<UITexture>();
    sheet->SetMainTexture(Texture::White());
    sheet->SetSize(1280, 720);
    sheet->SetDepth(depth);
    return sheet;
  }

  static Ref<Renderer> RedSquare(GameObject& parent, int queue = 3000) {
    const auto square = GameObject::Create("square", &parent)->Add<SpriteRenderer>();
    square->size = {100, 100};
    square->color = kRed;
    // Each square has a material of its own, so that a queue set on one doesn't reach another.
    square->material = std::make_shared<Material>();
    square->material->renderQueue = queue;
    return square;
  }

  // The centre of a picture of 1280 by 720, the size of the sheets.
  static Color Middle() { return TakePicture()->Pixel(640, 360); }
  static int DepthOf(const Component& part) { return part.gameObject->Get<UIParticle_Base>()->Depth(); }

  Ref<GameObject> effect = GameObject::Create("effect", anchor);
};

TEST_F(Effects, ABlurKeepsWhatLayBehindItsWidgetWhenThatAppeared) {
  const Ref<Camera> front = Camera::ForLayer(kUILayer);
  const auto back = GameObject::Create("back")->Add<Camera>();
  // One less than the front camera, so that this one draws first and its clear colour is what the
  // blur finds.
  back->depth = front->depth - 1;
  back->cullingMask = 0;
  back->clears = true;
  back->backgroundColor = kRed;
  const Ref<UITexture> sheet = WhiteSheet(0);
  BlurEffect::blurTexture = sheet;
  front->gameObject->Add<BlurEffect>();
  EXPECT_EQ(Middle(), kRed);
  back->backgroundColor = {0, 0, 1, 1};
  // Still red though the background is blue by now: the picture dates from the moment the sheet
  // appeared.
  EXPECT_EQ(Middle(), kRed);
  sheet->SetVisible(false);
  // This picture is also a needed step. `BlurEffect` notices that the sheet is hidden only when
  // its camera draws, and without that the sheet would come back with the old red.
  EXPECT_EQ(Middle(), back->backgroundColor);
  sheet->SetVisible(true);
  EXPECT_EQ(Middle(), back->backgroundColor);
}

TEST_F(Effects, AControllerGroupsByOriginQueueAndGivesMaterialsBack) {
  const Ref<Renderer> high = RedSquare(*effect, 3100), low = RedSquare(*effect), twin = RedSquare(*effect);
  const auto sparks = GameObject::Create("sparks", effect)->Add<ParticleSystem>();
  const std::shared_ptr<Material> origin = high->material;
  const auto controller = effect->Add<UIEffectController>();
  controller->Depth = 10;
  controller->StencilValue = 1;
  controller->StencilComparison = CompareFunction::Equal;
  RunFrames(2);
  // Frames have already run, so this is a repeated set-up; the count of parts below shows that it
  // adds no second one to a renderer.
  controller->Init();
  RunFrames();
  // The depths start from the controller's 10, where the sparks stand. The two squares that came
  // with queue 3000 share 11, and the one with 3100 gets 12.
  EXPECT_THAT((std::array{DepthOf(*sparks), DepthOf(*low), DepthOf(*twin), DepthOf(*high)}),
              ElementsAre(10, 11, 11, 12));
  EXPECT_EQ(high->gameObject->GetAll<UIParticle_Base>().size(), 1u);
  EXPECT_EQ(high->material->renderQueue, 3003);
  EXPECT_EQ(high->material->GetFloat("_StencilComp"), 3);

  sparks->Emit(1);
  RunFrames();
  // The sparks hold a material while a particle lives, and have none once it has gone.
  EXPECT_TRUE(sparks->material);
  RunSeconds(1.5);
  EXPECT_FALSE(sparks->material);

  controller->DestroyComponent();
  RunFrames(2);
  // The very same material is back, and its queue is still 3100, so the 3003 above was set on
  // another one.
  EXPECT_EQ(high->material, origin);
  EXPECT_EQ(origin->renderQueue, 3100);
}

TEST_F(Effects, AnEffectIsDrawnAtItsDepthWhateverThePanelsOrder) {
  anchor->Add<UIPanel>()->sortingOrder = 200;
  WhiteSheet(5);
  RedSquare(*effect);
  effect->Add<UIParticle>()->SetDepth(4);
  RunFrames();
  // Depth 4 lies under the sheet's 5, although the panel has a sorting order of 200.
  EXPECT_EQ(Middle(), kWhite);
  const auto controller = effect->Add<UIEffectController>();
  RunFrames();
  // The controller takes over the depth of the `UIParticle` that it replaces, so nothing changes
  // on the screen until its own depth is raised past 5.
  EXPECT_EQ(controller->Depth, 4);
  EXPECT_FALSE(effect->Get<UIParticle>());
  EXPECT_EQ(Middle(), kWhite);
  controller->Depth = 6;
  RunFrames();
  EXPECT_EQ(Middle(), kRed);
}

TEST_F(Effects, AParticleWidgetLeavesItsNestedTwinAlone) {
  // Both start with queue 1, so the 3000 and 3001 below must come from the widgets. The nested
  // square has its own widget at depth 1, which the outer one mustn't override.
  const Ref<Renderer> own = RedSquare(*effect, 1), nested = RedSquare(*effect, 1);
  nested->gameObject->Add<UIParticle>()->SetDepth(1);
  const Ref<UIParticle> widget = UIParticle::Begin(*effect, true);
  RunFrames();
  EXPECT_EQ(own->material->renderQueue, 3000);
  EXPECT_EQ(nested->material->renderQueue, 3001);
  effect->SetActive(false);
  EXPECT_EQ(widget->renderQueue, -1);
}

TEST_F(Effects, ASorterFollowsItsWidgetWhenAScriptSaysSo) {
  const Ref<Renderer> square = RedSquare(*WhiteSheet(0)->gameObject);
  square->gameObject->Add<SZUIRenderQueueToWidget>()->rendererQOffset = -1;
  RunFrames();
  // Frames alone only register the sorter. The square keeps its queue of 3000 and covers the sheet
  // until the script asks for sorting.
  EXPECT_EQ(Middle(), kRed);
  LuaManager::GetInstance().LuaEnv()->Compile("require 'LuaPanel'; (...):updateUISort()")(uiRoot->Get<UIPanel>());
  // The queue of the sheet's draw call, 3000, with the offset of -1.
  EXPECT_EQ(square->material->renderQueue, 2999);
  EXPECT_EQ(Middle(), kWhite);
}

TEST_F(Effects, WidgetsAreGreyedAndCut) {
  const auto atlas = LoadAsset<UIAtlas>("Common_atlas");
  const auto place = [&](float x) {
    const Ref<GameObject> object = GameObject::Create("item", anchor);
    object->SetLocalPosition({x, 0, 0});
    return object;
  };
  const auto coin = [&](auto sprite) {
    sprite->SetAtlas(atlas);
    sprite->SetSpriteName("coin");
    return sprite;
  };
  const auto button = coin(place(0)->Add<UISprite_shader>());
  button->SetEnabled(false);
  coin(place(-150)->Add<UIAlphaMaskSprite>())->MaskTexture(Texture::Band());
  const auto fading = coin(place(150)->Add<UISprite>())->gameObject->Add<UISpriteEffect_Gray>();
  const auto label = place(300)->Add<UILabel>();
  label->SetText("[ff4040]升级");
  label->gameObject->Add<UISpriteEffect_Gray>();
  EXPECT_EQ(UIMaterial::ShaderOf(*label), "Unlit/Dynamic Font Gray");
  fading->SetEnabled(false);
  SavePicture("greyed");

  const auto picture = TakePicture();
  EXPECT_EQ(picture->Pixel(640, 360).r, picture->Pixel(640, 360).b);
  // The coin at 150 lies at 640 + 150 = 790. Its grey effect was switched off again, so red
  // outweighs blue, while the disabled button in the middle has them equal.
  EXPECT_GT(picture->Pixel(790, 360).r, picture->Pixel(790, 360).b);
  // The masked coin lies at 640 - 150 = 490, and is compared with the uncut one on the same row.
  EXPECT_LT(picture->Pixel(490, 320).r, picture->Pixel(790, 320).r - 0.2);

  const auto odd = WhiteSheet(0);
  odd->shaderName = "Odd";
  odd->gameObject->Add<UISpriteEffect_Gray>();
  // The grey shader is looked up as the widget's own name with " Gray" added, and a name that
  // isn't found is logged.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("置灰Shader未找到：Odd Gray")));
}

// Clears the UI camera to white, so that a mask or a shadow can be measured by how far it darkens
// the picture.
class LitEffects : public Effects {
 protected:
  LitEffects() {
    camera->clears = true;
    camera->backgroundColor = kWhite;
    camera->gameObject->Add<AdditionalCameraData>();
  }

  Ref<Camera> camera = uiRoot->GetBelow<Camera>();
};

TEST_F(LitEffects, AMaskThatIsShownAgainWhileItFadesOutStays) {
  const auto mask = camera->gameObject->Add<AddScreenMask>();
  RunSeconds(0.5);
  EXPECT_NEAR(Middle().r, 25 / 255., 0.01);
  mask->Hide();
  // Short enough that `Show` comes during the fade. If that fade still ended the mask, the red
  // would be gone half a second later.
  RunSeconds(0.1);
  mask->Show(kRed);
  RunSeconds(0.5);
  EXPECT_EQ(Middle(), kRed);
  mask->Hide();
  RunSeconds(0.5);
  EXPECT_EQ(Middle(), kWhite);
}

TEST_F(LitEffects, CastersDropShadowsWhileThoseAreOn) {
  // The square reaches 50 pixels from the centre, so a point 60 away shows the shadow and not the
  // caster.
  const auto below = [] { return TakePicture()->Pixel(640, 420).r; };
  const ProjectorConfig config{.ShadowTexHeight = 8, .ShadowTexWidth = 8, .ShadowIntensity = 0.3f};
  ProjectorShadow shadow;
  shadow.Init(config);
  // The list exists only after the first `Init`. The second one, further down, has to keep both
  // the caster and the switched-on shadow.
  shadow.ShadowRenderer->AddFirst(RedSquare(*effect));
  shadow.EnableShadow();
  shadow.Init(config);
  // White, less the intensity of 0.3.
  EXPECT_NEAR(below(), 0.7, 0.01);
  EXPECT_EQ(Middle(), kRed);
  shadow.DisableShadow();
  EXPECT_EQ(below(), 1);
}

TEST_F(Effects, ASkeletonIsBuiltFromLooseFiles) {
  EXPECT_FALSE(SkeletonUtil::CreateSkeletonAnimation("", 1, effect, "", nullptr, -1));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("skeleton path could't be null!")));
  // A layer of -1 leaves the choice to the parent, hence the UI layer below.
  const auto player = SkeletonUtil::CreateSkeletonAnimation("nowhere", 2, effect, "crab", nullptr, -1);
  EXPECT_EQ(player->gameObject->layer, kUILayer);

  SkeletonData{.skeleton = R"({"name": "crab", "children": [{"name": "claw"}], "components": [{"type": "SkeletonPlayer",
    "clips": [{"name": "wave", "tracks": [{"path": "claw", "property": "position.x", "keys": [[0, 0], [0.5, 40]]}]}]}]})"}
      .Initialize(*player);
  player->SetAnimationName("wave");
  RunSeconds(1);
  // The last key moves the claw by 40, which arrives as 40 * 0.01 * 2 = 0.8; the 2 is the scale
  // given to the player above.
  EXPECT_NEAR(effect->PointToLocal(Find("claw")->Position()).x, 40 * 0.01 * 2, 0.01);
}

TEST_F(Effects, AwardsGoToTheScriptsOneInstance) {
  // The name "one" in the note shows that the call reached the object that `GetInstance` returns,
  // and `ids[1]` that lists arrive counted from 1, as Lua has them.
  AddModule("ZQ_NewGetAwardPanel", R"(local instance = {name = "one"}
    ZQ_NewGetAwardPanel = {GetInstance = function() return instance end}
    function ZQ_NewGetAwardPanel:NativeCallLuaDisplay(kind, _, ids, counts, special, close, ...)
      note(self.name, kind, ids[1], counts[1], special, ...)
      close()
    end)");
  bool closed = false;
  UINewGetAwardPanel& panel = UINewGetAwardPanel::GetInstance();
  panel.Display(
      1, true, {7}, {30}, nullptr, [&] { closed = true; }, "hi", 2, false, -1, 5, 6, true);
  EXPECT_THAT(TakeNotes(), ElementsAre("one 1 7 30 nil hi 2 false -1 5 6 true"));
  EXPECT_TRUE(closed);
  // The script defines no function of this name, so the call has to throw.
  EXPECT_THROW(panel.MultiAddPercentDisplay({}, {}, nullptr, {}, {}, 0, 0, 0, false), LuaError);
}

}  // namespace
