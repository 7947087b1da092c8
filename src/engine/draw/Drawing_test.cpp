/*
 * Draws small scenes on a screen of 160 by 90 and checks single pixels, sizes and counts. The
 * fixture holds a camera whose middle is the origin, and At takes a new picture at each call, so a
 * change made between two expectations shows in the second. Tests that depend on time move it on
 * with RunSeconds or RunFrames, and some compare two whole pictures byte by byte as PNG files.
 */
#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/core/Files.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/FaceCamera.h"
#include "engine/draw/Font.h"
#include "engine/draw/LineRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Sdl.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/Frame.h"
#include "testing/EngineTest.h"

namespace {

constexpr Color kBlack{0, 0, 0};
constexpr Color kRed{1, 0, 0};
constexpr Color kGreen{0, 1, 0};
constexpr Color kBlue{0, 0, 1};
constexpr Color kWhite;

MATCHER_P(IsNear, wanted, "") { return glm::distance(arg, wanted) < 0.02f; }

MATCHER_P(Shows, wanted, "") {
  *result_listener << fmt::format("{} {} {}", arg.r, arg.g, arg.b);
  // Leaves alpha out. The tolerance takes in the rounding to bytes, as 0.5 may come back as 128 /
  // 255.
  return glm::distance(Vec3(arg.r, arg.g, arg.b), Vec3(wanted.r, wanted.g, wanted.b)) < 0.05f;
}

// A camera whose units are the screen's pixels, with the origin in the middle.
class Drawing : public EngineTest {
 protected:
  Drawing() { Screen::SetSize(160, 90); }

  static Ref<Camera> AddCamera() {
    const auto added = GameObject::Create("camera")->Add<Camera>();
    added->orthographic = true;
    added->orthographicSize = 45;
    added->gameObject->SetPosition({0, 0, -10});
    return added;
  }

  static Ref<SpriteRenderer> AddSquare(Color color, Vec3 at = Vec3(0)) {
    const auto square = GameObject::Create("square")->Add<SpriteRenderer>();
    square->size = {40, 40};
    square->color = color;
    square->gameObject->SetPosition(at);
    return square;
  }

  // Red and green above blue and white.
  static std::shared_ptr<Texture> Quarters() {
    auto texture = std::make_shared<Texture>(16, 16);
    const Color colors[] = {kRed, kGreen, kBlue, kWhite};
    // The first term picks left or right, the second above or below, since 128 pixels are 8 rows:
    // pixel 136 gives 1 + 2 = 3, white.
    for (int i = 0; i < 256; ++i) texture->SetPixel(i % 16, i / 16, colors[i % 16 / 8 + i / 128 * 2]);
    return texture;
  }

  static std::shared_ptr<Texture> Solid(Color color) {
    auto texture = std::make_shared<Texture>(4, 4);
    for (int i = 0; i < 16; ++i) texture->SetPixel(i % 4, i / 4, color);
    return texture;
  }

  // Takes x to the right and y upwards from the middle, while rows count from the top. Pixel (80,
  // 44) is the one just right of and above the middle.
  static Color At(int x, int y) { return TakePicture()->Pixel(80 + x, 44 - y); }

