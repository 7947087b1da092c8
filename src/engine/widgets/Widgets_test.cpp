/*
 * Drives the widgets as a player would, with fed pointer, wheel, key and text input, and checks
 * the recorded events, positions, texts and drawn pixels. The base fixture builds widgets below an
 * anchor in the middle of the screen, and its targets write their clicks into a shared list that
 * the tests compare in order. Two further fixtures add a scrolling list and a pair of text fields.
 * Time passes only when a test runs frames or seconds, so the pauses between presses are part of
 * what is tested.
 */
#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Texture.h"
#include "engine/host/Application.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UISpriteAnimation.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/controls/UISlider.h"
#include "engine/widgets/controls/UIToggle.h"
#include "engine/widgets/layout/UIAnchor.h"
#include "engine/widgets/layout/UIGrid.h"
#include "engine/widgets/layout/UITable.h"
#include "testing/UiTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::ThrowsMessage;

constexpr Color kRed{1, 0, 0, 1};
constexpr Color kBlue{0, 0, 1, 1};

class Widgets : public UiTest {
 protected:
  template <class T = UITexture>
  Ref<T> Make(const std::string& name, Vec2 place = {0, 0}, Vec2 size = {100, 100}, GameObject* parent = nullptr) {
    const Ref<GameObject> object = GameObject::Create(name, parent ? parent : anchor.Get());
    object->SetLocalPosition({place, 0});
    const Ref<T> widget = object->Add<T>();
    widget->SetSize(size.x, size.y);
    // Without a texture the widget would have no source to draw; white lets its color show
    // unchanged.
    if constexpr (std::is_same_v<T, UITexture>) widget->SetMainTexture(Texture::White());
    return widget;
  }

  // Clicks on the target end up in `events` as "click" and its name, so a test that expects no
  // click also notices a stray one.
  Ref<GameObject> Target(const std::string& name, Vec2 place = {0, 0}, Vec2 size = {100, 100},
                         GameObject* parent = nullptr) {
    GameObject* object = Make(name, place, size, parent)->gameObject;
    object->Add<BoxCollider>();
    UIEventListener::Get(*object).onClick.Add(
        [this](GameObject& clicked) { events.push_back("click " + clicked.name); });
    return object;
  }

  Ref<UIPanel> Panel(const std::string& name, int depth) {
    const Ref<UIPanel> panel = GameObject::Create(name, anchor)->Add<UIPanel>();
    panel->depth = depth;
    return panel;
  }

  // An empty name means that nothing was hit.
  static std::string TopAtCenter() {
    const Ref<GameObject> hit = UIEventRouter::HitAt(Screen::Size() / 2.f);
    return hit ? hit->name : "";
  }

  std::vector<std::string> events;
};

TEST_F(Widgets, TheTopmostByOrderPanelDepthAndTreeTakesTheHit) {
  const Ref<UIPanel> first = Panel("first", 5);
  const Ref<UIPanel> second = Panel("second", 5);
  // Depth 90 counts within its own panel only. Both panels have depth 5, so the later panel wins,
  // and in it the later target.
  Target("high", {0, 0}, {100, 100}, first->gameObject)->Get<UIWidget>()->SetDepth(90);
  const Ref<GameObject> early = Target("early", {0, 0}, {100, 100}, second->gameObject);
  Target("late", {0, 0}, {100, 100}, second->gameObject);
  EXPECT_EQ(TopAtCenter(), "late");
  early->Get<UIWidget>()->SetDepth(1);
  EXPECT_EQ(TopAtCenter(), "early");
  // The panel's depth is compared before that of the widgets, so 6 against 5 brings forward the
  // whole first panel.
  first->depth = 6;
  EXPECT_EQ(TopAtCenter(), "high");
  // The sorting order outranks the panel's depth: 100 wins although the other panel is deeper by
  // one.
  second->useSortingOrder = true;
  second->sortingOrder = 100;
  EXPECT_EQ(TopAtCenter(), "early");
  // At alpha 0 the panel's targets are left out of the hit search, and what lies behind them is
  // found.
  second->SetAlpha(0);
  EXPECT_EQ(TopAtCenter(), "high");
  // A z scale of 0 leaves the matrix without an inverse, and the hit must be found all the same.
  first->gameObject->SetLocalScale({0.5f, 0.5f, 0});
  EXPECT_EQ(TopAtCenter(), "high");
  UIEventRouter::SetInputEnabled(false);
  EXPECT_EQ(TopAtCenter(), "");
}

