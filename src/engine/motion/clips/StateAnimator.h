#pragma once

#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/motion/clips/ClipState.h"
#include "engine/scene/Component.h"

struct AnimatorState {
  std::string name;
  std::string tag;
  std::string clip;  // the state's own name when empty; a state without a clip lasts no time
  float speed = 1;
};

// Taken when all of its conditions hold; one without a trigger or integers waits for the end of the clip.
struct AnimatorTransition {
  std::string from;  // a state's name or tag; empty for any state but `to`
  std::string to;
  std::string trigger;
  std::map<std::string, int> integers;  // must all be equal
  bool atEnd = false;                   // only when a pass of the clip has ended
  float fade = 0;                       // seconds
};

struct AnimatorStateInfo {
  std::string name;
  std::string tag;
  int shortNameHash = 0;
  float normalizedTime = 0;  // one whole unit for each pass, also past the end of a clip that doesn't loop
  float length = 0;
};

// Plays clips by a graph of states that triggers and integers steer. Disabling the component freezes it; deactivating
// the object starts it afresh.
class StateAnimator : public Component {
 public:
  std::vector<std::shared_ptr<Clip>> clips;
  std::vector<AnimatorState> states;            // a clip that no state names is a state of its own name
  std::vector<AnimatorTransition> transitions;  // the first that applies is taken
  std::vector<AnimatorTransition> entries;      // which state comes first; if none applies, the first of all
  float speed = 1;
  Event<const AnimatorStateInfo&> stateEntered;
  Event<const AnimatorStateInfo&> stateUpdated;
  Event<const AnimatorStateInfo&> stateExited;

  static int Hash(std::string_view name);

  // Enters the state in the next animation step. One that is running goes on, unless a time is given.
  void Play(std::string_view state);
  void Play(std::string_view state, float normalizedTime);
  // The same from its start, fading over from the present state, or from one that was asked for in this frame.
  void CrossFade(std::string_view state, float seconds);
  bool HasState(std::string_view state);
  // A trigger stays set until a transition uses it.
  void SetTrigger(const std::string& trigger) { run_->triggers.insert(trigger); }
  void ResetTrigger(const std::string& trigger) { run_->triggers.erase(trigger); }
  void SetInteger(const std::string& parameter, int value) { run_->integers[parameter] = value; }
  int GetInteger(const std::string& parameter) const;

  // Empty before the first animation step.
  AnimatorStateInfo Current() const;
  // While a state is being left: the clip of the one that follows.
  std::shared_ptr<Clip> NextClip() const;
  // 0 when there is no such clip.
  float ClipLength(std::string_view clip) const;

  void OnDisable() override;

 private:
  struct Node {
    AnimatorState state;
    std::unique_ptr<ClipState> clip;
  };
  struct Run {
    std::set<std::string> triggers;
    std::map<std::string, int> integers;
    Node* current = nullptr;
    Node* next = nullptr;
    Node* requested = nullptr;
    Node* fadingIn = nullptr;  // asked for, after `requested`
    Node* fadingOut = nullptr;
    float requestedFade = 0;
    float requestedTime = 0;
    float fadeLength = 0;
    float fadeTime = 0;
  };

  void AnimationUpdate() override;
  Node* FindNode(std::string_view state);
  void MakeNodes();
  bool TakeIfMet(const AnimatorTransition& transition);
  Node* FirstNode();
  void FollowTransitions(bool passEnded);
  void Enter(Node& node, float normalizedTime, float fade);
  bool Advance(float seconds);

  // Behind pointers, so that a clone makes its own.
  std::vector<std::unique_ptr<Node>> nodes_;
  std::unique_ptr<Run> run_ = std::make_unique<Run>();
};
