/*
 * Runs the fish container on a staged room and checks which fish it makes, keeps, pays for and
 * reuses, along with the status table, renderer, model points and banners that work with it. Most
 * tests queue a record through the driver, let the container take logic steps, and then look at
 * its list, at the shared table or at the messages the socket spy has caught. Logic steps and
 * engine time are separate here: `Steps` calls the container's update directly, while `RunSeconds`
 * is used for delays, fades and movement. Ids matter throughout, because an id that was killed
 * early or refused changes what the next record does.
 */
#include "app/QualityManager.h"
#include "data/FishMetaInfo.h"
#include "data/tables/Tables.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/widgets/UISprite.h"
#include "events/EventTypes.h"
#include "models/room/ZQ_GameFishData.h"
#include "net/records/room/FishRecords.h"
#include "room/camera/CameraService.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/FishUtil.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/coming/FishComingManager.h"
#include "room/fish/coming/FishComingPanels.h"
#include "room/fish/render/FishRenderer.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/schedule/ZQ_FishGroup.h"
#include "testing/FishSocketSpy.h"
#include "testing/FishStage.h"
#include "testing/UiTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

constexpr int kSmall = 1;
constexpr int kAward = 28;
constexpr int kGoldenShark = 49;
constexpr int kOrca = 50;
constexpr int kGreatDragon = 186;

class Fishes : public UiTest, public FishStage {
 protected:
  Fishes() {
    GDUtil::GameGlobalParam()->SetFishChildInfo("10.0.0.1", 9002, "", 0);
    InsideMsgUtil::RegisterHandleMsgDispatcher(socket);
    // Makes 28 the one award type, so tests can tell counted fish from uncounted ones.
    table->m_listAwardFishID = {kAward};
  }

  void Queue(const FishGeneralInfo& info) {
    driver->AddFishGeneral(std::make_shared<FishGeneralInfo>(info), FishSource::RANDSWITCH);
  }

  static FishGeneralInfo Record(int type, int mainId) { return {.iFishType = type, .iMainID = mainId, .iTrackID = 1}; }

  // Empty when it wasn't made.
  Ref<ZQ_FishBase> Add(int type, int mainId) {
    Queue(Record(type, mainId));
    // Queueing alone makes nothing visible to the test; the record is taken up in this step, so
    // each `Add` also ages every fish already present by one step.
    container->Update();
    return container->FindFish(mainId, 0).As<ZQ_FishBase>();
  }

  void Steps(int count) {
    for (int i = 0; i < count; ++i) container->Update();
  }

  static std::vector<int> IdsOf(const FishList& list) {
    std::vector<int> ids;
    for (const auto& one : list) ids.push_back(one->GetFishEntityData().MainID);
    return ids;
  }

  // Empties the spy's list as it reads, so each expectation sees only the messages sent since the
  // last call.
  std::vector<std::string> TakeAnnounced() { return std::exchange(socket->announced, {}); }

  const std::shared_ptr<FishSocketSpy> socket = std::make_shared<FishSocketSpy>();
};

// The limit is on new models, not on fish. Five unbuilt types give 3 fish in the first step; the
// second step brings the 2 left over and 10 more of type 1, so 3 + 2 + 10 = 15.
TEST_F(Fishes, OnlyThreeNewModelsAreBuiltInAStep) {
  int id = 0;
  for (int type : {1, 4, 5, 6, 7}) Queue(Record(type, ++id));
  Steps(1);
  EXPECT_EQ(container->m_lisFishs.size(), 3u);
  for (int i = 0; i < 10; ++i) Queue(Record(kSmall, ++id));
  Steps(1);
  EXPECT_EQ(container->m_lisFishs.size(), 15u);
}

// The list order is also the depth order: award fish 1 and 3 stand before small fish 2, although 2
// arrived before 3, and `depthOffset` grows along the list.
TEST_F(Fishes, LargerFishComeFirstAndEqualOnesInTheOrderOfArrival) {
  const auto a = Add(kAward, 1), b = Add(kSmall, 2), c = Add(kAward, 3);
  EXPECT_THAT(IdsOf(container->m_lisFishs), ElementsAre(1, 3, 2));
  EXPECT_LT(a->depthOffset, c->depthOffset);
  EXPECT_LT(c->depthOffset, b->depthOffset);
  EXPECT_THAT(IdsOf(container->GetAwardFishInScreenNoBoss()), ElementsAre(1, 3));
  // Type 0 matches a fish of whatever type, whereas a non-zero type has to agree with the fish
  // found under that id.
  EXPECT_EQ(container->GetFishByMainIDAndType(2, 0).As<ZQ_FishBase>(), b);
  EXPECT_FALSE(container->GetFishByMainIDAndType(2, kAward));
}

