#pragma once
#include "core/Party.h"
#include "ui/hud/HudPanel.h"

// A member: his state, and after a tap, beside it, the button that ends his being here.
class ListItem_PartyList : public View {
 public:
  WIDGETS(Text_Name, Image_MemberIcon, _Image_Order, _Image_MunpaIcon, _Image_MunpaMarkBg, Text_LeaveOrBen, Bar_HP,
          Bar_MP, BtnContainer, BuffContainer)
  Widgets Image_BuffIcon{this, "Image_BuffIcon", 5}, Image_DeBuffIcon{this, "Image_DeBuffIcon", 5};
  CLICKS(Click, ClickLeave)
  void show(CharId unique, const PartyMember& member, int order);
  void Click();
  void ClickLeave();

 private:
  bool isMine() const;
  CharId uUnique;
};

// The tracker's page of the player's party.
class PartyTabUIContainer : public HudPanel {
 public:
  WIDGETS(Text_Party_ShareMethod, Button_SettingObj, Button_PartyControl, Text_PartyControl, Button_Type2_PartyTarget)
  WIDGETS(InviteControl, Image_InviteJobIcon, Text_InviteName, Invite_Fill)
  Children<ListItem_PartyList> ListItem{this, "ListItem_PartyList", 4};
  CLICKS(ClickCreateOrInvite, ClickPartySetting, ClickPartyTarget)

  void onBuilt() override;
  void onFrame() override;
  void ClickCreateOrInvite();
  void ClickPartySetting();
  void ClickPartyTarget();

 private:
  void show();
};
