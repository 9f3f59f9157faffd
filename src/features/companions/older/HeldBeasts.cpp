#include "features/companions/older/HeldBeasts.h"

#include "features/companions/older/SinSuIcon.h"

void ListItem_HeldBeast::ClickListItem() { above<HeldBeasts>(*this).click(int(DataKey)); }

void HeldBeasts::onBuilt() {
  List_Suho.fill([this](ListItem_HeldBeast& row, int i) {
    const SinSuData its = GameMain::dicSinSu_HoldData.get(listed_[size_t(i)]);
    row.DataKey = listed_[size_t(i)];
    row.Icon->show(older::beasts(), listed_[size_t(i)]);
    row.Text_Cnt = its._i32Starts > 0 ? fmt::format("★{}", its._i32Starts) : "";
  });
}
void HeldBeasts::Open() {
  OnClickClose();
  ClickSubTab(0);
}
void HeldBeasts::ClickSubTab(int tab) {
  if (!tabs_.pick(tab)) return;
  list();
  List_Suho.count(listed_.size());
}
void HeldBeasts::list() {
  const int grade = tabs - tabs_.picked();
  listed_ = GameMain::dicSinSu_HoldData.keys();
  if (tabs_.picked() > 0) std::erase_if(listed_, [&](int beast) { return older::beasts().grade(beast) != grade; });
  Obj_NoneList.shown(listed_.empty());
}
void HeldBeasts::ReClickTab() {
  list();
  List_Suho.keep(listed_.size());
  List_Suho.refresh();
  if (ClickedListItemKey != 0) click(ClickedListItemKey);
}
void HeldBeasts::OnClickClose() {
  ClickedListItemKey = 0;
  List_Suho.choose({});
}
void HeldBeasts::click(int beast) {
  ClickedListItemKey = beast;
  List_Suho.choose(beast);
  if (clicked) clicked(beast);
}
