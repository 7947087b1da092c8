-- The values are by star level; those of the storm (15) are the bets that charge it.
return require("ini").rows("WING_", {
  { "WING_ID", "WING_NAME", "GET_WAY", "WING_DETAIL", "WING_SKILL_TITLES", "WING_SKILL_TYPE", "WING_SKILL_UPGRADE",
    "WING_SKILL_DESCRIBES", "WING_SKILL_1_VALUES" },
  { 616, "疾风之翼", "商城购买", "振翅就是一场风暴。", "风暴", 15, 0, "开炮积蓄能量，蓄满后施放", 500 },
  { 617, "彩霞之翼", "商城购买", "织进了海上的晚霞。", "签到加成", 4, 1, "每日签到的金币更多", { 5, 6, 7, 8, 9, 10 } },
})