TEST_F(Widgets, OfWindowsTheOneThatOpenedLastIsInFront) {
  const Ref<UIPanel> first = Panel("first", UIPanel::kWindows);
  const Ref<UIPanel> second = Panel("second", UIPanel::kWindows);
  // The target sits in an inner panel that sets no depth of its own, so it has to come forward
  // together with its window.
  Target("in the first", {0, 0}, {100, 100}, GameObject::Create("list", first->gameObject)->Add<UIPanel>()->gameObject);
  Target("in the second", {0, 0}, {100, 100}, second->gameObject);
  const auto reopen = [](const Ref<UIPanel>& panel) {
    panel->gameObject->SetActive(false);
    panel->gameObject->SetActive(true);
  };
  reopen(first);
  EXPECT_EQ(TopAtCenter(), "in the first");
  reopen(second);
  EXPECT_EQ(TopAtCenter(), "in the second");
  // Below kWindows the time of opening has no say: the second panel stays in front because it is
  // later in the tree.
  first->depth = second->depth = UIPanel::kWindows - 1;  // what is always there keeps its place
  reopen(first);
  EXPECT_EQ(TopAtCenter(), "in the second");
}

TEST_F(Widgets, APressFailsOnWhatAPlayerCouldNotPress) {
  // The reason in the message is checked too, since a press that failed for another cause would
  // otherwise pass.
  const auto fails = [](const char* why) {
    EXPECT_THAT([] { Press("Anchor/ok"); }, ThrowsMessage<std::runtime_error>(HasSubstr(why)));
  };
  fails("doesn't exist");
  const Ref<GameObject> ok = Target("ok");
  // The mask is later in the tree at equal depth, and its 300 by 300 cover the whole of the other
  // target.
  const Ref<GameObject> mask = Target("mask", {0, 0}, {300, 300});
  fails("covered by UIRoot/UICamera/Anchor/mask");
  // Presses at the place of "ok" whatever is on top there, so the click goes to the mask.
  PressOver("ok");
  // The mask now spans -10 to 290 and still covers the middle of "ok", which spans -50 to 50.
  // Press has to find the free strip on the left.
  mask->SetLocalPosition({140, 0, 0});
  Press("ok");
  ok->Add<UIButton>()->SetInteractable(false);
  fails("disabled");
  ok->SetActive(false);
  fails("hidden");
  // The presses that failed have left no event behind.
  EXPECT_THAT(events, ElementsAre("click mask", "click ok"));
}

TEST_F(Widgets, WhatHasSlidOffTheScreenTakesNoPress) {
  // The drawer spans -740 to -540 around the middle of a screen 1280 wide, which is -100 to 100 in
  // pixels from the left edge. Both presses fall inside it, but the one at -50 is off the screen.
  Target("drawer", {-640, 0}, {200, 100});
  for (const float x : {-50, 50}) {
    Input::FeedPointer({x, 360}, true);
    Input::FeedPointer({x, 360}, false);
    DeliverInput();
    // No event after the first round, one after the second.
    EXPECT_EQ(events.size(), x > 0);
  }
}

TEST_F(Widgets, ADragEndsInADropAndNoClick) {
  UIEventListener& card = UIEventListener::Get(*Target("card"));
  Vec2 dragged{0};
  card.onPress.Add([&](GameObject&, bool down) { events.push_back(down ? "down" : "up"); });
  card.onDragStart.Add([&](GameObject&) { events.push_back("start"); });
  card.onDrag.Add([&](GameObject&, Vec2 delta) { dragged += delta; });
  card.onDragEnd.Add([&](GameObject&) { events.push_back("end"); });
  UIEventListener& slot = UIEventListener::Get(*Target("slot", {300, 0}));
  slot.onDragOver.Add([&](GameObject&) { events.push_back("over"); });
  slot.onDrop.Add([&](GameObject&, GameObject& object) { events.push_back("drop " + object.name); });
  Drag("card", {300, 0});
  // The release is reported after the end of the drag and before the drop. No "click card"
  // appears, although the target records its clicks.
  EXPECT_THAT(events, ElementsAre("down", "start", "over", "end", "up", "drop card"));
  // The deltas add up to the full way, so the distance that passes before the drag starts is not
  // lost.
  EXPECT_NEAR(dragged.x, 300, 0.01);
}

TEST_F(Widgets, HandlersMayDestroyTheirObjectOrFail) {
  // The object is gone between press and release, so the release must cope with a target that no
  // longer exists.
  UIEventListener::Get(*Target("doomed")).onPress.Add([](GameObject& object, bool) { object.Destroy(); });
  Target("faulty", {200, 0})->Add<UIButton>()->onClick.Add([] { throw std::runtime_error("broken"); });
  Press("doomed");
  Press("faulty");
  EXPECT_THAT(events, ElementsAre("click faulty"));
  // An exception from a handler ends up in the log and doesn't reach the code that feeds the
  // input.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("broken")));
}

TEST_F(Widgets, TheSecondHalfOfADoubleClickReachesNothingElse) {
  Target("shop");
  // Lies exactly over the shop, so the press after the one that closes it lands on the shop.
  const Ref<GameObject> question = Target("question");
  UIEventListener::Get(*question).onClick.Add([](GameObject& object) { object.SetActive(false); });
  PressOver("question");
  PressOver("shop");
  EXPECT_THAT(events, ElementsAre("click question"));
  Press("shop");  // whoever moves to it means it
  RunSeconds(0.4);
  // Quick presses on one and the same object stay separate clicks; what is dropped is a second
  // press that meets a different object.
  for (int i = 0; i < 3; ++i) PressOver("shop");
  EXPECT_THAT(events, ElementsAre("click question", "click shop", "click shop", "click shop", "click shop"));
}

