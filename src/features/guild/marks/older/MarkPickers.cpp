#include "features/guild/marks/older/MarkPickers.h"

#include "core/Icons.h"
#include "data/guild/TextData_MunpaMarkInfo.h"
#include "features/guild/marks/Control_MunpaMarkChange.h"
#include "ui/dialogs/Questions.h"

void Control_MunpaMark::onBuilt() {
  list_ListItem_Munpa_Mark.offer([this](int mark) { MarkSelect(mark); });
}
void Control_MunpaMark::MarkSelect(int mark) {
  iMunpaMark = mark;
  list_ListItem_Munpa_Mark.choose(mark);
}
void Control_MunpaMark::ClickConfirm() {
  ask(*this, "문장을 변경하시겠습니까?", [this, mark = iMunpaMark](bool yes) {
    if (yes) {
      const stMunpaSymbolInfo its = ReadyMarks::at(mark);
      NetworkMain::ChangeMunpaSymbol(its._i32SymbolIndex, its._i32borderIndex, its._i32Color, its._i32borderColor);
    }
    Close();
  });
}
void Control_MunpaMark::Close() {
  UICon::Close();
  iMunpaMark = 0;
}

void ListItem_MunpaMark::ClickListItem() { above<MunpaMarkSelectContainer>(*this).MarkSelect(int(DataKey)); }
void MunpaMarkSelectContainer::onBuilt() {
  GridLayoutGroup.fill([this](ListItem_MunpaMark& row, int i) {
    const int mark = marks_[size_t(i)];
    row.DataKey = mark;
    row.Text_MarkName = fmt::format("문양 {:02}", mark);
    row.Image_Mark.sprite(UIManager::GetMunpaIcon(mark).name);
  });
}
void MunpaMarkSelectContainer::SetMark() {
  marks_.clear();
  for (const auto& [mark, row] : TextDataHolder::GetTextData_MunpaMarkInfo().m_dicTextData_MunpaMarkInfo)
    if (row.iMunpa_Unique == 0) marks_.push_back(mark);  // it is no guild's own
  GridLayoutGroup.count(marks_.size());
  Obj_NoneList.shown(marks_.empty());
  GridLayoutGroup.choose({});
  SelectMIDX = 0;
}
void MunpaMarkSelectContainer::MarkSelect(int mark) {
  SelectMIDX = mark;
  GridLayoutGroup.choose(mark);
}
