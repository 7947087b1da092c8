-- The captions that the backpack exchanges by their names.

local word = require("lettering").word

return {
  lw_backpack_btn_present = word("赠 送", 26, "violet"),
  lw_backpack_btn_mail = word("邮 寄", 26, "violet"),
}
