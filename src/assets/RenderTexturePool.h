#pragma once

#include <list>
#include <memory>
#include <set>

#include "app/MonoSingleton.h"
#include "engine/draw/Texture.h"

// The idle textures of one description, the last returned first.
class RenderTextureData {
 public:
  explicit RenderTextureData(const RenderTextureDescriptor& descriptor) : descriptor_(descriptor) {}

  const RenderTextureDescriptor& Descriptor() const { return descriptor_; }
  int GetRTCount() const { return _renderTextures.size(); }
  bool Contains(const std::shared_ptr<RenderTexture>& texture) const;

  // The first that nobody has destroyed meanwhile, else a new one.
  std::shared_ptr<RenderTexture> Get();
  void Put(std::shared_ptr<RenderTexture> texture) { _renderTextures.push_front(std::move(texture)); }
  // Destroys up to so many, the oldest first, and tells how many.
  int Release(int num);
  void ReleaseAll() { Release(GetRTCount()); }

 private:
  RenderTextureDescriptor descriptor_;
  std::list<std::shared_ptr<RenderTexture>> _renderTextures;
};

// Lends render textures, and keeps a few that have come back. The lobby and the rooms each have their own: they call
// `ReleaseInstance` and `GetInstance` as they start, and `ReleaseInstance` as they end.
class RenderTexturePool : public MonoSingleton<RenderTexturePool> {
 public:
  static constexpr int MAX_RENDER_TEXTURES = 3;  // idle ones, after each frame

  // For borrowers, who do without a texture in a scene that has no pool.
  static std::shared_ptr<RenderTexture> Borrow(const RenderTextureDescriptor& description);
  static void GiveBack(const std::shared_ptr<RenderTexture>& texture);

  std::shared_ptr<RenderTexture> Get(const RenderTextureDescriptor& description);
  void Recycle(const std::shared_ptr<RenderTexture>& texture);
  int IdleCount() const;

  void CheckCache();
  void ClearCache();
  // Also releases those that are lent out, which their borrowers still hold.
  void ClearAllRT();

  void OnDestroy() override { ClearAllRT(); }

 private:
  using Entries = std::list<RenderTextureData>;

  void Update() override { CheckCache(); }
  Entries::iterator EntryOf(const RenderTextureDescriptor& description);

  Entries _renderTextureDataLinkedList;  // the one that was last returned to first
  std::set<std::shared_ptr<RenderTexture>> _usedRenderTextures;
};
