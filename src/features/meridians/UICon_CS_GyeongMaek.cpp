#include "features/meridians/UICon_CS_GyeongMaek.h"

#include "features/meridians/Meridians.h"
#include "ui/dialogs/Questions.h"

SCREEN(UICon_CS_GyeongMaek, UICon_CS_GyeongMaek, Small, UIMiddle, 0)

namespace {
const TextData_GyeongMaekInfo& table() { return TextDataHolder::GetTextData_GyeongMaekInfo(); }

bool isUnfinished(int code, const GyeongMaekData& page) {
  const int main = code / 10, sub = code % 10;
  if (code < 0 || main == 3 || main == 5 || page.iGyeongMaek_OpenCount == meridians::nodes) return false;
  return table().GyeongMaekDic_ContainCheck(main, sub);
}
}  // namespace

void ListItem_CSItem_GyeongMaek::ClickItem() { above<UICon_CS_GyeongMaek>(*this).choose(DataKey); }

void UICon_CS_GyeongMaek::onBuilt() {
  _List_CS_GyeongMaek.fill([this](ListItem_CSItem_GyeongMaek& row, int i) {
    row.DataKey = pages_[size_t(i)];
    row._Text_Name = meridians::nameOf(pages_[size_t(i)] / 10, pages_[size_t(i)] % 10);
  });
}
void UICon_CS_GyeongMaek::fill() {
  const bool known = !GameMain::dic_GyeongMaek.empty();
  if (!known) NetworkMain::SendGyeongMaekList();
  pages_.clear();
  bool remains = false;  // though he may not be ready for it
  for (const auto& [position, page] : GameMain::dic_GyeongMaek) {
    const int code = table().FindGyeongMaekAttain(position);
    if (!isUnfinished(code, page)) continue;
    remains = true;
    if (meridians::missing(code / 10, code % 10).empty()) pages_.push_back(code);
  }
  choose({});
  _List_CS_GyeongMaek.count(pages_.size());
  _Obj_NoneList_.shown(known && !remains);
}
void UICon_CS_GyeongMaek::choose(std::optional<int> page) {
  _List_CS_GyeongMaek.choose(page);
  Button_Restore.dimmed(!page);
}
void UICon_CS_GyeongMaek::ClickRestore() {
  const auto chosen = _List_CS_GyeongMaek.chosen();
  if (!chosen) return toast(tr("UI.CSCOUPON.GYEONGMAEK.SELECT"));
  ask(*this, {.text = tr("UI.CSCOUPON.GYEONGMAEK.CONFIRM"), .title = tr("UI.CSCOUPON.GYEONGMAEK")},
      [page = int(*chosen)] { NetworkMain::SendGyeongMaekOpen(100, page / 10, page % 10); });
}
