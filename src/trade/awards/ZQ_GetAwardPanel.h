#pragma once

#include <memory>
#include <string>
#include <vector>

#include "net/records/lobby/GetAwardStruct.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class ClipPlayer;
class UIButton;
class UIGrid;
class UILabel;
class UIScrollView;
class UISprite;

// The pop-up that tells the player what they have received, in the lobby and in a room. It asks the server for the
// award's extra ticket, and hands the list to the script "ZQ_NewGetAwardPanel", which lays it out with the item
// operations below. Awards are shown in the order of their `Display`, each with its own callback.
//
// It credits nothing, whatever `IsNeedUpdateModel` says: the caller has done that. The one exception is a prop in a
// room, which is added to the seat when it is picked up, as every drop is.
class ZQ_GetAwardPanel : public PopUpPanel {
 public:
  static constexpr int kNoPrice = -1;

  Ref<UIButton> confirm_btn;
  Ref<UISprite> showText;
  Ref<UILabel> lab_showText;
  Ref<UISprite> result_bg;
  Ref<ClipPlayer> m_panelAnimation;
  // Only scripts use these.
  Ref<GameObject> m_conversionPanel;
  Ref<UIButton> m_confirmBtn;
  Ref<ClipPlayer> m_titleAnimation;
  Ref<UIScrollView> m_UIScrollView;
  Ref<UIGrid> m_grid;
  int m_iAwardType = 0;

  // The award that `DisplaySelf` hands on. The confirm button lets the first two fly.
  std::vector<int> m_awardIds;
  std::vector<int> m_awardNums;
  std::string m_curShowText;
  MessageCallBack m_closeFunc;
  int m_skillType = -1;  // the kind of bonus that has raised its gold
  int m_realOriginPrice = kNoPrice;
  int m_basicCoinPrice = kNoPrice;
  bool m_IsNeedUpdateModel = true;
  bool m_IsHasAddPercent = true;

  Ref<GameObject> m_awardItem;  // the hidden item that the others are copied from
  std::vector<Ref<GameObject>> m_awardObjsPool;
  std::vector<Ref<GameObject>> m_currentAwardObjs;  // one for each award, in their order

  // That of the lobby's mediator or of the room's, whichever scene this is.
  static Ref<ZQ_GetAwardPanel> OfScene();

  void Start() override;
  void Display(const GetAwardStruct& getAward, MessageCallBack closeFunc = {}, const std::string& showText = "",
               int realOriginPrice = kNoPrice, int basicCoinPrice = kNoPrice, bool IsNeedUpdateModel = true,
               bool isHasAddPercent = true);
  // For a caller that wants to find the extra ticket in its own lists afterwards.
  void Display(std::shared_ptr<GetAwardStruct> getAward, MessageCallBack closeFunc, const std::string& showText,
               int realOriginPrice, int basicCoinPrice, bool IsNeedUpdateModel, bool isHasAddPercent);
  void DisplaySelf();

  Ref<GameObject> GetAwardItem();
  void RecycleAwardItem(GameObject& item);
  void SetAwardItem(GameObject& item, int awardId, int awardNum, bool ifExtra);
  static std::string GetSprLink(int awardId);
  void UpdateShowText(const std::string& showText, int percent, int tipType);
  void PlayConversionSound();

  void OnClick(GameObject& pressed) override;
  static void addPropGeneralInfo(int propId, int64_t propNum, Vec3 startPos);
  void HidePanel();

 private:
  struct Pending;

  static Routine GetExtraProps(Ref<ZQ_GetAwardPanel> panel, std::shared_ptr<Pending> pending, RoutineHandle earlier);
  void Hold(const Pending& pending);
  void FlyInLobby();
  void FlyInRoom();
  Vec3 PlaceOfItem(size_t index) const;

  RoutineHandle lastRequest_;
};
