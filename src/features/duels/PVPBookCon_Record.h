#pragma once
#include "core/Rivals.h"
#include "features/duels/PVPBookCon_Message.h"
#include "ui/lists/Rows.h"

struct KillingBookRecord_New;
struct SP_KillingBook_List;

namespace duels {
KillRecord recordFrom(const KillingBookRecord_New& received);
void showGuild(const KillRecord& record, Widget& name, Widget& mark, Widget& back, const std::string& none);
}  // namespace duels

class ListItem_KillRecord : public ListItem {
 public:
  WIDGETS(Text_Result, _Image_Assasin, Text_Name, Text_MunpaName, Text_Time, Text_Point, Image_Munpa, Image_MunpaBg,
          Button_Revenge, Text_Revenge, Button_Laugh, Text_Laugh)
  CLICKS(ClickListItem, ClickToTeleport, ClickToLaugh)
  void Set(const KillRecord& record);
  void ClickListItem() override;
  void ClickToTeleport();
  void ClickToLaugh();
};

// The other one of the chosen record.
class PVPBookCon_TargetInfo : public View {
 public:
  WIDGETS(Text_Name, Text_Job, Text_Munpa, Image_Munpa, Image_MunpaBg, _Btn_Revenge, Text_Cost)
  CLICKS(ClickRevenge)
  void SetTargetInfo(const KillRecord& record);
  void ClickRevenge();
  Vec2 ownSize() const override { return {560, 700}; }
};

// The player's fights, the latest first, in pages as the server keeps them.
class PVPBookCon_Record : public UICon {
 public:
  WIDGETS(_Text_CurPage, _NextPageBtn, _PrevPageBtn, _Obj_ListNone)
  Rows<ListItem_KillRecord> _infinitScroll{this, "_infinitScroll"};
  Child<PVPBookCon_TargetInfo> _TargetInfoCon{this, "_TargetInfoCon"};
  Child<PVPBookCon_Message> _Message{this, "Panel_Message"};
  CLICKS(ClickNextPage, ClickPrevPage, ClickMessage)

  void onBuilt() override;
  void Open() override;  // begins anew, with the first page
  void SetKillingBookData(const SP_KillingBook_List& page);
  void ClickNextPage() { turnTo(page_ + 1); }
  void ClickPrevPage() { turnTo(page_ - 1); }
  void ClickMessage() { _Message->Open(); }
  void choose(int64_t record);
  const KillRecord* chosen() const;
  void used(int64_t record);  // revenge or mockery is done
  void revenge(int64_t record);
  void mock(int64_t record);

 private:
  void turnTo(int page);
  void draw();
  void refresh();  // what each row shows
  KillRecord* find(int64_t record);
  std::map<int, std::vector<KillRecord>> pages_;
  int page_ = 0, last_ = 0;
};
