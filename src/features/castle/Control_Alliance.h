#pragma once
#include "net/packets/Castles.h"
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"

struct Alliance_4725k;

// A guild that may be asked for support in the siege; DataKey is its number.
class ListItem_Alliance_Guild : public ListItem {
 public:
  WIDGETS(Text_GuildName, Text_MasterName, Image_GuildMark, Image_GuildMarkBack)
  CLICKS(OnClickGuild)
  void OnClickGuild();
};
class ListItem_Alliance_Detail : public ListItem {
 public:
  WIDGETS(Image_CharIcon, Text_Myungho, Text_Name, Text_Job, Text_Point)
};

// The defending master asks other guilds for support, and looks who is in them.
class Control_Alliance : public TabPanel {
 public:
  enum class Alliance_RequestType { Alliance_Request = 0, Alliance_Request_Cancel = 1, None = 2 };
  Rows<ListItem_Alliance_Guild> list_Alliance_Guilds{this, "list_Alliance_Guilds"};
  Rows<ListItem_Alliance_Detail> list_Alliance_Details{this, "list_Alliance_Details"};
  WIDGETS(Image_Alliance, ViewPort, EmptyCon, Confirm_SupportRequest, Confirm_SupportCancel, Text_GuildName,
          Text_GuildName_Cancel, Text_MunpaCost, Text_Munpa_ConsumeCost)
  CLICKS(OnClickAlliance, OnClickSupportRequset, OnClickSupportCancel, OnClickCanCel)
  void onBuilt() override;
  void Close() override;  // the open question alone, or the panel

  void Request_AllianceInfo();
  void Receive_AllianceInfo();
  void Receive_AllianceInfo_Detail(uint32_t guild, const Array<CastleAllianceMember, 50>& members);
  void choose(uint32_t guild);
  void OnClickAlliance();
  void OnClickSupportRequset();
  void OnClickSupportCancel();
  void OnClickCanCel();

 private:
  const Alliance_4725k* chosen() const;
  void StateUpdate(Alliance_RequestType type);
  std::vector<uint32_t> guilds_;
  std::vector<CastleAllianceMember> members_;
};