  Ref<Camera> camera = AddCamera();
};

TEST_F(Drawing, CameraConversionsAgreeWithEachOtherAndWithWhatIsDrawn) {
  camera->gameObject->SetPosition({10000, 50, 0});
  camera->gameObject->SetEuler({90, 0, 0});
  camera->gameObject->SetLocalScale(Vec3(3));
  // The camera looks straight down from 50, and the point is 45 below it. With 90 degrees, half
  // the view at that distance is 45 too, the same as orthographicSize, so both projections must
  // give 80 + 20 and 45 + 10.
  camera->fieldOfView = 90;
  const Vec3 point(10020, 5, 10);
  const auto square = AddSquare(kRed, point);
  square->size = {4, 4};
  square->plane = Plane::XZ;
  for (const bool orthographic : {true, false}) {
    camera->orthographic = orthographic;
    EXPECT_THAT(camera->WorldToScreenPoint(point), IsNear(Vec3(100, 55, 45)));
    EXPECT_THAT(camera->ScreenToWorldPoint({100, 55, 45}), IsNear(point));
    const Ray ray = camera->ScreenPointToRay({100, 55});
    EXPECT_THAT(ray.At(glm::distance(ray.origin, point)), IsNear(point));
    EXPECT_THAT(At(20, 10), Shows(kRed));
  }
  square->gameObject->SetPosition({10000, 60, 0});
  EXPECT_THAT(At(0, 0), Shows(kBlack)) << "behind the camera";
}

TEST_F(Drawing, OrderIsCameraThenSortingOrderThenDistance) {
  const auto near = AddSquare(kRed);
  const auto far = AddSquare(kGreen, {0, 0, 5});
  EXPECT_THAT(At(0, 0), Shows(kRed));
  far->sortingOrder = 1;
  EXPECT_THAT(At(0, 0), Shows(kGreen));

  near->gameObject->layer = 8;
  const auto top = AddCamera();
  top->cullingMask = 1 << 8;
  // The lower depth draws first, so the main camera paints both squares over it and green stays in
  // front.
  top->depth = -1;
  EXPECT_THAT(At(0, 0), Shows(kGreen));
  // As an overlay it comes after its base in spite of that depth, and its red square ends on top.
  top->gameObject->Add<AdditionalCameraData>()->renderType = AdditionalCameraData::RenderType::Overlay;
  camera->gameObject->Add<AdditionalCameraData>()->cameraStack = {top};
  EXPECT_THAT(At(0, 0), Shows(kRed));

  near->gameObject->Destroy();
  far->SetEnabled(false);
  camera->clears = true;
  camera->backgroundColor = kBlue;
  EXPECT_THAT(At(0, 0), Shows(kBlue));
}

// Squares of one picture are drawn at once where nothing lies between them.
TEST_F(Drawing, WhatOverlapsKeepsItsOrderHoweverThePicturesAlternate) {
  constexpr int kSquares = 120, kGrid = 5, kReach = 5;  // each covers the nearest places of the grid around its own
  // Three separate textures, though all white: the pictures alternate from square to square and
  // the colours alone tell which square is seen.
  const std::shared_ptr<Texture> pictures[] = {Texture::White(), Solid(kWhite), Solid(kWhite)};
  std::vector<Ref<SpriteRenderer>> squares;
  for (int i = 0; i < kSquares; ++i) {
    squares.push_back(
        AddSquare({i % 5 / 4.f, i % 7 / 6.f, i % 3 / 2.f}, {kGrid * (i * 37 % 27 - 13), kGrid * (i * 53 % 15 - 7), 0}));
    // Sides of 15 reach 7.5 each way: over the middles of places one step of 5 away, but not over
    // those two steps away.
    squares.back()->size = Vec2(3 * kGrid);
    squares.back()->sortingOrder = i;
    squares.back()->texture = pictures[i % 3];
  }
  const auto picture = TakePicture();
  for (const Ref<SpriteRenderer>& square : squares) {
    const Vec2 place = square->gameObject->Position();
    // The search runs from the last square, which has the highest order. It finds at least the
    // square itself, so top can be read.
    const auto top = std::find_if(squares.rbegin(), squares.rend(), [&](const Ref<SpriteRenderer>& other) {
      const Vec2 way = glm::abs(Vec2(other->gameObject->Position()) - place);
      return std::max(way.x, way.y) <= kReach;
    });
    EXPECT_THAT(picture->Pixel(80 + place.x, 44 - place.y), Shows((*top)->color)) << place.x << ", " << place.y;
  }
}

TEST_F(Drawing, RenderersAmongWidgetsInheritAlphaAndClip) {
  struct Host : Component, DrawHost {
    // The clip is the upper right quarter of the screen, and half of red over black gives 0.5.
    DrawState state{.alpha = 0.5f, .clip = Rect{80, 45, 80, 45}};
    DrawState GuestState() const override { return state; }
  };
  const auto host = GameObject::Create("panel")->Add<Host>();
  const auto square = AddSquare(kRed);
  square->gameObject->SetParent(host->gameObject, Keep::Local);
  square->gameObject->layer = kUILayer;
  EXPECT_THAT(At(10, 10), Shows(Color{0.5f, 0, 0}));
  EXPECT_THAT(At(10, -10), Shows(kBlack));
  host->state.clip->width = 0;
  EXPECT_THAT(At(10, 10), Shows(kBlack));
}

TEST_F(Drawing, MaterialsTintFadeAndAddWithoutTouchingTheSharedOne) {
  const auto under = AddSquare(kBlue);
  const auto over = AddSquare(kWhite);
  under->material = over->material = std::make_shared<Material>();
  // Gives over a copy of its own, so that the changes below leave the blue square under it alone.
  Material& own = *over->OwnMaterial();
  own.SetColor("_Color", kGreen);
  EXPECT_THAT(At(0, 0), Shows(kGreen));
  own.SetColor("_OverlayColor", {1, 0, 0, 0.5f});
  EXPECT_THAT(At(0, 0), Shows(Color{0.5f, 0.5f, 0}));
  own.EnableKeyword("_CLIP_HIDE");
  EXPECT_THAT(At(0, 0), Shows(kBlue));
  own.SetFloat("_AlphaClip", 1);
  own.SetColor("_OverlayColor", {0, 0, 0, 0});
  own.blend = Blend::Additive;
  EXPECT_THAT(At(0, 0), Shows(Color{0, 1, 1}));
  EXPECT_EQ(over->OwnMaterial().get(), &own);
}

TEST_F(Drawing, SpritesTurnScrollBendAndFlipTheirFrames) {
  const auto sprite = AddSquare(kWhite);
  sprite->texture = Quarters();
  EXPECT_THAT(At(-10, 10), Shows(kRed));
  sprite->turn = 90;
  EXPECT_THAT(At(-10, 10), Shows(kGreen));
  sprite->turn = 0;
  // Changes 16 pixels of the white quarter after the first upload, so the driver's texture must be
  // brought up to date.
  for (int i = 0; i < 16; ++i) sprite->texture->SetPixel(10 + i % 4, 10 + i / 4, kGreen);
  EXPECT_THAT(At(10, -10), Shows(kGreen));

  sprite->uvScroll = {0, 0.5f};
  RunSeconds(1);
  EXPECT_THAT(At(-10, 10), Shows(kBlue));
  EXPECT_THAT(At(-10, -10), Shows(kRed));
  sprite->uvScroll = {0, 0};

  sprite->bend = 0.5f;
  EXPECT_THAT(At(-18, 26), Shows(kRed)) << "the tail";
  EXPECT_THAT(At(18, 26), Shows(kBlack)) << "the head";

  sprite->columns = sprite->rows = 2;
  sprite->framesPerSecond = 2;
  sprite->gameObject->Restart();
  // 6.4 frames have passed by then; the seventh is frame 2 of the four, the blue one. Without the
  // loop it stays at the last, 3.
  RunSeconds(3.2);
  EXPECT_THAT(At(0, 0), Shows(kBlue));
  sprite->loop = false;
  EXPECT_EQ(sprite->ShownFrame(), 3);
}

// Where a picture is clear is known from its first drawing on.
TEST_F(Drawing, LeavingOutAPicturesClearMarginChangesNothing) {
  const auto sprite = AddSquare(Color{});
  sprite->size = {80, 40};
  sprite->flipX = true;
  for (const int segments : {1, 8}) {
    sprite->segments = segments;
    sprite->texture = std::make_shared<Texture>(80, 40);
    for (int i = 0; i < 12; ++i) sprite->texture->SetPixel(13 + 2 * i, 7 + i, kRed);
    const auto whole = TakePicture();
    EXPECT_NEAR(Canvas::Get().ShownPart(*sprite->texture, kWholeTexture).width, 25 / 80.f, 1e-4);
    // The first picture was drawn whole, before the coverage was known, and the second only as far
    // as it shows.
    EXPECT_EQ(TakePicture()->EncodePng(), whole->EncodePng()) << segments;
  }
  // Lies in the margin that was left out, and the flip puts it at the lower left. A coverage kept
  // after the change would hide it.
  sprite->texture->SetPixel(79, 39, kGreen);
  EXPECT_THAT(At(-40, -20), Shows(kGreen));
}

TEST_F(Drawing, LargePicturesAreDrawnWithoutAGraphicsCardToo) {
  // The driver is chosen when the canvas opens, so the hint has to come before the first picture.
  SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software");
  constexpr int kSide = 2048;
  const auto sprite = AddSquare(kWhite);
  sprite->size = {kSide, kSide};
  sprite->gameObject->SetEuler({0, 0, 45});  // what stands upright goes another way
  sprite->texture = std::make_shared<Texture>(kSide, kSide);
  for (int i = 0; i < kSide * kSide; ++i)
    sprite->texture->SetPixel(i % kSide, i / kSide, i % kSide < kSide / 2 ? kRed : kBlue);
  EXPECT_THAT(At(-40, 0), Shows(kRed));
  EXPECT_THAT(At(40, 0), Shows(kBlue));
}

TEST_F(Drawing, APictureThatStaysAwayIsUnpackedAgainWhenItReturns) {
  const auto half = std::make_shared<Texture>(4, 4);
  // Fills the two left columns of four, so ShownPart gives 3 / 4 once the picture is uploaded, and
  // 1 while it isn't.
  for (int i = 0; i < 8; ++i) half->SetPixel(i % 2, i / 2, kRed);
  const auto sprite = AddSquare(kWhite);
  sprite->texture = Texture::Decode(half->EncodePng());
  const auto first = TakePicture();
  const auto isUploaded = [&] { return Canvas::Get().ShownPart(*sprite->texture, kWholeTexture).width < 1; };
  EXPECT_TRUE(isUploaded());

  sprite->SetEnabled(false);
  RunSeconds(310);
  // Releases what hasn't been drawn for more than 300 seconds, since that happens at the start of
  // a picture.
  TakePicture();
  EXPECT_FALSE(isUploaded());
  sprite->SetEnabled(true);
  EXPECT_EQ(TakePicture()->EncodePng(), first->EncodePng());
}

// Unpacking a large picture anew would halt the game.
TEST_F(Drawing, TheWindowShowsAPicturesFirstFlashWhenItIsReadyAndASavedPictureWaitsForIt) {
  constexpr Color kFlash{1, 0, 0, 0.5f}, kBlueInAFlash{0.5f, 0, 0.5f};
  const auto sprite = AddSquare(kWhite);
  sprite->OwnMaterial()->SetColor("_OverlayColor", kFlash);
  const auto inWindow = [] {
    Canvas::Get().Present();
    return PictureSoFar()->Pixel(80, 44);
  };
  const std::string blue = Solid(kBlue)->EncodePng();
  sprite->texture = Texture::Decode(blue);
  while (inWindow().r < kBlueInAFlash.r - 0.05f) {
  }

  // A new texture from the same file has no upload yet, so this picture has to wait for its flash.
  sprite->texture = Texture::Decode(blue);
  EXPECT_THAT(At(0, 0), Shows(kBlueInAFlash));

  sprite->texture = Texture::Decode(std::make_shared<Texture>(2048, 2048)->EncodePng());
  inWindow();
  sprite->texture = nullptr;  // while it is being unpacked
}

TEST_F(Drawing, AnAuthoredSpriteTakesItsFramesFromAnAtlasAndSoDoesItsClone) {
  Content::Add("sheet_png", Quarters()->EncodePng());
  // The frames go by number, 2 before 10, where the alphabet would put swim_10 first. The first is
  // green and the second blue.
  Content::Add("sheet_atlas", R"({"texture": "sheet_png", "sprites": {
      "swim_2": {"x": 8, "y": 0, "width": 8, "height": 4}, "swim_10": {"x": 0, "y": 8, "width": 8, "height": 4}}})");
  Content::Add("swimmer_prefab", R"({"name": "swimmer", "components": [
      {"type": "SpriteRenderer", "atlas": "sheet_atlas", "sprite": "swim_", "size": [40, 0], "framesPerSecond": 1}]})");
  const auto first = Instantiate("swimmer_prefab");
  // A height of 0 is worked out from the frame: 40 * 4 / 8 = 20.
  EXPECT_EQ(first->Get<SpriteRenderer>()->ShownSize(), Vec2(40, 20));
  EXPECT_THAT(At(0, 0), Shows(kGreen));
  const auto second = Clone(*first);
  first->Destroy();
  RunSeconds(1.5);
  EXPECT_THAT(At(0, 0), Shows(kBlue));

  second->Get<SpriteRenderer>()->sprite = "fly_";
  // Draws twice, as the missing sprite is to be reported once.
  for (int twice = 0; twice < 2; ++twice) EXPECT_THAT(At(0, 0), Shows(kBlack));
  EXPECT_THAT(TakeErrors(), testing::ElementsAre(testing::HasSubstr("fly_")));
}

