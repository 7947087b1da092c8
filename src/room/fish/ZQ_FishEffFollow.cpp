/*
 * Pairs effects with roots by index: Start gets one object from Attach for each pair, and every
 * Update passes that object with its effect to CopyPose.
 */
#include "room/fish/ZQ_FishEffFollow.h"

#include "engine/core/Log.h"
#include "engine/scene/GameObject.h"

void ZQ_FishEffFollowManager::Start() {
  if (FollowRoots.size() != FollowTrans.size()) Log::Info("no match");
  // The surplus of the longer list is left out: three roots and two effects make two pairs.
  FollowCount = std::min(FollowRoots.size(), FollowTrans.size());
  for (int i = 0; i < FollowCount; ++i) FollowTemp.push_back(Attach(FollowTrans[i], FollowRoots[i]));
}

void ZQ_FishEffFollowManager::Update() {
  for (int i = 0; i < FollowCount; ++i) CopyPose(FollowTrans.at(i), FollowTemp.at(i));
}

void ZQ_FishEffFollowManager::SetShown(bool shown) {
  for (const Ref<GameObject>& effect : FollowTrans) {
    if (effect) effect->SetActive(shown);
  }
}
