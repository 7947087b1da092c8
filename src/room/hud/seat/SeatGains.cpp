#include "room/hud/seat/SeatGains.h"

#include "data/profiles/ZQ_PropManage.h"
#include "room/hud/seat/SeatPanels.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/model/ZQ_GamePlayerNode.h"

void GainGold(ZQ_GamePlayerNode& player, int64_t gold) {
  player.AddGold(gold);
  if (const auto money = MoneyPanel()) money->AddMoney(gold, player.m_iDisplayPos);
}

void SpendGold(ZQ_GamePlayerNode& player, int64_t gold) {
  player.AddGold(-gold);
  if (const auto money = MoneyPanel()) money->ReductionMoney(gold, player.m_iDisplayPos);
}

void GainAward(ZQ_GamePlayerNode& player, int propId, int count) {
  if (propId == ZQ_PropManage::g_iVoskPoint) {
    GainGold(player, count);
  } else if (propId == ZQ_PropManage::g_iRedGemID) {
    player.AddGem(count);
    if (const auto money = MoneyPanel()) money->AddGem(count, player.m_iDisplayPos);
  }
}
