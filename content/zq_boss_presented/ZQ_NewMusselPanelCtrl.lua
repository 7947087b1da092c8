return class("ZQ_NewMusselPanelCtrl", require "KillShow")