TEST_F(Drawing, AFigureFacesItsWayAndTurnsAroundWithoutALeap) {
  constexpr float kWidth = 3;
  const auto fish = GameObject::Create("fish"), figure = GameObject::Create("figure", fish);
  figure->SetLocalScale(Vec3(kWidth));
  figure->Add<FaceCamera>()->turnsAround = true;
  const auto swim = [&](float stride) {
    fish->SetPosition(fish->Position() + Vec3(stride, 0, 0));
    RunFrames();
    return figure->LocalScale().x;
  };
  const auto turnAndHide = [&] {
    swim(1);
    for (int i = 0; i < 3; ++i) EXPECT_LT(std::abs(swim(-1)), kWidth);
    fish->Restart();
  };

  swim(-1);
  EXPECT_EQ(swim(-1), -kWidth);
  for (float width = -kWidth, last; width < kWidth;) {
    last = std::exchange(width, swim(1));
    // Stops the test if the width doesn't grow, as the loop might then not end.
    ASSERT_GT(width, last);
    EXPECT_LT(width - last, kWidth);
  }
  // Hidden in the middle of a turn, it must not finish that turn when it reappears but face its
  // way at once.
  turnAndHide();
  swim(-1);
  EXPECT_EQ(swim(-1), -kWidth);

  fish->Restart();
  for (int i = 0; i < 3; ++i) swim(0);
  EXPECT_LT(std::abs(swim(1)), kWidth) << "it has stood in sight";

  for (int i = 0; i < 9; ++i) swim(1);
  // So long a stride counts as arriving at a new place, where it may face its way without turning.
  swim(100);
  EXPECT_EQ(swim(-1), -kWidth) << "it has just come to this place";
}

