-- The mailbox's tabs, claim buttons and letter paper.

local art = require "art"
local caption = require("lettering").caption

local paper = art.svg(96, 96, art.down("paper", { "#fffdf4", "#ffedbf" })
  .. '<rect x="1" y="5" width="94" height="91" rx="14" fill="#000" opacity="0.3"/>'
  .. '<rect x="1" y="1" width="94" height="91" rx="14" fill="url(#paper)" stroke="#c9a468" stroke-width="2"/>'
  .. '<rect x="6" y="6" width="84" height="81" rx="10" fill="none" stroke="#e8931c" stroke-opacity="0.35" stroke-width="1.5"/>', 20)

local envelope = art.svg(96, 96, art.goldGradient .. art.down("wax", { "#ff8a70", "#c21f2a" }) .. art.down("sea", { "#8fe4ff", "#1660cf" }) .. art.fill([[
  <circle cx="48" cy="48" r="45" fill="url(#sea)" stroke="url(#gold)" stroke-width="5"/>
  <g transform="rotate(-8 48 48)" stroke="$bronze" stroke-width="2" stroke-linejoin="round">
    <rect x="18" y="28" width="60" height="42" rx="4" fill="#fff3d6"/>
    <path d="M19 69L41 47M77 69L55 47" stroke="#c9a468"/><path d="M19 29H77L48 55Z" fill="#fffdf4"/>
    <circle cx="48" cy="53" r="9" fill="url(#wax)" stroke="#620b14"/><path d="$star" fill="$gold" stroke="none"/>
  </g>]], { star = art.starPath(48, 53, 6, 2.6, 5) }))

return {
  mail_paper = paper,
  mail_envelope = envelope,
  mail_btn_xz = art.button "orange",
  mail_btn_wxz = art.button "blue",
  sysmail = caption("系统邮件", 28, "orange"),
  sysmail_1 = caption("系统邮件", 28, "blue"),
  lingjiangmail = caption("领奖邮件", 28, "orange"),
  lingjiangmail_1 = caption("领奖邮件", 28, "blue"),
  mail_btn_lq = art.button "green",
  mail_btn_ylq = art.button "grey",
  mail_font_lq = caption("领 取", 26, "green"),
  mail_font_ylq = caption("已领取", 26, "grey"),
}
