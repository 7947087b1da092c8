local ini = require "ini"
local skills = require "gear_skills"

-- Those of the VIP levels are for good, and some grow with their stars.
local vipGuns = {
  { 1000, "水手炮", 1, "初始炮台", "每位船长的第一门炮。" },
  { 1101, "碧玉之牙", 1, "VIP1解锁", "用一整块碧玉磨成。" },
  { 1102, "风暴之眼", 2, "VIP2解锁", "炮口锁着一场风暴，只等你开火。" },
  { 1103, "机战时刻", 2, "VIP3解锁", "钢铁的双管，一刻不停。" },
  { 1104, "四相神力", 3, "VIP4解锁", "青龙白虎，朱雀玄武，四方神力合于一炮。" },
  { 1105, "永恒之心", 3, "VIP5解锁", "用千年红珊瑚雕成。", skills.signIn { 2, 3, 4, 5, 6, 8 } },
  { 1201, "紫色麒麟", 4, "VIP6解锁", "披着紫色的鳞甲。" },
  { 1202, "恶魔之眼", 4, "VIP7解锁", "被它盯上的鱼无处可逃。" },
  { 1203, "时空之轮", 5, "VIP8解锁", "连时间也在炮口结了冰。", skills.boughtGold { 1, 2, 3, 4, 5, 6 } },
  { 1204, "神域天启", 5, "VIP9解锁", "七海之主的权杖。" },
  { 1205, "暗影主宰", 5, "VIP10解锁", "来自阳光照不到的海沟。" },
  { 1206, "大地之力", 5, "VIP11解锁", "每一炮都让海床震动。" },
  { 1207, "血色战魂", 5, "VIP12解锁", "身经百战，越战越勇。", skills.signIn { 4, 5, 6, 8, 10, 12 } },
  { 1208, "幻影迷踪", 5, "VIP13解锁", "只见炮光，不见炮影。" },
  { 1209, "凌云圣兵", 5, "VIP14解锁", "从云端落入大海的神兵。", skills.boughtGold { 2, 3, 4, 6, 8, 10 } },
  { 1210, "神凰天翼", 5, "VIP15解锁", "凤凰展翅，海水也为之沸腾。" },
}

-- Every player of a power room fires this one there.
local lentGun = { 501, "魔法石炮", 1, "能量场专用", "以魔法石为弹，光芒四射。" }

local shopGuns = {
  { 1301, "雷鳗炮", 3, "商城购买", "充满能量后施放闪电。", skills.active("闪电", 112, "用10倍以上的炮捕鱼积蓄能量，蓄满后闪电在鱼群中跳跃。"), skills.signIn { 5, 6, 7, 8, 9, 10 } },
  { 1302, "极光炮", 4, "商城购买", "充满能量后施放激光。", skills.active("激光", 113, "用10倍以上的炮捕鱼积蓄能量，蓄满后一道激光贯穿鱼群。"), skills.boughtGold { 2, 3, 4, 5, 6, 8 } },
  { 1420, "不朽战神", 5, "商城购买", "传说中的战神之炮，永不损坏。",
    skills.switched("炮倍翻倍", "拥有它，可用的最高炮倍翻一倍。关闭开关后恢复原来的炮倍。进入房间仍看原来的炮倍。") },
}

local function section(prefix, i, gun, canRenew)
  local id, name, stars, getWay, detail = table.unpack(gun, 1, 5)
  return ini.section(prefix .. i, merge({ GUN_TYPE_ID = id, GUN_NAME = name, GUN_STAR = stars, GET_WAY = getWay, GUN_DETAIL = detail, CAN_RENEW = canRenew },
    skills.keys("GUN_SKILL", table.unpack(gun, 6))))
end

return table.concat(merge(each(merge(vipGuns, { lentGun }), function(gun, i) return section("GUN_TYPE_", i, gun, 0) end),
  each(shopGuns, function(gun, i) return section("GUN_TYPE_SPE_", i, gun, gun[1] == 1420 and 0 or 1) end)))
