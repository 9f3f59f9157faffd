#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Tween.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/View.h"
#include "login/select/EnterSequence.h"
#include "login/session/CharacterChoice.h"

// A slot: a character, an empty place, or a locked one.
class SelectCharListItem : public View {
 public:
  WIDGETS(ActiveCon_Selected, Image_Job, Text_LV, Text_Name, ActiveCon_NotSelected, Image_Job_N, Text_LV_N, Text_Name_N,
          ActiveCon_NotChar, Image_Lock, _Text_Lock, Image_Add, _Text_Add)
  CLICKS(SelectChar)
  static constexpr int locked = -1, empty = 0;
  int CharNum = locked;  // above 0: the character's place in the list
  bool bSelect = false;
  void SelectChar();
  void showSelected(bool selected);
};

// The account's characters on a server: one plays, leaves for good, or makes room for a new one.
class SelectCharManager : public View {
 public:
  static constexpr int slots = 15, usualSlots = 5;  // the servers count no further; fewer than these never show
  WIDGETS(ScrollRect_SelectChar, Button_Type1_Connect, Button_Delete, Text_Delete, DeleteCharInfoCon, Text_DeleteInfo,
          Text_CharName, Text_Munpa, Text_Job, Text_Job_En, Text_Lv, Text_RecentlyAccessed, Text_RecentlyPos,
          Text_MakeTime, Image_Job, Image_JobMaterial, _InkGraphic, _InkParticle, _SelectPanelCon, _InfoCon,
          _Button_Back, _Obj_ScrollDown, _Obj_ScrollUp)
  Children<SelectCharListItem> ListItem_Char{this, "ListItem_Char", slots};  // after its own widgets: some share a name
  CLICKS(GameStart, CharDelete, GoBackServerSelect, Close, ScreenTouch)

  int SelectCharNum = 0;
  std::optional<SelectCharInfo> _SelectChar_Cashing;  // the one that shows
  int _iCharNum_Cashing = 0;
  bool _bOpen = false;       // its details were seen since the servers
  bool _bTween = false;      // the buttons are still to slide in
  bool _bGameStart = false;  // on the way into the world: no way back

  void SetListItem(int CharSlotCnt);
  void SelectChar(int CharNum);
  void SetSelectChar(int charNum);
  void SetCharBg(int Job);
  void SelectInfoView();
  void GameStart();
  void CharDelete();
  void CharDelete_ConfirmRecive(bool bConfirm);
  void SelectChar_ConfirmRecive(bool bConfirm);
  void GameStart_ConfirmRecive(bool bConfirm);
  void MoveCharacterCreate();
  void GoBackServerSelect();
  void Close() { GoBackServerSelect(); }
  void CheckObject();
  void ScreenTouch();
  void InitListItem();
  void CharScrollValueChange(ScrollView& scrollRect);
  void DelayUIActive() {}  // nothing of the servers is left by then

  // --- into the world
  void MapLoadAnimDelay(const SP_MapLoad& MapLoad);
  void ReceiveMapLoad();
  void OpeningEnd() { entering_.end(); }

  void onBuilt() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  const SelectCharInfo* selected() const;
  void showDeletion(const SelectCharInfo& who);
  std::string lastPlace(const SelectCharInfo& who) const;
  void slideButtons(float up, float down, double delay);
  void fadeInfo(float from, float to, double delay);
  void refuse(const char* key, void (SelectCharManager::*answer)(bool));
  Vec2 _ConnetBtn_Pos, _BackBtn_Pos;
  bool homeKnown_ = false;
  EnterSequence entering_;
};

// Up and down arrows of a list that is longer than its view.
void showScrollHints(ScrollView& list, Widget& down, Widget& up, bool never);
