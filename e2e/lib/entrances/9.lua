return require("choosers").matchRoom "match_btn"