TEST_F(Fishes, AFinishedFishIsUsedAgainAndForgetsThatItWasHurried) {
  const auto first = Add(kAward, 1);
  EXPECT_EQ(table->m_iCurAwardFishNum, 1);
  // Hurries the fish now present. The mark must die with this life, so the same object is checked
  // again below: 8 while hurried, 2 after its return.
  container->OutAllFish();
  Steps(1);
  EXPECT_EQ(first->m_fNormalUpdateCountNum, 8);
  container->ClearAllFish();
  Steps(3);
  EXPECT_THAT(container->m_lisFishs, IsEmpty());
  EXPECT_EQ(table->m_iCurAwardFishNum, 0);

  // The same object comes back from the idle store, which is what makes leftover state from the
  // earlier life possible at all.
  EXPECT_EQ(Add(kAward, 2), first);
  Steps(1);
  EXPECT_EQ(first->m_fNormalUpdateCountNum, 2);
}

TEST_F(Fishes, AGoldenFishGlittersInEachLifeAsThePlayerThenWants) {
  const auto first = Add(kGoldenShark, 1);
  EXPECT_TRUE(first->m_effFish->ActiveSelf());
  container->ClearAllFish();
  Steps(12);
  // The level changes while the fish lies idle, so the glitter has to be decided at each set-up
  // and not once when the model is built.
  QualityManager::ChangeQualityLevel(QualityLevel::Low);
  EXPECT_EQ(Add(kGoldenShark, 2), first);
  EXPECT_FALSE(first->m_effFish->ActiveSelf());
}

TEST_F(Fishes, ALocalFishIsNeitherCountedNorLocalInItsNextLife) {
  container->CreateLocalFish(std::make_shared<FishGeneralInfo>(Record(kAward, 1)));
  const auto local = container->FindFish(1, 0);
  EXPECT_TRUE(local->IsLocalFish());
  container->ClearAllFish();
  Steps(12);
  // Read after the fish has left: if leaving subtracted a local fish that was never added, the
  // count would be -1.
  EXPECT_EQ(table->m_iCurAwardFishNum, 0);
  EXPECT_EQ(Add(kAward, 2).Get(), local.Get());
  EXPECT_FALSE(local->IsLocalFish());

  // Type 999 has no entry among the fish types, so the request ends in an error message and no
  // fish.
  container->CreateLocalFish(std::make_shared<FishGeneralInfo>(Record(999, 3)));
  EXPECT_THAT(TakeErrors(), ElementsAre("要创建的本地鱼种不存在，fishType=999"));
}

TEST_F(Fishes, AKillThatComesEarlyIsPaidAndSparesOneCreation) {
  table->m_iLastPos = 2;
  // Chosen so that the payment passes 32 bits: 3,000,000,000 times 3 is 9,000,000,000, which must
  // reach the message whole.
  table->m_iLastBetValue = 3'000'000'000;
  table->m_iLastShotId = 9;
  // No fish 7 exists yet. The kill is paid at once from the last seat, bet and shot in the table,
  // and the id is remembered.
  container->FishDead(7, 0, kSmall, 1, false, 0);
  EXPECT_THAT(TakeAnnounced(), ElementsAre("makeUpFishGold 2 9000000000 9"));
  // The remembered kill swallows this record and is used up by it, so the second record with the
  // same id makes a fish.
  EXPECT_FALSE(Add(kSmall, 7));
  EXPECT_TRUE(Add(kSmall, 7));

  // The memory is bounded: of the sixteen kills 101 to 116 only the newest eight, 109 to 116,
  // remain, and the oldest is at the front.
  for (int id = 101; id <= 116; ++id) container->FishDead(id, 0, kSmall, 0, false, 0);
  ASSERT_EQ(container->deadFish.size(), 8u);
  EXPECT_EQ(container->deadFish.front().m_iMainId, 109);
  // The end of the stage forgets early kills; otherwise id 109 would still be refused here.
  container->TollGateEnd();
  EXPECT_TRUE(Add(kSmall, 109));
}

