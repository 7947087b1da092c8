/*
 * Steps a graph of states, each with its own ClipState, once per animation update. Play and
 * CrossFade only leave requests; the update enters what was asked for, advances and samples the
 * current state, tells the listeners, and then takes at most one transition. Listeners may call
 * back in at each of these points and may even deactivate the object, which clears the whole run
 * state, so `current` is tested again after they have been called.
 */
#include "engine/motion/clips/StateAnimator.h"

#include <zlib.h>

#include "engine/core/Clock.h"

int StateAnimator::Hash(std::string_view name) {
  // The CRC-32 of the name's bytes; as an int it is negative when the top bit is set.
  return crc32(0, reinterpret_cast<const Bytef*>(name.data()), name.size());
}

void StateAnimator::Play(std::string_view state) {
  if (run_->current && run_->current->state.name == state) {
    run_->requested = nullptr;
  } else {
    Play(state, 0);
  }
}

void StateAnimator::Play(std::string_view state, float normalizedTime) {
  Node* node = FindNode(state);
  if (!node) return Log::Warning("{} has no animator state {}", Name(), state);
  run_->requested = node;
  run_->requestedTime = normalizedTime;
  // A later Play overrides a fade asked for before it, whereas CrossFade leaves `requested` alone,
  // so that the update can enter both in turn.
  run_->fadingIn = nullptr;
}

void StateAnimator::CrossFade(std::string_view state, float seconds) {
  run_->fadingIn = FindNode(state);
  run_->requestedFade = seconds;
  if (!run_->fadingIn) Log::Warning("{} has no animator state {}", Name(), state);
}

bool StateAnimator::HasState(std::string_view state) { return FindNode(state) != nullptr; }

int StateAnimator::GetInteger(const std::string& parameter) const {
  const auto found = run_->integers.find(parameter);
  return found == run_->integers.end() ? 0 : found->second;
}

AnimatorStateInfo StateAnimator::Current() const {
  const Node* node = run_->current;
  if (!node) return {};
  // A clip of length 2 lasts 4 at speed 0.5 and 1 at speed -2. Speed 0 counts as 1 here, to avoid
  // dividing by it.
  const float pace = node->state.speed != 0 ? std::abs(node->state.speed) : 1;
  return {node->state.name, node->state.tag, Hash(node->state.name), node->clip->NormalizedTime(),
          node->clip->Length() / pace};
}

std::shared_ptr<Clip> StateAnimator::NextClip() const { return run_->next ? run_->next->clip->GetClip() : nullptr; }

float StateAnimator::ClipLength(std::string_view clip) const {
  const std::shared_ptr<Clip> found = FindClip(clips, clip);
  return found ? found->Length() : 0;
}

void StateAnimator::OnDisable() {
  // Assigned in place, so triggers, integers and requests go too, while the nodes stay.
  if (!gameObject->ActiveInHierarchy()) *run_ = {};
}

StateAnimator::Node* StateAnimator::FindNode(std::string_view state) {
  MakeNodes();
  for (const auto& node : nodes_) {
    if (node->state.name == state) return node.get();
  }
  return nullptr;
}

void StateAnimator::MakeNodes() {
  // Nodes are made at first need and then kept, so the pointers to them in `run_` stay valid.
  // Clips or states added afterwards get no node.
  if (!nodes_.empty()) return;
  std::set<const Clip*> used;
  const auto add = [&](const AnimatorState& state) {
    std::shared_ptr<Clip> clip = FindClip(clips, state.clip.empty() ? state.name : state.clip);
    used.insert(clip.get());
    // An empty clip stands in for one that isn't found, so a node's state is never null.
    auto playing = std::make_unique<ClipState>(state.name, clip ? clip : std::make_shared<Clip>(), *gameObject);
    playing->speed = state.speed;
    nodes_.push_back(std::make_unique<Node>(Node{state, std::move(playing)}));
  };
  for (const AnimatorState& state : states) add(state);
  for (const std::shared_ptr<Clip>& clip : clips) {
    // With clips "breathe" and "run" and a state "Idle" that uses "breathe", the nodes are "Idle"
    // and "run".
    if (clip && !used.contains(clip.get())) add({clip->name});
  }
}

