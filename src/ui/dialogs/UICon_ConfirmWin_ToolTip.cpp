#include "ui/dialogs/UICon_ConfirmWin_ToolTip.h"

#include <sstream>

#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/interface/TextData_UIToolTip.h"
#include "ui/framework/UIManager.h"

SCREEN(UICon_ConfirmWin_ToolTip, UICon_ConfirmWin_ToolTip, Small, UIHigh, 0)

namespace {
const auto& guides() { return TextDataHolder::GetTextData_UIToolTip().m_dicTextData_UIToolTipInfo; }
}  // namespace

const _TextData_UIToolTip* UICon_ConfirmWin_ToolTip::guide() const { return guides().find(isubTabIndex); }

void UICon_ConfirmWin_ToolTip::fill() {
  SetSubTabName();
  ClickSubTab(0);
}
void UICon_ConfirmWin_ToolTip::SetSubTabName() {
  for (int tab = 0; tab < tabs; ++tab) {
    const _TextData_UIToolTip* row = guides().find(tab);
    _Obj_SubtabList[size_t(tab)].shown(row);
    if (row) _Text_SubtabList[size_t(tab)] = tr("UI.ToolTip.SubTab." + std::to_string(row->iUIIndex));
  }
}
void UICon_ConfirmWin_ToolTip::ClickSubTab(int tab) {
  isubTabIndex = tab;
  for (int i = 0; i < tabs; ++i) {
    UIManager::SetTextColor(i == tab ? enum_TextColor::Yellow : enum_TextColor::Gray, _Text_SubtabList[size_t(i)]);
    Image_SubTabSelected[size_t(i)].shown(i == tab);
  }
  turnTo(1);
}

void UICon_ConfirmWin_ToolTip::turnTo(int page) {
  const _TextData_UIToolTip* row = guide();
  const int pages = row ? row->iPageCount : 1;
  curPage = std::clamp(page, 1, std::max(pages, 1));
  SetPageDot(curPage, pages);
  _Button_PrevPage.shown(curPage > 1);
  _Button_NextPage.shown(curPage < pages);
  if (!row) return;
  _Image_targetUI.sprite(row->strImageName + std::to_string(curPage));
  SetDescription(row->iUIIndex, curPage);
}
void UICon_ConfirmWin_ToolTip::SetPageDot(int pageNum, int pages) {
  for (int i = 0; i < int(_Image_DotList.size()); ++i) {
    _Image_DotList[size_t(i)].shown(i < pages);
    _Image_DotList[size_t(i)].sprite(i + 1 == pageNum ? "Icon_ToolTip_On" : "Icon_ToolTip_Off");
  }
}
void UICon_ConfirmWin_ToolTip::SetDescription(int uiIndex, int pageNum) {
  std::stringstream text(tr(fmt::format("UI.ToolTip.Des.{}.{}", uiIndex, pageNum)));
  for (size_t i = 0; i < _Listitem_ToolTipList.size(); ++i) {
    std::string line;
    const bool there = bool(std::getline(text, line, '/'));
    _Listitem_ToolTipList[i].setActive(there);
    _Listitem_ToolTipList[i].SetDescription(line, "Icon_ToolTip_No_" + std::to_string(i + 1));
  }
}
