#include "features/crafting/older/ItemMakeResultContainer.h"

#include "core/HudHooks.h"
#include "core/TextColors.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "features/crafting/older/ItemMakeUIContainer.h"
#include "ui/Helpers.h"
#include "ui/items/ItemTexts.h"
#include "ui/services/UIClickEffManager.h"

void ItemMakeResultContainer::onBuilt() {
  ScrollRect_Result.fill([this](ListItem_ItemMakeResult& row, int i) {
    const bool good = results_[size_t(i)];
    row.ItemIcon->SetItemIcon(item_, level_, true);
    ui::nameItem(*row.ItemIcon, row.Text_Name);
    if (together_ > 1) row.Text_Name = fmt::format("{} x {}", row.Text_Name.text(), together_);
    row.Text_Result =
        UIManager::RichTextColor(good ? enum_TextColor::Green : enum_TextColor::Red, good ? "성공" : "실패");
    row.effCover.shown(good);
  });
}
void ItemMakeResultContainer::Open(int idx, int cnt, int sucCnt) {
  const _TextData_ItemMakeInfo* recipe = above<ItemMakeUIContainer>(*this).recipe(idx);
  const auto* item = items().find(idx);
  const int tries = std::min(cnt, most);
  if (!recipe || !item || tries < 1) return;
  Open();
  item_ = idx;
  level_ = recipe->iItemMake_Upgrade;
  famous_ = item->iItem_Broadcast == 1;
  together_ = recipe->SucPer >= older::alwaysSucceeds && sucCnt >= tries ? tries : 1;
  results_.clear();
  for (int left = tries / together_; left > 0; --left) {
    results_.push_back(Random::below(left) < sucCnt);
    sucCnt -= results_.back();
  }
  shown_ = 0;
  cancelCalls("result");
  callEvery("result", 1, 1, [this] { showMore(1); });
  draw();
}
void ItemMakeResultContainer::showMore(size_t count) {
  const bool skips = count > 1;
  constexpr int made = 1;  // what is told to everybody
  for (; count > 0 && !isDone(); --count)
    if (results_[shown_++] && famous_) hud::announce(made, item_, level_);
  Play_Sound(results_[shown_ - 1] ? "BlowSfx_Arrow" : "BlowFx_SpColor_Whip");
  if (isDone()) cancelCalls("result");
  draw();
  if (skips) return;
  if (const ListItem* row = ScrollRect_Result.row(int(shown_) - 1)) UIClickEffManager::UIEffect(row->object());
  if (isDone()) UIClickEffManager::UIEffect(Text_Confirm.object());
}
void ItemMakeResultContainer::draw() {
  const auto good = std::count(results_.begin(), results_.begin() + ptrdiff_t(shown_), true);
  ScrollRect_Result.keep(shown_);
  Text_Suc = fmt::format("성공 {}", good * together_);
  Text_Fail = fmt::format("실패 {}", int(shown_) - good);
  Text_Confirm = isDone() ? "확인" : "건너뛰기";
}
void ItemMakeResultContainer::ClickConfirm() { isDone() ? Close() : showMore(results_.size()); }
void ItemMakeResultContainer::Close() {
  if (!isDone()) showMore(results_.size());
  UICon::Close();
  above<ItemMakeUIContainer>(*this).UIReset();
}