TEST_F(Fishes, SomeRecordsMakeNoFish) {
  for (int type : {16, 120, 2030}) EXPECT_FALSE(Add(type, 1));
  Queue({.iFishType = 691, .iNowFrameIndex = 2201});
  Steps(1);
  EXPECT_TRUE(Logged("BigSnakeNowFrame:2201"));
  // With the shield up, only the types in the list below are made, so type 1 is turned away and
  // type 28 passes.
  container->m_bShieldFish = true;
  container->m_listUnShieldFishType = {kAward};
  EXPECT_FALSE(Add(kSmall, 1));
  EXPECT_TRUE(Add(kAward, 1));
  EXPECT_EQ(container->m_dicIdleFishBase.size(), 1u);  // none of the others was even tried
}

class ShyFish : public ZQ_FishBase {
 public:
  bool SetFishInfo(const FishGeneralInfo& info, GameObject& parent) override {
    // The base runs first, so a refused fish has already been through the ordinary set-up. That is
    // the harder case for the container, which must be able to use the object again.
    return ZQ_FishBase::SetFishInfo(info, parent) && info.iMainID > 1;
  }
};

TEST_F(Fishes, AFishThatRefusesItsSetUpCanSwimLater) {
  // Makes type 1 a `ShyFish` for this test; the refusal of id 1 below shows that the registration
  // took effect.
  const FishMetaInfo registered(std::type_identity<ShyFish>(), {kSmall});
  config.InitAttributeCacheDict();
  EXPECT_FALSE(Add(kSmall, 1));
  // A refused fish goes to the idle store of its type instead of being lost, and id 2 must get
  // this very object, switched on again.
  const auto idle = container->m_dicIdleFishBase[kSmall].at(0);
  driver->OnUpdate();
  EXPECT_EQ(Add(kSmall, 2).Get(), idle.Get());
  EXPECT_TRUE(idle->GetRootNode()->ActiveInHierarchy());
}

TEST_F(Fishes, ADelayedFishComesLaterUnlessTheRoomCloses) {
  // One second of delay: the step that takes the record makes nothing, and the fish is there after
  // 1.1 seconds.
  TbFishBaseConfig::Instance->Get(kSmall)->DelayCreateTime = 1;
  EXPECT_FALSE(Add(kSmall, 1));
  RunSeconds(1.1);
  const auto came = container->FindFish(1, 0);
  EXPECT_TRUE(came);
  Add(kSmall, 2);
  // Fish 2 is still waiting for its delay here. Closing must cancel it, or it would appear in a
  // container that has been disposed of.
  container->Dispose();
  RunSeconds(1.1);
  EXPECT_THAT(container->m_lisFishs, IsEmpty());
  // The reference turns empty because disposal destroys the fish itself, not just its place in the
  // list.
  EXPECT_FALSE(came);
}

TEST_F(Fishes, DraggingSparesSomeAndEndsWithTheLife) {
  const auto dragged = Add(kSmall, 1), spared = Add(kSmall, 2);
  driver->OnUpdate();
  RunFrames();
  const Ref<GameObject> body = dragged->GetRootNode();
  const Vec3 target = body->Position() + Vec3(40, 0, 0);
  container->DragAllFishToPos(target, {spared});
  RunSeconds(2.5);
  // Half of the 40 units are covered after 2.5 seconds, which leaves 20, with 3 allowed for uneven
  // frames.
  EXPECT_NEAR(glm::distance(body->Position(), target), 20, 3);
  EXPECT_EQ(spared->Status(), NORMAL_FISH_STATUS);
  // New fish are held back while a drag is under way.
  EXPECT_FALSE(Add(kSmall, 3));

  container->ClearAllFish();
  Steps(12);
  // The drag had not reached its target when the life ended. If it went on, it would pull the idle
  // body, so the position is compared over a further second.
  const Vec3 rest = body->Position();
  RunSeconds(1);
  EXPECT_EQ(body->Position(), rest);
}

