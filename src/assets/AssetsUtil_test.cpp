/*
 * Tests loading and releasing through AssetsUtil, children built on waking, and the pools for idle
 * objects. The Assets fixture supplies three pieces of content, and the tests compare the record
 * list after each step to see which loads are still held. Time moves only through RunFrames and
 * RunSeconds, so asynchronous loads and the delayed purge can be checked before and after they
 * happen. Expected errors are collected with TakeErrors and compared in the order in which they
 * were logged.
 */
#include "assets/AssetsUtil.h"

#include "assets/GameObjectPool.h"
#include "assets/OldGameObjectPool.h"
#include "assets/PrefabAssetRef.h"
#include "engine/content/Content.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using Tags = std::vector<std::string>;

class Assets : public EngineTest {
 protected:
  // The last argument is the tag that the release tests select by: one "lobby" entry and two
  // "room" entries.
  Assets() {
    Content::Add("lobby_notes_txt", "lobby", "lobby");
    Content::Add("room_xml", "room", "room");
    Content::Add("coin_prefab", R"({"name": "coin"})", "room");
  }

  static Tags Recorded() {
    Tags names;
    // Reads the asset of each entry, so it may only be called while no entry is without one.
    for (const auto& entry : AssetsUtil::AssetRecordList) names.push_back(entry->GetResult()->name);
    return names;
  }
};

TEST_F(Assets, TheEndingOfAKeyChoosesTheType) {
  EXPECT_TRUE(std::dynamic_pointer_cast<Template>(AssetsUtil::GetAsset("coin_prefab")));
  // A class that is named outright wins over the ending, so the same prefab comes back as text.
  EXPECT_TRUE(std::dynamic_pointer_cast<TextAsset>(AssetsUtil::GetAsset("coin_prefab", "TextAsset")));
  Content::Add("Icon_PNG", "");
  // The upper-case ending logs an error, yet the asset is still loaded, as text.
  EXPECT_TRUE(AssetsUtil::GetAsset("Icon_PNG"));
  EXPECT_FALSE(AssetsUtil::GetAsset("no_png"));
  EXPECT_FALSE(AssetsUtil::Instantiate("no_prefab"));
  EXPECT_THAT(TakeErrors(),
              ElementsAre("PreloadAsset: invalid asset type: Icon_PNG", "AssetsUtil.GetAsset: key:no_png is not valid",
                          "AssetsUtil.Instantiate: keyno_prefab is not valid"));
  // The failed keys left no entry, while "coin" stands twice because it was loaded twice.
  EXPECT_THAT(Recorded(), ElementsAre("coin", "coin", "Icon"));
}

TEST_F(Assets, AnAsynchronousLoadEndsOnALaterFrameEvenForABadKey) {
  const auto good = AssetsUtil::GetAssetAsync<TextAsset>("room_xml");
  const auto bad = AssetsUtil::GetAssetAsync<TextAsset>("no_xml");
  const auto hurried = AssetsUtil::GetAssetAsync<Template>("coin_prefab");
  // Finishes this load within the current frame; the other two have to wait for RunFrames.
  hurried->WaitForAsyncComplete();
  EXPECT_TRUE(hurried->GetResult<Template>());
  EXPECT_FALSE(good->IsDone());
  RunFrames();
  EXPECT_EQ(good->GetResult<TextAsset>()->text, "room");
  // Being done isn't success: a bad key ends too, with a null asset.
  EXPECT_TRUE(bad->IsDone() && !bad->GetResult());
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("no_xml")));
}

TEST_F(Assets, ReleasesGoByTagAndSweepOutReleasedHandles) {
  for (const char* key : {"room_xml", "room_xml", "lobby_notes_txt", "coin_prefab"}) AssetsUtil::GetAsset(key);
  AssetsUtil::AssetRecordList[0]->Release();
  AssetsUtil::AssetRecordList[1]->Release();
  // No tag matches an empty list, so only the two entries released by hand are swept out.
  AssetsUtil::UnloadAssetByTag(Tags{});
  EXPECT_THAT(Recorded(), ElementsAre("lobby_notes", "coin"));
  AssetsUtil::UnloadAdditionalAssetByTag("room");
  EXPECT_THAT(Recorded(), ElementsAre("coin"));
  // One matching tag is enough; nothing here carries "pets".
  AssetsUtil::UnloadAssetByTag(Tags{"pets", "room"});
  EXPECT_THAT(Recorded(), ElementsAre());
}

TEST_F(Assets, ThePurgeComesTwoSecondsLaterAndSparesWhatIsInUse) {
  // Weak pointers, so that the test itself doesn't keep the assets loaded.
  const std::weak_ptr<Asset> text = AssetsUtil::GetAsset("room_xml");
  const Ref<GameObject> coin = AssetsUtil::Instantiate("coin_prefab");
  const std::weak_ptr<Asset> source = coin->Get<PrefabAssetRef>()->GetAsset();
  EXPECT_EQ(coin->name, "coin");
  // Destroying a copy must not cost the original its hold on the template, which the check of
  // `source` below would show.
  Clone(*coin)->Destroy();

  AssetsUtil::UnloadAllAssets();
  // 1.9 seconds is just short of the delay of 2; the next 0.2 bring it to 2.1.
  RunSeconds(1.9);
  EXPECT_FALSE(text.expired());
  RunSeconds(0.2);
  EXPECT_TRUE(text.expired());
  EXPECT_FALSE(source.expired());

  coin->Destroy();
  // The list is empty by now. The call is needed for the new purge that it schedules.
  AssetsUtil::UnloadAllAssets();
  RunSeconds(2.1);
  EXPECT_TRUE(source.expired());
}

