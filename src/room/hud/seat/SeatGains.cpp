/*
 * Books gains and costs of a seat in the player's model first and then on the counter of its
 * display position. Without a money panel the second step is skipped, and the model is still
 * right. GainAward sorts an award by its prop and hands it to GainGold or GainGems, so it follows
 * the same path.
 */
#include "room/hud/seat/SeatGains.h"

#include "data/profiles/ZQ_PropManage.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/seat/SeatPanels.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"

void GainMoney(ZQ_GamePlayerNode& player, int64_t amount) {
  player.AddMoney(amount);
  if (const auto money = MoneyPanel()) money->AddMoney(amount, player.m_iDisplayPos);
}

void SpendMoney(ZQ_GamePlayerNode& player, int64_t amount) {
  player.AddMoney(-amount);
  if (const auto money = MoneyPanel()) money->ReductionMoney(amount, player.m_iDisplayPos);
}

void GainGems(ZQ_GamePlayerNode& player, int gems) {
  player.AddGem(gems);
  if (const auto money = MoneyPanel()) money->AddGem(gems, player.m_iDisplayPos);
}

void GainGold(ZQ_GamePlayerNode& player, int64_t gold) {
  player.IsUseMagic() ? player.AddRealGold(gold) : GainMoney(player, gold);
}

void GainAward(ZQ_GamePlayerNode& player, int propId, int count) {
  if (propId == ZQ_PropManage::g_iVoskPoint) return GainGold(player, count);
  if (propId == ZQ_PropManage::g_iRedGemID) return GainGems(player, count);
}
