#include "cards/doudizhu/KXDDZ_GameAssetPath.h"

#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/rules/KXDDZ_CardManage.h"

using namespace KXDDZ;

namespace {

constexpr int kPassAction = 4;  // after the bids 0 to 3

std::string ActionVoice(int pos, int action) {
  return fmt::format("zvddz_act_{}_{}_ogg", Table().GetMusicPos(pos), action);
}

}  // namespace

// The voices run from the ace and the two up to the king, and then come the jokers.
std::string KXDDZ_GameAssetPath::GetSingleSoundPath(int pos, int cardId) {
  REPLACEABLE(pos, cardId);
  if (IsJoker(cardId)) return GetNonSingleSoundPath(pos, cardId - kBlackJoker + kBlackJokerCard);
  return GetNonSingleSoundPath(pos, cardId == kAce || cardId == kTwo ? cardId - kAce : cardId - 1);
}

std::string KXDDZ_GameAssetPath::GetNonSingleSoundPath(int pos, int index) {
  REPLACEABLE(pos, index);
  return fmt::format("zvddz_card_{}_{}_ogg", Table().GetMusicPos(pos), index);
}

std::string KXDDZ_GameAssetPath::BidVoice(int pos, int points) { return ActionVoice(pos, points); }

std::string KXDDZ_GameAssetPath::PassVoice(int pos) { return ActionVoice(pos, kPassAction); }
