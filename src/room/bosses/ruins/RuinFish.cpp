/*
 * Gives a dying boss a second body, which takes the place of the first at a set step and then
 * fades or dissolves. SetFishInfo finds that body's renderer and hides it, and HandleDead fixes
 * how long some deaths last. DeadUpdate then picks the effect by type from m_iCurDeadTime. The
 * ghost and the guard get no second body here, so code that touches m_deadrender has to allow for
 * null.
 */
#include "room/bosses/ruins/RuinFish.h"

#include "data/FishMetaInfo.h"
#include "engine/draw/Renderer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

constexpr int kCrow = 704, kCow = 705, kBat = 708, kGoldenBird = 730, kFoxLady = 731, kGhost = 769, kGuard = 770,
              kGaruda = 783;

const FishMetaInfo kFishTypes(std::type_identity<ZQ_RuinSpecialEffFish>(),
                              {kCrow, kCow, kBat, kGoldenBird, kFoxLady, kGhost, kGuard, kGaruda});

constexpr int kUsualRate = 30;
constexpr int kRateOfGhost = 10;

constexpr int kWithoutSecondBody[] = {kGhost, kGuard};
constexpr int kWithLongDeath[] = {kCrow, kCow, kGoldenBird, kGaruda};
constexpr int kLongerBy = 40;  // steps, after the clip at half its speed

constexpr int kGhostVanishes = 28;
constexpr float kDissolvesEachStep = 0.025f;

bool Lists(const auto& types, int type) { return std::ranges::count(types, type) > 0; }

}  // namespace

bool ZQ_RuinSpecialEffFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_StandbyEffFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_iShowStandbyRate = m_iFishType == kGhost ? kRateOfGhost : kUsualRate;
  if (!Lists(kWithoutSecondBody, m_iFishType)) {
    // For the crow this looks up "704/704_1" under the body.
    m_deadrender = m_pFishBodyInfo->Find<Renderer>(fmt::format("{0}/{0}_1", m_iFishType));
  }
  ShowRenderer(m_deadrender, false);
  ShowRenderer(m_fishRender, true);
  m_iStandbyCount = 0;
  return true;
}

void ZQ_RuinSpecialEffFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  if (Lists(kWithLongDeath, m_iFishType) && !m_iTotalDeadTimes.contains(m_iFishType)) {
    // The length is worked out once for a type and then kept. A clip of 1.5 seconds gives three
    // seconds' worth of steps, plus 40.
    m_iTotalDeadTimes[m_iFishType] =
        ToInt(2 * Animations().GetAnimTime(*this, "dead0") * kRoomStepsASecond) + kLongerBy;
  }
  ZQ_StandbyEffFish::HandleDead(bMan, iExtraMoney);
  if (m_iFishType != kBat || !m_deadrender) return;
  // DeadUpdate leaves this value as high as 1, so it goes back to 0 before the body shows.
  m_deadrender->OwnMaterial()->SetFloat("_dissolve", 0);
  ShowSecondBody();
}

void ZQ_RuinSpecialEffFish::NormalUpdate() {
  REPLACEABLE(this);
  HoldAndCatchUp(m_bSwim, m_iStandbyCount, {this, [this] { ZQ_StandbyEffFish::NormalUpdate(); }},
                 {this, &ZQ_RuinSpecialEffFish::animationUpdate});
}

void ZQ_RuinSpecialEffFish::DeadUpdate() {
  REPLACEABLE(this);
  ZQ_StandbyEffFish::DeadUpdate();
  switch (m_iFishType) {
    case kCrow:
    case kGaruda:
      // The end and the speed belong together: from 32 to 52 are 20 steps, and 20 * 0.05 = 1, so
      // the body is just gone at the last step. The cow's 50 * 0.02 and the golden bird's 4 * 0.25
      // work out the same way.
      return CheckMatAlphaDisappear(32, 32, 52, 0.05f);
    case kCow:
      return CheckMatAlphaDisappear(44, 44, 94, 0.02f);
    case kGoldenBird:
      return CheckMatAlphaDisappear(28, 28, 32, 0.25f);
    case kFoxLady:
      return CheckMatAlphaDisappear(38, 38, 58, 0.05f);
    case kBat:
      if (m_deadrender) {
        // Step 10 gives 0.25, and from step 40 on the value stays at 1.
        m_deadrender->OwnMaterial()->SetFloat("_dissolve", std::min(m_iCurDeadTime * kDissolvesEachStep, 1.f));
      }
      return;
    case kGhost:
      if (m_iCurDeadTime == kGhostVanishes) ShowRenderer(m_fishRender, false);
  }
}

bool ZQ_RuinSpecialEffFish::GetIfNeedDeadScaleEff() {
  REPLACEABLE(this);
  return false;
}

void ZQ_RuinSpecialEffFish::CheckMatAlphaDisappear(int iChangeStep, int iStartStep, int iEndStep, float fChangeSpeed) {
  REPLACEABLE(this, iChangeStep, iStartStep, iEndStep, fChangeSpeed);
  if (!m_deadrender) return;
  // The swap hangs on this one step, which must not lie after the fade's start, or the first steps
  // of the fade would go unseen.
  if (m_iCurDeadTime == iChangeStep) {
    m_deadrender->OwnMaterial()->SetColor("_Color", Color());
    ShowSecondBody();
  }
  // Outside the window the material is left alone, so the opacity of the last step stays. The crow
  // at step 42 has 1 - 10 * 0.05 = 0.5.
  if (m_iCurDeadTime <= iStartStep || m_iCurDeadTime > iEndStep) return;
  const float opacity = std::max(1 - (m_iCurDeadTime - iStartStep) * fChangeSpeed, 0.f);
  m_deadrender->OwnMaterial()->SetColor("_Color", {1, 1, 1, opacity});
}

// Callers check m_deadrender first. Both renderers change in one call, so the two bodies are not
// shown together.
void ZQ_RuinSpecialEffFish::ShowSecondBody() {
  m_deadrender->SetVisible(true);
  ShowRenderer(m_fishRender, false);
}