void StateAnimator::AnimationUpdate() {
  if (run_->requested) {
    Enter(*std::exchange(run_->requested, nullptr), run_->requestedTime, 0);
  } else if (!run_->current) {
    if (Node* first = FirstNode()) Enter(*first, 0, 0);
  }
  if (run_->fadingIn) Enter(*std::exchange(run_->fadingIn, nullptr), 0, run_->requestedFade);
  // Any listener may deactivate the object, which forgets the state.
  if (!run_->current) return;
  const bool passEnded = Advance(Clock::Delta() * speed);
  if (run_->current && !stateUpdated.Empty()) stateUpdated(Current());
  // A request made by a listener goes before transitions, which would otherwise use up a trigger
  // for a state that is left at once.
  if (run_->current && !run_->requested) FollowTransitions(passEnded);
}

StateAnimator::Node* StateAnimator::FirstNode() {
  MakeNodes();
  for (const AnimatorTransition& entry : entries) {
    // The state is looked up first, so that an entry leading nowhere uses up no trigger.
    if (HasState(entry.to) && TakeIfMet(entry)) return FindNode(entry.to);
  }
  return nodes_.empty() ? nullptr : nodes_.front().get();
}

// Tells whether a pass of the clip has ended.
bool StateAnimator::Advance(float seconds) {
  ClipState& clip = *run_->current->clip;
  const float passesBefore = std::floor(clip.NormalizedTime());
  const bool goesOn = clip.Advance(seconds);
  const bool passEnded = !goesOn || std::floor(clip.NormalizedTime()) != passesBefore;
  run_->fadeTime += seconds;
  // Also ends a fade of length 0, so that the division below never meets one.
  if (run_->fadeTime >= run_->fadeLength) run_->fadingOut = nullptr;
  if (Node* old = run_->fadingOut) {
    old->clip->Advance(seconds);
    old->clip->Sample();
  }
  // The old state was sampled in full just before, and the new one goes over it by its share: 0.1
  // seconds into a fade of 0.4 it weighs 0.25.
  clip.Sample(run_->fadingOut ? run_->fadeTime / run_->fadeLength : 1);
  clip.SendEvents();
  return passEnded;
}

void StateAnimator::FollowTransitions(bool passEnded) {
  const AnimatorState& state = run_->current->state;
  for (const AnimatorTransition& transition : transitions) {
    // With an empty `from`, a transition to "hurt" is passed over while in "hurt", and its trigger
    // stays set for later.
    const bool leadsAway = transition.from.empty() ? transition.to != state.name
                                                   : transition.from == state.name || transition.from == state.tag;
    const bool waitsForEnd = transition.atEnd || (transition.trigger.empty() && transition.integers.empty());
    if (!leadsAway || (waitsForEnd && !passEnded)) continue;
    Node* next = FindNode(transition.to);
    if (next && TakeIfMet(transition)) return Enter(*next, 0, transition.fade);
  }
}

// Uses its trigger up.
bool StateAnimator::TakeIfMet(const AnimatorTransition& transition) {
  // Integers are checked before the trigger is erased, so a failed condition doesn't cost the
  // trigger. A parameter that was never set counts as 0.
  for (const auto& [parameter, value] : transition.integers) {
    if (GetInteger(parameter) != value) return false;
  }
  return transition.trigger.empty() || run_->triggers.erase(transition.trigger) > 0;
}

void StateAnimator::Enter(Node& node, float normalizedTime, float fade) {
  run_->next = &node;
  if (run_->current) stateExited(Current());
  // `next` is null here if a listener deactivated the object, and then nothing is entered.
  if (!std::exchange(run_->next, nullptr)) return;
  // A state can't fade into itself, as both sides would share one ClipState. Only one state fades
  // out at a time: entering C while A fades into B drops A.
  run_->fadingOut = run_->current != &node && fade > 0 ? run_->current : nullptr;
  run_->fadeLength = fade;
  run_->fadeTime = 0;
  run_->current = &node;
  node.clip->Rewind();
  // A state that runs backward starts from the far end: 0 becomes 1, and 0.25 becomes 0.75.
  node.clip->SetNormalizedTime(node.state.speed < 0 ? 1 - normalizedTime : normalizedTime);
  stateEntered(Current());
}
