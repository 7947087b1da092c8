/*
 * Switches the lobby's backdrop between its bright and dimmed pictures. Start() finds both by name
 * and leaves the dimmed one off, so it must run before PlayDimBg().
 */
#include "lobby/panels/ZQ_LbBgPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr Vec3 kOddScreenScale{1.3f, 1.3f, 0};  // covers wide screens and tablets

}  // namespace

void ZQ_LbBgPanel::Start() {
  REPLACEABLE(this);
  // A repeated Start() must not switch off a dimmed picture that is in use.
  if (bInit) return;
  bInit = true;
  BasePanel::Start();
  mask->SetAlpha(0);
  bg_lobby = gameObject->FindDeep("vemo_bg0");
  bg_dim = gameObject->FindDeep("vemo_bg1");
  if (ZQ_GlobalData::needChangeBg() || ZQ_GlobalData::IsIPad()) {
    bg_lobby->SetLocalScale(kOddScreenScale);
    bg_dim->SetLocalScale(kOddScreenScale);
  }
  bg_dim->SetActive(false);
}

// Replays the transition clip and keeps exactly one of the two pictures active.
void ZQ_LbBgPanel::PlayDimBg(bool dim) {
  REPLACEABLE(this, dim);
  gameObject->Get<ClipPlayer>()->Replay("eff_LbBg_cx");
  bg_dim->SetActive(dim);
  bg_lobby->SetActive(!dim);
}

void ZQ_LbBgPanel::ShowPanel(bool show) {
  REPLACEABLE(this, show);
  SetVisible(show);
}
