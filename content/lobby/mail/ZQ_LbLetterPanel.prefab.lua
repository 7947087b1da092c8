local ROW_WIDTH, ROW_STEP, LIST_HEIGHT = 860, 132, 420
local INK = "#4a2c0a"

local function mailTab(name, picture, caption, x, mark)
  return pictureButton(name .. "_tab") { atlas = "Mail", picture = picture, size = { 220, 60 }, at = { x, 208 },
    sprite(name .. "_text") { atlas = "Mail", picture = caption, mode = "Simple", size = { 126, 42 }, at = { 0, 2 } },
    mark,
  }
end

-- What a letter says is shown as it stands, without markup.
local function written(name, spec) return label(name, merge({ effect = "None", color = INK, tags = false }, spec)) end

local row = sprite "letterItem" { atlas = "Mail", picture = "mail_paper", size = { ROW_WIDTH, ROW_STEP - 6 }, active = false,
  sprite "envelope" { atlas = "Mail", picture = "mail_envelope", size = { 88, 88 }, at = { -368, 2 } },
  written("title_lab", { bold = true, color = "#b3400e", pivot = "Left", at = { -308, 36 } }),
  written("time_lab", { fontSize = 18, color = "#8a6a3a", pivot = "Right", at = { 244, 36 } }),
  written("content_lab", { fontSize = 21, size = { 552, 66 }, pivot = "TopLeft", at = { -308, 16 } }),
  pictureButton "receive_spr" { atlas = "Mail", picture = "mail_btn_lq", size = { 146, 62 }, at = { 338, 0 }, component "UISingleClick" {},
    sprite "receive_text_spr" { atlas = "Mail", picture = "mail_font_lq", mode = "Simple", at = { 0, 2 } },
  },
}

-- It lies over every form, and under the award pop-up.
return panel { depth = 185,
  backdrop {},
  dialog { size = { 960, 600 }, title = "邮 件", at = { 0, -12 },
    closeButton "close_spr" { at = { 462, 282 } },
    mailTab("system", "mail_btn_xz", "sysmail", -120),
    mailTab("award", "mail_btn_wxz", "lingjiangmail_1", 120, badge "award_mark_spr" { at = { 98, 22 }, active = false }),
    well "letters" { size = { ROW_WIDTH + 28, LIST_HEIGHT + 16 }, at = { 0, -50 },
      texture "no_letter_spr" { picture = "mail_empty", size = { 420, 250 }, at = { 0, 40 }, active = false,
        label "text" { style = "dim", fontSize = 26, text = "暂时没有邮件", at = { 0, -160 } },
      },
      list "letterShowPanel" { size = { ROW_WIDTH, LIST_HEIGHT },
        grid "letterGrid" { cell = { ROW_WIDTH, ROW_STEP }, at = { 0, (LIST_HEIGHT - ROW_STEP) / 2 }, row },
      },
    },
  },
}
