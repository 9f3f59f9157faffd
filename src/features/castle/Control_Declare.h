#pragma once
#include "features/castle/SiegeDialogs.h"
#include "net/packets/Castles.h"
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"

// The castle: whose it is, when it is besieged next.
class ListItem_Declare_Siege : public ListItem {
 public:
  WIDGETS(Text_CastleName, Image_Symbols, Image_SymbolsBack, Text_Possession_BangPa, Text_SiegeStart_Time,
          Text_Alliance, Image_BackImg)
  CLICKS(OnClickDeclare_Siege)
  void Setting(const CastleInfo_4725kD& castle);
  void OnClickDeclare_Siege();  // what it takes
};
// A guild that has declared war on it.
class ListItem_Declare_SiegeDeclare : public ListItem {
 public:
  WIDGETS(Image_Symbols, Image_SymbolsBack, Text_BangPaName, Text_BangPaLeader)
};

// Who holds the castle, who wants it, and what the player's guild does about that.
class Control_Declare : public TabPanel {
 public:
  WIDGETS(Text_DeclareCnt, Text_Until, Text_SiegeStart_Time, Btn_Declare, LoadStatePanel, Text_LoadState)
  Child<ListItem_Declare_Siege> list_Daclare_Siege0{this, "list_Daclare_Siege0"};
  Rows<ListItem_Declare_SiegeDeclare> infinitScroll{this, "infinitScroll"};
  Child<Confirm_Declare> confirm_Declare{this, "confirm_Declare"};
  Child<Confirm_DeclareCancel> confirm_DeclareCancel{this, "confirm_DeclareCancel"};
  Child<Confirm_Defence> confirm_Defence{this, "confirm_Defence"};
  CLICKS(OnClickDeclaer)
  void onBuilt() override;
  void Close() override;

  void Receive_SiegeInfo();
  void Receive_SiegeInfo_Declare();  // one more guild
  void changed();                    // something was decided: its dialog closes, and the castle is asked about anew
  void OnClickDeclaer();

 private:
  void drawButton();
  void drawGuilds();
  std::vector<uint32_t> guilds_;
};
