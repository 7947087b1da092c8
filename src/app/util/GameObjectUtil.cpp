/*
 * Finds objects by name in a scene tree and starts particles and clips on them. Both clip players
 * go through one routine, which checks the speed against the direction and sets the clip's state
 * before it plays; the other merely adds a log entry when the answer is false.
 */
#include "app/util/GameObjectUtil.h"

#include "app/motion/TimedLife.h"
#include "app/motion/TransUtil.h"
#include "engine/core/Log.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/clips/ClipPlayer.h"

Ref<GameObject> GameObjectUtil::FindObjByName(GameObject& root, const std::string& name) {
  if (root.ChildCount() == 0 || !root.ActiveInHierarchy()) return nullptr;
  Ref<GameObject> found;
  root.Walk(Search::Active, [&](GameObject& object) {
    if (object.name == name) found = &object;
    return !found;
  });
  return found;
}

void GameObjectUtil::SetLayer(GameObject& tr, const std::string& strLayerName) {
  TransUtil::SetLayer(tr, strLayerName);
}

void GameObjectUtil::AddAutoDestroy(GameObject& go, float fDelay) { go.Add<PokerUtil::AutoDestroy>()->fLife = fDelay; }

void GameObjectUtil::PlayParticalSystem(GameObject& go, bool loop) {
  for (const Ref<ParticleSystem>& system : go.GetAllBelow<ParticleSystem>(Search::All)) {
    system->loop = loop;
    system->Play(false);
  }
}

void GameObjectUtil::PlayAni(ClipPlayer& ani, const std::string& strClipName, float fSpeed, bool bForward) {
  if (!TryPlayAni(ani, strClipName, fSpeed, bForward)) Log::Error("Play Ani Error! strClipName:{}", strClipName);
}

bool GameObjectUtil::TryPlayAni(ClipPlayer& ani, const std::string& strClipName, float fSpeed, bool bForward) {
  // A speed of 0 fails in both directions, and so does NaN, since neither comparison holds.
  if (!(bForward ? fSpeed > 0 : fSpeed < 0)) return false;
  const Ref<ClipState> state = ani.State(strClipName);
  // Reverse play has to begin at the clip's end, because a negative speed has nothing to run
  // through from time 0.
  state->time = bForward ? 0 : state->Length();
  state->speed = fSpeed;
  return ani.Play(strClipName);
}
