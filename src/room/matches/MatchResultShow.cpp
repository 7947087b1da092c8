/*
 * Holds what the panels of match results share: finding their parts, laying out rank and prize,
 * wording amounts and playing the motions. StartShow has to run before ShowRank, which uses the
 * parts it finds.
 */
#include "room/matches/MatchResultShow.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "ui/kit/PropSlots.h"

namespace {

constexpr float kContentY = -39;

}  // namespace

void MatchResultShow::StartShow() {
  BasePanel::Start();
  scoreContent = gameObject->FindDeep("scoreContent");
  m_aniPanel = gameObject->FindDeep("BG_all")->Get<ClipPlayer>();
  rankPart_ = cur_rank_lab->gameObject->Parent();
  awardPart_ = award_describe_lab->gameObject->Parent()->Parent();
  BasePanel::Hide();
}

void MatchResultShow::ShowRank(int rank, float contentX, const std::string& award, const std::string& picture) {
  const bool hasWon = !award.empty();
  line->SetVisible(hasWon);
  // Without a prize the points move to the middle, at 0, as nothing stands beside them.
  scoreContent->SetLocalPosition({hasWon ? contentX : 0, kContentY, 0});
  rankPart_->SetActive(hasWon);
  gun_award->SetVisible(hasWon);
  award_describe_lab->SetVisible(hasWon);
  if (!hasWon) return;
  cur_rank_lab->SetText(rank);
  award_describe_lab->SetText(award);
  ShowPropPicture(*gun_award, picture);
}

std::string MatchResultShow::AmountOf(int propId, const std::string& describe) {
  // Only gold whose description is a plain number is reformatted; other text is returned
  // unchanged.
  const auto gold = propId == ZQ_PropManage::g_iVoskPoint ? str::TryParse<int64_t>(describe) : std::nullopt;
  return gold ? ZQ_PropManage::getItemNumText(propId, *gold, false, true, true) : describe;
}

int MatchResultShow::CountStep(int points) {
  constexpr int kSteps = 200;
  // 1000 points give steps of 5. Below 200 the division yields 0, which is raised to 1 so that a
  // count still advances.
  return std::max(points / kSteps, 1);
}

void MatchResultShow::Reveal(GameObject& part) {
  part.SetActive(true);
  PlaySound("matchresult");
}

void MatchResultShow::PlayEntrance() { m_aniPanel->Replay("ZQ_BSCJ_2"); }
void MatchResultShow::PlayExit() { m_aniPanel->Replay("ZQ_UI_xiaoshi"); }
