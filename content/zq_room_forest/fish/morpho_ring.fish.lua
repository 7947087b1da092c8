local morpho = require "blue_morpho.fish"

return require("deep_fish").group({ morpho, morpho, morpho }, "#58c8a0", { id = 617, name = "蝶之舞", about = "三只蓝闪蝶，同进同退。", rooms = { 13 } })