TEST_F(Widgets, OfManyQuickClicksEverySecondOneIsHasty) {
  std::vector<bool> hasty;
  UIEventListener::Get(*Target("claim")).onClick.Add([&](GameObject&) { hasty.push_back(UIEventRouter::IsHasty()); });
  const auto clickFiveTimes = [] {
    for (int i = 0; i < 5; ++i) {
      PressOver("claim");
      RunSeconds(0.2);
    }
  };
  clickFiveTimes();
  // Clicks 0.2 seconds apart pair up: the second completes a double click, and the third begins a
  // new pair instead of being hasty again.
  EXPECT_THAT(hasty, ElementsAre(false, true, false, true, false));

  // The fifth click was not hasty, so without a pause the next one would count as its second half.
  RunSeconds(0.4);
  hasty.clear();
  Find("claim")->Add<UISingleClick>();
  clickFiveTimes();
  // With the marker, the second and fourth of the five clicks don't arrive at all.
  EXPECT_THAT(hasty, ElementsAre(false, false, false));
}

TEST_F(Widgets, EscapeClosesTheWindowInFrontIfItCanBeClosed) {
  // With no window and nothing to close, GoBack reports that it had no use for the key.
  EXPECT_FALSE(UIEventRouter::GoBack());
  for (const char* name : {"shop", "question", "notice"}) {
    const Ref<GameObject> window = GameObject::Create(name, anchor);
    GameObject* const backdrop = Make("backdrop", {0, 0}, {1280, 720}, window)->gameObject;
    backdrop->Add<BoxCollider>();
    backdrop->Add<UIBackdrop>();
    Target(fmt::format("{}_close", name), {200, 200}, {60, 60}, window)->Add<UICloseButton>();
  }
  Find<UICloseButton>("notice_close")->SetEnabled(false);
  // The window in front has no enabled close button, yet it uses up the key: the windows behind it
  // must not close in its place.
  EXPECT_TRUE(UIEventRouter::GoBack());
  EXPECT_THAT(events, IsEmpty());
  for (const char* name : {"notice", "question"}) {
    // The close buttons here merely record their click, so the test itself hides each window to
    // reach the one behind.
    Find(name)->SetActive(false);
    EXPECT_TRUE(UIEventRouter::GoBack());
  }
  EXPECT_THAT(events, ElementsAre("click question_close", "click shop_close"));
}

TEST_F(Widgets, EveryPressIsAnnouncedWhileInputIsOn) {
  // Has no collider, so the press is announced with a null object.
  Make("bare");
  int presses = 0;
  // Counts a press that met no object, and leaves out its release.
  UIEventRouter::AnyPress().Add([&](GameObject* object, bool down) { presses += down && !object; });
  PressOver("bare");
  UIEventRouter::SetInputEnabled(false);
  PressOver("bare");
  EXPECT_EQ(presses, 1);
}

TEST_F(Widgets, LabelsMeasureWrapAndShrink) {
  const Ref<UILabel> label = Make<UILabel>("label", {0, 0}, {80, 20});
  label->SetFontSize(20);
  label->SetText("[ff0000]恭喜[-]获得[金币]");
  // The color tags vanish, but brackets around other text are letters: 2 + 2 + 4 make 8.
  EXPECT_EQ(label->Layout().Letters().size(), 8u);
  EXPECT_EQ(label->Layout().Letters()[1].color, kRed);
  EXPECT_FALSE(label->Layout().Letters()[2].color);

  label->SetText("恭喜获得，金币\n好");
  // Seven letters of 20 make 140 on the first line, and the second line adds 24 to the height of
  // 20.
  EXPECT_EQ(label->Size(), glm::ivec2(140, 44));
  label->SetPivot(Pivot::Left);
  // The pivot goes from the center to the left edge, by half of 140, so that the rectangle stays
  // in place.
  EXPECT_EQ(label->gameObject->LocalPosition().x, -70);

  label->SetOverflow(UILabel::Overflow::ResizeHeight);
  label->SetWidth(80);
  // A width of 80 holds four letters. The comma would come fifth, so the letter before it moves
  // down with it, and the text takes three lines: 20 + 24 + 24.
  EXPECT_EQ(label->Height(), 68);
  EXPECT_EQ(label->Layout().Lines()[0].end, 3) << "no line begins with a comma";

  label->SetOverflow(UILabel::Overflow::ClampContent);
  label->SetSize(80, 20);
  label->SetText("一二三四五");
  EXPECT_TRUE(label->Layout().IsCut());
  label->SetOverflow(UILabel::Overflow::ShrinkContent);
  // Five letters need 100 at size 20; at 16 they fit into 80.
  EXPECT_EQ(label->PrintedSize(), Vec2(80, 16));
}

