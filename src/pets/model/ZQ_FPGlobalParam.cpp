/*
 * Looks users up in the charm ranking and gives typed access to the session's global model.
 */
#include "pets/model/ZQ_FPGlobalParam.h"

#include "net/session/GDUtil.h"

bool ZQ_FPGlobalParam::IsInAquariumRank(int iUserId) const {
  return std::ranges::any_of(m_listAquariumRank, [=](const AquariumRank& rank) { return rank.iUserId == iUserId; });
}

ZQ_FPGlobalParam& pets::Params() { return *GDUtil::globalParams().As<ZQ_FPGlobalParam>(); }
