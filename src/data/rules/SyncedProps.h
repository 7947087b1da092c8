#pragma once

#include <array>

#include "data/profiles/ZQ_PropManage.h"

namespace rules {

// The props whose counts `SyncPropInfoRes` holds, in its order.
inline constexpr std::array kSyncedProps{
    ZQ_PropManage::m_sc_iGourdID,     ZQ_PropManage::m_sc_iLockFishCardID,   ZQ_PropManage::m_sc_iLockScreenCardID,
    ZQ_PropManage::m_sc_iViolentCard, ZQ_PropManage::m_sc_iAvatarCard,       ZQ_PropManage::m_sc_iSliveGunBase,
    ZQ_PropManage::m_sc_iGoldGunBase, ZQ_PropManage::m_sc_iWhiteGoldGunBase, ZQ_PropManage::m_sc_iNukeCardID};

}  // namespace rules