TEST_F(Widgets, TheLinesOfACentredLabelEndWithPhrasesIfThatTakesNoMoreLines) {
  // At size 20 a line holds ten letters, which gives the limits below.
  const Ref<UILabel> label = Make<UILabel>("label", {0, 0}, {200, 100});
  label->SetFontSize(20);
  label->SetOverflow(UILabel::Overflow::ShrinkContent);
  const auto firstLine = [&](const char* text) {
    label->SetText(text);
    return label->Layout().Lines()[0].end;
  };
  // The break after the comma leaves six letters for the second line, so it still takes two lines.
  EXPECT_EQ(firstLine("一二三四五，七八九十一二"), 6);
  // Eleven letters follow the comma, one too many for a single line, so the first line is filled
  // to ten.
  EXPECT_EQ(firstLine("一二三四五，七八九十一二三四五六七"), 10) << "the rest wouldn't fit in one line";
  // Nine letters would fit after the comma, but a first line of three is not accepted.
  EXPECT_EQ(firstLine("一二，四五六七八九十一二"), 10) << "too short";
  // The nine letters fit in one line, so there is nothing to break.
  EXPECT_EQ(firstLine("一二三四五，七八九"), 9);
  label->SetPivot(Pivot::Left);
  // With the pivot at the left the text isn't centred, and the line is filled as usual.
  EXPECT_EQ(firstLine("一二三四五，七八九十一二"), 10);
}

TEST_F(Widgets, SpriteAnimationsRunInNumberOrderAndRestart) {
  const Ref<UISprite> sprite = Make<UISprite>("sprite");
  // As plain strings "run_10" would sort before "run_2"; the numbers decide here. The name with
  // another prefix must stay out of the run.
  sprite->SetAtlas(UIAtlas::Decode(R"({"texture": "", "sprites": {
      "run_2": {"x": 0, "y": 0, "width": 8, "height": 6}, "run_10": {"x": 0, "y": 0, "width": 4, "height": 2},
      "sit_1": {"x": 0, "y": 0, "width": 1, "height": 1}}})"));
  const Ref<UISpriteAnimation> animation = sprite->gameObject->Add<UISpriteAnimation>();
  animation->SetNamePrefix("run_");
  animation->loop = false;
  // Two frames at 30 a second are over long before this, so the run rests on its last frame.
  RunSeconds(1);
  EXPECT_EQ(sprite->SpriteName(), "run_10");
  EXPECT_FALSE(animation->IsPlaying());
  sprite->gameObject->Restart();
  sprite->MakePixelPerfect();
  // The restart shows the first frame again, which is 8 by 6.
  EXPECT_EQ(sprite->Size(), glm::ivec2(8, 6));
}

TEST_F(Widgets, ASpriteThatItsAtlasLacksIsReportedOnceItIsToShow) {
  const Ref<UISprite> sprite = Make<UISprite>("sprite");
  sprite->SetAtlas(UIAtlas::Decode(R"({"texture": "", "sprites": {}})"));
  sprite->SetSpriteName("typo");
  // The missing name is noticed on drawing. Two pictures must give one error; the record of
  // reported names lasts as long as the program, so a further test needs another atlas or sprite
  // name.
  for (int frame = 0; frame < 2; ++frame) TakePicture();
  EXPECT_THAT(TakeErrors(), testing::ElementsAre(testing::HasSubstr("no sprite \"typo\"")));
}

TEST_F(Widgets, DrawsByDepthWithFillAndClip) {
  const Ref<UITexture> front = Make("front");
  front->SetColor(kRed);
  front->SetDepth(1);
  front->SetType(UIPicture::Type::Filled);
  front->SetFillDirection(UIPicture::FillDirection::Radial);
  // A quarter of the circle is left, the one at the top left.
  front->SetFillAmount(0.25f);
  Make("back", {0, 0}, {800, 200})->SetColor(kBlue);
  const Ref<UIPanel> window = Panel("window", 1);
  window->clipping = true;
  // Center and size: the window shows 175 to 225, while the widget in it reaches from 100 to 300.
  window->clipRegion = {200, 0, 50, 50};
  Make("clipped", {200, 0}, {200, 100}, window->gameObject)->SetColor(kRed);

  const auto picture = TakePicture();
  // Takes offsets from the middle of the screen with y upwards, whereas the picture counts its
  // rows downwards.
  const auto at = [&](int x, int y) { return picture->Pixel(640 + x, 360 - y); };
  EXPECT_EQ(at(-25, 25), kRed);
  EXPECT_EQ(at(25, 25), kBlue);
  EXPECT_EQ(at(-25, -25), kBlue);
  EXPECT_EQ(at(200, 0), kRed);
  // Inside the widget but outside the clip, so the blue one behind shows through.
  EXPECT_EQ(at(240, 0), kBlue);
}

