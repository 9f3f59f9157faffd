#include "features/crafting/older/ItemMakeResultContainer.h"

#include "core/HudHooks.h"
#include "core/TextColors.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "engine/ui/Taps.h"
#include "features/crafting/older/ItemMakeUIContainer.h"
#include "ui/Helpers.h"
#include "ui/items/ItemTexts.h"
#include "ui/services/UIClickEffManager.h"

void ItemMakeResultContainer::onBuilt() {
  ScrollRect_Result.fill([this](ListItem_ItemMakeResult& row, int i) {
    const Result& its = results_[size_t(i)];
    row.ItemIcon->SetItemIcon(its.item, its.level, true);
    ui::nameItem(*row.ItemIcon, row.Text_Name);
    if (its.pieces > 1) row.Text_Name = fmt::format("{} x {}", row.Text_Name.text(), its.pieces);
    row.Text_Result =
        UIManager::RichTextColor(its.good ? enum_TextColor::Green : enum_TextColor::Red, its.good ? "성공" : "실패");
    row.effCover.shown(its.good);
  });
}
void ItemMakeResultContainer::Open(int idx, int cnt, int sucCnt, int great) {
  const _TextData_ItemMakeInfo* recipe = above<ItemMakeUIContainer>(*this).recipe(idx);
  const int tries = std::min(cnt, most);
  if (!recipe || tries < 1) return;
  Open();
  const crafting::Recipe& its = *crafting::recipe(recipe->iItemMake_Index);
  const Result plain{idx, recipe->iItemMake_Upgrade, true}, failure{idx, recipe->iItemMake_Upgrade};
  const Result better{its.iMakeItem_GreatSuccessIndex, its.iMakeItem_GreatSuccessLevel, true};
  great = items().find(better.item) ? std::min(great, tries) : 0;
  results_.clear();
  if (recipe->SucPer >= older::alwaysSucceeds && sucCnt >= tries) {  // what can't fail comes at once
    for (auto [result, pieces] : {std::pair{better, great}, std::pair{plain, tries - great}}) {
      result.pieces = pieces;
      if (pieces > 0) results_.push_back(result);
    }
  } else {
    for (int left = tries; left > 0; --left) {
      const int chance = Random::below(left);
      results_.push_back(chance < great ? better : chance < sucCnt ? plain : failure);
      great -= chance < great;
      sucCnt -= results_.back().good;
    }
  }
  shown_ = 0;
  cancelCalls("result");
  callEvery("result", 1, 1, [this] { showMore(1); });
  draw();
}
void ItemMakeResultContainer::showMore(size_t count) {
  const bool skips = count > 1;
  constexpr int made = 1;  // what is told to everybody
  for (; count > 0 && !isDone(); --count) {
    const Result& its = results_[shown_++];
    if (its.good && items().find(its.item)->iItem_Broadcast == 1) hud::announce(made, its.item, its.level);
  }
  Play_Sound(results_[shown_ - 1].good ? "BlowSfx_Arrow" : "BlowFx_SpColor_Whip");
  if (isDone()) cancelCalls("result");
  draw();
  if (skips) return;
  ScrollRect_Result->SetLine(int(shown_));  // the newest is in sight
  if (const ListItem* row = ScrollRect_Result.row(int(shown_) - 1)) UIClickEffManager::UIEffect(row->object());
  if (isDone()) UIClickEffManager::UIEffect(Text_Confirm.object());
}
void ItemMakeResultContainer::draw() {
  int good = 0, failed = 0;
  for (size_t i = 0; i < shown_; ++i) (results_[i].good ? good : failed) += results_[i].pieces;
  ScrollRect_Result.keep(shown_);
  Text_Suc = fmt::format("성공 {}", good);
  Text_Fail = fmt::format("실패 {}", failed);
  Taps::relabel(Text_Confirm, isDone() ? "확인" : "건너뛰기");
}
void ItemMakeResultContainer::ClickConfirm() { isDone() ? Close() : showMore(results_.size()); }
void ItemMakeResultContainer::Close() {
  if (!isDone()) showMore(results_.size());
  UICon::Close();
  above<ItemMakeUIContainer>(*this).UIReset();
}
