#pragma once
#include "core/Rivals.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

class ListItem_Villain : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_Job, Text_Name, Text_Munpa, Text_Login, Tracked_Button)
  Widget Text_Tracked{this, "Text_Tracked", Widget::Optional};
  CLICKS(ClickTracked)
  void Set(const VillainData& VillainRecord);
  void Set();  // the player himself
  void ClickTracked();
};

// Whom everybody may hunt, and the way to them.
class PVPBookCon_Villain : public UICon {
 public:
  WIDGETS(_Obj_ListNone, _LodingObject)
  Rows<ListItem_Villain> _infinitScroll{this, "_infinitScroll"};
  Child<ListItem_Villain> _MyInfo{this, "_MyInfo"};

  void onBuilt() override;
  void Open() override;
  void ReceiveList();
  void outdated();  // the list has changed

 private:
  void UpdateList();
  double _VillainListRequestTime = 0;
};