TEST_F(Fishes, APerformancePaysInSteps) {
  Add(kSmall, 7);
  container->HandleKillSpecialFishDetailhNoticeData(
      {.iTotalBet = 100, .iMainID = 7, .iFishKind = 5, .iFishValues1{3}, .iFishValues2{2, 3, 5}, .iFishGold = 1000});
  EXPECT_EQ(container->GetNowSpecialFishGold(7, -1), 0);
  // At step 1 the running total of the shares 2 and 3 counts, 5 times 10, while
  // `GetSpecialFishGold` below gives that step's share alone, 3 times 10. Steps before the start
  // or past the shares give 0.
  EXPECT_EQ(container->GetNowSpecialFishGold(7, 1), 50);
  EXPECT_EQ(container->GetNowSpecialFishGold(7, 4), 0);
  EXPECT_THAT(TakeErrors(), ElementsAre("3iFishValues1"));
  for (const auto& [step, gold] : {std::pair{-1, 0}, {1, 30}, {16, 0}}) {
    container->GetPerformFishInfo(7)->fishPerformIndex = step;
    EXPECT_EQ(container->GetSpecialFishGold(7), gold);
  }

  container->GetPerformFishInfo(7)->fishPerformIndex = -1;
  EXPECT_FALSE(container->PaysInBursts(7));
  // Splits the payment by weight: 4 and 6 at 10 each give bursts of 40 and 60. Each is taken once,
  // and after the last one the answer is 0.
  container->SplitPerformance(7, {4, 6}, 10);
  EXPECT_TRUE(container->PaysInBursts(7));
  for (const int gold : {40, 60, 0}) EXPECT_EQ(container->TakeBurst(7), gold);

  container->RemovePerformFishInfo(7);
  EXPECT_EQ(container->GetSpecialFishGold(7), 0);
}

TEST_F(Fishes, TheFirstNoticeOfASpecialKillStaysEvenWithAWrongSeat) {
  Add(kSmall, 7);
  container->HandleKillSpecialFishDetailhNoticeData({.cPos = 200, .iMainID = 7, .iFishKind = 101, .iFishGold = 5});
  // A second notice for the same fish is dropped, so the gold stays 5 and does not become 6.
  // Popping removes the notice, which is why the second pop finds nothing.
  container->HandleKillSpecialFishDetailhNoticeData({.iMainID = 7, .iFishKind = 1, .iFishGold = 6});
  container->HandleKillSpecialFishDetailhNoticeData({.iMainID = 8, .iFishKind = 1});
  EXPECT_EQ(container->PopSpecialFishInfo(7)->notice.iFishGold, 5u);
  EXPECT_FALSE(container->PopSpecialFishInfo(7));
  EXPECT_TRUE(Logged("未找到特殊鱼: 8 0"));
}

TEST_F(Fishes, ASerialExplosionRunsFromTheMiddleOutward) {
  for (int type : {8, 1, 7, 4, 6}) Add(type, type);
  std::set<std::vector<int>> orders;
  for (int i = 0; i < 20; ++i) {
    // A copy, so that whatever the call does to its argument leaves the container's order alone.
    FishList list = container->m_lisFishs;
    orders.insert(IdsOf(FishUtil::GetFishListByGoldValue(list)));
  }
  EXPECT_THAT(orders, ElementsAre(ElementsAre(4, 1, 8, 6, 7), ElementsAre(8, 6, 7, 4, 1)));
}

TEST_F(Fishes, StatusesAddUpRunOutAndAreAnnouncedOnce) {
  ZQ_GameFishData& statuses = *table->m_fishSpeStatusData;
  const auto add = [&](FishSpeStatus kind, uint8_t time, uint32_t bits) {
    statuses.AddFishSpeStatus({0, time, 2, 1, 7, static_cast<uint32_t>(kind) << 25 | bits});
  };
  // The status kind sits from bit 25 upwards, the stop flag in bit 24, and slow and fast in three
  // bits each below it. A slow or fast value above 7 would spill into its neighbour.
  constexpr uint32_t kStop = 1 << 24, kSlow = 1 << 21, kFast = 1 << 18;
  add(ICE_FISH_STATUS, 5, 2 * kSlow);
  add(ICE_FISH_STATUS, 1, 5 * kSlow);  // only its time counts
  add(FREEZE_FISH_STATUS, 0x81, kStop | kFast);
  // Three records but two messages: renewing a status that is already present is not announced.
  EXPECT_THAT(TakeAnnounced(), ElementsAre("addFishSpeStatus 7 2 1", "addFishSpeStatus 7 2 5"));
  EXPECT_TRUE(statuses.GetPause(7, 2) && statuses.NeedAddFreeze(7, 2));
  EXPECT_EQ(statuses.GetSpeed(7, 1), 1);

  // The renewed time of 1 lasts twenty updates. After nineteen the ice still slows the fish to
  // 0.5; the twentieth ends it and leaves the freeze record's speed of 2.
  for (int tick = 1; tick < 20; ++tick) statuses.Update();
  EXPECT_EQ(statuses.GetSpeed(7).at(2), 0.5f);
  statuses.Update();
  EXPECT_EQ(statuses.GetSpeed(7, 2), 2);
  statuses.RemoveFishSpeStatus({0, ICE_FISH_STATUS, 2, 7});
  statuses.RemoveFishAllSpeStatus(7, 2);
  // Nothing is left to remove by now, and the repeated requests must not announce a removal twice.
  statuses.RemoveAllFish();
  EXPECT_THAT(TakeAnnounced(), ElementsAre("removeFishSpeStatus 7 2 1", "removeFishSpeStatus 7 2 5"));
  EXPECT_FALSE(statuses.GetPause(7, 2));
}

