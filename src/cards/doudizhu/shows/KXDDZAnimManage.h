#pragma once

// How long the table's animations take, in seconds. The trains and the rocket have outgrown their figures here.
struct KXDDZAnimManage {
  static constexpr float BASECARD_TO_TOP_TIME = 1;
  static constexpr float EFF_SEQUENCE_TIME = 1.3f;
  static constexpr float EFF_PAIR_SEQUENCE_TIME = 1.3f;
  static constexpr float EFF_ROCKET_MOVE_TIME = 1.5f;
  static constexpr float EFF_PLANE_MOVE_TIME = 1.5f;
  static constexpr float EFF_CAR_MOVE_TIME = 1.5f;
  static constexpr float EFF_BOOM_MOVE_TIME = 0.35f;
  static constexpr float EFF_SUPERBOOM_MOVE_TIME = 1;
  static constexpr float EFF_TWOTIMES_MOVE_TIME = 0.83f;
  static constexpr float EFF_FOURTIMES_MOVE_TIME = 1.5f;
  static constexpr float ANIM_TASKPANEL_TIME = 0.58f;
  static constexpr float TASKPANEL_STAY_TIME = 1.5f;
  static constexpr float ANIM_BESTAWARD_TIME = 0.38f;
  static constexpr float BESTAWARD_STAY_TIME = 1.5f;
  static constexpr float ANIM_RUBY_TIME = 1.85f;
};
