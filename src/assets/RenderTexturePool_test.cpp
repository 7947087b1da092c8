/*
 * Checks which textures the pool keeps, lends again and destroys, and how the widgets that show
 * them follow. The fixture drives the pool directly, and the later tests go through providers, a
 * widget link and a video player that borrow from it. RunFrames matters throughout, since the pool
 * trims itself once a frame and not as textures are returned.
 */
#include "assets/RenderTexturePool.h"

#include "engine/draw/Camera.h"
#include "engine/motion/clips/VideoPlayer.h"
#include "engine/widgets/UITexture.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "room/render/GenerateVideoRT.h"
#include "room/render/RenderTextureProvider.h"
#include "testing/UiTest.h"
#include "ui/dialogs/ZQ_VideoPlayPanel.h"

namespace {

using enum RenderTexture::State;

constexpr RenderTextureDescriptor kSmall{4, 4};

class RenderTextures : public UiTest {
 protected:
  std::vector<std::shared_ptr<RenderTexture>> LendAndTakeBack(int count, const RenderTextureDescriptor& description) {
    std::vector<std::shared_ptr<RenderTexture>> textures(count);
    // All are taken before any is given back, so that the pool can't lend the same one twice.
    for (auto& texture : textures) texture = pool.Get(description);
    for (const auto& texture : textures) pool.Recycle(texture);
    return textures;
  }

  static Ref<RenderTextureProvider> NewProvider() {
    const auto object = GameObject::Create("camera");
    // The provider puts its texture on the camera of its own object, so the camera is added first.
    object->Add<Camera>();
    return object->Add<RenderTextureProvider>();
  }

  RenderTexturePool& pool = RenderTexturePool::GetInstance();
};

TEST_F(RenderTextures, OnlyTheThreeLastReturnedAreKept) {
  const auto stale = LendAndTakeBack(1, {8, 8});
  const auto textures = LendAndTakeBack(5, kSmall);
  // It is idle already, so this return is ignored and it stays the oldest of the five.
  pool.Recycle(textures[0]);
  // Six are idle and three may stay: the single stale one goes first, then textures 0 and 1.
  RunFrames();
  EXPECT_EQ(pool.IdleCount(), 3);
  EXPECT_EQ(stale[0]->state, Destroyed);
  EXPECT_EQ(textures[1]->state, Destroyed);
  EXPECT_EQ(textures[2]->state, Ready);

  EXPECT_EQ(pool.Get(kSmall), textures[4]);
  RenderTexturePool::ReleaseInstance();
  // Texture 3 was idle and is destroyed; texture 4 was on loan and is only released.
  EXPECT_EQ(textures[3]->state, Destroyed);
  EXPECT_EQ(textures[4]->state, Released);
  EXPECT_EQ(NewProvider()->GetRenderTexture(), nullptr);
}

TEST_F(RenderTextures, DestroyedIdleOnesAreCountedOff) {
  for (const auto& texture : LendAndTakeBack(5, kSmall)) texture->state = Destroyed;
  // Passes over all five destroyed ones, dropping each, and makes a new one, which stays lent and
  // so isn't idle.
  pool.Get(kSmall);
  RunFrames();
  EXPECT_EQ(pool.IdleCount(), 0);
}

TEST_F(RenderTextures, AWidgetFollowsItsPresentProviderOnly) {
  const auto first = NewProvider();
  const auto second = NewProvider();
  const auto widget = GameObject::Create("view", anchor)->Add<UITexture>();
  const auto link = widget->gameObject->Add<RenderTextureAutoSetUI>();
  for (const auto& provider : {first, second}) {
    link->RTProvider = provider;
    RunFrames();
    EXPECT_EQ(widget->MainTexture(), provider->gameObject->Get<Camera>()->targetTexture);
  }
  const auto texture = second->GetRenderTexture();
  // The widget has moved on to the second provider, so the first can no longer blank it.
  first->SetEnabled(false);
  EXPECT_EQ(widget->MainTexture(), texture);
  second->SetEnabled(false);
  EXPECT_EQ(widget->MainTexture(), nullptr);
  second->SetEnabled(true);
  // The texture went back to the pool when the provider was switched off, and the last one
  // returned is the first lent again.
  EXPECT_EQ(widget->MainTexture(), texture);
}

TEST_F(RenderTextures, AVideoShowsWhileThePerformanceAsksForIt) {
  const auto player = GameObject::Create("video")->Add<VideoPlayer>();
  player->gameObject->Add<GenerateVideoRT>();
  const auto widget = ZQ_VideoPlayPanel::GetInstance()->video_rt;
  ASSERT_NE(player->targetTexture, nullptr);
  EXPECT_EQ(widget->MainTexture(), player->targetTexture);
  for (const int flag : {0, 1, 2}) {
    EventUtils::Dispatch(EventTypes::TimeLineVideoEvent{flag});
    // Of the three flags only 1 shows the picture; 2 hides it again after 1 has shown it.
    EXPECT_EQ(Shows("video_rt"), flag == 1);
  }
  player->gameObject->Destroy();
  RunFrames();
  EXPECT_EQ(widget->MainTexture(), nullptr);
  // The destroyed player's texture has come back to the pool, not been lost with it.
  EXPECT_EQ(pool.IdleCount(), 1);
}

}  // namespace
