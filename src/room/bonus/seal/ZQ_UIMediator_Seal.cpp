/*
 * Ties the circus seal's fish type to a handler that hands each kill to the seal panel under the
 * centre anchor.
 */
#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/seal/ZQ_CircusSealPanel.h"

namespace {

const BonusGames kGame = {{FishTypes::g_iCircusSeal, &ZQ_UIMediator::HandleCircusSealPanelNotices}};

}  // namespace

// Each call hides the panel, unless a game is running.
Ref<ZQ_CircusSealPanel> ZQ_UIMediator::CircusSealPanel() {
  REPLACEABLE(this);
  const Ref<ZQ_CircusSealPanel> panel = Lazy<ZQ_CircusSealPanel>(m_centerAnchor);
  // A kill may arrive during a game, and fetching the panel for it must not hide what is playing.
  if (panel && !panel->mIsPanelRunning) panel->Hide();
  return panel;
}

void ZQ_UIMediator::HandleCircusSealPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  hand_over::ToPanel(*this, info, &ZQ_UIMediator::CircusSealPanel);
}