TEST_F(Fishes, EveryFishOfItsIdsFreezesAndThaws) {
  const Ref<ZQ_FishBase> twins[] = {Add(kSmall, 1), Add(kSmall, 2)};
  // Gives both fish the same id, which the entity data and the fish each hold, so both copies
  // change together.
  twins[1]->_entityData.MainID = twins[1]->m_iMainID = 1;
  container->AddSpeStatus(1, 0, FREEZE_FISH_STATUS);
  for (const auto& fish : twins) EXPECT_TRUE(fish->m_bFreeze);
  container->RemoveSpeStatus(1, 0, FREEZE_FISH_STATUS);
  for (const auto& fish : twins) EXPECT_FALSE(fish->m_bFreeze);
}

TEST_F(Fishes, TheRendererFadesFlashesAndFreezes) {
  using enum FishRendererStates;
  const Ref<GameObject> body = Add(kSmall, 1)->GetRootNode();
  FishRenderer& renderer = *body->Get<FishRenderer>();
  const Material& skin = *body->Find<SpriteRenderer>("1")->material;
  const auto after = [&](FishRendererStates request) {
    renderer.SetRenderState(request);
    return renderer.GetCurrentState();
  };

  EXPECT_EQ(after(FadeIn), FadeIn);
  EXPECT_EQ(skin.Tint().a, 0);
  // A fade-in can't be interrupted by a freeze; the request is dropped, not kept for later, as the
  // state is `Normal` once the fade ends.
  EXPECT_EQ(after(Freeze), FadeIn);
  RunSeconds(0.4);
  EXPECT_EQ(renderer.GetCurrentState(), Normal);
  after(Hit);
  EXPECT_GT(skin.Overlay().a, 0);
  after(Freeze);
  // A frozen fish ignores hits, and freezing has already ended the flash that was running, so the
  // overlay is back at 0.
  EXPECT_EQ(after(Hit), Freeze);
  EXPECT_EQ(skin.Overlay().a, 0);
  EXPECT_TRUE(body->Find("ice_body")->ActiveSelf());
  // Fading out is allowed from the frozen state and takes the ice away with it.
  after(FadeOut);
  RunSeconds(0.4);
  EXPECT_EQ(skin.Tint().a, 0);
  EXPECT_FALSE(body->Find("ice_body")->ActiveSelf());
  after(Normal);
  EXPECT_EQ(skin.Tint().a, 1);
  after(FishRendererStates(9));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("9,this state handler is null")));
}

TEST_F(Fishes, AModelTellsWhereToAimAndHit) {
  WYV_CameraData data;
  data.Camera = camera;
  data.AdditionalCameraData = camera->gameObject->Add<AdditionalCameraData>();
  ServiceLocator::Current->Register<ICameraService>().With<CameraService>();
  ServiceLocator::Current->Get<ICameraService>()->AddBaseCamera(camera, data);

  const Ref<GameObject> model = GameObject::Create("model");
  // Matching ignores case but not the rest of the name: `AutoFire` and `autofire_2` are the two
  // aiming points, while `AUTOFIRE3D_1` and `autofirer` don't count.
  for (const char* name : {"AutoFire", "autofire_2", "AUTOFIRE3D_1", "autofirer", "Collsion0", "collision1"}) {
    GameObject::Create(name, model)->SetPosition({50, -10, 0});
  }
  FishPrefabInfo& info = *model->Add<FishPrefabInfo>();
  info.GetInfo<IFishAutoFireInfo>()->FindInfo(*model);
  info.GetInfo<IFishCollisionInfo>()->FindInfo(*model);

  const auto aim = info.GetInfo<IFishAutoFireInfo>();
  EXPECT_EQ(aim->GetAutoFireCount(), 2);
  // With every point at x = 50 there is none to aim at. Moving one to x = 1 makes it the choice,
  // and even the index 7, beyond both points, then falls back to its position.
  EXPECT_FALSE(aim->GetAutoFireTrans());
  model->Find("autofire_2")->SetPosition({1, -10, 0});
  EXPECT_EQ(aim->GetAutoFireIndex(), 1);
  EXPECT_EQ(aim->GetAutoFirePos(7), Vec3(1, -10, 0));

  const auto outline = info.GetInfo<IFishCollisionInfo>();
  EXPECT_EQ(outline->GetCollisionPointCount(), 2);
  // Index 2 is one past the two points and gives the zero vector.
  EXPECT_EQ(outline->GetCollisionPointPos(2), Vec3(0));
  model->Find("Collision0")->Destroy();
  EXPECT_THROW(outline->GetCollisionPointPos(0), std::out_of_range);
}

