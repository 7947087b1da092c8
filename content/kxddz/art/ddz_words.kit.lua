-- The pictures that are words, for where the code picks a sprite by its name.

local art = require "art"
local deck = require "deck"
local pen = require "ddz_pen"
local word = pen.word

local words = {
  ready = word("准备", 40, "green"),
  times_2 = word("×2", 130, "orange"),
  times_4 = word("×4", 150, "red"),
  rocket_word = word("王炸", 26, "blue"),
  bomb_word = word("炸弹", 26, "blue"),
  spring_word = word("春天", 26, "blue"),
  antispring_word = word("反春", 26, "blue"),
  base_word = word("底分", 26, "blue"),
  bid_word = word("叫分", 26, "blue"),
  landlord_word = word("地主x2", 26, "orange", 100),
  title_spring = word("春 天", 120, "green", 340),
  title_antispring = word("反 春", 120, "violet", 340),
  zvddz_jiangli_wenzi01 = word("钻石奖励", 34, "blue"),
  zvddz_chouhuafei_word_0 = word("地主赢牌抽奖", 19, "blue", 150),
  zvddz_chouhuafei_word_1 = word("点击抽奖！", 24, "orange", 150),
  zvddz_choujiang_daojv_word_1 = word("钻石", 24, "blue"),
  zvddz_choujiang_daojv_word_2 = word("金币", 24, "orange"),
  zvddz_choujiang_daojv_word_6 = word("话费", 24, "green"),
}

for i, said in ipairs { "不出", "不叫", "1分", "2分", "3分" } do
  words["zvddz_tips_" .. i] = word(said, 44, i <= 2 and "blue" or "orange", 120)
end

for tier, name in ipairs { "普通抽奖", "青铜抽奖", "白银抽奖", "黄金抽奖", "白金抽奖" } do
  words["zvddz_choujiang_btn_word_" .. tier] = { 150, 44, pen.text(name, 75, 21, 30, "#fff", art.glosses.orange[4]) }
end

-- The buttons of a turn. Those with "_g" are the disabled ones.
local function button(text, gloss)
  local light, _, _, edge = table.unpack(art.glosses[gloss])
  return { 148, 64, pen.paints .. pen.box(2, 6, 144, 57, 24, "#0005") .. pen.box(2, 2, 144, 56, 24, "url(#" .. gloss .. ")", edge, 3)
    .. pen.box(5, 5, 138, 50, 21, "none", light, 1.5) .. pen.box(14, 7, 120, 19, 10, "#ffffff50")
    .. pen.text(text, 74, 29, 29, gloss == "grey" and "#dfe6ee" or "#fff", edge) }
end
for name, face in pairs {
  zero = { "不叫", "blue" }, one = { "1分", "orange" }, two = { "2分", "orange" }, three = { "3分", "orange" },
  pass = { "不出", "blue" }, ts = { "提示", "green" }, cp = { "出牌", "orange" },
} do
  words["zvddz_gamebet_" .. name] = button(face[1], face[2])
  if name ~= "zero" and name ~= "three" then words["zvddz_gamebet_" .. name .. "_g"] = button(face[1], "grey") end
end

local function banner(text, gloss, letters)
  return { 520, 150, pen.at(0, 26, 1, pen.ribbon(520, gloss)) .. pen.letters(text, 260, 66, 76, letters) }
end
words.title_win = banner("胜 利", "red", "orange")
words.title_perfect = banner("完美胜利", "violet", "orange")
words.title_lose = banner("失 败", "grey", "blue")
words.title_task = banner("任务完成", "green", "orange")
words.title_surprise = banner("喜从天降", "red", "orange")
words.title_big_win = banner("大获全胜", "violet", "orange")

words.logo = { 330, 96, pen.at(4, 30, 0.34, deck.face(14, 0), -18) .. pen.at(284, 16, 0.34, deck.face(1, 0), 18) }

-- The tasks, in the order of their numbers, each with some cards that show it: a rank and a suit in turn.
local TASKS = {
  { "当地主获胜", { 14, 0, 1, 0, 0, 1 } },
  { "当农民获胜", { 2, 1, 3, 2, 4, 3 } },
  { "打出顺子并获胜", { 6, 0, 5, 1, 4, 2, 3, 3, 2, 0 } },
  { "打出连对并获胜", { 8, 0, 8, 1, 7, 2, 7, 3, 6, 0, 6, 1 } },
  { "打出炸弹并获胜", { 7, 0, 7, 1, 7, 2, 7, 3 } },
  { "最后出对子获胜", { 11, 0, 11, 1 } },
}
for number, task in ipairs(TASKS) do
  local text, cards = task[1], task[2]
  local left = 200 - (#cards // 2 * 30 + 34) / 2
  words["zvddz_task_item_" .. number] = word(text, 20, "orange", 156)
  words["zvddz_task_b_item_" .. number] = { 400, 150, pen.letters(text, 200, 120, 40, "orange")
    .. pen.join(#cards // 2, function(i) return pen.at(left + 30 * (i - 1), 2, 0.5, deck.face(cards[2 * i - 1], cards[2 * i])) end) }
end

return words
