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

// The same table in the form (start, end, value), under the names that scripts know.
class Easing {
 public:
  static float linear(float start, float end, float value);
  // Between two angles, the short way round.
  static float clerp(float start, float end, float value);
  static float spring(float start, float end, float value);
  static float easeInQuad(float start, float end, float value);
  static float easeOutQuad(float start, float end, float value);
  static float easeInOutQuad(float start, float end, float value);
  static float easeInCubic(float start, float end, float value);
  static float easeOutCubic(float start, float end, float value);
  static float easeInOutCubic(float start, float end, float value);
  static float easeInQuart(float start, float end, float value);
  static float easeOutQuart(float start, float end, float value);
  static float easeInOutQuart(float start, float end, float value);
  static float easeInQuint(float start, float end, float value);
  static float easeOutQuint(float start, float end, float value);
  static float easeInOutQuint(float start, float end, float value);
  static float easeInSine(float start, float end, float value);
  static float easeOutSine(float start, float end, float value);
  static float easeInOutSine(float start, float end, float value);
  static float easeInExpo(float start, float end, float value);
  static float easeOutExpo(float start, float end, float value);
  static float easeInOutExpo(float start, float end, float value);
  static float easeInCirc(float start, float end, float value);
  static float easeOutCirc(float start, float end, float value);
  static float easeInOutCirc(float start, float end, float value);
  static float easeInBack(float start, float end, float value);
  static float easeOutBack(float start, float end, float value);
  static float easeInOutBack(float start, float end, float value);
  static float bounce(float start, float end, float value);
  static float elastic(float start, float end, float value);
  // A swing about 0 that dies away.
  static float punch(float amplitude, float value);
};
