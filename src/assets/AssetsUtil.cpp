/*
 * Loads content by key and keeps each recorded load in AssetRecordList, which holds the asset
 * until its entry is released. Load and LoadAsync both add their handles there through Record.
 * Instantiate stays outside the list and ties its handle to the new object instead. Unloading by
 * tag, or of everything, goes through ReleaseWhere, which also schedules a later purge;
 * UnloadAsset drops a single entry without one.
 */
#include "assets/AssetsUtil.h"

#include "app/TimerManager.h"
#include "assets/PrefabAssetRef.h"
#include "engine/audio/AudioClip.h"
#include "engine/content/Content.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/draw/Texture.h"
#include "engine/reflect/ClassInfo.h"
#include "script/LuaManager.h"

namespace {

constexpr float kCleanupDelay = 2.0f;

// What has no type of its own is handed out as its bytes. So is a shader, of which only the name counts.
AssetKind KindByEnding(const std::string& key) {
  static const std::map<std::string, AssetKind> kKinds = {
      {"prefab", AssetKind::Of<Template>()},  {"wav", AssetKind::Of<AudioClip>()},
      {"mp3", AssetKind::Of<AudioClip>()},    {"ogg", AssetKind::Of<AudioClip>()},
      {"shader", AssetKind::Of<TextAsset>()}, {"json", AssetKind::Of<TextAsset>()},
      {"txt", AssetKind::Of<TextAsset>()},    {"xml", AssetKind::Of<TextAsset>()},
      {"png", AssetKind::Of<Texture>()},      {"jpg", AssetKind::Of<Texture>()},
      {"asset", AssetKind::Of<TextAsset>()},
  };
  // The ending is what follows the last underscore, and case counts: "lobby_notes_txt" gives
  // "txt", while "Icon_PNG" gives "PNG", which isn't in the table and falls back to text with an
  // error.
  if (const auto found = kKinds.find(str::Split(key, '_').back()); found != kKinds.end()) return found->second;
  Log::Error("PreloadAsset: invalid asset type: {}", key);
  return AssetKind::Of<TextAsset>();
}

AssetKind KindNamed(const std::string& className) {
  const ClassInfo* type = ClassInfo::Find(className);
  // A class can exist without a decoder; it can't be made from content then and is refused like an
  // unknown name.
  if (!type || !type->decode) throw std::invalid_argument(className + " is no kind of asset");
  return {type->id, type->decode};
}

bool CheckKey(const std::string& key) {
  if (Content::Has(key)) return true;
  Log::Error("AssetsUtil.GetAsset: key:{} is not valid", key);
  return false;
}

// Adds an entry even if the key is in the list already, so two loads of one key need two releases.
std::shared_ptr<IAssetAsyncResult> Record(std::shared_ptr<AssetHandle> handle) {
  return AssetsUtil::AssetRecordList.emplace_back(std::make_shared<WyvAssetAsyncResult>(std::move(handle)));
}

void Cleanup() {
  Content::UnloadUnused();
  if (LuaManager::HasEnv()) LuaManager::GetInstance().LuaEnv()->CollectGarbage();
}

// Entries that are empty or released already go in any case.
template <class Test>
void ReleaseWhere(Test unwanted) {
  // The test sees only valid entries. Release also reaches those that were released before, so it
  // has to bear a second call.
  std::erase_if(AssetsUtil::AssetRecordList, [&](const std::shared_ptr<IAssetAsyncResult>& entry) {
    if (entry && entry->IsValid() && !unwanted(*entry)) return false;
    if (entry) entry->Release();
    return true;
  });
  // Releasing only gives up the hold; the assets themselves go when Cleanup runs, 2 seconds later.
  TimerManager::GetInstance().AddEvent(&Cleanup, kCleanupDelay);
}

}  // namespace

WyvAssetAsyncResult::WyvAssetAsyncResult(std::shared_ptr<AssetHandle> handle)
    : _assetOperationHandle(std::move(handle)) {
  if (!_assetOperationHandle) throw std::invalid_argument("a result needs a handle");
}

std::shared_ptr<Asset> AssetsUtil::GetAsset(const std::string& key) {
  // The key is checked before its ending, so that a missing key logs one error and not a second
  // about its type.
  return CheckKey(key) ? Load(key, KindByEnding(key)) : nullptr;
}

std::shared_ptr<Asset> AssetsUtil::GetAsset(const std::string& key, const std::string& assetType) {
  return Load(key, KindNamed(assetType));
}

std::shared_ptr<IAssetAsyncResult> AssetsUtil::GetAssetAsync(const std::string& key, const std::string& assetType) {
  return LoadAsync(key, KindNamed(assetType));
}

Ref<GameObject> AssetsUtil::Instantiate(const std::string& key, GameObject* parent) {
  if (!ContainsKey(key)) {
    Log::Error("AssetsUtil.Instantiate: key{} is not valid", key);
    return nullptr;
  }
  const auto handle = AssetHandle::Load(key, AssetKind::Of<Template>());
  const auto source = std::static_pointer_cast<Template>(handle->GetAsset());
  const Ref<GameObject> instance = source ? source->Instantiate(parent) : nullptr;
  if (!instance) return nullptr;
  // The component takes over the handle, so the template stays loaded while the instance needs it,
  // whatever happens to AssetRecordList.
  instance->Add<PrefabAssetRef>()->SetPrefabAssetRef(handle);
  instance->name = str::Replace(instance->name, "(Clone)", "");
  return instance;
}

bool AssetsUtil::ContainsKey(const std::string& key) { return Content::Has(key); }

std::string AssetsUtil::GetAssetPathByKey(const std::string& key) { return Content::Info(key).path; }

// Taken by value because the caller may pass an element of AssetRecordList itself, which the
// erasing would move or destroy while it is being compared.
void AssetsUtil::UnloadAsset(std::shared_ptr<IAssetAsyncResult> handle) {
  if (handle) handle->Release();
  std::erase(AssetRecordList, handle);
}

void AssetsUtil::UnloadAssetByTag(const std::string& tag) { UnloadAssetByTag(std::vector{tag}); }

void AssetsUtil::UnloadAssetByTag(const std::vector<std::string>& tags) {
  ReleaseWhere([&](const IAssetAsyncResult& entry) { return entry.HasTag(tags); });
}

void AssetsUtil::UnloadAdditionalAssetByTag(const std::string& tag) { UnloadAdditionalAssetByTag(std::vector{tag}); }

void AssetsUtil::UnloadAdditionalAssetByTag(const std::vector<std::string>& tags) {
  // An empty tag list matches no entry, so here it releases everything, whereas UnloadAssetByTag
  // with an empty list only sweeps.
  ReleaseWhere([&](const IAssetAsyncResult& entry) { return !entry.HasTag(tags); });
}

void AssetsUtil::UnloadAllAssets() {
  ReleaseWhere([](const IAssetAsyncResult&) { return true; });
}

std::shared_ptr<Asset> AssetsUtil::Load(const std::string& key, AssetKind kind) {
  return CheckKey(key) ? Record(AssetHandle::Load(key, kind))->GetResult() : nullptr;
}

std::shared_ptr<IAssetAsyncResult> AssetsUtil::LoadAsync(const std::string& key, AssetKind kind) {
  // The key isn't checked here: a bad one still gets an entry, which ends without an asset.
  return Record(AssetHandle::LoadAsync(key, kind));
}
