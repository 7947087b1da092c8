#pragma once

#include <array>

#include "data/profiles/ZQ_PropManage.h"

namespace localserver {

// From the cheapest to the dearest.
inline constexpr std::array<int, 4> kWarheads = {ZQ_PropManage::m_sc_iBronzeGunBase, ZQ_PropManage::m_sc_iSliveGunBase,
                                                 ZQ_PropManage::m_sc_iGoldGunBase,
                                                 ZQ_PropManage::m_sc_iWhiteGoldGunBase};

}  // namespace localserver
