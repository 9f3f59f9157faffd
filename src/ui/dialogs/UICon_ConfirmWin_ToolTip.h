#pragma once
#include "ui/framework/UICon.h"

struct _TextData_UIToolTip;

class Listitem_ToolTip : public View {
 public:
  WIDGETS(_Text_description, _Image_Number)
  void SetDescription(const std::string& description, const std::string& imageName) {
    _Text_description = description;
    _Image_Number.sprite(imageName);
  }
  Vec2 ownSize() const override { return {422, 76}; }
};

// The illustrated guide: a tab for each row of its table, each with pages of a picture and numbered lines.
class UICon_ConfirmWin_ToolTip : public UICon {
 public:
  WIDGETS(_Image_targetUI, _Button_PrevPage, _Button_NextPage)
  Widgets _Obj_SubtabList{this, "_Obj_SubtabList", tabs}, _Text_SubtabList{this, "_Text_SubtabList", tabs};
  Widgets Image_SubTabSelected{this, "Image_SubTabSelected", tabs}, _Image_DotList{this, "_Image_DotList", 10};
  Children<Listitem_ToolTip> _Listitem_ToolTipList{this, "_Listitem_ToolTipList", 8};
  CLICKS_EACH(tabs, ClickSubTab)
  CLICKS(ClickNextPage, ClickPrevPage)

  void fill() override;
  void ClickSubTab(int tab);
  void ClickNextPage() { turnTo(curPage + 1); }
  void ClickPrevPage() { turnTo(curPage - 1); }

 private:
  static constexpr int tabs = 8;
  const _TextData_UIToolTip* guide() const;  // of the open tab
  void SetSubTabName();
  void turnTo(int page);
  void SetPageDot(int pageNum, int pages);
  void SetDescription(int uiIndex, int pageNum);
  int curPage = 1, isubTabIndex = 0;
};
