#pragma once

#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"

// What the files of `ZQ_OperationPanel` share.
namespace operation_bar {

using enum ZQ_SkillProfiles::ActiveSkill;
using Props = ZQ_PropManage;
using Global = ZQ_GlobalData;
using global_data::IsOneOf;

inline void SetAnimated(GameObject& object, bool animated) {
  if (const auto player = object.Get<ClipPlayer>()) player->SetEnabled(animated);
}

// Rooms with one row of seats have the regular slots in a column at the right.
inline bool HasColumnLayout() { return Global::IsSuperRoom() || Global::IsEnergyRoomNewUI(); }

// Rooms of small bets ask for no unlocked bet.
inline bool LacksBet(const ZQ_GamePlayerNode& seat, uint32_t bet) {
  return !Global::IsSmallBetRoom(Global::m_serverRoomType) && seat.m_iCurMaxBetValue_Sever < bet;
}

}  // namespace operation_bar
