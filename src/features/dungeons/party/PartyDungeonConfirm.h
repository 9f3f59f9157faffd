#pragma once
#include "net/packets/Dungeons.h"
#include "ui/Helpers.h"
#include "ui/hud/HudPanel.h"

class PartyDungeonMember_ListItem : public View {
 public:
  WIDGETS(NameText, JobImage, HpImage, MpImage, LevelText, StateText, ReadyCheckBox)
  void show(const stDungeonMemberInfo& member);
  void SetPartyInfo();  // how he fares now
  Vec2 ownSize() const override { return {1030, 100}; }

 private:
  CharId member_;
};

// How servers of the older kind let a party get ready: everybody sees who is, and the leader goes when all are.
class PartyDungeonConfirm : public HudPanel {
 public:
  WIDGETS(TitleText, Contents, ReadyButton, ReadyButtonText, PartyDungeonInfoButton)
  Children<PartyDungeonMember_ListItem> PartyList{this, "PartyList", 4, {1030, 100}};
  CLICKS(ReadyButtonClick, ExitButtonClick, OpenInfo, Close)

  void onBuilt() override;
  void OnMapEntered() override { hide(); }
  void SetDunsoenInfo(const SP_PARTYDUNGEON& info);
  void ReadyButtonClick();
  void ExitButtonClick();  // leaves the party
  void OpenInfo() { Contents.shown(!Contents.shown()); }
  void Close() { Contents.hide(); }  // it comes back by its button, and with news

 private:
  bool bReady = false, bPossible = false;
};