TEST_F(Widgets, ASlicedSpriteKeepsItsBorderAlsoAsAClone) {
  constexpr int kSide = 16;
  Texture sheet(kSide, kSide);
  // The upper six rows are red, the rest is blue.
  for (int i = 0; i < kSide * kSide; ++i) sheet.SetPixel(i % kSide, i / kSide, i / kSide < 6 ? kRed : kBlue);
  Content::Add("sheet_png", sheet.EncodePng());
  Content::Add("sheet_atlas", R"({"texture": "sheet_png", "sprites": {
      "frame": {"x": 0, "y": 0, "width": 16, "height": 16, "border": [2, 8, 2, 2]}}})");
  Content::Add("frame_prefab", R"({"name": "frame", "components": [{"type": "UISprite", "atlas": "sheet_atlas",
      "spriteName": "frame", "mode": "Sliced", "width": 200, "height": 200, "pivot": "Top"}]})");
  const Ref<GameObject> first = Instantiate("frame_prefab", anchor);
  Clone(*first, anchor);
  // Leaves the clone alone to be drawn, so the pixels prove that it has the atlas, mode and border
  // without its model.
  first->DestroyNow();

  const auto picture = TakePicture();
  EXPECT_EQ(picture->Pixel(640, 360 + 3), kRed);
  // The pivot puts the top edge at the middle of the screen. The border keeps the red at 6 pixels;
  // plain stretching would make it 6/16 of 200, which is 75, and this pixel would be red.
  EXPECT_EQ(picture->Pixel(640, 360 + 20), kBlue);
}

TEST_F(Widgets, ASlicedSpriteThatIsTooLowForItsCornersKeepsThemRound) {
  constexpr int kSide = 32, kHalfACorner = 6;
  Texture sheet(kSide, kSide);
  // The red columns are half as wide as the border of 12.
  for (int i = 0; i < kSide * kSide; ++i) sheet.SetPixel(i % kSide, i / kSide, i % kSide < kHalfACorner ? kRed : kBlue);
  Content::Add("sheet_png", sheet.EncodePng());
  Content::Add("sheet_atlas", R"({"texture": "sheet_png", "sprites": {
      "button": {"x": 0, "y": 0, "width": 32, "height": 32, "border": [12, 12, 12, 12]}}})");
  Content::Add("button_prefab", R"({"name": "button", "components": [{"type": "UISprite", "atlas": "sheet_atlas",
      "spriteName": "button", "mode": "Sliced", "width": 200, "height": 12, "pivot": "Left"}]})");
  Instantiate("button_prefab", anchor);

  const auto picture = TakePicture();
  EXPECT_EQ(picture->Pixel(640 + 1, 360), kRed);
  // Two borders of 12 don't fit into a height of 12, so the corners shrink by half, in width as
  // well. The red shrinks from 6 to 3 pixels, and the pixel at 4 is blue; with the full width it
  // would be red.
  EXPECT_EQ(picture->Pixel(640 + 4, 360), kBlue);
}

TEST_F(Widgets, SlidersFollowThePointerInSteps) {
  const Ref<GameObject> track = Target("track", {0, 0}, {400, 20});
  const Ref<UISlider> slider = track->Add<UISlider>();
  slider->foreground = track->Get<UIPicture>();
  slider->thumb = GameObject::Create("thumb", track);
  slider->numberOfSteps = 5;
  slider->onDragFinished.Add([&] { events.push_back("finished"); });
  Drag("track", {90, 0});
  // The pointer ends at 90 on a track from -200 to 200, a share of 0.725. Five steps allow
  // multiples of 0.25, and 0.75 is the nearest.
  EXPECT_EQ(slider->GetValue(), 0.75f);
  // -200 + 0.75 * 400.
  EXPECT_EQ(slider->thumb->LocalPosition().x, 100);
  // A drag gives no click on the track, which would have been recorded too.
  EXPECT_THAT(events, ElementsAre("finished"));
}

TEST_F(Widgets, OneToggleOfAGroupIsOn) {
  const Ref<UIToggle> left = Target("left", {-100, 0})->Add<UIToggle>();
  const Ref<UIToggle> right = Target("right", {100, 0})->Add<UIToggle>();
  left->group = right->group = 1;
  // The second press on the right one must not switch it off, or the group would have none.
  for (const char* name : {"left", "right", "right"}) Press(name);
  EXPECT_FALSE(left->GetValue());
  EXPECT_TRUE(right->GetValue());
}

