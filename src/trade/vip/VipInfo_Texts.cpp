/*
 * Builds the rich-text list of privileges for one VIP level from fixed wording and amounts looked
 * up at run time. Each row of kLevels holds the wording, and GetPrivilegeText sets the level's
 * awards and the caller's lottery count between its pieces. The pieces depend on their neighbours:
 * a colour opened before an amount is closed by the [-] in the piece after it, and the item
 * numbers are written into the strings, so a new item means renumbering those behind it.
 */
#include "data/profiles/ZQ_OperationProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "trade/vip/VipBoxes.h"
#include "trade/vip/VipInfo.h"

namespace {

// The pieces of a level's text, between which its amounts stand.
struct Privileges {
  const char* gun;
  const char* box;
  const char* dailyChest;
  const char* middle;
  const char* tail;
  const char* lateFirstLogin = nullptr;  // where the day's first login is told after the lottery
};

// Closes the colour around iGoldLimit and opens the one for iDailyAwardMax, so it fits only
// between those two amounts. Levels 1 to 5 use this chest, 6 to 10 the middle one and 11 to 15 the
// large one.
constexpr const char* kSmallChest = "[-],赠送1个初级宝箱,最高可开[FFE800FF]";
constexpr const char* kMiddleChest = "[-],赠送1个中级宝箱,最高可开[FFE800FF]";
constexpr const char* kLargeChest = "[-],赠送1个高级宝箱,最高可开[FFE800FF]";

// Row n - 1 belongs to level n, so the order matters. Rows with five strings leave lateFirstLogin
// null, which selects the usual layout; levels 3 to 5 fill it.
constexpr Privileges kLevels[] = {
    {"碧玉之牙", "青铜", kSmallChest,
     "[-]金币\n4.每日招财金领取次数永久增加到[FFE800FF]5次[-]\n5.每日登录抽奖[FFE800FF]永久[-]翻倍\n6.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n7.每日首登送锁定葫芦各[FFE800FF]2[-]个,冰冻[FFE800FF]1[-]个"},
    {"风暴之眼", "青铜", kSmallChest,
     "[-]金币\n4.开放[FFE800FF]1级狂暴[-]，使用后子弹威力双倍\n5.开启自动开炮功能\n6.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n7.每日首登送锁定葫芦各[FFE800FF]3[-]个,冰冻[FFE800FF]1[-]个"},
    {"机战时刻", "白银", kSmallChest, "金币[-]\n3.开启核弹功能\n4.每日[FFE800FF]",
     "[-]金币\n6.每日首登送锁定葫芦各[FFE800FF]4[-]个,冰冻[FFE800FF]2[-]个",
     "次[-]VIP幸运抽奖\n5.每日首登金币不足[FFE800FF]"},
    {"四相神力", "白银", kSmallChest, "金币[-]\n3.开放1级分身技能，使用后攻击2个目标\n4.每日[FFE800FF]",
     "[-]金币\n6.每日首登送锁定葫芦各[FFE800FF]5[-]个,冰冻[FFE800FF]2[-]个",
     "次[-]VIP幸运抽奖\n5.每日首登金币不足[FFE800FF]"},
    {"永恒之心", "黄金", kSmallChest, "金币[-]\n3.每日[FFE800FF]",
     "[-]金币\n5.每日首登送锁定葫芦各[FFE800FF]5[-]个,冰冻[FFE800FF]2[-]个",
     "次[-]VIP幸运抽奖\n4.每日首登金币不足[FFE800FF]"},
    {"紫色麒麟", "黄金", kMiddleChest, "[-]金币\n4.开放锁定减速功能\n5.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n6.每日首登送锁定葫芦各[FFE800FF]6[-]个,冰冻[FFE800FF]3[-]个"},
    {"恶魔之眼", "钻石", kMiddleChest, "[-]金币\n4.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n5.每日首登送锁定葫芦各[FFE800FF]7[-]个,冰冻[FFE800FF]3[-]个"},
    {"时空之轮", "钻石", kMiddleChest,
     "[-]金币\n4.开放[FFE800FF]2级[-]狂暴，使用后子弹威力[FFE800FF]三倍[-]\n5.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n6.每日首登送锁定葫芦各[FFE800FF]8[-]个,冰冻[FFE800FF]4[-]个"},
    {"神域天启", "史诗", kMiddleChest, "[-]金币\n4.每周可购买[FFE800FF]2次328VIP礼包[-]\n5.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n6.每日首登送锁定葫芦各[FFE800FF]9[-]个,冰冻[FFE800FF]4[-]个"},
    {"暗影主宰", "史诗", kMiddleChest,
     "[-]金币\n4.每周可购买[FFE800FF]3次328VIP礼包[-]\n5.可以使用保险箱\n6.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n7.每日首登送锁定葫芦各[FFE800FF]10[-]个,冰冻[FFE800FF]5[-]个"},
    {"大地之力", "荣耀", kLargeChest,
     "[-]金币\n4.每周可购买[FFE800FF]4次328VIP礼包[-]\n5.开放[FFE800FF]2级[-]分身，使用后攻击3个目标\n6.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n7.每日首登送锁定葫芦各[FFE800FF]20[-]个,冰冻[FFE800FF]10[-]个"},
    {"血色战魂", "荣耀", kLargeChest,
     "[-]金币\n4.每周可购买[FFE800FF]4次328VIP礼包[-]\n5.大奖赛积分加成[FFE800FF]5%[-]\n6.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n7.每日首登改送4种水晶各[FFE800FF]5个[-]"},
    {"幻影迷踪", "传奇", kLargeChest,
     "[-]金币\n4.每周可购买[FFE800FF]3次648VIP礼包[-]\n5.大奖赛积分加成[FFE800FF]7%[-]\n6.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n7.每日首登改送4种水晶各[FFE800FF]10个[-]"},
    {"凌云圣兵", "传奇", kLargeChest,
     "[-]金币\n4.每周可购买[FFE800FF]3次648VIP礼包[-]\n5.大奖赛积分加成[FFE800FF]8%[-]\n6.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n7.每日首登改送4种水晶各[FFE800FF]10个[-]"},
    {"神凰天翼", "至尊", kLargeChest,
     "[-]金币\n4.每周可购买[FFE800FF]4次648VIP礼包[-]\n5.大奖赛积分加成[FFE800FF]10%[-]\n6.每日[FFE800FF]",
     "次[-]VIP幸运抽奖\n7.每日首登改送4种水晶各[FFE800FF]15个[-]"},
};

}  // namespace

