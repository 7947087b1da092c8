// The tweens that don't go straight: jumps, paths, punches and shakes.

#include "engine/core/Random.h"
#include "engine/motion/Bezier.h"
#include "engine/motion/TweenState.h"

void tween_kind::Swing(TweenState& state, Vec3 offset) {
  // A difference from `written` means something else moved the value, which then becomes the new
  // base. After writing 3 on a base of 0, finding 10 makes an offset of 2 write 12; finding 3
  // makes it write 2.
  if (const Vec4 now = state.kind->read(state); now != state.written) state.from = now;
  state.written = state.from + Vec4(offset, 0);
  state.kind->write(state, state.written);
}

namespace {

using namespace tween_kind;

constexpr int kMostSwings = 10'000;

void ShowJump(TweenState& state, float progress) {
  // `fract` splits the way into `count` hops and is 0 at progress 1, so the last one lands. With
  // two jumps, progress 0.25 is at full height and 0.5 is back down.
  const float hop = glm::fract(progress * state.count);
  const Vec3 position = Vec3(state.Between(progress)) + state.points[0] * (4 * hop * (1 - hop));
  state.object->SetLocalPosition(state.snapping ? glm::round(position) : position);
}

constexpr TweenKind kJump{.read = ReadPosition, .show = ShowJump};

void AddSample(TweenState& state, Vec3 place) {
  const Vec4 last = state.samples.empty() ? Vec4(place, 0) : state.samples.back();
  state.samples.emplace_back(place, last.w + glm::distance(Vec3(last), place));
}

void AddCurve(TweenState& state, Vec3 first, Vec3 second, Vec3 end) {
  // Copied, since adding samples may move the vector's memory. It is in the list already, so the
  // loop begins at 1.
  const Vec3 start = state.samples.back();
  const int count = std::max(state.path.resolution, 1);
  for (int i = 1; i <= count; ++i) AddSample(state, CubicBezier(float(i) / count, start, first, second, end));
}

void BeginPath(TweenState& state) {
  std::vector<Vec3>& points = state.points;
  const Vec3 start = ReadPlace(state);
  for (Vec3& point : points) point += state.relative ? start : Vec3(0);
  // Bezier points come in threes after the start, so the start goes in even where the first
  // control point equals it; the other types avoid a doubled point.
  if (state.path.type == PathType::Bezier || points.empty() || points[0] != start) points.insert(points.begin(), start);
  const int last = points.size() - 1;
  // A sixth of the way between the neighbours, clamped at the ends: for 0, 10 and 40 the handle at
  // 10 is 40 / 6. Taken off before a point and added after it, it makes both curves meet in one
  // direction.
  const auto handleAt = [&](int i) { return (points[std::min(i + 1, last)] - points[std::max(i - 1, 0)]) / 6.f; };

  AddSample(state, start);
  for (int i = 1; i <= last; ++i) {
    if (state.path.type == PathType::Smooth) {
      AddCurve(state, points[i - 1] + handleAt(i - 1), points[i] - handleAt(i), points[i]);
    } else if (state.path.type == PathType::Bezier && i + 2 <= last) {
      // Uses up two control points and an end in one go; one or two points left over are joined by
      // straight lines.
      AddCurve(state, points[i], points[i + 1], points[i + 2]);
      i += 2;
    } else {
      AddSample(state, points[i]);
    }
  }
}

void ShowPath(TweenState& state, float progress) {
  const std::vector<Vec4>& samples = state.samples;
  if (samples.size() < 2) return;
  const float way = progress * samples.back().w;
  // The first and last sample are kept out of the search, so `next[-1]` exists and a progress
  // beyond 1 carries on along the last piece.
  const auto next = std::partition_point(samples.begin() + 1, samples.end() - 1, [&](Vec4 at) { return at.w < way; });
  const Vec4 piece = *next - next[-1];
  // Measured back from `next`, which makes the end exact. With lengths 0, 10 and 40, progress 0.5
  // is a way of 20, two thirds of the last piece short of its end. A piece without length would
  // divide by zero.
  WritePlace(state, piece.w > 0 ? *next - piece * ((next->w - way) / piece.w) : *next);
  if (state.path.faceAhead && piece.w > 0) WriteRotation(state, LookRotation(piece));
}

constexpr TweenKind kPath{.begin = BeginPath, .show = ShowPath};

// The points are offsets, evenly spread over the time; the first and the last are zero.
void ShowSwings(TweenState& state, float progress) {
  const int pieces = state.points.size() - 1;
  const float at = Clamp01(progress) * pieces;
  // At progress 1 `at` equals `pieces`, so the last piece is kept and shown at its end, where the
  // offset is zero.
  const int piece = std::min(int(at), pieces - 1);
  Swing(state, Lerp(state.points[piece], state.points[piece + 1], Eased(Ease::OutQuad, at - piece)));
}

constexpr TweenKind kPositionSwings{ReadPosition, WritePosition, nullptr, ShowSwings};
constexpr TweenKind kScaleSwings{ReadScale, WriteScale, nullptr, ShowSwings};

// `offsetOf` gets the number of a swing and what is left of the strength by then.
template <class OffsetOf>
Tween StartSwings(const TweenKind& kind, GameObject& object, float seconds, int vibrato, OffsetOf offsetOf) {
  TweenState& state = TweenState::Start(kind, object, {}, seconds);
  // A vibrato of 10 over 1 second gives 10 pieces. At least 2 leave a point between the zeros, and
  // `fmax` and `fmin` also turn NaN and infinity into a number that fits an int.
  const int count = std::fmin(std::fmax(vibrato * state.duration, 2), kMostSwings);
  state.points.emplace_back(0);
  for (int i = 0; i < count - 1; ++i) state.points.push_back(offsetOf(i, 1 - float(i) / count));
  state.points.emplace_back(0);
  return state.Handle().SetEase(Ease::Linear);
}

Tween StartPunch(const TweenKind& kind, GameObject& object, Vec3 amount, float seconds, int vibrato, float elasticity) {
  // Even swings go out, odd ones back by the elastic share: with 10 pieces and an elasticity of
  // 0.5 the factors begin 1, -0.45, 0.8, -0.35.
  return StartSwings(kind, object, seconds, vibrato,
                     [&](int swing, float left) { return amount * (swing % 2 ? -left * Clamp01(elasticity) : left); });
}

}  // namespace

