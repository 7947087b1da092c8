local ini = require "ini"

return ini.rows("GUN_TYPE_", {
  { "GUN_TYPE_ID", "GUN_NAME", "GUN_STAR", "GET_WAY", "CAN_RENEW", "GUN_DETAIL" },
  { 1000, "水手炮", 1, "初始炮台", 0, "每位船长的第一门炮。" },
  { 1101, "碧浪炮", 1, "VIP1解锁", 0, "炮声像浪花拍岸。" },
  { 1102, "珊瑚炮", 2, "VIP2解锁", 0, "用千年红珊瑚雕成。" },
  { 1103, "海藻炮", 2, "VIP3解锁", 0, "藏在海藻丛里的猎手。" },
  { 1104, "紫贝炮", 3, "VIP4解锁", 0, "镶满了紫色的贝壳。" },
  { 1105, "烈阳炮", 3, "VIP5解锁", 0, "把阳光带进深海。" },
  { 1201, "寒潮炮", 4, "VIP6解锁", 0, "炮口终年结着冰霜。" },
  { 1202, "赤龙炮", 4, "VIP7解锁", 0, "沉睡着一条赤龙的魂魄。" },
  { 1203, "海皇炮", 5, "VIP8解锁", 0, "七海之主的权杖。" },
}) .. ini.rows("GUN_TYPE_SPE_", {
  { "GUN_TYPE_ID", "GUN_NAME", "GUN_STAR", "GET_WAY", "GUN_DETAIL", "GUN_ACTIVE_SKILL", "GUN_ACTIVE_SKILL_LEVEL",
    "GUN_SKILL_TITLES", "GUN_SKILL_TYPE", "GUN_SKILL_UPGRADE", "GUN_SKILL_DESCRIBES", "GUN_SKILL_1_VALUES" },
  { 1301, "雷鳗炮", 3, "商城购买", "可以施放闪电。", 112, 1, "签到加成", 4, 1, "每日签到的金币更多", { 5, 6, 7, 8, 9, 10 } },
  { 1302, "极光炮", 4, "商城购买", "可以施放激光。", 113, 1, "购币加成", 1, 1, "购买的金币更多", { 2, 3, 4, 5, 6, 8 } },
})
