-- The prop catalogue. Each prop needs an icon in login/common/Atlas_ZQ_A_PropIcons.atlas.

local BATCH, SINGLE, ITEM, GEAR = 0, 1, 2, 3
-- What can be done with a prop: use, nothing, present, sell, decompose, exchange, learn, merge, mail.
local ROOM_ONLY, TRADED = { 0, 0, 0, 0, 0, 0, 0, 0, 0 }, { 0, 0, 1, 0, 0, 0, 0, 0, 1 }
local VALUABLE, MELTED = { 0, 0, 1, 2, 0, 0, 0, 0, 1 }, { 0, 0, 0, 0, 2, 0, 0, 0, 0 }
local CRYSTAL, MERGED = { 0, 0, 1, 0, 1, 0, 0, 0, 1 }, { 0, 0, 1, 0, 1, 0, 0, 1, 0 }
local USED, USED_OR_MAILED, COUPON, EXCHANGED = { 1, 0, 0, 0, 0, 0, 0, 0, 0 }, { 1, 0, 0, 0, 0, 0, 0, 0, 1 }, { 3, 0, 0, 0, 0, 0, 0, 0, 0 }, { 0, 0, 0, 0, 0, 1, 0, 0, 0 }

local props = {}
local function prop(id, name, description, fields)
  local row = { iPropID = id, iPropType = ITEM, iMaxNum = 9999, iInPack = 1, lisOperations = ROOM_ONLY }
  row.strPropDepict = { name, description, description, "", "" }
  for field, value in pairs(fields or {}) do row[field] = value end
  props[#props + 1] = row
end

local function currency(id, name, description) prop(id, name, description, { iInPack = 0, iMaxNum = 2000000000 }) end
currency(0, "金币", "开炮的本钱，捕到鱼就能赚回来。")
currency(1, "钻石", "用来解锁炮倍、购买道具和施放技能。")
currency(2, "能量", "在能量场里代替金币开炮。")
currency(312, "鱼券", "攒够了可以兑换奖品。")
currency(313, "勋章", "击败首领的证明。")

-- The description may have a place for the seconds.
local function skill(id, name, description, seconds, fields)
  prop(id, name, description:format(seconds), merge({ iUseCDTime = seconds * 1000, iTimeGain = 20 }, fields))
end
skill(309, "冰冻", "冻住大片鱼群，趁机瞄准。", 10, { iPropType = BATCH, lisOperations = TRADED })
skill(310, "锁定", "锁定一条鱼，%d秒内自动向它开炮，每炮照常花金币。", 20, { iPropType = BATCH, lisOperations = TRADED })
skill(318, "狂暴", "一段时间内火力成倍增加，每炮花费也成倍增加。VIP2可用。", 30, { lisOperations = TRADED })
skill(319, "分身", "一段时间内多门炮同时开火，每门都花金币。VIP4可用。", 30, { lisOperations = TRADED })
skill(325, "免费狂暴", "免费赛专用，施放一次狂暴，消耗比赛炮弹。", 30)
skill(326, "免费分身", "免费赛专用，施放一次分身，消耗比赛炮弹。", 30)
skill(328, "新手狂暴", "送给新船长的免费狂暴，期间每炮花费加倍。", 30)
skill(329, "新手分身", "送给新船长的免费分身，期间两门炮都花金币。", 30)
skill(364, "宝葫芦", "放出一条奖金鱼。", 3, { iPropType = BATCH, lisOperations = TRADED })
skill(368, "核弹", "炸翻一大片鱼。VIP3可用。", 10)

local function material(id, name, description) prop(id, name, description, { iPropType = SINGLE, lisOperations = TRADED }) end
local function crystal(id, name, description, essence, operations)
  local uses = ("用1000倍以上的炮捕获奖金鱼可得，每10颗能分解出%d份水晶精华。"):format(essence)
  prop(id, name, description .. uses, { lisOperations = operations or MERGED })
end
crystal(350, "蓝水晶", "锻造炮台的材料，带着海水的凉意。", 1)
crystal(351, "黄水晶", "锻造炮台的材料，像凝固的阳光。", 1)
crystal(352, "红水晶", "锻造炮台的材料，采自海底火山。", 2)
crystal(353, "紫水晶", "锻造炮台的材料，只长在最深的海沟。", 3, CRYSTAL)
material(354, "水晶精华", "锻造时加入，保证成功。")
material(355, "水晶球", "锻造法袍的材料。用1000倍以上的炮捕获奖金鱼可得。")

local function valuable(id, name, description, gold)
  prop(id, name, description, { iPropType = SINGLE, lisOperations = VALUABLE, iExchangeRatio = gold, iUseCDTime = 3000 })
end
valuable(602, "幸运药水", "喝下它，接着捕到的鱼会送来100万金币。解锁300倍炮后可用。", 1000000)
valuable(603, "紫金葫芦", "在能量场可以兑换200万魔法石。", 2000000)
valuable(604, "藏宝图", "在能量场可以兑换500万魔法石。", 5000000)
valuable(606, "开山铜斧", "掷向一条奖金鱼，劈出约5万金币。解锁300倍炮后可用。", 50000)
valuable(607, "方天画戟", "掷向一条奖金鱼，刺出约15万金币。", 150000)
valuable(608, "倚天神剑", "掷向一条奖金鱼，斩出约50万金币。", 500000)
valuable(605, "屠龙宝刀", "掷向一条奖金鱼，斩出约100万金币。", 1000000)

prop(10, "贵族", "30天里每天都有金币和道具。", { iInPack = 0 })
prop(501, "一元礼包", "新船长的见面礼。", { iInPack = 0 })
prop(508, "十元礼包", "金币、钻石和道具一次备齐。", { iInPack = 0 })
prop(510, "参赛券", "参加比赛的门票。")
prop(488, "满30减5券", "单笔消耗满30点券时减5点券，获得后7天内有效。", { bIsCoupons = 1, iLimit = 30, iDiscount = 5, lisOperations = COUPON })
prop(726, "贵族折扣卡", "用6点券就能成为黄金贵族，获得后7天内有效。", { bHasLimitPeriod = true, lisOperations = USED })
prop(727, "金币宝箱", "打开它，看看有多少金币。", { lisOperations = USED })
for place, name in ipairs { "珊瑚宝盒", "珍珠宝盒", "龙宫宝盒" } do
  prop(80000 + place, name, "打开它，随机获得道具。", { lisOperations = USED })
end
prop(292, "锤子碎片", "集齐3个，可以敲碎储蓄罐。", { iPropType = SINGLE, lisOperations = USED_OR_MAILED })
prop(311, "V币兑换券", "可以兑换20钻石。", { lisOperations = EXCHANGED })
prop(400, "招财灵药", "喝下它，获得2万至10万金币。", { lisOperations = USED })
prop(401, "聚宝灵药", "喝下它，获得10至50颗钻石。", { lisOperations = USED })
prop(402, "战神灵药", "喝下它，获得狂暴、分身或冰冻。", { lisOperations = USED })

prop(12020, "神兽灵符", "用来召唤神兽，可以兑换三种神兽卡。", { lisOperations = USED })
local function animal(id, name, gold)
  prop(id, name, "神兽的信物，珍藏或出售都好。", { iPropType = SINGLE, lisOperations = VALUABLE, iExchangeRatio = gold })
end
animal(12021, "麒麟卡", 50000)
animal(12022, "朱雀卡", 110000)
animal(12023, "玄武卡", 300000)

local function gear(id, name, kind) prop(id, name, kind .. "，装备后生效。", { iPropType = GEAR, iMaxNum = 1 }) end
for _, gun in ipairs(require("gun_art").all) do gear(gun.id, gun.name, "炮台") end
gear(616, "疾风之翼", "翅膀")
gear(617, "彩霞之翼", "翅膀")

-- Of what the smelter's draw gives, the third text names the large picture.
local function smelted(id, name, description, picture, fields)
  prop(id, name, description, fields)
  props[#props].strPropDepict[3] = picture
end
for _, row in ipairs(props) do
  if row.iPropID == 1 or row.iPropID == 355 or row.iPropID == 605 then row.strPropDepict[3] = "prize_" .. row.iPropID end
end
smelted(486, "铸币", "熔炼道具所得的铜币，可用来熔铸夺宝。", "prize_486", { iMaxNum = 999999 })
smelted(487, "晶核", "稀有晶核，可在晶核商店中兑换翅膀，为期7天、30天或永久。", "prize_487")
local FIRST_OF_SHOP = 1300 -- those guns are only had for days, in which no star can be added
local function useOfFragments(gear)
  if not gear.ornament then return ("永久拥有%s后，可以用碎片为它升星。"):format(gear.name) end
  return ("集齐碎片，可以兑换7天的%s%s。"):format(gear.name, gear.id < FIRST_OF_SHOP and "，永久拥有后也可以为它升星" or "")
end
for _, gear in ipairs(require("smelting_art").fragmented) do
  smelted(gear.id + 10000, gear.name .. "碎片", useOfFragments(gear),
    gear.ornament and tostring(gear.id) or "kz_shop_show" .. gear.id, { iPropType = BATCH, lisOperations = MELTED, iExchangeRatio = 2 })
end

return { PropConfigList = props }
