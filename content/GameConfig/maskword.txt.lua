-- The words that are masked in nicknames and chat. The filter ignores the lowest bit of a character, so a short Latin
-- word would hit many harmless ones ("gm" also masks "fl"): keep those to four letters or more.
local words = [[
  外挂 作弊器 辅助器 破解版 私服 刷金币 刷钻石 代练 代充 盗号
  卖金币 收金币 卖号 买号 上下分 银商 提现 套现 返现 兑换现金
  赌博 赌场 赌钱 博彩 六合彩 高利贷 洗钱 诈骗 传销
  加微信 加我微信 私聊我 官方客服 系统管理员 中奖通知
  毒品 冰毒 大麻 枪支 炸药 色情 裸聊 招嫖 约炮
  傻逼 傻B 脑残 白痴 智障 贱人 混蛋 王八蛋 畜生 去死 滚蛋 他妈的 操你 草泥马
  fuck Fuck FUCK shit Shit SHIT bitch Bitch BITCH asshole casino
]]

local lines = {}
for word in words:gmatch("[^ \n]+") do
  lines[#lines + 1] = word:gsub(utf8.charpattern, function(character)
    local code = utf8.codepoint(character)
    assert(code <= 0xFFFF, word .. " holds a character of more than 16 bits")
    return utf8.char(code >> 1)
  end)
end
return table.concat(lines, "\n") .. "\n"
