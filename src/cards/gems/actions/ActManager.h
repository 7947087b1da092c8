#pragma once

#include "cards/gems/actions/Actions.h"

// Runs actions on its object while that is active: those of the sequence one after the other, those of the spawn list
// side by side. An action that has ended takes one more frame to leave its list.
class ActManager : public Component {
 public:
  using Actions = std::vector<std::shared_ptr<ActBase>>;

  uint32_t m_iKey = 0;  // of the next action
  Actions m_listActSequence;
  Actions m_listActSpawn;

  // Drops all that it was doing for a new sequence: `Run(ActDelayTime(1), ActMoveTo(0.3f, purse, true))`.
  template <class... Acts>
  void Run(Acts... acts) {
    RemoveAllAction();
    (AddToSequnce(std::make_shared<Acts>(std::move(acts))), ...);
  }

  void AddToSequnce(const std::shared_ptr<ActBase>& act) { Adopt(act, m_listActSequence); }
  void AddToSequnce(const Actions& acts);
  void AddToSpawn(const std::shared_ptr<ActBase>& act) { Adopt(act, m_listActSpawn); }
  void AddToSpawn(const Actions& acts);
  void RemoveAllAction();
  void RemoveAction(const ActBase& act);
  virtual void OnUpdate(float dt);

 private:
  void Update() override;
  void Adopt(const std::shared_ptr<ActBase>& act, Actions& list);
  void Advance(Actions& list, size_t index, float dt);
};
