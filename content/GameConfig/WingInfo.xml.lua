local ini = require "ini"
local skills = require "gear_skills"

local wings = {
  { 616, "疾风之翼", "商城购买", "振翅就是一场风暴。每天首次登录，金币不足2万时自动补足。", skills.active("风暴", 15, "开炮积蓄能量，蓄满后卷起席卷鱼群的风暴。", 500) },
  { 617, "彩霞之翼", "商城购买", "攒够晶核就能永久拥有。每天首次登录，金币不足2万时自动补足。", skills.signIn { 5, 6, 7, 8, 9, 10 } },
}

return table.concat(each(wings, function(wing, i)
  local id, name, getWay, detail = table.unpack(wing, 1, 4)
  return ini.section("WING_" .. i, merge({ WING_ID = id, WING_NAME = name, GET_WAY = getWay, WING_DETAIL = detail }, skills.keys("WING_SKILL", table.unpack(wing, 5))))
end))
