#pragma once

// How progress is shaped over time. Scripts pass these as numbers. `Unset` stands for `OutQuad`.
enum class Ease {
  Unset,
  Linear,
  InSine,
  OutSine,
  InOutSine,
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InQuart,
  OutQuart,
  InOutQuart,
  InQuint,
  OutQuint,
  InOutQuint,
  InExpo,
  OutExpo,
  InOutExpo,
  InCirc,
  OutCirc,
  InOutCirc,
  InElastic,
  OutElastic,
  InOutElastic,
  InBack,
  OutBack,
  InOutBack,
  InBounce,
  OutBounce,
  InOutBounce,
  Spring,
};

// The shaped progress at `t`, which runs from 0 to 1. Only `Linear` and `Spring` clamp it. An unknown ease is linear.
float Eased(Ease ease, float t);

// The same table between any two numbers, under the names that scripts know.
class Easing {
 public:
  static float linear(float from, float to, float t);
  // Between two angles, the short way round.
  static float clerp(float from, float to, float t);
  static float spring(float from, float to, float t);
  static float easeInQuad(float from, float to, float t);
  static float easeOutQuad(float from, float to, float t);
  static float easeInOutQuad(float from, float to, float t);
  static float easeInCubic(float from, float to, float t);
  static float easeOutCubic(float from, float to, float t);
  static float easeInOutCubic(float from, float to, float t);
  static float easeInQuart(float from, float to, float t);
  static float easeOutQuart(float from, float to, float t);
  static float easeInOutQuart(float from, float to, float t);
  static float easeInQuint(float from, float to, float t);
  static float easeOutQuint(float from, float to, float t);
  static float easeInOutQuint(float from, float to, float t);
  static float easeInSine(float from, float to, float t);
  static float easeOutSine(float from, float to, float t);
  static float easeInOutSine(float from, float to, float t);
  static float easeInExpo(float from, float to, float t);
  static float easeOutExpo(float from, float to, float t);
  static float easeInOutExpo(float from, float to, float t);
  static float easeInCirc(float from, float to, float t);
  static float easeOutCirc(float from, float to, float t);
  static float easeInOutCirc(float from, float to, float t);
  static float easeInBack(float from, float to, float t);
  static float easeOutBack(float from, float to, float t);
  static float easeInOutBack(float from, float to, float t);
  static float bounce(float from, float to, float t);
  static float elastic(float from, float to, float t);
  // A swing about 0 that dies away.
  static float punch(float amplitude, float t);
};
