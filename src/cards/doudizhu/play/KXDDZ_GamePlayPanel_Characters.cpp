// The two other players, who idle, smile and cry.

#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/SkeletonPlayer.h"

using namespace KXDDZ;

namespace {

// In the order of `KXDDZAnimType`.
constexpr std::array kAnimationNames = {"None",        "cry",   "normal",   "normal_1",
                                        "normal_stop", "smile", "surprise", "surprised"};

// A type without a name in the table makes at throw, so the enum and the table have to grow
// together.
const char* NameOf(KXDDZAnimType type) { return kAnimationNames.at(static_cast<size_t>(type)); }

}  // namespace

void KXDDZ_GamePlayPanel::InitCharacters() {
  richman = gameObject->FindDeep("richman");
  richwoman = gameObject->FindDeep("richwoman");
  richmanAnimation = richman->Get<SkeletonPlayer>();
  richwomanAnimation = richwoman->Get<SkeletonPlayer>();
  // InitCharacters must run once only, as a second run would add both handlers again.
  richmanAnimation->completed.Add({this, &KXDDZ_GamePlayPanel::SkeletonManCompleteEvent});
  richwomanAnimation->completed.Add({this, &KXDDZ_GamePlayPanel::SkeletonWomanCompleteEvent});
}

void KXDDZ_GamePlayPanel::SetModelVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  manbg->SetVisible(bVisible);
  womanbg->SetVisible(bVisible);
  // Hiding switches off only the two backgrounds' widgets and leaves the animations as they are;
  // showing starts them from the beginning.
  if (bVisible) ToFirstAction();
}

void KXDDZ_GamePlayPanel::ToFirstAction() {
  REPLACEABLE(this);
  PlayOthAction(kLeftPos, KXDDZAnimType::normal, true);
  PlayOthAction(kRightPos, KXDDZAnimType::normal, true);
  // JudgeAndSetAnimOnEnd clears this flag, and without setting it again the characters would
  // repeat one idle animation through the next game.
  bChange = true;
}

void KXDDZ_GamePlayPanel::PlayOthAction(int role, KXDDZAnimType setType, bool bLoop) {
  REPLACEABLE(this, role, setType, bLoop);
  SkeletonPlayer& character = role == kLeftPos ? *richwomanAnimation : *richmanAnimation;
  // Goes back to the setup pose first, so nothing that the last animation changed and the new one
  // doesn't touch is left over. With None the track is emptied and the character stays in that
  // pose. Any role but kLeftPos means the man.
  character.SetToSetupPose();
  if (setType == KXDDZAnimType::None) return character.ClearTrack(0);
  character.SetAnimation(0, NameOf(setType), bLoop);
}

std::string KXDDZ_GamePlayPanel::RandomIdleAction(SkeletonPlayer& animation) {
  REPLACEABLE(this, animation);
  // Each of the two idle animations has about an even chance.
  return NameOf(Random::Range(0, 1000) < 500 ? KXDDZAnimType::normal : KXDDZAnimType::normal_1);
}

void KXDDZ_GamePlayPanel::GoOnIdling(SkeletonPlayer& character) {
  // With the flag cleared, the smile or the cry of the end goes on looping instead of giving way
  // to an idle animation.
  if (!bChange) return;
  character.SetAnimation(0, NameOf(KXDDZAnimType::normal_stop), true);
  character.SetAnimation(0, RandomIdleAction(character), true);
}

void KXDDZ_GamePlayPanel::SkeletonManCompleteEvent(const std::string& entry) {
  REPLACEABLE(this, entry);
  GoOnIdling(*richmanAnimation);
}

void KXDDZ_GamePlayPanel::SkeletonWomanCompleteEvent(const std::string& entry) {
  REPLACEABLE(this, entry);
  GoOnIdling(*richwomanAnimation);
}

void KXDDZ_GamePlayPanel::SkeletonNull(const std::string& entry) { REPLACEABLE(this, entry); }

// Whoever is on the winning side smiles.
void KXDDZ_GamePlayPanel::JudgeAndSetAnimOnEnd() {
  REPLACEABLE(this);
  bChange = false;
  const KXDDZ_GameTableItem& table = Table();
  const bool hasLandlord = table.iLandlordPos != kNoPos;
  for (const int pos : {kLeftPos, kRightPos}) {
    // A partner is a seat that plays with the player against the landlord. If the left seat is the
    // landlord, the right one is the partner: on a win the right smiles and the left cries, on a
    // loss the other way round. If the player is the landlord there is no partner, and both smile
    // when the player loses.
    const bool isPartner = hasLandlord && table.iLandlordPos != kOwnPos && table.iLandlordPos != pos;
    const KXDDZAnimType mood = isPartner == table.bPlayerWin ? KXDDZAnimType::smile : KXDDZAnimType::cry;
    // A win in a game without a landlord has no sides, so both characters just stand still.
    PlayOthAction(pos, table.bPlayerWin && !hasLandlord ? KXDDZAnimType::None : mood, true);
  }
}
