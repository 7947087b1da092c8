/*
 * Fills the panel's tables with fixed text: the bidders, each with a name, a line for losing and
 * one for winning, and the auctioneer's lines, sorted by the stage of the auction they belong to.
 */
#include "room/bonus/kingkong/ZQ_KingKongPanel.h"

namespace {

const ZQ_KingKongPanel::KingKongConfigInfo kBidders[] = {
    {1, "旅行者", "我再去别的地方找找吧", "拥有宝贝，不怕不怕啦"},
    {2, "御林军", "哎，溜了溜了", "啊哈哈哈，痛快啊"},
    {3, "迦楼罗", "缘分还不够啊", "哼，它本就该属于我"},
    {4, "锦衣卫", "这是逼我动手吗", "识时务者为俊杰，在下告辞"},
    {5, "玉藻前", "只要别来打我就好了", "我得到吞天锤了！"},
    {6, "战士", "哎，征战多年连一把趁手的武器都没有啊", "这次真的要翻身啦"},
    {7, "郎中", "神器迟早会发光的", "哈哈哈，终于让我拿到手了"},
    {8, "金乌", "谁喜欢谁拿去好了", "耶，又多一把玩具锤子"},
    {9, "武士", "请求与你一战", "来，谁来与我一战"},
    {10, "拳王", "吃我一拳", "吃我一锤"},
    {11, "天神", "天庭不会放过你们的", "我得到天神之锤啦"},
    {12, "象人", "还是敌不过我四手", "四手握神锤，天下皆可锤"},
};

// In the closing lines {0} stands for the winner and {1} for the price. A new closing line must
// keep these numbers in the same roles.
const ZQ_KingKongPanel::AuctioneerSpeakInfo kAuctioneer{
    .bargainBeforeList = {"坚硬无比的锤子,钢铁都能砸穿", "别看它年代久远,越老越值钱呐",
                          "能抗能打,关键它不重,普通人都能拿", "锤子是实心的,里面可能是某种高级材料哦",
                          "BOSS吞天猿使用的武器,还是热乎的呢"},
    .specialAfterList = {"以我30年的拍卖经验,它是金的,它绝对是金的!", "什么?锤子发生了异变,它开始冒金光了!",
                         "大家注意看,锤子正在发出金色光芒", "天呐,绝世武器要出世了"},
    .closingAfterList = {"恭喜{0}以的{1}的价格成交,很不错的价格", "{0}眼光独到,以{1}获得了这把锤子",
                         "恭喜{0}傲视群雄,以{1}的价格得到了这把锤子",
                         "真是激烈的竞拍,最终{0}以{1}的价格更胜一筹,祝贺他吧"},
    .otherStrList = {"这个锤子千年难得一见呐!", "过了这个村就没这个店咯!", "还有没有朋友超过这个价的",
                     "现在的价格还不算高哦!"},
};

}  // namespace

void ZQ_KingKongPanel::ReadTables() {
  for (const KingKongConfigInfo& bidder : kBidders) configInfoDic[bidder.id] = bidder;
  // kAuctioneer doesn't set bargainBeforeIndex, so this assignment also leaves that list empty.
  auctioneerSpeakInfo = kAuctioneer;
}