TEST_F(Fishes, BannersTakeTurnsAndWaitWhilePopUpsAreBlocked) {
  ZQ_UIMediator::CreateInstance({})->m_centerAnchor = centerAnchor;
  const auto banners = GameObject::Create("FishComingManager")->Add<FishComingManager>();
  std::vector<int> shown;
  EventUtils::AddListener<EventTypes::OnFishComingPanelShow>([&](const auto& event) { shown.push_back(event.FishID); });
  // Blocked before the first fish arrives, so everything below has to queue.
  EventUtils::Dispatch(EventTypes::BlockUIPopUpEvent{true});
  int id = 0;
  for (int type : {kOrca, kSmall, kOrca}) Add(type, ++id);
  // Fish 4 counts as killed early and fish 5 meets the creation stop. Neither is made, so neither
  // may bring a banner; only orcas 1 and 3 and the direct request for 186 do.
  container->deadFish.push_back({kOrca, ++id, 0});
  EXPECT_FALSE(Add(kOrca, id));
  container->m_bNeedStopFishCreate = true;
  EXPECT_FALSE(Add(kOrca, ++id));
  banners->AddShowData(kGreatDragon);
  RunSeconds(1);
  EXPECT_THAT(shown, IsEmpty());

  EventUtils::Dispatch(EventTypes::BlockUIPopUpEvent{false});
  RunSeconds(1.5);
  SavePicture("coming_orca");
  EXPECT_THAT(shown, ElementsAre(kOrca));
  EXPECT_EQ(TextOf("bet"), "300");
  RunSeconds(6);
  SavePicture("coming_great_dragon");
  EXPECT_THAT(shown, ElementsAre(kOrca, kOrca, kGreatDragon));
  std::string digits;
  for (const auto& digit : Find("digits")->GetAllBelow<UISprite>()) digits += digit->SpriteName();
  EXPECT_EQ(digits, "1200");
  // Three banners were shown but there are two children, so the second orca banner used the first
  // one's panel again.
  EXPECT_EQ(banners->gameObject->ChildCount(), 2);

  banners->AddShowData(kSmall);
  EXPECT_THAT(TakeErrors(), ElementsAre("Could not find ZQ_1ComingPanel_prefab"));
  // A type without a panel must not stay in the queue after the error.
  EXPECT_FALSE(banners->ContainsFishID(kSmall));
}

TEST_F(Fishes, AnAnimatedBannerClosesAfterItsDelayEachTime) {
  const Ref<GameObject> object = GameObject::Create("banner");
  const auto animator = object->Add<StateAnimator>();
  animator->states = {{.name = "Open"}, {.name = "Close"}, {.name = "Gone"}};
  // The first transition waits for its trigger; the second has none, so the animator leaves
  // `Close` by itself.
  animator->transitions = {{.from = "Open", .to = "Close", .trigger = "Close"}, {.from = "Close", .to = "Gone"}};
  const auto banner = object->Add<DefaultFishComingPanel>();
  // The second round shows that closing leaves nothing behind: the same banner must again be open
  // at 0.9 seconds and closed by 1.3.
  for (int showing = 0; showing < 2; ++showing) {
    banner->ShowPanel();
    RunSeconds(0.9);
    EXPECT_FALSE(banner->IsClosed());
    RunSeconds(0.4);
    EXPECT_TRUE(banner->IsClosed());
  }
}

}  // namespace
