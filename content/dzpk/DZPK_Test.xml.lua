-- Every text that Hold'em shows: a key, a tab and the text on each line. The rules page has room for 38 characters in
-- a line, for two lines of "rule_text12", "rule_text213" and "rule_text224", and for three of "rule_text225".

local holdem = require "holdem"

local odds = each(holdem.hands, function(hand) return hand.pays and ("%s 1:%d"):format(hand.name, hand.pays) or nil end)

local texts = {
  { "load_tips_0", "只和庄家比牌，不和同桌的玩家比" },
  { "load_tips_1", "越早加注，可加的倍数越高" },
  { "load_tips_2", "拿到三条或更大的牌，输给庄家也能赢得彩金" },
  { "load_tips_3", "每局只能加注一次，到最后仍不加注就是弃牌" },

  { "account_stuck", "您还有一局{0}没有结束，请先回到该游戏" },
  { "auth_error", "登录验证失败，请返回大厅重新进入" },
  { "kickout", "您的账号已在别处登录，即将返回大厅" },
  { "net_jam", "网络连接不畅，即将返回大厅" },
  { "long_time_kick", "您离开太久了，请返回大厅重新进入" },
  { "bbby_error", "本局已经下注，请在本局结束后再充值" },
  { "quit_game", "确定要离开吗？若已下注却没加注，不马上回来就算弃牌。" },
  { "change_table", "正在为您换桌，请稍候…" },
  { "start_play_limit", "首局需要携带{0}金币" },
  { "has_no_money_tip", "金币不足，本局只能旁观" },
  { "peipai success", "配牌已发送，下一局生效" },
  { "peipai failure", "每手牌要2张，公共牌要5张" },
  { "chat_limit", "玩过一局之后才能发言" },
  { "word_send_msg", "说点什么吧" },

  { "demand_type_1", "下注 {0}" },
  { "demand_type_2", "过牌" },
  { "demand_type_3", "弃牌" },
  { "money_format", "{0}万" },
  { "money_format2", "{0}万" },

  { "rule_title1", "一、基本玩法" },
  { "rule_text11", "一副52张牌，最多五位玩家同桌，每人各自与庄家比牌。" },
  { "rule_text12", "玩家和庄家各有2张手牌，桌上有5张公共牌。从这7张牌中选出最大的5张来比大小，花色不分大小。" },
  { "rule_title2", "二、牌局流程" },
  { "rule_text21", "【下注】" },
  { "rule_text211", "选择100、200、500、1000或5000的筹码，最多为所带金币的十分之一。" },
  { "rule_text212", "所选的筹码会下两份：一份是底注，一份是彩金注。" },
  { "rule_text213", "也可以不下注，旁观这一局。头像周围的倒计时走完仍未操作，系统会替您旁观、过牌或弃牌。" },
  { "rule_text22", "【加注】每局只能加注一次" },
  { "rule_text221", "看到手牌后：加注底注的3倍或4倍，或者过牌。" },
  { "rule_text222", "发出前三张公共牌后：加注2倍，或者过牌。" },
  { "rule_text223", "五张公共牌发完后：加注1倍，或者弃牌。弃牌会输掉底注和彩金注。" },
  { "rule_text224", "【开牌】加注的玩家依次亮牌，庄家最后亮牌。牌比庄家大，底注和加注按1:1赢得金币；比庄家小则输掉；一样大则原数退回。" },
  { "rule_text225", "【彩金】彩金注只看自己的牌型，与庄家无关：" .. table.concat(odds, "，") .. "。牌型小于三条则输掉彩金注。" },
  { "rule_title3", "三、牌型大小" },
  { "rule_text31", "皇家同花顺＞同花顺＞四条＞葫芦＞同花＞顺子＞三条＞两对＞一对＞高牌" },
  { "rule_text32", "牌型相同时比点数：A最大，2最小；先比成牌，再依次比其余的单张。" },
  { "rule_text33", "A也可以当作1，组成最小的顺子A-2-3-4-5。" },
}
for type, hand in ipairs(holdem.hands) do texts[#texts + 1] = { "card_type_" .. type, hand.name } end

return table.concat(each(texts, function(entry) return entry[1] .. "\t" .. entry[2] .. "\n" end))
