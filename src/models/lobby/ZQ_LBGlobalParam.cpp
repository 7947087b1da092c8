#include "models/lobby/ZQ_LBGlobalParam.h"

#include <algorithm>

#include "engine/reflect/Replaceable.h"
#include "net/DefaultStages.h"
#include "net/session/GDUtil.h"

namespace {

// The list of tables has a byte for each and must fit into one frame, which limits their number.
int Possible(int tables) { return std::clamp(tables, 0, DefaultDataPack::kLongestFrame); }

}  // namespace

ZQ_LBGlobalParam::ZQ_LBGlobalParam() : m_cRoomNums(Possible(m_iRoomDetailTables)) { REPLACEABLE(this); }

void ZQ_LBGlobalParam::SetTableCount(int tables) {
  m_iRoomDetailTables = Possible(tables);
  const Ref<ZQ_LBGlobalParam> current = GDUtil::LobbyGlobalParam();
  if (current && std::ssize(current->m_cRoomNums) < m_iRoomDetailTables) {
    current->m_cRoomNums.resize(m_iRoomDetailTables);
  }
}
