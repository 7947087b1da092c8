#pragma once

// A special fish's show, which waits for its turn in a queue of `ZQ_UIMediator`.
class ZQ_SpeFishPanel {
 public:
  virtual ~ZQ_SpeFishPanel() = default;

  // Starts the next show unless one is running. False when there is nothing left to show.
  virtual bool CheckShowPanel() = 0;
};