TEST_F(Assets, AwakeInstantiateBuildsItsChildrenButNotItself) {
  Content::Add("pile_prefab", R"({"name": "pile", "components": [{"type": "AwakeInstantiate", "m_infos": [
    {"m_go": "coin_prefab"},
    {"m_go": "coin_prefab", "m_name": "top", "m_bActive": false, "m_localPosition": [0, 5, 0]}]}]})");
  const Ref<GameObject> pile = AssetsUtil::Instantiate("pile_prefab");
  // Keeps "(Clone)", since AwakeInstantiate doesn't go through AssetsUtil::Instantiate, which
  // strips it, and this entry sets no name.
  EXPECT_EQ(pile->Child(0)->name, "coin(Clone)");
  EXPECT_EQ(pile->Find("top")->LocalPosition(), Vec3(0, 5, 0));
  EXPECT_FALSE(pile->Find("top")->ActiveSelf());

  Content::Add(
      "loop_prefab",
      R"({"name": "loop", "components": [{"type": "AwakeInstantiate", "m_infos": [{"m_go": "loop_prefab"}]}]})");
  // Loading alone must report the cycle; no instance is made.
  AssetsUtil::GetAsset("loop_prefab");
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("needs itself")));
}

TEST(LruCachePool, HandsOutTheNewestOfAKeyAndEvictsTheOldestOfAll) {
  LruCachePool<char, int> pool(3);
  std::vector<int> removed;
  pool.OnRemoveCache.Add([&](int value) { removed.push_back(value); });
  // Removing from an empty pool has to do nothing: `removed` holds only the 1 below.
  pool.RemoveLastObjectItem();
  // Four values go into three places, so the oldest, 1, falls out.
  for (const auto& [key, value] : {std::pair{'a', 1}, {'b', 2}, {'a', 3}, {'a', 4}}) pool.ReturnToPool(key, value);
  EXPECT_THAT(removed, ElementsAre(1));
  // Newest first for one key, then a default value, 0, once the key has run out.
  EXPECT_THAT((std::array{pool.Get('a'), pool.Get('a'), pool.Get('a')}), ElementsAre(4, 3, 0));

  pool.ReturnToPool('c', 5);
  pool.ReturnToPool('b', 6);
  // The pool holds 2, 5 and 6 here. Shrinking it to two drops 2, and Clear then removes 6 before
  // 5.
  pool.SetMaxSize(2);
  pool.Clear();
  EXPECT_THAT(removed, ElementsAre(1, 2, 6, 5));
  EXPECT_FALSE(pool.Contains('b'));
}

using ObjectPools = EngineTest;

TEST_F(ObjectPools, TheNewOneRestoresPlacesSkipsTheDeadAndDestroysWhatFallsOut) {
  const Ref<GameObjectPool> pool = GameObject::Create("pool")->Add<GameObjectPool>();
  const Ref<GameObject> sea = GameObject::Create("sea");
  pool->SetMaxPoolSize(3);
  std::vector<Ref<GameObject>> fish;
  for (int i = 0; i < 4; ++i) {
    fish.push_back(GameObject::Create("fish"));
    fish[i]->SetLocalPosition({i, 0, 0});
    pool->ReturnToPool("fish", fish[i]);
  }
  // The fourth return pushed out the first fish, and a Ref to a destroyed object tests as false.
  EXPECT_FALSE(fish[0]);
  EXPECT_EQ(fish[2]->LocalPosition(), Vec3(0));
  fish[3]->Destroy();

  // The newest, fish[3], is dead, so the one before it comes out, back at its x of 2.
  EXPECT_EQ(pool->Get("fish", sea), fish[2]);
  EXPECT_EQ(fish[2]->Parent(), sea);
  EXPECT_EQ(fish[2]->LocalPosition(), Vec3(2, 0, 0));
  EXPECT_FALSE(fish[2]->ActiveSelf());

  // Takes along the idle fish[1] but not fish[2], which has left the pool.
  pool->DestroyComponent();
  RunFrames();
  EXPECT_FALSE(fish[1]);
  EXPECT_TRUE(fish[2]);
}

TEST_F(ObjectPools, TheOldOneIsFirstInFirstOutAndSkipsTheDead) {
  const Ref<GameObject> prefab = GameObject::Create("spark");
  const Ref<GameObject> stage = GameObject::Create("stage");
  OldGameObjectPool::AddPrefab(*prefab);
  // The prefab itself is handed out first; further requests yield other objects.
  EXPECT_EQ(OldGameObjectPool::GetGameObject("spark", stage), prefab);
  const Ref<GameObject> first = OldGameObjectPool::GetGameObject("spark", stage);
  const Ref<GameObject> second = OldGameObjectPool::GetGameObject("spark", stage);
  EXPECT_EQ(second->Path(), "stage/spark");

  for (const auto& spark : {first, second, prefab}) OldGameObjectPool::ReturnGameObject(*spark);
  first->Destroy();
  // `first` was returned first but is dead, so `second` is next.
  EXPECT_EQ(OldGameObjectPool::GetGameObject("spark"), second);

  // A repeated key is refused with an error, the first of the three checked below.
  OldGameObjectPool::AddPrefab(*prefab);
  // With the prefab gone and no idle object alive, the request finds nothing to hand out.
  prefab->Destroy();
  EXPECT_FALSE(OldGameObjectPool::GetGameObject("spark"));
  OldGameObjectPool::Release();
  EXPECT_FALSE(OldGameObjectPool::GetGameObject("spark"));
  EXPECT_THAT(TakeErrors(), ElementsAre("已存在key:spark", "GetGameObject Error:spark", "不存在key:spark"));
}

}  // namespace
