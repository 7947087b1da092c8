/*
 * Builds a figure's bones from a template below the player, under a fixed name by which the next
 * call finds and destroys them. The old tracks, clips and bones go first, whether or not new ones
 * follow. The template's own player only carries the clips, and is removed once they are handed
 * over.
 */
#include "engine/motion/clips/SkeletonData.h"

#include "engine/content/Template.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/widgets/UIAtlas.h"

namespace {

constexpr const char* kRootBone = "skeleton";  // carries the data's scale, which is apart from the object's

void Dress(GameObject& bones, const SkeletonAtlas& pictures) {
  const std::shared_ptr<UIAtlas> atlas = pictures.text ? UIAtlas::Decode(*pictures.text) : nullptr;
  for (const Ref<Renderer>& part : bones.GetAllBelow<Renderer>(Search::All)) {
    if (atlas) part->atlas = atlas;
    if (!pictures.materials.empty()) part->material = pictures.materials.front();
  }
}

std::shared_ptr<Clip> BelowRootBone(const Clip& clip) {
  // A copy, since others may share the clip and need its old paths.
  const auto moved = std::make_shared<Clip>(clip);
  // Paths started at the template's root, which now lies one level lower: "hip/leg" becomes
  // "skeleton/hip/leg", and an empty path "skeleton".
  for (ClipTrack& track : moved->tracks) track.path = kRootBone + (track.path.empty() ? "" : "/" + track.path);
  return moved;
}

}  // namespace

void SkeletonData::Initialize(SkeletonPlayer& player) const {
  player.ClearTracks();
  player.clips.clear();
  if (const Ref<GameObject> old = player.gameObject->Find(kRootBone)) old->Destroy();
  if (!skeleton) return Log::Warning("{} has no skeleton", player.Name());

  const Ref<GameObject> bones = Template::Decode(*skeleton)->Instantiate(player.gameObject);
  bones->name = kRootBone;
  bones->SetLocalScale(Vec3(scale));
  if (!atlases.empty()) Dress(*bones, atlases.front());
  if (const Ref<SkeletonPlayer> authored = bones->Get<SkeletonPlayer>()) {
    for (const auto& clip : authored->clips) player.clips.push_back(BelowRootBone(*clip));
    authored->DestroyComponent();
  }
}
