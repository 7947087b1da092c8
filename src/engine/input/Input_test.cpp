/*
 * Feeds input ahead of a frame, moves on with `RunFrames` and checks what that frame shows, so the
 * expectations depend on how the queue is split over frames. The last test casts rays at flat,
 * turned boxes instead.
 */
#include "engine/input/Input.h"

#include "engine/input/BoxCollider.h"
#include "testing/EngineTest.h"

namespace {

using InputTest = EngineTest;

TEST_F(InputTest, AClickWithinOneFrameIsSeenAsAPressAndThenARelease) {
  RunFrames();
  Input::FeedPointer({5, 5}, false);
  Input::FeedPointer({10, 20}, true);
  // The press at (10, 20) ends what the first frame takes, so this move waits. The second frame
  // then goes on to the release at (30, 20), which makes the delta 30 - 10 = 20.
  Input::FeedPointer({15, 20}, true);
  Input::FeedPointer({30, 20}, false);
  EXPECT_FALSE(Input::PointerHeld());
  RunFrames();
  EXPECT_TRUE(Input::PointerDown());
  EXPECT_EQ(Input::PointerPosition(), Vec2(10, 20));
  EXPECT_EQ(Input::PointerDelta(), Vec2(0));
  RunFrames();
  EXPECT_TRUE(Input::PointerUp());
  EXPECT_EQ(Input::PointerDelta(), Vec2(20, 0));
  RunFrames();
  EXPECT_FALSE(Input::PointerUp());
}

TEST_F(InputTest, TextAndRepeatingEditingKeysKeepTheirOrder) {
  Input::FeedText("鱼");
  Input::FeedKey(Key::Backspace, true);
  Input::FeedKey(Key::Backspace, true);
  Input::FeedText("x");
  Input::FeedKey(Key::Backspace, false);
  std::string seen;
  // Four frames: the first text alone, the press, its repeat, and then "x" together with the
  // release. The release edits nothing, so it may share a frame with text.
  while (Input::HasPending()) {
    RunFrames();
    seen +=
        Input::Text() + (Input::KeyDown(Key::Backspace) ? "!" : "") + (Input::KeyTyped(Key::Backspace) ? "<|" : "|");
  }
  EXPECT_EQ(seen, "鱼|!<|<|x|");
}

TEST_F(InputTest, WhatIsTypedIntoATextFieldIsNoCommand) {
  Input::textArea = Rect{};
  for (const Key key : {Key::Space, Key::K, Key::Digit9, Key::Back}) Input::FeedKey(key, true);
  while (Input::HasPending()) RunFrames();
  EXPECT_FALSE(Input::KeyHeld(Key::Space) || Input::KeyHeld(Key::K) || Input::KeyHeld(Key::Digit9));
  EXPECT_TRUE(Input::KeyHeld(Key::Back));
  // The key was held all along; only the answer changes with the focus.
  Input::textArea.reset();
  EXPECT_TRUE(Input::KeyHeld(Key::Space));
}

TEST_F(InputTest, ASlowFrameTakesAllThatWasTypedMeanwhile) {
  Input::textArea = Rect{};
  // The repeated "1" fits into one frame only because writing keys don't wait for each other while
  // `textArea` is set.
  for (const char* digit : {"1", "1", "0", "1"}) {
    Input::FeedKey(*KeyNamed(digit), true);
    Input::FeedText(digit);
    Input::FeedKey(*KeyNamed(digit), false);
  }
  RunFrames();
  EXPECT_EQ(Input::Text(), "1101");
}

TEST_F(InputTest, ALostPointerLetsGoWithoutARelease) {
  Input::FeedPointer({5, 5}, true);
  Input::FeedPointerLoss();
  RunFrames();
  EXPECT_TRUE(Input::PointerHeld());
  RunFrames();
  EXPECT_FALSE(Input::PointerHeld() || Input::PointerUp());
}

TEST_F(InputTest, ATouchPassesThroughItsPhases) {
  Input::FeedTouch(7, {0, 0}, true);
  // Waits behind the touch's first frame, which is why `Began` and `Moved` are seen apart.
  Input::FeedTouch(7, {4, 0}, true);
  for (const auto phase : {Touch::Phase::Began, Touch::Phase::Moved, Touch::Phase::Stationary, Touch::Phase::Ended}) {
    if (phase == Touch::Phase::Ended) Input::FeedTouch(7, {4, 0}, false);
    RunFrames();
    EXPECT_EQ(Input::Touches().at(0).phase, phase);
  }
  RunFrames();
  EXPECT_TRUE(Input::Touches().empty());
}

TEST_F(InputTest, RaysMeetTheNearestEnabledBoxOfTheirLayers) {
  const auto addCard = [](float z) {
    const auto card = GameObject::Create("card")->Add<BoxCollider>();
    // Scaled by 2 and turned by 90 degrees, the card reaches 1 to each side and 4 up and down. So
    // the ray at a height of 3.9 hits, and the one 1.1 to the side misses.
    card->size = {4, 1, 0};
    card->gameObject->SetPosition({0, 0, z});
    card->gameObject->SetEuler({0, 0, 90});
    card->gameObject->SetLocalScale({2, 2, 0});
    return card;
  };
  const auto far = addCard(9);
  const auto near = addCard(5);
  addCard(-1);
  const Ray ray{{0, 3.9f, 0}, kForward};
  EXPECT_EQ(Raycast(ray).value().collider, near.Get());
  EXPECT_EQ(RaycastAll(ray).size(), 2u);
  // The nearest card is 5 away, beyond this reach.
  EXPECT_FALSE(Raycast(ray, 4));
  EXPECT_FALSE(Raycast({{1.1f, 0, 0}, kForward}));
  far->gameObject->layer = 3;
  EXPECT_NEAR(Raycast(ray, 100, 1 << 3).value().distance, 9, 1e-4);
  near->SetEnabled(false);
  far->gameObject->Destroy();
  EXPECT_FALSE(Raycast(ray));
}

}  // namespace
