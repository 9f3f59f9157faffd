#include "features/crafting/older/ItemMakeUIContainer.h"

#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/TextColors.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemTexts.h"
#include "ui/services/UIClickEffManager.h"

namespace {
constexpr int most = 1000;  // pieces in an order
bool isSure(const crafting::Recipe& recipe) {
  constexpr int always = 1'000'000;
  return recipe.iMakeItem_SuccessRate + recipe.iMakeItem_GreatSuccessRate >= always;
}
}  // namespace

void ItemMakeResultContainer::onBuilt() {
  ScrollRect_Result.fill([this](ListItem_ItemMakeResult& row, int i) {
    const crafting::Recipe& recipe = *crafting::recipe(recipe_);
    const bool good = results_[size_t(i)];
    row.ItemIcon->SetItemIcon(recipe.iMakeItem_SuccessIndex, recipe.bMakeItem_SuccessRoundType, 0);
    ui::nameItem(*row.ItemIcon, row.Text_Name);
    if (together_ > 1) row.Text_Name = fmt::format("{} x {}", row.Text_Name.text(), together_);
    row.Text_Result =
        UIManager::RichTextColor(good ? enum_TextColor::Green : enum_TextColor::Red, good ? "성공" : "실패");
  });
}
void ItemMakeResultContainer::Open(int recipe, int tries, int successes) {
  const crafting::Recipe* its = crafting::recipe(recipe);
  if (!its || tries < 1) return;
  Open();
  recipe_ = recipe;
  together_ = successes == tries && isSure(*its) ? tries : 1;
  results_.clear();
  for (int left = std::min(tries / together_, most); left > 0; --left) {
    results_.push_back(Random::below(left) < successes);
    successes -= results_.back();
  }
  shown_ = 0;
  callEvery("result", 1, 1, [this] { showMore(1); });
  draw();
}
void ItemMakeResultContainer::showMore(size_t count) {
  const bool skips = count > 1;
  constexpr int made = 1;  // what is told to everybody
  const crafting::Recipe& recipe = *crafting::recipe(recipe_);
  const auto* item = items().find(recipe.iMakeItem_SuccessIndex);
  const bool famous = item && item->iItem_Broadcast == 1;
  for (; count > 0 && !isDone(); --count)
    if (results_[shown_++] && famous) hud::announce(made, item->iItem_Index, recipe.iMakeItem_SuccessLevel);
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
void ItemMakeResultContainer::ClickConfirm() {
  if (isDone()) return Close();
  showMore(results_.size());
}

void ItemMakeUIContainer::onBuilt() {
  UICon_Make::onBuilt();
  Widget(*Icon_ItemIcon->object().control).onClick([this] { ItemMakeDetailViewOpen(); });
}
void ItemMakeUIContainer::draw() {
  UICon_Make::draw();
  const crafting::Recipe* recipe = crafting::recipe(iMakeIndex);
  if (recipe && !isSure(*recipe)) Text_SuccessRate = Text_SuccessRate.text() + "   제작에 실패할 수 있습니다.";
}
void ItemMakeUIContainer::ItemMakeDetailViewOpen() {
  const _TextData_ItemInfo_New* item = Icon_ItemIcon->itemInfo;
  if (!item) return;
  auto& detail = older::window<ItemDetailUIContainer>();
  using Type = enum_UICon_Item_DetailOpenType;
  detail.DetailOpen(item->iItem_Index, Icon_ItemIcon->boundType, 0, Type::BaseInfo);
  if (item->iItem_EquipType != int(enum_Item_EquipType::Equip)) return;
  if (const GameMain::Owned worn = GameMain::owned(GameMain::CheckEquipItem(ItemEquipPos_New(item->iItem_EquipLoc))))
    detail.DetailOpen_Secondn(*worn.item, Type::Compare);
}
void ItemMakeUIContainer::showMaterial(ItemIcon_New& icon) {
  older::window<ItemMakeAcquireInfo>().Open(icon.index, "아이템 획득처");
}
void ItemMakeUIContainer::fill() {
  UICon_Make::fill();
  _JobDropBox.setQuietly(float(player::job()));  // what is of use to himself comes first
  ClickJobDropBox();
  ItemMakeResultContainer->hide();
}
void ItemMakeUIContainer::ItemMakeResultProcess(const Made& made) {
  const auto count = [](int told) { return std::clamp(told, 0, most); };
  const int good = count(made.good) + count(made.great);
  ItemMakeNetworkResult(made.recipe, good + count(made.failed), good);
}
void ItemMakeUIContainer::ItemMakeNetworkResult(int recipe, int cnt, int sucCnt) {
  ClickMakeCancel();
  ItemMakeResultContainer->Open(recipe, cnt, sucCnt);
  Sort_MakeItemList(false);
}
