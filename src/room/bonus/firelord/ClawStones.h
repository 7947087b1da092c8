#pragma once

#include <map>
#include <vector>

#include "engine/scene/GameObject.h"

// What a stone turns out to hold. A row of `ZQ_GrabAwardProfiles` stands for each.
enum StoneType { stone, smallGold, middleGold, crystal, bigGold, diamond };

// One stone of the fire lord's crater.
class Stone : public Object {
 public:
  static constexpr float stoneRandomX = 5;  // half the width of the field
  static constexpr float stoneRandomZ = 1.5f;

  Ref<GameObject> stoneObj;
  Ref<GameObject> parent;  // while it rests
  Vec3 startPos{0};
  Ref<GameObject> stone_contain;  // its looks
  Ref<GameObject> showStone;      // the one at rest
  Ref<GameObject> eff_bomb;
  int m_iShowType = 0;
  int m_iType = 0;   // what it turns into
  float rotate = 0;  // the claw's angle right above it
  bool isGrab = false;

  explicit Stone(GameObject& object);
  void Rest(float widestAngle);
  // Shows a diamond from the start.
  void ShowDiamond();
  void ChangeType();
  void HideAndReturn();

 private:
  Ref<GameObject> Look(int type) const;
};

// The stones that the claw can reach, by the kind of their objects.
class StoneField {
 public:
  Ref<GameObject> m_objStoneContain;
  std::map<int, std::vector<std::shared_ptr<Stone>>> AllStones;

  void Fill(GameObject& contain, float widestAngle);
  // Takes the leftmost within reach that may hold `type`, or else makes one below the claw.
  std::shared_ptr<Stone> Choose(int kind, int type, float angle, float widestAngle);

 private:
  std::shared_ptr<Stone> Make(int kind, int type, float angle, float widestAngle);
};