TEST_F(Widgets, GridsAndTablesPlaceTheirActiveChildren) {
  const Ref<GameObject> list = GameObject::Create("list", anchor);
  Make("a", {0, 0}, {40, 10}, list);
  // If the hidden child counted, it would take a cell of the grid and blow up a column of the
  // table.
  Make("off", {0, 0}, {900, 900}, list)->SetVisible(false);
  const Ref<GameObject> b = Make("b", {0, 0}, {20, 30}, list)->gameObject;
  const Ref<GameObject> c = Make("c", {0, 0}, {60, 10}, list)->gameObject;

  const Ref<UIGrid> grid = list->Add<UIGrid>();
  grid->maxPerLine = 2;
  grid->pivot = Pivot::Top;
  RunFrames();
  // The cells are 200 by 200 and two to a line, centered on the list: "a" is at -100, "b" at 100,
  // and "c" begins the next line.
  EXPECT_EQ(b->LocalPosition(), Vec3(100, 0, 0));
  EXPECT_EQ(c->LocalPosition(), Vec3(-100, -200, 0));

  const Ref<UITable> table = list->Add<UITable>();
  table->columns = 2;
  table->padding = {5, 0};
  table->Reposition();
  // The first column is as wide as "c" with its padding, 5 + 60 + 5, so "b" is centered at 70 + 5
  // + 10. The first row is as high as "b", so its middle is at -15 and that of the next at -30 -
  // 5.
  EXPECT_EQ(b->LocalPosition(), Vec3(85, -15, 0));
  EXPECT_EQ(c->LocalPosition(), Vec3(35, -35, 0));
}

TEST_F(Widgets, AnchorsAndStretchedWidgetsFollowTheScreen) {
  const Ref<UITexture> backdrop = Make("backdrop", {0, 0}, {1280, 720});
  backdrop->SetStretch(UIWidget::Stretch::Cover);
  const Ref<UIAnchor> corner = GameObject::Create("corner", anchor)->Add<UIAnchor>();
  corner->side = Pivot::TopRight;
  corner->pixelOffset = {-10, -20};
  // At 1.5 pixels to a unit the view becomes 1600 by 720.
  Screen::SetSize(2400, 1080);
  RunFrames();
  // Covering the new width takes a factor of 1.25, which also raises the height from 720 to 900.
  EXPECT_EQ(backdrop->Size(), glm::ivec2(1600, 900));
  // Half the view less the offset: 800 - 10 and 360 - 20.
  EXPECT_EQ(corner->gameObject->LocalPosition(), Vec3(790, 340, 0));
}

// Ten rows of 100 in a window of 300.
class ScrollViews : public Widgets {
 protected:
  // The rows reach from 50 down to -950 and the window from 150 to -150, so the list can rest
  // between 100, its beginning, and 800, its end.
  ScrollViews() {
    const Ref<UIPanel> panel = Panel("view", 1);
    panel->clipping = true;
    panel->clipRegion = {0, 0, 300, 300};
    for (int row = 0; row < 10; ++row)
      Target(fmt::format("row{}", row), {0, -100 * row}, {200, 100}, panel->gameObject);
    view = panel->gameObject->Add<UIScrollView>();
    view->ResetPosition();
  }
  float Y() const { return view->gameObject->LocalPosition().y; }

  Ref<UIScrollView> view;
};

TEST_F(ScrollViews, AFlingCoastsToTheEndAndClicksNothing) {
  EXPECT_EQ(Y(), 100);
  EXPECT_FALSE(CanPress("row9"));
  // The drag alone brings the list from 100 to about 500; the speed at release has to carry it the
  // rest of the way.
  Drag("row2", {0, 400}, 4);
  RunSeconds(3);
  EXPECT_NEAR(Y(), 800, 0.01);
  EXPECT_FALSE(CanPress("row2"));
  Press("row9");
  // The fling began on a row, which must not count as a click on it.
  EXPECT_THAT(events, ElementsAre("click row9"));
}

TEST_F(ScrollViews, APressOnARunningListOnlyStopsIt) {
  Drag("row2", {0, 200}, 4);
  // The list is still coasting, so this press catches it and gives no click.
  Press("row4");
  const float caughtAt = Y();
  RunSeconds(2);
  EXPECT_NEAR(Y(), caughtAt, 1);
  EXPECT_THAT(events, IsEmpty());
  // The same press on a list at rest is an ordinary click.
  Press("row4");
  EXPECT_THAT(events, ElementsAre("click row4"));
}

TEST_F(ScrollViews, APressThatMovesIsAClickUnlessItScrolls) {
  // The list moves up and down only, so 70 units sideways scroll nothing and the press remains a
  // click.
  Drag("row1", {70, 4});
  EXPECT_THAT(events, ElementsAre("click row1"));
  // A much shorter way along the list scrolls it, and so gives no click.
  Drag("row2", {0, 20});
  EXPECT_THAT(events, ElementsAre("click row1"));
}

TEST_F(ScrollViews, SpringsBackToWhereTheHookSays) {
  // The hook receives the place of rest, 100 here, and its answer replaces it.
  view->SpringCallBack.Add([](Vec3 target) { return target + Vec3(0, 7, 0); });
  // Pulls the list down past its beginning, so that it has to spring back.
  Drag("row0", {0, -120});
  EXPECT_LT(Y(), 90);
  RunSeconds(2);
  EXPECT_NEAR(Y(), 107, 0.01);
}

