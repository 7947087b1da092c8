-- The hall, the choice of a base point, the message boxes, the volumes, and the glints on the purse.

local ddz = require "ddz"

local function messageBox(depth, close, buttons)
  return panel { depth = depth,
    backdrop {},
    dialog { size = { 620, 360 }, title = "提 示", close = close },
    label "tipsLab" { fontSize = 28, size = { 520, 150 }, at = { 0, 22 } },
    label "timeLab" { style = "dim", at = { 250, -110 } },
    buttons,
  }
end

local function volume(name, text, picture, y)
  return {
    icon(name .. "_icon") { icon = picture, at = { -236, y } },
    label(name .. "_word") { style = "caption", text = text, fontSize = 26, at = { -172, y } },
    slider(name) { at = { 70, y } },
  }
end

local function glint() return ddz.root { ddz.sparkles("glint", { rate = 1.5, area = { 34, 34 } }) } end

return {
  ["KXDDZ_GameBackPanel.prefab"] = panel { depth = 0,
    ddz.hall(ddz.particles("bubbles", { atlas = "Common_atlas", sprite = "bubble", loop = true, prewarm = true, duration = 6, rate = 3, area = { 1280, 20 },
      spread = 14, speed = { 24, 48 }, life = { 3, 5 }, size = { 8, 22 }, alphaOverLife = { 0, 0.6, 0.5, 0 } }, { at = { 0, 200 } })),
    area "ReSelectArea" { size = { 6000, 3000 }, hit = true },
    area "big_move_pos" { size = { 2, 2 }, at = { 448, 314 } },
  },

  ["KXDDZ_GameBetPanel.prefab"] = panel { depth = 15,
    dialog { size = { 500, 300 }, title = "选择底分", at = { 0, -50 },
      well "well" { size = { 250, 76 }, at = { 0, 36 } },
      icon "coin" { icon = "coin", at = { -86, 36 } },
      label "betPointLab" { style = "gold", fontSize = 44, size = { 170, 70 }, maxLines = 1, at = { 26, 37 } },
      iconButton "increaseBtn" { icon = "minus", at = { -176, 36 } },
      iconButton "addBtn" { icon = "plus", at = { 176, 36 } },
      button "startBtn" { text = "开始游戏", look = "orange", size = { 260, 78 }, at = { 0, -74 } },
    },
    sprite "wildcardRule" { picture = "pill", size = { 560, 50 }, at = { 0, -232 },
      label "text" { style = "gold", text = "多了一张癞子：它能当任意一张牌，但不能单出", fontSize = 23 } },
  },

  ["KXDDZ_GameTaskPanel.prefab"] = panel { depth = 25,
    ddz.mask "zhezhaoSpr",
    area "bigwindow" { size = { 2, 2 }, component "TweenGroup" {},
      each({ { "PositionTween", {} }, { "ScaleTween", { to = { 0.3, 0.2, 1 } } }, { "AlphaTween", { to = 0 } } }, function(tween)
        return ddz.tween(tween[1], merge({ delay = 1.5, duration = 0.5, method = "EaseIn" }, tween[2]))
      end),
      ddz.rays("toplightSpr", 860),
      -- Before the dialog, which has a "light" of its own that the panel must not find first.
      sprite "light" { picture = "glow", size = { 260, 330 }, color = palette.cream, alpha = 0, at = { 0, 30 }, depth = 1, component "TweenGroup" {},
        ddz.tween("PositionTween", { from = { -200, 30, 0 }, to = { 200, 30, 0 }, duration = 0.5 }),
        ddz.tween("AlphaTween", { from = 0.7, to = 0, duration = 0.5, method = "EaseIn" }) },
      dialog { size = { 520, 330 }, title = "本局任务", at = { 0, 30 },
        ddz.sprite "taskSpr" { picture = "zvddz_task_b_item_1", at = { 0, 28 } },
        label "word" { style = "caption", text = "奖励", fontSize = 28, at = { -70, -96 } },
        ddz.sprite "rewardSpr" { picture = "zvddz_iconS_1", times = 0.6, at = { 0, -96 } },
        label "rewardnumLab" { style = "gold", fontSize = 42, pivot = "Left", at = { 44, -96 } },
      },
    },
    sprite "smallwindow" { picture = "pill", size = { 206, 62 }, at = { 448, 314 }, ddz.popping(0.6),
      ddz.sprite "topTaskSpr" { picture = "zvddz_task_item_1", at = { 0, 14 } },
      label "word" { style = "dim", text = "任务奖励", fontSize = 17, at = { -30, -14 } },
      ddz.sprite "topRewardSpr" { picture = "zvddz_iconS_1", times = 0.26, at = { 24, -14 } },
      label "topRewardNumLab" { style = "gold", fontSize = 20, pivot = "Left", at = { 42, -14 } },
    },
  },

  ["KXDDZ_GameTipsPanel.prefab"] = messageBox(320, "closeBtn", button "okBtn" { text = "确 定", submits = true, at = { 0, -110 } }),
  ["KXDDZ_GameTipsPanel1.prefab"] = messageBox(310, nil, {
    button "cancel" { text = "取 消", look = "blue", closes = true, at = { -116, -110 } },
    button "okBtn" { text = "确 定", submits = true, at = { 116, -110 } },
  }),

  ["KXDDZ_GameVolumePanel.prefab"] = panel { depth = 70,
    backdrop {},
    dialog { size = { 640, 300 }, title = "声 音", close = "closeBtn",
      volume("bg_vol_bg", "音乐", "music", 34),
      volume("effect_vol_bg", "音效", "sound", -62),
    },
  },

  ["eff_gem.prefab"] = glint(),
  ["eff_money.prefab"] = glint(),
}
