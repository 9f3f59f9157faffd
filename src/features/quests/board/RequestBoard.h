#pragma once
#include "data/quests/TextData_Request.h"
#include "ui/Helpers.h"

struct RequestData;

class ListItem_Request : public ListItem {
 public:
  WIDGETS(_Image_Level, _Image_Level_Background, _Text_Title, _Text_Locate, _Text_State, _Image_Selected, _Badge)
  CLICKS(ClickListItem)
  void ClickListItem() override;
};

// A region's requests beside the chosen one: taken, gone to, rewarded, given up, drawn anew. What the player has of
// them is the server's (GameMain::dic_RegistRequestData); a board shows what stands there.
class RequestBoard : public UICon {
 public:
  static constexpr int mostRegions = 6;
  WIDGETS(Text_Currunt_RequestState, Text_Currunt_RemainRefleshCount, _Button_Reflash, _Text_ReQuest_Goal,
          _Text_ReQuest_Explain, ItemIcon_Reward0, _Obj_Cancle, _Obj_Confirm, _Text_Confirm, Detail)
  // The book's page has none of these.
  Widget _Text_Reflash_Cost{this, "_Text_Reflash_Cost", Widget::Optional},
      _Image_Reflash_Cost{this, "_Image_Reflash_Cost", Widget::Optional},
      _Obj_OnLoadingObj{this, "_Obj_OnLoadingObj", Widget::Optional};
  Widget List_Obj_NoneNeedObj{this, "List_Obj_NoneNeedObj0"};
  Widgets _TextArr_MainTap{this, "_TextArr_MainTap", mostRegions},
      _ImageArr_MainTap_Slash{this, "_ImageArr_MainTap_Slash", mostRegions},
      _ObjArr_MainTap_Badge{this, "_ObjArr_MainTap_Badge", mostRegions}, _Obj_Reward{this, "_Obj_Reward", 2},
      _Text_Reward{this, "_Text_Reward", 2};
  Widget _Image_Reward0{this, "_Image_Reward0"};
  Rows<ListItem_Request> _infinitScroll{this, "_infinitScroll"};
  CLICKS(ClickConfirm, ClickCancle, ClickReflesh)
  CLICKS_EACH(mostRegions, ClickMainTabForRequest)

  void onBuilt() override;
  void fill() override { ClickMainTabForRequest(0); }
  void ClickMainTabForRequest(int region);  // asks for its list, and shows what is known of it meanwhile
  void choose(int request);
  void ClickConfirm();  // whatever comes next for the chosen one
  void ClickCancle();
  void ClickReflesh();

  void Update_UI();                       // the player stays where he is
  void OnChange_QuestList(int i32Local);  // the server has sent this region's

 protected:
  virtual void drawState();
  // The board of the book opens regions by the player's level and doesn't count what only waits for its reward.
  virtual int rank() const = 0;
  virtual bool stillRuns(const RequestData& accepted) const = 0;
  virtual std::string goalOf(const _TextData_Request& row) const { return row.GetGoal(); }
  virtual enum_TextColor otherTabs() const { return enum_TextColor::Gray; }

 private:
  OrderedMap<int, bool> GetTab_OnOff(bool bCheck_CurDataRequest) const;  // of each region: is it open?
  int taken() const;                                                     // running and finished ones
  bool isFull() const;
  bool CheckReflesh(int price, enum_CostType type) const;  // says why not
  void drawTabs();
  void drawRow(ListItem_Request& row, int request);
  void drawDetail();

  Tabs tabs_{_TextArr_MainTap, _ImageArr_MainTap_Slash};
  static constexpr int noRegion = -1;
  int region_ = 0, awaited_ = noRegion;  // whose list is still to come
  int chosen_ = 0;                       // 0: none
  std::vector<int> listed_;
};

// Whichever board shows.
void eachBoard(const std::function<void(RequestBoard&)>& tell);