TEST_F(ScrollViews, RestWhileTheyArePressed) {
  Drag("row0", {0, -120});
  Input::FeedPointer({640, 360}, true);
  // Lets the press take hold while the list is springing back, before its place is noted.
  RunSeconds(0.1);
  const float pressedAt = Y();
  RunSeconds(0.5);
  EXPECT_EQ(Y(), pressedAt);
  Input::FeedPointer({640, 360}, false);
  RunSeconds(2);
  // The release sets the spring going again.
  EXPECT_NEAR(Y(), 100, 0.01);
}

TEST_F(ScrollViews, TheWheelScrollsWithinBoundsUnlessCovered) {
  const auto turn = [&](float notches) {
    // 130 from the middle is past the rows, which end at 100, but within the window, which ends at
    // 150.
    Input::FeedPointer({640 + 130, 360}, false);  // beside the rows
    Input::FeedWheel(notches);
    RunSeconds(2);
  };
  turn(-2);
  // Two notches move the list by 180, from 100 to 280.
  EXPECT_NEAR(Y(), 280, 0.01);
  turn(9);
  // Nine notches would go far beyond the beginning, where the list stops instead.
  EXPECT_NEAR(Y(), 100, 0.01);
  // A panel in front covers the list, so the wheel must not reach it.
  Target("mask", {0, 0}, {900, 700}, Panel("dialog", 2)->gameObject);
  turn(-2);
  EXPECT_NEAR(Y(), 100, 0.01);
}

class TextFields : public Widgets {
 protected:
  Ref<UIInput> Field(const std::string& name, float y) {
    const Ref<GameObject> box = Target(name, {0, y}, {220, 40});
    // The raw pivot makes -100 the label's left edge; SetPivot would move the object instead.
    Make<UILabel>("label", {-100, 0}, {200, 30}, box)->SetRawPivot(Pivot::Left);
    return box->Add<UIInput>();
  }
  static void Enter(const std::string& text) {
    Input::FeedText(text);
    DeliverInput();
  }

  Ref<UIInput> account = Field("account", 50);
  Ref<UIInput> password = Field("password", -50);
};

TEST_F(TextFields, EditWithCaretSelectionAndClipboard) {
  Type("account", "old");
  // Replaces the earlier text instead of adding to it.
  Type("account", "捕鱼ab");
  // The caret goes before the "b", so the next key deletes the "a". The two letters ahead of the
  // caret are then cut and pasted behind the "b".
  Strike(Key::Left);
  Strike(Key::Backspace);
  Strike(Key::Shift, Key::Home);
  Strike(Key::Control, Key::X);
  Strike(Key::End);
  Strike(Key::Control, Key::V);
  EXPECT_EQ(TextOf("account"), "b捕鱼");

  Input::FeedComposition("da");
  DeliverInput();
  // During a composition this key belongs to the input method, so the field must not delete a
  // letter of its own.
  Strike(Key::Backspace);
  EXPECT_EQ(account->label->Text(), "b捕鱼da");
  // The finished text takes the place of the composed one.
  Enter("达");
  EXPECT_EQ(account->GetValue(), "b捕鱼达");
}

TEST_F(TextFields, WhatIsLeftWhileItIsComposedBlocksNoOtherField) {
  Press("account");
  Input::FeedComposition("da");
  DeliverInput();
  // Leaves the field in the middle of a composition. If that state lingered, the other field would
  // ignore Backspace as in the test above.
  UIEventRouter::Select(nullptr);
  RunFrames();
  password->SetValue("ab");
  Press("password");
  Strike(Key::End);
  Strike(Key::Backspace);
  EXPECT_EQ(password->label->Text(), "a");
}

TEST_F(TextFields, TabGoesOnEnterSubmitsAndAPasswordStaysSecret) {
  password->SetPassword(true);
  password->SetPlaceholder("请输入密码");
  UIEventListener::Get(*password->gameObject).onSubmit.Add([&](GameObject&) { events.push_back("submitted"); });
  password->onSubmit.Add([&] {
    events.push_back(password->GetValue());
    // Hides the field from within its own handler, which must leave no text input behind.
    password->gameObject->SetActive(false);
  });
  EXPECT_EQ(password->label->Text(), "请输入密码");
  Press("account");
  Strike(Key::Tab);
  // Having the keys doesn't remove the placeholder; typing does.
  EXPECT_EQ(password->label->Text(), "请输入密码");
  Enter("abc");
  Strike(Key::Control, Key::A);
  // The selected password must not get to the clipboard.
  Strike(Key::Control, Key::C);
  Strike(Key::Enter);
  EXPECT_EQ(password->label->Text(), "***");
  EXPECT_EQ(Application::Clipboard(), "");
  // The object's listener hears of the submission before the field's own event.
  EXPECT_THAT(events, ElementsAre("click account", "submitted", "abc"));
  EXPECT_FALSE(Input::textArea);
}

