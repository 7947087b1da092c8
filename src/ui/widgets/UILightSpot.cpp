/*
 * Builds a ring of lamps from one template child and moves the lit ones along it by a repeating
 * timer. `Start` makes the lamps before it may start the timer, because a step works on the two
 * lists filled there. Equal indexes in the two lists belong to the same lamp.
 */
#include "ui/widgets/UILightSpot.h"

#include "engine/content/Template.h"
#include "ui/widgets/ChaserLights.h"

namespace {

struct Stretch {
  int lamps;
  Vec2 step;
};

const Vec3 kFirstLamp{-452, -3, 0};
// With the first lamp this gives 1 + 13 + 1 + 1 + 13 + 1 = 30 places. Thirteen steps of 69.77 lead
// from x = -452 to 455.01.
const Stretch kWayRound[] = {{13, {69.77f, 0}}, {1, {2, -40}}, {1, {-2, -44}}, {13, {-69.77f, 0}}, {1, {-2, 44}}};

}  // namespace

std::vector<Vec3> UILightSpot::GetLightPos() const {
  std::vector<Vec3> places{kFirstLamp};
  for (const auto& [lamps, step] : kWayRound) {
    for (int i = 0; i < lamps; ++i) places.push_back(places.back() + Vec3(step, 0));
  }
  return places;
}

void UILightSpot::Start() {
  MakeLamps();
  if (isTest) startRun();
}

void UILightSpot::MakeLamps() {
  const Ref<GameObject> model = gameObject->Find("light");
  if (!model) return;
  // The copies are switched on again below, so just the template stays hidden.
  model->SetActive(false);
  for (int number = 1; const Vec3& place : GetLightPos()) {
    const Ref<GameObject> lamp = Clone(*model, model->Parent());
    lamp->name = fmt::format("light_{}", number++);
    lamp->SetActive(true);
    lamp->SetLocalPosition(place);
    lamp->SetLocalScale(Vec3(1));
    const Ref<GameObject> lit = lamp->Find(light_spr_name);
    const Ref<GameObject> dark = lamp->Find(dark_spr_name);
    if (!lit || !dark) return;
    m_lisLightObj.push_back(lit);
    m_lisDarkObj.push_back(dark);
  }
}

void UILightSpot::startRun() {
  if (run_time <= 0) return;
  // Drops an earlier timer, so a second call starts afresh with the present `run_time`.
  stopRun();
  Repeat(&UILightSpot::RaceLamp, chaser_lights::kFirstStepSeconds, run_time);
}

void UILightSpot::stopRun() { CancelLater(&UILightSpot::RaceLamp); }

void UILightSpot::RaceLamp() {
  if (!gameObject->ActiveSelf()) return stopRun();
  chaser_lights::Advance(m_lisLightObj, m_lisDarkObj, space_num, m_iIndex);
}
