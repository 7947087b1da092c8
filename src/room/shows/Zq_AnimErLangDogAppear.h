#pragma once

#include <vector>

#include "engine/core/Callback.h"
#include "engine/scene/Component.h"

// The heavenly dog of a script's show: it appears in a burst, throws a light to each of the places, and goes.
class Zq_AnimErLangDogAppear : public Component {
 public:
  Ref<GameObject> eff_prop;               // the burst
  Ref<GameObject> eff_erlang_dog_appear;  // what it throws copies of
  std::vector<Vec3> m_listEndPos;         // in the effect's own space
  int m_iUpdateFram = 0;                  // of the present state
  int m_iState = 0;                       // 1 while it throws, 2 once all have arrived
  int m_iTrackEndIndex = 0;               // how many have
  Callback<void(int)> m_callBackTrackEnd;

  // Empty when there is no template.
  static Ref<Zq_AnimErLangDogAppear> InstantiateAnim(GameObject& transParent, std::vector<Vec3> listEndPos,
                                                     Callback<void(int)> callBackTrackEnd);

  void Start() override;
  void OnBombAnim();
  void OnDropTrack();
  void OnTackEnd();
  void OnAnimEnd();

 private:
  void Update() override;
  void Throw(Vec3 end);
};
