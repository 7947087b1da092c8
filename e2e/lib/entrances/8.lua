return require("choosers").matchRoom "match_free_btn"
