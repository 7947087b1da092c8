/*
 * Declares the static functions through which scripts start, join and stop animations. The tweens
 * are handed back to the caller, who can append them to a sequence or kill them, while DOCurve
 * hands back the component that runs the path. To build a sequence, make it with CreateSequence,
 * whose handler reports for the whole, create the parts with `asSequence` set so that they bring
 * no handler, and join them with SeAppendTw.
 */
#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/lua/LuaTable.h"
#include "engine/motion/Tweens.h"

// These types appear here only in references and in a returned Ref, so declarations are enough;
// the .cpp includes the full types.
class CustomTweenCurve;
class Renderer;

// Ready-made animations for scripts. All but `DOCurve` and the sequences ignore the time scale. At the end
// `completeHander(what was animated, param)` is called, unless the tween is made `asSequence`, to be appended to one.
class ValueTweenTools {
 public:
  // Defaults can only be left off from the end: a call that wants just a delay still has to spell
  // out everything from `completeHander` to `asSequence`.
  static Tween DOLocalMove(GameObject& go, Vec3 endValue, float time, LuaFunction completeHander = {}, Value param = {},
                           Ease easeType = Ease::Linear, int loop = 1, LoopType loopType = LoopType::Restart,
                           bool asSequence = false, float delay = 0);
  static Tween DOMove(GameObject& go, Vec3 endValue, float time, LuaFunction completeHander = {}, Value param = {},
                      Ease easeType = Ease::Linear, int loop = 1, LoopType loopType = LoopType::Restart,
                      bool asSequence = false, float delay = 0);
  static Tween DOScale(GameObject& go, Vec3 endValue, float time, LuaFunction completeHander = {}, Value param = {},
                       Ease easeType = Ease::Linear, int loop = 1, LoopType loopType = LoopType::Restart,
                       bool asSequence = false, float delay = 0);
  // `rotateMode` comes last, so the arguments before it keep the same order as in the move and
  // scale tweens.
  static Tween DORotation(GameObject& go, Vec3 endValue, float time, LuaFunction completeHander = {}, Value param = {},
                          Ease easeType = Ease::Linear, int loop = 1, LoopType loopType = LoopType::Restart,
                          bool asSequence = false, float delay = 0, RotateMode rotateMode = RotateMode::Fast);
  // Takes no ease or loop arguments; `strength` and `vibrato` stand in their place, so argument
  // lists can't be carried over from DOMove.
  static Tween DOShakePosition(GameObject& go, float time, LuaFunction completeHander = {}, Value param = {},
                               float strength = 1, int vibrato = 10, bool asSequence = false, float delay = 0);
  static Tween DOSpriteFade(Renderer& spr, float endValue, float time, LuaFunction completeHander = {},
                            Value param = {}, bool asSequence = false, float delay = 0);
  static Tween DOColor(std::shared_ptr<Material> mat, Color endValue, float time, LuaFunction completeHander = {},
                       Value param = {}, bool asSequence = false, float delay = 0);

  // `onUpdate(value, 0)` on the way, and `onUpdate(to, 1)` at the end.
  static Tween Tof(float fFrom, float fTo, float fDuration, LuaFunction onUpdate, Ease easeType = Ease::Linear);
  // Steps through whole numbers: from 0 to 3, the last call is `onUpdate(3, 1)`.
  static Tween Toi(int iFrom, int iTo, float fDuration, LuaFunction onUpdate, Ease easeType = Ease::Linear);

  static Ref<CustomTweenCurve> DOCurve(GameObject& go, Vec3 beginPos, Vec3 controlPos1, Vec3 controlPos2, Vec3 endPos,
                                       float time, int type, int posType, LuaFunction completeHander = {},
                                       Value param = {}, float delay = 0, Ease easeType = Ease::Linear,
                                       bool isNotImmediate = false, std::shared_ptr<Curve> curve = nullptr);
  // Null when a list isn't `count` long.
  static std::shared_ptr<Curve> CreateAnimationCurve(int count, const std::vector<float>& times,
                                                     const std::vector<float>& values,
                                                     const std::optional<std::vector<float>>& inTangents = {},
                                                     const std::optional<std::vector<float>>& outTangents = {});

  // The handler gets `obj` first and `param` second, the reverse of their order here:
  // `CreateSequence(h, 5, panel)` ends in `h(panel, 5)`.
  static Tween CreateSequence(LuaFunction completeHander = {}, Value param = {}, Value obj = {});
  static void SeAppendTw(Tween se, Tween tw) { se.Append(tw); }
  // An empty optional is replaced by a default-made Tween, so a caller that holds no tween needs
  // no check of its own.
  static void KillTweener(std::optional<Tween> tw) { tw.value_or(Tween()).Kill(); }
};