TEST_F(Drawing, AFigureThatAppearsAfterTheLateStepsIsInItsPlaceAtOnce) {
  const auto fish = GameObject::Create("fish"), figure = GameObject::Create("figure", fish);
  figure->Add<FaceCamera>()->worldOffset = {5, 0, 0};
  figure->SetActive(false);
  // The figure is turned on within the frame, so its offset must be applied in that same frame.
  Frame::On(Frame::Phase::Layout).Add({figure.Get(), [&] { figure->SetActive(true); }});
  RunFrames();
  EXPECT_EQ(figure->Position(), Vec3(5, 0, 0));
}

TEST_F(Drawing, ATrailFollowsItsObjectAndFadesAway) {
  const auto trail = GameObject::Create("trail")->Add<TrailRenderer>();
  trail->startWidth = trail->endWidth = 10;
  for (const float x : {-40, 0, 40}) {
    trail->gameObject->SetPosition({x, 0, 0});
    RunFrames();
  }
  // The trail is 10 wide and reaches 5 to each side, so y 1 is in it and 8 isn't.
  EXPECT_THAT(At(-20, 1), Shows(kWhite));
  EXPECT_THAT(At(-20, 8), Shows(kBlack));
  RunSeconds(0.5);
  EXPECT_THAT(At(-20, 1), Shows(kBlack));
}

