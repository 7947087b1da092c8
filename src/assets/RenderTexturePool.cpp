/*
 * Lends render textures by description and takes them back for reuse. Idle ones are grouped into
 * one entry for each description, and the entry last returned to stands first, as does the texture
 * last returned within it. Get takes from the front, while CheckCache, run by Update, destroys
 * from the back until no more than the limit are idle. Lent textures are kept in a set of their
 * own, so that ClearAllRT can release them as well.
 */
#include "assets/RenderTexturePool.h"

bool RenderTextureData::Contains(const std::shared_ptr<RenderTexture>& texture) const {
  return std::ranges::find(_renderTextures, texture) != _renderTextures.end();
}

std::shared_ptr<RenderTexture> RenderTextureData::Get() {
  while (!_renderTextures.empty()) {
    const std::shared_ptr<RenderTexture> texture = std::move(_renderTextures.front());
    _renderTextures.pop_front();
    if (texture->state != RenderTexture::State::Destroyed) return texture;
  }
  return std::make_shared<RenderTexture>(descriptor_);
}

int RenderTextureData::Release(int num) {
  // Callers may ask for more than there are; a negative number counts as none.
  const int count = std::clamp(num, 0, GetRTCount());
  for (int i = 0; i < count; ++i) {
    // Others may still hold the texture, so it is marked as well as dropped, and they can tell by
    // its state.
    _renderTextures.back()->state = RenderTexture::State::Destroyed;
    _renderTextures.pop_back();
  }
  return count;
}

std::shared_ptr<RenderTexture> RenderTexturePool::Borrow(const RenderTextureDescriptor& description) {
  return CheckInstance() ? GetInstance().Get(description) : nullptr;
}

void RenderTexturePool::GiveBack(const std::shared_ptr<RenderTexture>& texture) {
  if (CheckInstance()) GetInstance().Recycle(texture);
}

std::shared_ptr<RenderTexture> RenderTexturePool::Get(const RenderTextureDescriptor& description) {
  const auto entry = EntryOf(description);
  const auto texture =
      entry == _renderTextureDataLinkedList.end() ? std::make_shared<RenderTexture>(description) : entry->Get();
  texture->state = RenderTexture::State::Ready;  // an earlier pool may have released it
  _usedRenderTextures.insert(texture);
  return texture;
}

void RenderTexturePool::Recycle(const std::shared_ptr<RenderTexture>& texture) {
  if (!texture) return;
  // A texture that this pool never lent is not in the set and is taken in all the same.
  _usedRenderTextures.erase(texture);
  Entries& entries = _renderTextureDataLinkedList;
  auto entry = EntryOf(texture->Descriptor());
  if (entry == entries.end()) entry = entries.emplace(entry, texture->Descriptor());
  // A second return changes nothing, neither the order nor the count; otherwise the same texture
  // could be lent to two borrowers.
  if (entry->Contains(texture)) return;
  entry->Put(texture);
  // Moves the entry to the front without copying it, which keeps the stalest description at the
  // back for CheckCache.
  entries.splice(entries.begin(), entries, entry);
}

int RenderTexturePool::IdleCount() const {
  int count = 0;
  for (const RenderTextureData& entry : _renderTextureDataLinkedList) count += entry.GetRTCount();
  return count;
}

void RenderTexturePool::CheckCache() {
  // With one idle texture in the last entry and five in the one before, the surplus is 3: the last
  // entry gives one and goes, the next gives two and keeps three.
  for (int surplus = IdleCount() - MAX_RENDER_TEXTURES; surplus > 0;) {
    RenderTextureData& stalest = _renderTextureDataLinkedList.back();
    surplus -= stalest.Release(surplus);
    // Entries whose textures are all lent out give nothing, so they have to go too, or the loop
    // would never get past them.
    if (stalest.GetRTCount() == 0) _renderTextureDataLinkedList.pop_back();
  }
}

void RenderTexturePool::ClearCache() {
  for (RenderTextureData& entry : _renderTextureDataLinkedList) entry.ReleaseAll();
  _renderTextureDataLinkedList.clear();
}

void RenderTexturePool::ClearAllRT() {
  ClearCache();
  for (const auto& texture : std::exchange(_usedRenderTextures, {})) {
    // One that was destroyed meanwhile keeps that state.
    if (texture->state == RenderTexture::State::Ready) texture->state = RenderTexture::State::Released;
  }
}

RenderTexturePool::Entries::iterator RenderTexturePool::EntryOf(const RenderTextureDescriptor& description) {
  return std::ranges::find(_renderTextureDataLinkedList, description, &RenderTextureData::Descriptor);
}
