return class("ZQ_SpiderEccentricCtrl", require "KillShow")