std::string VipInfo::GetPrivilegeText(int iVipLev, int iLottTime) {
  REPLACEABLE(iVipLev, iLottTime);
  // Has to precede the lookup: levels 0 and 16 have no row and give an empty text.
  if (iVipLev < 1 || iVipLev > std::ssize(kLevels)) return "";
  const Privileges& level = kLevels[iVipLev - 1];
  const VipDailyAwardAttribute& awards = vip::AwardsOf(iVipLev);
  const std::string head = fmt::format("[FFFFFFFF]1.获得专属炮台：[FFE800FF]{}[-]\n2.赠送1个{}宝箱，最高[FFE800FF]{}",
                                       level.gun, level.box, vip::GoldText(awards.iLevelUpMax));
  const std::string chest = vip::GoldText(awards.iGoldLimit) + level.dailyChest + vip::GoldText(awards.iDailyAwardMax);
  const std::string lottery = level.middle + std::to_string(iLottTime);
  // For level 3 with 4 draws, middle ends inside item 4, the number follows, lateFirstLogin opens
  // item 5 for the chest and tail goes on with item 6. In the other layout the chest is item 3 and
  // middle starts item 4.
  if (level.lateFirstLogin) return head + lottery + level.lateFirstLogin + chest + level.tail;
  return head + "金币[-]\n3.每日首登金币不足[FFE800FF]" + chest + lottery + level.tail;
}
