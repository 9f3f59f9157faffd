#include "features/companions/Control_SuhoGrow_Restart.h"

#include "features/companions/Companions.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

namespace {
const CardKind& beasts() { return cardKind(GachaType::SUHO); }
}  // namespace

void ListItem_Suho::ClickListItem() { above<Control_SuhoGrow_Restart>(*this).MinusList(int(DataKey)); }

void Control_SuhoGrow_Restart::onBuilt() {
  ListItem_Suhos->fSpacing = 8;
  ListItem_Suhos.fill([this](ListItem_Suho& row, int i) {
    const int beast = counts_.keys()[size_t(i)];
    row.DataKey = beast;
    row.Icon->show(beasts(), beast);
    row.Text_Cnt = counts_.at(beast);
  });
}
void Control_SuhoGrow_Restart::Open() {
  show();
  reset();
}
void Control_SuhoGrow_Restart::reset() {
  counts_.clear();
  draw();
}

int Control_SuhoGrow_Restart::spare(int beast) const {
  return std::max(beasts().held(beast) - 1 - counts_.get(beast), 0);
}
void Control_SuhoGrow_Restart::AddList(int beast) {
  if (beasts().held(beast) == 0) return;
  if (counts_.size() >= mostBeasts) return toast(tr("UI.SUHO.RESTART.MSG.1"));
  if (spare(beast) == 0) return;
  ++counts_[beast];
  draw();
}
void Control_SuhoGrow_Restart::MinusList(int beast) {
  int* const count = counts_.find(beast);
  if (!count) return;
  if (--*count == 0) counts_.erase(beast);
  draw();
}
void Control_SuhoGrow_Restart::AutoAdd() {
  counts_.clear();
  for (const int beast : GameMain::dicSinSu_HoldData.keys()) {
    const bool listed = grade == everyGrade || companionKind(GachaType::SUHO).grade(beast) == grade;
    if (listed && beasts().card(beast) && spare(beast) > 0 && counts_.size() < mostBeasts)
      counts_.add(beast, spare(beast));
  }
  draw();
}

void Control_SuhoGrow_Restart::draw() {
  ListItem_Suhos.keep(counts_.size());
  ListItem_Suhos.refresh();
  _Obj_None.shown(counts_.empty());
  usable(_Image_Scrap, !counts_.empty());
  if (changed) changed();
}

void Control_SuhoGrow_Restart::ClickShowRestartRewardExpect() {
  if (!counts_.empty()) ask(*this, tr("UI.SUHO.DECOMPOSE.CONFIRM"), [this] { ClickRestar(); });
}
void Control_SuhoGrow_Restart::ClickRestar() {
  std::vector<int> copies;
  for (const auto& [beast, count] : counts_) copies.push_back(count);
  if (!copies.empty()) NetworkMain::SuhoScrap(counts_.keys(), copies);
}