TEST_F(Drawing, TextIsMeasuredInProportionAndDrawnOnItsBaselineInsideItsOutline) {
  EXPECT_FLOAT_EQ(Font::Regular().Width("捕鱼达人", 25), 100);
  EXPECT_LT(Font::Bold().Width("il", 20), Font::Bold().Width("W", 20));

  struct Cross : Drawable {
    DrawState GetDrawState() const override { return {}; }
    void Draw(QuadBatch& batch) override {
      const Vec2 pen(-40, 40 - Font::Ascent(80));
      // The outline is drawn first and the plain glyph over it, which leaves red just at the edges
      // of the strokes.
      Font::Bold().Draw(batch, U'十', pen, {80, 6, kRed, kRed});
      Font::Bold().Draw(batch, U'十', pen, {80});
    }
  };
  GameObject::Create("text")->Add<Cross>();
  EXPECT_THAT(At(0, 2), Shows(kWhite));
  for (const int x : {-8, 7}) EXPECT_THAT(At(x, -20), Shows(kRed));
  for (const int y : {-6, 10}) EXPECT_THAT(At(-24, y), Shows(kRed));
  EXPECT_THAT(At(-24, -20), Shows(kBlack));
}

TEST_F(Drawing, SavedPicturesReadBackAndDamagedOnesAreRefused) {
  AddSquare(kRed, {-60, 25, 0});
  SavePicture(files::DataFolder() / "shot.png");
  const std::string png = *files::Read(files::DataFolder() / "shot.png");
  EXPECT_EQ(Texture::Decode(png)->Size(), Screen::Size());
  EXPECT_EQ(Texture::Decode(png)->Pixel(1, 1), kRed);
  for (const std::string& bad : {png.substr(0, png.size() / 2), std::string("<svg/>"), std::string()}) {
    EXPECT_THROW(Texture::Decode(bad), std::runtime_error);
  }
}

