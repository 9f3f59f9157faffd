#include "features/crafting/older/ItemMakeUIContainer.h"

#include "core/Items.h"
#include "core/Jobs.h"
#include "core/Player.h"
#include "core/TextColors.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "ui/Helpers.h"
#include "ui/framework/Gates.h"
#include "ui/framework/OlderWindows.h"
#include "ui/items/ItemTexts.h"
#include "ui/services/FadeInOutManager.h"

// --- its rows

void OlderRecipeRow::ClickItem() { above<ItemMakeUIContainer>(*this).ClickMakeItem(int(DataKey)); }
void OlderRecipeRow::ClickInfo() { above<ItemMakeUIContainer>(*this).ItemMakeDetailViewOpen(int(DataKey)); }

void ListItem_MakeItemMat::Click_AcquireInfo() { above<ItemMakeUIContainer>(*this).ClickAcquireInfo(ItemIcon->index); }
void ListItem_MakeItemMat::Click_GoMake() { above<ItemMakeUIContainer>(*this).ClickGoMake(ItemIcon->index); }
void ListItem_MakeItemMat::ClickInfo() { above<ItemMakeUIContainer>(*this).ItemMakeDetailViewOpen(ItemIcon->index); }
bool ListItem_MakeItemMat::show(int item, const ItemMakeMaterial& needed, int pieces, bool canBeMade) {
  const auto* row = items().find(item);
  const bool byLevel = row && row->iItem_EquipType == int(enum_Item_EquipType::Equip);
  const int held = crafting::enoughFor({.item = item, .value = byLevel ? needed.iUp : 1, .byLevel = byLevel});
  const int64_t all = int64_t(needed.iCnt) * pieces;
  object().show();
  ItemIcon->SetItemIcon(item, needed.iUp, true);
  ui::nameItem(*ItemIcon, Text_Name);
  Text_Cnt = (held < all ? UIManager::RichTextColor("#ff0000", std::to_string(held)) : std::to_string(held)) + " / " +
             std::to_string(all);
  Button_Type1_AcquireInfo.shown(ItemMakeAcquireInfo::knows(item));
  Button_Type1_GoMake.shown(canBeMade);
  if (held < all) object().setFirstSibling();  // what is lacking stands on top
  return held >= all;
}

// --- recipes

void ItemMakeUIContainer::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] {
    if (TargetItemIDX != 0) draw();
  });
  std::vector<std::string> jobs{GameMain::GetJobName_Bit(-1)};
  for (int job = int(JOB_TYPE::SWORDMAN); job <= int(JOB_TYPE::DOCTOR); ++job)
    jobs.push_back(GameMain::GetJobName_Bit(1 << (job - 1)));
  Dropdown.options(jobs);
  ScrollRect_ItemMake.fill([this](OlderRecipeRow& row, int i) {
    const int item = listed_[size_t(i)];
    row.DataKey = item;
    row.ItemIcon->SetItemIcon(item, false, recipes_.at(item).iItemMake_Upgrade);
    ui::nameItem(*row.ItemIcon, row.Text_Name);
    row._Image_Filter.hide();
  });
}
void ItemMakeUIContainer::Open() {
  if (!UIManager::refusesHidden(enum_UICon::UICon_Make)) UICon::Open();
}
void ItemMakeUIContainer::fill() {
  recipes_ = older::recipes();
  ItemMakeDetailView->hide();
  ItemMakeResultContainer->hide();
  Dropdown.setQuietly(float(player::job()));  // what is of use to himself comes first
  ClickMainTab(0);
}
void ItemMakeUIContainer::Close() {
  showMaking(false);
  if (ItemMakeResultContainer->activeSelf()) ItemMakeResultContainer->Close();
  UICon::Close();
}
void ItemMakeUIContainer::OnItemsChanged() {
  if (TargetItemIDX != 0) draw();
}

void ItemMakeUIContainer::GoMainTab(int iTab) {
  MainTab = iTab;
  Tabs(Text_MainTab, MainTabCheckmark).pick(iTab);
  const auto& tabs = older::detailTabs(iTab);
  for (size_t i = 0; i < Button_Type1_DetailTab.size(); ++i) {
    const bool there = i < tabs.size() && tabs[i].button;
    Button_Type1_DetailTab[i].shown(there);
    if (there) Text_DetailTab[i] = tabs[i].name;
  }
}
void ItemMakeUIContainer::ClickMainTab(int iTab) {
  GoMainTab(iTab);
  ClickDetailTab(0);
}
void ItemMakeUIContainer::ClickDetailTab(int iTab) {
  DetailTab = iTab;
  for (size_t i = 0; i < Image_Active.size(); ++i) Image_Active[i].shown(int(i) == iTab);
  SetMakeItemList();
}
void ItemMakeUIContainer::SetMakeItemList() {
  const int job = int(Dropdown.value());
  const auto suits = [job](int item) { return job == 0 || items().find(item)->iItem_Job & 1 << (job - 1); };
  listed_.clear();
  for (const auto& [item, recipe] : recipes_)
    if (recipe.iItemMake_Tab == MainTab && recipe.iItemMake_DetailTab == DetailTab && suits(item))
      listed_.push_back(item);
  ScrollRect_ItemMake.count(listed_.size());
  Obj_NoneList.shown(listed_.empty());
  RightConInit();
}

