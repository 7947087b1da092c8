-- The fish catalogue. Every fish that a room, a swatch or a script names needs a row here.

local GOLDEN, NORMAL = 1, 5
local LEAST_AWARD_SCORE = 50

-- id, score, name, description; from small to big
local kinds = {
  { 1, 2, "小黄鱼", "成群结队的小不点，一网就能捞上好几条。" },
  { 8, 3, "青纹鱼", "一身翠绿，躲在海草里谁也找不着。" },
  { 4, 3, "蓝雀鲷", "蓝得发亮，总在珊瑚边打转。" },
  { 5, 4, "小丑鱼", "橙底白条，海葵丛里的常客。" },
  { 6, 5, "蝴蝶鱼", "身子扁扁，游起来像蝴蝶飞舞。" },
  { 7, 6, "河豚", "一生气就鼓成一个刺球。" },
  { 10, 7, "珍珠鱼", "粉红的裙子上缀满了珍珠。" },
  { 9, 8, "神仙鱼", "拖着长长的鳍，不紧不慢。" },
  { 38, 10, "狮子鱼", "张开的鳍像狮子的鬃毛。" },
  { 39, 12, "水母", "撑着透明的小伞随波漂荡。" },
  { 40, 15, "灯笼鱼", "头顶一盏小灯，从深海赶来。" },
  { 14, 18, "锦鲤", "红白相间，见到它就会交好运。" },
  { 41, 20, "海龟", "背着厚厚的壳，见过大世面。" },
  { 43, 25, "旗鱼", "长嘴如剑，是海里的短跑冠军。" },
  { 44, 30, "魔鬼鱼", "扇动双翼，在水中滑翔。" },
  { 46, 35, "海豚", "聪明又爱玩，喜欢追着浪花跑。" },
  { 47, 40, "锤头鲨", "脑袋像一把大锤，横冲直撞。" },
  { 28, 60, "大白鲨", "海中霸王，捕获它可以累积奖金。" },
  { 49, 100, "黄金鲨", "浑身金光闪闪，捕获它可以累积奖金。" },
  { 50, 300, "虎鲸", "黑白分明的巨兽，出场时整片海都会让路。" },
  { 51, 500, "金龙", "传说中守护宝藏的神龙，难得一见。" },
}

local rows = {}
for size, kind in ipairs(kinds) do
  local id, score, name, description = table.unpack(kind)
  local golden = score >= LEAST_AWARD_SCORE
  rows[size] = {
    ID = id,
    Name = name,
    Describe = description,
    Score = score,
    LockScore = score,
    OrderLayer = size,
    FishKind = golden and GOLDEN or NORMAL,
    DeadMusicRate = golden and 100 or 30,
  }
end

return require "binary_table" ("fishconfig", "tbfishbaseconfig", "FishBaseConfig", rows)