Tween Tweens::LocalJump(GameObject& object, Vec3 to, float height, int jumps, float seconds, bool snapping) {
  TweenState& state = TweenState::Start(kJump, object, to, seconds);
  state.points.push_back(kUp * height);
  state.count = std::max(jumps, 1);
  state.snapping = snapping;
  return state.Handle().SetEase(Ease::Linear);
}

Tween Tweens::Path(GameObject& object, const std::vector<Vec3>& points, float seconds, PathOptions options) {
  TweenState& state = TweenState::Start(kPath, object, {}, seconds);
  state.points = points;
  state.path = options;
  return state.Handle();
}

Tween Tweens::PunchPosition(GameObject& object, Vec3 amount, float seconds, int vibrato, float elasticity) {
  return StartPunch(kPositionSwings, object, amount, seconds, vibrato, elasticity);
}

Tween Tweens::PunchScale(GameObject& object, Vec3 amount, float seconds, int vibrato, float elasticity) {
  return StartPunch(kScaleSwings, object, amount, seconds, vibrato, elasticity);
}

Tween Tweens::ShakePosition(GameObject& object, Vec3 strength, float seconds, int vibrato, float randomness,
                            bool fadeOut) {
  float heading = Random::Range(0.f, 360.f);
  return StartSwings(kPositionSwings, object, seconds, vibrato, [&](int swing, float left) {
    // Half a turn plus a stray, so a randomness of 0 shakes back and forth on one line. The
    // heading carries over between swings; the reference to it holds because the offsets are made
    // before `StartSwings` returns.
    heading += 180 + Random::Range(-randomness, randomness);
    const Vec3 direction =
        FromEuler({0, Random::Range(-randomness, randomness), 0}) * FromEuler({0, 0, heading}) * kRight;
    // The product is per component, so an axis with strength 0 stays still.
    return strength * direction * (fadeOut ? left : 1);
  });
}