// Nothing is chosen.
void ItemMakeUIContainer::RightConInit() {
  showMaking(false);
  TargetItemIDX = MakeCnt = 0;
  ScrollRect_ItemMake.choose({});
  Obj_NoneItem.shown(!listed_.empty());
  Amount.hide();
  Text_FailExplain.hide();
  ItemIcon_TryMake->hide();
  Text_TryMakeItem = "";
  Text_MakeCnt = "0";
  showPrice(Text_Coin, 0, GameMain::money);
  usable(Button_Type1_MakeTry, false);
  for (const auto& row : ListItem_MakeItemMat) row->hide();
}
void ItemMakeUIContainer::ClickMakeItem(int idx) {
  RightConInit();
  if (!holds(listed_, idx)) return;
  const _TextData_ItemMakeInfo& recipe = recipes_.at(idx);
  const _TextData_ItemInfo_New& item = *items().find(idx);
  TargetItemIDX = idx;
  MakeCnt = 1;
  ScrollRect_ItemMake.choose(idx);
  Obj_NoneItem.hide();
  Amount.show();
  Text_FailExplain.shown(recipe.SucPer < older::alwaysSucceeds);
  ItemIcon_TryMake->show();
  ItemIcon_TryMake->SetItemIcon(idx, recipe.iItemMake_Upgrade, true);
  const bool raised = item.iItem_EquipType == int(enum_Item_EquipType::Equip) && recipe.iItemMake_Upgrade != 0;
  Text_TryMakeItem = (raised ? fmt::format("+{} ", recipe.iItemMake_Upgrade) : "") + item.strItem_Name;
  draw();
}
void ItemMakeUIContainer::UIReset() {
  const int chosen = TargetItemIDX;
  SetMakeItemList();
  ClickMakeItem(chosen);
}
void ItemMakeUIContainer::ClickGoMake(int idx) {
  const _TextData_ItemMakeInfo* its = recipe(idx);
  if (!its) return;
  GoMainTab(its->iItemMake_Tab);
  Dropdown.setQuietly(0.f);
  ClickDetailTab(its->iItemMake_DetailTab);
  ClickMakeItem(idx);
  ScrollRect_ItemMake->SetLine(int(std::find(listed_.begin(), listed_.end(), idx) - listed_.begin()));
}
void ItemMakeUIContainer::ClickAcquireInfo(int idx) { older::window<ItemMakeAcquireInfo>().Open(idx, "아이템 획득처"); }

// What the chosen number of pieces takes.
void ItemMakeUIContainer::draw() {
  const _TextData_ItemMakeInfo& recipe = recipes_.at(TargetItemIDX);
  Text_MakeCnt = MakeCnt;
  size_t used = 0;
  bool enough = true;
  for (const auto& [item, needed] : recipe.dicItem_Material) {
    ::ListItem_MakeItemMat& row = ListItem_MakeItemMat[used++];
    row.object().setLastSibling();
    enough &= row.show(item, needed, MakeCnt, recipes_.contains(item));
  }
  for (; used < ListItem_MakeItemMat.size(); ++used) ListItem_MakeItemMat[used].hide();
  const bool canPay = showPrice(Text_Coin, int64_t(recipe.NeedCoin) * MakeCnt, GameMain::money);
  usable(Button_Type1_MakeTry, making_.running() || (enough && canPay));  // he can always stop
}

// --- making

void ItemMakeUIContainer::ClickMatCntControl(int iCnt) {
  const _TextData_ItemMakeInfo* its = recipe(TargetItemIDX);
  if (!its || its->NeedCoin < 1) return;
  constexpr int dearest = 1'000'000'000, mostOfRisky = 100;
  int most = std::clamp(dearest / its->NeedCoin, 1, ItemMakeResultContainer::most);
  if (its->SucPer < older::alwaysSucceeds) most = std::min(most, mostOfRisky);
  MakeCnt = iCnt == 0 ? 1 : std::clamp(MakeCnt + iCnt, 1, most);
  draw();
}
void ItemMakeUIContainer::ClickMakeTry(bool test) {
  if (making_.running()) return showMaking(false);
  if (TargetItemIDX == 0) return;
  if (const char* why = crafting::noRoomFor(TargetItemIDX, MakeCnt)) return toast(tr(why));
  making_ = start(make(test));
}
void ItemMakeUIContainer::showMaking(bool on) {
  if (!on) making_.stop();
  showProgress(0);
  for (Widget* part : {&MakeEffObj, &Image_Handle, &ItemMakingCon}) part->shown(on);
  Taps::relabel(Text_MakeTry, on ? "취소" : "제작");
}
void ItemMakeUIContainer::showProgress(float part) {
  Slider_Progress.fill(part);
  Placement& handle = Image_Handle.object().placement;
  handle.anchorMin.x = handle.anchorMax.x = part;
}
Routine ItemMakeUIContainer::make(bool test) {
  constexpr double fFillTime = 3;
  const double began = Clock::gameTime();
  showMaking(true);
  for (double past = 0; past < fFillTime; past = Clock::gameTime() - began) {
    showProgress(float(past / fFillTime));
    co_await nextFrame;
  }
  if (test) co_return ItemMakeNetworkResult(TargetItemIDX, 1, 1);
  const crafting::Recipe& recipe = *crafting::recipe(recipes_.at(TargetItemIDX).iItemMake_Index);
  std::vector<int> materials;
  for (const auto& serving : recipe.dic_MakeItemList) materials.push_back(serving.begin()->first);
  NetworkMain::ItemMake(recipe.iMakeItem_Index, MakeCnt, materials);
  showMaking(false);
}
void ItemMakeUIContainer::ItemMakeNetworkResult(int idx, int cnt, int sucCnt, int great) {
  showMaking(false);
  ItemMakeResultContainer->Open(idx, cnt, sucCnt, great);
  constexpr float lasts = 0.75f;
  if (FadeInOutManager* flash = FadeInOutManager::get()) flash->StartFadeIn(lasts, colors::white);
}
