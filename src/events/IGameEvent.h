#pragma once

// The base of the payloads that all listeners share and that timeline markers can raise by name. Other payloads are
// plain records.
class IGameEvent {
 public:
  virtual ~IGameEvent() = default;
};
