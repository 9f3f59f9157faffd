#pragma once
#include "net/packets/Rivals.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Pages.h"
#include "ui/lists/Rows.h"

// Somebody who kills other players, wherever in the world he is.
class ListItem_PVP_MadChase : public ListItem {
 public:
  WIDGETS(Icon_Class, Text_NickName, Icon_Guild, Text_Guild, Text_Kill, Text_Dead, Text_Online, Text_ExpectReward,
          Button_Action)
  CLICKS(ClickChase)
  void Set(const stServerHaksalPlayerInfo& killer);
  void ClickChase();
};

// The world's killers, what they are worth, and the way to each.
class PVPBookCon_MadChase : public View {
 public:
  WIDGETS(BackGround_NonHasTarget, _LodingObject)
  Rows<ListItem_PVP_MadChase> _infinitScroll{this, "_infinitScroll"};
  void onBuilt() override;
  void Open();
  void GetServerData(const SP_WORLD_HAKSALLIST& page);

 private:
  Pages<stServerHaksalPlayerInfo, &stServerHaksalPlayerInfo::_ui32CharUnique> killers_;
};
