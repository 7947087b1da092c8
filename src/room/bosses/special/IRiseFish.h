#pragma once

// A fish whose worth grows while it swims. Its score board shows the base bet that the server tells.
class IRiseFish {
 public:
  virtual ~IRiseFish() = default;
  virtual void SetBaseBetOfRiseFish(int bet) = 0;
};
