return class("ZQ_ZwxjPanelCtrl", require "KillShow")