TEST_F(TextFields, EnterPressesTheMainButtonOfTheWindowInFrontOnce) {
  Target("send", {0, 200})->Add<UISubmitButton>();
  const Ref<GameObject> question = GameObject::Create("question", anchor);
  // Covers the button and the field behind, so that Enter goes to the window in front.
  Make("cover", {0, 0}, {1280, 720}, question)->gameObject->Add<BoxCollider>();
  Target("pay", {0, 0}, {60, 60}, question)->Add<UISubmitButton>();
  question->SetActive(false);
  UIEventListener::Get(*Find("send")).onClick.Add([&](GameObject&) { question->SetActive(true); });
  account->SetSelected(true);
  RunSeconds(1);

  Input::FeedKey(Key::Enter, true);
  // The key is held for a second, long enough for the new window to take Enter, but its repeats
  // must not press the button there.
  for (int i = 0; i < 20; ++i) {
    RunSeconds(0.05);
    Input::FeedKey(Key::Enter, true);  // the key repeats
  }
  Input::FeedKey(Key::Enter, false);
  EXPECT_THAT(events, ElementsAre("click send"));

  // The field lies behind the window and must not receive this text, as its value further down
  // shows.
  Enter("unseen");
  Strike(Key::Enter);
  question->SetActive(false);
  // Opens the window anew just before the key, so this press is ignored.
  question->SetActive(true);
  Strike(Key::Enter);
  EXPECT_THAT(events, ElementsAre("click send", "click pay")) << "the second one was struck too early";
  question->SetActive(false);
  Enter("a");
  EXPECT_EQ(account->GetValue(), "a") << "the field has the keys again";

  RunSeconds(1);
  account->multiline = true;
  Strike(Key::Enter);
  // In a field of several lines Enter is a letter and presses no button.
  EXPECT_EQ(account->GetValue(), "a\n");
  account->multiline = false;
  // A button without an enabled collider can't be pressed by hand, and so not by Enter either.
  Find<BoxCollider>("send")->SetEnabled(false);
  Strike(Key::Enter);
  EXPECT_EQ(events.size(), 2u);
}

TEST_F(TextFields, EscapeOnlyLeavesAFieldThatIsInUse) {
  Target("close", {0, 200})->Add<UICloseButton>();
  // Selected by code, not by the player, so the field doesn't count as in use.
  account->SetSelected(true);
  RunFrames();
  EXPECT_TRUE(UIEventRouter::GoBack());
  EXPECT_EQ(events.back(), "click close") << "its form has only offered it";
  Press("account");
  Input::FeedKey(Key::Back, true);
  // The first call merely leaves the field, and the last event is still the click on it. The
  // second presses the close button.
  for (const char* seen : {"click account", "click close"}) {
    RunFrames();
    EXPECT_TRUE(UIEventRouter::GoBack());
    EXPECT_EQ(events.back(), seen);
  }

  // Keeps the next press from pairing up with the earlier ones.
  RunSeconds(1);
  const Ref<GameObject> opener = Target("opener", {0, -200});
  const Ref<GameObject> form = Target("form", {0, -200});
  form->SetActive(false);
  UIEventListener::Get(*opener).onClick.Add([&](GameObject&) {
    opener->SetActive(false);
    form->SetActive(true);
    account->SetSelected(true);
  });
  Press("opener");
  // The second half of the double click meets the form that has just opened. It must not make the
  // field count as in use, or GoBack would leave the field first.
  PressOver("form");
  EXPECT_TRUE(UIEventRouter::GoBack());
  EXPECT_EQ(events.back(), "click close") << "a double click has opened the form";
}

TEST_F(TextFields, RefuseWhatLimitAndValidationDoNotAllow) {
  account->validation = UIInput::Validation::Integer;
  account->characterLimit = 4;
  // The letter, the point and the second minus are refused. "-123" then fills the limit of four,
  // so the last 4 is refused for lack of room.
  Type("account", "-1a.2-34\n");
  EXPECT_EQ(account->GetValue(), "-123");
  // The refusal for lack of room shows in the label's color, which returns to normal within a
  // second.
  EXPECT_EQ(account->label->GetColor(), account->fullColor);
  RunSeconds(1);
  EXPECT_NE(account->label->GetColor(), account->fullColor);

  account->characterLimit = 11;
  account->validation = UIInput::Validation::Unspaced;
  // Sixteen characters with plain and wide spaces and a line break. The limit applies to what is
  // left after these are removed, which is exactly eleven.
  account->SetValue(" 138 0000　0001 \n");
  EXPECT_EQ(account->GetValue(), "13800000001");
  EXPECT_NE(account->label->GetColor(), account->fullColor) << "all that counts was taken";
}

TEST_F(TextFields, ALongTextScrollsWithTheCaret) {
  Type("account", "一二三四五六七八九十");
  // The label has room for eight letters, and with the caret at the end they are the last eight.
  EXPECT_EQ(account->label->Text(), "三四五六七八九十");
  Strike(Key::Home);
  EXPECT_EQ(account->label->Text(), "一二三四五六七八");
  RunSeconds(1);  // or the press would be a double click
  Press("account");
  Enter("!");
  // The press lands in the middle of the field, after the fourth of the eight letters in view.
  EXPECT_EQ(account->GetValue(), "一二三四!五六七八九十");
}

}  // namespace