TEST_F(Drawing, TheScreenKeepsItsShapeInAnyWindow) {
  // The tighter ratio is 2, so 320 by 180 fits and the 220 rows left over are split into 110 above
  // and below.
  EXPECT_EQ(Canvas::Fit({320, 400}), (Rect{0, 110, 320, 180}));
  EXPECT_EQ(Canvas::Fit({1000, 90}), (Rect{420, 0, 160, 90}));
}

TEST_F(Drawing, ParticlesEndAfterTheirLengthAndRestartWithTheirObject) {
  Random::Seed(5);
  // The first number after this seed. Particles must not draw from the same generator, or the last
  // line would get another one.
  const int expectedDraw = Random::Range(0, 1000000);
  Random::Seed(5);

  const auto sparks = GameObject::Create("sparks")->Add<ParticleSystem>();
  sparks->bursts = {{0, 10}, {0.5f, 5}};
  sparks->life = {1, 2};
  sparks->direction = sparks->spread = 0;
  sparks->speed = {30, 30};
  sparks->size = {30, 30};
  RunSeconds(0.3);
  EXPECT_EQ(sparks->ParticleCount(), 10);
  RunSeconds(0.6);
  EXPECT_EQ(sparks->ParticleCount(), 15);
  // After 0.9 seconds at 30 a second straight to the right, the first burst is at about 27.
  EXPECT_THAT(At(26, 0), Shows(kWhite));
  RunSeconds(sparks->Length() - 0.9);
  EXPECT_FALSE(sparks->IsPlaying());

  sparks->gameObject->Restart();
  RunFrames();
  EXPECT_EQ(sparks->ParticleCount(), 10);
  EXPECT_EQ(Random::Range(0, 1000000), expectedDraw);
}

TEST_F(Drawing, LoopingParticlesKeepTheirRateUntilAParentStopsThem) {
  const auto parent = GameObject::Create("effect")->Add<ParticleSystem>();
  const auto bubbles = GameObject::Create("bubbles", parent->gameObject)->Add<ParticleSystem>();
  bubbles->loop = true;
  bubbles->duration = 0.25f;
  bubbles->rate = 20;
  RunSeconds(3);
  // 20 a second with about 20 alive means a life of one second, so half a second after the stop 10
  // are left.
  EXPECT_NEAR(bubbles->ParticleCount(), 20, 1);
  parent->Stop();
  RunSeconds(0.5);
  EXPECT_NEAR(bubbles->ParticleCount(), 10, 1);
  parent->Clear();
  EXPECT_FALSE(bubbles->IsAlive());
}

}  // namespace
