-- A bond counts while all its kinds are in the bowl, and then for every pet there. No kind may be in two.
local COINS, EXPERIENCE = 1, 2

return require("ini").rows("buff_", {
  { "buff_id", "name", "pet_id", "effect", "percent" },
  { 1, "海葵邻居", { 150, 154 }, COINS, 10 },
  { 2, "五光十色", { 151, 153 }, EXPERIENCE, 10 },
  { 3, "珊瑚卫队", { 152, 155, 157 }, COINS, 15 },
  { 4, "金玉满堂", { 156, 161 }, COINS, 20 },
  { 5, "不好惹", { 158, 159, 160 }, EXPERIENCE, 15 },
  { 6, "深海之光", { 163, 171, 181 }, EXPERIENCE, 25 },
  { 7, "远洋旅伴", { 162, 164, 165 }, COINS, 30 },
})
